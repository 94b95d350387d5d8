import { GAP, UNREAD } from "../../papers/layout";
import { cellsOf } from "../labReports/table";
import {
  AS_WRITTEN,
  begins,
  beginsColumn,
  eachKnown,
  goesOn,
  isMedicineLine,
  otherName,
  ROW,
  withStrength,
} from "./entries";
import { findMedicines } from "./find";
import { inPlainWords } from "./howOften";

/** A line of its own between two pages: each has its own scale. */
export const NEXT_PAGE = "\f\f";

type Cell = ReturnType<typeof cellsOf>[number];

/** The times of day that a column can stand for. */
const TIMES: readonly (readonly [head: RegExp, when: string])[] = [
  [/^(?:bbf|b\/?f|before breakfast)$/i, "before breakfast"],
  [/^(?:abf|after breakfast|breakfast)$/i, "after breakfast"],
  [/^(?:bl|before lunch)$/i, "before lunch"],
  [/^(?:al|after lunch|lunch)$/i, "after lunch"],
  [/^(?:bd|before dinner)$/i, "before dinner"],
  [/^(?:ad|after dinner|dinner)$/i, "after dinner"],
  [/^(?:m|morn?|morning|am)$/i, "morning"],
  [/^(?:a|aft|noon|afternoon)$/i, "noon"],
  [/^(?:e|eve|evening)$/i, "evening"],
  [/^(?:n|ngt|night|pm|h\.?s\.?|bed ?time|sleep)$/i, "night"],
];

type Holds = "name" | "days" | "nothing" | "before" | "home" | "status" | "phase" | "text";

/** What the other columns hold. Rows are counted and packets are sold: neither tells how to take anything. */
const COLUMNS: readonly (readonly [head: RegExp, holds: Holds])[] = [
  // What was taken before is over, or stands in another column too.
  [
    /\b(?:before (?:admission|hospital|stay)|(?:in (?:the )?)?(?:hospital|ward|icu|ipd)|during (?:the )?stay|given|prior|previous|pre-?admission|(?:at|on) admission|(?:home|old) dose)\b/i,
    "before",
  ],

  [
    /^(?:(?:week|month|day|phase|step)s? ?\d|then$|after(?:wards| that| this)$|[\d…]{1,2}[./-][\d…]{1,2}(?:[./-][\d…]+)?$)/i,
    "phase",
  ],
  [/^(?:status|action|changes?|now|new(?: dose)?|current(?: dose)?)\b.{0,20}$/i, "status"],
  [/\b(?:home|discharge|continued?)\b/i, "home"],
  [
    /^(?:#|s\.? ?[rl]?\.? ?(?:no\.?)?|no\.?|(?:total )?(?:qty\.?|quantity)(?: \w+)?|tot(?:al)?\.?)$/i,
    "nothing",
  ],
  [
    /^(?:(?:s[rl]?|s\.? ?no|#|no)\.? )?(?:℞|rx|(?:names? of )?(?:the )?(?:(?:generic|brand|trade) )?(?:medicines?|medications?|drugs?|brand|item|insulins?|(?:eye )?drops?|tablets?|dawa(?:i(?:yan)?)?|dava|दवा|particulars?|prescription)\b.{0,30})$/i,
    "name",
  ],
  [/^(?:(?:no\.? of |kitne )?(?:days?|din))$/i, "days"],
  [
    /^(?:dos(?:e|age)|strength|times|freq(?:uency)?|route|when|timings?|duration|period|how (?:to take|often|long)|instructions?|remarks?|notes?|relation|food|generic|composition|salt|form|type|schedule|advice|contains|take|at|for|how (?:much|many)|units?|kab|kaise|khura[ak]+|[ab]\/?f\W*[ab]?\/?f?|(?:before|after)\W*(?:after )?food)\b.{0,25}$/i,
    "text",
  ],
];

interface Column extends Cell {
  isKnown: boolean;
  holds: Holds;
  /** Of one for a time of day. */
  when?: string;
}

/** "M A N" is three heads, and "1 0 1" below them three cells. */
const apart = ({ text, from }: Cell): Cell[] =>
  [...text.matchAll(/\S+/g)].map(({ 0: word, index }) => ({
    text: word,
    from: from + index,
    to: from + index + word.length,
  }));

/** Cameras take the lines of a table for letters. */
const withoutLines = (text: string) => text.replace(/[\s|[\]]+/g, " ").trim();

/** The column that holds the medicines, by what stands in it. */
function namesIn(columns: readonly Column[], below: readonly string[]) {
  const counts = new Map<Column, number>();
  for (const cell of below.flatMap(cellsOf)) {
    const column = columnOf(cell, columns);
    const isName =
      (isMedicineLine(cell.text) && !goesOn(cell.text)) ||
      findMedicines(cell.text).length > 0 ||
      withStrength.test(cell.text);
    if (isName) counts.set(column, (counts.get(column) ?? 0) + 1);
  }
  // Beside each name may stand what is in it.
  const headed = columns.find((column) => column.holds === "name" && counts.has(column));
  return headed ?? [...counts].sort(([a, one], [b, other]) => other - one || a.from - b.from)[0]?.[0];
}

/** The time of day that a head stands for. */
function timeIn(text: string) {
  const head = inPlainWords(withoutLines(text.replace(/\([^)]*\)|^\s*(?:at|in the)\b/gi, " ")));
  const isHour = /^(?:\d{1,2}(?:[.:]\d\d)? ?[ap]\.?m\.?|\d{1,2}:\d\d(?: ?h(?:ou)?rs?)?)$/i.test(head);
  return isHour ? `at ${head}` : TIMES.find(([words]) => words.test(head))?.[1];
}

/** The columns that a line heads, with the lines `below` it. */
function columnsIn(line: string, below: readonly string[]): Column[] {
  const holdsOf = (text: string) => COLUMNS.find(([words]) => words.test(withoutLines(text)))?.[1];
  const cells = cellsOf(line).flatMap((cell) => {
    const words = apart(cell);
    const isSeveral = words.length > 1 && words.some(({ text }) => timeIn(text));
    return isSeveral && words.every(({ text }) => timeIn(text) ?? holdsOf(text)) ? words : cell;
  });
  const columns = cells.map(({ from, to, text }) => {
    const when = timeIn(text);
    const holds = holdsOf(text);
    return { text, from, to, when, isKnown: !!(when ?? holds), holds: holds ?? "text" };
  });
  const isRow = cells.some(
    ({ text }, at) =>
      !timeIn(text) &&
      holdsOf(text) !== "phase" &&
      ((/\d/.test(text) && goesOn(text)) ||
        (at < 2 &&
          (begins(text) ||
            (findMedicines(text).length > 0 && !holdsOf(text)) ||
            /[a-z]{3}.*\d/i.test(text)))),
  );
  // "Tab. Atorva 40   HS   HS" heads nothing.
  if (isRow || columns.length < 2 || !columns.some(({ isKnown }) => isKnown)) return [];
  // Above the names may stand nothing.
  const [start] = columns;
  const isLeft = below.slice(0, 4).some((other) => (cellsOf(other)[0]?.to ?? start!.from) < start!.from);
  // There or below "No.", where they have a head of their own.
  const isOwn = columns.some(({ holds }) => holds === "name");
  if (isLeft)
    columns.unshift({
      text: "",
      from: 0,
      to: start!.from - 3,
      isKnown: true,
      holds: isOwn ? "nothing" : "name",
      when: undefined,
    });
  // Where all cells tell how to take something, the name stands above the table.
  const isBare = below.slice(0, 1).every((other) => cellsOf(other).every(({ text }) => goesOn(text)));
  const names = isBare ? undefined : namesIn(columns, below);
  // What heads the names cannot always be read.
  if (names && !names.when) names.isKnown = true;
  const known = columns.filter(({ isKnown }) => isKnown).length;
  // Few words can head what is plainly a table of medicines.
  const isTable = columns.length > 2 && below.slice(0, 2).every((other) => cellsOf(other).length > 2);
  if (known < 2 || (known * 2 <= columns.length && !(names && isTable))) return [];
  // What was taken on the days of the stay stands beside what is for home.
  if (columns.some(({ holds }) => holds === "home"))
    for (const column of columns) if (column.holds === "phase") column.holds = "before";
  const headed = columns.find(({ holds }) => holds === "name");
  if (names && names !== headed) {
    // "Morning   Night" or "Given   Continue" may head two lists.
    if (names.when || /before|home/.test(names.holds)) return [];
    if (headed) headed.holds = "text";
    names.holds = "name";
  }
  const first = columns.find(({ holds, when }) => holds !== "nothing" && !when);
  if (first && !names && !headed && !isBare) first.holds = "name";
  return columns;
}

/** The column that a cell stands in, or is nearest to. */
function columnOf(cell: Pick<Cell, "from" | "to">, columns: readonly Column[]) {
  const distance = ({ from, to }: Column) =>
    Math.max(0, from - cell.to, cell.from - to) + Math.abs(from + to - cell.from - cell.to) / 1000;
  return columns.reduce((a, b) => (distance(b) < distance(a) ? b : a));
}

/** Of a medicine that is to be taken, which tells nothing of how. */
const isSame =
  /^(?:yes|continued?|new|added|start(?:ed)?|same|unchanged|no change|to continue|increased|reduced|decreased|changed)$/i;

/** Of one that is not. */
const isStopped =
  /^(?:stop(?:ped)?|discontinued?|withheld|hold|on hold|omit(?:ted)?|not (?:to be )?(?:needed|required|taken|continued)|do not take)\b/i;

/** What a cell says of its column: "1 morning", "30 days". */
function inWords(text: string, { holds, when, isKnown, text: head }: Column) {
  // Beside times of day, a count below a head that was not read could be one more.
  const said =
    isKnown || !/^\W*[\d½/]+\W*$/.test(text)
      ? withoutLines(text).replace(/^(?:yes\b|[✓✔√])\W*(?=\w)/i, "")
      : `${UNREAD} ${withoutLines(text)}`;
  if (!/[^\s\-–—_.=x×0]/i.test(said) || holds === "nothing" || holds === "before") return "";
  if (holds !== "name" && isSame.test(said)) return "";
  if (when) {
    const count = said.replace(/^(?:[✓✔√yv]|yes)$/i, "1");
    // "Ye" may have been "½".
    return /^(?:½|\d[\d./½ ]*)\s*[a-z]*\.?$/i.test(count) ? `${count} ${when},` : `${UNREAD} ${when},`;
  }
  if (holds === "phase") return `${head}: ${isStopped.test(said) ? "no more" : said},`;
  if (/^(?:times|freq)/i.test(head) && /^\d$/.test(said)) return `${said} times a day`;
  if (isStopped.test(said)) return "then stop";
  if (/^(?:after|before)$/i.test(said)) return `${said} food`;
  if (holds === "days" && /^\d+$/.test(said)) return `${said} days`;
  // Below "Dose"
  return /^(?:\d|½|1\/2)$/.test(said) ? `${said} each` : said;
}

/** Whether all medicines that a text names are in another too. */
function isWithin(text: string, other: string) {
  const known = findMedicines(other);
  const named = findMedicines(text);
  return named.length > 0 && named.every((medicine) => known.includes(medicine));
}

/** "Glycomet 500 1" is a name, and a count that stands close to it in the next column. */
function reachingOver(cell: Cell, columns: readonly Column[]): Cell[] {
  const count = apart(cell).at(-1)!;
  const next = columns.find(({ from }) => from > cell.from + 3);
  const isNext =
    next && count.from > cell.from && /^(?:\d|½|1\/2)$/.test(count.text) && count.from > next.from - 4;
  if (!isNext) return [cell];
  const text = cell.text.slice(0, -count.text.length).trim();
  return [
    { text, from: cell.from, to: cell.from + text.length },
    { ...count, from: next.from, to: next.from + 1 },
  ];
}

/** Where narrow columns run into each other, "0 1 AF", a word for each column tells which is whose. */
function inOrder(cells: Cell[], columns: readonly Column[]): Cell[] {
  const at = columns.findIndex(({ holds }) => holds === "name");
  const own = cells.findIndex(({ text }) => /[a-z]{3}/i.test(text));
  const behind = cells.slice(own + 1);
  const isTight = behind.some(({ text }) =>
    /^(?:\d{1,2}|½|1\/2|[xab-]|[ab]f|[ap]c)(?: (?:\d{1,2}|½|1\/2|[x-]|[ab]f|[ap]c))+$/i.test(text),
  );
  const name = cells[own];
  if (!isTight || !name) return cells;
  const [, bare = name.text, count] = /^(.*\d) (\d)$/.exec(name.text) ?? [];
  const words = behind.flatMap(apart);
  const wanted = columns.slice(at + 1);
  const place = (texts: readonly string[]) =>
    texts.map((text, index) => ({ text, from: wanted[index]!.from, to: wanted[index]!.to }));
  const texts = words.map(({ text }) => text);
  if (texts.length === wanted.length) return [...cells.slice(0, own + 1), ...place(texts)];
  if (count && texts.length + 1 === wanted.length)
    return [...cells.slice(0, own), { ...name, text: bare }, ...place([count, ...texts])];
  return cells;
}

interface Row {
  texts: Map<Column, string>;
  name: string;
}

/** What stands in each column of some lines, and the medicine's name among it. */
function rowOf(lines: readonly string[], columns: readonly Column[]): Row {
  const times = columns.filter(({ when }) => when);
  const texts = new Map<Column, string>();
  for (const cell of lines.flatMap((line) => inOrder(cellsOf(line), columns))) {
    const isAcross = times.filter(({ from, to }) => from < cell.to && to > cell.from).length > 1;
    for (const part of isAcross ? apart(cell) : reachingOver(cell, columns)) {
      const column = columnOf(part, columns);
      const above = texts.get(column) ?? "";
      // What is in a medicine may stand below its name, and so may another one.
      const isNext = column.holds === "name" && above && findMedicines(part.text).length > 0;
      texts.set(column, `${above}${isNext ? "," : ""} ${part.text}`.trim());
    }
  }
  const [, name = ""] = [...texts].find(([{ holds }]) => holds === "name") ?? [];
  return { texts, name: withoutLines(name) };
}

/** Whether a line is a row of its own, and not one that goes on in the cells of the row above it. */
function isAnother(line: Row, above: Row, hasGaps: boolean) {
  if (!line.name || !above.name) return false;
  const isNamed =
    begins(line.name) ||
    ((findMedicines(line.name).length > 0 || withStrength.test(line.name)) &&
      !isWithin(line.name, above.name));
  // Its number, or how much of it is taken when.
  if ([...line.texts.keys()].some(({ when, holds }) => when || holds === "nothing")) return true;
  // Where rows have gaps between them, a line without one is of the same row, if nothing else stands in it.
  return hasGaps
    ? isNamed && line.texts.size > 1
    : isNamed || [...above.texts.keys()].every((column) => line.texts.has(column));
}

/** Whether the rows below a table's head have gaps between them. */
function haveGaps(below: readonly string[]) {
  const end = below.findIndex(
    (line, at) => cellsOf(line).length < 2 && (!at || below[at - 1]!.endsWith(GAP)),
  );
  return below
    .slice(0, end < 0 ? undefined : end)
    .some((line, at, all) => at + 1 < all.length && line.endsWith(GAP));
}

/** "Low salt diet. Review after a month." */
const isSentence = (text: string) =>
  !findMedicines(text).length &&
  !goesOn(text) &&
  (/[a-z]{3}\.(?:\s+[A-Z]|$)/.test(text) ||
    /^\W*(?:mrs?|ms|dr|smt|shri|name|date)\b|(?:[a-z]+\s+){4}/i.test(text));

/** Whether a line stands below a table, and not in it. */
function endsTable(line: string, columns: readonly Column[]) {
  const [cell, ...others] = cellsOf(line);
  const name = columns.findIndex(({ holds }) => holds === "name");
  const next = columns[name + 1];
  return (
    (/^\W*\p{L}[^\d:]{1,40}:/u.test(cell?.text ?? "") && !otherName.test(line)) ||
    (!!cell && !others.length && !!next && cell.from <= next.from && cell.to > next.from + 2)
  );
}

/** Each medicine of a table as one line, with what its columns say; all other lines as they are. */
function rowsTogether(lines: readonly string[]) {
  const read: string[] = [];
  let columns: Column[] = [];
  let isTable = false;
  let hasGaps = false;
  /** Whether a table goes on without its head on a page with another scale. */
  let isShifted = false;
  const group: string[] = [];
  /** What stands beside the row above, where the times come before the medicines: an empty cell says the same. */
  const before = new Map<Column, string>();
  const isBeside = ({ from, to }: Cell) =>
    columns.some((column) => column.from < to + 1 && column.to + 1 > from);
  const end = () => {
    const written = group.splice(0);
    const { texts, name } = rowOf(written, columns);
    for (const column of columns.slice(
      0,
      columns.findIndex(({ holds }) => holds === "name"),
    )) {
      const text = texts.get(column) ?? before.get(column);
      if (column.holds !== "text" || !text || !name || !goesOn(text)) continue;
      texts.set(column, text);
      before.set(column, text);
    }
    const others = columns.flatMap((column) =>
      column.holds === "name" ? [] : inWords(texts.get(column) ?? "", column) || [],
    );
    // Who writes "0" for none leaves no cell empty: one that is stands in another column.
    const counts = columns.flatMap((column) => (column.when ? (texts.get(column) ?? "") : []));

    const isMixed =
      isShifted ||
      (counts.length > 0 && /\d \d$/.test(name)) ||
      (counts.some((count) => /^0/.test(count)) && counts.some((count) => !/^[\d½]/.test(count)));
    // Taken before, and not now.
    const atHome = columns.find(({ holds }) => holds === "home");
    const isOver =
      (atHome && texts.size > 1 && /^\W*(?:no|nil|none|x|not\b.*)?\W*$/i.test(texts.get(atHome) ?? "")) ||
      ([...texts.keys()].some(({ holds }) => holds === "before") && !others.length) ||
      // "4 times" in the first week and "stop" in the second is to be taken.
      [...texts].some(
        ([{ holds }, text]) =>
          isStopped.test(withoutLines(text)) &&
          (holds === "status" || (holds !== "name" && others.length < 2)),
      );
    if (isOver) return;
    const own = written.join(" ").trim();
    // Beside "Morning" may stand all that is taken then.
    for (const one of name ? eachKnown(name) : [""]) {
      const how = [...others, isMixed ? UNREAD : ""].join(" ").trim().replace(/,$/, "");
      // The 10 of "Atorva 10" is no count of what stands beside it.
      const said = [one, how].filter(Boolean).join(" ; ");
      if (!said) continue;
      const [above, ownAbove] = read.at(-1)?.startsWith(ROW) && !name ? read.pop()!.split(AS_WRITTEN) : [];
      const isInPhases = columns.some(({ holds }) => holds === "phase");
      read.push(
        `${above ?? ROW}${above ? " " : ""}${said}${AS_WRITTEN}${ownAbove ?? ""} ${isInPhases ? said : own}`,
      );
    }
  };
  for (const [at, line] of lines.entries()) {
    if (line === NEXT_PAGE) {
      if (group.length) end();
      isTable = false;
      const rest = lines.slice(at + 1, at + 16).map(cellsOf);
      isShifted = !rest.every((cells) => cells.length < 3 || cells.every(isBeside));
      continue;
    }
    const isWithin = hasGaps && group.length > 0 && !group.at(-1)!.endsWith(GAP);
    // "Morning" may stand in the second line of a cell.
    const heads = isWithin ? [] : columnsIn(line, lines.slice(at + 1, at + 9));
    if (heads.length) {
      if (group.length) end();
      // "Morning  Noon  Night" may stand below "Timing".
      const isBelow = isTable && !read.at(-1)?.startsWith(ROW);
      columns = isBelow ? [...columns, ...heads] : heads;
      isTable = true;
      isShifted = false;
      hasGaps = haveGaps(lines.slice(at + 1));
      // Beside what was taken before stands what is to be taken now.
      if (heads.some(({ holds }) => /home|status/.test(holds))) read.push("At home:");
      continue;
    }
    const row = columns.length ? rowOf([line], columns) : undefined;
    // On the next page it can go on without its head.
    if (!isTable && row && row.texts.size > 1 && (begins(row.name) || findMedicines(row.name).length))
      isTable = true;
    const [cell, next] = cellsOf(line);
    const isBelow =
      isTable && !!cell && !next && columnOf(cell, columns).holds === "name" && isSentence(cell.text);
    if (isBelow || (isTable && !isWithin && endsTable(line, columns))) {
      if (group.length) end();
      isTable = false;
    }
    if (!isTable) {
      read.push(line);
      continue;
    }
    if (
      group.length &&
      (group.length > 7 || group.at(-1)!.endsWith(GAP) || isAnother(row!, rowOf(group, columns), hasGaps))
    )
      end();
    group.push(line);
  }
  if (group.length) end();
  return read;
}

/** What stands left and right of a place, where nothing crosses it. */
const halves = (line: string, at: number) =>
  [line.slice(0, at) + (line.endsWith(GAP) ? GAP : ""), line.slice(at)] as const;

/** Heads a list, and no column: "Medicines", "Morning". */
const headsList = (text: string) =>
  /^\W*(?:medicines?|medications?|treatment)\W*$/i.test(text) || !!timeIn(text);

/** "Medicines   Exercises" heads two lists, where what stands on the right does not tell how to take anything. */
function besidesMedicines(lines: readonly string[], index: number) {
  const [first, second] = cellsOf(lines[index]!);
  if (!second || !headsList(first!.text)) return undefined;
  const below = lines
    .slice(index + 1, index + 5)
    .flatMap((line) => cellsOf(line).filter(({ from }) => from > second.from - 3));
  return below.length > 1 && !below.some(({ text }) => goesOn(text)) ? second : undefined;
}

/**
 * Medicines beside what was found, or beside others: one column after the other. Where the second begins is told by its
 * first medicine or heading.
 */
function oneAfterTheOther(lines: readonly string[]): string[] {
  let isTable = false;
  for (const [index, line] of lines.entries()) {
    const [first, ...others] = cellsOf(line);
    const heads = columnsIn(line, lines.slice(index + 1, index + 9));
    isTable = heads.length > 0 || (isTable && others.length > 0);
    const isMedicine = findMedicines(first?.text ?? "").length > 0;
    // "Dose  When  Dose  When" heads two tables.
    const cells = cellsOf(line);
    const half = cells.length / 2;
    const isTwice = half > 1 && cells.every(({ text }, i) => i >= half || text === cells[i + half]?.text);
    const second = isTwice
      ? cells[half]
      : heads.length
        ? others.find((_, at) => !at && heads[1]?.holds === "name" && !heads[0]?.isKnown)
        : (others.find(
            ({ text }) =>
              beginsColumn(text) ||
              (isMedicine && !isTable && findMedicines(text).length > 0 && !isWithin(text, first!.text)),
          ) ?? besidesMedicines(lines, index));
    if (!second || (!isTwice && (!/\p{L}/u.test(first!.text) || goesOn(first!.text)))) continue;
    const at = isTwice ? (cells[half - 1]!.to + second.from) >> 1 : second.from - 2;
    // What heads the columns stands above.
    let above = index;
    const isCrossed = (other: string) => cellsOf(other).some(({ from, to }) => from < at && to > at);
    for (let up = index - 1; up >= 0 && !isCrossed(lines[up]!); up--) {
      const right = cellsOf(lines[up]!).filter(({ from }) => from > at);
      if (right[0] && right[0].from > second.from + 3) break;
      if (right[0]) above = up;
    }
    // Below the end of the second column the page goes on in one.
    const isRight = (other = "") => cellsOf(other).some(({ from }) => from > at);
    // On a page with gaps, one stands below the longer column.
    const hasGaps = lines.some((other) => other.endsWith(GAP));
    const until = lines.findIndex(
      (other, below) =>
        below > index &&
        (isCrossed(other) ||
          ((!hasGaps || lines[below - 1]!.endsWith(GAP)) &&
            !lines.slice(below, below + 4).some((next) => isRight(next)))),
    );
    const block = lines.slice(above, until < 0 ? undefined : until).map((other) => halves(other, at));
    return [
      ...lines.slice(0, above),
      ...block.map(([left], row) => (row + 1 < block.length || left.endsWith(GAP) ? left : left + GAP)),
      ...oneAfterTheOther(block.map(([, right]) => right)),
      ...oneAfterTheOther(until < 0 ? [] : lines.slice(until)),
    ];
  }
  return [...lines];
}

const ofMedicines = /medicin|medicat|drugs|treat|presc|discharge|advi[cs]e/i;

const ofOthers = /diagnos|history|course|investigat|complain|finding|procedure|operation|follow|condition/i;

/** "Discharge medication   1. Tab. Telma": what stands left in a form heads what stands beside it. */
function headingIn(line: string) {
  const [label, value, more] = cellsOf(line);
  if (!label || !value || more || label.text.length > 40 || /[\d:]/.test(label.text) || begins(label.text))
    return undefined;
  const isHeading = beginsColumn(value.text)
    ? ofMedicines.test(label.text)
    : ofOthers.test(label.text) &&
      !goesOn(value.text) &&
      !ofMedicines.test(value.text) &&
      !/^\W*(?:rx|℞)/i.test(value.text);
  return isHeading ? { label: label.text, value: line.slice(value.from) } : undefined;
}

function withHeadings(lines: readonly string[]) {
  let isWithin = false;
  return lines.flatMap((line) => {
    const [label, value, more] = cellsOf(line);
    // "Frequency   Once a day" below a name
    const isLabel =
      label && COLUMNS.some(([words, holds]) => /text|days/.test(holds) && words.test(label.text));
    if (isLabel && value && !more && goesOn(value.text) && !timeIn(label.text))
      return `${label.text}: ${line.slice(value.from)}`;
    const found = headingIn(line);
    // "Discharge" and "medication" may stand below each other.
    const heading = found && !isWithin ? [`${found.label}:`] : [];
    isWithin = !!found && !line.endsWith(GAP);
    return found ? [...heading, found.value] : line;
  });
}

/** The lines of a page as one reads them. */
export const inReadingOrder = (lines: readonly string[]) =>
  rowsTogether(oneAfterTheOther(withHeadings(lines)));
