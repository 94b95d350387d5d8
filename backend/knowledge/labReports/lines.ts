import { GAP } from "../../papers/layout";
import { type Cell, cellsOf, headIn, isSentence } from "./table";
import {
  hasFigure,
  nameLength,
  ofThePaper,
  ranges,
  resultInWords,
  unitsIn,
  withoutRanges,
  withoutUnits,
} from "./words";

export interface Line {
  cells: Cell[];
  /** The cells below which names stand, where the line is the head of several tables. */
  heads: Cell[];
  isHead?: boolean;
  /** What the layout says of the distance below it. */
  end: string;
}

/** "Glucose tolerance test" heads several. */
export const isName = (cell: Cell) =>
  // "900 /cumm   (Lymphocytes 80 %)" tells more of its row.
  !/^\(/.test(cell.text) &&
  !isSentence([cell]) &&
  // "IRON STUDIES" heads several, too.
  !/\b(?:studies|markers?|profile|panel)\W*$/i.test(cell.text) &&
  nameLength(cell.text) > 0 &&
  !/\btolerance\b/i.test(cell.text);

export const isFigure = ({ text }: Cell) => hasFigure(text);

/** A heading such as "SEROLOGY" or "Urine Routine": what stands below it begins anew. */
export const isSection = ({ cells }: Line) =>
  cells.length === 1 &&
  /^(?:ha?ematology|bio-?chemistry|serology|immunology|microbiology|clinical pathology|hormones|urine|stool|blood|liver|kidney|renal|lipid|thyroid|electrolytes?|special|vitamins?|coagulation|diabet\w+)(?: (?:tests?|reports?|routine|examination|analysis|functions?|profile|panel|chemistry))*$/i.test(
    cells[0]!.text,
  );

/** "Reactive", and ": Reactive" */
const isInWords = ({ text }: Cell) => resultInWords.exec(text.replace(/^[\s:=]+/, ""))?.index === 0;

/** "14.2", or "Positive" */
export const isFound = (cell: Cell) => isFigure(cell) || isInWords(cell);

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
  const numbers = cells.filter((cell, at) => {
    // Those of a second table stand in the middle.
    const isSecond = at > 1 && heads.length > 0 && !!cells[at + 1] && !isResult(cells[at + 1]!);
    return (isNumbered || isSecond) && isNumber(cell, at);
  });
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

export const isResult = (cell: Cell) =>
  unitsIn(cell.text).length > 0 ||
  cell.text.search(ranges) >= 0 ||
  /^\W*(?:[HL] ?)?(?:(?:1 ?: ?)?\d[\d.,]*\W*)?[HL*]?\W*$/.test(cell.text) ||
  /^(?:min|max|low|high|normal)\w*\.? [\d.]/i.test(cell.text) ||
  isInWords(cell);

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
        // "3.12 -" before its unit is low, and no range.
        if (unitsIn(line.cells[line.cells.indexOf(cell) + 1]?.text ?? "").length) break;
        const more = next.cells.find((other) => isUnder(other, cell));
        if (!more || !goesOn(cell.text, more.text)) continue;
        cell.text += ` ${more.text}`;
        next.cells = next.cells.filter((other) => other !== more);
      }
}

/** Whose report it is can stand beside all of its results, and belongs to none. */
function withoutDetails(lines: Line[]) {
  const starts = lines.flatMap(({ cells }) => cells.filter(({ text }) => ofThePaper.test(text)));
  for (const start of new Set(starts.map(({ from }) => from))) {
    const isOwn = ({ from }: Cell) => Math.abs(from - start) < 2;
    const isDetail = ({ cells }: Line) => cells.some((cell) => isOwn(cell) && ofThePaper.test(cell.text));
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

/** "HbL" is marked low, and "HH  Potassium   7.1" before its name. */
const withMarksApart = (line: string) =>
  line
    .replace(/(\S*[a-z)])([HL])(?=\s|$)/g, (all, name: string, mark) =>
      nameLength(name) ? `${name} ${mark}` : all,
    )
    .replace(
      /^(\s*)([HL*↑↓!]{1,3})(?=\s+([A-Za-z].*))/,
      (all, before: string, mark: string, named: string) =>
        nameLength(named) > 0 && !nameLength(mark) && nameLength(`${mark} ${named}`) <= nameLength(named)
          ? before + " ".repeat(mark.length)
          : all,
    );

const textOf = (cells: readonly Cell[]) => cells.map(({ text }) => text).join(" ");

/** Of the lines of a name, those that belong to it: a method can stand below. */
function wholeName(cells: readonly Cell[]) {
  const parts = cells.map((_, at) => textOf(cells.slice(0, at + 1)));
  const name = parts.reduce((a, b) => (nameLength(b) > nameLength(a) ? b : a));
  const whole = textOf(cells);
  return nameLength(name) && !unitsIn(whole.slice(name.length)).length ? name : whole;
}

/** Whether something is broken in a column: "0 -" above "6", "Non-" above "Reactive", "Lactate" above "Dehydrogenase". */
function isBroken(column: readonly Cell[]) {
  const whole = textOf(column);
  return (
    column.some(({ text }) => /^(?:non?|not)-?$/i.test(text)) ||
    nameLength(whole) > Math.max(...column.map(({ text }) => nameLength(text))) ||
    (whole.search(ranges) >= 0 && !column.some(({ text }) => text.search(ranges) >= 0))
  );
}

/** How many results a column holds. */
const resultsIn = (column: readonly Cell[]) =>
  (withoutRanges(textOf(column)).match(/(?<![\w-])\d[\d.,]*/g) ?? []).length +
  column.filter(({ text }) => resultInWords.exec(text)?.index === 0).length;

/** A row of a table as one line, where its cells take several and one of them is broken. */
function asOne(row: readonly Line[], isBeside: boolean): readonly Line[] {
  if (row.length < 2 || row.length > 6 || row.some(({ isHead, heads }) => isHead || heads.length)) return row;
  const columns: Cell[][] = [];
  for (const cell of row.flatMap(({ cells }) => cells)) {
    const over = columns.filter((column) => column.some((other) => isUnder(cell, other)));
    if (over.length > 1) return row;
    if (over[0]) over[0].push(cell);
    else columns.push([cell]);
  }
  const [names, ...others] = columns.sort(([a], [b]) => a!.from - b!.from);
  // Several results below each other are several rows, and a name above its result is a card.
  const isRow = columns.every((column) => resultsIn(column) < (column.some(isName) ? 1 : 2));
  if (!names || !others.length || !isRow || !columns.some(isBroken)) return row;
  // Several cards can stand side by side; several tables have heads.
  if (!isBeside && others.some((column) => column.some(isName))) return row;
  // On cards, names can also stand below their results.
  if (!/^[a-z(]/i.test(names[0]!.text) || hasFigure(names[0]!.text)) return row;
  // The range of a test can stand below its name.
  const limits = names.findIndex(({ text }, at) => at > 0 && text.search(ranges) >= 0);
  if (limits > 0) others.at(-1)!.push(...names.splice(limits));
  const cells = columns.map((column) => ({
    text: column === names ? wholeName(names) : textOf(column),
    from: Math.min(...column.map(({ from }) => from)),
    to: Math.max(...column.map(({ to }) => to)),
  }));
  return [{ ...row.at(-1)!, cells }];
}

export function withWholeRows(lines: readonly Line[]): Line[] {
  const read: Line[] = [];
  let row: Line[] = [];
  let isBeside = false;
  for (const line of lines) {
    row.push(line);
    if (line.isHead) isBeside = line.heads.length > 1;
    if (!line.end) continue;
    read.push(...asOne(row, isBeside));
    row = [];
  }
  read.push(...(read.length ? asOne(row, isBeside) : row));
  withRoom(read);
  return read;
}

/** A whole name can need more room than its column has: all that stands right of it moves on. */
function withRoom(lines: readonly Line[]) {
  for (const { cells } of lines)
    for (const [at, cell] of cells.entries()) {
      const next = cells[at + 1];
      const more = next ? cell.from + cell.text.length + 3 - next.from : 0;
      if (more <= 0) continue;
      for (const other of lines
        .flatMap((line) => [...line.cells, ...line.heads])
        .filter(({ from }) => from > cell.to)) {
        other.from += more;
        other.to += more;
      }
      cell.to = cell.from + cell.text.length;
    }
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
      // Each table can begin with another column than its names.
      const firsts = head.filter(({ kind }) => kind && kind === head[0]!.kind);
      const cells = cellsOf(line.replace(GAP, ""));
      if (head.length) {
        numbers = [...(isHeadAbove ? numbers : []), ...cells.filter(isNumberHead)];
        seen = new Set();
      }
      isHeadAbove = head.length > 0;
      return {
        cells: withoutNumbers(cells, numbers, seen),
        heads: names.length > 1 ? (firsts.length === names.length ? firsts : names) : [],
        isHead: head.some(({ kind }) => kind === "result"),
        end: line.endsWith(GAP) ? GAP : "",
      };
    });
  withoutDetails(lines);
  withWholeRanges(lines);
  return withWholeRows(lines);
}
