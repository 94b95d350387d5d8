import type { MessageContent } from "@/domain/api/chat";
import type { HospitalSupportCase, TriageAnswer } from "@/domain/emergency";
import { ask, call } from "@/platform/request";
import { logged } from "@/services/load";

/** Where there is a signal and no data, a request would hang for minutes, and old news pass for new. */
const GIVE_UP_AFTER = 10_000;

export const loadCase = (caseId: string, signal?: AbortSignal) =>
  call("GET /api/cases/:caseId", { caseId, signal, timeout: GIVE_UP_AFTER });

export const loadProviders = (caseId: string, signal?: AbortSignal) =>
  ask("GET /api/tracking/case/:caseId/providers", { caseId, signal });

export const cancelCase = (caseId: string) => call("POST /api/customer/cancel-case/:caseId", { caseId });

export const loadQuestions = (case_id: string, reason: string) =>
  ask("POST /api/emergency-triage/get-questions", { body: { case_id, reason } });

export const saveAnswers = (case_id: string, answers: TriageAnswer[]) =>
  call("POST /api/emergency-triage/save-answers", { body: { case_id, answers } });

/** The support case that belongs to an emergency; none before the patient is at a hospital. */
export const loadSupport = async (caseId: string): Promise<HospitalSupportCase | undefined> => {
  const answer = call("GET /api/hospital-case/by-emergency/:caseId", { caseId });
  answer.catch(() => console.log("No hospital case found or user not logged in"));
  return (await answer).case;
};

export interface Relative {
  name: string;
  phone: string;
  relationship: string;
}

export const shareSupport = (supportId: string, caseId: string, userId: string, relative: Relative) =>
  ask("POST /api/hospital-case/:supportId/share", {
    supportId,
    body: {
      emergency_case_id: caseId,
      shared_by_user_id: userId,
      shared_with_phone: relative.phone,
      shared_with_name: relative.name,
      relationship: relative.relationship || "Family",
      permissions: ["view", "chat"],
    },
  });

export const loadMessages = async (supportId: string, userId: string) => {
  const answer = ask("GET /api/chat/:supportId/messages", { supportId });
  const { messages } = await logged("loading messages", answer);
  // Nobody waits for this; the next load says it again.
  call("PUT /api/chat/:supportId/mark-read", { supportId, body: { user_id: userId } }).catch(() => {});
  return messages;
};

export const sendMessage = (case_id: string, sender_id: string, message: MessageContent, key: string) =>
  ask("POST /api/chat/send", { key, body: { case_id, sender_id, sender_type: "patient", ...message } });
