import { FAMILY_RELATIONSHIPS } from "@/domain/familyHistory";
import { GAP } from "../../papers/layout";
import { readPerson } from "../labReports/person";
import { type Cell, cellsOf } from "../labReports/table";
import { hasFigure, resultInWords } from "../labReports/words";
import { isIllness } from "./illness";

const denies =
  /\b(?:no|not|nor|nil|never|neither|nothing|denie[sd]|absent|absence of|free (?:of|from)|(?:negative|neg|ve) for)\b|n['’]t\b/i;

/** "No contact with", "He never had": what it denies stands in the next line. */
const isOpen =
  /\b(?:ha[ds]|have|with|of|for|from|to|any|an?|the|known|been|is|was|suffered|diagnosed|no|not|never)\s*$/i;

/** What a text denies, where it names no illness before that: "He never had asthma", and not "Asthma, not controlled". */
function deniedIn(text: string) {
  const { index } = denies.exec(text) ?? {};
  if (index === undefined || isIllness(text.slice(0, index))) return undefined;
  return text.slice(index).replace(denies, "");
}

/** Whether a text begins with denying an illness: a list goes on with others. */
export function opensDenial(text: string) {
  const denied = deniedIn(text);
  return denied !== undefined && !/\bbut\b/i.test(denied) && (isIllness(denied) || !/\p{L}/u.test(denied));
}

/** Whether the next line goes on with what this one denies: "No contact with", "no diabetes, asthma," */
function goesOn(above: string, below: string) {
  // "..., GTT normal, no" above "GDM."
  if (above.length > 45 && /\w\W+(?:no|not|nor|never|without|denies)\s*$/i.test(above)) return true;
  const last = above.split(/[.;]\s+|\bbut\b/).at(-1)!;
  const denied = deniedIn(last);
  // "dx: ..." begins another thing.
  if (denied === undefined || /^\W*(?:but\b|[\p{L} /]{2,20}: )/iu.test(below)) return false;
  if (/(?:[,/&]|\b(?:n?or|and))\s*$/i.test(last) || /^\s*(?:n?or|and)\b/.test(below)) return true;
  // "No blood group" above "incompatibility"
  const isCut = above.length > 45 && /\p{L}$/u.test(last) && !isIllness(denied);
  return /^\p{Ll}/u.test(below) && (isOpen.test(last) || isCut);
}

const isNo =
  /^\W*(?:no?|nil|none|absent|neg(?:ative)?|-ve|not (?:present|known|found|detected)|ruled out|excluded|[✗✘])\W*$/i;
const isYes = /^\W*(?:y(?:es)?|present|pos(?:itive)?|\+ve|[+✓✔])\W*$/i;

const isMark = /^\W*(?:[x✓✔√]|\W)\W*$/i;

const isBelow = (cell: Cell, above: Cell) =>
  Math.abs(cell.from - above.from) < 4 || (cell.from < above.to && cell.to > above.from);

/**
 * A paper with blanks for the illnesses that it denies in another cell or line than it names them: "Asthma   No", a
 * column below "No", and "He never had" above "asthma".
 */
export function withoutDenied(paper: string) {
  const lines = paper.split("\n");
  const rows = lines.map((line) => cellsOf(line.replace(GAP, "")));
  const blank = (at: number, { from }: Cell, length: number) => {
    const line = lines[at]!;
    lines[at] = line.slice(0, from) + " ".repeat(length) + line.slice(from + length);
  };
  let heads: readonly Cell[] = [];
  /** Cells that go on denying, with all that they say. */
  let open: { cell: Cell; said: string }[] = [];
  for (const [at, cells] of rows.entries()) {
    const isAnswer = ({ text }: Cell) => isNo.test(text) || isYes.test(text);
    const above = rows[at - 1] ?? [];
    if (cells.length > 1 && cells.every(isAnswer)) {
      const isOfAbove = above.length === cells.length && above.every(({ text }) => isIllness(text));
      if (isOfAbove) {
        for (const [i, cell] of cells.entries())
          if (isNo.test(cell.text)) blank(at - 1, above[i]!, above[i]!.text.length);
      } else heads = cells;
      continue;
    }
    // "Illness   Yes   No", with a mark below one of them
    const marks = cells.slice(1);
    if (
      marks.length === 2 &&
      // "Fundus   N   N" is normal in both eyes.
      marks.some(({ text }) => isYes.test(text)) &&
      marks.some(({ text }) => isNo.test(text)) &&
      !isIllness(cells[0]!.text)
    ) {
      heads = marks;
      for (const cell of cells) blank(at, cell, cell.text.length);
      continue;
    }
    if (!cells.length || cells.length > heads.length) heads = [];
    const next: typeof open = [];
    // "A. Eclampsia   -   B. Anaemia   ✓"
    const areDashes = cells.filter(({ text }) => /^[-–—]$/.test(text)).length > 1;
    const answerOf = (cell?: Cell) =>
      (cell && isMark.test(cell.text) && heads.find((one) => isBelow(cell, one))?.text) || cell?.text || "";
    for (const [i, cell] of cells.entries()) {
      const isInTable = cells.length === heads.length || !cell.text.includes(":");
      const head = isInTable ? heads.find((one) => isBelow(cell, one)) : undefined;
      const answer = head?.text ?? answerOf(cells[i + 1]);
      const isDenied = (isNo.test(answer) || (areDashes && /^[-–—]$/.test(answer))) && isIllness(cell.text);
      const before = open.find((one) => isBelow(cell, one.cell));
      const isRest = !!before && goesOn(before.said, cell.text);
      const length = isRest
        ? /^.*?(?:[.;](?=\s|$)|(?=\bbut\b)|$)/.exec(cell.text)![0].length
        : cell.text.length;
      if (isDenied || isRest) blank(at, cell, length);
      const said =
        isRest && length === cell.text.length
          ? `${before.said} ${cell.text}`
          : cell.text.slice(isRest ? length : 0);
      next.push({ cell, said });
    }
    // Lines of a photo can stand far apart.
    open = lines[at]!.endsWith(GAP) && !/^\s*\p{Ll}/u.test(lines[at + 1] ?? "") ? [] : next;
  }
  return lines.join("\n");
}

/** As part of a pattern */
export const relatives = [
  ...new Set(FAMILY_RELATIONSHIPS.flatMap(({ name }) => name.split(" "))),
  "parents?",
  "siblings?",
  "uncle",
  "aunt",
].join("|");

const people = `${relatives}|husband|wife|son|daughter|cousin|nephew|niece|friend|classmate|colleague|neighbou?r`;

/** Behind these stands a list of illnesses that the patient need not have. */
const listsOthers = [
  /fam(?:ily|\.)? (?:medical )?(?:history|hx|h\/o)/,
  /(?:maternal|paternal) (?:side|family|history)/,
  // "Screened for oral cancer, ulcer on the tongue, likely carcinoma" has found one.
  /(?:screen(?:ed|ing|s)?|tested|checked|examined(?: \w+)?|vaccin\w*|immuni[sz]ed) (?:for|against)(?![^.;\n]*(?<!\bno[a-z]*\W(?:\w+ )?)\b(?:likely|suspicious|suspected|confirmed|new(?:ly)?|found|detected|diagnosed)\b)/,
  /(?:counsel\w*|explained|warned|educated) (?:about|on|regarding)/,
  /protects? (?:from|against)/,
  /(?:avoid|contra-?indicated|not to be (?:used|given|taken)) (?:in|if|with)/,
  /to (?:rule out|exclude|(?:look|see|check|test|watch) for)/,
  /risks? (?:of|for)(?! (?:suicid|self))/,
  // A doctor's own fear counts.
  /(?<!\b(?:i|we)(?: am| are|['’]m)? )(?:anxious|afraid|fears?|thinks|believes|worried) (?:about|of|that|if)(?: (?:he|she|it) (?:has|is|may have))?/,
  /(?:teach|taught|education)\W{1,3}/,
]
  .map(({ source }) => source)
  .join("|");

/**
 * "Family history: diabetes, hypertension", "Father had a stroke, asthma", "Screened for diabetes, oral cancer", "Avoid in
 * pregnancy, liver disease"
 */
const ofOthers = new RegExp(
  [
    // "Long term risk of"
    String.raw`(?<before>(?<![^.;,\n])[^.;,\n]{1,25}? )?`,
    String.raw`(?:\b(?:${listsOthers})(?!\w)|(?<![\w/])f\/?h(?=\s*(?:of\b|[:=–-]))`,
    String.raw`|(?<=^[^\p{L}\n]*)(?:${relatives})\b(?:\s*[:=]|\s+[-–]\s)`,
    String.raw`|(?<=^[^\p{L}\n]*|[.;] +)(?:(?:both|his|her|the|one|a|elder|younger) )*(?:${people})\b(?: ?\([^)\n]*\))?\s+(?:also )?(?:ha[sd]|have|is|was|are|were|died)\b(?! (?:noticed|seen|found|brought|told|said|given|stopped|refused|worried)\b))`,
    // "Family history of diabetes, known hypertensive" goes on about the patient.
    String.raw`(?:(?! {3}|\s[a-z]\/h\b|,? (?:known|he|she|himself|herself|patient|k\/c|personal|past|own)\b)[^.;\n\f]|(?<=\bH)\.(?= ?pyl)|(?<=,)\n(?![^\n]*:))*`,
  ].join(""),
  "gimu",
);

const isBesideBaby = /^\W*(?:baby|newborn|infant|child)\b/im;

/** "Delivered a baby girl", "LSCS done. Male child 2.9 kg" */
const tellsOfBirth =
  /\b(?:baby|newborn|infant|child|delivered|(?<!home )delivery|lscs|ca?esarean|ftnd|post-?(?:natal|partum))\b/i;

/** Beside her baby, the mother is the patient, unless the paper is the baby's. */
const isOfMother = (said: string, text: string, birth: RegExp) =>
  /^\W*mother\W/i.test(said) &&
  birth.test(text) &&
  !/\b(?:baby of|b\/o)\b(?! ?\d)/i.test(text.slice(0, 400)) &&
  (readPerson(text).age ?? 30) >= 12;

/** A text without illnesses of others, and those that were only looked for. */
export const withoutListed = (text: string) =>
  text.replace(ofOthers, (said, before = "") =>
    isOfMother(said, text, isBesideBaby)
      ? said
      : (isIllness(before) ? before : "") + said.replace(/[^\n]+/g, ""),
  );

const resultOfOther = new RegExp(
  `(?<=^[^\\p{L}\\n]*|[.;,] +)(?:(?:his|her|the) )?(?:${relatives}|husband|wife|partner|son|daughter|donor)(?:['’]s)?\\b(?! (?:name|of|says?|said|tells?|told|found|noticed|measured|reports?|brought|gave)\\b)[^.;\\n]*`,
  "gimu",
);

/** "Husband's sample: Mr. A. Rao, blood group B positive" */
const sampleOfOther =
  /^[^\p{L}\n]*(?:husband|wife|partner|donor)['’]?s (?:sample|reports?|results?|blood|tests?)\b[^\n]*/gimu;

/** "Wife worried, sugar 480 today" tells of the patient's. */
const hasOwnResult = (said: string) => {
  const [first = ""] = said.split(",");
  return hasFigure(first) || resultInWords.test(first);
};

/** "Husband HIV positive. Patient's test negative": a text with gaps for the results of others. */
export const withoutResultsOfOthers = (text: string) =>
  text
    .replace(sampleOfOther, (said) => " ".repeat(said.length))
    .replace(resultOfOther, (said) =>
      !hasOwnResult(said) || isOfMother(said, text, tellsOfBirth) ? said : " ".repeat(said.length),
    );
