import { findTests } from "./find";

test("a prescription's tests are found, not its medicines or old results", () => {
  const paper = "Adv: CBC, HbAlc, urgent\nTab Calcium 500\nTSH 6.2\nX-Ray Chest PA view\nRFT, S. Creatinine";
  expect(findTests(paper).map(({ id, urgency }) => `${id} ${urgency}`)).toEqual([
    "cbc urgent",
    "hba1c urgent",
    "xray-chest routine",
    // It holds the creatinine: nobody pays twice.
    "kft routine",
  ]);
});

test.each([
  ["HIV: non-reactive, Blood group B+, CBC normal", ""],
  // Not the scan of an unborn baby.
  ["Inv: NT-proBNP, Trop I", "NT-proBNP, Troponin"],
])("%s asks for: %s", (paper, names) => {
  expect(
    findTests(paper)
      .map(({ name }) => name)
      .join(", "),
  ).toBe(names);
});
