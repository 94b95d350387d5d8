import { UNREAD } from "../../papers/layout";
import { messages } from "../topics/messages";
import { almost, findMedicines } from "./find";

export const wordsIn = (text: string) => text.toLowerCase().match(/[a-z]{2,}/g) ?? [];

/** How many of the messages that people write every day have a word. */
const written = new Map<string, number>();
for (const [, text] of messages)
  for (const word of new Set(wordsIn(text))) written.set(word, (written.get(word) ?? 0) + 1);

const isCommon = (word: string) => (written.get(word.toLowerCase()) ?? 0) > 2;

/** How medicines are taken, in words that few others use. */
const ADVICE =
  "chew dissolve equal gargle layer lifelong local locally lukewarm mix nebuliser nebulizer nostril nostrils ointment oral orally pea plain plenty repeat respules rinse rotacap sachet sip spacer spray sublingual swallow syp upright via vial".split(
    " ",
  );

/** Whether a word can be explained; on a photo another one may have been any. */
export const isKnown = (word: string) => isCommon(word) || ADVICE.includes(word.toLowerCase());

/** Whether a text says nothing but what people write every day: "Ice pack", "For the pain take". */
export const isOrdinary = (text: string) => wordsIn(text).length > 0 && wordsIn(text).every(isCommon);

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

/** "Twlce" is "twice". What may have been one of two words is unread, and a name stays as it is. */
export const mended = (text: string) =>
  text.replace(/(?<![\w-])(?=[\d!|]?[a-z])[a-z\d!|]{4,10}(?![\w-])/gi, (word, at: number) => {
    if (HOW.includes(word.toLowerCase()) || isCommon(word)) return word;
    const isName = /^[\W\d]*(?:(?:tab|cap|inj|sy[pr])\w*[.\s]+)?$/i.test(text.slice(0, at));
    const near = HOW.filter((how) =>
      isName ? blurred(how) === blurred(word) : almost(blurred(how), blurred(word)),
    );
    if (!near.length || findMedicines(word).length) return word;
    return near.length > 1 ? UNREAD : near[0]!;
  });
