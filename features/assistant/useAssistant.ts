/*
 * Joins the stored history of the chat with the sending of new messages. The history is turned
 * into lines and given to useTalk, which calls answer with each message and a key. The answer is
 * written back into the history, from where it reaches the screen as a line. If the history has
 * not come yet, the answer is returned to the talk by itself and the history is asked for again.
 */
import { useMemo } from "react";
import type { AssistantMessage } from "@/domain/assistant";
import { ask } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { scheduleAIFollowUp } from "@/services/notifications";
import { useAuthStore } from "@/stores/auth";
import { ANSWERS_WITHIN, type Message, useTalk } from "@/widgets/chat/useTalk";
import { topicOf } from "./quickActions";

/** One message, with what came with an answer. */
export type Line = Message &
  Partial<Pick<AssistantMessage, "suggested_actions" | "action_data" | "quick_replies">>;

/**
 * Puts a backend message into the shape the chat draws. Suggested actions, cards and quick replies
 * pass through in the rest, spread first so that the fields named here win.
 */
export const asLine = ({ id, role, content, timestamp, urgency, ...more }: AssistantMessage): Line => ({
  ...more,
  id,
  own: role === "user",
  text: content,
  at: timestamp,
  urgent: urgency === "emergency",
});

const SORRY =
  "I'm sorry, I'm having trouble connecting right now. Please try again. If you need immediate help, use the Emergency SOS button.";

/** The open conversation with Dr. Zivanta, which the backend keeps. */
export function useAssistant() {
  const user = useAuthStore((state) => state.user);
  const history = useAnswer(
    "GET /api/dr-zivanta/history/:userId",
    { userId: user?._id },
    { take: "messages", doing: "loading chat history" },
  );
  // Keeps the same array until the data changes; otherwise each render would hand useTalk a new
  // one, even for an empty history.
  const held = useMemo(() => history.data?.map(asLine) ?? [], [history.data]);

  const talk = useTalk<Line>(held, {
    name: "assistant",
    sorry: SORRY,
    line: "Chat error:",
    async answer(message, key) {
      const reply = await ask("POST /api/dr-zivanta/chat", {
        body: { user_id: user!._id, message },
        key,
        timeout: ANSWERS_WITHIN,
      });
      const { response, follow_up_reminder, ...more } = reply;
      // The reminder carries the shortened message as its topic, and "normal" where the reply
      // names no urgency.
      if (follow_up_reminder)
        scheduleAIFollowUp(user?.name ?? "", topicOf(message), reply.urgency || "normal");
      const timestamp = new Date().toISOString();
      // The key of the request serves as the id of the person's message, and the answer's id is
      // built from it, so both can be recognised if the same key is answered again.
      const own: AssistantMessage = { id: key, role: "user", content: message, timestamp };
      const answer: AssistantMessage = {
        ...more,
        id: `${key}-answer`,
        role: "assistant",
        content: response,
        timestamp,
      };
      // Said before the earlier messages were there, it stands alone until they come.
      if (!history.data) {
        history.refresh();
        return [asLine(answer)];
      }
      // Takes out what already stands under these two ids before adding them at the end. With the
      // key "k1", an older "k1" and "k1-answer" give way to the new pair instead of standing
      // twice.
      history.set((now = []) => [...now.filter(({ id }) => id !== own.id && id !== answer.id), own, answer]);
      // Nothing is left for the talk to add: both messages reach it through held.
      return undefined;
    },
  });
  return { user, history, talk };
}
