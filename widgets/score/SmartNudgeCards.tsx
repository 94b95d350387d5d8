/*
 * Lists the first few suggestions as cards under a badge with the points to be had. Order and
 * total come from the caller and are neither sorted nor summed here.
 */
import type { Nudge } from "@/domain/healthScore";
import { openFromOutside } from "@/services/navigation";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Arrow } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";

/**
 * An upper limit: a list of eight shows its first five, while the total in the heading stays as it
 * was passed in.
 */
const SHOWN = 5;

/**
 * A nudge without an action, or with "checkin", is left alone: the tap does nothing.
 */
const handleNudgePress = ({ action }: Nudge) => {
  if (action && action !== "checkin") openFromOutside(action);
};

interface Props {
  nudges: readonly Nudge[];
  totalPointsAvailable: number;
  loading: boolean;
}

/** What raises the score most, to be done one after the other. */
export function SmartNudgeCards({ nudges, totalPointsAvailable, loading }: Props) {
  // Loading hides the section even if earlier nudges are still at hand.
  if (loading || !nudges.length) return null;
  return (
    <Section
      title="⚡ Boost Your Score"
      right={<Badge tone="action" text={`+${totalPointsAvailable} pts available`} />}
    >
      {nudges.slice(0, SHOWN).map((nudge) => (
        <Card
          key={nudge.id}
          edge={nudge.priority === "high" ? "#F59E0B" : "#E5E7EB"}
          icon={nudge.icon}
          title={nudge.title}
          subtitle={nudge.message}
          lines={2}
          right={
            <>
              {nudge.points > 0 ? <Badge tone="action" text={`+${nudge.points}`} /> : null}
              <Arrow />
            </>
          }
          onPress={() => handleNudgePress(nudge)}
        />
      ))}
    </Section>
  );
}
