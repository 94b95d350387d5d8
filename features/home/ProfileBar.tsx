import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import type { CustomerProfile } from "@/domain/profile";
import { color, space } from "@/platform/theme";
import { Press } from "@/widgets/kit/Press";
import { Progress } from "@/widgets/kit/Progress";
import { Text } from "@/widgets/kit/Text";
import { completeness } from "./completeness";

export interface Score {
  score: number;
  tier?: { emoji?: string; color?: string } | null;
}

interface Props {
  /** Nothing while nobody is signed in. */
  profile?: CustomerProfile;
  /** `null` when it could not be had: then the profile's completeness stands in. */
  health?: Score | null;
}

/** As far as both texts grow and still share a line, so that the place kept for them is as high as they are. */
const oneLine = 1.3;

/** How far the person has come, and the way to go on. Its place is kept while nothing is known. */
export function ProfileBar({ profile, health }: Props) {
  if (!profile)
    return (
      <Press onPress={() => router.replace("/")} style={styles.bar}>
        <View style={styles.words}>
          <Text kind="label">You are not logged in</Text>
          <Text kind="label" tone="action">
            Go to Login →
          </Text>
        </View>
      </Press>
    );
  if (health === undefined) return <View style={styles.bar} />;
  const percent = health?.score ?? completeness(profile);
  const label = health
    ? `${health.tier?.emoji || "📊"} Zidezu Score: ${health.score}/100`
    : `Profile ${percent}% complete`;
  const next = health && health.score < 100 ? "Boost →" : "Complete →";
  return (
    <Press onPress={() => router.push("/main/profile")} style={styles.bar}>
      <View style={styles.words}>
        <Text kind="label" maxFontSizeMultiplier={oneLine}>
          {label}
        </Text>
        <Text kind="label" tone="action" maxFontSizeMultiplier={oneLine}>
          {next}
        </Text>
      </View>
      <View aria-hidden>
        <Progress label={label} value={percent / 100} fill={health?.tier?.color || color.emergency} />
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 48, gap: space.s },
  words: { flexDirection: "row", justifyContent: "space-between", gap: space.m },
});
