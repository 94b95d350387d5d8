import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import type { FutureRisk, PatientHealthSummary, VaccineRecommendation } from "@/domain/healthRecord";
import { ask, isUnsuccessful } from "@/platform/request";
import { color, type Tone } from "@/platform/theme";
import { keyOf, useLoad } from "@/services/load";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Ring } from "@/widgets/kit/Ring";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Sheet } from "@/widgets/kit/Sheet";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { ListPart, TextPart } from "./Analysis";
import { formatDate } from "./report";

const colorOf = (score: number) => (score >= 70 ? color.good : score >= 50 ? color.care : color.emergency);

interface IssuesProps {
  title: string;
  /** What the two kinds are called. */
  names: readonly [critical: string, generic: string];
  issues?: PatientHealthSummary["currentIssues"];
  /** They need somebody now. */
  urgent?: boolean;
}

function Issues({ title, names, issues, urgent }: IssuesProps) {
  const { critical = [], generic = [] } = issues ?? {};
  if (!critical.length && !generic.length) return null;
  const part = (name: string, sign: string, lines: readonly string[], tone?: Tone) =>
    lines.length ? (
      <View>
        <Text kind="strong" tone={tone}>
          {name}
        </Text>
        {lines.map((line) => (
          <Text key={line} tone={tone}>{`${sign} ${line}`}</Text>
        ))}
      </View>
    ) : null;
  return (
    <Card title={title}>
      {part(names[0], "●", critical, urgent ? "emergency" : undefined)}
      {part(names[1], "○", generic)}
    </Card>
  );
}

const probabilities: Record<string, Tone> = { High: "emergency", Medium: "care" };

const Risk = ({ risk, probability, basedOn, preventionTips = [] }: FutureRisk) => (
  <Row title={risk} badge={<Badge text={probability} tone={probabilities[probability] ?? "good"} />}>
    {basedOn ? <Text kind="small" tone="dim">{`Based on: ${basedOn}`}</Text> : null}
    {preventionTips.length ? <Text kind="label">Prevention:</Text> : null}
    {preventionTips.map((tip) => (
      <Text key={tip} kind="small">{`• ${tip}`}</Text>
    ))}
  </Row>
);

const Vaccine = ({ vaccine, priority, reason, source }: VaccineRecommendation) => (
  <Row
    title={vaccine}
    badge={<Badge text={priority} tone={priority === "High" ? "emergency" : "care"} />}
    subtitle={reason}
  >
    {source ? <Text kind="tiny" tone="dim">{`Source: ${source}`}</Text> : null}
  </Row>
);

interface Props {
  userId: string;
  /** The `id` of a `PatientFilter`. */
  patientId: string;
  onClose: () => void;
}

/** What is known of one person of the family. */
export function PatientSummarySheet({ userId, patientId, onClose }: Props) {
  const given = { userId, query: { patient_id: patientId } };
  const load = useLoad(keyOf("GET /api/health/patient-summary/:userId", given), async () => {
    try {
      const answer = await ask("GET /api/health/patient-summary/:userId", { ...given, timeout: 120_000 });
      return answer.summary;
    } catch (error) {
      if (isUnsuccessful(error)) return undefined;
      console.error("Error loading patient summary:", error);
      throw error;
    }
  });

  const goToCommandCentre = () => {
    onClose();
    router.push("/main/health-command-center");
  };

  return (
    <Sheet title="AI Zidezu Summary" onClose={onClose}>
      <Loaded
        load={load}
        loading={"Generating AI-powered health summary...\nThis may take a minute"}
        failed="Failed to load patient summary. Please try again."
        empty={{ icon: "📭", title: "No summary available" }}
      >
        {({ overallHealthScore: score, futureRisks = [], vaccineRecommendations = [], ...summary }) => (
          <>
            <View style={styles.head}>
              <Text kind="large">{summary.patientName || "Patient"}</Text>
              {summary.recordCount ? (
                <Text tone="dim">{`${summary.recordCount} records analyzed`}</Text>
              ) : null}
              {score ? <Ring label="Health score" value={score.score} fill={colorOf(score.score)} /> : null}
              {score ? <Text center>{score.interpretation}</Text> : null}
            </View>
            <Issues
              title="📜 Past Zidezu Issues"
              names={["Critical Conditions", "General Conditions"]}
              issues={summary.pastIssues}
            />
            <Issues
              urgent
              title="🏥 Current Zidezu Issues"
              names={["Critical - Needs Attention", "General Concerns"]}
              issues={summary.currentIssues}
            />
            {futureRisks.length ? (
              <Card title="⚠️ Future Zidezu Risks">
                <Rows>
                  {futureRisks.map((risk) => (
                    <Risk key={risk.risk} {...risk} />
                  ))}
                </Rows>
                <Button kind="plain" title="🎯 View in Zidezu Command Centre →" onPress={goToCommandCentre} />
              </Card>
            ) : null}
            {vaccineRecommendations.length ? (
              <Card title="💉 Vaccine Recommendations">
                <Rows>
                  {vaccineRecommendations.map((vaccine) => (
                    <Vaccine key={vaccine.vaccine} {...vaccine} />
                  ))}
                </Rows>
              </Card>
            ) : null}
            <ListPart title="📝 Missing Information" items={summary.missingData} />
            <TextPart title="🤖 AI Zidezu Insights" text={summary.aiInsights} />
            <Text kind="tiny" tone="dim" center>
              {`Last Updated: ${summary.lastUpdated ? formatDate(summary.lastUpdated) : "Now"}${summary.aiPowered ? " • AI-Powered" : ""}`}
            </Text>
          </>
        )}
      </Loaded>
    </Sheet>
  );
}

const styles = StyleSheet.create({ head: { alignItems: "center" } });
