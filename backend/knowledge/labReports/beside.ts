import { datesIn } from "../papers/dates";
import { blockFrom, columnsOf, headsDays, insideOf } from "./columns";
import {
  isFigure,
  isFound,
  isName,
  isResult,
  isUnder,
  isValue,
  type Line,
  linesIn,
  withWholeRows,
} from "./lines";
import { dayOf } from "./table";
import {
  findName,
  hasFigure,
  isInUnitOf,
  nameLength,
  ofThePaper,
  resultInWords,
  unitsIn,
  withoutUnits,
} from "./words";

/** Whether what stands below a name is the rest of it. */
const isOneName = (name: string, more: string) =>
  nameLength(`${name} ${more}`) > Math.max(nameLength(name), nameLength(more)) ||
  /^(?:serum|total|plasma|blood)$/i.test(name) ||
  (more.startsWith("(") && nameLength(name) > 0);

/** What goes on in the next line of the same cells, as one: "HDL   31   mg/dL" above "Cholesterol". */
function withWholeCells(lines: readonly Line[]): Line[] {
  const whole: Line[] = [];
  for (const line of lines) {
    const above = whole.at(-1);
    const [name] = above?.cells ?? [];
    const [first] = line.cells;
    const cells = above?.cells.map((cell) => {
      const more = line.cells.filter(
        (other) => isUnder(other, cell) || above.cells.length + line.cells.length < 3,
      );
      return { ...cell, text: [cell, ...more].map(({ text }) => text).join(" ") };
    });
    const isUnit = line.cells.every(
      ({ text }) => unitsIn(text).length && !/[a-z\d]/i.test(withoutUnits(text)),
    );
    const isMore =
      !!name && !!first && isUnder(first, name) && !hasFigure(name.text) && isOneName(name.text, first.text);
    // Below a short figure in the middle, its unit can reach further on one side.
    const isAlone = isUnit && line.cells.length === 1 && above?.cells.length === 1;
    const isAll = isAlone || line.cells.every((cell) => above?.cells.some((other) => isUnder(cell, other)));
    // "Blood   Absent" above "Ova   Not seen" are two rows.
    // So are "MTB   Detected" and "RIF resistance not detected".
    const areTwo = [above, line].every(
      (row) =>
        // "Ova   Hookworm ova seen"
        row?.cells.slice(1).some((cell) => isResult(cell) || resultInWords.test(cell.text)) ||
        row?.cells.some(({ text }) => resultInWords.test(findName(text)?.rest ?? "")),
    );
    if (
      above &&
      first &&
      isAll &&
      !areTwo &&
      !line.cells.some(isFigure) &&
      (isMore || (isUnit && above.cells.some(isFigure)))
    )
      whole[whole.length - 1] = { ...line, cells: cells! };
    else whole.push(line);
  }
  return whole;
}

/** "Cholesterol -" above "48" above "HDL": a name can stand around its result. */
function withWholeNames(lines: readonly Line[]): Line[] {
  const whole = [...lines];
  for (let at = 2; at < whole.length; at++) {
    const [top, result, under, next] = whole.slice(at - 2, at + 2);
    const [name] = top!.cells;
    const [more] = under!.cells;
    const isAround =
      !!name &&
      !!more &&
      !top!.cells.some(isFigure) &&
      !under!.cells.some(isFigure) &&
      result!.cells.some(isFigure) &&
      !result!.cells.some((cell) => isUnder(cell, name)) &&
      isUnder(more, name) &&
      (/[-,]$/.test(name.text) || !next?.cells.some(isFigure)) &&
      isOneName(name.text, more.text);
    if (!isAround) continue;
    const text = `${name.text} ${more.text}`;
    whole[at - 2] = { ...top!, cells: [{ ...name!, text }, ...top!.cells.slice(1)] };
    whole[at] = { ...under!, cells: under!.cells.slice(1) };
    if (whole[at]!.cells.length) continue;
    whole[at - 1] = { ...result!, end: result!.end || under!.end };
    whole.splice(at, 1);
  }
  return whole;
}

const isWords = (line?: Line) => !!line?.cells.length && !line.cells.some(isFigure);

/** For each name, 1 where its result stands above it, and -1 where it stands below; their units tell. */
function resultsAbove(lines: readonly Line[]) {
  const names = lines.flatMap((line, at) => (isWords(line) && isName(line.cells[0]!) ? at : []));
  const fits = (name: number, line?: Line) =>
    !!line &&
    isValue(line) &&
    isInUnitOf(lines[name]!.cells[0]!.text, line.cells.map(({ text }) => text).join(" "));
  return names.map((at, index) => ({
    at,
    order:
      Number(fits(at, lines[at - 1])) - Number(fits(at, lines.slice(at + 1, names[index + 1]).find(isValue))),
  }));
}

const sum = (orders: ReturnType<typeof resultsAbove>) => orders.reduce((all, { order }) => all + order, 0);

/** Names before their results. The names around each tell where its own stands, or else the part, or the paper. */
function withNamesFirst(lines: readonly Line[], orders: ReturnType<typeof resultsAbove>, usual: number) {
  const read = [...lines];
  const around = (at: number) => {
    const next = orders.findIndex((name) => name.at >= at);
    return next < 0 ? 0 : sum(orders.slice(Math.max(0, next - 2), next + 3));
  };
  for (let at = 1; at < read.length; at++)
    if (isWords(read[at]) && isValue(read[at - 1]!) && (around(at) || sum(orders) || usual) > 0) {
      [read[at - 1], read[at]] = [read[at]!, read[at - 1]!];
      at++;
    }
  return read;
}

/** Of a row for each day, the newest. */
function newest(lines: readonly Line[]) {
  // "03/11   9.1   1,10,000"
  const alone = lines.map(({ cells: [first, second] }) => {
    // Before the day can stand the number of a visit.
    const { text = "" } = (/^\d{1,2}$/.test(first?.text ?? "") ? second : first) ?? {};
    return /^\d{1,2}\/\d{1,2}$/.test(text) ? (dayOf(text) ?? "") : "";
  });
  // After October comes January where nothing lies between.
  const isTurn =
    alone.some((day) => day.startsWith("+12-")) ||
    alone.some((day, at) => day > "+09" && !!alone[at + 1] && alone[at + 1]! < "+04");
  const days = lines.map(
    ({ cells: [first, second] }, at) =>
      datesIn(`${first?.text} ${second?.text}`)[0] ??
      (isTurn ? alone[at]!.replace(/^\+0([1-3])-/, (_, month) => `+${12 + Number(month)}-`) : alone[at]!),
  );
  const last = [...days].sort().at(-1);
  return lines.filter((_, at) => !days[at] || days[at] === last);
}

/**
 * The lines of a report with one thing below the other where several stand side by side: cards in rows, two tables, or
 * two tests in a line. What belongs together is a part of its own.
 */
export function oneByOne(report: string): string[][] {
  const lines = linesIn(report);
  // Whose report it is stands in columns of its own above them.
  const top = lines.findIndex(
    (line) => line.isHead || line.cells.some((cell) => isName(cell) || unitsIn(cell.text).length),
  );
  const read: Line[][] = [lines.slice(0, Math.max(0, top))];
  for (let at = Math.max(0, top); at < lines.length; ) {
    const block = blockFrom(lines, at);
    const own = lines.slice(at, block.end);
    const { starts, columnAt } = columnsOf(block.starts, block.names, own);
    const before = read.at(-1)!;
    at = block.end;
    // Their heads, or the results above their names.
    const isPart = (line?: Line) =>
      !!line &&
      !line.cells.some((cell) => isName(cell) || ofThePaper.test(cell.text)) &&
      !line.cells.some(({ from, to }) => starts.some((start) => from < start - 1 && to > start)) &&
      (isValue(line) || new Set(line.cells.map(columnAt)).size > 1);
    // "Date   INR" above a row for each day.
    const isDiary = !!own[0] && headsDays(own[0]) && own[0].cells.some(isName);
    while (starts.length && !isDiary && isPart(before.at(-1))) own.unshift(before.pop()!);
    if (starts.length) {
      const isInside = insideOf(own, starts[0]!);
      // The head of a table stands above its results.
      const heads = before.slice(-5).filter((line) => !line.cells.some(isName));
      for (const line of [...heads, ...own]) line.cells = line.cells.filter(isInside);
    }
    // What stands before the first name can be tests that nobody knows.
    const columns = [-1, ...starts.keys()].map((column) =>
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
    // A column of names alone belongs to the results beside it, whatever age the patient above it has.
    const isResult = (cell: Line["cells"][number]) =>
      (isFound(cell) || /^[<>] ?\d/.test(cell.text)) && !ofThePaper.test(cell.text);
    // "1 hour" names a row, and is no test of its own.
    const areHours = columns[0]!.some(({ cells }) => /^(?:after )?[12] ?h(?:ou)?rs?$/i.test(cells[0]!.text));
    const withResult = columns
      .slice(1)
      .filter((part) => part.some(({ cells }) => cells.some(isResult))).length;
    // On its last day, somebody may not have measured all.
    // Names without results beside results without names are one table, whatever one of them is called.
    const isTorn = columns.slice(1).some((part, at) => {
      const next = columns[at + 2] ?? [];
      const count = (lines: readonly Line[], fits: (cell: Line["cells"][number]) => boolean) =>
        lines.filter(({ cells }) => cells.some(fits)).length;
      return (
        count(part, isName) > 2 &&
        count(part, isResult) * 3 < part.length &&
        count(next, isName) * 3 < count(next, isResult)
      );
    });
    const isBeside =
      (starts.length > 1 || isDiary) &&
      !areHours &&
      !isTorn &&
      withResult >= (isDiary ? 1 : columns.length - 1);
    if (isBeside) read.push(...columns, []);
    else before.push(...own);
  }
  const parts = read.map((part) => withWholeCells(withWholeNames(withWholeRows(part))));
  const orders = parts.map(resultsAbove);
  // Where no test is known, the others tell.
  const usual = sum(orders.flat());
  return parts.map((part, at) =>
    withNamesFirst(part, orders[at]!, usual).map(
      ({ cells, end }) =>
        cells.reduce((line, { text, from }) => (line && `${line}   `).padEnd(from) + text, "") + end,
    ),
  );
}
