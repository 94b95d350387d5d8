/*
 * Replaces the score gauge with a card of things to fill in, each row leading to its page. With a
 * reason in `why` the card states it; without one, or with an empty one, it greets a newcomer and
 * shows a progress bar fixed at 0%. The rows are the same in both cases.
 */
import { router } from "expo-router";
import { Card } from "@/widgets/kit/Card";
import { Progress } from "@/widgets/kit/Progress";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Text } from "@/widgets/kit/Text";

/**
 * `path` is both the React key and the target, so no two steps may share one. It is taken out
 * before the rest is spread, so `Row` gets only icon, title and subtitle.
 */
const STEPS = [
  {
    icon: "📋",
    title: "Zidezu Assessment",
    subtitle: "Answer questions about your lifestyle & health",
    path: "/main/health-questionnaire",
  },
  {
    icon: "👨‍👩‍👧",
    title: "Family History",
    subtitle: "Add hereditary conditions to improve risk analysis",
    path: "/main/health-command-center/family-history",
  },
  {
    icon: "📁",
    title: "Upload Zidezu Records",
    subtitle: "Add past lab reports, prescriptions & diagnosis",
    path: "/main/health-records",
  },
  {
    icon: "💉",
    title: "Vaccination History",
    subtitle: "Add vaccines you have taken and their dates",
    path: "/main/vaccination",
  },
];

/** For somebody of whom too little is known for a score. `why` says so to those who are not new. */
export const Onboarding = ({ why }: { why?: string }) => (
  <Card title={why ? "No score yet" : "👋 Welcome to AI Zidezu Command!"}>
    {why ? (
      <Text>{why}</Text>
    ) : (
      <>
        <Text>
          Complete your health profile to unlock personalised risk analysis, smart health scores, and
          AI-powered insights.
        </Text>
        <Progress label="0% Complete" value={0} />
        <Text kind="small" tone="dim">
          0% Complete — Start below
        </Text>
      </>
    )}
    <Rows>
      {STEPS.map(({ path, ...step }) => (
        <Row key={path} {...step} onPress={() => router.push(path)} />
      ))}
    </Rows>
  </Card>
);
