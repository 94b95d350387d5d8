import type { Guide } from "@/domain/symptoms/firstAid";
import { color } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Steps } from "@/widgets/kit/Steps";

const listed = (lines: readonly string[]) => lines.map((line) => `• ${line}`).join("\n");

/** Large and short: read by a frightened person, with one hand. */
export const FirstAidCard = ({ guide }: { guide: Guide }) => {
  const { icon, title, first, steps, more, child, never } = guide;
  return (
    <Card icon={icon} tint={color.emergencyTint} title={title}>
      {first ? <Notice tone="emergency" icon="❗" text={listed(first)} /> : null}
      <Steps steps={steps.map((title) => ({ title }))} />
      <Notice tone="emergency" icon="➕" text={listed(more)} />
      {child ? <Notice icon="👶" text={listed(child)} /> : null}
      <Notice tone="care" icon="🚫" text={listed(never)} />
    </Card>
  );
};
