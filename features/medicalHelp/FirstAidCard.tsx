import { color } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Steps } from "@/widgets/kit/Steps";
import type { Guide } from "./firstAid";

/** Large and short: read by a frightened person, with one hand. */
export const FirstAidCard = ({ guide: { icon, title, steps, call, child, never } }: { guide: Guide }) => (
  <Card icon={icon} tint={color.emergencyTint} title={title}>
    <Steps steps={steps.map((title) => ({ title }))} />
    <Notice tone="emergency" icon="📞" text={call} />
    {child ? <Notice icon="👶" text={child} /> : null}
    <Notice tone="care" icon="🚫" text={never.map((what) => `• ${what}`).join("\n")} />
  </Card>
);
