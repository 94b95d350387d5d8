/*
 * Shows the feedback to a check-in with its recommendations, and adds ways to call for help when
 * the texts name them.
 */
import type { CheckInFeedback } from "@/domain/recovery";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Point } from "@/widgets/kit/Paragraphs";
import { Text } from "@/widgets/kit/Text";
import { HelpButtons } from "@/widgets/sos/HelpButtons";
import { Helpline } from "@/widgets/sos/Helpline";

/** What the day's answers mean. Whom it names can be called at once. */
export function Feedback({ ai_feedback, ai_recommendations: advice = [], needs_attention }: CheckInFeedback) {
  // Feedback and advice are searched together, so "Call 112 if it gets worse" brings up the help
  // buttons from either. Each must be a string, since `includes` is called on it.
  const texts = [ai_feedback, ...advice];
  return (
    <Card title="🤖 AI Recovery Feedback">
      <Text>{ai_feedback}</Text>
      {texts.some((text) => text.includes("112")) ? <HelpButtons /> : null}
      <Helpline texts={texts} />
      {advice.length ? <Text kind="strong">Recommendations:</Text> : null}
      {advice.map((text) => (
        <Point key={text} mark="💡" text={text} />
      ))}
      {needs_attention ? (
        <Notice tone="care" icon="⚠️" text="Your check-in data suggests you should consult your doctor" />
      ) : null}
    </Card>
  );
}
