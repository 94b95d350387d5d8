/** A date is none, nor is "pH 6 1015 2 3". */
const long = String.raw`(?!\d[ -]|\d\d?-\d\d?-\d)\d(?:[ -]?\d){5,}(?: ?[\/,] ?\d{2,}(?![.\d]))*`;

/** How to reach a hospital or laboratory, its number in a register, and when it is open. */
const telephones = new RegExp(
  [
    String.raw`\b(?:ph|phone|tel(?:ephone)?|mob(?:ile)?|call|contact|helpline|emergency|whatsapp|fax)\b\.?(?: ?no\b)?[^\w\n]{0,4}${long}`,
    // "108 called" tells of somebody who was sent on.
    String.raw`\b(?:24 ?(?:hrs?|hours?|x ?7) )?(?:call|contact|helpline|emergency)\b[^\w\n]{0,4}\d{3,5}(?! ?(?:[\d./%)-]|m[gm])| (?:\w+ )?(?:called|arranged|informed)\b)`,
    String.raw`(?<=\breg(?:n|istration)?\b\.? ?no\b[^\w\n]{0,4})\d+`,
    // "Platelets 85000 92000" are two results.
    String.raw`(?<![\d.,/-])(?<!\b(?:platelets?|plt|count)\b[^\n\d]{0,40})(?:\+?91[ -]?)?[6-9]\d{4}[ -]?\d{5}(?![.,/]?\d)`,
    String.raw`(?<![\d.,/-])(?:\(?0\d{2,4}\)?|1800)[ -]\d(?:[ -]?\d){5,7}(?: ?[\/,] ?\d{2,}(?![.\d]))*(?![.,/]?\d)`,
  ].join("|"),
  "gi",
);

/** "TSH Diagnostics" and "Sugar Care Clinic" neither found nor ask for anything. */
const named =
  /^\W*(?:(?!(?:to|refer\w*|admit|go|take|visit)\b)\w+ ){1,3}(?=(?:diagnostics?|labs?|laborator(?:y|ies)|clinic|hospital|cent(?:re|er))\b)/i;

const gap = (said: string) => " ".repeat(said.length);

/** "Chest pain or fits: call 108" still tells when to call. */
const withoutNumber = (said: string) =>
  said.replace(/^(call\b)?([\s\S]*)$/i, (_, call = "", rest: string) => call + gap(rest));

/** The same text with gaps for telephone numbers, which are no results, and for whose they are. */
export const withoutTelephones = (text: string) =>
  text
    .split("\n")
    .map((line) => {
      const rest = line.replace(telephones, withoutNumber);
      return rest === line ? line : rest.replace(named, gap);
    })
    .join("\n");
