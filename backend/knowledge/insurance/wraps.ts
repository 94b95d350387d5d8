import type { Cell } from "../labReports/table";
import { months } from "../papers/dates";
import { HEAD } from "./headings";
import { columnName, isValue } from "./rows";

interface Row {
  cells: readonly Cell[];
  hasGap: boolean;
}

/** Where a head within a cell begins near a place. */
const headAt = ({ text, from }: Cell, place: number) =>
  [...text.matchAll(/(?<!\S)\p{Lu}/gu)]
    .map(({ index }) => index)
    .filter((index) => Math.abs(from + index - place) <= 4)
    .sort((a, b) => Math.abs(from + a - place) - Math.abs(from + b - place))[0];

/** "Age Relation Sum insured" above "51 | Self | 4,00,000": narrow heads run together, and their columns do not. */
export function withOwnHeads<Line extends Row>(lines: readonly Line[]): Line[] {
  return lines.map((line, at) => {
    if (line.cells.length < 2 || line.cells.some(({ text }) => /\d/.test(text))) return line;
    const row = lines.slice(at + 1, at + 4).find(({ cells }) => cells.length > line.cells.length);
    if (!row?.cells.some(({ text }) => /\d/.test(text))) return line;
    const cells = line.cells.flatMap((cell) => {
      const under = row.cells.filter(({ from }) => from > cell.from - 3);
      // On photos the heads of all further columns can stand one blank apart: then their order tells.
      const starts = [...cell.text.matchAll(/(?<!\S)\p{Lu}/gu)].map(({ index }) => index);
      const names = starts.map((start, i) => cell.text.slice(start, starts[i + 1]).trim());
      if (
        cell === line.cells.at(-1) &&
        names.length > 2 &&
        names.length === under.length &&
        names.filter((name) => columnName.test(name)).length * 2 > names.length
      )
        return names.map((text, i) => ({ text, from: under[i]!.from, to: under[i]!.from + text.length }));
      const places = under.filter(({ from }) => from < cell.to).map(({ from }) => headAt(cell, from));
      if (
        places.length < 2 ||
        places.some((place, i) => place === undefined || place <= (places[i - 1] ?? -1))
      )
        return cell;
      const heads = places.map((place = 0, i) => {
        const start = i ? place : 0;
        const text = cell.text.slice(start, places[i + 1]).trim();
        return { text, from: cell.from + start, to: cell.from + start + text.length };
      });
      return heads.every(({ text }) => columnName.test(text)) ? heads : cell;
    });
    return { ...line, cells };
  });
}

const openEnd = new RegExp(
  `(?:(?<!\\/)\\b(?:than|of|and|or|the|for|to|with|an?|by|in|on|is|are|per|from|expir(?:y|es|ing)|until|till|upto|dated|rs\\.?|inr|\\d\\d? (?:${months})[a-z]*|(?:policy|certificate|card|member|bearing) (?:no\\.|number))|[,&(]|(?<!\\/)[–-])$`,
  "i",
);

/** After such a word no line is over. */
export const isOpen = (text: string) => openEnd.test(text);

/** What goes on in small letters, in brackets or with a figure. */
const goesOn = /^(?!\(?(?:[a-z]|[ivx]+|\d{1,2})[.)])[a-z(&\d]/;

/** In a table that is typed in small letters, "not covered" and "5,000 per day" begin nowhere else. */
const isWhole = (text: string, above: string) =>
  isValue.test(text) || (/^(?:\d|rs\b|up ?to\b|(?:until|till|from) \d)/i.test(text) && !isOpen(above));

const isSmall = (line?: Row) =>
  !!line &&
  line.cells.length > 1 &&
  line.cells.every(({ text }) => goesOn.test(text)) &&
  /^[a-z(]/.test(line.cells[0]!.text);

/** "Period of | From 1 May 2026 to" above "insurance | 30 April 2027" is one row, of which several cells wrap. */
export function withWholeRows<Line extends Row>(lines: readonly Line[]): Line[] {
  const rows: Line[] = [];
  for (const [at, line] of lines.entries()) {
    const row = rows.at(-1);
    const above = line.cells.map(({ from }) =>
      row?.cells.find((cell) => cell.from - 3 < from && from < cell.to),
    );
    const isPart =
      isSmall(line) &&
      // Several such lines are a list in small letters.
      !isSmall(lines[at - 1]) &&
      !isSmall(lines[at + 1]) &&
      !HEAD.test(row?.cells[0]?.text ?? "") &&
      above.every(
        (cell, at) =>
          cell &&
          /^[^a-z]/.test(cell.text) &&
          !/[.;:]$/.test(cell.text) &&
          !isWhole(line.cells[at]!.text, cell.text),
      );
    if (!row || !isPart) {
      rows.push(line);
      continue;
    }
    const cells = row.cells.map((cell) => {
      const more = line.cells[above.indexOf(cell)];
      return more ? { ...cell, text: `${cell.text} ${more.text}`, to: Math.max(cell.to, more.to) } : cell;
    });
    rows[rows.length - 1] = { ...row, cells, hasGap: line.hasGap };
  }
  return rows;
}

const lengthOf = (cells: readonly Cell[]) =>
  cells.reduce((sum, { text }) => sum + text.length, 0) / (cells.length || 1);

/** A page that is set in two columns of running text is read down the left one, and then down the right one. */
export function withoutPageColumns<Line extends Row>(lines: readonly Line[]): Line[] {
  const seconds = lines.flatMap(({ cells }) => (cells.length === 2 ? cells[1]!.from : []));
  const edge = seconds.reduce(
    (best, from) =>
      seconds.filter((one) => one === from).length > seconds.filter((one) => one === best).length
        ? from
        : best,
    0,
  );
  const isBeside = ({ cells }: Row) => cells.length === 2 && Math.abs(cells[1]!.from - edge) <= 1;
  const [start, end] = [lines.findIndex(isBeside), lines.findLastIndex(isBeside) + 1];
  const page = lines.slice(start, end);
  const beside = page.filter(isBeside);
  const right = beside.map(({ cells }) => cells[1]!);
  const isText =
    beside.length > 7 &&
    beside.length > page.length * 0.7 &&
    page.every(({ cells }) => cells.every(({ from, to }) => from >= edge - 1 || to < edge)) &&
    lengthOf(beside.map(({ cells }) => cells[0]!)) > 24 &&
    lengthOf(right) > 24 &&
    // Its own entries are counted there.
    right.filter(({ text }) => /^(?:\d{1,2}|[A-Za-z])[.)] ?[A-Z]/.test(text)).length > 2;
  if (!isText) return [...lines];
  // The left column can be longer.
  const rest = lines.slice(end);
  const more = rest.findIndex(
    ({ cells }, at) => cells.at(-1)!.to >= edge || (at > 0 && rest[at - 1]!.hasGap),
  );
  const last = end + (more < 0 ? rest.length : more);
  const side = (isRight: boolean) =>
    lines.slice(start).flatMap((line, at) => {
      if (at >= last - start) return isRight ? line : [];
      const by = isRight ? edge : 0;
      const cells = line.cells
        .filter(({ from }) => from >= edge - 1 === isRight)
        .map((cell) => ({ ...cell, from: cell.from - by, to: cell.to - by }));
      return cells.length ? { ...line, cells } : [];
    });
  return [...lines.slice(0, start), ...side(false), ...side(true)];
}
