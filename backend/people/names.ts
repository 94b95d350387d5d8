import { inLatin } from "@/domain/symptoms/latin";

const title = /^(?:(?:mrs?|ms|miss|smt|shrimati|shri|sri|master|baby|kumari|dr)\b\.?\s*)+/i;

/** The words of a name that tell people apart: neither titles nor initials. */
const wordsOf = (name: string) =>
  name
    .replace(title, "")
    .toLowerCase()
    .split(/[^\p{L}\p{M}]+/u)
    .filter((word) => word.length > 1);

const isHindi = (name: string) => /[\u0900-\u097f]/.test(name);

/** What "पूजा चौधरी" and "Pooja Choudhary" have in common. */
const soundOf = (word: string) =>
  word
    .replace(/x/g, "ks")
    .replace(/w/g, "v")
    .replace(/ph/g, "f")
    .replace(/z/g, "j")
    .replace(/(?<=n)g?h?$/, "")
    .replace(/(?<=[^aeiou])h/g, "")
    .replace(/ee|(?<=.)y/g, "i")
    .replace(/oo/g, "u")
    .replace(/ao$/, "av")
    .replace(/au|ou/g, "o")
    .replace(/ai/g, "e")
    // Within a word it is often not written; at its end it tells Kamla from Kamal.
    .replace(/(?<=.)a(?=.)/g, "")
    .replace(/(.)\1+/g, "$1");

/** "कृष्ण" is spoken and printed "Krishna", and "राम" is "Ram". */
const withLastVowel = (name: string) => name.replace(/्[क-ह](?![\u0900-\u097f])/g, "$&ा");

/** The words of two names. A paper is printed in English, also for somebody who wrote their own name in Hindi. */
const wordsOfBoth = (one: string, other: string) =>
  isHindi(one) === isHindi(other)
    ? ([wordsOf(one), wordsOf(other)] as const)
    : ([one, other].map((name) => wordsOf(inLatin(withLastVowel(name))).map(soundOf)) as [
        string[],
        string[],
      ]);

/** Newborns are called after their mother: "Baby of Asha Rao". */
export const isNewborn = (name = "") => /^baby of\b/i.test(name);

/** "Asha Rao" is also "Mrs. ASHA R. RAO" and "Asha Devi Rao"; "Rao" alone can be anybody. */
export function isSameName(one = "", other = "") {
  if (isNewborn(one) !== isNewborn(other)) return false;
  const [a, b] = wordsOfBoth(one, other);
  const [short, long] = a.length < b.length ? [a, b] : [b, a];
  return short.length >= Math.min(2, long.length || 1) && short.every((word) => long.includes(word));
}

/** "Mrs. ASHA" is Asha Rao, where a family has no other Asha. */
export function isFirstName(one = "", full = "") {
  const [[name, more], [first]] = wordsOfBoth(one, full);
  return !!name && !more && name === first && !isNewborn(one) && !isNewborn(full);
}

/** "Vikram Rao" is not "Asha Rao". One name alone, or another surname, can still be the same person. */
export function isAnother(one: string, other: string) {
  if (isNewborn(one) !== isNewborn(other)) return true;
  const [a, b] = wordsOfBoth(one, other);
  const isWithin = (some: string[], all: string[]) => some.every((word) => all.includes(word));
  return a[0] !== b[0] && !isWithin(a, b) && !isWithin(b, a);
}

/** Papers and requests have these words where nobody knows the name. */
export const isNamed = (name = "") => !/^\s*(?:unknown|unidentified|n\/a)?\s*$/i.test(name);
