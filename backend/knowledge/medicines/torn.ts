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

/**
 * What a camera made of a name that nobody knows: "one" differs from a known one by a letter, and "several" is hardly a word, as
 * "geeuisl".
 */
export function tornName(name: string) {
  const [word = ""] = wordsIn(name).sort((a, b) => b.length - a.length);
  if (word.length < 5) return undefined;
  if (names.includes(word)) return undefined;
  return names.some((known) => almost(known, word)) ? "one" : isOdd(word) ? "several" : undefined;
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
