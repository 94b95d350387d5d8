export interface RecoveryMilestone {
  /** The day of the recovery on which it is due. */
  day: number;
  title: string;
  description: string;
}

/** Texts are empty where nothing is known, as in all records here. */
export interface RecoveryMedication {
  name: string;
  dosage: string;
  frequency: string;
  duration: string;
  instructions: string;
  time_slots: readonly string[];
}

export interface RecoveryDiet {
  hydration: string;
  meal_plan: string;
  recommended: readonly string[];
  /** Foods to avoid. */
  restrictions: readonly string[];
}

export interface RecoveryExercise {
  name: string;
  description: string;
  difficulty: "easy" | "medium" | "hard";
  /** The day of the recovery from which it may be done; 0 for all days. */
  start_day: number;
  frequency: string;
  duration: string;
}

export interface WoundCare {
  instructions: string;
  /** How often the dressing is changed. */
  change_frequency: string;
  warning_signs: readonly string[];
}

export interface RecoveryPlan {
  id: string;
  plan_name: string;
  condition: string;
  hospital_name?: string | null;
  /** The day of the recovery that the patient has reached, from 1. */
  current_day: number;
  expected_recovery_days: number;
  /** Percent. */
  overall_progress: number;
  checkin_count: number;
  checked_in_today: boolean;
  ai_analysis: string;
  /** Also what the daily check-in asks for. */
  warning_signs: readonly string[];
  /** What the patient must not do yet. */
  restrictions: readonly string[];
  milestones: RecoveryMilestone[];
  medications: RecoveryMedication[];
  diet_plan: RecoveryDiet;
  exercises: RecoveryExercise[];
  wound_care?: WoundCare;
}

/** What the patient tells of the discharge. */
export interface RecoveryRequest {
  user_id: string;
  condition: string;
  hospital_name: string | null;
  diagnosis: string | null;
  /** The patient types names alone: the other texts are empty. */
  medications: Pick<RecoveryMedication, "name" | "dosage" | "frequency" | "duration">[];
  follow_up_instructions: string | null;
}

/** Levels and ratings go from 0 to 10. */
export interface RecoveryCheckIn {
  plan_id: string;
  user_id: string;
  pain_level: number;
  sleep_quality: number;
  energy_level: number;
  /** Percent. */
  medication_adherence: 100 | 75 | 50 | 25 | 0;
  mobility_level: number;
  exercise_done: boolean;
  water_glasses: 2 | 4 | 6 | 8 | 10 | 12;
  appetite_level: number;
  mood_rating: number;
  notes: string;
  /** Some of the plan's, word for word. */
  warning_signs_present: readonly string[];
  /** Nobody is asked for this and what follows, so advice never goes by it. */
  sleep_hours: 7;
  exercise_minutes: 0;
  walking_minutes: 0;
  wound_status: "healing_well";
  diet_followed: true;
  anxiety_level: 2;
}

export interface CheckInFeedback {
  ai_feedback: string;
  ai_recommendations: string[];
  /** The patient should speak to the doctor. */
  needs_attention: boolean;
}
