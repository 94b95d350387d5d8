import { appendFileSync, writeFileSync } from "node:fs";
import type { Records } from "../store/records";

interface Message {
  to: string;
  text: string;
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
export function createOutbox(records: Records, file: string, show: (line: string) => void = console.log) {
  const messages = records.table<Message>("messages", { most: Number.POSITIVE_INFINITY });
  let passing = 0;
  const tell = (line: string, { to, text }: Message) => {
    appendFileSync(file, line);
    show(`📨 To ${to}: ${text}`);
  };
  const outbox = {
    /** `from` is the id of the person in whose name it is sent, if any. */
    send(to: string, text: string, from = to) {
      const { at, data } = messages.add(from, { to, text });
      tell(lineOf(at, data), data);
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
          .map(({ at, data }) => lineOf(at, data))
          .join(""),
      );
    },
  };
  outbox.rewrite();
  return outbox;
}
