import { RequestError } from "@/platform/request";
import { uploadOf, uploadTrouble } from "./upload";

const page = (id: string, isPdf?: boolean) => ({ id, uri: `data:x;base64,${id}`, isPdf });
const day = new Date(2027, 0, 5);

test("all pages travel in one request, in their order", () => {
  const name = `Zidezu Document - ${day.toLocaleDateString()}`;
  const one = uploadOf("asha", [page("one")], day);
  expect(one).toMatchObject({ documentName: name, fileType: "image", documentData: "one", pageCount: 1 });
  expect(one.additionalPages).toBeUndefined();
  expect(uploadOf("asha", [page("one"), page("two"), page("three")], day)).toMatchObject({
    documentName: `${name} (3 pages)`,
    additionalPages: ["two", "three"],
  });
  expect(uploadOf("asha", [page("report", true)], day)).toMatchObject({ fileType: "pdf", isPdf: true });
});

const failure = (status: number, detail?: unknown) => new RequestError("refused", "", status, { detail });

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
