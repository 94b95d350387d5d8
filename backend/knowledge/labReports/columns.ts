import { isFigure, isFound, isName, isResult, isSection, isUnder, type Line } from "./lines";
import { type Cell, isOfLimits } from "./table";
import { unitsIn } from "./words";

/** The names of tests in a line: beside a known one, also what else has a result below it. */
function namesIn(lines: readonly Line[], at: number) {
  const { cells, heads } = lines[at]!;
  if (heads.length) return heads;
  const names = cells.filter(isName);
  if (!names.length || cells.some(isFigure)) return names;
  // A row with a name of its own tells nothing of the cells above it.
  const next = lines.slice(at + 1, at + 4);
  const named = next.findIndex((line) => line.cells.some(isName));
  const below = next.slice(0, named < 0 ? undefined : named).flatMap((line) => line.cells);
  const hasResult = (cell: Cell) =>
    // "Lithium (mmol/L)" is a name, too.
    !isResult({ ...cell, text: cell.text.replace(/(?<=[a-z]) ?\([^()]*\)$/i, "") }) &&
    !isOfLimits(cell) &&
    below.some((other) => isUnder(other, cell) && isFound(other) && isResult(other));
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
    const isLeft = ({ cells }: Line) => cells.some((cell) => cell.from < starts[0]! - 1 && isResult(cell));
    if (start < starts[0]! - 1 && above.length > 1 && !above.some(isLeft)) return true;
    return !starts.includes(start) && (results ? isTable && results > over.length / 2 : over.length > 2);
  });
  return isAcross || isBelow;
}

/** The tables below a head that names the columns of several. */
function besideEachOther(lines: readonly Line[], first: number) {
  const { heads, cells } = lines[first]!;
  // A head can take two lines.
  const next = lines.findIndex(
    (line, at) => at > first && ((line.isHead && !lines[at - 1]!.isHead) || isSection(line)),
  );
  const below = lines.slice(first, next < 0 ? undefined : next);
  const across =
    (edge: number) =>
    ({ from, to }: Cell) =>
      from < edge && to > edge;
  // Between two of them is a gap, which need not stand right before the head of the second.
  const starts = heads.map(({ from }, at) => {
    if (!at) return Math.min(...below.flatMap((line) => line.cells.map((cell) => cell.from)));
    const before = cells.findLast(({ to }) => to < from)!.to + 1;
    const edges = Array.from({ length: from - before + 1 }, (_, i) => before + i);
    const counts = edges.map((edge) => below.flatMap((line) => line.cells.filter(across(edge))).length);
    const free = edges.filter((_, i) => counts[i] === Math.min(...counts));
    return free[free.length >> 1]!;
  });
  const end = below.findIndex((line, at) => at > 0 && starts.some((start) => line.cells.some(across(start))));
  return { starts, names: heads, end: first + (end < 0 ? below.length : end) };
}

/** "Date   INR   Hb" above a row for each day */
export const headsDays = ({ cells }: Line) =>
  cells.length > 1 &&
  // "Visit   Date   Weight   Hb" on the card of a pregnancy
  (/^date$/i.test(cells[0]!.text) ||
    (/^(?:visit|s\.? ?no\.?|no\.?)$/i.test(cells[0]!.text) && /^date$/i.test(cells[1]!.text)));

/**
 * The lines from one on that go on in the same columns, and where names begin in them: once in a table, and several
 * times where tables or cards stand side by side.
 */
export function blockFrom(lines: readonly Line[], first: number) {
  if (lines[first]!.heads.length > 1) return besideEachOther(lines, first);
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
    // A head can go on in the next line.
    const isOther =
      (line.isHead && !lines[end - 1]?.heads.length && !lines[end - 1]?.isHead) ||
      next.length < starts.length ||
      own.length > next.length ||
      (own.length > 0 &&
        (!starts.length || beginsAnew(lines.slice(Math.max(first, end - 20), end), starts, line, own, now)));
    // So does a table with a row for each day.
    const isRemark = headsDays(lines[first]!) && line.cells.length === 1 && !/\d/.test(line.cells[0]!.text);
    if (end > first && (isOther || headsDays(line) || isRemark || isSection(line))) break;
    [taken, names, starts] = [now, all, next];
  }
  return { starts: starts.length > mostBeside ? [] : starts, names, end };
}

const middle = ({ from, to }: Cell) => (from + to) / 2;

const spread = (numbers: readonly number[]) => Math.max(...numbers) - Math.min(...numbers);

/** Where each column begins. On some cards all text is centred, and only the middles of the names tell. */
export function columnsOf(starts: readonly number[], names: readonly Cell[], lines: readonly Line[]) {
  const own = starts.map((start, at) =>
    names.filter(({ from }) => from >= start - 1 && from < (starts[at + 1] ?? Number.POSITIVE_INFINITY) - 1),
  );
  const isBefore = ({ to }: Cell) => to < starts[0]!;
  const named = lines.filter(({ cells }) => cells.some((cell) => names.includes(cell)));
  const isLeft =
    lines.some(({ cells }) => cells.some((cell) => isBefore(cell) && isResult(cell))) &&
    !named.some(({ cells }) => cells.some(isBefore));
  const isCentred =
    starts.length > 1 &&
    !named.some(({ cells }) => cells.some(isFigure)) &&
    (isLeft ||
      own.some((cells) => spread(cells.map(({ from }) => from)) > 3 + 2 * spread(cells.map(middle))));
  if (!isCentred)
    return { starts, columnAt: ({ from }: Cell) => starts.findLastIndex((start) => from >= start - 1) };
  const middles = own.map((cells) => cells.reduce((sum, cell) => sum + middle(cell), 0) / cells.length);
  const edges = middles.map((one, at) => (at ? (one + middles[at - 1]!) / 2 : 0));
  return { starts: edges, columnAt: (cell: Cell) => edges.findLastIndex((edge) => middle(cell) >= edge) };
}

/** Whether a cell is part of some results, and not of what stands beside all of them: whose report it is. */
export function insideOf(lines: readonly Line[], start: number) {
  const cells = lines.flatMap((line) => line.cells);
  const left = cells.filter(({ to }) => to < start);
  // What belongs to a row never stands alone.
  const isAlone = lines.some(({ cells }) => cells.length > 0 && cells.every(({ to }) => to < start));
  const from = left.some(({ text }) => unitsIn(text).length) || !isAlone ? 0 : start;
  const last = Math.max(...cells.filter((cell) => isResult(cell) || isName(cell)).map(({ to }) => to));
  const right = cells.filter((cell) => last > 0 && cell.from > last + 2).map((cell) => cell.from);
  const isApart = (at: number) => !cells.some((cell) => cell.from < at && cell.to > at - 3);
  const to = (right.length > 2 && right.sort((a, b) => a - b).find(isApart)) || widest;
  return (cell: Cell) => cell.to >= from && cell.from < to;
}
