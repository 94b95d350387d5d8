import type { JourneyCreateRequest, JourneyType } from "@/domain/motherBaby";

type Answer = Exclude<keyof JourneyCreateRequest, "journey_type">;

/** What each journey is called while it is chosen, and what it is told. */
export const JOURNEY_TYPES: readonly {
  id: JourneyType;
  icon: string;
  title: string;
  subtitle: string;
  tint: string;
  answers: readonly Answer[];
}[] = [
  {
    id: "pregnancy",
    icon: "🤰",
    title: "Pregnancy Journey",
    subtitle: "Track your pregnancy week by week",
    tint: "#FCE4EC",
    answers: ["lmp_date", "due_date", "hospital_name", "obgyn_name"],
  },
  {
    id: "baby_tracking",
    icon: "👶",
    title: "Baby's Journey",
    subtitle: "Track your baby's growth and milestones",
    tint: "#E3F2FD",
    answers: ["baby_name", "baby_dob", "baby_gender", "pediatrician_name"],
  },
  {
    id: "pre_pregnancy",
    icon: "💕",
    title: "Pre-Pregnancy Planning",
    subtitle: "Prepare for a healthy pregnancy",
    tint: "#F3E5F5",
    answers: ["hospital_name", "obgyn_name"],
  },
  {
    id: "postpartum",
    icon: "🤱",
    title: "Postpartum Recovery",
    subtitle: "Support for new mothers",
    tint: "#FFF3E0",
    answers: ["baby_dob"],
  },
];

/** All that was filled in; it stays while another type is looked at. */
export type JourneyForm = Omit<JourneyCreateRequest, "journey_type">;

/** What is sent of it: only what belongs to the type and was answered. */
export const journeyRequestOf = (journey_type: JourneyType, form: JourneyForm): JourneyCreateRequest => ({
  journey_type,
  ...Object.fromEntries(
    JOURNEY_TYPES.find(({ id }) => id === journey_type)!
      .answers.filter((answer) => form[answer])
      .map((answer) => [answer, form[answer]]),
  ),
});
