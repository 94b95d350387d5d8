import { z } from "zod";
import type { AssistantMessage, AssistantReply } from "@/domain/assistant";
import { TOPICS } from "@/domain/symptoms/topics";
import type { Answer } from "../answers";
import type { Turn } from "../answers/conversations";
import { act } from "../assistant";
import type { EndpointFamily } from "../endpoint";
import { id, message } from "../http/requests";
import type { Row } from "../store/records";

const replyOf = ({ reply }: Turn): AssistantReply => ({
  response: reply.text,
  urgency: reply.urgency,
  suggested_actions: [...(reply.ways ?? [])],
  quick_replies: [...(reply.replies ?? [])],
  action_data: [...(reply.cards ?? [])],
  follow_up_reminder: !!reply.isComplaint,
});

function messagesOf({ at, data }: Row<Turn>): AssistantMessage[] {
  const timestamp = new Date(at).toISOString();
  const { response, follow_up_reminder: _, ...more } = replyOf(data);
  return [
    { id: data.key, role: "user", content: data.said, timestamp },
    { id: `${data.key}-answer`, role: "assistant", content: response, timestamp, ...more },
  ];
}

const subjectOf = (topic: Answer["topic"]) => {
  if (topic === "emergency") return { name: "Emergency", icon: "🚨" };
  return topic ? TOPICS[topic] : { name: "Conversation", icon: "💬" };
};

const short = (text: string) => (text.length > 120 ? `${text.slice(0, 119)}…` : text);

/** The assistant that also books. Everybody has one open conversation with it. */
export const assistant: EndpointFamily = (answer, context) => {
  const { answers, conversations } = context;
  const openOne = (userId: string) => conversations.of(userId, "assistant").find(({ data }) => !data.closed);

  answer("GET /api/dr-zivanta/history/:userId", {}, async ({ user }) => {
    const open = openOne(user._id);
    return { messages: open ? conversations.turns(open).flatMap(messagesOf) : [] };
  });

  answer("POST /api/dr-zivanta/chat", { body: z.object({ user_id: id, message }) }, async (request) => {
    const { user, body } = request;
    const open = () => openOne(user._id) ?? conversations.begin(user._id, "assistant");
    const turn = conversations.take(request, open, body.message, (said, before) =>
      answers.to(user._id, body.message, said, (text, patient) =>
        act(text, { ...context, request, user, before, patient }),
      ),
    );
    return replyOf(turn.data);
  });

  answer(
    "POST /api/dr-zivanta/new-chat",
    { plain: true, body: z.object({ user_id: id }) },
    async ({ user }) => {
      const open = openOne(user._id);
      if (open) conversations.close(open);
    },
  );

  answer("GET /api/dr-zivanta/sessions/:userId", {}, async ({ user }) => ({
    sessions: conversations.of(user._id, "assistant").flatMap(({ id, at, data: { closed } }) => {
      if (!closed) return [];
      const { name, icon } = subjectOf(closed.topic);
      return {
        id,
        category: name,
        category_emoji: icon,
        created_at: new Date(at).toISOString(),
        summary: short(closed.first),
        preview: short(closed.first),
        message_count: 2 * closed.turns,
      };
    }),
  }));

  answer("GET /api/dr-zivanta/session/:sessionId", {}, async ({ user, params }) => ({
    messages: conversations
      .turns(conversations.own(user._id, params.sessionId, "assistant"))
      .flatMap(messagesOf),
  }));
};
