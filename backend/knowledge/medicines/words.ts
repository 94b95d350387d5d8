import { messages } from "../topics/messages";
import { almost, findMedicines } from "./find";

/** Stands where a text can mean several things: with it, no dose is sure. */
export const UNSURE = "¿";

export const wordsIn = (text: string) => text.toLowerCase().match(/[a-z]{2,}/g) ?? [];

/** How many of the messages that people write every day have a word. */
const written = new Map<string, number>();
for (const [, text] of messages)
  for (const word of new Set(wordsIn(text))) written.set(word, (written.get(word) ?? 0) + 1);

const isCommon = (word: string) => (written.get(word.toLowerCase()) ?? 0) > 2;

/** Whether a text says nothing but what people write every day: "Ice pack", "For the pain take". */
export const isOrdinary = (text: string) => wordsIn(text).length > 0 && wordsIn(text).every(isCommon);

/** The same of what a camera read: a letter of each word can be another. */
export const isNearlyOrdinary = (text: string) =>
  !/…|^\W*\d/.test(text) &&
  !findMedicines(text).length &&
  wordsIn(text).every(
    (word) =>
      written.has(word) ||
      (word.length > 4 &&
        [...written.keys()].some(
          (other) => isCommon(other) && (almost(other, word) || (other.length > 4 && word.startsWith(other))),
        )),
  );

/** What tells how often and when: one letter of it that a camera misreads can halve a dose. */
const HOW =
  "twice thrice times daily every morning afternoon evening night bedtime breakfast lunch dinner before after alternate weekly monthly hours hourly weeks months tablet capsule".split(
    " ",
  );

/** Letters that look alike, as one. */
export const blurred = (word: string) =>
  word
    .toLowerCase()
    .replace(/rn/g, "m")
    .replace(/vv/g, "w")
    .replace(/[l1!|]/g, "i")
    .replace(/0/g, "o");

/** Other words that change a dose. */
const CHANGES = "once half double three four week month skip except only stop then sos prn eod".split(" ");

/** How many letters have to be changed, added or left out to make one word of another. */
function distance(one: string, other: string) {
  let above = Array.from({ length: other.length + 1 }, (_, at) => at);
  for (const [row, letter] of [...one].entries()) {
    const next = [row + 1];
    for (const [at, same] of [...other].entries())
      next.push(Math.min(above[at + 1]! + 1, next[at]! + 1, above[at]! + Number(letter !== same)));
    above = next;
  }
  return above.at(-1)!;
}

/**
 * Whether a word that nobody knows may have been one that tells how to take something: "thce" was "twice" or "thrice",
 * and "nqt" anything.
 */
export const couldTellHow = (word: string) =>
  !isCommon(word) &&
  (!/[aeiouy]/i.test(word) ||
    [...HOW, ...CHANGES].some((how) => distance(blurred(word), blurred(how)) <= Math.max(1, how.length / 3)));

/** "Twlce" is "twice". What may have been one of two words is not sure, and a name stays as it is. */
export const mended = (text: string) =>
  text.replace(/(?<![\w-])(?=[\d!|]?[a-z])[a-z\d!|]{4,10}(?![\w-])/gi, (word, at: number) => {
    if (HOW.includes(word.toLowerCase()) || isCommon(word)) return word;
    const isName = /^[\W\d]*(?:(?:tab|cap|inj|sy[pr])\w*[.\s]+)?$/i.test(text.slice(0, at));
    const near = HOW.filter((how) =>
      isName ? blurred(how) === blurred(word) : almost(blurred(how), blurred(word)),
    );
    if (!near.length || findMedicines(word).length) return word;
    return near.length > 1 ? UNSURE : near[0]!;
  });
