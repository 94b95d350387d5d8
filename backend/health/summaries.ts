/*
 * Builds two views of one person: a short summary for a family and a full medical history. Both
 * take the same path: know() turns the Person into findings as of `now`, verdictOf weighs these
 * with the records into a score and its words, and needsOf, risksOf and checksOf fill the lists.
 * The history also joins courses from papers with the medicine list, and the newest results with
 * their concerns. What a paper says reaches know() only through the Person, so the caller has to
 * put it there first, as fromRecords does. Nothing is stored, and the records passed in keep their
 * order.
 */
import { dayText } from "@/domain/date";
import { riskLevelBy } from "@/domain/familyHealth";
import type { AIHealthDashboard, HealthRecord, Level, PatientHealthSummary } from "@/domain/healthRecord";
import { counted } from "@/domain/number";
import { isRecent, normalizeDocType, type RecordKind } from "@/domain/records";
import { capital } from "@/domain/text";
import { whenToTake } from "../knowledge/medicines/prescribed";
import { needsOf, pressingOf } from "../knowledge/person/assess";
import { checksOf, vaccineNeedsOf } from "../knowledge/person/checks";
import { HAVE_TESTED_AGAIN, type Known, know } from "../knowledge/person/know";
import { risksOf } from "../knowledge/person/risks";
import type { Person } from "../knowledge/person/signs";
import { vaccinesDue } from "../knowledge/vaccinesDue";
import { coursesOf, dayOfRecord, newestResults } from "./facts";
import { type Medicine, plainName } from "./medicines";
import { verdictOf } from "./verdict";

/** What would make the picture clearer. */
export function missingIn({ age, answers = {}, tests, family }: Person) {
  // An age of 0 is known, while a height or weight of 0 counts as missing. dietQuality stands for
  // the whole questionnaire, as it does in verdictOf. medicalHistory takes 20 per cent off for
  // each entry, so the number of entries and that step have to change together.
  const wanted = {
    "Age or date of birth": age === undefined || age === null,
    "Height and weight": !answers.height || !answers.weight,
    "A lab report": !tests?.length,
    "Illnesses in the family": !family?.length && !answers.familyConditions?.length,
    "The health questionnaire": !answers.dietQuality,
  };
  return Object.entries(wanted).flatMap(([text, isMissing]) => (isMissing ? text : []));
}

/**
 * Needs without an action are dropped before the callers cut the list, so they use up none of the
 * three or five places.
 */
const actionsOf = (needs: readonly { issue: string; action?: string }[]) =>
  needs.flatMap(({ issue, action }) => (action ? `${issue}: ${action}` : []));

const named = (issues: readonly { issue: string; critical: boolean }[]) => {
  const part = (critical: boolean) => issues.flatMap((one) => (one.critical === critical ? one.issue : []));
  return { critical: part(true), generic: part(false) };
};

/** One thing that cannot wait is as grave as many that can. */
function riskLevelOf(known: Known, level: PatientHealthSummary["riskLevel"]) {
  // Only the first need is looked at, which relies on pressingOf putting the most urgent first.
  const [first] = pressingOf(known);
  if (first?.when === "now") return "critical";
  if (first?.when === "today") return "high";
  // A pressing need that can wait longer than today gives moderate, but does not lower a level of
  // high.
  return first && level !== "high" ? "moderate" : level;
}

/** What is known of one person of a family; nothing where that is nothing at all. */
export function patientSummary(
  patientName: string,
  records: readonly HealthRecord[],
  person: Person,
  now: number,
): PatientHealthSummary | undefined {
  const { tests, diagnoses, answers, week } = person;
  // Any one of these is enough. Age, gender, family illnesses or vaccines alone are not: they say
  // who somebody is, and not how they are.
  if (!records.length && !tests?.length && !diagnoses?.length && !answers?.dietQuality && !week)
    return undefined;
  const today = new Date(now);
  const known = know(person, today);
  const needs = needsOf(known);
  const { score, interpretation } = verdictOf(records, known, person);
  const currentIssues = named(needs);
  // `soon` is taken off so that it does not go out with the summary.
  const futureRisks = risksOf(known).map(({ soon: _, ...risk }) => risk);
  const due = checksOf(known).filter(({ status }) => status !== "completed");
  const { age, gender } = person;
  // A score is undefined or at least 1, so the plain test for it loses none. Without a score its
  // words are left out too.
  return {
    patientName,
    recordCount: records.length,
    overallHealthScore: score ? { score, interpretation } : undefined,
    riskLevel: riskLevelOf(known, riskLevelBy({ currentIssues, futureRisks })),
    pastIssues: named(known.issues.filter(({ past }) => past)),
    currentIssues,
    futureRisks,
    // What is due depends on the age before all else.
    vaccineRecommendations:
      typeof age === "number"
        ? vaccinesDue({ age, gender, ...vaccineNeedsOf(known) }, person.vaccines ?? [], today)
        : [],
    missingData: missingIn(person),
    aiInsights: [
      ...actionsOf(needs).slice(0, 3),
      ...(due.length
        ? [
            `Due now: ${due
              .slice(0, 3)
              .map(({ item }) => item)
              .join(", ")}.`,
          ]
        : []),
    ].join("\n\n"),
    lastUpdated: today.toISOString(),
    aiPowered: false,
  };
}

const events: Record<RecordKind, string> = {
  doctor_consultation: "consultation",
  lab_report: "lab",
  imaging: "scan",
  discharge_summary: "hospital",
  other: "paper",
};

/**
 * One critical value makes a paper high, and a flagged value of whatever other status makes it
 * medium. A paper without an analysis is low.
 */
const importanceOf = ({ aiAnalysis }: HealthRecord): Level => {
  const statuses = (aiAnalysis?.flaggedValues ?? []).map(({ status }) => status);
  return statuses.includes("critical") ? "high" : statuses.length ? "medium" : "low";
};

/**
 * Findings come before diagnoses, and two of them fit: one finding and two diagnoses lose the
 * last. Empty parts are filtered out, so no separator is left over, as in "Report · Anaemia".
 */
const eventOf = ({ documentName, aiAnalysis = {} }: HealthRecord) => {
  const { documentTypeName = documentName, doctorInfo, findings = [], diagnosis = [] } = aiAnalysis;
  const by = doctorInfo?.name ?? doctorInfo?.clinic;
  const said = [...findings, ...diagnosis].slice(0, 2).join("; ");
  return [documentTypeName, by, said].filter(Boolean).join(" · ");
};

/** A person's medical history, from all that their papers say; nothing without papers. */
export function medicalHistory(
  records: readonly HealthRecord[],
  person: Person,
  medicines: readonly (Pick<Medicine, "name"> & Partial<Medicine>)[],
  now: number,
): AIHealthDashboard | undefined {
  if (!records.length) return undefined;
  const known = know(person, new Date(now));
  const { score, label, interpretation, open } = verdictOf(records, known, person);
  // A paper without any analysis still counts as read here; only one marked isUnread does not.
  const read = records.filter(({ aiAnalysis }) => !aiAnalysis?.isUnread).length;
  const missing = missingIn(person);
  // "Ecosprin 75" of a paper is the Ecosprin of 75 mg in the list.
  const namesOf = ({ name = "", dosage = "" }: { name?: string; dosage?: string }) =>
    [dosage, ""].map((amount) => plainName({ name, dosage: amount }));
  // Each medicine gives two names, one with its dose and one without, since papers and the list
  // may write the dose in different places.
  const listed = medicines.flatMap(namesOf);
  // One shared name is enough to drop a course, even one that is over: the list already tells of
  // that medicine. Courses are compared with the list only, and not with each other.
  const courses = coursesOf(records, now).filter(
    ({ medication }) => !namesOf(medication).some((name) => listed.includes(name)),
  );
  // A result without a status has to go here, as the test for "not normal" below would otherwise
  // flag it.
  const results = newestResults(records).filter(({ status }) => status);
  // The key holds name and value, as in "Potassium 6.8 mmol/L", so the words for an old value are
  // not put beside a newer, different one. If two papers have the same pair, the later one in
  // `records` decides.
  const concerns = new Map(
    records.flatMap(({ aiAnalysis }) =>
      (aiAnalysis?.flaggedValues ?? []).map(({ name, value, interpretation }) => [
        `${name} ${value}`,
        interpretation,
      ]),
    ),
  );
  // A critical result that is no longer recent gets no place at the top, in keeping with its
  // concern, which then only asks for a new test.
  const cannotWait = ({ status, on }: (typeof results)[number]) =>
    status === "critical" && isRecent({ uploadDate: on }, now);
  const dayOf = (record: HealthRecord) => dayText(dayOfRecord(record))!;
  // Comparing as text gives the order in time because the days are written year first. The copy is
  // needed, as sort would reorder the caller's array.
  const newestFirst = [...records].sort((a, b) => dayOfRecord(b).localeCompare(dayOfRecord(a)));
  // Two missing entries give a completeness of 60. Open questions have a field of their own, so
  // they are cut from the interpretation; this works because verdictOf joins them with the same
  // single space. Sorting the flagged results moves recent critical ones up and leaves the others
  // in the order of newestResults.
  return {
    lastUpdated: new Date(now).toISOString(),
    healthScore: score,
    healthScoreLabel: label,
    questions: open,
    dataCompleteness: 100 - 20 * missing.length,
    overallSummary: [
      read ? `We read ${counted(read, "paper")}.` : "",
      interpretation.replace(open.join(" "), "").trim(),
      missing.length ? `Still missing: ${missing.join(", ").toLowerCase()}.` : "",
    ]
      .filter(Boolean)
      .join(" "),
    conditions: known.issues.map(({ issue, critical, past }) => ({
      name: issue,
      status: past ? "Resolved" : "Active",
      severity: critical ? "Serious" : "Moderate",
    })),
    riskFactors: risksOf(known).map(({ risk, probability, preventionTips }) => ({
      factor: risk,
      action: preventionTips[0] ?? "",
      level: probability.toLowerCase() as Level,
    })),
    recommendations: actionsOf(needsOf(known)).slice(0, 5),
    preventiveCare: checksOf(known).map(({ item, status, next }) => ({
      item,
      status: capital(status),
      dueDate: next && dayText(next.toISOString()),
    })),
    medications: {
      active: [
        ...medicines.map((medicine) => ({
          name: medicine.name,
          dosage: medicine.dosage,
          frequency: whenToTake(medicine),
          purpose: medicine.condition,
        })),
        ...courses
          .filter(({ isOver }) => !isOver)
          .map(({ medication: { name = "", dosage, frequency }, record }) => ({
            name,
            dosage,
            frequency,
            startDate: dayOf(record),
          })),
      ],
      past: courses
        .filter(({ isOver }) => isOver)
        .map(({ medication: { name = "" }, record }) => ({ name, reason: `On a paper of ${dayOf(record)}` })),
    },
    timeline: newestFirst.slice(0, 100).map((record) => ({
      date: dayOf(record),
      event: eventOf(record),
      type: events[normalizeDocType(record.documentType)],
      importance: importanceOf(record),
    })),
    labResults: {
      flagged: results
        .filter(({ status }) => status !== "normal")
        .toSorted((one, other) => Number(cannotWait(other)) - Number(cannotWait(one)))
        .map(({ testName, status, value = "", referenceRange, on }) => ({
          test: testName,
          status: status!,
          value: String(value),
          normalRange: referenceRange,
          // "Go to a hospital now" was meant for then.
          concern: isRecent({ uploadDate: on }, now)
            ? concerns.get(`${testName} ${value}`)
            : HAVE_TESTED_AGAIN,
          date: dayText(on),
        })),
      normal: results
        .filter(({ status }) => status === "normal")
        .map(({ testName, value = "", on }) => ({ test: testName, value: String(value), date: dayText(on) })),
    },
  };
}
