import { median } from "./layout";
import { brightnessAround } from "./ruled";

/** A part of a picture. */
export interface Box {
  x0: number;
  y0: number;
  x1: number;
  y1: number;
}

/** A grey picture, a byte for each pixel. */
export interface Picture {
  data: Buffer;
  info: { width: number; height: number };
}

/** The ink that hangs together with a point; it is wiped out of `ink`. */
function blobAt(ink: Uint8Array, width: number, start: number) {
  const box: Box = { x0: width, y0: ink.length / width, x1: 0, y1: 0 };
  const around = [-width - 1, -width, -width + 1, -1, 1, width - 1, width, width + 1];
  const waiting = [start];
  ink[start] = 0;
  for (let at = waiting.pop(); at !== undefined; at = waiting.pop()) {
    const [x, y] = [at % width, Math.floor(at / width)];
    box.x0 = Math.min(box.x0, x);
    box.x1 = Math.max(box.x1, x + 1);
    box.y0 = Math.min(box.y0, y);
    box.y1 = Math.max(box.y1, y + 1);
    for (const next of around)
      if (ink[at + next]) {
        ink[at + next] = 0;
        waiting.push(at + next);
      }
  }
  return box;
}

/** Which pixels are darker than the paper around them, of whose brightness ink has a share at most. */
function inkIn(grey: Uint8Array, width: number, share = 0.8) {
  const paper = brightnessAround(grey, width, grey.length / width);
  return grey.map((bright, at) => Number(bright < paper[at]! * share));
}

/** How high most letters of a page are in pixels, and how much its lines lean; 0 where it holds hardly any. */
export function lettersIn(grey: Uint8Array, width: number) {
  const ink = inkIn(grey, width);
  const letters: Box[] = [];
  for (let at = ink.indexOf(1); at >= 0; at = ink.indexOf(1, at)) {
    const box = blobAt(ink, width, at);
    const [wide, high] = [box.x1 - box.x0, box.y1 - box.y0];
    if (high > 4 && wide > high * 0.2 && wide < high * 2) letters.push(box);
  }
  if (letters.length < 20) return { height: 0, slope: 0 };
  /** The feet of most letters stand in few rows of pixels where the lines are level. */
  const inLine = (slope: number) => {
    const feet = new Map<number, number>();
    for (const { x0, x1, y1 } of letters) {
      const row = Math.round(y1 - (slope * (x0 + x1)) / 2);
      feet.set(row, (feet.get(row) ?? 0) + 1);
    }
    return [...feet.values()].reduce((sum, count) => sum + count ** 2, 0);
  };
  const slopes = Array.from({ length: 161 }, (_, at) => (at - 80) / 1000);
  const found = slopes.map(inLine);
  const most = Math.max(...found) * 0.97;
  const slope = median(slopes.filter((_, at) => found[at]! >= most));
  return { height: median(letters.map(({ y0, y1 }) => y1 - y0)), slope };
}

/** Whether two things stand closer in a line than the cells of a table. */
export const isBeside = (one: Box, other: Box, letter: number) =>
  one.y0 < other.y1 && other.y0 < one.y1 && one.x0 < other.x1 + letter && other.x0 < one.x1 + letter;

/** The part of a picture that holds two others. */
const around = (one: Box, other: Box): Box => ({
  x0: Math.min(one.x0, other.x0),
  x1: Math.max(one.x1, other.x1),
  y0: Math.min(one.y0, other.y0),
  y1: Math.max(one.y1, other.y1),
});

/** Print that was not read. */
interface Unread extends Box {
  /** A line as long as a letter, which stands for nothing in a table. */
  isDash?: boolean;
}

/**
 * Print that is in none of the words that were read: a lone "1" in a wide cell is taken for a speck. `letter` is how
 * high the page's words are.
 */
export function unreadIn(
  grey: Uint8Array,
  width: number,
  words: readonly Box[],
  letter: number,
  share?: number,
): Unread[] {
  const height = grey.length / width;
  const ink = inkIn(grey, width, share);
  // On bent paper, the letters at the end of a long line stand out of it.
  const margin = Math.max(3, Math.round(letter / 4));
  for (const { x0, y0, x1, y1 } of words)
    for (let y = Math.max(0, y0 - margin); y < Math.min(height, y1 + margin); y++)
      ink.fill(0, y * width + Math.max(0, x0 - 3), y * width + Math.min(width, x1 + 3));

  const found: Box[] = [];
  const dashes: Unread[] = [];
  for (let at = ink.indexOf(1); at >= 0; at = ink.indexOf(1, at)) {
    const box = blobAt(ink, width, at);
    const [wide, high] = [box.x1 - box.x0, box.y1 - box.y0];
    const isDash = high < letter * 0.3 && wide > high * 1.5 && wide > letter * 0.2 && wide < letter * 1.5;
    if (isDash && high > 1 && !words.some((word) => isBeside(word, box, letter)))
      dashes.push({ ...box, y0: box.y0 - (letter >> 1), y1: box.y1 + (letter >> 1), isDash });
    // What is left of a table's line is thinner than any figure.
    if (high > letter * 0.5 && high < letter * 2.6 && wide > high * 0.17 && wide < letter * 2)
      found.push(box);
  }
  // Letters that follow each other are one word.
  const joined: Box[] = [];
  for (const box of found.sort((a, b) => a.x0 - b.x0)) {
    const before = joined.find(
      ({ x1, y0, y1 }) => box.x0 - x1 < letter / 2 && Math.abs(y0 + y1 - box.y0 - box.y1) < letter,
    );
    if (!before) joined.push(box);
    else Object.assign(before, around(before, box));
  }
  return [...joined, ...dashes.filter((dash) => !joined.some((box) => isBeside(box, dash, letter)))];
}

/** Whether something stands in the row of a line. Beside a name that takes two lines, a figure stands between them. */
export const isInRow = ({ y0, y1 }: Box, lines: readonly Box[], letter: number) =>
  lines.some((line) => (y0 + y1) / 2 > line.y0 - letter / 2 && (y0 + y1) / 2 < line.y1 + letter / 2);

/** Whole lines among what was not read: print as long as a word that is in the row of a line, or between two. */
export function linesIn(unread: readonly Unread[], lines: readonly Box[], letter: number): Box[] {
  const found: Box[] = [];
  for (const box of unread.filter(({ isDash }) => !isDash).sort((a, b) => a.x0 - b.x0)) {
    const before = found.find(
      ({ x1, y0, y1 }) => box.x0 - x1 < letter && Math.abs(y0 + y1 - box.y0 - box.y1) < letter,
    );
    if (before) Object.assign(before, around(before, box));
    else found.push({ x0: box.x0, x1: box.x1, y0: box.y0, y1: box.y1 });
  }
  const isBetween = ({ x0, x1, y0, y1 }: Box) => {
    const offs = lines.flatMap((line) =>
      line.x0 < x1 && line.x1 > x0 ? (line.y0 + line.y1 - y0 - y1) / 2 : [],
    );
    const isNear = (off: number) => off > 0 && off < letter * 4;
    return offs.some(isNear) && offs.some((off) => isNear(-off));
  };
  return found.filter(
    (box) =>
      box.x1 - box.x0 > letter * 2 &&
      box.y1 - box.y0 < letter * 2.5 &&
      (isInRow(box, lines, letter) || isBetween(box)),
  );
}
