import type {
  CaseChatMessage,
  EmergencyCase,
  HospitalSupportCase,
  ProviderPositions,
  TriageAnswer,
  TriageQuestion,
} from "@/domain/emergency";
import { get, path, post, put } from "@/platform/request";
import { logged } from "@/services/load";

export const loadCase = (id: string, signal?: AbortSignal) =>
  get<EmergencyCase>(path`/api/cases/${id}`, { signal });

export const loadProviders = (id: string, signal?: AbortSignal) =>
  get<ProviderPositions>(path`/api/tracking/case/${id}/providers`, { signal });

export const cancelCase = (id: string) => post(path`/api/customer/cancel-case/${id}`);

export interface TriageReply {
  success: boolean;
  questions?: TriageQuestion[];
  already_answered?: boolean;
  answers?: TriageAnswer[];
}

export const loadQuestions = (case_id: string, reason: string) =>
  post<TriageReply>("/api/emergency-triage/get-questions", { case_id, reason });

export const saveAnswers = (case_id: string, answers: TriageAnswer[]) =>
  post("/api/emergency-triage/save-answers", { case_id, answers });

/** The support case that belongs to an emergency; none before the patient is at a hospital. */
export const loadSupport = async (id: string): Promise<HospitalSupportCase | null> => {
  const reply = await get<{ success: boolean; case?: HospitalSupportCase }>(
    path`/api/hospital-case/by-emergency/${id}`,
  ).catch((error) => {
    console.log("No hospital case found or user not logged in");
    throw error;
  });
  return (reply.success && reply.case) || null;
};

export interface Relative {
  name: string;
  phone: string;
  relationship: string;
}

export interface ShareReply {
  success: boolean;
  shareCode?: string;
  shareLink?: string;
}

export const shareSupport = (supportId: string, caseId: string, userId: string, relative: Relative) =>
  post<ShareReply>(path`/api/hospital-case/${supportId}/share`, {
    emergency_case_id: caseId,
    shared_by_user_id: userId,
    shared_with_phone: relative.phone,
    shared_with_name: relative.name,
    relationship: relative.relationship || "Family",
    permissions: ["view", "chat"],
  });

export const loadMessages = async (supportId: string, userId: string): Promise<CaseChatMessage[]> => {
  const answer = get<{ success: boolean; messages?: CaseChatMessage[] }>(
    path`/api/chat/${supportId}/messages`,
  );
  const reply = await logged("loading messages", answer);
  if (!reply.success) throw new Error("The messages could not be loaded");
  // Nobody waits for this; the next load says it again.
  put(path`/api/chat/${supportId}/mark-read`, { user_id: userId }).catch(() => {});
  return reply.messages ?? [];
};

export const countUnread = async (supportId: string, userId: string) => {
  const reply = await get<{ success: boolean; unreadCount?: number }>(
    path`/api/chat/${supportId}/unread-count/${userId}`,
  );
  return reply.unreadCount ?? 0;
};

type NewMessage = Pick<CaseChatMessage, "sender_id" | "message_type" | "content" | "file_url">;

export const sendMessage = async (case_id: string, message: NewMessage) => {
  const reply = await post<{ success: boolean }>("/api/chat/send", {
    case_id,
    sender_type: "patient",
    ...message,
  });
  if (!reply.success) throw new Error("The message was not accepted");
};
