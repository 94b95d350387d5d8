import { join } from "node:path";
import { NotRead } from "../papers";
import { createWorker } from "../papers/worker";
import type { Person } from "./labReports/judge";
import type { Jobs } from "./process";

// Not the process that reads photos: nobody's typed values wait for another's pictures.
const work = createWorker<Jobs>(join(__dirname, "process.ts"));

/**
 * What one of the functions in "process.ts" makes of the text of a paper. A text can be made up to take seconds, so an
 * endpoint never calls them itself. Each `person` has their turn.
 */
export async function understand<Name extends keyof Jobs>(
  person: string,
  name: Name,
  ...input: Parameters<Jobs[Name]>
) {
  const done = await work(person, name, ...input);
  if (!done) throw new NotRead("unreadable");
  return done.output;
}

/** What a medical paper says. `personNamed` tells what is known of whoever it is about. */
export async function understandPaper(
  person: string,
  pages: readonly string[],
  now: number,
  personNamed: (name?: string) => Partial<Person>,
) {
  const name = await understand(person, "patientOn", pages);
  return understand(person, "readMedicalPaper", pages, now, personNamed(name));
}
