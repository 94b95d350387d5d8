import { router } from "expo-router";
import type { ComprehensiveAnalysis } from "@/domain/commandCenter";
import { color } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Card } from "@/widgets/kit/Card";
import { begin } from "./begin";

/** The first concern; before there is one, what would tell more. */
export function AIAlertBanner({ analysis }: { analysis?: ComprehensiveAnalysis }) {
  const history = useAnswer("GET /api/health/family-history/:userId", { userId: useUserId() });
  const concern = analysis?.topConcerns[0];
  const isComplete = analysis && !analysis.dataQuality.missingData.length;
  if (!concern && (isComplete || history.data?.familyMembers.length)) return null;
  const isHigh = concern?.severity === "critical";
  return (
    <Card
      edge={isHigh ? color.emergency : color.care}
      icon={isHigh ? "🚨" : "⚠️"}
      tint={isHigh ? color.emergencyTint : color.careTint}
      title={concern?.title ?? "Complete Your Zidezu Profile"}
      subtitle={
        concern ? begin(concern.description, 100) : "Add family history to improve prediction accuracy by 40%"
      }
      onPress={() => router.push("/main/health-command-center/family-history")}
    />
  );
}
