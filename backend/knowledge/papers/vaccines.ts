import { dayText } from "@/domain/date";
import { GAP, MISSED, PHOTO } from "../../papers/layout";
import { type Cell, cellsOf, nearest } from "../labReports/table";
import { hasTimes } from "../medicines/entries";
import { findMedicines } from "../medicines/find";
import { vaccine } from "./bills";
import { datesIn } from "./dates";

const isDue = /^(?:due|next|when)\b|\bdue\b|^कब|पुढ[ीच]|अगल/i;
const isGiven = /^\W*(?:date )?(?:given|done|taken|administered|status)\b|दिया|दिल्या|दिली/i;

/** Heads the column of what is given */
const ofDoses = /\b(?:vaccines?|dose|day|age)\b|टीका|लस/i;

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

/** "D3   01/01/27", "D7   05/01/27" below "Inj. A.R.V.", without any head: the first was given with the paper. */
function dosesOf(lines: readonly string[], today: string) {
  const none = { at: -1, end: 0, open: [] as string[] };
  if (!/\b(?:a\.?r\.?v|rabi\w*|vaccin\w*)\b/i.test(lines.join("\n"))) return none;
  const isRow = (line = "") => isDose.test(line) && datesIn(line).length > 0;
  const at = lines.findIndex((line, i) => isRow(line) && isRow(lines[i + 1]));
  if (at < 0) return dosesInLine(lines, today);
  const rest = lines.slice(at).findIndex((line) => !isRow(line));
  const end = rest < 0 ? lines.length : at + rest;
  const isOfRabies = /\b(?:a\.?r\.?v|rabi\w*)\b/i.test(lines.join("\n"));
  const open = lines.slice(at + 1, end).flatMap((line) => {
    const [dose = ""] = isDose.exec(line) ?? [];
    const days = datesIn(line);
    // "Dose 2: 10 Jul 2021" on a certificate was given. After a bite, the days are written down before.
    const isPast = !isOfRabies && days[0]! <= today;
    const rest = line.replace(dose, "").replace(/[\d/.-]+/g, "");
    // "D3   23/12/26   SK" was signed.
    const isSigned = days[0]! <= today && /^\W*(?:(?:[A-Z]\W{0,2}){1,3}|sd|s\/d|ok)\W*$/.test(rest);
    return isPast || days.length > 1 || isSigned || wasGiven(rest)
      ? []
      : `${dose.trim()}: ${dayText(days[0])}`;
  });
  return { at, end, open };
}

/** Not given on that day: "no stock -> 05/01/27", "साठा नाही" */
const isMissed = /\b(?:no|not|nil|stock|pending|missed|nahi)\b|नाही|नहीं/i;

const isAge =
  /\b(?:birth|(?:wee?k|wk|month|mth|rnonth|year|yr)s?|\d ?m)\b|जन्म|सप्ताह|हफ़?्त|आठवड|माह|महिन|महीन|वर्ष|साल|અઠવાડ|મહિન|વર્ષ/i;

interface Row {
  names: string[];
  due: string;
  isGiven: boolean;
}

/**
 * The rows of a card below "Dose   Due date   Given on", or "Vaccine   Given on   Next due", from the line of these heads,
 * and which doses are still to come.
 */
function tableOn(
  lines: readonly string[],
  today = "9999",
): { at: number; end: number; open: string[]; isLine?: boolean } {
  const rows = lines.map((line) =>
    cellsOf([PHOTO, MISSED, GAP].reduce((rest, sign) => rest.replaceAll(sign, " "), line)),
  );
  // "Day   Date   Given" on the card of a vaccine
  const isOfVaccine = /\b(?:a\.?r\.?v|rabi\w*|vaccin\w*)\b/i.test(lines.join("\n"));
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
      !after.some(wasGiven);
    const [day] = [...(isOpen ? after.flatMap(datesIn) : []), ...planned.flatMap(datesIn)];
    // "PCV-2" below "14 weeks   OPV-3   20/11/26" is due on the same day.
    const isMore = (names[0]?.from ?? 0) > heads[0]!.from + 4 && found.length > 0;
    const said = day
      ? dayText(day)!
      : (planned.find((text) => isDay(text) || isAge.test(text)) ?? age?.text ?? "");
    found.push({
      // "3rd   7" below "Dose   Day"
      names: names.map(({ text }, i) =>
        /^\d+$/.test(text) && heads[i] ? `${heads[i].text.toLowerCase()} ${text}` : text,
      ),
      due: said || (isMore ? found.at(-1)!.due : ""),
      isGiven: !isOpen,
    });
  }
  if (lines.slice(at, end).some(isTaken)) return { at: -1, end: 0, open: [] };
  // All that is due on one day is told together.
  const open = new Map<string, string[]>();
  for (const { names, due: day, isGiven } of found)
    if (!isGiven) open.set(day, [...(open.get(day) ?? []), ...names]);
  return {
    at,
    end,
    open: [...open].map(([day, names]) =>
      [names.join(", ").replace(/,+/g, ","), day].filter(Boolean).join(": "),
    ),
  };
}

/** "Still due: 3rd, day 7: 2 Jan 2027", from the card of somebody's vaccines */
export function dosesDue(page: string, today: string) {
  const { open } = tableOn(page.split("\n"), today);
  return open.length ? [`Still due: ${open.join("; ")}`] : [];
}

/** "Yellow fever 28/12/2026, Typhoid 28/12/2026" are vaccines, and nobody's illnesses. */
const illnessOnDay =
  /\b(?:yellow fever|typhoid|hepatitis [ab]|influenza|measles|rabies|cholera|polio|varicella|tetanus)\W{1,3}\d{1,2}[-/.]\d{1,2}[-/.]\d{2,4}/gi;

/** The same page without that table: its doses are no medicines to take. */
export function withoutDoses(page: string) {
  const lines = page
    .split("\n")
    .map((line) => ((line.match(illnessOnDay) ?? []).length > 1 ? line.replace(illnessOnDay, "") : line));
  const { at, end, isLine } = tableOn(lines);
  return at < 0 || (end === at + 1 && !isLine)
    ? lines.join("\n")
    : [...lines.slice(0, at), ...lines.slice(end)].join("\n");
}
