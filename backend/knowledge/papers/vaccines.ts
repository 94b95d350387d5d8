import { dayText } from "@/domain/date";
import { GAP, MISSED, PHOTO } from "../../papers/layout";
import { cellsOf } from "../labReports/table";
import { hasTimes } from "../medicines/entries";
import { findMedicines } from "../medicines/find";
import { datesIn } from "./dates";

const isDue = /^(?:due|next)\b|\bdue\b/i;
const isGiven = /^\W*(?:date )?(?:given|done|taken|administered)\b/i;

/** A day, also without its year, and not "1 - 0 - 1" */
const isDay = (text: string) => datesIn(text).length > 0 || /^\W*\d{1,2}\/\d{1,2}\W*$/.test(text);
const wasGiven = (text: string) => isDay(text) || /[✓✔√]|^v$|\b(?:yes|given|done)\b/i.test(text);

/** "Telma 40 OD   28/01/2027   30 tablets" is taken every day, whatever its table heads. */
const isTaken = (line: string) => !/^\W*inj/i.test(line) && findMedicines(line).length > 0 && hasTimes(line);

const isDose = /^\W*(?:D ?-?|day ?|dose ?)\d{1,2}\b|^\W*\d(?:st|nd|rd|th) dose\b/i;

/** "D3   01/01/27", "D7   05/01/27" below "Inj. A.R.V.", without any head: the first was given with the paper. */
function dosesOf(lines: readonly string[], today: string) {
  const none = { at: -1, end: 0, open: [] as string[] };
  if (!/\b(?:a\.?r\.?v|rabi\w*|vaccin\w*)\b/i.test(lines.join("\n"))) return none;
  const isRow = (line = "") => isDose.test(line) && datesIn(line).length > 0;
  const at = lines.findIndex((line, i) => isRow(line) && isRow(lines[i + 1]));
  if (at < 0) return none;
  const rest = lines.slice(at).findIndex((line) => !isRow(line));
  const end = rest < 0 ? lines.length : at + rest;
  const isOfRabies = /\b(?:a\.?r\.?v|rabi\w*)\b/i.test(lines.join("\n"));
  const open = lines.slice(at + 1, end).flatMap((line) => {
    const [dose = ""] = isDose.exec(line) ?? [];
    const days = datesIn(line);
    // "Dose 2: 10 Jul 2021" on a certificate was given. After a bite, the days are written down before.
    const isPast = !isOfRabies && days[0]! <= today;
    return isPast || days.length > 1 || wasGiven(line.replace(dose, "").replace(/[\d/.-]+/g, ""))
      ? []
      : `${dose.trim()}: ${dayText(days[0])}`;
  });
  return { at, end, open };
}

/** The rows below "Dose   Due date   Given on", from the line of these heads, and which doses are still to come. */
function tableOn(lines: readonly string[], today = "") {
  const rows = lines.map((line) =>
    cellsOf([PHOTO, MISSED, GAP].reduce((rest, sign) => rest.replaceAll(sign, " "), line)),
  );
  // "Day   Date   Given" on the card of a vaccine
  const isOfVaccine = /\b(?:a\.?r\.?v|rabi\w*|vaccin\w*)\b/i.test(lines.join("\n"));
  const headsDue = ({ text }: { text: string }) =>
    isDue.test(text) || (isOfVaccine && /^(?:date|on)$/i.test(text));
  const at = rows.findIndex((cells) => {
    const due = cells.findIndex(headsDue);
    return due > 0 && cells.slice(due + 1).some(({ text }) => isGiven.test(text));
  });
  if (at < 0) return dosesOf(lines, today);
  const heads = rows[at]!;
  const due = heads.find(headsDue);
  const given = heads.find(({ text, from }) => isGiven.test(text) && from > due!.from);
  const open: string[] = [];
  let end = at + 1;
  for (; given && end < rows.length; end++) {
    const cells = rows[end]!;
    const day = cells.findIndex(({ text, to }) => isDay(text) && to > due!.from - 4);
    if (day < 0) break;
    const { text, from } = cells[day]!;
    const behind = cells.slice(day + 1).map(({ text }) => text);
    // "no stock -> 05/01/27" was not given.
    const isOpen = behind.some((text) => /\b(?:no|not|nil|stock|pending|missed)\b/i.test(text));
    if (!isOpen && (from > given.from - 4 || behind.some(wasGiven))) continue;
    // "3rd   7" below "Dose   Day"
    const names = cells
      .slice(0, day)
      .map(({ text }, i) =>
        /^\d+$/.test(text) && heads[i] ? `${heads[i].text.toLowerCase()} ${text}` : text,
      );
    const [on] = [...behind.flatMap(datesIn), ...datesIn(text)];
    open.push(`${names.join(", ")}${names.length ? ": " : ""}${dayText(on) ?? text}`);
  }
  return lines.slice(at, end).some(isTaken) ? { at: -1, end: 0, open: [] } : { at, end, open };
}

/** "Still due: 3rd, day 7: 2 Jan 2027", from the card of somebody's vaccines */
export function dosesDue(page: string, today: string) {
  const { open } = tableOn(page.split("\n"), today);
  return open.length ? [`Still due: ${open.join("; ")}`] : [];
}

/** The same page without that table: its doses are no medicines to take. */
export function withoutDoses(page: string) {
  const lines = page.split("\n");
  const { at, end } = tableOn(lines);
  return at < 0 || end === at + 1 ? page : [...lines.slice(0, at), ...lines.slice(end)].join("\n");
}
