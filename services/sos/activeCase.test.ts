import { checkActiveCase } from "./activeCase";

const open = { _id: "64f00000000000000000002a", status: "CREATED" };

test.each([
  ["an open case", 200, JSON.stringify(open), open],
  ["an empty answer", 200, "", undefined],
  ["a 404", 404, JSON.stringify({ detail: "No open case." }), undefined],
])("%s tells which case is held", async (_, status, text, expected) => {
  jest.spyOn(global, "fetch").mockResolvedValue(new Response(text, { status }));
  expect(await checkActiveCase("asha")).toEqual(expected);
});

test("a failure tells nothing, so that the case on screen stays", async () => {
  jest.spyOn(console, "error").mockImplementation(() => {});
  jest.spyOn(global, "fetch").mockResolvedValue(new Response("", { status: 503 }));
  await expect(checkActiveCase("asha")).rejects.toThrow();
});
