import { dayText } from "@/domain/date";
import { GAP, MISSED, PHOTO } from "../../papers/layout";
import { type Cell, cellsOf, nearest } from "../labReports/table";
import { hasTimes } from "../medicines/entries";
import { findMedicines } from "../medicines/find";
import { vaccine } from "./bills";
import { datesIn, months } from "./dates";
import { isSymptom } from "./illness";
import { sendsOn } from "./sendsOn";

const isDue = /^(?:due|next|when|scheduled?|planned|kab)\b|\bdue\b|^कब|पुढ[ीच]|अगल/i;
const isGiven =
  /^\W*(?:(?:date|last|actual|of|on) )*(?:given|done|taken|administered|status|actual)\b|\b(?:laga|diya)\b|दिया|दिल्या|दिली/i;

/** Heads the column of what is given */
const ofDoses = /\b(?:vaccines?|dose|day|age|tik+a)\b|टीका|लस/i;

/** Who has given something has signed it: "SK", "Sr. Lata" */
const isSigned = /\b(?:by|sign\w*|nurse|anm)\b/i;

const ofVaccine = /\b(?:a\.?r\.?v|rabi\w*|vaccin\w*|immuni[sz]\w*|tik+a ?karan|tetanus)\b/i;

/** A day, also without its year, and not "1 - 0 - 1" */
const isDay = (text: string) => datesIn(text).length > 0 || /^\W*\d{1,2}\/\d{1,2}\W*$/.test(text);
const wasGiven = (text: string) => isDay(text) || /[✓✔√]|^v$|\b(?:yes|given|done)\b/i.test(text);

/** "Telma 40 OD   28/01/2027   30 tablets" is taken every day, whatever its table heads. */
const isTaken = (line: string) => !/^\W*inj/i.test(line) && findMedicines(line).length > 0 && hasTimes(line);

const isDose = /^\W*(?:D ?-?|day ?|dose ?)\d{1,2}\b|^\W*\d(?:st|nd|rd|th) dose\b/i;

/** "D0 29/12  D3 01/01  D7 05/01", "Day 3 - 1/1/27" */
const dayOfDose = /\b(?:d|day) ?-?(\d{1,2})\s*[-–:=(]?\s*(\d{1,2})[-/](\d{1,2})(?:[-/]\d{2,4})?(?![\d/])/gi;

/** The days of a year that is not written are those nearest to `today`. */
function nearestDay(day: string, month: string, today: string) {
  const now = Date.parse(today);
  const days = [-1, 0, 1].flatMap((years) => datesIn(`${day}-${month}-${Number(today.slice(0, 4)) + years}`));
  const away = (one: string) => Math.abs(Date.parse(one) - now);
  return days.sort((a, b) => away(a) - away(b))[0];
}

/** All days of a vaccine in one line */
function dosesInLine(lines: readonly string[], today: string) {
  // "Bilirubin: day 3 - 12/15" of a newborn is none.
  const isOfRabies = /\b(?:a\.?r\.?v|rabi\w*)\b/i.test(lines.join("\n"));
  const at = lines.findIndex((line) => isOfRabies && (line.match(dayOfDose) ?? []).length > 1);
  const open = [...(lines[at] ?? "").matchAll(dayOfDose)].flatMap(([, dose, day = "", month = ""]) => {
    const on = /^\d{4}-/.test(today) ? nearestDay(day, month, today) : undefined;
    return on && on > today ? `day ${dose}: ${dayText(on)}` : [];
  });
  return { at, end: at + 1, open, isLine: true };
}

/** "05/01/27", "5 Jan 2027" */
const dayWritten = new RegExp(
  `(?<![\\d/.])\\d{1,2}(?:[-/.]\\d{1,2}[-/.]|(?:st|nd|rd|th)?[ -]?(?:${months})[a-z]*[-/. ,'’]+)\\d{2,4}`,
  "i",
);

const isPlace = /\b(?:nearest|hosp\w*|[pc]hc|gh|cent(?:re|er)|clinic|opd)\b/i;

const isLaterDose = /\b(?:2nd|3rd|second|third|d(?:ay|ose)? ?-?[237])\b/i;

const isMark = /[\p{L}\d✓✔√]/u;

/**
 * "D3   01/01/27", "D7   05/01/27" below "Inj. A.R.V.", or "Penta 1   30/12/2026   SK" below heads that nobody knows here:
 * where some rows have more behind their day, those without were not given.
 */
function dosesOf(lines: readonly string[], today: string) {
  const none = { at: -1, end: 0, open: [] as string[], planned: [] as number[] };
  if (!ofVaccine.test(lines.join("\n"))) return none;
  const isCard = ofVaccine.test(lines.slice(0, 6).join("\n"));
  const isRow = (line = "", above = "") =>
    datesIn(line).length > 0 &&
    // "Next due: 19/01/2027 - OPV 2, Penta 2" is a sentence.
    !/\b(?:next|due|given)\b/i.test(line.split(dayWritten)[0]!) &&
    (isDose.test(line) ||
      (isCard && isMark.test(line.split(dayWritten)[0]!) && (vaccine.test(line) || /\bdose\b/i.test(above))));
  const at = lines.findIndex((line, i) => isRow(line, lines[i - 1]) && isRow(lines[i + 1], lines[i - 1]));
  if (at < 0) return dosesInLine(lines, today);
  const rest = lines.slice(at).findIndex((line) => !isRow(line, lines[at - 1]));
  const end = rest < 0 ? lines.length : at + rest;
  if (lines.slice(at, end).some(isTaken)) return none;
  // "Dose 2: 10 Jul 2021" on a certificate was given. After a bite, the days and places are written down before.
  const isOfRabies = /\b(?:a\.?r\.?v|rabi\w*)\b/i.test(lines.join("\n"));
  const rows = lines.slice(at, end).map((line, i) => {
    const [name = "", ...behind] = line.split(dayWritten);
    const days = datesIn(line);
    const said = behind.join(" ");
    return {
      line: at + i,
      name: (isDose.exec(line)?.[0] ?? name.replace(/^\W*\d+\W*\s{2,}/, "")).replace(/\s+/g, " ").trim(),
      day: days[0]!,
      isMarked:
        days.length > 1 || (isMark.test(said) && !isMissed.test(said) && !(isOfRabies && isPlace.test(said))),
    };
  });
  const areMarked = rows.some(({ isMarked }) => isMarked);
  const open = rows.filter(
    ({ name, day, isMarked }, i) =>
      !isMarked && (day > today || areMarked || (isOfRabies && (i > 0 || isLaterDose.test(name)))),
  );
  return {
    at,
    end,
    open: open.map(({ name, day }) => `${name.replace(/\W+$/, "")}: ${dayText(day)}`),
    planned: open.map(({ line }) => line),
  };
}

/** Not given on that day: "no stock -> 05/01/27", "साठा नाही" */
const isMissed = /\b(?:no|not|nil|stock|pending|missed|nahi|due|await\w*|to be)\b|नाही|नहीं/i;

const isAge =
  /\b(?:birth|(?:wee?k|wk|month|mth|rnonth|year|yr)s?|\d ?m)\b|जन्म|सप्ताह|हफ़?्त|आठवड|माह|महिन|महीन|वर्ष|साल|અઠવાડ|મહિન|વર્ષ/i;

interface Row {
  line: number;
  names: string[];
  due: string;
  isGiven: boolean;
  /** When it was given, and when it is to be given again: "Next dose" */
  day?: string;
  next?: string;
}

/** "PCV 13" and "Shingrix 2" as they are called on each row */
const kindOf = (names: readonly string[]) =>
  names
    .join(" ")
    .toLowerCase()
    .split(/[^\p{L}\p{M}]+/u)
    .filter((word) => word.length > 1 && !/^(?:dose|shot|vaccine|booster|weeks?|months?|years?)$/.test(word));

/** Whether what stood below "Next due" has come: the same again, or whatever was given on that day */
const hasCome = ({ names, next = "", line }: Row, rows: readonly Row[]) =>
  rows.some(
    (other) =>
      other.line > line &&
      (kindOf(other.names).some((word) => kindOf(names).includes(word)) ||
        Math.abs(Date.parse(other.day ?? "") - Date.parse(next)) < 30 * 86_400_000),
  );

/**
 * The rows of a card below "Dose   Due date   Given on", or "Vaccine   Given on   Next due", from the line of these heads,
 * and which doses are still to come.
 */
function tableOn(
  lines: readonly string[],
  today = "9999",
): { at: number; end: number; open: string[]; planned?: number[]; isLine?: boolean } {
  const rows = lines.map((line) =>
    cellsOf([PHOTO, MISSED, GAP].reduce((rest, sign) => rest.replaceAll(sign, " "), line)),
  );
  // "Day   Date   Given" on the card of a vaccine
  const isOfVaccine = ofVaccine.test(lines.join("\n"));
  const headsDue = ({ text }: Cell) =>
    !isGiven.test(text) && (isDue.test(text) || (isOfVaccine && /^(?:date|on)$/i.test(text)));
  const at = rows.findIndex((cells) => {
    const due = cells.findIndex(headsDue);
    const given = cells.findIndex(({ text }) => isGiven.test(text));
    const before = cells.slice(0, Math.max(0, given));
    return (
      (due > 0 && given > 0 && (due < given || before.some(({ text }) => ofDoses.test(text)))) ||
      // "Age   Vaccine   Given on" plans no days.
      (before.length > 1 && before.some(({ text }) => /vaccin|टीका|लस/i.test(text)))
    );
  });
  if (at < 0) return dosesOf(lines, today);
  const heads = rows[at]!;
  const given = heads.find(({ text }) => isGiven.test(text))!;
  // "Due   Vaccine   Status" tells the age, which is told with the name.
  const due = heads.slice(1).find(headsDue) ?? given;
  const first = Math.min(due.from, given.from);
  const found: Row[] = [];
  let end = at + 1;
  for (; end < rows.length; end++) {
    const cells = rows[end]!;
    const before = cells.filter(({ from, text }) => from < first - 4 && !isDay(text));
    const behind = cells.filter((cell) => !before.includes(cell));
    // Without a column for it, the age stands before the name: "14 weeks   Penta-3"
    const age = due === given && before.length > 1 && isAge.test(before[0]!.text) ? before[0]! : undefined;
    const names = before.filter((cell) => cell !== age);
    const isRow = behind.some(({ text }) => isDay(text)) || vaccine.test(lines[end]!);
    // "Weight   28/10   4.1"
    if (!isRow || !cells.length || /^\W*(?:weight|wt|height|date)\b|वजन/i.test(cells[0]!.text)) break;
    const isOfDue = (cell: Cell) => due !== given && nearest(cell, [due, given]) === due;
    // "PCV-1, Rota-1" goes on with "6 weeks   Penta-1, OPV-1,   14/09/26".
    const last = found.at(-1);
    if (last && !behind.length && /[,&+]$/.test(last.names.at(-1) ?? "")) {
      last.names.push(...names.map(({ text }) => text));
      continue;
    }
    const after = behind.filter((cell) => !isOfDue(cell)).map(({ text }) => text);
    const planned = behind.filter(isOfDue).map(({ text }) => text);
    const isOpen =
      after.flatMap(datesIn).some((day) => day > today) ||
      after.some((text) => isMissed.test(text)) ||
      !after.some((text) => wasGiven(text) || (isSigned.test(given.text) && /\p{L}/u.test(text)));
    const [day] = [...(isOpen ? after.flatMap(datesIn) : []), ...planned.flatMap(datesIn)];
    // "PCV-2" below "14 weeks   OPV-3   20/11/26" is due on the same day.
    const isMore = (names[0]?.from ?? 0) > heads[0]!.from + 4 && found.length > 0;
    const next =
      /\bnext\b/i.test(due.text) && due.from > given.from ? planned.find((text) => /\d/.test(text)) : "";
    const said = day
      ? dayText(day)!
      : (planned.find((text) => isDay(text) || isAge.test(text)) ?? age?.text ?? next ?? "");
    found.push({
      line: end,
      // "3rd   7" below "Dose   Day"
      names: names.map(({ text }, i) =>
        /^\d+$/.test(text) && heads[i] ? `${heads[i].text.toLowerCase()} ${text}` : text,
      ),
      due: said || (isMore ? found.at(-1)!.due : ""),
      isGiven: !isOpen,
      day: after.flatMap(datesIn)[0],
      next: (!isOpen && next && (datesIn(next)[0] ?? next)) || undefined,
    });
  }
  if (lines.slice(at, end).some(isTaken)) return { at: -1, end: 0, open: [] };
  // All that is due on one day is told together.
  const open = new Map<string, string[]>();
  for (const row of found) {
    if (row.isGiven && (!row.next || hasCome(row, found))) continue;
    const [first = "", ...others] = row.names;
    const names = row.isGiven ? [`next after ${first}`, ...others] : row.names;
    open.set(row.due, [...(open.get(row.due) ?? []), ...names]);
  }
  return {
    at,
    end,
    open: [...open].map(([day, names]) =>
      [names.join(", ").replace(/,+/g, ","), day].filter(Boolean).join(": "),
    ),
    planned: found.flatMap(({ line, isGiven }) => (isGiven ? [] : line)),
  };
}

/** "Still due: 3rd, day 7: 2 Jan 2027", from the card of somebody's vaccines */
export function dosesDue(page: string, today: string) {
  const { open } = tableOn(page.split("\n"), today);
  return open.length ? [`Still due: ${open.join("; ")}`] : [];
}

/** The same page without the rows of doses to come: nobody wrote it on their days. */
export function withoutDue(page: string, today: string) {
  const lines = page.split("\n");
  const { planned = [] } = tableOn(lines, today);
  return lines.filter((_, at) => !planned.includes(at)).join("\n");
}

/** "Yellow fever 28/12/2026, Typhoid 28/12/2026" are vaccines, and nobody's illnesses. */
const illnessOnDay =
  /\b(?:yellow fever|typhoid|hepatitis [ab]|influenza|measles|rabies|cholera|polio|varicella|tetanus)\W{1,3}\d{1,2}[-/.]\d{1,2}[-/.]\d{2,4}/gi;

/** "Fit 3 hrs after it, take to hospital", "No further dose: anaphylaxis" in a row of doses or below them */
const tellsMore = (text: string) =>
  (text.match(/\p{L}{2,}/gu)?.length ?? 0) > 2 &&
  (isSymptom.test(text) || !!sendsOn(text) || isReaction.test(text));

const isReaction =
  /\b(?:reactions?|allerg\w+|anaphyla\w*|fits?|convuls\w+|seizures?|faint\w*|collapsed?|contra-?indicated|admitted|intussusception|immunoglobulin|ig|rig|never|no (?:further|more)|not to be|do not)\b/i;

/** What a card tells beside its doses of whoever got them, and of no one else: "If fever comes, give paracetamol" */
export const remarksOn = (page: string) =>
  page
    .split("\n")
    .flatMap((line) => (tellsMore(line) ? cellsOf(line) : []))
    .flatMap(({ text }) =>
      tellsMore(text) && !/\b(?:if|in case|when|may|can|normal|agar)\b/i.test(text) ? text : [],
    );

/** The same page without that table: its doses are no medicines to take. */
export function withoutDoses(page: string) {
  const lines = page
    .split("\n")
    .map((line) => ((line.match(illnessOnDay) ?? []).length > 1 ? line.replace(illnessOnDay, "") : line));
  const { at, end, isLine } = tableOn(lines);
  return at < 0 || (end === at + 1 && !isLine)
    ? lines.join("\n")
    : [
        ...lines.slice(0, at),
        ...lines.slice(at, end).flatMap((line) => remarksOn(line)),
        ...lines.slice(end),
      ].join("\n");
}
