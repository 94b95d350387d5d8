import { useDeferredValue, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { EMERGENCIES, type EmergencyId, TALK_TO } from "@/domain/symptoms/emergencies";
import { dangersIn } from "@/domain/symptoms/firstWords";
import { planFor } from "@/domain/symptoms/plan";
import { understand } from "@/domain/symptoms/understand";
import { dial } from "@/platform/links";
import { useWindow } from "@/platform/room";
import { space } from "@/platform/theme";
import { Button } from "../kit/Button";
import { Text } from "../kit/Text";
import { HelpButtons } from "./HelpButtons";
import { HelpNow } from "./HelpNow";
import { NotAlone } from "./NotAlone";
import { useListening } from "./useListening";

/** What somebody writes of, once the phone listens. On a slow phone, typing does not wait for it. */
function useHeard<T>(text: string, hear: (text: string) => T) {
  const isListening = useListening();
  const written = useDeferredValue(text);
  return useMemo(() => (isListening ? hear(written) : undefined), [isListening, written, hear]);
}

const dangerIn = (text: string) => dangersIn(text)[0];

/** The surest emergency that somebody writes of. */
export const useDanger = (text: string) => useHeard(text, dangerIn);

const helpIn = (text: string) => {
  const dangers = dangersIn(text);
  const steps = dangers.length ? planFor(dangers, [text]).slice(0, 3) : [];
  return { danger: dangers[0], steps, perhaps: understand(text).perhaps };
};

/** Where people write of how they are: some of it must not wait. */
export function CannotWait({ text }: { text: string }) {
  const heard = useHeard(text, helpIn);
  // Before it can be heard, anything may be one.
  if (!heard) return text.trim() ? <PerhapsNow /> : null;
  const { danger, steps, perhaps } = heard;
  if (danger)
    return (
      <HelpNow title={EMERGENCIES[danger].name} steps={steps}>
        {TALK_TO[danger]?.map(({ name, phone }) => (
          <Button
            key={phone}
            kind="outline"
            title={`📞 Call ${phone} (${name})`}
            onPress={() => dial(phone)}
          />
        ))}
      </HelpNow>
    );
  if (!perhaps) return null;
  return TALK_TO[perhaps] ? <NotAlone /> : <PerhapsNow />;
}

/** Most who write so only want an appointment: nobody shall get used to a red card. */
const PerhapsNow = () => (
  <Button kind="outline" title="In danger now? 📞 Call 112" onPress={() => dial("112")} />
);

/**
 * The same at the foot of a page, in sight of who is still writing: a keyboard hides what is below the field, and
 * leaves room for little more than a line.
 */
export function HelpAtHand({ danger }: { danger: EmergencyId }) {
  const isLow = useWindow().height < 400;
  const talkTo = TALK_TO[danger];
  if (!talkTo) return <HelpButtons />;
  return (
    <>
      {isLow ? null : <Text kind="small">{planFor([danger], [])[0]}</Text>}
      <View role="group" aria-label="Emergency help" style={styles.line}>
        <Button kind="emergency" title="📞 Call 112" onPress={() => dial("112")} style={styles.button} />
        {talkTo.map(({ name, phone }) => (
          <Button
            key={phone}
            kind="outline"
            title={isLow || talkTo.length > 1 ? `📞 ${phone}` : `📞 ${phone} (${name})`}
            label={`📞 ${phone} (${name})`}
            onPress={() => dial(phone)}
            style={styles.button}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  button: { flexGrow: 1 },
});
