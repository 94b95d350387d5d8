/** A medicine as the backend understood it; one that it does not know has only its `name`. */
export interface MedicationProfile {
  name?: string;
  generic_name?: string;
  drug_class?: string;
  common_uses?: string;
}

/** What two of the medicines do to each other. */
export interface DrugInteraction {
  drug_a: string;
  drug_b: string;
  /** The kind in small letters: "double dose". */
  type: string;
  severity: "safe" | "mild" | "moderate" | "severe" | "critical";
  description: string;
  effects?: string;
  recommendation?: string;
  monitoring?: string;
}

export interface DrugInteractionResult {
  /** Absent where nothing was found but a medicine is not known: such a list is never called safe. */
  overall_risk?: "safe" | "low" | "moderate" | "high" | "critical";
  medication_count: number;
  interaction_count: number;
  overall_summary: string;
  consult_doctor: boolean;
  consult_reason?: string;
  medications: MedicationProfile[];
  /** The gravest first. */
  interactions: DrugInteraction[];
  general_advice: string[];
}

/** What stands on a packet and what is known about the medicine. */
export interface MedicineScanResult {
  medicine_name?: string;
  generic_name?: string;
  drug_class?: string;
  purpose?: string;
  how_to_take?: string;
  dosage_form?: string;
  strength?: string;
  common_dosage?: string;
  composition?: string;
  /** Both dates as printed. */
  manufacturing_date?: string;
  expiry_date?: string;
  is_expired?: boolean;
  manufacturer?: string;
  batch_number?: string;
  /** As printed. */
  price?: string;
  warnings?: string[];
  side_effects?: string[];
  food_interactions?: string;
  storage?: string;
  prescription_required?: boolean;
  additional_notes?: string;
}
