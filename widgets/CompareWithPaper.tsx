import { Notice } from "./kit/Notice";

/** Stands below medicines that were read from a paper. */
export const CompareWithPaper = () => (
  <Notice
    tone="care"
    icon="👀"
    text="Compare this with your paper before you take anything: a name or a number can be misread."
  />
);
