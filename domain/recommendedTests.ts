import type { RecommendedTest, RecordAnalysis } from "./healthRecord";

/** What the name of a test ends on within a sentence. */
const ENDINGS =
  "(?:test|panel|profile|screening|check|examination|blood|urine|ecg|ekg|x-ray|scan|mri|ct|ultrasound)s?";

/** A sentence with one of these words speaks of a test. */
const KEYWORD = new RegExp(`\\b(?:${ENDINGS}|(?:lipid|thyroid|hba1c|cbc|lft|kft|rft)s?)\\b`, "i");

const NAME = new RegExp(
  `(?:\\b(?:undergo|get|take|do|have|recommend|advised|suggest)s?\\b)?\\s*([\\w\\s]+\\b${ENDINGS})\\b`,
  "i",
);

const testNameOf = (item: string | { name?: string; test?: string }) =>
  (typeof item === "string" ? item : item.name || item.test) ?? "";

/** The tests that a paper asks for, wherever its analysis names them. */
export function extractRecommendedTests(analysis: RecordAnalysis = {}): RecommendedTest[] {
  const { recommendedLabTests, recommendations, investigations, labTests, testsAdvised } = analysis;
  const tests: RecommendedTest[] = (recommendedLabTests ?? []).map((item) => {
    if (typeof item === "string") return { name: item, source: "prescribed", reason: "", urgency: "routine" };
    const { testName, name, reason, urgency } = item;
    return {
      name: testName || name || "",
      source: "prescribed",
      reason: reason || "",
      urgency: urgency || "routine",
    };
  });

  const add = (test: RecommendedTest) => {
    const isKnown = tests.some(({ name }) => name.toLowerCase() === test.name.toLowerCase());
    if (!isKnown) tests.push(test);
  };
  for (const fullText of recommendations ?? [])
    if (KEYWORD.test(fullText))
      add({ name: NAME.exec(fullText)?.[1]?.trim() || fullText, source: "recommendation", fullText });
  for (const item of investigations ?? []) add({ name: testNameOf(item), source: "investigation" });
  for (const item of labTests ?? testsAdvised ?? []) add({ name: testNameOf(item), source: "prescribed" });
  return tests.filter(({ name }) => name);
}
