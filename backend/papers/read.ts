import { dirname, join } from "node:path";
import { PDFiumLibrary } from "@hyzyla/pdfium";
import sharp from "sharp";
import { createWorker, type Worker } from "tesseract.js";

/** Why a paper could not be read; "papers.ts" has the sentence that a person is shown. */
export type Trouble = "password" | "noPaper" | "unreadable";

// This whole process is for one paper: the other cores are for those who need help.
sharp.concurrency(1);

/** Time for one picture; a wall or a lawn would take minutes. */
const pictureMs = 15_000;

const startReader = async () => {
  const langPath = join(dirname(require.resolve("@tesseract.js-data/eng")), "4.0.0_best_int");
  // Without a handler of its own, one broken picture would end the process.
  const reader = await createWorker("eng", 1, { langPath, cacheMethod: "none", errorHandler: () => {} });
  await reader.setParameters({ thresholding_method: "2", debug_file: "/dev/null" } as object);
  return reader;
};
let reader: Promise<Worker> | undefined;

/** What a page says, and whether it is text at all: wood, leaves and faces are "read" too, but never surely. */
async function recognise(image: Buffer, ms: number) {
  reader ??= startReader();
  const started = await reader;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<undefined>((resolve) => {
    timer = setTimeout(resolve, ms);
  });
  const page = await Promise.race([started.recognize(image, {}, { text: true, blocks: true }), late]);
  clearTimeout(timer);
  if (!page) {
    reader = undefined;
    await started.terminate();
    return undefined;
  }
  const { text, confidence, blocks } = page.data;
  const words = (blocks ?? [])
    .flatMap(({ paragraphs }) => paragraphs)
    .flatMap(({ lines }) => lines)
    .flatMap((line) => line.words);
  const sure = words.filter((word) => word.confidence >= 80 && /[a-z]{4}/i.test(word.text)).length;
  return { text, confidence, sure };
}

/** The printed text of a picture, whichever way it was held; nothing where it cannot be read surely enough. */
async function readPicture(bytes: Uint8Array): Promise<string> {
  const upright = await sharp(bytes, { limitInputPixels: 60e6 })
    .rotate()
    .resize(2000, 2000, { fit: "inside" })
    .greyscale()
    .median(3)
    .png()
    .toBuffer();
  const until = Date.now() + pictureMs;
  for (const turned of [0, 90, 270, 180]) {
    const image = turned ? await sharp(upright).rotate(turned).png().toBuffer() : upright;
    const page = await recognise(image, until - Date.now());
    if (!page) return "";
    if (page.confidence >= 65 && page.sure >= (turned ? 3 : 1)) return page.text.trim();
  }
  return "";
}

/** The text of each page; pages that are only a picture are read as one. */
async function readPdf(bytes: Uint8Array, mostPages = 10): Promise<string[]> {
  const library = await PDFiumLibrary.init();
  const texts: string[] = [];
  try {
    const pdf = await library.loadDocument(bytes);
    try {
      for (const page of pdf.pages()) {
        if (texts.length === mostPages) break;
        const text = page.getText().replace(/\r/g, "").trim();
        const scanned = [...page.objects()].some(({ type }) => type === "image");
        if (!scanned || text.length > 30) {
          texts.push(text);
          continue;
        }
        const { originalWidth, originalHeight } = page.getOriginalSize();
        const longest = Math.max(originalWidth, originalHeight);
        // A strip that is made to use up all memory when it is drawn.
        if (Math.min(originalWidth, originalHeight) * 20 < longest) continue;
        const image = await page.render({
          scale: 2000 / longest,
          colorSpace: "Gray",
          render: ({ data, width, height }) =>
            sharp(data, { raw: { width, height, channels: 1 } })
              .png()
              .toBuffer(),
        });
        texts.push(await readPicture(image.data));
      }
    } finally {
      pdf.destroy();
    }
  } finally {
    library.destroy();
  }
  return texts;
}

/** No paper has longer ones. Whoever makes one up would keep the backend busy with it, and others waiting. */
const withoutLongLines = (text: string) => text.replace(/([^\n]{500})[^\n]+/g, "$1");

/** The text of a picture or of each page of a PDF, or why there is none. */
export async function read(bytes: Uint8Array): Promise<string[] | Trouble> {
  const isPdf = Buffer.from(bytes.subarray(0, 1024)).includes("%PDF-");
  try {
    const texts = isPdf ? await readPdf(bytes) : [await readPicture(bytes)];
    return texts.some(Boolean) ? texts.map(withoutLongLines) : "unreadable";
  } catch (error) {
    if (String(error).includes("Password")) return "password";
    return isPdf ? "unreadable" : "noPaper";
  }
}
