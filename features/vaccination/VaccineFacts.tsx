import { getCriticalityInfo, type VaccineCatalogueEntry } from "@/domain/vaccines";
import { Badge } from "@/widgets/kit/Badge";
import { Text } from "@/widgets/kit/Text";

/** How often a vaccine is given, and in how many doses. */
export const HowOften = ({ frequency, doses }: VaccineCatalogueEntry) => (
  <Text kind="small" tone="dim">
    {`🔄 ${frequency}  •  💉 ${doses}`}
  </Text>
);

/** How much a vaccine matters. */
export function CriticalityBadge({ criticality }: Pick<VaccineCatalogueEntry, "criticality">) {
  const { icon, label, color } = getCriticalityInfo(criticality);
  return <Badge hue={color} text={`${icon} ${label}`} />;
}
