import { StyleSheet, View } from "react-native";
import type { ComprehensiveAnalysis, HealthConcern, HealthRecommendation } from "@/domain/commandCenter";
import { dayAndTimeText } from "@/domain/date";
import { capital } from "@/domain/text";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Progress } from "@/widgets/kit/Progress";
import { Ring } from "@/widgets/kit/Ring";
import { Row } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";
import { AREAS, categoryLook, confidenceTone, priorityHue, scoreBand, severityLook } from "./bands";
import { RiskCard } from "./RiskCard";

/** All that an analysis says. */
export const AnalysisView = ({
  overallScore,
  scoreCategory,
  summary,
  analyzedAt,
  riskPredictions,
  topConcerns,
  positiveFactors,
  recommendations,
  dataQuality,
}: ComprehensiveAnalysis) => {
  const hue = overallScore ? scoreBand(overallScore).plain : color.muted;
  return (
    <>
      <View style={styles.score}>
        {overallScore ? (
          <Ring
            label="Zidezu Score"
            value={Math.round(overallScore)}
            fill={hue}
            fade={`${hue}99`}
            text="Zidezu Score"
          />
        ) : null}
        <Badge text={scoreCategory || "Unknown"} hue={hue} />
        <Text center>{summary}</Text>
        <Text kind="small" tone="dim" center>{`Last analyzed: ${dayAndTimeText(analyzedAt)}`}</Text>
      </View>

      <Section title="Risk Predictions">
        {AREAS.map(({ key, long, longIcon }) => {
          const risk = riskPredictions[key];
          return risk ? <RiskCard key={key} icon={longIcon} title={long} {...risk} /> : null;
        })}
        {Object.keys(riskPredictions).length ? null : (
          <Text tone="dim">Too little is known of you to predict a risk.</Text>
        )}
      </Section>

      {topConcerns.length ? (
        <Section title="Zidezu Concerns">
          {topConcerns.map((concern) => (
            <ConcernCard key={concern.title} {...concern} />
          ))}
        </Section>
      ) : null}

      {positiveFactors.length ? (
        <Card title="✨ Your Zidezu Strengths">
          {positiveFactors.map((factor) => (
            <Text key={factor}>{`✓ ${factor}`}</Text>
          ))}
        </Card>
      ) : null}

      {recommendations.length ? (
        <Section title="Personalized Recommendations">
          {recommendations.map((recommendation) => (
            <RecommendationCard key={recommendation.title} {...recommendation} />
          ))}
        </Section>
      ) : null}

      <DataQualityCard {...dataQuality} />
    </>
  );
};

function ConcernCard({ title, description, severity, actionNeeded }: HealthConcern) {
  const { icon, hue } = severityLook(severity);
  return (
    <Card
      edge={hue}
      icon={icon}
      title={title}
      subtitle={description}
      badge={<Badge text={`${severity.toUpperCase()} PRIORITY`} hue={hue} />}
      right={null}
    >
      <Notice title="Recommended Action:" text={actionNeeded} />
    </Card>
  );
}

function RecommendationCard({ title, description, category, priority, timeframe }: HealthRecommendation) {
  const { icon, hue } = categoryLook(category);
  return (
    <Card>
      <Row
        icon={icon}
        tint={`${hue}20`}
        title={title}
        badge={
          <View
            accessible
            role="img"
            aria-label={`${priority} priority`}
            style={[styles.dot, { backgroundColor: priorityHue(priority) }]}
          />
        }
        subtitle={description}
      >
        <Text kind="label" tone="dim">{`⏱ ${timeframe}`}</Text>
      </Row>
    </Card>
  );
}

const DataQualityCard = ({
  confidenceLevel,
  completeness,
  missingData,
}: ComprehensiveAnalysis["dataQuality"]) => (
  <Card
    title="📊 Analysis Data Quality"
    badge={<Badge text={`${capital(confidenceLevel)} Confidence`} tone={confidenceTone(confidenceLevel)} />}
  >
    <View style={styles.line}>
      <Text>Data Completeness</Text>
      <Text kind="strong">{`${completeness}%`}</Text>
    </View>
    <Progress label="Data Completeness" value={completeness / 100} />
    {missingData.length ? (
      <View>
        <Text kind="label">Would improve analysis:</Text>
        {missingData.slice(0, 3).map((missing) => (
          <Text key={missing}>{`+ ${missing}`}</Text>
        ))}
      </View>
    ) : null}
  </Card>
);

const styles = StyleSheet.create({
  score: { alignItems: "center", gap: space.m },
  dot: { width: 10, height: 10, borderRadius: radius.round },
  line: { flexDirection: "row", justifyContent: "space-between", gap: space.m },
});
