import { cellsOf } from "../labReports/table";
import { findMedicines } from "./find";
import { inEnglish } from "./languages";

/** What the letters of a paper stand for, besides how a medicine is made. */
const MEANING =
  "(?:(?:at|in the|on an?) )?(?:morning|(?:after)?noon|evening|(?:bed ?|mid)?night|bed ?time|breakfast|lunch|dinner|empty stomach|(?:(?:before|after|with) )(?:food|meals?|breakfast|lunch|dinner|milk)|(?:if|when|as) (?:needed|required|necessary)|(?:under|below) (?:the )?tongue)";

const FORM = "(?:tab(?:let)?s?|cap(?:sule)?s?|syrup|injection|drops|local(?:ly)?)";

/** "MN-morning", "J = after food", "R night", "கா காலை" */
const explained = new RegExp(
  `(?<![\\p{L}\\p{M}\\d])([\\p{L}\\p{M}/]{1,4})(?:\\.?\\s*[=:–-]+\\s*|\\s+)(${MEANING}(?:\\s+(?:after|before) food)?|${FORM})(?!\\p{L})`,
  "giu",
);

const isMeaning = new RegExp(`^${MEANING}`, "i");

/** What all papers write so is understood in their own way. */
const isUsual = /^(?:[ab]bf|hs|sos|prn|od|bd)$/i;

/** Said once more, in another language: "(after food)" */
const again = new RegExp(`${MEANING}|${FORM}|(?!\\p{Script=Latin})[\\p{L}\\p{M}]+`, "giu");

/** Letters of which papers make their codes: "tea - morning" is no such thing, and neither is "tab after food". */
const isCode = (text: string) =>
  /^(?:[A-Z]{1,4}|[A-Z]\/[A-Z]|[abp]\/?[cf]|s\/?l|hs|sos|prn|stat|[^a-z]+)$/.test(text) &&
  !/^(?:tab|cap|syp|inj|take|eat|one|two|half|and|or|if|for|to|the|only|then|not?|tea|milk|dose|food|[fr]bs|pp(?:bs)?|bp|wt|ecg)$/i.test(
    text,
  ) &&
  !findMedicines(text).length;

/** The codes that a line explains, with what they mean; none where it says anything else. */
function codesIn(line: string): [code: string, meaning: string][] {
  const codes: [string, string][] = [];
  const rest = inEnglish(line).replace(explained, (all, code: string, meaning: string) => {
    // In other letters, it is how the word begins that follows: "இ இரவு", and no head beside its translation.
    const isOwn = /[a-z]/i.test(code) || new RegExp(`${code}[\\s=:–-]+${code}`, "u").test(line);
    if (!isOwn || !isCode(code)) return all;
    codes.push([
      code,
      meaning
        .toLowerCase()
        .replace(/\s+/g, " ")
        // "After food" in two languages
        .replace(/((?:after|before) food) \1$/, "$1")
        .replace(/^(?=breakfast|lunch|dinner)/, "at "),
    ]);
    return " ";
  });
  return codes.length > 1 && !/\d|[a-z]{2}/i.test(rest.replace(again, " ")) ? codes : [];
}

/** What stands beside a code in its cell: "1 L pc", "1 M, 1 N" */
const isCount = /^(?:[\d½¼¾./x-]+|tab|cap|ml|puffs?|drops?)?$/i;

const LETTERS: Readonly<Record<string, string>> = {
  morning: "M",
  noon: "A",
  afternoon: "A",
  evening: "E",
  night: "N",
};

/** The letters that a paper explains below its medicines, "S = morning, J = after food", and the lines that do so. */
export function legendOf(lines: readonly string[]) {
  const found = lines.map(codesIn);
  const codes = new Map(
    found.flat().filter(([code, meaning]) => isMeaning.test(meaning) && !isUsual.test(code)),
  );
  const times = [...codes].flatMap(([code, meaning]) => {
    const letter = LETTERS[meaning.split(" ")[0]!];
    return letter ? [[code, letter] as const] : [];
  });
  return {
    isLegend: (at: number) => found[at]!.length > 0,
    /** "S   B   R" above the columns of a table, as all papers write them */
    withHeads: (line: string) => {
      const words: readonly string[] = line.match(/[\p{L}\p{M}]+/gu) ?? [];
      if (times.length < 2 || /\d/.test(line) || !times.every(([code]) => words.includes(code))) return line;
      return line.replace(/[\p{L}\p{M}]+/gu, (word) =>
        (times.find(([code]) => code === word)?.[1] ?? word).padEnd(word.length),
      );
    },
    /** What a cell says in words: "1 lunch after food" for "1 L pc". A letter within a sentence is none. */
    inWords: (cell: string) => {
      const parts = cell.split(/([\s,;+&]+)/);
      const isWhole = parts.every((part, at) => at % 2 || codes.has(part) || isCount.test(part));
      return parts
        .map((part) => (isWhole || /^[A-Z]{2}/.test(part) ? (codes.get(part) ?? part) : part))
        .join("");
    },
  };
}

export type Legend = ReturnType<typeof legendOf>;

/** A line that stands in no table, with its codes in words. */
export const withMeanings = (line: string, legend: Legend) =>
  cellsOf(line).reduceRight((all, { text, from, to }) => {
    const said = legend.inWords(text);
    return said === text ? all : all.slice(0, from) + said + all.slice(to);
  }, line);

/** A page without what only explains its letters: "NT - night" asks for no scan. */
export function withoutLegend(page: string) {
  const lines = page.split("\n");
  const { isLegend } = legendOf(lines);
  return lines.filter((_, at) => !isLegend(at)).join("\n");
}
