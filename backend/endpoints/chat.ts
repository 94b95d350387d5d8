import { z } from "zod";
import type { CaseChatMessage } from "@/domain/emergency";
import { ANSWER_TO_PICTURE, agentAnswerTo, GREETING } from "../answers/hospitalAgent";
import { second } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { id, notFound, sendingKey } from "../http/requests";
import { upload } from "../http/uploads";
import { newId } from "../store/records";

/** How long the hospital's agent takes to read a message, and to answer it. */
const readsAfter = 3 * second;
const answersAfter = 6 * second;

interface StoredMessage {
  supportId: string;
  message_type: CaseChatMessage["message_type"];
  content: string;
  /** The id of a file. */
  pictureId?: string;
  /** The id that the agent's answer will have. */
  answerId: string;
}

const text = z.object({
  case_id: id,
  message_type: z.literal("text"),
  content: z.string().trim().min(1, "Please write a message.").max(1000),
});
const picture = z.object({
  case_id: id,
  message_type: z.literal("image"),
  content: z.string().trim().max(1000),
  file_url: upload("picture"),
});

/** The conversation between a patient at the hospital and the support agent. */
export const chat: EndpointFamily = (answer, { records, clock, cases, files }) => {
  const stored = records.table<StoredMessage>("chat").foundBy("supportId");
  const reads = records.table<{ until: number }>("chat_reads");

  const answerTo = ({ message_type, content }: StoredMessage) =>
    message_type === "image" ? ANSWER_TO_PICTURE : agentAnswerTo(content);

  /** When the patient came to the hospital: there is no agent to talk to before. */
  const arrivalOf = (user: string, supportId: string) => {
    const { reached } = cases.life(cases.ofSupport(user, supportId));
    const arrival = reached.find(({ status }) => status === "HOSPITAL_ARRIVED");
    if (!arrival) throw notFound("This chat");
    return arrival.time;
  };

  /** Everything said so far, oldest first. The agent's part follows from the times of the patient's. */
  const conversation = (user: string, supportId: string): CaseChatMessage[] => {
    const arrival = arrivalOf(user, supportId);
    const until = reads.byKey(supportId)?.data.until ?? 0;
    const fromAgent = (_id: string, time: number, content: string) => ({
      _id,
      time,
      content,
      sender_id: "agent",
      sender_type: "agent" as const,
      message_type: "text" as const,
      read_by: time <= until ? ["agent", user] : ["agent"],
    });
    const sent = stored.find("supportId", supportId).reverse();
    const messages = sent.flatMap(({ id, at, data }) => {
      const { message_type, content, pictureId, answerId } = data;
      const age = clock.elapsed(at);
      const own = {
        _id: id,
        time: at,
        content,
        file_url: pictureId && files.addressOf(pictureId),
        sender_id: user,
        sender_type: "patient" as const,
        message_type,
        read_by: age >= readsAfter ? [user, "agent"] : [user],
      };
      if (age < answersAfter) return [own];
      return [own, fromAgent(answerId, clock.after(at, answersAfter), answerTo(data))];
    });
    return [fromAgent(supportId, arrival, GREETING), ...messages]
      .sort((a, b) => a.time - b.time)
      .map(({ time, ...message }) => ({ ...message, timestamp: new Date(time).toISOString() }));
  };
  const unread = (user: string, supportId: string) =>
    conversation(user, supportId).filter(({ read_by }) => !read_by.includes(user)).length;

  answer("GET /api/chat/:supportId/messages", {}, async ({ user, params }) => ({
    messages: conversation(user._id, params.supportId),
  }));

  answer("GET /api/chat/:supportId/unread-count/:userId", {}, async ({ user, params }) => ({
    unreadCount: unread(user._id, params.supportId),
  }));

  answer("PUT /api/chat/:supportId/mark-read", {}, async ({ user, params: { supportId } }) => {
    if (unread(user._id, supportId)) reads.replace(user._id, { until: clock.now() }, { key: supportId });
  });

  answer(
    "POST /api/chat/send",
    { body: z.discriminatedUnion("message_type", [text, picture]), megabytes: 10 },
    async (request) => {
      const { user, body } = request;
      const { case_id: supportId, message_type, content } = body;
      arrivalOf(user._id, supportId);
      const key = sendingKey(request);
      const pictureId =
        body.message_type === "image" ? await files.add(user._id, body.file_url, { key }) : undefined;
      stored.once(user._id, key, () => ({ supportId, message_type, content, pictureId, answerId: newId() }));
    },
  );
};
