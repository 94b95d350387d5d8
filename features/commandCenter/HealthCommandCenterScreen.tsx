/*
 * Draws the dashboard from four answers: the health center, the profile, the risks and the last
 * analysis. The center decides between gauge, questions and onboarding, and feeds the risk cards;
 * the last analysis feeds the bell's count, the banner, the insight card and the concerns. Pulling
 * to refresh covers the center and the analysis, not the profile or the risks. A new analysis runs
 * through `run`, which needs the analysis stored first, then reloads the center, then reports the
 * result.
 */
import { router } from "expo-router";
import { medicalOf } from "@/domain/profile";
import { showAlert } from "@/platform/alert";
import { allOf, useAnswer } from "@/services/load";
import { useProfile } from "@/services/profile";
import { useRisks } from "@/services/risks";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { IconButton } from "@/widgets/kit/IconButton";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { Tags } from "@/widgets/kit/Tags";
import { PatientHealthGuardWidget } from "@/widgets/places/PatientHealthGuardWidget";
import { LookAtPaper } from "@/widgets/sos/LookAtPaper";
import { Urgent } from "@/widgets/sos/Urgent";
import { AIAlertBanner } from "./AIAlertBanner";
import { AIInsightCard } from "./AIInsightCard";
import { AnalysisButton } from "./AnalysisButton";
import { HealthScoreGauge } from "./HealthScoreGauge";
import { Onboarding } from "./Onboarding";
import { RiskCards } from "./RiskCards";
import { TopConcerns } from "./TopConcerns";
import { useAnalysis } from "./useAnalysis";

const insights = "/main/health-command-center/ai-insights";
const openFamily = () => router.push("/main/health-command-center/family-health");

/**
 * One array for all renders, so the widget below gets the same reference until the profile
 * arrives; a literal `[]` in the markup would be a new prop each time.
 */
const noConditions: string[] = [];

/** How the person is doing, what threatens them, and what to do next. */
export function HealthCommandCenterScreen() {
  const userId = useUserId();
  const center = useAnswer("GET /api/health/center/:userId", { userId }, { doing: "loading health data" });
  const profile = useProfile(userId);
  const { last, analyze, busy, send, isShown } = useAnalysis();
  // Null and "not loaded" both become undefined, the one empty value that the optional props below
  // take.
  const analysis = last.data ?? undefined;
  const concerns = analysis?.topConcerns ?? [];
  const risks = useRisks().data;
  // Who needs help today is shown no example of what to improve.
  const noScore = center.data?.noScore;
  // Stands in for the insight card's summary only while there is no analysis. Open questions come
  // first; without them a non-empty `immediate` list brings the interpretation of the risk score,
  // and otherwise the card gets undefined.
  const urgent = noScore?.questions.length
    ? noScore.why
    : risks?.riskCategories.immediate.length
      ? risks.overallHealthScore?.interpretation
      : undefined;

  // A failing `analyze` skips the refresh and the success alert; the texts after the task are what
  // `send` has for that case.
  const run = () =>
    send(
      async () => {
        // The new analysis is already in `last` when this returns, so the page below shows it even
        // if the rest is skipped.
        const { overallScore, scoreCategory, summary } = await analyze();
        // Somebody who has left the page should get no alert over another one.
        if (!isShown()) return;
        // Both speak of the same person on the same page.
        center.refresh();
        // Used only for a score other than 0: 72 and "Good" give "Your health score: 72/100
        // (Good)", while 0 shows the summary instead.
        const score = `Your health score: ${overallScore}/100 (${scoreCategory})`;
        showAlert("Analysis Complete", overallScore ? score : summary);
      },
      () => "Failed to run comprehensive health analysis. Please try again.",
      "Error running analysis:",
      "Analysis Error",
    );

  // Below, a score above 0 gets the gauge. At 0, open questions get the paper, and without any the
  // onboarding appears with the reason, if there is one.
  return (
    <Screen
      title="AI Zidezu Command"
      subtitle="Your Personal Zidezu Guardian"
      right={
        <IconButton
          icon="🔔"
          count={concerns.length}
          label={concerns.length ? `AI insights, ${concerns.length} concerns` : "AI insights"}
          onPress={() => router.push(insights)}
          flush="right"
        />
      }
      refresh={allOf({ center, last })}
    >
      <Urgent />
      <Loaded
        load={center}
        loading="Analyzing health data..."
        failed="Your health score could not be loaded."
      >
        {({ overallScore }) =>
          overallScore > 0 ? (
            <HealthScoreGauge score={overallScore} />
          ) : noScore?.questions.length ? (
            <LookAtPaper questions={noScore.questions} />
          ) : (
            <Onboarding why={noScore?.why} />
          )
        }
      </Loaded>
      <AIAlertBanner analysis={analysis} />
      <PatientHealthGuardWidget
        userId={userId ?? ""}
        medicalConditions={profile.data ? medicalOf(profile.data).conditions : noConditions}
      />
      <RiskCards center={center.data} />
      <Section
        title="Family Zidezu Command Centre"
        right={<Button small kind="plain" title="View All →" onPress={openFamily} />}
      >
        <Card
          icon="👨‍👩‍👧‍👦"
          title="Family Zidezu Command Centre"
          subtitle="Take health assessments and compare health scores of all family members"
          onPress={openFamily}
        >
          <Tags words={["📋 Assessments", "📊 Compare Scores", "⚠️ Shared Risks"]} />
        </Card>
      </Section>
      <AIInsightCard summary={analysis?.summary ?? urgent} onPress={() => router.push(insights)} />
      <AnalysisButton busy={busy} analyzedAt={analysis?.analyzedAt} onPress={run} />
      <TopConcerns concerns={concerns} />
      <Notice
        icon="⚕️"
        text="This is not a medical diagnosis. Risk predictions are based on statistical models and personal health data. Always consult a healthcare professional for medical advice."
      />
    </Screen>
  );
}
