import { useMemo } from "react";
import { EMERGENCIES, TALK_TO } from "@/domain/symptoms/emergencies";
import { understand } from "@/domain/symptoms/understand";
import { dial } from "@/platform/links";
import { HelpNow } from "./HelpNow";
import { Button } from "./kit/Button";

/** Where people write of how they are: some of it must not wait. */
export function CannotWait({ text }: { text: string }) {
  const danger = useMemo(() => understand(text).emergencies[0], [text]);
  if (!danger) return null;
  const { name, steps } = EMERGENCIES[danger];
  const talkTo = TALK_TO[danger];
  return (
    <HelpNow
      title={name}
      steps={
        talkTo
          ? steps.slice(0, 3)
          : ["Is this happening now? Do not wait for a visit: call 112 or send an SOS."]
      }
    >
      {talkTo?.map(({ name, phone }) => (
        <Button key={phone} kind="outline" title={`📞 Call ${phone} (${name})`} onPress={() => dial(phone)} />
      ))}
    </HelpNow>
  );
}
