/*
 * Holds the lookup tables that turn scores, percentages and the backend's words into labels, icons
 * and colours, so that the screens agree on them. Numbers go through ordered tables, where the
 * first row whose `from` is reached wins. Words go through records with a fallback look for values
 * that have no entry. The dashboard and the insights sometimes differ in colour or wording for the
 * same thing, which is why some rows carry two variants.
 */
import type { HealthConcern, HealthRecommendation, RiskKey, RiskPrediction } from "@/domain/commandCenter";
import type { Level } from "@/domain/healthRecord";
import type { Tone } from "@/platform/theme";

/** How numbers and levels are named and coloured. */

const red = "#EF4444";
const orange = "#F97316";
const amber = "#F59E0B";
const green = "#10B981";
const blue = "#3B82F6";
const grey = "#6B7280";

/** The lowest score of each band, highest first. `hue` is the dashboard's colour, `plain` that of the insights. */
const scores = [
  { from: 80, label: "Excellent", icon: "🌟", hue: green, plain: green },
  { from: 60, label: "Good", icon: "👍", hue: "#22C55E", plain: blue },
  { from: 40, label: "Fair", icon: "⚡", hue: amber, plain: amber },
  { from: 20, label: "Needs Attention", icon: "⚠️", hue: orange, plain: orange },
  { from: 0, label: "Critical", icon: "🚨", hue: red, plain: red },
];

/**
 * Relies on the rows running from highest to lowest: 72 misses 80, reaches 60 and is "Good". In
 * rising order the row from 0 would catch it first. A number below 0 reaches no row and gets the
 * last one.
 */
export const scoreBand = (score: number) => scores.find(({ from }) => score >= from) ?? scores.at(-1)!;

/**
 * Highest first as well, but here a high number is bad, so red is on top: 45 misses 60, reaches 40
 * and is "Elevated".
 */
const percentages = [
  { from: 60, label: "High", hue: red },
  { from: 40, label: "Elevated", hue: orange },
  { from: 20, label: "Moderate", hue: amber },
  { from: 0, label: "Low", hue: green },
];

/** By the number alone. */
export const riskBand = (percent: number) =>
  percentages.find(({ from }) => percent >= from) ?? percentages.at(-1)!;

/**
 * The full record makes the compiler ask for an entry when a level is added to the type.
 */
const levels: Record<RiskPrediction["level"], { label: string; hue: string }> = {
  low: { label: "Low Risk", hue: green },
  moderate: { label: "Moderate", hue: amber },
  elevated: { label: "Elevated", hue: orange },
  high: { label: "High Risk", hue: red },
};

/** By the backend's word, whatever the number says. */
export const levelBand = (level?: RiskPrediction["level"]) =>
  (level && levels[level]) || { label: "Unknown", hue: grey };

interface Area {
  key: RiskKey;
  icon: string;
  title: string;
  /**
   * Marks the area, not how great the risk is; that is the band's part.
   */
  accent: string;
  /** How the insights call it. */
  long: string;
  longIcon: string;
}

/**
 * The order here is the order of the cards in the dashboard's strip.
 */
export const AREAS: readonly Area[] = [
  {
    key: "cardiovascular",
    icon: "❤️",
    title: "Heart",
    accent: red,
    long: "Cardiovascular Zidezu",
    longIcon: "❤️",
  },
  {
    key: "diabetes",
    icon: "🍬",
    title: "Diabetes",
    accent: "#8B5CF6",
    long: "Diabetes Risk",
    longIcon: "🩸",
  },
  {
    key: "respiratory",
    icon: "🫁",
    title: "Respiratory",
    accent: "#06B6D4",
    long: "Respiratory Zidezu",
    longIcon: "🫁",
  },
  {
    key: "mentalHealth",
    icon: "🧠",
    title: "Mental",
    accent: "#EC4899",
    long: "Mental Wellness",
    longIcon: "🧠",
  },
];

/**
 * Partial on purpose of the lookup: other severities get the blue look in `severityLook`. "high"
 * is orange as `hue` but amber as `brief`.
 */
const severities: Partial<Record<HealthConcern["severity"], { icon: string; hue: string; brief: string }>> = {
  critical: { icon: "🚨", hue: red, brief: red },
  high: { icon: "⚠️", hue: orange, brief: amber },
  medium: { icon: "📊", hue: amber, brief: blue },
};

/** `brief` is the colour in the dashboard's short list. */
export const severityLook = (severity: HealthConcern["severity"]) =>
  severities[severity] ?? { icon: "ℹ️", hue: blue, brief: blue };

const categories: Partial<Record<HealthRecommendation["category"], { icon: string; hue: string }>> = {
  diet: { icon: "🥗", hue: green },
  exercise: { icon: "🏃", hue: blue },
  lifestyle: { icon: "🌙", hue: "#8B5CF6" },
  medical: { icon: "🩺", hue: red },
  monitoring: { icon: "📊", hue: amber },
};

/**
 * A category without an entry gets a grey bulb, so callers need no check of their own.
 */
export const categoryLook = (category: HealthRecommendation["category"]) =>
  categories[category] ?? { icon: "💡", hue: grey };

/** How soon something should be done. */
export const priorityHue = (priority: Level) =>
  priority === "high" ? red : priority === "medium" ? amber : green;

/** How much an analysis can be trusted. */
export const confidenceTone = (level: Level): Tone =>
  level === "high" ? "good" : level === "medium" ? "care" : "emergency";
