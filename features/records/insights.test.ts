/*
 * Checks what `insightsOf` concludes from a family's records, and how `generateLocalSummary`
 * groups them. Small records are built by `record` and `values`, each naming only what its test is
 * about. Where the age of advice matters, a fixed `now` is passed, so that the results do not
 * change with the calendar.
 */
import type { HealthRecord, RecordAnalysis, ValueStatus } from "@/domain/healthRecord";
import { COMPARE_VALUES } from "@/domain/records";
import { generateLocalSummary, insightsOf } from "./insights";

/**
 * `changes` are spread last and win over the defaults. By default a record has neither a `day` nor
 * a person, so it takes no part in replacing older values by newer ones.
 */
const record = (aiAnalysis: RecordAnalysis, changes: Partial<HealthRecord> = {}): HealthRecord => ({
  _id: "1",
  documentName: "Report",
  documentType: "lab_report",
  uploadDate: "2026-12-01T10:00:00Z",
  aiAnalysis,
  ...changes,
});
/**
 * One paper whose values differ in status alone. Equal values within a single paper are expected
 * to count separately.
 */
const values = (...all: (ValueStatus | undefined)[]) =>
  record({ flaggedValues: all.map((status) => ({ name: "Test", status })) });

// Row one loses 15 + 10 + 10 + 5 and would score 60, but a critical value caps it at 59. Seven
// critical ones give -5, raised to 0. Twelve borderline ones give 40, raised to 60, and the list
// stops at ten. In the last row nothing costs points, yet a status other than borderline caps the
// score at 79, and the normal value is not shown.
test.each([
  [["critical", "abnormal", "abnormal", "borderline"], 59, 4],
  [Array(7).fill("critical"), 0, 7],
  [Array(12).fill("borderline"), 60, 10],
  [Array(6).fill("abnormal"), 60, 6],
  [["critical"], 59, 1],
  [["high", undefined, "normal"], 79, 2],
] as const)("with the values %p the score is %i, and %i are shown", (statuses, score, shown) => {
  const { healthScore, flaggedValues } = insightsOf([values(...statuses)]);
  expect([healthScore, flaggedValues.length]).toEqual([score, shown]);
});

test("a value of a paper that was photographed twice counts once, and the same one of two people twice", () => {
  const paper = record({ flaggedValues: [{ name: "Haemoglobin", value: "10.1", status: "abnormal" }] });
  expect(insightsOf([paper, paper]).flaggedValues).toHaveLength(1);
  // Both papers hold the same value, so once the values are in one list only `about`, which is
  // made from the owner, can tell them apart.
  const fathers = { ...paper, patientName: "Vikram Singh" };
  expect(insightsOf([fathers, { ...paper, patientType: "self" }]).flaggedValues).toHaveLength(2);
});

test("what a later paper of the same person measures anew is no longer asked for", () => {
  // Each value has its advice: "Potassium: …" is tied to it by name, and the opening sentence by
  // the urgency named in the interpretation.
  const grave = record(
    {
      flaggedValues: [
        { name: "Potassium", value: "6.9", status: "critical", interpretation: "Go to a hospital now." },
        { name: "Creatinine", value: "3.4", status: "abnormal", interpretation: "See a doctor this week." },
      ],
      recommendations: ["Go to a hospital now, and take this report with you.", "Potassium: Call 112."],
    },
    { patientType: "self", day: "2026-12-01" },
  );
  // The new measurement stands in `testResults`, not among the flagged values, because that is
  // where `withoutFormer` looks for it.
  const later = (changes: Partial<HealthRecord>) =>
    record({ testResults: [{ testName: "Potassium", value: "4.4", status: "normal" }] }, changes);
  const now = Date.parse("2027-01-01");
  // Potassium was measured two days later, so the old value and its "Call 112" go. The most urgent
  // value left is Creatinine, so "Go to a hospital now" is replaced by "See a doctor this week"
  // and the rest of the sentence stays.
  const own = insightsOf([later({ patientType: "self", day: "2026-12-03" }), grave], now);
  expect(own.flaggedValues.map(({ name }) => name)).toEqual(["Creatinine"]);
  expect(own.upcomingActions).toEqual(["See a doctor this week, and take this report with you."]);
  // The first belongs to another person, and the second is a day older than the grave paper.
  // Neither may replace a value.
  const others = [
    { patientName: "Vikram Singh", day: "2026-12-03" },
    { patientType: "self", day: "2026-11-30" },
    // Nobody knows how old it is.
    { patientType: "self", uploadDate: "2026-12-03T10:00:00Z" },
  ] as const;
  for (const other of others) expect(insightsOf([later(other), grave], now).flaggedValues).toHaveLength(2);
});

test("each medicine and each advice counts once, and the last visit is the newest of them", () => {
  const records = [
    record({
      medications: [{ name: "Dolo", dosage: "650 mg" }],
      recommendations: ["Rest", COMPARE_VALUES, "Rest", "Drink"],
    }),
    record({ medications: [{ name: "Dolo", dosage: "500 mg" }] }, { documentType: "prescription" }),
    record({}, { documentType: "consultation_notes", uploadDate: "2026-12-31T10:00:00Z" }),
    record({}, { documentType: "prescription", uploadDate: "2026-12-31T10:00:00Z", day: "2019-03-04" }),
    record({ recommendations: ["Go to a hospital now"] }, { day: "2024-05-01" }),
  ];
  // The first Dolo is kept. "consultation_notes" is not among the checkups, and the prescription
  // with a `day` counts for 2019 despite its late upload, which leaves the other prescription. The
  // advice of 2024 is too old to repeat.
  expect(insightsOf(records, Date.parse("2027-01-01"))).toMatchObject({
    activeMedications: [{ name: "Dolo", dosage: "650 mg" }],
    upcomingActions: ["Rest", "Drink"],
    lastCheckup: "2026-12-01T10:00:00Z",
  });
});

test("of several papers the most urgent says when to see a doctor", () => {
  const paper = (...recommendations: string[]) => record({ recommendations });
  const { upcomingActions } = insightsOf(
    [
      paper("See a doctor within 2 weeks, and take this report with you.", "TSH: Ask for a free T4 test."),
      paper("Go to a hospital now, and take this report with you."),
    ],
    Date.parse("2027-01-01"),
  );
  // The paper with the most urgent sentence comes first. The other one loses its "within 2 weeks"
  // but keeps the advice on TSH.
  expect(upcomingActions).toEqual([
    "Go to a hospital now, and take this report with you.",
    "TSH: Ask for a free T4 test.",
  ]);
});

test("of all papers' values and advice the most urgent stand first, wherever only a few are shown", () => {
  // The replacement cuts the first sentence, so "It is low. See a doctor within 2 weeks." also
  // gives the advice "See a doctor within 2 weeks."
  const value = (name: string, status: ValueStatus, interpretation: string) =>
    record({
      flaggedValues: [{ name, status, interpretation }],
      recommendations: [interpretation.replace(/^.*?\. /, ""), `${name}: More.`],
    });
  // Listed from least to most urgent, so that keeping the given order would fail.
  const records = [
    value("Vitamin D", "abnormal", "It is low. Tell your doctor at your next visit."),
    value("Haemoglobin", "abnormal", "It is low. See a doctor within 2 weeks."),
    value("Creatinine", "abnormal", "It is high. See a doctor this week."),
    value("Potassium", "critical", "It is high. Go to a hospital now."),
  ];
  const names = ["Potassium", "Creatinine", "Haemoglobin", "Vitamin D"];
  const { flaggedValues, upcomingActions } = insightsOf(records, Date.parse("2027-01-01"));
  expect(flaggedValues.map(({ name }) => name)).toEqual(names);
  expect(upcomingActions.slice(0, 3)).toEqual([
    "Go to a hospital now.",
    "Potassium: More.",
    "Creatinine: More.",
  ]);
  const { lab_report } = generateLocalSummary(records).problemGroups;
  expect(lab_report?.flaggedValues?.map(({ name }) => name)).toEqual(names);
});

test("without the backend, the phone groups the records itself", () => {
  const types = ["lab_report", "discharge_summary", "other"] as const;
  const summary = generateLocalSummary(types.map((documentType) => record({}, { documentType })));
  // A discharge summary shares the name "Other" but keeps a group under its own id.
  expect(Object.entries(summary.problemGroups).map(([id, group]) => [id, group.name])).toEqual([
    ["lab_report", "Lab Reports"],
    ["discharge_summary", "Other"],
    ["other", "Other"],
  ]);
  expect(summary.problemGroups.other?.records[0]?.summary).toBe("No summary available");
});
