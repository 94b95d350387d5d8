import { useMemo } from "react";
import { EMERGENCIES, type EmergencyId, TALK_TO } from "@/domain/symptoms/emergencies";
import { understand } from "@/domain/symptoms/understand";
import { dial } from "@/platform/links";
import { HelpNow } from "./HelpNow";
import { Button } from "./kit/Button";
import { Text } from "./kit/Text";
import { HelpButtons } from "./sos/HelpButtons";

/** The emergency that somebody writes of, if any. */
export const useDanger = (text: string) => useMemo(() => understand(text).emergencies[0], [text]);

const TalkTo = ({ danger }: { danger: EmergencyId }) =>
  TALK_TO[danger]?.map(({ name, phone }) => (
    <Button key={phone} kind="outline" title={`📞 Call ${phone} (${name})`} onPress={() => dial(phone)} />
  ));

/** Where people write of how they are: some of it must not wait. */
export function CannotWait({ text }: { text: string }) {
  const danger = useDanger(text);
  if (!danger) return null;
  const { name, steps } = EMERGENCIES[danger];
  return (
    <HelpNow
      title={name}
      steps={
        TALK_TO[danger]
          ? steps.slice(0, 3)
          : ["Is this happening now? Do not wait for a visit: call 112 or send an SOS."]
      }
    >
      <TalkTo danger={danger} />
    </HelpNow>
  );
}

/** The same at the foot of a page, where a keyboard does not hide it from who is still writing. */
export const HelpAtHand = ({ danger }: { danger: EmergencyId }) => (
  <>
    {TALK_TO[danger] ? <Text kind="small">{EMERGENCIES[danger].steps[0]}</Text> : null}
    <HelpButtons />
    <TalkTo danger={danger} />
  </>
);
