import type { Lab } from "@/domain/lab";
import { Badge } from "@/widgets/kit/Badge";

interface Props {
  lab: Pick<Lab, "nablAccredited" | "aiScore">;
  /** Says how well it suits the person. */
  recommended?: boolean;
}

/** What speaks for a lab, beside its name. */
export const LabBadges = ({ lab: { nablAccredited, aiScore }, recommended }: Props) => (
  <>
    {nablAccredited ? <Badge tone="good" text="NABL" /> : null}
    {recommended && aiScore ? <Badge tone="action" text={`✨ ${aiScore}%`} /> : null}
  </>
);
