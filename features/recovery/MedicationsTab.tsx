import type { RecoveryMedication } from "@/domain/recovery";
import { Card } from "@/widgets/kit/Card";
import { Section } from "@/widgets/kit/Section";
import { Empty } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";

/** The medicines of the discharge, as the patient has named them. */
export const MedicationsTab = ({ medications = [] }: { medications?: readonly RecoveryMedication[] }) => (
  <Section title="💊 Your Medications">
    {medications.length ? (
      medications.map(({ name, dosage, frequency, duration, instructions, time_slots = [] }, i) => (
        <Card key={i} icon="💊" title={name} subtitle={dosage}>
          {[
            frequency && `🔁 ${frequency}`,
            duration && `📅 ${duration}`,
            instructions && `📝 ${instructions}`,
            time_slots.length ? `⏰ ${time_slots.join(", ")}` : "",
          ]
            .filter(Boolean)
            .map((line) => (
              <Text key={line} kind="small">
                {line}
              </Text>
            ))}
        </Card>
      ))
    ) : (
      <Empty icon="💊" title="No medications in your plan" />
    )}
  </Section>
);
