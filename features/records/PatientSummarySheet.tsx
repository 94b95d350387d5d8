import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { counted } from "@/domain/number";
import { ask, isUnsuccessful } from "@/platform/request";
import { color, space } from "@/platform/theme";
import { keyOf, useLoad } from "@/services/load";
import { FutureRisks, HelpFor, Issues, Vaccines } from "@/widgets/HealthSummary";
import { Button } from "@/widgets/kit/Button";
import { Ring } from "@/widgets/kit/Ring";
import { Sheet } from "@/widgets/kit/Sheet";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { toneOfScore } from "@/widgets/score/scoreColor";
import { ListPart, TextPart } from "./Analysis";
import { formatDate } from "./report";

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
        {({ overallHealthScore: score, futureRisks, vaccineRecommendations, ...summary }) => (
          <>
            <View style={styles.head}>
              <Text kind="large">{summary.patientName || "Patient"}</Text>
              {summary.recordCount ? (
                <Text tone="dim">{`${counted(summary.recordCount, "record")} analyzed`}</Text>
              ) : null}
              {score ? (
                <Ring
                  label="Health score"
                  value={score.score}
                  fill={color[toneOfScore(score.score) ?? "dim"]}
                />
              ) : null}
              {score ? <Text center>{score.interpretation}</Text> : null}
            </View>
            <HelpFor {...summary} />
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
            <FutureRisks risks={futureRisks}>
              <Button kind="plain" title="🎯 View in Zidezu Command Centre →" onPress={goToCommandCentre} />
            </FutureRisks>
            <Vaccines vaccines={vaccineRecommendations} />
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

const styles = StyleSheet.create({ head: { alignItems: "center", gap: space.m } });
