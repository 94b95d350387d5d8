import { createHash } from "node:crypto";
import type { AssessmentAnswers } from "@/domain/assessment";
import { createCache } from "@/domain/cache";
import type { RecordAnalysis } from "@/domain/healthRecord";
import { capital } from "@/domain/text";
import type { LabReading, Person as Patient } from "../labReports/judge";
import { readLabValues } from "../labReports/read";
import type { Soon } from "../labReports/values";
import { findMedicines } from "../medicines/find";
import { isOne } from "../medicines/groups";
import { datesIn } from "../papers/dates";
import { partsOf } from "../papers/diagnoses";
import { isFormer, isHealed } from "../papers/over";
import {
  healthyWeight,
  type Person,
  type Sign,
  type SignId,
  signList,
  type TestValue,
  type Told,
} from "./signs";

function buildOf(age: number, { height, weight }: Partial<AssessmentAnswers>) {
  const index = height && weight ? weight / (height / 100) ** 2 : 0;
  const figure = age < 6 ? weight : index;
  // Below 8 and above 100 height or weight was mistyped.
  if (!figure || (age >= 6 && (index < 8 || index > 100))) return undefined;
  const [, least, most] = healthyWeight.find(([from]) => age >= from)!;
  if (figure < least) return age < 18 || figure < 16 ? -2 : -1;
  if (figure < most) return 0;
  return figure < most + 5 ? 1 : 2;
}

export interface Issue {
  issue: string;
  /** What to do. Serious illnesses and test results have it. */
  action?: string;
  /** How soon to act. */
  when: Soon;
  critical: boolean;
  past: boolean;
  /** Began or was measured lately, and is to be acted on now. */
  fresh: boolean;
  /** When it was measured. */
  on?: string;
}

const daysSince = (date: string | undefined, today: Date) =>
  date ? (today.getTime() - Date.parse(date)) / 86_400_000 : 0;

/** What a doctor only thinks possible. */
export const unsure =
  /\b(suspected|suspicious|suggest(?:s|ive)|possibl[ey]|probabl[ey]|likely|query|rule out|r\/o|(?:can|may|could) (?:mean|be))\b|\?/i;

function diagnosesOf({ diagnoses = [], stages = [], answers }: Person, age: number, today: Date) {
  const ticked = (answers?.existingConditions ?? []).map((name) => ({ name, on: undefined }));
  const found = [...diagnoses, ...stages, ...ticked].flatMap(({ name, on }) =>
    // "Diabetes without complications" is diabetes.
    partsOf(name.replace(/\bwith(?:out| no)\b[^,;\n]*/gi, ""))
      .map(capital)
      // A baby's jaundice is another illness than an adult's.
      .map((text) =>
        age < 1 ? text.replace(/^(?=.*(jaundice|bilirubin))(?!.*newborn)/i, "Newborn: ") : text,
      )
      .flatMap((text) => illnessesIn(text, daysSince(on, today), today)),
  );
  // A birth ends the pregnancy that was recorded before it.
  const birth = Math.min(...found.filter(({ id }) => id === "birth").map(({ daysAgo }) => daysAgo));
  return found.filter(({ id, daysAgo }) => id !== "pregnant" || daysAgo < birth);
}

/** "LSCS done 2022" on a paper of today was another birth. */
function sinceYearIn(text: string, today: Date) {
  const year = datesIn(text)[0]?.slice(0, 4) ?? /\b20\d\d\b/.exec(text)?.[0];
  return daysSince(year && `${year}-12-31`, today);
}

function illnessesIn(text: string, since: number, today: Date): (Issue & { id?: SignId; daysAgo: number })[] {
  const known = signList.filter(([, { words }]) => words?.test(text));
  const rows: [SignId?, Sign?][] = known.length ? known : [[undefined, { days: 365 }]];
  // What is only suspected is named as the record names it, and counts for no risk.
  const sure = !unsure.test(text);
  return rows.map(([id, { name = text, words = /.+/, todo, days, when } = {}]) => {
    const isBirth = id === "birth" || id === "newMother";
    const daysAgo = isBirth ? Math.max(since, sinceYearIn(text, today)) : since;
    // "Elective LSCS 04/01/2027" on a paper of December is still to come.
    const [day] = isBirth ? datesIn(text) : [];
    const isToCome = !!day && daysSince(day, today) < Math.floor(since);
    const [named = ""] = words.exec(text) ?? [];
    const end = text.indexOf(named) + named.length;
    const before = text.slice(0, end).replace(/\S+$/, "");
    // Of what nobody here knows, the name can end anywhere.
    const after = text.slice(id ? end : 0);
    const past = isHealed(before, after) || (!!days && (daysAgo > days || isFormer(before, after)));
    const fresh = !!todo && !!days && !past;
    return {
      id: sure && !isToCome ? id : undefined,
      daysAgo,
      issue: sure ? name : text,
      action: past ? undefined : todo,
      when: fresh ? (when ?? "this week") : "at your next visit",
      critical: !!todo,
      past,
      fresh,
    };
  });
}

type Reading = Pick<LabReading, "test_name" | "soon"> & Record<"id" | "status" | "level" | "todo", string>;

/** By the upper and the lower number; in pregnancy and after a birth less is dangerous. */
function readPressure(value: string, age: number, isMother: boolean, mayBeMother: boolean): Reading {
  const [upper = 0, lower = 0] = (value.match(/\d+/g) ?? []).map(Number);
  const reaches = (most: number, least: number) => upper >= most || lower >= least;
  const common = { id: "pressure", test_name: "Blood pressure" };
  // Small children have less.
  if (upper && upper <= Math.min(80, 65 + 2 * age))
    return {
      ...common,
      status: "low",
      level: "critical",
      soon: upper <= 70 && age >= 12 ? "now" : "today",
      todo: "First lie down with the legs up and measure again. Cold, sweaty, confused or fainting: call 112.",
    };
  const critical = isMother ? reaches(140, 90) : reaches(180, 120);
  return {
    ...common,
    status: "high",
    level: critical ? "critical" : reaches(140, 90) ? "abnormal" : "normal",
    soon: isMother && reaches(160, 110) ? "now" : critical ? "today" : "within 2 weeks",
    todo: isMother
      ? "In pregnancy and after a birth this can become dangerous within hours. A severe headache, blurred sight, pain under the ribs or a fit: call 112."
      : `First rest for 5 minutes and measure again. ${mayBeMother ? "If you are pregnant or gave birth lately, go today. " : ""}Chest pain, weakness or blurred sight: call 112.`,
  };
}

/** Blood pressure and oxygen, as a paper's `extractedData` has them. */
export const measuredByHand = ({
  blood_pressure: pressure,
  oxygen,
}: NonNullable<RecordAnalysis["extractedData"]>): TestValue[] => [
  ...(pressure ? [{ name: "Blood pressure", value: `${pressure}` }] : []),
  ...(oxygen ? [{ name: "Oxygen", value: `${oxygen}` }] : []),
];

/** Blood pressure and oxygen, which no laboratory measures. */
function readVital(
  { name, value }: TestValue,
  { age = 40, sex }: Patient,
  isMother: boolean,
): Reading | undefined {
  const number = Number.parseInt(String(value), 10);
  if (/blood pressure|systolic|\bbp\b/i.test(name))
    return readPressure(String(value), age, isMother, sex !== "male" && age >= 12 && age < 60);
  if (/spo2|oxygen/i.test(name))
    return {
      id: "oxygen",
      test_name: "Oxygen",
      status: "low",
      level: number < 92 ? "critical" : number < 94 ? "abnormal" : "normal",
      soon: number < 90 ? "now" : number < 92 ? "today" : "this week",
      todo: "First sit upright and measure again with a warm finger. If it stays below 92 or breathing is hard, call 112.",
    };
  return undefined;
}

/** For a test that nobody can read any more, what was stored about it. */
const readStored = ({ name, status = "normal" }: TestValue): Reading => ({
  id: name,
  test_name: name,
  status: "out of range",
  level: status,
  soon: status === "critical" ? "today" : "at your next visit",
  todo: "",
});

export const HAVE_TESTED_AGAIN = "Measured some months ago. Have it tested again.";

/** Results outside their range; of each test only the newest counts. */
function findingsOf(tests: readonly TestValue[], patient: Patient, isMother: boolean, today: Date) {
  const newest = new Map<string, Issue & { lab: string; level: string }>();
  const oldestFirst = [...tests].sort((a, b) => (a.on ?? "9").localeCompare(b.on ?? "9"));
  for (const test of oldestFirst) {
    const { name, value = "", reference = "" } = test;
    const daysAgo = daysSince(test.on, today);
    if (daysAgo > (/dengue|malaria|troponin/i.test(name) ? 30 : 730)) continue;
    const [lab] = readLabValues(`${name} ${value} ${reference}`, patient);
    const own =
      readVital(test, patient, isMother) ?? (lab && lab.level !== "misread" ? lab : readStored(test));
    // Its report may have known more: of a pregnancy, say. Nothing is calmer here than there.
    const read =
      test.status === "critical" && own.soon !== "now"
        ? { ...readStored(test), ...own, soon: "today" as const, level: "critical" }
        : own;
    const { id, test_name, status, level, todo } = read;
    const isPressing = read.soon === "now" || read.soon === "today";
    // A doctor has written it down, and thought of what can wait.
    const soon = test.isSeen && read.soon && !isPressing ? "at your next visit" : read.soon;
    // Whoever had a bad value months ago has been treated since, or needs a new test first.
    const old = daysAgo > 90;
    // A pressure can be measured again at home.
    const unless = test.isSeen && isPressing && id !== "pressure" ? ", unless your doctor knows of it" : "";
    const see = `${soon === "now" ? "Go to a hospital now" : `Show it to a doctor ${soon}`}${unless}.`;
    newest.set(id, {
      lab: `${id} ${status}`,
      level,
      issue: `${test_name}: ${/\d/.test(`${value}`) ? status.replace("borderline_", "slightly ") : "positive"}`,
      action: old ? HAVE_TESTED_AGAIN : `${see} ${todo}`.trim(),
      when: (!old && soon) || "at your next visit",
      critical: !old && (level === "critical" || isPressing),
      past: false,
      fresh: !old && level !== "borderline",
      on: test.on,
    });
  }
  // Either alone can be measured again first; both together cannot wait.
  const vitals = ["pressure", "oxygen"].flatMap((id) => newest.get(id) ?? []);
  if (vitals.length > 1 && vitals.every(({ when }) => when === "today"))
    for (const one of vitals) {
      one.when = "now";
      one.action = one.action?.replace("Show it to a doctor today", "Go to a hospital now");
    }
  return [...newest.values()].filter(({ level }) => level !== "normal");
}

/** Of whom a page about a family asks again and again. */
const kept = createCache<Known>(200);

/** All that is known of a person, read once until it changes. The functions beside this draw their conclusions from it. */
export const know = (person: Person, today = new Date()): Known => {
  const all = JSON.stringify([today.toISOString().slice(0, 10), person]);
  return kept(createHash("sha1").update(all).digest("base64"), () => read(person, today));
};

function read(person: Person, today: Date) {
  const { answers = {}, diagnoses = [], family = [], medicines = [], tests = [] } = person;
  const age = Math.max(0, person.age ?? answers.age ?? 40);
  const gender = person.gender ?? answers.gender;
  const illnesses = diagnosesOf(person, age, today);
  const present = illnesses.filter(({ past }) => !past);
  const pregnant = present.some(({ id }) => id === "pregnant");
  const sex = gender === "Male" ? "male" : gender === "Female" ? "female" : undefined;
  const findings = findingsOf(
    tests,
    { age, sex, pregnant },
    pregnant || present.some(({ id }) => id === "newMother"),
    today,
  );
  const inherited = family
    .filter(({ relationship }) => !relationship.includes("grand"))
    .flatMap(({ conditions }) => [...new Set(conditions.map(({ id }) => id))]);
  const repeated = inherited.filter((id, at) => inherited.indexOf(id) < at);
  const relatives = [...inherited, ...(answers.familyConditions ?? [])];
  // The questions about habits do not suit small children.
  const { dietQuality, recentSymptoms } = answers;
  const told: Told = {
    ...(age < 6 ? { dietQuality, recentSymptoms } : answers),
    age,
    medicineCount: new Set(medicines).size,
    build: pregnant ? undefined : buildOf(age, answers),
  };

  const found = new Map<SignId, string>();
  for (const [id, sign] of signList) {
    const illness = present.find((one) => one.id === id);
    const shows =
      illness ||
      medicines.some((name) => sign.medicines?.test(name)) ||
      findings.some(({ lab }) => sign.labs?.test(lab)) ||
      relatives.some((name) => sign.family?.test(name)) ||
      repeated.some((name) => sign.runsInFamily?.test(name)) ||
      sign.told?.(told);
    if (shows) found.set(id, sign.name ?? illness?.issue ?? id);
  }

  const rank = ({ critical, past }: Issue) => (past ? 2 : 0) + (critical ? 0 : 1);
  const stages: readonly (SignId | undefined)[] = ["pregnant", "birth", "newMother", "breastfeeding"];
  const issues: Issue[] = [...findings, ...illnesses.filter(({ id }) => !stages.includes(id))];
  return {
    age,
    gender,
    serious: issues.some(({ critical, past }) => critical && !past),
    /** With the words for it. */
    signs: found,
    /** Whether one of these signs is there. */
    has: (...any: readonly SignId[]) => any.some((id) => found.has(id)),
    /** Most urgent first, each once. */
    issues: issues
      .sort((a, b) => rank(a) - rank(b))
      .filter(({ issue }, at, all) => all.findIndex((other) => other.issue === issue) === at),
    /** Takes something that is no course of some days, whatever it is for. */
    isTreated: medicines
      .flatMap(findMedicines)
      .some((medicine) => !isOne(medicine, ["shortCourse", "vitamin", "binds"])),
    /** Results outside their range. */
    findings: findings as readonly Issue[],
    papers: [...tests, ...diagnoses],
    today,
  };
}

export type Known = ReturnType<typeof read>;

/** For whom a risk or a check is: of the right age, with one of `needs`, with none of `unless`. */
export interface Whom {
  ages?: readonly [from: number, below: number];
  gender?: "Female";
  needs?: readonly SignId[];
  unless?: readonly SignId[];
}

export const suits = ({ age, gender, has }: Known, { ages = [0, 121], needs, unless = [], ...whom }: Whom) =>
  age >= ages[0] &&
  age < ages[1] &&
  (!whom.gender || whom.gender === gender) &&
  (!needs || has(...needs)) &&
  !has(...unless);
