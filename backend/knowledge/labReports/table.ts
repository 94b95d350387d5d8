import { datesIn } from "../papers/dates";

export const cellsOf = (line: string) =>
  [...line.matchAll(/\S+(?: \S+)*/g)].map(({ 0: text, index: from }) => ({
    text,
    from,
    to: from + text.length,
  }));

type Cell = ReturnType<typeof cellsOf>[number];

/** From when the results below a head are, in the order of time; nothing where it heads no results. */
function timeOf({ text }: Cell) {
  if (/\b(?:previous|prev|last|earlier|past)\b/i.test(text)) return "";
  if (/range|interval|\bref|normal|limits?\b/i.test(text)) return undefined;
  return datesIn(text)[0] ?? (/result|value|observed|reading/i.test(text) ? "now" : undefined);
}

/** The head that stands above a cell, or nearest to it. */
function headOf(cell: Cell, heads: readonly Cell[]) {
  const distance = ({ from, to }: Cell) =>
    Math.max(0, from - cell.to, cell.from - to) + Math.abs(from + to - cell.from - cell.to) / 1000;
  return heads.reduce((a, b) => (distance(b) < distance(a) ? b : a));
}

/** A report without its earlier results, where the heads of a table tell which these are. */
export function newestOf(report: string): string {
  let heads: Cell[] = [];
  let newest = "";
  const read = (line: string) => {
    const cells = cellsOf(line);
    if (cells.length < 2) return line;
    const times = /:|^\s*\d/.test(line) ? [] : cells.flatMap((cell) => timeOf(cell) ?? []).sort();
    if (times.length) {
      newest = times.at(-1)!;
      heads = times[0] === newest ? [] : cells;
    }
    if (!heads.length) return line;
    const isFull = cells.length === heads.length;
    const row = cells.map((cell, at) => ({
      ...cell,
      time: timeOf(isFull ? heads[at]! : headOf(cell, heads)),
    }));
    // What was not measured this time has no result: its range is none.
    if (!row.some(({ time }) => time === newest)) return cells[0]!.text;
    return row.flatMap(({ time = newest, text }) => (time === newest ? text : [])).join("  ");
  };
  return report.split(/\r?\n/).map(read).join("\n");
}
