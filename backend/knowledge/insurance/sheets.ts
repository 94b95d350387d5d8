import { HEAD, isReference, topicOf } from "./headings";
import { type Cell, goesOn, isOpen, type Line, textOf, unbroken, within } from "./lines";
import { withWholeRows } from "./tables";

const alone = (cell: Cell, hasGap = false): Line => ({ cells: [cell], hasGap });

/** Heads of columns that say nothing of what is covered. */
const columnHead =
  /^(?:(?:sl|sr|s)\b.{0,6}|title|description\b.*|details?|status|remarks?|amount|limits?|(?:sum|amount) insured.*|(?:covered|maximum|coverage) (?:amount|limit)|refer\b.*|(?:policy )?clause.*|(?:y(?:es)?|no) ?\/.*|(?:covered|included|payable|available) ?[(/].*|waiting periods?|conditions?|your plan)$/i;

/** A heading with its text beside it, as on an information sheet: where the text begins. */
function besideHeading(lines: readonly Line[], at: number): { heading: Cell; from: number } | undefined {
  const { cells, hasGap } = lines[at]!;
  const [heading, ...others] = cells.filter(({ text }) => !isReference(text));
  const right = others.find(({ text }) => /[a-z]{3}/i.test(text));
  // The text can begin a little lower.
  const underneath = hasGap ? [] : (lines[at + 1]?.cells.filter(({ text }) => !isReference(text)) ?? []);
  const lower = heading && underneath.every(({ from }) => from > heading.to) ? underneath[0] : undefined;
  const beside = right ?? lower;
  if (!heading || !beside || columnHead.test(beside.text)) return;
  // "Benefit | Entitlement" heads a table whose rows name benefits.
  const next = lines[at + 1]?.cells.filter(({ text }) => !isReference(text)) ?? [];
  const isHead = HEAD.test(heading.text) && beside.text.length < 30 && !/\d/.test(beside.text);
  if (isHead && next[1] && within(3, next[0]!.from, heading.from) && !topicOf(next[0]!.text)) return;
  const end = lines.findIndex((line, index) => index >= at && line.hasGap);
  const below = lines
    .slice(at + 1, end < 0 ? at + 1 : end + 1)
    .flatMap((line) => line.cells.filter((cell) => cell.from >= heading.from - 2 && cell.to < beside.from));
  // In a table without gaps, what stands below is the next row's.
  const rest = below.length > 3 ? below.filter(({ text }) => goesOn(text)) : below;
  if (!topicOf(heading.text) && !topicOf(textOf([heading, ...rest]))) return;
  // A figure, or the heads of a table.
  const isFact = !/[a-z]{4}/i.test(
    beside.text.replace(
      /\b(?:lakhs?|lacs?|hours|march|april|june|july|sept\w*|\w+(?:uary|ember|ober))\b/gi,
      "",
    ),
  );
  const names = cells.filter(({ text }) => !isReference(text));
  if (
    isFact ||
    /^\W*(?:rs|inr|₹)|^(?:not )?(?:covered|included|opted|payable|available|applicable)$/i.test(beside.text)
  )
    return;
  if (names.length > 2 && names.every(({ text }) => text.length < 25)) return;
  return topicOf(beside.text) && beside.text.length < 40 ? undefined : { heading, from: beside.from };
}

interface Part {
  label: Cell[];
  content: Line[];
}

/** A line of an information sheet. */
interface SheetRow {
  label: Cell[];
  content: Cell[];
  hasGap: boolean;
}

/** The rows of an information sheet from its first known heading on: headings on the left, their text beside them. */
function sheetFrom(lines: readonly Line[], start: number) {
  // Text can stand above its heading too, where nothing else does.
  const next = lines.findIndex(({ isHeading }, below) => below >= start && isHeading);
  const near = lines.slice(start, Math.min(start + 25, next < 0 ? lines.length : next));
  const at = near.findIndex((_, below) => besideHeading(lines, start + below));
  const first = at < 0 ? undefined : besideHeading(lines, start + at);
  const above = near.slice(0, at);
  if (!first) return;
  if (above.some(({ cells }) => cells.some((cell) => cell.from < first.from - 4))) return;
  let { from } = first;
  const rows: SheetRow[] = [];
  let length = 0;
  for (const [at, { cells, hasGap }] of lines.entries()) {
    if (at < start) continue;
    // Whatever runs across both columns, or has nothing beside it, stands below the sheet.
    const end = lines.findIndex((line, below) => below >= at && line.hasGap);
    const row = lines.slice(at, end < 0 ? undefined : end + 1);
    const isAlone =
      rows.at(-1)?.hasGap &&
      !goesOn(cells[0]!.text) &&
      row.every((line) => line.cells.every((cell) => cell.from < from - 4));
    if (isAlone || cells.some((cell) => cell.from < from - 4 && cell.to > from + 1)) break;
    const [beside] = cells.filter((cell) => cell.from >= from - 4);
    // A photo is never quite straight.
    if (beside && within(4, beside.from, from)) from = beside.from;
    const [text, ...others] = cells.filter((cell) => cell.from >= from - 4 && !isReference(cell.text));
    // A clause's number, as a camera reads it.
    const content = text
      ? [text, ...others.filter(({ text }) => text.length > 5 || /^(?:no|yes|nil|na)$/i.test(text))]
      : [];
    const label = cells.filter((cell) => cell.from < from - 4 && !isReference(cell.text));
    length++;
    if (label.length || content.length) rows.push({ label, content, hasGap });
    else if (rows.length) rows.at(-1)!.hasGap ||= hasGap;
  }
  const parts = partsOf(rows);
  // "Room rent" and "Co-payment" are rows of any table.
  const isSheet = parts.some(({ label, content }) => {
    const topic = topicOf(textOf(label));
    return topic && (content.length > 1 || topic === "coverageDetails" || topic === "exclusions");
  });
  const isHeavier =
    rows.filter(({ label }) => label.length).length > rows.filter(({ content }) => content.length).length;
  if (!isSheet || isHeavier) return;
  return {
    read: parts.flatMap(inLines).concat(inLines({ label: [], content: [] })),
    length,
  };
}

/** A heading, and the text beside it. */
const inLines = ({ label, content }: Part): Line[] => {
  const heading = { text: textOf(label), from: label[0]?.from ?? 0, to: label[0]?.to ?? 0 };
  // "Excess" heads no list: it is the name of what stands beside it.
  const [only, ...others] = content;
  if (only && !others.length && heading.text && !topicOf(heading.text))
    return [...inLines({ label: [], content: [] }), { ...only, cells: [heading, ...only.cells] }];
  return [{ cells: [heading], hasGap: true, isHeading: true }, ...content];
};

/** What stands beside which heading. One can stand beside the first line of its text, or beside the middle. */
function partsOf(rows: readonly SheetRow[]): Part[] {
  const hasGaps = rows.slice(0, -1).some(({ hasGap }) => hasGap);
  const labels: { cells: Cell[]; first: number; last: number }[] = [];
  rows.forEach(({ label }, at) => {
    const name = textOf(label);
    const above = labels.at(-1);
    const nameAbove = textOf(above?.cells ?? []);
    const isApart = !above || !hasGaps || rows.slice(above.last, at).some(({ hasGap }) => hasGap);
    if (!name) return;
    if (
      above &&
      (goesOn(name) || (isOpen(nameAbove) && !topicOf(nameAbove)) || !(isApart || topicOf(name)))
    ) {
      above.cells.push(...label);
      above.last = at;
    } else labels.push({ cells: label, first: at, last: at });
  });
  // Only lines with text count: a heading can stand between two of them.
  const height = (from: number, to: number) =>
    rows.slice(from, to).filter(({ content }) => content.length).length;
  const isBelow = (at: number) => at > 0 && !rows[at - 1]!.hasGap && !rows[at - 1]!.label.length;
  /** Where the text of each heading ends, and how badly that fits. */
  const endsOf = (isMiddle: boolean) => {
    let [start, wrong] = [0, 0];
    const ends = labels.map(({ first, last }, index) => {
      const next = labels[index + 1]?.first ?? rows.length;
      const places = Array.from({ length: next - last }, (_, at) => last + 1 + at);
      const gaps = places.filter((at) => at === rows.length || !hasGaps || rows[at - 1]!.hasGap);
      // As much text stands below the middle of a heading as above it.
      const above = height(start, first) + height(first, last + 1) / 2;
      const off = (at: number) => Math.abs(height(start, at) - 2 * above);
      const end = isMiddle
        ? gaps.reduce((one, other) => (off(other) < off(one) ? other : one), gaps[0] ?? next)
        : // On a photo, the line above a heading can be the first of its own text.
          next === rows.length || !isBelow(next)
          ? next
          : (gaps.at(-1) ?? next);
      wrong += isMiddle ? Math.max(0, off(end) - 1) : Number(isBelow(first) || (!index && first > 0));
      start = end;
      return end;
    });
    return { ends, wrong };
  };
  const [top, middle] = [endsOf(false), endsOf(true)];
  const isLong = middle.ends.some((end, at) => height(middle.ends[at - 1] ?? 0, end) > 2);
  // On photos, gaps also lie where no row ends: then those above all headings tell that these are the tops of rows.
  const isCut = ({ first }: { first: number }) => !first || rows[first - 1]!.hasGap;
  const isRough = rows.some(
    ({ hasGap }, at) =>
      hasGap && !middle.ends.includes(at + 1) && !labels.some(({ first }) => first === at + 1),
  );
  const isMiddle = middle.wrong < top.wrong || (!middle.wrong && isLong && !(isRough && labels.every(isCut)));
  const { ends } = isMiddle ? middle : top;
  return labels.map(({ cells }, at) => {
    const content = rows
      .slice(ends[at - 1] ?? (isMiddle ? 0 : labels[0]!.first), ends[at])
      .flatMap((row) => (row.content.length ? { cells: row.content, hasGap: row.hasGap } : []));
    return { label: cells, content };
  });
}

/** What a table says of a benefit, as against another entry of a list. */
const isDetail = (text: string) =>
  /\d|₹|%|[✓✔✗✘×]|^(?:y(?:es)?|no?|nil|na|none|-)$|\b(?:covered|available|payable|applicable|opted|excluded|up ?to|actuals?|sum insured|included|not|once|only|per|unlimited|limit|any|full)\b/i.test(
    text,
  );

/** "Covered | Limit | Not covered": what stands in a column between two lists tells more of the first. */
function withDetails(lines: readonly Line[], start: number): readonly Line[] {
  const heads = lines[start]!.cells;
  const isList = heads.map(({ text }) => /^(?:coverageDetails|exclusions)$/.test(topicOf(text) ?? ""));
  if (!isList[0] || isList.filter(Boolean).length < 2 || isList.every(Boolean)) return lines;
  const lists = heads.filter((_, at) => isList[at]);
  const whole = lines.slice(start + 1).map((line) => {
    const cells: Cell[] = [];
    for (const cell of line.cells) {
      const head = heads.findIndex((one) => within(8, one.from, cell.from));
      const before = cells.at(-1);
      if (before && head > 0 && !isList[head])
        cells[cells.length - 1] = { ...before, text: `${before.text}: ${cell.text}` };
      else cells.push(cell);
    }
    return { ...line, cells };
  });
  return [...lines.slice(0, start), { ...lines[start]!, cells: lists }, ...whole];
}

/** "Covered" and "Not covered" beside each other, with a list below each. */
function columnsFrom(all: readonly Line[], start: number) {
  const lines = withDetails(all, start);
  const heads = lines[start]!.cells;
  const topics = heads.map(({ text }) => topicOf(text));
  const isSure = topics.every(Boolean);
  if (heads.length < 2 || !topics.some(Boolean) || new Set(topics).size < heads.length) return;
  if (heads.some(({ text }, at) => /\d|₹/.test(text) || (at && columnHead.test(text)))) return;
  // What is covered stands first: "Covered" on the right is said of a row.
  if (heads.slice(1).some(({ text }) => /^(?:covered|included)$/i.test(text))) return;
  const columns = heads.map((head): Line[] => [{ ...alone(head, true), isHeading: true }]);
  let length = 1;
  for (const { cells, hasGap } of lines.slice(start + 1)) {
    const places = cells.map(({ from }) => heads.findIndex((head) => within(8, head.from, from)));
    if (
      places.includes(-1) ||
      cells.some((cell) => heads.some((head) => cell.from < head.from - 8 && cell.to > head.from))
    )
      break;
    cells.forEach((cell, at) => {
      columns[places[at]!]!.push(alone(cell, hasGap));
    });
    length++;
  }
  const beside = columns.slice(1).flatMap((column) => column.slice(1).map(({ cells }) => cells[0]!.text));
  // "Exclusions" and "Waiting period" below each other are the left column of a sheet.
  const isSheet = !isSure && columns[0]!.slice(1).some(({ cells }) => topicOf(cells[0]!.text));
  if (isSheet) return;
  const isTable = !isSure && beside.filter(isDetail).length * 2 >= beside.length;
  return length > 1 && !isTable ? { read: columns.flat(), length } : undefined;
}

const factLabel =
  /^(?:policy (?:no|number|period|type)|certificate|sum insured|(?:total )?premium|valid|expiry|insured|members?|proposer|nominee|helpline|toll|customer id|plan\b|issued|start|end)/i;

/** The narrow column of facts that some policies print beside their lists stands below them. */
function withoutFacts(lines: readonly Line[]): Line[] {
  const labels = lines.flatMap(({ cells }, at) =>
    cells
      .slice(1)
      .concat(cells.length === 1 ? cells : [])
      .flatMap((cell) => (factLabel.test(cell.text) ? { at, cell } : [])),
  );
  const [first] = labels.filter(
    ({ cell }) =>
      cell.from > 20 &&
      labels.filter((other) => within(3, other.cell.from, cell.from)).length > 2 &&
      !lines.some(({ cells }) => cells.some((one) => within(3, one.from, cell.from) && topicOf(one.text))),
  );
  if (!first) return [...lines];
  const isFact = ({ from }: Cell) => from >= first.cell.from - 3;
  // The value of the last one can stand below it.
  const last =
    Math.max(...labels.flatMap(({ at, cell }) => (within(3, cell.from, first.cell.from) ? at : []))) + 1;
  const side = (isBeside: boolean) =>
    lines.flatMap((line, at) => {
      const cells = line.cells.filter((cell) => isBeside === (at >= first.at && at <= last && isFact(cell)));
      return cells.length ? { ...line, cells } : [];
    });
  return [...side(false), ...inLines({ label: [], content: [] }), ...side(true)];
}

/** The lines of a policy as one reads them: a heading, and then what it is about. */
export function inReadingOrder(printed: readonly Line[]): Line[] {
  const lines = withoutFacts(withWholeRows(printed));
  const read: Line[] = [];
  for (let at = 0; at < lines.length; ) {
    const part = lines[at]!.isHeading ? undefined : (columnsFrom(lines, at) ?? sheetFrom(lines, at));
    read.push(...(part?.read ?? [lines[at]!]));
    at += part?.length ?? 1;
  }
  return unbroken(read);
}
