import { GAP } from "../../papers/layout";
import { datesIn } from "../papers/dates";
import { type Cell, cellsOf, headIn, isSentence } from "./table";
import { hasFigure, isInUnitOf, nameLength, ranges, resultInWords, unitsIn, withoutUnits } from "./words";

interface Line {
  cells: Cell[];
  /** The cells below which names stand, where the line is the head of several tables. */
  heads: Cell[];
  isHead?: boolean;
  /** What the layout says of the distance below it. */
  end: string;
}

const isName = (cell: Cell) => !isSentence([cell]) && nameLength(cell.text) > 0;

const isFigure = ({ text }: Cell) => hasFigure(text);

/** "14.2", or "Positive" */
const isFound = (cell: Cell) => isFigure(cell) || resultInWords.exec(cell.text)?.index === 0;

const isUnder = (cell: Cell, above: Cell) => cell.from < above.to && cell.to > above.from;

const isNumberHead = ({ text }: Cell) => /^(?:s[lr]?\.? ?no\.?|#)$/i.test(text);

/** The cells of a row without its number, and those of the tables beside it without theirs. */
function withoutNumbers(cells: readonly Cell[], heads: readonly Cell[]) {
  const isNumber = (cell: Cell, at: number) => {
    const [before, next] = [cells[at - 1], cells[at + 1]];
    const isBelow = heads.some((head) => isUnder(cell, { ...head, from: head.from - 2, to: head.to + 2 }));
    return (
      /^\d{1,3}[.)]?$/.test(cell.text) && (isBelow || (!!next && isName(next) && !(before && isName(before))))
    );
  };
  const isNumbered = !!cells[0] && isNumber(cells[0], 0);
  return cells.filter((cell, at) => !(isNumbered && isNumber(cell, at)) && !isNumberHead(cell));
}

/** "14.2 g/dL" */
function isValue({ cells }: Line) {
  const text = cells.map((cell) => cell.text).join(" ");
  return cells.some(isFigure) && unitsIn(text).length > 0 && !/[a-z]{2}/i.test(withoutUnits(text));
}

/** The names of tests in a line: beside a known one, also what else has a result below it. */
function namesIn(lines: readonly Line[], at: number) {
  const { cells, heads } = lines[at]!;
  if (heads.length) return heads;
  const names = cells.filter(isName);
  if (!names.length || cells.some(isFigure)) return names;
  const below = lines.slice(at + 1, at + 4).flatMap((line) => line.cells);
  const hasResult = (cell: Cell) =>
    !isResult(cell) && below.some((other) => isUnder(other, cell) && isFound(other) && isResult(other));
  return cells.filter((cell) => names.includes(cell) || hasResult(cell));
}

/** No page has room for more, nor longer lines. */
const mostBeside = 12;
const widest = 500;

/** Where the text around a name begins that has a gap on its left in all lines. */
function startOf(name: number, taken: readonly boolean[]) {
  let from = name;
  while (taken[from - 1] || taken[from - 2]) from--;
  return from;
}

const isResult = ({ text }: Cell) =>
  unitsIn(text).length > 0 ||
  text.search(ranges) >= 0 ||
  /^\W*(?:[HL] ?)?(?:\d[\d.,]*\W*)?[HL*]?\W*$/.test(text) ||
  resultInWords.exec(text)?.index === 0;

/** Whether a line with names of tests begins something else than the lines above it, whose names begin at `starts`. */
function beginsAnew(
  above: readonly Line[],
  starts: readonly number[],
  { cells }: Line,
  names: readonly Cell[],
  taken: readonly boolean[],
) {
  const isAcross = cells.some(
    (cell) => isResult(cell) && starts.some((start) => cell.from < start - 1 && cell.to > start),
  );
  // So do names below the results of a table, or below what holds no results at all.
  const isTable = above.some((line) => line.cells.some(isName) && line.cells.some(isFigure));
  const isBelow = names.some((name) => {
    const start = startOf(name.from, taken);
    const over = above.flatMap((line) => line.cells.find(({ from }) => from >= start - 1) ?? []);
    const results = over.filter(isResult).length;
    return !starts.includes(start) && (results ? isTable && results > over.length / 2 : over.length > 2);
  });
  return isAcross || isBelow;
}

/**
 * The lines from one on that go on in the same columns, and where names begin in them: once in a table, and several
 * times where tables or cards stand side by side.
 */
function blockFrom(lines: readonly Line[], first: number) {
  let taken = new Array<boolean>(widest).fill(false);
  let names: Cell[] = [];
  let starts: number[] = [];
  let end = first;
  for (; end < lines.length; end++) {
    const line = lines[end]!;
    const now = taken.slice();
    for (const { from, to } of line.cells) now.fill(true, from, to);
    const own = namesIn(lines, end);
    const all = [...names, ...own];
    const places = new Set(all.map(({ from }) => from));
    const next = [...new Set([...places].map((from) => startOf(from, now)))].sort((a, b) => a - b);
    const isOther =
      line.isHead ||
      next.length < starts.length ||
      own.length > next.length ||
      (own.length > 0 &&
        (!starts.length || beginsAnew(lines.slice(Math.max(first, end - 20), end), starts, line, own, now)));
    if (end > first && isOther) break;
    [taken, names, starts] = [now, all, next];
  }
  return { starts: starts.length > mostBeside ? [] : starts, names, end };
}

const middle = ({ from, to }: Cell) => (from + to) / 2;

const spread = (numbers: readonly number[]) => Math.max(...numbers) - Math.min(...numbers);

/** Where each column begins. On some cards all text is centred, and only the middles of the names tell. */
function columnsOf(starts: readonly number[], names: readonly Cell[], lines: readonly Line[]) {
  const own = starts.map((start, at) =>
    names.filter(({ from }) => from >= start - 1 && from < (starts[at + 1] ?? Number.POSITIVE_INFINITY) - 1),
  );
  const isBefore = ({ to }: Cell) => to < starts[0]!;
  // Results stand left of the names, and no other names above them.
  const isLeft = lines.some(({ cells }) =>
    cells.some((cell) => isBefore(cell) && isResult(cell) && !cells.some((name) => names.includes(name))),
  );
  const isCentred =
    starts.length > 1 &&
    !lines.some(({ cells }) => cells.some(isFigure) && cells.some((name) => names.includes(name))) &&
    ((isLeft &&
      !lines.some(({ cells }) => cells.some(isBefore) && cells.some((name) => names.includes(name)))) ||
      own.some((cells) => spread(cells.map(({ from }) => from)) > 3 + 2 * spread(cells.map(middle))));
  if (!isCentred)
    return { starts, columnAt: ({ from }: Cell) => starts.findLastIndex((start) => from >= start - 1) };
  const middles = own.map((cells) => cells.reduce((sum, cell) => sum + middle(cell), 0) / cells.length);
  const edges = middles.map((one, at) => (at ? (one + middles[at - 1]!) / 2 : 0));
  return { starts: edges, columnAt: (cell: Cell) => edges.findLastIndex((edge) => middle(cell) >= edge) };
}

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
        /^(?:serum|total|plasma|blood)$/i.test(name.text) ||
        (first.text.startsWith("(") && nameLength(name.text) > 0));
    const isAll = line.cells.every((cell) => above?.cells.some((other) => isUnder(cell, other)));
    if (
      above &&
      first &&
      isAll &&
      !line.cells.some(isFigure) &&
      (isMore || (isUnit && above.cells.some(isFigure)))
    )
      whole[whole.length - 1] = { ...line, cells: cells! };
    else whole.push(line);
  }
  return whole;
}

/** The result can stand above its name: their units tell. */
function withNamesFirst(lines: readonly Line[]): Line[] {
  const isWords = (line?: Line) => !!line?.cells.length && !line.cells.some(isFigure);
  const names = lines.flatMap((line, at) => (isWords(line) && isName(line.cells[0]!) ? at : []));
  const fits = (name: number, line?: Line) =>
    !!line &&
    isValue(line) &&
    isInUnitOf(lines[name]!.cells[0]!.text, line.cells.map(({ text }) => text).join(" "));
  const above = names.filter((at) => fits(at, lines[at - 1])).length;
  const below = names.filter((at, index) =>
    fits(at, lines.slice(at + 1, names[index + 1]).find(isValue)),
  ).length;
  if (above <= below) return [...lines];
  const read = [...lines];
  for (let at = 1; at < read.length; at++)
    if (isWords(read[at]) && isValue(read[at - 1]!)) {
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

/** Whether a cell is part of some results, and not of what stands beside all of them: whose report it is. */
function insideOf(lines: readonly Line[], start: number) {
  const cells = lines.flatMap((line) => line.cells);
  const left = cells.filter(({ to }) => to < start);
  // What belongs to a row never stands alone.
  const isAlone = lines.some(({ cells }) => cells.length > 0 && cells.every(({ to }) => to < start));
  const from = left.some(({ text }) => unitsIn(text).length) || !isAlone ? 0 : start;
  const last = Math.max(...cells.filter((cell) => isResult(cell) || isName(cell)).map(({ to }) => to));
  const right = cells.filter((cell) => cell.from > last + 2);
  const to = right.length > 2 ? Math.min(...right.map((cell) => cell.from)) : widest;
  const isApart = !cells.some((cell) => cell.from < to && cell.to > to - 3);
  return (cell: Cell) => cell.to >= from && (!isApart || cell.from < to);
}

/** "40 -" above "130" is one range. */
function withWholeRanges(lines: readonly Line[]) {
  for (const [at, line] of lines.entries())
    for (const cell of line.cells.filter(({ text }) => /\d ?[-–]$|[<>]$/.test(text)))
      for (const next of lines.slice(at + 1, at + 3)) {
        const more = next.cells.find((other) => /^\d/.test(other.text) && isUnder(other, cell));
        if (!more || !/[-–<>]$/.test(cell.text)) continue;
        cell.text += ` ${more.text}`;
        next.cells = next.cells.filter((other) => other !== more);
      }
}

/**
 * The lines of a report with one thing below the other where several stand side by side: cards in rows, two tables, or
 * two tests in a line. What belongs together is a part of its own.
 */
export function oneByOne(report: string): string[][] {
  let numbers: Cell[] = [];
  const lines = report.split(/\r?\n/).map((line): Line => {
    const head = headIn(line);
    const names = head.filter(({ kind }) => kind === "name");
    const cells = cellsOf(line.replace(GAP, ""));
    if (head.length) numbers = cells.filter(isNumberHead);
    return {
      cells: withoutNumbers(cells, numbers),
      heads: names.length > 1 ? names : [],
      isHead: head.some(({ kind }) => kind === "result"),
      end: line.endsWith(GAP) ? GAP : "",
    };
  });
  withWholeRanges(lines);
  const read: Line[][] = [[]];
  for (let at = 0; at < lines.length; ) {
    const block = blockFrom(lines, at);
    const own = lines.slice(at, block.end);
    const { starts, columnAt } = columnsOf(block.starts, block.names, own);
    const before = read.at(-1)!;
    at = block.end;
    // Their heads, or the results above their names.
    const isPart = (line?: Line) =>
      !!line &&
      !line.cells.some(isName) &&
      !line.cells.some(({ from, to }) => starts.some((start) => from < start - 1 && to > start)) &&
      (isValue(line) || new Set(line.cells.map(columnAt)).size > 1);
    while (starts.length && isPart(before.at(-1))) own.unshift(before.pop()!);
    if (starts.length) {
      const isInside = insideOf(own, starts[0]!);
      // The head of a table stands above its results.
      const heads = before.slice(-5).filter((line) => !line.cells.some(isName));
      for (const line of [...heads, ...own]) line.cells = line.cells.filter(isInside);
    }
    // What stands before the first name can be tests that nobody knows.
    const parts = [-1, ...starts.keys()].map((column) =>
      newest(own).flatMap(({ cells, end }) => {
        const from = starts[column] ?? 0;
        const inside = cells.filter((cell) => columnAt(cell) === column);
        return inside.length
          ? {
              cells: inside.map((cell) => ({ ...cell, from: cell.from - from, to: cell.to - from })),
              heads: [],
              end,
            }
          : [];
      }),
    );
    // A column of names alone belongs to the results beside it.
    const isBeside =
      starts.length > 1 && parts.slice(1).every((part) => part.some(({ cells }) => cells.some(isFound)));
    if (isBeside) read.push(...parts, []);
    else before.push(...own);
  }
  return read.map((part) =>
    withNamesFirst(withWholeCells(part)).map(
      ({ cells, end }) =>
        cells.reduce((line, { text, from }) => (line && `${line}   `).padEnd(from) + text, "") + end,
    ),
  );
}
