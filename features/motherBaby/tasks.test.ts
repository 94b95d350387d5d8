/*
 * Pins down two lookups: the specialty that a freely worded title maps to, and the period that a
 * milestone is asked for by.
 */
import type { MomBabyJourney } from "@/domain/motherBaby";
import { periodOf } from "./journey";
import { mapSpecialty } from "./tasks";

// Covers both spellings, and a title that fits two fields: the pediatric cardiologist must land in
// Pediatrics. The last rows hide short words inside longer ones, such as "ent" in "Dentist" and
// "ear" in "years".
test.each([
  ["Obstetrician", "Gynecology"],
  ["Obstetrics & Gynaecology", "Gynecology"],
  ["Pediatric cardiologist", "Pediatrics"],
  ["Paediatrician", "Pediatrics"],
  ["Orthopaedic surgeon", "Orthopedics"],
  ["Eye specialist", "Ophthalmology"],
  ["Ear, nose and throat", "ENT"],
  ["Psychiatrist", "General"],
  // None of them looks into ears or sets bones.
  ["Dentist", "General"],
  ["Orthodontist", "General"],
  ["Mental health counsellor", "General"],
  ["Physiotherapist, 5 years", "General"],
])("a %s is found under %s", (said, specialty) => {
  expect(mapSpecialty(said)).toBe(specialty);
});

test("a milestone is asked for by week, else by month from 0 on, else by phase", () => {
  // The cast allows for a journey of three fields, which are all that `periodOf` reads.
  const at = (current_week: number | null, current_month: number | null, current_phase: string | null) =>
    periodOf({ current_week, current_month, current_phase } as MomBabyJourney);
  // Each case loses the value that won before it. Week 0 is passed over, month 0 is not.
  expect([at(12, 3, "newborn"), at(0, 0, "newborn"), at(0, null, "first_trimester")]).toEqual([
    { week: 12 },
    { month: 0 },
    { phase: "first_trimester" },
  ]);
  expect(at(null, null, null)).toEqual({});
});
