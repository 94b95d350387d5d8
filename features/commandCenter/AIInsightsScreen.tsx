import { useState } from "react";
import { Platform } from "react-native";
import type { ComprehensiveAnalysis } from "@/domain/commandCenter";
import { detailOf, isUnsuccessful } from "@/platform/request";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { IconButton } from "@/widgets/kit/IconButton";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { Urgent } from "@/widgets/sos/Urgent";
import { AnalysisView } from "./AnalysisView";
import { useAnalysis } from "./useAnalysis";

/** The last analysis as a whole, and the way to a new one. */
export function AIInsightsScreen() {
  const userId = useUserId();
  const { last, analyze, busy, run } = useAnalysis();
  const [trouble, setTrouble] = useState("");

  const runComprehensiveAnalysis = () =>
    run(async () => {
      setTrouble("");
      if (!userId) return setTrouble("Please log in to run health analysis");
      try {
        await analyze();
      } catch (error) {
        console.error("Error running analysis:", error);
        const otherwise = isUnsuccessful(error)
          ? "Analysis failed"
          : "Failed to run analysis. Please try again.";
        setTrouble(detailOf(error, otherwise));
      }
    });

  const button = (title: string) => (
    <Button title={busy ? "Analyzing..." : title} disabled={busy} onPress={runComprehensiveAnalysis} />
  );
  const view = (analysis: ComprehensiveAnalysis) => (
    <>
      <AnalysisView {...analysis} />
      {button("🔄 Run New Analysis")}
      <Text kind="small" tone="dim">
        ℹ️ This AI-powered analysis is for informational purposes only. It should not replace professional
        medical diagnosis or treatment. Always consult with healthcare professionals for medical decisions.
      </Text>
    </>
  );

  return (
    <Screen
      title="AI Zidezu Analysis"
      subtitle="Powered by AI"
      right={
        <IconButton
          icon="🔄"
          label="Run a new analysis"
          busy={busy}
          onPress={runComprehensiveAnalysis}
          flush="right"
        />
      }
      // In a browser "↻" would stand beside "🔄": a return to the page loads it too.
      refresh={Platform.OS === "web" ? undefined : last}
    >
      <Urgent />
      {trouble ? (
        <Empty icon="⚠️" title={trouble} action={{ title: "Try Again", onPress: runComprehensiveAnalysis }} />
      ) : (
        <Loaded load={last} loading="Loading analysis..." failed="Your last analysis could not be loaded.">
          {view}
        </Loaded>
      )}
      {!trouble && last.data === null ? (
        <>
          <Empty
            icon="🤖"
            title="AI Zidezu Analysis"
            text="Get personalized health insights powered by advanced AI. Analysis combines your health records, family history, wearable data, and lifestyle assessment."
          />
          {button("Run AI Analysis")}
          <Text kind="small" tone="dim" center>
            ⓘ This analysis is for informational purposes only and should not replace professional medical
            advice.
          </Text>
        </>
      ) : null}
    </Screen>
  );
}
