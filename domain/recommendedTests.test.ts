import { extractRecommendedTests } from "./recommendedTests";

test.each([
  ["Get a lipid profile done in 3 months", "a lipid profile"],
  ["Undergo thyroid function test", "thyroid function test"],
  ["Chest X-ray recommended", "Chest X-ray"],
  ["Recommended thyroid profile", "Recommended thyroid profile"],
  ["Repeat CBC, LFT after 2 weeks", "Repeat CBC, LFT after 2 weeks"],
  ["ECG", "ECG"],
  ["Consult your doctor in 2 weeks", undefined],
  ["Drink plenty of water", undefined],
])("%p speaks of %p", (fullText, name) => {
  const tests = extractRecommendedTests({ recommendations: [fullText] });
  expect(tests).toEqual(name ? [{ name, source: "recommendation", fullText }] : []);
});

test("each list is read, and a test that is named again is listed once", () => {
  const tests = extractRecommendedTests({
    recommendedLabTests: ["Lipid Profile", { testName: "HbA1c", urgency: "soon" }, { reason: "no name" }],
    investigations: ["LIPID PROFILE", { test: "ECG" }],
    testsAdvised: [{ name: "TSH" }],
  });
  expect(tests).toEqual([
    { name: "Lipid Profile", source: "prescribed", reason: "", urgency: "routine" },
    { name: "HbA1c", source: "prescribed", reason: "", urgency: "soon" },
    { name: "ECG", source: "investigation" },
    { name: "TSH", source: "prescribed" },
  ]);
});
