/*
 * Draws a risk score, its emergency probability, seven-day averages, trends and advice as separate
 * cards. The cards hold no state and fetch nothing; they take their figures as props, and the
 * score, emergency and trend cards look up wording and colours in shared tables. Missing averages
 * and trends become placeholders, so those cards keep their shape with partial data.
 */
import { StyleSheet, View } from "react-native";
import type { HealthAnalytics, RiskScore } from "@/domain/assessment";
import { space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Grid } from "@/widgets/kit/Grid";
import { Progress } from "@/widgets/kit/Progress";
import { Ring } from "@/widgets/kit/Ring";
import { Text } from "@/widgets/kit/Text";
import { Trend } from "@/widgets/kit/Trend";
import { gaugeOf, LEVELS, SOURCES, TRENDS, WAYS } from "./centerTables";
import { Numbered } from "./Numbered";

/** The score, and what it rests on. */
export function ScoreCard({ overallScore, dataCompleteness }: RiskScore) {
  // The first colour fills the ring and the second is its fade. The `label` in the loop below is
  // the source's own and hides this one.
  const { label, emoji, colors } = gaugeOf(overallScore);
  return (
    <Card title="Your Zidezu Risk Score" subtitle="Higher is healthier">
      <View style={styles.gauge}>
        <Ring
          label="Your Zidezu Risk Score"
          value={overallScore}
          fill={colors[0]}
          fade={colors[1]}
          icon={emoji}
          text={label}
        />
      </View>
      <View style={styles.sources}>
        {SOURCES.map(({ id, label }) => (
          <Badge key={id} tone={dataCompleteness[id] ? "good" : undefined} text={label} />
        ))}
      </View>
    </Card>
  );
}

export function EmergencyRiskCard({ emergencyRiskProbability, riskLevel, recommendations = [] }: RiskScore) {
  const { icon, text, color } = LEVELS[riskLevel];
  // The probability is already on a scale of 100: 12.34 is written as "12.3%" and fills 0.1234 of
  // the bar.
  const percent = `${emergencyRiskProbability.toFixed(1)}%`;
  // At "critical" or "high" the first recommendation is shown right here. The default list makes
  // that read undefined rather than throw when the list is missing.
  return (
    <Card
      edge={color}
      icon={icon}
      title="Emergency Risk Probability"
      subtitle={text}
      right={<Badge fill={color} text={percent} />}
    >
      <Progress
        label={`Emergency Risk Probability, ${percent}`}
        value={emergencyRiskProbability / 100}
        fill={color}
      />
      <View aria-hidden style={styles.marks}>
        {["0%", "50%", "100%"].map((mark) => (
          <Text key={mark} kind="tiny" tone="dim">
            {mark}
          </Text>
        ))}
      </View>
      {/* Whoever reads this must not have to look for what to do. */}
      {riskLevel === "critical" || riskLevel === "high" ? <Text>{recommendations[0]}</Text> : null}
      <Text kind="small" tone="dim">
        ⓘ Non-diagnostic indicator based on health data patterns
      </Text>
    </Card>
  );
}

/**
 * A missing average becomes "--", whereas a real 0 is printed. A heart rate of 72.4 gives "72",
 * and 6.84 hours of sleep give "6.8".
 */
export const QuickStatsCard = ({
  avgHeartRate,
  avgSteps,
  avgSleep,
  dataPoints,
}: HealthAnalytics["summary"]) => (
  <Card title="📈 7-Day Averages">
    <Figures
      figures={[
        { value: avgHeartRate?.toFixed(0) ?? "--", label: "❤️ Avg HR, bpm" },
        { value: avgSteps?.toLocaleString() ?? "--", label: "👟 Steps /day" },
        { value: avgSleep?.toFixed(1) ?? "--", label: "😴 Sleep, hrs" },
        { value: dataPoints, label: "📊 Data, pts" },
      ]}
    />
  </Card>
);

/**
 * The caller has to make sure that `trends` exists; a single absent trend is dealt with here by
 * "Not known yet".
 */
export const TrendsCard = ({ trends }: { trends: NonNullable<RiskScore["trends"]> }) => (
  <Card title="📊 Zidezu Trends" subtitle="This week, compared with the week before">
    <Grid columns={2}>
      {TRENDS.map(({ id, label }) => {
        const trend = trends[id];
        return (
          <View key={id}>
            <Text kind="small" tone="dim">
              {label}
            </Text>
            {trend ? <Trend {...WAYS[trend]} /> : <Text kind="label">Not known yet</Text>}
          </View>
        );
      })}
    </Grid>
  </Card>
);

export const RecommendationsCard = ({ recommendations }: { recommendations: readonly string[] }) => (
  <Card title="💡 AI Recommendations">
    <Numbered texts={recommendations} />
  </Card>
);

/**
 * The negative margin draws the percentage marks closer to the bar above them.
 */
const styles = StyleSheet.create({
  marks: { flexDirection: "row", justifyContent: "space-between", marginTop: -space.s },
  gauge: { alignItems: "center" },
  sources: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: space.s },
});
