import type { EmergencyRequest } from "@/domain/emergency";
import { sentPoint } from "@/domain/geo";
import type { AuthUser } from "@/domain/user";

export const SYMPTOMS = [
  { id: "chest_pain", label: "Chest Pain", severity: "critical", icon: "💔" },
  { id: "breathing", label: "Difficulty Breathing", severity: "critical", icon: "😮‍💨" },
  { id: "unconscious", label: "Unconsciousness", severity: "critical", icon: "😵" },
  { id: "bleeding", label: "Heavy Bleeding", severity: "critical", icon: "🩸" },
  { id: "fever", label: "High Fever", severity: "medium", icon: "🤒" },
  { id: "headache", label: "Severe Headache", severity: "medium", icon: "🤕" },
  { id: "weakness", label: "Weakness/Fatigue", severity: "low", icon: "😓" },
  { id: "stomach", label: "Stomach Pain", severity: "medium", icon: "🤢" },
  { id: "injury", label: "Minor Injury", severity: "low", icon: "🩹" },
  { id: "bp", label: "BP Issue", severity: "medium", icon: "💊" },
] as const;

export type Symptom = (typeof SYMPTOMS)[number];

export const isCritical = (symptoms: readonly Symptom[]) =>
  symptoms.some(({ severity }) => severity === "critical");

export type HelpType = "emergency_ambulance" | "on_demand_paramedic";

/** The symptoms are named in the order in which they were chosen. */
export const helpRequest = (
  type: HelpType,
  symptoms: readonly Symptom[],
  user: AuthUser | null,
): EmergencyRequest => ({
  customerId: user?._id ?? "",
  customerPhone: user?.phone ?? "",
  type,
  priority: type === "emergency_ambulance" ? "CRITICAL" : "MEDIUM",
  location: sentPoint(null),
  reason: `Symptoms: ${symptoms.map(({ label }) => label).join(", ")}`,
});
