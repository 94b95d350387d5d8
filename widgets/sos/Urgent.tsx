import type { RiskProfile } from "@/domain/commandCenter";
import { useRisks } from "@/services/risks";
import { Helpline } from "./Helpline";
import { HelpNow } from "./HelpNow";

interface Props {
  /** Whom it is about, if not whoever reads it. */
  name?: string;
  issues: RiskProfile["riskCategories"]["immediate"];
}

/** What cannot wait stands before every score, with 112 and the SOS. */
export const UrgentFor = ({ name, issues }: Props) =>
  issues.length ? (
    <HelpNow
      title={name ? `${name}: this should not wait` : "This should not wait"}
      // What two have in common is said once, below both.
      steps={issues
        .slice(0, 3)
        .map(({ issue, action }, at, all) =>
          all[at + 1]?.action === action ? `${issue}.` : `${issue}. ${action}`,
        )}
    >
      <Helpline texts={issues.map(({ action }) => action)} />
    </HelpNow>
  ) : null;

export const Urgent = () => <UrgentFor issues={useRisks().data?.riskCategories.immediate ?? []} />;
