/*
 * Turns whatever an upload threw into one sentence to show. The checks run from the most specific
 * to the most general, and the first that fits decides.
 */
import { RequestError } from "@/platform/request";

const usual = "Failed to analyze document. Please try again.";

/**
 * Gives undefined for a plain string or null, so the caller can choose its own fallback. An empty
 * `msg` gives way to `message`.
 */
const sentence = (part: unknown): string | undefined => {
  const { msg, message } = (part ?? {}) as { msg?: string; message?: string };
  return msg || message;
};

/** Why an upload failed, for the person. */
export function uploadTrouble(error: unknown): string {
  if (!(error instanceof RequestError)) return usual;
  if (error.kind === "timeout")
    return "Analysis is taking longer than expected. Please try again with a smaller file.";
  // Stands before the detail is read, so the server's own words for a 422 are not shown.
  if (error.status === 422) return "Invalid document format. Please upload a valid image or PDF.";
  if (error.kind === "offline")
    return "There is no connection. Your pages are still here: please try again when you are online.";
  const { detail } = (error.body ?? {}) as { detail?: unknown };
  if (!detail) return error.kind === "unsuccessful" ? "Analysis failed" : usual;
  if (typeof detail === "string") return detail;
  if (Array.isArray(detail)) return detail.map((part) => sentence(part) ?? String(part)).join(", ");
  return typeof detail === "object" ? (sentence(detail) ?? "Analysis failed") : usual;
}
