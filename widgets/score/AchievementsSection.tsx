import { StyleSheet, View } from "react-native";
import type { EarnedAchievement, LockedAchievement } from "@/domain/healthScore";
import { color, radius, space } from "@/platform/theme";
import { Grid } from "@/widgets/kit/Grid";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";

const LOCKED_SHOWN = 6;

interface Props {
  earned: readonly EarnedAchievement[];
  locked: readonly LockedAchievement[];
  loading: boolean;
}

/** The badges a person has earned, and some that they can still earn. */
export function AchievementsSection({ earned, locked, loading }: Props) {
  if (loading) return null;
  return (
    <Section
      title="🏆 Achievements"
      subtitle={`${earned.length} / ${earned.length + locked.length} unlocked`}
    >
      {earned.length ? (
        <Grid columns={3}>
          {earned.map(({ id, icon, name, description }) => (
            <View key={id} style={[styles.badge, styles.earned]}>
              <Text aria-hidden style={styles.icon}>
                {icon}
              </Text>
              <Text kind="tiny" center style={styles.bold}>
                {name}
              </Text>
              <Text kind="tiny" tone="dim" center numberOfLines={2}>
                {description}
              </Text>
            </View>
          ))}
        </Grid>
      ) : null}
      {locked.length ? (
        <>
          <Text kind="strong" role="heading" aria-level={3}>
            Locked
          </Text>
          <Grid columns={3}>
            {locked.slice(0, LOCKED_SHOWN).map(({ id, name, progress, target }) => (
              <View key={id} style={styles.badge}>
                <Text aria-hidden style={[styles.icon, styles.faint]}>
                  🔒
                </Text>
                <Text kind="tiny" tone="dim" center style={styles.bold}>
                  {name}
                </Text>
                {target > 1 ? (
                  <Text kind="tiny" tone="dim">
                    {progress}/{target}
                  </Text>
                ) : null}
              </View>
            ))}
          </Grid>
        </>
      ) : null}
    </Section>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexGrow: 1,
    alignItems: "center",
    padding: space.s,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.card,
    backgroundColor: color.card,
  },
  earned: { borderColor: "#F5C26B", backgroundColor: color.careTint },
  icon: { fontSize: 28, lineHeight: 38 },
  faint: { opacity: 0.5 },
  bold: { fontWeight: "700" },
});
