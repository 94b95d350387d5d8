import type { Guide } from "@/domain/symptoms/firstAid";
import { color } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Steps } from "@/widgets/kit/Steps";

/** Large and short: read by a frightened person, with one hand. */
export const FirstAidCard = ({ guide }: { guide: Guide }) => {
  const { icon, title, first, steps, more, child, never } = guide;
  return (
    <Card icon={icon} tint={color.emergencyTint} title={title}>
      {first ? <Notice tone="emergency" icon="❗" lines={first} /> : null}
      <Steps steps={steps.map((title) => ({ title }))} />
      <Notice tone="emergency" icon="➕" lines={more} />
      {child ? <Notice icon="👶" lines={child} /> : null}
      <Notice tone="care" icon="🚫" lines={never} />
    </Card>
  );
};
