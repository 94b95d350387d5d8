/*
 * Shows up to three concerns in the order they arrive, with nothing at all for an empty list.
 * Texts are cut by `begin`, 100 characters for the description and 50 for the action, and end in
 * "..." even when nothing was cut.
 */
import type { HealthConcern } from "@/domain/commandCenter";
import { Card } from "@/widgets/kit/Card";
import { legible } from "@/widgets/kit/legible";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";
import { severityLook } from "./bands";
import { begin } from "./begin";

/** The first three in short; all of them stand among the insights. */
export const TopConcerns = ({ concerns }: { concerns: readonly HealthConcern[] }) =>
  concerns.length ? (
    <Section title="Top Zidezu Concerns">
      {concerns.slice(0, 3).map(({ title, description, severity, actionNeeded }) => {
        // The edge takes this colour as it is; the text takes it through `legible`.
        const { brief } = severityLook(severity);
        return (
          <Card key={title} edge={brief} title={title} subtitle={begin(description, 100)}>
            <Text kind="label" style={{ color: legible(brief) }}>
              {`${severity.toUpperCase()} PRIORITY • ${begin(actionNeeded, 50)}`}
            </Text>
          </Card>
        );
      })}
    </Section>
  ) : null;
