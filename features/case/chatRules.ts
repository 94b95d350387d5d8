import type { Tone } from "@/platform/theme";

const roles: Record<string, { label: string; tone?: Tone }> = {
  agent: { label: "Yorva Zidezu Agent", tone: "action" },
  patient: { label: "Patient", tone: "good" },
  relative: { label: "Family", tone: "care" },
};

export const roleOf = (type: string) => (Object.hasOwn(roles, type) && roles[type]) || { label: "Unknown" };
