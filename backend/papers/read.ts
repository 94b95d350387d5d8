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
  `_FPDFText_${"LoadPage" | "ClosePage" | "CountChars" | "GetUnicode" | "IsGenerated" | "GetMatrix" | "GetLooseCharBox"}`,
  (...numbers: number[]) => number
> & {
  wasmExports: Record<"malloc" | "free", (size: number) => number>;
  HEAPU8: Uint8Array;
};

const isHindi = /[\u0900-\u097f]/;

/** Signs that stand beside their letter, and not above or below it. */
const isBeside = /[\u093e\u093f\u0940\u0949\u094b\u094c]/;

/** A Hindi letter with its signs: in a PDF, all of them have one place. */
interface Syllable {
  text: string;
  left: number;
  /** Where it ends after each sign, without and with those beside it. */
  ends: (readonly [letters: number, all: number])[];
  former?: Syllable;
}

/** Adds a sign. Browsers write many a syllable again within or behind the next one, as in "सुबसुह" for "सुबह". */
function addTo(last: Syllable | undefined, sign: string, left: number, right: number, height: number) {
  if (!last || Math.abs(left - last.left) > 0.05)
    return {
      text: sign,
      left,
      ends: [[right, right]],
      former: last && { ...last, former: undefined },
    } as Syllable;
  const [letters, all] = last.ends.at(-1)!;
  const end = Math.max(letters, right);
  const ends = [
    ...last.ends,
    isBeside.test(sign)
      ? ([letters, all + Math.min(right - left, height * 0.19)] as const)
      : ([end, all + end - letters] as const),
  ];
  const { former } = last;
  const text = last.text + sign;
  if (!former || former.text.length < 2 || !text.endsWith(former.text)) return { ...last, text, ends };
  const own = text.slice(0, -former.text.length);
  if (!own) return left < former.ends.at(-1)![0] + height / 20 ? former : { ...last, text, ends };
  return own.endsWith("्") ? { ...last, text, ends } : { ...last, text: own, ends: ends.slice(0, own.length) };
}

/** Some programs write signs where they are drawn: "िदन" for "दिन", "वषर्" for "वर्ष". */
const asSpoken = (text: string) =>
  text
    .replace(/(?<![\u0900-\u097f])ि((?:[क-ह]़?्)*[क-ह]़?)/g, "$1ि")
    .replace(/([क-ह]़?[ा-ौ]?)र्(?![\u0900-\u097f])/g, "र्$1");

/** The words of a page, also of one that is turned; lines that run across it are a watermark. */
function wordsOf(page: PDFiumPage): Word[] {
  const { module: pdfium, pageIdx } = page as unknown as { module: Letters; pageIdx: number };
  const text = pdfium._FPDFText_LoadPage(pageIdx);
  const box = pdfium.wasmExports.malloc(16);
  const matrix = pdfium.wasmExports.malloc(24);
  const words: Word[] = [];
  let word: Word | undefined;
  let syllable: Syllable | undefined;
  let isBroken = false;
  let isSpace = false;
  for (let at = 0; at < pdfium._FPDFText_CountChars(text); at++) {
    const letter = String.fromCodePoint(pdfium._FPDFText_GetUnicode(text, at));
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
    // With some fonts the library sees a space or a new line between any two letters.
    const isNext =
      word &&
      !isSpace &&
      left - word.right < height / 10 &&
      word.right - left < height / 5 &&
      Math.abs(middle - word.middle) < height / 4;
    if (!word || (isBroken && !isNext)) {
      word = { text: "", left, right, middle, height };
      words.push(word);
    }
    isBroken = false;
    isSpace = false;
    word.text += letter;
    if (!isHindi.test(letter)) {
      syllable = undefined;
      word.right = Math.max(word.right, right);
      continue;
    }
    const before = syllable;
    syllable = addTo(before, letter, left, right, height);
    // It goes on, or was written before.
    if (before && syllable.text !== letter) {
      const former = word.text.slice(0, -before.text.length - 1);
      word.text = syllable === before.former ? former : former + syllable.text;
    }
    word.right = syllable.ends.at(-1)![1];
  }
  pdfium.wasmExports.free(box);
  pdfium.wasmExports.free(matrix);
  pdfium._FPDFText_ClosePage(text);
  // Or it is written once more after all others of its line.
  const hindi = words.filter((one) => isHindi.test(one.text));
  const isAgain = ({ text, left, middle, height }: Word) =>
    text.length > 1 &&
    hindi.some(
      (one) =>
        one.text.length > text.length &&
        one.text.endsWith(text) &&
        Math.abs(one.right - left) < height / 20 &&
        Math.abs(one.middle - middle) < height / 4,
    );
  return words.filter((one) => !hindi.includes(one) || !isAgain(one));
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
