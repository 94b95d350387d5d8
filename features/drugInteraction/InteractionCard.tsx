import type { DrugInteraction } from "@/domain/drugCheck";
import { capitals } from "@/domain/text";
import { Badge } from "@/widgets/kit/Badge";
import { Fold } from "@/widgets/kit/Fold";
import { Text } from "@/widgets/kit/Text";
import { getSeverityStyle } from "./risks";

interface Props {
  interaction: DrugInteraction;
  open: boolean;
  onToggle: () => void;
}

/** What two medicines do to each other. */
export function InteractionCard({ interaction, open, onToggle }: Props) {
  const { drug_a, drug_b, type, severity, description, effects, recommendation, monitoring } = interaction;
  const { label, icon, hue } = getSeverityStyle(severity);
  return (
    <Fold
      edge={hue}
      title={`${drug_a} ↔ ${drug_b}`}
      subtitle={capitals(type)}
      right={<Badge hue={hue} text={`${icon} ${label}`} />}
      brief={<Text numberOfLines={open ? undefined : 2}>{description}</Text>}
      hint={["Tap for full details", "Show less"]}
      open={open}
      onToggle={onToggle}
    >
      <Detail title="⚠️ Possible Effects" text={effects} />
      <Detail title="💡 Recommendation" text={recommendation} />
      <Detail title="👁️ Monitor For" text={monitoring} />
    </Fold>
  );
}

const Detail = ({ title, text }: { title: string; text?: string }) =>
  text ? (
    <Text kind="small">
      <Text kind="label">{title}</Text>
      {`\n${text}`}
    </Text>
  ) : null;
