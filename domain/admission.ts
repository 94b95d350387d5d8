/** A patient's current stay in a hospital. Everything below `has_active_admission` may be missing. */
export interface HospitalAdmission {
  has_active_admission?: boolean;
  admission?: {
    /** "emergency" for an emergency admission. */
    case_type?: string;
    chief_complaint?: string;
    bed_number?: string;
    ward_type?: string;
  };
  hospital?: { name?: string };
  doctors?: { name?: string }[];
  medications?: unknown[];
  recent_updates?: unknown[];
}
