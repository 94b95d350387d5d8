import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { FutureRisks, HelpFor, Issues, Vaccines } from "@/widgets/HealthSummary";
import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { Ring } from "@/widgets/kit/Ring";
import { Sheet } from "@/widgets/kit/Sheet";
import { Empty, Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { toneOfScore } from "@/widgets/score/scoreColor";
import type { FamilyHealthMember } from "./rules";

interface Props {
  member: FamilyHealthMember;
  onClose: () => void;
}

/** What is known of one member. */
export function MemberSheet({ member: { name, loading, failed, healthSummary }, onClose }: Props) {
  const openRecords = () => {
    onClose();
    router.push("/main/health-records");
  };
  const score = healthSummary?.overallHealthScore;
  return (
    <Sheet title={`${name}'s Zidezu Summary`} onClose={onClose}>
      {loading ? <Loading text="Loading health data..." /> : null}
      {healthSummary ? (
        <>
          {score ? (
            <View style={styles.score}>
              <Ring
                label="Health score"
                value={score.score}
                fill={color[toneOfScore(score.score) ?? "dim"]}
              />
              <Text center>{score.interpretation}</Text>
            </View>
          ) : null}
          <HelpFor {...healthSummary} />
          <Issues urgent title="🏥 Current Zidezu Issues" issues={healthSummary.currentIssues} />
          {healthSummary.currentIssues?.critical?.length && healthSummary.aiInsights ? (
            <Notice tone="emergency" title="What to do" text={healthSummary.aiInsights} />
          ) : null}
          <FutureRisks risks={healthSummary.futureRisks} />
          <Vaccines vaccines={healthSummary.vaccineRecommendations} />
          <Button title="View Full Zidezu Records" onPress={openRecords} />
        </>
      ) : null}
      {healthSummary || loading ? null : failed ? (
        <Empty
          icon="⚠️"
          title={`The summary of ${name} could not be loaded.`}
          text="Please try again later."
        />
      ) : (
        <Empty
          icon="📋"
          title={`No health data available for ${name}.`}
          text="Upload health records to see AI-powered insights."
        />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ score: { alignItems: "center", gap: space.s } });
