import type { JourneyTask, MomBabyJourney, TaskCategory, TaskPriority } from "@/domain/motherBaby";
import type { Tone } from "@/platform/theme";

const CATEGORY_ICONS: Record<TaskCategory, string> = {
  test: "🔬",
  consultation: "👩‍⚕️",
  vaccination: "💉",
  medication: "💊",
  lifestyle: "🏃",
  nutrition: "🥗",
  hospital: "🏥",
  education: "📚",
  milestone: "⭐",
};

export const iconOf = ({ category }: JourneyTask) => CATEGORY_ICONS[category] ?? "📋";

const PRIORITY_COLORS: Record<TaskPriority, string> = {
  critical: "#D32F2F",
  high: "#F57C00",
  medium: "#1976D2",
  low: "#388E3C",
};

export const priorityColor = ({ priority }: JourneyTask) => PRIORITY_COLORS[priority] ?? "#666666";

/** When it is to be done: the first month is 0, and there is no week 0. */
export const timeOf = ({ recommended_week, recommended_month }: JourneyTask) =>
  [
    recommended_week ? `Week ${recommended_week}` : "",
    typeof recommended_month === "number" ? `Month ${recommended_month}` : "",
  ].filter(Boolean);

/** Words that name a field of medicine, the first row that fits. A dentist is no ear, nose and throat doctor. */
const SPECIALTIES: readonly (readonly [words: RegExp, specialty: string])[] = [
  [/\b(gyn|obstet)/i, "Gynecology"],
  [/\b(pa?ediatric|child(ren)?\b)/i, "Pediatrics"],
  [/\b(cardio|heart\b)/i, "Cardiology"],
  [/\bneuro/i, "Neurology"],
  [/\b(ortho(?!dont)|bones?\b)/i, "Orthopedics"],
  [/\b(derm|skin\b)/i, "Dermatology"],
  [/\b(ent|ears?|nose|throat)\b/i, "ENT"],
  [/\b(opht|eyes?\b)/i, "Ophthalmology"],
];

/** The field of the doctor search that a task's own words mean. */
export const mapSpecialty = (said: string) =>
  SPECIALTIES.find(([words]) => words.test(said))?.[1] ?? "General";

/** What the list of vaccines opens with, and whose they are. */
export const vaccinesFor = ({ journey_type, baby_name }: MomBabyJourney): Record<string, string> =>
  journey_type === "pregnancy"
    ? { group: "pregnancy" }
    : journey_type === "baby_tracking"
      ? { group: "infants_children", child: baby_name || "Baby" }
      : {};

interface TaskAction {
  icon: string;
  label: string;
  route: string;
  params?: (task: JourneyTask, journey: MomBabyJourney) => Record<string, string>;
}

/** What a task is done with; the others are done by reading, or by themselves. */
export const TASK_ACTIONS: Partial<Record<TaskCategory, TaskAction>> = {
  test: {
    icon: "🔬",
    label: "Book Lab Test",
    route: "/main/lab-tests",
    params: ({ test_name, title }) => ({ recommendedTest: test_name || title, taskTitle: title }),
  },
  consultation: {
    icon: "👩‍⚕️",
    label: "Find & Book Doctor",
    route: "/main/find-doctors",
    params: ({ doctor_specialty, title }, { journey_type }) => ({
      specialty: doctor_specialty
        ? mapSpecialty(doctor_specialty)
        : journey_type === "pregnancy"
          ? "Gynecology"
          : "Pediatrics",
      taskTitle: title,
    }),
  },
  vaccination: {
    icon: "💉",
    label: "View Vaccination Schedule",
    route: "/main/vaccination",
    params: (_, journey) => vaccinesFor(journey),
  },
  hospital: { icon: "🏥", label: "Find Hospitals", route: "/main/find-hospitals" },
  medication: { icon: "💊", label: "My Medications", route: "/main/medications" },
  nutrition: { icon: "🥗", label: "Open Daily Tracker", route: "/main/daily-tracker" },
  lifestyle: { icon: "🏃", label: "Open Daily Tracker", route: "/main/daily-tracker" },
};

interface Group {
  title: string;
  tone?: Tone;
  holds: (task: JourneyTask) => boolean;
  /** How many of them are shown, and whether the others are counted below. */
  most?: number;
  tellsRest?: boolean;
}

/** The parts of the checklist. */
export const GROUPS: readonly Group[] = [
  { title: "⚠️ Overdue", tone: "emergency", holds: (task) => task.is_overdue && !task.is_completed },
  { title: "📌 Due This Week", tone: "action", holds: (task) => task.is_due && !task.is_completed },
  {
    title: "📅 Upcoming",
    holds: (task) => !task.is_due && !task.is_overdue && !task.is_completed,
    most: 10,
    tellsRest: true,
  },
  { title: "✅ Completed", tone: "good", holds: (task) => task.is_completed, most: 5 },
];
