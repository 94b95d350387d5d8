import { VISIT_FREQUENCIES, type VisitFrequency } from "@/domain/paramedic";
import { Card } from "@/widgets/kit/Card";
import { Field } from "@/widgets/kit/Field";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";
import type { Check } from "@/widgets/kit/useCheck";

interface Props {
  chosen?: VisitFrequency;
  days: string;
  daysCheck: Check<"days">;
  onDays: (days: string) => void;
  onSelect: (frequency: VisitFrequency) => void;
}

const recurring = VISIT_FREQUENCIES.filter(({ type }) => type === "recurring");
const shortTerm = VISIT_FREQUENCIES.find(({ type }) => type === "short_term")!;

export const FrequencyStep = ({ chosen, days, daysCheck, onDays, onSelect }: Props) => (
  <>
    <Text>How often do you need visits?</Text>
    <Section title="📅 Recurring">
      {recurring.map((frequency) => (
        <Card
          key={frequency.id}
          icon={frequency.icon}
          title={frequency.label}
          subtitle={frequency.desc}
          onPress={() => onSelect(frequency)}
        />
      ))}
    </Section>
    <Section title="⏱️ Short Term">
      <Card
        icon={shortTerm.icon}
        edge="#FF9800"
        title="Short Term (Daily Visits)"
        subtitle="Best for wound dressing, post-surgery recovery"
        onPress={() => onSelect(shortTerm)}
      />
      {chosen === shortTerm ? (
        <Field
          {...daysCheck.at("days")}
          label="Number of days:"
          placeholder="7"
          inputMode="numeric"
          value={days}
          onChange={onDays}
        />
      ) : null}
    </Section>
  </>
);
