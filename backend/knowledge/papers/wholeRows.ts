import { GAP } from "../../papers/layout";
import { type Cell, cellsOf, nearest } from "../labReports/table";

const headsName = /\b(?:medicines?|drugs?|brand|generic|medications?|composition)\b/i;
const headsHow = /\b(?:dos(?:e|es|age)|freq\w*|schedule|duration|days|timings?|instructions?|when)\b/i;

type Group = readonly (readonly Cell[])[];

const isHead = ([first = []]: Group) =>
  first.length > 3 &&
  first.some(({ text }) => headsName.test(text)) &&
  first.some(({ text }) => headsHow.test(text) && !headsName.test(text)) &&
  !first.some(({ text }) => /\d/.test(text));

/** "18-Dec-" above "2026" is one day. */
const joined = (above: string, below: string) =>
  above + (above && !/\d-(?:\p{L}+-)?$/u.test(above) ? " " : "") + below;

/** The cells of a row as texts below their heads */
function inColumns(group: Group, heads: readonly Cell[]) {
  const row = heads.map(() => "");
  for (const cell of group.flat()) {
    const at = heads.indexOf(nearest(cell, heads));
    row[at] = joined(row[at]!, cell.text);
  }
  return row;
}

/** Whether several cells go on below their first line, and it is one row. */
function isWrapped(group: Group, heads: readonly Cell[]) {
  const below = new Set(group.slice(1).flatMap((cells) => cells.map((cell) => nearest(cell, heads))));
  const others = [...below].filter(({ text }) => !headsName.test(text));
  const counts = group.filter(([first]) => /^\d{1,2}[.)]?$/.test(first?.text ?? "") && first!.from < 5);
  return others.length > 1 && counts.length < 2;
}

/**
 * "Once a" above "day (Before" above "Breakfast)": hospitals print tables so narrow that most cells take several lines. Where
 * gaps part the rows, each is written as one line.
 */
export function withWholeRows(lines: readonly string[]): string[] {
  const groups: string[][] = [[]];
  for (const line of lines) {
    groups.at(-1)!.push(line);
    if (line.endsWith(GAP)) groups.push([]);
  }
  const read = groups.map((group) => group.map((line) => cellsOf(line.replace(GAP, ""))));
  const at = read.findIndex(isHead);
  if (at < 0) return [...lines];
  const heads = read[at]![0]!;
  const end = read.findIndex((group, i) => i > at && (group[0]?.length ?? 0) < 3);
  const rows = read.slice(at + 1, end < 0 ? undefined : end);
  const wrapped = rows.filter((group) => isWrapped(group, heads));
  if (!wrapped.length || wrapped.length * 2 < rows.length) return [...lines];
  const table = [read[at]!, ...rows].map((group) => inColumns(group, heads));
  const wide = heads.map((_, column) => Math.max(...table.map((row) => row[column]!.length)) + 3);
  return [
    ...groups.slice(0, at).flat(),
    ...table.map(
      (row) =>
        row
          .map((text, column) => text.padEnd(wide[column]!))
          .join("")
          .trimEnd() + GAP,
    ),
    ...groups.slice(at + 1 + rows.length).flat(),
  ];
}
