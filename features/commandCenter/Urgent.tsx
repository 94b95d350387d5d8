import { HelpNow } from "@/widgets/HelpNow";

interface Props {
  issues: readonly { issue: string; action: string }[];
}

/** What cannot wait stands before every score, with 112 and the SOS. */
export const Urgent = ({ issues }: Props) =>
  issues.length ? (
    <HelpNow
      title="This should not wait"
      steps={issues.slice(0, 3).map(({ issue, action }) => `${issue}. ${action}`)}
    />
  ) : null;
