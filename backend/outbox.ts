import { appendFileSync } from "node:fs";

/** What a real service would send to a phone as a text message: shown in the terminal, kept in a file. */
export function createOutbox(file: string, show: (line: string) => void = console.log) {
  return {
    send(to: string, text: string) {
      appendFileSync(file, `${JSON.stringify({ at: new Date().toISOString(), to, text })}\n`);
      show(`📨 To ${to}: ${text}`);
    },
  };
}

export type Outbox = ReturnType<typeof createOutbox>;
