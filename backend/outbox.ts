import type { Clock } from "./clock";
import type { Records } from "./records";

/** What a real service would send to a phone as a text message: kept, and shown in the terminal. */
export function createOutbox(records: Records, clock: Clock, show: (line: string) => void = console.log) {
  const messages = records.table<{ to: string; text: string }>("messages");
  return {
    /** `from` is the id of the person in whose name it is sent, if any. */
    send(to: string, text: string, from = to) {
      messages.add(from, { to, text }, { at: clock.now() });
      show(`📨 To ${to}: ${text}`);
    },
  };
}

export type Outbox = ReturnType<typeof createOutbox>;
