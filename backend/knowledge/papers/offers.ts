import { GAP } from "../../papers/layout";
import { tellsOfPerson } from "../labReports/person";
import { type Cell, cellsOf } from "../labReports/table";
import { namesMedicine } from "../medicines/entries";
import { datesIn } from "./dates";
import { isIllness } from "./illness";
import { headingIn } from "./sections";

/** "Specialist in diabetes", "We treat asthma and TB", "Special interest: Hepatitis", "Services" above a list */
const offers =
  /^\W*(?:(?:(?:super )?speciali[sz](?:t|ed|ing|es?)|expert(?:ise)?) (?:in|for)\b|special interests?\b|(?:areas?|fields?) of (?:interest|expertise|practice)\b|we (?:treat|look after|care for|cure)\b|(?:our |available )?(?:services|facilities|specialities|specialties)(?: available| offered)?\s*(?::|$))/i;

/** "Get 15% off your next package!", "For any discrepancy contact the centre immediately" */
const ofOffice =
  /\d ?% (?:off|discount)\b(?! predicted)|\b(?:discrepanc\w+|typ(?:ing|ographical) errors?|any errors?|medico-?legal (?:purposes?|use))\b/i;

const withoutOffice = (line: string) =>
  ofOffice.test(line)
    ? line.replace(/(?:(?! {3})[^.;])+/g, (part) => (ofOffice.test(part) ? " ".repeat(part.length) : part))
    : line;

const ofPatient = /\b(?:name|m(?:rs?|s|aster)|smt|shri|baby|pt|patient|age|wt|weight|date)\b/i;

const isBare = (text: string) => /^\W*(?:\S+\s+){0,3}\S+\s*:?\s*$/.test(text) && !isIllness(text);

const isItem = ({ text }: Cell) =>
  !/[\d:]/.test(text) && text.split(/\s+/).length < 7 && !headingIn(text) && !namesMedicine(text);

/**
 * A page with gaps for what its doctor treats: on a letterhead, in its foot, or in a column beside the paper. Nobody has
 * those illnesses.
 */
export function withoutOffers(whole: readonly string[]): string[] {
  const lines = whole.map(withoutOffice);
  const rows = lines.map((line) => cellsOf(line.replace(GAP, "")));
  const doctor = rows.findIndex((cells) => cells.some(({ text }) => /\bdr\b/i.test(text)));
  // "Baby Zoya   4/1/27" has no sex and no age.
  const patient = lines.findIndex(
    (line, at) => at > doctor && (tellsOfPerson(line) || ofPatient.test(line) || datesIn(line).length > 0),
  );
  // In a hospital's papers, the doctor is named below the patient, and above the diagnosis.
  const isPatientFirst = lines
    .slice(0, doctor + 1)
    .some((line) => tellsOfPerson(line) || /\b(?:patient|age)\b/i.test(line) || datesIn(line).length > 0);
  // "Acute gastritis" above "Rx" or a medicine, and a date in the foot, is what ails somebody.
  const content = lines.findIndex(
    (line, at) => at > doctor && (!!headingIn(line.trim()) || namesMedicine(line)),
  );
  const end = content < 0 || patient <= content ? patient : -1;
  /** Where a column of such a list begins */
  let column = -1;
  return lines.map((line, at) => {
    const cells = rows[at]!;
    // "Diabetes | Thyroid | Asthma" between the names of doctor and patient
    const isAbove = doctor >= 0 && !isPatientFirst && at > doctor && at < end;
    const isListed = isAbove && !/[\d:]/.test(line) && !headingIn(line.trim()) && isIllness(line);
    let left = line;
    const blank = ({ from, text }: Cell) => {
      left = left.slice(0, from) + " ".repeat(text.length) + left.slice(from + text.length);
    };
    const item = column < 0 ? undefined : cells.find(({ from }) => Math.abs(from - column) < 4);
    if (cells.length) column = item && isItem(item) ? column : -1;
    if (column >= 0) blank(item!);
    for (const cell of cells) {
      if (!offers.test(cell.text)) continue;
      blank(cell);
      if (isBare(cell.text)) column = cell.from;
    }
    return isListed ? line.replace(/\S/g, " ") : left;
  });
}
