import type { CheckInFeedback } from "@/domain/recovery";
import { dial } from "@/platform/links";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Point } from "@/widgets/kit/Paragraphs";
import { Text } from "@/widgets/kit/Text";
import { HelpButtons } from "@/widgets/sos/HelpButtons";

/** What the day's answers mean. Whom it names can be called at once. */
export function Feedback({ ai_feedback, ai_recommendations: advice = [], needs_attention }: CheckInFeedback) {
  const says = (number: string) => [ai_feedback, ...advice].some((text) => text.includes(number));
  return (
    <Card title="🤖 AI Recovery Feedback">
      <Text>{ai_feedback}</Text>
      {says("112") ? <HelpButtons /> : null}
      {says("14416") ? (
        <Button kind="outline" title="📞 Call 14416 (Tele-MANAS)" onPress={() => dial("14416")} />
      ) : null}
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
