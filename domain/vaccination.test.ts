import { getRecommendedVaccines, memberProgress, type VaccinationRecord, vaccineStatus } from "./vaccination";
import { getAgeGroup, VACCINE_CATALOGUE } from "./vaccines";

const now = Date.parse("2027-01-01T12:00Z");
const taken = (vaccineId: string, memberId?: string, takenDate = "2026-11-01T10:00Z"): VaccinationRecord => ({
  vaccineId,
  vaccineName: "",
  memberId,
  status: "taken",
  takenDate,
});
const booked = (vaccineId: string, memberId: string | null = null): VaccinationRecord => ({
  vaccineId,
  vaccineName: "",
  memberId,
  status: "scheduled",
  scheduleDate: "2027-01-05",
  scheduleTime: "10:00",
  scheduleType: "home",
});
const flu = VACCINE_CATALOGUE.adults.vaccines.find(({ id }) => id === "influenza_adult")!;

test.each([
  [10, "infants_children"],
  [11, "adolescents"],
  [18, "adolescents"],
  [19, "adults"],
  [50, "adults"],
  [51, "seniors"],
  [undefined, "seniors"],
])("at %p the vaccines are those of %s", (age, group) => expect(getAgeGroup(age)).toBe(group));

test.each([
  ["nothing", [], undefined],
  ["a booking", [booked(flu.id)], "scheduled"],
  ["one that was given", [booked(flu.id), taken(flu.id)], "taken"],
  ["one of two years ago, which is due again", [taken(flu.id, "self", "2024-12-01T10:00Z")], undefined],
  ["somebody else's", [taken(flu.id, "anika")], undefined],
  ["the same for another age", [taken("influenza_senior")], undefined],
])("the user's flu vaccine with %s", (_, records, status) =>
  expect(vaccineStatus(records, flu, "self", now)).toBe(status),
);

test("what is booked or given is not recommended, and only what was given counts for the family", () => {
  const records = [booked("covid"), taken("hep_a"), taken("bcg", "anika"), booked("hep_b", "anika")];
  expect(getRecommendedVaccines(records, 30).vaccines.map(({ id }) => id)).toEqual([
    "tdap_adult",
    "hep_b_adult",
    "influenza_adult",
    "rabies",
  ]);
  const anika = { _id: "anika", memberName: "Anika", age: 5, gender: "Female", relation: "Child" } as const;
  expect(memberProgress(records, anika)).toMatchObject({
    taken: 1,
    pending: 9,
    preview: [{ status: "taken" }, { status: "scheduled" }, { status: undefined }],
  });
});
