import { GAP, MISSED } from "../../papers/layout";
import { type Cell, cellsOf } from "../labReports/table";
import { type Chances, type PolicyRole, policyRolesOf } from "../lines/roles";
import { datesIn, months } from "../papers/dates";
import { isReference, topicOf } from "./headings";
import { linesInEnglish } from "./hindi";
import { treatmentsIn } from "./question";
import { isOpen, withOwnHeads, withoutPageColumns, withWholeRows } from "./wraps";

/** A line of a page, or a row of its table. */
export interface Line {
  cells: Cell[];
  /** More than the usual distance lies below it. */
  hasGap: boolean;
  /** It heads what follows, whatever it says. */
  isHeading?: boolean;
  /** Behind it goes on what stood before the heading above. */
  isBack?: boolean;
  /** It stands beside a heading that says the opposite. */
  isAnswer?: boolean;
  /** A question, with its answer */
  isReply?: boolean;
  /** How likely it is what. */
  chances?: Chances<PolicyRole>;
}

/** Tells what each line is, as it stands on the paper. */
export function withRoles(lines: readonly Line[]): Line[] {
  const texts = lines.map(({ cells }) => cells.map(({ text }) => text).join("   "));
  const chances = policyRolesOf(linesInEnglish(texts));
  return lines.map((line, at) => ({ ...line, chances: chances[at] }));
}

/** The sign of the rupee, as cameras see it. */
const rupee = /(?<![\w₹])[X%¥€£\u4e00-\u9fff](?= ?(?:\d[\d,]{2}|\d+(?:\.\d+)? ?(?:l|cr)))/gi;

/** Where amounts have that sign, one without it can have it for its first digit: "34,028" is ₹4,028. */
const doubtful = /(?<![\w,.₹%¥€£…-] ?|(?:rs\.?|inr) )3[1-9]\d?(?:,\d\d)*,\d{3}\b/gi;

/** Cameras see letters in figures. */
const inFigures = (text: string) => text.replace(/O/gi, "0").replace(/[lI](?=[\d,/-])/g, "1");

const yearless = new RegExp(
  `(?<![\\d/.-])(\\d{1,2}) (${months})[a-z]*(?= ?(?:-|–|to|till) ?(\\d{1,2}) (${months})[a-z]*,? (20\\d\\d)\\b)`,
  "gi",
);
const dayless = new RegExp(
  `(?<!\\d(?:st|nd|rd|th)?[ ,./-]{0,2})\\b(?:${months})[a-z]* 20\\d\\d(?= ?(?:-|–|to|till) ?\\d{1,2} (?:${months}))`,
  "gi",
);

/** "April 2026 - March 2027", "January to December 2026" */
const byMonth = new RegExp(
  `(?<!\\d(?:st|nd|rd|th)?[ ,./-]{0,2})\\b(${months})[a-z]*(?: (20\\d\\d))? ?(?:-|–|to|till) ?(${months})[a-z]* (20\\d\\d)\\b`,
  "gi",
);

function inWholeMonths(_: string, from: string, written: string | undefined, to: string, year: string) {
  const [first, last] = [from, to].map((month) => months.split("|").indexOf(month.toLowerCase())) as [
    number,
    number,
  ];
  const end = new Date(Date.UTC(Number(year), last + 1, 0)).getUTCDate();
  return `1 ${from} ${written ?? Number(year) - Number(first > last)} to ${end} ${to} ${year}`;
}

const ofMonth = new RegExp(`(?<=\\d(?:st|nd|rd|th)) of (?=(?:${months}))`, "gi");

const placeInYear = (day: string, month: string) => months.indexOf(month.toLowerCase()) * 31 + Number(day);

/** Where somebody travels, "£" and "€" are no rupees. */
const ofEurope =
  /\b(?:euros?|eur|gbp|pounds|schengen|europe|united kingdom|uk|ireland|germany|france|italy|spain|netherlands)\b/i;

const inRupees = (text: string) =>
  text.search(rupee) < 0 || ofEurope.test(text) ? text : text.replace(doubtful, "…").replace(rupee, "₹");

/** On some photos words and even commas stand apart, with two blanks between those of a cell, and more behind it. */
function withWholeCells(text: string) {
  const [gaps = [], commas = []] = [/\S {2}(?=\S)/g, /[a-z\d] [,;](?= )/gi].map(
    (apart) => text.match(apart) ?? [],
  );
  if (gaps.length < 5 || commas.length < 3) return text;
  return text.replace(/\S+(?: {1,2}\S+)+/g, (cell) => cell.replace(/ {2}/g, " ").padEnd(cell.length));
}

/** "inc|uded" and "Pol|cy"; but "Cataract|24 months" is of a table, and so is "maternity|not covered" there. */
const withLetters = (text: string) =>
  /\p{Ll}\|[\p{Lu}\d₹]/u.test(text)
    ? text
    : text.replace(/(?<=\p{Ll})\|(?=\p{Ll})/gu, "l").replace(/(?<=\bpol)l(?=cy\b)/gi, "i");

const besideNo =
  "(?:is(?:me|ka)?|ka|pais[ae]|cover(?:ed)?|kavar|shaa?mil|mil(?:eg|t)[aei]|diya|jay?eg[aei]|jat[aei]|hot[aei]|hog[aei]|hain?)";
/** "Physiotherapy   Cover nahi hai", "Hearing aid: nahi milega", "Dental   Nahi" */
const refusedInHindi = new RegExp(
  `(?<=^ ?|: ?| {2}|\\t)(?:${besideNo} )*(?:nahin?|nhi)(?: ${besideNo})*(?=\\.?(?:$| {2}|\\t))`,
  "gim",
);

/** Cameras take the lines of a table for letters, too. */
export const cleaned = (text: string) =>
  inRupees(withWholeCells(withLetters(text)))
    .replace(refusedInHindi, (words) =>
      (/cover|kavar|mil|diya/i.test(words) ? "Not covered" : "No").padEnd(words.length),
    )
    .replaceAll(MISSED, "")
    // Figures of all Indian scripts
    .replace(/[\u0966-\u0d6f]/g, (sign) => (/\p{Nd}/u.test(sign) ? `${(sign.charCodeAt(0) - 6) % 16}` : sign))
    .replace(/(?<=\b(?:am|are|can|do|does|have|if|may|must|should|what|when|will) )\|(?= \w)/gi, "I")
    .replace(/ — /g, " – ")
    // "SUM   INSURED   :   RS   3,00,000", as typewriters set it
    .replace(/^(?=.* : )\S+(?: {2,4}\S+)+$/gm, (line) => line.replace(/ +/g, " "))
    // "15th of July 2026"
    .replace(ofMonth, " ")
    // "1 Jan - 31 Jan 2027", "July 2026 to 30 June 2027"
    .replace(
      yearless,
      (from, day: string, month: string, lastDay: string, lastMonth: string, year: string) => {
        // "20 Dec - 10 Jan 2027" and "15 Mar - 14 Mar 2027" begin the year before.
        const isBefore = placeInYear(day, month) > placeInYear(lastDay, lastMonth);
        return `${from} ${Number(year) - Number(isBefore)}`;
      },
    )
    .replace(dayless, "1 $&")
    .replace(byMonth, inWholeMonths)
    // "23.03.2026-22.03.2027"
    .replace(/(?<=\d{4})-(?=\d{1,2}([./-])\d{1,2}\1\d{2,4}\b)/g, " - ")
    // "3,oo,oo0", "2O27", "0l-Jul", "lst"
    .replace(/(?<![\p{L}\d])[\dOolI]{0,9}\d[\dOolI,./-]{0,25}(?!\p{L}|\d)/gu, inFigures)
    .replace(/(?<!\p{L})[lI](?=st\b|[/-]\d|-[A-Z][a-z]{2}\b|, ?20\d\d)/gu, "1")
    // "Rs5lakh" has a figure, and no letter.
    .replace(/(?<=[a-z]{2})(?=\d+(?:lakh|lac|crore|day|month|year|hour)s?\b)/gi, " ")
    // "benef1ts", "D1sease", "sect1on", "prem1um": hardly a word has an "l" there
    .replace(
      /(?<=(?<![\p{L}\d])[bdfghmnprstvwBDFGHMNPRSVW]|[a-z][bcdfghmnprstvwx])(?<!wor)1(?=[bcdfghklmnprstvwxz])(?!\S{0,40}@)|(?<=[a-z])1(?=(?:od|on|al)s?\b)|(?<=[Pp]re(?:m|rn))1(?=u)/gu,
      "i",
    )
    // "WA1TING", "Tol1 free"
    .replace(/(?<=(?<![\w/-])[A-Z]{2,})1(?=[A-Z]{2,}(?![\w/-]))/g, "I")
    .replace(/(?<=\btol)1(?= ?free)/gi, "l")
    // "il1ness"
    .replace(/(?<=\bi)[l1]{2}(?=ness)/g, "ll")
    // "C1aims", "1imit", "cau5ed"
    .replace(/(?<=(?<![\p{L}\d])[BCFGPS])1(?=[a-z]{2})/gu, "l")
    .replace(
      /(?<![\p{L}\d.,])1(?=(?:imit|ist(?!\b)|oss|ett?er|ess|ong|ower|iver|ump|imb|eft|akhs?\b))/gu,
      "l",
    )
    .replace(/(?<=[a-z])5(?=[a-z]{2})(?!\S{0,40}@)/g, "s")
    // "se1f", "lCU", "N0T C0VERED"
    .replace(/(?<=[a-z])[1I](?=[a-z])(?!nd\b|\S{0,40}@)/g, "l")
    .replace(/(?<=[A-Z])l(?=[A-Z])|(?<=[A-Z]{3})l(?![\p{L}\d])|\b[l1](?=CU\b)/gu, "I")
    .replace(/(?<![\w/-])(?=(?:0*[A-Z]){2})[A-Z0]+(?![\w/-])/g, (word) => word.replaceAll("0", "O"))
    // "N0t", "Peri0d", "0perations"
    .replace(/(?<=\p{L})0(?=[a-z])|(?<=(?<![\p{L}\d])[a-z]{1,3})0(?![\p{L}\d])/gu, "o")
    .replace(/(?<![\p{L}\d])0(?=[a-z]{3})/gu, "O")
    .replace(/(?<![\p{L}\d])0(?=[fnr](?!\p{L}))/gu, "o")
    .replace(/\bC0(?=\.| L)/g, "CO")
    .replace(/\bN0(?= ?[.:])/g, "No")
    .replace(/(?<!\p{L})l(?=(?:ns|NS)(?!\p{L}))/gu, "I")
    // "lnsurance", "lRDAI", "lf", "Tota1", "fu11"
    .replace(/(?<![\p{L}\d])[l1](?=[nm][a-z]{2}|[A-Z]{2})|(?<![\p{L}\d])l(?=[fnst](?!\p{L}))/gu, "I")
    .replace(/(?<=[a-z][aiou])11?(?![\p{L}\d])/gu, (ones) => "l".repeat(ones.length))
    // "Heaith"
    .replace(/(?<=\bhea)i(?=th)/gi, (letter) => (letter === "I" ? "L" : "l"))
    // "lllness"
    .replace(/(?<!\p{L})[lI1]{1,3}lness/gu, "Illness")
    // "rnedical", "treatrnent", "adrnitted", "frorn"; "Matemity", "hemia"
    .replace(
      /(?<!\p{L})rn(?=[a-z])|rn(?=ents?\b|[pb])|(?<=\bco)rn(?=m)|(?<=\b(?:ad|fro|na|ti|ho|sa|li|a))rn(?=i[st]|\b|es?\b|ounts?\b)/gu,
      "m",
    )
    .replace(/(?<=\b(?:mate|he|inte|exte))m(?=ity\b|ias?\b|al\b)/gi, "rn")
    // "Prern", "Surn insured", "roorn"
    .replace(/(?<=\b(?:pre|clai|roo|su|ter)|iu)rn(?=s?\b|i(?:um|urn)\b)/gi, "m")
    .replace(/[❌✖✕☒]\uFE0F?/g, "✗")
    .replace(/[✅☑]\uFE0F?/g, "✓")
    // Only beside a ticked box does an empty one tell anything.
    .replace(/☐/g, /☑/.test(text) ? "✗" : "•")
    // "Room rent ......... ₹5,000"
    .replace(/ ?[.…_]{5,} ?/g, (dots) => " ".repeat(dots.length))
    .replace(/… ?(?=\d{1,3}(?:,\d\d)*,\d{3}\b)/g, "₹ ")
    // "13,2…5", "₹1…,875" and "7 March 20…7" tell nothing for sure.
    .replace(/(?<![\w/])(?:\d+,[\d,]*|(?<=(?:₹|\brs\b\.?|\binr\b) ?)\d+)…[\d,…]*/gi, "…")
    .replace(/(?<=\d[./-]|[a-z]{3}[ ,.'-]{1,2})20?\d?…\d{0,2}(?![\d,])/gi, "…")
    // "Rs 40,00" has lost a nought.
    .replace(/((?:₹|\brs\b\.?|\binr\b) ?)\d+(?:,\d+)*,\d{1,2}(?![\d,]*\d)/gi, "$1…")
    // "4 Organ donor" and "4 . Organ donor" have lost the dot of their number, or its place.
    .replace(
      /(?<=^\s*| {3})(\d{1,2}) (?:\. ?)?(?=[A-Z][a-z])(?!(?:Lakh|Lac|Crore|Day|Week|Month|Year|Hour|Member|Person)s?\b|(?:Jan|Feb|Mar|Apr|May|Jun|Jul|Aug|Sep|Oct|Nov|Dec)[a-z]*\b)/gm,
      "$1. ",
    )
    // "t011.12.2027"
    .replace(/(?<![\p{L}\d])t[0o] ?(?=\d{1,2}[./-]\d{1,2}[./-]\d)/gu, "to ")
    // "Call18003451919"
    .replace(/(?<=[a-z]{3})(?=\d{4})/g, " ")
    // The number of a clause stands in a column of its own.
    .replace(/(?<=\S) (?:Section|Clause) \d{1,2}(?:\.\d+)*(?= *\f?$)/gm, "")
    // A stain; beside words it can have been a "not", or an amount.
    .replace(/^[ …]+(?=\f?$)/gm, "");

/** Whether a cell only begins the next one, as in a list. In a table a dash can stand for nothing, so there it must be near. */
const isSign = ({ text, to }: Cell, entry: Cell, at: number) =>
  at || text === "-"
    ? /^[^\p{L}\d₹✓✔✗✘×]{1,2}$/u.test(text) &&
      entry.from < to + 5 &&
      /^(?!Not?\b)\p{Lu}\p{Ll}+[ ,]/u.test(entry.text)
    : /^[^\p{L}\d₹]{1,2}$/u.test(text) && /[\p{L}\d]/u.test(entry.text);

/** The cells of a line; the sign before an entry is no cell of its own. */
const withoutSigns = (cells: readonly Cell[]) =>
  cells.flatMap((cell, at) => {
    const [sign, entry] = [cells[at - 1], cells[at + 1]];
    if (entry && isSign(cell, entry, at)) return [];
    if (!sign || !isSign(sign, cell, at - 1)) return cell;
    return {
      ...cell,
      text: `${/^[✓✔✗✘×]$/.test(sign.text) ? sign.text : "•"} ${cell.text}`,
      from: sign.from,
    };
  });

/** A colon or the sign of the rupee in a column of its own belongs to what follows. */
const isLead = (cell?: Cell) => /^(?::|:? ?(?:₹|(?:rs|inr)\b\.?))$/i.test(cell?.text ?? "");

/** "Insured: Asha | S.I.: | 5,00,000" */
const isLabel = (cells: readonly Cell[], at: number) =>
  at > 0 && /\w\.?:$/.test(cells[at]!.text) && !isReference(cells[at + 1]?.text ?? "");

const withoutLeads = (cells: readonly Cell[]) =>
  cells.flatMap((cell, at) => {
    const before = cells[at - 1];
    if ((isLead(cell) || isLabel(cells, at)) && cells[at + 1]) return [];
    if (isLabel(cells, at - 1)) return { ...cell, text: `${before!.text} ${cell.text}`, from: before!.from };
    return isLead(before) ? { ...cell, text: `${before!.text} ${cell.text}`.replace(/^: ?/, "") } : cell;
  });

/** Cameras see letters in ticks and crosses: "v" and "X" in a column of their own, where no clauses are counted "iv". */
function withMarks(rows: readonly Cell[][]): Cell[][] {
  const others = rows.flatMap((cells) => cells.slice(1).map(({ text }) => text));
  if (others.some((text) => /^(?:i{2,3}|iv|vi{1,3}|ix)$/i.test(text))) return [...rows];
  const hasTicks = others.some((text) => /^[v✓✔]$/i.test(text));
  return rows.map((cells) =>
    cells.map((cell, at) => {
      const isSum = !hasTicks && /^\d/.test(cells[at + 1]?.text ?? "");
      if (!at || isSum) return cell;
      return { ...cell, text: cell.text.replace(/^x$/i, "✗").replace(/^v$/i, "✓") };
    }),
  );
}

/** "valid till 1" and "Oct 2027" below it are one date, "Rs" and "2,00,000" one sum. */
function withWholeFigures(rows: readonly Cell[][]): Cell[][] {
  const read = rows.map((cells) => [...cells]);
  for (const [at, cells] of read.entries()) {
    const [last, next] = [cells.at(-1), read[at + 1]?.[0]];
    if (!last || !next) continue;
    const [end, start] = [last.text.slice(-14), next.text.slice(0, 14)];
    // "Telephone 2233 4455." above "3.2 Bills"
    if (/\d{3}\.$/.test(end)) continue;
    const whole = `${end}${/[-/.]$/.test(end) ? "" : " "}${start}`;
    // "Sum Rs. | Bonus Rs." above "5,00,000 | 1,00,000" are columns.
    const isTable = cells.length > 1 && cells.length === read[at + 1]!.length;
    const isSum = !isTable && /(?:₹|\b(?:rs|inr)\.?)$/i.test(end) && /^\d/.test(start);
    if (!isSum && datesIn(whole).length <= datesIn(end).length + datesIn(start).length) continue;
    cells[cells.length - 1] = {
      ...last,
      text: `${last.text.slice(0, -end.length)}${whole}${next.text.slice(14)}`,
    };
    read[at + 1]!.shift();
  }
  return read;
}

/** "24 m", "2 yrs" and "30 d" in a cell of their own, or before what waits so long */
const withWholeTimes = (text: string) =>
  text
    .replace(
      /(?<=^|\b(?:after|for|within|first) |[:=] ?)(\d{1,2}) ?yrs?\b/gi,
      (_, count) => `${count} year${count === "1" ? "" : "s"}`,
    )
    .replace(/^(\d{1,2}) ?(?:m|[Mm]ths?)\.?(?=$| {2})/, "$1 months")
    .replace(/^(\d{1,3}) ?d\.?(?=$| {2})/i, "$1 days");

/** Of thirty full pages. Whoever makes up more would keep everybody waiting. */
const mostLines = 3000;

export function linesOf(text: string): Line[] {
  const printed = cleaned(text).split("\n");
  const rows = withWholeFigures(printed.map(cellsOf)).map((cells) =>
    cells.map((cell) => ({ ...cell, text: withWholeTimes(cell.text) })),
  );
  const lines = withMarks(rows.map((cells) => withoutSigns(withoutLeads(cells))))
    .map((cells, at) => ({ cells, hasGap: printed[at]!.endsWith(GAP) }))
    .filter(({ cells }) => cells.some(({ text }) => /[\p{L}\d✓✔✗✘×]/u.test(text)))
    .slice(0, mostLines);
  return withWholeRows(withOwnHeads(withoutPageColumns(lines)));
}

export const within = (tolerance: number, a: number, b: number) => Math.abs(a - b) <= tolerance;

/** What goes on in small letters, or in brackets, began on the line above. */
export const goesOn = (text: string) =>
  // "ii. Co-payment" is counted.
  /^(?!\(?[ivx]+[.)] )(?:[a-z][a-z]|\(?(?:and|or|of|in|for|to|the|what)\b|a [a-z]|[(&/])/.test(text);

/** "06-2027" was broken after its dash. */
const joined = (above: string, below: string) => `${above}${/\w-$/.test(above) ? "" : " "}${below}`;

export const textOf = (cells: readonly Cell[]) => cells.map(({ text }) => text).join(" ");

export const begins = /^(?:[•●▪*✓✔✗✘>«+–-]|\d+(?:\.\d+)+ |\(?(?:[a-z]|[ivx]+|\d{1,2})[.)](?!\d))/i;

/** Whether a line has the columns of a row. */
const isInTable = (line: Line | undefined, { cells }: Line) =>
  !!line?.cells[1] &&
  within(2, line.cells[0]!.from, cells[0]!.from) &&
  within(3, line.cells[1].from, cells[1]!.from);

/** "Pre and post | 60 days" above "Hospitalisation": a lone word in a table heads nothing where the name above it is not over. */
export function withWholeNames(lines: readonly Line[]): Line[] {
  const rows: Line[] = [];
  for (const [at, line] of lines.entries()) {
    const row = rows.at(-1);
    const { text, from } = line.cells[0]!;
    const [name, ...others] = row?.cells ?? [];
    const isAlone =
      line.cells.length === 1 &&
      !line.isHeading &&
      !begins.test(text) &&
      /^[^:]{3,34}(?<![:.,;])$/.test(text);
    if (
      !row ||
      !name ||
      !others.length ||
      row.hasGap ||
      !isAlone ||
      !within(2, name.from, from) ||
      !/[a-z]/.test(text)
    ) {
      rows.push(line);
      continue;
    }
    const { head, office } = line.chances ?? { head: 1, office: 1 };
    const isInRow =
      line.hasGap || (isInTable(lines[at + 1], row) && head < 0.5 && !(text.includes(" ") && topicOf(text)));
    const names = lines.slice(Math.max(0, at - 10), at + 10).filter((one) => isInTable(one, row));
    const longest = Math.max(...names.map(({ cells }) => cells[0]!.text.length));
    // "Hernia, piles" above "and fistula"
    const isSame = /^[a-z]/.test(text) && /^[A-Z]/.test(name.text);
    const isFull = name.text.length + text.split(" ")[0]!.length > 0.8 * longest;
    if (isInRow && isFull && office < 0.5 && (isSame || !treatmentsIn(text).length))
      rows[rows.length - 1] = {
        ...row,
        cells: [{ ...name, text: `${name.text} ${text}` }, ...others],
        hasGap: line.hasGap,
      };
    else rows.push(line);
  }
  return rows;
}

/** Lines that were only broken because their cell ended are one again. */
export function unbroken(lines: readonly Line[]): Line[] {
  const near = (at: number, reach: number) => lines.slice(Math.max(0, at - reach), at + reach);
  /** Whether the next word had no room behind a text, where others below and above it end. */
  const isFull = ({ from, to }: Cell, next: string, at: number) => {
    const beside = near(at, 10).flatMap(({ cells }) => cells.filter((cell) => within(3, cell.from, from)));
    const edge = Math.max(...beside.map((cell) => cell.to));
    // Letters are not equally wide.
    return to - from + next.split(" ")[0]!.length + 1 > (edge - from) * 0.8;
  };
  const rows: Line[] = [];
  for (const [at, line] of lines.entries()) {
    const row = rows.at(-1);
    const [cell, ...others] = line.cells;
    const { text, from, to } = cell!;
    const above = row?.cells.findLast((one) => one.from <= from + (row.cells.length > 1 ? 3 : 5));
    // No line of a cell reaches into the next one.
    const isOver = row?.cells.some((one) => above && one.from > above.from && one.from < to);
    const isEntry = others.length > 0 || line.isHeading || row?.isHeading || begins.test(text);
    if (!row || !above || isEntry || isOver) {
      rows.push(line);
      continue;
    }
    // After an entry in small letters, the next one is as small; below a gap, one begins further right.
    const isOn =
      goesOn(text) &&
      !/^\W*[a-z]/.test(above.text.replace(begins, "")) &&
      (!row.hasGap || within(4, above.from, from));
    // "c. 60 days before and 90" above "days"
    const isOfEntry = isOn && !row.hasGap && begins.test(above.text);
    // "Air ambulance: not covered" says by itself what it is.
    const isOwn = /^\p{Lu}[^:]{2,40}: \S/u.test(text);
    const isCell = above !== row.cells[0] && within(5, above.from, from) && !isOwn;
    const isPart =
      isOfEntry ||
      // "Early stage cancer" above "(in situ, early" and "prostate, thyroid)"
      (!row.hasGap && /\([^)]*$/.test(above.text) && /^[^(]*\)/.test(text)) ||
      (!row.hasGap && row.cells.length > 1 && /^\([^)]*$/.test(text)) ||
      // "Send the original bills within 15 days of discharge to:"
      (!row.hasGap && above.text.length > 40 && /\b(?:to|at):$/.test(above.text)) ||
      // "SINDHU GENERAL" above "INSURANCE CO. LTD."
      /^(?:insurance|assurance) (?:co\b|company|ltd|limited)(?![\w .]* ?:)/i.test(text) ||
      // "… by the attending Medical" above "Practitioner."
      (!row.hasGap && to - from < 20 && above.to - above.from > 75 && /^\S+\.$/.test(text)) ||
      // "… Premium:" above "Rs 1,180" in running text, and not "What you wait for" above "30 days for any illness"
      (((isOpen(above.text) && !/^what\b/i.test(above.text)) ||
        (above.text.length > 40 && above.text.endsWith(":"))) &&
        /^(?:₹|rs\b|inr\b|[A-Z/-]*\d)/i.test(text)) ||
      // "Call" above "040 2345 6789" in running text, and not "24 months: …" above "36 months: …"
      (!row.hasGap &&
        above.text.length > 60 &&
        !/^\d/.test(above.text) &&
        !/^\d+ (?:days|months|years?): /.test(text) &&
        !/[.;:]$/.test(above.text) &&
        /^(?:\d|[A-Z]+[/-][A-Z\d/-]*\d)/.test(text) &&
        isFull(above, text, at)) ||
      // "Loss of | Rs 40,000" above "one eye"
      (!row.hasGap &&
        row.cells.length > 1 &&
        /^[a-z]/.test(text) &&
        /\b(?:of|for|with|by|in|at|to|from)$/i.test(above.text)) ||
      // "… for 60 days after you have" above "left the hospital."
      (isOn &&
        !row.hasGap &&
        above.text.length > 35 &&
        !/[.:;]$/.test(above.text) &&
        /[a-z]\.$/.test(text)) ||
      // "Treatment under AYUSH in" above "Government hospitals"
      (!row.hasGap &&
        above.text.length > 20 &&
        /^(?!what|how|wh[oe]).*\b(?:in|under|by)$/i.test(above.text) &&
        !topicOf(above.text)) ||
      // No heading ends so; "Maternity: No" is an answer, and "Plan A" a name.
      (!row.hasGap &&
        (above.text.endsWith(" a") ||
          /(?<!\/)\b(?:outside|without|during|than|and|or|the|an|per|due|not|(?<![:?=–-] ?)no)$/i.test(
            above.text,
          ))) ||
      ((isOn || (!row.hasGap && isCell)) && isFull(above, text, at));
    if (isPart) {
      const whole = { ...above, text: joined(above.text, text), to: above.from + text.length };
      const cells = row.cells.map((one) => (one === above ? whole : one));
      rows[rows.length - 1] = { ...row, cells, hasGap: line.hasGap };
    } else rows.push(line);
  }
  return rows;
}
