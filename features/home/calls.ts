import type { HospitalAdmission } from "@/domain/admission";
import type { EmergencyCase } from "@/domain/emergency";
import { get, path, post, RequestError } from "@/platform/request";
import { logged } from "@/services/load";

/** The open emergency, or nothing: some backends say so with an empty answer, others with a 404. */
export const checkActiveCase = (userId: string) =>
  logged(
    "checking active case",
    get<EmergencyCase | undefined>(path`/api/customer/active-case/${userId}`).catch((error) => {
      if (error instanceof RequestError && error.kind === "missing") return undefined;
      throw error;
    }),
  );

export const loadUnreadCount = async (userId: string) => {
  const address = path`/api/notifications/user/${userId}/unread-count`;
  const reply = await logged("loading unread count", get<{ unreadCount?: number }>(address));
  return reply?.unreadCount ?? 0;
};

export const checkOngoingTreatment = async (userId: string) => {
  const address = path`/api/hospital-mgmt/patient/${userId}/active-admission`;
  const reply = await logged("checking ongoing treatment", get<HospitalAdmission>(address));
  return reply?.success && reply.has_active_admission ? reply : undefined;
};

/** Says nothing, whatever comes of it: the person has answered, and that is all they were asked. */
export const logMood = (userId: string, mood: string, emoji: string) => {
  const timestamp = new Date().toISOString();
  post("/api/health/daily-log", { user_id: userId, mood, emoji, timestamp }).catch(() => {});
};
