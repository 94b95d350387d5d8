import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import type { HealthScore, NextUnlock, ScoreBreakdownItem, ScoreKey } from "@/domain/healthScore";
import { color, radius, space } from "@/platform/theme";
import { goHome, HOME } from "@/services/navigation";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { legible } from "@/widgets/kit/legible";
import { Ring } from "@/widgets/kit/Ring";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";

/** Where each part of the score is seen and completed. */
const BREAKDOWN_ROUTES: Readonly<Record<ScoreKey, string>> = {
  basicProfile: "/main/health-questionnaire",
  bodyMetrics: "/main/health-questionnaire",
  medicalConditions: "/main/medical-history-dashboard",
  medications: "/main/medications",
  familyHistory: "/main/health-command-center/family-history",
  lifestyle: "/main/health-questionnaire",
  labReports: "/main/health-records",
  checkInStreak: HOME,
  consultations: "/main/dr-zivanta",
  emergencyProfile: "/main/emergency-contacts",
};

const handleBreakdownPress = ({ key }: ScoreBreakdownItem) => {
  const route = BREAKDOWN_ROUTES[key];
  if (route === HOME) goHome();
  else if (route) router.push(route);
};

interface Props {
  scoreData?: HealthScore;
  loading: boolean;
}

/** The health score with all it is made of. */
export function HealthScoreWidget({ scoreData, loading }: Props) {
  if (loading)
    return (
      <Card>
        <Loading text="Calculating your Zidezu Score..." />
      </Card>
    );
  if (!scoreData) return null;
  const { score, tier, streak, nextUnlock, breakdown } = scoreData;
  return (
    <Card
      title="Zidezu Score"
      subtitle="How well we know you, not how healthy you are"
      right={streak > 0 ? <Badge tone="care" text={`🔥 ${streak} day streak`} /> : null}
    >
      <View style={styles.middle}>
        <Ring
          label="Zidezu Score"
          value={score}
          fill={tier?.color ?? color.good}
          icon={tier?.emoji ?? "🔴"}
        />
        {tier ? (
          <>
            <View style={[styles.tier, { backgroundColor: `${tier.color}15` }]}>
              <Text kind="label" style={{ color: legible(tier.color) }}>
                {tier.emoji} {tier.name}
              </Text>
            </View>
            <Text kind="small" tone="dim" center>
              {tier.message}
            </Text>
          </>
        ) : null}
      </View>
      {nextUnlock ? <NextUnlockBox {...nextUnlock} /> : null}
      {breakdown?.length ? (
        <>
          <Row kind="heading" title="Score Breakdown" subtitle="Tap any item to view or complete" />
          <Rows>
            {breakdown.map((item) => (
              <BreakdownRow key={item.key} item={item} />
            ))}
          </Rows>
        </>
      ) : null}
    </Card>
  );
}

const NextUnlockBox = ({ score, icon, capability, description }: NextUnlock) => (
  <View style={styles.unlock}>
    <Text kind="tiny" tone="good" style={styles.bold}>
      NEXT UNLOCK AT {score}
    </Text>
    <Text kind="strong">
      {icon} {capability}
    </Text>
    <Text kind="small" tone="dim">
      {description}
    </Text>
  </View>
);

const BreakdownRow = ({ item }: { item: ScoreBreakdownItem }) => {
  const { icon, label, description, score, max, complete } = item;
  return (
    <Row
      icon={icon}
      title={label}
      subtitle={description}
      onPress={() => handleBreakdownPress(item)}
      right={
        <View style={styles.points}>
          <Text kind="label" tone={complete ? "good" : "dim"}>
            {score}/{max}
          </Text>
          <Text kind="label" tone="emergency" style={styles.mark}>
            {complete ? "✅" : "→"}
          </Text>
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  middle: { alignItems: "center", gap: space.m },
  tier: { paddingHorizontal: space.l, paddingVertical: space.xs + 2, borderRadius: radius.round },
  unlock: { gap: 2, padding: space.m, borderRadius: radius.small, backgroundColor: color.goodTint },
  bold: { fontWeight: "700" },
  points: { flexDirection: "row", alignItems: "center", gap: space.s },
  mark: { width: 22, textAlign: "center" },
});
