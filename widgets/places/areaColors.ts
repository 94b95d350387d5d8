import type { RiskLevel } from "@/domain/commandCenter";

const risks: Record<RiskLevel, string> = {
  CRITICAL: "#EF4444",
  HIGH: "#F97316",
  MODERATE: "#EAB308",
  LOW: "#22C55E",
};

export const getRiskColor = (level?: RiskLevel) => (level && risks[level]) || "#6B7280";

const airs = [
  { upTo: 50, label: "Good", hue: "#22C55E" },
  { upTo: 100, label: "Moderate", hue: "#EAB308" },
  { upTo: 200, label: "Unhealthy (S)", hue: "#F97316" },
  { upTo: 300, label: "Unhealthy", hue: "#EF4444" },
  { upTo: Number.POSITIVE_INFINITY, label: "Hazardous", hue: "#7C3AED" },
];

export const getAQIColor = (index: number) => airs.find(({ upTo }) => index <= upTo)!;
