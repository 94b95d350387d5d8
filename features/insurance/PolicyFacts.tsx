import { hasEnded, type InsurancePolicyAnalysis } from "@/domain/insurance";
import { Fact } from "@/widgets/kit/Fact";
import { Grid } from "@/widgets/kit/Grid";

/** What a policy says in figures. Its number has a line of its own: broken, it would be copied wrong. */
export const PolicyFacts = ({ policy }: { policy: InsurancePolicyAnalysis }) => (
  <>
    <Fact below label="Policy Number" value={policy.policyNumber || "N/A"} />
    <Grid columns={2}>
      <Fact below label="Policy Type" value={policy.policyType || "Zidezu Insurance"} />
      <Fact below label="Sum Insured" value={policy.sumInsured || "N/A"} />
      <Fact below label="Premium" value={policy.premium || "N/A"} />
      {hasEnded(policy) ? (
        <Fact below label="Ended On" value={policy.validTo} tone="emergency" />
      ) : policy.validTo ? (
        <Fact below label="Valid Till" value={policy.validTo} />
      ) : null}
    </Grid>
  </>
);
