import { type PDFiumDocument, PDFiumLibrary, type PDFiumPage } from "@hyzyla/pdfium";
import sharp from "sharp";
import { layOut, type Word } from "./layout";
import { readPicture } from "./photo";

/** Why a paper could not be read; "papers.ts" has the sentence that a person is shown. */
export type Trouble = "password" | "noPaper" | "unreadable";

// This whole process is for one paper: the other cores are for those who need help.
sharp.concurrency(1);

/** What the PDF library has inside, and does not pass on: where each letter stands. */
type Letters = Record<
  | `_FPDFText_${"LoadPage" | "ClosePage" | "CountChars" | "GetUnicode" | "IsGenerated" | "GetMatrix" | "GetLooseCharBox"}`
  | `_FPDFPage_${"CountObjects" | "GetObject"}`
  | `_FPDFPageObj_${"GetType" | "GetBounds"}`
  | "_FPDFTextObj_GetText",
  (...numbers: number[]) => number
> & {
  wasmExports: Record<"malloc" | "free", (size: number) => number>;
  HEAPU8: Uint8Array;
};

/** Letters of India's scripts: with their signs, several stand in one place of a PDF. */
const isIndian = /[\u0900-\u0dff]/;

/** Joins a letter to the next one. */
const joins = /[\u094d\u09cd\u0a4d\u0acd\u0b4d\u0bcd\u0c4d\u0ccd\u0d4d]$/;

interface Syllable {
  text: string;
  left: number;
  /** Where its letters end. */
  end: number;
  /** Where it ends with the signs beside them. */
  right: number;
  former?: Syllable;
}

/** Adds a sign. Browsers write many a syllable again within or behind the next one, as in "सुबसुह" for "सुबह". */
function addTo(
  last: Syllable | undefined,
  sign: string,
  left: number,
  right: number,
  height: number,
): Syllable {
  if (!last || Math.abs(left - last.left) > 0.05)
    return { text: sign, left, end: right, right, former: last && { ...last, former: undefined } };
  const { former } = last;
  const text = last.text + sign;
  const isBeside = /\p{Mc}/u.test(sign);
  const end = isBeside ? last.end : Math.max(last.end, right);
  const more = isBeside ? Math.min(right - left, height * 0.19) : end - last.end;
  const whole = { ...last, text, end, right: last.right + more };
  if (!former || former.text.length < 2 || !text.endsWith(former.text)) return whole;
  const own = text.slice(0, -former.text.length);
  if (!own) return left < former.end + 0.5 ? former : whole;
  return joins.test(own) ? whole : { ...last, text: own };
}

/** Some programs write signs where they are drawn: "िदन" for "दिन", "वषर्" for "वर्ष". */
const asSpoken = (text: string) =>
  text
    .replace(/(?<![\u0900-\u097f])ि((?:[क-ह]़?्)*[क-ह]़?)/g, "$1ि")
    .replace(/([क-ह]़?[ा-ौ]?)र्(?![\u0900-\u097f])/g, "र्$1");

/** What is drawn without a text, in its order: the later parts of a syllable, and spaces, which have no width. */
function signsOf(pdfium: Letters, page: number, text: number, box: number) {
  const signs: Pick<Word, "left" | "right" | "middle">[] = [];
  for (let at = 0; at < pdfium._FPDFPage_CountObjects(page); at++) {
    const part = pdfium._FPDFPage_GetObject(page, at);
    const isText = pdfium._FPDFPageObj_GetType(part) === 1;
    if (!isText || pdfium._FPDFTextObj_GetText(part, text, 0, 0) > 2) continue;
    pdfium._FPDFPageObj_GetBounds(part, box, box + 4, box + 8, box + 12);
    const [left = 0, bottom = 0, right = 0, top = 0] = new Float32Array(pdfium.HEAPU8.buffer, box, 4);
    signs.push({ left, right, middle: -(top + bottom) / 2 });
  }
  return signs;
}

/** The words of a page, also of one that is turned; lines that run across it are a watermark. */
function wordsOf(page: PDFiumPage): Word[] {
  const { module: pdfium, pageIdx } = page as unknown as { module: Letters; pageIdx: number };
  const text = pdfium._FPDFText_LoadPage(pageIdx);
  const box = pdfium.wasmExports.malloc(16);
  const matrix = pdfium.wasmExports.malloc(24);
  const words: Word[] = [];
  const letters = Array.from({ length: pdfium._FPDFText_CountChars(text) }, (_, at) =>
    String.fromCodePoint(pdfium._FPDFText_GetUnicode(text, at)),
  );
  const signs = letters.some((letter) => isIndian.test(letter)) ? signsOf(pdfium, pageIdx, text, box) : [];
  /** Where a word ends with the signs behind it. */
  const endOf = ({ left, right, middle, height }: Word) =>
    signs.reduce(
      (end, sign) =>
        sign.right > sign.left &&
        sign.left > left &&
        sign.left - end < height / 4 &&
        Math.abs(sign.middle - middle) < height / 2
          ? Math.max(end, sign.right)
          : end,
      right,
    );
  const spaces = signs.filter(({ left, right }) => right - left < 0.01);
  const isSpaceIn = (from: number, to: number, { middle, height }: Word) =>
    // They stand on the foot of the line. Some signs have no width either, and the next letter begins there.
    spaces.some(
      (one) =>
        one.left > from &&
        to - one.left > height / 10 &&
        one.middle > middle &&
        one.middle - middle < height / 2,
    );
  let word: Word | undefined;
  let syllable: Syllable | undefined;
  let isBroken = false;
  let isSpace = false;
  for (const [at, letter] of letters.entries()) {
    pdfium._FPDFText_GetMatrix(text, at, matrix);
    // Where a font has no italics, programs lean its letters: a, b is the direction of the line, and c, d that of its strokes.
    const [a = 1, b = 0, c = 0, d = 1] = new Float32Array(pdfium.HEAPU8.buffer, matrix, 4);
    const size = Math.hypot(a, b) || 1;
    const [sin, cos, lean] = [-b / size, a / size, Math.abs((a * c + b * d) / (a * d - b * c)) || 0];
    if (letter < " " || !letter.trim() || Math.abs(sin * cos) > 0.1) {
      isBroken = true;
      // One that the paper itself has, however narrow
      isSpace ||= letter === " " && !pdfium._FPDFText_IsGenerated(text, at);
      continue;
    }
    pdfium._FPDFText_GetLooseCharBox(text, at, box);
    const [x0 = 0, y0 = 0, x1 = 0, y1 = 0] = new Float32Array(pdfium.HEAPU8.buffer, box, 4);
    const [from = 0, to = 0] = [x0 * cos - y0 * sin, x1 * cos - y1 * sin].sort((a, b) => a - b);
    const [top, bottom] = [-x0 * sin - y0 * cos, -x1 * sin - y1 * cos];
    const middle = (top + bottom) / 2;
    const height = Math.abs(top - bottom);
    // The box of a leaning letter reaches over its neighbours.
    const over = Math.min(to - from, height * lean) / 2;
    const [left, right] = [from + over, to - over];
    if (isBroken && word && syllable && left > syllable.left) word.right = Math.min(endOf(word), left);
    // With some fonts the library sees a space or a new line between any two letters.
    const isSpaced = syllable && word && spaces.length && isSpaceIn(syllable.left, left, word);
    const most = syllable && spaces.length ? 4 : 10;
    const isNext =
      word &&
      !isSpace &&
      !isSpaced &&
      left - word.right < height / most &&
      word.right - left < height / 5 &&
      Math.abs(middle - word.middle) < height / 4;
    if (!word || (isBroken && !isNext)) {
      word = { text: "", left, right, middle, height };
      words.push(word);
      // It does not go on here, but may be written again.
      if (syllable) syllable = { ...syllable, left: Number.NEGATIVE_INFINITY };
    }
    isBroken = false;
    isSpace = false;
    word.text += letter;
    const before = syllable;
    syllable = isIndian.test(letter) ? addTo(before, letter, left, right, height) : undefined;
    word.right = syllable?.right ?? Math.max(word.right, right);
    // It goes on, or was written before.
    if (before && syllable && syllable.text !== letter) {
      const former = word.text.slice(0, -before.text.length - 1);
      word.text = syllable === before.former ? former : former + syllable.text;
    }
  }
  pdfium.wasmExports.free(box);
  pdfium.wasmExports.free(matrix);
  pdfium._FPDFText_ClosePage(text);
  // Or it is written once more after all others of its line.
  const indian = words.filter((one) => isIndian.test(one.text));
  for (const one of indian) one.right = endOf(one);
  const isAgain = ({ text, left, middle, height }: Word) =>
    text.length > 1 &&
    indian.some(
      (one) =>
        one.text.length > text.length &&
        one.text.endsWith(text) &&
        Math.abs(one.right - left) < height / 20 &&
        Math.abs(one.middle - middle) < height / 4,
    );
  return words.filter((one) => one.text && (!indian.includes(one) || !isAgain(one)));
}

/** The text of some pages of a paper, and how many are left. They are read later, when it is their turn. */
interface Pages {
  texts: string[];
  left: number;
}

/** A health check has twenty. What a paper has beyond them is not read. */
const mostPages = 40;

async function withPdf<Result>(bytes: Uint8Array, work: (pdf: PDFiumDocument) => Promise<Result>) {
  const library = await PDFiumLibrary.init();
  try {
    const pdf = await library.loadDocument(bytes);
    try {
      return await work(pdf);
    } finally {
      pdf.destroy();
    }
  } finally {
    library.destroy();
  }
}

/** A page with so many pixels on its longer side: in colour for people, and in gray to be read. */
async function pictureOf(page: PDFiumPage, longer: number, colorSpace: "BGRA" | "Gray") {
  const { originalWidth, originalHeight } = page.getOriginalSize();
  const longest = Math.max(originalWidth, originalHeight);
  // A strip that is made to use up all memory when it is drawn.
  if (Math.min(originalWidth, originalHeight) * 20 < longest) return undefined;
  const { data } = await page.render({
    scale: longer / longest,
    colorSpace,
    render: ({ data, width, height }) =>
      colorSpace === "Gray"
        ? sharp(data, { raw: { width, height, channels: 1 } })
            .png()
            .toBuffer()
        : sharp(data, { raw: { width, height, channels: 4 } })
            // A phone has no room for margins.
            .trim({ margin: 30 })
            .jpeg()
            .toBuffer(),
  });
  return data;
}

/** The text of each page, up to one that is only a picture: that takes seconds. */
const readPdf = (bytes: Uint8Array, from: number) =>
  withPdf(bytes, async (pdf): Promise<Pages> => {
    const texts: string[] = [];
    const count = pdf.getPageCount();
    const end = Math.min(count, mostPages);
    for (let at = from; at < end; at++) {
      const page = pdf.getPage(at);
      const text = asSpoken(layOut(wordsOf(page)));
      const holds = [...page.objects()].map(({ type }) => type);
      // Some programs draw each letter.
      const isPicture = holds.includes("image")
        ? text.replace(/ +/g, " ").length <= 30
        : !text && holds.length > 0;
      if (!isPicture) {
        // A page without anything on it has been read.
        texts.push(text || " ");
        continue;
      }
      const picture = await pictureOf(page, 2500, "Gray");
      texts.push(picture ? await readPicture(picture) : "");
      if (picture) return { texts, left: count - at - 1 };
    }
    return { texts: [...texts, ...Array<string>(count - Math.max(from, end)).fill("")], left: 0 };
  });

/** A page of a PDF, counted from 1, and how many there are; nothing where it cannot be drawn. */
export const draw = ({ bytes, page }: { bytes: Uint8Array; page: number }) =>
  withPdf(bytes, async (pdf) => {
    const picture = await pictureOf(pdf.getPage(page - 1), 1600, "BGRA");
    return picture && { picture, pages: pdf.getPageCount() };
  }).catch(() => undefined);

/** No page has more. Whoever makes one up would keep the backend busy with it, and others waiting. */
const withinReason = (text: string) => text.slice(0, 30_000).replace(/([^\n]{500})[^\n]+/g, "$1");

/** The text of a picture or of the pages of a PDF, or why there is none. */
export async function read({ bytes, from }: { bytes: Uint8Array; from: number }): Promise<Pages | Trouble> {
  const isPdf = Buffer.from(bytes.subarray(0, 1024)).includes("%PDF-");
  try {
    const { texts, left } = isPdf
      ? await readPdf(bytes, from)
      : { texts: [await readPicture(bytes)], left: 0 };
    return { texts: texts.map(withinReason), left };
  } catch (error) {
    if (String(error).includes("Password")) return "password";
    return isPdf ? "unreadable" : "noPaper";
  }
}
