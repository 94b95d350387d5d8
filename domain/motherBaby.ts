import type { Medication, WhoseAnswer } from "./medication";

export type JourneyType = "pregnancy" | "baby_tracking" | "pre_pregnancy" | "postpartum";

/** Others may come. */
export type JourneyPhase =
  | "first_trimester"
  | "second_trimester"
  | "third_trimester"
  | "newborn"
  | "infant_0_6"
  | "infant_6_12"
  | "toddler_1_2"
  | "immediate_postpartum"
  | "recovery_phase"
  | (string & {});

/** Whose advice a text follows. */
export type GuidelineSource =
  | "IAP"
  | "FOGSI"
  | "WHO"
  | "ACOG"
  | "AAP"
  | "General"
  | "IAP/FOGSI"
  | "FOGSI/ACOG"
  | "WHO/FOGSI"
  | "IAP/ACOG"
  | "WHO/ACOG";

/** Where a journey stands today. */
interface JourneyState {
  journey_type: JourneyType;
  /** Of a pregnancy only. */
  current_week: number | null;
  /** Of all other journeys; the first one is 0. */
  current_month: number | null;
  /** 0 from the due date on, and where there is none. */
  days_to_due: number;
  baby_name?: string;
  /** Whose journey it is, where somebody lets this person follow along: then nothing in it can be changed. */
  shared_by?: string;
}

export interface MomBabyJourney extends JourneyState {
  /** The `journey_id` of its summary. */
  id: string;
  current_phase: JourneyPhase | null;
  /** YYYY-MM-DD */
  due_date: string | null;
}

export interface JourneySummary extends JourneyState {
  journey_id: string;
  overdue_count: number;
  /** Tasks that are due now: people read "5 due". */
  upcoming_count: number;
}

/** What a week, a month or a phase brings. */
export interface JourneyMilestone {
  title: string;
  description: string;
  guideline_source?: GuidelineSource;
  baby_development?: string;
  /** Goes on after "Size: ". */
  baby_size_comparison?: string;
  mother_changes?: string;
  tips: readonly string[];
  warning_signs: readonly string[];
  nutrition_tips: readonly string[];
}

export type TaskCategory =
  | "test"
  | "consultation"
  | "vaccination"
  | "medication"
  | "lifestyle"
  | "nutrition"
  | "hospital"
  | "education"
  | "milestone";

export type TaskPriority = "critical" | "high" | "medium" | "low";

export interface JourneyTask {
  id: string;
  title: string;
  description?: string;
  category: TaskCategory;
  priority: TaskPriority;
  recommended_week: number | null;
  recommended_month: number | null;
  guideline_source?: GuidelineSource;
  is_completed: boolean;
  /** Never together with `is_overdue`. */
  is_due: boolean;
  is_overdue: boolean;
  /** YYYY-MM-DD */
  completion_date?: string;
  document_uploaded: boolean;
  test_name?: string;
  vaccine_name?: string;
  /** In free words: "Gynaecologist". */
  doctor_specialty?: string;
  medication_name?: string;
}

/** What was not answered is left out, never null. Dates are YYYY-MM-DD. */
export interface JourneyCreateRequest {
  journey_type: JourneyType;
  /** The first day of the last period. */
  lmp_date?: string;
  /** Counts before the last period where both are given. */
  due_date?: string;
  hospital_name?: string;
  obgyn_name?: string;
  baby_dob?: string;
  baby_name?: string;
  baby_gender?: "male" | "female";
  pediatrician_name?: string;
}

export interface TaskCompletionRequest {
  user_id: string;
  journey_id: string;
  /** Whether a report went to the health records first. */
  document_uploaded: boolean;
  document_name?: string;
  notes: "";
}

export interface PrescriptionParseRequest {
  user_id: string;
  journey_id: string;
  /** Without a prefix. */
  document_base64: string;
  document_type: "pdf" | "image";
  document_name: string;
  patient?: WhoseAnswer;
}

/** What a prescription said, and what was made of it. */
export interface PrescriptionParseResult {
  /** The paper among the health records. */
  record_id: string;
  analysis_summary: string;
  medications_created: Pick<Medication, "name" | "dosage" | "frequency" | "time_slots">[];
  medications_count: number;
  /** Their date is shown as it comes: "8 Oct 2026". */
  follow_up_tasks_created: { title: string; scheduled_date: string }[];
  risk_flags: string[];
  recommendations: string[];
}
