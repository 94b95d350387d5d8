import { GAP } from "../../papers/layout";
import { datesIn } from "../papers/dates";
import { type Cell, cellsOf, isSentence } from "./table";
import { hasFigure, nameLength, unitsIn, withoutUnits } from "./words";

interface Line {
  cells: Cell[];
  /** What the layout says of the distance below it. */
  end: string;
}

const isName = (cell: Cell) => !isSentence([cell]) && nameLength(cell.text) > 0;

const isFigure = ({ text }: Cell) => hasFigure(text);

/** The cells of a row without its number. */
const withoutNumbers = (cells: readonly Cell[]) =>
  cells.filter(({ text }, at) => {
    const [before, next] = [cells[at - 1], cells[at + 1]];
    const isNumber = /^\d{1,3}[.)]?$/.test(text) && next && isName(next) && !(before && isName(before));
    return !isNumber && !/^(?:s[lr]?\.? ?no\.?|#)$/i.test(text);
  });

/** "14.2 g/dL" */
function isValue({ cells }: Line) {
  const text = cells.map((cell) => cell.text).join(" ");
  return cells.some(isFigure) && unitsIn(text).length > 0 && !/[a-z]{2}/i.test(withoutUnits(text));
}

/** No page has room for more. */
const mostBeside = 12;

/** Where text begins that has a gap on its left in all lines: a table has one name there, several tables or cards have more. */
function startsOf(names: ReadonlySet<number>, taken: readonly boolean[]) {
  const starts = [...names].map((name) => {
    let from = name;
    while (taken[from - 1] || taken[from - 2]) from--;
    return from;
  });
  return [...new Set(starts)].sort((a, b) => a - b);
}

/** The lines from one on that go on in the same columns, and where names of tests stand in them. */
function blockFrom(lines: readonly Line[], first: number) {
  let taken: boolean[] = [];
  let names = new Set<number>();
  let starts: number[] = [];
  let end = first;
  for (; end < lines.length; end++) {
    const { cells } = lines[end]!;
    const now = taken.slice();
    for (const { from, to } of cells) for (let at = from; at < to; at++) now[at] = true;
    const own = cells.filter(isName);
    const all = new Set([...names, ...own.map(({ from }) => from)]);
    const next = startsOf(all, now);
    const isNext = next.length < starts.length || own.length > next.length || (!starts.length && own.length);
    if (end > first && isNext) break;
    [taken, names, starts] = [now, all, next];
  }
  return { starts, end };
}

const columnAt = (starts: readonly number[], { from }: Cell) =>
  Math.max(
    0,
    starts.findLastIndex((start) => from >= start - 1),
  );

const isUnder = (cell: Cell, above: Cell) => cell.from < above.to && cell.to > above.from;

/** What goes on in the next line of the same cells, as one: "HDL   31   mg/dL" above "Cholesterol". */
function withWholeCells(lines: readonly Line[]): Line[] {
  const whole: Line[] = [];
  for (const line of lines) {
    const above = whole.at(-1);
    const [name] = above?.cells ?? [];
    const [first] = line.cells;
    const cells = above?.cells.map((cell) => {
      const more = line.cells.filter((other) => isUnder(other, cell));
      return { ...cell, text: [cell, ...more].map(({ text }) => text).join(" ") };
    });
    const isUnit = line.cells.every(
      ({ text }) => unitsIn(text).length && !/[a-z\d]/i.test(withoutUnits(text)),
    );
    const isMore =
      !!name &&
      !!first &&
      isUnder(first, name) &&
      !hasFigure(name.text) &&
      (nameLength(cells![0]!.text) > Math.max(nameLength(name.text), nameLength(first.text)) ||
        (first.text.startsWith("(") && nameLength(name.text) > 0));
    const isAll = line.cells.every((cell) => above?.cells.some((other) => isUnder(cell, other)));
    if (
      above &&
      first &&
      isAll &&
      !line.cells.some(isFigure) &&
      (isMore || (isUnit && above.cells.some(isFigure)))
    )
      whole[whole.length - 1] = { cells: cells!, end: line.end };
    else whole.push(line);
  }
  return whole;
}

/** The result can stand above its name. */
function withNamesFirst(lines: readonly Line[]): Line[] {
  const isWords = ({ cells }: Line) => cells.length > 0 && !cells.some(isFigure);
  const names = lines.flatMap((line, at) => (isWords(line) && isName(line.cells[0]!) ? at : []));
  if (!names.length || !names.every((at) => at && isValue(lines[at - 1]!))) return [...lines];
  const read = [...lines];
  for (let at = 1; at < read.length; at++)
    if (isWords(read[at]!) && isValue(read[at - 1]!)) {
      [read[at - 1], read[at]] = [read[at]!, read[at - 1]!];
      at++;
    }
  return read;
}

/** Of a row for each day, the newest. */
function newest(lines: readonly Line[]) {
  const days = lines.map(({ cells: [first] }) => datesIn(first?.text ?? "")[0] ?? "");
  const last = [...days].sort().at(-1);
  return lines.filter((_, at) => !days[at] || days[at] === last);
}

/**
 * The lines of a report with one thing below the other where several stand side by side: cards in rows, two tables, or
 * two tests in a line.
 */
export function oneByOne(report: string): string[] {
  const lines = report.split(/\r?\n/).map((line) => ({
    cells: withoutNumbers(cellsOf(line.replace(GAP, ""))),
    end: line.endsWith(GAP) ? GAP : "",
  }));
  const read: Line[] = [];
  /** How many of them stand elsewhere than on the page. */
  let placed = 0;
  for (let at = 0; at < lines.length; ) {
    const { starts, end } = blockFrom(lines, at);
    const left = Math.min(...lines.slice(at, end).flatMap(({ cells }) => cells.map(({ from }) => from)));
    // What stands before the first name can be tests that nobody knows.
    const isOne = starts.length < 2 || starts.length > mostBeside;
    const columns = isOne ? [left] : left < starts[0]! - 1 ? [left, ...starts] : starts;
    const block = lines.slice(at, end);
    // Their heads, or the results above their names.
    const isPart = (line?: Line) =>
      !!line &&
      !line.cells.some(({ from, to }) => columns.some((start) => from < start - 1 && to > start)) &&
      (isValue(line) || new Set(line.cells.map((cell) => columnAt(columns, cell))).size > 1);
    while (starts.length && read.length > placed && isPart(read.at(-1))) block.unshift(read.pop()!);
    const rows = newest(block);
    const parts = columns.map((start, column) =>
      rows.flatMap(({ cells, end }) => {
        const own = cells.filter((cell) => columnAt(columns, cell) === column);
        return own.length
          ? { cells: own.map(({ text, from, to }) => ({ text, from: from - start, to: to - start })), end }
          : [];
      }),
    );
    // A column of names alone belongs to the results beside it.
    const isBeside =
      columns.length > 1 &&
      parts.slice(-starts.length).every((part) => part.some(({ cells }) => cells.some(isFigure)));
    const tests = parts.filter(
      (part, column) =>
        columns.length - column <= starts.length ||
        part.some(({ cells }) => cells.some(({ text }) => unitsIn(text).length)),
    );
    read.push(...(isBeside ? tests : [block]).flatMap((part) => withNamesFirst(withWholeCells(part))));
    if (isBeside) placed = read.length;
    at = end;
  }
  return read.map(
    ({ cells, end }) =>
      cells.reduce((line, { text, from }) => (line && `${line}   `).padEnd(from) + text, "") + end,
  );
}
