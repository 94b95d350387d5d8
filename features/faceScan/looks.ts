import type {
  FaceConcern,
  FaceIndicator,
  FaceIndicatorId,
  FaceRecommendation,
  ScreeningHistoryItem,
} from "@/domain/screening";
import { color, type Tone } from "@/platform/theme";

/** The icon and the name of each indicator that the app knows. */
export const INDICATORS: Record<FaceIndicatorId, readonly [icon: string, name: string]> = {
  skin_health: ["🧴", "Skin Zidezu"],
  eye_health: ["👁️", "Eye Zidezu"],
  fatigue_level: ["😴", "Fatigue Level"],
  hydration: ["💧", "Hydration"],
  stress_indicators: ["🧠", "Stress Level"],
  complexion: ["✨", "Complexion"],
};

const BANDS = [
  { from: 8, label: "Excellent", fill: color.good },
  { from: 6, label: "Good", fill: color.care },
  { from: 4, label: "Fair", fill: "#C2410C" },
  { from: Number.NEGATIVE_INFINITY, label: "Needs Attention", fill: color.emergency },
] as const;

/** What a score from 0 to 10 is called, and its colour. */
export const bandOf = (score: number) => BANDS.find(({ from }) => score >= from)!;

const STATUSES: Record<FaceIndicator["status"], string> = {
  normal: color.good,
  mild_concern: color.care,
  moderate_risk: "#C2410C",
  high_risk: color.emergency,
};

export const getStatusColor = (status: FaceIndicator["status"]): string => STATUSES[status] ?? color.dim;

export const severityTone = (severity: FaceConcern["severity"]): Tone =>
  severity === "high" ? "emergency" : severity === "medium" ? "care" : "action";

const ADVICE_ICONS: Record<FaceRecommendation["type"], string> = {
  lifestyle: "🏃",
  medical: "🏥",
  monitoring: "📊",
  diet: "🥗",
};

export const adviceIcon = (type: FaceRecommendation["type"]) => ADVICE_ICONS[type] ?? "📝";

export const priorityTone = (priority: FaceRecommendation["priority"]): Tone =>
  priority === "immediate" ? "emergency" : priority === "short_term" ? "care" : "company";

/** The score that a screening's text begins with: the first number of "/10", and of no "/100". */
export function getHealthScore({ analysis_result = "" }: Pick<ScreeningHistoryItem, "analysis_result">) {
  const [, score] = /(\d+(?:\.\d+)?)\/10(?![\d.]*\d)/.exec(analysis_result) ?? [];
  return score === undefined ? undefined : Number(score);
}

/** The history has three colours. */
export const badgeColor = (score: number) =>
  score >= 8 ? color.good : score >= 6 ? color.care : color.emergency;
