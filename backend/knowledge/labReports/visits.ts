import { capital } from "@/domain/text";
import { GAP } from "../../papers/layout";
import { eachKnown, goesOn, hasTimes, isMedicineLine, lead, namesMedicine } from "../medicines/entries";
import { findMedicines } from "../medicines/find";
import { bareName, medicinesIn } from "../medicines/prescribed";
import { FORMER, NEXT_PAGE } from "../medicines/rows";
import { datesIn, months } from "../papers/dates";
import { sendsOn } from "../papers/sendsOn";
import { diaryIn, ofBody } from "./clean";
import { type Cell, cellsOf, dayOf, distance, headIn, nearest, withHeads, wordsOf } from "./table";
import { findName, hasFigure, nameLength, ofThePaper, unitsIn, withoutUnits } from "./words";

const ofVisit = /^(?:post[ -]?)?(?:b\.?p\.?|pulse|w(?:eigh)?t\b.*?)(?:[ -](?:post|after))?$/i;

/** What was measured before a dialysis, or before blood was given, is over. */
const isBefore = /\b(?:pre|before)\b/i;

/** "Test  01/12  03/12  Unit" above "SGPT  90  140  U/L": the cells of a pasted table below each other again */
function inLine(report: string) {
  const lines = report.split("\n");
  const rows = lines.map((line) => cellsOf(line.replace(GAP, "")));
  for (const [at, heads] of rows.entries()) {
    const isPasted =
      heads.length > 2 &&
      heads.every(({ from }, i) => !i || from - heads[i - 1]!.to < 4) &&
      headIn(lines[at]!).length > 0;
    const end = isPasted ? rows.findIndex((row, i) => i > at && row.length !== heads.length) : at;
    const table = rows.slice(at, end < 0 ? undefined : end);
    if (table.length < 2) continue;
    const widths = heads.map((_, i) => Math.max(...table.map((row) => row[i]!.text.length)) + 4);
    for (const [i, row] of table.entries())
      lines[at + i] =
        row.map(({ text }, column) => text.padEnd(widths[column]!)).join("") +
        (lines[at + i]!.endsWith(GAP) ? GAP : "");
  }
  return lines.join("\n");
}

/** "Date INR Dose" above "28/12/26 5.9 hold" in typed text, with their columns apart */
export function withColumns(report: string) {
  let count = 0;
  const apart = (line: string) => {
    const words = line.trim().split(" ");
    return [...words.slice(0, count), words.slice(count).join(" ")]
      .map((word) => word.padEnd(16))
      .join("")
      .trimEnd();
  };
  return inLine(report)
    .split("\n")
    .map((line) => {
      if (cellsOf(line.replace(GAP, "")).length !== 1) return line;
      const [first = "", ...names] = line.trim().split(" ");
      if (/^(?:date|dt)$/i.test(first)) {
        const other = names.findIndex((name) => !ofVisit.test(name) && !nameLength(name));
        count = other ? (other < 0 ? names.length : other) + 1 : 0;
        return count > 1 ? apart(line) : line;
      }
      return count > 1 && /^\d{1,2}[-/.]\d{1,2}(?:[-/.]\d{2,4})?$/.test(first) && names.length >= count - 1
        ? apart(line)
        : line;
    })
    .join("\n");
}

const headsDay = /^(?:(?:visit|anc|follow[- ]?up|check[- ]?up) )?(?:date|dt)\b/i;
/** "ANC on" heads the visits of a pregnancy, and no count of cells. */
const headsVisit = /^(?:date|dt|visits?|day|anc|(?:seen|checked|came) on)\b/i;

/** Which visit a cell names: a day, also one without its year that a camera misread, or "Visit 3" */
const visitIn = (text: string) =>
  // "Dose from 13/10/26" is none.
  (/^\W*(?:[a-z][a-z\d]*\W+){2}/i.test(text) ? undefined : datesIn(text)[0]) ??
  dayOf(
    text
      .replace(/^[a-z]{3,9},? (?=\d{1,2}[-/.])/i, "")
      .replace(/^([\dOlI]{1,2})[-/.]([\dOlI]{1,2})$/, (_, ...parts: string[]) =>
        parts.slice(0, 2).join("/").replaceAll("O", "0").replace(/[lI]/g, "1"),
      ),
  );

/** "Ct all", "same", and not "Rest" */
const isAsBefore =
  /^(?!\W*rest\W*$)\W*(?:(?:to )?cont(?:inue)?d?|c[st]t?|rpt|repeat|same|all|rest|others?|as|the|before|above|treatment|medicines?|drugs|dose|rx|unchanged|no change|ditto|do|[-–—"”]|\W)+$/i;

/** Alone above figures, they mean sugar. */
const sugars: readonly (readonly [RegExp, string])[] = [
  [/^(?:fasting|before (?:food|breakfast))$/i, "Fasting Sugar"],
  [/^(?:pp|post ?prandial|after (?:food|breakfast|lunch|meals?))$/i, "PP Sugar"],
  [/^random$/i, "Random Sugar"],
];

interface Visit {
  rows: number[];
  day?: string;
  /** Its day, as it is written */
  said: string;
  cells: (Cell & { head: Cell })[];
}

/** "Urine", "U/Alb" and "U/Sug" above "N" or "2+" */
const ofUrine = (name: string) =>
  name
    .replace(/^u(?:rine|r)?(?:[ ./-]{1,3}(?=alb|prot|sug)|$)/i, "Urine ")
    .replace(/(?<=^Urine )prot\w*$/i, "Albumin");

/** "Next visit", "Next INR", "Review", "Come again", and not "Next dose" */
const headsNext = (text: string) =>
  /^\W*(?:next|review|follow|f\/?u\b|come|return|tca\b|to come|अगल|पुढ)(?!.*\bdos)/i.test(text);

/** Whether a column holds what was measured: "Insulin" and "Calcium" can also head doses. */
const isMeasure = ({ text }: Cell, below: readonly string[]) =>
  !isBefore.test(text) &&
  !headsNext(text) &&
  !/\binsulin\b/i.test(text) &&
  !isWeekday.test(text) &&
  (ofVisit.test(text) || nameLength(ofUrine(text)) > 0 || /^urine$/i.test(text)) &&
  !below.some((cell) => /[a-z]/i.test(cell) && findMedicines(cell).length > 0 && hasTimes(cell));

const headsComplaint = /^(?:(?:chief )?complain|c\/o|symptom|problem|finding|diagnos|o\/e|exam)/i;

const isBelow = ({ from }: Cell, others: readonly Cell[]) =>
  others.some((other) => Math.abs(other.from - from) < 3);

/** Without their years, the days of a card follow each other, whichever stands on top. */
function newestFirst(visits: readonly Visit[]) {
  if (visits.every(({ day = "" }) => /^\d{4}/.test(day)))
    return visits.toReversed().toSorted((one, other) => other.day!.localeCompare(one.day!));
  const days = visits.flatMap(({ day = "" }) => {
    const [, month, date] = /-?(\d\d)-(\d\d)$/.exec(day) ?? [];
    return month ? Number(month) * 31 + Number(date) : /^\+\d\d$/.test(day) ? Number(day) : [];
  });
  const steps = days.slice(1).map((day, at) => (day - days[at]! + 372) % 372);
  const isFalling = steps.filter((step) => step > 186).length * 2 > steps.length;
  return isFalling ? [...visits] : visits.toReversed();
}

const WEEK = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"];

/** "M   T   W   T   F   S   S" above the doses of a week, with the names of its days */
function withWeekdays(heads: readonly Cell[]): readonly Cell[] {
  const letters = heads.map(({ text }) => (text.length === 1 ? text.toUpperCase() : "-")).join("");
  const from = ["MTWTFSS", "SMTWTFS"].map((week) => letters.indexOf(week));
  const [first, start] = from[0]! < 0 ? [0, from[1]!] : [1, from[0]!];
  return start < 0
    ? heads
    : heads.map((head, at) =>
        at < start || at > start + 6 ? head : { ...head, text: WEEK[first + at - start]! },
      );
}

/** "Date   Weeks   BP   Hb   Treatment" above a row for each visit, as on the card of a pregnancy or of a blood thinner */
function visitsIn(lines: readonly string[]) {
  const rows = lines.map((line) => cellsOf(line.replace(GAP, "")));
  for (const [at, cells] of rows.entries()) {
    const above = withWeekdays(cells);
    const dayAt = [headsDay, headsVisit]
      .map((words) => above.slice(0, 3).findIndex(({ text }) => words.test(text)))
      .find((found) => found >= 0);
    if (dayAt === undefined || above.length - dayAt < 3) continue;
    // "Urine" above "alb/sug"
    const isHead = !!rows[at + 1]?.length && !rows[at + 1]!.some(({ text }) => /\d/.test(text));
    const heads = above.map((cell) => {
      const below = isHead
        ? rows[at + 1]!.filter(
            (one) =>
              distance(one, cell) < 2 && (!unitsIn(one.text).length || /[a-z]/i.test(withoutUnits(one.text))),
          )
        : [];
      const text = [cell, ...below].map(({ text }) => text).join(" ");
      return { ...cell, text: sugars.find(([words]) => words.test(text))?.[1] ?? text };
    });
    const visits: Visit[] = [];
    let last = at + (isHead ? 1 : 0);
    for (let row = last + 1; row < rows.length; row++) {
      // "150/100 6.4" below two heads is two cells.
      const whole = rows[row]!.flatMap((cell) =>
        /^\d\S* \d/.test(cell.text) && heads.filter((head) => distance(cell, head) < 1).length > 1
          ? wordsOf(cell)
          : [cell],
      );
      const cells = withHeads(whole, heads);
      const [first, ...others] = cells.filter((cell) => heads.indexOf(cell.head) >= dayAt);
      if (!first) continue;
      const day = first.head === heads[dayAt] ? visitIn(first.text) : undefined;
      const isNext = row === last + 1;
      const figures = others.filter((cell) => hasFigure(cell.text) && isMeasure(cell.head, []));
      const isVisit = day
        ? others.length > 1 ||
          (isNext && others.some(({ text }) => isAsBefore.test(text) || namesMedicine(text)))
        : // A camera can misread any day.
          isNext && visits.length > 0 && first.head === heads[dayAt] && figures.length > 1;
      if (isVisit) visits.push({ rows: [row], day, said: first.text, cells: others });
      // What a cell says can go on below it.
      else if (
        isNext &&
        visits.length &&
        cells.every(
          (cell) => heads.indexOf(cell.head) > dayAt && isBelow(cell, [cell.head, ...visits.at(-1)!.cells]),
        )
      ) {
        visits.at(-1)!.cells.push(...cells);
        visits.at(-1)!.rows.push(row);
      } else continue;
      last = row;
    }
    const measures = heads.filter(
      (one, column) =>
        column > dayAt &&
        isMeasure(
          one,
          visits.flatMap(({ cells }) => cells.flatMap((cell) => (cell.head === one ? cell.text : []))),
        ),
    );
    const others = heads.filter((one, column) => column > dayAt && !measures.includes(one));
    const treated = visits.filter(
      (visit) =>
        askedAt(visit, others, "").some(namesMedicine) ||
        visit.cells.some(({ text }) => /[a-z]{4}/i.test(text) && isAsBefore.test(text)),
    );
    const isOfVisits =
      measures.length > 1 ||
      // "Date   PEFR   Cough   Controller   Review": a plan of doses to come names no next visit.
      (treated.length > 0 && others.some(({ text }) => headsNext(text))) ||
      (measures.length > 0 && (treated.length > 0 || measures[0]!.text === "INR")) ||
      (treated.length > 1 && others.some(({ text }) => headsComplaint.test(text))) ||
      // "BP 150/90, RBS 190" below "Findings"
      (treated.length > 1 &&
        visits.every(({ cells }) => cells.some(({ text }) => /^b\.?p\b\W*\d/i.test(text))));
    // A diary of sugars tells of more than its last day, and its notes may name a medicine.
    const isDiary = !!diaryIn(lines[at]!) && treated.length * 2 < visits.length;
    if (isOfVisits && visits.length > (measures.length > 2 ? 0 : 1) && !isDiary)
      return { head: isHead ? [at, at + 1] : [at], visits, measures, others, newest: newestFirst(visits) };
  }
}

/** "Tacrolimus" above figures, and not "Weeks", "Dose" or "Next visit" */
const isUnknown = ({ text }: Cell) =>
  /^[a-z]{2}/i.test(text) &&
  !isBefore.test(text) &&
  !ofBody.test(text) &&
  !ofThePaper.test(text) &&
  !/\b(?:dos\w*|next|weeks?|wks?|ga|pog|height|fundal|ht|sfh|fh[rs]?|units?|tabs?|days?|month|intake|output|uf|urine|insulin|heart|rate|resp\w*|oxygen|temp\w*|mg|ml|l|kg|litres?)\b/i.test(
    text.replace(/\([^()]*\)/g, ""),
  );

/** What no laboratory measures */
const ofBedside =
  /^(?:post[ -]?)?(?:b\.?p|blood pressure|pulse|p\.?r|h\.?r|heart rate|spo2|oxygen|temp(?:erature)?|w(?:eigh)?t)\b/i;

/** "Date   12/07/26   28/12/26", "Test   Admission   Discharge": the heads of what was measured several times */
function headsOfTimes(line: string) {
  const [first, ...others] = cellsOf(line.replace(GAP, ""));
  const areDates =
    /^(?:date|dt)\b/i.test(first?.text ?? "") && others.every(({ text }) => datesIn(text).length === 1);
  const times = areDates
    ? others.map((cell) => ({ ...cell, day: datesIn(cell.text)[0]! }))
    : headIn(line).flatMap(({ kind, day = kind === "result" ? "now" : "", ...cell }) =>
        day || kind === "old" ? { ...cell, day } : [],
      );
  return times.length > 1 ? times : [];
}

/** "BP   110/70   158/104" below them: the newest */
export function withLastColumn(text: string) {
  let times: ReturnType<typeof headsOfTimes> = [];
  return text
    .split("\n")
    .map((line) => {
      const heads = headsOfTimes(line);
      if (heads.length) times = heads;
      const [name, ...cells] = cellsOf(line.replace(GAP, ""));
      // "Weight 82 kg   BP 142/86" are two, and each was measured once.
      const areSeveral = cells.some(({ text }) => ofBedside.test(text));
      if (heads.length || !times.length || cells.length < 2 || areSeveral || !ofBedside.test(name!.text))
        return line;
      const measured = cells.filter(({ text }) => /\d/.test(text));
      const [newest] = measured.toSorted((a, b) =>
        nearest(b, times).day.localeCompare(nearest(a, times).day),
      );
      return newest ? `${name!.text}: ${newest.text}` : line;
    })
    .join("\n");
}

type Table = NonNullable<ReturnType<typeof visitsIn>>;

/** "Tab. Amlodipine 10 mg OD" above a table that has a newer dose of it */
const isOver = (line: string, { others, newest }: Table, rest: string) =>
  namesMedicine(line) &&
  !!onlyIn(rest) &&
  findMedicines(line).length > 0 &&
  newest.some((visit) => askedAt(visit, others, rest).some(isNewDose)) &&
  !newest.some((visit) => askedAt(visit, others, "").some(namesMedicine));

/** A text with what is told of such a table in its place */
function withTable(text: string, told: (table: Table, rest: string) => readonly string[]) {
  const lines = text.split("\n");
  const table = visitsIn(lines);
  if (!table) return text;
  const rows = [...table.head, ...table.visits.flatMap(({ rows }) => rows)];
  const rest = lines.filter((_, row) => !rows.includes(row)).join("\n");
  return lines
    .flatMap((line, row) =>
      row === table.head[0]
        ? told(table, rest)
        : rows.includes(row) || (row < table.head[0]! && isOver(line, table, rest))
          ? []
          : line,
    )
    .join("\n");
}

/** A sugar that was too low at a former visit is told, too. */
const tooLow = (test: string, [last, ...former]: readonly string[]) =>
  findName(test)?.tests.some(({ id }) => id.startsWith("glucose"))
    ? former
        .filter((sugar) => Number(sugar) < 70 && Number(sugar) > 19 && Number(sugar) < Number(last))
        .toSorted((one, other) => Number(one) - Number(other))
        .slice(0, 1)
        .map((sugar) => `${test}: ${sugar}`)
    : [];

/** The newest of what was measured at several visits */
function measuredAt({ measures, others, newest }: Table, rest: string) {
  const inColumn = (head: Cell) =>
    newest.flatMap(({ cells }) => cells.flatMap((cell) => (cell.head === head ? cell.text : [])));
  const levels = others.filter(isUnknown).flatMap((head) => {
    const [value = ""] = inColumn(head);
    const [, name, unit = ""] = /^(.*?) ?(?:\(([^()]*)\))?$/.exec(head.text)!;
    return /^[<>]? ?\d[\d.,]*$/.test(value) ? `${name} level: ${value} ${unit}`.trimEnd() : [];
  });
  const said = measures.flatMap((head) => {
    const value = inColumn(head).find((text) => !/^\W*$/.test(text.replace(/\+/g, "p")));
    // "Today: Wt 64, BP 158/104" below the table is newer.
    if (!value || (ofVisit.test(head.text) && /\b(?:today|now|o\/e)\b.*\bb\.?p\b\W{0,4}\d/i.test(rest)))
      return [];
    // Nobody measures it in the blood with pluses.
    const isOfUrine =
      /^(?:alb\w*|prot\w*)$/i.test(head.text) && /^(?:n|nil|nad|tr\w*|\d? ?\++)$/i.test(value);
    const urine = isOfUrine ? "Urine Albumin" : ofUrine(head.text).trim();
    if (/^urine\b(?!.*\/)/i.test(urine)) {
      const found = /^n(?:ad)?$/i.test(value) ? "Nil" : value;
      return `${urine}${/[a-z]{3}/i.test(found) && urine.length < 6 ? " " : ": "}${found}`;
    }
    const [name = "", second] = head.text.split("/");
    const [one, other] = value.split("/");
    // "Urine alb/sug   ++/nil"
    return second && other && !ofVisit.test(head.text)
      ? [`${name}: ${one}`, `${name.replace(/\S+$/, second)}: ${other}`]
      : [head.text.replace(/\b(?:post|after)\b/i, "").trim()].flatMap((test) => [
          `${test}: ${value}`,
          ...tooLow(test, inColumn(head)),
        ]);
  });
  // "Hb 5.9 outside, refer" below "Remarks"
  const remarks = newest[0]!.cells.flatMap((cell) =>
    !measures.includes(cell.head) && nameLength(cell.text) && hasFigure(cell.text) ? cell.text : [],
  );
  return [...remarks, ...said, ...levels];
}

/** A report with the newest of each column in place of such a table. */
export const withLastVisit = (report: string) => withLastColumn(withTable(report, measuredAt));

/** "stop Amlong. Telma 40 od; r/v 1 wk" as its sentences, and not cut behind "Tab." */
const sentencesIn = (text: string) =>
  text.split(
    /(?<=[\p{L}\d)%]{2}\.)(?<!\b(?:tabs?|caps?|inj|sy[pr]|susp|oint|mrs?|ms|dr|smt|no)\.)\s+(?=\p{L})|;\s+/iu,
  );

/** "Telma 40 OD, Zyxotan 5 BD, refer" as what is said of each */
const eachIn = (text: string) =>
  sentencesIn(text).flatMap((sentence) => {
    const parts = sentence.split(/[,+] +/).filter((part) => !isAsBefore.test(part));
    return parts.every((part) => namesMedicine(part) || sendsOn(part)) ? parts : eachKnown(sentence);
  });

/** The blood thinner that a text names, by which an INR rises */
const thinnerIn = (text: string) =>
  text
    .match(/blood thinner|\p{L}{4,}/giu)
    ?.find(
      (word) =>
        /^blood thinner$/i.test(word) || findMedicines(word).some((one) => one.class === "vitaminKBlocker"),
    );

/** Whether a text names what is in a medicine, or the same brand: another strength of it is no other medicine. */
function isNamedIn(text: string, line: string) {
  const contentsOf = (said: string) =>
    findMedicines(said).flatMap(({ name }) => name.toLowerCase().split(/ \+ | and /));
  const known = contentsOf(text);
  const [brand = ""] = /\p{L}{4,}/u.exec(line.replace(lead, "")) ?? [];
  return (
    (!!brand && text.toLowerCase().includes(brand.toLowerCase())) ||
    // Nobody takes two blood thinners of which the INR tells.
    (!!thinnerIn(line) && !!thinnerIn(text)) ||
    contentsOf(line).some((one) => one !== "insulin" && known.includes(one))
  );
}

const isWeekday = /^(?:mon|tue|wed|thu|fri|sat|sun)[a-z]*\W*$/i;

const toNewDose =
  /^\W*(?:(?:the )?dose )?(?:(?:increas|rais|reduc|decreas|lower|chang)\w*|inc|dec|now)\b\W*(?:to )?(?=[\d½])/i;

/** "Reduce to 5 mg OD", "750 mg BD from today": a new dose of what an older row names */
const isNewDose = (line: string) => {
  const dose = line.replace(toNewDose, "");
  return (
    !namesMedicine(line) &&
    (hasTimes(dose) || /(?:\d|½|half|one) ?(?:m[cg]g?|g|gm|ml|units?|iu|tab\w*)\b/i.test(dose)) &&
    goesOn(dose)
  );
};

/** "5 mg HS", "80 OD", and not "1 OD" or "1½-1-1" */
const hasStrength = /\d ?(?:m[cg]g?|gm?)\b|^\W*(?!1\b)\d[\d.]* (?:[obt]d|bid|tds|hs|once|twice|daily)\b/i;

/** The only medicine that a text names */
const onlyIn = (text: string) =>
  findMedicines(text).length === 1
    ? text.match(/\p{L}{4,}/gu)?.find((word) => findMedicines(word).length)
    : undefined;

/** What each visit asks for, the newest first, with the name of the one medicine whose dose it changes */
function withNames(visits: readonly string[][], other?: string) {
  const known = new Map<string, string>();
  return visits
    .toReversed()
    .map((lines) => {
      for (const { name } of medicinesIn(lines.filter(namesMedicine), { isListed: true }).medicines)
        known.set(bareName(name), name);
      for (const line of lines)
        if (/\b(?:stop(?:ped)?|omit|off)\b/i.test(line))
          for (const name of known.keys()) if (line.toLowerCase().includes(name)) known.delete(name);
      const [name = other, ...others] = known.values();
      return lines.map((line) => {
        if (!name || others.length || !isNewDose(line)) return line;
        const dose = line.replace(toNewDose, "");
        return `${hasStrength.test(dose) ? name.replace(/ \d[\d.]*$/, "") : name} ${dose}`;
      });
    })
    .toReversed();
}

/** Of which medicine a column holds the doses: "Telmisartan 40", "Dose of warfarin", or "Dose" beside an INR */
function dosedIn({ text }: Cell, { cells }: Visit, rest: string) {
  const name = text.replace(/^\W*dos(?:e|age) of |\s*\bdos(?:e|age)\b.*$/gi, "").trim();
  const isOfThinner = cells.some(({ head }) => /\binr\b/i.test(head.text));
  if (findMedicines(name).length || /\binsulin\b/i.test(name))
    return isOfThinner && !isMedicineLine(name) ? `Tab. ${name}` : name;
  if (
    !isOfThinner ||
    !(isWeekday.test(text) || /^\W*(?:(?:daily|new|next|revised) )?dos(?:e|age)\b/i.test(text))
  )
    return "";
  // Beside it, "Other medicines: Tab. Metoprolol 25" has no dose in this table.
  return `Tab. ${thinnerIn(rest) ?? "Blood thinner"}`;
}

/** "Insulin night" above "8", "Warfarin" above "3 mg" or "Omit 3 days", "DOSE (mg)" above "5" */
function withDose(name: string, head: string, dose: string) {
  if (/^(?:omit|stop|hold|skip)\b/i.test(dose)) {
    const [word = "", ...rest] = dose.split(" ");
    return [capital(word), name.replace(/^tab\. /i, ""), ...rest].join(" ");
  }
  if (!/\d|½/.test(dose)) return [];
  const isBare = /^[\d.½]+$/.test(dose);
  const [time] = /\b(?:morning|noon|evening|night)\b/i.exec(name) ?? [];
  if (/\binsulin\b/i.test(name) && isBare)
    return `${name.replace(time ?? "", "").trim()} ${dose} units ${time ?? ""}`.trim();
  return `${name} ${dose}${isBare && /\bmg\b/i.test(head) ? " mg" : ""}`;
}

/** What a visit asks for: below "Telmisartan 40" stands how it is taken, and below "Treatment" all of it. */
function askedAt(visit: Visit, others: readonly Cell[], rest: string) {
  const { cells } = visit;
  const days = cells.filter(({ head, text }) => isWeekday.test(head.text) && /\d/.test(text));
  const week = days.map(({ head, text }) => `${head.text} ${text}`).join(", ");
  const asked = others.flatMap((head) => {
    if (headsNext(head.text)) return [];
    const text = cells
      .filter((cell) => cell.head === head)
      .reduce((all, cell) => `${all}${all && namesMedicine(cell.text) ? ", " : " "}${cell.text}`, "")
      .trim();
    // "Stop Ecosprin on 21/02/27" is more than a day.
    const isDay = datesIn(text).length > 0 && !findMedicines(text).length;
    if (/^\W*$/.test(text) || isDay || isAsBefore.test(text) || isWeekday.test(head.text)) return [];
    const name = findMedicines(text).length ? "" : dosedIn(head, visit, rest);
    if (name) return withDose(name, head.text, text);
    const isDose = /\b(?:dos|rx|treat|medic|drug|advi|remark)/i.test(head.text) && isNewDose(text);
    return /\p{L}{3}/u.test(text) || namesMedicine(text) || isDose
      ? eachIn(text).map((line) => (thinnerIn(/^\p{L}+/u.exec(line)?.[0] ?? "") ? `Tab. ${line}` : line))
      : [];
  });
  const name = days.length > 1 && dosedIn(days[0]!.head, visit, rest);
  return name ? [...asked, `${name}: ${week}`] : asked;
}

/** "Continue", "ct rest", and not "same" below the name of one medicine */
const isGoingOn = ({ cells }: Visit) =>
  cells.some(
    ({ text, head }) =>
      !findMedicines(head.text).length &&
      text.split(/[,;+] +/).some((part) => /[a-z]{2}/i.test(part) && isAsBefore.test(part)),
  );

/** "Hold 1 day, then 2 mg" was said for those days. */
const isForThen = /\b(?:hold|then|days?|weeks?|till?|until|(?<!from )today|tonight|given|stop\w*|if)\b/i;

/** "Telma H OD, ct rest", "add Telma 40" */
const saysMore = (text: string) =>
  text
    .split(/[,;+.] +/)
    .some((part) => (/[a-z]/i.test(part) && isAsBefore.test(part)) || /^\W*add(?:ed)?\b/i.test(part));

const isAgainst = /\b(?:stop\w*|omit|avoid|never|allerg\w*|reactions?|discontinued?)\b/i;

/** What is said at a visit */
interface Said {
  /** Its day, as it is written */
  said: string;
  lines: readonly string[];
  /** "Continue": all that was taken before */
  isGoingOn: boolean;
  /** Something of what was taken before */
  isMore: boolean;
}

/**
 * What the last visit asks for. What was taken before goes on where it says so, and may do so where it asks for nothing.
 * Else it is told as said on that day, and so is what was stopped.
 */
function askedOf(visits: readonly Said[], only: string | undefined, listed = "") {
  const [last = [], ...former] = withNames(
    visits.map(({ lines }) => [...lines]),
    only,
  );
  const asked = [...last];
  const asksFor = (line: string) => namesMedicine(line) && !/\bgiven\b/i.test(line) && !isAgainst.test(line);
  let older: "taken" | "told" | "over" = last.some(asksFor) && !visits[0]!.isMore ? "told" : "taken";
  for (const [index, lines] of former.entries()) {
    const known = `${asked.join("\n")}\n${listed}`;
    const { said, isMore } = visits[index + 1]!;
    const isSure = visits.slice(0, index + 1).every(({ isGoingOn }) => isGoingOn);
    for (const line of lines) {
      const isNew = !isNamedIn(known, line);
      if (isAgainst.test(line) && namesMedicine(line)) {
        if (isNew || /allerg|reaction/i.test(line)) asked.push(`${FORMER}On ${said}: ${line}`);
      } else if (!isNew || !asksFor(line) || older === "over") continue;
      else if (older === "told") {
        // A course of some days is over.
        if (!/\b\d+ ?(?:d|days?|wks?|weeks?)\b/i.test(line)) asked.push(`${FORMER}On ${said}: ${line}`);
      } else asked.push(isSure && hasTimes(line) && !isForThen.test(line) ? line : `${line} (as on ${said})`);
    }
    if (lines.some(asksFor) && !isMore) older = "over";
  }
  return asked;
}

function askedFor({ measures, others, newest }: Table, rest: string) {
  // Whoever names a blood thinner above its card has its doses there alone.
  const isOfThinner = measures.some(({ text }) => /\binr\b/i.test(text));
  return askedOf(
    newest.map((visit) => ({
      said: visit.said,
      lines: askedAt(visit, others, rest),
      isGoingOn: isGoingOn(visit),
      isMore: visit.cells.some(({ text }) => saysMore(text)),
    })),
    isOfThinner ? thinnerIn(rest) : onlyIn(rest),
    isOfThinner ? "" : rest,
  );
}

/** "05/11/26   Cough", "5 Nov 2026: cough", "Visit 2 - 10/09/2026" begins what was said at a visit; "05/11/26 to 09/11/26" does not. */
const beginsVisit = new RegExp(
  String.raw`^\W*(?:(?:(?!next|last|prev)[a-z]+ )?visit\b\W*(?:\d{1,2}\b(?![/.-]\d| (?:${months}))\W*)?)?(\d{1,2}(?:([/.-])\d{1,2}\2|(?:st|nd|rd|th)?[ -](?:${months})[a-z]*[ ,-]+)(?:20)?\d\d)\b(?!\W*(?:to|till?|[-–])\W*\d)[\s:,–-]*`,
  "i",
);

/** Pages on which visits stand below each other, in running text, with the last one alone, and what goes on from before */
export function ofLastVisit(sheets: readonly string[]): readonly string[] {
  const text = sheets.join(`\n${NEXT_PAGE}\n`);
  const lines = text.split("\n");
  const visits: { day: string; said: string; rows: number[]; lines: string[] }[] = [];
  for (const [row, line] of lines.entries()) {
    const [start = "", said = ""] = beginsVisit.exec(line) ?? [];
    const [day] = datesIn(said);
    // Several days head columns.
    if (day && datesIn(line.slice(start.length)).length < 2 && day !== visits.at(-1)?.day)
      visits.push({ day, said, rows: [row], lines: [line.slice(start.length)] });
    else if (line !== NEXT_PAGE && visits.length) {
      visits.at(-1)!.rows.push(row);
      visits.at(-1)!.lines.push(line);
    }
  }
  const isTable = lines.some(
    (line) => headsDay.test(line.trim()) && cellsOf(line.replace(GAP, "")).length > 2,
  );
  if (visits.length < 2 || isTable || diaryIn(text)) return sheets;
  const isAsked = (line: string) => namesMedicine(line) || (/[a-z]/i.test(line) && isAsBefore.test(line));
  const treated = visits
    .map((visit) => ({ ...visit, lines: visit.lines.flatMap(sentencesIn).filter((line) => /\S/.test(line)) }))
    // "16/01/2027 Inj. Rabipur" may be planned for that day.
    .filter((visit) => visit.lines.some((line) => isAsked(line) && !/^\W*inj/i.test(line)))
    .toSorted((one, other) => other.day.localeCompare(one.day));
  const [last, ...former] = treated;
  // Medicines alone, each with its day, can be the steps of one treatment, and each day has its own in a ward.
  const isStory = (line: string) => /\p{L}{3}/u.test(line) && !isAsked(line) && !goesOn(line);
  const areDays = treated.some(
    ({ day }, at) => at > 0 && Date.parse(treated[at - 1]!.day) - Date.parse(day) < 2 * 86_400_000,
  );
  const areVisits = /^\W*visit\b.*\d/im.test(text) || treated.some((visit) => visit.lines.some(isStory));
  if (!last || !former.length || areDays || !areVisits) return sheets;
  const over = visits
    .filter(({ day }) => day < last.day)
    .flatMap(({ rows }) => {
      // Below the last one stands the foot of the paper.
      const end = rows.at(-1) === lines.length - 1 ? rows.findIndex((row) => !lines[row]!.trim()) : -1;
      return end < 0 ? rows : rows.slice(0, end);
    });
  const top = visits.find(({ day }) => day === last.day)!.rows;
  const asked = askedOf(
    treated.map(({ said, lines }) => ({
      said,
      lines: lines.flatMap((line) => (isAsked(line) ? eachIn(line) : line)),
      isGoingOn: lines.some((line) =>
        line.split(/[,+] +/).some((part) => /[a-z]{2}/i.test(part) && isAsBefore.test(part)),
      ),
      isMore: lines.some(saysMore),
    })),
    onlyIn(text),
  );
  const [year, month, day] = last.day.split("-");
  return lines
    .flatMap((line, row) =>
      row === top[0]
        ? [`Date: ${day}/${month}/${year}`, ...asked]
        : top.includes(row) || over.includes(row)
          ? []
          : line,
    )
    .join("\n")
    .split(`\n${NEXT_PAGE}\n`);
}

/** "Next visit: 26/01/2027" */
function nextAfter({ others, newest: [last] }: Table) {
  const year = Number(last?.day?.slice(0, 4));
  return others.flatMap((head) => {
    const said = last?.cells.find((cell) => cell.head === head)?.text ?? "";
    if (!headsNext(head.text) || !/\d/.test(said)) return [];
    // "05/01" on the row of 06/10/2026
    const [, day = "", month = ""] = /^\W*(\d{1,2})[-/.](\d{1,2})\W*$/.exec(said) ?? [];
    const on = month && year ? [year, year + 1].map((one) => `${day}/${month}/${one}`) : [said];
    const next = on.find((one) => (datesIn(one)[0] ?? "") > last!.day!) ?? said;
    return `Next visit: ${next}`;
  });
}

/** "Mon   Tue   Wed" above "2   2   3" beside an INR, where no medicine stands near them, as the doses of the blood thinner */
function withDosesOfWeek(page: string) {
  if (!/\binr\b/i.test(page)) return page;
  const lines = page.split("\n");
  const headsOf = (line: string) =>
    withWeekdays(cellsOf(line.replace(GAP, ""))).filter(({ text }) => isWeekday.test(text));
  const at = lines.findIndex((line) => headsOf(line).length > 4);
  const heads = headsOf(lines[at] ?? "");
  const doses = cellsOf((lines[at + 1] ?? "").replace(GAP, "")).filter(({ text }) => /^[\d½]/.test(text));
  if (at < 0 || doses.length !== heads.length || lines.slice(Math.max(0, at - 1), at + 2).some(namesMedicine))
    return page;
  const week = withHeads(doses, heads).map(({ head, text }) => `${head.text} ${text}`);
  const name = onlyIn(page) ?? "Blood thinner";
  return lines.toSpliced(at, 2, `Tab. ${name}: ${week.join(", ")}`).join("\n");
}

/** A page with what the last visit asks for in place of such a table */
export const withLastTreatment = (page: string) => withDosesOfWeek(withTable(page, askedFor));

/** A page with all that the last visit tells in place of such a table */
export const asOfLastVisit = (page: string) =>
  withDosesOfWeek(
    withTable(page, (table, rest) => {
      const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(table.newest[0]!.day ?? "") ?? [];
      return [
        ...(year ? [`Date: ${day}/${month}/${year}`] : []),
        ...new Set([
          ...measuredAt(table, rest).filter((line) => !/^w(?:eigh)?t\b/i.test(line)),
          ...askedFor(table, rest).filter((line) => !line.startsWith(FORMER)),
          ...nextAfter(table),
        ]),
      ];
    }),
  );
