/*
 * Wording for uploads that were turned down or went wrong.
 */
import { detailOf, RequestError } from "@/platform/request";

export const NO_POLICY = `❌ This does not appear to be a valid insurance policy document.

Please upload:
• Zidezu insurance policy
• Insurance card
• Policy certificate
• Premium receipt with policy details`;

const notProcessed = `❌ Failed to process document.

Please ensure:
• Image is clear and readable
• Document is an insurance policy
• All pages are uploaded`;

const offline = "There is no connection. Your pages are still here: please try again when you are online.";

/**
 * An empty explanation falls back to the general advice too, because the test is for truthiness.
 */
export const incomplete = (missing?: string) =>
  `⚠️ Document appears incomplete.\n\n${missing || "Please ensure all pages of your policy document are uploaded."}`;

/**
 * Being offline is singled out first; otherwise detailOf gets the error, with notProcessed as its
 * second argument.
 */
export const troubleOf = (error: unknown) =>
  error instanceof RequestError && error.kind === "offline" ? offline : detailOf(error, notProcessed);
