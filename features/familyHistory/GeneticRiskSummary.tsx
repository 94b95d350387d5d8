/*
 * Lists each genetic risk with the number of relatives affected and a coloured badge for its
 * level.
 */
import type { GeneticRiskFactor } from "@/domain/familyHistory";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";

/**
 * Levels without an entry use the fallback hue in the badge. A missing level is shown as "LOW" in
 * that hue. Two occurrences read "(2 family members)", one reads "(1 family member)".
 */
const hues: Partial<Record<GeneticRiskFactor["riskLevel"], string>> = {
  high: "#DC2626",
  moderate: "#D97706",
};

/** What runs in the family. */
export const GeneticRiskSummary = ({ risks }: { risks: readonly GeneticRiskFactor[] }) => (
  <Card title="🧬 Genetic Risk Factors Identified">
    <Rows>
      {risks.map(({ condition, familyOccurrences, riskLevel }) => (
        <Row
          key={condition}
          title={`${condition} (${familyOccurrences} family member${familyOccurrences > 1 ? "s" : ""})`}
          right={<Badge text={(riskLevel ?? "low").toUpperCase()} hue={hues[riskLevel] ?? "#059669"} />}
        />
      ))}
    </Rows>
  </Card>
);
