import { HelpNow } from "./HelpNow";

/** Stands before what was read from a paper, where it tells of danger within hours. */
export const HospitalNow = () => (
  <HelpNow
    title="Go to a hospital now"
    steps={[
      "One of these findings can be dangerous within hours.",
      "You feel very ill, or nobody can take you there? Call 112 or press SOS.",
    ]}
  />
);
