import sharp, { type Sharp } from "sharp";
import { readHindi } from "./hindi";
import { layOut, MISSED, median, PHOTO, UNREAD, type Word } from "./layout";
import { evenLight, isGrainy } from "./light";
import { dayIn, figureBefore, isAnd, sumAfter } from "./meant";
import { findPrint, type Print, readStrips, type Strip } from "./print";
import { eraseRules } from "./ruled";
import {
  areSevens,
  arrowIn,
  figureIn,
  halvesIn,
  isDash,
  isRupee,
  isWhole,
  patternIn,
  pointsIn,
  type Sign,
} from "./signs";
import { type Box, isBeside, isInRow, lettersIn, linesIn, type Picture, unreadIn } from "./unread";

/** Time for one picture. It takes ten seconds, and five times as long on a busy machine. */
const pictureMs = 60_000;

/** Large letters are read worse than those of this height, in pixels. */
const readable = 32;

const rawOf = (image: Sharp): Promise<Picture> =>
  image.greyscale().raw().toBuffer({ resolveWithObject: true });

/** A picture with level lines, as large as its letters need it; and the same without the lines of tables and shadows. */
async function prepared(picture: Buffer) {
  const inside = (size: number, withoutEnlargement: boolean) =>
    rawOf(sharp(picture).resize(size, size, { fit: "inside", withoutEnlargement }));
  const small = await inside(1250, false);
  const { height: letter, slope } = lettersIn(small.data, small.info.width);
  const longest = 2500 * Math.min(1, readable / (letter * 2 || 1));
  const read = await inside(Math.round(longest), true);
  const { data, info } = isGrainy(read)
    ? await rawOf(sharp(read.data, { raw: { ...read.info, channels: 1 } }).blur(0.9))
    : read;
  // Turned and enlarged at once, the print stays sharper.
  const larger = longest / Math.max(info.width, info.height) / Math.hypot(1, slope);
  const level = await rawOf(
    sharp(data, { raw: { width: info.width, height: info.height, channels: 1 } }).affine(
      [larger, larger * slope, -larger * slope, larger],
      { background: "#999", interpolator: "bicubic" },
    ),
  );
  const bare = { data: Buffer.from(level.data), info: level.info };
  eraseRules(bare.data, bare.info.width, bare.info.height);
  evenLight(bare.data, bare.info.width, bare.info.height);
  return { level, bare };
}

/** A line of a page; what stands alone in its cell is one too. */
interface Line {
  strip: Strip;
  words: Print[];
}

/** Below it, a sign is only guessed. */
const leastSure = 0.5;

/** From here on, a figure is read surely. */
const sureFigure = 0.97;

/**
 * A digit that was taken for another one can hide an illness: an unsure figure is read again, and has to be the same. Where
 * it is too late for that, it counts as unread.
 */
async function doubtFigures(level: Picture, lines: readonly Line[], isLate: boolean) {
  let unsure = lines.flatMap(({ strip, words }) =>
    words.flatMap((word) =>
      /\d/.test(word.text) && word.sure < (/[a-z]{2}/i.test(word.text) ? leastSure : sureFigure)
        ? { strip, word }
        : [],
    ),
  );
  for (const wider of isLate ? [] : [1, 1.6]) {
    const strips = [...new Set(unsure.map(({ strip }) => strip))];
    const again = await readStrips(level, strips, wider);
    const texts = new Map(strips.map((strip, at) => [strip, figuresOf(again[at]!)]));
    unsure = unsure.filter(({ strip, word }) => {
      const isSame = texts.get(strip)!.includes(figuresOf([word]));
      if (isSame) word.sure = 1;
      return !isSame;
    });
  }
  for (const { word } of unsure) word.sure = 0;
}

/** The figures of some words, without the commas between thousands. */
const figuresOf = (words: readonly Print[]) =>
  words.map(({ text }) => text.replace(/[^\d./]|\.$/g, "")).join("");

const lettersOf = ({ words }: Line) => words.map(({ text }) => text).join("");

/**
 * Typed letters stand so far apart that the figures of a number are found one by one, and the point between them not at
 * all: "8.9" would be an 8 and a 9, and so would "8-9".
 */
async function joinNumbers(level: Picture, lines: readonly Line[]) {
  const parts = new Set<Line>();
  for (const line of [...lines].sort((a, b) => a.strip.x0 - b.strip.x0))
    while (!parts.has(line) && /\d[.,]?$/.test(lettersOf(line))) {
      const { strip, words } = line;
      const high = strip.y1 - strip.y0;
      const next = lines.find(
        (other) =>
          other.strip.x0 > strip.x0 &&
          other.strip.x0 - strip.x1 < high * 0.8 &&
          Math.abs(other.strip.y0 + other.strip.y1 - strip.y0 - strip.y1) < high * 0.7 &&
          /^\.?\d/.test(lettersOf(other)),
      );
      if (!next) break;
      const [y0, y1] = [Math.min(strip.y0, next.strip.y0), Math.max(strip.y1, next.strip.y1)];
      const whole = { ...strip, x1: next.strip.x1, y0, y1 };
      const [read = []] = await readStrips(level, [whole]);
      const textOf = (some: readonly Print[]) => some.map(({ text }) => text).join(" ");
      const [before, after] = [textOf(words).replace(/[.,]$/, ""), textOf(next.words).replace(/^\./, "")];
      if (![".", ",", "-"].some((sign) => textOf(read) === before + sign + after)) break;
      Object.assign(line, { strip: whole, words: read });
      for (const other of lines)
        if (other !== line && isBeside(other.strip, whole, 0) && other.strip.x1 <= whole.x1) parts.add(other);
    }
  return lines.filter((line) => !parts.has(line));
}

/** Whether a word can hold a "½": it is taken for letters or for other figures, but "7.2", "80%", "9-12" and "Dr. V." are none. */
function canBeHalf({ text, sure }: Print) {
  const isFigures =
    /^\(?[\d½…%/vVyYoOlI!|-]+[.,)]*$/.test(text) && !/^\d\d+%|^\d+-\d+$|^[a-z]\.?$/i.test(text);
  // "Becosules" in a hurried hand; "½tab"
  return isFigures || /tab|cap|spoon/i.test(text) || (sure < 0.9 && !/[a-z]{4}/i.test(text));
}

/** What holds a "½", which its shape tells. */
async function readHalf(bare: Picture, level: Picture, word: Box, text = "") {
  // What a fraction is taken for; "6L" can look like one.
  const isDose = /^[\d½…%/vVyYlI!|.,()-]*$/.test(text);
  const signs = halvesIn(bare.data, bare.info.width, word, isDose);
  const known = text.replace(/[.,]$/, "");
  if (!signs.length || signs.length > 9) return undefined;
  if (!isDose && !signs.some((sign) => sign.text === "½")) return undefined;
  // A bracket looks like a 1.
  if (known.startsWith("(") && !signs[0]!.text) signs[0]!.text = "(";
  if (known.endsWith(")") && !signs.at(-1)!.text) signs.at(-1)!.text = ")";
  // Where two signs touch each other, nobody can tell them apart.
  const dashes = (some: readonly (string | undefined)[]) => some.filter((sign) => sign === "-").length;
  if (dashes([...known]) > dashes(signs.map((sign) => sign.text))) return UNREAD;
  const read: string[] = [];
  for (const [at, sign] of signs.entries()) {
    const before = known.length === signs.length && /\d/.test(known[at]!) ? known[at] : undefined;
    read.push(sign.text ?? before ?? (await readSign(bare, level, sign)));
  }
  // The 6 of "625" is none, nor the 4 of "42".
  return /^\d+$/.test(text) && /[½…]\d/.test(read.join("")) ? undefined : read.join("");
}

/** The words of a line, in which a "1-0-1" was read as "-o-1" or "H-1". */
function withPatterns(bare: Picture, words: readonly Print[]) {
  const read = [...words];
  for (const word of words) {
    const isRead = /^(?:\d+|[\dOoIl]-[\dOoIl](?:-[\dOoIl]){1,2})$/.test(word.text) && word.sure > leastSure;
    if (isRead || !read.includes(word) || !/^[\d…OoQIlHtT|!+=/–-]{1,8}$/.test(word.text)) continue;
    const found = patternIn(bare.data, bare.info.width, word);
    // What was read of it is in it.
    const own = word.text
      .replace(/[oOQ]/g, "0")
      .replace(/[Il|!/]/g, "1")
      .replace(/\D/g, "");
    if (!found || !new RegExp([...own].join(".*")).test(found.text)) continue;
    const isWithin = ({ x0, x1 }: Box) => x0 < found.x1 && x1 > found.x0;
    read.splice(read.indexOf(word), 1, { ...word, ...found, sure: 1 });
    for (const other of words)
      if (other !== word && read.includes(other) && isWithin(other)) read.splice(read.indexOf(other), 1);
  }
  return read;
}

/** The words of a line, in which a day was read in parts. */
function withDays(words: readonly Print[]) {
  const read: Print[] = [];
  for (let at = 0; at < words.length; at++) {
    const parts = [words[at]!];
    for (const next of words.slice(at + 1, at + 4)) {
      const { x1, y0, y1 } = parts.at(-1)!;
      if (!/^[\d/.|lI-]+$/.test(next.text) || next.x0 - x1 > (y1 - y0) * 0.6) break;
      parts.push(next);
    }
    const texts = parts.map(({ text }) => text);
    const days = texts.map((_, last) => dayIn(texts.slice(0, last + 1)));
    // What follows a whole day is no part of it: "10/12/2026 - 7.8"
    const whole = days.findIndex((day) => day && day !== UNREAD);
    const count = 1 + (whole < 0 ? days.findLastIndex(Boolean) : whole);
    if (!count) {
      read.push(parts[0]!);
      continue;
    }
    const own = parts.slice(0, count);
    const sure = Math.min(...own.map((part) => part.sure));
    read.push({ ...own[0]!, text: days[count - 1]!, x1: own.at(-1)!.x1, sure });
    at += count - 1;
  }
  return read;
}

/** Whether a word tells how much of a medicine is taken. */
const isDose = (text: string, next = "") =>
  /^[\d½OoIl|]{1,3}(?:-[\d½OoIl|]{1,2}){2,3}$/.test(text) ||
  (/^(?:[\d½]{1,3}|[Il|])$/.test(text) &&
    /^(?:tab|cap|[ob]d\b|td?s\b|hs\b|daily|at\b|in\b|once|twice)/i.test(next));

/** Behind it stands how many, and no arrow: "1 bd", "6 ml", "1 litre" */
const isCounted =
  /^(?:[obt]ds?|hs|qid|qds|sos|stat|tabs?|caps?|(?:m[lg]|mcg)(?![/%])|tsp|drops?|puffs?|units?|lit(?:re|er)s?|glass(?:es)?|cups?|spoons?|sachets?|hours?|hrs?|daily|weekly|once|days?|weeks?|months?|morning|noon|night|at|after|before|x)\b/i;

/** A sign that stands alone, and what it was taken for before. */
async function readSign(bare: Picture, level: Picture, sign: Sign, before?: Print) {
  if (before && before.sure > 0.9 && /[\p{L}\d]/u.test(before.text)) return before.text;
  const figure =
    figureIn(bare.data, bare.info.width, sign) ?? figureIn(bare.data, bare.info.width, sign, sign.shade);
  if (figure) return figure;
  const margin = (sign.y1 - sign.y0) * 0.4;
  const { x0, x1, y0, y1 } = sign;
  const strip = { x0: x0 - margin, x1: x1 + margin, y0: y0 - margin, y1: y1 + margin, slope: 0 };
  const read: Print[] = [];
  for (const wider of [1, 1.3, 1.6]) read.push(...(await readStrips(level, [strip], wider))[0]!);
  const [best] = read.sort((a, b) => b.sure - a.sure);
  const isSure = best && best.sure > 0.7 && read.filter(({ text }) => text === best.text).length > 1;
  return isSure && /^[\w/✓.%#+]+,?$/.test(best.text) ? best.text : UNREAD;
}

/** A sum whose ₹ was passed over or taken for something else, with its comma. */
const withRupee = (text: string) =>
  text
    .replace(/^[…#\p{Script=Han}](?=\d)/u, "₹")
    .replace(/^₹(\d{1,3}(?:,\d{2})*)[.,](\d{3})(?!\d)/, "₹$1,$2");

/** A word of which some signs were passed over, in other widths: two readings that are the same are believed. */
async function readWhole(bare: Picture, level: Picture, { strip }: Line, word: Print) {
  const { y0, y1, slope } = strip;
  const margin = (y1 - y0) * 0.15;
  const lean = ((word.x0 + word.x1 - strip.x0 - strip.x1) / 2) * slope;
  const own = { x0: word.x0 - margin, x1: word.x1 + margin, y0: y0 + lean, y1: y1 + lean, slope };
  const isSum = isRupee(bare.data, bare.info.width, word);
  const read: string[] = [];
  for (const wider of [1, 1.3, 1.6, 2]) {
    const [words = []] = await readStrips(level, [own], wider);
    const written = words.map((one) => one.text).join(" ");
    const text = isSum ? withRupee(written) : written;
    // The "½" of "2½" can be passed over again.
    const isShort = /\d/.test(text) && text.length < word.text.length;
    if (text && !text.includes(UNREAD) && !isShort && read.includes(text)) return text;
    read.push(text);
  }
  return UNREAD;
}

/** What stands between the Hindi words of a stretch that was taken for one word. */
async function readBetween(level: Picture, { strip }: Line, { x0, x1 }: Print, hindi: readonly Print[]) {
  const ends = [x0, ...hindi.flatMap((word) => [word.x0, word.x1]).filter((x) => x > x0 && x < x1), x1];
  const isHindi = (x: number) => hindi.some((word) => word.x0 < x && word.x1 > x);
  const strips = ends.slice(1).flatMap((end, at): Strip[] => {
    const [start, middle] = [ends[at]!, (ends[at]! + end) / 2];
    const lean = (middle - (strip.x0 + strip.x1) / 2) * strip.slope;
    const isWide = end - start > (strip.y1 - strip.y0) * 0.3;
    return isWide && !isHindi(middle)
      ? [{ ...strip, x0: start, x1: end, y0: strip.y0 + lean, y1: strip.y1 + lean }]
      : [];
  });
  const read = (await readStrips(level, strips)).flat();
  // The shape of a lone figure is still looked at.
  return read.map((word) =>
    !/\d/.test(word.text) || word.sure >= sureFigure
      ? word
      : { ...word, text: UNREAD, sure: word.text.length < 2 ? 1 : 0 },
  );
}

const sides = ["x0", "x1", "y0", "y1"] as const;

/** The part of a strip that is on the picture, in whole pixels. */
const within = ({ info }: Picture, { x0, x1, y0, y1 }: Box): Box => ({
  x0: Math.max(0, Math.round(x0)),
  x1: Math.min(info.width, Math.round(x1)),
  y0: Math.max(0, Math.round(y0)),
  y1: Math.min(info.height, Math.round(y1)),
});

/** Whether it is darker on one side of something than on the other: where the paper ends, nothing is printed. */
function isEdge({ data, info }: Picture, { x0, x1, y0, y1 }: Box) {
  const beside = (x: number) =>
    median(Array.from({ length: y1 - y0 }, (_, row) => data[(y0 + row) * info.width + x] ?? 0));
  const [left, right] = [beside(Math.max(0, x0 - 15)), beside(Math.min(info.width - 1, x1 + 14))];
  return Math.abs(left - right) > Math.max(left, right) * 0.15;
}

const sidesOf = (lines: readonly Line[]) =>
  [Math.min(...lines.map(({ strip }) => strip.x0)), Math.max(...lines.map(({ strip }) => strip.x1))] as const;

/** Parts of the lines of a page, each as level as its print: together they cover no more than it. */
const partsOf = (lines: readonly Line[]) =>
  lines.flatMap(({ strip: { x0, x1, y0, y1, slope } }): Box[] => {
    const count = Math.max(1, Math.round(((x1 - x0) * Math.abs(slope) * 4) / (y1 - y0)));
    const wide = (x1 - x0) / count;
    return Array.from({ length: count }, (_, at) => {
      const lean = (at + 0.5 - count / 2) * wide * slope;
      const [left, right] = [x0 + at * wide, x0 + (at + 1) * wide].map(Math.round) as [number, number];
      return { x0: left, x1: right, y0: Math.round(y0 + lean), y1: Math.round(y1 + lean) };
    });
  });

const heightOf = (lines: readonly Line[]) =>
  median(lines.flatMap(({ words }) => words.map(({ y0, y1 }) => y1 - y0)));

/** Print that is in none of some lines. */
const unreadBeside = (bare: Picture, level: Picture, lines: readonly Line[], share?: number) =>
  unreadIn(bare.data, bare.info.width, partsOf(lines), heightOf(lines), share).filter(
    (box) => !isEdge(level, box),
  );

/**
 * What was not read in the rows of a page. Elsewhere nothing is missed: stains, a signature, the paper's edge, the
 * table below it.
 */
const leftIn = (bare: Picture, level: Picture, lines: readonly Line[], share?: number) =>
  unreadBeside(bare, level, lines, share).filter((box) =>
    isInRow(
      box,
      lines.map(({ strip }) => strip),
      heightOf(lines),
    ),
  );

/** The lines that were not found. Between two others, what cannot be read is told. */
async function linesMissed(
  bare: Picture,
  level: Picture,
  lines: readonly Line[],
  fallAt: FallAt,
): Promise<Line[]> {
  const letter = heightOf(lines);
  const known = lines.map(({ strip }) => strip);
  const left = unreadBeside(bare, level, lines);
  // There is no time for all that a stained paper has.
  const strips = linesIn(left, known, letter)
    .slice(0, 12)
    .map(({ x0, x1, y0, y1 }): Strip => {
      const middle = (y0 + y1) / 2;
      const slope = (fallAt(x1, middle) - fallAt(x0, middle)) / (x1 - x0);
      const margin = Math.round(letter * 0.25 - (Math.abs(slope) * (x1 - x0)) / 2);
      return { x0: x0 - margin, x1: x1 + margin, y0: y0 - margin, y1: y1 + margin, slope };
    });
  const read = await readStrips(level, strips);
  return strips.flatMap((strip, at) => {
    const words = read[at]!;
    if (median(words.map(({ sure }) => sure)) > 0.8) return { strip, words };
    return isInRow(strip, known, letter) ? [] : { strip, words: [{ ...strip, text: UNREAD, sure: 1 }] };
  });
}

/** Figures and ticks that stand alone in their cells are taken for specks at first. */
async function lookForMore(
  bare: Picture,
  level: Picture,
  lines: readonly Line[],
  alone: readonly Line[],
): Promise<Line[]> {
  const words = lines.flatMap((line) => line.words);
  const letter = heightOf(lines);
  const more: Line[] = [];
  const [left, right] = sidesOf([...lines, ...alone]);
  for (const [at, box] of leftIn(bare, level, lines).entries()) {
    const { x0, x1, y0, y1 } = box;
    const found = alone.find((line) => isBeside(line.strip, box, 0));
    const isFigure = found?.words.some(({ text, sure }) => /^[2-9]$/.test(text) && sure > 0.9);
    // A stroke can be the "/" between two words, or what is left of a table's line: that is shorter.
    const isStroke = !isFigure && (x1 - x0) * 2 < y1 - y0;
    const isOther = isStroke && (y1 - y0 < letter * 0.7 || words.some((word) => isBeside(word, box, letter)));
    // There is no time for all specks of a stained paper.
    const isTold = at < 60 && !isOther && !box.isDash;
    const text = isTold
      ? ((await readHalf(bare, level, box)) ?? (await readSign(bare, level, box, found?.words[0])))
      : box.isDash && isDash(bare.data, bare.info.width, box)
        ? "-"
        : UNREAD;
    if (text === UNREAD && (x1 < left || x0 > right)) continue;
    more.push({ strip: found?.strip ?? { ...box, slope: 0 }, words: [{ text, sure: 1, x0, x1, y0, y1 }] });
  }
  // A dash that is hardly darker than the paper stands in a row, and above or below other dashes or figures.
  const known = [...lines, ...alone, ...more].map(({ strip }) => strip);
  const cells = [...alone, ...more].filter(isLoneFigure).map(({ strip }) => strip);
  const isLevel = (one: Box, other: Box) => Math.abs(one.y0 + one.y1 - other.y0 - other.y1) < letter * 0.7;
  for (const box of leftIn(bare, level, [...lines, ...alone, ...more], 0.92)) {
    const isCell =
      known.some((strip) => isLevel(strip, box)) &&
      cells.some(({ x0, x1 }) => box.x0 < x1 && box.x1 > x0) &&
      !more.some(({ strip }) => isBeside(strip, box, letter));
    if (box.isDash && isCell && isDash(bare.data, bare.info.width, box))
      more.push({ strip: { ...box, slope: 0 }, words: [{ ...box, text: "-", sure: 1 }] });
  }
  return more;
}

/** What else is darker than the paper in the rows of a page: there an empty cell may not be one. */
function darkIn(bare: Picture, level: Picture, lines: readonly Line[]) {
  const [left, right] = sidesOf(lines);
  return leftIn(bare, level, lines, 0.92).filter(
    ({ isDash, x0, x1 }) => !isDash && x1 >= left && x0 <= right,
  );
}

type FallAt = (x: number, y: number) => number;

const isNumber = ({ words }: Line) => words.length === 1 && /^[<>]?\d[\d.,]*$/.test(words[0]!.text);

const isLoneFigure = ({ words }: Line) => words.length === 1 && /^[\d½✓-]{1,3}$/.test(words[0]!.text);

/** Lines that begin, end or have their middle below each other, from left to right. */
function columnsOf(lines: readonly Line[], usual: number) {
  const columns: Line[][] = [];
  const beginBelow = ({ strip: one }: Line, { strip: other }: Line) =>
    Math.abs(one.x0 - other.x0) < usual * 0.6;
  const isBelow = ({ strip: one }: Line, { strip: other }: Line) =>
    Math.abs(one.x1 - other.x1) < usual * 0.6 || Math.abs(one.x0 + one.x1 - other.x0 - other.x1) < usual;
  for (const line of [...lines].sort((a, b) => a.strip.x0 - b.strip.x0)) {
    const { x0, y0, y1 } = line.strip;
    const isBehind = ({ strip }: Line) =>
      x0 > strip.x1 && x0 - strip.x1 < usual && Math.abs(strip.y0 + strip.y1 - y0 - y1) < usual / 2;
    // The 400 of "Ibuprofen 400" is no cell.
    const isResult = isNumber(line) && !lines.some(isBehind);
    // A title can end where some cell does, and so can one of many names beside it.
    const fits = columns.map((others) => {
      const isBeside = isResult && others.filter(({ strip }) => strip.x1 < x0).length * 2 > others.length;
      return others.filter((other) => beginBelow(line, other) || (!isBeside && isBelow(line, other))).length;
    });
    const most = Math.max(0, ...fits);
    if (most) columns[fits.indexOf(most)]!.push(line);
    else columns.push([line]);
  }
  return columns;
}

const flatOf = ({ x0, x1, y0, y1 }: Box, fallAt: FallAt) =>
  (y0 + y1) / 2 - fallAt((x0 + x1) / 2, (y0 + y1) / 2);

/**
 * How far down each line of a page would be if it was flat. On bent paper, a whole column is moved against those to its
 * left: by as much as makes most of its cells stand in their rows.
 */
function levelsOf(lines: readonly Line[], fallAt: FallAt) {
  const usual = median(lines.map(({ strip }) => strip.y1 - strip.y0));
  const levels = new Map<Line, number>();
  const unsure = new Set<Line>();
  let head: number | undefined;
  const flat = ({ strip }: Line) => flatOf(strip, fallAt);
  const steps = Array.from({ length: 41 }, (_, at) => ((at - 20) * usual) / 15);
  for (const column of columnsOf(lines, usual)) {
    const placed = [...levels];
    const rows = [...new Set(levels.values())];
    const rowOf = (line: Line, off: number) => {
      const level = flat(line) - off;
      const [nearest] = rows.sort((a, b) => Math.abs(a - level) - Math.abs(b - level));
      if (nearest === undefined || Math.abs(nearest - level) >= usual * 0.25) return undefined;
      // Two lines of a cell are no row.
      const isTaken = placed.some(
        ([{ strip }, row]) =>
          Math.abs(row - nearest) < usual * 0.5 &&
          strip.x0 < line.strip.x1 - usual &&
          strip.x1 > line.strip.x0 + usual,
      );
      return isTaken ? undefined : nearest;
    };
    const fits = steps.map((off) => column.filter((line) => rowOf(line, off) !== undefined).length);
    const most = Math.max(...fits);
    const best = steps.filter((_, at) => fits[at] === most).sort((a, b) => Math.abs(a) - Math.abs(b));
    // Where many cells are empty, those of another row can seem to fit better.
    const isMoved = most > fits[20]! + 1 && most > column.length * 0.7 && fits[20]! * 2 < column.length;
    const off = isMoved ? best[0]! : 0;
    // Results by hand can stand half a line below their rows, or above them; the head of their column does not.
    const numbers = column.filter(isNumber);
    const among = (by: number) => numbers.filter((line) => rowOf(line, by) !== undefined).length;
    const isOpen = steps.some(
      (by, at) => Math.abs(by - off) > usual * 0.5 && fits[at] === most && among(by) >= among(off),
    );
    if (isMoved && isOpen && numbers.length * 2 > column.length) for (const line of numbers) unsure.add(line);
    for (const line of column) levels.set(line, rowOf(line, off) ?? flat(line) - off);
    if (column.filter(isLoneFigure).length * 2 <= column.length) continue;
    const figures = column.filter(isLoneFigure).sort((a, b) => levels.get(a)! - levels.get(b)!);
    const [first] = figures;
    // "1", "2" and "3" count the rows.
    const counts = figures.map((line) => Number(lettersOf(line)));
    if (counts.length > 2 && counts.every((count, at) => !at || count === counts[at - 1]! + 1)) continue;
    // "8 am  2 pm  9 pm" can have been found as one line.
    const heads = [...levels].flatMap(([line, level]) =>
      !isLoneFigure(line) &&
      line.strip.x0 < first!.strip.x1 &&
      line.strip.x1 > first!.strip.x0 &&
      level < levels.get(first!)!
        ? level
        : [],
    );
    if (!heads.length) heads.push(levels.get(first!)!);
    head ??= Math.max(...heads);
    const hasHead = heads.some((level) => Math.abs(level - head!) < usual * 0.4);
    // It fits in two places, or the heads of its table do not stand in one row.
    const isTwice = best.some((other) => Math.abs(other - off) > usual * 0.5) && most > fits[20]!;
    if (isTwice || !hasHead) for (const line of column) unsure.add(line);
  }
  return { levels, unsure };
}

/** A number by hand whose 7 has no bar counts as unread: it may be a 1. Among doses of 0, it can be nothing else. */
function doubtSevens(bare: Picture, lines: readonly Line[]) {
  const noughts = lines.filter((line) => lettersOf(line) === "0").map(({ strip }) => strip);
  for (const { strip, words } of lines) {
    const [word, ...others] = words;
    if (!word || others.length || !/^[\d.,<>-]*7[\d.,-]*$/.test(word.text)) continue;
    if (areSevens(bare.data, bare.info.width, word, word.text)) continue;
    const isLevel = ({ y0, y1 }: Box) => Math.abs(y0 + y1 - strip.y0 - strip.y1) < strip.y1 - strip.y0;
    const isBelow = ({ x0, x1 }: Box) => x0 < strip.x1 && x1 > strip.x0;
    if (word.text === "7" && noughts.some(isLevel) && noughts.some(isBelow)) word.text = "1";
    else word.sure = 0;
  }
}

/** A page as text, as if it had been held level. `dark` is what was not read, as far as there was time to look for it. */
function textOf(lines: readonly Line[], fallAt: FallAt, dark?: readonly Box[]) {
  const usual = median(lines.map(({ strip }) => strip.y1 - strip.y0));
  const { levels, unsure } = levelsOf(lines, fallAt);
  /** A figure between two rows of a table: nobody can tell whose it is. */
  const isAdrift = (line: Line) => {
    if (unsure.has(line) && (isLoneFigure(line) || isNumber(line))) return true;
    if (!isLoneFigure(line)) return false;
    const offs = [...levels].flatMap(([other, level]) => (other === line ? [] : level - levels.get(line)!));
    const above = Math.max(...offs.filter((off) => off <= 0));
    const below = Math.min(...offs.filter((off) => off > 0));
    return (
      above < -usual * 0.3 && below > usual * 0.3 && below - above > usual * 1.25 && below - above < usual * 3
    );
  };
  const missed = (dark ?? []).map((box) => {
    // A column that was moved takes what is dark in it along.
    const column = lines.filter(({ strip }) => strip.x0 < box.x1 && strip.x1 > box.x0);
    return flatOf(box, fallAt) - median(column.map((line) => flatOf(line.strip, fallAt) - levels.get(line)!));
  });
  const nearest = (level: number) =>
    Math.max(usual * 0.6, Math.min(...[...levels.values()].map((other) => Math.abs(other - level))));
  const words = lines.flatMap((line) =>
    line.words.map(
      ({ text, sure, x0, x1 }): Word => ({
        text: (sure < leastSure && /[\p{L}\d]/u.test(text)) || isAdrift(line) ? UNREAD : text,
        left: x0,
        right: x1,
        middle: levels.get(line)!,
        height: usual * 0.7,
        isMissed: missed.some((level) => Math.abs(level - levels.get(line)!) <= nearest(level)),
      }),
    ),
  );
  // Where a figure can belong to another row, an empty cell may be none.
  return (dark && !unsure.size ? PHOTO : PHOTO + MISSED) + layOut(words, true);
}

/** What a page says, or nothing where it is not held this way, or no text at all. */
async function readPage({ level, bare }: Awaited<ReturnType<typeof prepared>>, until: number) {
  const { strips, fallAt } = await findPrint(level);
  strips.sort((a, b) => b.x1 - b.x0 - (a.x1 - a.x0));
  const isLong = (long: number, short: number) => long > short * 2;
  const lying = strips.filter(({ x0, x1, y0, y1 }) => isLong(x1 - x0, y1 - y0));
  if (lying.length <= strips.filter(({ x0, x1, y0, y1 }) => isLong(y1 - y0, x1 - x0)).length)
    return undefined;
  let lines: Line[] = [];
  // The longest lines tell whether it is text at all: wood, leaves and faces are "read" too, but never surely.
  for (let at = 0; at < strips.length; at += 12) {
    const some = strips.slice(at, at + 12);
    // What there is no time for is told to be unread.
    const read =
      at > 0 && Date.now() > until
        ? some.map(({ x0, x1, y0, y1 }) => [{ text: UNREAD, sure: 1, x0, x1, y0, y1 }])
        : await readStrips(level, some);
    lines.push(...read.map((words, i) => ({ strip: some[i]!, words })));
    const words = lines.flatMap((line) => line.words).filter(({ text }) => /[a-z]{2}/i.test(text));
    if (median(words.map(({ sure }) => sure)) < 0.6) return undefined;
  }
  for (const line of lines) {
    const points = lettersOf(line).length < 2 && pointsIn(bare.data, bare.info.width, line.strip);
    if (points) line.words = [{ ...line.strip, ...line.words[0], text: points, sure: 1 }];
  }
  const isLate = Date.now() > until;
  const usual = median(lines.map(({ strip }) => strip.y1 - strip.y0));
  // A speck between two words
  lines = lines.filter(({ strip }) => strip.y1 - strip.y0 > usual * 0.35);
  if (!isLate) {
    lines.push(...(await linesMissed(bare, level, lines, fallAt)));
    lines = await joinNumbers(level, lines);
  }
  await doubtFigures(level, lines, isLate);
  for (const line of lines) {
    if (Date.now() > until) break;
    const hindi = await readHindi(level, line.strip);
    const isSame = (one: Print, other: Print) => one.x0 < other.x1 && one.x1 > other.x0;
    // "40 सुबह 1" can be taken for one number.
    for (const word of line.words.filter(({ text }) => /\d.*…|….*\d/.test(text)))
      if (hindi.some((one) => isSame(one, word)))
        line.words.splice(line.words.indexOf(word), 1, ...(await readBetween(level, line, word, hindi)));
    // What is read surely is no Hindi; but a short word of it looks like a figure, as "और" like a 3, and a longer one like "1ue".
    const known = line.words.filter(({ text, sure }) => sure > 0.9 && !/^\d(?!m[cgl]|g)[a-z]/.test(text));
    const more = hindi.filter(
      (word) =>
        !known.some(
          (one) => isSame(one, word) && (one.text.length > 1 || !/[\u0900-\u0963]{2}/.test(word.text)),
        ),
    );
    line.words = [...line.words.filter((word) => !more.some((one) => isSame(one, word))), ...more].sort(
      (a, b) => a.x0 - b.x0,
    );
  }
  for (const { words } of lines)
    for (const [at, word] of words.entries()) {
      const isApart = word.text === UNREAD;
      const sum = withRupee(isApart ? UNREAD + (words[at + 1]?.text ?? "") : word.text);
      if (sum.startsWith("₹") && !word.text.startsWith("₹") && isRupee(bare.data, bare.info.width, word))
        word.text = isApart ? "₹" : sum;
    }
  for (const word of lines.flatMap(({ words }) => words)) {
    if (word.text === UNREAD && !isLate)
      word.text = (await readHalf(bare, level, word)) ?? (await readSign(bare, level, word));
    const half =
      word.text !== UNREAD && word.text.length < 10 && canBeHalf(word)
        ? await readHalf(bare, level, word, word.text)
        : undefined;
    if (half) Object.assign(word, { text: half, sure: 1 });
  }
  for (const line of lines)
    for (const word of line.words)
      if (word.text.length > 1 && word.text.includes(UNREAD) && !/[½-]/.test(word.text))
        Object.assign(word, { text: isLate ? UNREAD : await readWhole(bare, level, line, word), sure: 1 });
  for (const line of lines) line.words = withDays(withPatterns(bare, line.words));
  // The two halves of a "1-0-0" each were widened to the whole of it.
  const isSamePrint = (one: Print, other: Print) =>
    one.text === other.text && sides.every((side) => Math.abs(one[side] - other[side]) < 3);
  lines = lines.filter(({ words: [word, ...others] }, at) => {
    const before = lines.slice(0, at).flatMap((line) => line.words);
    return !word || others.length || !before.some((other) => isSamePrint(other, word));
  });
  for (const { words } of lines)
    for (const [at, word] of words.entries()) {
      const before = words[at - 1];
      // Its shaft is thin: it is as high as the figure before it.
      const next = words[at + 1]?.text ?? "";
      if (isAnd(before?.text, word.text, next)) word.text = "&";
      // "Zinc + Iron", "1 + 0 + 1"
      const isPlus =
        word.text === "+" &&
        (/^\p{Lu}\p{Ll}{2}/u.test(next) || [before?.text, next].every((one) => /^[\dOo½]$/.test(one ?? "")));
      const arrow =
        before &&
        !isPlus &&
        next !== "+" &&
        !isCounted.test(words[at + 1]?.text ?? "") &&
        !/[\u0900-\u097f]/.test(before.text) &&
        /^[1IltTJ!|/+↑↓…]$/.test(word.text) &&
        arrowIn(level.data, level.info.width, {
          ...word,
          y0: Math.min(word.y0, before.y0),
          y1: Math.max(word.y1, before.y1),
        });
      if (arrow) Object.assign(word, { text: arrow, sure: 1 });
      // "V2-0-1" would be two tablets for the half one; "06-May-2026" is a day.
      if (/^[\dvyoil½…%/|]{1,3}(?:-[\dvyoil½…%/|]{1,3}){2,3}$/i.test(word.text))
        word.text = word.text.replace(/[vy%][/\d]*(?=-|$)/gi, UNREAD);
      const text = sumAfter(before?.text, figureBefore(word.text, words[at + 1]?.text));
      // A lone stroke before "week"
      if (text === "1" && figureIn(bare.data, bare.info.width, word, 0.6) === "1") word.sure = 1;
      word.text = text;
      // Of "12,100", "1, 100" can be left on a crease, of "5,09,000" only "5, …", and of "13,998" only "….998".
      const isTorn = /^\D{0,3}\d{1,2}(?:,\d\d)*,$/.test(text) && /^\d{3}$/.test(next);
      // "3 iB . …"
      const behind = words
        .slice(at + 1)
        .find((other) => !/^(?:[.,:;'"]|(?![mdf]L|mEq|pH)\p{Ll}\p{Lu})/u.test(other.text));
      const isPart = behind?.text.startsWith(UNREAD) && (behind.text !== next || /[.,]$/.test(text));
      const isCount = at === 0 && /^\d\d?\.$/.test(text);
      if (isTorn || (/\d[.,]?$/.test(text) && isPart && !isCount)) word.text = words[at + 1]!.text = UNREAD;
      if (before?.text === UNREAD && /^[.,]?\d/.test(text) && word.x0 - before.x1 < (word.y1 - word.y0) * 0.3)
        word.text = UNREAD;
    }
  for (const { words } of lines) {
    const usual = median(words.flatMap(({ text, y0, y1 }) => (/^\d+$/.test(text) ? y1 - y0 : [])));
    for (const [at, word] of words.entries()) {
      const next = words[at + 1]?.text;
      // "25 mg h od"
      const isNone =
        word.text === "0" || (/^[hkvyz#%]$/i.test(word.text) && /m[cg]g?$/i.test(words[at - 1]?.text ?? ""));
      if (
        (isNone && isDose("1", next)) ||
        (isDose(word.text, next) &&
          // "o-l-o" was a small half.
          (word.sure < 0.7 || !isWhole(bare.data, bare.info.width, word, word.text, usual)))
      )
        word.text = UNREAD;
    }
  }
  // In a script that is not known, each letter looks like a 0.
  const all = lines.flatMap(({ words }) => words);
  const noughts = all.filter(({ text }) => /^[0O]+[.,:;]*$/.test(text));
  if (noughts.filter(({ text }) => text.length > 1).length * 3 > all.length)
    for (const word of noughts) Object.assign(word, { text: UNREAD, sure: 1 });
  if (isLate) return textOf(lines, fallAt);
  // A sign that stands alone is read by itself.
  const alone = lines.filter((line) => lettersOf(line).length < 2);
  const long = lines.filter((line) => !alone.includes(line));
  const more = await lookForMore(bare, level, long, alone);
  const rest = alone.filter(({ strip, words }) => words.length && !more.some((line) => line.strip === strip));
  // A lone dash can look like a "2": no ink is as high as a figure there.
  for (const { strip, words } of rest.filter(isLoneFigure))
    if (isDash(bare.data, bare.info.width, within(bare, strip)))
      Object.assign(words[0]!, { text: "-", sure: 1 });
  const found = [...long, ...more, ...rest];
  doubtSevens(bare, found);
  return textOf(found, fallAt, darkIn(bare, level, found));
}

/** The printed text of a picture, whichever way it was held; nothing where it cannot be read surely enough. */
export async function readPicture(bytes: Uint8Array): Promise<string> {
  const upright = await sharp(bytes, { limitInputPixels: 60e6 })
    .rotate()
    .resize(2500, 2500, { fit: "inside", withoutEnlargement: true })
    .greyscale()
    .png()
    .toBuffer();
  const until = Date.now() + pictureMs;
  for (const turned of [0, 90, 270, 180]) {
    if (Date.now() > until) break;
    const picture = turned ? await sharp(upright).rotate(turned).png().toBuffer() : upright;
    const text = await readPage(await prepared(picture), until);
    if (text) return text;
  }
  return "";
}
