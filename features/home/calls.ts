import { call } from "@/platform/request";

/** Says nothing, whatever comes of it: the person has answered, and that is all they were asked. */
export const logMood = (user_id: string, mood: "great" | "good", emoji: string) => {
  const body = { user_id, mood, emoji, timestamp: new Date().toISOString() };
  call("POST /api/health/daily-log", { body }).catch(() => {});
};
