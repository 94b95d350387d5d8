import { isOpenQuestion } from "@/domain/records";
import { GAP, UNREAD } from "../../papers/layout";
import { allergensIn } from "./allergens";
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
  withArrows,
  withoutMarks,
  withPoint,
} from "./camera";
import { cleaned, ofBody, ofMethod } from "./clean";
import {
  cannotWait,
  fourWeeks,
  isNormal,
  isOutside,
  isUnsure,
  type LabReading,
  normalFor,
  type Person,
  rank,
  see,
} from "./judge";
import { printedRange } from "./limits";
import { reading, readNumber } from "./number";
import { isSize, isWanted, ofMedicine, otherRow, readOther, withoutRange } from "./others";
import { personOf, tellsOfPerson } from "./person";
import { risksIn } from "./risks";
import { linesOf, nameAlone, withSpecimen } from "./rows";
import { cellsOf } from "./table";
import { any, LAB_VALUES, type LabValue, type Unit } from "./values";
import {
  digits,
  findName,
  hasFigure,
  isAnother,
  isSame,
  nameLength,
  ofThePaper,
  plain,
  ranges,
  resultInWords,
  sentence,
  toNumber,
  unitBehind,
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

/** Behind a number that is a dose or an age: "Pt 45 yrs". */
const noResult =
  /^\s*(?:m[cg]g?|g(?! ?(?:[/%]|dl))|iu|units?(?!\s*:)|ml|tab\w*|cap\w*|od|bd|y(?:ea)?rs?|years?|(?:month|week|day|wk|mth)s?|mahin\w*|din|haft\w*)\b|^\s?\/\s?[mf]\b/i;

/** Results in figures: "11.2", "<0.01", and under the microscope "2-4". */
const resultInFigures = new RegExp(
  String.raw`(?<![a-z\d.])(?<sign>[<>]?)\s?(?<first>${digits})(?:\s?(?:-|–|to)\s?(?<last>${digits}))?(?![a-z\d]|[.,]\d|\s?\+)`,
  "i",
);

/** "PSA, Total   <0.02   0 - 4": with a range behind it, the first is a result. */
const isBelowLimit = /^[^\d<>]*[<>]\s?\d[\d.,]*\s(?!.*[a-z]{4}).*\d/i;

/** Words that lead to the range of a result, as "normal 12 to 15" does. */
const leadsToRange =
  /^(?:normal|ref|range|biolog|healthy|ideal|desir|men|women|male|female|adult|child|should|less|more|up|below|above|under|over|limit)/i;

/** How far the range of a result can reach: in "Sodium 118, earlier 110 to 120" no further than the comma. */
function ownRange(after: string, isRow: boolean) {
  const next = [
    ...after.matchAll(/[.;,]\s+(?=([a-z]{3,}))|\s(?=(?:earlier|previous|last|was|day)\b)/gi),
  ].find(([, word = ""]) => !leadsToRange.test(word));
  return isRow || !next ? after.length : next.index;
}

/** "< 20 deficient   14.2": what such a range is called is no part of a name. */
const ofStage = /\b(?:(?:in)?sufficien\w*|deficien\w*|desirable|\w*diabet\w*|if)\b/gi;

function readKnown(line: string, person: Person): LabReading | undefined {
  const found = findName(line);
  if (!found) return;
  const { name, tests } = found;
  let rest = found.rest.replace(/^ ?[+%](?=[\s:=-]*\d)|^[\s:=-]*(?:is|are|was|were)\b/i, " ");
  const printedUnits = unitsIn(rest);
  // "(HPLC)" or "(g/dL)" belongs to the name as long as a result follows.
  const bracket = /^((?:[^\d(<>]|(?<=[a-z])\d)*)\(([^)]*)\)(?=.*(?:\d|[a-z]{3}|\+))/i;
  let brackets = "";
  // "Positive (48 mg/L)" is a result.
  // So is "(+)".
  const isName = (part: RegExpExecArray | null) =>
    part && !/^ ?\d? ?\++ ?$/.test(part[2]!) && !(unitsIn(part[2]!).length && hasFigure(part[2]!));
  for (let part = bracket.exec(rest); part && isName(part); part = bracket.exec(rest)) {
    brackets += ` ${part[2]}`;
    rest = rest.replace(bracket, "$1 ");
  }
  // "Creatinine: 30/12" is asked for on that day.
  if (isDayAlone.test(rest) && !tests.some(({ unit }) => unit === "/hpf")) return;
  const text = withoutUnits(rest);
  // Some labs print the range before the result.
  const bare = withoutRanges(text);

  // "<0.01" and "2-4" are results only right behind the name; elsewhere they are the limits of one that was not read.
  const alone = resultInFigures.exec(bare);
  // "TSH <0.02   HR 118": the second has a name of its own.
  const isOfOther =
    !!alone &&
    /^[\s:=-]*[<>]\s?\d/.test(text) &&
    !isSame(bare.slice(0, alone.index).replace(ofStage, " "), "", "", tests);
  const figures =
    (isOfOther ? null : alone) ??
    (/^[\s:='"-]*[<>]?\s?\d/.test(rest) || isBelowLimit.test(text) ? resultInFigures.exec(text) : null);
  const words = resultInWords.exec(text);
  const start = Math.min(figures?.index ?? any, words?.index ?? any);
  const hasRangeBefore = text.slice(0, start).search(ranges) >= 0;
  const between = bare.slice(0, start).replace(hasRangeBefore ? ofStage : /$^/, " ");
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
    const [said] =
      /\b(?:neg|pos)(?:ative|itive)?\b|\b(?:non[- ]?)?reactive\b|\bnot (?:seen|detected|found)\b/i.exec(
        text,
      ) ?? [];
    if (!said || !test?.high) return;
    const verdict = /^n/i.test(said) ? isNormal(test) : isOutside(test, "high", person);
    return reading(test, said, "", "Negative", verdict);
  }

  const { sign, first, last } = figures.groups!;
  const end = figures.index + figures[0].length;
  // "Dengue NS1 antigen   18.2   Index   < 0.9"
  const limit = seen && !counted.length ? printedRange(text.slice(end), person)?.range : undefined;
  if (seen && limit && !limit[0] && limit[1] < any) {
    const verdict = toNumber(first!) <= limit[1] ? isNormal(seen) : isOutside(seen, "high", person);
    return reading(seen, figures[0], "", "Negative", verdict);
  }
  const after = text.slice(end, end + ownRange(text.slice(end), / {2}/.test(line.trim())));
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
  // "Hb 7.8. F-75 feeds started"
  const others = (row.match(new RegExp(`(?<![\\w.,]|[a-z]-)${digits}`, "gi")) ?? []).filter(
    (number) => !isAgain(number),
  );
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

const isDayAlone = /^[\s:=–-]*(?:0?[1-9]|[12]\d|3[01])\/(?:0?[1-9]|1[0-2])(?:[\s.;,]*$|[.;,]\s)/;

/** Several results for one test, of which nobody can say which counts. */
function oneOf(readings: readonly LabReading[]): LabReading {
  const gravest = readings.reduce((a, b) => (rank(b) < rank(a) ? b : a));
  const mildest = readings.reduce((a, b) => (rank(b) > rank(a) ? b : a));
  // Of 7.2 and 6.4, either is dangerous.
  if (cannotWait(mildest) && readings.every(({ level }) => level === "critical"))
    return { ...mildest, value: readings.map(({ value }) => value).join(" / ") };
  const verdict = isUnsure(
    gravest,
    `is ${gravest.value} your newest result`,
    "There are several numbers for it.",
  );
  return { ...gravest, ...verdict, value: readings.map(({ value }) => value).join(" / "), soon: undefined };
}

/** "Serum Osmolality  310  H", "Lithium  2.4 mmol/L": a name and a number with a unit, a mark or a range. */
const unknownRow = new RegExp(
  String.raw`^\s*(?:\d{1,3}[.)]?\s+)?(?<name>[a-z][^…§]{1,60}?)(?:\s*[:=]\s*|\s+)(?:[hl*]+\s+)?(?:[<>]\s?)?${digits}(?:\s*§|\s+(?:h|l|high|low|\*+|abnormal|critical|toxic)(?=\s|$)|\s.*¦)`,
  "i",
);

/** "Cut-off 1.0 IU/mL", "Control 12 sec" */
const isNoTest =
  /^(?:control|group|category|stage|grade|interpretation)\b|\b(?:cut.?off|control|sensitivity|detection|deficien\w*|toxic|critical|therapeutic|limits?|target|goal|above|below|range|level of|up to|less|more|[a-z]{5}\.)\W*$|\b(?:linear\w*|measur\w+|reportable|analytical) range\b/i;

/** "Tacrolimus level: 17.6" names a test, whether anybody knows it or not. */
const levelAlone =
  /^\W*([a-z][\w .-]{1,30}? levels?)[\s:=-]+[<>]? ?\d[\d.,]*(?: ?[a-zµ%]+(?: ?\/ ?[a-z]+)?)?\W*$/i;

const unclear = [{ id: "", name: "a test whose name is hard to see" }];

/** "HBsAg   Rcactivc": where only words can tell, a word that nobody knows is a result all the same. */
function hasStrangeWord(rest: string, tests: readonly LabValue[]) {
  const [, word = ""] =
    /^[\s:=-]*(?:\([^)]*\)[\s:=-]*)?(?<=\s{2}|[:=-]\s*)([a-z]{4,}(?: [a-z]+){0,2})\W*$/i.exec(rest) ?? [];
  return (
    !!word &&
    tests.length > 0 &&
    tests.every(({ normal }) => normal === "absent") &&
    !ofMethod.test(word) &&
    !ofNoResult.test(word)
  );
}
const ofNoResult =
  /^(?:serum|plasma|blood|edta|urine|stool|swab|sputum|whole|rapid|card|kit|ict?|strip|test|tests|screen\w*|antigen|antibod\w*|method|sample|pending|awaited|sent|done|advised|to |follow|repeat|report|result|status|unit|range|normal)\b/i;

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
  const isResult =
    /\d/.test(rest) || (words && !words.groups?.absent) || nameAlone(line) || hasStrangeWord(rest, known);
  if (name && (name.length > 2 || !rest.trim()) && isResult && !isAnother(rest) && !sentence.test(line))
    return tests;
  const [, level] = levelAlone.exec(line) ?? [];
  if (level && !name) return [{ id: "", name: level }];
  const bare = withoutUnits(line, "§");
  const hasRange = bare.search(ranges) >= 0;
  const row = ofMedicine.test(line)
    ? undefined
    : (otherRow(line) ?? unknownRow.exec(withoutRanges(bare) + (hasRange ? " ¦" : ""))?.groups);
  return row &&
    !isSize.test(line) &&
    !ofBody.test(line) &&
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
  withSpecimen(report.slice(0, 300_000))
    .split("\n")
    .flatMap((row) => cellsOf(row.replace(GAP, "")).map(({ text, to }) => ({ text, behind: row.slice(to) })))
    // "Hormone (TSH)" may be the end of a name.
    .flatMap(({ text, behind }) =>
      [text, /\(([^)]{2,})\)$/.exec(text)?.[1]].flatMap((name) => (name ? { text: name, behind } : [])),
    )
    .flatMap(({ text, behind }) => {
      const line = text.replace(/[\s.:=-]+$/, "");
      // "ANC" alone is a visit in pregnancy.
      const tests = nameAlone(line) && !/^anc$/i.test(line) ? findName(line)?.tests : undefined;
      return tests && (!tests.length || tests.some(({ normal }) => normal !== "absent"))
        ? [{ line, tests: tests.length ? tests : [{ id: "", name: line }], isFilled: hasFigure(behind) }]
        : [];
    });

/** A bare number that is the end of a normal range may be no more than that: "Ferritin   30" among results with units. */
function doubtedLimit(read: LabReading, line: string, person: Person): LabReading {
  const test = LAB_VALUES.find(({ id }) => id === read.id);
  // "Basophils 00" is what most people have.
  const isLimit =
    test &&
    test.normal !== "absent" &&
    Number(read.value) !== 0 &&
    normalFor(test, person).includes(Number(read.value));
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

/** Of a newborn, only what its own limits say counts, and what holds for life: a number that may be misread is asked about. */
const isDangerous = ({ id, level, todo }: LabReading) =>
  (id === "g6pd" && level !== "normal") ||
  (LAB_VALUES.some((test) => test.id === id && test.newborn) &&
    (level === "critical" || (level === "misread" && todo.includes(see.now))));

/** "Bicarbonate   24   pending": that number is from an earlier day. */
const isAwaited = / {2}\d[\d.,]* +(?:pending|awaited|to follow)\b/i;

const isEmpty = (line: string) =>
  /^\s*[^\d\s]+(?: [^\d\s]+)* {2,}[-–—]{1,4}(?: {2,}|\s*$)/.test(line) &&
  !hasFigure(line) &&
  !resultInWords.test(line);

/** Many a hospital has a "Dialysis Centre", and notes say "not valid on dialysis". */
const isOfDialysis =
  /\b(?:pre[- ]?hd|post[- ]?(?:hd|dialysis))\b|\bpre[- ]?dialysis\W+(?:k|na|urea|bun|creat\w*|weight|wt|bp)\b|\bdialysis (?:session|chart|card)\b|^(?!.*\b(?:not?|if|or|may|valid|patients|people|those|need\w*|plan\w*|advis\w*|start\w*|refus\w*|go|put|before)\b).*\bon (?:m?hd|dialysis)\b/im;

/** Whoever is dialysed always has much waste in the blood, and their doctors know of it. */
const onDialysis = (read: LabReading): LabReading =>
  /^(?:creatinine|urea|bun|egfr)$/.test(read.id) && read.soon
    ? { ...read, level: "abnormal", soon: "at your next visit" }
    : read;

/** Every value of a report, each test once, in the order of the report, and what gave none; of a newborn's, the dangerous. */
export function readReport(
  report: string,
  patient: Partial<Person> = {},
): { values: LabReading[]; unread: string[]; unjudged: string[] } {
  const person = personOf(report, patient);
  const found = new Map<string, LabReading>();
  const named: ReturnType<typeof namedIn>[] = [];
  const alone: { line: string; tests: (typeof named)[number]; isFilled?: boolean }[] = [];
  const isPhoto = isDoubtful(report);
  const done = cleaned(isPhoto ? withArrows(report) : report);
  const marked = new Set<string>();
  const unjudged = new Set<string>();
  /** The names whose results were read. */
  let read = "";
  const hasUnits = unitsIn(report).length > 2;
  const isDialysed = isOfDialysis.test(report);
  const rows = isExample(report) ? [] : withoutMarks(done).split("\n");
  const allergens = allergensIn(rows, person);
  const told = risksIn(rows, person).map((risk, at) => risk ?? allergens[at]);
  for (const one of told) if (one && one !== "note") found.set(one.id, one);
  const others = rows.map((row, at) => (told[at] ? "" : row)).join("\n");
  const lines = linesOf(others);
  for (const [at, line] of lines.entries()) {
    const readRow = isPhoto
      ? readPhotographed
      : (row: string, whose: Person) => readKnown(row, whose) ?? readOther(row, whose, lines[at + 1]);
    const said = isAwaited.test(line) ? undefined : readRow(line, person);
    const judged = said && hasUnits ? doubtedLimit(said, line, person) : said;
    const one = judged && isDialysed ? onDialysis(judged) : judged;
    const before = one && found.get(one.id);
    // Of two results, as of two samples or two dengue tests, the graver one counts.
    const isSurer = before?.level === "misread" && !isOpenQuestion(before.todo) && one?.level !== "misread";
    if (one && (!before || isSurer || rank(one) < rank(before))) found.set(one.id, one);
    if (one) {
      if (isMarked.test(line)) marked.add(one.id);
      read += `${plain(line.replace(/\s[<>]?\d.*/, ""))}\n`;
      continue;
    }
    // "Lactate   -   mmol/L   0.5 - 2.0" was not measured.
    if (isEmpty(line)) {
      read += `${plain(line.replace(/\s{2,}.*/, ""))}\n`;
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
    const isHidden = isPhoto && !isKnown && !ofBody.test(line) && (found.size || unitsIn(line).length);
    if (hasFigure(line)) named.push(isHidden && canBeRow(line) ? unclear : tests);
    else alone.push({ line, tests });
  }
  // Whoever is expecting has other ranges, and this may be the first paper that tells it.
  const hcg = found.get("hcg");
  const isExpecting = hcg?.level === "abnormal" && toNumber(hcg.value.replace(/[<>\s]/g, "")) > 100;
  if (isExpecting && !person.pregnant && personOf(report, { ...patient, pregnant: true }).pregnant)
    return readReport(report, { ...patient, pregnant: true });
  if (person.age < fourWeeks)
    return { values: [...found.values()].filter(isDangerous), unread: [], unjudged: [] };
  if (isPhoto && marked.size)
    for (const [id, one] of found) if (!marked.has(id)) found.set(id, doubtedUnmarked(one));
  if (found.size) alone.push(...namesIn(others));
  // "Erythrocyte" above "Sedimentation Rate" is no test.
  const open = alone.filter(({ line }) => !read.includes(plain(line)));
  // A form leaves some rows empty.
  const isOpen = !isAllRead(report) || named.some((tests) => tests.length);
  named.push(...open.flatMap(({ tests, isFilled }) => (isOpen || isFilled ? [tests] : [])));
  // "Sugar" can head those of any hour.
  const isFound = ({ id, name }: Pick<LabValue, "id" | "name">) =>
    found.has(id) ||
    // That heads the albumin and its ratio.
    ((/\bmicro-?albumin/i.test(name) || id === "urineProtein") && found.has("urineAlbumin")) ||
    (!id && [...found.values()].some(({ test_name }) => plain(test_name).includes(plain(name)))) ||
    (id === "glucoseRandom" && [...found.keys()].some((other) => /^(?:glucose|hba1c)/.test(other)));
  const isTold = (name: string) => [...unjudged].some((said) => said.startsWith(name));
  const missed = named.flatMap((tests) =>
    tests.some((test) => isFound(test) || isTold(test.name)) ? [] : (tests[0]?.name ?? []),
  );
  const hidden = missed.filter((name) => name === unclear[0]!.name).length;
  const unread = [...new Set(missed)].map((name) =>
    hidden > 1 && name === unclear[0]!.name ? `${hidden} tests whose names are hard to see` : name,
  );
  // From that, the ratio was reckoned.
  const isOfRatio = (said: string) =>
    /^(?:urine (?:creatinine|albumin)|creatinine, urine|micro-?albumin)\b/i.test(said) &&
    found.has("urineAlbumin");
  return {
    values: [...found.values()],
    unread,
    unjudged: [...unjudged].filter(
      (said) =>
        !isOfRatio(said) &&
        ![...found.values()].some(({ test_name }) => plain(said).startsWith(plain(test_name))),
    ),
  };
}

export const readLabValues = (report: string, patient?: Partial<Person>) =>
  readReport(report, patient).values;
