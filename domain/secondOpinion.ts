/** What is thought of one medicine. */
export interface PrescriptionReview {
  medication: string;
  prescribed_for: string;
  /** Usual for the diagnosis. */
  is_standard: boolean;
  guideline_alignment?: string;
  notes?: string;
  considerations?: string;
  common_alternatives: string[];
}

type Verdict = "standard_practice" | "worth_discussing" | "flagged_for_review";

export interface SecondOpinionAnalysis {
  /** Absent where too little is known to judge. */
  verdict?: Verdict;
  verdict_explanation: string;
  /** How sure it is, in a word: "high". */
  confidence: string;
  diagnosis_review?: { condition: string; prevalence?: string; typical_approach?: string };
  prescription_review: PrescriptionReview[];
  overall_assessment?: {
    guideline_alignment: string;
    strengths: string[];
    considerations: string[];
    red_flags: string[];
  };
  questions_for_doctor: string[];
  lifestyle_recommendations: string[];
  follow_up_guidance?: string;
  /** Stands in place of the app's own. */
  medical_disclaimer?: string;
}

export interface SecondOpinionRequest {
  user_id: string;
  diagnosis: string;
  /** As typed, so often with the dose: "Metformin 500mg twice daily". */
  medications: string[];
  doctor_instructions?: string;
  symptoms?: string;
  additional_notes?: string;
}

export interface SecondOpinionRecord {
  id: string;
  verdict?: Verdict;
  /** ISO 8601. */
  created_at?: string;
  diagnosis: string;
  medications: string[];
}

/** A case to try it with. */
export const SAMPLE_CASE = {
  diagnosis: "Type 2 Diabetes with mild hypertension",
  medications: ["Metformin 500mg twice daily", "Amlodipine 5mg once daily", "Atorvastatin 10mg at bedtime"],
  symptoms: "Increased thirst, frequent urination, occasional headaches, fatigue",
  instructions: "Reduce sugar intake, walk 30 mins daily, follow up in 3 months with HbA1c test",
} as const;

/** Nobody's own, however it was found again. */
export const isSampleCase = (one: { diagnosis: string; medications: readonly string[] }) =>
  one.diagnosis === SAMPLE_CASE.diagnosis && one.medications.join() === SAMPLE_CASE.medications.join();
