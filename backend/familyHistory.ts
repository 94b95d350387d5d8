import { FAMILY_RELATIONSHIPS, type FamilyHistoryMember } from "@/domain/familyHistory";
import { relationNamed } from "@/domain/records";
import type { Clock } from "./clock";
import type { Facts } from "./facts";
import { illnessesOf, inheritedIn } from "./knowledge/person/inherited";
import { isNamed, isSameName } from "./names";
import type { Records } from "./records";

/** A mother-in-law's illnesses are not inherited, and a grandmother is no mother. */
const notByBlood = /grand|in-?law|step|god|foster/i;

/** The relatives by blood of each person, and what they have or had: one list, which is always written whole. */
export function createFamilyHistory(records: Records, facts: Facts, clock: Clock) {
  const table = records.table<{ familyMembers: FamilyHistoryMember[] }>("family_history");
  const history = {
    of: (userId: string): FamilyHistoryMember[] => table.byKey(userId)?.data.familyMembers ?? [],
    save: (userId: string, familyMembers: FamilyHistoryMember[]) =>
      table.replace(userId, { familyMembers }, { key: userId }),
    /** Adds what the paper of a parent, brother or sister says; gives the names of the conditions that were new. */
    learn(userId: string, relation: string, name: string, diagnoses: readonly string[]): string[] {
      const said = notByBlood.test(relation) ? "" : relationNamed(relation).key;
      const relationship = FAMILY_RELATIONSHIPS.find(({ id }) => id === said)?.id;
      const conditions = inheritedIn(diagnoses, new Date(clock.now()));
      if (!relationship || !conditions.length) return [];
      const family = history.of(userId);
      const alike = family.filter((member) => member.relationship === relationship);
      // There is one father, but there can be three brothers.
      const isOnly = relationship === "father" || relationship === "mother";
      const known = isOnly ? alike[0] : alike.find((member) => isSameName(member.name, name));
      const fresh = conditions.filter(({ id }) => !known?.conditions.some((one) => one.id === id));
      if (!fresh.length) return [];
      const member = known ?? {
        name: isNamed(name) ? name : "",
        dateOfBirth: "",
        relationship,
        conditions: [],
        id: String(clock.now()),
      };
      const learned = { ...member, conditions: [...member.conditions, ...fresh] };
      history.save(
        userId,
        known ? family.map((one) => (one === known ? learned : one)) : [...family, learned],
      );
      return fresh.map((condition) => condition.name);
    },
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

export type FamilyHistory = ReturnType<typeof createFamilyHistory>;
