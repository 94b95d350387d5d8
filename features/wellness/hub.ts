/*
 * Holds the fixed lists from which the hub page draws its tiles and rows: kinds of retreat, kinds
 * of expert, and links to further pages. The hub takes out the ids and routes for keys and
 * navigation and spreads remaining fields onto its widgets, so a field added to an expert or a
 * feature reaches the widget as a prop.
 */
import type { ExpertType, ProgramType } from "@/domain/wellness";

/**
 * The id is passed on as the type parameter of the retreats page, so it must be a ProgramType;
 * label and icon are for show.
 */
export const RETREAT_TYPES: readonly { id: ProgramType; label: string; icon: string }[] = [
  { id: "yoga", label: "Yoga Retreats", icon: "🧘" },
  { id: "meditation", label: "Meditation", icon: "🧘‍♂️" },
  { id: "ayurveda", label: "Ayurveda", icon: "🌿" },
  { id: "detox", label: "Detox & Cleanse", icon: "🍃" },
  { id: "silent", label: "Silent Retreats", icon: "🤫" },
  { id: "wellness", label: "Wellness Spa", icon: "💆" },
];

interface Expert {
  id: ExpertType;
  label: string;
  icon: string;
  subtitle: string;
  /**
   * Background for the icon, handed to the row together with icon and subtitle.
   */
  tint: string;
}

/**
 * Shown in this order. The id, for instance "life_coach", goes to the consultants page as its
 * type, while the label can be reworded without touching the navigation.
 */
export const EXPERT_TYPES: readonly Expert[] = [
  {
    id: "psychologist",
    label: "Psychologists",
    icon: "🧠",
    subtitle: "Clinical assessment & therapy",
    tint: "#F3E8FD",
  },
  {
    id: "psychiatrist",
    label: "Psychiatrists",
    icon: "👨‍⚕️",
    subtitle: "Medical diagnosis & medication",
    tint: "#E8F1FB",
  },
  {
    id: "counselor",
    label: "Counselors",
    icon: "💬",
    subtitle: "Talk therapy & guidance",
    tint: "#E8F5E9",
  },
  {
    id: "therapist",
    label: "Therapists",
    icon: "🛋️",
    subtitle: "CBT, DBT & specialized therapy",
    tint: "#FEF3E2",
  },
  {
    id: "life_coach",
    label: "Life Coaches",
    icon: "🎯",
    subtitle: "Goals, motivation & growth",
    tint: "#FFEDD5",
  },
  {
    id: "relationship",
    label: "Relationship Experts",
    icon: "❤️",
    subtitle: "Couples & family therapy",
    tint: "#FCE7F3",
  },
];

/**
 * The const assertion keeps each route as a literal type instead of a plain string, so the router
 * can check it where routes are typed. The ids here serve just as keys; the route alone decides
 * where a tile leads.
 */
export const OTHER_FEATURES = [
  {
    id: "mindfulness",
    title: "Mindfulness",
    subtitle: "Breathing & Meditation",
    icon: "🧘",
    route: "/main/mental-wellness/mindfulness",
  },
  {
    id: "mood",
    title: "Mood Tracker",
    subtitle: "Journal & Track",
    icon: "📓",
    route: "/main/mental-wellness/mood-tracker",
  },
  {
    id: "resources",
    title: "Resources",
    subtitle: "Articles & Guides",
    icon: "📚",
    route: "/main/mental-wellness/resources",
  },
  { id: "ai-chat", title: "AI Wellness", subtitle: "Dr. Zivanta", icon: "🤖", route: "/main/dr-zivanta" },
] as const;
