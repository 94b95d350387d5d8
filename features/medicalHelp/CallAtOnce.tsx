import { CALL_AT_ONCE } from "@/domain/symptoms/firstAid";
import { Notice } from "@/widgets/kit/Notice";

/** Families name a stroke by its harmless side, a headache or weakness: these signs are not left to a list. */
export const CallAtOnce = () => (
  <Notice tone="emergency" icon="🚨" title="Call 112 at once for any of these" lines={CALL_AT_ONCE} />
);
