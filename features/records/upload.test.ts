/*
 * Checks which sentence `uploadTrouble` picks for each kind of failure, and which source wins when
 * several could apply.
 */
import { RequestError } from "@/platform/request";
import { uploadTrouble } from "./upload";

const failure = (status: number, detail?: unknown) => new RequestError("refused", "", status, { detail });

// A 422 keeps its fixed sentence even though "Locked" came with it. An empty object as detail
// still counts as a detail, unlike none at all.
test.each([
  [
    "Analysis is taking longer than expected. Please try again with a smaller file.",
    new RequestError("timeout", ""),
  ],
  ["Invalid document format. Please upload a valid image or PDF.", failure(422, "Locked")],
  ["This file is locked.", failure(400, "This file is locked.")],
  ["Too dark, Too small", failure(400, [{ msg: "Too dark" }, { message: "Too small" }])],
  ["Analysis failed", failure(400, {})],
  ["Analysis failed", new RequestError("unsuccessful", "", 200, {})],
  ["Failed to analyze document. Please try again.", new RequestError("server", "", 500)],
])("a failure is told: %s", (sentence, error) => {
  expect(uploadTrouble(error)).toBe(sentence);
});
