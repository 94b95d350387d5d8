import type { Dependent, NewDependent } from "@/domain/dependent";
import { type Clock, yearsSince } from "../clock";
import { Refusal } from "../http/requests";
import type { Records, Row } from "../store/records";

const most = 50;

/** The family members under each account. Every area means the same person by the same id. */
export function createDependents(records: Records, clock: Clock) {
  const table = records.table<NewDependent>("dependents");
  const shown = ({ id, owner, at, data }: Row<NewDependent>): Dependent => ({
    _id: id,
    userId: owner,
    ...data,
    age: data.age === null ? null : data.age + yearsSince(at, clock.now()),
  });
  const dependents = {
    /** In the order in which they were added. */
    of: (userId: string) => table.of(userId, { oldestFirst: true }).map(shown),
    /** Nothing for an id that belongs to another account. */
    get(userId: string, id: string) {
      const row = table.get(id);
      return row?.owner === userId ? shown(row) : undefined;
    },
    add: (userId: string, person: NewDependent, key?: string) =>
      shown(
        table.once(userId, key, () => {
          if (table.count(userId) < most) return person;
          throw new Refusal(409, `You can keep up to ${most} family members here.`);
        }),
      ),
    /** Somebody of whom only a paper tells. */
    addNamed: (userId: string, fullName: string, relationship: string) =>
      dependents.add(userId, {
        fullName,
        relationship,
        relationshipId: relationship.toLowerCase(),
        age: null,
        gender: "",
        phone: null,
        bloodGroup: "",
        conditions: [],
        allergies: [],
        medications: [],
        sameInsurance: null,
        insuranceProvider: null,
        insurancePolicy: null,
      }),
    /** Who somebody is after all. */
    relate(person: Dependent, relationship: string): Dependent {
      const relation = { relationship, relationshipId: relationship.toLowerCase() };
      table.put(person._id, { ...table.get(person._id)!.data, ...relation });
      return { ...person, ...relation };
    },
    remove: (id: string) => table.remove(id),
  };
  return dependents;
}

export type Dependents = ReturnType<typeof createDependents>;
