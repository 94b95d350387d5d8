import { createCache } from "@/domain/cache";
import type { AnalysedMedication, HealthRecord, TestResult } from "@/domain/healthRecord";
import { ageOf, medicalOf } from "@/domain/profile";
import { normalizeDocType } from "@/domain/records";
import { type Clock, day, dayInIndia } from "../clock";
import type { Person as Measured } from "../knowledge/labReports/judge";
import { findMedicines } from "../knowledge/medicines/find";
import { daysIn } from "../knowledge/medicines/prescribed";
import { know, measuredByHand } from "../knowledge/person/know";
import type { Person } from "../knowledge/person/signs";
import type { Dependents } from "../people/dependents";
import type { People } from "../people/people";
import type { HealthRecords } from "./healthRecords";

/** `person` is "self", the id of a dependent, or "unidentified". */
type Source = (userId: string, person: string) => Person;

/** Of a record: its own day, else that of its arrival. */
export const dayOfRecord = ({ day, uploadDate }: HealthRecord) => day ?? dayInIndia(Date.parse(uploadDate));

interface NewestResult extends TestResult {
  testName: string;
  on: string;
  isSeen: boolean;
}

/** The newest result of each test: a blood count of ten years ago says nothing of today. */
export function newestResults(records: readonly HealthRecord[]): NewestResult[] {
  const newest = new Map<string, NewestResult>();
  for (const record of records) {
    const on = dayOfRecord(record);
    const { testResults = [], extractedData = {} } = record.aiAnalysis ?? {};
    const byHand = measuredByHand(extractedData).map(({ name: testName, value }) => ({ testName, value }));
    const isSeen = normalizeDocType(record.documentType) === "doctor_consultation";
    for (const { testName, ...result } of [...testResults, ...byHand])
      if (testName && on > (newest.get(testName)?.on ?? ""))
        newest.set(testName, { testName, ...result, on, isSeen });
  }
  return [...newest.values()];
}

/** A course of so many days, else half a year: after that, a doctor will have written a new prescription. */
const daysOf = ({ duration }: AnalysedMedication) => daysIn(duration) ?? 180;

interface Course {
  medication: AnalysedMedication;
  record: HealthRecord;
  isOver: boolean;
}

/** The medicines on somebody's papers, each as the newest one names it. */
export function coursesOf(records: readonly HealthRecord[], now: number): Course[] {
  const newest = new Map<string, Course>();
  for (const record of records) {
    const age = (now - Date.parse(dayOfRecord(record))) / day;
    for (const medication of record.aiAnalysis?.medications ?? []) {
      const name = medication.name?.toLowerCase();
      const known = name && newest.get(name);
      if (name && (!known || dayOfRecord(known.record) < dayOfRecord(record)))
        newest.set(name, { medication, record, isOver: age > daysOf(medication) });
    }
  }
  return [...newest.values()];
}

/** A page about a family asks for the same few lists again and again. */
const namesIn = createCache<string[]>(1000);

/** All that judges medicines knows them by these. */
export const genericNames = (names: readonly (string | undefined)[]) => {
  const text = names.join("\n");
  return text ? namesIn(text, () => findMedicines(text).map(({ name }) => name)) : [];
};

/** What papers alone say of a person. */
export const fromRecords = (records: readonly HealthRecord[], now: number): Person => ({
  tests: newestResults(records).map(({ testName: name, referenceRange: reference, ...result }) => ({
    name,
    reference,
    ...result,
  })),
  diagnoses: records.flatMap((record) => {
    const { diagnosis = [], findings = [] } = record.aiAnalysis ?? {};
    return [...findings, ...diagnosis].map((name) => ({ name, on: dayOfRecord(record) }));
  }),
  medicines: genericNames(
    coursesOf(records, now).flatMap(({ isOver, medication }) => (isOver ? [] : medication.name)),
  ),
});

const asDiagnoses = (names: readonly string[]) => names.map((name) => ({ name }));

/** What is known of each person of a family, wherever it was said. All that judges somebody's health begins here. */
export function createFacts(
  people: People,
  dependents: Dependents,
  healthRecords: HealthRecords,
  clock: Clock,
) {
  const sources: Source[] = [
    (userId, person) => fromRecords(healthRecords.about(userId, person), clock.now()),
    (userId, person) => {
      if (person !== "self") {
        const known = dependents.get(userId, person);
        return known
          ? {
              age: known.age,
              gender: known.gender || undefined,
              diagnoses: asDiagnoses(known.conditions),
              medicines: genericNames(known.medications),
            }
          : {};
      }
      const profile = people.profile(userId) ?? {};
      const { height, weight, gender } = profile.basicInfo ?? {};
      const { conditions, medications } = medicalOf(profile);
      return {
        age: ageOf(profile.basicInfo, dayInIndia(clock.now())),
        gender,
        diagnoses: asDiagnoses(conditions),
        medicines: genericNames(medications),
        answers: { height, weight },
      };
    },
  ];

  const facts = {
    /**
     * Each area says itself what it knows of somebody: the user is "self", a dependent their id.
     *
     *     facts.toldBy((userId, person) => ({ medicines: medicines.of(userId, person) }));
     */
    toldBy: (source: Source) => void sources.push(source),

    /** All of it together; of several, as of one whose papers do not all bear a name. */
    of(userId: string, ...persons: string[]): Person {
      const told = persons.flatMap((person) => sources.map((source) => source(userId, person)));
      return {
        age: told.find(({ age }) => age !== null && age !== undefined)?.age,
        gender: told.find(({ gender }) => gender)?.gender,
        diagnoses: told.flatMap(({ diagnoses }) => diagnoses ?? []),
        stages: told.flatMap(({ stages }) => stages ?? []),
        tests: told.flatMap(({ tests }) => tests ?? []),
        medicines: [...new Set(told.flatMap(({ medicines }) => medicines ?? []))],
        family: told.flatMap(({ family }) => family ?? []),
        vaccines: told.flatMap(({ vaccines }) => vaccines ?? []),
        answers: Object.assign({}, ...told.map(({ answers }) => answers)),
        week: told.find(({ week }) => week)?.week,
      };
    },
    /** The same with what follows from it. */
    known: (userId: string, ...persons: string[]) =>
      know(facts.of(userId, ...persons), new Date(clock.now())),
    /** What normal values depend on, of whoever a paper names; one without a name is mostly the user's own. */
    onPaper(userId: string, name?: string): Partial<Measured> {
      const { patientType, dependentId } = healthRecords.patientNamed(userId, name);
      const person = dependentId ?? patientType ?? (name ? undefined : "self");
      if (!person) return {};
      const { age, gender } = facts.of(userId, person);
      const sex = ({ Male: "male", Female: "female" } as const)[gender ?? ""];
      return { age: age ?? undefined, sex, pregnant: facts.known(userId, person).has("pregnant") };
    },
  };
  return facts;
}

export type Facts = ReturnType<typeof createFacts>;
