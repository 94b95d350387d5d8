import { UNREADABLE } from "@/domain/healthRecord";
import { Refusal } from "../http/requests";
import type { Upload } from "../http/uploads";
import { NotRead, readPaper } from "./index";

/** For all pages of one document, of the two minutes that the app waits. */
const allMs = 60_000;

/** The text of each page, empty where it could not be read or where there was no time for it. */
export async function readPapers(uploads: readonly Upload[], person: string) {
  const until = Date.now() + allMs;
  const texts: string[] = [];
  let trouble: NotRead | undefined;
  for (const { bytes } of uploads) {
    if (Date.now() > until) break;
    try {
      texts.push(...(await readPaper(bytes, person, until)));
    } catch (error) {
      if (!(error instanceof NotRead) || error.trouble === "noPaper") throw error;
      trouble = error;
      texts.push("");
    }
  }
  // For status 422 the app has a sentence of its own: that this is no picture and no PDF.
  if (!texts.some(Boolean))
    throw new Refusal(trouble!.trouble === "unreadable" ? UNREADABLE : 400, trouble!.detail);
  return [...texts, ...uploads.slice(texts.length).map(() => "")];
}
