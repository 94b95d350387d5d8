import type { ExtractedValue, RecordAnalysis } from "@/domain/healthRecord";
import { extractRecommendedTests } from "@/domain/recommendedTests";
import { day, dayInIndia, momentOf } from "../../clock";
import { type Person, see } from "../labReports/judge";
import { readLabValues } from "../labReports/read";
import { findTests } from "../labTests/find";
import { isMedicineLine } from "../medicines/entries";
import { daysIn, type PrescribedMedicine, prescribedIn, whenToTake } from "../medicines/prescribed";
import { know } from "../person/know";
import type { TestValue } from "../person/signs";
import { datesIn } from "./dates";
import { diagnosesOn } from "./diagnoses";
import type { Head } from "./head";
import { resultsOf } from "./reports";
import type { Sections } from "./sections";

const VITALS: readonly (readonly [name: string, written: RegExp, unit: string])[] = [
  ["blood_pressure", /\b(?:bp|blood pressure)\b\D{0,15}(\d{2,3}\s?\/\s?\d{2,3})/i, "mmHg"],
  ["pulse", /\b(?:pulse|pr|hr|heart rate)\b\D{0,10}(\d{2,3})\b/i, "per minute"],
  ["oxygen", /\bspo2\b\D{0,10}(\d{2,3})\b/i, "%"],
  ["temperature", /\btemp(?:erature)?\b\D{0,10}(\d{2,3}(?:\.\d)?)\b/i, "°"],
  ["weight", /\b(?:wt|weight)\b\D{0,10}(\d{1,3}(?:\.\d+)?)\s?kgs?\b/i, "kg"],
];

/** Those of whoever leaves a hospital stand behind those of their first day. */
const vitalsIn = (text: string, isStay = false): { [name: string]: ExtractedValue } =>
  Object.fromEntries(
    VITALS.flatMap(([name, written, unit]) => {
      const all = [...text.matchAll(new RegExp(written, "gi"))];
      const [, value] = all.at(isStay ? -1 : 0) ?? [];
      return value ? [[name, `${value} ${unit}`]] : [];
    }),
  );

/** The number of a line, but not that of "34 weeks", and the full stop. */
const aroundName = /^\W*(?:\d+\W*(?!weeks|wks|\d))?(?=[\p{L}\d])|[.\s]+$/giu;

/** "No diabetes", and "DM: no" */
const isDenied =
  /^(?:no|not|nil|without|denies|never)\b|(?:[-–:=(]|\s)\s*(?:no|nil|none|absent|negative|neg|-ve|not (?:present|known|found|detected|seen)|ruled out|excluded|denied)\W*$/i;

const followUp = /\b(?:review|follow[- ]?up|f\/u|r\/v|next visit|revisit|come back)\b[^\n]{3,60}/i;

const numberWords = ["a", "one", "two", "three", "four", "five", "six"];

/** "After 2 weeks"; of "2 to 3 weeks" the first. */
const later = new RegExp(
  `\\b(\\d+|an|${numberWords.join("|")})\\s*(?:(?:-|–|to|or)\\s*\\w+\\s*)?(day|week|wk|month|mth)s?\\b`,
  "i",
);

/** The day on which a doctor wants to see the patient again, where a paper that was `written` then names one. */
export function nextVisitOn(text: string, written: string) {
  const [said = ""] = followUp.exec(text.replace(/ +/g, " ")) ?? [];
  const [date] = datesIn(said);
  if (date) return date;
  // "Review of systems: cough for 3 days"
  if (/\b(?:of systems|since|for \d)/i.test(said)) return undefined;
  const [, number = "", unit = ""] = later.exec(said) ?? [];
  const count = Number(number) || Math.max(1, numberWords.indexOf(number.toLowerCase()));
  const days = daysIn(`${count} ${unit.toLowerCase().replace("wk", "week").replace("mth", "month")}`);
  return days ? dayInIndia(momentOf(written) + days * day) : undefined;
}

/** What a test has shown already is not asked for. */
const isDone = /\b(?:normal|done|seen|wnl|awaited|shows?|reveal\w*|suggest\w*)\b/i;

/** Asked for by names that the app does not know: "Urine for albumin" beside an ECG. */
const othersIn = (lines: readonly string[]) =>
  lines
    .filter(
      (line, at) =>
        !isDone.test(line) && (!at || findTests(line).length || !findTests(lines.join("\n")).length),
    )
    .flatMap((line) => line.split(/[,;+]|\s\d[.)]\s/))
    .map((name) => name.replace(aroundName, ""))
    .filter((name) => /^[a-z][a-z\s/-]{3,40}$/i.test(name) && !findTests(name).length)
    .map((name) => ({ name, urgency: "routine" as const }));

/** "HbA1c after 3 months", "Sugar below 130": what is to be measured, or reached. To a doctor, ANC is care in pregnancy. */
const isNoResult =
  /\banc\b|\b(?:after|in|every|next) (?:\d+|an?|one|two|three|six)\b|\b(?:repeat|target|goal|aim|keep|below|above|less than|if)\b|[<>]/i;

/** What was measured before a doctor wrote this, without what is in the medicines. */
function measuredIn(
  page: string,
  { medicines, advice, followUp, before }: Sections,
  person: Partial<Person>,
) {
  const others = new Set([...medicines, ...advice, ...followUp, ...before]);
  const lines = page.split("\n").filter((line) => {
    const said = line.replace(/ {4,}/g, "   ").trim();
    return (
      !others.has(said) && !isNoResult.test(said) && !isMedicineLine(said) && !prescribedIn([said]).length
    );
  });
  return readLabValues(lines.join("\n"), person);
}

/** How soon to see a doctor, which who wrote this has decided. */
const isDecided = new RegExp(`(?:${Object.values(see).join("|")})\\. ?`, "g");

const count = (number: number, word: string) => `${number} ${word}${number > 1 ? "s" : ""}`;

interface Notes {
  /** With each word where it stood. */
  page: string;
  text: string;
  person: Partial<Person>;
  sections: Sections;
  head: Head;
  medicines: readonly PrescribedMedicine[];
  /** Lines that may ask for others. */
  unread: readonly string[];
  today: Date;
}

/** What a doctor wrote: a prescription, the notes of a visit, or the summary of a stay in hospital. */
export function aboutNotes(
  name: string,
  { page, text, person, sections, head, medicines, unread, today }: Notes,
): RecordAnalysis {
  const isDischarge = name === "Discharge Summary";
  const diagnosis = diagnosesOn(page, !isDischarge);
  // Those of a stay in hospital are over.
  const measured = isDischarge ? [] : measuredIn(page, sections, person);
  const asked = [
    ...(isDischarge ? [] : [...sections.tests, ...sections.medicines]),
    ...sections.advice,
    ...sections.followUp,
  ];
  const known = findTests(asked.filter((line) => !isDone.test(line)).join("\n"));
  const askedFor = [...known, ...(isDischarge ? [] : othersIn(sections.tests))];

  const [next] = followUp.exec(text) ?? [];
  const results = resultsOf(measured);
  const vitals = vitalsIn(text, isDischarge);
  const tests: TestValue[] = results.testResults.map(
    ({ testName: name, referenceRange: reference, ...result }) => ({
      name,
      reference,
      ...result,
    }),
  );
  if (vitals.blood_pressure) tests.push({ name: "Blood pressure", value: `${vitals.blood_pressure}` });
  // All that the person's own pages will say of them.
  const { issues } = know(
    {
      ...head,
      diagnoses: diagnosis.map((name) => ({ name, on: head.day })),
      tests: tests.map((test) => ({ ...test, on: head.day, isSeen: true })),
    },
    today,
  );
  const advice = new Set([
    ...measured.flatMap(({ level, test_name, todo }) => (level === "misread" ? `${test_name}: ${todo}` : [])),
    ...issues.flatMap(({ issue, action, past }) => (action && !past ? `${issue}: ${action}` : [])),
    ...sections.advice
      .filter((line) => line.length > 5 && !prescribedIn([line]).length)
      .map((line) => line.replace(/^[^\p{L}\d]+/u, ""))
      .slice(0, 8),
    ...(next ? [next.trim()] : []),
  ]);
  // The app takes a recommendation that speaks of a test for one that is to be booked.
  const isTest = (line: string) => extractRecommendedTests({ recommendations: [line] }).length > 0;

  // What was not understood stands there in the doctor's own words.
  const undiagnosed = diagnosis.length
    ? []
    : sections.diagnosis.slice(0, 2).map((line) => `Diagnosis: ${line}`);
  const complaints = sections.complaints.filter((line) => !Object.keys(vitalsIn(line)).length).slice(0, 3);
  // A heading alone goes with the line below it.
  const background = sections.background
    .join("\n")
    .replace(/:\s*\n/g, ": ")
    .split("\n")
    .filter((line) => /:\s*\S/.test(line) && !isDenied.test(line))
    .slice(0, 5);
  const { name: doctor, clinic } = head.doctor;
  const parts = [
    medicines.length && `names ${count(medicines.length, "medicine")}`,
    askedFor.length && `asks for ${count(askedFor.length, "test")}`,
  ].filter(Boolean);
  return {
    documentTypeName: name,
    summary: [
      `${name}${doctor ? ` by ${doctor}` : clinic ? ` of ${clinic}` : ""}.`,
      ...(diagnosis.length ? [`Diagnosis: ${diagnosis.slice(0, 3).join("; ")}.`] : []),
      ...(parts.length ? [`It ${parts.join(" and ")}.`] : []),
      ...(unread.length ? [`We could not read: ${unread.join("; ")}. Look at your paper.`] : []),
    ].join(" "),
    diagnosis,
    testResults: results.testResults,
    flaggedValues: results.flaggedValues.map((value) => ({
      ...value,
      interpretation: value.interpretation.replace(isDecided, "").trim(),
    })),
    medications: medicines.map(({ name, dosage, duration, instructions, ...dosing }) => ({
      name,
      dosage,
      frequency: whenToTake(dosing),
      duration,
      instructions,
    })),
    recommendedLabTests: askedFor.map(({ name, urgency }) => ({ testName: name, urgency })),
    keyFindings: [...undiagnosed, ...complaints, ...background, ...[...advice].filter(isTest)],
    recommendations: [...advice].filter((line) => !isTest(line)),
    extractedData: vitals,
  };
}
