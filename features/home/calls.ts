import { ask, call, RequestError } from "@/platform/request";
import { logged } from "@/services/load";

/** The open emergency, or nothing: some backends say so with an empty answer, others with a 404. */
export const checkActiveCase = (userId: string) =>
  logged(
    "checking active case",
    call("GET /api/customer/active-case/:userId", { userId }).catch((error) => {
      if (error instanceof RequestError && error.kind === "missing") return undefined;
      throw error;
    }),
  );

export const loadUnreadCount = async (userId: string) => {
  const answer = call("GET /api/notifications/user/:userId/unread-count", { userId });
  return (await logged("loading unread count", answer)).unreadCount;
};

export const checkOngoingTreatment = async (userId: string) => {
  const answer = ask("GET /api/hospital-mgmt/patient/:userId/active-admission", { userId });
  const stay = await logged("checking ongoing treatment", answer);
  return stay.has_active_admission ? stay : undefined;
};

/** Says nothing, whatever comes of it: the person has answered, and that is all they were asked. */
export const logMood = (user_id: string, mood: "great" | "good", emoji: string) => {
  const body = { user_id, mood, emoji, timestamp: new Date().toISOString() };
  call("POST /api/health/daily-log", { body }).catch(() => {});
};
