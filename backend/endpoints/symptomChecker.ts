import { z } from "zod";
import type { SymptomDiagnosis } from "@/domain/assistant";
import { type ElectiveProcedure, PROCEDURES } from "@/domain/procedures";
import { SURGERY_ADVICE } from "@/domain/surgeryAdvice";
import type { EmergencyId } from "@/domain/symptoms/emergencies";
import { dangersIn, emergenciesIn } from "@/domain/symptoms/firstWords";
import { firstAidFor } from "@/domain/symptoms/plan";
import { dangersOf, TOPICS, type Topic } from "@/domain/symptoms/topics";
import {
  complaintIn,
  doctorTitleOf,
  questionsOn,
  urgencyOf,
  WHERE,
  withArticle,
} from "../answers/complaints";
import { topicsIn } from "../answers/topics";
import type { EndpointFamily } from "../endpoint";
import { id, message, textUpTo } from "../http/requests";
import { specialtyNamed } from "../places/doctors";

const turn = z.object({
  session_id: id,
  user_id: id.nullable(),
  message,
  symptom_context: z.string().max(500).nullable(),
  category: z.string().max(200).nullable(),
  conversation_history: z
    .array(z.object({ role: z.enum(["user", "assistant"]), content: textUpTo(1000) }))
    .max(1000),
});

interface Next {
  message: string;
  options?: string[];
  diagnosis?: SymptomDiagnosis;
}

const topicNamed = (text: string) => topicsIn(text).find((id) => id !== "other");

/**
 * How far the questions have come: each message after the complaint answers one of them. Somebody who says twice
 * what nobody understands is asked about danger all the same.
 */
function follow(said: readonly string[], context: string) {
  const named = topicNamed(context);
  let topic: Topic | undefined = named && TOPICS[named];
  let answered: string[] = [];
  for (const [at, text] of said.entries()) {
    const isOver = topic && answered.length > questionsFor(topic, answered).length;
    const other = !topic || isOver ? complaintIn(text) : undefined;
    if (other) answered = [];
    topic = other ?? topic ?? (at ? TOPICS.other : undefined);
    if (topic) answered = [...answered, text];
  }
  return { topic, answered };
}

/** The second answer may say already for how long; the third is asked for it. */
const questionsFor = (topic: Topic, answered: readonly string[]) => questionsOn(topic, answered.slice(0, 2));

const FOUND = "Thank you. This is what to talk about with a doctor. I am no doctor, and cannot examine you.";
const UNKNOWN = [
  "Write down when it began, and what makes it better or worse.",
  "Take all your medicines and papers along.",
];

/** First aid in place of questions. */
const emergencyIn = (emergencies: readonly EmergencyId[], said: readonly string[]): Next | undefined =>
  emergencies.length ? { message: firstAidFor(emergencies, said) } : undefined;

/** Whether an operation fits, for somebody who reads about it. */
function aboutSurgery({ id, name, specialist }: ElectiveProcedure, count: number): Next | undefined {
  const { helps, instead, risks, after, urgent, today } = SURGERY_ADVICE[id]!;
  if (count > 2) return undefined;
  if (count === 1)
    return {
      message: [helps, instead, urgent, "How long have you had this?"].join("\n\n"),
      options: ["Less than a week", "Some weeks", "Months", "I only want to know"],
    };
  return {
    message: FOUND,
    diagnosis: {
      condition: `${name}: whether an operation is right for you`,
      specialist,
      urgency: today ? "high" : "medium",
      recommendations: [
        ...(today ? [helps] : []),
        instead,
        `Risks: ${risks}`,
        `Afterwards: ${after}`,
        urgent,
      ],
    },
  };
}

/** Messages as far back as the questions can have begun: all are read again with each one. */
const remembered = 12;

/** What only the assistant can do something about. */
const needsTheAssistant = /^(Find|Book|Explain|Save) /;

/** A few questions, and then what to talk about with which doctor. Nothing of it is kept. */
export const symptomChecker: EndpointFamily = (answer, { answers }) => {
  answer(
    "POST /api/symptom-checker/analyze",
    { plain: true, urgent: true, body: turn },
    async ({ user, body }): Promise<Next> => {
      const { message, symptom_context, category, conversation_history } = body;
      const context = symptom_context ?? "";
      const before = conversation_history
        .flatMap(({ role, content }) => (role === "user" ? content : []))
        .slice(-remembered);
      const stageOf = answers.stageIn(user._id);
      const { topic, answered } = follow([...before, message], context);
      const procedure = PROCEDURES.find(({ name }) => name === symptom_context);
      const known = topicNamed(message) ?? topicNamed(context);
      const specialist =
        procedure?.specialist ??
        specialtyNamed(category ?? "")?.title ??
        doctorTitleOf((topic ?? TOPICS[known ?? "other"]).department);

      const emergency =
        // What somebody chose to speak of says more than their first answer.
        (before.length ? undefined : emergencyIn(dangersIn(context, stageOf(context)), [context])) ??
        emergencyIn(dangersIn(message, stageOf(message)), [...before, message]);
      if (emergency) return emergency;
      const answerInWords = (): Next => {
        if (/\b(book|specialist|consult\w*|which doctor)\b/i.test(message))
          return { message: `See ${withArticle(specialist)}. The button below finds one near you.` };
        const { text, replies = [] } = answers.to(user._id, message, [context, ...before]);
        return { message: text, options: replies.filter((reply) => !needsTheAssistant.test(reply)) };
      };
      if (emergenciesIn([context, ...before], stageOf).length) return answerInWords();
      if (procedure) return aboutSurgery(procedure, before.length + 1) ?? answerInWords();

      if (!topic) return { message: WHERE.question, options: [...WHERE.options] };
      const questions = questionsFor(topic, answered);
      const next = questions[answered.length - 1];
      if (next) {
        const [question, ...options] = next;
        return { message: `${answered.length === 1 ? "I understand." : "Good."} ${question}`, options };
      }
      if (answered.length > questions.length + 1) return answerInWords();
      const isKnown = topic !== TOPICS.other;
      return {
        message: FOUND,
        diagnosis: {
          condition: isKnown ? topic.name : "What you have described",
          specialist,
          urgency: urgencyOf(topic, answered),
          recommendations: [dangersOf(topic), ...(isKnown ? topic.advice : UNKNOWN)].filter(Boolean),
        },
      };
    },
  );
};
