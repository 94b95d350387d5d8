import type { DrugInteraction, DrugInteractionResult } from "@/domain/drugCheck";
import { color } from "@/platform/theme";

export interface Look {
  label: string;
  icon: string;
  hue: string;
}

const SEVERITIES: Record<DrugInteraction["severity"], Look> = {
  safe: { label: "Safe", icon: "✅", hue: "#2E7D32" },
  mild: { label: "Mild", icon: "💛", hue: "#F9A825" },
  moderate: { label: "Moderate", icon: "🟠", hue: "#E65100" },
  severe: { label: "Severe", icon: "🔴", hue: "#C62828" },
  critical: { label: "Critical", icon: "☠️", hue: "#B71C1C" },
};

const RISKS: Record<NonNullable<DrugInteractionResult["overall_risk"]>, Look> = {
  safe: { ...SEVERITIES.safe, label: "All Safe" },
  low: { ...SEVERITIES.mild, label: "Low Risk" },
  moderate: { ...SEVERITIES.moderate, label: "Moderate Risk", icon: "⚠️" },
  high: { ...SEVERITIES.severe, label: "High Risk" },
  critical: { ...SEVERITIES.critical, label: "Critical Risk" },
};

/** What stands in no table is never called safe. */
const lookIn = (table: Record<string, Look>, word = "Unknown"): Look =>
  Object.hasOwn(table, word) ? table[word]! : { label: word, icon: "❔", hue: color.dim };

export const getSeverityStyle = (severity?: string) => lookIn(SEVERITIES, severity);
export const getRiskStyle = (risk?: string) => lookIn(RISKS, risk);
