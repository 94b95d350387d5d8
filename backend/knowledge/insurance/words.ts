/** Words that say nothing by themselves. "Days" stand in many lines, and tell of none of them what it is about. */
const FUNCTION = new Set(
  `is in on of to my am do at by or an as be it me we us if so up go the and for are was were what when
  which who whom whose how much many can could will would shall should does did have has had you your our
  this that these those with from they them she her his him get got there here any some all not but let may
  year years month months old one its into about information please tell know want need day days`.split(
    /\s+/,
  ),
);

export const wordsOf = (text: string) => text.toLowerCase().match(/[a-z]{2,}/g) ?? [];

const stem = (word: string) => word.replace(/(?<=...)(?:e?s|ing|ed)$/, "");

/** "No." is a number, and words in any ending are one. */
export const stemsOf = (text: string) => [
  ...new Set(
    wordsOf(
      text
        .replace(/\bno\b\.?(?=:|$)|\bno\./gi, "number")
        // "Toll free" costs something else.
        .replace(
          /(?<=: .*)\bnot covered\b|\btoll[- ]?free\b|\bnon[- ]emergency\b|\bco-?operat\w+|\bdate of birth\b/gi,
          " ",
        )
        .replace(/\bnew[- ]born/gi, "newborn")
        .replace(/\bref\b/gi, "reference")
        .replace(/\bpaid\b/gi, "pay"),
    )
      .filter((word) => !FUNCTION.has(word))
      .map(stem),
  ),
];

export const isSame = (one: string, other: string) =>
  one === other || (one.length > 5 && other.length > 5 && one.slice(0, 6) === other.slice(0, 6));
