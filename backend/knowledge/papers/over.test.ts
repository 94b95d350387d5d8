import { findingsIn } from "./findings";

test.each([
  ["CT Scan", "Resolved subdural haematoma on the left", true],
  ["CT Scan", "Previously ruptured aneurysm, coiled in 2019", true],
  ["Doctor's Letter", "He had a carcinoma of the colon fifteen years ago, and there is no recurrence", true],
  ["Doctor's Letter", "In 2011 he was treated for tuberculosis", true],
  // What is over beside it takes nothing from what is there now.
  ["CT Scan", "Acute infarct in a patient who recovered from covid", false],
  ["CT Scan", "Subdural haematoma, pneumonia resolved", false],
  ["CT Scan", "Bowel obstruction, operated in 2015 for hernia", false],
  ["ECG", "Acute MI, had angioplasty in 2019", false],
  ["ECG", "Angioplasty in 2019, acute myocardial infarction today", false],
  ["X-Ray", "Previously resolved pneumonia has recurred", false],
])("%s: %s: over %s", (scan, said, isOver) => {
  expect(findingsIn(said, scan).filter(({ soon }) => soon !== "at your next visit").length === 0).toBe(
    isOver,
  );
});
