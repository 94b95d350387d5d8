/*
 * Turns tables that part what is covered from what is not into lines that say so in words.
 * withSides first settles percentages and legend signs over the whole document, then walks it from
 * the top. At each line four readers are tried in turn, and the first that knows the line as a
 * head gives back a Part: the rewritten lines and how many printed ones they replace. A line no
 * reader claims passes through as it is. Cells are matched to heads by their position on the page,
 * since a row can leave columns empty.
 */
import { type Cell, distance, nearest } from "../labReports/table";
import { BENEFIT, HEAD, RARELY_COVERED, topicOf } from "./headings";
import { inEnglish } from "./hindi";
import type { Line } from "./lines";
import { isShareHead, isValue } from "./rows";
import { isOpen } from "./wraps";

/** Columns that part what is covered from what is not: "Yes | No | Later" above three lists, or above marks. */

const answers: readonly (readonly [words: RegExp, told: string])[] = [
  [
    /^(?:yes|always|ok(?:ay)?|in|full(?:y)?|(?:we )?pa(?:y|id)(?: for)?|free|haa?n|taken|opted)(?:(?:[,!.:–]|-(?!\w)).{0,20})?$/i,
    "Covered",
  ],
  [
    /^(?:also|already|fully|now|still|all|everything|things|(?:illness|disease|treatment|expense)e?s) (?:covered|paid|included)$/i,
    "Covered",
  ],
  [/^(?:(?:no|without|nil) wait\w*(?: (?:periods?|times?))?|now|at once)$/i, "Covered"],
  [/^(?:from )?(?:day (?:one|1)|(?:the )?(?:first|1st) day)$/i, "Covered"],
  [/^(?:on us|our (?:part|share)|we (?:take care of|look after)|(?:the )?good news)$/i, "Covered"],
  [
    /^(?:things )?(?:(?:we )?(?:leave|left) to you|up to you|on you|your part|(?:the )?bad news)$/i,
    "Not covered",
  ],
  [/^(?:[✓✔√]|👍)$/u, "Covered"],
  // "Out-patient care" is somewhere else.
  [/^(?:no|never|out|unpaid|nothing|nahi?n?)(?:(?:[,!.:–]|-(?!\w)).{0,20})?$/i, "Not covered"],
  [/^(?:[✗✘×x]|👎)$/iu, "Not covered"],
];

/** What a head says of all that stands below it: "Yes", "No, sorry", "GREEN: WE PAY" */
function toldBy({ text }: Pick<Cell, "text">) {
  const own = text.replace(/^\W*(?:green|red|yellow|orange)\b(?: (?:list|box))?\W*(?=\w)/i, "");
  const said = inEnglish(own).trim();
  const [, time] =
    /^(?:yes\W+)?(?:after )?((?:\d+|one|two|three|four) (?:days?|months?|years?))$/i.exec(said) ?? [];
  // Has to come before the test for conditions below, which also knows "after": "Yes, after 2
  // years" and a bare "2 years" both become "After 2 years".
  if (time) return `After ${time}`;
  // "Yes, with an extra"
  if (/\b(?:after|only|if|but|except|partly|in part|some|half|later|with)\b/i.test(said)) return own;
  // The conditions are tested first because "Yes, with an extra" also fits the first pattern here,
  // a yes with a comma and at most 20 characters more, and would pass as "Covered". A head that
  // fits no pattern keeps its own words, less the colour.
  return answers.find(([words]) => words.test(said))?.[1] ?? own;
}

/** Of which list each column is, where at least two say the opposite. */
function topicsOf(heads: readonly Cell[]) {
  // Keeps one entry for each head, undefined where nothing is told, so that an index here is also
  // the number of the column.
  const topics = heads.map((head) =>
    // "Yes / No"
    head.text.length > 45 || /\byes\b.*\bno\b/i.test(head.text) ? undefined : topicOf(toldBy(head)),
  );
  const known = new Set(topics.filter(Boolean));
  // Two different topics are not enough: covered beside limits is an ordinary table, unless
  // exclusions stand there too.
  return known.size > 1 && (known.has("exclusions") || (known.has("coverageDetails") && !known.has("limits")))
    ? topics
    : undefined;
}

/** What a table says of a thing, and no entry of a list */
const isSaid = ({ text }: Cell) =>
  isValue.test(text) || !/\p{L}{3}/u.test(text) || /^(?:₹|rs\b|inr\b|up ?to\b|\d+(?![.)\d]))/i.test(text);

/** "Disease | Wait" above "Piles | 1 year" begins a table. */
const isTable = (rows: readonly Line[], at: number) => {
  const areSaid = (line?: Line) =>
    !!line &&
    line.cells.length > 1 &&
    line.cells.slice(1).every((cell) => isSaid(cell) && cell.text.length < 25);
  // With "Piles | 1 year" as the next row, its second cell is a value, and "Disease | Wait" has as
  // many cells, so a table begins here.
  return (
    at > 0 &&
    areSaid(rows[at + 1]) &&
    (areSaid(rows[at]) || rows[at]!.cells.length === rows[at + 1]!.cells.length)
  );
};

/**
 * `read` replaces `length` printed lines, the head included. The two often differ, but `length`
 * has to be at least 1, or the loop in withSides would stand still.
 */
interface Part {
  read: Line[];
  length: number;
}

/** Lists below such heads follow each other, each with its own. */
function listsFrom(lines: readonly Line[], at: number): Part | undefined {
  // Entries are sorted by column and put out one column after the other. Two heads above three
  // full rows give nine lines, made of two heads, six entries and a closing empty head, while
  // `length` is 4.
  const heads = lines[at]!.cells;
  const topics = topicsOf(heads);
  const above = lines[at - 1];
  // "First day not paid | 1 day | 1 day" and "What do I pay? | Nothing" are rows.
  const isRow =
    (heads[0]!.text.endsWith("?") && !heads.every(({ text }) => text.endsWith("?"))) ||
    new Set(heads.map(({ text }) => text)).size < heads.length ||
    (above && !above.hasGap && above.cells.length === heads.length && above.cells.slice(1).every(isSaid));
  // "Medicines after discharge | 60 days | Nothing"
  const isNamed = [HEAD, BENEFIT, RARELY_COVERED].some((words) => words.test(heads[0]!.text));
  if (!topics || isRow || (isNamed && !topics[0])) return;
  const rows = lines.slice(at + 1);
  // Only rows with a cell for each head can show where the columns begin; with none among the
  // first three, the heads' own positions serve.
  const whole = rows.slice(0, 3).filter(({ cells }) => cells.length === heads.length);
  // Heads can stand above the middle of their lists.
  const starts = heads.map(({ from }, column) =>
    whole.length ? Math.min(...whole.map(({ cells }) => cells[column]!.from)) : from,
  );
  // A cell may begin up to 3 to the left of its column. With columns at 0 and 40, a cell from 38
  // belongs to the second and one from 36 to the first. What lies left of all columns gives -1.
  const columnOf = ({ from }: Cell) => starts.findLastIndex((start) => start <= from + 3);
  const hasGaps = whole.slice(0, 2).some(({ hasGap }) => hasGap);
  // The lists end at the first row that breaks the columns: a cell outside them or reaching into
  // the next, two cells in one column, the start of a table, or a lone cell in the first column
  // that names a topic or follows a gap the lists did not have before. With no such row,
  // everything to the end belongs to them.
  const end = rows.findIndex(({ cells }, row) => {
    const isAlone = cells.length === 1 && !columnOf(cells[0]!);
    return (
      cells.some((cell) => columnOf(cell) < 0 || cell.to > (starts[columnOf(cell) + 1] ?? 999)) ||
      new Set(cells.map(columnOf)).size < cells.length ||
      isTable(rows, row) ||
      (isAlone && row > 0 && !hasGaps && rows[row - 1]!.hasGap) ||
      (isAlone && !!topicOf(cells[0]!.text))
    );
  });
  const own = end < 0 ? rows : rows.slice(0, end);
  const headOf = (cell: Cell, text = toldBy(cell)): Line => ({
    cells: [{ ...cell, text }],
    hasGap: false,
    isHeading: true,
    isAnswer: !!text,
  });
  // "Yes, after 2 years | Only with an extra" begins other lists below them.
  const areHeads = ({ cells }: Line) => cells.length === heads.length && !!topicOf(toldBy(cells[0]!));
  const lists = heads.map((_, column) =>
    own.flatMap((line) => {
      // Holds one cell at most, because a row with two in the same column has already ended the
      // lists. So `cells[0]` below loses nothing.
      const cells = line.cells.filter((cell) => columnOf(cell) === column);
      return !cells.length ? [] : areHeads(line) ? headOf(cells[0]!) : { ...line, cells };
    }),
  );
  // More than half of the entries must be words: two of four are too few. An empty column fails as
  // well, and one failing column refuses the whole part.
  const isList = (list: readonly Line[]) =>
    list.filter(({ cells }) => !isSaid(cells[0]!)).length * 2 > list.length;
  if (!lists.every(isList)) return;
  const read = heads.flatMap((head, column) => [headOf(head), ...lists[column]!]);
  // The empty head, with `isAnswer` false, parts the last list from whatever line follows.
  return { read: [...read, headOf(heads[0]!, "")], length: own.length + 1 };
}

const CHOICE =
  /^(?:taken|opted|chosen|selected|bought|included|covered|in (?:your|this|the) (?:plan|policy)|yes ?\/ ?no)\??$/i;

/** Below "Taken" */
const isNo = /^[✗–-]$/;

/**
 * Letters count too, as "v" and "y" can stand for a tick. The other marks of isMark only show a
 * place, so they give way where ticks are used.
 */
const isTick = ({ text }: Cell) => /^[✓✔√vy]$/i.test(text);
const isMark = (cell: Cell) => isTick(cell) || /^[✗✘×x•●▪*o]$/i.test(cell.text);

/** A mark below "Yes" or "No" says what its head says: "Spectacles | | x" */
function marksFrom(lines: readonly Line[], at: number): Part | undefined {
  const heads = lines[at]!.cells;
  const topics = topicsOf(heads);
  if (!topics?.includes("exclusions")) return;
  const sides = heads.filter(
    (head, column) => topics[column] && /\p{L}{2}/u.test(head.text) && (column || !HEAD.test(heads[0]!.text)),
  );
  const marksOf = ({ cells }: Line) =>
    cells.slice(1).filter((cell) => isMark(cell) && sides.includes(nearest(cell, heads)));
  const rows = lines.slice(at + 1);
  const end = rows.findIndex((line) => !marksOf(line).length);
  const own = end < 0 ? rows : rows.slice(0, end);
  if (own.length < 2 || sides.length < 2) return;
  // One tick anywhere in the run changes how each row is read: then only ticks choose a column,
  // and a cross no longer does.
  const hasTicks = own.some((line) => marksOf(line).some(isTick));
  const read = own.map((line) => {
    const marks = marksOf(line);
    const ticks = hasTicks ? marks.filter(isTick) : marks;
    const [mark = marks[0]!] = ticks;
    const told = toldBy(nearest(mark, sides));
    // In a run with ticks, a lone cross below "Yes" means "Not covered". Two ticks in a row, or a
    // lone cross below "No", stay undecided and become "…". Without ticks, "Spectacles | | x"
    // takes the word of the "No" above its x.
    const isCrossed = !ticks.length && marks.length === 1 && topicOf(told) === "coverageDetails";
    const text = ticks.length === 1 ? told : isCrossed ? "Not covered" : "…";
    return {
      ...line,
      cells: line.cells.flatMap((cell) =>
        cell === mark ? { ...cell, text } : marks.includes(cell) ? [] : cell,
      ),
    };
  });
  // The heads are counted but not put out, since their words now stand in the rows.
  return { read, length: own.length + 1 };
}

/** Below "Taken", a dash says no, and nothing at all was perhaps not read. */
function choicesFrom(lines: readonly Line[], at: number): Part | undefined {
  const heads = lines[at]!.cells;
  const [head, ...others] = heads.slice(1).filter(({ text }) => CHOICE.test(text));
  // "Day care | Covered" is a row.
  if (!head || others.length || (BENEFIT.test(heads[0]!.text) && !HEAD.test(heads[0]!.text))) return;
  const answerOf = ({ cells }: Line) =>
    cells.slice(1).find((cell) => nearest(cell, heads) === head && (isMark(cell) || isNo.test(cell.text)));
  const rows = lines.slice(at + 1);
  const end = rows.findIndex((line) => !answerOf(line));
  const own = end < 0 ? rows : rows.slice(0, end);
  // Without a single no there is nothing to rewrite, and the lines are left to the next reader.
  if (!own.some((line) => isNo.test(answerOf(line)!.text))) return;
  const read = own.map((line) => {
    const answer = answerOf(line)!;
    if (!isNo.test(answer.text)) return line;
    // What it would cost is of no use.
    const cells = line.cells.filter((cell) => cell.from <= answer.from || /\p{L}{3}/u.test(cell.text));
    return {
      ...line,
      cells: cells.map((cell) => (cell === answer ? { ...cell, text: "Not covered" } : cell)),
    };
  });
  return { read: [lines[at]!, ...read], length: own.length + 1 };
}

/**
 * Known meanings become the two signs that marksFrom and choicesFrom can read; anything else stays
 * in words.
 */
const signFor = (told: string) => {
  const topic = topicOf(told);
  return topic === "coverageDetails" ? "✓" : topic === "exclusions" ? "✗" : told;
};

const signs = /(?<![^\s(,;])([^\s(,;=]{1,2}) ?= ?([a-z][a-z ]*[a-z])/gi;

/** "● = paid, ○ = not paid" tells what such signs say in the rows below. */
function withLegend(lines: readonly Line[]): readonly Line[] {
  const legendOf = ({ cells }: Line) =>
    cells.flatMap(({ text }) =>
      [...text.matchAll(signs)].map(([, sign = "", text = ""]) => [sign, signFor(toldBy({ text }))] as const),
    );
  // A legend needs two different meanings, one of them a no, so that a stray "x = something" is
  // not taken for one.
  const at = lines.findIndex(
    (line) =>
      new Set(legendOf(line).map(([, told]) => told)).size > 1 &&
      legendOf(line).some(([, told]) => told === "✗"),
  );
  if (at < 0) return lines;
  const told = new Map(legendOf(lines[at]!));
  // Signs are replaced in all other lines, above the legend too, but not in the first cell, which
  // is a name. The legend's own line loses its explanations, and vanishes if nothing else was on
  // it.
  return lines.flatMap((line, row) => {
    const cells = line.cells.map((cell, column) =>
      row === at
        ? { ...cell, text: cell.text.replace(signs, "").replace(/[\s(,;)]+$/, "") }
        : { ...cell, text: (column && told.get(cell.text)) || cell.text },
    );
    const own = cells.filter(({ text }) => text);
    return own.length ? { ...line, cells: own } : [];
  });
}

/** Below "Who pays", "We" and "You" tell what is covered. */
function payersFrom(lines: readonly Line[], at: number): Part | undefined {
  const heads = lines[at]!.cells;
  const head = heads.slice(1).find(({ text }) => /^(?:who pays|paid by|payable by|borne by)\??$/i.test(text));
  if (!head) return;
  const toldOf = (cell: Cell) => {
    if (nearest(cell, heads) !== head) return;
    if (/^(?:we|us|(?:the )?(?:insurer|company|policy|plan|insurance))$/i.test(cell.text)) return "Covered";
    return /^(?:you|yourself|(?:the )?(?:patient|member|insured|employee|family))$/i.test(cell.text)
      ? "Not covered"
      : undefined;
  };
  const rows = lines.slice(at + 1);
  // The run ends at the first row where neither side is named as payer below this head.
  const end = rows.findIndex(({ cells }) => !cells.slice(1).some(toldOf));
  const own = end < 0 ? rows : rows.slice(0, end);
  if (!own.length) return;
  const read = own.map((line) => ({
    ...line,
    cells: line.cells.map((cell, column) => ({ ...cell, text: (column && toldOf(cell)) || cell.text })),
  }));
  return { read, length: own.length + 1 };
}

/** "100" below "% of sum insured" is the whole sum, and no hundred rupees. */
function withShares(printed: readonly Line[]): Line[] {
  // The lists of cells are copied because heads are moved and figures replaced in them below; the
  // caller's lines stay as they were.
  const lines = printed.map((line) => ({ ...line, cells: [...line.cells] }));
  for (const [at, { cells }] of lines.entries())
    for (const head of cells.filter(isShareHead)) {
      // The head is added again because a head broken over two lines has by then been taken out of
      // `cells`.
      const isOwn = (cell: Cell) => nearest(cell, [head, ...cells]) === head && distance(cell, head) < 12;
      // "Benefit as % of" above "capital sum insured"
      const next = lines[at + 1]?.cells ?? [];
      const more = isOpen(head.text) && next.length > 1 ? nearest(head, next) : undefined;
      const whole = more ? `${head.text} ${more.text}` : head.text;
      if (more) {
        // The joined head moves to the lower line, next to its figures. If that empties the upper
        // line, the last filter drops it.
        next[next.indexOf(more)] = { ...more, text: whole };
        cells.splice(cells.indexOf(head), 1);
      }
      const unit = /\b(?:sum|s\.?i|csi)\b/i.test(whole) ? "% of the sum insured" : "%";
      // Up to three rows in a row may lack a share; the fourth ends the column. A share found
      // starts the count anew.
      for (let row = at + 1, missed = 0; row < lines.length && missed < 4; row++) {
        const own = lines[row]!.cells.findIndex(
          (cell, column) =>
            column &&
            /^(?:up ?to |max(?:imum|\.)? )?\d{1,3}(?:\.\d+)? ?%?(?: (?:each|per|an?|every)\b.*)?$/i.test(
              cell.text,
            ) &&
            isOwn(cell),
        );
        missed = own < 0 ? missed + 1 : 0;
        const cell = lines[row]!.cells[own];
        // "up to 2 % per day" becomes "up to 2% of the sum insured per day": the unit goes behind
        // the last digit and swallows a printed "%". In "2.5" the point keeps it from following
        // the 2.
        if (cell)
          lines[row]!.cells[own] = { ...cell, text: cell.text.replace(/(?<=\d)(?![\d.])(?: ?%)?/, unit) };
      }
    }
  return lines.filter(({ cells }) => cells.length);
}

export function withSides(printed: readonly Line[]): Line[] {
  // The legend has to be applied before the readers run, as they know only certain marks.
  const lines = withLegend(withShares(printed));
  const read: Line[] = [];
  for (let at = 0; at < lines.length; ) {
    // The order counts: listsFrom and marksFrom accept similar heads, but columns of bare marks
    // fail the test for words in listsFrom and so reach marksFrom.
    const part =
      listsFrom(lines, at) ?? marksFrom(lines, at) ?? choicesFrom(lines, at) ?? payersFrom(lines, at);
    read.push(...(part?.read ?? [lines[at]!]));
    at += part?.length ?? 1;
  }
  return read;
}
