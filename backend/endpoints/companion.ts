import type { FastifyRequest } from "fastify";
import { z } from "zod";
import type { CompanionMessage } from "@/domain/assistant";
import type { Answer } from "../answers";
import type { Turn } from "../answers/conversations";
import type { EndpointFamily } from "../endpoint";
import { id, message } from "../http/requests";
import type { Row } from "../store/records";

const messagesOf = ({ at, data }: Row<Turn>): CompanionMessage[] => {
  const timestamp = new Date(at).toISOString();
  return [
    { role: "user", content: data.said, timestamp },
    { role: "assistant", content: data.reply.text, timestamp },
  ];
};

/** Asked beside a face scan, it is about what that found. */
const aboutScan = /\b(?:scan|screening|score|results?|findings?|picture|photo|face|indicators?)\b/i;

/** The chats that answer in words alone: the companion's and the AI doctor's. */
export const companion: EndpointFamily = (answer, { answers, conversations, screenings }) => {
  const take = (
    request: FastifyRequest,
    kind: "companion" | "doctor",
    conversation: string | null,
    text: string,
    act?: () => Answer | undefined,
  ) => {
    const { _id } = request.user;
    const open = () =>
      conversation ? conversations.own(_id, conversation, kind) : conversations.begin(_id, kind);
    return conversations.take(request, open, text, (said) => answers.to(_id, text, said, act));
  };

  answer("GET /api/health/companion/sessions/:userId", { plain: true }, async ({ user }) => ({
    sessions: conversations.of(user._id, "companion").map((one) => ({ sessionId: one.id })),
  }));

  answer(
    "GET /api/health/companion/history/:userId",
    { plain: true, query: z.object({ session_id: id }) },
    async ({ user, query }) => {
      const conversation = conversations.own(user._id, query.session_id, "companion");
      return { histories: [{ messages: conversations.turns(conversation).flatMap(messagesOf) }] };
    },
  );

  answer(
    "POST /api/health/companion/chat",
    { body: z.object({ userId: id, message, sessionId: id.nullable() }) },
    async (request) => {
      const { sessionId, message } = request.body;
      const { data } = take(request, "companion", sessionId, message);
      return { response: data.reply.text, sessionId: data.conversation };
    },
  );

  answer(
    "POST /api/ai-doctor/chat",
    {
      body: z.object({
        user_id: id,
        message,
        session_id: id.nullable(),
        context: z.object({ screening_id: id }).optional(),
      }),
    },
    async (request) => {
      const { session_id, message, context } = request.body;
      // Without the one that it names, the question is still answered.
      const screening = context && screenings.own(request.user._id, context.screening_id);
      const { at, data } = take(request, "doctor", session_id, message, () =>
        screening && aboutScan.test(message)
          ? { text: `${screening.analysis_result}\n\n${screening.disclaimer}`, urgency: "normal" }
          : undefined,
      );
      return {
        session_id: data.conversation,
        response: data.reply.text,
        timestamp: new Date(at).toISOString(),
      };
    },
  );
};
