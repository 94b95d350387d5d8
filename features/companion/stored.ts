import { useMemo } from "react";
import type { CompanionMessage } from "@/domain/assistant";
import { allOf, heldAnswer, holdAnswer, useAnswer } from "@/services/load";
import { type Message, saidNow } from "@/widgets/chat/useTalk";

export interface Conversation {
  /** The backend's; none for one that nothing was said in. */
  id: string | null;
  held: readonly Message[];
}

/** What was said in the conversation that was used last. */
export function useStored(userId: string | undefined) {
  const doing = "loading chat history";
  const sessions = useAnswer("GET /api/health/companion/sessions/:userId", { userId }, { doing });
  const id = sessions.data?.sessions[0]?.sessionId;
  const history = useAnswer(
    "GET /api/health/companion/history/:userId",
    { userId, query: id ? { session_id: id } : undefined },
    { doing },
  );
  const messages = history.data?.histories[0]?.messages;
  const stored = useMemo(
    (): Conversation | undefined => (id && messages ? { id, held: messages.map(asLine) } : undefined),
    [id, messages],
  );
  return { stored, load: allOf({ sessions, ...(id && { history }) }) };
}

const asLine = ({ role, content, timestamp }: CompanionMessage, at: number): Message => ({
  ...saidNow(String(at), content),
  own: role === "user",
  ...(timestamp && { at: timestamp }),
});

/** Adds what was said to what this device holds: the next opening begins with it, also without a network. */
export function keepSaid(
  userId: string,
  session_id: string,
  isNew: boolean,
  said: readonly CompanionMessage[],
) {
  const conversation = { userId, query: { session_id } };
  const name = "GET /api/health/companion/history/:userId";
  const before = isNew ? [] : heldAnswer(name, conversation).data?.histories[0]?.messages;
  if (!before) return;
  const timestamp = new Date().toISOString();
  const messages = [...before, ...said.map((one) => ({ ...one, timestamp }))];
  holdAnswer(name, conversation, { histories: [{ messages }] });
  holdAnswer(
    "GET /api/health/companion/sessions/:userId",
    { userId },
    { sessions: [{ sessionId: session_id }] },
  );
}
