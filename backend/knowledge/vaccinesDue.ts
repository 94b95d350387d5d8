import type { VaccineRecommendation } from "@/domain/healthRecord";
/** Whom a row of the table by age is for, besides the age. */
export interface VaccineNeeds {
  age: number;
  gender?: string;
  pregnant?: boolean;
  /** Diabetes, or an illness of heart, lungs, kidneys or liver. */
  longTermIllness?: boolean;
  weakImmunity?: boolean;
}

interface AgeRow {
  /** Whole years, both included. */
  ages: [from: number, to: number];
  vaccine: string;
  /** Any of these settles it. None where a record cannot tell which dose was given. */
  ids: readonly string[];
  /** It is due again after so many years. */
  years?: number;
  only?: "Female" | "pregnant" | "longTermIllness";
  /** Not in pregnancy, not with weak immunity. */
  live?: true;
  /** Pregnancy has a row of its own, or it waits until after the birth. */
  notPregnant?: true;
  priority: "High" | "Medium";
  reason: string;
  source: string;
}

const national = "National Immunization Schedule";

const childrensDoctors = "Advice of India's children's doctors";

const adultDoctors = "Advice of India's doctors for adults";

const flu = ["influenza_teen", "influenza_adult", "influenza_preg", "influenza_senior"];

const tetanus = ["tdap_booster", "tdap_adult", "tt_tdap", "tdap_senior"];

const hepatitisB = ["hep_b", "hep_b_adult"];

/** What a summary recommends by age, most important first. */
export const VACCINES_BY_AGE: readonly AgeRow[] = [
  {
    ages: [0, 0],
    vaccine: "Baby vaccines",
    ids: [],
    priority: "High",
    reason: "Due at birth, at 6, 10 and 14 weeks and at 9 months. The vaccination card shows the next date.",
    source: national,
  },
  {
    ages: [1, 1],
    vaccine: "Measles-rubella, DTP and polio boosters",
    ids: [],
    priority: "High",
    reason: "Due at 16 to 24 months. The vaccination card shows what is missing.",
    source: national,
  },
  {
    ages: [5, 6],
    vaccine: "DTP booster",
    ids: [],
    priority: "High",
    reason: "Due at 5 to 6 years, when the first protection fades.",
    source: national,
  },
  {
    ages: [12, 55],
    vaccine: "Tetanus (Td or Tdap) in pregnancy",
    ids: ["tt_tdap"],
    years: 0.75,
    only: "pregnant",
    priority: "High",
    reason: "Protects mother and newborn from tetanus.",
    source: national,
  },
  {
    ages: [12, 55],
    vaccine: "Influenza in pregnancy",
    ids: flu,
    years: 1,
    only: "pregnant",
    priority: "High",
    reason: "Flu can be severe in pregnancy. The vaccine also protects the newborn.",
    source: adultDoctors,
  },
  {
    ages: [9, 14],
    vaccine: "HPV",
    ids: ["hpv"],
    only: "Female",
    notPregnant: true,
    priority: "High",
    reason: "Prevents cervical cancer. Free for girls of 14 at government health centres.",
    source: national,
  },
  {
    ages: [10, 18],
    vaccine: "Tetanus booster (Td or Tdap)",
    ids: tetanus,
    years: 5,
    notPregnant: true,
    priority: "High",
    reason: "Due at 10 and at 16 years.",
    source: national,
  },
  {
    ages: [51, 120],
    vaccine: "Influenza",
    ids: flu,
    years: 1,
    priority: "High",
    reason: "Flu is more dangerous at this age. Due every year.",
    source: adultDoctors,
  },
  {
    ages: [1, 4],
    vaccine: "Influenza",
    ids: flu,
    years: 1,
    priority: "Medium",
    reason: "Flu is harder on small children. Due every year until the age of 5.",
    source: childrensDoctors,
  },
  {
    ages: [5, 50],
    vaccine: "Influenza",
    ids: flu,
    years: 1,
    only: "longTermIllness",
    notPregnant: true,
    priority: "High",
    reason: "Flu is more dangerous with a long-term illness. Due every year.",
    source: adultDoctors,
  },
  {
    ages: [51, 120],
    vaccine: "Pneumococcal",
    ids: ["pneumococcal"],
    priority: "High",
    reason: "Pneumonia is more dangerous at this age.",
    source: adultDoctors,
  },
  {
    ages: [19, 50],
    vaccine: "Pneumococcal",
    ids: ["pneumococcal"],
    only: "longTermIllness",
    priority: "High",
    reason: "Pneumonia is more dangerous with a long-term illness.",
    source: adultDoctors,
  },
  {
    ages: [1, 10],
    vaccine: "Typhoid",
    ids: ["typhoid_child"],
    years: 3,
    priority: "Medium",
    reason: "Typhoid spreads through unclean food and water.",
    source: childrensDoctors,
  },
  {
    ages: [1, 10],
    vaccine: "Chickenpox",
    ids: ["varicella_child"],
    live: true,
    priority: "Medium",
    reason: "Not needed by a child who had chickenpox or both doses.",
    source: childrensDoctors,
  },
  {
    ages: [15, 26],
    vaccine: "HPV",
    ids: ["hpv"],
    only: "Female",
    notPregnant: true,
    priority: "Medium",
    reason: "Prevents cervical cancer. It still helps those who missed it earlier.",
    source: childrensDoctors,
  },
  {
    ages: [19, 120],
    vaccine: "Tetanus booster (Td or Tdap)",
    ids: tetanus,
    years: 10,
    notPregnant: true,
    priority: "Medium",
    reason: "Due every ten years, and sooner after a dirty wound.",
    source: adultDoctors,
  },
  {
    ages: [19, 50],
    vaccine: "Hepatitis B",
    ids: hepatitisB,
    priority: "Medium",
    reason: "For adults who did not have it as children.",
    source: adultDoctors,
  },
  {
    ages: [51, 120],
    vaccine: "Shingles",
    ids: ["shingles"],
    priority: "Medium",
    reason: "Shingles and its nerve pain grow more common with age.",
    source: adultDoctors,
  },
];

/** One vaccination of this person: given, or booked. */
interface VaccineRecord {
  vaccineId: string;
  takenDate?: string;
}

/** What is due for one person by the table above. A booked vaccine counts as settled. */
export function vaccinesDue(
  person: VaccineNeeds,
  records: readonly VaccineRecord[],
  today = new Date(),
): VaccineRecommendation[] {
  const settled = (row: AgeRow) =>
    records.some(({ vaccineId, takenDate }) => {
      if (!row.ids.includes(vaccineId)) return false;
      const yearsAgo = takenDate ? (today.getTime() - Date.parse(takenDate)) / 31_557_600_000 : 0;
      return !row.years || yearsAgo < row.years;
    });
  const suits = ({ ages, only, live, notPregnant }: AgeRow) =>
    person.age >= ages[0] &&
    person.age <= ages[1] &&
    (!only || (only === "Female" ? person.gender === "Female" : person[only])) &&
    !(live && (person.pregnant || person.weakImmunity)) &&
    !(notPregnant && person.pregnant);
  return VACCINES_BY_AGE.filter((row) => suits(row) && !settled(row)).map(
    ({ vaccine, priority, reason, source }) => ({ vaccine, priority, reason, source }),
  );
}
