import { SAMPLE_SURGEONS } from "@/domain/procedures";
import type { SurgeonProfile } from "@/domain/surgery";

/** What the list can be narrowed to. */
export const FILTERS = [
  { id: "all", label: "All", keeps: () => true },
  { id: "verified", label: "Verified", keeps: (one: SurgeonProfile) => one.is_zivanta_verified },
  { id: "available", label: "Available Now", keeps: (one: SurgeonProfile) => one.isOnline },
  { id: "highRated", label: "Top Rated", keeps: ({ rating = 0 }: SurgeonProfile) => rating >= 4.5 },
  {
    id: "experienced",
    label: "10+ Years",
    keeps: ({ experienceYears = 0 }: SurgeonProfile) => experienceYears >= 10,
  },
] as const;

/** The lowest rank comes first; equal ones stay as they were received. */
export const SORTS = [
  { id: "relevance", label: "Relevance", rank: () => 0 },
  {
    id: "experience",
    label: "Experience (High to Low)",
    rank: ({ experienceYears = 0 }: SurgeonProfile) => -experienceYears,
  },
  { id: "rating", label: "Rating (High to Low)", rank: ({ rating = 0 }: SurgeonProfile) => -rating },
  {
    id: "fee",
    label: "Fee (Low to High)",
    rank: ({ consultationFee = 0 }: SurgeonProfile) => consultationFee,
  },
] as const;

export const VISITS = [
  { id: "clinic", label: "In-Clinic Visit" },
  { id: "video", label: "Video Consult" },
] as const;

export interface Wanted {
  text: string;
  filter: (typeof FILTERS)[number]["id"];
  sort: (typeof SORTS)[number]["id"];
  visit: (typeof VISITS)[number]["id"];
}

const named = <Id extends string, Entry extends { id: Id }>(table: readonly Entry[], id: Id) =>
  table.find((entry) => entry.id === id)!;

export function fitting(surgeons: readonly SurgeonProfile[], { text, filter, sort, visit }: Wanted) {
  const { keeps } = named(FILTERS, filter);
  const { rank } = named(SORTS, sort);
  const typed = text.toLowerCase();
  return surgeons
    .filter(({ name = "", specialty = "", hospitalName = "" }) =>
      [name, specialty, hospitalName].some((words) => words.toLowerCase().includes(typed)),
    )
    .filter((surgeon) => keeps(surgeon) && (visit === "clinic" || surgeon.onlineFee !== 0))
    .sort((a, b) => rank(a) - rank(b));
}

/** What the list looks like, where nobody's own can be had. Shown as examples only. */
export const generateMockDoctors = (specialty = "General"): SurgeonProfile[] =>
  SAMPLE_SURGEONS.map(({ name, hospitalName, city }, i) => {
    const experienceYears = 8 + 3 * i;
    return {
      id: `doc-${i}`,
      name,
      specialty,
      qualification: i % 2 ? "MBBS, MD, DNB" : "MBBS, MS, MCh",
      experienceYears,
      rating: (43 + i) / 10,
      totalReviews: 80 + 45 * i,
      successRate: 94 + i,
      surgeriesPerformed: 500 + 200 * i,
      consultationFee: 0,
      originalFee: 500 + 100 * i,
      isOnline: i % 2 === 0,
      is_zivanta_verified: true,
      hospitalName,
      address: `${hospitalName}, ${city}`,
      skills: ["Laparoscopic Surgery", "Minimally Invasive", "Day Care Procedures", "Advanced Laser"],
      about: `${name} is a highly experienced ${specialty} with over ${experienceYears} years of experience. Known for advanced surgical techniques and excellent patient outcomes.`,
    };
  });
