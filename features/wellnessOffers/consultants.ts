import { CONSULTATION_MODES } from "@/domain/provider";
import type { ConsultantProfile } from "@/domain/wellness";

export const EXPERT_TYPE_FILTERS = [
  { id: "all", label: "All Experts", icon: "👨‍⚕️" },
  { id: "psychologist", label: "Psychologists", icon: "🧠" },
  { id: "psychiatrist", label: "Psychiatrists", icon: "👨‍⚕️" },
  { id: "counselor", label: "Counselors", icon: "💬" },
  { id: "therapist", label: "Therapists", icon: "🛋️" },
  { id: "life_coach", label: "Life Coaches", icon: "🎯" },
  { id: "relationship", label: "Relationship", icon: "❤️" },
];

/** Years, both ends counted. */
export const EXPERIENCE_FILTERS = [
  { id: "all", label: "Any Experience", min: 0, max: Number.POSITIVE_INFINITY },
  { id: "1-3", label: "1-3 years", min: 1, max: 3 },
  { id: "3-5", label: "3-5 years", min: 3, max: 5 },
  { id: "5-10", label: "5-10 years", min: 5, max: 10 },
  { id: "10+", label: "10+ years", min: 10, max: 100 },
] as const;

export const MODE_FILTERS = [{ id: "all", label: "All Modes", icon: "🎯" }, ...CONSULTATION_MODES] as const;

export interface Filters {
  name: string;
  /** Part of a city or a state. */
  place: string;
  experience: (typeof EXPERIENCE_FILTERS)[number]["id"];
  mode: (typeof MODE_FILTERS)[number]["id"];
}

export const NO_FILTERS: Filters = { name: "", place: "", experience: "all", mode: "all" };

export const activeFiltersCount = ({ place, experience, mode }: Filters) =>
  [experience !== "all", place !== "", mode !== "all"].filter(Boolean).length;

const holds = (text: string, wanted: string) => text.toLowerCase().includes(wanted.toLowerCase());

/** What is narrowed here: the kind of expert and of session are asked of the backend. */
export function isWanted(consultant: ConsultantProfile, { name, place, experience }: Filters) {
  const { full_name, title, city, state, experience_years } = consultant;
  const { min, max } = EXPERIENCE_FILTERS.find(({ id }) => id === experience)!;
  return (
    (holds(full_name, name) || holds(title, name)) &&
    (holds(city, place) || holds(state, place)) &&
    experience_years >= min &&
    experience_years <= max
  );
}

export const consultantTitleOf = ({ title }: ConsultantProfile) => title || "Mental Zidezu Professional";

/** Where they work, how long they have, and what patients say. */
export const factsOf = (consultant: ConsultantProfile) => {
  const { city, state, experience_years, rating, review_count = 0 } = consultant;
  return {
    details: [
      ...(city ? [`📍 ${[city, state].filter(Boolean).join(", ")}`] : []),
      ...(experience_years > 0 ? [`${experience_years}+ years experience`] : []),
    ],
    ratings: rating ? [`⭐ ${rating.toFixed(1)} (${review_count} reviews)`] : [],
  };
};

/** Rupees; 0 where no fee is known. */
export const getLowestFee = (consultant: ConsultantProfile) => {
  const fees = CONSULTATION_MODES.map(({ fee }) => consultant[fee] ?? 0).filter((fee) => fee > 0);
  return fees.length ? Math.min(...fees) : 0;
};
