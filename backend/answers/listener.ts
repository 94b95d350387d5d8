import { medicalOf } from "@/domain/profile";
import type { Facts } from "../health/facts";
import type { Health } from "../health/health";
import { papersOf } from "../health/healthRecords";
import type { Journeys } from "../health/journeys";
import { holdsSame, type Medicines } from "../health/medicines";
import { allergiesIn } from "../knowledge/medicines/allergy";
import { FOR_CHILDREN, WHILE_BREASTFEEDING } from "../knowledge/medicines/conditions";
import { findConditions } from "../knowledge/medicines/find";
import { know } from "../knowledge/person/know";
import type { Dependents } from "../people/dependents";
import type { People } from "../people/people";
import type { Listener } from "./answer";
import { type Circle, namedIn, type Relation, SELF, type Whom, whomOf } from "./whom";

export interface Sources {
  people: People;
  dependents: Dependents;
  medicines: Medicines;
  facts: Facts;
  health: Health;
  journeys: Journeys;
}

/** What is known of whoever a message is about. */
export function createListeners({ people, dependents, medicines, facts, health, journeys }: Sources) {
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
  const circleOf = (userId: string): Circle => {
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
  const stageIn = (userId: string, circle = circleOf(userId)) => {
    const stage = stageOf(userId);
    return (text: string) => (namedIn(text, circle)?.name ? undefined : stage);
  };

  /** `said` is the whole message, also where only a part of it is answered. */
  const listenerOf = (
    userId: string,
    before: readonly string[],
    circle: Circle,
    whom: Whom,
    said: string,
  ): Listener => {
    const isOfThem = (text: string) => whomOf(text, before, circle).name === whom.name;
    const told = [...before, said].flatMap((text) => (isOfThem(text) ? allergiesIn(text) : []));
    // Of a stranger nothing is known.
    const person = whom.id ?? "";
    // "My son" may be the one who is allergic, or still small.
    const anyOf = <Found>(of: (id: string) => readonly Found[]) => [
      ...new Set((whom.among ?? [whom]).flatMap(({ id = "" }) => of(id))),
    ];
    return {
      before,
      whom,
      stageOf: stageIn(userId, circle),
      of: (text) => listenerOf(userId, before, circle, whomOf(text, before, circle), said),
      known: () => (whom.id ? facts.known(userId, whom.id) : know({ age: whom.age })),
      medicines: () => takenBy(userId, person),
      allergies: () => [...new Set([...anyOf((id) => medicines.allergies(userId, id)), ...told])],
      conditions: () => anyOf((id) => conditionsOf(userId, id)),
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
      allergies: medicines.allergies(userId),
      conditions: conditionsOf(userId, "self"),
    }),
    stageIn,
    to(userId: string, text: string, before: readonly string[]): Listener {
      const circle = circleOf(userId);
      return listenerOf(userId, before, circle, whomOf(text, before, circle), text);
    },
  };
}
