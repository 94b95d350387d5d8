/*
 * Draws a policy as a card, with hasEnded choosing the icon, the tint and the heading above the
 * coverage, so an ended policy isn't worded as current cover.
 */
import { hasEnded, type InsurancePolicyAnalysis } from "@/domain/insurance";
import { color } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";
import { PolicyFacts } from "./PolicyFacts";

interface Props {
  policy: InsurancePolicyAnalysis;
  /** Opens the paper, where there is one. */
  onView?: () => void;
}

/**
 * An empty coverageDetails counts as none: its length 0 takes the null branch, so no heading
 * stands alone. Without onView there is no button.
 */
export const PolicyCard = ({ policy, onView }: Props) => (
  <Card
    icon={hasEnded(policy) ? "⚠️" : "✅"}
    tint={hasEnded(policy) ? color.careTint : color.goodTint}
    title="Your Policy"
    subtitle={policy.provider}
    right={onView ? <Button small kind="soft" title="📄 View" onPress={onView} /> : null}
  >
    <PolicyFacts policy={policy} />
    {policy.coverageDetails?.length ? (
      <>
        <Text kind="strong">{hasEnded(policy) ? "It Covered Until Then" : "Coverage Includes"}</Text>
        {policy.coverageDetails.map((detail) => (
          <Text key={detail} kind="small">
            ✓ {detail}
          </Text>
        ))}
      </>
    ) : null}
  </Card>
);
