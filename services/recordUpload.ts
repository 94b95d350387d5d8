import { type RecordUploadRequest, UNREADABLE } from "@/domain/healthRecord";
import type { AlertButton } from "@/platform/alert";
import { ask, detailOf, type Given, RequestError } from "@/platform/request";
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

const UPLOAD = "POST /api/health/records/upload-base64";

interface Sending
  extends Pick<Given<typeof UPLOAD>, "key" | "onSent">,
    Partial<Pick<RecordUploadRequest, "documentName" | "unread">> {}

/** Puts a paper among the health records, and gives the record with what was read. */
export async function keepPaper(
  userId: string,
  pages: readonly DocumentPage[],
  { key, onSent, ...changes }: Sending,
) {
  const body = { ...uploadOf(userId, pages), ...changes };
  const { record } = await ask(UPLOAD, { body, key, onSent, timeout: 120_000 });
  return record;
}

/** Such a paper is kept only where the person wants it as it is. */
export const isUnreadable = (error: unknown) => error instanceof RequestError && error.status === UNREADABLE;

export const KEEP_UNREAD =
  "Handwriting and pictures of a scan cannot be read here. You can keep them among your records as they are, marked as not read.";

/** The same as an alert, for `send`. */
export const offerToKeep = (error: unknown, keep: () => void) =>
  [
    "Not Read",
    `${detailOf(error, "")}\n\n${KEEP_UNREAD}`.trim(),
    [
      { text: "Cancel", style: "cancel" },
      { text: "Keep It Unread", onPress: keep },
    ] as AlertButton[],
  ] as const;
