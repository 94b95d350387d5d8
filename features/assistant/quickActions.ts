/** What people often come for: a chip says it in their name. */
export const QUICK_ACTIONS = [
  { label: "🔬 Lab Report", query: "I want to analyze my lab report" },
  { label: "💊 Drug Check", query: "Check my medication interactions" },
  { label: "🩺 Second Opinion", query: "I need a second opinion on my prescription" },
  { label: "🏥 Find Hospital", query: "Help me find a hospital nearby" },
  { label: "👨‍⚕️ Find Doctor", query: "I need to find a specialist doctor" },
  { label: "🧘 Stress Relief", query: "I'm feeling stressed, can you help?" },
];

const DAY = 86_400_000;

/** How long ago a conversation began, in whole days of 24 hours, and from a week on its date. */
export function sessionDate(time: string | undefined, now = Date.now()) {
  if (!time) return "";
  const days = Math.max(0, Math.floor((now - Date.parse(time)) / DAY));
  if (days < 2) return days ? "Yesterday" : "Today";
  if (days < 7) return `${days} days ago`;
  return new Date(time).toLocaleDateString("en-IN", { day: "numeric", month: "short", year: "numeric" });
}

/** What a reminder asks about: the beginning of what was said. */
export const topicOf = (message: string) => (message.length > 30 ? `${message.slice(0, 30)}...` : message);
