import { type Cell, distance, nearest } from "../labReports/table";
import { amountsIn, rupees } from "./facts";
import { BENEFIT, HEAD, isReference, RARELY_COVERED, shared, topicOf } from "./headings";
import { begins, goesOn, type Line, textOf, unbroken, within, withRoles, withWholeNames } from "./lines";
import { isName, isValue } from "./rows";
import { withSides } from "./sides";
import { sumInsuredIn } from "./sum";
import { isOpen } from "./wraps";

/** Lines as one reads them: a heading, and then what it is about. */

const isListHead = ({ text }: Cell) =>
  text.length < 60 && /^(?:coverageDetails|exclusions)$/.test(topicOf(text) ?? "");

/** What a table says of a benefit, as against an entry of a list. */
const isDetail = ({ text }: Cell) =>
  !BENEFIT.test(text) &&
  /\d|₹|%|[✓✔✗✘×]|^(?:y(?:es)?|no?|nil|na|none|-)$|\b(?:covered|available|payable|applicable|opted|excluded|up ?to|actuals?|not|per|unlimited|limit)\b/i.test(
    text,
  );

/** "Premium", or a question */
const isFactName = ({ text }: Cell) =>
  /^(?:policy (?:no|number|period|type)|certificate|sum insured|(?:total )?premium|valid|expiry|insured|members?|proposer|nominee|helpline|toll|customer id|plan\b|issued|start|end)|\?$/i.test(
    text,
  );

/** "Dental treatment", as against what a table says of it. */
const isThing = ({ text }: Cell) =>
  isName(text) && text.length < 50 && (BENEFIT.test(text) || RARELY_COVERED.test(text));

/** What begins something of its own beside other things: the heading of a list, or the first of several facts. */
function neighbourIn(lines: readonly Line[], at: number): Cell | undefined {
  const { cells } = lines[at]!;
  const near = lines.slice(at, at + 9).map((line) => line.cells);
  const belowOf = (head: Cell) => {
    // "Waiting times" alone in its line begins another list, and perhaps a table.
    const end = near.findIndex(
      ([only, ...others], row) => row > 1 && !others.length && only!.to < head.from && !!topicOf(only!.text),
    );
    return near
      .slice(1, end < 0 ? undefined : end)
      .flatMap((row) => row.filter(({ from }) => within(8, from, head.from)));
  };
  const isMost = (head: Cell, test: (cell: Cell) => boolean) =>
    belowOf(head).filter(test).length * 2 > belowOf(head).length;
  return cells.find((head) => {
    const below = belowOf(head);
    // What is said of several things is no list, nor what stands within a column.
    const isList = below.length > 1 && new Set([head, ...below].map(({ text }) => text)).size > below.length;
    const above = lines[at - 1];
    const isWithin = !above?.hasGap && above?.cells.some(({ from }) => within(3, from, head.from));
    // "Exclusions | We do not pay for:" says the same twice.
    const isSame = head !== cells[0] && isListHead(head) && topicOf(cells[0]!.text) === topicOf(head.text);
    if (!isList || isWithin || isSame || !near.slice(0, 3).some(([first]) => first!.from < head.from - 8))
      return false;
    // "Spectacles | Not covered" is a row.
    if (head !== cells[0] && isValue.test(head.text) && !topicOf(cells[0]!.text)) return false;
    // "Benefits | Buy separately"
    if (cells.some(isListHead) && isMost(cells[0]!, isThing) && isMost(head, isThing)) return true;
    // "Not covered | Claims"
    if (head !== cells[0] && topicOf(head.text) === "claimSteps" && topicOf(cells[0]!.text)) return true;
    const isOfWaits = topicOf(head.text) === "waitingPeriods" && !!topicOf(cells[0]!.text);
    if (isListHead(head) || isOfWaits)
      return (
        ![cells[0]!, head].some(({ text }) => HEAD.test(text)) && isMost(head, (cell) => !isDetail(cell))
      );
    const facts = below.filter((cell) => isFactName(cell) && cell.text !== head.text);
    return isFactName(head) && new Set(facts.map(({ text }) => text)).size > 1;
  });
}

/** How many lines something reaches down that stands beside other things, and where its left edge is. */
function reachOf(lines: readonly Line[], head: Cell) {
  const near = lines.slice(0, 4).flatMap(({ cells }) => cells.map(({ from }) => from));
  const edge = Math.min(...near.filter((from) => within(8, from, head.from))) - 1;
  // "Waiting times" above "Hernia | 2 years" begins a table below both lists.
  const isTable = (at: number) =>
    at > 0 &&
    lines[at]!.cells.every(({ from }) => from < edge) &&
    (!!topicOf(lines[at]!.cells[0]!.text) || lines[at - 1]!.hasGap) &&
    !!lines[at + 1]?.cells.some((cell) => cell.from >= edge && isDetail(cell)) &&
    !isFactName(head);
  const across = lines.findIndex(
    ({ cells }, at) => cells.some(({ from, to }) => from < edge && to > edge + 1) || isTable(at),
  );
  const most = across < 0 ? lines.length : across;
  const isOwn = (cell: Cell) => cell.from >= edge && (!isFactName(head) || isFactName(cell));
  const last = lines.slice(0, most).findLastIndex(({ cells }) => cells.some(isOwn));
  // The list on the left can be longer, and the value of the last fact can stand below it.
  const entries = lines[1]?.cells[0]?.from ?? 0;
  const isOver = ({ cells }: Line, at: number) =>
    cells[0]!.from < entries - 1.5 ||
    !!topicOf(cells[0]!.text) ||
    cells.some(({ from }) => from >= edge && (at > last + 1 || !within(4, from, edge)));
  const over = lines.findIndex((line, at) => at > last && isOver(line, at));
  return { edge, length: over < 0 ? most : Math.min(most, over) };
}

/** Lists beside each other, or facts beside a list, follow each other. */
function withoutNeighbours(lines: readonly Line[]): Line[] {
  const read: Line[] = [];
  for (let at = 0; at < lines.length; ) {
    const head = neighbourIn(lines, at);
    const { edge, length } = head ? reachOf(lines.slice(at), head) : { edge: 0, length: 0 };
    const side = (isRight: boolean) =>
      lines.slice(at, at + length).flatMap((line, row) => {
        const cells = line.cells.filter(({ from }) => from >= edge === isRight);
        const isHeading = !row && cells.length === 1 && !isFactName(head!);
        return cells.length ? { ...line, cells, isHeading } : [];
      });
    read.push(...(length ? [...side(false), ...withoutNeighbours(side(true))] : [lines[at]!]));
    at += length || 1;
  }
  return read;
}

const hasFigure = ({ text }: Cell) => /\d/.test(text);

/** The names and values of a line and the one below it, where each cell stands above its own, with gaps around both. */
function cardsIn(lines: readonly Line[], at: number): Line[] {
  const [above, below] = [lines[at]!.cells, lines[at + 1]?.cells ?? []];
  const isApart = !lines[at]!.hasGap && lines[at + 1]?.hasGap && (!at || lines[at - 1]!.hasGap);
  // A heading above its text is none.
  const isText = above.length === 1 && [...above, ...below].some(({ text }) => text.length > 30);
  if (!isApart || isText || above.length !== below.length) return [];
  // "₹5,000" can stand above "ambulance", too.
  const [names, values] = above.every(hasFigure) && !below.some(hasFigure) ? [below, above] : [above, below];
  const isPair = (name: Cell, value: Cell) =>
    (within(3, name.from, value.from) || within(6, name.from + name.to, value.from + value.to)) &&
    !hasFigure(name) &&
    (hasFigure(value) || !isListHead(name));
  return names.every((name, column) => isPair(name, values[column]!))
    ? names.map((name, column) => ({ cells: [name, values[column]!], hasGap: true }))
    : [];
}

/** "Room | Ambulance" above "Private | ₹5,000 a year" are two rows, where at least three names stand so. */
function withoutCards(lines: readonly Line[]): Line[] {
  const cards = lines.map((_, at) => cardsIn(lines, at));
  const countFrom = (at: number, step: number): number =>
    cards[at]?.length ? cards[at].length + countFrom(at + step, step) : 0;
  const isSure = (at: number) => !!cards[at]?.length && countFrom(at, 2) + countFrom(at - 2, -2) > 2;
  return lines.flatMap((line, at) => (isSure(at) ? cards[at]! : isSure(at - 1) ? [] : line));
}

/** A row of an information sheet: what stands in its left column, and the lines beside it. */
interface Part {
  label: Cell[];
  content: Line[];
}

/** Where the text stands that a line's first cell heads: "Exclusions | a. Naturopathy". */
function besideHeading({ cells }: Line, label: string, next?: Line) {
  const [heading, text, ...others] = cells.filter(({ text }) => !isReference(text));
  if (!heading || !text || !topicOf(label) || topicOf(text.text)) return;
  // "Cover | Rs 4,00,000 per family, which all can use" tells the sum.
  if (topicOf(label) === "coverageDetails" && /^(?:₹|rs\b|inr\b)/i.test(text.text)) return;
  const most = HEAD.test(label) ? 40 : 25;
  const isShort = [text, ...others].every((cell) => cell.text.length < most);
  if (isShort && others.some((cell) => !isDetail(cell))) return;
  // "What is covered | Limit" heads a table.
  const isHead =
    isShort && next?.cells.some(({ text, from }) => within(3, from, heading.from) && !topicOf(text));
  return isHead || (isShort && isDetail(text)) ? undefined : text.from;
}

/** The rows of an information sheet that begins in a line. */
function sheetFrom(lines: readonly Line[], start: number): { read: Line[]; length: number } | undefined {
  const near = lines.slice(start, start + 12);
  const first = near.slice(0, near.findIndex(({ hasGap }) => hasGap) + 1 || 1);
  const names = first.map(({ cells }) => cells.find(({ text }) => !isReference(text)));
  const places = first.map((line, at) => {
    const name = names[at];
    // A label can go on in the lines below.
    const more = names
      .slice(at + 1)
      .filter((next) => next && goesOn(next.text) && within(4, next.from, name?.from ?? -9));
    return (
      name && besideHeading(line, [name, ...more].map((one) => one?.text).join(" "), lines[start + at + 1])
    );
  });
  const at = places.findIndex(Boolean);
  const from = places[at];
  // Above the label can stand more of its text, but no other row, and none that goes on.
  const isOther = at > 0 && !!lines[start - 1] && !lines[start - 1]!.hasGap;
  if (!from || isOther || first.slice(0, at).some(({ cells }) => cells[0]!.from < from - 4)) return;
  const edge = from - 4;
  const isLeft = (cell: Cell) => cell.from < edge;
  const rows: { label: Cell[]; content?: Line; hasGap: boolean }[] = [];
  let end = start;
  for (; end < lines.length; end++) {
    const { cells, hasGap } = lines[end]!;
    const known = cells.filter(({ text }) => !isReference(text));
    const isNew = end > start && lines[end - 1]!.hasGap;
    const isAlone = isNew && (hasGap || !lines[end + 1]) && known.every(isLeft) && !goesOn(textOf(known));
    const left = known.filter(isLeft);
    // Beside "Room rent | Single room", a narrower table begins below.
    if (
      isAlone ||
      (left.length > 1 && isDetail(left.at(-1)!)) ||
      cells.some((cell) => isLeft(cell) && cell.to > from! + 1)
    )
      break;
    // The number of a clause stands at the right.
    const text = known.filter((cell) => !isLeft(cell)).filter((cell, at) => !at || cell.text.length > 5);
    rows.push({
      label: left,
      content: text.length ? { cells: text, hasGap, chances: lines[end]!.chances } : undefined,
      hasGap,
    });
  }
  const parts = partsOf(rows);
  const isSheet = parts.some(({ label, content }) => {
    const topic = topicOf(textOf(label));
    const isList = topic === "coverageDetails" || topic === "exclusions";
    return topic && content.length > (isList ? 0 : 1);
  });
  return isSheet
    ? { read: [...parts.flatMap(inLines), ...inLines({ label: [], content: [] })], length: end - start }
    : undefined;
}

/** Labels that every insurer's information sheet has, and that wrap there */
const ofSheet = /^(?:claims ?\/ ?claims procedure|grievances? ?\/ ?complaints)$/i;

/** Which lines stand beside which label. Gaps lie between rows, on photos elsewhere too; without any, each label begins one. */
function partsOf(rows: readonly { label: Cell[]; content?: Line; hasGap: boolean }[]): Part[] {
  const parts: Part[] = [];
  const hasGaps = rows.slice(0, -1).some(({ hasGap }) => hasGap);
  let isNew = true;
  for (const [at, { label, content, hasGap }] of rows.entries()) {
    const name = textOf(label);
    const above = parts.at(-1);
    if (isNew && !name && hasGaps) {
      // A label can stand beside the middle of its text.
      const next = rows.slice(at);
      const end = next.findIndex((row) => row.hasGap) + 1 || next.length;
      const [top, bottom] = [
        next.findIndex((row) => row.label.length),
        next.slice(0, end).findLastIndex((row) => row.label.length),
      ];
      if (bottom >= 0 && within(1, top, end - 1 - bottom)) parts.push({ label: [], content: [] });
    } else if (
      name &&
      above?.label.length &&
      !goesOn(name) &&
      // "Financial Limits of" above "Coverage"
      !/\b(?:of|and|or|the)$/i.test(textOf(above.label)) &&
      // Where each line has a label and a text, each is a row.
      (topicOf(name) ||
        // "ii. Co-payment" below "i. Sub-limit"
        /^\(?(?:[ivx]{1,4}|[a-h])[.)] ?\p{Lu}/u.test(name) ||
        // "Not for | Teeth" above "Retired? | You stay insured."
        ((!isOpen(textOf(above.label)) || !!topicOf(textOf(above.label))) &&
          !ofSheet.test(`${textOf(above.label)} ${name}`) &&
          (isNew || !hasGaps || (!!content && /^\p{Lu}/u.test(name)))))
    )
      parts.push({ label: [], content: [] });
    if (!parts.length) parts.push({ label: [], content: [] });
    const part = parts.at(-1)!;
    part.label.push(...label);
    if (content) part.content.push(content);
    isNew = hasGap;
  }
  return parts;
}

/** "ICU", "Baby" and "Co-payment" head no list, and what stands beside them says nothing without them. */
const isOfRow = (label: string) => {
  const topic = topicOf(label);
  return topic ? topic === "limits" && (BENEFIT.test(label) || shared.test(label)) : !/^[•*]/.test(label);
};

/** A heading, and the text beside it; a name that heads nothing stays in its row. */
const inLines = ({ label, content }: Part): Line[] => {
  const heading = { text: textOf(label), from: label[0]?.from ?? 0, to: label[0]?.to ?? 0 };
  if (heading.text && isOfRow(heading.text)) {
    const name = { ...heading, text: heading.text.replace(/ ?\([^)]{25,}\)/, "") };
    const rows = unbroken(content);
    const isShort =
      rows.length < 4 &&
      !topicOf(textOf(rows[0]?.cells ?? [])) &&
      rows.every(({ cells }) => cells.length === 1 && !begins.test(textOf(cells)));
    if (rows.length === 1 || (rows.length && isShort))
      return [
        ...inLines({ label: [], content: [] }),
        ...rows.map((row) => ({ ...row, cells: [name, ...row.cells] })),
      ];
  }
  return [{ cells: [heading], hasGap: true, isHeading: true }, ...content];
};

const chosen = /\byour (?:plan|variant|option|cover|choice)\b|\S \(?(?:chosen|selected|opted)\b/i;

/** "Plan B" and "is Gold" as "b" and "gold" */
const planIn = (text: string) =>
  text
    .toLowerCase()
    .replace(/^\W*(?:(?:is|plan|option|variant)\b\W*)+|(?:\W+(?:selected|chosen|opted|taken))?\W*$/g, "")
    .trim();

/** Above the names of benefits, the heads of a table may begin with nothing. */
function withCorner(cells: Cell[], below: readonly Cell[] = []): Cell[] {
  const [name] = below;
  const isOpen = cells.length > 1 && below.length === cells.length + 1 && cells[0]!.from > name!.to;
  // "Father: Om Prakash, 71 | Mother: Kamla, 67"
  const areHeads = cells.every(
    ({ text }) =>
      !/\d{2}|^(?:not applicable|nil|none|[–-])$|^(?:[ivx]+|[a-z])[.)] /i.test(text) ||
      /^(?:father|mother|self|wife|husband|son|daughter)\b/i.test(text) ||
      ofBefore.test(text) ||
      ofNow.test(text),
  );
  return isOpen && areHeads ? [{ ...name!, text: "Benefit" }, ...cells] : cells;
}

/** Of what an endorsement or a renewal changes, the new counts. */
const ofBefore =
  /^\W*(?:(?:read )?earlier|old|before|existing|previous|last year|expiring|was|(?:until|till|up ?to) (?:now|\d{1,2})|so far)\b/i;
const ofNow =
  /^\W*(?:new|revised|after(?!.*\b(?:hospital|admission|discharge|stay|treatment|surgery|birth))|now|current|this year|renewed|changed to|from (?:now|\d{1,2}(?: [a-z]{3,9}|[./-]\d+))|in future)\b/i;

/** Until then the old terms hold, and only what it costs is of the new. */
const ofOffer =
  /\b(?:offer\w*|proposed|(?:on|at|after|from|your|for|next) renewal|renewal(?: (?:terms|year|premium))?$|next year)\b/i;
const ofPrice = /\bpremium|\b(?:[cis]?gst|tax(?:es)?|total|discount|loading|price|payable|to pay)\b/i;

/** A table that compares plans or sums keeps the column of this policy alone. */
export function withOwnPlan(lines: readonly Line[]): Line[] {
  const named = lines.flatMap(({ cells }) => {
    const plans = cells.flatMap(({ text }, at) => {
      const [, behind] =
        /\b(?:plan|variant|option)(?: (?:name|type|opted|chosen|selected))?\b ?[:–-]? ?(.*)$/i.exec(text) ??
        [];
      const [name] = /^[\w ]+/.exec(behind || (behind === "" ? (cells[at + 1]?.text ?? "") : "")) ?? [];
      return name ? planIn(name) : [];
    });
    // "Plan A | Plan B" are to be chosen from.
    return plans.length === 1 ? plans : [];
  });
  const isNamed = ({ text }: Cell) => named.includes(planIn(text));
  const isPart = ({ text }: Cell) => named.some((name) => name.endsWith(` ${planIn(text)}`));
  const sum = sumInsuredIn(lines);
  let heads: readonly Cell[] = [];
  let own: Cell | undefined;
  let offered: Cell | undefined;
  return lines.map((line, at) => {
    const cells = withCorner(line.cells, lines[at + 1]?.cells);
    // "Sum insured | 2,00,000 | 3,00,000"
    const sums = /^(?:sum insured|s\.?i\b)/i.test(cells[0]!.text)
      ? cells
          .slice(1)
          .flatMap(({ text }) => amountsIn(text).filter((one) => one >= 25_000 && one % 1000 === 0)[0] ?? [])
      : [];
    const isOfSums = !own && sums.length > 1 && new Set(sums).size === cells.length - 1;
    const isChange = (cell: Cell, before?: Cell) =>
      !!before && ofNow.test(cell.text) && ofBefore.test(before.text);
    const isHead =
      cells.length > 2 &&
      (isOfSums ||
        cells.some((cell, at) => isChange(cell, cells[at - 1]) || (at > 1 && ofOffer.test(cell.text))) ||
        (!cells.some(({ text }) => /\d\d/.test(text)) && HEAD.test(cells[0]!.text)));
    const isRow =
      cells.length > 1 &&
      // "Waiting | Never covered | Claims" begins lists beside each other, "OPD | Not covered | Not covered" none.
      !isValue.test(cells[0]!.text) &&
      cells.filter(({ text }) => !isValue.test(text) && topicOf(text)).length < 2 &&
      // "Policy no. 4411 | Insured: Abdul Rahim | Period 03.09.2026 - 02.09.2027"
      !cells
        .slice(1)
        .some(({ text }) => /^[a-z][a-z ]+(?:: ?\S| \d{1,2}[./-]\d{1,2}[./-]\d{4})/i.test(text)) &&
      cells.every(
        (cell) =>
          distance(cell, nearest(cell, heads.length ? heads : cells)) <
          (cells.length === heads.length ? 20 : 12),
      );
    if (isHead) {
      // "Plan details" names no plan of its table.
      const isOfPlans = !cells.some(({ text }) =>
        /limit|wait|share|pay|remark|detail|amount|period|status/i.test(text),
      );
      heads = cells;
      const plans = cells.slice(1);
      offered = plans.find(
        (cell, at) =>
          at > 0 &&
          ofOffer.test(cell.text) &&
          [ofBefore, ofNow].some((words) => words.test(plans[at - 1]!.text)),
      );
      own =
        (offered && plans[plans.indexOf(offered) - 1]) ??
        plans.find((cell, at) => isChange(cell, plans[at - 1])) ??
        plans.find(
          (cell) =>
            chosen.test(cell.text) ||
            (isOfSums && rupees(amountsIn(cell.text)[0]!) === sum) ||
            (isOfPlans && isNamed(cell)),
        ) ??
        (isOfPlans && !isOfSums ? plans.find(isPart) : undefined);
    } else if (!isRow) own = undefined;
    if (!own) return { ...line, cells };
    if (cells === heads)
      return { ...line, cells: [cells[0]!, isOfSums ? own : { ...own, text: "Your plan" }] };
    // Where no cell is empty, their order is surer than their places.
    const headOf = (cell: Cell, at: number) =>
      cells.length === heads.length ? heads[at] : nearest(cell, heads);
    const column = offered && ofPrice.test(cells[0]!.text) ? offered : own;
    const isOwn = (cell: Cell, at: number) => headOf(cell, at) === column;
    // "1 Apr 2026 - 31 Mar 2027 | No change"
    const isSame = cells.some(
      (cell, at) =>
        at && isOwn(cell, at) && /^(?:no change|unchanged|(?:the )?same|as before)\W*$/i.test(cell.text),
    );
    return { ...line, cells: cells.filter((cell, at) => !at || isOwn(cell, at) !== isSame) };
  });
}

export function inReadingOrder(printed: readonly Line[]): Line[] {
  const lines = withWholeNames(withRoles(withoutNeighbours(withoutCards(withSides(printed)))));
  const read: Line[] = [];
  for (let at = 0; at < lines.length; ) {
    const sheet = sheetFrom(lines, at);
    read.push(...(sheet?.read ?? [lines[at]!]));
    at += sheet?.length ?? 1;
  }
  return unbroken(read);
}
