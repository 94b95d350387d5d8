import type { PatientHealthSummary } from "./healthRecord";

/** A dependent in the spelling of family health; `id` is the `_id` of the other list. */
export interface DependentSummary {
  id: string;
  name: string;
  /** As people say it: "Wife", "Son". */
  relation?: string;
  age?: number;
  gender?: string;
}

/** How somebody's latest health assessment came out. */
export interface FamilyAssessmentStatus {
  /** "self" or the id of a dependent. */
  memberId: string;
  hasAssessment: boolean;
  healthScore?: number;
  riskLevel?: string;
  /** Date and time. */
  lastAssessmentDate?: string;
}

export interface FamilyHealthAlert {
  id: string;
  alertType: "critical_issue" | "new_risk" | "vaccine_due" | "score_drop" | "missing_data";
  severity: "critical" | "high" | "medium" | "low";
  title: string;
  message?: string;
  /** Whom it is about. */
  patientName: string;
  patientType: "self" | "dependent";
  isRead: boolean;
  createdAt: string;
}

/** How much care somebody needs by the number of grave things that they have, or may get. */
export function riskLevelBy({
  currentIssues,
  futureRisks = [],
}: Pick<PatientHealthSummary, "currentIssues" | "futureRisks">): PatientHealthSummary["riskLevel"] {
  const high = futureRisks.filter(({ probability }) => probability === "High").length;
  const grave = (currentIssues?.critical?.length ?? 0) + high;
  if (grave) return grave > 2 ? "high" : "moderate";
  return currentIssues?.generic?.length ? "low" : "minimal";
}
