/*
 * Shows the landing page of the assessment: the last score, the way into the questionnaire, links
 * to related pages and averages from the daily log. Two requests for the same user are combined
 * into one load, which drives the loading state and refreshing. Whether a finished result exists
 * decides if the score and the report link appear, and whether the card offers a start or a
 * retake.
 */
import { type Href, router } from "expo-router";
import type { AssessmentResult, HealthProgress } from "@/domain/assessment";
import { decimals } from "@/domain/number";
import { allOf, useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { HomeButton } from "@/widgets/frame/HomeButton";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Hero } from "@/widgets/kit/Hero";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { Urgent } from "@/widgets/sos/Urgent";
import { CategoryScores, OverallScore } from "./scores";

/**
 * Titles serve as React keys, so they must differ. `badge` and `route` are taken out before the
 * rest is spread into `Row`: one has to become an element, the other a press handler.
 */
const LINKS: { icon: string; title: string; subtitle: string; badge?: string; route: Href }[] = [
  {
    icon: "💓",
    title: "Zidezu Monitor",
    subtitle: "Real-time vitals & anomaly alerts",
    badge: "NEW",
    route: "/main/health-monitor",
  },
  {
    icon: "📁",
    title: "Zidezu Records",
    subtitle: "View your medical records & reports",
    route: "/main/health-records",
  },
  {
    icon: "🤖",
    title: "AI Zidezu Companion",
    subtitle: "Chat with Dr. Zivanta",
    badge: "AI",
    route: "/main/health-companion",
  },
  {
    icon: "📝",
    title: "Daily Zidezu Log",
    subtitle: "Track sleep, water, exercise",
    route: "/main/daily-tracker",
  },
];

const GAINS = [
  { icon: "🎯", title: "Personalized Zidezu Score", subtitle: "Overall and category-wise ratings" },
  { icon: "💪", title: "Strengths & Weaknesses", subtitle: "Know what you're doing right" },
  { icon: "⚠️", title: "Risk Assessment", subtitle: "Potential future health concerns" },
  { icon: "💡", title: "AI Recommendations", subtitle: "Actionable steps to improve" },
];

/** Where the questionnaire begins, and what it last came to. */
export function HealthAssessmentScreen() {
  const userId = useUserId();
  const answer = useAnswer(
    "GET /api/health/assessment/:userId",
    { userId },
    { doing: "loading health data" },
  );
  const progress = useAnswer(
    "GET /api/health/progress/:userId",
    { userId },
    { doing: "loading health data" },
  );
  // The keys given here come back as the keys of `load.data`, hence `answer.assessment` and
  // `progress.progress` below.
  const load = allOf({ answer, progress });
  // Undefined while nothing has loaded, and a record may also lack a `result`, which is why the
  // checks below look at `assessment?.result` and not at the record itself.
  const assessment = load.data?.answer.assessment;
  const tracked = load.data?.progress.progress;
  // The cards wait for loading to end, because until then the missing result would read as "Start
  // Assessment" and could then flip to "Retake Assessment". When loading has ended without data
  // they do appear, with the start wording. Zero tracking days hides the averages, as 0 is falsy.
  return (
    <Screen title="Zidezu Assessment" right={<HomeButton />} refresh={load}>
      <Urgent />
      <Card>
        <Hero
          icon="🏥"
          title="AI-Powered Zidezu Check"
          text="Get personalized insights about your health in just 5 minutes"
        >
          <Badge tone="good" text="✨ FREE" />
        </Hero>
      </Card>
      <Loaded load={load} loading="Loading health data..." failed="Your score could not be loaded.">
        {() =>
          assessment?.result ? (
            <LastScore result={assessment.result} createdAt={assessment.createdAt} />
          ) : null
        }
      </Loaded>
      {load.loading ? null : (
        <>
          <Card
            icon="📋"
            title={assessment?.result ? "Retake Assessment" : "Start Assessment"}
            subtitle="5 min • AI-powered analysis"
            onPress={() => router.push("/main/health-questionnaire")}
          />
          <Card>
            <Rows>
              {LINKS.map(({ badge, route, ...link }) => (
                <Row
                  key={link.title}
                  {...link}
                  badge={badge ? <Badge tone="action" text={badge} /> : null}
                  onPress={() => router.push(route)}
                />
              ))}
              {assessment?.result ? (
                <Row
                  icon="📈"
                  title="View Full Report"
                  subtitle="Detailed recommendations"
                  onPress={() => router.push("/main/health-results")}
                />
              ) : null}
            </Rows>
          </Card>
        </>
      )}
      {tracked?.trackingDays ? <DailyProgress {...tracked} /> : null}
      <Card title="What You'll Get">
        <Rows>
          {GAINS.map((gain) => (
            <Row key={gain.title} {...gain} />
          ))}
        </Rows>
      </Card>
    </Screen>
  );
}

const LastScore = ({ result, createdAt }: { result: AssessmentResult; createdAt: string }) => (
  <Card title="Your Zidezu Score">
    <OverallScore score={result.overallScore} createdAt={createdAt} said="Last assessed:" />
    <CategoryScores scores={result.categoryScores} />
  </Card>
);

/**
 * Tests for undefined and not for falsiness, so an average of 0 is shown as a number while a
 * missing one becomes "--".
 */
const rounded = (value: number | undefined, places: number) =>
  value === undefined ? "--" : decimals(value, places);

/**
 * The default covers a missing `averages`, so `averages.water` reads as undefined and shows dashes
 * instead of throwing. Water and sleep ask for one decimal place, exercise for none.
 */
const DailyProgress = ({ trackingDays, averages = {} }: HealthProgress) => (
  <Card title="📈 Your Progress">
    <Figures
      figures={[
        { value: rounded(averages.water, 1), label: "Avg Water (glasses)" },
        { value: rounded(averages.sleep, 1), label: "Avg Sleep (hours)" },
        { value: rounded(averages.exercise, 0), label: "Avg Exercise (min)" },
        { value: trackingDays, label: "Days Tracked" },
      ]}
    />
    <Text kind="small" tone="dim">
      From your daily log
    </Text>
  </Card>
);
