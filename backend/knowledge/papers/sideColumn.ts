import { GAP, median } from "../../papers/layout";
import { tellsOfPerson } from "../labReports/person";
import { type Cell, cellsOf } from "../labReports/table";
import { findTests } from "../labTests/find";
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

const smallHead = /^\W*(?:[chok]\/(?:c\/)?[oe]|vaccin\w*|immuni[sz]\w*|weight|wt|bp|labs?|habits)\W*$/i;

const saysLittle =
  /^\W*(?!\d+[.)] )(?:\d|(?:nil|none|no|not|nkda|up to date|complete\w*|done|given|normal)\b)/i;

/** "BP" above "120/80", and "Allergy" above "sulfa", as "BP: 120/80" and "Allergy: sulfa" */
export const withSmallHeads = (lines: readonly string[]) =>
  lines.reduce<string[]>((all, line) => {
    const above = all.at(-1)?.trim() ?? "";
    const heading = headingIn(above);
    const isHead = smallHead.test(above) || (heading?.part === "background" && !heading.content);
    const isOfAllergy = /allerg/i.test(above) && !begins(line) && !hasTimes(line) && !headingIn(line.trim());
    const isSaid =
      isHead && line.trim().length < 30 && (isOfAllergy || (saysLittle.test(line) && !isTaken(line)));
    if (isSaid) all[all.length - 1] = `${above.replace(/\W+$/, "")}: ${line.trimStart()}`;
    else all.push(line);
    return all;
  }, []);

/** "Allergy", "O/E:" above what is said of it; "Rx" and "Medicines" head no such column. */
function headsSide(text: string) {
  const heading = headingIn(text);
  // "BP   Telma 40" tells what for.
  return (
    (smallHead.test(text) && !/bp/i.test(text)) ||
    (heading?.content === "" && !["medicines", "before"].includes(heading.part))
  );
}

/** "LFT, VDRL", without a result */
function areTests(text: string) {
  const found = findTests(text).map(({ matched_from = "" }) => matched_from.toLowerCase());
  const isOfTest = (word: string) =>
    found.some((name) => name.includes(word.toLowerCase())) || findTests(word).length > 0;
  return found.length > 0 && (text.match(/[^\s,;&+]+/g) ?? []).every(isOfTest);
}

const isResult = /^\W*(?:\d(?![.)] )|(?:pos|neg|non|react|normal|nil|absent|present))|\d:\d/i;

const isAtMargin = ({ from }: Cell) => from < 5;

/** Where the medicines stand beside a column of small headings: where most cells of these lines begin, and none goes across */
function startBeside(rows: readonly (readonly Cell[])[]) {
  const beside = rows.flatMap(([first, second]) =>
    first && isAtMargin(first) ? (second ?? []) : (first ?? []),
  );
  const start = median(beside.map(({ from }) => from));
  return Math.min(...beside.flatMap(({ from }) => (start - from < 5 ? from : [])));
}

/**
 * "Allergy   Syp. Bromhexine" above "none   5 ml thrice daily": a column of small headings or tests is read by itself, and
 * then the medicines beside it.
 */
export function withoutHeadedColumn(lines: readonly string[]): string[] {
  const rows = lines.map((line) => cellsOf(line.replace(GAP, "")));
  for (const [at, [first, second]] of rows.entries()) {
    // "ECHO   : EF 55%" is a row of a form, and "CBC,  ESR" one line.
    if (!second || !isAtMargin(first!) || first!.text.endsWith(",") || /^\W*:/.test(second.text)) continue;
    const isBeside = rows.slice(at, at + 5).some((cells) => cells.some(({ text }) => isTaken(text)));
    if (!isBeside || !(headsSide(first!.text) || areTests(first!.text))) continue;
    const start = startBeside(rows.slice(at, at + 12));
    const isAcross = ({ from, to }: Cell) => from < start && to > start - 3;
    const across = rows.findIndex((cells, i) => i >= at && cells.some(isAcross));
    const whole = rows.slice(at, across < 0 ? undefined : across);
    const isHead = (text = "") => headsSide(text) || !!headingIn(text);
    let count = whole.findLastIndex((cells) => (cells.at(-1)?.from ?? 0) >= start) + 1;
    // "120/80" below "BP" can stand deeper than all medicines.
    const goesOnAt = (i: number) =>
      !!whole[i]?.length && !lines[at + i - 1]!.endsWith(GAP) && !isHead(whole[i]![0]!.text);
    while (count && goesOnAt(count)) count++;
    const block = whole.slice(0, count).map((cells) => {
      const [left, right] = [true, false].map((isLeft) =>
        cells.flatMap(({ from, text }) => (from < start === isLeft ? text : [])),
      ) as [string[], string[]];
      const isNamed = right.some((text) => isMedicineLine(text) || findMedicines(text).length > 0);
      return {
        left,
        isNamed,
        isTaken: right.some(isTaken),
        isResult: isResult.test(left[1] ?? right[0] ?? ""),
      };
    });
    const filled = block.filter(({ left }) => left.length);
    const isOfMedicines = (text: string) =>
      isTaken(text) || ["medicines", "before"].includes(headingIn(text)?.part ?? "");
    // The labels of a form have what they name beside them, and not below.
    const isHeaded =
      filled.some(({ left }, i) => headsSide(left[0]!) && filled[i + 1] && !isHead(filled[i + 1]!.left[0])) &&
      filled.filter((row) => row.isTaken).length > 1;
    // "Thyroid   Thyronorm 50" tells what for.
    const asked = filled.filter(({ left }) => areTests(left[0]!));
    const isOfTests =
      asked.some((row) => !row.isTaken || /[,;]/.test(row.left[0]!)) && !asked.some((row) => row.isResult);
    if (
      !block.some((row) => row.isNamed) ||
      !(isHeaded || isOfTests) ||
      filled.some(({ left }) => left.some(isOfMedicines))
    )
      continue;
    const own = lines.slice(at, at + count);
    const [left, right] = [
      own.map((line) => line.slice(0, start).trimEnd()),
      own.map((line) => line.slice(start)),
    ].map((side) => side.filter((line) => /[^\s\f]/.test(line))) as [string[], string[]];
    let isAsked = false;
    return [
      ...lines.slice(0, at),
      ...left.map((line) => {
        const heading = headingIn(line.trim());
        if (heading || headsSide(line)) isAsked = heading?.part === "tests";
        if (/^\W*o\/e\W*$/i.test(line)) return "Examination";
        return !isAsked && areTests(line) ? `Tests: ${line.trim()}` : line;
      }),
      ...(headingIn(right[0]!.trim()) ? [] : ["Rx"]),
      ...right,
      ...withoutHeadedColumn(lines.slice(at + count)),
    ];
  }
  return [...lines];
}
