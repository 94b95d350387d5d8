import type { CaseChatMessage } from "../emergency";

/** A picture comes as a data URL. */
export type MessageContent =
  { message_type: "text"; content: string } | { message_type: "image"; content: string; file_url: string };

export interface ChatApi {
  "GET /api/chat/:supportId/messages": { answer: { messages: CaseChatMessage[] } };
  "GET /api/chat/:supportId/unread-count/:userId": { answer: { unreadCount: number } };
  "PUT /api/chat/:supportId/mark-read": { body: { user_id: string } };
  /** `case_id` is the support case's. */
  "POST /api/chat/send": {
    body: MessageContent & { case_id: string; sender_id: string; sender_type: "patient" };
  };
}
