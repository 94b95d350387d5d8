import { recordsOf } from "@/domain/records";
import type { Clock } from "../clock";
import { know } from "../knowledge/person/know";
import { type Facts, fromRecords } from "./facts";
import { type HealthRecords, papersOf } from "./healthRecords";
import { patientSummary } from "./summaries";
import { verdictOf } from "./verdict";

/** What follows from all that is known of each person of a family. Every score, risk and alert comes from here. */
export function createHealth(healthRecords: HealthRecords, facts: Facts, clock: Clock) {
  const health = {
    /** The user is "self", a dependent their id; nothing for somebody who is not of the family. */
    of(userId: string, personId: string) {
      const patient = healthRecords.patients(userId).find(({ id }) => id === personId);
      if (!patient) return undefined;
      const ids = papersOf(personId);
      const person = facts.of(userId, ...ids);
      const records = ids.flatMap((id) => healthRecords.about(userId, id));
      const known = know(person, new Date(clock.now()));
      return {
        ...patient,
        person,
        records,
        known,
        verdict: verdictOf(records, known, person),
        /** Nothing where nothing is known. */
        summary: patientSummary(patient.name, records, person, clock.now()),
      };
    },
    own: (userId: string) => health.of(userId, "self")!,
    /** The user first, then all dependents. */
    family: (userId: string) => healthRecords.patients(userId).filter(({ type }) => type !== "unidentified"),
    ofFamily: (userId: string) => health.family(userId).flatMap(({ id }) => health.of(userId, id) ?? []),
    /** People whom papers name and the account does not know, by what those papers say. */
    strangers(userId: string) {
      const records = healthRecords.of(userId);
      const placed = new Set(
        healthRecords.patients(userId).flatMap((patient) => recordsOf(records, patient)),
      );
      const others = records.filter((record) => !placed.has(record));
      return [...new Set(others.map(({ patientName = "" }) => patientName))].map((name) => {
        const papers = others.filter(({ patientName }) => patientName === name);
        return { name, known: know(fromRecords(papers, clock.now()), new Date(clock.now())) };
      });
    },
  };
  return health;
}

export type Health = ReturnType<typeof createHealth>;
export type PersonsHealth = NonNullable<ReturnType<Health["of"]>>;
