import { GAP } from "../../papers/layout";
import { cellsOf } from "../labReports/table";

const isLabel =
  /^[^\d:]*(?:diagnos|illness|disease|problem|condition|medic|drug|treat|presc|advi[cs]e|histor|course|investigat|complain|finding|procedure|operation|follow|diet)[^\d:]*:?$/i;

/** The lines of one row of a form, with its label in the first. */
function ordered(row: readonly string[]) {
  const cells = row.map((line) => cellsOf(line.replace(GAP, "")));
  const from = Math.max(...cells.map((line) => line.at(-1)?.from ?? 0)) - 2;
  const [label, ...more] = cells.flatMap((line) => line.filter((cell) => cell.from < from));
  const said = cells.flatMap((line) => line.filter((cell) => cell.from >= from));
  const text = [label, ...more].map((cell) => cell?.text).join(" ");
  const isForm =
    said.length > 1 &&
    cells.every((line) => line.length < 3) &&
    more.every((cell) => /^[a-z]/.test(cell.text)) &&
    isLabel.test(text);
  if (!label || !isForm) return row;
  const start = `${" ".repeat(label.from)}${text}   `;
  return said
    .map((cell, at) => (at ? "" : start).padEnd(cell.from) + cell.text)
    .map((line, at, all) => (at + 1 < all.length ? line : line + GAP));
}

/**
 * A page whose forms have each label in the first line of what it names. It can take several lines, or stand in the
 * middle of its cell.
 */
export function labelsFirst(page: string): string {
  const rows: string[][] = [[]];
  for (const line of page.split("\n")) {
    rows.at(-1)!.push(line);
    if (line.endsWith(GAP)) rows.push([]);
  }
  return rows.flatMap((row) => (row.length > 1 ? ordered(row) : row)).join("\n");
}
