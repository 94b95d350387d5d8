import { GAP, UNREAD } from "../../papers/layout";
import { datesIn } from "../papers/dates";
import { hasFigure, nameLength, ranges, unitsIn, withoutUnits } from "./words";

export const cellsOf = (line: string) =>
  [...line.matchAll(/[^\s|]+(?: [^\s|]+)*/g)].map(({ 0: text, index: from }) => ({
    text,
    from,
    to: from + text.length,
  }));

export type Cell = ReturnType<typeof cellsOf>[number];

/** What the head of a column says that stands below it. The first that fits counts. */
const COLUMNS = {
  old: /\b(?:previous|prev|last|earlier|past|old)\b|पिछल/i,
  low: /^(?:min|low|lower)\b(?!.*\b(?:high|max|upper))/i,
  high: /^(?:max|high|upper)\b/i,
  range: /range|interval|\bref\b|\breference|normal|\blimits?\b|desirable|biological|सामान्य/i,
  other:
    /^(?:s[lr]?\.? ?(?:no)?\.?|#|no\.?)$|\b(?:code|specimen|sample|method\w*|technique|instrument|collected|reported|time|change|trend|graph|si|control|page)\b/i,
  unit: /\bunits?\b|\buom\b|इकाई/i,
  flag: /\b(?:flags?|status|remarks?|indicator|abn\w*)\b/i,
  result: /results?\b|\bvalues?\b|observ|\breadings?\b|\bcurrent\b|\btoday|\bfindings?\b|\bpatient\b|परिणाम/i,
  name: /\btests?\b|investigation|parameter|description|analyte|particulars?|examination|component|\bname\b|जाँच|जांच/i,
} as const;

interface Column extends Cell {
  kind?: keyof typeof COLUMNS;
  /** From when its results are. */
  day?: string;
}

function columnOf(cell: Cell): Column {
  // Of a day that was only half read, and of "Nov 2026", the month tells enough.
  const [day] = datesIn(
    cell.text.replace(/^\d?…\d?(?=[-/. ])/, "15").replace(/^(?=[a-z]{3,9}[ .'-]+(?:20)?\d\d$)/i, "15 "),
  );
  const words = day ? cell.text.replace(/[\d/.…-]+/g, " ") : cell.text;
  const found = Object.entries(COLUMNS).find(([, pattern]) => pattern.test(words));
  const kind = (found?.[0] as Column["kind"]) ?? (day ? "result" : undefined);
  return { ...cell, kind, day };
}

/** Each word of a cell, where it stands. */
export const wordsOf = (cell: Cell): Cell[] =>
  [...cell.text.matchAll(/\S+/g)].map(({ 0: text, index }) => {
    const from = cell.from + index;
    return { text, from, to: from + text.length };
  });

/** "28/12/26 02/06/26" are two heads. */
const apart = (cell: Cell) => (datesIn(cell.text).length < 2 ? [cell] : wordsOf(cell));

/** Above a table stands whose it is: "Ref. By   Dr. A. Mehta   Reported   12-12-2026" heads no columns. */
const ofPatient =
  /\bdr\b|\bref(?:erred|d)?\b\.? ?by\b|\bpatient.?s? (?:name|id)\b|\breg(?:istration|n)?\b\.? ?(?:no|id|date)/i;

/** The columns that a line names; none where it names no results. */
export function headIn(line: string): Column[] {
  // "Result : 4.2" is a row, and so is what has other numbers than dates.
  if (/:\s|^\s*\d/.test(line) || line.length > 300 || ofPatient.test(line)) return [];
  const read = cellsOf(line.replace(GAP, "")).flatMap(apart).map(columnOf);
  // Beside a column of one day, one whose head was not read can be that of a newer one.
  const isOfDays = read.some(({ day }) => day);
  const columns = read.map((column, at) =>
    isOfDays && at && /^[… ]+$/.test(column.text) ? { ...column, kind: "result" as const } : column,
  );
  const isHead = columns.every(({ day, text }) => day || !/\d/.test(text));
  const named = columns.filter(({ kind }) => kind);
  if (!isHead || named.length < 2 || named.length * 2 < columns.length) return [];
  // "Reported   12-12-2026"
  if (columns.length === 2 && columns[0]!.kind === "other" && columns[1]!.day) return [];
  // The names stand at the left, also where their head was not read.
  const [first] = columns;
  const hasNames = named.some(({ kind }) => kind === "name") || first!.from < 12;
  return hasNames ? columns : [{ text: "", from: 0, to: first!.from - 4, kind: "name" }, ...columns];
}

export const distance = (one: Cell, other: Cell) =>
  Math.max(0, one.from - other.to, other.from - one.to) +
  Math.abs(one.from + one.to - other.from - other.to) / 1000;

/** The column in which a cell stands, or to which it is nearest. */
export const nearest = <Some extends Cell>(cell: Cell, columns: readonly Some[]) =>
  columns.reduce((a, b) => (distance(cell, b) < distance(cell, a) ? b : a));

/** A head goes on in the line below it: "Reference" above "Range". */
function joined(above: readonly Column[], below: readonly Cell[]): Column[] {
  const isOver = (cell: Cell) => above.some(({ from, to }) => from < cell.to + 2 && to > cell.from - 2);
  const whole = above.map((column) => {
    const more = below.filter((cell) => isOver(cell) && nearest(cell, above) === column);
    return columnOf({ ...column, text: [column, ...more].map(({ text }) => text).join(" ") });
  });
  const others = below.filter((cell) => !isOver(cell)).map(columnOf);
  return [...whole, ...others].sort((a, b) => a.from - b.from);
}

/** What stands below several heads is several cells: "mmol/L 3.5 - 5.1". */
const cellsBelow = (line: string, columns: readonly Column[]) =>
  cellsOf(line).flatMap((cell) =>
    columns.filter(({ from, to }) => from < cell.to && to > cell.from).length < 2 ? [cell] : wordsOf(cell),
  );

function inColumns(line: string, columns: readonly Column[]) {
  const placed = cellsBelow(line, columns).map((cell) => ({ cell, column: nearest(cell, columns) }));
  const whole = cellsOf(line);
  // In pasted text they only follow each other.
  const isPasted = columns.every(({ from }, at) => !at || from - columns[at - 1]!.to < 4);
  return whole.length !== columns.length || !isPasted
    ? placed
    : whole.map((cell, at) => ({ cell, column: columns[at]! }));
}

type Kind = NonNullable<Column["kind"]>;
type Row = Partial<Record<Kind, string>> & { line: string; endsHere: boolean };

function rowOf(line: string, columns: readonly Column[]): Row {
  const newest = columns
    .flatMap(({ day }) => day ?? [])
    .sort()
    .at(-1);
  const hasNames = columns.some(({ kind }) => kind === "name");
  const row: Row = { line: line.replace(GAP, ""), endsHere: line.endsWith(GAP) };
  for (const { cell, column } of inColumns(line.replace(GAP, ""), columns)) {
    const kind = column.kind === "result" && column.day !== newest && column.day ? "old" : column.kind;
    // Where no column is called so, the first one holds the names.
    const isFirst = !hasNames && column === columns[0] && (!kind || kind === "other");
    const place = isFirst ? "name" : (kind ?? "other");
    row[place] = `${row[place] ?? ""} ${cell.text}`.trim();
  }
  // A unit below its result: "µIU/mL"
  const { result = "" } = row;
  if (unitsIn(result).length && !result.includes(UNREAD) && !/[a-z\d]/i.test(withoutUnits(result))) {
    row.unit = `${row.unit ?? ""} ${result}`.trim();
    row.result = undefined;
  }
  return row;
}

/** A row in the order in which people say it, with what stands above and below it in the same cells. */
function inOrder(rows: readonly Row[], at: number): string {
  const row = rows[at]!;
  const { name = "", result, flag, unit, low, high } = row;
  // Whose figures stand elsewhere belongs to another table, without a head of its own. What was not measured this time
  // has no result, and its range is none.
  if (result && row.range && result.search(ranges) >= 0 && !hasFigure(result) && hasFigure(row.range))
    return row.line;
  if (!result) return [name, flag, unit].some((part = "") => hasFigure(withoutUnits(part))) ? row.line : name;
  const isPart = (one?: Row) => one && !one.result && !one.old;
  /** What stands above in the same cells, from the last line alone to all of them. */
  const above: string[] = [];
  for (let last = at - 1; above.length < 4 && isPart(rows[last]) && !rows[last]!.endsHere; last--)
    above.push([rows[last]!.name, above.at(-1)].filter(Boolean).join(" "));
  const below: Row[] = [];
  for (let next = at; !rows[next]!.endsHere && isPart(rows[next + 1]); next++) below.push(rows[next + 1]!);
  const more = below.flatMap((one) => one.name ?? []);
  const whole = ["", ...above]
    .flatMap((over) =>
      [[], ...more.map((_, i) => more.slice(0, i + 1))]
        .map((under) => [over, name, ...under].filter(Boolean).join(" "))
        // A name alone above another one is a test of its own.
        .filter((joined) => !over || nameLength(joined) > nameLength(over)),
    )
    .reduce((a, b) => (nameLength(b) > nameLength(a) ? b : a));
  // In a row of several lines, a result can stand in the middle.
  let top = at;
  while (!rows[top - 1]?.endsHere && isPart(rows[top - 1]) && !rows[top - 1]!.name) top--;
  const over = !top || rows[top - 1]!.endsHere ? rows.slice(top, at) : [];
  const down = (kind: "unit" | "range") =>
    [...over, row, ...below].flatMap((one) => one[kind] ?? []).join(" ");
  // "13.0   17.0" below a head that speaks of a range.
  const range = down("range").replace(/^([\d.,]+) +([\d.,]+)$/, "$1 - $2");
  // A camera takes "%" for a 9.
  return [
    whole,
    result,
    // A remark of several words is no mark.
    /^\S+$/.test(flag ?? "") && flag,
    unit && !/^\d$/.test(unit) && down("unit"),
    range,
    low && high && `${low} - ${high}`,
  ]
    .filter(Boolean)
    .join("  ");
}

export const isSentence = ([cell, ...more]: readonly Cell[]) =>
  cell && !more.length && (cell.text.match(/[a-z]{2,}/gi) ?? []).length > 6;

/**
 * A report whose tables are written as people say them: name, newest result, unit, range. The head of each table tells
 * which column is which; what has no head stays as it is.
 */
export function tablesOf(report: readonly string[]): string[] {
  const written: string[] = [];
  let head: Column[] = [];
  let lines: string[] = [];
  let isHeadAbove = false;
  const finish = () => {
    const rows = lines.map((line) => rowOf(line, head));
    written.push(...rows.map((_, at) => inOrder(rows, at)));
    lines = [];
  };
  for (const line of report) {
    const cells = cellsOf(line.replace(GAP, ""));
    // "Kidney Function Test" alone heads rows, and no column.
    const isHeading = cells.length === 1 && columnOf(cells[0]!).kind === "name";
    const isMore =
      isHeadAbove && !isHeading && cells.length > 0 && cells.every((cell) => columnOf(cell).kind);
    const columns: Column[] = isMore ? joined(head, cells) : headIn(line);
    if (columns.length) {
      finish();
      head = columns;
    } else if (head.some(({ kind }) => kind === "result") && !isSentence(cells)) lines.push(line);
    else {
      finish();
      written.push(line);
    }
    isHeadAbove = columns.length > 0;
  }
  finish();
  return written;
}
