import { useMemo } from "react";
import { EMERGENCIES } from "@/domain/symptoms/emergencies";
import { understand } from "@/domain/symptoms/understand";
import { HelpNow } from "./HelpNow";

/** Where people write what they want a doctor for: some of it must not wait for one. */
export function CannotWait({ text }: { text: string }) {
  const danger = useMemo(() => understand(text).emergencies[0], [text]);
  return danger ? (
    <HelpNow
      title={EMERGENCIES[danger].name}
      steps={["Is this happening now? Do not wait for a visit: call 112 or send an SOS."]}
    />
  ) : null;
}
