import type { CaseChatMessage } from "@/domain/emergency";
import type { Tone } from "@/platform/theme";

const roles: Record<string, { label: string; tone?: Tone }> = {
  agent: { label: "Yorva Zidezu Agent", tone: "action" },
  patient: { label: "Patient", tone: "good" },
  relative: { label: "Family", tone: "care" },
};

export const roleOf = (type: string) => (Object.hasOwn(roles, type) && roles[type]) || { label: "Unknown" };

export const dayOf = (time: string, now = new Date()) => {
  const date = new Date(time);
  const yesterday = new Date(now);
  yesterday.setDate(now.getDate() - 1);
  if (date.toDateString() === now.toDateString()) return "Today";
  return date.toDateString() === yesterday.toDateString() ? "Yesterday" : date.toLocaleDateString();
};

/** The messages under their days, both in the order received. */
export function byDay(messages: CaseChatMessage[], now = new Date()) {
  const days = new Map<string, CaseChatMessage[]>();
  for (const message of messages) {
    const day = dayOf(message.timestamp, now);
    days.set(day, [...(days.get(day) ?? []), message]);
  }
  return [...days].map(([day, messages]) => ({ day, messages }));
}
