import { UNREAD } from "../../papers/layout";
import { type Cell, cellsOf, wordsOf } from "../labReports/table";
import { nameLength } from "../labReports/words";
import { datesIn, months } from "../papers/dates";
import { courseIn } from "./course";
import { begins, goesOn, holdsInsulin, isMedicineLine, namesMedicine, withStrength } from "./entries";
import { almost, findMedicines } from "./find";
import { COUNTS, counted, doseOf, inPlainWords, lasting, startsWithDose, UNIT, WEEKDAY } from "./howOften";
import { inEnglish } from "./languages";
import { blurred, UNSURE } from "./words";

/** The times of day that a column can stand for. */
const TIMES: readonly (readonly [head: RegExp, when: string])[] = [
  [/^(?:b\/?f|bb|before breakfast)$/i, "before breakfast"],
  [/^(?:ab|after breakfast)$/i, "after breakfast"],
  [/^breakfast$/i, "at breakfast"],
  [/^(?:bl|before lunch)$/i, "before lunch"],
  [/^(?:al|after lunch)$/i, "after lunch"],
  [/^lunch$/i, "at lunch"],
  [/^(?:bd|before dinner)$/i, "before dinner"],
  [/^(?:ad|after dinner)$/i, "after dinner"],
  [/^(?:dinner|supper)$/i, "at dinner"],
  [/^(?:m|mr?ng|morning|am)$/i, "morning"],
  [/^(?:a|aftn?|noon|afternoon)$/i, "noon"],
  [/^(?:e|evng?|evening|tea(?: ?time)?)$/i, "evening"],
  // "Evening / Night" is one time with two names.
  [/^(?:(?:eve(?:ning)?|dinner|supper|night) ?[/-] ?)?(?:n|night|pm|hs|bed(?: ?time)?|sleep)$/i, "night"],
];

const LONG_TIMES = ["morning", "afternoon", "noon", "evening", "night", "breakfast", "lunch", "dinner"];

type Holds =
  | "name"
  | "food"
  | "start"
  | "until"
  | "days"
  | "nothing"
  | "before"
  | "home"
  | "status"
  | "phase"
  | "note"
  | "text";

const ofDay = `\\d{1,2}(?:st|nd|rd|th)?(?: ?(?:${months})[a-z]*|[/.-]\\d{1,2}(?:[/.-]\\d+)?)`;

/** What the other columns hold. Rows are counted and packets are sold: neither tells how to take anything. */
const COLUMNS: readonly (readonly [head: RegExp, holds: Holds])[] = [
  [
    /^(?:(?:take|use|continue|course|valid|medicine) )?(?:until|till|up ?to|to|(?:ends?|stops?|finish(?:es)?)(?: (?:on|by))?|(?:stop|end|last|final) (?:date|day|dose))$/i,
    "until",
  ],
  [/^(?:from|start(?:s|ed)?|start(?:ing)? (?:date|day|on))$/i, "start"],
  [
    /^(?:every|puffs?|tab(?:let)?s? ?(?:\/|per|a) ?day|(?:no\.?|number) of (?:times?|tab\w*|cap\w*)\b.{0,15}|(?:tab\w*|cap\w*) (?:each|per|at a) (?:time|dose))$/i,
    "text",
  ],
  // What was taken before is over, or stands in another column too.
  [
    /\b(?:before (?:admission|hospital|stay)|(?:in (?:the )?)?(?:ward|icu|ipd)|(?<=^\W*|\b(?:in|at|of|the|while|our) )hospital|during (?:the )?stay|given|prior|previous|pre-?admission|(?:at|on) admission|(?:home|old|last|next) dose|next due)\b/i,
    "before",
  ],
  [new RegExp(`^(?:\\W*${WEEKDAY}(?: to| and)?)+$`, "i"), "phase"],
  [
    /^(?:\d(?:st|nd|rd|th) (?:week|month|day)|week(?:days?|ends?)$|(?:week|wk|month|day|phase|step)s? ?\d|then$|after(?:wards| that| this)$|(?:first|second|third|next|last|after|for)(?: the)?(?: next)?(?: \d+| one| two| three)? (?:days?|weeks?|months?)$|(?![0-3]-[0-3]-[0-3]$)[\d…]{1,2}[./-][\d…]{1,2}(?:[./-][\d…]+)?$)/i,
    "phase",
  ],
  [
    /^(?:status|action|change[sd]?|revised|now|from (?:today|now)|new(?: dose)?|current(?: dose)?)\b.{0,20}$/i,
    "status",
  ],
  // "Shanti Nursing Home" is a place.
  [
    /\b(?:(?<!\b(?:nursing|care|maternity) +)home|discharge(?! (?:summary|card|slip|sheet|note))|continued?)\b/i,
    "home",
  ],
  [
    /^(?:#|ser(?:ial)?(?: no)?\.?|a\/u|uom|pack(?:ing| size)?|batch(?: no\.?)?|hsn(?: code)?|s\.? ?[rli]?\.? ?(?:no?\.?)?|nos?\.?|(?:(?:total|issued?|supply) )?(?:qty\.?|quantity)(?: \w+)?|tot(?:al)?\.?|code|date|since|expiry (?:date|day)|purpose|indications?|reason|used for|why|issued|disp(?:ensed?)?|refills?|repeats?|(?:item|drug) code|mrp|price|rate|amount)$/i,
    "nothing",
  ],
  [
    /^(?!.*\b(?:strength|dose|at|per)\b)(?:(?:s[rl]?|s\.? ?no|#|no)\.? )?(?:℞|rx|names?|(?:names? of )?(?:the )?(?:(?:generic|brand|trade) )?(?:med(?:icine|ication)?s?|drugs?|brand|item|insulins?|injections?|(?:eye )?drops?|tablets?|particulars?|prescription|prescribed)\b.{0,30})$/i,
    "name",
  ],
  [
    /^(?:remarks?|notes?|comments?|advice|precautions?|special|others?(?! days)|until|till|upto|device)\b.{0,25}$/i,
    "note",
  ],
  // "From 10 Jan", "Till 9/1", "10 Jan onwards"
  [
    new RegExp(
      `^(?:(?:from|till?|until|up ?to|after|w\\.?e\\.?f\\.?) ${ofDay}(?: onwards?)?|${ofDay} onwards?)$`,
      "i",
    ),
    "phase",
  ],
  [/^(?:x ?|(?:for )?(?:how many|no\.? of|number of) )?(?:days?|din)(?:\W+days?)?$/i, "days"],
  [/^(?:(?:no|non|on|not) ?-?)?(?:hd|dialysis)(?: days?)?$/i, "phase"],
  // "Non-dialysis days", and not "No. of days"
  [/^(?!.*\b(?:no|number|for|total|how|course|supply|duration|treatment|of)\b).*[a-z][\s-]days$/i, "phase"],
  [
    /^(?:[a-z]+ ?[/&-] ?)?(?:m[cg]g?|(?:tablet )?strength|dos(?:e|age)|str(?:ength)?|times?|fre?q(?:uency)?|ro?u?te?|when|timings?|dur(?:ation)?|period|course|start(?:ed|s)?|how(?: (?:to (?:take|use)|often|long))?|instructions?|directions?|sig(?:na)?|regimen|phase|stage|step|usage|relation|food|generic|composition|salt|form|type|schedule|contains|take|at|for|how (?:much|many)|units?|[ab]\/?f\W*[ab]?\/?f?|(?:before|after)\W*(?:after )?food)\b.{0,25}$/i,
    "text",
  ],
];

export interface Column extends Cell {
  isKnown: boolean;
  holds: Holds;
  /** Of one for a time of day. */
  when?: string;
}

/** Cameras take the lines of a table for letters. */
export const withoutLines = (text: string) =>
  text
    .replace(/[\s|[\]]+/g, " ")
    .replace(/^ ?[:;,'"]+ /, "")
    .trim();

/** Heads the numbers of the rows. */
const ofNumbers = /^\W*(?:#|ser(?:ial)?(?: no)?\.?|(?:s[rli]?\.? ?)?no\.?|s\.? ?n\.?|s[rl]\.?)\W*$/i;

/** The column that a cell stands in, or is nearest to. Names can begin close to the numbers of their rows. */
export function columnOf(cell: Cell, all: readonly Column[]) {
  const others = all.filter(({ text }) => !ofNumbers.test(text));
  const columns = others.length && /[a-z]{3}/i.test(cell.text) ? others : all;
  const distance = ({ from, to }: Column) =>
    Math.max(0, from - cell.to, cell.from - to) + Math.abs(from + to - cell.from - cell.to) / 1000;
  return columns.reduce((a, b) => (distance(b) < distance(a) ? b : a));
}

/** The cells that stand below the head of a column. */
const cellsBelow = (column: Column, columns: readonly Column[], below: readonly string[]) =>
  below.flatMap(cellsOf).filter((cell) => columnOf(cell, columns) === column);

/** What stands before the first that ends it, or all. */
export function upTo<T>(all: readonly T[], ends: (one: T, at: number) => boolean) {
  const end = all.findIndex(ends);
  return all.slice(0, end < 0 ? undefined : end);
}

/** The column that holds the medicines, by what stands in it. */
function namesIn(columns: readonly Column[], below: readonly string[]) {
  const counts = new Map<Column, number>();
  const isHeaded = columns.some(({ holds }) => holds === "name");
  // A line below the table reaches over several of its columns.
  const isLine = (cells: readonly Cell[]) =>
    cells.length === 1 &&
    columns.filter(({ from, to }) => from < cells[0]!.to && to > cells[0]!.from).length > 1;
  for (const cell of below
    .map((line) => inOrder(cellsOf(line), columns))
    .filter((cells) => !isLine(cells))
    .flat()) {
    const column = columnOf(cell, columns);
    if (column.holds === "before") continue;
    if (isHeaded && /^\W*(?:composition|contains|contents|salts?|generic)\W*$/i.test(column.text)) continue;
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

const clock = "\\d{1,2}(?:[.:]\\d\\d)? ?(?:[ap]\\.?m\\b\\.?)?";

/** "Morning (8-10 am)", "Night 9 PM" */
const besidesTime = new RegExp(
  `\\([^)]*\\)|[^\\p{L}\\p{M}\\d\\s./:-]+|(?<=\\p{L}.*)(?:${clock} ?- ?)?${clock}$|\\b(?:dose|tab(?:let)?s?|cap(?:sule)?s?)\\b`,
  "giu",
);

/** What stands below the head of a column: "(8-10 am)" */
const isBesidesTime = (text: string) => /^(?:\([^)]*\)|[\d.: -]+[ap]\.?m\b\D*)$/i.test(text);

const areTimes = /^(?:\W*(?:morning|noon|evening|night)\b)+\W*$/;

/** Whether a line only goes on in the cells of the head above it: "Frequency" below "Dose &", "(8-10 am)". */
export const goesOnInHead = (line: string) =>
  // "દવા   કેવી રીતે   ક્યારે" below "Medicine   How   When"
  (!/[a-z\d]/i.test(line) &&
    cellsOf(line).length > 2 &&
    cellsOf(line).some(({ text }) => holdsOf(text) === "name")) ||
  cellsOf(line).every(
    ({ text }) =>
      isBesidesTime(text) ||
      // "காலை   மதியம்   இரவு" below "Morn   Noon   Night"
      (!/[a-z]/i.test(text) && areTimes.test(inEnglish(text))) ||
      (text.length < 20 && !/\d/.test(text) && !!holdsOf(text) && !findMedicines(text).length),
  );

/** Tamil, or another language, stands beside the English word: "કેટલી વાર / times a day". */
const withoutTwin = (text: string) =>
  text.replace(
    /(?:(?![\p{Script=Latin}\p{Script=Devanagari}])[\p{L}\p{M}])+(?=.*[a-z])\s*(?:[/|]\s*)?/giu,
    "",
  );

/** The time of day that a head stands for. */
export function timeIn(text: string) {
  // A sun or a moon beside it can be read as "0" or "%".
  const words = withoutTwin(text)
    .replace(/\uFE0F/g, "")
    .replace(/^\W*ny?t\W*$/i, "night")
    .replace(/^\W*evn?g\W*$/i, "evening")
    // "B'fast"
    .replace(/(?<=\w)['’](?=\w)/g, "")
    // "N0on"
    .replace(/(?<=[a-z])0(?=[a-z])/gi, "o")
    // "Tablets at 8 am"
    // "6-8 am"
    .replace(/^\W*\d\d?(?:[.:]\d\d)? ?(?:[ap]\.?m\.?)? ?(?:-|to) ?(?=\d\d?(?:[.:]\d\d)? ?[ap]\.?m\W*$)/i, "")
    .replace(/^\W*(?:no\.? of )?(?:tablets?|capsules?|dose|units?) at (?=\d)/i, "")
    .replace(/(?<=^\W*\d\d?:\d?)…(?=\d?\W*$)/, "0")
    .replace(besidesTime, " ")
    // "ಬೆಳಿಗ್ಗೆ Morning", of which a camera makes "2303 Morning"
    .replace(/^\W*(?:\w|\d{3,})?\W+(?=[a-z]{4})/i, "");
  const head = inPlainWords(withoutLines(words)).replace(
    /^\W*(?:(?:at|in the|early|late)\b\s*)?|[.:\s]+$/gi,
    "",
  );
  if (/^(?:\d{1,2}(?:[.:]\d\d)? ?[ap]\.?m|\d{1,2}:\d\d(?: ?h(?:ou)?rs?)?)$/i.test(head)) return `at ${head}`;
  // "Moming" and "Nigh" on a photo; "right" is an eye.
  const [misread = head] = /^[a-z]{4,}$/i.test(head)
    ? LONG_TIMES.filter((time) => head.toLowerCase() !== "right" && almost(blurred(time), blurred(head)))
    : [];
  return TIMES.find(([words]) => words.test(head) || words.test(misread))?.[1];
}

export const holdsOf = (text: string) => {
  const head = inEnglish(withoutLines(text).replaceAll(UNREAD, " ")).trim();
  return COLUMNS.find(([words]) => words.test(head))?.[1];
};

/** What no head tells: rows are counted left of their names, and all begin on the same day. */
function saysNothing(
  column: Column,
  names: Column | undefined,
  columns: readonly Column[],
  below: readonly string[],
) {
  const cells = cellsBelow(column, columns, below);
  const counts = cells.filter(({ text }) => /^\W*\d+\W*$/.test(text));
  const isCounted = counts.length > 1 && counts.every(({ text }, at) => Number.parseInt(text, 10) === at + 1);
  const days = cells.map(({ text }) => (/[a-z]{4}/i.test(text) ? undefined : datesIn(text)[0]));
  return (
    cells.length > 1 &&
    ((isCounted && !!names && column.from < names.from) || (!!days[0] && new Set(days).size === 1))
  );
}

const DAY = ["morning", "noon", "evening", "night"];

/** A head that was not read, where only one time of day fits between its neighbours: before "Noon" is the morning. */
function fillTimes(columns: readonly Column[]) {
  for (const [at, column] of columns.entries()) {
    if (column.isKnown || !/^(?:…|[^\p{L}\d]*\w?[^\p{L}\d]*)$/u.test(column.text)) continue;
    const before = DAY.indexOf(columns[at - 1]?.when ?? "");
    const after = DAY.indexOf(columns[at + 1]?.when ?? "");
    if (after > 0 ? after - before !== 2 : before !== 2) continue;
    column.when = DAY[before + 1];
    column.isKnown = true;
  }
}

/** Heads in a language that is not known here, among others that are: each stands above counts, in the order of the day. */
function fillByOrder(columns: readonly Column[], below: readonly string[]) {
  const isOfCounts = (column: Column) => {
    if (column.when) return true;
    const cells =
      column.isKnown || !column.text
        ? []
        : cellsBelow(
            column,
            columns,
            upTo(below, (line) => cellsOf(line).length < 3),
          );
    return cells.length > 0 && cells.every(({ text }) => isCount.test(text));
  };
  const start = columns.findIndex(isOfCounts);
  const times = start < 0 ? [] : upTo(columns.slice(start), (column) => !isOfCounts(column));
  const names = DAY.filter((part) => times.length > 3 || part !== "evening");
  if (times.length !== names.length || !times.some(({ when }) => when)) return;
  if (times.some(({ when }, at) => when && when !== names[at])) return;
  for (const [at, column] of times.entries()) Object.assign(column, { when: names[at], isKnown: true });
}

export const isCount =
  /^(?:[0-4]|[1-4]?½|1\/2|[-–—xX×✗✓✔●○]|\d{1,3}(?:\.\d)? ?(?:ml|u|units?|tsp|puffs?|drops?|dps?|ch|spoons?))$/i;

/** The first cells beside a name that each count for a time of day, where three or four stand together: "1   -   1". */
export function countsBeside(cells: readonly Cell[]) {
  const start = cells.findIndex(({ text }, at) => at > 0 && isCount.test(text));
  const counts = start < 0 ? [] : upTo(cells.slice(start), ({ text }) => !isCount.test(text));
  const taken = new Set(counts.flatMap(({ text }) => (isNone(text) ? [] : text)));
  // "1   0   3" may be for three days.
  return counts.length > 2 && counts.length < 5 && taken.size === 1 ? counts : [];
}

/** Heads that nobody could read, as pictures of a sun and a moon, or another language: what stands below them tells. */
function headTimes(columns: Column[], below: readonly string[]) {
  if (columns.some(({ when }) => when)) return;
  const rows = below.map((line) => countsBeside(cellsOf(line))).filter((counts) => counts.length);
  const [first = []] = rows;
  const isEven = rows.every(
    (counts) =>
      counts.length === first.length && counts.every(({ from }, at) => Math.abs(from - first[at]!.from) < 5),
  );
  const isHeaded = (cell: Cell) =>
    columns.some(
      ({ from, to, isKnown, text }) => isKnown && text.length > 1 && from < cell.to + 1 && to + 1 > cell.from,
    );
  if (!first.length || !isEven || first.some(isHeaded)) return;
  const names = DAY.filter((part) => first.length > 3 || part !== "evening");
  const others = columns.filter(
    ({ from, to, isKnown }) =>
      // "S   D   R" in another language
      !first.some((cell) => from < cell.to && to > cell.from) &&
      (isKnown || to < first[0]!.from - 2 || from > first.at(-1)!.to + 2),
  );
  const times = first.map(
    ({ from, to }, at): Column => ({ text: "", from, to, when: names[at], isKnown: true, holds: "text" }),
  );
  columns.splice(0, columns.length, ...[...others, ...times].sort((a, b) => a.from - b.from));
}

/** Has a day beside it in the head of a paper. */
const ofPatient =
  /\b(?:admi\w+|discharged?|birth|surgery|operation|delivery|visit)\b|^(?:d\.?o\.?[abdops]|adm|dis\w*|date)\b/i;

/** Heads what is taken now, beside what was taken before. */
export const ofNow = /^\W*(?:now|new|current(?! med)|from (?:today|now)|changed? to|revised)\b/i;

const startsWithAmount = new RegExp(`^(?:½|[1-4]|one|two|half an?) ?(?!each)${UNIT}\\b`, "i");

const inFigures = "\\d{1,2}[/.]\\d{1,2}(?:[/.](?:20)?\\d\\d)?";

const isDays = new RegExp(
  `^(?:(?:\\d{1,2} ?(?:(?:${months})[a-z]*)? ?(?:[-–]|to) ?)?\\d{1,2} ?(?:${months})[a-z]*(?: onwards?)?|${inFigures} ?(?:[-–]|to) ?${inFigures})$`,
  "i",
);

/** The first and the last of "28 Dec to 6 Jan" or "28/12 - 6/1" */
export const endsOf = (head: string) => {
  const [first, last, ...others] = isDays.test(head) ? head.split(/ ?(?:[-–]|\bto\b) ?/) : [];
  return first && last && /\D/.test(first) && !others.length ? ([first, last] as const) : undefined;
};

const ofHomeMedicines = /^\W*(?:home|discharge) (?:med\w*|drugs|tablets)\W*$/i;

const ownHead =
  /^(?:days|remarks?|notes?|dos(?:e|age)|freq(?:uency)?|duration|qty|quantity|instructions?|timings?|route|strength|advice)$/i;

const isKind =
  /^\W*(?:pumps?|inhalers?|tablets?|capsules?|syrups?|injections?|insulins?|(?:eye |ear )?drops|creams?|ointments?)\W*$/i;

/** The columns that a line heads, with the lines `below` it. */
export function columnsIn(own: string, below: readonly string[]): Column[] {
  // Breakfast, lunch and dinner
  const line = own.replace(/(?<= {2})B( {2,})L( {2,})D(?= {2}|$)/, "M$1A$2N");
  // "Velcofort   2 puffs   10 pm   to continue" is a row: only below "Drug" does a head tell how much.
  const tellsMuch = cellsOf(line).some(({ text }) => startsWithAmount.test(text));
  if (tellsMuch && !/^\W*(?:drugs?|medicines?|names?)\b/i.test(line)) return [];
  // "Treatment  on  discharge", as cameras set words apart, is a heading, and so is "Discharge  Rx".
  if (/^\W*(?:[a-z]+ {1,2}){1,3}(?:on|at|for) {1,2}(?:discharge|home)\P{L}*$/iu.test(line)) return [];
  if (/^\W*(?:discharge|home)\s+(?:rx|℞|med[a-z]*|drugs|summary|card|slip|sheet|note|ticket)\W*$/i.test(line))
    return [];
  // "NEW LIFE  NURSING  HOME   Dr. A.K. Sinha"
  if (/\b(?:Dr|DR|Prof)\b\.? *\(?[A-Z]|\b[Nn](?:ursing +[Hh]ome|URSING +HOME)\b/.test(line)) return [];
  if (/^\W*ghar {1,2}k[aeil] {1,2}da[wv]a\w*\W*$/i.test(line)) return [];
  const written = cellsOf(line);
  // "Inhalers   Tablets" heads two lists, and "COURSE   :   rehydration" nothing.
  if (written[1]?.text === ":" || written.every(({ text }) => isKind.test(text))) return [];
  // So is "Walked  with  walker  same  evening" a sentence.
  const close = written.filter(
    ({ text, from }, at) => /^[a-z]/.test(text) && from - (written[at - 1]?.to ?? 0) < 3,
  );
  const isTorn = close.length * 2 >= written.length || written.some(({ text }) => /^[,:;]$/.test(text));
  if (written.length > 3 && isTorn) return [];
  // "காலை   Morning" is one head.
  const isPlain = ({ text }: Cell) => /[\p{Script=Latin}\p{Script=Devanagari}]|^\P{L}*$/u.test(text);
  const meant = (text: string) => timeIn(text) ?? holdsOf(text);
  const latin = written.filter(isPlain);
  // "ਦਿਨ" (days) between others has none.
  const isAlone = ({ text }: Cell) =>
    !!meant(text) && !latin.some((other) => meant(other.text) === meant(text));
  const isNamed = latin.length > 1 && latin.some(({ text }) => meant(withoutTwin(text)) === "name");
  const plain = written.filter((cell) => isPlain(cell) || (isNamed && isAlone(cell)));
  const cells = (plain.length > 1 ? plain : written).flatMap((cell) => {
    // "M A N" is three heads, "Times a day" one, and "Frequency: BD" none.
    const words = wordsOf(cell);
    const isSeveral =
      words.length > 1 &&
      // Alone in its line, "at bedtime" or "morning and night" goes on about the medicine above it.
      (written.length > 1 || words.every(({ text }) => text.length < 3)) &&
      // "E) Medicines" is the fifth part of a paper.
      !/[,\d]|^[^:]+:[^:]+$|\ba day\b|^[a-z]\)/i.test(cell.text) &&
      // "Bed time" is one.
      !timeIn(cell.text) &&
      !ofNumbers.test(cell.text) &&
      // So is "Days Remarks" two, where the columns are narrow.
      (words.some(({ text }) => timeIn(text)) || words.every(({ text }) => ownHead.test(text)));
    const isHead = ({ text }: Cell) => timeIn(text) ?? (!/^(?:at|for|take)$/i.test(text) && holdsOf(text));
    return isSeveral && words.every(isHead) ? words : cell;
  });
  // "27 Jan - 2 Feb" beside others, or "HOME MEDICINES" above the names
  const areDays = cells.length > 2 && cells.filter(({ text }) => isDays.test(text)).length > 1;
  // "20 Jan   STOP" ends a course.
  if (!areDays && cells.some(({ text }) => isDays.test(text)) && cells.length < 3) return [];
  const columns = cells.map(({ from, to, text: head }, at): Column => {
    const text = withoutTwin(head) || head;
    const when = timeIn(text);
    const holds =
      areDays && isDays.test(text) ? "phase" : !at && ofHomeMedicines.test(text) ? "name" : holdsOf(text);
    return { text, from, to, when, isKnown: !!(when ?? holds), holds: holds ?? "text" };
  });
  // "1-1-1   1-0-1" beside "Lithium 300" is what was and what is taken.
  const arePhases =
    cells.length > 2 &&
    !begins(cells[0]!.text) &&
    cells.slice(1).every(({ text }) => holdsOf(text) === "phase" && /[a-z]{3}/i.test(text));
  const isRow = cells.some(
    ({ text }, at) =>
      // "Breakfast: 1   Dinner: 0", "● Morning   ○ Night"
      (timeIn(text) && /[a-z]\s*[:=]\s*[0-4½]$|^[●○☐☑]\s?[a-z]/i.test(text)) ||
      // "Date of admission   19/12/2026"
      (ofPatient.test(text) && datesIn(cells[at + 1]?.text ?? "").length > 0) ||
      (!timeIn(text) &&
        holdsOf(text) !== "phase" &&
        !(areDays && isDays.test(text)) &&
        // "From 5 Feb" left of "Week 1   Week 2"
        !(!at && arePhases && /^from\b/i.test(text)) &&
        ((/\d/.test(text) && (goesOn(text) || begins(text))) ||
          // "Dept: General Medicine", "Mr. Rao"
          /^(?:[a-z][a-z .]*: *\S|(?:mrs?|ms|smt|shri)\b)/i.test(text) ||
          // "Morning, night   Volini gel"
          (at < 2 + cells.length - written.length &&
            ((begins(text) && (/\d/.test(text) || !holdsOf(text))) ||
              (findMedicines(text).length > 0 && !holdsOf(text)) ||
              /[a-z]{3}.*\d/i.test(text))))),
  );
  // "Pilex   Morning 2   Noon 2   Night 2", where hours would differ
  const counts = cells.flatMap(({ text }) => (timeIn(text) && / ([1-3])$/.exec(text)?.[1]) || []);
  if (counts.length > 1 && new Set(counts).size === 1) return [];
  // "Mahanarayan taila   massage on both knees   at night" is a medicine, and heads none.
  const [alone, ...more] = columns.filter(({ isKnown }) => isKnown);
  if (alone && !more.length && /^(?:at|in the) /i.test(alone.text)) return [];
  fillTimes(columns);
  fillByOrder(columns, below);
  // "Tablets" beside "Medicine" tells how many.
  const ofNames = columns.filter(({ holds }) => holds === "name");
  for (const column of ofNames)
    if (ofNames.length > 1 && /^\W*(?:tab(?:let)?|cap(?:sule)?|drop)s\W*$/i.test(column.text))
      column.holds = "text";
  // "Right eye   Left eye" beside "Medicine"
  if (columns.some(({ holds }) => holds === "name"))
    for (const column of columns)
      if (/^\W*(?:(?:left|right|both) (?:eye|ear)s?|[lr]\/?e)\W*$/i.test(column.text))
        Object.assign(column, { holds: "phase", isKnown: true });
  // "M   N   E   HS": the N before the evening is noon.
  for (const [at, column] of columns.entries())
    if (/^n$/i.test(column.text) && columns.slice(at + 1).some(({ when }) => when === "evening"))
      column.when = "noon";
  // "BF   AF" are before and after food, and no times of day.
  const ofFood = columns.filter(({ text }) => /^[ab]\/?f$/i.test(text));
  if (ofFood.length > 1 && !columns.some(({ when }) => /lunch|dinner/.test(when ?? "")))
    for (const column of ofFood) {
      column.when = undefined;
      column.holds = "food";
    }
  // "BF   L   D" are the meals, and so are the last two of "M   L   D".
  const isOfMeals = ["l", "d"].every((letter) => columns.some(({ text }) => text.toLowerCase() === letter));
  if (isOfMeals && /^b/i.test(ofFood[0]?.text ?? "")) ofFood[0]!.when = "at breakfast";
  if (ofFood.length === 1 || (isOfMeals && columns.some(({ when }) => when === "morning")))
    for (const column of columns)
      if (/^[ld]$/i.test(column.text))
        Object.assign(column, { when: /l/i.test(column.text) ? "at lunch" : "at dinner", isKnown: true });
  // "BCG 28/12   OPV 28/12   Hep B 27/12" tells when each was given.
  const days = columns.flatMap(({ text, holds }) =>
    holds === "phase" && /^\d{1,2}[./-]\d{1,2}$/.test(text)
      ? datesIn(`${text.replace(/[.-]/, "/")}/2025`)
      : [],
  );
  const apart = days.slice(1).map((day, at) => (Date.parse(day) - Date.parse(days[at]!)) / 86_400_000);
  if (apart.some((count) => count === 0 || (count < 0 && count > -200))) return [];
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
  // And so it may be above what is said last.
  const last = columns.at(-1)!;
  const behind = below
    .slice(0, 4)
    .flatMap((other) => cellsOf(other).filter((cell) => cell.from > last.to + 2))
    .sort((a, b) => a.from - b.from);
  // Between them may be one that has no head, as "after" is before the times.
  const wide = below
    .slice(0, 4)
    .map(cellsOf)
    .filter((cells) => cells.length > columns.length);
  const isFar = (cell: Cell) => columns.every(({ from, to }) => from > cell.to + 2 || to < cell.from - 2);
  const [between] = wide.flatMap((cells) => cells.filter((cell) => cell.from < last.from && isFar(cell)));
  if (
    between &&
    wide.every((cells) => cells.some(({ from }) => Math.abs(from - between.from) < 3)) &&
    wide.length > 1
  )
    columns.splice(
      columns.findIndex(({ from }) => from > between.from),
      0,
      { text: "", from: between.from, to: between.to, isKnown: false, holds: "text", when: undefined },
    );
  const isRowOf = (other: string) => cellsOf(other).some(({ from, to }) => from < last.to && to > last.from);
  if (below.slice(0, 4).some((other) => isRowOf(other)))
    for (const { from, to } of behind)
      if (from > columns.at(-1)!.to)
        columns.push({ text: "", from, to, isKnown: false, holds: "text", when: undefined });
  const [longer, ...others] = wide.filter((cells) => cells.length === columns.length + 1);
  if (longer && others.length) {
    const from = Math.max(columns.at(-1)!.to + 1, longer.at(-1)!.from);
    columns.push({ text: "", from, to: from + 1, isKnown: false, holds: "text", when: undefined });
  }
  // "Now" beside "After 2 weeks"
  if (
    columns.some(({ holds, text }) => holds === "phase" && /^(?:after|next|then|second|from)\b/i.test(text))
  )
    for (const column of columns)
      if (/^\W*(?:now|today|at present|from (?:now|today))\W*$/i.test(column.text)) column.holds = "phase";
  // "Old   From today" heads two lists of medicines.
  for (const column of columns)
    if (
      !column.when &&
      /^\W*(?:old|earlier|(?:until|till) now)\b/i.test(column.text) &&
      cellsBelow(column, columns, below).some(({ text }) => findMedicines(text).length)
    )
      Object.assign(column, { holds: "before", isKnown: true });
  // Where all cells tell how to take something, the name stands above the table.
  const row = below.find((other) => !cellsOf(other).every(({ text }) => timeIn(text))) ?? "";
  const isBare = cellsOf(row).every(({ text }) => goesOn(text));
  const names = isBare ? undefined : namesIn(columns, below);
  // What heads the names cannot always be read.
  if (names && !names.when) names.isKnown = true;
  // A lone date stands beside the name of a doctor.
  const isDated = columns.filter(({ holds }) => holds === "phase").length === 1;
  const named = columns.filter(({ text, isKnown }) => text || isKnown);
  const known = named.filter(({ isKnown, holds }) => isKnown && !(isDated && holds === "phase")).length;
  // Few words can head what is plainly a table of medicines.
  const isTable = columns.length > 2 && below.slice(0, 2).every((other) => cellsOf(other).length > 2);
  // "Vision   6/9   6/12" heads what was measured.
  const isOfDates =
    named.every(({ text }, at) => !at || /^\d+[./-]\d/.test(text) || isDays.test(text)) && named.length > 1;
  const firstRow = below.find((other) => cellsOf(other).length > 1) ?? "";
  // "Name" may head tests, and "Drop name" does not.
  const isOfDrugs = named[0]?.holds === "name" && !/^\W*names?\W*$/i.test(named[0].text);
  if (
    isOfDates &&
    !isOfDrugs &&
    (nameLength(named[0]!.text) || !cellsOf(firstRow).some(({ text }) => namesMedicine(text)))
  )
    return [];
  if (known < 2 || (known * 2 <= named.length && !(names && isTable))) return [];
  // What was taken on the days of the stay stands beside what is for home.
  if (columns.some(({ holds }) => holds === "home"))
    for (const column of columns) if (column.holds === "phase") column.holds = "before";
  // Beside the next dose stands when the last one was given.
  if (columns.some(({ text }) => /\bnext\b/i.test(text)))
    for (const column of columns) if (/^last dose$/i.test(column.text)) column.holds = "before";
  // "Old   New" heads doses, or ticks.
  const now = columns.find(({ text, holds }) => holds === "status" && ofNow.test(text));
  const isDose = ({ text }: Cell) => /\d/.test(text) && goesOn(text);
  if (now && cellsBelow(now, columns, below).some(isDose))
    for (const column of columns)
      if (/^\W*(?:old|before|earlier|was|until now|till now)\W*$/i.test(column.text)) column.holds = "before";
  const headed = columns.find(({ holds }) => holds === "name");
  if (names && names !== headed) {
    // "Morning   Night" or "Given   Continue" may head two lists.
    const isTold = columns.some(
      (column) => column !== names && (column.when || (/days|text/.test(column.holds) && column.isKnown)),
    );
    if (names.when || (/before|home/.test(names.holds) && !isTold)) return [];
    if (headed) headed.holds = "text";
    names.holds = "name";
  }
  for (const column of columns)
    if (column !== names && !column.when && saysNothing(column, names, columns, below))
      column.holds = "nothing";
  // "Qty" can head how much is taken, and not how much to buy.
  const isAmount = /^\W*(?:½|[1-9]|[12]\d) ?(?:tsp|tbsp|ml|puffs?|drops?|spoons?)\b/i;
  for (const column of columns)
    if (
      /^\W*(?:qty|quantity|amount)/i.test(column.text) &&
      cellsBelow(column, columns, below).some(({ text }) => isAmount.test(text))
    )
      column.holds = "text";
  const first = columns.find(({ holds, when }) => holds !== "nothing" && !when);
  if (first && !names && !headed && !isBare) first.holds = "name";
  headTimes(columns, below);
  return columns;
}

const frequencyOf = (text: string) => doseOf(text).rhythm.frequency;

/** Of a medicine that is to be taken, which tells nothing of how. */
const isSame =
  /^(?:yes|continued?|new|added|start(?:ed)?|same|unchanged|no change|to continue|increased|reduced|decreased|changed)$/i;

/** Of one that is not. "Hold if BP is low" and "Stop after 5 days" are said of one that is, and not "Stopped after a bleed". */
export const isStopped =
  /^(?!\W*(?:stop|hold|omit|discontinue|do not take|not)\b(?! (?:it )?(?:till?|until)\b).*\b(?:if|when|unless|after|before|in case)\b)\W*(?:(?:cut|withdrawn|off|inactive|completed|ended)(?=\W*$)|stop(?:ped)?|discontinued?|withheld|hold|on hold|omit(?:ted)?|not (?:to be )?(?:needed|required|taken|continued)|do not take)\b/i;

/** Whether a cell says that its medicine is over: a note "Hold if dizzy" does not. */
export const saysStopped = (text: string, { holds }: Column) =>
  isStopped.test(withoutLines(text)) && (holds !== "note" || /^\W*\w+\W*$/.test(text));

/** "0", "-", "X": nothing is taken then. */
export const isNone = (text: string) => /^(?:[-–—_.=x×✗✘○◯☐□0o\s]+|nil|none|no)$/i.test(withoutLines(text));

/** "Stop after 7 days" beside its 7 days */
const tellsEnd = /^\W*(?:then |can )?stop (?:it )?after\b/i;

/** Whether a cell stands beside how its medicine is taken: it can say anything. */
export const isNote = (text: string, { holds, isKnown, when }: Column) =>
  !when &&
  /\p{L}{2}/u.test(text) &&
  !/^\W*yes\W*$/i.test(text) &&
  (holds === "note" ||
    (holds === "status" && !goesOn(text)) ||
    (holds === "text" && (!isKnown || tellsEnd.test(text))));

/** "x 2 weeks", "10 d": how long, and no dose. */
export const isLength = /(?:^| )(?:x ?)?\d+ ?(?:d|days?|wks?|weeks?|months?)\b.*$/i;

/** "Apply thin layer", "lagayen", and not "apply if dry" or "2 drops" */
export const isDone =
  /^(?!.*(?:\d|\b(?:if|when|sos|not?|na|nahin?|mat|half)\b))(?:apply|take|use|put|instil|laga\w*|le(?:in?|n|na)|khaye?i?n|लगा\S*|लाव\S*)(?: [\p{L}\p{M} ]+)?$/iu;

/** What a cell says of its column: "1 morning", "30 days". `told` stands in its row below times of day. */
export function inWords(
  text: string,
  { holds, when, isKnown, text: head }: Column,
  told: readonly string[],
): string {
  const written = withoutLines(text)
    .replace(/^(?:yes\b|[✓✔√])\W*(?=\w)/i, "")
    // "20 units (earlier 16)"
    .replace(when ? /(?<=\d.*)\s*\((?:earlier|was|before|previously|(?:\w+ )?from)\b[^()]*\)/i : /$^/, "");
  // "Yes" below a head that was not read, among times of day
  const said = !isKnown && told.length > 0 && /^yes$/i.test(written) ? "y" : written;
  if (!said || isNone(said) || holds === "nothing" || holds === "before") return "";
  const [, length] = (!when && /^(\d+)d$/.exec(said)) || [];
  if (length) return `x ${length} days`;
  // "- x 2 weeks" below "Night"
  const [long] = (when && isLength.exec(said)) || [];
  if (long)
    return `${inWords(said.slice(0, -long.length), { holds, when, isKnown, text: head } as Column, told)} ${long}`;
  // "Yes" below "Morning" tells when.
  if (holds !== "name" && !when && isSame.test(said)) return "";
  if (when) {
    // "1+0+1" below what looks like the head of one time tells of all.
    if (inPlainWords(said).search(COUNTS) === 0) return said;
    // "After" below "Breakfast"
    if (/^(?:before|after)$/i.test(said))
      return /^at /.test(when) ? `${said} ${when.slice(3)},` : `${when} ${said} food,`;
    // A camera takes "1" for "l".
    const [, count, more = ""] =
      counted.exec(
        inPlainWords(said.replace(/^(?:[✓✔√●•⬤■✅☑*yl]|v{1,2}|yes)$/i, "1").replace(isDone, "1")),
      ) ?? [];
    // "Ye" may have been "½".
    // "1 (after food)" below "Before breakfast"
    const [, order = ""] = /\b(after|before) (?:food|meals?)\b/i.exec(more) ?? [];
    const then = order ? when.replace(/^(?:after|before)\b/, order.toLowerCase()) : when;
    // "1 ml" above "1.5 ml" are two steps.
    const isOther = startsWithDose.test(more);
    if (count && (!more || (goesOn(more) && !isOther) || /^ ?\([a-z ]+\)$/i.test(more)))
      return `${count} ${then}${more},`;
    if (/^\d+(?:\.\d+)? ?m[cg]g?$/i.test(said)) return `${said} ${when},`;
    // "SOS" stands below any of them.
    return told.filter((other) => !isNone(other)).length < 2 &&
      !count &&
      (goesOn(said) || frequencyOf(said) === "as_needed")
      ? said
      : `${UNSURE} ${when},`;
  }
  // Beside times of day, a count below a head that was not read could be one more; 30 are days, or how many to buy.
  if (!isKnown && told.length > 0 && /^(?:y|[½\d] ?(?:tab|cap)\w*)\W*$/i.test(said))
    return `${UNSURE} ${said}`;
  if (!isKnown && /^[^\p{L}\d]*[\d½¼¾/]+[^\p{L}\d]*$/u.test(said) && !datesIn(said).length)
    return Number(said) > 4 && told.every((count) => !(Number.parseFloat(count) > 4) || /[a-z]/i.test(count))
      ? ""
      : `${UNSURE} ${said}`;
  if (holds === "food") return /^a/i.test(head) ? "after food" : "before food";
  if (/^m[cg]g?$/i.test(head) && /^[\d.]+$/.test(said)) return `${said} ${head}`;
  if (holds === "until") {
    if (new RegExp(`^\\W*(?:${lasting.source})`, "i").test(said)) return `x ${said}`;
    return /^\W*\d{1,2}(?: ?[/.-]|(?:st|nd|rd|th)? ?[a-z]{3})/i.test(said)
      ? `until ${said}`
      : // "When the fever stops" is an end, and "SOS" is none.
        /\d|^\W*(?:sos|prn)\W*$/i.test(said)
        ? said
        : "";
  }
  if (holds === "start") return `from ${said},`;
  if (holds === "note") return said;
  // "SOS if vomiting" across all days is said of none of them.
  const isOfAll =
    isDays.test(head) &&
    !isStopped.test(said) &&
    /[a-z]{3,}/i.test(said) &&
    // "4 times a day x 14 days" has days of its own.
    (frequencyOf(said) === "as_needed" ||
      new RegExp(lasting.source, "i").test(said) ||
      !(frequencyOf(said) || goesOn(said)));
  if (holds === "phase" && isOfAll) return said;
  if (holds === "phase") return `${head}: ${isStopped.test(said) ? "no more" : said},`;
  if (/^every$/i.test(head) && /^\d/.test(said)) return `every ${said}`;
  // "1" below "Unit" is one tablet.
  if (/^unit$/i.test(head) && /^[1-4]$/.test(said)) return `${said} each`;
  if (/^(?:puffs?|units?)$/i.test(head) && /^\d+$/.test(said)) return `${said} ${head.toLowerCase()}`;
  // "Fever only" below "For"
  const [, need] = (/^for$/i.test(head) && /^(.+) only$/i.exec(said)) || [];
  if (need && frequencyOf(`if ${need}`) === "as_needed") return `if ${need},`;
  // "Two, after food"
  const figures = /^[a-z]+(?:,|$)/i.test(said) ? inPlainWords(said) : said;
  const [, times, more = ""] =
    (/^(?:(?:(?:no\.?|number) of )?times|time\(s\)|freq)/i.test(head) &&
      /^(\d)((?: ?\(|,? (?:before|after|with|at)\b).*)?$/.exec(figures)) ||
    [];
  if (times) return `${times} times a day${more}`;
  if (isStopped.test(said)) return "then stop";
  // "பின் After"
  const [, order] = /^(?:(?!\p{Script=Latin})[\p{L}\p{M}\s/]+)?(after|before)$/iu.exec(said) ?? [];
  if (order) return `${order} food`;
  // "Chest pain" below "When"
  if (/^when\b/i.test(head) && !frequencyOf(said) && frequencyOf(`if ${said}`) === "as_needed")
    return `if ${said},`;
  const isOfDays = holds === "days" || /^(?:duration|period|course)/i.test(head);
  if (isOfDays && /^\W*(?:x ?)?(?:\d+|…)$/i.test(said)) return `x ${said.replace(/^\W*x/i, "")} days`;
  // "5 - from 2/1", "7 (05 Jan)"
  const [, count = "", start = ""] =
    (isOfDays &&
      /^(\d{1,3})(?: ?d(?:ays?)?)?[\s–(/,-]+(?:(?:from|start\w*(?: on)?|w\.?e\.?f\b\.?)\W*)?(\d.*?)(?: onwards?)?\W*$/i.exec(
        said,
      )) ||
    [];
  if (start && courseIn(`from ${start}`).from) return `x ${count} days, from ${start},`;
  // "2 (30th & 31st)"
  const [, number, on] = (isOfDays && /^(\d{1,2})(?: ?d(?:ays?)?)? ?\((\d[^()]*)\)\W*$/i.exec(said)) || [];
  if (number) return `x ${number} days, only on ${on},`;
  // "4, then for headache"
  const [, first, afterwards] = (holds === "days" && /^(\d{1,2}),? (then .+)$/i.exec(said)) || [];
  if (first) return `x ${first} days, ${afterwards}`;
  // "30 with meals", where the next column has no head
  const [, days, how] =
    (holds === "days" &&
      /^(\d+) ((?:after|before|with) (?:food|meals?|breakfast|lunch|dinner))$/i.exec(said)) ||
    [];
  if (days) return `x ${days} days, ${how}`;
  if (/^(?:duration|period|course|for|how long)/i.test(head) && /^\d+\/(?:7|52|12)$/.test(said))
    return `x ${said}`;
  // Below "Dose"
  return /^(?:\d|½|1\/2)$/.test(figures)
    ? `${figures} ${/^\W*(?:tab|cap)/i.exec(head)?.[0] ?? "each"}`
    : said;
}

/** "Glycomet 500 1" is a name, and a count that stands close to it in the next column. */
export function reachingOver(cell: Cell, columns: readonly Column[], row: readonly Cell[]): Cell[] {
  // It was put below its head already, whatever its width.
  if (cell.to - cell.from !== cell.text.length) return [cell];
  // Nor is "Zofer 4   SOS" four of them.
  if (row.some(({ text }) => frequencyOf(text) === "as_needed")) return [cell];
  // "Glycomet GP 1   1   0   1": each time of day has its own.
  const counts = row.filter(({ text }) => isCount.test(text));
  if (counts.length > 1 && counts.length >= columns.filter(({ when }) => when).length) return [cell];
  // "Before breakfast Mixtard 30": the name begins where all names do.
  const names = columns.find(({ holds }) => holds === "name")?.from ?? 0;
  const before = (at: number) => cell.text.slice(0, at - cell.from).trim();
  const own = wordsOf(cell).find(({ from }) => Math.abs(from - names) < 6 && timeIn(before(from)));
  if (own && cell.from < names - 3)
    return [
      { text: before(own.from), from: cell.from, to: own.from - 1 },
      { text: cell.text.slice(own.from - cell.from), from: Math.max(own.from, names), to: cell.to },
    ];
  const count = wordsOf(cell).at(-1)!;
  const next = columns.find(({ from }) => from > cell.from + 3);
  const isNext =
    next &&
    count.from > cell.from &&
    (holdsInsulin(cell.text) ? /^\d{1,2}$/ : /^(?:\d|½|1\/2)$/).test(count.text) &&
    count.from > next.from - 4;
  if (!isNext) return [cell];
  const text = cell.text.slice(0, -count.text.length).trim();
  return [
    { text, from: cell.from, to: cell.from + text.length },
    { ...count, from: next.from, to: next.from + 1 },
  ];
}

/** Where narrow columns run into each other, "0 1 AF", a word for each column tells which is whose. */
export function inOrder(cells: Cell[], columns: readonly Column[]): Cell[] {
  const at = columns.findIndex(({ holds }) => holds === "name");
  const headed = cells.length < columns.length ? columns.filter(({ text }) => text) : columns;
  // As many cells as columns: each is its own, where letters of another width have moved it away from its head.
  const isAway = (cell: Cell) => {
    const column = columnOf(cell, columns);
    const isOther = cells.some((other) => other !== cell && columnOf(other, columns) === column);
    return isOther && (column.from > cell.to || column.to < cell.from);
  };
  // Where all gaps are alike, no cell stands below its head.
  const isEven = (all: readonly { from: number; to: number }[]) =>
    new Set(all.slice(1).map(({ from }, before) => from - all[before]!.to)).size === 1;
  // "2 puffs" left of the times moves no tick that stands below one of them.
  /** Whether each stands for what the head at its place asks for: a name, or how much at a time of day. */
  const fits = ({ text }: Cell, index: number) => {
    const { when, holds } = headed[index]!;
    return when ? isCount.test(text) : holds === "name" ? /\p{L}{3}/u.test(text) : true;
  };
  const isTick = ({ text }: Cell) => /^[✓✔√]$/.test(text);
  const areAlike =
    !cells.some(isTick) || !cells.some(({ text }) => /^[½\d]/.test(text) && isCount.test(text));
  const isTickBelow = (cell: Cell, index: number) =>
    isTick(cell) && headed.some(({ from, to }, other) => other !== index && from < cell.to && to > cell.from);
  if (
    cells.length === headed.length &&
    cells.length > 2 &&
    ((areAlike && headed.filter(({ when }) => when).length > 1 && cells.every(fits)) ||
      (cells.some(isAway) && !cells.some(isTickBelow)) ||
      (isEven(cells) && isEven(headed)))
  )
    return cells.map(({ text }, index) => ({ text, from: headed[index]!.from, to: headed[index]!.to }));
  // Nor where a remark stands behind the last that has a head.
  const heads = columns.filter(({ text }) => text);
  const isRemark = ({ text }: Cell) => /^\D*[a-z]{3}\D*$/i.test(text);
  if (
    heads.length > 2 &&
    isEven(cells) &&
    isEven(heads) &&
    cells.length === heads.length + 1 &&
    isRemark(cells.at(-1)!)
  )
    return cells.map(({ text }, index) => {
      const { from, to } = heads[index] ?? columns.at(-1)!;
      return { text, from, to };
    });
  const own = cells.findIndex(({ text }) => /[a-z]{3}/i.test(text));
  const behind = cells.slice(own + 1);
  // "1 AF" below "Morning" alone is one cell.
  const isOfOne = ({ text, from, to }: Cell) =>
    /^\S+ (?:[ab]f|[ap]c)$/i.test(text) &&
    columns.filter((column) => column.from < to && column.to > from).length === 1;
  const isTight = (cell: Cell) =>
    /^(?!x \d)(?:\d{1,2}|½|1\/2|[xab-]|[ab]f|[ap]c)(?: (?:\d{1,2}|½|1\/2|[x-]|[ab]f|[ap]c))+$/i.test(
      cell.text,
    ) && !isOfOne(cell);
  const name = cells[own];
  if (!behind.some(isTight) || !name) return cells;
  const [, bare = name.text, count] = /^(.*\d) (\d)$/.exec(name.text) ?? [];
  // "80 mg" beside "0 0 1" is one cell.
  const words = behind.flatMap((cell) => (isTight(cell) ? wordsOf(cell) : cell));
  const wanted = columns.slice(at + 1);
  const place = (texts: readonly string[]) =>
    texts.map((text, index) => ({ text, from: wanted[index]!.from, to: wanted[index]!.to }));
  const texts = words.map(({ text }) => text);
  if (texts.length === wanted.length) return [...cells.slice(0, own + 1), ...place(texts)];
  if (count && texts.length + 1 === wanted.length)
    return [...cells.slice(0, own), { ...name, text: bare }, ...place([count, ...texts])];
  return cells;
}
