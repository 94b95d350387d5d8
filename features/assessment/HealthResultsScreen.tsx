/*
 * Fetches the user's assessment and lays it out as a report, or offers the questionnaire where
 * there is no result. The screen deals with loading and absence, so `Report` can count on having a
 * result. Strengths, weaknesses, risks and daily goals are left out when there is nothing to put
 * in them.
 */
import { router } from "expo-router";
import type { AssessmentResult } from "@/domain/assessment";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { HomeButton } from "@/widgets/frame/HomeButton";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Notice } from "@/widgets/kit/Notice";
import { Point } from "@/widgets/kit/Paragraphs";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { Urgent } from "@/widgets/sos/Urgent";
import { Numbered } from "./Numbered";
import { CategoryScores, OverallScore } from "./scores";

const takeAssessment = () => router.push("/main/health-questionnaire");

/** The whole report on the latest questionnaire. */
export function HealthResultsScreen() {
  // Asks for the assessment again instead of taking it from the questionnaire, so the page also
  // works when opened on its own.
  const load = useAnswer(
    "GET /api/health/assessment/:userId",
    { userId: useUserId() },
    { doing: "loading assessment" },
  );
  // The function is given loaded data, so "No assessment found" speaks of an answer that came
  // without a result, not of one still on its way.
  return (
    <Screen title="Zidezu Report" right={<HomeButton />} refresh={load}>
      <Loaded load={load} loading="Loading your results...">
        {({ assessment }) =>
          assessment?.result ? (
            <Report result={assessment.result} createdAt={assessment.createdAt} />
          ) : (
            <Empty
              icon="📋"
              title="No assessment found"
              action={{ title: "Take Assessment", onPress: takeAssessment }}
            />
          )
        }
      </Loaded>
    </Screen>
  );
}

const Report = ({ result, createdAt }: { result: AssessmentResult; createdAt: string }) => {
  const { overallScore, summary, categoryScores, dailyGoals } = result;
  // The defaults let `.length` and `.map` work where the answer leaves a list out; they apply to
  // undefined, not to null.
  const { strengths = [], weaknesses = [], risks = [], recommendations = [] } = result;
  // The texts double as React keys, so two equal strings in one list would clash. Steps are
  // rounded to thousands: 7500 / 1000 is 7.5, which `Math.round` turns into 8 for "8k", while 7400
  // gives "7k".
  return (
    <>
      <Urgent />
      <Card title="Your Zidezu Score">
        <OverallScore score={overallScore} createdAt={createdAt} said="Assessed on" />
      </Card>
      <Card title="📝 Summary">
        <Text>{summary}</Text>
      </Card>
      <Card title="📊 Category Breakdown">
        <CategoryScores scores={categoryScores} />
      </Card>
      {strengths.length ? (
        <Card title="💪 Your Strengths">
          {strengths.map((text) => (
            <Point key={text} mark="✅" text={text} />
          ))}
        </Card>
      ) : null}
      {weaknesses.length ? (
        <Card title="⚠️ Areas for Improvement">
          {weaknesses.map((text) => (
            <Point key={text} mark="🔸" text={text} />
          ))}
        </Card>
      ) : null}
      {risks.length ? (
        <Notice
          tone="care"
          title="⚡ Potential Risks"
          text="Based on your current health profile"
          lines={risks}
        />
      ) : null}
      <Card title="💡 AI Recommendations">
        <Numbered texts={recommendations} />
      </Card>
      {dailyGoals ? (
        <Card title="🎯 Suggested Daily Goals">
          <Figures
            figures={[
              { value: `💧 ${dailyGoals.waterGlasses}`, label: "Glasses Water" },
              { value: `😴 ${dailyGoals.sleepHours}`, label: "Hours Sleep" },
              { value: `🏃 ${dailyGoals.exerciseMinutes}`, label: "Min Exercise" },
              { value: `👟 ${Math.round(dailyGoals.steps / 1000)}k`, label: "Steps" },
            ]}
          />
          <Button
            kind="outline"
            title="📊 Start Tracking Daily"
            onPress={() => router.push("/main/daily-tracker")}
          />
        </Card>
      ) : null}
      <Notice
        icon="⚕️"
        text="This assessment is for informational purposes only and should not replace professional medical advice. Please consult a healthcare provider for personalized recommendations."
      />
      <Button title="🔄 Retake Assessment" onPress={takeAssessment} />
    </>
  );
};
