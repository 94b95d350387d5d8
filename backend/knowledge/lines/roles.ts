import { createCache } from "@/domain/cache";
import { placesOf, weightsOf } from "@/domain/symptoms/danger";
import { type Mind, readAlong } from "./along";
import learnt from "./learnt.json";
import { signsOf, signsOfDose } from "./signs";

/* What each line of a paper is, is learnt from those in papers/: README.md tells how to add some. */

/** What a line of a medical paper is for whoever it is about, today. */
export type Role =
  | "office"
  | "head"
  | "ill"
  | "story"
  | "value"
  | "note"
  | "find"
  | "take"
  | "how"
  | "past"
  | "stop"
  | "tests"
  | "advice";

/** What a line of an insurance paper is. */
export type PolicyRole =
  "office" | "head" | "sum" | "premium" | "period" | "pays" | "not" | "wait" | "share" | "claim" | "note";

/** How likely a line is what, from 0 to 1. */
export type Chances<Name extends string> = Readonly<Record<Name, number>>;

export interface Learnt extends Omit<Mind, "weights"> {
  /** Which signs came often enough to mean something, six in a letter. Each has weights of its own, in this order. */
  known: string;
  /** A letter each: "P" is nothing. */
  weights: string;
}

function readerOf<Name extends string>({ known, weights, ...rest }: Learnt) {
  let mind: (Mind & { places: Uint16Array }) | undefined;
  return (signs: readonly (readonly number[])[]) => {
    mind ??= { ...rest, places: placesOf(known), weights: weightsOf(weights) };
    const { places, roles } = mind;
    const paper = signs.map((line) => line.flatMap((sign) => places[sign] || []));
    return readAlong(paper, mind).chances.map(
      (chances) => Object.fromEntries(roles.map((role, at) => [role, chances[at]])) as Chances<Name>,
    );
  };
}

/** What each line of a medical paper is: its pages as one, since a list goes on from one to the next. */
const medical = readerOf<Role>(learnt.medical);
const latest = createCache<readonly Chances<Role>[]>(8);
export const rolesOf = (lines: readonly string[]) => latest(lines.join("\n"), () => medical(signsOf(lines)));

/** The same for an insurance paper. */
const policy = readerOf<PolicyRole>(learnt.policy);
export const policyRolesOf = (lines: readonly string[]) => policy(signsOf(lines));

const often = readerOf<string>(learnt.often);

/**
 * How likely a medicine is taken so many times a day, or only when needed, by all that is written of it, and how likely
 * whatever is likeliest.
 */
export function chanceOfTimes(times: number | "sos", written: string, name: string) {
  const chances = often([signsOfDose(written, name)])[0]!;
  return { chance: chances[times] ?? 0, most: Math.max(...Object.values(chances)) };
}
