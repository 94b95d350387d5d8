import { mkdtempSync, rmSync, symlinkSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { PDFiumLibrary, type PDFiumPage } from "@hyzyla/pdfium";
import sharp from "sharp";
import { createWorker, type Line, type Worker } from "tesseract.js";
import { compareFigures, joined, unsplit } from "./figures";
import { layOut, MISSED, median, PHOTO, UNREAD, type Word } from "./layout";
import { evenLight } from "./light";
import { eraseRules } from "./ruled";
import { figureIn, halvesIn, hasHeadline, isDash } from "./signs";
import { type Box, isBeside, lettersIn, type Picture, unreadIn } from "./unread";

/** Why a paper could not be read; "papers.ts" has the sentence that a person is shown. */
export type Trouble = "password" | "noPaper" | "unreadable";

// This whole process is for one paper: the other cores are for those who need help.
sharp.concurrency(1);

/** Time for one picture; a wall or a lawn would take minutes. */
const pictureMs = 15_000;

/** Each text by itself, wherever it stands: in whole lines, a figure between two wide gaps is taken for noise. */
const asPage = { tessedit_pageseg_mode: "11", thresholding_method: "2" } as object;

/** A figure that was cut out: what finds the ink below a shadow hollows large ones. */
const asLine = { tessedit_pageseg_mode: "7", thresholding_method: "0" } as object;

type Script = "eng" | "eng+hin";

/** The library wants all that it reads with in one folder. */
async function startReader(script: Script) {
  const langPath = mkdtempSync(join(tmpdir(), "letters-"));
  for (const language of script.split("+")) {
    const data = dirname(require.resolve(`@tesseract.js-data/${language}`));
    const file = `${language}.traineddata.gz`;
    symlinkSync(join(data, "4.0.0_best_int", file), join(langPath, file));
  }
  // Without a handler of its own, one broken picture would end the process.
  const reader = await createWorker(script, 1, { langPath, cacheMethod: "none", errorHandler: () => {} });
  rmSync(langPath, { recursive: true });
  await reader.setParameters({ debug_file: "/dev/null" } as object);
  return reader;
}
const readers: Partial<Record<Script, Promise<Worker>>> = {};

/** In a column of cells that begin with a colon, another first sign is one too: "124" below ": 31" is ": 24". */
function mendColons(lines: readonly Line[]) {
  const words = lines.flatMap((line) => line.words);
  const colons = words.filter(({ text }) => text.startsWith(":"));
  for (const word of colons.length ? words : []) {
    const { x0, y0, y1 } = word.bbox;
    const height = y1 - y0;
    const isBelow = ({ bbox }: (typeof words)[number]) =>
      Math.abs(bbox.x0 - x0) < height / 3 && Math.abs(bbox.y0 - y0) < height * 8;
    if (/^[^\s:a-zA-Z]\d+(?:\.\d+)?$/.test(word.text) && colons.filter(isBelow).length > 1)
      word.text = `:${word.text.slice(1)}`;
  }
}

const greyOf = (image: Buffer): Promise<Picture> =>
  sharp(image).greyscale().raw().toBuffer({ resolveWithObject: true });

/** What stands in a part of a picture, read by itself. */
async function readAlone(
  started: Worker,
  { data, info: { width, height } }: Picture,
  { x0, x1, y0, y1 }: Box,
  size = 72,
) {
  const [left, top] = [Math.max(0, x0), Math.max(0, y0)];
  const { data: part, info } = await sharp(data, { raw: { width, height, channels: 1 } })
    .extract({ left, top, width: Math.min(width, x1) - left, height: Math.min(height, y1) - top })
    .greyscale()
    .raw()
    .toBuffer({ resolveWithObject: true });
  // The paper goes on around it: another brightness would look like a sign.
  const paper = [...part].sort((a, b) => a - b)[Math.floor(part.length * 0.75)]!;
  const cut = await sharp(part, { raw: { width: info.width, height: info.height, channels: 1 } })
    .extend({ top: 20, bottom: 20, left: 20, right: 20, background: { r: paper, g: paper, b: paper } })
    .resize({ height: size, kernel: "cubic" })
    .png()
    .toBuffer();
  const { text, confidence } = (await started.recognize(cut)).data;
  return { text: text.trim(), confidence };
}

/** A sign that stands alone, and what it was taken for before. */
async function readSign(started: Worker, picture: Picture, { x0, x1, y0, y1 }: Box, before?: string) {
  const figure = figureIn(picture.data, picture.info.width, { x0, x1, y0, y1 });
  if (figure) return figure;
  // Within a word, its neighbours are close.
  const margin = before === undefined ? 2 : 3;
  const around = { x0: x0 - margin, x1: x1 + margin, y0: y0 - 3, y1: y1 + 3 };
  const { text, confidence } = await readAlone(started, picture, around);
  // A small 0 can look like a 9.
  if (/^[2-9]$/.test(text) && (await readAlone(started, picture, around, 48)).text !== text) return UNREAD;
  const isSure = confidence > 70 || text === before;
  return isSure && /^[\w/½. ]+$/.test(text) && !/^[1il]$/i.test(text) ? text : UNREAD;
}

/** A word that has a "½" in it, which its shape tells: what stands beside it is read once more. */
async function readHalf(started: Worker, picture: Picture, word: Box) {
  const signs = halvesIn(picture.data, picture.info.width, word);
  if (!signs.length || signs.length > 9) return undefined;
  const read: string[] = [];
  for (const sign of signs) read.push(sign.text ?? (await readSign(started, picture, sign)));
  return { text: read.join(""), x0: signs[0]!.x0, x1: signs.at(-1)!.x1 };
}

async function readHalves(started: Worker, picture: Picture, lines: readonly Line[]) {
  for (const line of lines)
    for (const [at, word] of line.words.entries()) {
      const half = await readHalf(started, picture, word.bbox);
      if (!half) continue;
      const { text, x0, x1 } = half;
      Object.assign(word, { text, confidence: 100, symbols: [], bbox: { ...word.bbox, x0, x1 } });
      // The rest of a sign that was taken for two words
      if ((line.words[at + 1]?.bbox.x1 ?? Number.POSITIVE_INFINITY) < x1 + 5) line.words.splice(at + 1, 1);
    }
}

/** Another fraction is wider than any figure too. What it was is left to whoever has the paper. */
function hideFractions(lines: readonly Line[]) {
  for (const word of lines.flatMap((line) => line.words)) {
    // "1OD"
    if (/[A-Z]$/.test(word.text)) continue;
    // Within a longer number, the borders between its figures are only guessed.
    const isLong = /\d[\d.,]+\d|\d[.,]\d|[3-9]\d/.test(word.text);
    const signs = word.symbols.map(({ text, bbox: { x0, x1, y0, y1 } }) =>
      text === "¥" || (!isLong && /\d/.test(text) && x1 - x0 > (y1 - y0) * 0.85) ? UNREAD : text,
    );
    if (signs.includes(UNREAD))
      word.text = signs.join("").replace(new RegExp(`%?${UNREAD}[%${UNREAD}]*`, "g"), UNREAD);
  }
}

/** Of a lone figure: "il" and "|" were a 1. Only the line between two words is higher than a letter. */
const isMisread = ({ text, confidence, bbox }: Line["words"][number], letter: number) =>
  // What is not worth a letter now may be read by itself.
  (confidence < 30 && text !== UNREAD && !/\d/.test(text)) ||
  (/^(?:[ail|!]{1,2}|\d)$/i.test(text) && confidence < 80) ||
  (/^[|![\]]$/.test(text) && bbox.y1 - bbox.y0 < letter * 1.15);

/** All lines, with figures that stand alone in their cells. What cannot be read of them is said to be unread. */
async function lookForMore(started: Worker, picture: Picture, read: readonly Line[]): Promise<Line[]> {
  const letter = median(read.flatMap((line) => line.words.map(({ bbox }) => bbox.y1 - bbox.y0)));
  const misread = read.flatMap((line) => line.words.filter((word) => isMisread(word, letter)));
  const lines = read.map((line) => ({
    ...line,
    words: line.words.filter((word) => !misread.includes(word)),
  }));
  const words = lines.flatMap((line) => line.words);
  const boxes = unreadIn(
    picture.data,
    picture.info.width,
    words.map(({ bbox }) => bbox),
    letter,
  );
  const more: Line[] = [];
  for (const [at, bbox] of boxes.entries()) {
    const { x0, x1, y0, y1 } = bbox;
    const before = misread.filter((word) => isBeside(word.bbox, bbox, 0)).map((word) => word.text);
    // A stroke can be the "/" between two words, or what is left of a table's line: that is shorter.
    const isStroke = (x1 - x0) * 2 < y1 - y0 && !/^\d$/.test(before.join(""));
    const isOther =
      isStroke && (y1 - y0 < letter * 0.7 || words.some((word) => isBeside(word.bbox, bbox, letter)));
    // There is no time for all specks of a stained paper.
    const isTold = at < 60 && !isOther && !bbox.isDash;
    const text = isTold
      ? ((await readHalf(started, picture, bbox))?.text ??
        (await readSign(started, picture, bbox, before.join(" "))))
      : bbox.isDash && isDash(picture.data, picture.info.width, bbox)
        ? "-"
        : UNREAD;

    const word = { text, confidence: 100, bbox };
    more.push({ words: [word], bbox } as unknown as Line);
  }
  return [...lines, ...more];
}

/** One reading of a picture, made smaller by a factor; what takes too long ends the reader. */
async function readOnce(picture: Buffer, until: number, factor = 1, script: Script = "eng") {
  readers[script] ??= startReader(script);
  const started = await readers[script];
  // A smaller picture is read in another way too, so that it has other mistakes.
  await started.setParameters(factor === 1 ? asPage : { ...asPage, thresholding_method: "0" });
  const { width = 1 } = await sharp(picture).metadata();
  const image =
    factor === 1
      ? picture
      : await sharp(picture)
          .resize(Math.round(width * factor))
          .png()
          .toBuffer();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<undefined>((resolve) => {
    timer = setTimeout(resolve, until - Date.now());
  });
  const page = await Promise.race([started.recognize(image, {}, { text: true, blocks: true }), late]);
  clearTimeout(timer);
  if (!page) {
    delete readers[script];
    await started.terminate();
    return undefined;
  }
  const all = (page.data.blocks ?? []).flatMap(({ paragraphs }) => paragraphs).flatMap(({ lines }) => lines);
  const highOf = ({ bbox }: Pick<Line, "bbox">) => bbox.y1 - bbox.y0;
  const sure = all.flatMap(({ words }) => words.filter((word) => word.confidence > 80));
  // A rule of dashes is read as some dozen small words.
  const lines = all.filter((line) => highOf(line) > median(sure.map(highOf)) * 0.4 || !/\w/.test(line.text));
  const written = lines.flatMap(({ words }) => words.filter(({ text }) => /\w/.test(text)));
  const confidence = written.reduce((sum, word) => sum + word.confidence, 0) / (written.length || 1);
  const boxes = lines.flatMap((line) => [line, ...line.words, ...line.words.flatMap((word) => word.symbols)]);
  for (const { bbox } of factor === 1 ? [] : boxes)
    for (const side of ["x0", "x1", "y0", "y1"] as const) bbox[side] = Math.round(bbox[side] / factor);
  mendColons(lines);
  return { confidence, lines };
}

/** The Hindi words of a page, where it has some. Its letters hang from a line that must not be erased. */
async function hindiIn(
  picture: Buffer,
  words: readonly Line["words"][number][],
  until: number,
): Promise<Line[]> {
  const { data, info } = await greyOf(picture);
  if (words.filter(({ bbox }) => hasHeadline(data, info.width, bbox)).length < 2) return [];
  // Without it, the rest is read all the same.
  const page = await readOnce(picture, until, 1, "eng+hin").catch(() => undefined);
  const isHindi = ({ text, confidence }: Line["words"][number]) =>
    /[\u0900-\u097f]{2}/.test(text) && confidence >= 60;
  const lines = (page?.lines ?? []).map((line) => ({ ...line, words: line.words.filter(isHindi) }));
  return lines.flatMap((line) => line.words).length > 2 ? lines.filter(({ words }) => words.length) : [];
}

/** Lines with Hindi words in the place of what they were taken for. */
function withHindi(lines: readonly Line[], hindi: readonly Line[]) {
  const words = hindi.flatMap((line) => line.words);
  const isOther = ({ bbox }: Line["words"][number]) => !words.some((word) => isBeside(word.bbox, bbox, -3));
  return [...lines.map((line) => ({ ...line, words: line.words.filter(isOther) })), ...hindi];
}

/** What a page says, and whether it is text at all: wood, leaves and faces are "read" too, but never surely. */
async function recognise(image: Buffer, until: number, forHindi?: () => Promise<Buffer>) {
  const start = Date.now();
  const first = await readOnce(image, until);
  if (!first) return undefined;
  const started = await readers.eng!;
  const { confidence, lines } = first;
  const words = lines.flatMap((line) => line.words);
  const sure = words.filter((word) => word.confidence >= 80 && /[a-z]{4}/i.test(word.text)).length;
  const unsure = words.filter((word) => word.confidence < 60 && /[a-z]{2}/i.test(word.text)).length;
  const isForeign = confidence < 65 || unsure > 2 + words.length / 20;
  const hindi = forHindi && isForeign ? await hindiIn(await forHindi(), words, until) : [];
  if (confidence < 65 && !hindi.length) return { text: "", confidence, sure };
  // Smaller letters are read about as well, with other mistakes.
  const isTime = until - Date.now() > (Date.now() - start) * 2;
  const second = isTime ? await readOnce(image, until, 0.7) : { confidence: 0, lines: [] };
  if (!second) return undefined;
  const [better, other] = second.confidence > confidence ? [second, first] : [first, second];
  const all = withHindi(joined(better.lines, other.lines), hindi);
  const picture = await greyOf(image);
  await started.setParameters(asLine);
  await readHalves(started, picture, all);
  hideFractions(all);
  unsplit(all, other.lines);
  await compareFigures(started, picture, all, other.lines, until);
  const seen = await lookForMore(started, picture, all);
  // Of Hindi heads in an English table, nothing may have been read.
  const unread = seen.flatMap((line) => line.words).filter(({ text }) => text === UNREAD);
  const isMissed = !hindi.length && unread.length > 1 && until - Date.now() > pictureMs / 3;
  const whole = forHindi && isMissed ? withHindi(seen, await hindiIn(await forHindi(), unread, until)) : seen;
  const mark = isAllRead(picture, whole) ? PHOTO : PHOTO + MISSED;
  const isRead = hindi.length > 0;
  return {
    text: mark + layOut(wordsIn(whole)),
    confidence: isRead ? 100 : confidence,
    sure: isRead ? 9 : sure,
  };
}

/** Whether nothing else on a page is darker than its paper: then an empty cell is empty, and no figure was missed. */
function isAllRead({ data, info }: Picture, lines: readonly Line[]) {
  const words = lines.flatMap((line) => line.words);
  const letter = median(words.map(({ bbox }) => bbox.y1 - bbox.y0));
  // What was taken for a word may be wider than it, and lie over others.
  const isTight = ({ text, bbox: { x0, x1, y0, y1 } }: (typeof words)[number]) =>
    x1 - x0 < (text.length + 1) * (y1 - y0) * 1.2;
  const boxes = words.map(({ bbox }) => bbox);
  const [left, right] = [Math.min(...boxes.map(({ x0 }) => x0)), Math.max(...boxes.map(({ x1 }) => x1))];
  const more = unreadIn(data, info.width, boxes, letter, 0.92);
  return words.every(isTight) && more.every(({ isDash, x0, x1 }) => isDash || x1 < left || x0 > right);
}

/** The words of a picture, each in the middle of its line. */
function wordsIn(lines: readonly Line[]): Word[] {
  const usual = median(lines.map(({ bbox }) => bbox.y1 - bbox.y0));
  return lines.flatMap(({ words, bbox: { x0, y0, x1, y1 } }) => {
    const middle = (y0 + y1) / 2;
    const height = y1 - y0;
    const read = words.map(({ text, confidence, bbox }) => {
      // No dictionary has "HbA1c" or "Age/Sex".
      const isSure = confidence >= 30 || /^[a-z]+\d|\//i.test(text);
      return {
        text: isSure ? text.replace(/A[lI]c\b/, "A1c") : UNREAD,
        left: bbox.x0,
        right: bbox.x1,
        middle,
        // A dash belongs to the line in whose middle it stands.
        height: height < usual * 0.4 ? usual : height,
      };
    });
    // Stains and edges are no lines. A lone "1" is thin, and must not be lost.
    const isPrint = height > 7 && height < 100 && x1 - x0 > height / 5 && x1 - x0 < height * 20;
    return isPrint || read.some(({ text }) => text !== UNREAD) ? read : [];
  });
}

/** Large letters are read worse than those of this height, in pixels. */
const readable = 32;

/**
 * A picture as it is read best: with level lines, as large as its letters need it, and without the lines of tables,
 * beside which figures are taken for noise or get another digit.
 */
async function prepared(picture: Buffer) {
  const inside = (size: number, withoutEnlargement: boolean) =>
    sharp(picture)
      .resize(size, size, { fit: "inside", withoutEnlargement })
      .greyscale()
      .raw()
      .toBuffer({ resolveWithObject: true });
  const small = await inside(1250, false);
  const { height: letter, slope } = lettersIn(small.data, small.info.width);
  const longest = 2500 * Math.min(1, readable / (letter * 2 || 1));
  const { data, info } = await inside(Math.round(longest), true);
  // Turned and enlarged at once, the print stays sharper.
  const larger = longest / Math.max(info.width, info.height) / Math.hypot(1, slope);
  const level = await sharp(data, { raw: { ...info, channels: 1 } })
    .affine([larger, larger * slope, -larger * slope, larger], {
      background: "#999",
      interpolator: "bicubic",
    })
    .greyscale()
    .raw()
    .toBuffer({ resolveWithObject: true });
  const { width, height } = level.info;
  const without = (longestWord?: number) => {
    const grey = Buffer.from(level.data);
    eraseRules(grey, width, height, longestWord);
    evenLight(grey, width, height);
    return sharp(grey, { raw: { width, height, channels: 1 } })
      .png()
      .toBuffer();
  };
  return { image: await without(), withHindi: () => without(400) };
}

/** The printed text of a picture, whichever way it was held; nothing where it cannot be read surely enough. */
async function readPicture(bytes: Uint8Array): Promise<string> {
  const upright = await sharp(bytes, { limitInputPixels: 60e6 })
    .rotate()
    .resize(2500, 2500, { fit: "inside", withoutEnlargement: true })
    .greyscale()
    .png()
    .toBuffer();
  const until = Date.now() + pictureMs;
  for (const turned of [0, 90, 270, 180]) {
    const { image, withHindi } = await prepared(
      turned ? await sharp(upright).rotate(turned).png().toBuffer() : upright,
    );
    let page = await recognise(image, until, turned ? undefined : withHindi);
    // Only a grainy picture is smoothed: small print loses its points by it.
    if (page && page.confidence < 65 && page.confidence > 50)
      page = await recognise(await sharp(image).median(3).png().toBuffer(), until);
    if (!page) return "";
    if (page.confidence >= 65 && page.sure >= (turned ? 3 : 1)) return page.text;
  }
  return "";
}

/** What the PDF library has inside, and does not pass on: where each letter stands. */
type Letters = Record<
  `_FPDFText_${"LoadPage" | "ClosePage" | "CountChars" | "GetUnicode" | "GetCharAngle" | "GetLooseCharBox"}`,
  (...numbers: number[]) => number
> & {
  wasmExports: Record<"malloc" | "free", (size: number) => number>;
  HEAPU8: Uint8Array;
};

const isHindi = /[\u0900-\u097f]/;

/** The words of a page, also of one that is turned; what runs across it is a watermark. */
function wordsOf(page: PDFiumPage): Word[] {
  const { module: pdfium, pageIdx } = page as unknown as { module: Letters; pageIdx: number };
  const text = pdfium._FPDFText_LoadPage(pageIdx);
  const box = pdfium.wasmExports.malloc(16);
  const words: Word[] = [];
  let word: Word | undefined;
  let isBroken = false;
  for (let at = 0; at < pdfium._FPDFText_CountChars(text); at++) {
    const letter = String.fromCodePoint(pdfium._FPDFText_GetUnicode(text, at));
    const angle = pdfium._FPDFText_GetCharAngle(text, at);
    const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
    if (letter < " " || !letter.trim() || Math.abs(sin * cos) > 0.1) {
      isBroken = true;
      continue;
    }
    pdfium._FPDFText_GetLooseCharBox(text, at, box);
    const [x0 = 0, y0 = 0, x1 = 0, y1 = 0] = new Float32Array(pdfium.HEAPU8.buffer, box, 4);
    const [left = 0, right = 0] = [x0 * cos - y0 * sin, x1 * cos - y1 * sin].sort((a, b) => a - b);
    const [top, bottom] = [-x0 * sin - y0 * cos, -x1 * sin - y1 * cos];
    const middle = (top + bottom) / 2;
    const height = Math.abs(top - bottom);
    // With some fonts the library sees a space or a new line between any two letters.
    const isNext =
      word &&
      !isHindi.test(word.text) &&
      Math.abs(left - word.right) < height / 10 &&
      Math.abs(middle - word.middle) < height / 4;
    if (!word || (isBroken && !isNext)) {
      word = { text: "", left, right, middle, height };
      words.push(word);
    }
    isBroken = false;
    word.text += letter;
    // Of a Hindi letter with its signs, only the first part has a place of its own.
    word.right = Math.max(word.right, isHindi.test(letter) ? left + height * 0.65 : right);
  }
  pdfium.wasmExports.free(box);
  pdfium._FPDFText_ClosePage(text);
  return words;
}

/** The text of the first pages of a paper from one on. The others are read later, when it is their turn. */
interface Pages {
  texts: string[];
  isWhole: boolean;
}

const mostPages = 10;

/** The text of each page, up to one that is only a picture: that takes seconds. */
async function readPdf(bytes: Uint8Array, from: number): Promise<Pages> {
  const library = await PDFiumLibrary.init();
  const texts: string[] = [];
  try {
    const pdf = await library.loadDocument(bytes);
    try {
      const count = Math.min(pdf.getPageCount(), mostPages);
      for (let at = from; at < count; at++) {
        const page = pdf.getPage(at);
        const text = layOut(wordsOf(page));
        const scanned = [...page.objects()].some(({ type }) => type === "image");
        if (!scanned || text.replace(/ +/g, " ").length > 30) {
          texts.push(text);
          continue;
        }
        const { originalWidth, originalHeight } = page.getOriginalSize();
        const longest = Math.max(originalWidth, originalHeight);
        // A strip that is made to use up all memory when it is drawn.
        if (Math.min(originalWidth, originalHeight) * 20 < longest) {
          texts.push("");
          continue;
        }
        const image = await page.render({
          scale: 2500 / longest,
          colorSpace: "Gray",
          render: ({ data, width, height }) =>
            sharp(data, { raw: { width, height, channels: 1 } })
              .png()
              .toBuffer(),
        });
        texts.push(await readPicture(image.data));
        return { texts, isWhole: at + 1 === count };
      }
    } finally {
      pdf.destroy();
    }
  } finally {
    library.destroy();
  }
  return { texts, isWhole: true };
}

/** No page has more. Whoever makes one up would keep the backend busy with it, and others waiting. */
const withinReason = (text: string) => text.slice(0, 30_000).replace(/([^\n]{500})[^\n]+/g, "$1");

/** The text of a picture or of the pages of a PDF, or why there is none. */
export async function read({ bytes, from }: { bytes: Uint8Array; from: number }): Promise<Pages | Trouble> {
  const isPdf = Buffer.from(bytes.subarray(0, 1024)).includes("%PDF-");
  try {
    const { texts, isWhole } = isPdf
      ? await readPdf(bytes, from)
      : { texts: [await readPicture(bytes)], isWhole: true };
    return { texts: texts.map(withinReason), isWhole };
  } catch (error) {
    if (String(error).includes("Password")) return "password";
    return isPdf ? "unreadable" : "noPaper";
  }
}
