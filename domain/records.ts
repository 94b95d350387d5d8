import type {
  DocumentType,
  ExtractedValue,
  FlaggedValue,
  HealthRecord,
  OverallRecordSummary,
  PatientFilter,
  RecordAnalysis,
} from "./healthRecord";
import { counted } from "./number";

interface DocumentTypeInfo {
  id: DocumentType;
  name: string;
  icon: string;
  /** Behind the icon. */
  tint: string;
}

const note = { name: "Doctor Consultation & Prescription", icon: "👨‍⚕️", tint: "#E8F5E9" };
const scan = { name: "Imaging/Scan", icon: "🔬", tint: "#FCE4EC" };

export const DOCUMENT_TYPES: readonly DocumentTypeInfo[] = [
  { id: "doctor_consultation", ...note },
  { id: "prescription", ...note },
  { id: "consultation", ...note },
  { id: "consultation_notes", ...note },
  { id: "lab_report", name: "Lab Report", icon: "🧪", tint: "#E3F2FD" },
  { id: "discharge_summary", name: "Discharge Summary", icon: "🏥", tint: "#FFF3E0" },
  { id: "imaging_report", ...scan },
  { id: "imaging", ...scan },
  { id: "other", name: "Other", icon: "📄", tint: "#F5F5F5" },
];

/** A type that nobody knows is "Other". */
export const getDocTypeInfo = (type?: string) =>
  DOCUMENT_TYPES.find(({ id }) => id === type) ?? DOCUMENT_TYPES.at(-1)!;

export type RecordKind = "doctor_consultation" | "lab_report" | "imaging" | "discharge_summary" | "other";

/** The kinds that records are sorted by; discharge summaries have none of their own. */
export const RECORD_KINDS = [
  { id: "doctor_consultation", name: "Consultations", icon: "👨‍⚕️" },
  { id: "lab_report", name: "Lab Reports", icon: "🧪" },
  { id: "imaging", name: "Imaging/Scans", icon: "🔬" },
  { id: "other", name: "Other", icon: "📄" },
] as const;

/** Several types are one kind: all that a doctor wrote, and all pictures of the body. */
export function normalizeDocType(type?: string): RecordKind {
  if (type === "lab_report" || type === "discharge_summary") return type;
  const { name } = getDocTypeInfo(type);
  return name === note.name ? "doctor_consultation" : name === scan.name ? "imaging" : "other";
}

/** Who somebody is to the account's holder. */
export const RELATIONS = [
  { key: "self", label: "Self (Me)", icon: "👤" },
  { key: "spouse", label: "Spouse", icon: "💑" },
  { key: "father", label: "Father", icon: "👨" },
  { key: "mother", label: "Mother", icon: "👩" },
  { key: "son", label: "Son", icon: "👦" },
  { key: "daughter", label: "Daughter", icon: "👧" },
  { key: "brother", label: "Brother", icon: "🧑" },
  { key: "sister", label: "Sister", icon: "👱‍♀️" },
  { key: "other", label: "Other", icon: "👥" },
] as const;

/** How people say it, in the order in which it is looked for: a grandmother is a mother too. */
const SAID: readonly (readonly [words: RegExp, key: (typeof RELATIONS)[number]["key"]])[] = [
  [/spouse|wife|husband/, "spouse"],
  [/mother|mom/, "mother"],
  [/father|dad/, "father"],
  [/son/, "son"],
  [/daughter/, "daughter"],
  [/brother/, "brother"],
  [/sister/, "sister"],
];

/** The row of the table that a word for a relative belongs to; "other" where none does. */
export function relationNamed(relation = "") {
  const said = relation.toLowerCase().trim();
  const key = RELATIONS.find((row) => row.key === said)?.key ?? SAID.find(([words]) => words.test(said))?.[1];
  return RELATIONS.find((row) => row.key === key) ?? RELATIONS.at(-1)!;
}

export const getRelationIcon = (relation?: string, type?: string) =>
  type === "self" ? RELATIONS[0].icon : relationNamed(relation).icon;

/** What was read from a paper, as text. */
export function formatValue(value: ExtractedValue | undefined): string {
  if (value === null || value === undefined) return "N/A";
  if (typeof value === "boolean") return value ? "Yes" : "No";
  if (Array.isArray(value)) return value.map(formatValue).join(", ");
  if (typeof value === "object")
    return Object.entries(value)
      .map(([name, part]) => `${name}: ${formatValue(part)}`)
      .join(", ");
  return String(value);
}

const isSame = (one?: string, other?: string) => !!one && one.toLowerCase() === other?.toLowerCase();

/** The records of one person or group. */
export function recordsOf<Person extends Pick<HealthRecord, "patientName" | "patientType" | "dependentId">>(
  records: readonly Person[],
  filter?: Pick<PatientFilter, "id" | "type" | "name">,
): readonly Person[] {
  const tests: Partial<Record<string, (record: Person) => boolean>> = {
    // A father and his son can have one name: it counts only where nobody has said whose the record is.
    self: ({ patientType, patientName }) =>
      patientType ? patientType === "self" : isSame(patientName, filter?.name),
    dependent: ({ patientType, dependentId, patientName }) =>
      dependentId === filter?.id || (patientType !== "self" && isSame(patientName, filter?.name)),
    unidentified: ({ patientName }) => !patientName || patientName === "Unidentified",
  };
  const test = tests[filter?.type ?? "all"];
  return test ? records.filter(test) : records;
}

const recentMs = 90 * 24 * 60 * 60 * 1000;

/** Whether what a paper asks for can still be waiting: after some months it is done, or needs a new test first. */
export const isRecent = ({ day, uploadDate }: Pick<HealthRecord, "day" | "uploadDate">, now = Date.now()) =>
  now - Date.parse(day ?? uploadDate) < recentMs;

/** Whether an advice asks about a value that may be grave, and could not be read surely. */
export const isOpenQuestion = (advice: string) =>
  /If so: (?:Go to a hospital now|See a doctor today)/.test(advice);

/** Whether a warning cannot wait for a doctor's hours. "Any bleeding: go to a hospital now" is for later. */
export const isEmergency = (warning: string) => /(?:^|[:.] )Go to a hospital now/.test(warning);

/** Whether there is something in a summary that must be read before anything else is asked. */
export const mustBeRead = ({ summary = "", warns }: RecordAnalysis) =>
  warns || /Look at your paper|Your paper says|^Page \d+ is about|\bsee a doctor\b/im.test(summary);

/** What papers ask so. Until somebody has looked at such a value on the paper, there is no score. */
export const openQuestionsIn = (records: readonly HealthRecord[], now = Date.now()) =>
  records.flatMap((record) =>
    isRecent(record, now) ? (record.aiAnalysis?.recommendations?.filter(isOpenQuestion) ?? []) : [],
  );

/** Said beside any score: papers that nobody has understood, as those in handwriting, may say anything. */
export function unreadIn(records: readonly HealthRecord[], now = Date.now()) {
  const unread = records.filter((record) => record.aiAnalysis?.isUnread && isRecent(record, now)).length;
  return unread ? `${counted(unread, "paper")} not understood: ask a doctor about it.` : "";
}

/** Asked for below the values of one paper; among what the papers of a family ask for, it would say nothing. */
export const COMPARE_VALUES =
  "Compare this list with your paper. A value that is missing here was not checked.";

/** How soon a paper asks for a doctor: advice begins with it, and what is said of a value holds it. */
export const SOON = [
  "Go to a hospital now",
  "See a doctor today",
  "See a doctor this week",
  "See a doctor",
] as const;

/** What is said of a value, where its paper is old: when to see a doctor was meant for then. */
export const withoutHaste = (text: string) =>
  text.replace(/(?<!: )(?:Go to a hospital now|See a doctor [^.]*)\. ?/, "").trim();

/** The less, the sooner somebody has to act. */
export const urgencyOf = ({ status, interpretation = "" }: FlaggedValue) => {
  const at = SOON.findIndex((words) => interpretation.includes(words));
  return (status === "critical" ? 0 : SOON.length) + (at < 0 ? SOON.length : at);
};

/** Pages have room for the first few values of many papers: of one that was photographed again, each stands there once. */
export const mostUrgentFirst = <Value extends FlaggedValue & { about?: string }>(values: readonly Value[]) =>
  [...values]
    .sort((a, b) => urgencyOf(a) - urgencyOf(b))
    .filter(
      ({ name, value, about }, at, all) =>
        !value ||
        all.findIndex((one) => one.name === name && one.value === value && one.about === about) === at,
    );

/** Whose a record is, where that is not the user. */
export const nameOfOther = ({ patientType, patientName }: HealthRecord) =>
  patientType === "self" ? undefined : patientName;

export const recordSummaryOf = ({ aiAnalysis, summary }: HealthRecord) => aiAnalysis?.summary || summary;

/** The records by their kind, in the order in which each kind comes first. */
export function overallSummary(records: readonly HealthRecord[], now: number): OverallRecordSummary {
  const problemGroups: OverallRecordSummary["problemGroups"] = {};
  for (const record of records) {
    const id = normalizeDocType(record.documentType);
    const { name, icon } = RECORD_KINDS.find((kind) => kind.id === id) ?? RECORD_KINDS.at(-1)!;
    problemGroups[id] ??= { name, icon, records: [], flaggedValues: [] };
    problemGroups[id].records.push({
      date: record.uploadDate || record.createdAt || "",
      patientName: nameOfOther(record),
      summary: recordSummaryOf(record) || "No summary available",
      keyFindings: record.aiAnalysis?.keyFindings ?? [],
    });
    const about = nameOfOther(record);
    for (const value of record.aiAnalysis?.flaggedValues ?? [])
      problemGroups[id].flaggedValues.push({ ...value, about });
  }
  for (const group of Object.values(problemGroups))
    group.flaggedValues = mostUrgentFirst(group.flaggedValues);
  return { totalRecords: records.length, problemGroups, generatedAt: new Date(now).toISOString() };
}
