import { GAP, MISSED, PHOTO, UNREAD } from "../../papers/layout";
import { cellsOf } from "../labReports/table";
import { begins, goesOn } from "./entries";
import { findMedicines } from "./find";
import { ownTime } from "./howOften";
import { inEnglish } from "./languages";
import { isOrdinary, UNSURE } from "./words";

/** What tells how to take something, and what stands around it: a camera can miss the blanks between. */
const WORDS =
  "afternoon|alternate|after|apply|and|at|an|a|bedtime|before|breakfast|by|bd|capsules?|caps?|daily|days?|dinner|drops?|each|empty|evening|every|fever|food|for|glass|hourly|hours?|half|hs|if|in|lunch|meals?|milk|months?|morning|ml|mouth|needed|night|noon|of|once|one|on|or|od|pain|puffs?|required|sos|spoons?|stomach|tablets?|tabs?|take|tds|the|then|thrice|times?|to|tsp|twice|two|units?|warm|water|weeks?|when|with|x|\\d+(?:\\.\\d+)?";

const areWords = new RegExp(`^(?!(?:${WORDS})$|[\\d.]+$)(?:${WORDS})+$`, "i");
const firstWords = new RegExp(`^(${WORDS})(?=(?:${WORDS})+$)`, "i");

/** "5mlinwarmwater" as "5 ml in warm water". */
function apart(word: string): string {
  if (!areWords.test(word) || (/^[a-z]+$/i.test(word) && isOrdinary(word)) || findMedicines(word).length)
    return word;
  const read: string[] = [];
  let rest = word;
  for (let next = firstWords.exec(rest)?.[1]; next; next = firstWords.exec(rest)?.[1]) {
    read.push(next);
    rest = rest.slice(next.length);
  }
  return [...read, rest].join(" ");
}

const inFigures = (text: string) => text.replace(/o/gi, "0").replace(/[lI|]/g, "1");

const FORM = "tab|cap|syp|syr|inj|susp|oint";

/** Letters and figures that look alike, where only one of them makes a word: "TAXlM-O 2OO", "Fo1vite 5 rng l - O - l". */
const ALIKE: readonly (readonly [seen: RegExp, meant: string | ((seen: string) => string)])[] = [
  // "T . Atarax", "1 ) Tab"
  [new RegExp(`(?<![\\p{L}\\d])(${FORM}|[TC]|\\d{1,2}) (?=[.)] )`, "giu"), "$1"],
  // "Tab  Alerid   1": two blanks part no cells.
  [
    /^\s*(?:\d+[.)]? +)?(?:tab|cap|syp|inj)\.? {2}[a-z]+.*?(?= {3}|$)/i,
    (cell) => `${cell.replace(/(?<=[a-z.]) {2}(?=[a-z])/i, " ")} `,
  ],
  // "Taxim - O 200", and not "Lantus - N 10", "Mixtard - M 20 N 10"
  [
    /(?<=[A-Za-z]{4}) [-–] (?=(?!(?:OD|BD|TDS|TID|QID|HS|SOS|AC|PC|BF|AF|AM|PM|RE|LE|BE|NO|X|I[VM]|SC|TAB|CAP|SYP|INJ|N \d+|[MA] \d+ [ANE])\b)[A-Z]{1,3}(?: \d| {2}|\s*$))/g,
    "-",
  ],
  // "c ontinue"
  [
    /(?<![\p{L}\d.])[a-z] [a-z]{4,}(?![\p{L}\d])/gu,
    (words) => {
      const whole = words.replace(" ", "");
      return !isOrdinary(words.slice(2)) && isOrdinary(whole) ? whole : words;
    },
  ],
  // "TabNicardia"
  [/\b(Tab|Cap|Syp|Inj)(?=[A-Z][a-z]{2})/g, "$1 "],
  // "4O", "lO", "1OOmcg", "O.25"
  [
    /(?<![\p{L}\d.])(?:[1-9l][\dO]*O[\dO]*|l\d+|O(?=\.\d))(?=\s?(?:m[cg]g?|g|ml|iu|k|d)?(?![\p{L}\d]))/gu,
    inFigures,
  ],
  // "Pantop4O"
  [/(?<=\p{L}{4})[1-9][\dO]*O(?![\p{L}\d])/gu, (figures) => ` ${inFigures(figures)}`],
  // "1 O l"
  [/(?<!\S)[01lO] [01lO] [01lO](?!\S)/g, inFigures],
  // "l - O - l"
  [/(?<![\p{L}\d.-])[\dOl½](?:\s*[-–—+]+\s*[\dOl½]){1,3}(?![\p{L}\d.])/gu, inFigures],
  [
    /(?<![\p{L}\d])[li](?=½| ?(?:tabs?|caps?|spoon|sachet|puff|od|OD|bd|BD|tds|TDS|hs|HS|goli)\b|\s*[.)]\s+[A-Z])|(?<=(?<!\S)[01] )l(?= [01](?!\S))/gu,
    "1",
  ],
  [/(?<![\p{L}\d])ii(?= (?:od|bd|tds|hs)\b)/giu, "2"],
  // "VERTlN", "M0NTAIR", "CETZ1NE", "lFA"
  [
    /(?<![\p{L}\d])(?=[A-Z]*[l01])[A-Zl01]*[A-Z](?![\p{Ll}\d])/gu,
    (word) =>
      /[A-Z]{2}|[A-Z][l01][A-Z]/.test(word) && !/^(?:[01]+[A-Z]+|[A-Z]\d[A-Z]\d?)$/.test(word)
        ? word.replace(/0/g, "O").replace(/[l1]/g, "I")
        : word,
  ],
  [/(?<![\p{L}\d])0(?=[A-Z]{3}|[a-z]{3}|D\b)/gu, "O"],
  [/\bS0S\b/g, "SOS"],
  [/\b([PTN])0(?=T?\b)/gi, "$1O"],
  [/\b0RS\b/g, "ORS"],
  [/\bH5\b/g, "HS"],
  [/\b8D\b|(?<=\b1 )BO\b/g, "BD"],
  // "Fo1vite", "P1us", "J0intace", "ful1"
  [/(?<=\p{L})1(?=\p{Ll})|(?<=\b(?:fu|ti|wi|a)l)1\b/gu, "l"],
  [/(?<=\p{L})0(?=\p{Ll})/gu, "o"],
  // "Azithra1 500" and "saka1", and not "Amaryl1"
  [
    /\b[a-z]{4,}1(?!\w)/gi,
    (word) => {
      const other = word.replace("1", "l");
      const isMeant = findMedicines(other).length > 0 || ownTime.test(inEnglish(other));
      return !findMedicines(word).length && isMeant ? other : word;
    },
  ],
  // "5 rnl", "2 rnonths", "8 arn"
  [/(?<=\d ?)(?:rn[l1]|m1)\b/g, "ml"],
  [/(?<=\d ?)rng\b/g, "mg"],
  [/(?<=\b\d\d? ?)arn\b/g, "am"],
  [/(?<=\b[ap]m\b.*\d ?)prn\b/g, "pm"],
  [/(?<!\p{L})rn(?=[aeiou])|rn(?=[pb])|(?<=\bo\.)rn(?=\.)|\brn(?=\/w\b)/gu, "m"],
  // "3 tirnes", and not "burn"
  [
    /\b(?!(?:prn|morn)\b)[a-z]+rn[a-z]*\b/gi,
    (word) => {
      const other = word.replace("rn", "m");
      return !isOrdinary(word) && isOrdinary(other) ? other : word;
    },
  ],
  [/(?<![\p{L}\d])l(?=[b-df-hj-np-tvwxz][a-z]{2}|nj\b)/gu, "I"],
];

/** A line with its letters and figures as they were meant. */
export const withLetters = (line: string) =>
  ALIKE.reduce(
    (text, [seen, meant]) =>
      typeof meant === "string" ? text.replace(seen, meant) : text.replace(seen, (found) => meant(found)),
    line,
  );

/** What cameras make of figures and blanks: "Atorval0", "Mox S00", "CapRaciper", "1-0-13d". */
const mended = (text: string) =>
  text
    // "T hyronorm" and "CLO T RIMAZOLE"
    .replace(/\b([A-Z]*)( ?)\bT ([a-z]{3,})/gi, (all, before: string, blank: string, after: string) => {
      const isKnown = (name: string) => findMedicines(name).length > 0 && !findMedicines(after).length;
      if (isKnown(`${before}T${after}`)) return `${before}T${after}`;
      return isKnown(`T${after}`) ? `${before}${blank}T${after}` : all;
    })
    .replace(/\bT (?=[a-z]{3})/g, "T")
    // Letters of another language
    .replace(/(?<![\d.,])0{3,}(?![\d.,])|∞/g, UNREAD)
    .replace(/(?<=[a-z])0+(?=[a-z])/gi, (signs) => "o".repeat(signs.length))
    // "AlpraxO.25", "Alprax O 25 mg"
    .replace(/(?<=\p{Ll})O(?=\.\d)/gu, " 0")
    .replace(/(?<!\p{L})o(?=\.\d)/giu, "0")
    .replace(/(?<!\S)[O0] \d+(?= ?m[cg]g?\b)/g, UNREAD)
    // "8z.5 mcg"
    .replace(/(?<![\w.])\d+[a-wyz]\.?\d*(?= ?m[cg]g?\b)/gi, UNREAD)
    // "3 TIME S A DAY": "a day" alone would be once.
    .replace(/(?<=\b(?:TIME|DAY|WEEK|MONTH|TABLET|DROP|PUFF|UNIT)) S\b/g, "S")
    // A dash
    .replace(/(?<!\S)[一二](?!\S)/g, "-")
    .replace(/(?<=[a-z]{3})[lI](?=[05]\b)/g, " 1")
    .replace(/\bS(?=[05]0\b)/g, "5")
    .replace(/ [Il] (?=[A-Z][a-z]+(?: [a-z]+)*:)/g, " | ")
    .replace(/(?<=\b(?:Tab|Cap|Syp|Inj))(?=[A-Z])|(?<=[a-z]{3})(?=[A-Z]{1,3}\b)/g, " ")
    .replace(/\bS(?= ?days?\b)/g, "5")
    // "Dolo6501-0-1x5d": all strengths end like this.
    .replace(
      /(?<=[a-z]{3} ?)(\d{0,2}[05])([0-2½o]-[0-2½o]-[0-2½o])(?![\d.-])/gi,
      (_, strength, times) => ` ${strength} ${inFigures(times)} `,
    )
    .replace(/\b([0-3½]-[0-3½]-[0-3½])(?=\d+ ?d)/g, "$1 ")
    .replace(/[a-z\d.]{5,}/gi, apart);

/** Whether a line is a medicine's name, with nothing but its number beside it. */
function isBareName(line = "") {
  const cells = cellsOf(line);
  const [name] = cells.slice(-1);
  const isAlone = cells.length === 1 || (cells.length === 2 && /^\W*\d{1,2}\W*$/.test(cells[0]!.text));
  return isAlone && (begins(name!.text) || findMedicines(name!.text).length > 0) && !ownTime.test(name!.text);
}

/** Sheets are wavy: how a medicine is taken can stand somewhat above its name, as a line of its own. */
function levelled(lines: readonly string[]) {
  const read: string[] = [];
  for (let at = 0; at < lines.length; at++) {
    const line = lines[at]!;
    const next = lines[at + 1] ?? "";
    const cells = cellsOf(line);
    const isDose =
      cells.length > 1 &&
      cells.every(({ text }) => /^[\W\d]+$/.test(text) || goesOn(text)) &&
      !isBareName(read.at(-1)) &&
      isBareName(next) &&
      cellsOf(next).at(-1)!.to < cells[0]!.from;
    read.push(isDose ? next.replace(GAP, "").padEnd(cells[0]!.from) + line.slice(cells[0]!.from) : line);
    if (isDose) at++;
  }
  return read;
}

const isTime = /^(?:morning|(?:after)?noon|evening|night|bedtime)$/i;

/** The lines of photographed pages, with their slips put right and each cell where it stood. */
export function withoutSlips(lines: readonly string[]) {
  if (!lines.some((line) => line.startsWith(PHOTO))) return [...lines];
  // "OD … 5 days", where all others have "x 5 days"
  const hasLengths = lines.some((line) => /\s[x×] ?\d+ ?(?:d|w|m)/i.test(line));
  const mend = (text: string) =>
    hasLengths
      ? mended(text).replace(/(?<!\S)… (?=\d+ ?(?:d|days?|wks?|weeks?|months?)\b)/gi, "x ")
      : mended(text);
  const ticks = lines.filter((line) => /^\s*v [A-Z]/.test(line)).length;
  const read = lines.flatMap((line) => {
    // The next page begins here.
    if (line.startsWith(GAP)) return line;
    // Grain of the paper
    if (/^[\s….·_–—-]+$/.test(line)) return [];
    const cells = cellsOf(line.replace(GAP, ""));
    // "Telma 40   morning   night" had a box before each, of which one was ticked.
    const isOfBoxes = (at: number) =>
      isTime.test(cells[at]!.text) &&
      isTime.test(cells[at - 1]?.text ?? "") &&
      (begins(cells[0]!.text) || findMedicines(cells[0]!.text).length > 0);
    const text = cells.reduce((all, { text, from }, at) => {
      if (isOfBoxes(at)) return `${all}   ${UNSURE} ${text}`;
      const cell = at ? mend(text) : mend(text).replace(/^v(?= [A-Z])/, ticks > 1 ? "•" : "v");
      return (all && `${all}   `).padEnd(from) + cell;
    }, "");
    return text + (line.includes(MISSED) ? MISSED : "") + (line.endsWith(GAP) ? GAP : "");
  });
  return levelled(read);
}
