import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Sheet } from "@/widgets/kit/Sheet";
import { EXPERIENCE_FILTERS, type Filters, MODE_FILTERS } from "./consultants";

interface Props {
  filters: Filters;
  onChange: (changes: Partial<Filters>) => void;
  onClear: () => void;
  onClose: () => void;
}

/** What narrows the list further. Each choice counts at once. */
export const ConsultantFilters = ({ filters, onChange, onClear, onClose }: Props) => (
  <Sheet
    title="Filters"
    onClose={onClose}
    footer={
      <>
        <Button title="Apply Filters" onPress={onClose} />
        <Button
          kind="plain"
          title="Clear All"
          onPress={() => {
            onClear();
            onClose();
          }}
        />
      </>
    }
  >
    <Chips
      label="Years of Experience"
      options={EXPERIENCE_FILTERS}
      value={filters.experience}
      onChange={(experience) => onChange({ experience })}
    />
    <Chips
      label="Consultation Mode"
      options={MODE_FILTERS}
      value={filters.mode}
      onChange={(mode) => onChange({ mode })}
    />
  </Sheet>
);
