import { medicalOf } from "@/domain/profile";
import { inLatin } from "@/domain/symptoms/latin";
import { dangersOf, TOPICS } from "@/domain/symptoms/topics";
import type { Facts } from "../health/facts";
import type { Medicines } from "../health/medicines";
import { withoutDeniedAllergies } from "../knowledge/medicines/allergy";
import { WHILE_BREASTFEEDING } from "../knowledge/medicines/conditions";
import { findConditions, findMedicines } from "../knowledge/medicines/find";
import type { People } from "../people/people";
import { type Answer, type Listener, stageIn, worseOf } from "./answer";
import { aboutAnswer, aboutIt, aboutTopic, complaintIn, whichOf } from "./complaints";
import { aboutEmergency, afterEmergency } from "./emergencies";
import {
  aboutDrinking,
  aboutHandedOver,
  aboutMedicines,
  aboutOwnMedicines,
  aboutTreatment,
  warnOf,
} from "./medicines";
import { aboutReading } from "./readings";
import { aboutResults, aboutTest } from "./reports";
import { aboutOther, aboutTalk, askingFirst, notUnderstood } from "./talk";
import { topicsOf } from "./topics";
import { aboutVaccines } from "./vaccines";

export type { Answer } from "./answer";

/** What hurts comes before the medicine that is asked about beside it. */
function aboutHealth(text: string, listener: Listener): Answer | undefined {
  const { topics, isClear, perhaps } = topicsOf(text, stageIn(listener));
  // "Vitamin D for my baby" asks about food, and tells of no weakness.
  if (topics[0] === "babyFood" && !topics.includes("childIll"))
    return aboutTopic(topics[0], topics, text, listener);
  // "Which tablet for a fever, with warfarin?" asks about the fever.
  const ill = (isClear && topics[0] !== "medicines" ? topics.slice(0, 1) : topics).find(
    (topic) => topic !== "other" && !TOPICS[topic].isQuestion,
  );
  const id = ill ?? topics[0];
  const drinking = aboutDrinking(text);
  if (drinking) return drinking;
  if (!ill) {
    const medicine = aboutMedicines(text, listener);
    if (medicine) return medicine;
  }
  if (perhaps && !findMedicines(text).length) return whichOf(perhaps, text);
  const answer =
    aboutTreatment(text, id ? dangersOf(TOPICS[id]) : "") ?? (id && aboutTopic(id, topics, text, listener));
  if (!answer) return undefined;
  const warning = warnOf(text, listener);
  return warning
    ? {
        ...answer,
        text: `${warning.text}\n\n${answer.text}`,
        urgency: worseOf(answer.urgency, warning.urgency),
      }
    : answer;
}

/** Who tells of no complaint, as "when is my heart doctor's appointment?", is not asked first. */
function doneFor<Done extends Answer>(text: string, act: (text: string) => Done | undefined) {
  const done = act(text);
  return done && complaintIn(text) ? askingFirst(text, done) : done;
}

/** Answers to what people write, the same in every chat. */
export function createAnswers(people: People, medicines: Medicines, facts: Facts) {
  /** The illnesses that somebody is known to live with, pregnancy and breastfeeding. */
  const conditionsOf = (userId: string) => {
    const known = facts.of(userId, "self").diagnoses?.map(({ name }) => name) ?? [];
    const { has, issues } = facts.known(userId, "self");
    // "Heart patient" is what people write for it.
    const meant = issues.flatMap(({ issue, past }) => (past ? [] : issue));
    return [
      ...findConditions([...known, ...meant, ...(has("pregnant") ? ["Pregnancy"] : [])].join("\n")),
      ...(has("breastfeeding") ? [WHILE_BREASTFEEDING] : []),
    ];
  };

  const allergiesOf = (userId: string) => medicalOf(people.profile(userId)).allergies;

  const listenerOf = (userId: string, before: readonly string[]): Listener => ({
    before,
    known: () => facts.known(userId, "self"),
    medicines: () => medicines.named(userId),
    allergies: () => allergiesOf(userId),
    conditions: () => conditionsOf(userId),
    tests: () => facts.of(userId, "self").tests ?? [],
  });

  return {
    /** What medicines are judged by. */
    patient: (userId: string) => ({ allergies: allergiesOf(userId), conditions: conditionsOf(userId) }),
    /** The pregnancy or birth that counts for a text of this person. */
    stageIn: (userId: string) => stageIn({ known: () => facts.known(userId, "self") }),
    /**
     * What to say to a message, after somebody's earlier ones, oldest first. Where a chat can do something about it,
     * `act` does so: behind an emergency, before everything else.
     */
    to<Done extends Answer>(
      userId: string,
      message: string,
      before: readonly string[] = [],
      act: (text: string) => Done | undefined = () => undefined,
    ): Answer | Done {
      const text = inLatin(message);
      const listener = listenerOf(userId, before.map(inLatin));
      return (
        aboutEmergency(text, listener) ??
        afterEmergency<Answer | Done>(
          doneFor(text, act) ??
            askingFirst(
              text,
              aboutAnswer(text, listener) ??
                aboutIt(text, listener) ??
                aboutTalk(text) ??
                aboutVaccines(text, listener) ??
                aboutHandedOver(text, listener) ??
                aboutOwnMedicines(text, listener) ??
                aboutResults(text, listener) ??
                aboutReading(text, listener) ??
                aboutTest(text) ??
                // "Not allergic to penicillin, can I take amoxicillin?" asks about one medicine.
                aboutHealth(withoutDeniedAllergies(text), listener) ??
                aboutHealth(text, listener) ??
                aboutOther(text) ??
                notUnderstood(text),
            ),
          listener,
        )
      );
    },
  };
}

export type Answers = ReturnType<typeof createAnswers>;
