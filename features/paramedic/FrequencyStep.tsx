import { VISIT_FREQUENCIES, type VisitFrequency } from "@/domain/paramedic";
import { Choice } from "@/widgets/kit/Choice";
import { Field } from "@/widgets/kit/Field";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";

interface Props {
  chosen?: VisitFrequency;
  days: string;
  onDays: (days: string) => void;
  onSelect: (frequency: VisitFrequency) => void;
}

const recurring = VISIT_FREQUENCIES.filter(({ type }) => type === "recurring");
const shortTerm = VISIT_FREQUENCIES.find(({ type }) => type === "short_term")!;

export const FrequencyStep = ({ chosen, days, onDays, onSelect }: Props) => (
  <>
    <Text>How often do you need visits?</Text>
    <Section title="📅 Recurring">
      {recurring.map((frequency) => (
        <Choice
          key={frequency.id}
          icon={frequency.icon}
          title={frequency.label}
          text={frequency.desc}
          onPress={() => onSelect(frequency)}
        />
      ))}
    </Section>
    <Section title="⏱️ Short Term">
      <Choice
        icon={shortTerm.icon}
        edge="#FF9800"
        title="Short Term (Daily Visits)"
        text="Best for wound dressing, post-surgery recovery"
        onPress={() => onSelect(shortTerm)}
      />
      {chosen === shortTerm ? (
        <Field
          label="Number of days:"
          placeholder="7"
          inputMode="numeric"
          value={days}
          onChangeText={onDays}
        />
      ) : null}
    </Section>
  </>
);
