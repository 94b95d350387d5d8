import sharp from "sharp";
import type { Line, Worker } from "tesseract.js";
import { median } from "./layout";
import type { Box, Picture } from "./unread";

type ReadWord = Line["words"][number];

const figures = (text: string) => text.replace(/\D/g, "");

/** What a number is written with besides figures. */
const signs = /[^\d.,:<>–-]/g;

/** Points are lost and not invented, but the comma of a thousand can become one. */
const marksIn = (text: string) => (/\d,\d{3}$/.test(text) ? 9 : (text.match(/\d\.\d/g)?.length ?? 0));

/** How much two words share, as a part of the narrower one. */
function shared(one: Box, other: Box) {
  const middle = (one.y0 + one.y1) / 2;
  if (other.y0 > middle || other.y1 < middle) return 0;
  const both = Math.min(one.x1, other.x1) - Math.max(one.x0, other.x0);
  return both / Math.min(one.x1 - one.x0, other.x1 - other.x0);
}

/** The lines of one reading of a page, with what only another one saw, or saw better. */
export function joined(lines: readonly Line[], others: readonly Line[]): Line[] {
  const worse = new Set<ReadWord>();
  const more = others
    .flatMap((line) => line.words)
    .filter((other) => {
      const same = lines.flatMap((line) => line.words.filter(({ bbox }) => shared(bbox, other.bbox) > 0.3));
      const wide = ({ x0, x1 }: Box) => x1 - x0;
      // A part of a word is not better than the whole.
      const isBetter =
        other.confidence > 60 &&
        same.every(({ confidence, bbox }) => confidence < 60 && wide(bbox) < wide(other.bbox) * 1.2);
      for (const word of isBetter ? same : []) worse.add(word);
      return isBetter;
    });
  return [
    ...lines.map((line) => ({ ...line, words: line.words.filter((word) => !worse.has(word)) })),
    ...more.map((word) => ({ words: [word], bbox: word.bbox }) as unknown as Line),
  ];
}

/** Makes one word of the parts of a number that another reading has whole: "96," and "000" are 96,000. */
export function unsplit(lines: readonly Line[], others: readonly Line[]) {
  for (const number of others.flatMap(({ words }) => words)) {
    if (!/^\d[\d.,–-]*\d$/.test(number.text)) continue;
    const parts = lines
      .flatMap(({ words }) => words)
      .filter((word) => /^[\d.,–-]+$/.test(word.text) && shared(word.bbox, number.bbox) > 0.5)
      .sort((a, b) => a.bbox.x0 - b.bbox.x0);
    const [first, ...rest] = parts;
    if (!first || !rest.length || parts.includes(number)) continue;
    if (figures(parts.map(({ text }) => text).join("")) !== figures(number.text)) continue;
    first.text = number.text;
    first.bbox = { ...first.bbox, x1: Math.max(...parts.map(({ bbox }) => bbox.x1)) };
    for (const line of lines) line.words = line.words.filter((word) => !rest.includes(word));
  }
}

/** Of the texts with the same figures as the first one, that with most marks; none where no other has them. */
function agreed(one: string, others: readonly string[]) {
  const same = others.filter((other) => figures(one) && figures(other) === figures(one));
  return same.length ? [one, ...same].reduce((a, b) => (marksIn(b) > marksIn(a) ? b : a)) : undefined;
}

/** "4.8*" keeps its mark. */
function write(word: ReadWord, sure: string | undefined) {
  word.confidence = sure ? Math.max(60, word.confidence) : 0;
  if (sure && (figures(sure) !== figures(word.text) || marksIn(sure) > marksIn(word.text))) word.text = sure;
}

/** Where a word ends: its box can reach over the next one. */
function endOf({ words }: Line, at: number) {
  const { x0, x1 } = words[at]!.bbox;
  const next = words[at + 1]?.bbox.x0 ?? x1;
  return next > x0 ? Math.min(x1, next) : x1;
}

/** How wide each sign of a number is beside its height: where a figure was lost, the others seem too wide. */
function widthOf({ text, bbox: { x0, y0, y1 } }: ReadWord, end: number) {
  const marks = text.match(/[.,:-]/g)?.length ?? 0;
  return (end - x0) / (y1 - y0) / (text.length - marks / 2);
}

/**
 * A digit that was taken for another one, or a lost point, can hide an illness: where two readings of a page differ on a
 * figure, it is cut out and read by itself, and one of them has to agree.
 */
export async function compareFigures(
  started: Worker,
  { data, info: { width, height: pageHeight } }: Picture,
  lines: readonly Line[],
  others: readonly Line[],
  until: number,
) {
  const other = others.flatMap((line) => line.words);
  const usual = median(
    lines.flatMap((line) =>
      line.words.flatMap((word, at) => (/^\d[\d.,]+$/.test(word.text) ? widthOf(word, endOf(line, at)) : [])),
    ),
  );
  const unsure = lines.flatMap((line) =>
    line.words.flatMap((word, at) => {
      if (!/\d/.test(word.text) || /[…½]/.test(word.text) || /[a-z]{2}/i.test(word.text)) return [];
      const second = other
        .filter((one) => one !== word && shared(word.bbox, one.bbox) > 0.5)
        .map(({ text }) => text.replace(signs, ""))
        .join("");
      const end = endOf(line, at);
      const sure = agreed(word.text, [second]);
      if (sure && widthOf(word, end) < usual * 1.6) {
        write(word, sure);
        return [];
      }
      const { x0, y0, y1 } = word.bbox;
      const height = y1 - y0;
      const left = Math.max(0, x0 - height, Math.min(x0, (line.words[at - 1]?.bbox.x1 ?? 0) + 1));
      const right = Math.min(end + height, Math.max(end, (line.words[at + 1]?.bbox.x0 ?? end + height) - 1));
      // Stains and edges have boxes of any shape.
      const isPrint = height > 7 && end - x0 > 3 && right - left < height * 12;
      return isPrint ? [{ word, second, left, right, height }] : [];
    }),
  );
  for (const [at, { word, second, left, right, height }] of unsure.entries()) {
    const cuts: string[] = [];
    let sure: string | undefined;
    // "52" and "1" may be 521, and a clear reading is not outvoted.
    const isPart =
      figures(second).length > figures(word.text).length && figures(second).includes(figures(word.text));
    const isClear = word.confidence >= 80;
    for (const size of [96, 64]) {
      if (sure || isPart || at > 150 || Date.now() > until) break;
      const top = Math.max(0, Math.round(word.bbox.y0 - height / 2));
      const cut = await sharp(data, { raw: { width, height: pageHeight, channels: 1 } })
        .extract({
          left,
          top,
          width: Math.min(right, width) - left,
          height: Math.min(height * 2, pageHeight - top),
        })
        .resize({ height: size, kernel: "cubic" })
        .png()
        .toBuffer();
      cuts.push((await started.recognize(cut)).data.text.replace(signs, ""));
      sure = agreed(word.text, cuts) ?? (isClear ? undefined : agreed(second, cuts));
    }
    write(word, sure);
  }
}
