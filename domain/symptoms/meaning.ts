import { sound } from "./latin";
import { TOPICS } from "./topics";
import { ORDINARY, SMALL, WORDS } from "./vocabulary";

/** "Bleeding" and "bleeds" have the same root. */
const root = (word: string) =>
  sound(word.replace(/(?<=..[^s])(ness|ly|s)$/, "")).replace(/(?<=...)([aeiouy]ng|ed|[tn]?[aeiouy]+n?)$/, "");

/** A long word with any one letter but the first left out: two spellings that share one of these are a slip apart. */
const slips = (word: string) =>
  word.length < 5
    ? []
    : [word, ...[...word.slice(1)].map((_, i) => word.slice(0, i + 1) + word.slice(i + 2))];

const exact = new Map<string, string>();
const roots = new Map<string, string>();
const slipped = new Map<string, string>();
function learn(form: string, meaning: string) {
  const add = (map: Map<string, string>, spelling: string) => map.has(spelling) || map.set(spelling, meaning);
  const rooted = root(form);
  add(exact, form);
  add(roots, rooted);
  for (const slip of slips(rooted)) add(slipped, slip);
}
/** The form in which the tables know a word, whatever its spelling, ending or language. */
export function meaning(word: string): string {
  const known = exact.get(word);
  if (known) return known;
  const rooted = root(word);
  const slip = () => slips(rooted).find((spelling) => slipped.has(spelling)) ?? "";
  return roots.get(rooted) ?? slipped.get(slip()) ?? word;
}

/** They say little by themselves. */
export const SMALL_WORDS = new Set(SMALL.trim().split(/\s+/));

for (const entry of WORDS.trim().split(/;\s+/)) {
  const [word, ...others] = entry.split(/:?\s+/);
  for (const form of [word!, ...others]) learn(form, word!);
}
for (const { said } of Object.values(TOPICS))
  for (const word of said.trim().split(/,?\s+/)) learn(word, word);

for (const word of ORDINARY.trim().split(/\s+/)) if (!exact.has(word)) exact.set(word, word);
