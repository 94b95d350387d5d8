import { createCache } from "@/domain/cache";
import { dangersIn, NO_EMERGENCY } from "@/domain/symptoms/firstWords";
import { symptomsIn } from "@/domain/symptoms/symptoms";
import { dangersOf, listed, NONE, questionsAbout, TOPICS, type Topic } from "@/domain/symptoms/topics";
import { specialtyNamed, videoSpecialties } from "../places/doctors";
import { complaintIn, isHowLong, isYes, lastingDays, urgencyOf, WHERE } from "./complaints";
import { AFTER_AID } from "./emergencies";
import { topicsIn } from "./topics";

/** What a patient tells before seeing a doctor: a complaint, and the answers to the questions about it. */
export interface Intake {
  complaint: string;
  topic: Topic;
  /** Those that are asked of this complaint, each with answers to tap. */
  questions: ReturnType<typeof questionsAbout>;
  answers: string[];
  symptoms: string[];
  urgency: Topic["urgency"];
}

/** So many questions are counted, from the greeting's on. */
export const QUESTIONS = 5;

/** Something that the patient wants to know. */
export const isAsked = (text: string) => /\?\s*$/.test(text);
const isAnswer = (text: string) => !isAsked(text) && !isYes(text) && !AFTER_AID.includes(text);

const heard = createCache<string[]>(500);
/** The symptoms of a whole talk; only its new message has to be read. */
export const symptomsOf = (said: readonly string[]) => [
  ...new Set(said.flatMap((text) => heard(text, () => symptomsIn(text)))),
];

/** How bad something is, is asked from 1 to 10. */
const outOfTen = (question: string | undefined, answer: string) =>
  question?.startsWith("How bad") ? answer.replace(/^\d+$/, "$&/10") : answer;

/**
 * Reads a whole talk, oldest first; nothing while nobody knows what it is about. `enough` is how many messages that
 * nobody understands are taken for a complaint all the same.
 */
export function intakeOf(said: readonly string[], enough = 2): Intake | undefined {
  const known = said.findIndex(complaintIn);
  const told = said.filter((text) => !AFTER_AID.includes(text));
  if (known < 0 && told.length < enough) return undefined;
  const [complaint = "", ...later] =
    known < 0 ? [told.slice(0, 2).join(". "), ...told.slice(2)] : said.slice(known);
  const topic = complaintIn(complaint) ?? TOPICS.other;
  const questions = questionsAbout(topic).filter(
    ([question]) => !isHowLong(question) || lastingDays(complaint) === undefined,
  );
  const answers = later.filter(isAnswer).map((answer, at) => outOfTen(questions[at]?.[0], answer));
  const symptoms = symptomsOf(said);
  // What sounded like an emergency is seen today, also where the patient has said that it is none.
  const wasAlarming = said.some((text) => dangersIn(text).length);
  return {
    complaint,
    topic,
    questions,
    answers,
    symptoms: symptoms.length || topic === TOPICS.other ? symptoms : [topic.name],
    urgency: wasAlarming ? "high" : urgencyOf(topic, [complaint, ...answers]),
  };
}

/** Whether all that is asked of a complaint was answered. */
export const isWhole = ({ questions, answers }: Intake) => answers.length >= questions.length;

/** What is asked next, or said once all is known. */
export function nextIn(intake: Intake | undefined, text: string): { text: string; replies?: string[] } {
  if (!intake) return { text: WHERE.question, replies: WHERE.options };
  const { complaint, topic, questions, answers, urgency } = intake;
  const next = questions[answers.length];
  if (!next)
    return {
      text: [
        urgency === "high"
          ? "Thank you. A doctor should see this today: if no one here has time, go to a clinic or hospital."
          : "Thank you, that is all I need to know. Now choose a doctor.",
        dangersOf(topic),
      ]
        .filter(Boolean)
        .join("\n\n"),
    };
  const [asked, ...replies] = next;
  // Signs of danger are read before one answers, also where the answers to tap do not all fit.
  const question = replies.includes(NONE) ? `${asked}\n${listed(topic.danger)}` : asked;
  if (isYes(text) && replies.includes(NONE)) return { text: "Which one?", replies };
  // It stands again, behind what the patient wanted to know.
  if (isAsked(text) && text !== complaint) return { text: question, replies };
  const opening = text === NO_EMERGENCY ? "Good to hear." : answers.length ? "Thank you." : "I understand.";
  return { text: `${opening} ${question}`, replies };
}

/** The number of the question that is open; all of them once the last one is answered. */
export const numberOf = ({ questions, answers }: Intake) =>
  Math.min(QUESTIONS, QUESTIONS - questions.length + answers.length);

const isNothing = (answer: string) => /^(none( of these)?|no(pe|thing)?|nahi+n?)\W*$/i.test(answer);

/** The complaint in the patient's own words, with what was answered. */
export const summaryIn = ({ complaint, questions, answers }: Intake) =>
  [
    complaint.trim().replace(/[.,;!\s]+$/, ""),
    ...questions.flatMap(([question], at) => {
      const answer = answers[at]?.trim();
      if (!answer || isNothing(answer)) return [];
      const [asked = "Also"] = question.match(/^How \w+/) ?? [];
      return `${asked}: ${answer}`;
    }),
  ].join(". ");

/** Who sees it by video, as the list of specialties names them. */
export function specialistFor({ complaint, topic }: Intake) {
  const [about] = topicsIn(complaint);
  const { department } = topic === TOPICS.other && about ? TOPICS[about] : topic;
  return (
    videoSpecialties.find((name) => specialtyNamed(name)?.department === department) ?? videoSpecialties[0]!
  );
}
