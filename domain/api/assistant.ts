import type {
  AIDoctorChatTurn,
  AssistantMessage,
  AssistantReply,
  AssistantSession,
  CompanionChatRequest,
  CompanionMessage,
  SymptomChatTurn,
  SymptomDiagnosis,
} from "../assistant";

export interface AssistantApi {
  /** The open conversation: each person has one, so no request names it. */
  "GET /api/dr-zivanta/history/:userId": { answer: { messages: AssistantMessage[] } };
  "POST /api/dr-zivanta/chat": { body: { user_id: string; message: string }; answer: AssistantReply };
  /** Closes the open conversation, which then stands among the sessions. */
  "POST /api/dr-zivanta/new-chat": { plain: true; body: { user_id: string } };
  "GET /api/dr-zivanta/sessions/:userId": { answer: { sessions: AssistantSession[] } };
  "GET /api/dr-zivanta/session/:sessionId": { answer: { messages: AssistantMessage[] } };

  "POST /api/symptom-checker/analyze": {
    plain: true;
    body: SymptomChatTurn;
    /** `options` are answers to tap. */
    answer: { message: string; options?: string[]; diagnosis?: SymptomDiagnosis };
  };

  /** The last used first: the app goes on with that one. */
  "GET /api/health/companion/sessions/:userId": {
    plain: true;
    answer: { sessions: { sessionId: string }[] };
  };
  /** One entry, with the messages of the session. */
  "GET /api/health/companion/history/:userId": {
    plain: true;
    query: { session_id: string };
    answer: { histories: { messages: CompanionMessage[] }[] };
  };
  "POST /api/health/companion/chat": {
    body: CompanionChatRequest;
    answer: { response: string; sessionId: string };
  };

  "POST /api/ai-doctor/chat": {
    body: AIDoctorChatTurn;
    /** `timestamp` in ISO 8601. */
    answer: { session_id: string; response: string; timestamp: string };
  };
}
