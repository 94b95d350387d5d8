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
