import type { AIHealthDashboard } from "@/domain/healthRecord";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";

/** What is taken now, and what was. */
export const MedicationsTab = ({ active = [], past = [] }: Partial<AIHealthDashboard["medications"]>) => (
  <>
    <Section title="Active Medications">
      {active.length ? null : <Text tone="dim">No active medications found</Text>}
      {active.map(({ name, dosage, frequency, purpose, startDate }, i) => (
        <Card key={i} icon="💊" title={name}>
          {dosage ? <Fact label="Dosage: " value={dosage} /> : null}
          {frequency ? <Fact label="Frequency: " value={frequency} /> : null}
          {purpose ? <Fact label="For: " value={purpose} /> : null}
          {startDate ? <Fact label="Started: " value={startDate} /> : null}
        </Card>
      ))}
    </Section>
    {past.length ? (
      <Section title="Past Medications">
        {past.map(({ name, reason }, i) => (
          <Card
            key={i}
            icon="💊"
            title={name}
            tone="dim"
            subtitle={reason && `Reason: ${reason}`}
            style={{ borderStyle: "dashed" }}
          />
        ))}
      </Section>
    ) : null}
  </>
);
