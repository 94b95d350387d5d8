import type { RiskScore } from "./assessment";

/** The first four are all a doctor's note; the last two before "other" are both pictures of the body. */
export type DocumentType =
  | "doctor_consultation"
  | "prescription"
  | "consultation"
  | "consultation_notes"
  | "lab_report"
  | "discharge_summary"
  | "imaging_report"
  | "imaging"
  | "other";

export type ValueStatus = "normal" | "borderline" | "abnormal" | "critical" | "high" | "low";

/** A value outside its normal range. */
export interface FlaggedValue {
  name?: string;
  /** Read where there is no `name`. */
  testName?: string;
  /** As the paper shows it, with its unit. */
  value?: string | number;
  /** The normal range. */
  reference?: string;
  status?: ValueStatus;
  interpretation?: string;
}

export interface TestResult {
  testName?: string;
  value?: string | number;
  referenceRange?: string;
  status?: ValueStatus;
  interpretation?: string;
}

export interface AnalysedMedication {
  name?: string;
  /** Read where there is no `name`, in this order. */
  medicine_name?: string;
  drug_name?: string;
  dosage?: string;
  frequency?: string;
  duration?: string;
  instructions?: string;
}

export interface DoctorInfo {
  name?: string;
  specialization?: string;
  clinic?: string;
}

/** Whatever else stands on a paper. */
export type ExtractedValue =
  string | number | boolean | null | ExtractedValue[] | { [name: string]: ExtractedValue };

/** A test that a paper asks for. */
type AdvisedTest = string | { name?: string; test?: string };

/** What was read from a paper; what it does not say is missing. */
export interface RecordAnalysis {
  summary?: string;
  /** The summary begins with what the person must not take. */
  warns?: true;
  /** Something on it can be dangerous within hours. */
  isUrgent?: true;
  /** Nothing on it was understood, and it may speak of anything. */
  isUnread?: true;
  /** Free words. With "consultation", "prescription" or "doctor" among them, the tests it asks for are offered. */
  documentCategory?: string;
  documentTypeName?: string;
  keyFindings?: string[];
  diagnosis?: string[];
  /** What a scan or a letter tells of that a doctor has to see soon, in plain words. */
  findings?: string[];
  /** What its patient is allergic to, by name. */
  allergies?: string[];
  recommendations?: string[];
  flaggedValues?: FlaggedValue[];
  testResults?: TestResult[];
  medications?: AnalysedMedication[];
  doctorInfo?: DoctorInfo;
  /** The name on the paper is `name`, else `patient_name`. All entries are shown as they come. */
  patientInfo?: { name?: string; patient_name?: string; [entry: string]: ExtractedValue | undefined };
  extractedData?: { [entry: string]: ExtractedValue };
  recommendedLabTests?: (string | { testName?: string; name?: string; reason?: string; urgency?: string })[];
  investigations?: AdvisedTest[];
  labTests?: AdvisedTest[];
  /** Read where there are no `labTests`. */
  testsAdvised?: AdvisedTest[];
}

/** A medical paper of the user or of somebody in the family. */
export interface HealthRecord {
  _id: string;
  documentName: string;
  documentType: DocumentType;
  /** Date and time. */
  uploadDate: string;
  /** A second spelling of `uploadDate`. */
  createdAt?: string;
  /** The day that the paper itself is from, YYYY-MM-DD, where it says so. */
  day?: string;
  /** Read where the analysis has no `summary`. */
  summary?: string;
  /** Whom it is about. Missing or "Unidentified": nobody yet. */
  patientName?: string;
  patientType?: "self" | "dependent";
  /** As people say it: "Wife", "Father". */
  patientRelation?: string;
  dependentId?: string;
  aiAnalysis?: RecordAnalysis;
  /** The analysis lacks what only the record's own page shows: test results, and what else stands on the paper. */
  isBrief?: true;
  /** In the answer to an upload: it was here already, and was read anew. */
  isAgain?: true;
  /** The next three repeat what the analysis found, for lists and names of files. */
  patient_name?: string;
  patientInfo?: { name?: string };
  documentTypeName?: string;
}

/** A person, or a group, whose records can be shown alone. */
export interface PatientFilter {
  /** "all", "self", "unidentified" or the id of a dependent. */
  id: string;
  type: "all" | "self" | "dependent" | "unidentified";
  name: string;
  /** Of records. */
  count: number;
  /** Of a dependent. */
  relation?: string;
}

export interface RecordListReply {
  /** Newest first; those of earlier years are brief. */
  records: HealthRecord[];
  /** Only their ids: what they say stands in `records`. */
  groupedRecords: Partial<Record<DocumentType, Pick<HealthRecord, "_id">[]>>;
  /** Empty without records; otherwise everybody is in it, also those without a record. */
  patientFilters: PatientFilter[];
  /** Whom but the user something cannot wait for, with what to do: also people who are not in the family list. */
  urgent: { name: string; issues: { issue: string; action: string }[] }[];
}

/** The status with which a paper is refused that can be opened but not read, as handwriting. */
export const UNREADABLE = 415;

/** Files travel as Base64 without a prefix. */
export interface RecordUploadRequest {
  userId: string;
  /** The backend finds the type. */
  documentType: "auto";
  documentName: string;
  fileType: "pdf" | "image";
  /** The PDF, or the first picture. */
  documentData: string;
  isPdf: boolean;
  /** The other pictures, in their order. */
  additionalPages?: string[];
  pageCount: number;
  /** It could not be read, and is to be kept as it is. */
  unread?: true;
}

/** The paper as it was uploaded. */
export interface RecordFileReply {
  /** Base64, bare or as a data URL. */
  file_data: string;
  /** MIME type; a JPEG where it is missing. */
  file_type?: string;
  /** How many pages there are, of which this is one. */
  pages?: number;
}

/** Says whom a record is about. */
export interface PatientAssignmentRequest {
  patientName: string;
  patientType: "self" | "dependent";
  /** Of a dependent who is known already. */
  dependentId: string | null;
  /** "self", or as people say it: "Father". */
  relation: string | null;
}

/** The records of one kind. */
export interface ProblemGroup {
  name: string;
  icon: string;
  /** With the name of whoever it is about, if not the user. */
  records: { date: string; summary: string; keyFindings: string[]; patientName?: string }[];
  /** `about`: whose it is, if not the user's. */
  flaggedValues: (Pick<FlaggedValue, "name" | "value" | "status"> & { about?: string })[];
}

export interface OverallRecordSummary {
  totalRecords: number;
  /** Consultations stand under "doctor_consultation", all pictures of the body under "imaging". */
  problemGroups: Partial<Record<DocumentType, ProblemGroup>>;
  generatedAt: string;
  /** Made on the phone, when the backend could not be reached. */
  isLocal?: boolean;
}

interface HealthIssues {
  critical: string[];
  generic: string[];
}

export interface FutureRisk {
  risk: string;
  probability: "High" | "Medium" | "Low";
  basedOn?: string;
  preventionTips: string[];
}

export interface VaccineRecommendation {
  vaccine: string;
  priority: "High" | "Medium" | "Low";
  reason: string;
  source: string;
}

/** A score from 0 to 100 in words. */
export interface InterpretedScore {
  score: number;
  interpretation: string;
}

/** What is known of one person of the family. */
export interface PatientHealthSummary {
  patientName: string;
  recordCount: number;
  overallHealthScore?: InterpretedScore;
  /** Also high where only one thing cannot wait. */
  riskLevel: RiskScore["riskLevel"];
  pastIssues: HealthIssues;
  currentIssues: HealthIssues;
  futureRisks: FutureRisk[];
  vaccineRecommendations: VaccineRecommendation[];
  /** What would make the summary better. */
  missingData: string[];
  aiInsights?: string;
  lastUpdated: string;
  aiPowered: boolean;
}

/** A test found in an analysis. */
export interface RecommendedTest {
  name: string;
  source: "prescribed" | "recommendation" | "investigation";
  reason?: string;
  urgency?: string;
  /** The whole sentence that recommends it. */
  fullText?: string;
}

/** Puts a notice into the person's inbox later. */
export interface ScheduledNotificationRequest {
  userId: string;
  type: "lab_test_reminder";
  title: string;
  message: string;
  /** ISO 8601 in UTC with milliseconds. */
  scheduledFor: string;
  data: { tests: RecommendedTest[] };
}

export type Level = "high" | "medium" | "low";

/** Shown as it is written, in any letter case; these have colours. */
type ShownStatus = "active" | "monitoring" | "resolved" | "due" | "overdue" | "completed" | (string & {});

/** A person's medical history. All dates but `lastUpdated` are shown as they are written. */
export interface AIHealthDashboard {
  lastUpdated: string;
  /** 0 to 100. */
  /** Missing until somebody has looked at a value that may be grave. */
  healthScore?: number;
  healthScoreLabel: string;
  /** What papers ask about such values. */
  questions?: string[];
  /** Per cent. */
  dataCompleteness: number;
  overallSummary: string;
  conditions: { name: string; status: ShownStatus; severity: string; since?: string }[];
  /** `action` says what to do about it. */
  riskFactors: { factor: string; action: string; level: Level }[];
  recommendations: string[];
  preventiveCare: { item: string; dueDate?: string; status: ShownStatus }[];
  medications: {
    active: { name: string; dosage?: string; frequency?: string; purpose?: string; startDate?: string }[];
    past: { name: string; reason?: string }[];
  };
  /** In the order in which it is shown. */
  timeline: {
    date: string;
    event: string;
    /** Other words are shown too. */
    type: "consultation" | "lab" | "emergency" | "medication" | "diagnosis" | (string & {});
    importance: Level;
  }[];
  labResults: {
    flagged: {
      test: string;
      status: ValueStatus;
      value: string;
      normalRange?: string;
      concern?: string;
      date?: string;
    }[];
    normal: { test: string; value: string; date?: string }[];
  };
}
