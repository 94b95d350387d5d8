/*
 * Checks how a score is read from text and which band it falls into.
 */
import { bandOf, getHealthScore } from "./looks";

test.each([
  ["8/10. Nothing stands out.", 8],
  ["7.5/10 today, 9/10 before", 7.5],
  ["Score 80/100", undefined],
  ["Blood pressure 120/80", undefined],
  [undefined, undefined],
])("a screening that says %p has the score %p", (analysis_result, score) => {
  expect(getHealthScore({ analysis_result })).toBe(score);
});

// Lower edges belong to their band: 8 is Excellent, 7.9 only Good.
test.each([
  [8, "Excellent"],
  [7.9, "Good"],
  [4, "Fair"],
  [3.9, "Needs Attention"],
])("%d is called %p", (score, label) => {
  expect(bandOf(score).label).toBe(label);
});
