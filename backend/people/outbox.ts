import { appendFileSync, writeFileSync } from "node:fs";
import { newId, type Records } from "../store/records";

interface Message {
  to: string;
  text: string;
  /** It is only going to be sent. */
  waits?: boolean;
}

const lineOf = (at: number, { to, text }: Message) =>
  `${JSON.stringify({ at: new Date(at).toISOString(), to, text })}\n`;

/** Bytes of such messages after which the file begins anew: strangers can ask for codes without end. */
const mostPassing = 10_000_000;

/**
 * What somebody typed, for a message to people who did not ask for it: a few plain words, as a dot makes a link and ten
 * digits a number to call.
 */
export const plainWords = (typed: string, most = 60) =>
  typed
    .replace(/[^\p{L}\p{M}\p{Nd} ,/()-]+/gu, " ")
    .replace(/(?:\p{Nd}[ /()-]*){10,}/gu, " ")
    .replace(/\s+/g, " ")
    .trim()
    .slice(0, most);

/**
 * What a real service would send to a phone as a text message: shown in the terminal, and kept with the person's
 * other records. The file repeats them, one line each, for whoever follows along.
 */
export function createOutbox(
  records: Records,
  now: () => number,
  file: string,
  show: (line: string) => void = console.log,
) {
  const messages = records.table<Message>("messages", { most: Number.POSITIVE_INFINITY });
  let passing = 0;
  let isStopped = false;
  const tell = (line: string, { to, text }: Message) => {
    appendFileSync(file, line);
    show(`📨 To ${to}: ${text}`);
  };
  const sendWaiting = (id: string) => {
    const row = isStopped ? undefined : messages.get(id);
    if (!row?.data.waits) return;
    const { waits, ...message } = row.data;
    messages.put(id, message);
    tell(lineOf(row.at, message), message);
  };
  const wait = (id: string, at: number) => {
    if (at <= now()) return sendWaiting(id);
    // The app's toolkit declares the global function with another result than Node's.
    const timer = setTimeout(sendWaiting, at - now(), id) as unknown;
    (timer as NodeJS.Timeout).unref();
  };
  const outbox = {
    /** `from` is the id of the person in whose name it is sent, if any. */
    send(to: string, text: string, from = to) {
      const { at, data } = messages.add(from, { to, text });
      tell(lineOf(at, data), data);
    },
    /** Sends it at a later moment, also after a new start. Of one `topic` only the last is sent. */
    sendLater(to: string, text: string, from: string, { at, topic }: { at: number; topic: string }) {
      const id = newId();
      messages.replace(from, { to, text, waits: true }, { id, at, key: `${from} ${topic}` });
      wait(id, at);
    },
    /** Sends what is soon worth nothing: the next writing of the file leaves it out. */
    pass(to: string, text: string) {
      const message = { to, text };
      const line = lineOf(Date.now(), message);
      passing += line.length;
      if (passing > mostPassing) outbox.rewrite();
      tell(line, message);
    },
    /** Writes the file anew from the records, so that it says nothing that they have forgotten. */
    rewrite() {
      passing = 0;
      writeFileSync(
        file,
        messages
          .all()
          .filter(({ data }) => !data.waits)
          .map(({ at, data }) => lineOf(at, data))
          .join(""),
      );
    },
    stop() {
      isStopped = true;
    },
  };
  outbox.rewrite();
  for (const { id, at, data } of messages.all()) if (data.waits) wait(id, at);
  return outbox;
}

export type Outbox = ReturnType<typeof createOutbox>;
