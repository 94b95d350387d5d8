import { z } from "zod";
import { NO_EMERGENCY } from "@/domain/symptoms/firstWords";
import type { TriageChatTurn } from "@/domain/teleconsultation";
import { type Reply, remembered } from "../answers/conversations";
import {
  intakeOf,
  isAsked,
  isWhole,
  nextIn,
  numberOf,
  QUESTIONS,
  specialistFor,
  summaryIn,
  symptomsOf,
} from "../answers/intake";
import type { EndpointFamily } from "../endpoint";
import { id } from "../http/requests";
import { upload } from "../http/uploads";
import { videoSpecialties } from "../places/doctors";

const turn = z.object({
  sessionId: id,
  // Spoken, it can be longer than what anybody types.
  message: z.string().trim().min(1, "Please write a message.").max(2000),
  messageType: z.enum(["text", "voice"]),
  symptoms: z.array(z.string().max(2000)).max(100),
});

/** Messages after which a talk is over: all are read again with each one. */
const longest = 30;
const ENOUGH = "I have noted enough for the doctor. Please choose one now.";

/** What the app holds of a talk once it has been answered. */
const stateOf = (said: readonly string[]): Omit<TriageChatTurn["answer"], "response"> => {
  const told = intakeOf(said);
  return {
    symptomsExtracted: told?.symptoms ?? symptomsOf(said),
    urgencyLevel: told?.urgency ?? "medium",
    shouldSummarize: !!told && isWhole(told),
    questionNumber: told && numberOf(told),
    totalQuestions: QUESTIONS,
  };
};

/** What a patient tells the assistant, typed or spoken, before seeing a doctor by video. */
export const intake: EndpointFamily = (answer, { answers, conversations, voices }) => {
  const saidIn = (talk?: ReturnType<typeof conversations.begin>) =>
    talk ? conversations.opening(talk, longest).map(({ data }) => data.said) : [];
  const talkOf = (user: string, session: string) =>
    conversations.of(user, "intake").find(({ data }) => data.session === session);

  const replyTo = (user: string, text: string, before: readonly string[]): Reply => {
    const heard = answers.to(user, text, before.slice(-remembered));
    if (heard.topic === "emergency") return heard;
    if (before.length >= longest) return { text: ENOUGH, urgency: "normal" };
    const [earlier, now] = [intakeOf(before), intakeOf([...before, text])];
    if (earlier && isWhole(earlier) && now && isWhole(now)) return { ...heard, replies: [] };
    if (text === NO_EMERGENCY && !now) return heard;
    const next = nextIn(now, text);
    // What somebody wants to know is answered, and then the question stands again.
    const isExtra = isAsked(text) && (earlier || !now);
    return { urgency: "normal", ...next, text: isExtra ? `${heard.text}\n\n${next.text}` : next.text };
  };

  answer("POST /api/teleconsultation/ai-chat", { body: turn }, async (request) => {
    const { user, body } = request;
    const known = talkOf(user._id, body.sessionId);
    // Who brings no symptoms although some were found speaks of something new.
    const isNew = !known || (!body.symptoms.length && stateOf(saidIn(known)).symptomsExtracted?.length);
    const before = isNew ? [] : saidIn(known);
    const open = () => (isNew ? conversations.begin(user._id, "intake", body.sessionId) : known);
    const { data } = conversations.take(request, open, body.message, () =>
      replyTo(user._id, body.message, before),
    );
    const { text: response, replies = [], urgency } = data.reply;
    const state = stateOf(saidIn(talkOf(user._id, body.sessionId)));
    const isUrgent = urgency === "emergency" || urgency === "urgent";
    return { ...state, response, quickReplies: [...replies], ...(isUrgent && { urgencyLevel: "high" }) };
  });

  answer(
    "POST /api/teleconsultation/ai-summary",
    { body: z.object({ sessionId: id }) },
    async ({ user, body }) => {
      // A doctor reads whatever was said, also where only first aid has followed.
      const told = intakeOf(saidIn(talkOf(user._id, body.sessionId)), 1);
      if (!told) return { summary: { recommendedSpecialties: [videoSpecialties[0]!] } };
      const { symptoms, urgency: urgencyLevel } = told;
      return {
        summary: {
          chiefComplaint: summaryIn(told),
          recommendedSpecialties: [specialistFor(told)],
          symptoms,
          urgencyLevel,
        },
      };
    },
  );

  answer(
    "POST /api/teleconsultation/voice/transcribe",
    { body: z.object({ sessionId: id, audio: upload("recording") }), megabytes: 10 },
    async ({ user, body }) => ({ transcribedText: await voices.transcribe(body.audio.bytes, user._id) }),
  );

  answer(
    "POST /api/teleconsultation/voice/generate",
    { body: z.object({ text: z.string().max(5000), sessionId: id, voice: z.literal("nova") }) },
    async ({ user, body }) => {
      const speech = await voices.speak(body.text, user._id);
      return speech ? { audioBase64: speech.toString("base64") } : { success: false };
    },
  );
};
