import { router } from "expo-router";
import { useMemo } from "react";
import { EMERGENCIES, NEED_TO_TALK } from "@/domain/symptoms/emergencies";
import { understand } from "@/domain/symptoms/understand";
import { HelpNow } from "./HelpNow";
import { Button } from "./kit/Button";

/** Where people write of how they are: some of it must not wait. */
export function CannotWait({ text }: { text: string }) {
  const danger = useMemo(() => understand(text).emergencies[0], [text]);
  if (!danger) return null;
  const { name, steps } = EMERGENCIES[danger];
  return NEED_TO_TALK.includes(danger) ? (
    <HelpNow title={name} steps={steps.slice(0, 3)}>
      <Button
        kind="outline"
        title="📞 Talk to a Helpline"
        onPress={() => router.push("/main/mental-wellness/helplines")}
      />
    </HelpNow>
  ) : (
    <HelpNow
      title={name}
      steps={["Is this happening now? Do not wait for a visit: call 112 or send an SOS."]}
    />
  );
}
