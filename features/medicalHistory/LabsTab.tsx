import type { AIHealthDashboard } from "@/domain/healthRecord";
import { color } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";

const Day = ({ date }: { date?: string }) =>
  date ? (
    <Text kind="tiny" tone="dim">
      {date}
    </Text>
  ) : null;

/** The newest result of each test. */
export const LabsTab = ({ flagged = [], normal = [] }: Partial<AIHealthDashboard["labResults"]>) => (
  <>
    {flagged.length ? (
      <Section title="⚠️ Flagged Results">
        {flagged.map(({ test, status, value, normalRange, concern, date }, i) => (
          <Card
            key={i}
            edge={color.care}
            title={test}
            right={
              <Badge
                text={status.toUpperCase()}
                tone={status === "high" || status === "critical" ? "emergency" : "action"}
              />
            }
          >
            <Text>{`Value: ${value}`}</Text>
            {normalRange ? <Text>{`Normal Range: ${normalRange}`}</Text> : null}
            {concern ? (
              <Text tone="emergency" style={{ fontStyle: "italic" }}>
                {concern}
              </Text>
            ) : null}
            <Day date={date} />
          </Card>
        ))}
      </Section>
    ) : null}
    <Section title="Normal Results">
      {normal.length ? null : <Text tone="dim">No normal lab results found</Text>}
      {normal.map(({ test, value, date }, i) => (
        <Card key={i} title={test} right={<Badge text="NORMAL" tone="good" />}>
          <Text>{`Value: ${value}`}</Text>
          <Day date={date} />
        </Card>
      ))}
    </Section>
  </>
);
