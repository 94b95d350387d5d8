import { FAMILY_RELATIONSHIPS, type FamilyHistoryMember } from "@/domain/familyHistory";
import type { HealthRecord } from "@/domain/healthRecord";
import { relationNamed } from "@/domain/records";
import type { Clock } from "../clock";
import { illnessesOf, inheritedIn } from "../knowledge/person/inherited";
import { isNamed, isSameName } from "../people/names";
import type { Records } from "../store/records";
import type { Facts } from "./facts";

/** A mother-in-law's illnesses are not inherited, and a grandmother is no mother. */
const notByBlood = /grand|in-?law|step|god|foster/i;

/** A relative without what a paper told of them; nobody where that was all. Only a person says who is living. */
function withoutPaper(member: FamilyHistoryMember, recordId: string): FamilyHistoryMember | [] {
  const conditions = member.conditions.filter((condition) => condition.recordId !== recordId);
  if (conditions.length === member.conditions.length) return member;
  return conditions.length || member.isAlive !== undefined ? { ...member, conditions } : [];
}

/** The relatives by blood of each person, and what they have or had: one list, which is always written whole. */
export function createFamilyHistory(records: Records, facts: Facts, clock: Clock) {
  const table = records.table<{ familyMembers: FamilyHistoryMember[] }>("family_history");
  const history = {
    of: (userId: string): FamilyHistoryMember[] => table.byKey(userId)?.data.familyMembers ?? [],
    save: (userId: string, familyMembers: FamilyHistoryMember[]) =>
      table.replace(userId, { familyMembers }, { key: userId }),
    /**
     * Adds what the paper of a parent, brother or sister says; gives the names of the conditions that were new. What
     * the same paper told while it was another's goes.
     */
    learn(
      userId: string,
      { _id, patientRelation = "", patientName = "", aiAnalysis }: HealthRecord,
    ): string[] {
      const said = notByBlood.test(patientRelation) ? "" : relationNamed(patientRelation).key;
      const relationship = FAMILY_RELATIONSHIPS.find(({ id }) => id === said)?.id;
      const family = history.of(userId);
      const alike = family.filter((member) => member.relationship === relationship);
      // There is one father, but there can be three brothers.
      const isOnly = relationship === "father" || relationship === "mother";
      const known = isOnly ? alike[0] : alike.find((member) => isSameName(member.name, patientName));
      const conditions = relationship ? inheritedIn(aiAnalysis?.diagnosis ?? [], new Date(clock.now())) : [];
      const fresh = conditions
        .filter(({ id }) => !known?.conditions.some((one) => one.id === id))
        .map((condition) => ({ ...condition, recordId: _id }));

      const next = family.flatMap((member) =>
        member === known
          ? { ...member, conditions: [...member.conditions, ...fresh] }
          : withoutPaper(member, _id),
      );
      if (relationship && fresh.length && !known)
        next.push({
          name: isNamed(patientName) ? patientName : "",
          dateOfBirth: "",
          relationship,
          conditions: fresh,
          id: String(clock.now()),
        });
      if (JSON.stringify(next) !== JSON.stringify(family)) history.save(userId, next);
      return fresh.map((condition) => condition.name);
    },
    /** What only this paper told goes with it. */
    forget: (userId: string, recordId: string) =>
      history.save(
        userId,
        history.of(userId).flatMap((member) => withoutPaper(member, recordId)),
      ),
  };

  // What a person typed speaks by its words, all others by their id.
  facts.toldBy((userId, person) =>
    person === "self"
      ? {
          family: history.of(userId).map((member) => ({
            relationship: member.relationship,
            conditions: illnessesOf(member).map(({ id, name, isCustom }) => ({ id: isCustom ? name : id })),
          })),
        }
      : {},
  );
  return history;
}
