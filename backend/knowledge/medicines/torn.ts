import { capital } from "@/domain/text";
import { messages } from "../topics/messages";
import { allNames, almost, findMedicines } from "./find";
import { isOrdinary, wordsIn } from "./words";

const words = new Set([...allNames, ...messages.map(([, text]) => text)].flatMap(wordsIn));

/** How often one, two and three letters follow each other in the words that people write, and in all names. */
const counts = new Map<string, number>();
const countOf = (letters: string) => counts.get(letters) ?? 0;
for (const word of words)
  for (let end = 3; end < word.length + 4; end++)
    for (const length of [0, 1, 2, 3]) {
      const letters = `  ${word} `.slice(end - length, end);
      counts.set(letters, countOf(letters) + 1);
    }

/** How likely the last of some letters is behind the others. */
function chanceOf(letters: string): number {
  if (!letters) return 1 / 27;
  const before = letters.slice(0, -1);
  // Of what ends a word, nothing is behind it.
  const all = before
    ? [..."abcdefghijklmnopqrstuvwxyz "].reduce((sum, next) => sum + countOf(before + next), 0)
    : countOf("");
  return (countOf(letters) + 5 * chanceOf(letters.slice(1))) / (all + 5);
}

/** From here on, letters stand together as in none of 360 brands that are not known here. */
const odd = 5.5;

const isOdd = (word: string) => {
  const chances = Array.from(`${word} `, (_, at) => chanceOf(`  ${word} `.slice(at, at + 3)));
  return -chances.reduce((sum, chance) => sum + Math.log2(chance), 0) / chances.length > odd;
};

const names = [...new Set(allNames.flatMap((name) => /^[a-z]{5,}/i.exec(name)?.[0].toLowerCase() ?? []))];

/** Letters that look alike on a photo, or in somebody's hand */
const ALIKE = ["iljtf", "ceo", "uvn", "hb", "gqy", "nr", "ao", "sz"];

const isAlike = (one: string, other: string) =>
  ALIKE.some((letters) => letters.includes(one) && letters.includes(other));

/** Two letters that a camera takes for one: "Myonl" is "Myoril". */
const asOne = (word: string) =>
  word.replace(/rn/g, "m").replace(/ri/g, "n").replace(/cl/g, "d").replace(/ii/g, "u").replace(/vv/g, "w");

/** How far two words are from each other: letters that look alike count half. */
function distanceOf(first: string, second: string) {
  const [one, other] = [asOne(first), asOne(second)];
  if (one !== other && almost(first, second)) return 1;
  let row = Array.from({ length: other.length + 1 }, (_, at) => at);
  for (const [at, letter] of [...one].entries()) {
    const next = [at + 1];
    for (const [to, second] of [...other].entries()) {
      const changed = letter === second ? 0 : isAlike(letter, second) ? 0.5 : 1;
      next.push(Math.min(next[to]! + 1, row[to + 1]! + 1, row[to]! + changed));
    }
    row = next;
  }
  return row.at(-1)!;
}

const longest = (name: string) => wordsIn(name).sort((a, b) => b.length - a.length)[0] ?? "";

/** The known names that a name may be which nobody knows: one brand in thirty is as near to another. */
export function namesNear(name: string) {
  const word = longest(name);
  if (word.length < 5 || names.includes(word)) return [];
  const near = names
    .filter((known) => Math.abs(known.length - word.length) < 3)
    .map((known) => ({ known, distance: distanceOf(word, known) }))
    .filter(({ distance }) => distance <= (word.length > 7 ? 1.5 : 1));
  const least = Math.min(...near.map(({ distance }) => distance));
  return near.flatMap(({ known, distance }) => (distance === least ? capital(known) : []));
}

/**
 * What a camera made of a name that nobody knows: "one" is near to a known one, and "several" to more, or it is hardly a word,
 * as "geeuisl".
 */
export function tornName(name: string) {
  const word = longest(name);
  if (word.length < 5 || names.includes(word)) return undefined;
  const near = namesNear(name);
  const meant = new Set(near.map((known) => findMedicines(known)[0]));
  if (near.length) return meant.size > 1 ? "several" : "one";
  return isOdd(word) ? "several" : undefined;
}

/** "Tob Utracet", "Cup. Omez" */
const tornForm =
  /^\W*(?:\d{1,2}\W+)?(?!sip|cup|tub)(?:t[^a]b|c[^a]p|cab|s[^y]p|i[^n]j)\.?\s+(?!(?:tab|cap|drops?|cream|gel|of|the)\b)[a-z]{3}/i;

/** "Tab myonl", and not "tab myonl": whoever prints writes both alike. */
const smallName =
  /^(?:\W*(?:\d{1,2}\W+)?(?:Tab|Cap|Syp|Inj|TAB|CAP|SYP|INJ|T|C)\b\.?\s*|\W*(?:\d{1,2}\W+)?(?=\p{Ll}+\p{Lu}))((?!l)\p{Ll}[\p{L}]{3,})/u;

/** Whether the camera read a line as it reads handwriting. */
export function isByHand(line: string) {
  const [, name = ""] = smallName.exec(line) ?? [];
  const isTorn = tornForm.test(line) && !isOrdinary(/[a-z]+/i.exec(line)![0]);
  return isTorn || (!!name && !isOrdinary(name) && !findMedicines(name).length);
}
