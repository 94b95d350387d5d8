import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { isListening } from "@/domain/symptoms/danger";
import { emergenciesIn, IN_DANGER, NURSE_NOW } from "@/domain/symptoms/firstWords";
import { firstAidFor } from "@/domain/symptoms/plan";
import { newId } from "@/platform/id";
import { hideKeyboard } from "@/platform/keyboard";
import { useDraft } from "@/services/draft";
import { useWork } from "@/services/work";

/** One message of a conversation. */
export interface Message {
  id: string;
  /** The person's own. */
  own?: boolean;
  text: string;
  /** ISO 8601. */
  at: string;
  /** Cannot wait. */
  urgent?: boolean;
  /** It was not sent, or nothing came back. */
  failed?: boolean;
}

/** As it is said now. */
export const saidNow = (id: string, text: string): Message => ({ id, text, at: new Date().toISOString() });

interface Options<Said extends Message> {
  /** Its name on this device: there what was not sent waits, also while the app is closed. */
  name?: string;
  /** What the other side says where no answer came. In an emergency it is the first aid. */
  sorry?: string;
  /** A nurse is nearer than an ambulance. */
  atHospital?: boolean;
  /** What a failure says on the console. */
  line?: string;
  /**
   * Sends a message and gives what the other side says; nothing where `held` has the message and its answer by then.
   * One that is sent again comes with the same key. `own` is the message as it stands in the conversation.
   */
  answer: (
    text: string,
    key: string,
    before: readonly Said[],
    own: Partial<Said>,
  ) => Promise<readonly Said[] | undefined>;
}

/** Long enough for the slowest network, and no longer: who waits for an answer that never comes cannot ask again. */
export const ANSWERS_WITHIN = 60_000;

/** In an emergency nobody waits longer for the first aid, which the phone knows too. */
const AID_AFTER = 3000;

const sorryId = (id: string) => `${id}-sorry`;

/** What was not sent yet, each with what the phone said to it. */
interface Unsent {
  said: readonly Message[];
}
const NOTHING: Unsent = { said: [] };

/**
 * A conversation: what is `held` of it, and what has been said since. A message stands there as soon as it is sent;
 * where no answer came, it can be sent again.
 */
export function useTalk<Said extends Message>(
  held: readonly Said[],
  { name, sorry, atHospital, line = "Error sending message:", answer }: Options<Said>,
) {
  const [since, setSince] = useState<readonly (Said | Message)[]>([]);
  const [text, setText] = useState("");
  const { busy, run } = useWork();
  const unsent = useDraft(`talk ${name}`, NOTHING);
  const { beginAnew } = unsent;
  const keep = (next: (now: readonly Message[]) => readonly Message[]) => {
    if (name) unsent.change(({ said }) => ({ said: next(said) }));
  };
  const isRead = useRef(false);
  useEffect(() => {
    if (!unsent.draft || isRead.current) return;
    isRead.current = true;
    const { said } = unsent.draft;
    const isNew = ({ id }: Message) => !said.some((one) => one.id === id);
    if (said.length) setSince((now) => [...said, ...now.filter(isNew)]);
  }, [unsent.draft]);

  const messages = useMemo(() => {
    // An answer may have come after the app was closed.
    const answered = since.filter(({ id, own, failed, text, at }) =>
      held.some((one) => one.id === id || (own && failed && one.own && one.text === text && one.at >= at)),
    );
    const known = new Set([...held, ...answered].flatMap(({ id }) => [id, sorryId(id)]));
    return [...held, ...since.filter(({ id }) => !known.has(id))] as Said[];
  }, [held, since]);

  /** What is sent with an id was not said just now: what the person is typing stays. */
  const send = (words: string, more: Partial<Said> = {}, known?: string) =>
    run(async () => {
      if (!words.trim()) return;
      const id = known ?? newId();
      const withoutSorry = (now: typeof since) => now.filter((one) => one.id !== sorryId(id));
      const others = (now: typeof since) => withoutSorry(now).filter((one) => one.id !== id);
      /** As it stands there after the app was closed: with first aid, if that is what it needs. */
      const waiting = (said = excuse()) => [{ ...own, failed: true }, ...(said ? [inPlace(said)] : [])];
      const own = { ...more, ...saidNow(id, words), own: true, failed: false };
      /** What the phone says itself. It may have learnt only since what an emergency sounds like, or not yet. */
      const excuse = () => {
        const dangers = emergenciesIn([words]);
        if (dangers.length)
          return { text: atHospital ? NURSE_NOW : firstAidFor(dangers, [words]), urgent: true };
        return isListening() || atHospital ? undefined : { text: IN_DANGER };
      };
      const inPlace = (said: Partial<Message> & { text: string }) => ({
        ...saidNow(sorryId(id), said.text),
        ...said,
      });
      const late = setTimeout(() => {
        const said = excuse();
        if (said) setSince((now) => [...now, inPlace(said)]);
      }, AID_AFTER);
      if (!known) {
        setText("");
        hideKeyboard();
      }
      setSince((now) => [...others(now), own]);
      keep((now) => [...others(now), ...waiting()]);
      const before = others(messages) as Said[];
      try {
        const said = await answer(words, id, before, own);
        setSince((now) => (said ? [...withoutSorry(now), ...said] : others(now)));
        keep(others);
      } catch (error) {
        console.error(line, error);
        const failed = waiting(excuse() ?? (sorry ? { text: sorry } : undefined));
        setSince((now) => [...others(now), ...failed]);
        keep((now) => [...others(now), ...failed]);
      } finally {
        clearTimeout(late);
      }
    });

  const latest = useRef(send);
  latest.current = send;
  return {
    messages,
    busy,
    atHospital,
    /** What is typed. */
    text,
    setText,
    /** Says a text, with what else belongs to the message. */
    say: useCallback((words: string, more?: Partial<Said>) => latest.current(words, more), []),
    /** Says what another screen has handed over. */
    handOver: useCallback((words: string) => latest.current(words, {}, newId()), []),
    again: useCallback((message: Said) => latest.current(message.text, message, message.id), []),
    /** Begins anew, but for what is `held`. */
    clear: useCallback(() => {
      setSince([]);
      beginAnew();
    }, [beginAnew]),
  };
}

export type Talk<Said extends Message = Message> = ReturnType<typeof useTalk<Said>>;
