/*
 * Checks patientSummary and medicalHistory on small made-up records, with the clock fixed so that
 * what counts as recent is the same on each run. Some tests write the analysis by hand; others
 * send text through readMedicalPaper and fromRecords, and so cover the way from paper to verdict.
 * The expected scores follow from the deductions and limits in verdictOf, so a change to those
 * shows here.
 */
import type { HealthRecord, RecordAnalysis, TestResult } from "@/domain/healthRecord";
import { readMedicalPaper } from "../knowledge/papers/read";
import { fromRecords } from "./facts";
import { medicalHistory, patientSummary } from "./summaries";

const now = Date.parse("2027-01-01T10:00:00Z");
/**
 * uploadDate is the same for all records, so a test sets the age of a paper through `day` alone.
 * Records of one day also share their _id.
 */
const record = (day: string, aiAnalysis: RecordAnalysis): HealthRecord => ({
  _id: day,
  documentName: "Report",
  documentType: "lab_report",
  uploadDate: "2026-12-31T10:00:00Z",
  day,
  aiAnalysis,
});
const haemoglobin = (value: string, status: TestResult["status"]): RecordAnalysis => ({
  testResults: [{ testName: "Haemoglobin", value, referenceRange: "12 - 15.5", status }],
});
/**
 * The same value as a fact about the person. verdictOf deducts points for results in the records
 * but finds needs through the person, so a test of both has to pass the value both ways.
 */
const tests = (value: string, on: string) => [{ name: "Haemoglobin", value, reference: "12 - 15.5", on }];

test("a score tells of the newest results, and its words of what cannot wait", () => {
  const low = record("2026-12-01", haemoglobin("9.8 g/dL", "low"));
  const normal = record("2026-12-20", haemoglobin("13 g/dL", "normal"));
  const scoreOf = (records: HealthRecord[], person: Parameters<typeof patientSummary>[2]) =>
    patientSummary("Asha Rao", records, { age: 34, gender: "Female", ...person }, now)?.overallHealthScore;

  // One low result takes 100 to 90, and the verdict with these words allows at most 79. No habits
  // are known, so what was found counts in full.
  expect(scoreOf([low], { tests: tests("9.8 g/dL", "2026-12-01") })).toEqual({
    score: 79,
    interpretation: "A few things are worth a talk with a doctor.",
  });
  const healthy = tests("13 g/dL", "2026-12-20");
  // A second name of a test is needed: without needs, questionnaire or log, verdictOf gives no
  // score on one name alone.
  const platelets = { name: "Platelet Count", value: "250000 /µL", on: "2026-12-20" };
  // The 13 of 20 December takes the place of the 9.8 of 1 December, so nothing is deducted.
  expect(scoreOf([low, normal], { tests: [...healthy, platelets] })?.score).toBe(100);
  // One normal value makes nobody healthy.
  expect(scoreOf([normal], { tests: healthy })).toBeUndefined();
  // No result is bad, and yet a doctor is needed.
  const dengue = { diagnoses: [{ name: "Dengue fever", on: "2026-12-30" }] };
  // There is no record to deduct for: 59 is simply the most that the verdict "soon" allows.
  expect(scoreOf([], dengue)).toMatchObject({ score: 59, interpretation: expect.stringContaining("soon") });
  const potassium = [{ name: "Potassium", value: "6.9 mmol/L", on: "2026-12-30" }];
  expect(scoreOf([], { tests: potassium })?.interpretation).toContain("hospital now");
});

test("of who is not known at all there is no summary: nobody is called healthy for it", () => {
  expect(patientSummary("Asha Rao", [], {}, now)).toBeUndefined();
  expect(medicalHistory([], {}, [], now)).toBeUndefined();
});

test("a dangerous value of last year sends nobody to a hospital today", () => {
  // The value has to stand in both lists: medicalHistory takes the result from testResults and its
  // concern from flaggedValues, and joins them by name and value.
  const flaggedValues = [
    { name: "Potassium", value: "6.8 mmol/L", status: "critical", interpretation: "Go to a hospital now." },
  ] as const;
  const testResults = [{ testName: "Potassium", value: "6.8 mmol/L", status: "critical" }] as const;
  const flaggedOn = (day: string) => {
    const paper = record(day, { flaggedValues: [...flaggedValues], testResults: [...testResults] });
    return medicalHistory([paper], {}, [], now)!.labResults.flagged[0]!.concern;
  };
  expect([flaggedOn("2026-12-30"), flaggedOn("2026-05-01")]).toEqual([
    "Go to a hospital now.",
    "Measured some months ago. Have it tested again.",
  ]);
});

test("a course that is over is no medicine of today", () => {
  const history = medicalHistory(
    [
      record("2026-11-01", {
        medications: [{ name: "Azithral 500", duration: "5 days" }, { name: "Telma 40" }],
      }),
      record("2026-12-01", haemoglobin("9.8 g/dL", "low")),
    ],
    {},
    [],
    now,
  );
  // Telma has no duration and stays active, while the five days of Azithral ended in November. The
  // records go in oldest first, so the timeline also proves the sorting.
  expect(history).toMatchObject({
    medications: {
      active: [{ name: "Telma 40", startDate: "1 Nov 2026" }],
      past: [{ name: "Azithral 500", reason: "On a paper of 1 Nov 2026" }],
    },
    timeline: [{ date: "1 Dec 2026" }, { date: "1 Nov 2026" }],
    labResults: { flagged: [{ test: "Haemoglobin", status: "low" }], normal: [] },
  });
});

test("a medicine of the list that a paper writes otherwise is told once", () => {
  const paper = record("2026-12-30", { medications: [{ name: "Ecosprin 75" }, { name: "Telma 40" }] });
  const taken = [{ name: "Ecosprin", dosage: "75 mg" }];
  const { active } = medicalHistory([paper], {}, taken, now)!.medications;
  // The entry of the list wins over the paper's spelling and comes first, as listed medicines are
  // put before courses.
  expect(active.map(({ name }) => name)).toEqual(["Ecosprin", "Telma 40"]);
});

test("while a value may be grave, a history gives no score and says what to look at", () => {
  const question = "Potassium: Look at your paper: does it say 6.9? If so: Go to a hospital now.";
  const paper = record("2026-12-30", { ...haemoglobin("13 g/dL", "normal"), recommendations: [question] });
  const { healthScore, questions } = medicalHistory([paper], {}, [], now)!;
  // The question has to come back word for word, because medicalHistory cuts open questions out of
  // the interpretation by their exact text.
  expect([healthScore, questions]).toEqual([undefined, [question]]);
});

// 39 and 59 are the upper limits of their verdicts. 60 is a lower limit: the deductions for the
// blood fats reach it or go below, and the score stops there.
test.each([
  ["CT abdomen\nSummary: Acute thrombosis of the portal vein.", "needs help today", 39],
  ["USG abdomen\nImpression: Left hydronephrosis.", "see a doctor soon", 59],
  ["Laboratory\nCreatinine 2.4 mg/dL 0.6 - 1.2\nSodium 140 mmol/L 135 - 145", "see a doctor soon", 59],
  // Many raised blood fats are less urgent than any of these.
  [
    "Laboratory\nLDL 210 mg/dL\nTotal Cholesterol 310 mg/dL\nTriglycerides 420 mg/dL\nHDL 28 mg/dL\nVLDL 70 mg/dL",
    "talk with a doctor",
    60,
  ],
  // A normal blood pressure alone makes nobody healthy.
  ["BP 120/80\nRx\nTab. Telma 40 OD", "know too little", undefined],
])("a history is as urgent as its paper: %j", (text, said, score) => {
  const read = readMedicalPaper([text], now, {});
  // `day` is set again after `read`, since a day that comes with the reading would otherwise
  // replace it.
  const paper = { ...record("2026-12-30", {}), ...read, day: "2026-12-30" };
  // The facts are drawn from the same paper. With an empty person there would be deductions but no
  // needs, and so no urgency to check.
  const history = medicalHistory([paper], fromRecords([paper], now), [], now)!;
  expect(history.overallSummary).toContain(said);
  expect(history.healthScore).toBe(score);
});

test("who has a paper that nobody could read is told so beside any score", () => {
  const papers = [
    record("2026-12-30", haemoglobin("13 g/dL", "normal")),
    record("2026-12-30", { isUnread: true }),
  ];
  const { overallSummary } = medicalHistory(papers, fromRecords(papers, now), [], now)!;
  // The opening count leaves out the unread paper, which is told of later in the same text.
  expect(overallSummary).toMatch(/^We read 1 paper\..*1 paper not understood/);
  // Nor is an old one ever said to have been read.
  const old = [papers[0]!, record("2026-03-01", { isUnread: true })];
  expect(medicalHistory(old, fromRecords(old, now), [], now)!.overallSummary).toMatch(/^We read 1 paper\./);
});
