import { GAP, MISSED, PHOTO, UNREAD } from "../../papers/layout";
import { readPerson } from "../labReports/person";
import { type Cell, cellsOf, nearest, wordsOf } from "../labReports/table";
import { datesIn, months } from "../papers/dates";
import { ofVitals, saysWhere } from "../papers/places";
import { namesDay } from "./course";
import {
  type Column,
  columnOf,
  columnsIn,
  countsBeside,
  endsOf,
  goesOnInHead,
  holdsOf,
  inOrder,
  inWords,
  isCount,
  isDone,
  isLength,
  isNone,
  isNote,
  isStopped,
  ofNow,
  reachingOver,
  saysStopped,
  timeIn,
  upTo,
  withoutLines,
} from "./doseTable";
import {
  AS_WRITTEN,
  begins,
  beginsColumn,
  byWeekday,
  eachKnown,
  FORMS,
  firstIn,
  goesOn,
  groupIn,
  hasTimes,
  holdsInsulin,
  isForeignForm,
  isGeneric,
  isMedicineLine,
  isReview,
  isSide,
  lead,
  NOTE,
  namesMedicine,
  otherName,
  ROW,
  timeHead,
  withForm,
  withProduct,
  withStrength,
  withUnit,
} from "./entries";
import { findMedicines } from "./find";
import { doseOf, inPlainWords, isTicked, lasting, startsWithDose, UNIT, WEEKDAY } from "./howOften";
import { inEnglish, withPlainFigures } from "./languages";
import { type Legend, legendOf, withMeanings } from "./legend";
import { withLetters, withoutSlips } from "./slips";
import { isOrdinary, UNSURE } from "./words";

/** A line of its own between two pages: each has its own scale. */
export const NEXT_PAGE = "\f\f";

/** Begins what was put together of a list of what was taken until now: it is told, and asks for nothing. */
export const FORMER = "◦ ";

/** Whether all medicines that a text names are in another too. */
function isWithin(text: string, other: string) {
  const known = findMedicines(other);
  const named = findMedicines(text);
  return named.length > 0 && named.every((medicine) => known.includes(medicine));
}

/** "Iron, folic acid, zinc" below "Livogen Z", or alone in its line below a brand that nobody knows */
const tellsContents = (text: string, above: string, isAlone: boolean) =>
  (isAlone || findMedicines(above).length > 0 || begins(above) || withStrength.test(above)) &&
  !isGeneric(above) &&
  !begins(text) &&
  !/[-–] ?\d|\d ?(?:tab|cap)/i.test(text) &&
  text.split(/[,+&]|\band\b/).every(
    (part) =>
      isGeneric(part) ||
      !findMedicines(part).length ||
      // "Clavulanic acid" is only the second of "Amoxicillin and clavulanic acid".
      (/^\s*[a-z]{4}/i.test(part) &&
        findMedicines(part).every(({ name }) =>
          name.toLowerCase().includes(` ${/[a-z]+/i.exec(part)![0].toLowerCase()}`),
        )),
  );

/** "Ambroxol 30mg + Guaifenesin 50mg" below a name can be wider than its column. */
const isWide = ({ text, from, to }: Cell, columns: readonly Column[]) => {
  const at = columns.findIndex(({ holds }) => holds === "name");
  const next = columns[at + 1];
  return (
    at >= 0 &&
    !!next &&
    from < next.from - 3 &&
    to > next.from &&
    /\d ?m[cg]g?\b.*\+|,/i.test(text) &&
    isGeneric(text) &&
    tellsContents(text, "", true)
  );
};

const strengthBeforeForm = new RegExp(`(?<=[a-z] \\d[\\d./]*) (?=(?:${FORMS})$)`, "i");

const beforeForm = new RegExp(`(?<=[a-z]{3}.*)(?= (?:${FORMS})\\b)|$`, "i");

const isNeeded = (text: string) => doseOf(text).rhythm.frequency === "as_needed";

const isAsBefore = /^\W*(?:same|yes|continued?|unchanged|no change|as before)\W*$/i;

/** A row that is over, as one sentence: "Paracetamol allowed" beside "Voveran   STOP" is no line of its own. */
const withStop = (row: string) =>
  /\bstop(?:ped)?\W*$/i.test(row)
    ? row
    : `${row.replace(/(?<=\p{L}{2})(?<!\b(?:[Tt]ab|TAB|[Cc]ap|CAP|[Ii]nj|INJ|[Ss]yp|SYP))\. +(?=\p{Lu})/gu, ", ")} - STOP`;

/** "Week 1", "2nd week", "Week 5-6" */
const ofWeek =
  /^\W*(?:(?:week|wk)s? ?\d(?: ?(?:-|to|,|&|and) ?\d)?|\d(?:st|nd|rd|th)(?: ?(?:-|to|,|&|and) ?\d(?:st|nd|rd|th))? (?:week|wk))\W*$/i;

/** "29/12/2026", "29 Dec" */
const isDay = new RegExp(`^[^a-z]*\\d[^a-z]*(?:(?:${months})[a-z]*[^a-z]*)?$`, "i");

/** How many days there are from "18/05" to "22/05", without a year. */
function daysFrom(start: string, end: string) {
  const [from, to] = [start, end].map((day) =>
    Date.parse(datesIn(`${day.trim().replace(/(?<=\d)$/, "/")}2025`)[0] ?? ""),
  );
  const days = (to! - from!) / 86_400_000 + 1;
  return days > 0 ? days : days + 365;
}

interface Row {
  texts: Map<Column, string>;
  name: string;
  /** Whether its times of day head none of its cells, since a sentence stands below them: "3 ml   only if she vomits" */
  isSaid: boolean;
  /** What a sentence below its name tells. */
  remarks: string[];
}

const withUnits = new RegExp(`^\\d+ ?${UNIT}\\b (?:at|before|after|with|if)\\b`, "i");

const withWords = new RegExp(`^[½\\d](?: ?${UNIT}\\b)? (?!${UNIT}\\b)[a-z]{3}`, "i");

/** "NEW" below "Morning" */
const isChanged = /^\W*(?:new|added|changed|increased|reduced|started|(?:to )?continued?)\W*$/i;

/** "Add boiled water up to the mark, keep it in the fridge" below a name is no part of it. */
const isRemark = (text: string) =>
  !/^\s*\(/.test(text) &&
  !findMedicines(text).length &&
  (/[a-z]/i.test(text)
    ? /(?:[a-z]+[\s,]+){4}/i.test(text) &&
      /\b(?:the|your|it|up|in|after|before|not|with|till?|until|to|on)\b/.test(text)
    : text.trim().split(/\s+/).length > 3);

/** "Loose motions: stop", and neither "after food" nor "10 units" */
const saysMore = (text: string) =>
  /^\W*[a-z]{3}/i.test(text) && /[a-z]\W.*[a-z]{3}/i.test(text) && !(goesOn(text) && !isPhrase(text));

/** "Only if she vomits", and not "1 tab after food" */
const isPhrase = (text: string) => /^\W*[a-z]/i.test(text) && (text.match(/[a-z]{2,}/gi) ?? []).length > 2;

/**
 * Amounts that stand apart below one time of day are no single dose: where there are as many as times, each has its own,
 * and else nobody knows.
 */
function eachBelowItsTime(cells: readonly Cell[], columns: readonly Column[]) {
  const times = columns.filter(({ when }) => when);
  const amounts = cells.filter(
    (cell) =>
      ((/^[\d½¼¾✓]/.test(cell.text) && !isLength.test(cell.text)) || isNone(cell.text)) &&
      columnOf(cell, columns).when,
  );
  if (new Set(amounts.map((cell) => columnOf(cell, columns))).size === amounts.length) return cells;
  const isTick = ({ text }: Cell) => /^[✓✔√]/.test(text);
  const names = columns.find(({ holds }) => holds === "name");
  // Beside a tick, "2 puffs" is how much each time.
  if (names && amounts.some(isTick) && !amounts.every(isTick))
    return cells.map((cell) =>
      amounts.includes(cell) && !isTick(cell) ? { ...cell, from: names.from, to: names.to } : cell,
    );
  return cells.map((cell) => {
    const at = amounts.indexOf(cell);
    if (at < 0) return cell;
    if (amounts.length !== times.length) return { ...cell, text: `${UNSURE} ${cell.text}` };
    const { from, to } = times[at]!;
    return { ...cell, from, to };
  });
}

/** "SOS   vomiting" below two times of day is one cell. */
const withNeed = (cells: readonly Cell[], columns: readonly Column[]) =>
  cells.reduce<Cell[]>((all, cell) => {
    const above = all.at(-1);
    const isNeed =
      /^\W*(?:sos|prn)\W*$/i.test(above?.text ?? "") &&
      /^\W*[a-z]{3}/i.test(cell.text) &&
      !!columnOf(cell, columns).when;
    if (above && isNeed) all[all.length - 1] = { ...above, text: `${above.text} ${cell.text}` };
    else all.push(cell);
    return all;
  }, []);

/** What stands in each column of some lines, and the medicine's name among it. */
function rowOf(lines: readonly string[], columns: readonly Column[]): Row {
  const times = columns.filter(({ when }) => when);
  const names = columns.find(({ holds }) => holds === "name");
  const texts = new Map<Column, string>();
  const starts = new Map<number, Column>();
  const remarks: string[] = [];
  let isPhraseAlone = false;
  for (const [at, line] of lines.entries()) {
    const isCounted = at > 0 && times.some((column) => texts.has(column));
    const parts = inOrder(withNeed(cellsOf(line), columns), columns).flatMap((cell, _, row) => {
      // "Pulse < 55: skip" below "1   -   1" is said of the medicine, and of none of its times.
      if (isCounted && columnOf(cell, columns).when && saysMore(cell.text)) {
        remarks.push(cell.text);
        return [];
      }
      if (isWide(cell, columns)) return { ...cell, to: cell.from + 3 };
      if (isChanged.test(cell.text) && columnOf(cell, columns).when) return [];
      // "12 units at 10 PM" begins below "Night", and reaches below "Food".
      if (withUnits.test(cell.text) && times.some(({ from }) => Math.abs(from - cell.from) < 2))
        return { ...cell, to: cell.from + 1 };
      // "If fever" can be as wide, and so can "morning and night, 5 days".
      const isWhole =
        isNeeded(cell.text) ||
        (cell.from >= (names?.to ?? 0) &&
          (isPhrase(cell.text) || (/[a-z]{3}/i.test(cell.text) && hasTimes(cell.text))));
      const isAcross =
        times.filter(({ from, to }) => from < cell.to && to > cell.from).length > 1 && !isWhole;
      // "1 after lunch" stands where it begins, and "1 0 1" are three.
      if (isAcross && withWords.test(cell.text)) return { ...cell, to: cell.from + 1 };
      return isAcross ? wordsOf(cell) : reachingOver(cell, columns, row);
    });
    const isAlone = parts.length === 1 && texts.size > 1;
    for (const part of eachBelowItsTime(parts, columns)) {
      // What begins where a sentence does goes on with it.
      const column = (parts.length === 1 && starts.get(part.from)) || columnOf(part, columns);
      starts.set(part.from, column);
      const above = texts.get(column) ?? "";
      if (parts.length === 1 && column.holds === "name" && above && isRemark(part.text)) {
        remarks.push(part.text);
        continue;
      }
      isPhraseAlone ||= !!column.when && !above && isPhrase(part.text) && !isDone.test(part.text);
      // What is in a medicine may stand below its name, and so may another one.
      const isBelow = column.holds === "name" && above && findMedicines(part.text).length > 0;
      const isWithin = isBelow && !part.text.startsWith("(") && tellsContents(part.text, above, isAlone);
      const text = isWithin ? `(${part.text})` : part.text;
      texts.set(
        column,
        `${above}${isBelow && /\p{L}/u.test(above) && text === part.text && !text.startsWith("(") ? "," : ""} ${text}`.trim(),
      );
    }
  }
  const [, name = ""] = [...texts].find(([{ holds }]) => holds === "name") ?? [];
  const [told = "", ...others] = times.flatMap((column) => texts.get(column) ?? []);
  const isSaid =
    isPhraseAlone || (!others.length && /[a-z]{3}/i.test(told) && (isNeeded(told) || hasTimes(told)));
  return { texts, name: withoutLines(name), isSaid, remarks };
}

const firstWord = (name: string) => /^[a-z]+/i.exec(name.replace(lead, ""))?.[0].toLowerCase();

/** Whether a line is a row of its own, and not one that goes on in the cells of the row above it. */
function isAnother(line: Row, above: Row, hasGaps: boolean) {
  const [first = ""] = line.texts.values();
  // "(Moxifloxacin)" below "Vigamox" is in it, whatever else stands beside it.
  if (/^\([^)]*\)$/.test(line.name)) return false;
  // A name that stands too close to what is left of it: "Continuation phase  3-FDC   3   once daily"
  const cells = [...above.texts.keys()].filter(({ holds }) => holds !== "name");
  const isFull = cells.length > 0 && cells.every((column) => line.texts.has(column));
  // "½   -   -   5 days" below "1   -   -   5 days" names none.
  if (!line.name && above.name && line.texts.size > 2 && isFull && /[a-z]{4}/i.test(first)) return true;
  // "Pantoprazole 40   1   before food" left of the column of the names
  // "Nicotex gum   when there is an urge to smoke"
  if (line.isSaid && line.texts.size > 1 && /^[a-z]/i.test(line.name) && !isWithin(line.name, above.name))
    return true;
  if (!line.name || !above.name)
    return (
      (begins(first) && isMedicineLine(first)) ||
      (line.texts.size > 1 && withStrength.test(first) && firstIn(first).length > 0)
    );
  // "Brimodin   BAND KARO" ends itself, and not the one above.
  const isEnded = ([{ holds }, text]: [Column, string]) =>
    holds !== "name" && /^\W*(?:stop(?:ped)?|closed|bandh? (?:kar|rakh)\w*)\b/i.test(text);
  if (/^\W*\p{Lu}/u.test(line.name) && !isOrdinary(line.name) && [...line.texts].some(isEnded)) return true;
  // "Levipil 500" below "Levipil 250" is its next step.
  const isRepeated = line.texts.size > 1 && firstWord(line.name) === firstWord(above.name);
  const isNamed =
    begins(line.name) ||
    // "Zyxodan 2 mg   1 tablet when needed"
    (line.texts.size > 1 &&
      /^\p{Lu}[\p{L}-]{3,}(?: \p{L}+)? \d[\d.]* ?(?:m[cg]g?|ml|iu)$/u.test(line.name) &&
      !isOrdinary(firstWord(line.name) ?? "") &&
      !findMedicines(line.name).length) ||
    ((withForm.test(line.name) || withProduct.test(line.name)) && !findMedicines(line.name).length) ||
    ((findMedicines(line.name).length > 0 || withStrength.test(line.name)) &&
      (isRepeated || !isWithin(line.name, above.name)) &&
      !tellsContents(line.name, above.name, line.texts.size === 1 && above.texts.size > 1));
  // Its number, or how much of it is taken when.
  const isOwn = ([{ when, holds }, text]: [Column, string]) =>
    // "1 each" and "nostril" below it are of one cell.
    (when && !/^(?:nostrils?|eyes?|ears?|sides?|food|meals?|drops?|puffs?|sprays?)$/.test(text)) ||
    holds === "nothing" ||
    (holds === "phase" && /^\d/.test(text));
  if ([...line.texts].some(isOwn)) return true;
  // "Pred Forte 1%   6 times" below "Moxicip 0.5%   6 times" has times of its own, and "Nitrocin spray" another form.
  const saysTimes = ([column, text]: [Column, string]) =>
    column.holds !== "name" && hasTimes(text) && hasTimes(above.texts.get(column) ?? "");
  const isOther = withProduct.test(line.name) && / /.test(line.name) && line.texts.size > 1;
  const isWhole = [...above.texts.keys()].every((column) => line.texts.has(column));
  // So has "moisturising lotion (Cetaphil)   twice a day   30", in small letters and with a brand in brackets.
  if (isWhole && line.texts.size > 2 && [...line.texts].some(saysTimes)) return true;
  if (!hasGaps && /^\W*\p{Lu}/u.test(line.name) && (isOther || [...line.texts].some(saysTimes))) return true;
  // Where rows have gaps between them, a line without one is of the same row, if nothing else stands in it.
  return hasGaps ? (isNamed && line.texts.size > 1) || (isWhole && line.texts.size > 2) : isNamed || isWhole;
}

/** Whether the rows below a table's head have gaps between them: one far below it is of something else. */
const haveGaps = (below: readonly string[]) =>
  upTo(
    below.slice(0, 9),
    (line, at) => cellsOf(line).length < 2 && (!at || below[at - 1]!.endsWith(GAP)),
  ).some((line, at, all) => at + 1 < all.length && line.endsWith(GAP));

/** The lines with which the rows of a table begin that numbers them, however many lines each has. */
function numberedFrom(lines: readonly string[], first: number) {
  const starts: number[] = [];
  let number = 0;
  for (let at = first; at < Math.min(lines.length, (starts.at(-1) ?? first) + 12); at++) {
    if (lines[at] === NEXT_PAGE) break;
    const found = Number(/^\W{0,4}(\d{1,2})(?:[.)](?!\d)|\s(?! ?[ap]\.?m)|$)/i.exec(lines[at]!)?.[1]);
    const cells = cellsOf(lines[at]!);
    // Another list begins anew: "1   Tab. Ciplox 500" below "Advice at discharge"
    const isAnew =
      found === 1 && cells.length > 2 && cells[0]!.from === cellsOf(lines[starts[0]!] ?? "")[0]?.from;
    if (isAnew && number > 0) break;
    // A camera can miss one.
    const isNext = starts.length ? found > number && found < number + 3 : found > 0;
    if (isNext) {
      // A number that stands below its row parts nothing.
      if (cellsOf(lines[at]!).length < 2) return [];
      starts.push(at);
      number = found;
    } else if (at === first) break;
  }
  return starts.length > 1 ? starts : [];
}

/**
 * Whether an empty cell means that nothing is taken then: only where the paper writes nothing else for that. Cameras lose
 * faint dashes.
 */
const leavesEmpty = (columns: readonly Column[], below: readonly string[], isPhoto: boolean) =>
  !cellsOfTimes(columns, below)
    .flat()
    .some((text) => isNone(text) && !(isPhoto && /^[-–—]+$/.test(text)));

const isUnit = new RegExp(`^${UNIT}$`, "i");

const isCross = /^[x×✗✘]$/i;

/** Whether an "X" tells that something is taken then: where nothing else does so, and some cells are empty or have a dash. */
function takesCrosses(columns: readonly Column[], below: readonly string[]) {
  const rows = cellsOfTimes(columns, below);
  const times = columns.filter(({ when }) => when).length;
  // "1 tab" tells it, and "10 days" or "after food" does not.
  const tellsMore = (text: string) => /^(?:[\d½¼¾✓]|one|two|half|yes)/i.test(text) && !isLength.test(text);
  const signs = rows.flat().filter((text) => text.length < 3 || tellsMore(text));
  const isDash = (text: string) => /^[-–—]+$/.test(text);
  return (
    // What a camera could not read leaves those beside it what they are.
    signs.every((text) => isDash(text) || isCross.test(text) || text === UNREAD) &&
    signs.some((text) => isCross.test(text)) &&
    (signs.some(isDash) || rows.some((row) => row.length < times))
  );
}

/** What stands below the times of day, in each line of a table that says something there. */
const cellsOfTimes = (columns: readonly Column[], below: readonly string[]) =>
  upTo(below, (line) => line === NEXT_PAGE || endsTable(line, columns))
    .map((line) => cellsOf(line).flatMap((cell) => (columnOf(cell, columns).when ? cell.text : [])))
    .filter((row) => row.length);

/** "Low salt diet. Review after a month." */
const isSentence = (text: string) =>
  isReview.test(text) ||
  (!findMedicines(text).length &&
    !goesOn(text) &&
    // Another script than that of the names
    (/^[^a-z]*\p{L}[^a-z]* [^a-z]*$/iu.test(text) ||
      /[a-z]{3}\.(?:\s+[A-Z]|$)/.test(text) ||
      /^\W*(?:mrs?|ms|dr|smt|shri|name|date)\b|(?:[a-z]+\s+){4}/i.test(text)));

/** "Treatment advised on discharge" */
const headsPart =
  /^\W*(?:[a-z]+ (?:\/ )?){0,4}(?:rx|℞|prescription|treatment|medic(?:ines?|ations?)|drugs|investigations?|tests?|advi[cs]ed?|follow[- ]?up|diet|stop(?:ped)?|discontinued?|omit(?:ted)?|withheld|instructions?|course|history|diagnosis|procedures?|discharge|home|precautions?|exercises?|warnings?|important|reminders?|plan)\b[^\d]*$/i;

/** Behind "Insulin plan" */
const fromDay = new RegExp(`\\s(?:from|for|on|wef)\\s+\\d{1,2}[ /.-](?:\\d|${months})[^;:,]*$`, "i");

const headsOthers =
  /^\W*(?:(?:TABLETS|CAPSULES|INJECTIONS|SYRUPS|OINTMENTS)\W*$|(?:LEFT|RIGHT|BOTH) EYES?\b|(?:BABY|NEWBORN|MOTHER|HUSBAND|WIFE)\b(?! (?:ASPIRIN|TINCTURE|OIL|LOTION|SOAP|CREAM|POWDER|SHAMPOO|WASH)\b)[A-Z .'’]*$)/;

/** Whether a line stands below a table, and not in it. */
function endsTable(line: string, columns: readonly Column[]) {
  const [cell, ...others] = cellsOf(line);
  const name = columns.findIndex(({ holds }) => holds === "name");
  const next = columns[name + 1];
  // "Tab. Pan 40   1-0-1   5 days" below "Day 0   Day 3": nobody is given "5 days" on a day.
  const isOfNoDay = (other: Cell) =>
    columnOf(other, columns).holds === "phase" &&
    new RegExp(`^\\W*(?:x ?)?${lasting.source}\\W*$`, "i").test(other.text);
  // "8 am and 8 pm" below "6 am   2 pm   10 pm", where the temperature was written
  // and "1-0-1" below "4.30 am", when somebody was admitted
  const isOfOtherTime = (other: Cell) =>
    !!columnOf(other, columns).when &&
    /^(?:\d\d?(?:[.:]\d\d)? ?[ap]\.?m\b|[\d½]+(?: ?- ?[\d½]+){2,3}(?![\d-]))/i.test(other.text);
  return (
    (!!cell && others.some((other) => isOfNoDay(other) || isOfOtherTime(other))) ||
    (/^\W*\p{L}[^\d:]{1,40}:/u.test(cell?.text ?? "") && !otherName.test(line)) ||
    // "Diet   : soft", "No Aspirin or Brufen", "a) Keep it in a fridge", "G2P1 10 weeks"
    (!!cell &&
      columnOf(cell, columns).holds === "name" &&
      (others[0]?.text.startsWith(":") ||
        /^\W*(?:no|avoid|never|do not|don['’]t|total|signature|g\d ?p\d\w*)\b|^[a-d]\) /i.test(cell.text))) ||
    (!!cell &&
      !others.length &&
      (headsPart.test(inEnglish(cell.text).replace(fromDay, "")) || /^\W*\p{L}.{3,}:$/u.test(cell.text)) &&
      !findMedicines(cell.text.replace(/\binsulin (?=plan\b)/i, "")).length) ||
    // "Gross   524.20" on a bill
    (!!cell &&
      others.length > 0 &&
      others.every(({ text }) => /^[^a-z]*\d[^a-z]*$/i.test(text)) &&
      /^\W*(?:(?:sub|grand|net) ?)?(?:total|gross|disc(?:ount)?|payable|amount|round(?:ed)? ?off|[cs]?gst)\b/i.test(
        cell.text,
      )) ||
    // "Advice   Remove the dressing on 2 January" below the last row
    (!!cell &&
      others.length === 1 &&
      headsPart.test(cell.text) &&
      !namesMedicine(line) &&
      others[0]!.text.length > 15) ||
    // "Sugar" below "Inj. Lantus" heads what follows.
    (!!cell &&
      !others.length &&
      /^\W*[A-Z]/.test(cell.text) &&
      columnOf(cell, columns).holds === "name" &&
      isOrdinary(cell.text) &&
      !namesMedicine(cell.text) &&
      !goesOn(cell.text)) ||
    // "WHEN NEEDED"
    (!!cell && !others.length && /^[^a-z]*[A-Z]{3}[^a-z]*$/.test(cell.text) && isNeeded(cell.text)) ||
    // "TABLETS", "LEFT EYE - not operated"
    (!!cell && !others.length && headsOthers.test(cell.text)) ||
    (!!cell && !others.length && isForeignForm(cell.text)) ||
    // "Operated eye only"
    (!!cell && !others.length && /\b(?:eye|ear|side)s? only\W*$/i.test(cell.text)) ||
    // "LEFT EYE" heads what stands below it.
    (!!cell && !others.length && isSide(cell.text) && !/[a-z]/.test(cell.text)) ||
    // "Tab. Pyridoxine once daily" left of the names
    (!!cell && !others.length && begins(cell.text) && columnOf(cell, columns).holds !== "name") ||
    (!!cell &&
      !others.length &&
      !!next &&
      // "Night" below "1 Morning, 1" is of its cell, and "ആഹാരത്തിന് ശേഷം" of the whole row.
      (cell.from < next.from ||
        (cell.from === next.from && (!/^\W*[a-z\d]/i.test(cell.text) || !goesOn(cell.text)))) &&
      cell.to > next.from + 2 &&
      !isWide(cell, columns))
  );
}

const headsEnd = /^\W*(?:to )?(?:be )?(?:stop(?:ped)?|discontinued?|withdrawn|withheld)(?: on)?\W*$/i;

/** "✓" below "Stop", a day below "Stopped on", "N" below "Continue" */
const isEnded = ([{ text: head }, text]: [Column, string]) =>
  headsEnd.test(head)
    ? isTicked(text) || /^\W*y(?:es)?\W*$/i.test(text) || (/ed\b/i.test(head) && datesIn(text).length > 0)
    : /^\W*continued?\b/i.test(head) && /^\W*(?:no?|[x✗✘☒])\W*$/i.test(text);

/** Whether a row's medicine was taken before, and is not now. `said` is how to take it, and `own` the row as written. */
function isOver(
  texts: ReadonlyMap<Column, string>,
  columns: readonly Column[],
  said: readonly string[],
  own: string,
) {
  // "Same" beside the dose of before, or nothing, does not end it.
  const now = columns.find(({ holds }) => holds === "status");
  const isOpen = now && !isNone(texts.get(now) ?? "");
  // "HOME   Rx" is a heading.
  const atHome = columns.find(({ holds }, at) => at > 0 && holds === "home");
  const isGiven = ([{ text: head }, text]: [Column, string]) =>
    /^\W*(?:time )?(?:given|administered)\b/i.test(head) &&
    /\d[:.]\d\d|\d ?[ap]\.?m/i.test(/ by\b/i.test(head) ? own : text);
  return (
    (!atHome && [...texts].some(isGiven)) ||
    (atHome &&
      texts.size > 1 &&
      (/^\W*(?:no|nil|none|x|not\b.*)?\W*$/i.test(texts.get(atHome) ?? "") ||
        saysStopped(texts.get(atHome)!, atHome))) ||
    ([...texts.keys()].some(({ holds }) => holds === "before") &&
      !said.length &&
      !isOpen &&
      // "Tab. Nebicard 5 at 9 pm" stands whole in one cell.
      ![...texts].some(([{ holds }, text]) => holds === "name" && hasTimes(text))) ||
    // "4 times" in the first week and "stop" in the second is to be taken.
    [...texts].some(
      ([column, text]) =>
        saysStopped(text, column) &&
        // "stop" alone below "Remarks"
        (/^(?:status|note)$/.test(column.holds) || (column.holds !== "name" && said.length < 2)),
    )
  );
}

/** Heads the days on which blood is washed, or all others */
const ofDialysis = /\b(?:dialysis|hd)(?: days?)?\W*$/i;

/** What is put for the days of a row where they were reckoned: "10d" */
const ofDays = /(?<= {2})(\d+)d(?= {2}|$)/;

/** "1 0 1" in a cell of its own */
const closeCounts = /(?<=\p{L}.* {3,})[0-3½](?: [0-3½]){2}(?= {3,}|\s*$)/u;

/** "Tab. Pan 40   1   -   1   5 days" without any head, with its counts in one. */
function withCounts(written: string) {
  const line = written.replace(closeCounts, (counts) => counts.replace(/ /g, "-"));
  const counts = countsBeside(cellsOf(line));
  // In "1   1   0   1" the first may be how many, each time, unless what stands behind them was reckoned from all.
  const isOne = (at: number) => isNone(counts[at]!.text);
  const isReckoned = ofDays.test(line);
  if (!counts.length || (counts.length > 3 && !isReckoned && !isOne(0) && ![1, 2, 3].every(isOne)))
    return line;
  const [first, last] = [counts[0]!, counts.at(-1)!];
  const text = counts.map(({ text }) => (isNone(text) ? "0" : text.replace(/[✓✔●]/, "1"))).join("-");
  return line.slice(0, first.from) + text.padEnd(last.to - first.from) + line.slice(last.to);
}

/** How doctors write which eye it is for, in a column of its own. */
const EYES: readonly (readonly [letters: RegExp, eye: string])[] = [
  [/^\W*(?:r\/?e?|rt|od)\W*$/i, "right eye"],
  [/^\W*(?:l\/?e?|lt|os)\W*$/i, "left eye"],
  [/^\W*(?:b\/?e?|both|ou)\W*$/i, "both eyes"],
];

/** "E) Medicines" above a table begins a part of the paper. */
const isNumbered = /^\W*(?:[a-z]|\d{1,2}|[ivx]{1,4})[.)]\s*[a-z]{4}/i;

/** "Tablets for sugar", "Regular medicines" */
const headsMedicines =
  /^[^\d:]*\b(?:medicines?|medications?|tablets|capsules|drugs|injections|drops)\b[^\d:]*$/i;

/** "Only on dialysis days", "From 10 January", "Week 2" */
const ofTerms =
  /^\W*(?:only|not|if|when(?:ever)?|unless|once|after|before|during|from|on|till?|until|then|start|begin|to (?:be )?start\w*|hold|weeks?|days?|months?|phase|step|cycle)\b/i;

/**
 * What a line of its own within a table tells of all rows below it: "If needed", "At night", "For 5 days only", "To start after the
 * operation". Nobody is reminded below one that says anything else of when.
 */
function headOfRows(written: string) {
  const text = written.replace(/\W+$/, "");
  const group = groupIn(text);
  const isNeed = !!group && isNeeded(group.said);
  if (!group && !ofTerms.test(text)) return undefined;
  const said = isNeed ? " ; only if needed" : group?.isLength || group?.isDaily ? group.said : ` ; ${UNSURE}`;
  /** What a row tells of itself holds for it. */
  const isToldIn = (row: string) =>
    (isNeed && isNeeded(row)) ||
    (group?.isDaily && hasTimes(row)) ||
    (group?.isLength && doseOf(row).lasts.length > 0);
  return { text, said, isToldIn };
}

/** Each medicine of a table as one line, with what its columns say; all other lines as they are. */
function rowsTogether(lines: readonly string[], isPhoto: boolean, isUnsure: boolean, legend: Legend) {
  const read: string[] = [];
  let columns: Column[] = [];
  let isTable = false;
  let isHeaded = false;
  let isEmptyNone = false;
  let areCrossesTicks = false;
  let hasGaps = false;
  let hasHalves = false;
  let numbered: readonly number[] = [];
  /** Whether a table goes on without its head on a page with another scale. */
  let isShifted = false;
  /** Whether weekdays head how much it is of the medicine above them, or when a clinic is open. */
  let isOfAbove = false;
  /** When the first medicine of a table begins. */
  let firstDay: string | undefined;
  const group: string[] = [];
  /** What stands beside the row above, where the times come before the medicines: an empty cell says the same. */
  const before = new Map<Column, string>();
  /** What the last heading within the table tells of the rows below it. */
  let ofRows: ReturnType<typeof headOfRows>;
  const isBeside = ({ from, to }: Cell) =>
    columns.some((column) => column.from < to + 1 && column.to + 1 > from);
  const end = () => {
    const start = read.length;
    endRow();
    if (!ofRows) return;
    const { text: head, said, isToldIn } = ofRows;
    for (const [at, row] of read.entries()) {
      const [text = "", own = text] = row.split(AS_WRITTEN);
      if (at >= start && row.startsWith(ROW) && !isToldIn(text))
        read[at] = `${text}${said}${AS_WRITTEN}${head}: ${own.replace(/^[^\p{L}\d(]+/u, "")}`;
    }
  };
  const endRow = () => {
    const written = group.splice(0);
    const isMissed = written.some((line) => line.includes(MISSED));
    // "4   12/01" and "3   19/01" below "Pred Forte   6   05/01" are the next steps of its course.
    const [top, ...below] = written.map((line) => rowOf([line], columns));
    const isCourseBelow =
      below.length > 0 &&
      below.every(
        ({ texts, name }) =>
          !name &&
          texts.size > 1 && // "30 min before food" below "16 units" goes on about it.
          [...texts].every(
            ([column, text]) =>
              top!.texts.has(column) &&
              (isNone(text) || (/[\d½]/.test(text) && !/\b(?:before|after|with|min)\b/i.test(text))),
          ),
      );
    // "16 units   before breakfast" above "8 units   before dinner": each amount has its own time.
    const doses = [top!, ...below].map(({ texts }) =>
      [...texts].flatMap(([{ holds }, text]) => (/name|nothing/.test(holds) ? [] : text)).join(" "),
    );
    const isDoseBelow =
      new Set(doses.map(Number.parseFloat)).size > 1 &&
      doses.every((text) => /^\d/.test(text)) &&
      !!top!.name &&
      below.every(({ name }) => !name) &&
      doses.every((text) => startsWithDose.test(text) && doseOf(text).rhythm.time_slots?.length === 1);
    if (isDoseBelow) {
      const own = written.map((line) => line.trim()).join("; ");
      read.push(`${ROW}${top!.name} ; ${doses.join(", ")}${AS_WRITTEN}${own}`);
      return;
    }
    const { texts, name: headed, isSaid, remarks } = isCourseBelow ? top! : rowOf(written, columns);
    for (const [column, text] of texts) if (column.holds !== "name") texts.set(column, legend.inWords(text));
    // "CREAM CANDID B" below "Type" is a name, too, and so is "Sorbitrate 5 under the tongue if chest pain" across all.
    const isAcross = [...texts.values()].filter((text) => /[a-z]/i.test(text)).length === 1;
    const [beside, named = ""] =
      (!headed && [...texts].find(([{ when }, text]) => (!when || isAcross) && firstIn(text).length > 0)) ||
      [];
    if (beside) texts.delete(beside);
    const bareName = headed || named;
    // "500" below "Strength" belongs to the name.
    const [strong, figures = ""] =
      [...texts].find(
        ([{ text }, said]) => /^\W*(?:tablet )?str(?:ength)?\W*$/i.test(text) && /^\d[\d./]*$/.test(said),
      ) ?? [];
    if (strong) texts.delete(strong);
    // "Telma H 1 tab morning" below "Changed to" takes the place of the one beside it.
    const changed = columns.find(({ text, holds }) => holds !== "name" && ofNow.test(text));
    const other = changed && texts.get(changed);
    const isOther = !!other && (firstIn(other).length > 0 || withStrength.test(other));
    if (isOther) texts.delete(changed);
    // "Istamet tab" is "Istamet 50/1000 tab".
    const name = isOther ? other : bareName.replace(beforeForm, figures && ` ${figures}`).trim();
    // "4) Tab. Tramadol 50   1 tab, 1 hour after paracetamol": the second is no name.
    const [[first, left] = []] = texts;
    const isOfLeft =
      !!headed && first!.holds !== "name" && begins(left!) && isMedicineLine(left!) && !isMedicineLine(name);
    if (isOfLeft || (!name && texts.size > 2 && findMedicines(written[0]!).length)) {
      read.push(...written);
      return;
    }
    // What goes on in the next line of a cell stands behind it, and not behind the whole line.
    const own = isCourseBelow
      ? written.map((line) => line.trim()).join("; ")
      : written.length > 1
        ? columns
            .map((column) => texts.get(column) ?? "")
            // Nor is the number of a row how many.
            .filter((text, at) => !(columns[at]!.holds === "nothing" && /^\d{1,2}$/.test(text)))
            .concat(remarks)
            .join(" ")
            .trim()
            .replace(/^\d{1,2}[.)]? +(?=\p{Lu}\p{L}{2})(?!DAY|WEEK|TAB|CAP|DROP|PUFF)/u, "")
        : withMeanings(written[0]!, legend)
            .replace(ofDays, "x $1 days")
            .trim()
            // "4   PARACETAMOL   SOS" are no four of them.
            .replace(/^\d{1,2} {3,}(?=\p{L}{3})/u, "");
    for (const column of columns.slice(
      0,
      columns.findIndex(({ holds }) => holds === "name"),
    )) {
      const text = texts.get(column) ?? before.get(column);
      if (column === beside) continue;
      if (column.holds !== "text" || !text || !name || !goesOn(text) || isTicked(text) !== undefined)
        continue;
      texts.set(column, text);
      before.set(column, text);
    }
    // What begins with the others has begun: "18/05   22/05" is five days.
    const [start, until] = ["start", "until"].map((what) => columns.find(({ holds }) => holds === what));
    const begun = start && texts.get(start);
    const ended = (until && texts.get(until)) ?? "";
    // "34 weeks" of a pregnancy are no length.
    if (/^\d+ ?w/i.test(ended) && readPerson(lines.join("\n")).pregnant) texts.set(until!, `until ${ended}`);
    const dates = isDay.test(begun ?? "")
      ? [`from ${begun}`, ...(isDay.test(ended) ? [`to ${ended}`] : [])]
      : [];
    // "Levipil   STOP from 09/02/2027" below its steps is the last of them.
    const last = read.at(-1) ?? "";
    const [ends] = /\bstop (?:from|on)\b.*\d.*/i.exec(own) ?? [];
    if (ends && last.startsWith(ROW) && isWithin(name, last)) {
      read[read.length - 1] += `, ${ends}`;
      return;
    }
    if (begun) {
      firstDay ??= begun;
      const days = until && daysFrom(begun, texts.get(until) ?? "");
      if (begun === firstDay) texts.delete(start);
      if (begun === firstDay && days) texts.set(until, `${days} days until ${texts.get(until)}`);
    }
    // "Same" beside the dose of before is that.
    const former = columns.find(({ holds }) => holds === "before");
    const newer = columns.find(({ holds }) => /home|status/.test(holds));
    if (former && newer && isAsBefore.test(texts.get(newer) ?? "") && hasTimes(texts.get(former) ?? ""))
      texts.set(newer, texts.get(former)!);
    const times = columns.filter(({ when }) => when);
    // "OD" below "Eye" is the right one, and not "once a day".
    const ofEyes = columns.find(({ text }) => /^\W*eyes?\W*$/i.test(text));
    const [, eye] = EYES.find(([letters]) => ofEyes && letters.test(texts.get(ofEyes) ?? "")) ?? [];
    if (eye) texts.set(ofEyes!, eye);
    // "✓" below "Right eye"
    for (const column of columns)
      if (column.holds === "phase" && isTicked(texts.get(column) ?? "")) texts.set(column, "use here");
    // "✓" below "When needed"
    for (const column of columns)
      if (isNeeded(column.text) && isTicked(texts.get(column) ?? "")) texts.set(column, "if needed");
    if (areCrossesTicks)
      for (const column of times) if (isCross.test(texts.get(column) ?? "")) texts.set(column, "✓");
    // "units" below "Dose" is what the figures below the times count.
    const [ofDose, unit = ""] =
      [...texts].find(([{ when, holds }, text]) => !when && holds !== "name" && isUnit.test(text)) ?? [];
    const isBare = (column: Column) => /^[\d.½]+$/.test(texts.get(column) ?? "");
    if (ofDose && times.some(isBare)) {
      texts.delete(ofDose);
      for (const column of times) if (isBare(column)) texts.set(column, `${texts.get(column)} ${unit}`);
    }
    const told = times.flatMap((column) => texts.get(column) ?? []);
    // "Week 1" and "Week 2" that say the same are a course of two weeks.
    const weeks = columns.filter(({ text }) => ofWeek.test(text));
    const inWeeks = weeks.map((column) => {
      const text = texts.get(column) ?? "";
      return saysStopped(text, column) ? "" : text;
    });
    const long = inWeeks.findIndex((text) => isNone(text) || !text);
    const count = long < 0 ? inWeeks.length : long;
    const isCourse =
      count > 1 && inWeeks.every((text, at) => (at < count ? text === inWeeks[0] : isNone(text) || !text));
    if (isCourse) for (const column of weeks) texts.delete(column);
    // "4 times" below "28 Dec to 6 Jan" and "7 Jan to 13 Jan" is one course.
    const spans = columns.flatMap((column) => {
      const ends = column.holds === "phase" && endsOf(column.text);
      return ends ? { column, ends, said: texts.get(column) ?? "" } : [];
    });
    const taken = spans.filter(({ said, column }) => !isNone(said) && !!said && !saysStopped(said, column));
    const [begin, final] = [taken[0], taken.at(-1)];
    const isOneCourse =
      !!begin &&
      spans.length > 1 &&
      taken.every(({ said }) => said === begin.said && hasTimes(said)) &&
      spans.indexOf(final!) - spans.indexOf(begin) === taken.length - 1;
    if (isOneCourse)
      for (const [column, text] of texts)
        if (column.holds === "phase" && (endsOf(column.text) || saysStopped(text, column)))
          texts.delete(column);
    // "1 drop at 9 pm" below "Right eye" and "Left eye" is one time.
    const sides = columns.filter(({ text }) =>
      /^\W*(?:right|left)(?: (?:eye|ear|nostril)s?)?\W*$/i.test(text),
    );
    const [drops = "", ...more] = sides.map((column) => texts.get(column) ?? "");
    const isBoth = more.length === 1 && drops === more[0] && !isNone(drops);
    if (isBoth) for (const column of sides) texts.delete(column);
    // And so is what is said alike of dialysis days and of others.
    const phases = columns.filter(({ holds }) => holds === "phase").map((column) => texts.get(column));
    const isAlike = phases.length > 1 && hasTimes(phases[0] ?? "") && new Set(phases).size === 1;
    if (isAlike) for (const column of columns) if (column.holds === "phase") texts.delete(column);
    // "1 if pain" below "1st week", and nothing below the others, is said of none of them.
    const [inPhase, ...inOthers] = [...texts].filter(([{ holds }]) => holds === "phase");
    const isNeed = !!inPhase && !inOthers.length && isNeeded(inPhase[1]);
    if (isNeed) texts.delete(inPhase[0]);
    const inCells = (areNotes: boolean) =>
      columns.flatMap((column) => {
        const text = texts.get(column) ?? "";
        const isBox = !column.when && column.holds !== "food" && /^[\s[\]()x✓✔√☑☒☐□]+$/i.test(text);
        if (column.holds === "name" || isBox || isNote(text, column) !== areNotes) return [];
        // "Chest pain: 1 under the tongue"
        const asSaid = text.replace(/^([^:\d]{3,30}):\s*/, (all, need: string) =>
          isNeeded(`if ${need}`) ? `if ${need}, ` : all,
        );
        return (isSaid && column.when ? asSaid : inWords(text, column, told)) || [];
      });
    const [others, notes] = [inCells(false), [...inCells(true), ...remarks]];
    // "Week 5-6" is two.
    if (isOneCourse) others.unshift(`${begin.said}, ${begin.ends[0]} to ${final!.ends[1]}`);
    if (isBoth) others.push(`${drops} both sides`);
    if (isAlike) others.push(phases[0]!);
    if (isNeed) others.push(inPhase[1]);
    if (isCourse) others.push(`${inWeeks[0]} x ${weeks[count - 1]!.text.match(/\d/g)!.at(-1)} weeks`);
    // A tick below a head that was not understood, among times of day
    const [firstTime, lastTime] = [times[0], times.at(-1)].map((column) => columns.indexOf(column!));
    const isLost = columns.some(
      (column, at) =>
        times.length > 0 &&
        !column.isKnown &&
        !!column.text &&
        at >= firstTime! - 1 &&
        at <= lastTime! &&
        isTicked(texts.get(column) ?? "") !== undefined,
    );
    // Beside ticks, an empty cell says no, also where other rows have figures: "✓      ✓" below "1   0   1".
    const areTicks = !isUnsure && told.every((text) => /^[✓✔√☑]$/.test(text));
    // A column whose head was not read can be that of another time.
    const isOpen = columns.some(
      (column) => column.text === UNREAD && !/^\W*(?:[5-9]|\d\d|\d ?[dwm])/i.test(texts.get(column) ?? ""),
    );
    // "No" on the days of dialysis, and "1 in the morning" on all others
    const parts = columns.filter(({ holds, text }) => holds === "phase" && ofDialysis.test(text));
    const saidIn = (column: Column) => texts.get(column) ?? "";
    const isPartly =
      parts.some((column) => hasTimes(saidIn(column))) &&
      parts.some((column) => isNone(saidIn(column) || "-") || /^no\b/i.test(saidIn(column)));
    if (isPartly)
      for (const column of parts) if (!hasTimes(saidIn(column))) others.push(`${column.text}: none`);
    const isMixed =
      isShifted ||
      isPartly ||
      isCourseBelow ||
      // Which of two is over, "Changed to" above them tells, and not always where.
      (columns.some(({ text }) => ofNow.test(text)) &&
        [...texts].some(([{ holds }, text]) => !/name|before/.test(holds) && firstIn(text).length > 0)) ||
      isLost ||
      (times.length > 0 && isOpen) ||
      // "Time" can be the end of "Bed time".
      (times.length > 0 &&
        [...texts].some(
          ([{ text, when }, said]) => !when && /^\W*time\W*$/i.test(text) && /^[\d½]$/.test(said),
        )) ||
      // Cameras see no ticks, and take a half for a 2, or for V2.
      (isPhoto &&
        (columns.some(({ text }) => /^\W*[✓✔☑√]\W*$/.test(text)) ||
          (hasHalves && told.some((text) => /^\W*2\b/.test(text))))) ||
      // Whoever gives a medicine signs for it: its time is over.
      columns.some(({ text }) => /^\W*(?:sign(?:ed|ature)?|nurse|staff|initials?)\b/i.test(text)) ||
      (times.length > 0 && /\d \d$/.test(name)) ||
      // Not beside "SOS"
      (((!isEmptyNone && !areTicks) || isMissed) &&
        !isSaid &&
        told.length < times.length &&
        told.some((text) => !/^[a-z]{2}/i.test(text)));
    const hasEnded = [...texts].some(isEnded);
    if (hasEnded || isOver(texts, columns, others, own)) {
      // "Nevanac   stop" in the last weeks ends what its rows above ask for.
      const bare = (text: string) =>
        text
          .replace(/^• |\(.*?\)|\s*[;\v].*/g, "")
          .trim()
          .toLowerCase();
      const former = read.findLastIndex((row) => row.startsWith(ROW) && bare(row) === bare(name));
      if (name && former >= 0) {
        read[former] = `${read[former]!.replace(AS_WRITTEN, ` ${UNSURE}${AS_WRITTEN}`)}; ${own}`;
        return;
      }
      // Whoever still has it in a list is told, also where nobody here knows its name.
      if (
        (firstIn(name).length || !(isOrdinary(name) || goesOn(name))) &&
        (hasEnded || [...texts].some(([column, text]) => saysStopped(text, column)))
      )
        read.push(withStop(hasEnded ? name : own));
      return;
    }
    // A tick below "No" is none.
    const boxes = [...texts].flatMap(([{ when, holds, text: head }, text]) => {
      const isOne = when || holds === "food" ? undefined : isTicked(text);
      return isOne === undefined ? [] : isOne && !/^\W*no\W*$/i.test(head);
    });
    // Which of several boxes is that of the medicine, nobody knows.
    const [isChosen] = boxes.length > 1 ? [] : boxes;
    const box = isChosen === undefined ? "" : isChosen ? "☑ " : "☐ ";
    // "After   21 Jan 2027" below "Food   Until" is no day after which it begins.
    const end = others.find((text) => text.startsWith("until "))?.slice("until ".length) ?? "";
    const [beforeEnd = ""] = own.split(end);
    const isUnclear = /\b(?:after|before)\s+$/i.test(beforeEnd) || /^\d+ ?w/i.test(end);
    const inRow = end && isUnclear ? own.replace(end, `(until ${end})`) : own;
    // Beside "Morning" may stand all that is taken then.
    for (const one of name ? eachKnown(name) : [""]) {
      const how = [
        ...others,
        isMixed || boxes.length > 1 ? UNSURE : "",
        notes.length ? NOTE + notes.join(" ") : "",
      ]
        .join(" ")
        .trim()
        .replace(/,$/, "");
      // The 10 of "Atorva 10" is no count of what stands beside it, nor that of "Budecort 0.5 respules".
      const said = [one.replace(strengthBeforeForm, " ; "), how].filter(Boolean).join(" ; ");
      if (!said) continue;
      const [above, ownAbove] = read.at(-1)?.startsWith(ROW) && !name ? read.pop()!.split(AS_WRITTEN) : [];
      const isInPhases = columns.some(({ holds }) => holds === "phase");
      // "29/12/2026   04/01/2027   1   1" says nothing without its heads.
      const doses = others.filter((text) => !/^(?:from|until|x \d+ days until) /.test(text));
      const inSteps = `${one}: ${[...dates, ...doses].join(" ").replace(/,$/, "")}`;
      read.push(
        `${above ?? (name ? ROW + box : "")}${above ? " " : ""}${said}${AS_WRITTEN}${ownAbove ?? ""} ${isInPhases ? said.replace(NOTE, " ").replace(new RegExp(`,? ?${UNSURE}`, "g"), "") : dates.length && times.length ? inSteps : inRow}${eye ? ` (${eye})` : ""}`,
      );
    }
  };
  for (const [at, line] of lines.entries()) {
    if (line === NEXT_PAGE) {
      if (group.length) end();
      isTable = false;
      const rest = lines.slice(at + 1, at + 16).map(cellsOf);
      isShifted = !rest.every((cells) => cells.length < 3 || cells.every(isBeside));
      continue;
    }
    // It was put together already.
    if (line.startsWith(ROW)) {
      if (group.length) end();
      read.push(line);
      continue;
    }
    const isInNumbered = at < (numbered.at(-1) ?? 0);
    const isWithin =
      group.length > 0 && (isInNumbered ? !numbered.includes(at) : hasGaps && !group.at(-1)!.endsWith(GAP));
    // "Morning" may stand in the second line of a cell.
    // "syrup   food" below "Liv 52   after" goes on in their cells.
    const isSmall = (text: string) => !/\p{Lu}/u.test(text);
    const isRest = group.length > 0 && isSmall(line) && !columns.every(({ text }) => isSmall(text));
    const found = isWithin || isRest ? [] : columnsIn(line, lines.slice(at + 1, at + 9));
    // "Myospaz   At night" below a head is a row, and "Night   (1 bottle)" further down the rest of one.
    const isOfRow =
      isTable &&
      found.filter(({ when }) => when).length === 1 &&
      (isHeaded || !found.some(({ text, when, isKnown }) => text && !when && isKnown));
    const heads = isOfRow ? [] : found;
    if (heads.length) {
      if (group.length) end();
      // "Morning  Noon  Night" may stand below "Timing".
      const isBelow = isTable && !/^• |\bstop(?:ped)?\W*$/i.test(read.at(-1) ?? "");
      const isNamed = isBelow && columns.some(({ holds }) => holds === "name");
      // "Timing" above "Morning   Night" heads no column of its own.
      const times = heads.filter(({ when }) => when);
      const isOverTimes = ({ from, holds }: Column) =>
        times.length > 1 && holds === "text" && from > times[0]!.from - 3 && from < times.at(-1)!.to;
      // Nor does the same in another language.
      const isTwin = ({ from, to, when, holds }: Column) =>
        heads.some(
          (head) =>
            head.text &&
            head.from < to + 3 &&
            head.to + 3 > from &&
            (head.when ?? head.holds) === (when ?? holds),
        );
      const above = columns.filter((column) => !isOverTimes(column) && !isTwin(column));
      const isWhole = times.length > 1 && heads.some(({ holds, text }) => holds === "name" && text);
      // The same head on the next page begins no other table.
      if (heads.some(({ text }) => !columns.some((column) => column.text === text))) ofRows = undefined;
      columns =
        isBelow && !isWhole
          ? [...above, ...heads.filter(({ text }) => text || !isNamed)].sort((a, b) => a.from - b.from)
          : heads;
      // "31 Dec -" above "6 Jan"
      for (const cell of cellsOf(lines[at - 1] ?? ""))
        for (const column of columns)
          if (column.holds === "phase" && /\d.*[-–]$/.test(cell.text) && columnOf(cell, columns) === column)
            column.text = `${cell.text} ${column.text}`;
      isTable = true;
      firstDay = undefined;
      isHeaded = true;
      isShifted = false;
      const below = lines.slice(at + 1);
      const start = Math.max(
        0,
        below.findIndex((other) => !goesOnInHead(other)),
      );
      const rows = below.slice(start);
      isOfAbove =
        columns.filter(({ text }) => isWeekday.test(text)).length > 1 &&
        !columns.some(({ text }) => holdsOf(text) === "name") &&
        !namesMedicine(rows[0] ?? "");
      // "1 M pc" and "1-0-1" below "Code" tell when.
      const tellsWhen = ({ text }: Cell) => legend.inWords(text) !== text || (goesOn(text) && hasTimes(text));
      for (const cell of rows.slice(0, 8).flatMap(cellsOf)) {
        const column = columnOf(cell, columns);
        if (column.holds === "nothing" && /code/i.test(column.text) && tellsWhen(cell)) column.holds = "text";
      }
      numbered = numberedFrom(lines, at + 1 + start);
      hasHalves = rows.some((other) => cellsOf(other).some(({ text }) => /^(?:½|V2$)/i.test(text)));
      areCrossesTicks = takesCrosses(columns, rows);
      isEmptyNone = !isUnsure && (areCrossesTicks || leavesEmpty(columns, rows, isPhoto));
      hasGaps = haveGaps(rows);
      // Beside what was taken before stands what is to be taken now.
      const cells = lines.slice(at + 1, at + 16).flatMap(cellsOf);
      const tellsChanges = cells.some(({ text }) => /^(?:new|stopped|unchanged|discontinued)$/i.test(text));
      if (tellsChanges || heads.some(({ holds }) => /home|status/.test(holds))) read.push("At home:");
      // "Medicines after discharge   Morning   Night"
      read.push(
        ...heads.flatMap(({ holds, text }) =>
          holds === "name" &&
          (/^\W*home\b|\bfor (?:the )?(?:mother|baby|patient)\b/i.test(text) ||
            saysWhere(text) ||
            isNumbered.test(text))
            ? `${text}:`
            : [],
        ),
      );
      continue;
    }
    if (isTable && !group.length && isHeaded && goesOnInHead(line)) continue;
    isHeaded = false;
    const row = columns.length ? rowOf([line], columns) : undefined;
    // On the next page it can go on without its head.
    if (
      !isTable &&
      row &&
      // "Montek LC   0+0+1" below "Item   Batch   Price" is none of these.
      [...row.texts.keys()].some(({ holds }) => holds !== "name" && holds !== "nothing") &&
      (columns.some(({ text, when }) => when ?? holdsOf(text) === "name") ||
        columns.some(({ text }) => ofDialysis.test(text))) &&
      (begins(row.name) || findMedicines(row.name).length)
    )
      isTable = true;
    const [cell, next] = cellsOf(line);
    // "If needed" holds for the rows below it, until another line does so.
    const isOverRows =
      isTable &&
      (!isWithin || numbered.includes(at + 1)) &&
      !!cell &&
      !next &&
      /^[^\p{L}(]*\p{Lu}[^.;]*\W?$/u.test(cell.text) &&
      !findMedicines(cell.text).length &&
      (!namesMedicine(cell.text) || [ofTerms, headsMedicines].some((words) => words.test(cell.text))) &&
      cell.from <= (columns.find(({ holds }) => holds === "name")?.to ?? 0) &&
      cellsOf(lines[at + 1] ?? "").length > 1 &&
      namesMedicine(rowOf([lines[at + 1]!], columns).name);
    const overRows = isOverRows ? headOfRows(cell.text) : undefined;
    const isInPhase = (one: Cell) => columnOf(one, columns).holds === "phase";
    const leavesPhases =
      columns.some(({ holds }) => holds === "phase") &&
      !next &&
      cellsOf(lines[at + 1] ?? "").filter(isInPhase).length < 2;
    if (
      overRows ||
      (isOverRows && (headsMedicines.test(cell.text) || (!isWithin && endsTable(line, columns))))
    ) {
      if (group.length) end();
      ofRows = overRows;
      if (ofRows) continue;
      if (leavesPhases) {
        isTable = false;
        columns = [];
      }
    }
    const isBelow =
      isTable &&
      !isInNumbered &&
      !!cell &&
      !next &&
      columnOf(cell, columns).holds === "name" &&
      isSentence(cell.text);
    // Where rows have numbers, what goes on in their cells stands right of these.
    const isLeft =
      isTable &&
      group.length > 0 &&
      numbered.length > 0 &&
      at > numbered.at(-1)! &&
      !isPhoto &&
      !!cell &&
      cell.from <= cellsOf(group[0]!)[0]!.from &&
      /^\p{L}/u.test(cell.text);
    // "Section II - Acute" between "8" and "9", and as far left as these, heads what follows.
    const [number] = cellsOf(group[0] ?? "");
    const after = cellsOf(lines[at + 1] ?? "")[0]?.text;
    const isBetween =
      !!number &&
      (/^\d{1,2}$/.test(number.text)
        ? after === String(Number(number.text) + 1)
        : // "TABLETS" between "3. Nevanac eye drops" and "4. Diamox 250"
          headsOthers.test(cell?.text ?? "") &&
          Number.parseInt(after ?? "", 10) === Number.parseInt(number.text, 10) + 1);
    if (
      isBetween &&
      cell &&
      !next &&
      cell.from <= number.from &&
      /^\p{Lu}/u.test(cell.text) &&
      (headsOthers.test(cell.text) || !goesOn(cell.text))
    ) {
      end();
      read.push(line);
      // What stands below "TABLETS" has no part in the days of the drops.
      if (headsOthers.test(cell.text) && columns.some(({ holds }) => holds === "phase")) {
        isTable = false;
        columns = [];
        numbered = [];
      }
      continue;
    }
    // "STOMACH / BOWEL" between "Pregalin 75" and "Pan 40"
    const isHeadline =
      isTable &&
      !next &&
      /^[A-Z][A-Z /&-]{4,}$/.test(cell?.text ?? "") &&
      /^\W*\w*[a-z]{3}/.test(group[0] ?? "") &&
      !namesMedicine(cell!.text);
    // "Tab. Telma 40   1-0-0" below them is taken every day.
    const isOther =
      isTable &&
      isOfAbove &&
      !!next &&
      namesMedicine(cell!.text) &&
      cellsOf(line).some(({ text }, at) => at > 0 && hasTimes(text));
    if (isBelow || isLeft || isHeadline || isOther || (isTable && !isWithin && endsTable(line, columns))) {
      if (group.length) end();
      isTable = false;
      // "Medicines at home" begins a list of its own, unless its rows still count below the times of day.
      const counts = cellsOf(lines[at + 1] ?? "").filter(
        (one) => columns.length && columnOf(one, columns).when,
      );
      const goesOnBelow = counts.length > 0 && counts.every(({ text }) => isCount.test(text));
      if (cell && !next && headsPart.test(cell.text) && !goesOnBelow) columns = [];
      // What stands below "LEFT EYE" has no part in the days of the right one, nor tablets below "By mouth:" in the weeks of drops.
      const isOfOthers = headsOthers.test(cell?.text ?? "") || leavesPhases;
      if (isOfOthers && columns.some(({ holds }) => holds === "phase")) columns = [];
    }
    if (!isTable) {
      read.push(withMeanings(withCounts(line.replace(MISSED, "")), legend).replace(ofDays, "x $1 days"));
      continue;
    }
    const isNext = () =>
      isInNumbered || numbered.includes(at)
        ? numbered.includes(at)
        : group.length > 7 ||
          group.at(-1)!.endsWith(GAP) ||
          (numbered.length
            ? // "X   Tab. Amlong 5   STOP" below the last number
              begins(row!.name.replace(/^\W*x\s+/i, ""))
            : isAnother(row!, rowOf(group, columns), hasGaps));
    if (group.length && isNext()) end();
    group.push(line);
  }
  if (group.length) end();
  return read;
}

/** What stands left and right of a place, where nothing crosses it. */
const halves = (line: string, at: number) =>
  [
    line.slice(0, at) + (line.includes(MISSED) ? MISSED : "") + (line.endsWith(GAP) ? GAP : ""),
    line.slice(at),
  ] as const;

/** Heads a list, and no column: "Medicines", "Morning", "Take at home", "NEW" beside "ON HOLD". */
const headsList = (text: string) =>
  /^\W*(?:rx|℞|new|medicines?|medications?|treatment|[a-z -]{0,25}\b(?:at|for) home)\W*$/i.test(text) ||
  !!timeIn(text);

/** "Medicines   Exercises" heads two lists, where what stands on the right does not tell how to take anything. */
function besidesMedicines(lines: readonly string[], index: number) {
  const [first, second] = cellsOf(lines[index]!);
  if (!second || !headsList(first!.text)) return undefined;
  const below = lines
    .slice(index + 1, index + 5)
    .flatMap((line) => cellsOf(line).filter(({ from }) => from > second.from - 3));
  return below.length > 1 && !below.some(({ text }) => goesOn(text)) ? second : undefined;
}

/** Stands in a narrow column beside the medicines. */
const ofClinic =
  /\b(?:clinic|hospital|dr|road|street|nagar|opp|near|phone|mob(?:ile)?|reg|timings?)\b|\d{6,}/i;

/** Whether something stands left of each cell below a head, as "Vomiting" does beside "Domstal": both are of one table. */
function areRows(lines: readonly string[], { from }: Cell) {
  const rows = upTo(lines.slice(0, 8), (line) => cellsOf(line).length < 2);
  return (
    rows.length > 1 && rows.every((line) => cellsOf(line)[0]!.to < from && (line[from - 1] ?? " ") === " ")
  );
}

/** Whether what stands right of a place tells how to take what stands left of it. */
function tellsHow(line: string, at: number) {
  const cells = cellsOf(line);
  const left = cells.filter(({ from }) => from < at);
  const right = cells.filter(({ from }) => from >= at).map(({ text }) => text);
  // "After lunch   Orofer XT"
  if (left.length && left.every(({ text }) => timeIn(text)) && namesMedicine(right[0] ?? "")) return true;
  // "Temp 100.4" was measured.
  const isName =
    left.some(({ text }) => namesMedicine(text) && !ofVitals.test(text)) &&
    !left.some(({ text }) => hasTimes(text));
  // "1 tablet (was 2)" names none.
  const isOther = (text: string) =>
    firstIn(text).length > 0 || (begins(text) && !startsWithDose.test(text)) || withStrength.test(text);
  return isName && right.length > 0 && !isOther(right[0]!) && hasTimes(right.join(" "));
}

/** Whether most lines do so: both sides are of one table. */
function tellHow(lines: readonly string[], at: number) {
  const rows = upTo(lines.slice(0, 8), (line) => cellsOf(line).length < 2);
  return rows.filter((line) => tellsHow(line, at)).length * 2 > rows.length;
}

/**
 * Medicines beside what was found, or beside others: one column after the other. Where the second begins is told by its
 * first medicine or heading.
 */
function oneAfterTheOther(lines: readonly string[]): string[] {
  let isTable = false;
  let columns: readonly Column[] = [];
  for (const [index, line] of lines.entries()) {
    if (line.startsWith(ROW)) continue;
    const [first, ...others] = cellsOf(line);
    const heads = columnsIn(line, lines.slice(index + 1, index + 9));
    isTable = heads.length > 0 || (isTable && others.length > 0);
    if (heads.length || !isTable) columns = heads;
    const isMedicine = findMedicines(first?.text ?? "").length > 0;
    // "Dose  When  Dose  When" heads two tables.
    const cells = cellsOf(line);
    const half = cells.length / 2;
    const isTwice = half > 1 && cells.every(({ text }, i) => i >= half || text === cells[i + half]?.text);
    // "NEW   Tab. Telma" below "Status   Medicine"
    const isOfTable = (other: Cell) => columns.length > 0 && columnOf(other, columns).holds === "name";
    const isOfBoxes = isTicked(cellsOf(lines[index + 1] ?? "")[0]?.text ?? "") !== undefined;
    const second = isTwice
      ? cells[half]
      : heads.length
        ? others.find(
            (other, at) =>
              !at &&
              heads[1]?.holds === "name" &&
              !heads[0]?.isKnown &&
              !isOfBoxes &&
              !areRows(lines.slice(index + 1), other),
          )
        : (others.find(
            (other) =>
              !isOfTable(other) &&
              // "1 sachet in a litre" within a table begins none.
              ((isSide(first!.text) && isSide(other.text)) ||
                (beginsColumn(other.text) &&
                  !(startsWithDose.test(other.text) && (isTable || !firstIn(other.text).length))) ||
                // "Not with iron" tells how.
                (isMedicine &&
                  !isTable &&
                  !/ (?:ke sa+th|के साथ)(?: \S+){0,3}$/i.test(other.text) &&
                  firstIn(other.text).length > 0 &&
                  !isWithin(other.text, first!.text)) ||
                (ofClinic.test(first!.text) &&
                  (findMedicines(other.text).length > 0 || withStrength.test(other.text)))),
          ) ?? besidesMedicines(lines, index));
    // "Given   Inj. Monocef   Inj. Pantop   Inj. Emeset" stands in one line, with nothing of its own below each.
    const isOneLine =
      !!second &&
      !heads.length &&
      cells.filter(({ text }) => (begins(text) || firstIn(text).length > 0) && !hasTimes(text)).length > 2 &&
      !lines
        .slice(index + 1, index + 5)
        .some((other) =>
          cellsOf(other).some(({ from, text }) => Math.abs(from - second.from) < 3 && !goesOn(text)),
        );
    if (
      !second ||
      isOneLine ||
      // "No Septran,  Metrogyl,  Brufen" is one line.
      first!.text.endsWith(",") ||
      (!isTwice && (!/\p{L}/u.test(first!.text) || (goesOn(first!.text) && !isSide(first!.text))))
    )
      continue;
    const at = isTwice ? (cells[half - 1]!.to + second.from) >> 1 : second.from - 2;
    if (!isTwice && tellHow(lines.slice(index), at)) continue;
    // What heads the columns stands above.
    let above = index;
    const isCrossed = (other: string) => cellsOf(other).some(({ from, to }) => from < at && to > at);
    for (let up = index - 1; up >= 0 && !isCrossed(lines[up]!) && !tellsHow(lines[up]!, at); up--) {
      const right = cellsOf(lines[up]!).filter(({ from }) => from > at);
      if (right[0] && right[0].from > second.from + 3) break;
      if (right[0]) above = up;
    }
    // Below the end of the second column the page goes on in one.
    const isRight = (other = "") => cellsOf(other).some(({ from }) => from > at);
    // On a page with gaps, one stands below the longer column.
    const hasGaps = lines.some((other) => other.endsWith(GAP));
    const isOfList = (other: string) => {
      const [cell] = cellsOf(other);
      return !!cell && (begins(cell.text) || goesOn(cell.text) || findMedicines(cell.text).length > 0);
    };
    // "Medicine   Dose   Duration" that reaches over both heads one table.
    const isHead = (below: number) => {
      const heads = columnsIn(lines[below]!, lines.slice(below + 1, below + 9));
      return (
        heads.some(({ holds, from }) => holds === "name" && from < at) &&
        heads.some(({ from }) => from >= at) &&
        heads.filter(({ holds, isKnown }) => !/name|note/.test(holds) && isKnown).length > 1
      );
    };
    const until = lines.findIndex(
      (other, below) =>
        below > index &&
        (isCrossed(other) ||
          isHead(below) ||
          (tellsHow(other, at) && tellHow(lines.slice(below), at)) ||
          ((hasGaps ? lines[below - 1]!.endsWith(GAP) : !isOfList(other)) &&
            !lines.slice(below, below + 4).some((next) => isRight(next)))),
    );
    const block = lines.slice(above, until < 0 ? undefined : until).map((other) => halves(other, at));
    return [
      ...lines.slice(0, above),
      ...block.map(([left], row) => (row + 1 < block.length || left.endsWith(GAP) ? left : left + GAP)),
      ...oneAfterTheOther(block.map(([, right]) => right)),
      ...oneAfterTheOther(until < 0 ? [] : lines.slice(until)),
    ];
  }
  return [...lines];
}

/** "Insulin degludec   Bedtime" below "Inj. Tresiba   10 units": what is in it, and how it is taken. */
function withContents(lines: readonly string[]) {
  const all: string[] = [];
  let isHeaded = false;
  for (const [at, line] of lines.entries()) {
    const [name, ...how] = cellsOf(all.at(-1) ?? "");
    const [contents, ...more] = cellsOf(line);
    const isOfAbove =
      !!name &&
      how.length > 0 &&
      more.length > 0 &&
      more.every(({ text }) => goesOn(text)) &&
      !begins(contents!.text) &&
      isGeneric(contents!.text) &&
      !isGeneric(name.text) &&
      isWithin(contents!.text, name.text);
    if (!isHeaded && isOfAbove)
      all.push([all.pop()!, ...more.map(({ text }) => text)].join("   "), `(${contents!.text})`);
    else {
      isHeaded ||= columnsIn(line, lines.slice(at + 1, at + 9)).length > 0;
      all.push(line);
    }
  }
  return all;
}

const ofMedicines = /medicin|medicat|drugs|treat|presc|discharge|advi[cs]e/i;

const ofOthers =
  /diagnos|history|course|investigat|complain|finding|procedure|operation|surgery|follow|condition/i;

/** "Discharge medication   1. Tab. Telma": what stands left in a form heads what stands beside it. */
function headingIn(line: string) {
  const [label, value, more] = cellsOf(line);
  if (!label || !value || more || label.text.length > 40 || /[\d:]/.test(label.text) || begins(label.text))
    return undefined;
  const isHeading =
    beginsColumn(value.text) || (saysWhere(label.text) && findMedicines(value.text).length > 0)
      ? ofMedicines.test(label.text) || saysWhere(label.text)
      : ofOthers.test(label.text) &&
        !goesOn(value.text) &&
        !ofMedicines.test(value.text) &&
        !/^\W*(?:rx|℞)/i.test(value.text);
  return isHeading ? { label: label.text, value: line.slice(value.from) } : undefined;
}

/** "STOP   Amlong 5" above "INCREASE   Telma 80   once daily", without a head: each is said of its own line. */
const isChange =
  /^\W*(?:stop(?:ped)?|start(?:ed)?|new|add(?:ed)?|same|cont(?:inued?)?|unchanged|increased?|reduced?|decreased?|changed?|restart|resume)\W*$/i;

function withHeadings(lines: readonly string[]) {
  let isWithin = false;
  /** Where a column of medicines stands beside another: what is left of it heads none of them. */
  let column = Number.POSITIVE_INFINITY;
  return lines.flatMap((line, at) => {
    const [label, value, more] = cellsOf(line);
    if (value && headsList(value.text)) column = value.from - 2;
    else if (label && label.from < column && label.to > column) column = Number.POSITIVE_INFINITY;
    // "Frequency   Once a day" below a name
    const name = label?.text ?? "";
    if (value && isChange.test(name) && firstIn(value.text).length)
      return `${name.replace(/\W+$/, "")}: ${line.slice(value.from)}`;
    const isLabel =
      /text|days/.test(holdsOf(name) ?? "") && !/[:\d]|^(?:at|for|take|before|after) /i.test(name);
    // "mg   breakfast" below "Pan   40   before" goes on in their cells.
    const [, second] = cellsOf(lines[at - 1] ?? "");
    const isLeft = !!label && !(second && label.from > second.from - 3);
    if (isLeft && isLabel && value && !more && goesOn(value.text) && !timeIn(label.text))
      return `${label.text}: ${line.slice(value.from)}`;
    // "Medicine   Telma 40" above "How often   Once a day"
    const isName = /^\W*(?:(?:name of (?:the )?)?(?:medicine|drug)|name)\W*$/i.test(name);
    if (isName && value && !more && namesMedicine(value.text)) return line.slice(value.from);
    const found = (value?.from ?? 0) < column ? headingIn(line) : undefined;
    // "Discharge" and "medication" may stand below each other.
    const heading = found && !(isWithin && /^[a-z]/.test(found.label)) ? [`${found.label}:`] : [];
    isWithin = !!found && !line.endsWith(GAP);
    return found ? [...heading, found.value] : line;
  });
}

/** A table whose columns are the medicines, and whose rows are headed "Morning", "Night" and "Food": a row for each. */
function turned(lines: readonly string[]): string[] {
  const namesOf = (line: string) => {
    const cells = cellsOf(line);
    const names = cells.filter(({ text }) => namesMedicine(text));
    return names.length > 1 && names.length + 1 >= cells.length ? names : [];
  };
  const columnOfRow = (line: string, [first]: readonly Cell[]) => {
    const [label, value] = cellsOf(line);
    const [when, holds] = [timeIn(label?.text ?? ""), holdsOf(label?.text ?? "")];
    return value && label!.to < first!.from && (when ?? holds)
      ? { ...label!, when, holds: holds ?? "text", isKnown: true }
      : undefined;
  };
  for (const [at, line] of lines.entries()) {
    const names = namesOf(line);
    if (!names.length) continue;
    const below = lines.slice(at + 1);
    const rows = upTo(below, (other) => !columnOfRow(other, names));
    if (rows.length < 2) continue;
    const medicines = names.map((name) => {
      const said = rows.flatMap((row) => {
        const column = columnOfRow(row, names)!;
        const cell = cellsOf(row).find(({ from, to }) => from < name.to + 2 && to + 2 > name.from);
        return cell ? [[inWords(cell.text, column, []), `${column.text} ${cell.text}`] as const] : [];
      });
      const how = said.map(([words]) => words).join(" ");
      return `${ROW}${name.text} ; ${how}${AS_WRITTEN}${[name.text, ...said.map(([, own]) => own)].join(", ")}`;
    });
    return [...lines.slice(0, at), ...medicines, ...turned(below.slice(rows.length))];
  }
  return [...lines];
}

/** "Morning   Noon   Night" above the medicines that are taken then: a row for each. */
function besideTimes(lines: readonly string[]): string[] {
  for (const [at, line] of lines.entries()) {
    const cells = cellsOf(line);
    const columns = cells.flatMap((cell) => {
      const when = timeIn(cell.text);
      return when ? { ...cell, when, medicines: [] as string[] } : [];
    });
    const [first] = columns;
    // Left of them may stand "Tablets".
    const areApart = new Set(columns.map(({ when }) => when)).size === columns.length;
    if (columns.length < 2 || !areApart || cells.slice(-columns.length)[0]!.from !== first!.from) continue;
    const below = lines.slice(at + 1);
    const isRow = (other: string) => {
      const [own, left] = [true, false].map((isOwn) =>
        cellsOf(other).filter(({ to }) => to > first!.from === isOwn),
      ) as [Cell[], Cell[]];
      const places = own.map(({ from, to }) =>
        columns.filter((column) => column.from < to && column.to > from),
      );
      const isOther = ({ text }: Cell) => (!namesMedicine(text) && !goesOn(text)) || hasTimes(text);
      if (!own.length || own.some(isOther) || places.some((found) => found.length !== 1)) return false;
      if (left.some(({ text }) => namesMedicine(text))) return false;
      for (const [index, { text }] of own.entries()) {
        const { medicines } = places[index]![0]!;
        if (namesMedicine(text)) medicines.push(...eachKnown(text));
        else if (medicines.length) medicines.push(`${medicines.pop()} ${text}`);
        else return false;
      }
      return true;
    };
    const end = below.findIndex((other) => !isRow(other));
    const count = columns.filter(({ medicines }) => medicines.length).length;
    // What stands in one of them and is not understood may change the others, as "again at 4 pm" does.
    const isCut =
      (end > 0 && hasTimes(below[end]!) && !namesMedicine(below[end]!)) ||
      cellsOf(below[end] ?? "").some(({ text, from }) => from > first!.from && namesMedicine(text));
    if (count < 2 || isCut) continue;
    return [
      ...lines.slice(0, at),
      ...columns.flatMap(({ medicines, when, text }) =>
        medicines.map((name) => `${ROW}${name} ; ${when}${AS_WRITTEN}${name}, ${text}`),
      ),
      ...besideTimes(end < 0 ? [] : below.slice(end)),
    ];
  }
  return [...lines];
}

/** "8 am   Cordarone 200   Metolar 25" and "Ramace 2.5" below them: all are taken then. */
function behindTimes(lines: readonly string[]): readonly string[] {
  const isBare = ({ text }: Cell) => namesMedicine(text) && !hasTimes(text) && !goesOn(text);
  let above: { when: string; from: number } | undefined;
  const rows = lines.map((line) => {
    const [first, ...others] = cellsOf(line);
    const time = first && timeIn(first.text);
    // "9:00 am (after breakfast)"
    const when = time && [time, ...(/(?<=\()[^)]+/.exec(first.text) ?? [])].join(" ");
    const isBelow = !!above && !!first && Math.abs(first.from - above.from) < 3;
    const medicines = when ? others : isBelow ? [first, ...others] : [];
    const isRow = medicines.length > 0 && medicines.every(isBare);
    above = isRow ? (when ? { when, from: others[0]!.from } : above) : undefined;
    return isRow ? medicines.map(({ text }) => ({ text, when: above!.when, isBelow: !when })) : [];
  });
  const times = new Set(rows.flat().map(({ when }) => when));
  // One alone beside each time is read as it stands, and so is a table with a head.
  const start = rows.findIndex((row) => row.length);
  if (
    times.size < 2 ||
    !rows.some((row) => row.length > 1 || row[0]?.isBelow) ||
    columnsIn(lines[start - 1] ?? "", lines.slice(start)).length
  )
    return lines;
  return lines.flatMap((line, at) =>
    rows[at]!.length
      ? rows[at]!.map(({ text, when }) => `${ROW}${text} ; ${when}${AS_WRITTEN}${text}, ${when}`)
      : line,
  );
}

/** Heads the days of a course by steps: "Dates   Morning   Night". */
const ofSteps =
  /^\W*(?:days?|dates?|weeks?|from|periods?|steps?|stages?|duration|months?|when)\b[^\d:]{0,15}$/i;

/** "2 Jan to 4 Jan", "1st", "from 11 Jan" */
const isStep = new RegExp(
  `^(?=.*\\d)(?:(?:from|till?|until|up ?to|to|then|next|last|and|days?|weeks?|wks?|months?|steps?|onwards?|(?:${months})[a-z]*)\\b|\\d(?:st|nd|rd|th)?|[^\\w\\s]|\\s)+$`,
  "i",
);

/** "Step 1", "30 mg", "6 times": how a step of a course begins, where no date does */
const startsStep =
  /^[^\p{L}\d]*(?:(?:step|stage|phase|week|wk|day|month)s? ?\d{1,2}\b|\d[\d.]* ?(?:m[cg]g?|units?|times?)\b|every \d)/iu;

const ofStepDose =
  /\bevery \d|[\d½¼¾] ?(?:tab|cap|m[cg]g?\b|ml|units?|drops?|puffs?|times?\b)|[0-4½] ?- ?[0-4½] ?- ?[0-4½]|(?<=\s)(?:[0-4]|[1-4]? ?1\/2|½)(?=\s|$)|\bstop\b/i;

/** "Day 1 to 5   2 tablets", "Step 2   30 mg alternate days   4 weeks", "500 mg   till 12 Jan   1   1", "10 Feb   STOP" */
const isStepRow = (line = "") => {
  const [first, ...others] = cellsOf(line);
  const plain = inPlainWords(line)
    .replace(/\bhafta\b/gi, "week")
    .replace(/\bl(?= week)/g, "1");
  const said = plain.replace(/^\W*(?:step|stage|phase)s? ?\d+/i, "");
  // "2. Nux vomica 30 from tomorrow" is another medicine.
  const isNumbered = /^\W*\d{1,2}(?:[.)]\s|\W*$)/.test(first?.text ?? "");
  // "Day 2 to 10: Progynova 2 mg TDS" has a name of its own.
  const own = said.replace(/^[^:]{3,30}:\s*/, "");
  const isNamed = [withUnit, withStrength, withForm, withProduct].some((words) => words.test(own));
  if (!first || isNumbered || isNamed || findMedicines(said).length || isMedicineLine(line)) return false;
  const isDated =
    isStep.test(first.text) &&
    // "2 - 0 - 0" tells when, and no day.
    !/^[\d½] ?- ?[\d½] ?-|(?!\p{Script=Latin})\p{L}/u.test(first.text) &&
    others.length > 0;
  return (
    (ofStepDose.test(isDated ? plain.slice(first.text.length) : plain) || startsStep.test(line)) &&
    (isDated ||
      ((startsStep.test(plain) || startsStep.test(line)) &&
        (new RegExp(`${lasting.source}|\\b(?:alternate|onwards|continue)\\b`, "i").test(plain) ||
          namesDay(plain))))
  );
};

/** "40 mg 5 days   30 mg 5 days" */
const holdsSteps = (line = "") =>
  isStepRow(line) && (inPlainWords(line).match(/\d[\d.]* ?m[cg]g?\b/gi) ?? []).length > 1;

/** "Levipil   Encorate Chrono", which can head the steps of each */
const areNames = (cells: readonly Cell[]) =>
  cells.some(({ text }) => firstIn(text).length) &&
  cells.every(
    ({ text }) =>
      (firstIn(text).length > 0 || (/^[A-Z][A-Za-z]{3}/.test(text) && !isOrdinary(text))) &&
      // "Nexito (after breakfast)"
      !hasTimes(text.replace(/\([^)]*\)/g, " ")),
  );

/** "D3 01/01" */
const ofDueDose = /^\W*(?:d(?:ay)? ?\d{1,2}|\d(?:st|nd|rd|th) dose)\b\W*\d{1,2}[/.-]\d/i;

/** A course by steps below its medicine: it has no times that hold each day, and its rows stay rows. */
function withSteps(lines: readonly string[], ofDay?: readonly Cell[]): string[] {
  // Without a head, two such rows below a medicine are its steps.
  const begin = lines.findIndex(
    (line, at) =>
      at > 0 &&
      isStepRow(line) &&
      (isStepRow(lines[at + 1]) || holdsSteps(line)) &&
      (begins(lines[at - 1]!) || withForm.test(lines[at - 1]!) || firstIn(lines[at - 1]!).length > 0) &&
      // "Dates   Levipil   Encorate"
      !ofSteps.test(cellsOf(lines[at - 1]!)[0]!.text) &&
      cellsOf(lines[at - 1]!).filter(({ text }) => namesMedicine(text)).length < 2,
  );
  if (begin > 0) {
    const rows = upTo(lines.slice(begin), (line) => !isStepRow(line));
    const heads =
      lines
        .slice(0, begin)
        .map(cellsOf)
        .findLast((cells) => cells.length > 1 && cells.every(({ text }) => timeIn(text))) ?? ofDay;
    // "1   1" below "Morning   Night"
    const inFull = ({ text, from, to }: Cell) => {
      const head = heads?.find((cell) => from < cell.to + 3 && to > cell.from - 3);
      return head && /^[\d½ /]+$/.test(text) ? `${text} ${head.text.toLowerCase()}` : text;
    };
    const steps = rows.map((row) => cellsOf(row).map(inFull).join(" "));
    const name = lines[begin - 1]!.trim();
    return [
      ...withSteps(lines.slice(0, begin - 1)),
      `${ROW}${name} ; ${UNSURE}${AS_WRITTEN}${[name, ...steps].join("; ")}`,
      ...withSteps(lines.slice(begin + rows.length), heads),
    ];
  }
  for (const [at, line] of lines.entries()) {
    const below = lines.slice(at + 1);
    const [first, ...heads] = cellsOf(line);
    // "D0 29/12 given" and "D3 01/01" below "Inj. ARV"
    const doses = /\b(?:inj|vaccine|arv)\b/i.test(line) ? upTo(below, (row) => !ofDueDose.test(row)) : [];
    if (doses.length > 1)
      return [
        ...lines.slice(0, at),
        [line, ...doses].map((row) => row.replace(/\s+/g, " ").trim()).join("; "),
        ...withSteps(below.slice(doses.length)),
      ];
    const rowsOf = () =>
      upTo(below.map(cellsOf), ([step]) => !isStep.test(step?.text.replace(/ stop$/i, "") ?? ""));
    // "Dates   Levipil   Encorate" heads the steps of each, also where nothing stands above the dates.
    const isNamed =
      !!first && firstIn(first.text).length > 0 && (cellsOf(below[0] ?? "")[0]?.to ?? 99) < first.from;
    const names = first && isNamed ? [first, ...heads] : heads;
    if (
      first &&
      heads.length &&
      areNames(names) &&
      (isNamed || ofSteps.test(first.text)) &&
      rowsOf().length
    ) {
      const rows = rowsOf();
      const courses = names.map(({ text }, column) => {
        const steps = rows.flatMap(([step, ...cells]) => {
          const own = cells.filter(
            ({ from }) => names.findLastIndex((head) => head.from < from + 4) === column,
          );
          return own.length ? `${step!.text} ${own.map((cell) => cell.text).join(" ")}` : [];
        });
        return `${ROW}${text} ; ${UNSURE}${AS_WRITTEN}${text}: ${steps.join("; ")}`;
      });
      return [...lines.slice(0, at), ...courses, ...withSteps(below.slice(rows.length))];
    }
    const areDoses = heads.every(
      ({ text }) => timeIn(text) ?? /^(?:text|days|until|note|food)$/.test(holdsOf(text) ?? ""),
    );
    if (!first || !heads.length || !areDoses || !ofSteps.test(first.text)) continue;
    const name = lines.slice(0, at).findLastIndex((above) => namesMedicine(above));
    if (name < 0 || name < at - 2) continue;
    // Below a name that stands alone, each row is a step, in whatever words it begins: "till the pack is gone   4 mg".
    const isAlone = cellsOf(lines[name]!).length < 2 && !hasTimes(lines[name]!);
    const rows = isAlone
      ? upTo(
          below.map(cellsOf),
          (cells) => cells.length < 2 || cells.some(({ text }) => asksFor(text) && !isStep.test(text)),
        )
      : rowsOf();
    // "30   1   0   1" below them is for how many days.
    const isLength = rows.length === 1 && /^\d+$/.test(rows[0]![0]!.text);
    if (!rows.length || isLength) continue;
    const steps = rows.map(([step, ...doses]) => {
      const isWhole = doses.length === heads.length;
      const said = doses.map(({ text }, i) =>
        isWhole && timeIn(heads[i]!.text) ? `${text} ${heads[i]!.text.toLowerCase()}` : text,
      );
      // "From   To"
      const isSpan = isWhole && /^\W*(?:to|till?|until)\W*$/i.test(heads[0]!.text);
      const when = isSpan ? `${step!.text} to ${said.shift()}` : step!.text;
      return said.length ? `${when}: ${said.join(", ")}` : when;
    });
    const own = [...lines.slice(name, at), ...steps].map((text) => text.trim()).join("; ");
    return [
      ...lines.slice(0, name),
      `${ROW}${lines[name]!.trim()} ; ${UNSURE}${AS_WRITTEN}${own}`,
      ...withSteps(below.slice(rows.length)),
    ];
  }
  return [...lines];
}

const label =
  "(composition|contains|salts?|generic(?: name)?|dos(?:e|age)|frequency|how often|time(?:s|ings?)?|when|food|duration|days|period|route|instructions?|remarks?|qty|quantity)";

const isContents = /^(?:comp|cont|salt|gen)/i;

const labelled = new RegExp(`^\\W*${label}\\s*[:=]\\s*(\\S.*)$`, "i");

/** "Ecosprin 75  Dose: 0-1-0" stands as close as one cell. */
const eachLabelled = ({ text }: Cell) =>
  text.split(new RegExp(`\\s+(?=${label.replace("(", "(?:")}\\s*[:=])`, "i"));

const labelledName =
  /^\W*(?:\d{1,2}[.)]\s*)?(?:(?:medicine|drug|brand|trade|product|item)(?: name)?|name)\s*[:=]\s*(\S.*)$/i;

/** "Name: Pan D Capsule" above "Composition: ..." and "Dose: 1   Time: Before breakfast   Days: 15": a row for each medicine. */
function withLabels(lines: readonly string[]) {
  const read: string[] = [];
  for (let at = 0; at < lines.length; at++) {
    const [first = "", ...others] = cellsOf(lines[at]!).flatMap(eachLabelled);
    const [, name = ""] = labelledName.exec(first) ?? [];
    const isOfForm = (row: string) => {
      const cells = cellsOf(row).flatMap(eachLabelled);
      return cells.length > 0 && cells.every((text) => labelled.test(text));
    };
    const below = name ? upTo(lines.slice(at + 1), (row) => !isOfForm(row)) : [];
    const parts = [...others, ...below.flatMap(cellsOf).flatMap(eachLabelled)].map((text) =>
      labelled.exec(text),
    );
    const said = parts.flatMap((part) => (part ? [[part[1]!, part[2]!.trim()] as const] : []));
    const contents = said.find(([head]) => isContents.test(head))?.[1];
    const isMedicine =
      findMedicines(name).length > 0 || [withForm, withStrength].some((words) => words.test(name));
    if (!name || said.length < parts.length || said.length < 2 || !(contents || isMedicine)) {
      read.push(lines[at]!);
      continue;
    }
    at += below.length;
    const how = said.flatMap(([head, text]) => {
      const column = { text: head, from: 0, to: 1, holds: holdsOf(head) ?? "text", isKnown: true } as const;
      return isContents.test(head) ? [] : inWords(text, column, []) || [];
    });
    const own = [lines[at - below.length]!, ...below]
      .map((row) => row.trim().replace(/\s+/g, " "))
      .join("; ");
    read.push(`${ROW}${name}${contents ? ` (${contents})` : ""} ; ${how.join(" ")}${AS_WRITTEN}${own}`);
  }
  return read;
}

/** "STOP", "Medicines to continue" */
const headsChange = (text: string) =>
  /\b(?:stop(?:ped)?|avoid|continued?|existing|start(?:ed)?|take|new|changed?|increased?|reduced?|same|unchanged)\b/i.test(
    text,
  ) &&
  !/\d/.test(text) &&
  text.length < 40 &&
  saysWhere(text) &&
  !namesMedicine(text);

const insteadOf = /^\W*(?:instead of|in place of|replaces?|replaced|not)\W*$/i;

/** Heads what was taken until now, or was given, beside a list of what is taken from now on */
const headsFormer =
  /\b(?:old|prev(?:ious)?(?:ly)?|earlier|former(?:ly)?|past|last (?:visit|time|month|week|prescription)|so far|before(?! (?:food|meals?|breakfast|lunch|dinner|bed|sleep))|(?:till?|until|up ?to) (?:now|today)|was|were|had|took|given|stop(?:ped)?|discontinued|(?:in|during) (?:the )?(?:ward|hospital|stay)|(?:on|at) (?:arrival|admission))\b/i;

const headsNow =
  /\b(?:new|now|today|present|current|revised|continued?|start|to take|to be taken|(?:at|for) home|(?:on|at|after) (?:discharge|d\/c)|this visit|we agreed|should|to be used|switch(?:ed)? to|replaced by|advised)\b/i;

/** Heads how a medicine was taken, where the next column tells how it is taken from now on. */
const ofBefore =
  /^\W*(?:what (?:he|she|you|i) (?:had|took|takes?)|old|earlier|was|previous(?:ly)?|prior|usual|existing|(?:till|until|up ?to) now|(?:at )?home|before(?! (?:food|meals?|breakfast|lunch|dinner)))\b/i;

const fromNow =
  /^\W*(?:what we (?:agreed|decided|chang\w+)|new|now|is|from (?:now|today)|chang(?:ed?|es) to|hereafter|revised|current(?:ly)?|today|(?:at|on|after) discharge)\b/i;

const areOldAndNew = (old: string, now: string) =>
  (headsFormer.test(old) && headsNow.test(now) && !headsFormer.test(now)) ||
  (ofBefore.test(old) && fromNow.test(now));

/** "First month   Then", "Now   From 10 Jan" */
const headsStep = ({ text }: Cell) =>
  /\d/.test(text) || holdsOf(text) === "phase" || /^\W*(?:first|then|after|later|next|before)\b/i.test(text);

const isEnd = (text: string) => isStopped.test(text.replace(/^\W*to (?:be )?(?=[a-z])/i, ""));

const isStrength = /^\d[\d./]*(?: ?m[cg]g?)?(?=[\s,])/i;

/** "Glargine 18 units HS", where nobody knows the name */
const asksFor = (text: string) => namesMedicine(text) || (isUnknownName(text) && hasTimes(text));

/** What is taken now of a medicine, where beside it stands "same", "stop" or only a dose. */
function changedTo(old: string, now: string) {
  if (!old || !now || asksFor(now)) return now && !isNone(now) ? now : "";
  if (isAsBefore.test(now)) return old;
  if (isEnd(now) || isNone(now)) return withStop(old);
  const words = old.split(" ");
  const isDose = (at: number) =>
    goesOn(words.slice(at).join(" ")) && !isStrength.test(`${words.slice(at).join(" ")} `);
  const dose = isStrength.test(now)
    ? words.findIndex((word) => /^\d/.test(word))
    : words.findIndex((_, at) => at && isDose(at));
  return `${words.slice(0, dose < 0 ? undefined : dose).join(" ")} ${now}`;
}

/** What stands in a row below each of two heads, where nothing else does. */
function besideOf(written: string, [first, second]: readonly [Cell, Cell]) {
  // A long cell can come close to the next one.
  const close = cellsOf(written)
    .filter(({ from, to }) => from < second.from - 4 && to > second.from)
    .flatMap(wordsOf)
    .find(({ from }) => Math.abs(from - second.from) < 4 && asksFor(written.slice(from)));
  const row = close ? `${written.slice(0, close.from)}   ${written.slice(close.from)}` : written;
  const cells = cellsOf(row).filter(({ text, to }) => !(to < first.from && /^\d{1,2}\W?$/.test(text)));
  // Where letters are narrow, no cell stands below its head.
  const isPair = cells.length === 2 && (asksFor(cells[1]!.text) || cells[1]!.from >= second.from - 3);
  const start = isPair ? 1 : cells.findIndex(({ from }) => from > second.from - 4);
  const sides = [cells.slice(0, start < 0 ? undefined : start), start < 0 ? [] : cells.slice(start)];
  const isCrossed = !isPair && sides[0]!.some(({ to }) => to > second.from);
  const texts = sides.map((side) =>
    side
      .map(({ text }) => text)
      .join(" ")
      .replace(/^\d{1,2}[.)]? +(?=\p{L}{3})/u, ""),
  ) as [string, string];
  const isOfList = (text: string) =>
    !text || asksFor(text) || goesOn(text) || isNone(text) || isAsBefore.test(text) || isEnd(text);
  return cells.length && !isCrossed && texts.every(isOfList) ? texts : undefined;
}

/**
 * What was taken beside what is taken from now on, each with its dose, below any two heads: where both name a medicine in
 * one row, with other doses, the right one holds, unless the heads say otherwise.
 */
function asOfNow(lines: readonly string[]): string[] {
  for (const [at, line] of lines.entries()) {
    const heads = cellsOf(line).filter(({ text }) => !/^\W*(?:s[rl]?\.? ?)?(?:no\.?)?\W*$/i.test(text));
    const [left, right] = heads as [Cell, Cell];
    const isOther = ({ text }: Cell) =>
      text.length > 50 ||
      // "From 20 Jan" names none.
      (asksFor(text) && !isOrdinary(text)) ||
      hasTimes(text) ||
      !!timeIn(text) ||
      isSide(text) ||
      headsOthers.test(text.toUpperCase());
    if (heads.length !== 2 || heads.some(isOther)) continue;
    const below = lines.slice(at + 1);
    const rows = upTo(
      below.map((row) => besideOf(row, [left, right])),
      (row) => !row,
    ) as [string, string][];
    const isOf = (one: string, other: string) =>
      isWithin(one, other) || (asksFor(one) && firstWord(one) === firstWord(other));
    const isChanged = rows.some(
      ([old, now]) => old !== now && isOf(now, old) && hasTimes(old) && hasTimes(now),
    );
    const isSaid = areOldAndNew(left.text, right.text);
    const areBoth = rows.some(([old, now]) => asksFor(old) && now);
    if (!(isChanged || (isSaid && areBoth))) continue;
    const rest = asOfNow(below.slice(rows.length));
    // "Weekdays   Weekends", "Current   Target": who knows which holds?
    const isClear =
      [left, right].some(({ text }) => headsFormer.test(text)) ||
      [headsNow, fromNow].some((words) => words.test(right.text));
    if (!isSaid && !headsFormer.test(right.text) && (!isClear || heads.some(headsStep))) {
      const asWritten = (text: string, head: string) =>
        !text || isNone(text)
          ? []
          : /\d/.test(head)
            ? [`${text} (${head})`]
            : [`${ROW}${text} ; ${UNSURE}${AS_WRITTEN}${head}: ${text}`];
      // "Withheld" beside a medicine is said of it, and so is a dash, unless the other head tells for how long it is taken.
      const isOfOld = (old: string, now: string) =>
        isOf(now, old) || (!!old && !!now && !asksFor(now) && !(isNone(now) && /\d/.test(left.text)));
      const steps = rows.flatMap(([old, now]) =>
        isOfOld(old, now)
          ? `${ROW}${old} ; ${UNSURE}${AS_WRITTEN}${left.text}: ${old}; ${right.text}: ${now}`
          : [...asWritten(old, left.text), ...asWritten(now, right.text)],
      );
      return [...lines.slice(0, at), ...steps, ...rest];
    }
    const isTurned = headsFormer.test(right.text) && !headsFormer.test(left.text);
    const [former, ...changes] = isTurned
      ? [right, ...rows.map(([now, old]) => [old, now] as const)]
      : [left, ...rows];
    // What is stopped is told by itself.
    const before = changes.flatMap(([old, now]) =>
      isNone(old) || isEnd(now) || isNone(now) ? [] : old || [],
    );
    // What a ward gave is no list of somebody's own.
    const isGiven = /\b(?:given|ward|hospital)\b/i.test(former.text);
    return [
      ...lines.slice(0, at),
      ...(isGiven || !before.length
        ? []
        : [
            `${FORMER}${headsFormer.test(former.text) ? former.text.replace(/[\s:–-]+$/, "") : "Until now"}: ${before.join(", ")}`,
          ]),
      "Rx",
      ...changes.flatMap(([old, now]) => changedTo(old, now) || []),
      ...rest,
    ];
  }
  return [...lines];
}

/** "STOP   CONTINUE" above the medicines of each: one list after the other. */
function besideEachOther(lines: readonly string[]): string[] {
  for (const [at, line] of lines.entries()) {
    const heads = cellsOf(line);
    if (heads.length < 2 || !heads.every(({ text }) => headsChange(text) || insteadOf.test(text))) continue;
    const below = lines.slice(at + 1);
    const columnOfCell = ({ from }: Cell) => heads.findLastIndex((head) => head.from < from + 4);
    /** "Amlong 5   1-0-0" of one list can be two cells. */
    const inColumns = (row: string) =>
      heads.map((_, column) =>
        cellsOf(row)
          .flatMap((cell) => (columnOfCell(cell) === column ? cell.text : []))
          .join(" "),
      );
    const rows = upTo(
      below,
      (row) =>
        !cellsOf(row).length ||
        // "Tab. Nexpro 40 1-0-0 x 10 days" below both lists is of neither.
        !cellsOf(row).every((cell) => {
          const next = heads[columnOfCell(cell) + 1];
          return columnOfCell(cell) >= 0 && !(next && cell.to > next.from);
        }) ||
        !inColumns(row).every((text) => !text || namesMedicine(text) || goesOn(text)),
    ).map(inColumns);
    const lists = heads.map((_, column) => rows.flatMap((row) => row[column] || []));
    if (lists.some((list) => !list.some((text) => namesMedicine(text)))) continue;
    return [
      ...lines.slice(0, at),
      ...heads.flatMap(({ text }, column) => [insteadOf.test(text) ? "STOP" : text, ...lists[column]!]),
      ...besideEachOther(below.slice(rows.length)),
    ];
  }
  return [...lines];
}

const ofDose =
  "(?:new|changed?|revised|current|present|your|the|her|his|weekly|daily|dos(?:e|es|age|ing)|schedule|plan|chart|table|timings?|how|to|take|use|of|for|from|today|now|this|week|month|is|are|as|follows|below|tablets?|(?:from|until|till|up to)\\b.*\\d.*)\\b";

const headsDoses = new RegExp(
  `^(?=.*\\b(?:dos(?:e|es|age|ing)|schedule|plan|chart|how to (?:take|use))\\b)\\W*(?:${ofDose}\\W*)*((?!${ofDose})[a-z][\\w-]{3,}(?: (?!${ofDose})[\\w-]+)?)\\W*(?:${ofDose}\\W*)*$`,
  "i",
);

/** "New dose of Warf" and "Your Acitrom doses this week" name what the doses below them are of. */
function withoutHeading(line: string, at: number, all: readonly string[]) {
  const [, name = ""] = headsDoses.exec(line) ?? [];
  // "Insulin plan" above "NovoRapid" and "Tresiba" names neither.
  const areNamed = holdsInsulin(name) && all.slice(at + 1, at + 5).some(holdsInsulin);
  return findMedicines(name).length && !areNamed ? name : line;
}

const isWeekday = new RegExp(`^${WEEKDAY}\\W*$`, "i");

/** Stands left of weekdays, or of how much it is on each. */
const besideDays = /^\W*(?:days?|dos(?:e|age)|amount|m[cg]?g|tab(?:let)?s?|units?)\W*$/i;

const isAmount = /^(?:\d[\d./]*|½|[-–—])(?: ?(?:m[cg]g?|tab\w*|units?))?$/i;

/** "Evening   2   1   2" */
const timeOf = (line: string) => {
  const [{ text } = { text: "" }] = cellsOf(line);
  return timeHead.test(inPlainWords(text)) ? ` ${text.toLowerCase()}` : "";
};

const withoutLabel = (line: string) =>
  cellsOf(line).filter(({ text }, at) => at || !(besideDays.test(text) || timeOf(line)));

/** How much it is on each of the `days`: in "2   1   2   mg" the unit stands behind the last, and an empty cell is of none. */
function amountsOn(line: string, days: readonly Cell[]): string[] | undefined {
  const cells = withoutLabel(line);
  const amounts = upTo(cells, ({ text }) => !isAmount.test(text));
  const behind = cells.slice(amounts.length).map(({ text }) => text);
  if (cells.length === days.length) return cells.map(({ text }) => text + timeOf(line));
  if (behind.length > 1 || behind.some(namesMedicine) || amounts.length < 3 || amounts.length > days.length)
    return undefined;
  const said = days.map((day) => amounts.find((cell) => nearest(cell, days) === day)?.text ?? "");
  return [...said.slice(0, -1), [said.at(-1), ...behind].join(" ").trim()].map(
    (amount) => amount && amount + timeOf(line),
  );
}

/** "Mon   Tue   Wed" above "5 mg   4 mg   5 mg", and "Mon 5 mg, Tue 4 mg" below a medicine: how much it is on each day. */
function withWeekdays(lines: readonly string[]): string[] {
  const read: string[] = [];
  for (let at = 0; at < lines.length; at++) {
    // It was put together already.
    if (lines[at]!.startsWith(ROW)) {
      read.push(lines[at]!);
      continue;
    }
    const cells = cellsOf(lines[at]!);
    const days = cells.map(({ text }) => text);
    // "Mon   Wed   Fri   Warf 3 mg"
    const named = days.findIndex((day) => !isWeekday.test(day));
    if (named > 0 && days.findLastIndex((text) => namesMedicine(text)) === named) {
      read.push(`${lines[at]!.slice(cells[named]!.from)} ${days.slice(0, named).join(", ")}`);
      continue;
    }
    const heads = withoutLabel(lines[at]!);
    const isHead = heads.length > 2 && heads.every(({ text }) => isWeekday.test(text));
    const rows = isHead
      ? upTo(
          lines.slice(at + 1).map((row) => amountsOn(row, heads)),
          (row) => !row,
        )
      : [];
    at += rows.length;
    const line = rows.length
      ? heads
          .flatMap(({ text }, column) => {
            const said = rows.flatMap((row) => row![column] || []);
            return said.length ? [text, ...said].join(" ") : [];
          })
          .join("; ")
      : lines[at]!;
    const start = line.search(byWeekday);
    const own = line.slice(0, start);
    const name = /[a-z]/i.test(own) ? own : (read.at(-1) ?? "");
    if (start < 0 || !namesMedicine(name) || hasTimes(name)) read.push(line);
    else {
      const written = (name === own ? line : `${read.pop()}; ${line}`).trim();
      read.push(`${ROW}${name.trim()} ; ${UNSURE}${AS_WRITTEN}${written}`);
    }
  }
  return read;
}

const headsAdvice =
  /^\W*(?:(?:advice|instructions?|orders?) (?:on|for|about) ([a-z]{4,})|([a-z]{4,}) (?:advice|instructions?|orders?))\W*$/i;

/**
 * "ADVICE ON WARFARIN" above "Wed 30-12   NO TABLET" and "Sun   Mon   Tue" above "5 mg   4 mg   5 mg": all of it is about one,
 * which none of these lines names.
 */
function withAdviceOn(lines: readonly string[]): string[] {
  const at = lines.findIndex((line) => findMedicines(headsAdvice.exec(line)?.slice(1).join("") ?? "").length);
  const name = headsAdvice
    .exec(lines[at] ?? "")
    ?.slice(1)
    .join("");
  if (!name) return [...lines];
  const below = upTo(
    lines.slice(at + 1, at + 13),
    (line) => !line.trim() || namesMedicine(line) || /^[^a-z\d]{8,}$/.test(line) || headsPart.test(line),
  );
  if (!below.some((line) => /\d ?mg\b|\btab/i.test(line))) return [...lines];
  const said = below.flatMap((line, index) => {
    const days = cellsOf(line);
    const isHead = (cells: readonly Cell[]) =>
      cells.length > 2 && cells.every(({ text }) => isWeekday.test(text));
    if (isHead(days)) return [];
    const heads = cellsOf(below[index - 1] ?? "");
    return isHead(heads)
      ? days.map(({ text }, column) => `${heads[column]?.text ?? ""} ${text}`.trim()).join(", ")
      : line.replace(/\s+/g, " ").trim();
  });
  return [
    ...lines.slice(0, at),
    `${ROW}${name} ; ${UNSURE}${AS_WRITTEN}${name}: ${said.map((part) => part.replace(/[\s:;]+$/, "")).join("; ")}`,
    ...withAdviceOn(lines.slice(at + 1 + below.length)),
  ];
}

const isUnknownName = (text: string) => /^[A-Z][A-Za-z]{3}/.test(text) && !isOrdinary(text);

/** "Old   New" beside the names of medicines: each as it is taken now. */
function withChanges(lines: readonly string[]): string[] {
  for (const [at, line] of lines.entries()) {
    const heads = cellsOf(line);
    const isChange =
      heads.length === 3 && ofBefore.test(heads[1]!.text) && fromNow.test(heads[2]!.text) && !/\d/.test(line);
    if (!isChange) continue;
    const [name, old, now] = heads as [Cell, Cell, Cell];
    const below = lines.slice(at + 1);
    const rows = upTo(below, (row) => cellsOf(row).length < 2);
    const isOf = (cell: Cell, head: Cell, next?: Cell) =>
      cell.from > head.from - 3 && (!next || cell.from < next.from - 2);
    const read = rows.map((row) => {
      const [first, ...doses] = cellsOf(row);
      const inColumn = (head: Cell, next?: Cell) =>
        doses.flatMap((cell) => (isOf(cell, head, next) ? cell.text : [])).join(" ");
      return { row, first: first!, before: inColumn(old, now), dose: inColumn(now) };
    });
    const isWhole = ({ first, before, dose }: (typeof read)[number]) =>
      (namesMedicine(first.text) || isUnknownName(first.text)) && first.from < name.to && !!before && !!dose;
    if (!read.length || !read.every(isWhole)) continue;
    return [
      ...lines.slice(0, at),
      ...read.flatMap(({ row, first, before, dose }) => {
        const isSame = isAsBefore.test(dose);
        // A dash can be "nothing any more" or "nothing new".
        const how = isSame ? before : dose.replace(/^[-–—.\s]+$/, UNSURE);
        if (/^\W*(?:stop|discontinue|omit|off)/i.test(how)) return withStop(row.trim());
        if (isNone(how)) return [];
        // "Dytor 5" that is "10 mg OD" now
        const isOther = /^\d[\d.]*(?: ?m[cg]g?)? +(?:[½\d]-|[obt]ds?\b|hs\b|at\b|in\b)/i.test(how);
        const bare = isOther ? first.text.replace(/ \d[\d./]*(?: ?m[cg]g?)?$/i, "") : first.text;
        return `${ROW}${bare} ${how}${AS_WRITTEN}${row.trim()}`;
      }),
      ...withChanges(below.slice(rows.length)),
    ];
  }
  return [...lines];
}

const ROMAN = ["i", "ii", "iii", "iv", "v", "vi", "vii", "viii", "ix", "x"];

/** "iii) Tab. Pan 40" and "Drug 3   Pan 40" as the third, where it stood. */
const withPlainNumber = (line: string) =>
  line
    .replace(
      new RegExp(`^(\\s*)\\(?(${ROMAN.join("|")})(?:\\)|\\.(?=\\s*(?:${FORMS})\\b|\\s+[a-z]{4}))`, "i"),
      (all, blanks: string, number: string) =>
        `${blanks}${ROMAN.indexOf(number.toLowerCase()) + 1})`.padEnd(all.length),
    )
    // "Rx | Pan 40 | 1-0-0", "Rx 1) Telma 40 OD"
    .replace(/^(\s*)(?:rx|℞)(?: *\| *|[ :.-]*(?=\(?1[.)] ?[a-z]))/i, (all, blanks: string) =>
      blanks.padEnd(all.length),
    )
    // Sat isabgol is what it is made of, and no Saturday.
    .replace(/\b(isa[bp]g[ou]l\w*)[ (-]+sat\b\)?/i, (all, name: string) => name.padEnd(all.length))
    .replace(
      /^(\s*)(?:drug|medicine|no\.?|step) ?(\d{1,2})(?=[.:)]? +[a-z])[.:)]?/i,
      (all, blanks: string, number: string) => `${blanks}${number})`.padEnd(all.length),
    );

/** "Rx  Vertin 16   1-1-1" is a heading, and the first medicine beside it. */
function besideRx(line: string) {
  const [rx = ""] = /^\s*(?:rx|℞) +(?=[a-z]{3})/i.exec(line) ?? [];
  const rest = line.slice(rx.length);
  return rx && (firstIn(rest).length || withStrength.test(rest))
    ? ["Rx", rest.padStart(line.length)]
    : [line];
}

const explained =
  "(?:[maen]|[obtq]\\.?d\\.?s?|[btq]id|h\\.?s|sos|prn|stat|[ap]\\.?c|b?[ab]\\/?f|b[bld])\\W{0,2}(?:[=:–-]|\\b(?:means|is|stands for)\\b)\\s*[a-z][a-z' ]{1,30}[a-z](?![a-z])";

const isKindOf = new RegExp(`\\b(?:${FORMS}|shampoo|powder|soap|lotion|spray|wash|serum|sunscreen)\\b`, "i");

/** "a. Tacroz oint" and "b. Ionax shampoo" as the first and the second, and so "A. ZYXOCEF" above "1-0-1". */
function withoutLetters(lines: readonly string[]) {
  const lettered = /^(\s*)\(?([a-j])[.)](?=\s+[a-z]{3})/i;
  const isAsked = (line: string, at: number) => {
    const below = lines[at + 1] ?? "";
    const [name = ""] = line.replace(lettered, "").trim().split(/ {3,}/);
    return (
      lettered.test(line) &&
      (firstIn(name).length > 0 ||
        isKindOf.test(name) ||
        withStrength.test(name) ||
        (startsWithDose.test(below) && goesOn(below)))
    );
  };
  const letters = lines.filter(isAsked).map((line) => lettered.exec(line)![2]!.toLowerCase());
  if (!letters.includes("a") || !letters.includes("b")) return lines;
  return lines.map((line, at) =>
    isAsked(line, at)
      ? line.replace(lettered, (all, blanks: string, letter: string) =>
          `${blanks}${letter.toLowerCase().charCodeAt(0) - 96})`.padEnd(all.length),
        )
      : line,
  );
}

/** "M = morning, N = night" explains the letters of a paper: it tells when nothing is taken. */
const isLegend = new RegExp(
  `^\\W*(?:(?:key|notes?|abbreviations?|legend|where)\\b\\W*)?(?:(?:${explained}\\W*){2,}|[a-z/]{1,4} ?= ?[a-z' ]{3,30}\\W*|(?:1 )?(?:tsp|tbsp|(?:tea ?|table ?)?spoon)\\w* ?= ?\\d+ ?ml\\W*)$`,
  "i",
);

const formAlone = new RegExp(`^(\\s*(?:\\d+[.)]? +)?)((?:${FORMS}|[tc])\\.?)( {2,})(?=[a-z]{3})`, "i");

/** "TAB   Pan 40" and "CAP   Becosules" are names, whatever column their forms stand in. */
function withForms(lines: readonly string[]) {
  const isAlone = (line: string) => {
    const [form] = formAlone.exec(line) ?? [];
    return !!form && !goesOn(line.slice(form.length).split(/ {3,}/)[0]!);
  };
  if (lines.filter(isAlone).length < 2) return lines;
  return lines.map((line) =>
    isAlone(line)
      ? line.replace(
          formAlone,
          (_, start: string, form: string, gap: string) => `${start}${gap.slice(1)}${form} `,
        )
      : line,
  );
}

const itemCode =
  /^(\s*(?:\d{1,2}[.)]? +)?)([A-Z]{1,4}[-/]?\d{3,6}|(?!(?:19|20)\d\d )\d{4,8}(?= {2}))(?= +[A-Za-z]{3})/;

/** "T0417   Levetiracetam 500" and "T0102   Folic acid 5": software counts what it knows, and the name stands behind that. */
function withoutItemCodes(lines: readonly string[]) {
  const isItem = (line: string) => {
    const [code] = itemCode.exec(line) ?? [];
    return !!code && namesMedicine(line.slice(code.length));
  };
  if (lines.filter(isItem).length < 2) return lines;
  return lines.map((line) =>
    isItem(line) ? line.replace(itemCode, (code, number: string) => number.padEnd(code.length)) : line,
  );
}

/**
 * "1   0   1   5   10" and "1-0-1   5   10": where two a day are taken, what is twice as much as the days is to buy. So "5d"
 * stands for the days, whatever heads them.
 */
function withDays(line: string) {
  const cells = cellsOf(line);
  for (const [at, { text, from, to }] of cells.entries()) {
    const next = cells[at + 1];
    if (!next || ![text, next.text].every((figure) => /^(?:[2-9]|[1-9]\d{1,2})$/.test(figure))) continue;
    const before = cells.slice(0, at).map((cell) => cell.text);
    const start = before.findLastIndex((cell) => !/^(?:[0-3½]|[-–—xX])$/.test(cell)) + 1;
    const counts = start < at ? before.slice(start) : (before.at(-1) ?? "").split(/ ?[-–—] ?/);
    const isWhole =
      counts.length > 2 && counts.length < 5 && counts.every((count) => /^(?:[0-3½]|[-–—xX])$/.test(count));
    const each = counts.reduce((sum, count) => sum + (count === "½" ? 0.5 : Number(count) || 0), 0);
    const [days, quantity] = [text, next.text].map(Number) as [number, number];
    if (!isWhole || !each || Math.ceil(days * each) !== quantity || line[to] !== " ") continue;
    const rest = line.slice(next.to);
    return `${line.slice(0, from)}${days}d`.padEnd(next.to) + rest;
  }
  return line;
}

/** "Dispensed: Pan 30, Telma 30" and "(28 days medicine issued from the counter)" count what other lines ask for. */
const isHandedOut = (line: string, all: readonly string[]) =>
  /^\W*(?:(?:medicines?|drugs?) )?(?:dispensed|supplied|issued|handed over)\b[^:]{0,20}:|^\W*\((?:\d+ (?:days?|weeks?|months?)['’]? )?(?:medicines?|tablets|drugs) (?:dispensed|supplied|issued)\b/i.test(
    line,
  ) &&
  !hasTimes(line) &&
  findMedicines(line).every((medicine) =>
    all.some((other) => other !== line && findMedicines(other).includes(medicine)),
  ) &&
  // What nobody here knows may be asked for nowhere else.
  (line.slice(line.indexOf(":") + 1).match(/\b[A-Z][A-Za-z]{3,}/g) ?? []).every(
    (word) =>
      isOrdinary(word) ||
      findMedicines(word).length > 0 ||
      all.some((other) => other !== line && other.toLowerCase().includes(word.toLowerCase())),
  );

/** A bullet of the paper is no sign of a row that was put together here. */
const withoutBullet = (line: string) =>
  line.replace(/^(\s*)(?:• |● (?=\p{L}[^:\d]{1,25}:\s*\p{L}))/u, "$1- ");

const boxBeforeTime = /^\s*(?:[●○◉⚫⚪◯⬤☐□☑☒✓✔]|\[.?\]|\(.?\))\s*(\p{L}[\p{L} ]{2,20})\s*$/u;

/** "● Morning", "○ Noon" and "● Night" below each other as one line. */
function withTicks(lines: readonly string[]) {
  const isBox = (line = "") => !!timeIn(boxBeforeTime.exec(line)?.[1] ?? "");
  return lines.reduce<string[]>((all, line, at) => {
    if (isBox(line) && isBox(lines[at - 1])) all.push(`${all.pop()}   ${line.trim()}`);
    else all.push(line);
    return all;
  }, []);
}

/** Cells are three blanks apart: two stand between the words of one, where a camera saw wide gaps. */
const withOneBlank = (line: string) =>
  line.replace(/\S+(?: {1,2}\S+)*/g, (cell) => cell.replace(/ {2}/g, " ").padEnd(cell.length));

/** How "After" above "breakfast" is written in short */
const inShort: Readonly<Record<string, string>> = {
  "empty stomach": "BB",
  "before breakfast": "BB",
  "after breakfast": "AB",
  "before lunch": "BL",
  "after lunch": "AL",
  "before dinner": "BD",
  "after dinner": "AD",
  "bed time": "HS",
};

const bareHour = /^(?:1[0-2]|0?[1-9])(?:[.:][0-5]\d)?$/;
const halfOfDay = /^[ap]\.?m\.?$/i;

/** "6:30   9:30   12:30" above "am   am   pm" */
function withWholeHours(lines: readonly string[]) {
  const all = [...lines];
  for (const [at, line] of all.entries()) {
    const halves = cellsOf(all[at + 1] ?? "");
    if (halves.length < 2 || !halves.every(({ text }) => halfOfDay.test(text))) continue;
    const hours = cellsOf(line).filter(({ text }) => bareHour.test(text));
    if (hours.length !== halves.length) continue;
    // What follows stays where it stood, as far as there is room.
    all[at] = hours.reduceRight(
      (text, { to }, hour) =>
        `${text.slice(0, to)} ${halves[hour]!.text}${text.slice(to).replace(/^ {1,3}(?= {3})/, "")}`,
      line,
    );
    all[at + 1] = "";
  }
  return all;
}

/** "Medicine   After       After" above "breakfast   dinner": times of day whose heads reach over two lines. */
function withWholeTimes(lines: readonly string[]) {
  const all = [...lines];
  for (const [at, line] of all.entries()) {
    const pairs = cellsOf(line).flatMap((cell) => {
      const below = cellsOf(all[at + 1] ?? "").find(({ from, to }) => from < cell.to && to > cell.from);
      const short = below && inShort[`${cell.text} ${below.text}`.toLowerCase()];
      return short ? { cell, below, short } : [];
    });
    if (pairs.length < 2) continue;
    for (const { cell, below, short } of pairs) {
      all[at] = all[at]!.slice(0, cell.from) + short.padEnd(cell.text.length) + all[at]!.slice(cell.to);
      all[at + 1] =
        all[at + 1]!.slice(0, below.from) + " ".repeat(below.text.length) + all[at + 1]!.slice(below.to);
    }
    // "Days" may stand in the second line alone.
    for (const { from, to, text } of cellsOf(all[at + 1]!))
      if (!all[at]!.slice(Math.max(0, from - 3), to + 3).trim()) {
        all[at] = all[at]!.slice(0, from).padEnd(from) + text + all[at]!.slice(to);
        all[at + 1] = all[at + 1]!.slice(0, from) + " ".repeat(text.length) + all[at + 1]!.slice(to);
      }
  }
  return all;
}

const ofMeal: readonly (readonly [head: RegExp, letter: string])[] = [
  [/morning|breakfast/, "B"],
  [/noon|lunch/, "L"],
  [/dinner|night/, "D"],
];

/** "Before", "AF", "Before / After" */
const aroundMeal = /^(?:\W*\b(?:before|after|[ab]\/?f)\b(?: (?:food|meals?))?\W*)+$/i;

/** "- / 1" below "Before / After" */
const inHalves = /^(\S+(?: ?(?:units?|u|tab|ml))?) ?\/ ?(\S+(?: ?(?:units?|u|tab|ml))?)$/i;

/** "Breakfast   Lunch" above "Before   After   Before   After", or above "Before/After   Before/After": each meal has two halves. */
function withHalves(lines: readonly string[]) {
  const all = [...lines];
  const put = (at: number, { from, to }: Cell, text: string) => {
    all[at] = all[at]!.slice(0, from) + text.padEnd(to - from) + all[at]!.slice(to);
  };
  for (const [at, line] of lines.entries()) {
    const letterOf = ({ text }: Cell) => ofMeal.find(([head]) => head.test(timeIn(text) ?? ""))?.[1];
    const heads = cellsOf(line).filter(letterOf);
    const halves = cellsOf(lines[at + 1] ?? "").filter(({ text }) => aroundMeal.test(text));
    const order = halves.flatMap(({ text }) => text.match(/\b[ab](?=efore|fter|\/?f)/gi) ?? []);
    // Bedtime has none.
    const meals = heads.slice(0, order.length / 2);
    if (meals.length < 2 || order.length !== meals.length * 2 || heads.length > meals.length + 1) continue;
    const end = lines.indexOf(NEXT_PAGE, at);
    const rows = lines.slice(0, end < 0 ? undefined : end).flatMap((row, below) =>
      below > at + 1
        ? cellsOf(row)
            .filter(({ from, text }) => from > meals[0]!.from - 6 && inHalves.test(text))
            .map((cell) => ({ below, cell }))
        : [],
    );
    for (const { below, cell } of rows) {
      const [, ...amounts] = inHalves.exec(cell.text)!;
      const half = amounts.findIndex((amount) => !isNone(amount));
      // Both before and after it, nobody is reminded.
      if (half < 0) put(below, cell, "-");
      else if (isNone(amounts[1 - half]!))
        put(below, cell, `${amounts[half]} ${order[half]!.toUpperCase()}/F`);
    }
    if (!rows.length && halves.length < order.length) continue;
    if (!rows.length) {
      for (const meal of meals) put(at, meal, "");
      for (const [index, half] of halves.entries())
        put(at, half, `${order[index]!.toUpperCase()}${letterOf(meals[index >> 1]!)}`);
    }
    for (const half of halves) put(at + 1, half, "");
    if (!/[^\s|]/.test(all[at + 1]!)) all[at + 1] = "";
  }
  return all;
}

const isCutOff = /\b(?:(?:more|less) than|gap of|max(?:imum)?(?: of)?|at most|up ?to)$/i;
const headsTable = /^\D*\b(?:medicines?|drugs?|name|dos(?:e|age)|frequency|duration|days|timing)\b\D*$/i;

/** "not more than   10" above "2 in a day   tablets": a row without heads of which each cell goes on below it. */
function withWholeCells(lines: readonly string[]) {
  const all: string[] = [];
  const hasGaps = lines.some((line) => line.endsWith(GAP));
  const isOf = (cell: Cell, { from }: Cell) => Math.abs(cell.from - from) < 2;
  let above: readonly Cell[] = [];
  /** Below heads, rows are put together by their columns. */
  let isHeaded = false;
  for (const [at, line] of lines.entries()) {
    const below = cellsOf(line.replace(GAP, ""));
    const name = above.find(({ text }) => /\p{L}/u.test(text));
    // "500   days, then" below "Tab. Shelcal   1 OD x 5", with no gap between them: of other cells nobody knows how wide they are.
    const isOpen =
      hasGaps &&
      !isHeaded &&
      !all.at(-1)?.endsWith(GAP) &&
      !!name &&
      above.filter(({ text }) => namesMedicine(text)).length === 1 &&
      namesMedicine(name.text) &&
      below.every(
        (cell) =>
          !namesMedicine(cell.text) &&
          (isOf(name, cell) ? /^\(?\d/.test(cell.text) : isOf(above.at(-1)!, cell)),
      );
    const isCut =
      below.every((cell) => above.slice(1).some((one) => isOf(one, cell))) &&
      below.some((cell) =>
        above.some((one) => isOf(one, cell) && isCutOff.test(one.text) && /^[\da-z]/.test(cell.text)),
      );
    const isRest =
      above.length > 1 &&
      below.length > 0 &&
      (isOpen || isCut) &&
      !lines.slice(0, at).some((one) => cellsOf(one).length > 1 && headsTable.test(one));
    if (isRest) {
      above = above.map((cell) => ({
        ...cell,
        text: [cell.text, ...below.flatMap((one) => (isOf(cell, one) ? one.text : []))].join(" "),
      }));
      all[all.length - 1] =
        above.reduce((text, cell) => (text && `${text}   `).padEnd(cell.from) + cell.text, "") +
        (line.endsWith(GAP) ? GAP : "");
    } else {
      above = below;
      all.push(line);
      isHeaded ||= hasGaps && columnsIn(line, lines.slice(at + 1, at + 9)).length > 0;
    }
  }
  return all;
}

const hours =
  /\b(?:morning|(?:after)?noon|evening|night)\W{1,8}(\d{1,2})(?:[.:]\d\d)? *(?:[ap]\.?m\.?)? *(?:-|–|to) *(\d{1,2})\b(?! *(?:-|[a-z]{3}))/gi;

/** "Morning 10 - 2   Evening 6 - 9": for so long a clinic is open. No tablet is taken "8 - 9 am", and "morning 1 - 5 days" is one. */
const tellsOpening = (text: string) =>
  !begins(text) &&
  !findMedicines(text).length &&
  [...inEnglish(text).matchAll(hours)].some(
    ([, from, to]) => Number(from) > 4 && Number(to) < 13 && (Number(to) - Number(from) + 12) % 12 > 2,
  );

const clockRange =
  /\b(\d{1,2})(?:[.:]\d\d)? *(?:[ap]\.?m\.?)? *(?:-|–|to) *(\d{1,2})(?:[.:]\d\d)? *[ap]\.?m\b/gi;

const ofVisits =
  /\b(?:timings?|time|consult\w*|opd|clinic|hours|open|visiting|appointments?|chamber|(?:mon|tue|wed|thu|fri|sat|sun)[a-z]*)\b/i;

/** "Consultation   Mon - Sat   4.30 pm to 7.30 pm" heads no columns. */
const tellsVisits = (line: string) =>
  !findMedicines(line).length &&
  !isMedicineLine(line) &&
  [...line.matchAll(clockRange)].some(
    ([, from, to]) => (Number(to) - Number(from) + 12) % 12 > 2 || ofVisits.test(line),
  );

/**
 * A line without when its clinic is open, which could be taken for the head of a table. Beside an insulin, "night 10 - 14" are
 * its units.
 */
const withoutHours = (line: string) =>
  tellsVisits(line)
    ? line.replace(/(?<=\S) {2,}(?=\S)/g, " ")
    : holdsInsulin(line)
      ? line
      : cellsOf(line).reduce(
          (rest, { text, from, to }) =>
            tellsOpening(text) ? rest.slice(0, from) + " ".repeat(to - from) + rest.slice(to) : rest,
          line,
        );

const isRule = /^ *[-–—_=~*+|][-–—_=~*+| ]{5,}$/;

/** What puts together what belongs together, one after the other. */
const TOGETHER: readonly ((lines: readonly string[]) => readonly string[])[] = [
  withAdviceOn,
  withLabels,
  withWholeHours,
  withWholeTimes,
  withHalves,
  withWholeCells,
  withContents,
  (lines) => lines.map(withoutHeading),
  withTicks,
  asOfNow,
  besideEachOther,
  withChanges,
  withWeekdays,
  (lines) => withSteps(lines),
  behindTimes,
  besideTimes,
  turned,
  withHeadings,
  oneAfterTheOther,
];

/** The lines of a page as one reads them. */
export function inReadingOrder(page: readonly string[]) {
  const lines = page.filter((line) => !isRule.test(line));
  const isPhoto = lines.some((line) => line.startsWith(PHOTO));
  // Then a figure can be missing anywhere, and else in the lines that end with that sign.
  const isUnsure = lines.some((line) => line.startsWith(PHOTO + MISSED));
  // Alone in the paper, "|" is a one, and no line of a table.
  const isRuled = lines.filter((line) => line.includes("|")).length > 1;
  const whole = lines.map((line) =>
    withoutHours(withLetters(withOneBlank(line.replace(PHOTO + MISSED, PHOTO))))
      .replace(isRuled ? /$^/ : /(?<= {3})\|(?= {3})/g, "1")
      // "Page 2 of 2" above a table heads none of its columns.
      .replace(/\bpage\W{0,3}\d+ ?(?:of|\/) ?\d+\b/gi, (page) => " ".repeat(page.length))
      // ".5 mg" is no 5 mg.
      .replace(/(?<![\w.)])\.(?=\d+ ?(?:m[cg]g?|g|ml)\b)/gi, "0.")
      // "STOP THESE :   Tab. Amlong 5,   Tab. Lasix" is a list below a table, and no row of it.
      .replace(/^\W*\p{L}[^\d:]{2,40}:\s(?=.*,\s{2,}\S).*$/u, (list) =>
        list.replace(/(?<=[:,])\s{2,}(?=\S)/g, " "),
      )
      // "1 - 0 -   1" is one cell.
      .replace(
        /(?<![\w.-] ?)[0-3½] ?- ?[0-3½] *- *[0-3½](?![\w./]| *-)|(?<![\w.-] ?)[0-3½] *- *[0-3½] ?- ?[0-3½](?![\w./]| *-)/g,
        (counts) => counts.replace(/ {2,}/g, " ").padEnd(counts.length),
      )
      // "7 ml  -----  twice daily  -----  7 days" are three cells; in "5 ml ---- 5 ml" the line stands for a time of day.
      .replace(
        /(?<=[^\s\d½xXoO–—_-] +)[-–—_]{3,}(?= +(?:(?!x )\p{L}|\d+ ?(?:hours?|days?|weeks?|months?|times)\b))/gu,
        (dashes) => " ".repeat(dashes.length),
      )
      // "Dolo 650   9 nos" and "Hexidine   1 bottle" tell how many to buy.
      .replace(/(?<=\p{L}{3}.* {3,})(?:\d{1,3} ?nos?\b\.?|\d{1,2} (?:bottle|tube|strip)s?)(?=\s*$)/u, "")
      // The x of "x  12 days" is no cell of its own.
      .replace(/(?<!\S)x( {1,2}) (?=\d+ ?(?:d|days?|wks?|weeks?|months?)\b)/gi, "$1x "),
  );
  const legend = legendOf(whole);
  const rows = whole
    .filter((_, at) => !legend.isLegend(at))
    .map((line) => withOneBlank(legend.withHeads(line)));
  const told = withoutSlips(withForms(withoutItemCodes(rows))).filter(
    (line) => !isLegend.test(line) && !isHandedOut(line, rows),
  );
  const read = withoutLetters(told.flatMap(besideRx)).map((line) =>
    // PDFs set the figures of Hindi apart: "3 0" days
    withPlainNumber(
      withDays(
        withPlainFigures(withoutBullet(line.replace(/(?<![०-९] )([०-९]) ([०-९])(?! [०-९])/g, "$1$2"))),
      ),
    ),
  );
  return rowsTogether(
    TOGETHER.reduce<readonly string[]>((all, put) => put(all), read),
    isPhoto,
    isUnsure,
    legend,
  );
}
