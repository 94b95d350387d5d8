import { useRisks } from "../../services/risks";
import { Helpline } from "./Helpline";
import { HelpNow } from "./HelpNow";

/** What cannot wait stands before every score, with 112 and the SOS. */
export function Urgent() {
  const issues = useRisks().data?.riskCategories.immediate ?? [];
  return issues.length ? (
    <HelpNow
      title="This should not wait"
      steps={issues.slice(0, 3).map(({ issue, action }) => `${issue}. ${action}`)}
    >
      <Helpline texts={issues.map(({ action }) => action)} />
    </HelpNow>
  ) : null;
}
