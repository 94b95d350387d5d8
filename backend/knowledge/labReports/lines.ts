import { GAP } from "../../papers/layout";
import { type Cell, cellsOf, headIn, isSentence } from "./table";
import { hasFigure, nameLength, ranges, resultInWords, unitsIn, withoutRanges, withoutUnits } from "./words";

export interface Line {
  cells: Cell[];
  /** The cells below which names stand, where the line is the head of several tables. */
  heads: Cell[];
  isHead?: boolean;
  /** What the layout says of the distance below it. */
  end: string;
}

export const isName = (cell: Cell) => !isSentence([cell]) && nameLength(cell.text) > 0;

export const isFigure = ({ text }: Cell) => hasFigure(text);

/** "14.2", or "Positive" */
export const isFound = (cell: Cell) => isFigure(cell) || resultInWords.exec(cell.text)?.index === 0;

export const isUnder = (cell: Cell, above: Cell) => cell.from < above.to && cell.to > above.from;

const isNumberHead = ({ text }: Cell) => /^(?:s[lr]?\.? ?no\.?|#)$/i.test(text);

/** The cells of a row without its number, and those of the tables beside it without theirs. */
function withoutNumbers(cells: readonly Cell[], heads: readonly Cell[], seen: Set<number>) {
  const isNumber = (cell: Cell, at: number) => {
    const [before, next] = [cells[at - 1], cells[at + 1]];
    // One follows the other, and none stands alone.
    const number = Number.parseInt(cell.text, 10);
    const isNext = number === 1 || seen.has(number - 1);
    const isBelow =
      cells.length > 1 &&
      isNext &&
      heads.some((head) => isUnder(cell, { ...head, from: head.from - 4, to: head.to + 2 }));
    // "48   Platelets" is none: a list begins with 1, though a camera can miss that.
    const isListed = seen.size > 0 || number < 4;
    const isBeside = isListed && !!next && isName(next) && !(before && isName(before));
    return /^\d{1,3}[.)]?$/.test(cell.text) && (isBelow || isBeside);
  };
  // Whose report it is can stand before it.
  const first = cells.findIndex(isNumber);
  const isNumbered = first === 0 || (first === 1 && !isName(cells[0]!) && !isResult(cells[0]!));
  const numbers = cells.filter((cell, at) => isNumbered && isNumber(cell, at));
  for (const { text } of numbers) seen.add(Number.parseInt(text, 10));
  return cells.filter((cell) => !numbers.includes(cell) && !isNumberHead(cell));
}

/** "14.2 g/dL" */
export function isValue({ cells }: Line) {
  const text = cells.map((cell) => cell.text).join(" ");
  return (
    cells.some(isFigure) &&
    unitsIn(text).length > 0 &&
    text.search(ranges) < 0 &&
    !/[a-z]{2}/i.test(withoutUnits(text))
  );
}

export const isResult = ({ text }: Cell) =>
  unitsIn(text).length > 0 ||
  text.search(ranges) >= 0 ||
  /^\W*(?:[HL] ?)?(?:\d[\d.,]*\W*)?[HL*]?\W*$/.test(text) ||
  /^(?:min|max|low|high|normal)\w*\.? [\d.]/i.test(text) ||
  resultInWords.exec(text)?.index === 0;

/** "40 -" above "130" is one range, and so is "Range: 40" above "- 130". */
function withWholeRanges(lines: readonly Line[]) {
  const goesOn = (above: string, text: string) =>
    /(?:\d ?(?:[-–]|to)|[<>])$/.test(above)
      ? /^\d/.test(text)
      : (/^(?:normal|reference|healthy)$/i.test(above) && /^range(?::| \d)/.test(text)) ||
        (/\brange:$/i.test(above) && /^(?:\d|[<>])/.test(text)) ||
        (/\brange:? ?\d[\d.,]*$/i.test(above) && /^[-–] ?\d/.test(text));
  for (const [at, line] of lines.entries())
    for (const cell of line.cells.filter(({ text }) =>
      /(?:[-–<>]|\d to)$|\brange:? ?\d|\brange:|^(?:normal|reference|healthy)$/i.test(text),
    ))
      for (const next of lines.slice(at + 1, at + 4)) {
        // "3.12 -" above the result of another test is low, and no range.
        if (next.cells.some(isName)) break;
        const more = next.cells.find((other) => isUnder(other, cell));
        if (!more || !goesOn(cell.text, more.text)) continue;
        cell.text += ` ${more.text}`;
        next.cells = next.cells.filter((other) => other !== more);
      }
}

const ofPatient =
  /^(?:patient|name|age|sex|gender|uhid|mrn|ref(?:erred)?\.? ?by|collected|received|reported|registered|sample|specimen|visit|bill|lab (?:no|id)|barcode)\b|\d ?(?:y|yrs|years)\b/i;

/** Whose report it is can stand beside all of its results, and belongs to none. */
function withoutDetails(lines: Line[]) {
  const starts = lines.flatMap(({ cells }) => cells.filter(({ text }) => ofPatient.test(text)));
  for (const start of new Set(starts.map(({ from }) => from))) {
    const isOwn = ({ from }: Cell) => Math.abs(from - start) < 2;
    const isDetail = ({ cells }: Line) => cells.some((cell) => isOwn(cell) && ofPatient.test(cell.text));
    const beside = lines.slice(lines.findIndex(isDetail), lines.findLastIndex(isDetail) + 1);
    const own = beside.flatMap(({ cells }) => cells.filter(isOwn));
    if (beside.filter(isDetail).length < 4 || own.some((cell) => isName(cell) || isResult(cell))) continue;
    for (const line of beside) line.cells = line.cells.filter((cell) => !isOwn(cell));
    for (const line of beside.filter(({ cells }) => !cells.length)) {
      const at = lines.indexOf(line);
      if (at) lines[at - 1]!.end ||= line.end;
      lines.splice(at, 1);
    }
  }
}

/** "HbL" is marked low. */
const withMarksApart = (line: string) =>
  line.replace(/(\S*[a-z)])([HL])(?=\s|$)/g, (all, name: string, mark) =>
    nameLength(name) ? `${name} ${mark}` : all,
  );

/** All lines of a cell, but of a name only those that belong to it: a method can stand below. */
function wholeText(lines: readonly string[]) {
  const parts = lines.map((_, at) => lines.slice(0, at + 1).join(" "));
  const name = parts.reduce((a, b) => (nameLength(b) > nameLength(a) ? b : a));
  const rest = lines.join(" ").slice(name.length);
  return nameLength(name) && !unitsIn(rest).length ? name : lines.join(" ");
}

/** A row of a table as one line, where something is broken in a cell: "0 -" above "6", "Non-" above "Reactive". */
function asOne(row: readonly Line[]): readonly Line[] {
  if (row.length < 2 || row.length > 6 || row.some(({ isHead, heads }) => isHead || heads.length)) return row;
  const columns: Cell[][] = [];
  for (const cell of row.flatMap(({ cells }) => cells)) {
    const over = columns.filter((column) => column.some((other) => isUnder(cell, other)));
    if (over.length > 1) return row;
    if (over[0]) over[0].push(cell);
    else columns.push([cell]);
  }
  const cells = columns.map((column) => ({
    text: wholeText(column.map(({ text }) => text)),
    from: Math.min(...column.map(({ from }) => from)),
    to: Math.max(...column.map(({ to }) => to)),
  }));
  // Several results below each other are several rows, and a name above its result is a card.
  const isOther = columns.some((column, at) => {
    const figures = withoutRanges(cells[at]!.text).match(/(?<![\w-])\d[\d.,]*/g) ?? [];
    const words = column.filter(({ text }) => resultInWords.exec(text)?.index === 0);
    return (
      figures.length > 1 || words.length > 1 || (column.some(isName) && figures.length + words.length > 0)
    );
  });
  const isBroken = columns.some(
    (column, at) =>
      column.some(({ text }) => /^(?:non?|not)-?$/i.test(text)) ||
      (cells[at]!.text.search(ranges) >= 0 && !column.some(({ text }) => text.search(ranges) >= 0)),
  );
  if (columns.length < 2 || !isBroken || isOther) return row;
  return [{ ...row.at(-1)!, cells: cells.sort((a, b) => a.from - b.from) }];
}

function withWholeRows(lines: readonly Line[]): Line[] {
  const read: Line[] = [];
  let row: Line[] = [];
  for (const line of lines) {
    row.push(line);
    if (!line.end) continue;
    read.push(...asOne(row));
    row = [];
  }
  return [...read, ...(read.length ? asOne(row) : row)];
}

/** The lines of a report with their cells, without the numbers of rows. */
export function linesIn(report: string): Line[] {
  let numbers: Cell[] = [];
  let seen = new Set<number>();
  let isHeadAbove = false;
  const lines = report
    .split(/\r?\n/)
    .map(withMarksApart)
    .map((line): Line => {
      const head = headIn(line);
      // "Test Name   Parameter" head one table.
      const names = head.filter(({ kind }, at) => kind === "name" && head[at + 1]?.kind !== "name");
      const cells = cellsOf(line.replace(GAP, ""));
      if (head.length) {
        numbers = [...(isHeadAbove ? numbers : []), ...cells.filter(isNumberHead)];
        seen = new Set();
      }
      isHeadAbove = head.length > 0;
      return {
        cells: withoutNumbers(cells, numbers, seen),
        heads: names.length > 1 ? names : [],
        isHead: head.some(({ kind }) => kind === "result"),
        end: line.endsWith(GAP) ? GAP : "",
      };
    });
  withoutDetails(lines);
  withWholeRanges(lines);
  return withWholeRows(lines);
}
