import type { RecordUploadRequest } from "@/domain/healthRecord";
import { base64Of, type DocumentPage } from "./documentPages";

/** A paper for the health records, all its pages in one request. */
export function uploadOf(
  userId: string,
  pages: readonly DocumentPage[],
  today = new Date(),
): RecordUploadRequest {
  const [first = "", ...others] = pages.map(base64Of);
  const isPdf = pages.some((page) => page.isPdf);
  const count = pages.length > 1 ? ` (${pages.length} pages)` : "";
  return {
    userId,
    documentType: "auto",
    documentName: `Zidezu Document - ${today.toLocaleDateString()}${count}`,
    fileType: isPdf ? "pdf" : "image",
    documentData: first,
    isPdf,
    additionalPages: others.length && !isPdf ? others : undefined,
    pageCount: pages.length,
  };
}
