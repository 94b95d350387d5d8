/*
 * Checks the pure rules of family health with hand-made summaries: the label of a risk level, what
 * relatives share, and how old an assessment reads. Small builders fill in only the fields those
 * rules read, and casts cover the rest.
 */
import type { FutureRisk, PatientHealthSummary } from "@/domain/healthRecord";
import {
  type FamilyHealthMember,
  formatAssessmentDate,
  getAllFamilyRisks,
  getCommonConditions,
  getRiskLevel,
} from "./rules";

const risk = (name: string, probability: FutureRisk["probability"] = "High"): FutureRisk => ({
  risk: name,
  probability,
  preventionTips: [],
});
/**
 * Fields in more are spread last, so a currentIssues given there replaces the one built from
 * critical, as the "Low Risk" case needs.
 */
const summary = (critical: string[], futureRisks: FutureRisk[] = [], more = {}) =>
  ({ currentIssues: { critical, generic: [] }, futureRisks, ...more }) as unknown as PatientHealthSummary;
const member = (name: string, healthSummary?: PatientHealthSummary) =>
  ({ id: name, name, healthSummary }) as FamilyHealthMember;

test.each([
  ["High Risk", summary(["Stroke", "Dengue"], [risk("Falls")])],
  ["High Risk", summary(["Potassium: high"], [], { riskLevel: "critical" })],
  ["Moderate Risk", summary([], [risk("Falls")])],
  ["Healthy", summary([], [risk("Falls", "Medium")])],
  ["Low Risk", summary([], [], { currentIssues: { critical: [], generic: ["Cold"] } })],
])("%s", (label, known) => expect(getRiskLevel(known).label).toBe(label));

test("a family shares what at least two of them have, each counted once", () => {
  // Asha has Stroke both in the past and now. Her two entries count as one person, so Stroke stays
  // below two and is missing from the conditions expected below.
  const past = { pastIssues: { critical: ["Stroke"], generic: [] } };
  const family = [
    member("Asha", summary(["Stroke"], [risk("Falls"), risk("Cancer")], past)),
    member("Ravi", summary(["Diabetes"], [risk("Cancer"), risk("Falls")])),
    member("Mina"),
    member("Vikram", summary(["Diabetes"], [risk("Cancer")])),
  ];
  // Order matters here: Cancer concerns three members and comes before Falls with two, and names
  // follow the family's order.
  expect(getAllFamilyRisks(family)).toEqual([
    { text: "Cancer", names: ["Asha", "Ravi", "Vikram"] },
    { text: "Falls", names: ["Asha", "Ravi"] },
  ]);
  expect(getCommonConditions(family)).toEqual([{ text: "Diabetes", names: ["Ravi", "Vikram"] }]);
});

test.each([
  [0.8, "Today"],
  [1.5, "Yesterday"],
  [6.9, "6 days ago"],
  [13, "1 weeks ago"],
  [29, "4 weeks ago"],
])("%s days ago: %s", (days, text) => {
  // A fixed now keeps the results independent of the day the tests run.
  const now = Date.parse("2027-01-31T10:00:00Z");
  expect(formatAssessmentDate(new Date(now - days * 86_400_000).toISOString(), now)).toBe(text);
});
