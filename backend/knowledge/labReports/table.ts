import { GAP, UNREAD } from "../../papers/layout";
import { datesIn, months } from "../papers/dates";
import { tellsOfPerson } from "./person";
import {
  findName,
  hasFigure,
  nameLength,
  ofPatient,
  ranges,
  resultInWords,
  unitsIn,
  withoutUnits,
} from "./words";

export const cellsOf = (line: string) =>
  [...line.matchAll(/[^\s|]+(?: [^\s|]+)*/g)].map(({ 0: text, index: from }) => ({
    text,
    from,
    to: from + text.length,
  }));

export type Cell = ReturnType<typeof cellsOf>[number];

/** What the head of a column says that stands below it. The first that fits counts. */
const COLUMNS = {
  old: /\bpre[- ]?(?:hd|dialysis)\b|\b(?:previous|prev|last|earlier|past|old|before|admission)\b|पिछल/i,
  low: /^(?:min|low|lower)\b(?!.*\b(?:high|max|upper))/i,
  high: /^(?:max|high|upper)(?:imum|er)?\b(?! risk)|\bcut.?off\b|^limit$/i,
  range: /range|interval|\bref\b|\breference|normal|\blimits?\b|desirable|biological|\bshould be\b|सामान्य/i,
  other:
    /^(?:s[lr]?\.? ?(?:no)?\.?|#|no\.?)$|\b(?:code|specimen|sample|method\w*|technique|instrument|collected|reported|time|change|trend|graph|retention|(?:peak )?area(?! ?%)|peak|si|control|page)\b/i,
  unit: /\bunits?\b|\buom\b|इकाई/i,
  flag: /\b(?:flags?|status|remarks?|indicator|abn\w*)\b/i,
  result:
    /results?\b|\bvalues?\b|observ|\breadings?\b|\bcurrent\b|\b(?:latest|newest|discharge)\b|\btoday|^now$|^yours?$|^this (?:year|time)$|\bpost[- ]?(?:hd|dialysis)\b|\bfindings?\b|\bfound\b|^(?:your |serum )?levels?\b|\bpatient\b|^figures?$|परिणाम|\barea ?%|^(?:fasting|random|post ?prandial|pp|(?:after )?[12] ?h(?:ou)?rs?|ig[gma])$/i,
  name: /\btests?\b|investigation|parameter|description|analyte|particulars?|examination|component|\bmarkers?\b|\bassay\b|\bdrugs?\b|\bname\b|जाँच|जांच/i,
} as const;

const isOfNow = /^(?:yours?|you|this (?:year|time)|now|current|today|latest)\b/i;

type Kind = keyof typeof COLUMNS;

interface Column extends Cell {
  kind?: Kind;
  /** From when its results are. */
  day?: string;
  /** "1:160" above a plus says how strong a result is. */
  isTitre?: boolean;
}

const monthAlone = new RegExp(`(?<!\\d[ -.]?)\\b(?=(?:${months})[a-z]*[ .'-]+(?:20)?\\d\\d\\b)`, "i");

/** "2026", "12/11", "Day 3" and "6 hrs" say when something was measured, too. */
export function dayOf(text: string): string | undefined {
  if (/^20[12]\d$/.test(text)) return `${text}-01-01`;
  const [, day = "", month = "", name] =
    new RegExp(`^(\\d{1,2})(?:/(\\d{1,2})|[ -]?(${months}))$`, "i").exec(text) ?? [];
  const at = name ? months.split("|").indexOf(name.toLowerCase()) + 1 : Number(month);
  if (at > 0 && at < 13) return `+${String(at).padStart(2, "0")}-${day.padStart(2, "0")}`;
  const [, count] =
    /^(?:d|day|pod|visit|week|q|sample|reading|set|results?|values?) ?-?(\d{1,2})$/i.exec(text) ?? [];
  if (count) return `+${count.padStart(2, "0")}`;
  // "Nov   Dec   Jan", "6 AM   2 PM"
  const [alone] = new RegExp(`^(?:${months})(?=[a-z]{0,6}\\.?$)`, "i").exec(text) ?? [];
  if (alone) return `+${String(months.split("|").indexOf(alone.toLowerCase()) + 1).padStart(2, "0")}-00`;
  const [, clock, half = ""] = /^(\d{1,2}) ?([ap])\.?m\.?$/i.exec(text) ?? [];
  if (clock) return `+${String((Number(clock) % 12) + (/p/i.test(half) ? 12 : 0)).padStart(2, "0")}`;
  const [, hours, minutes = ""] = /^(\d{1,2})(?: ?(?:h|hrs?|hours?)|:(\d\d))$/i.exec(text) ?? [];
  return hours && `+${hours.padStart(2, "0")}${minutes}`;
}

/** "01-No…-2026" can only be in November. */
const withWholeMonth = (text: string) =>
  text.replace(/(?<=^\d{1,2}[-/. ])(?=[^-/. ]*…)[a-z…]{2,4}(?=[-/. ]\d)/i, (read) => {
    const fits = new RegExp(`^${read.replace("…", ".*")}$`, "i");
    const [month, ...others] = months.split("|").filter((each) => fits.test(each));
    return month && !others.length ? month : read;
  });

/** "02/01 6am" and "02/01/27 14:30" are of one day, and the later hour is the newer one. */
const hourBehind =
  /(?<=^\d{1,2}[-/. ]\w{1,3}(?:[-/. ]\d{2,4})?),? (\d{1,2})(?:[:.](\d\d))? ?(?:([ap])\.?m\.?|hrs?|h)?$/i;

function columnOf(whole: Cell): Column {
  const [said = "", hour = "", minutes = "00", half = ""] = hourBehind.exec(whole.text) ?? [];
  const isDay = said && (minutes !== "00" || /[a-z]/i.test(said) || said.includes(":"));
  if (isDay) {
    const column = columnOf({ ...whole, text: whole.text.slice(0, -said.length) });
    const at = (Number(hour) % (half ? 12 : 24)) + (/p/i.test(half) ? 12 : 0);
    return {
      ...column,
      text: whole.text,
      day: column.day && `${column.day} ${String(at).padStart(2, "0")}${minutes}`,
    };
  }
  const cell = whole;
  // Of a day that was only half read, and of "Nov 2026", the month tells enough.
  const [day = dayOf(cell.text)] = datesIn(
    withWholeMonth(cell.text)
      .replace(/^\d?…\d?(?=[-/. ])/, "15")
      .replace(monthAlone, "15 "),
  );
  // "Test (unit)" heads the tests.
  const words = (day ? cell.text.replace(/[\d/.…-]+/g, " ") : cell.text).replace(/(?<=\w )\([^)]*\)/g, " ");
  const found = Object.entries(COLUMNS).find(([, pattern]) => pattern.test(words));
  // "Sample" heads blood or urine, and "Sample 2" a result.
  const isSample = !!day && /^(?:sample|reading|set)\b/i.test(cell.text);
  // "Investigation / Method" heads the names, wherever it stands.
  const isOfNames = /^(?:tests?|investigations?|parameters?)\b.*\bmethod/i.test(cell.text);
  const kind = isOfNames
    ? "name"
    : isSample
      ? "result"
      : ((found?.[0] as Kind) ?? (day ? "result" : undefined));
  const isTitre = /^1 ?[:/] ?\d{2,4}$/.test(cell.text);
  return { ...cell, kind: isTitre ? "result" : kind, day, isTitre };
}

/** "Limit", "Normal" and "Unit" head no results. */
export const isOfLimits = (cell: Cell) => ["range", "high", "unit"].includes(columnOf(cell).kind ?? "");

/** Each word of a cell, where it stands. */
export const wordsOf = (cell: Cell): Cell[] =>
  // "Reactive" without its "Non" would tell of an illness: both stand where the first does.
  [...cell.text.matchAll(/(?:\S*\bno[nt] +)?\S+/gi)].map(({ 0: text, index }) => {
    const from = cell.from + index;
    return { text, from, to: from + text.search(/ |$/) };
  });

/** "28/12/26 02/06/26" are two heads. */
const apart = (cell: Cell) => (datesIn(cell.text).length < 2 ? [cell] : wordsOf(cell));

/** "27/12   29/12   31/12   Range" above the results of three days */
const areDays = (line: string) =>
  cellsOf(line.replace(GAP, ""))
    .slice(0, 2)
    .filter(
      ({ text }) =>
        /\d[\s/-]\D*\d|[a-z]{3}|^\d{1,2}:\d\d$|^\d{1,2}\.\d{1,2}\.\d{2}/i.test(text) &&
        !!columnOf({ text, from: 0, to: 0 }).day,
    ).length > 1;

/** "1:20   1:40   1:80" above pluses */
const areTitres = (line: string) => {
  const cells = cellsOf(line.replace(GAP, ""));
  return cells.length > 2 && cells.every((cell) => columnOf(cell).isTitre);
};

/** "16.12   18.12   21.12" and "30-12   1-1" are the days of one stay, and no results. */
function withSlashes(line: string) {
  const isDay = /(?<!\S)(\d{1,2})(?:-|\.(?=\d\d))(\d{1,2})(?!\S)/g;
  const days = [...line.matchAll(isDay)].map(
    ([, day, month]) => Date.parse(`2001-${month}-${day}`) / 86_400_000,
  );
  const areNear = days.every((day, at) => !at || (day - days[at - 1]! + 365) % 365 < 60);
  return days.length > 1 && areNear && !/\d/.test(line.replace(isDay, "")) && !nameLength(line.trim())
    ? line.replace(isDay, "$1/$2")
    : line;
}

/** After December comes January. */
const inTurn = (columns: readonly Column[]): Column[] =>
  columns.map((column) =>
    columns.some(({ day }) => day?.startsWith("+12-"))
      ? { ...column, day: column.day?.replace(/^\+01-/, "+13-") }
      : column,
  );

/** The columns that a line names; none where it names no results. */
export function headIn(written: string): Column[] {
  const line = withSlashes(written);
  // "Result : 4.2" is a row, and so is what has other numbers than dates.
  if (
    /:\s/.test(line) ||
    (/^\s*\d/.test(line) && !areDays(line) && !areTitres(line)) ||
    line.length > 300 ||
    ofPatient.test(line) ||
    tellsOfPerson(line)
  )
    return [];
  // "Smoker   no   Diabetes   no"
  if (cellsOf(line).filter(({ text }) => /^no$/i.test(text)).length > 1) return [];
  const all = cellsOf(line.replace(GAP, "")).flatMap(apart).map(columnOf);
  const read = inTurn(all);
  // Beside a column of one day, one whose head was not read can be that of a newer one.
  const isOfDays = read.some(({ day }) => day);
  const columns = read.map((column, at): Column => {
    if (isOfDays && at && /^[… ]+$/.test(column.text)) return { ...column, kind: "result" };
    // "Test Report Status" heads the tests all the same.
    return !at && COLUMNS.name.test(column.text) && column.kind !== "result"
      ? { ...column, kind: "name" }
      : column;
  });
  // "Result   MoM   Reference MoM": the range is that of the second.
  const ofMedian = columns.find(({ kind, text }) => kind !== "range" && /\bmom\b/i.test(text));
  if (ofMedian && columns.some(({ kind, text }) => kind === "range" && /\bmom\b/i.test(text)))
    for (const column of columns)
      if (column === ofMedian) column.kind = "result";
      else if (column.kind === "result") column.kind = "other";
  const isHead = columns.every(({ day, text, isTitre }) => day || isTitre || !/\d/.test(text));
  const named = columns.filter(({ kind }) => kind);
  // "High   Low   Primary hypothyroidism" explains results.
  const isOfLevels = named.every(({ kind }) => kind === "low" || kind === "high");
  if (!isHead || isOfLevels || named.length < 2 || named.length * 2 < columns.length) return [];
  // "Reported   12-12-2026", "Ordered   10-12-2026   Reported   12-12-2026"
  // "Blood gas   12/12/2026   03:14"
  const days = columns.filter(({ day }) => day);
  // "Collected   12-12-2026   Reported 12-12-2026 5 PM", "Sputum   Date coll 24/12/26   Recd 24/12/26"
  const tellsWhen = columns.some(
    ({ text, day }, at) =>
      /^(?:date|dt|coll\w*|sample|rec\w*['’]?d?|reported|registered|printed|drawn)\b/i.test(text) &&
      (day
        ? /^[a-z]/i.test(text)
        : /^[\w'’]+\W*$/.test(text) && !!columns[at + 1]?.day && !columns[at + 2]?.day),
  );
  if (tellsWhen && !columns.some(({ kind }) => kind === "range" || kind === "unit")) return [];
  if (days.length === 2 && datesIn(days[0]!.text).length && /^\d+:\d\d$/.test(days[1]!.text)) return [];
  const areTimes =
    columns.length % 2 === 0 &&
    columns.every(({ day, kind }, at) => (at % 2 ? day : !day && kind !== "name"));
  if (areTimes && (columns.length > 2 || columns[0]!.kind === "other")) return [];
  // The names stand at the left, also where their head was not read, and below "Your result   Figure".
  const [first, second] = columns;
  if (/\bresults?$/i.test(first!.text) && /^figures?$/i.test(second!.text)) first!.kind = "name";
  const hasNames = !first!.kind || first!.from < 12 || named.some(({ kind }) => kind === "name");
  return hasNames ? columns : [{ text: "", from: 0, to: first!.from - 4, kind: "name" }, ...columns];
}

export const distance = (one: Cell, other: Cell) =>
  Math.max(0, one.from - other.to, other.from - one.to) +
  Math.abs(one.from + one.to - other.from - other.to) / 1000;

/** The column in which a cell stands, or to which it is nearest. */
export const nearest = <Some extends Cell>(cell: Cell, columns: readonly Some[]) =>
  columns.reduce((a, b) => (distance(cell, b) < distance(cell, a) ? b : a));

/** The cells of a row with the column of each: where those are not aligned, each head has its cell all the same. */
export function withHeads<Some extends Cell>(cells: readonly Cell[], heads: readonly Some[]) {
  // A long text begins below its head, and may reach below others.
  const near = cells.map((cell) => nearest({ ...cell, to: Math.min(cell.to, cell.from + 12) }, heads));
  const isTorn = cells.length === heads.length && new Set(near).size < cells.length;
  return cells.map((cell, at) => ({ ...cell, head: isTorn ? heads[at]! : near[at]! }));
}

/** A head goes on in the line below it: "Reference" above "Range". */
function joined(above: readonly Column[], below: readonly Cell[]): Column[] {
  const isOver = (cell: Cell) => above.some(({ from, to }) => from < cell.to + 2 && to > cell.from - 2);
  const whole = above.map((column) => {
    const more = below.filter((cell) => isOver(cell) && nearest(cell, above) === column);
    return columnOf({ ...column, text: [column, ...more].map(({ text }) => text).join(" ") });
  });
  const others = below.filter((cell) => !isOver(cell)).map(columnOf);
  return inTurn([...whole, ...others]).sort((a, b) => a.from - b.from);
}

/** What stands below several heads is several cells: "mmol/L 3.5 - 5.1". */
const cellsBelow = (line: string, columns: readonly Column[]) =>
  cellsOf(line).flatMap((cell) =>
    columns.filter(({ from, to }) => from < cell.to && to > cell.from).length < 2 ? [cell] : wordsOf(cell),
  );

/** Whether a cell looks like what stands below a head: a wide range in one row moves the cells of others. */
const looksLike = ({ text }: Cell, { kind }: Column) =>
  kind === "name"
    ? !hasFigure(text)
    : kind === "result" || kind === "old"
      ? /^[<>]? ?\d[\d.,]*\W*$/.test(text)
      : kind === "other"
        ? /^[a-z]/i.test(text) && !hasFigure(text) && !unitsIn(text).length && !isVerdict.test(text)
        : kind === "unit"
          ? unitsIn(text).length > 0 && !/[a-z\d]/i.test(withoutUnits(text))
          : kind === "range" && text.search(ranges) >= 0;

function inColumns(line: string, columns: readonly Column[]) {
  const placed = cellsBelow(line, columns).map((cell) => ({ cell, column: nearest(cell, columns) }));
  const whole = cellsOf(line);
  // In pasted text they only follow each other.
  const isPasted = columns.every(({ from }, at) => !at || from - columns[at - 1]!.to < 4);
  // A row can have more cells than there are heads.
  if (whole.length !== columns.length) return placed;
  const isInTurn =
    isPasted || (columns.length > 3 && whole.every((cell, at) => looksLike(cell, columns[at]!)));
  return !isInTurn ? placed : whole.map((cell, at) => ({ cell, column: columns[at]! }));
}

/** What a laboratory says of a result in a column of its own. */
export const isVerdict =
  /^(?:[hl*↑↓▲▼]{1,3}|(?:very |critical(?:ly)? )?(?:high|low)|(?:ab)?normal|raised|elevated|deficient|optimal|critical|(?:above|below|within|in|out of|outside) (?:range|limits?)|(?:non[- ]?)?reactive|positive|negative)$/i;

/** What a column holds, by what stands below its head. */
function kindBelow(cells: readonly string[]): Kind | undefined {
  const most = (fits: (text: string) => boolean) => cells.filter(fits).length * 2 > cells.length;
  if (most((text) => text.search(ranges) >= 0 && !hasFigure(text))) return "range";
  if (most((text) => unitsIn(text).length > 0 && !/[a-z\d]/i.test(withoutUnits(text)))) return "unit";
  if (most((text) => isVerdict.test(text))) return "flag";
  return most((text) => hasFigure(text) || resultInWords.exec(text)?.index === 0) ? "result" : undefined;
}

/**
 * The columns as wide as what stands in them: below a head that begins at the left, figures can end at the right. Rows
 * with a cell for each head tell.
 */
function asWide(columns: readonly Column[], lines: readonly string[]): readonly Column[] {
  // With a mark that has no head, and a head without cells, "128   Low" stands one column further left than it is.
  const result = columns.findIndex(({ kind }) => kind === "result");
  const isShifted = (cells: readonly Cell[]) =>
    (result > 0 && isVerdict.test(cells[result]!.text) && cells[result - 1]!.to > columns[result]!.from) ||
    cells.some(({ text }, at) => columns[at]!.kind === "result" && /^[HL*]{1,3}$/.test(text));
  const rows = lines
    .map((line) => cellsOf(line.replace(GAP, "")))
    .filter((cells) => cells.length === columns.length && !isShifted(cells));
  const around = (heads: readonly Cell[]) =>
    columns.map((column, at) => {
      const cells = [...heads.slice(at, at + 1), ...rows.map((row) => row[at]!)];
      return {
        ...column,
        from: Math.min(...cells.map(({ from }) => from)),
        to: Math.max(...cells.map(({ to }) => to)),
      };
    });
  const isApart = (wide: readonly Cell[]) => wide.every(({ from }, at) => !at || from >= wide[at - 1]!.to);
  return [around(columns), ...(rows.length > 1 ? [around([])] : [])].find(isApart) ?? columns;
}

/** The columns of a table. Where a head does not say what it heads, what stands below does. */
function withKinds(columns: readonly Column[], lines: readonly string[]): readonly Column[] {
  const placed = lines.flatMap((line) => inColumns(line.replace(GAP, ""), columns));
  // "Low", "Normal" and "High" may head the results themselves: then each row has one figure, and no range.
  const limits = columns.filter(({ kind }) => kind === "low" || kind === "range" || kind === "high");
  const isSpread =
    limits.length > 2 &&
    lines.every(
      (line) => inColumns(line, limits).filter(({ cell }) => /^[\d.,]+$/.test(cell.text)).length < 2,
    );
  if (isSpread) return columns.map((column, at) => (at ? { ...column, kind: "result" } : column));
  const isNamed = columns.some(({ kind }) => kind === "result");
  const open = columns.filter(({ kind }, at) => !kind && at > 0);
  return columns.map((column) => {
    if (!open.includes(column)) return column;
    const below = placed.filter((one) => one.column === column).map(({ cell }) => cell.text);
    const kind = kindBelow(below);
    // One of them holds the results.
    if (!isNamed && open.length === 1 && kind !== "unit") return { ...column, kind: "result" };
    return { ...column, kind: isNamed && kind === "result" ? undefined : kind };
  });
}

type Row = Partial<Record<Kind, string>> & { line: string; endsHere: boolean; isWhole?: boolean };

/** "Fasting" above the result of "Blood Sugar": the name of both. */
function namedBy(head: string, name: string) {
  if (/^ig[gma]$/i.test(head)) return `${name} ${head}`;
  if (/glucose|sugar/i.test(name) && /^(?:after )?[12] ?h/i.test(head)) return `${head} ${name}`;
  const bare = name.replace(/\([^)]*\)/g, "").trim();
  return [`${head} ${bare}`, `${bare} ${head}`].find((whole) => {
    const found = findName(whole);
    return (
      found && !/[a-z]/i.test(found.rest) && found.name.length > Math.max(nameLength(bare), nameLength(head))
    );
  });
}

function rowsOf(line: string, columns: readonly Column[]): Row[] {
  const hasNames = columns.some(({ kind }) => kind === "name");
  const row: Row = { line: line.replace(GAP, ""), endsHere: line.endsWith(GAP) };
  // "28 U/L (Up to 45)" stands in no columns, whatever is headed above it.
  // Nor has the share of a peak any other unit: "Glucose   201 mg/dL" below it is a row of its own.
  const isOfPeaks = columns.some(({ kind, text }) => kind === "result" && /\barea\b/i.test(text));
  if (
    cellsOf(row.line).some(({ text }) => hasFigure(text) && text.search(ranges) >= 0) ||
    (isOfPeaks && unitsIn(row.line).some((unit) => unit !== "%"))
  )
    return [{ ...row, isWhole: true }];
  const results = new Map<Column, string>();
  const names: string[] = [];
  const cells = inColumns(line.replace(GAP, ""), columns);
  const areSeveral = columns.filter(({ kind }) => kind === "range").length > 1;
  const figures = cells.filter(({ cell }, at) => at && hasFigure(cell.text));
  const ofResults = columns.filter(({ kind }) => kind === "result");
  for (const { cell, column: near } of cells) {
    // The only figure of a row is its result, also where it stands nearer to the head of the names or the units.
    const isResult =
      figures.length === 1 &&
      cell === figures[0]!.cell &&
      ofResults.length === 1 &&
      (near.kind === "name" || near.kind === "unit" || near === columns[0]) &&
      /^[<>]? ?\d[\d.,]*\W*$/.test(withoutUnits(cell.text));
    const column = isResult ? ofResults[0]! : near;
    // Where no column is called so, the first one holds the names.
    const isFirst =
      column === columns[0] && !/method/i.test(column.text) && (!column.kind || column.kind === "other");
    // "Serum Potassium" alone heads the row below it.
    const isHeading = cells.length === 1 && findName(cell.text)?.rest === "";
    const place = !hasNames && (isFirst || isHeading) ? "name" : (column.kind ?? "other");
    const isNamed = areSeveral || /\b(?:goal|target)\b/i.test(column.text);
    const text = place === "range" && isNamed ? `${column.text} ${cell.text}` : cell.text;
    const before = results.get(column) ?? "";
    // "Bilirubin   Total   7.4" stands below two heads.
    const isName =
      hasFigure(text) &&
      // "Hb" can stand below the first of several days.
      (/^[a-z]{3}/i.test(before) || nameLength(before) > 0) &&
      !isVerdict.test(before) &&
      !hasFigure(before);
    if (isName) names.push(before);
    if (place === "result") results.set(column, isName ? text : `${before} ${text}`.trim());
    else if (place === "name") {
      // The number of a row can stand between the lines of its name.
      if (cells.length < 3 || !/^\d{1,3}[.)]?$/.test(text)) names.push(text);
    } else row[place] = `${row[place] ?? ""} ${text}`.trim();
  }
  // "9.4   -   -   30 - 100" below three days: the range has no head.
  for (const [column, result] of results) {
    const [, none = "", range = ""] = /^([-–—]+)\s+(\S.*)$/.exec(result) ?? [];
    if (!column.day || row.range || range.search(ranges) < 0) continue;
    results.set(column, none);
    row.range = range;
  }
  // Of "LFT   Serum Urea", one is the test.
  const tests = names.filter((text) => nameLength(text));
  const name = nameLength(names.join(" ")) || !tests.length ? names.join(" ") : tests.at(-1)!;
  if (name) row.name = name;
  const titres = columns.filter(({ isTitre }) => isTitre);
  if (titres.length && results.size) {
    const last = titres.findLastIndex((column) => results.get(column)?.includes("+"));
    // What was not read can be a plus.
    const isRead = titres.slice(last + 1).every((column) => /^[^…]+$/.test(results.get(column) ?? ""));
    return [{ ...row, result: isRead ? (titres[last]?.text ?? "Negative") : UNREAD }];
  }
  const apart = [...results].flatMap(([{ text }, result]) => {
    const whole = results.size > 1 && namedBy(text, name);
    return whole ? { ...row, name: whole, result } : [];
  });
  if (apart.length > 1) return apart;
  // "8.9   -   -" below three days was measured once, and so was "8.9" alone.
  const days = columns.filter(({ day }) => day);
  const ofOneDay = new Set(days.map(({ day }) => day!.split(" ")[0])).size < 2;
  // Of two days, the newer result can be unread, where no "-" stands.
  const none = days.length > 2 || ofOneDay ? "-" : "";
  const measured = days.filter((column) => !/^[-–—]+$/.test(results.get(column) ?? none));
  const isOnce = measured.some((column) => hasFigure(results.get(column) ?? ""));
  const newest = (isOnce ? measured : days)
    .flatMap(({ day }) => day ?? [])
    .sort()
    .at(-1);
  // "Yours   Should be   2025"
  const isNow = [...results.keys()].some(({ day, text }) => !day && isOfNow.test(text));
  const said = [...results]
    .filter(([{ day }]) => !day || (day === newest && !isNow))
    .map(([, result]) => result);
  if (said.length < results.size) row.old = [...results.values()].join(" ");
  // Of two in words, the graver counts.
  if (said.length > 1 && said.every((result) => !hasFigure(result)))
    return said.map((result) => ({ ...row, result }));
  const result = said.join(" ");
  // A unit below its result: "µIU/mL"
  if (unitsIn(result).length && !result.includes(UNREAD) && !/[a-z\d]/i.test(withoutUnits(result)))
    return [{ ...row, unit: `${row.unit ?? ""} ${result}`.trim() }];
  return [result ? { ...row, result } : row];
}

/** A row in the order in which people say it, with what stands above and below it in the same cells. */
function inOrder(rows: readonly Row[], at: number): string {
  const row = rows[at]!;
  const { name = "", result, flag = "", unit, low, high } = row;
  if (row.isWhole) return row.line;
  // Whose figures stand elsewhere belongs to another table, without a head of its own. What was not measured this time
  // has no result, and its range is none.
  if (result && row.range && result.search(ranges) >= 0 && !hasFigure(result) && hasFigure(row.range))
    return row.line;
  if (!row.old && hasElsewhere(row)) return row.line;
  if (!result) return [name, flag, unit].some((part = "") => hasFigure(withoutUnits(part))) ? row.line : name;
  const isPart = (one?: Row) => one && !one.result && !one.old && !one.isWhole;
  /** What stands above in the same cells, from the last line alone to all of them. */
  const above: string[] = [];
  for (
    let last = at - 1;
    above.length < 4 &&
    isPart(rows[last]) &&
    !rows[last]!.endsHere &&
    // "URINE EXAMINATION" heads what stands below.
    !/\bexamination\W*$/i.test(rows[last]!.name ?? "");
    last--
  )
    above.push([rows[last]!.name, above.at(-1)].filter(Boolean).join(" "));
  const below: Row[] = [];
  /** Not so a test of its own whose result stands elsewhere. */
  const isOwn = ({ name: next = "", range }: Row) =>
    !!range &&
    nameLength(next) > 0 &&
    nameLength(`${name} ${next}`) <= Math.max(nameLength(name), nameLength(next));
  for (let next = at; !rows[next]!.endsHere && isPart(rows[next + 1]) && !isOwn(rows[next + 1]!); next++)
    below.push(rows[next + 1]!);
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
  const limits = down("range").replace(/^([\d.,]+) +([\d.,]+)$/, "$1 - $2");
  // What a camera has torn is no second result.
  const range = limits.search(ranges) < 0 && hasFigure(limits) ? "" : limits;
  const limitOf = (one: string | undefined, sign: string) =>
    one && (one.search(ranges) < 0 ? `${sign} ${one}` : one);
  // A camera takes "%" for a 9.
  return [
    whole,
    result,
    // A remark of several words is no mark.
    (/^\S+$/.test(flag) || isVerdict.test(flag)) && flag,
    unit && !/^\d$/.test(unit) && down("unit"),
    range,
    // "Lower reference limit" can stand alone.
    low && high ? `${low} - ${high}` : limitOf(high, "<") || (!range && limitOf(low, ">")),
  ]
    .filter(Boolean)
    .join("  ");
}

/** "Cholesterol   Photometry   188   mg/dL" below the head of another page has its result where that has units. */
const hasElsewhere = ({ result = "", flag = "", unit = "", range = "" }: Row) =>
  !hasFigure(result) &&
  !resultInWords.test(result) &&
  !result.includes(UNREAD) &&
  [flag, unit, range].some(
    (text) =>
      hasFigure(withoutUnits(text)) &&
      // A camera loses the sign between the limits of a range.
      !/^\W*[\d.,]+ +[\d.,]+\W*$/.test(withoutUnits(text)),
  );

/** The rows below a heading of their own of which most have no result where the head above has them. */
function ofOtherTables(rows: readonly Row[]): ReadonlySet<Row> {
  const parts: Row[][] = [[]];
  for (const row of rows) {
    if (cellsOf(row.line).length === 1 && !hasFigure(row.line)) parts.push([]);
    parts.at(-1)!.push(row);
  }
  const isOther = (row: Row) =>
    row.isWhole ||
    (!row.old && hasElsewhere(row)) ||
    (!!row.result && row.result.search(ranges) >= 0 && !hasFigure(row.result));
  return new Set(
    parts.slice(1).flatMap((part) => (part.filter(isOther).length * 2 > part.length ? part : [])),
  );
}

export const isSentence = ([cell, ...more]: readonly Cell[]) =>
  cell && !more.length && (cell.text.match(/[a-z]{2,}/gi) ?? []).length > 6;

/** "S. Typhi O   +   +   -" */
const areSigns = ([, ...cells]: readonly Cell[]) => {
  const signs = cells.filter(({ text }) => /^(?:[+–—-]+|nil|neg\w*|pos\w*|…)$/i.test(text));
  return signs.length > 1 || signs.length === cells.length;
};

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
    const columns = withKinds(asWide(head, lines), lines);
    const rows = columns.some(({ kind }) => kind === "result")
      ? lines.flatMap((line) => rowsOf(line, columns))
      : undefined;
    // Rows at the end without any result stand in another table, which has no head.
    const last = (rows?.findLastIndex(({ result, old }) => result || old) ?? 0) + 1;
    const isOther = !!rows && rows.length - last > 1;
    const others = ofOtherTables(rows ?? []);
    written.push(
      ...(rows?.map((row, at) =>
        (isOther && at >= last) || others.has(row) ? row.line : inOrder(rows, at),
      ) ?? lines),
    );
    lines = [];
  };
  for (const row of report) {
    // On a photo, the first sign of a titre can stand close behind its name.
    const line = head.some(({ isTitre }) => isTitre)
      ? row.replace(/^(\s*\S.*?\S) (?=[+–—-]\s{2,}[+–—-])/, "$1  ")
      : row;
    const cells = cellsOf(line.replace(GAP, ""));
    // "Kidney Function Test" alone heads rows, and no column.
    const isHeading = cells.length === 1 && columnOf(cells[0]!).kind === "name";
    const isMore =
      isHeadAbove && !isHeading && cells.length > 0 && cells.every((cell) => columnOf(cell).kind);
    const columns: Column[] = isMore ? joined(head, cells) : headIn(line);
    if (columns.length) {
      finish();
      head = columns;
      // "Prothrombin Time   Result" above "Patient   14 sec"
      if (nameLength(columns[0]!.text)) written.push(columns[0]!.text);
    } else if (head.some(({ isTitre }) => isTitre) && !areSigns(cells)) {
      // "Platelets   98,000" below the titres of a Widal test
      finish();
      head = [];
      written.push(line);
    } else if (head.length && !isSentence(cells)) lines.push(line);
    else {
      finish();
      written.push(line);
    }
    isHeadAbove = columns.length > 0;
  }
  finish();
  return written;
}
