import { appendFileSync, writeFileSync } from "node:fs";
import type { Records, Row } from "./records";

interface Message {
  to: string;
  text: string;
}

const lineOf = ({ at, data }: Row<Message>) =>
  `${JSON.stringify({ at: new Date(at).toISOString(), to: data.to, text: data.text })}\n`;

/**
 * What a real service would send to a phone as a text message: shown in the terminal, and kept with the person's
 * other records. The file repeats them, one line each, for whoever follows along.
 */
export function createOutbox(records: Records, file: string, show: (line: string) => void = console.log) {
  const messages = records.table<Message>("messages");
  const outbox = {
    /** `from` is the id of the person in whose name it is sent, if any. */
    send(to: string, text: string, from = to) {
      const message = messages.add(from, { to, text });
      appendFileSync(file, lineOf(message));
      show(`📨 To ${to}: ${text}`);
    },
    /** Writes the file anew from the records, so that it says nothing that they have forgotten. */
    rewrite: () => writeFileSync(file, messages.all().map(lineOf).join("")),
  };
  outbox.rewrite();
  return outbox;
}
