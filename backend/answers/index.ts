import { medicalOf } from "@/domain/profile";
import { inLatin } from "@/domain/symptoms/latin";
import { MOTHER_AND_BABY } from "@/domain/symptoms/motherAndBaby";
import { dangersOf, TOPICS } from "@/domain/symptoms/topics";
import type { Facts } from "../health/facts";
import { type Health, papersOf } from "../health/health";
import type { Journeys } from "../health/journeys";
import { holdsSame, type Medicines } from "../health/medicines";
import { withoutDeniedAllergies } from "../knowledge/medicines/allergy";
import { FOR_CHILDREN, WHILE_BREASTFEEDING } from "../knowledge/medicines/conditions";
import { findConditions, findMedicines } from "../knowledge/medicines/find";
import { know } from "../knowledge/person/know";
import type { Dependents } from "../people/dependents";
import type { People } from "../people/people";
import { type Answer, type Listener, worseOf } from "./answer";
import {
  aboutAnswer,
  aboutIt,
  aboutTopic,
  asksDanger,
  complaintIn,
  openComplaint,
  whichOf,
} from "./complaints";
import { aboutEmergency, afterEmergency } from "./emergencies";
import { aboutFood, asksFood } from "./food";
import { aboutIllness, aboutNorm } from "./illnesses";
import {
  aboutDose,
  aboutDrinking,
  aboutHandedOver,
  aboutMedicines,
  aboutOwnMedicines,
  aboutTreatment,
  asksOfMedicine,
  warnOf,
} from "./medicines";
import { aboutReading } from "./readings";
import { aboutRecords } from "./records";
import { aboutPreparation, aboutResults, aboutTest } from "./reports";
import { aboutServices } from "./services";
import { aboutOther, aboutTalk, askingFirst, notUnderstood } from "./talk";
import { ofAge, topicsOf } from "./topics";
import { aboutVaccines } from "./vaccines";
import { isOnlyWhom, namedIn, type Relation, SELF, type Whom, whomOf } from "./whom";

export type { Answer } from "./answer";

/** What hurts comes before the medicine that is asked about beside it. */
function aboutHealth(text: string, listener: Listener): Answer | undefined {
  const { topics: heard, isClear, perhaps } = topicsOf(text, listener.stageOf);
  const topics = ofAge(heard, listener.whom.age);
  // "Vitamin D for my baby" asks about food, and tells of no weakness.
  if (topics[0] === "babyFood" && !topics.includes("childIll"))
    return aboutTopic(topics[0], topics, text, listener);
  // "Which tablet for a fever, with warfarin?" asks about the fever.
  const ill = (isClear && topics[0] !== "medicines" ? topics.slice(0, 1) : topics).find(
    (topic) => topic !== "other" && !TOPICS[topic].isQuestion,
  );
  const id = ill ?? topics[0];
  const exact = aboutDrinking(text) ?? aboutNorm(text) ?? aboutIllness(text) ?? aboutFood(text, listener);
  if (exact) return exact;
  // With a pregnancy another list counts.
  if (listener.known().has("pregnant") && asksFood(text) && (!ill || ill in MOTHER_AND_BABY))
    return aboutTopic("pregnancyLife", topics, text, listener);
  if (!ill || asksOfMedicine(text)) {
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
function doneFor<Done extends Answer>(text: string, act: () => Done | undefined) {
  const done = act();
  return done && complaintIn(text) ? askingFirst(text, done) : done;
}

/** What has one answer, in the records or in the app itself. */
export const aboutExactly = (text: string, listener: Listener) =>
  aboutRecords(text, listener) ?? aboutPreparation(text) ?? aboutServices(text);

const inGeneral = (text: string, listener: Listener): Answer =>
  askingFirst(
    text,
    aboutAnswer(text, listener) ??
      aboutDose(text, listener) ??
      aboutIt(text, listener) ??
      aboutTalk(text) ??
      aboutVaccines(text, listener) ??
      aboutOwnMedicines(text, listener) ??
      aboutResults(text, listener) ??
      aboutReading(text, listener) ??
      aboutTest(text) ??
      // "Not allergic to penicillin, can I take amoxicillin?" asks about one medicine.
      aboutHealth(withoutDeniedAllergies(text), listener) ??
      aboutHealth(text, listener) ??
      aboutOther(text) ??
      aboutTest(text, true) ??
      notUnderstood(text),
  );

/** "I have a headache, and what was my last vitamin D?" asks for two things. */
function both(text: string, listener: Listener): Answer | undefined {
  const parts = text.split(/[?.!;]\s+|,? \b(?:and|aur)\b(?: also\b| bhi\b)?/i);
  if (parts.length < 2) return undefined;
  const at = parts.findIndex((part) => aboutExactly(part, listener));
  const exact = at >= 0 && aboutExactly(parts[at]!, listener);
  const rest = parts.filter((_, place) => place !== at).join(". ");
  if (!exact || !complaintIn(rest)) return undefined;
  const complaint = inGeneral(rest, listener);
  return {
    ...complaint,
    text: `${complaint.text}\n\n${exact.text}`,
    urgency: worseOf(complaint.urgency, exact.urgency),
  };
}

interface Sources {
  people: People;
  dependents: Dependents;
  medicines: Medicines;
  facts: Facts;
  health: Health;
  journeys: Journeys;
}

/** Answers to what people write, the same in every chat. */
export function createAnswers({ people, dependents, medicines, facts, health, journeys }: Sources) {
  /** The illnesses that somebody is known to live with, pregnancy and breastfeeding. */
  const conditionsOf = (userId: string, person: string) => {
    const known = facts.of(userId, person).diagnoses?.map(({ name }) => name) ?? [];
    const { has, issues, age } = facts.known(userId, person);
    // "Heart patient" is what people write for it.
    const meant = issues.flatMap(({ issue, past }) => (past ? [] : issue));
    return [
      ...findConditions([...known, ...meant, ...(has("pregnant") ? ["Pregnancy"] : [])].join("\n")),
      ...(has("breastfeeding") ? [WHILE_BREASTFEEDING] : []),
      ...(age < 12 ? [FOR_CHILDREN] : []),
    ];
  };

  const allergiesOf = (userId: string, person: string) =>
    person === SELF.id
      ? medicalOf(people.profile(userId)).allergies
      : (dependents.get(userId, person)?.allergies ?? []);

  /** As they were told, and what only their papers name. */
  const takenBy = (userId: string, person: string) => {
    if (person === SELF.id) return medicines.named(userId);
    const told = [
      ...medicines.takenBy(userId, person),
      ...(dependents.get(userId, person)?.medications ?? []),
      ...(facts.of(userId, person).medicines ?? []),
    ];
    return told.filter((name, at) => !told.slice(0, at).some((other) => holdsSame(other, name)));
  };

  const stageOf = (userId: string) => {
    const { has } = facts.known(userId, "self");
    return has("pregnant") ? "pregnant" : has("newMother") ? "postpartum" : undefined;
  };
  const circleOf = (userId: string) => {
    const family: Relation[] = dependents.of(userId).map(({ _id, ...one }) => ({ id: _id, ...one }));
    const hasBaby = family.some(({ age }) => age !== null && age < 2);
    const babies = hasBaby ? [] : journeys.of(userId).filter(({ current_month }) => current_month !== null);
    return {
      family: [
        ...family,
        ...babies.map(({ baby_name = "", current_month }) => ({
          fullName: baby_name ?? "",
          relationship: "baby",
          age: current_month! / 12,
        })),
      ],
      isPregnant: stageOf(userId) === "pregnant",
    };
  };

  /** The pregnancy or birth that counts for a text of this person. */
  const stageIn = (userId: string) => (text: string) =>
    namedIn(text, circleOf(userId))?.name ? undefined : stageOf(userId);

  const listenerOf = (userId: string, before: readonly string[], whom: Whom): Listener => {
    // Of a stranger nothing is known.
    const person = whom.id ?? "";
    return {
      before,
      whom,
      stageOf: stageIn(userId),
      of: (text) => listenerOf(userId, before, whomOf(text, before, circleOf(userId))),
      known: () => (whom.id ? facts.known(userId, whom.id) : know({ age: whom.age })),
      medicines: () => takenBy(userId, person),
      allergies: () => allergiesOf(userId, person),
      conditions: () => conditionsOf(userId, person),
      bloodGroup: () =>
        person === SELF.id
          ? medicalOf(people.profile(userId)).bloodGroup
          : dependents.get(userId, person)?.bloodGroup,
      pregnancy() {
        const { current_week: week, due_date: due } =
          journeys
            .of(userId)
            .find(({ journey_type, shared_by }) => journey_type === "pregnancy" && !shared_by) ?? {};
        return week && due ? { week, due } : undefined;
      },
      tests: () => facts.of(userId, ...papersOf(person)).tests ?? [],
      health: () => health.of(userId, person),
    };
  };

  return {
    /** What medicines are judged by. */
    patient: (userId: string) => ({
      allergies: allergiesOf(userId, "self"),
      conditions: conditionsOf(userId, "self"),
    }),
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
      const said = inLatin(message);
      const earlier = before.map(inLatin);
      const whom = whomOf(said, earlier, circleOf(userId));
      const listener = listenerOf(userId, earlier, whom);
      // "And for my father?" and, behind a value, "is it bad?" ask the last question once more.
      const isAgain = (one: string) => isOnlyWhom(one, whom) || asksDanger(one);
      const asked =
        isAgain(said) &&
        !(asksDanger(said) && openComplaint(earlier, listener.stageOf)) &&
        earlier.findLast((one) => !isAgain(one));
      const text = asked ? `${said} ${asked}` : said;
      return (
        aboutEmergency(said, listener) ??
        afterEmergency<Answer | Done>(
          doneFor(text, () => act(text, listener)) ??
            aboutHandedOver(text, listener) ??
            both(text, listener) ??
            doneFor(text, () => aboutExactly(text, listener)) ??
            inGeneral(text, listener),
          listener,
        )
      );
    },
  };
}

export type Answers = ReturnType<typeof createAnswers>;
