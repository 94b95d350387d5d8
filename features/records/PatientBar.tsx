import { View } from "react-native";
import type { PatientFilter } from "@/domain/healthRecord";
import { getRelationIcon } from "@/domain/records";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Text } from "@/widgets/kit/Text";

interface Props {
  filters: readonly PatientFilter[];
  value: string;
  onChange: (id: string) => void;
  onSummary: () => void;
}

const iconOf = ({ type, relation }: PatientFilter) =>
  type === "all" ? "👥" : getRelationIcon(relation, type);

/** Whose records are shown. */
export const PatientBar = ({ filters, value, onChange, onSummary }: Props) => (
  <View>
    <Text aria-hidden kind="tiny" tone="dim">
      Filter by Patient:
    </Text>
    <Chips
      strip
      label="Filter by Patient:"
      options={filters.map((filter) => ({
        id: filter.id,
        icon: iconOf(filter),
        label: `${filter.name} (${filter.count})`,
      }))}
      value={value}
      onChange={onChange}
    />
    {value === "all" ? null : <Button kind="plain" title="📋 AI Summary" onPress={onSummary} />}
  </View>
);
