/*
 * Checks how a plain record of a person becomes issues, scores, risks, checks and vaccines. Nearly
 * every test feeds a small object to `know` with a fixed day, then looks at the result itself or
 * hands it to functions such as `needsOf`, `risksOf`, `checksOf` or `assess`. The cases guard the
 * borders: who a finding belongs to, how old it is, and how it was worded. Nothing is shared but
 * constants, so the tests run in any order.
 */
import { healthyAnswers as answers } from "../../testing";
import { vaccinesDue } from "../vaccinesDue";
import { assess, cannotWait, needsOf, rate } from "./assess";
import { checksOf, vaccineNeedsOf } from "./checks";
import { know } from "./know";
import { areaRisksOf, risksOf } from "./risks";

/**
 * Fixed, because many signs end after a number of days: a record of 2026-12-30 has to stay two
 * days old whenever the tests run.
 */
const today = new Date("2027-01-01");

test("only what a person has counts: not a relative's illness, nor one that was ruled out", () => {
  const { has, issues } = know(
    {
      age: 62,
      gender: "Male",
      diagnoses: [
        { name: "Type 2 diabetes", on: "2020-01-01" },
        { name: "Family history of cancer" },
        { name: "Tuberculosis ruled out" },
      ],
    },
    today,
  );
  // `toEqual` compares the whole list, so an extra issue for the relative's cancer or the
  // tuberculosis fails here too. The name is that of the sign, not the words of the record.
  expect(issues.map(({ issue }) => issue)).toEqual(["Diabetes"]);
  expect([has("diabetes"), has("cancer")]).toEqual([true, false]);
});

test("what its report called critical is not calmer here", () => {
  const tests = [{ name: "Fasting Blood Sugar", value: "118 mg/dL", status: "critical", on: "2026-12-30" }];
  expect(know({ age: 28, gender: "Female", tests }, today).issues[0]).toMatchObject({ when: "today" });
});

// "Not ruled out" contains "ruled out", so a plain search for those two words would drop a danger
// that is still open.
test.each([
  ["Signs of glaucoma", false],
  ["A danger that is not ruled out", true],
  ["Dengue fever", true],
])("%s stands beside 112: %s", (name, isUrgent) => {
  // The date keeps dengue current: its sign ends after 30 days, and this record is two days old.
  const known = know({ age: 58, diagnoses: [{ name, on: "2026-12-30" }] }, today);
  expect(needsOf(known).some(cannotWait)).toBe(isUrgent);
});

// The last three rows are near misses. "Gastric bypass" and "Ureteric stent" share a word with
// heart disease, and "Sugar free diet" starts like "Sugar since 2010"; they must keep their own
// words.
test.each([
  ["Bypass 2019", "Heart disease"],
  ["2 stents", "Heart disease"],
  ["Heart patient", "Heart disease"],
  ["Sugar since 2010", "Diabetes"],
  ["BP", "High blood pressure"],
  ["Paralysis 2018", "Stroke"],
  ["Gastric bypass", "Gastric bypass"],
  ["Ureteric stent", "Ureteric stent"],
  ["Sugar free diet", "Sugar free diet"],
])("people write %j for: %s", (name, illness) => {
  expect(know({ age: 71, diagnoses: [{ name }] }, today).issues.map(({ issue }) => issue)).toEqual([illness]);
});

// Each record is two days old, so age cannot settle an illness here: only wording such as
// "complete remission" or "no recurrence" can. "Not in remission" and "now recurrence" must keep
// it serious. Vincent's angina shares no more than a word with the angina of the heart.
test.each([
  ["Hodgkin lymphoma, in complete remission since 2019", false],
  ["Carcinoma of the left breast, operated in 2012, no recurrence", false],
  ["Treated pulmonary tuberculosis (2011)", false],
  ["Carcinoma of the ovary in 2021, now recurrence in the pelvis", true],
  ["Lymphoma, not in remission", true],
  ["Vincent's angina", false],
  ["Angina", true],
])("%s: serious %s", (name, serious) => {
  expect(know({ age: 52, diagnoses: [{ name, on: "2026-12-30" }] }, today).serious).toBe(serious);
});

test("a baby with jaundice gets no advice for grown-ups", () => {
  // The bare word "Jaundice" fits the words of the general infection sign, not those of the
  // newborn one, so age has to decide which advice is given.
  const todo = (age: number) => know({ age, diagnoses: [{ name: "Jaundice" }] }, today).issues[0]!.action;
  expect(todo(0)).toMatch(/palms or soles.*breastfeed/s);
  expect(todo(30)).not.toMatch(/breastfeed/);
});

test("only who can be pregnant is asked about it for a high blood pressure", () => {
  // The same value for both people, so that a difference in the advice can come only from gender
  // and age.
  const tests = [{ name: "Blood pressure", value: "190/120", on: "2026-12-30" }];
  const todo = (gender: string, age: number) => know({ age, gender, tests }, today).issues[0]!.action;
  expect(todo("Female", 30)).toMatch(/pregnant/);
  expect(todo("Male", 71)).not.toMatch(/pregnant/);
});

test("a newer normal value settles an older finding", () => {
  const tests = [{ name: "HbA1c", value: "9.1 %", on: "2026-02-01" }];
  // Alone, the value still counts after eleven months. That proves that the newer value removes it
  // below, not the passing of time.
  expect(know({ tests }, today).issues).toHaveLength(1);
  expect(
    know({ tests: [...tests, { name: "HbA1c", value: "5.4 %", on: "2026-12-01" }] }, today).issues,
  ).toEqual([]);
});

test("risks and checks follow from an illness", () => {
  const known = know({ age: 62, gender: "Male", diagnoses: [{ name: "Type 2 diabetes" }] }, today);
  expect(risksOf(known).map(({ risk }) => risk)).toContain("Heart attack or stroke");
  expect(areaRisksOf(known).cardiovascular!.score).toBeGreaterThan(0);
  // `toContainEqual` compares the whole object: a further field on the check would fail here.
  expect(checksOf(known)).toContainEqual({ item: "Foot check", status: "due" });
});

// `highSugar` stands in two lists of that risk, for 50 and 20 points. With 8 for an age from 40
// that makes 78, above the 60 that "High" needs; counted once, it would be 58 and "Medium".
test("a sugar of diabetes is a high risk of it, also before a doctor has said so", () => {
  const tests = [{ name: "HbA1c", value: "9.1 %", on: "2026-12-30" }];
  const [first] = risksOf(know({ age: 45, tests }, today));
  expect(first).toMatchObject({ risk: "Type 2 diabetes", probability: "High" });
});

test("the same cancer in mother and sister is no low risk", () => {
  const conditions = [{ id: "breast_cancer" }];
  const family = ["mother", "sister"].map((relationship) => ({ relationship, conditions }));
  const risks = risksOf(know({ age: 34, gender: "Female", family }, today));
  // `familyCancer` and `muchFamilyCancer` give 20 points each, so 40, which is "Medium". Matching
  // an array also fixes its length: no second risk may appear.
  expect(risks).toMatchObject([{ risk: "Cancer", probability: "Medium" }]);
});

test("a good average hides no danger", () => {
  // The answers go in twice, once as part of what is known and once for the rating, and must be
  // the same ones.
  const rated = (given: typeof answers) => rate(know({ answers: given }, today), given);
  expect(rated(answers).overallScore).toBeGreaterThan(85);
  // One symptom is the only change from the healthy answers, so the fall from above 85 to below 60
  // is due to it alone.
  const ill = rated({ ...answers, recentSymptoms: ["Shortness of Breath"] });
  expect(ill.overallScore).toBeLessThan(60);
  expect(ill.urgent[0]).toMatch(/112|today|now/);
});

test("in pregnancy a harmful medicine and a blood pressure that others may have cannot wait", () => {
  const pregnant = {
    age: 30,
    gender: "Female",
    diagnoses: [{ name: "Pregnancy", on: "2026-12-01" }],
    answers,
  };
  // Looks at the first recommendation only: it is not enough that the warning stands somewhere
  // further down.
  const advice = (more: object) => assess(know({ ...pregnant, ...more }, today), answers).recommendations[0];
  expect(advice({ medicines: ["Telmisartan"] })).toMatch(/unborn.*today/);
  const tests = [{ name: "Blood pressure", value: "162/112", on: "2026-12-31" }];
  expect(advice({ tests })).toMatch(/hospital now/);
});

// Columns: title, person, dates of flu vaccines, what must be due, what must not. The last two
// rows differ only in the date: a dose three months old settles influenza, one two years old does
// not.
test.each([
  ["a baby", { age: 0 }, [], ["Baby vaccines"], ["Influenza"]],
  ["a girl of 11", { age: 11, gender: "Female" }, [], ["HPV"], ["Shingles"]],
  [
    "a pregnant woman",
    { age: 28, gender: "Female", pregnant: true },
    [],
    ["Influenza in pregnancy"],
    ["MMR"],
  ],
  ["a man of 62", { age: 62 }, [], ["Influenza", "Pneumococcal", "Shingles"], ["HPV"]],
  ["a flu vaccine of October", { age: 62 }, ["2026-10-01"], ["Pneumococcal"], ["Influenza"]],
  ["a flu vaccine of two years ago", { age: 62 }, ["2025-01-01"], ["Influenza"], []],
])("vaccines due for %s", (_, person, fluOn, due, notDue) => {
  const records = fluOn.map((takenDate) => ({ vaccineId: "influenza_senior", takenDate }));
  const names = vaccinesDue(person, records, today).map(({ vaccine }) => vaccine);
  // Other vaccines may be due as well; only those named in the row are checked. Names are compared
  // whole, so "Influenza in pregnancy" is not "Influenza".
  expect(names).toEqual(expect.arrayContaining(due));
  expect(names.filter((name) => (notDue as string[]).includes(name))).toEqual([]);
});

test("no live vaccine for a child with weak immunity", () => {
  const dueWith = (diagnoses: { name: string }[]) => {
    const needs = vaccineNeedsOf(know({ age: 5, diagnoses }, today));
    return vaccinesDue({ age: 5, ...needs }, [], today).map(({ vaccine }) => vaccine);
  };
  // The healthy child comes first: without it, the next line would also pass if chickenpox were
  // never due at five.
  expect(dueWith([])).toContain("Chickenpox");
  expect(dueWith([{ name: "Kidney transplant" }])).not.toContain("Chickenpox");
});

// "Due to" mostly names a harmless source, and then the pain is only its sign. Angina, exertion or
// an open "cardiac or reflux" point to the heart and keep it pressing, while "non-cardiac" must
// not count as "cardiac".
test.each([
  ["Chest pain", true],
  ["Chest pain due to unstable angina", true],
  ["Chest pain due to exertion", true],
  ["Chest pain, cardiac or reflux", true],
  ["Chest pain due to acid reflux", false],
  ["Non-cardiac chest pain", false],
])("%s asks for a doctor today: %s", (name, isPressing) => {
  const { issues } = know({ age: 40, diagnoses: [{ name, on: "2026-12-30" }] }, new Date("2026-12-31"));
  expect(issues.some(({ when }) => when === "today" || when === "now")).toBe(isPressing);
});
