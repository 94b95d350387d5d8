import { call, RequestError } from "@/platform/request";
import { logged } from "@/services/load";

export const OPEN_CASE = "GET /api/customer/active-case/:userId";

/** The open emergency, or nothing: some backends say so with an empty answer, others with a 404. */
export const checkActiveCase = (userId: string) =>
  logged(
    "checking active case",
    call(OPEN_CASE, { userId }).catch((error) => {
      if (error instanceof RequestError && error.kind === "missing") return undefined;
      throw error;
    }),
  );

/** Says nothing, whatever comes of it: the person has answered, and that is all they were asked. */
export const logMood = (user_id: string, mood: "great" | "good", emoji: string) => {
  const body = { user_id, mood, emoji, timestamp: new Date().toISOString() };
  call("POST /api/health/daily-log", { body }).catch(() => {});
};
