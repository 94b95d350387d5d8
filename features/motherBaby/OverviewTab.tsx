/*
 * Puts together the first tab of a journey: the progress, the milestone of the current time and a
 * notice on where the advice comes from. Progress comes straight from the journey and does not
 * wait for the milestones, which load separately and can fail on their own.
 */
import type { JourneyMilestone, MomBabyJourney } from "@/domain/motherBaby";
import { color } from "@/platform/theme";
import type { Load } from "@/services/load";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { HelpButtons } from "@/widgets/sos/HelpButtons";
import { GuidelineBadge } from "./GuidelineBadge";
import { PointsCard } from "./PointsCard";
import { ProgressCard } from "./ProgressCard";

interface Props {
  journey: MomBabyJourney;
  /** The first one is that of today. */
  milestones: Load<JourneyMilestone[]>;
}

/** How far the journey is, and what these weeks bring. */
export function OverviewTab({ journey, milestones }: Props) {
  // The notice is drawn outside Loaded, so it needs a source before the milestones arrive, after a
  // failure, and when the first one names none.
  const source = milestones.data?.[0]?.guideline_source ?? "IAP/FOGSI/WHO";
  return (
    <>
      <ProgressCard journey={journey} />
      <Loaded load={milestones} failed="What these weeks bring could not be loaded.">
        {([milestone]) => (milestone ? <Milestone {...milestone} /> : null)}
      </Loaded>
      <Notice
        text={`⚕️ Information based on ${source} guidelines. Always consult your doctor for personalized medical advice.`}
      />
    </>
  );
}

/**
 * The size is drawn inside the development card, so it does not appear without a development text.
 * The three lists have to be arrays, as PointsCard reads their length. An empty list of warning
 * signs removes its card together with the help buttons, which stand before the points.
 */
const Milestone = ({
  title,
  description,
  guideline_source,
  baby_development,
  baby_size_comparison,
  mother_changes,
  tips,
  warning_signs,
  nutrition_tips,
}: JourneyMilestone) => (
  <>
    <Card title={title} badge={guideline_source ? <GuidelineBadge source={guideline_source} /> : null}>
      {description ? <Text>{description}</Text> : null}
    </Card>
    {baby_development ? (
      <Card title="👶 Baby's Development">
        {baby_size_comparison ? <Text kind="strong">{`Size: ${baby_size_comparison}`}</Text> : null}
        <Text>{baby_development}</Text>
      </Card>
    ) : null}
    {mother_changes ? (
      <Card title="🤰 Your Body Changes">
        <Text>{mother_changes}</Text>
      </Card>
    ) : null}
    <PointsCard title="💡 Tips for This Week" points={tips} />
    <PointsCard edge={color.emergency} title="⚠️ Warning Signs" points={warning_signs} mark="❗">
      <HelpButtons />
      <Text kind="strong">Seek medical attention if you experience:</Text>
    </PointsCard>
    <PointsCard title="🥗 Nutrition Tips" points={nutrition_tips} />
  </>
);
