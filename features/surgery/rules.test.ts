import { fitting, generateMockDoctors, type Wanted } from "./surgeons";

const all: Wanted = { text: "", filter: "all", sort: "relevance", visit: "clinic" };

test.each<[string, Partial<Wanted>, string]>([
  ["everybody, as received", {}, "012345"],
  ["part of a hospital's name, in capitals", { text: "KONKAN" }, "1"],
  ["a text that nobody has", { text: " hernia" }, ""],
  ["who is there now", { filter: "available" }, "024"],
  ["the best rated", { filter: "highRated" }, "2345"],
  ["ten years and more", { filter: "experienced" }, "12345"],
  ["the most experienced first", { sort: "experience" }, "543210"],
  ["equal fees, as received", { sort: "fee" }, "012345"],
  ["by video", { visit: "video" }, "01245"],
])("surgeons are narrowed and sorted: %s", (_, wanted, expected) => {
  const surgeons = generateMockDoctors("Urologist").map((one, i) => ({
    ...one,
    onlineFee: i === 3 ? 0 : 400,
  }));
  const shown = fitting(surgeons, { ...all, ...wanted });
  expect(shown.map(({ id }) => id.slice(-1)).join("")).toBe(expected);
});
