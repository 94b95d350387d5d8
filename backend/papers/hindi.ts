import { dirname, join } from "node:path";
import sharp from "sharp";
import { createWorker, type Worker } from "tesseract.js";
import type { Print, Strip } from "./print";
import type { Picture } from "./unread";

async function startReader() {
  const langPath = join(dirname(require.resolve("@tesseract.js-data/hin")), "4.0.0_best_int");
  // Without a handler of its own, one broken picture would end the process.
  const reader = await createWorker("hin", 1, { langPath, cacheMethod: "none", errorHandler: () => {} });
  await reader.setParameters({ debug_file: "/dev/null", tessedit_pageseg_mode: "7" } as object);
  return reader;
}
let reader: Promise<Worker> | undefined;

/** Whether one stroke joins letters at their heads somewhere in a line, as in Hindi. */
function hasHeadline({ data, info }: Picture, { x0, x1, y0, y1 }: Strip) {
  const high = y1 - y0;
  for (let y = Math.round(y0 + high * 0.15); y < y0 + high * 0.55; y++) {
    const row = data.subarray(y * info.width + x0, y * info.width + x1);
    const [ink, paper] = [row.reduce((a, b) => Math.min(a, b), 255), row.reduce((a, b) => Math.max(a, b), 0)];
    let run = 0;
    for (const bright of row) {
      run = bright < (ink + paper) / 2 ? run + 1 : 0;
      // The bar of a "T" is shorter.
      if (run > high * 0.9) return true;
    }
  }
  return false;
}

/** "Ecosprin 75" can be taken for Hindi figures among others. */
const isHindi = ({ text }: { text: string }) => /[\u0900-\u0963]{2}|^[०-९]{2,}$/.test(text);

/** The Hindi words of a line, with the figures between them. */
export async function readHindi(picture: Picture, strip: Strip): Promise<Print[]> {
  if (!hasHeadline(picture, strip)) return [];
  reader ??= startReader();
  const started = await reader.catch(() => {
    reader = undefined;
  });
  if (!started) return [];
  const { width, height } = picture.info;
  const { x0, x1, y0, y1 } = strip;
  const size = 64 / (y1 - y0);
  const image = await sharp(picture.data, { raw: { width, height, channels: 1 } })
    .extract({ left: x0, top: y0, width: x1 - x0, height: y1 - y0 })
    .resize({ height: 64 })
    .png()
    .toBuffer();
  // What else the photo says counts without it.
  const page = await started.recognize(image, {}, { blocks: true }).catch(() => undefined);
  const words = (page?.data.blocks ?? [])
    .flatMap(({ paragraphs }) => paragraphs.flatMap(({ lines }) => lines.flatMap((line) => line.words)))
    .filter(({ confidence }) => confidence >= 60);
  const [first, last] = [words.findIndex(isHindi), words.findLastIndex(isHindi)];
  return words.slice(Math.max(0, first), last + 1).map(({ text, confidence, bbox }) => ({
    text,
    sure: confidence / 100,
    x0: x0 + Math.round(bbox.x0 / size),
    x1: x0 + Math.round(bbox.x1 / size),
    y0,
    y1,
  }));
}
