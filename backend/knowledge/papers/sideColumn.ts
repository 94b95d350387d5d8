import { GAP, median } from "../../papers/layout";
import { tellsOfPerson } from "../labReports/person";
import { type Cell, cellsOf } from "../labReports/table";
import { begins, goesOn, hasTimes, isMedicineLine, namesMedicine } from "../medicines/entries";
import { findMedicines } from "../medicines/find";
import { WEEKDAY } from "../medicines/howOften";
import { tellsHours } from "../medicines/ofNone";
import { isIllness, isSymptom } from "./illness";
import { headingIn } from "./sections";

/** A doctor with degrees, a place, a telephone: what stands on letterheads */
const ofOffice =
  /^\W*(?:(?:clinic|opd|consult\w*|visiting|working|our|pharmacy|lab)\s+)*(?:hours|timings?)\b|^\W*dr\b|\b(?:opp|near|behind|road|rd|street|nagar|floor|plot|sector|chowk|colony|complex|bldg|building|market|marg|lane)\b|\b(?:clinic|hospital|nursing home|consultant|specialist|surgeon|physician|reg(?:n|d)?\.? ?no|helpline|ph|tel|mob|mobile|phone|whatsapp|closed|appointments?|www)\b|\b(?:\d{5} ?\d{5}|\d{6})\b|\b(?:mbbs|dnb|bams|bhms|bds|mds|frcs|mrcp)\b/i;
const degree = /(?:^|[\s,(])(?:M\.?D|M\.?S|D\.?M|M\.?Ch|D\.?C\.?H|D\.?G\.?O)\.?(?=[\s,()]|$)/;

/** "Mon to Sat" */
const ofDays = new RegExp(`^\\W*${WEEKDAY}\\W*(?:to\\s*)?${WEEKDAY}\\W*$`, "i");

const ofHours = (text: string) => tellsHours(text) || ofDays.test(text);

const isTaken = (text: string) =>
  isMedicineLine(text) || findMedicines(text).length > 0 || (hasTimes(text) && !ofHours(text));

type Sort = "office" | "hours" | "plain" | "other";

function sortOf({ text }: Cell): Sort {
  if (text.length > 45 || begins(text) || findMedicines(text).length || tellsOfPerson(text)) return "other";
  if (ofHours(text)) return "hours";
  if (ofOffice.test(text) || degree.test(text)) return "office";
  return namesMedicine(text) ||
    goesOn(text) ||
    hasTimes(text) ||
    /[\d:]/.test(text) ||
    isIllness(text) ||
    isSymptom.test(text) ||
    headingIn(text)
    ? "other"
    : "plain";
}

interface Beside {
  at: number;
  cell: Cell;
  sort: Sort;
}

const isOfOffice = ({ sort }: Beside) => sort === "office" || sort === "hours";

/** What of these cells, each the first or the last of its row, is a column of a letterhead beside medicines */
function columnOf(cells: readonly Beside[], rows: readonly (readonly Cell[])[]) {
  const isBesideMedicine = ({ at, cell }: Beside) =>
    rows[at]!.some((other) => other !== cell && isTaken(other.text));
  const start = median(cells.filter(isBesideMedicine).map(({ cell }) => cell.from));
  const aligned = cells.filter(({ cell }) => Math.abs(cell.from - start) < 5);
  const column = aligned.slice(Math.max(0, aligned.findIndex(isOfOffice)));
  const office = column.filter(isOfOffice);
  const isColumn =
    office.some(({ sort }) => sort === "office") &&
    office.filter(isBesideMedicine).length > 1 &&
    office.length * 2 >= column.length &&
    column.some(({ at }) => rows[at]!.some(({ text }) => findMedicines(text).length > 0));
  return isColumn ? column : undefined;
}

/**
 * What a letterhead says in a column beside the medicines, as hours and address, below them: there its lines are of no
 * medicine.
 */
export function withoutSideColumn(lines: readonly string[]): string[] {
  const rows = lines.map((line) => cellsOf(line.replace(GAP, "")));
  for (const side of [0, -1]) {
    let run: Beside[] = [];
    for (const [at, cells] of [...rows, []].entries()) {
      const cell = cells.at(side);
      const sort = cell && sortOf(cell);
      // Where that column is empty, the cells of the medicines stand elsewhere.
      const isElsewhere = !!cell && run.some((one) => Math.abs(one.cell.from - cell.from) > 12);
      if (at < rows.length && (!cell || (isElsewhere && (sort === "other" || cells.length < 2)))) continue;
      if (cell && sort !== "other") {
        run.push({ at, cell, sort: sort! });
        continue;
      }
      const column = columnOf(run, rows);
      if (column) {
        const all = [...lines];
        for (const { at, cell } of column)
          all[at] = all[at]!.slice(0, cell.from) + " ".repeat(cell.text.length) + all[at]!.slice(cell.to);
        return [...withoutSideColumn(all), column.map(({ cell }) => cell.text).join(", ")];
      }
      run = [];
    }
  }
  return [...lines];
}
