import { distance, nearest } from "../labReports/table";
import { HEAD, topicOf } from "./headings";
import { type Cell, goesOn, isOpen, type Line, within } from "./lines";

const giving = /^(?:yes|covered|included|payable)$/i;
const refusing = /^(?:no|not (?:covered|included|payable)|excluded)$/i;

/** "Benefit | Covered | Not covered": a tick below the last one is a cross. */
function withCrosses(lines: readonly Line[]): Line[] {
  let heads: readonly Cell[] = [];
  return lines.map((line) => {
    const { cells } = line;
    const isHead =
      // "Covered | Limit | Not covered" heads two lists.
      (cells.length < 3 || !giving.test(cells[0]!.text)) &&
      cells.some(({ text }) => giving.test(text)) &&
      cells.some(({ text }) => refusing.test(text)) &&
      cells.every(
        ({ text }) =>
          [giving, refusing, HEAD, /^(?:remarks?|limits?|details?|amount|conditions?|comments?)$/i].some(
            (head) => head.test(text),
          ) || text.length < 3,
      );
    if (isHead) heads = cells;
    // A mark that was not read leaves the name alone.
    else if (
      !cells.some(({ text }) => /^[✓✔]$/.test(text)) &&
      (HEAD.test(cells[0]!.text) || topicOf(cells[0]!.text))
    )
      heads = [];
    if (isHead) {
      const [first, ...others] = cells.filter(({ text }) => !refusing.test(text));
      return { ...line, cells: [{ ...first!, text: "Benefit" }, ...others] };
    }
    return {
      ...line,
      cells: cells.map((cell) =>
        heads.length && /^[✓✔]$/.test(cell.text) && refusing.test(nearest(cell, heads).text)
          ? { ...cell, text: "✗" }
          : cell,
      ),
    };
  });
}

const besideHead =
  /^(?:(?:covered )?(?:members?|persons?)|names?|benefits?|covers?|coverages?|features?|waiting periods?|exclusions?)$/i;

/** "Members | Age | Benefit | Limit" heads two tables beside each other. */
function withoutNeighbours(lines: readonly Line[]): Line[] {
  const read: Line[] = [];
  for (let at = 0; at < lines.length; at++) {
    const { cells } = lines[at]!;
    const second = cells.find(({ text }, column) => column > 1 && besideHead.test(text));
    const edge = (second?.from ?? 0) - 4;
    const isLeft = ({ from }: Cell) => from < edge;
    const end = lines.findIndex(
      (line, below) => below > at && line.cells.some((cell) => isLeft(cell) && cell.to > edge + 4),
    );
    const rows = second ? lines.slice(at, end < 0 ? undefined : end) : [];
    const names = rows.slice(1).flatMap((row) => row.cells.find((cell) => !isLeft(cell)) ?? []);
    const isTable =
      names.length > 1 &&
      names.every(({ text, from }) => within(4, from, second!.from) && !/^\W*\d/.test(text));
    if (!isTable || !besideHead.test(cells[0]!.text)) {
      read.push(lines[at]!);
      continue;
    }
    for (const side of [isLeft, (cell: Cell) => !isLeft(cell)])
      read.push(
        ...rows.map((row) => ({ ...row, cells: row.cells.filter(side) })).filter((row) => row.cells.length),
      );
    at += rows.length - 1;
  }
  return read;
}

/** A list beside a table of facts has its heading in one of their rows. */
function withoutAsides(lines: readonly Line[]): Line[] {
  const isListHead = ({ text }: Cell) => /^(?:coverageDetails|exclusions)$/.test(topicOf(text) ?? "");
  const at = lines.findIndex(({ cells }, row) => {
    const head = cells.slice(1).find(isListHead);
    const below = lines.slice(row + 1, row + 4).map((line) => line.cells.at(-1)!);
    return (
      head === cells.at(-1) &&
      !cells.slice(0, -1).some((cell) => isListHead(cell) || HEAD.test(cell.text)) &&
      below.length === 3 &&
      below.every(
        ({ text, from }) =>
          from >= head!.from && /^[A-Z][a-z]{3}/.test(text) && !/\d|covered|payable/i.test(text),
      )
    );
  });
  if (at < 0) return [...lines];
  const { from } = lines[at]!.cells.at(-1)!;
  const length = lines.slice(at).findIndex(({ cells }) => !cells.some((cell) => cell.from >= from));
  const end = length < 0 ? lines.length : at + length;
  const side = (isRight: boolean) =>
    lines.slice(at, end).flatMap((line) => {
      const cells = line.cells.filter((cell) => cell.from >= from === isRight);
      return cells.length ? { ...line, cells } : [];
    });
  return [...lines.slice(0, at), ...side(false), ...side(true), ...withoutAsides(lines.slice(end))];
}

/** Whether each cell of a line names what stands below it, with gaps around both. */
function isCard(lines: readonly Line[], at: number) {
  const [names, values] = [lines[at], lines[at + 1]];
  return (
    !!names &&
    !!values?.hasGap &&
    !names.hasGap &&
    (!at || lines[at - 1]!.hasGap) &&
    names.cells.length === values.cells.length &&
    names.cells.every(
      ({ text, from }, cell) =>
        within(3, from, values.cells[cell]!.from) &&
        text.length < 40 &&
        !/\d/.test(text) &&
        !isOpen(text) &&
        !goesOn(values.cells[cell]!.text) &&
        !/^(?:coverageDetails|exclusions)$/.test(topicOf(text) ?? ""),
    )
  );
}

/** "Room | Ambulance" above "Private | ₹5,000 a year" are two rows; a single one only where several follow each other. */
function withoutCards(lines: readonly Line[]): Line[] {
  const cards = lines.map((_, at) => isCard(lines, at));
  const isSure = (at: number) =>
    lines[at]!.cells.length > 2 ||
    [-4, -2, 0].some((from) => [0, 2, 4].every((next) => cards[at + from + next]));
  return lines.flatMap((line, at) => {
    if (cards[at] && isSure(at))
      return line.cells.map(
        (cell, column): Line => ({
          cells: [cell, lines[at + 1]!.cells[column]!],
          hasGap: true,
        }),
      );
    return cards[at - 1] && isSure(at - 1) ? [] : line;
  });
}

const chosen = /\byour (?:plan|variant|option|cover|choice)\b|\b(?:chosen|selected|opted)\b/i;

/** "Section | Benefit | Limit": what stands once beside several rows belongs to each of them. */
function withoutSpans(lines: readonly Line[]): Line[] {
  const read: Line[] = [];
  for (let at = 0; at < lines.length; at++) {
    const { cells: heads } = lines[at]!;
    const isHead = heads.length > 2 && heads.every(({ text }) => text.length < 30 && !/\d/.test(text));
    const isUnder = (cell: Cell | undefined, column: number) =>
      !!cell && within(3, cell.from, heads[column]?.from ?? -9);
    const end = lines.findIndex(
      ({ cells }, below) =>
        below > at &&
        !(isUnder(cells[0], 1) || (isUnder(cells[0], 0) && (!cells[1] || isUnder(cells[1], 1)))),
    );
    const rows = isHead ? lines.slice(at + 1, end < 0 ? undefined : end) : [];
    const isSpanned =
      rows.length > 2 &&
      rows.some(({ cells }) => isUnder(cells[0], 1)) &&
      rows.some(({ cells }) => isUnder(cells[0], 0));
    if (!isSpanned) {
      read.push(lines[at]!);
      continue;
    }
    read.push({ ...lines[at]!, cells: heads.slice(1) });
    // A name can stand beside the first of its rows, or beside their middle.
    const isMiddle = isUnder(rows[0]!.cells[0], 1);
    let from = 0;
    while (from < rows.length) {
      const named = rows.findIndex(({ cells }, row) => row >= from && isUnder(cells[0], 0));
      const next = rows.findIndex(({ cells }, row) => row > named && isUnder(cells[0], 0));
      const to = named < 0 ? rows.length : isMiddle ? 2 * named - from + 1 : next < 0 ? rows.length : next;
      const name = rows[named]?.cells[0];
      const topic = topicOf(name?.text ?? "");
      if (topic) read.push({ cells: [name!], hasGap: false, isHeading: true });
      // What follows is in the table's own list again.
      else if (read.some(({ isHeading }) => isHeading)) read.push({ ...lines[at]!, cells: heads.slice(1) });
      for (const { cells, ...row } of rows.slice(from, Math.max(to, from + 1))) {
        const [first, ...others] = cells.filter((cell) => cell !== name);
        if (!first) continue;
        const text = topic || !name ? first.text : `${name.text}, ${first.text}`;
        read.push({ ...row, cells: [{ ...first, text }, ...others] });
      }
      from = Math.max(to, from + 1);
    }
    at += rows.length;
  }
  return read;
}

/** A table that compares plans, or what was with what is now, keeps the column of this policy alone. */
export function withOwnPlan(lines: readonly Line[]): Line[] {
  const named = lines.flatMap(({ cells }) =>
    cells.flatMap(({ text }, at) => {
      const [, behind] =
        /\b(?:plan|variant|option)(?: (?:name|type|opted|chosen|selected))?\b ?[:–-]? ?(.*)$/i.exec(text) ??
        [];
      const [name] = /^[\w ]+/.exec(behind || (behind === "" ? (cells[at + 1]?.text ?? "") : "")) ?? [];
      return name?.toLowerCase().trim() ?? [];
    }),
  );
  let heads: readonly Cell[] = [];
  let own: Cell | undefined;
  return lines.map((line) => {
    const { cells } = line;
    const isHead =
      cells.length > 2 && !cells.some(({ text }) => /\d/.test(text)) && HEAD.test(cells[0]!.text);
    const isRow =
      cells.length > 1 &&
      cells.every((cell) => distance(cell, nearest(cell, heads.length ? heads : cells)) < 12);
    if (isHead) {
      // "Plan details" names no plan of its table.
      const isOfPlans = !cells.some(({ text }) =>
        /limit|wait|share|pay|remark|detail|amount|period|status/i.test(text),
      );
      const isChange = cells.some(({ text }) => /^(?:before|old|existing|earlier)\b/i.test(text));
      heads = cells;
      own = cells
        .slice(1)
        .find(
          ({ text }) =>
            chosen.test(text) ||
            (isChange && /^(?:after|revised|new)\b/i.test(text)) ||
            (isOfPlans && named.includes(text.toLowerCase())),
        );
    } else if (!isRow) own = undefined;
    if (!own) return line;
    if (cells === heads) return { ...line, cells: [cells[0]!, { ...own, text: "Your plan" }] };
    return { ...line, cells: cells.filter((cell, at) => !at || nearest(cell, heads) === own) };
  });
}

/** Tables in which each row tells all that it says. */
export const withWholeRows = (lines: readonly Line[]) =>
  withCrosses(withoutCards(withoutSpans(withoutNeighbours(withoutAsides(lines)))));
