import { dayText } from "@/domain/date";
import type { DocumentType, RecordAnalysis } from "@/domain/healthRecord";
import { dayInIndia } from "../../clock";
import type { Person } from "../labReports/judge";
import { isExample, readLabValues } from "../labReports/read";
import { prescribedIn } from "../medicines/prescribed";
import { headOf } from "./head";
import { aboutNotes } from "./notes";
import { aboutLabReport, aboutScan, scanIn } from "./reports";
import { type Sections, sectionsOf } from "./sections";

/** A paper as it was understood. */
export interface ReadPaper {
  documentType: DocumentType;
  /** The day that it is from, YYYY-MM-DD, where it says so. */
  day?: string;
  aiAnalysis: RecordAnalysis;
}

const laboratory =
  /\b(?:laborator(?:y|ies)|patholog\w+|specimen|sample (?:type|collected)|(?:reference|normal|ref\.?|biological ref\w*\.?) (?:range|interval|value)s?)\b/i;

const discharge = /\bdischarge (?:summary|card|sheet)\b|\bdate of discharge\b/i;

/** "Doctor" among them makes the app offer to book the tests that are asked for. */
const CATEGORIES: Partial<Record<DocumentType, string>> = {
  prescription: "doctor's prescription",
  consultation_notes: "doctor's consultation",
  lab_report: "lab report",
  imaging_report: "scan report",
  discharge_summary: "hospital discharge",
};

const nothing = (value: unknown) =>
  !value || (typeof value === "object" && !Object.values(value).some((part) => part !== undefined));

const linesOf = (text: string) => text.split(/\r?\n/).flatMap((line) => line.trim() || []);

const prescribedUnder = ({ complaints, findings, medicines, ...others }: Sections) => [
  ...prescribedIn(medicines, true),
  ...Object.values(others).flatMap((part) => prescribedIn(part)),
];

/** The medicines that a paper asks for, with the times to take them. */
export const prescribedOn = (pages: readonly string[]) =>
  prescribedUnder(sectionsOf(linesOf(pages.join("\n"))));

/**
 * What a paper says, from the text of its pages. `personNamed` tells what is known of whoever it is about: normal
 * values depend on age and sex.
 */
export function readMedicalPaper(
  pages: readonly string[],
  now: number,
  personNamed: (name?: string) => Partial<Person>,
): ReadPaper {
  const text = pages.join("\n");
  const lines = linesOf(text);
  const sections = sectionsOf(lines);
  const medicines = prescribedUnder(sections);
  const head = headOf(lines, dayInIndia(now));
  const notes = { text, sections, head, medicines, today: new Date(now) };
  const values = readLabValues(text).length;

  const kinds: [DocumentType, boolean, () => RecordAnalysis][] = [
    ["discharge_summary", discharge.test(text), () => aboutNotes("Discharge Summary", notes)],
    [
      "lab_report",
      isExample(text) || (values > 1 && (laboratory.test(text) || !medicines.length)),
      () => aboutLabReport(text, personNamed(head.name)),
    ],
    [
      "imaging_report",
      !!scanIn(text) && !medicines.length && sections.impression.length + sections.findings.length > 0,
      () => aboutScan(text, sections),
    ],
    ["prescription", medicines.length > 0, () => aboutNotes("Prescription", notes)],
    ["lab_report", values > 0, () => aboutLabReport(text, personNamed(head.name))],
    [
      "consultation_notes",
      ["diagnosis", "complaints", "advice", "tests"].some((part) => sections[part as "advice"].length),
      () => aboutNotes("Doctor's Notes", notes),
    ],
  ];
  const [documentType, , about] = kinds.find(([, fits]) => fits) ?? [
    "other",
    true,
    () => ({
      documentTypeName: "Other",
      summary: "This paper is kept as it is. We found no results, medicines or diagnoses in it.",
    }),
  ];

  const { name, age, gender, doctor, day } = head;
  const read: RecordAnalysis = {
    documentCategory: CATEGORIES[documentType],
    doctorInfo: doctor,
    patientInfo: { name, age: age === undefined ? undefined : ageText(age), gender },
    ...about(),
  };
  const data = { date: dayText(day), ...read.extractedData };
  const told = Object.entries({ ...read, extractedData: data }).filter(([, value]) => !nothing(value));
  return { documentType, day, aiAnalysis: Object.fromEntries(told) as RecordAnalysis };
}

const ageText = (years: number) =>
  years < 2 ? `${Math.round(years * 12)} months` : `${Math.floor(years)} years`;
