/*
 * Runs typed eye reports through readMedicalPaper and checks the document type it picks and, for
 * examinations, how the summary opens. The table cases vary the layout, so each reading has to be
 * tied to the correct eye. The last test covers papers that mention eyes but must get another
 * type.
 */
import { readMedicalPaper } from "./read";

/**
 * The fixed second argument, two days after the printed date, keeps the input the same whenever
 * the tests run.
 */
const read = (text: string) =>
  readMedicalPaper(
    [`Drishti Eye Hospital   30/12/2026\nMr. Om Rao   61 M\n${text}`],
    Date.parse("2027-01-01"),
    {},
  ).aiAnalysis;

// Patterns start with ^, so the order of findings counts: IOP 24 on the right gives "within 2
// weeks", while 46 on the left gives "today".
test.each([
  [
    "in columns, with the glasses below",
    `             Right Eye (OD)    Left Eye (OS)
Vision       6/9               6/12
IOP (mmHg)   16                46
Fundus       CDR 0.4           CDR 0.8, notch
Sph +1.50 Cyl -0.50            Sph +1.25 Cyl -0.75`,
    /^It tells of: very high pressure in the eye \(left eye\), signs of glaucoma \(left eye\)\. See a doctor today/,
  ],
  [
    "in a row for each eye",
    `          VA       IOP     Fundus
R/E       6/12     15      Moderate NPDR
L/E       6/60     16      PDR with vitreous haemorrhage`,
    /^It tells of: bleeding inside the eye \(left eye\), .*diabetes \(right eye\)\. See a doctor today\. Normal: the pressure in both eyes/,
  ],
  [
    "behind the name of each eye",
    "RE : Vn 6/9, IOP 24, fundus: no DR\nLE : Vn 6/9, IOP 18, fundus: no DR",
    /^It tells of: high pressure in the eye \(right eye\)\. See a doctor within 2 weeks\. Normal: the retina of both eyes/,
  ],
  [
    "with nothing to find",
    `           RE          LE
Vision     6/6         6/6
IOP        13 mmHg     14 mmHg
DR grade   No DR       No DR`,
    /^Normal: the pressure in both eyes and the retina of both eyes\. Eye Examination/,
  ],
])("an eye examination is told %s", (_, table, summary) => {
  expect(read(table)).toMatchObject({
    documentTypeName: "Eye Examination",
    summary: expect.stringMatching(summary),
  });
});

test("glasses alone are no examination, and nor is what a nerve doctor saw of the eyes", () => {
  // A V/A column beside the lens powers must not turn this into an examination.
  expect(
    read("      SPH     CYL     V/A\nR     -2.25   -0.50   6/6\nL     -2.00   -0.75   6/6").documentTypeName,
  ).toBe("Prescription for Glasses");
  expect(read("Complaint: headache\nPupils equal, fundus normal\nDiagnosis: Migraine").documentTypeName).toBe(
    "Doctor's Notes",
  );
});
