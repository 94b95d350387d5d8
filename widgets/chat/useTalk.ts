import { useCallback, useMemo, useRef, useState } from "react";
import { emergenciesIn, firstAidFor } from "@/domain/symptoms/firstWords";
import { newId } from "@/platform/id";
import { hideKeyboard } from "@/platform/keyboard";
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
  /** What the other side says where no answer came. In an emergency it is the first aid. */
  sorry?: string;
  /**
   * Sends a message and gives what the other side says; nothing where `held` has the message and its answer by then.
   * One that is sent again comes with the same key.
   */
  answer: (text: string, key: string, before: readonly Said[]) => Promise<readonly Said[] | undefined>;
}

/** Long enough for the slowest network, and no longer: who waits for an answer that never comes cannot ask again. */
export const ANSWERS_WITHIN = 60_000;

const sorryId = (id: string) => `${id}-sorry`;

/**
 * A conversation: what is `held` of it, and what has been said since. A message stands there as soon as it is sent;
 * where no answer came, it can be sent again.
 */
export function useTalk<Said extends Message>(held: readonly Said[], { sorry, answer }: Options<Said>) {
  const [since, setSince] = useState<readonly (Said | Message)[]>([]);
  const [text, setText] = useState("");
  const { busy, run } = useWork();

  const messages = useMemo(() => {
    const known = new Set(held.map(({ id }) => id));
    return [...held, ...since.filter(({ id }) => !known.has(id))] as Said[];
  }, [held, since]);

  const send = (words: string, id = newId()) =>
    run(async () => {
      if (!words.trim()) return;
      const others = (now: typeof since) => now.filter((one) => one.id !== id && one.id !== sorryId(id));
      const own: Message = { ...saidNow(id, words), own: true };
      setText("");
      hideKeyboard();
      setSince((now) => [...others(now), own]);
      const before = messages.filter((one) => one.id !== id && one.id !== sorryId(id));
      try {
        const said = await answer(words, id, before);
        setSince((now) => (said ? [...now, ...said] : others(now)));
      } catch (error) {
        console.error("Error sending message:", error);
        const aid = firstAidFor(emergenciesIn([words]));
        const excuse = aid || sorry;
        setSince((now) => [
          ...others(now),
          { ...own, failed: true },
          ...(excuse ? [{ ...saidNow(sorryId(id), excuse), urgent: !!aid }] : []),
        ]);
      }
    });

  const latest = useRef(send);
  latest.current = send;
  return {
    messages,
    busy,
    /** What is typed. */
    text,
    setText,
    /** Says a text, else what is typed. */
    say: useCallback((words: string) => latest.current(words), []),
    again: useCallback(({ text, id }: Message) => latest.current(text, id), []),
    /** Begins anew, but for what is `held`. */
    clear: useCallback(() => setSince([]), []),
  };
}

export type Talk<Said extends Message = Message> = ReturnType<typeof useTalk<Said>>;
