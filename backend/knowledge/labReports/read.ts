import { isOpenQuestion } from "@/domain/records";
import { GAP, UNREAD } from "../../papers/layout";
import { oneByOne } from "./beside";
import {
  besideItsRange,
  canBeRow,
  doubted,
  doubtedUnmarked,
  isAllRead,
  isDoubtful,
  isMarked,
  likelier,
  mended,
  withoutMarks,
  withPoint,
} from "./camera";
import {
  isNormal,
  isOutside,
  isUnsure,
  judge,
  type LabReading,
  normalFor,
  type Person,
  rank,
  type Verdict,
} from "./judge";
import { type Printed, printedRange } from "./limits";
import { fourWeeks, personOf, tellsOfPerson } from "./person";
import { type Cell, cellsOf, nearest, tablesOf } from "./table";
import { any, LAB_VALUES, type LabValue, type Range, type Side, type Unit } from "./values";
import {
  asPrinted,
  digits,
  findName,
  hasFigure,
  nameLength,
  ofThePaper,
  plain,
  ranges,
  resultInWords,
  sameTest,
  toNumber,
  unitForms,
  unitsIn,
  withoutDays,
  withoutRanges,
  withoutUnits,
} from "./words";

/** Heads the page that stands in for the report of tests which no laboratory has done. */
export const EXAMPLE_TITLE = "Example of a lab report";

/** What such a page prints is normal for somebody, and nobody's result. */
export const isExample = (report: string) =>
  report.replace(/\s+/g, " ").toLowerCase().includes(EXAMPLE_TITLE.toLowerCase());

/** "Glucose, 2 hrs after lunch" */
const afterMeal =
  /\b(glucose|sugar)\b\W*(?:\d ?(?:hours?|hrs?)\W*)?(?:after|post)\b\W*(?:\d ?(?:hours?|hrs?)\W*)?(?:after )?(?:(?:lunch|breakfast|meals?|food|dinner|prandial)\b)?/gi;

/** "1 hour   196 mg/dL" after glucose: no other test is named by the hour alone. */
const sugarAfter = (hour: string, minutes: number) =>
  new RegExp(
    String.raw`^(\W*)(?:(?:plasma|blood|serum|glucose|sugar)\W+)*(?:after\s+)?(?:(?:${hour})\s*(?:hours?|hrs?|h)|${minutes}\s*min(?:ute)?s?)\b(?:\W+(?:after|post|oral|glucose|load|plasma|blood|serum|sugar|lunch|breakfast|meals?|food|dinner)\b)*(?=[^a-z]*\d\s*(?:mgs?\s*(?:\/\s?dl|%)|mmol\s?\/\s?l))`,
    "i",
  );
const afterOneHour = sugarAfter("1|1st|one|first", 60);
const afterTwoHours = sugarAfter("2|2nd|two|second", 120);

/** "3.9 (2.1 on 02/10/2026)" */
const formerResult = /\([^()]*(?:\bprev(?:ious)?\b|\blast\b|\bwas\b|\d[-/.]\d{1,2}[-/.]\d\d)[^()]*\)/gi;

/** Cameras take l for 1, O for 0 and rn for m, and see gaps around a point. Hours in a name are no result. */
const mend = (line: string) =>
  withoutDays(line.slice(0, 2000).replace(formerResult, " "))
    .replace(/μ/g, "µ")
    .replace(/\.{3,}/g, "  ")
    .replace(/(?<=[\s[(:=-]|^)\.(?=\d)/g, "0.")
    // "6.5 % and above"
    .replace(
      /(\d[\d.,]*(?: ?[a-zµ%][^\s]*)?) (?:and|or|&) (?:(above|more|over|higher)|below|less|under|lower)\b/gi,
      (_, limit, up) => (up ? `> ${limit}` : `< ${limit}`),
    )
    // "8.1 → 9.4 → 11.2": the last counts.
    .replace(/(?:\d[\d.,]*\s*(?:→|➔|->)\s*)+(?=\d)/g, "")
    // "9.8 ng/mL (should be 30 - 100)"
    .replace(/(?<=\d.*)\bshould be\b/gi, " normal ")
    // Some machines mark with a sign, and set the unit in brackets: "24   -  [10^3/µL]".
    .replace(/(?<=\d)\s+([+-])\s+(?=\[|[a-z%µ])/gi, (_, sign) => (sign === "+" ? " H " : " L "))
    .replace(/\[((?:10)?[^\]\d][^\]]*)\]/g, " $1 ")
    .replace(/\bmin(?:imum)?\.? +([\d.]+) +([\d.]+) +max(?:imum)?\.? +([\d.]+)/gi, "$2  $1 - $3")
    .replace(/^\s*\(?[a-z]\)\s+(?=[a-z])/i, "")
    .replace(/\bTrop(?:onin)?[ -]{0,3}[1l|](?=[\s(])/g, "Troponin I")
    // "हीमोग्लोबिन (Haemoglobin)"
    .replace(/^[^a-z\d]*\p{Script=Devanagari}[^a-z\d]*(?=[a-z])/iu, "")
    .replace(/^\W*(?:tests?|investigation|parameter|analyte)(?: name)?\s*:\s*/i, "")
    // "Kidney (Creatinine)"
    .replace(/^\W*([a-z][a-z ]*?) ?\(([a-z][^)]*)\)(?=\s{2}|\s*:)/i, (all, place, name) =>
      !nameLength(place) && nameLength(name) === plain(name).length ? name : all,
    )
    .replace(/^(\W*(?:plt|platelets?)\b[^\d]*\d\.\d+)\s?L\b(?!.*\/)/i, "$1 lakh")
    // Wide letters stand apart: "V itamin D".
    .replace(/\b([VTWY]) (?=[a-z]{3})/g, "$1")
    // A star behind a name leads to a note below the table.
    .replace(/^([^a-z]*[a-z(](?:\S| (?! ))*?) ?[*#†]+(?=\s{2})/i, "$1")
    .replace(/\b(?:units?|status)\s*:\s*/gi, " ")
    .replace(/,? which is (?:normal|high|low|fine|good|(?:with)?in)\b.*$/i, "")
    .replace(/[↑▲⬆]/g, " H ")
    .replace(/[↓▼⬇]/g, " L ")
    .replace(/¢/g, "c")
    .replace(/[|\t]/g, "  ")
    // Of a number with an unread digit, nothing is known.
    .replace(/[\d.,]*…[\d.,…]*/g, UNREAD)
    // Half of a range is none, and no second result.
    .replace(/…\s?[-–=]+\s?\d[\d.,]*|\d[\d.,]*\s?[-–=]+\s?…/g, " ")
    .replace(/\bS\.?\s?G\.?\s?([PO])\.?\s?T\b\.?/g, "SG$1T")
    .replace(/(?:\b10[^\s\d.,]|(?<=\d.*\s)10[47])3\s?\/\s?[µup]?L\b/gi, "10^3/µL")
    .replace(/(?<=\d)k\b/g, " 10^3/µL")
    .replace(/(?<=\d)\s*[x×*]\s?10\s?\^?([3569])\s+(?=\/)/gi, " 10^$1")
    // What is left of a line between two cells.
    .replace(/(?:\s[-–—=~]+){2,}(?=\s)/g, " ")
    .replace(/([/^])\s/g, "$1")
    // "Plenty /hpf"
    .replace(/(?<![a-z]{4})\s([/^])/gi, "$1")
    .replace(/rn/g, "m")
    .replace(/(?<!1\s?,\s?)\b25[\s-]*(?:\(0?o ?h\)|0?(?:o ?h|hydroxy)\b)/gi, " Vitamin D ")
    // The glucose that was drunk is no result.
    .replace(/(?<![\d.,])(?:50|75|100)\s?g(?:(?:ra)?ms?)?\b(?!\s?[/%\d])/gi, " ")
    .replace(afterOneHour, "$1First Hour Blood Sugar ")
    .replace(afterTwoHours, "$1Blood Sugar PP ")
    // Whoever measures at home notes no more than when.
    .replace(/^([^a-z]*)(fasting|random|pp)\b(?=\W*\d{2,3}\s*mg\s?(?:\/\s?dl|%))/i, "$1Blood Sugar $2")
    .replace(/\b(?:today|now|yesterday)\b(?=[\s:=-]*\d)/gi, " ")
    .replace(afterMeal, "$1 PP ")
    .replace(/(?<=\d[.,]?)S(?=[\d.,\s]|$)|(?<=\s)S(?=[.,]?\d)/g, "5")
    .replace(/(?<=\d[\d.,oO]*)[oO](?=[oO\d.,\s]|$)|(?<![A-Za-z])[oO](?=\s?[-–]\s?\d|[.,]\d)/g, "0")
    .replace(/(?<=\d[.,]?)[lI](?=[\d.,\s]|$)|(?<![A-Za-z\d/])[lI](?=[\d.,]*\d)/g, "1")
    .replace(/(\d)(?:\s\.\s?|\.\s)(?=\d)/g, "$1.")
    .replace(/(\s\d+):(?=\d\s+(?:[a-zµ]+\/|%))/gi, "$1.")
    .replace(/(?<=\d)(?=(?:[HL]|\*+)(?:\s|$))/g, " ")
    .replace(/\b\d+\s?(?:st|nd|rd|th|hours?|hrs?|minutes?|mins?)\b/gi, " ");

/** What may stand on a line of its own below a name: the value, the unit, the range. */
const cell =
  /^(?:[^a-z…]|\b(?:male|female|men|women|adults?|nil|absent|negative|positive|non|reactive|trace|high|low|h|l|up ?to|to|less|than|normal|ref(?:erence)?|range|interval|observed|value|result|your?|current|latest|now|reading|level|units?|status|flag)\b)+$/i;

/** On the slip of a blood gas machine, "pH" is no urine's, and "cGlu" is glucose. */
const withoutSigns = (report: string) =>
  /\bp(?:a|v)?\s?c[o0]2\b/i.test(report)
    ? report
        .replace(/(?<![a-z] ?)\bpH\b/g, "Blood pH")
        .replace(/\bc(?=(?:Glu|Lac|Na|K|Ca|Cl)\b)/g, "")
        .replace(/\bLac\b/g, "Lactate")
    : report;

/** After a drink of glucose, the unit may stand only above the hours. */
const withHoursOfSugar = (report: string) =>
  /glucose tolerance|\bo?gtt\b|\d ?g\w* (?:of )?glucose\b/i.test(report)
    ? report
        .replace(/^(\W*)0 ?(?:min|h)\w*/gim, "$1Fasting")
        .replace(
          /^(\W*(?:fasting|(?:after )?(?:1|2|60|120) ?(?:hours?|hrs?|h|min(?:ute)?s?))\b[^a-z\d\n]*\d{2,3})(?![\d.,]|\s*(?:mg|mmol))/gim,
          "$1 mg/dL",
        )
    : report;

/** What cards say of a result in other words than its figures do. */
const remark =
  /^\W*(?:needs? (?:your )?attention|(?:above|below|within|in|outside|out of) (?:the )?(?:normal |healthy |reference )?(?:range|limits?)|good|great|normal|optimal|fine|ok(?:ay)?|abnormal)\W*$/i;

/** What a cell beside a result explains: "Can cause gout". */
const isTold = /^[^\d]*\b(?:is|are|can|may|helps?|shows?|carr(?:y|ies)|causes?)\b[^\d]*$/i;

const otherSpecimen =
  /^\W*(?:(?:sample|specimen)(?: type)?\s*[:-]\s*)?(stool|fa?eces|fa?ecal|semen|seminal|csf|cerebro-?spinal|sputum|pleural|ascitic|peritoneal|synovial)\b/i;

/** "Anti HBs  >1000 mIU/mL  0 - 10", and not "Normal  < 5  high  > 10" */
const isAbove =
  /^\W*(?!normal|ideal|desirable|optimal|border|high|low|healthy|ref|range|limit|neg|pos|non|male|female|adult|men|women|equivocal)[a-z][^<>\d]* {2,}[<>]\s?\d.* {2,}.*\d/i;

/** "Ideal 13 - 17 g/dL", with no result. */
function isLimit(line: string) {
  const bare = withoutUnits(line);
  return (
    bare.search(ranges) >= 0 &&
    !/\d/.test(withoutRanges(bare)) &&
    !nameLength(line) &&
    !isAbove.test(line) &&
    !(sentence.test(line) && /(?:\S+ ){6}/.test(line)) &&
    !otherSpecimen.test(line)
  );
}

/** "Result: Positive for Plasmodium falciparum" */
const isFinding =
  /^\W*(?:result|finding|observation|impression)s?\s*[:-]\s*(?:no[nt]|pos|neg|reactive|detected|absent|present)/i;

/** Whether a line tells more of the test above it. */
function isDetail(line: string) {
  const bare = withoutUnits(line.replace(/\([^)]*[a-z]{3}[^)]*\)/gi, " "));
  if (!/[a-z]/i.test(bare.replace(resultInWords, "")) && /[a-z]/i.test(bare)) return true;
  return (
    isFinding.test(line) ||
    (cell.test(bare) && !/\d[/:]\d/.test(bare.replace(/\b1:\d\d/g, ""))) ||
    isLimit(line)
  );
}

/** "3.5   5.1" are the ends of a scale, and no results; one with more steps tells nothing. */
const withoutScale = (line: string) =>
  line.replace(/^\s*([\d.,]+) {2,}([\d.,]+)\s*$/, "$1 - $2").replace(/^\s*[\d.,]+(?: {2,}[\d.,]+)+\s*$/, "");

/** The test that a line names without saying anything of it: "Calcium, Total". */
function nameAlone(line = "") {
  // That heads others.
  if (/^\W*blood\W*$/i.test(line)) return "";
  const { name = "", tests = [], rest = "" } = findName(line.replace(/\([a-z][^)]*\)/gi, " ")) ?? {};
  const isWhole = tests.some(({ normal }) => normal !== "absent") && isSame(rest, "", name, tests);
  return !/\d/.test(rest) && !sentence.test(line) && (isWhole || !/[a-z]/i.test(rest)) ? name : "";
}

/** Of the former result, and a mark alone in its line, which can be that of the next card. */
const passedOver = /^\W*(?:(?:last|previous|earlier) .*|[hl]|high|low)\W*$/i;

/** "Direct   0.2" below "Bilirubin", or below "Bilirubin Total", is that of bilirubin. */
function withHeadings(lines: readonly string[]): string[] {
  let heading = "";
  return lines.map((line) => {
    const [, name = "", said = ""] = /^\W*([a-z][^:]*?)(\s{2,}.*|\s*:.*)?$/i.exec(line) ?? [];
    const isPart = said.trim() && (!nameLength(name) || /^total$/i.test(name));
    const whole =
      isPart &&
      [heading, heading.replace(/\s*\S+$/, "")]
        .flatMap((over) => (over ? [`${over} ${name}`, `${name} ${over}`] : []))
        .find((joined) => {
          const found = findName(joined);
          return found && !/[a-z]/i.test(found.rest.replace(/\b(?:total|test|patient|value)\b/gi, ""));
        });
    if (whole) return line.replace(name, whole);
    // "Pt name: Rao" is no prothrombin time.
    if (nameLength(name) && !/\bname\b/i.test(name)) heading = name;
    return line;
  });
}

/** What tells whose report it is can stand between a test and its result. "Mr. Rao, 58 M, Hb 7.9" has one of its own. */
const isOfPaper = (line: string) =>
  tellsOfPerson(line) &&
  !line.split(/ {3,}|[,;] /).some((text) => nameLength(text) || resultInWords.test(text));

/** The rows of a part of a report, each with the cells that stand below it. */
function withCells(part: string): string[] {
  const rows = withHeadings(part.split("\n").filter((line) => !isOfPaper(line)))
    .map((row) =>
      row
        .split(/ {2,}/)
        .filter((text, _, { length }) => !remark.test(text) && !(length > 2 && isTold.test(text))),
    )
    // "15.2   Haemoglobin"
    .map(([first = "", second = "", ...more]) =>
      /^(?!\d$)\d[\d.,]*$/.test(first) && nameLength(second) && !more.length
        ? [second, first]
        : [first, second, ...more],
    )
    .map((cells) => mend(cells.join("  ")))
    .filter((line) => !passedOver.test(line));
  const lines: string[] = [];
  /** The last words that name nothing known: a heading, a method, or a test that stands in no table. */
  let title = "";
  for (const line of rows) {
    const last = lines.at(-1) ?? "";
    if (!isDetail(line) || !(last || title)) {
      const isRow = /\d|\S {2,}\S|: +\S/.test(line) || nameLength(line) > 0 || alarm.test(line);
      // "... 141 mmol/L, Calcium" goes on with "14.2 mg/dL, ..."
      const [, end = ""] = /[,;]\s*([^,;]*)$/.exec(last) ?? [];
      const isName = !!end && !/\d/.test(end) && nameLength(`${end} ${line}`) > nameLength(line);
      if (isName || (/^\s*\d.*[,;]/.test(line) && nameAlone(end))) lines[lines.length - 1] += ` ${line}`;
      else if (isRow) lines.push(line);
      if (isRow) title = "";
      else if (/[a-z]{2}/i.test(line) && !/\.$|(?:\S+ ){6}/.test(line)) title = line.trim();
      continue;
    }
    const above = findName(last);
    const isOpen = above && !sentence.test(last) && !hasFigure(above.rest) && !resultInWords.test(above.rest);
    // Names in one column and numbers in the next cannot be brought together again.
    const [first, second] = lines.slice(-2).map(nameAlone);
    if (title && !isOpen) lines.push(`${title}  ${line}`);
    else if (isFinding.test(line))
      lines[lines.length - 1] =
        `${last.replaceAll(UNREAD, "").trimEnd()}  ${line.replace(/^.*?[:-]\s*/, "")}`;
    else if (last.length < 300 && (!first || !second || first === second))
      lines[lines.length - 1] += `  ${withoutScale(line)}`;
    title = "";
  }
  return lines;
}

const usualSpecimen =
  /^\W*(?:(?:sample|specimen)(?: type)?\s*[:-]\s*)?(?:urine|blood|serum|plasma|complete|ha?emat|bio.?chem|liver|kidney|renal|lipid|thyroid|serology)[^\d:]*$/i;

/** What is found in stool or in the fluid around the brain is none in urine or blood. */
function withSpecimen(report: string) {
  let specimen = "";
  return report
    .split(/(?<=[\n\v])/)
    .map((line) => {
      const [, other] =
        (!/\d|:\s*\S/.test(line.replace(/^\W*(?:sample|specimen)[^:]*:/i, "")) && otherSpecimen.exec(line)) ||
        [];
      if (other || usualSpecimen.test(line))
        specimen = other ? other[0]!.toUpperCase() + other.slice(1).toLowerCase() : "";
      const start = line.search(/\S/);
      return specimen && !other && nameLength(line.slice(start, start + 60))
        ? `${line.slice(0, start)}${specimen} ${line.slice(start)}`
        : line;
    })
    .join("");
}

const NEXT_PART = "\v";

/** The lines of a report, each with all that it says of a test. */
const linesOf = (report: string) =>
  withSpecimen(
    withHoursOfSugar(
      oneByOne(report)
        .map((part) => tablesOf(part).join("\n"))
        .join(NEXT_PART),
    ),
  )
    .slice(0, 50_000)
    .split(NEXT_PART)
    .flatMap(withCells)
    .flatMap((line) => split(line));

/** "Hb 9.5, TLC 12000, PLT 1.4 lakh" holds three tests; in a sentence one may also stand behind other words. */
function split(line: string, inSentence = false): string[] {
  const parts: string[] = [];
  let start = 0;
  for (const { index } of line.matchAll(/(?<=[\s,;]\/?)[a-z]/gi)) {
    const next = line.slice(index, index + 80);
    const before = line.slice(start, index);
    // "Investigations: Hb 9.5", but not "CSF: Glucose 40".
    const hasResult = /\d/.test(before) || (!inSentence && resultInWords.test(before));
    // "Dengue NS1: Negative  IgM: Positive"
    if (hasResult && /^ig[mga]\b\W*(?:non|neg|pos|reactive|detected|absent|present)/i.test(next)) {
      parts.push(line.slice(start, index));
      const [whose = ""] = /^\s*[a-z]+/i.exec(line) ?? [];
      return [...parts, ...split(`${whose.trim()} ${line.slice(index)}`)];
    }
    const isNext = inSentence || hasResult || (/[,;:]\s*$/.test(before) && !isAnother(before));
    const name = isNext && findName(next);
    if (
      !name ||
      // "HbA1c (Glycosylated Haemoglobin) 7.9"
      /\([^)]*$/.test(line.slice(0, index)) ||
      (inSentence && name.name.length < 3) ||
      !/^(?:[^,;:=\d<>]{0,30}[:=])?[\s:=),-]*(?:(?:serum|plasma|blood|counts?|levels?|total)\b[\s:=-]*)?(?:\([\w .-]+\)[\s:=,-]*(?:total\b[\s:=-]*)?)?(?:[<>]\s?)?(?:\d|(?:nil|neg|pos|non|not|nr\b|nad\b|reactive|absent|present|detected|trace)|\++)/i.test(
        name.rest,
      ) ||
      unitForms.some(([, form]) => next.search(form) === 0)
    )
      continue;
    parts.push(line.slice(start, index));
    start = index;
  }
  return [...parts, line.slice(start)];
}

/** What somebody writes of a value, without the words that a paper explains a test with: "hb 4.8 is it low?" */
export const withoutQuestions = (text: string) => text.replace(new RegExp(sentence, "gi"), " ");

/** The values that somebody writes of in a sentence, each on a line of its own. */
export const valuesApart = (text: string) => split(text, true).join("\n");

const show = (number: number) => Number(number.toPrecision(3)).toLocaleString("en-IN");

const showRange = ([from, to]: Range) =>
  to === any ? `${show(from)} or more` : from === 0 ? `up to ${show(to)}` : `${show(from)} - ${show(to)}`;

/** What is normal for a person, as reports print it. */
export const normalText = (test: LabValue, person: Partial<Person>) =>
  test.normal === "absent" ? "Negative" : showRange(normalFor(test, person));

/** Counts come in cells, thousands or lakhs, and a camera loses the small print that says which. */
function countFactor(number: string, printed: Printed | undefined, usual: Range) {
  const top = printed && printed.range[1] < any ? printed.range[1] : toNumber(number);
  const off = (factor: number) => Math.abs(Math.log((top * factor) / usual[1]));
  // "Platelets 9000" are so few, and no nine million.
  if (!printed && toNumber(number) >= 2000) return 1;
  // Nobody writes 18 lakh platelets: a whole number means thousands.
  const factors = /\./.test(number + (printed?.shown ?? "")) ? [1, 1000, 100000] : [1, 1000];
  return factors.sort((a, b) => off(a) - off(b))[0]!;
}

const reading = (test: LabValue, value: string, unit: string, normal_range: string, verdict: Verdict) => ({
  id: test.id,
  test_name: test.name,
  value: value.trim(),
  unit,
  normal_range,
  ...verdict,
  specialist: test.specialist ?? "General Physician",
});

interface Result {
  /** As the paper shows it: "11.2", "<0.01", "2-4". */
  value: string;
  /** The number that counts. */
  number: string;
  unit?: Unit;
  /** What the paper prints after it. */
  after: string;
  /** The row, with the unit as the paper prints it. */
  row: string;
}

/** What the paper's own mark says of a result: "H", "L", or "*" for either. */
const markIn = (after: string) =>
  (/(?:^[\s(]*|\d\s+)([HL*])\**(?=[\s)]|$)/.exec(after) ??
    /^[\s(–—-]*(h|l)(?:igh|ow)(?=\s+\d|[\s)]*(?:\(|$))/i.exec(after))?.[1];

/**
 * A number in a unit that is in no table, judged as grave as one in ours that lies as far outside the range printed for
 * it.
 */
function judgedLike(test: LabValue, amount: number, [from, to]: Range, person: Person): Verdict {
  const usual = normalFor(test, person);
  if (amount >= from && amount <= to) return isNormal(test);
  const [limit, ours] = amount < from ? [from, usual[0]] : [to, usual[1]];
  const [least, most] = test.possible ?? [0, any];
  const alike = (amount / limit) * (ours === any ? limit : ours);
  return judge(test, Math.min(most, Math.max(least, alike)), usual, person);
}

function readNumber(test: LabValue, { value, number, unit, after, row }: Result, person: Person): LabReading {
  const printed = printedRange(after, person);
  const usual = normalFor(test, person);
  const isCount = test.unit === "/µL";
  // "12.800 /µL" and "1.240" beside "< 150" have lost their comma.
  const isWhole = isCount
    ? unit === "/µL"
    : usual[1] >= 100 && usual[1] < any && !/\.\d/.test(printed?.shown ?? "");
  const amount = toNumber(isWhole ? number.replace(/^(\d+)\.(\d{3})$/, "$1$2") : number);
  let factor = (unit && test.units?.[unit]) || 1;
  if (isCount && (!unit || amount * factor < (test.possible?.[0] ?? 0)))
    factor = countFactor(number, printed, usual);

  // Labs print the range of grown-ups: where the table has one for this age or for pregnancy, it comes first. So it
  // does where theirs lost its point.
  const [from = 0, to = any] = printed?.range.map((limit) => limit * factor) ?? [];
  const isGrownUp = String(usual) === String(normalFor(test, { sex: person.sex }));
  const isLike = to === any || usual[1] === any || (to <= usual[1] * 5 && to >= usual[1] / 5);
  // Ten times ours is a lost point.
  const times = Math.log10(to / usual[1]);
  if (
    printed &&
    !unit &&
    !isCount &&
    !isLike &&
    from < to &&
    (times < 0 || Math.abs(times - Math.round(times)) > 0.1)
  )
    return reading(test, value, "", printed.shown, judgedLike(test, amount, printed.range, person));
  const isUsable = printed && !printed.parts && from < to && from <= usual[1] && isLike;
  const theirs = isUsable && !test.fixed && (isGrownUp || printed.isOwn);
  const range: Range = theirs ? [from, to] : usual;
  const ours = showRange([usual[0] / factor, usual[1] / factor]);
  let normal_range = theirs ? printed.shown : value.includes(":") ? ours.replace(/(?=\d+$)/, "1:") : ours;

  let verdict = judge(test, amount * factor, range, person);
  // Nothing is quite normal that the laboratory finds too low or too high for this person.
  const beyond = amount * factor < from ? "low" : amount * factor > to ? "high" : undefined;
  const isForThem = printed?.isOwn || (person.age >= 18 && !person.pregnant);
  if (verdict.level === "normal" && isUsable && !theirs && isForThem && beyond && test[beyond]) {
    verdict = isOutside(test, beyond, person, true);
    normal_range = printed.shown;
  }
  if (verdict.level !== "normal" && !/[.,]/.test(value)) {
    const decimals = Math.max(
      0,
      ...[...normal_range.matchAll(/\.(\d+)/g)].map(([point]) => point.length - 1),
    );
    const meant = amount / 10 ** (decimals || 1);
    const { level, soon } = judge(test, meant * factor, range, person);
    if (verdict.level === "misread") {
      // A lost point must not hide a value that cannot wait.
      const then = { ...verdict, soon: level === "critical" ? soon : undefined };
      if (level !== "misread") verdict = isUnsure(then, `does it say ${meant}`);
    } else if (decimals && level !== "misread" && rank({ soon }) > rank(verdict)) {
      const question = ` Does your paper say ${meant}?`;
      verdict = { ...verdict, explanation: verdict.explanation + question, todo: verdict.todo + question };
    }
  }
  const [least, most] = printed && isLike && from < to ? [from, to] : range;
  const side = amount * factor < least ? "low" : amount * factor > most ? "high" : verdict.status;
  const mark = markIn(after)?.toUpperCase();
  const isMarked = mark && (mark === "*" ? side !== "normal" : side.endsWith(mark === "H" ? "high" : "low"));
  if (mark && !isMarked && verdict.level !== "misread")
    verdict = isUnsure(verdict, `does it say ${value.trim()}`, "Your paper marks it as something else.");
  const lostUnit = (Object.keys(test.units ?? {}) as Unit[]).find((each) => test.units![each] === factor);
  const shown = unit ? asPrinted(unit, row) : factor === 1 ? test.unit : lostUnit!;
  return reading(test, value, shown, normal_range, verdict);
}

const otherTest =
  /^(?:urin\w*|gas(?:es)?|group\w*|csf|fluid|stool|free|ioni[sz]ed|ratio|clearance|control|igg|a2|f|pp|deficien\w*|desirable|\w*diabet\w*)$/i;

const isAnother = (text: string) => (text.match(/[a-z\d]+/gi) ?? []).some((word) => otherTest.test(word));

function isSame(between: string, brackets: string, name: string, tests: readonly LabValue[]) {
  const own = plain(tests.map((test) => `${test.name} ${test.also ?? ""}`).join(" ")).split(" ");
  const foreign = (text: string) =>
    (text.match(/[a-z\d]+/gi) ?? []).filter((word) => !own.includes(plain(word)));
  return (
    !foreign(between + brackets).some((word) => otherTest.test(word)) &&
    // "K" and "PT" are names only where a result follows at once.
    foreign(between).every((word) => sameTest.test(word) || (name.length > 2 && word.length < 4))
  );
}

/** Text that explains tests, and medicines such as "Folic acid 5 mg". */
const sentence =
  /\b(?:is|are|was|should|may|can|means|indicates?|suggests?|patients|recommended|diagnosis|considered)\b/i;

/** Behind a number that is a dose or an age: "Pt 45 yrs". */
const noResult =
  /^\s*(?:m[cg]g?|iu|units?(?!\s*:)|ml|tab\w*|cap\w*|od|bd|y(?:ea)?rs?|years?)\b|^\s?\/\s?[mf]\b/i;

/** Results in figures: "11.2", "<0.01", and under the microscope "2-4". */
const resultInFigures = new RegExp(
  String.raw`(?<![a-z\d.])(?<sign>[<>]?)\s?(?<first>${digits})(?:\s?(?:-|–|to)\s?(?<last>${digits}))?(?![a-z\d]|[.,]\d|\s?\+)`,
  "i",
);

/** "PSA, Total   <0.02   0 - 4": with a range behind it, the first is a result. */
const isBelowLimit = /^[^\d<>]*[<>]\s?\d[\d.,]*\s(?!.*[a-z]{4}).*\d/i;

/** The unit that stands right behind a result. */
function unitBehind(text: string, result: string) {
  const [, behind = ""] = withoutRanges(text).split(new RegExp(`(?<![\\d.,])${result}(?![\\d.,])`));
  return unitForms.find(([, form]) => behind.trimStart().search(form) === 0)?.[0];
}

function readKnown(line: string, person: Person): LabReading | undefined {
  const found = findName(line);
  if (!found) return;
  const { name, tests } = found;
  let rest = found.rest.replace(/^[+%](?=[\s:=-]*\d)|^[\s:=-]*(?:is|are|was|were)\b/i, " ");
  const printedUnits = unitsIn(rest);
  // "(HPLC)" or "(g/dL)" belongs to the name as long as a result follows.
  const bracket = /^([^\d(<>]*)\(([^)]*)\)(?=.*(?:\d|[a-z]{3}|\+))/i;
  let brackets = "";
  // "Positive (48 mg/L)" is a result.
  const isName = (part: RegExpExecArray | null) => part && !(unitsIn(part[2]!).length && hasFigure(part[2]!));
  for (let part = bracket.exec(rest); part && isName(part); part = bracket.exec(rest)) {
    brackets += ` ${part[2]}`;
    rest = rest.replace(bracket, "$1 ");
  }
  const text = withoutUnits(rest);
  // Some labs print the range before the result.
  const bare = withoutRanges(text);

  // "<0.01" and "2-4" are results only right behind the name; elsewhere they are the limits of one that was not read.
  const figures =
    resultInFigures.exec(bare) ??
    (/^[\s:='"-]*[<>]?\s?\d/.test(rest) || isBelowLimit.test(text) ? resultInFigures.exec(text) : null);
  const words = resultInWords.exec(text);
  const between = bare.slice(0, Math.min(figures?.index ?? any, words?.index ?? any));
  // "Blood Sugar … 112" may be that after a meal.
  if (
    between.includes(UNREAD) ||
    !isSame(between, brackets, name, tests) ||
    /[<>≤≥]/.test(between) ||
    sentence.test(text)
  )
    return;

  const counted = tests.filter(({ normal }) => normal !== "absent");
  const seen = tests.find(({ normal, unit }) => normal === "absent" || unit === "/hpf");
  const wordsFirst = words && (!figures || words.index < figures.index);
  if (words && seen && (wordsFirst || !counted.length)) {
    // "0.21 <1.0 Non Reactive": the last words may be the range, so the number decides.
    const value = wordsFirst ? words : figures!;
    const limit = printedRange(text.slice(value.index + value[0].length), person)?.range[1] ?? any;
    const isAbsent =
      wordsFirst || limit === any ? words.groups!.absent : toNumber(figures!.groups!.first!) <= limit;
    const verdict = isAbsent ? isNormal(seen) : isOutside(seen, "high", person, Boolean(words.groups!.trace));
    return reading(seen, value[0], "", "Negative", verdict);
  }
  if (!figures) {
    // "RA Factor   Negative"
    const [test] = counted;
    const [said] = /\b(?:neg|pos)(?:ative|itive)?\b|\b(?:non[- ]?)?reactive\b/i.exec(text) ?? [];
    if (!said || !test?.high) return;
    const verdict = /^n/i.test(said) ? isNormal(test) : isOutside(test, "high", person);
    return reading(test, said, "", "Negative", verdict);
  }

  const { sign, first, last } = figures.groups!;
  const end = figures.index + figures[0].length;
  const after = text.slice(end);
  // "HbA1c < 5.7 Normal" explains a result.
  if (noResult.test(after) || (sign && !printedRange(after, person) && /[a-z]{4}/i.test(after))) return;
  const fits = (test: LabValue, unit: Unit) =>
    !test.unit || unit === test.unit || Boolean(test.units?.[unit]);
  const unit = printedUnits.find((each) => counted.some((test) => fits(test, each)));
  // What has another unit right behind it is the result of another test.
  const own = unitBehind(rest, first!);
  if (own && !counted.some((test) => fits(test, own))) return;
  const test = counted.find(
    (each) => (unit ? fits(each, unit) : !printedUnits.length) && (!last || each.unit === "/hpf"),
  );
  if (!test) return;
  // Of two ranges, the one between the name and the result is its own.
  const before = text.slice(0, figures.index);
  const beside = before.search(ranges) < 0 ? [after, before] : [before, after];
  const read = (value: string, number = value) =>
    readNumber(test, { value, number, unit, after: beside.join(" "), row: rest }, person);
  // Another number in the row may be the result as well: that of another day, or of another test.
  const [row = ""] = bare.slice(end).split(/[a-z]{2}/i);
  const amountOf = (number: string, each = test.unit) =>
    toNumber(number) * (each === test.unit ? 1 : (test.units?.[each] ?? Number.NaN));
  // "118 mg/dL   6.6 mmol/L" is one amount.
  const isAgain = (number: string) =>
    printedUnits.some(
      (each) => each !== unit && Math.abs(amountOf(number, each) / amountOf(first!, unit) - 1) < 0.06,
    );
  const others = (row.match(new RegExp(digits, "g")) ?? []).filter((number) => !isAgain(number));
  // Cameras lose the signs of a range: "13.0 17.0", "150".
  const [from = 0, to = 0] = others.map(toNumber);
  const usual = normalFor(test, person);
  const off = Math.min(usual[1] - usual[0], usual[1]) / 2.5;
  const isNear = (one: number, limit: number, most: number) => Math.abs(one - limit) <= most;
  const isRange =
    others.length === 2
      ? from < to && isNear(from, usual[0], off) && isNear(to, usual[1], off)
      : others.length === 1 && usual.some((limit) => isNear(from, limit, limit / 100));
  return others.length && !isRange
    ? oneOf([figures[0], ...others].map((number) => read(number)))
    : read(figures[0], last ?? first);
}

/** Several results for one test, of which nobody can say which counts. */
function oneOf(readings: readonly LabReading[]): LabReading {
  const gravest = readings.reduce((a, b) => (rank(b) < rank(a) ? b : a));
  const verdict = isUnsure(
    gravest,
    `is ${gravest.value} your newest result`,
    "There are several numbers for it.",
  );
  return { ...gravest, ...verdict, value: readings.map(({ value }) => value).join(" / "), soon: undefined };
}

/** A row with one result and its range, whatever it is the result of: "Magnesium  H 2.9 mg/dL  (1.6 - 2.6)". */
function otherRow(line: string) {
  const text = withoutUnits(line.replace(/^\s*\d{1,3}[.)]?\s+(?=[a-z])/i, ""), "§");
  // "CA 19-9" has figures too, and "8.1 GPL U/mL" a unit that nobody knows.
  const result = new RegExp(
    String.raw`(?<![\w.-])((?:[<>]\s?)?(${digits}))(?=\s*(?:\(?[hl*]\)?\s*)?(?:§|\s{2}|$|([a-zµ]+(?:/\S+)?)(?:\s?§|\s{2}|\s*\(|$)))`,
    "gi",
  );
  // "Anti TPO  > 1300 IU/mL  < 34": the first is no limit.
  const [first, second] = text.matchAll(ranges);
  const end = first && second && /^[<>]/.test(first[0]) ? first.index + first[0].length : 0;
  const all = [...withoutRanges(text).matchAll(result)];
  const [found, ...others] = all.length
    ? all
    : (text.slice(0, end) + withoutRanges(text.slice(end))).matchAll(result);
  if (!found || others.length) return;
  const [, value = "", number = "", unit = ""] = found;
  const before = text.slice(0, found.index);
  const [title = ""] = /^.*?(?= {2}|:|§|$)/.exec(before.trim()) ?? [];
  const name = title.replace(/(?:\s+(?:your |current |latest )?(?:result|value)s?)?[\s:=.(-]*$/i, "");
  const after = text.slice(found.index + value.length) + before.slice(before.indexOf(title) + title.length);
  // What explains a test has more to say of its limits.
  const said = after.slice(0, after.search(alarm) >>> 0);
  const isRow = (said.match(/[a-z]{3,}/gi) ?? []).length < 5;
  return /^[a-z]/i.test(name) && !name.includes(UNREAD) && isRow && after.search(ranges) >= 0
    ? { name, value, number, after, otherUnit: /^[hl]$/i.test(unit) ? "" : unit }
    : undefined;
}

/** How many letters have to be changed to make one word of another. */
function changes(one: string, other: string) {
  let row = [...other, ""].map((_, at) => at);
  for (const [at, letter] of [...one].entries()) {
    const next = [at + 1];
    for (let i = 0; i < other.length; i++)
      next.push(Math.min(next[i]! + 1, row[i + 1]! + 1, row[i]! + Number(letter !== other[i])));
    row = next;
  }
  return row.at(-1)!;
}

/** The test whose name a camera may have taken for this one: it has the same unit and range. */
function looksLike(name: string, unit: Unit, [from, to]: Range, person: Person): LabValue[] {
  const written = plain(name);
  const isNear = (one: number, other: number) => one === other || Math.abs(one - other) <= other / 4;
  const found = LAB_VALUES.filter((test) => {
    const factor = test.unit === unit ? 1 : test.units?.[unit];
    const usual = normalFor(test, person);
    return (
      factor && test.normal !== "absent" && isNear(from * factor, usual[0]) && isNear(to * factor, usual[1])
    );
  });
  return found.filter(({ name: own, also = "" }) =>
    [own, ...also.split(",")].map(plain).some((each) => changes(written, each) <= Math.ceil(each.length / 3)),
  );
}

/** What is said of a test that stands in no table. */
const ofOther = {
  low: ["This is below the range on your paper.", "within 2 weeks", "If you feel ill, go today."],
  high: ["This is above the range on your paper.", "within 2 weeks", "If you feel ill, go today."],
} as const;

const alarm =
  /\b(?:critical|panic|toxic|alert)\b|\b(?:inform|call|contact|notify|see) (?:the |your )?(?:treating )?(?:doctor|physician|clinician)/i;

/** Whether a paper itself says that a result cannot wait; "Toxic > 150" does where the result is above that. */
function isAlarm(text: string, amount: number) {
  const [, limit] =
    /(?:critical|panic|toxic)\b[^\d<]{0,12}(?:>|above|over|more than)\s?=?\s?([\d.]+)/i.exec(text) ?? [];
  return limit ? amount > Number(limit) : alarm.test(text);
}

/** Far above its range, and yet nothing for today: hormones, antibodies, and what is in the urine. */
const canWait =
  /\b(?:anti(?!\W?xa\b)|ig[ge]\b|antibod|\w*hcg|prolactin|\w*estradiol|progesterone|testosterone|hormone|[fl]s?h\b|amh|insulin|vit|fol|transferrin|saturation|urin|micro|epithelial)/i;

/** What is said of one that its paper calls urgent. */
const ofAlarm = {
  low: ["This is below the range on your paper, and your paper calls it urgent.", "today", ofOther.low[2]],
  high: ["This is above the range on your paper, and your paper calls it urgent.", "today", ofOther.high[2]],
} as const;

/** What most people have, or should have: the group of their blood, and what protects them. */
const isWanted =
  /\bgroup|\brh\b|anti.?hbs|surface antibod|\b(?:rubella|varicella|measles|mumps|cmv|toxo\w*) igg|immun/i;

const surely = /\b(?:no[nt][- ]?)?(?:reactive|detected)\b|\b(?:pos|neg)(?:itive|ative)?\b/i;

/** Where it is enough that they are seen. */
const isFound = /\b(?:ova|cysts?|parasites?|bacill\w+|afb|yeast|fung\w+)\b/i;

/** "Leptospira IgM  Positive  Negative", "Mantoux   18 mm, Positive" */
function readOtherWords(line: string, person: Person): LabReading | undefined {
  const [name = "", said = "", ...others] = line.trim().split(/\s*:\s+|\s{2,}/);
  const [sure] = (isFound.test(name) ? resultInWords : surely).exec(said) ?? [];
  const { groups, 0: first } = resultInWords.exec(said) ?? {};
  const isExpected = others.some((text) => resultInWords.exec(text)?.groups?.absent);
  const value = isExpected ? first : sure;
  if (!value) return;
  const isAbsent = isExpected ? groups!.absent : /^n/i.test(value);
  if (!/^[a-z]/i.test(name) || name.length > 60 || ofThePaper.test(name) || isWanted.test(name)) return;
  const high = ["This was found, and mostly is not.", ...ofOther.high.slice(1)] as const;
  const test: LabValue = { id: name.toLowerCase(), name, unit: "", normal: "absent", high: high as Side };
  const verdict = isAbsent ? isNormal(test) : isOutside(test, "high", person);
  return reading(test, isFound.test(name) ? said : value, "", "Negative", verdict);
}

/** The rest of such a name stands elsewhere. */
const halfName = /^\W*(?:vitamin|total|serum|count|acid|phosphatase|hormone|antigen)\W*$/i;

/** A test that stands in no table: "Magnesium 2.1 mg/dL 1.6 - 2.6". */
function readOther(line: string, person: Person, below = ""): LabReading | undefined {
  const [unit = ""] = unitsIn(line);
  const row = otherRow(line);
  if (!row) return readOtherWords(line, person);
  const printed = printedRange(row.after, person);
  // A scan measures lengths.
  if (isSize.test(line) || tellsOfPerson(line)) return;
  // The range belongs to another test.
  const own = unitBehind(line, row.number);
  if (own && unitsIn(line).some((other) => other !== own)) return;
  if (halfName.test(row.name)) return;
  if (!printed || ofThePaper.test(row.name) || sentence.test(line)) return;
  const test: LabValue = {
    id: `${row.name} ${unit}`.toLowerCase(),
    name: row.name,
    unit,
    normal: { all: printed.range },
    veryHigh: canWait.test(row.name)
      ? undefined
      : [(printed.range[1] || any) * 5, "today", "If you feel ill, go to a hospital now."],
    veryLow: canWait.test(row.name)
      ? undefined
      : [printed.range[0] / 5, "today", "If you feel ill, go to a hospital now."],
    ...(isAlarm(`${line} ${below}`, toNumber(row.number)) ? ofAlarm : ofOther),
  };
  const judged = readNumber(test, { ...row, unit, row: line }, person);
  const read = { ...judged, unit: judged.unit || row.otherUnit };
  const isIn = ([from, to]: Range) => toNumber(row.number) >= from && toNumber(row.number) <= to;
  if (printed.parts?.some(isIn) && !printed.parts.every(isIn))
    return { ...read, ...isUnsure(read, "is it in the range for your day", "The paper has several ranges.") };
  // "Troponin I, High Sensitive" is at least as urgent as the troponin that we know, and so is "Tr0ponim".
  const { tests = [], rest = "" } = findName(row.name) ?? {};
  const named = isAnother(rest) ? [] : tests.filter(({ normal }) => normal !== "absent");
  const inUnit = named.filter((one) => one.unit === unit || one.units?.[unit]);
  const [model] = [...inUnit, ...looksLike(row.name, unit, printed.range, person), ...named];
  const alike = model && read.soon && judgedLike(model, toNumber(row.number), printed.range, person);
  return alike && rank(alike) < rank(read)
    ? { ...read, ...alike, specialist: model.specialist ?? read.specialist }
    : read;
}

/** "Serum Osmolality  310  H", "Lithium  2.4 mmol/L": a name and a number with a unit, a mark or a range. */
const unknownRow = new RegExp(
  String.raw`^\s*(?:\d{1,3}[.)]?\s+)?(?<name>[a-z][^…§]{1,60}?)(?:\s*[:=]\s*|\s+)(?:[hl*]+\s+)?(?:[<>]\s?)?${digits}(?:\s*§|\s+(?:h|l|high|low|\*+|abnormal|critical|toxic)(?=\s|$)|\s.*¦)`,
  "i",
);

/** "Cut-off 1.0 IU/mL", "Control 12 sec" */
const isNoTest =
  /^(?:control|group|category|stage|grade|interpretation)\b|\b(?:cut.?off|control|sensitivity|detection|deficien\w*|toxic|critical|therapeutic|limits?|target|goal|above|below|range|level of|up to|less|more)\W*$/i;

const unclear = [{ id: "", name: "a test whose name is hard to see" }];

/** "LVIDd   45 mm   35 - 56" */
const isSize = /\d\s*(?:[cm]m|c?m\/s|ms(?:ec)?|ml|cc|bpm|kgs?)\b(?!\s*(?:\/|hg))/i;

/** The known test that a line begins with, where the line holds a result that may matter, or nothing but the name. */
function namedIn(line: string): readonly Pick<LabValue, "id" | "name">[] {
  // So is one in another script.
  const isUnclear =
    line.trim().startsWith(UNREAD) || (/^\s*(?=\p{L})[^a-z\d]/iu.test(line) && unitsIn(line).length);
  if (isUnclear && /\d/.test(line)) return unclear;
  const said = line.replace(/\([a-z][^)]*\)/gi, " ");
  const { name = "", tests: known = [], rest = "" } = findName(said) ?? {};
  // Of some tests only the name is known.
  const tests =
    known.length || !name ? known : [{ id: "", name: said.slice(0, said.length - rest.length).trim() }];
  // "K+ … mmol/L"
  const isRow = / {2}/.test(rest.trimEnd()) && (unitsIn(rest).length > 0 || rest.includes(UNREAD));
  if ((isRow || (unitsIn(rest).length && !sentence.test(line))) && !isAnother(rest)) return tests;
  const words = resultInWords.exec(rest);
  const isResult = /\d/.test(rest) || (words && !words.groups?.absent) || nameAlone(line);
  if (name && (name.length > 2 || !rest.trim()) && isResult && !isAnother(rest) && !sentence.test(line))
    return tests;
  const bare = withoutUnits(line, "§");
  const hasRange = bare.search(ranges) >= 0;
  const row = otherRow(line) ?? unknownRow.exec(withoutRanges(bare) + (hasRange ? " ¦" : ""))?.groups;
  return row &&
    !isSize.test(line) &&
    !tellsOfPerson(line) &&
    !sentence.test(line) &&
    !ofThePaper.test(row.name!) &&
    !isNoTest.test(row.name!) &&
    !/\bdr\b/i.test(line)
    ? [{ id: "", name: row.name!.trim().replace(/\s+/g, " ") }]
    : [];
}

/** The tests that a report names in cells of their own, whatever was made of the lines in which they stand. */
const namesIn = (report: string) =>
  withSpecimen(report.slice(0, 100_000))
    .split("\n")
    .flatMap((line) => cellsOf(line.replace(GAP, "")))
    .map(({ text }) => text.replace(/[\s.:=-]+$/, ""))
    .flatMap((line) => {
      const tests = nameAlone(line) ? findName(line)?.tests : undefined;
      return tests && (!tests.length || tests.some(({ normal }) => normal !== "absent"))
        ? [{ line, tests: tests.length ? tests : [{ id: "", name: line }] }]
        : [];
    });

/** A bare number that is the end of a normal range may be no more than that: "Ferritin   30" among results with units. */
function doubtedLimit(read: LabReading, line: string, person: Person): LabReading {
  const test = LAB_VALUES.find(({ id }) => id === read.id);
  const isLimit = test && test.normal !== "absent" && normalFor(test, person).includes(Number(read.value));
  const isBare = !unitsIn(line).length && withoutRanges(line) === withoutDays(line);
  return isLimit && isBare
    ? { ...read, ...isUnsure(read, `is ${read.value} your result`, "It can be the end of the normal range.") }
    : read;
}

/** What a row of a photographed report says, as far as a camera can be trusted. */
function readPhotographed(row: string, person: Person): LabReading | undefined {
  const line = mended(row);
  const read = readKnown(line, person);
  const withOne = read && withPoint(line, read);
  const pointed = withOne ? readKnown(withOne, person) : undefined;
  if (read) return likelier(read, pointed) ?? doubted(read, line, pointed);
  // A known test that is not read as such has something strange in its row.
  const other = readOther(line, person);
  const isKnown = other && nameAlone(other.test_name) && !!findName(other.test_name)?.tests.length;
  return other && !isKnown ? besideItsRange(doubted(other, line)) : undefined;
}

/** A tick below "Positive" says so. */
function withTicks(report: string) {
  let heads: Cell[] = [];
  return report
    .split("\n")
    .map((line) => {
      const said = cellsOf(line).filter(({ text }) => resultInWords.exec(text)?.[0] === text);
      if (said.length > 1) heads = said;
      return line.replace(/[✓✔☑]/g, (tick, at) =>
        heads.length ? nearest({ text: tick, from: at, to: at + 1 }, heads).text : tick,
      );
    })
    .join("\n");
}

/** What a camera makes of the frame around a result: "…  138 mg/dL …" */
const frame = /…(\s+\d[\d.,]*(?:\s?[a-zµμ%][^\s…]*)?\s+)…/gi;

/** "Blood Urea   Not done   15 - 45" */
const notDone = /^(?!.*\d *[a-z%]+\/).*\bnot (?:done|performed|tested|applicable|required)\b.*$/gim;

/** "Gentamicin   <= 8   S" tells what stops a germ, and nothing of the patient's blood. */
const ofGerms =
  /^.*\s(?:(?:[<>≤≥]=?\s?)?\d[\d./]*\s+(?:[SIR]|sensitive|resistant|intermediate|susceptible)|(?:[SIR]|sensitive|resistant|intermediate|susceptible)\s+(?:[<>≤≥]=?\s?)?\d[\d./]*)\s*$/gim;

/** "PSA Free   0.62 ng/mL": what was measured, where the paper says of no limits. */
function withoutRange(line: string, name: string) {
  const [, before, said = ""] = line
    .replace(/\s+/g, " ")
    .split(new RegExp(`^(.*?${name.replace(/\W/g, ".")})`, "i"));
  const [, value] = /^[\s:=-]*([<>]? ?\d[\d.,]*(?: ?[a-zµ%][^\s]*)?)\s*$/i.exec(said) ?? [];
  return before && value && !isMarked.test(line) ? `${name} ${value}` : undefined;
}

/** A report without what looks like results and is none. */
const cleaned = (report: string) =>
  withTicks(
    withoutSigns(
      report
        .replace(notDone, "")
        .replace(ofGerms, "")
        .replace(frame, " $1 ")
        .replace(/\blg(?=[GMAE]\b)/g, "Ig"),
    ),
  );

/** Every value of a report, each test once, in the order of the report, and what gave none; none for a newborn. */
export function readReport(report: string, patient: Partial<Person> = {}) {
  const person = personOf(report, patient);
  const found = new Map<string, LabReading>();
  const named: ReturnType<typeof namedIn>[] = [];
  const alone: { line: string; tests: (typeof named)[number] }[] = [];
  const isPhoto = isDoubtful(report);
  const done = cleaned(report);
  const marked = new Set<string>();
  const unjudged = new Set<string>();
  let read = "";
  const hasUnits = unitsIn(report).length > 2;
  const lines = person.age < fourWeeks || isExample(report) ? [] : linesOf(withoutMarks(done));
  for (const [at, line] of lines.entries()) {
    const said = isPhoto
      ? readPhotographed(line, person)
      : (readKnown(line, person) ?? readOther(line, person, lines[at + 1]));
    const one = said && hasUnits ? doubtedLimit(said, line, person) : said;
    const before = one && found.get(one.id);
    // Of two results, as of two samples or two dengue tests, the graver one counts.
    const isSurer = before?.level === "misread" && !isOpenQuestion(before.todo) && one?.level !== "misread";
    if (one && (!before || isSurer || rank(one) < rank(before))) found.set(one.id, one);
    if (one) {
      if (isMarked.test(line)) marked.add(one.id);
      read += `${plain(line)}\n`;
      continue;
    }
    const tests = namedIn(line);
    const [{ id, name } = { id: "", name: "" }] = tests;
    const measured = !isPhoto && name && !id && withoutRange(line, name);
    if (measured) {
      unjudged.add(measured);
      continue;
    }
    // On a photo, a name that nobody knows is mostly one that was not seen well.
    const isKnown = tests.some(({ id }) => id) || nameLength(line) > 0 || isWanted.test(line);
    const isHidden = isPhoto && !isKnown && (found.size || unitsIn(line).length);
    if (hasFigure(line)) named.push(isHidden && canBeRow(line) ? unclear : tests);
    else alone.push({ line, tests });
  }
  if (isPhoto && marked.size)
    for (const [id, one] of found) if (!marked.has(id)) found.set(id, doubtedUnmarked(one));
  if (found.size) alone.push(...namesIn(done));
  // "Erythrocyte" above "Sedimentation Rate" is no test.
  const open = alone.filter(({ line }) => !read.includes(plain(line)));
  if (!isAllRead(report) || named.some((tests) => tests.length))
    named.push(...open.map(({ tests }) => tests));
  // "Sugar" can head those of any hour.
  const isFound = ({ id, name }: Pick<LabValue, "id" | "name">) =>
    found.has(id) ||
    (!id && [...found.values()].some(({ test_name }) => plain(test_name).includes(plain(name)))) ||
    (id === "glucoseRandom" && [...found.keys()].some((other) => /^(?:glucose|hba1c)/.test(other)));
  const missed = named.flatMap((tests) => (tests.some(isFound) ? [] : (tests[0]?.name ?? [])));
  const hidden = missed.filter((name) => name === unclear[0]!.name).length;
  const unread = [...new Set(missed)].map((name) =>
    hidden > 1 && name === unclear[0]!.name ? `${hidden} tests whose names are hard to see` : name,
  );
  return { values: [...found.values()], unread, unjudged: [...unjudged] };
}

export const readLabValues = (report: string, patient?: Partial<Person>) =>
  readReport(report, patient).values;
