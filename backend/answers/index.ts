import { inLatin } from "@/domain/symptoms/latin";
import { dangersOf, TOPICS } from "@/domain/symptoms/topics";
import { understand } from "@/domain/symptoms/understand";
import { foodsNamed } from "../knowledge/diets";
import { findTests } from "../knowledge/labTests/find";
import { allergiesIn, withoutDeniedAllergies } from "../knowledge/medicines/allergy";
import { findConditions, findMedicines } from "../knowledge/medicines/find";
import { type Answer, CLAUSES, type Listener, worseOf } from "./answer";
import {
  aboutAnswer,
  aboutIt,
  aboutTopic,
  asksDanger,
  complaintIn,
  openComplaint,
  whenToSee,
  whichDoctor,
  whichOf,
} from "./complaints";
import { aboutEmergency, aboutFirstAid, afterEmergency } from "./emergencies";
import { wordsOf } from "./fits";
import { aboutFood, asksFood, hasDiet } from "./food";
import { asTyped } from "./hindi";
import { aboutIllness, aboutNorm, aboutTrouble, besideTrouble } from "./illnesses";
import { createListeners, type Sources } from "./listener";
import {
  aboutDose,
  aboutDrinking,
  aboutHandedOver,
  aboutMedicines,
  aboutOwnMedicines,
  aboutTreatment,
  asksOfMedicine,
  isMissed,
  warnOf,
} from "./medicines";
import { aboutReading } from "./readings";
import { aboutRecords, withIllness } from "./records";
import {
  aboutPreparation,
  aboutProcedure,
  aboutResults,
  aboutSide,
  aboutTest,
  asksOnly,
  DISCHARGE_PAPER,
  valuesNamed,
} from "./reports";
import { aboutServices } from "./services";
import { aboutOther, aboutTalk, askingFirst, notUnderstood } from "./talk";
import { ageOf, OF_ANYTHING, ofAge, topicsOf } from "./topics";
import { aboutVaccines } from "./vaccines";
import { isOnlyWhom, withoutWhom } from "./whom";

export type { Answer } from "./answer";

/** "And what about ecosprin?" */
const ASKS_MORE = /^\W*((and|aur|or) )?(what|how) about\b/i;

/** Adds to an answer: behind the signs for which one goes at once, and before all else. */
function behindSigns(text: string, more: string) {
  const [first = "", ...rest] = text.split("\n\n");
  return (first.startsWith("Call 112") ? [first, more, ...rest] : [more, text]).join("\n\n");
}

/** Adds to an answer at its end, but before what it asks. */
const beforeQuestion = (text: string, more: string) =>
  text.replace(/(\n\n[^\n]+\?)?$/, (question) => `\n\n${more}${question}`);

/** What hurts comes before the medicine that is asked about beside it. */
function aboutHealth(text: string, listener: Listener): Answer | undefined {
  // An empty stomach hurts nobody.
  const {
    topics: heard,
    isClear,
    perhaps,
  } = topicsOf(text.replace(/\b(on )?(an )?empty stomach\b|\bkhali pet\b/gi, " "), listener.stageOf);
  const age = ageOf(text, listener.whom);
  const topics = ofAge(heard, age);
  const norm = aboutNorm(text, listener);
  // "Vitamin D for my baby" asks about food, and tells of no weakness.
  if (!norm && topics[0] === "babyFood" && !topics.includes("childIll"))
    return aboutTopic(topics[0], topics, text, listener);
  // "Which tablet for a fever, with warfarin?" asks about the fever.
  const ill = (isClear && topics[0] !== "medicines" ? topics.slice(0, 1) : topics).find(
    (topic) => topic !== "other" && !TOPICS[topic].isQuestion,
  );
  const id = ill ?? topics[0] ?? (asksFood(text) ? ofAge(["food"], age)[0] : undefined);
  const drinking = aboutDrinking(text);
  if (drinking) return drinking;
  const doctor = !norm && ill && whichDoctor(ill, text);
  if (doctor) return doctor;
  const trouble = norm ? undefined : aboutTrouble(text, listener);
  if (trouble) {
    const rest = besideTrouble(text);
    const complaint = complaintIn(rest) && aboutHealth(rest, listener);
    return complaint ? { ...complaint, text: beforeQuestion(complaint.text, trouble.text) } : trouble;
  }
  const exact = norm ?? aboutIllness(text) ?? aboutFood(text, listener, true);
  const when = ill && understand(text).topics.includes(ill) && whenToSee(ill, text);
  if (exact) return askingFirst(text, when ? { ...exact, text: behindSigns(exact.text, when) } : exact, true);
  if (!ill || asksOfMedicine(text) || isMissed(text) || ASKS_MORE.test(text)) {
    const medicine = aboutMedicines(text, listener);
    if (medicine) return medicine;
  }
  if (perhaps && !findMedicines(text).length) return whichOf(perhaps, text);
  const answer =
    aboutTreatment(text, id ? dangersOf(TOPICS[id]) : "") ?? (id && aboutTopic(id, topics, text, listener));
  if (!answer) return undefined;
  const warning = warnOf(text, listener);
  if (!warning || answer.text.includes(warning.text)) return answer;
  return {
    ...answer,
    text:
      warning.urgency === "normal"
        ? behindSigns(answer.text, warning.text)
        : `${warning.text}\n\n${answer.text}`,
    urgency: worseOf(answer.urgency, warning.urgency),
  };
}

/** Who tells of no complaint, as "when is my heart doctor's appointment?", is not asked first. */
function doneFor<Done extends Answer>(text: string, act: () => Done | undefined) {
  const done = act();
  return done && complaintIn(text) ? askingFirst(text, done) : done;
}

/** Where the app does something. Who tells besides of what hurts now hears of that first. */
function aboutApp(text: string, listener: Listener) {
  const place = aboutServices(text);
  const isIll = place && complaintIn(text) && understand(text).isNow;
  const complaint = isIll && aboutHealth(text, listener);
  if (!complaint) return place;
  const ways = [...(complaint.ways ?? []), ...(place.ways ?? [])];
  return { ...complaint, text: beforeQuestion(complaint.text, place.text), ways };
}

/** What has one answer, in the records or in the app itself. */
export function aboutExactly(text: string, listener: Listener) {
  // Who may be low is heard first, whatever they ask besides.
  if (complaintIn(text)?.department === "Psychiatry") return undefined;
  const aid = aboutFirstAid(text);
  if (aid) return aid;
  const stored = aboutRecords(text, listener);
  if (stored && asksOnly(text, listener)) return stored;
  return plain(text, stored ?? aboutPreparation(text) ?? aboutApp(text, listener));
}

const plain = (text: string, answer?: Answer) => answer && askingFirst(text, answer, true);

/** What goes on with the conversation, or is said between questions. */
const inReply = (text: string, listener: Listener) =>
  aboutAnswer(text, listener) ?? aboutDose(text, listener) ?? aboutIt(text, listener) ?? aboutTalk(text);

/** "His cholesterol is 260, what should he eat?" */
function aboutValue(text: string, listener: Listener) {
  const value = aboutResults(text, listener);
  const food = value && aboutFood(text, listener);
  if (!food || value.urgency === "urgent" || value.urgency === "emergency") return value;
  return { ...value, text: behindSigns(food.text, value.text) };
}

const inGeneral = (text: string, listener: Listener): Answer =>
  askingFirst(
    text,
    inReply(text, listener) ??
      plain(text, aboutVaccines(text, listener)) ??
      aboutOwnMedicines(text, listener) ??
      aboutValue(text, listener) ??
      aboutReading(text, listener) ??
      aboutSide(text, listener) ??
      plain(text, aboutTest(text) ?? aboutProcedure(text)) ??
      // "Not allergic to penicillin, can I take amoxicillin?" asks about one medicine.
      aboutHealth(withoutDeniedAllergies(text), listener) ??
      aboutHealth(text, listener) ??
      aboutOther(text) ??
      aboutTest(text, true) ??
      notUnderstood(text),
  );

/** What has one answer, whoever asks in whatever words. */
const aboutQuestion = (text: string, listener: Listener) =>
  aboutExactly(text, listener) ??
  aboutNorm(text, listener) ??
  aboutIllness(text) ??
  aboutFood(text, listener);

/**
 * "I have a headache, and what was my last vitamin D?" asks for two things. Whatever stands beside a question is heard
 * for itself: nobody gets a calm answer to half of what they wrote.
 */
function both(text: string, listener: Listener): Answer | undefined {
  const parts = text.split(CLAUSES).filter((part) => part.trim());
  const at = parts.length > 1 ? parts.findIndex((part) => aboutQuestion(part, listener)) : -1;
  if (at < 0) return undefined;
  const rest = parts.filter((_, place) => place !== at).join(", ");
  const emergency = aboutEmergency(rest, listener);
  if (emergency) return emergency;
  // "My mother has arthritis, what can she eat?" is one question.
  if (asksFood(parts[at]!) && hasDiet(rest)) return undefined;
  // Who cannot stand milk tells of no rash.
  if (asksFood(parts[at]!) && foodsNamed(allergiesIn(rest).join(", ")).length)
    return aboutQuestion(parts[at]!, listener);
  const isUnsure = !!understand(rest).perhaps;
  // "His sugar is 8.4, what should he eat?" tells of nothing else.
  const whole = complaintIn(rest) ? undefined : aboutQuestion(text, listener);
  if (whole || (!complaintIn(rest) && !isUnsure)) return whole && askingFirst(rest, whole);
  const exact = aboutQuestion(parts[at]!, listener)!;
  const complaint = inGeneral(rest, listener);
  return {
    ...complaint,
    text: beforeQuestion(complaint.text, exact.text.replace(/^Call 112 or go .*\n+/, "")),
    urgency: worseOf(complaint.urgency, exact.urgency),
  };
}

const namesSomething = (text: string) =>
  understand(text.replace(DISCHARGE_PAPER, "paper")).topics.some((id) => !OF_ANYTHING.includes(id)) ||
  [valuesNamed(text), findMedicines(text), findConditions(withIllness(text)), findTests(text)].some(
    ({ length }) => length,
  );

/** "It also burns", "can it be cured?", "what food?": understood only with what was spoken of before. */
const goesOn = (text: string) =>
  !namesSomething(text) &&
  (/\b(it|its|this|that|also|still|ye|yeh|isse|isme|iska|iske|bhi)\b/i.test(text) ||
    wordsOf(text).length < 2);

/** Nobody means what was spoken of so many messages ago. */
const forgotten = 4;

function answerTo(text: string, listener: Listener): Answer {
  // "Which medicines do I take?" is whole, whatever was spoken of before.
  const isWhole = asksOnly(text, listener) && !!aboutRecords(text, listener);
  const before = !isWhole && goesOn(text) && listener.before.slice(-forgotten).findLast(namesSomething);
  const reply = before && inReply(text, listener);
  if (reply) return askingFirst(text, reply);
  const whole = before ? `${before}. ${text}` : text;
  const whom = before ? listener.of(whole) : listener;
  return both(whole, whom) ?? aboutExactly(whole, whom) ?? inGeneral(whole, whom);
}

/** Answers to what people write, the same in every chat. */
export function createAnswers(sources: Sources) {
  const listeners = createListeners(sources);
  const { patient, stageIn } = listeners;
  return {
    patient,
    stageIn,
    /**
     * What to say to a message, after somebody's earlier ones, oldest first. Where a chat can do something about it,
     * `act` does so: behind an emergency, before everything else.
     */
    to<Done extends Answer>(
      userId: string,
      message: string,
      before: readonly string[] = [],
      act: (text: string, listener: Listener) => Done | undefined = () => undefined,
    ): Answer | Done {
      // "Pee" is to drink in Hindi.
      const said = asTyped(message).replace(/\bpee (?=(sak|lu|le|rah)\w*)/gi, "pi ");
      const earlier = before.map(asTyped);
      const listener = listeners.to(userId, said, earlier);
      // "And for my father?" and, behind a value, "is it bad?" ask the last question once more.
      const isAgain = (one: string) => isOnlyWhom(one, listener.whom) || asksDanger(one);
      const asked =
        isAgain(said) &&
        !(asksDanger(said) && openComplaint(earlier, listener.stageOf)) &&
        earlier.findLast((one) => !isAgain(one));
      // Whoever was chosen of several is known by now.
      const isChosen = !!listener.whom.id && !withoutWhom(said, listener.whom).length;
      const text = asked ? (asksDanger(said) || isChosen ? asked : `${said} ${asked}`) : said;
      return (
        // Danger was learnt from Hindi script as it stands.
        aboutEmergency(inLatin(message), listener) ??
        afterEmergency<Answer | Done>(
          doneFor(text, () => act(text, listener)) ??
            aboutHandedOver(text, listener) ??
            answerTo(text, listener),
          listener,
        )
      );
    },
  };
}

export type Answers = ReturnType<typeof createAnswers>;
