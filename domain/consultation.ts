/** A visit to a doctor that took place. What nobody has noted is an empty text, or an empty list. */
export interface PatientConsultation {
  _id: string;
  /** YYYY-MM-DD, as the other date. */
  date: string;
  doctorName: string;
  facilityName: string;
  diagnosis: string;
  symptoms: string[];
  comorbidities?: string[];
  treatment: string;
  medications: string[];
  /** The doctor's. */
  notes: string;
  aiSummary?: string;
  followUpDate?: string;
}

/** What is kept of a consultation: the patient's own record of it, or the doctor's notes. */
export interface ConsultationEHR {
  ehr_id: string;
  ehr_type: "patient" | "doctor";
  /** A doctor's notes are given out only once this is true. */
  shared_with_patient: boolean;
  /** As the patient typed it, mostly YYYY-MM-DD. */
  consultation_date: string;
  doctor_name?: string;
  ai_summary?: { summary: string };
  transcription?: string;
  audio_stored?: boolean;
}

export interface EHRCreateRequest {
  /** Made by the app for each try: "CONS-", the time in milliseconds, "-" and six letters or digits. */
  consultation_id: string;
  patient_id: string;
  /** "Not specified" where none was typed. */
  doctor_name: string;
  consultation_date: string;
  /** The whole recording in base64, without a word about its format. */
  audio_data: string | null;
  notes: string;
}

/** Asks a doctor to share the notes of one visit. */
export interface NewEHRShareRequest {
  patient_id: string;
  consultation_date: string;
  doctor_name?: string;
  message?: string;
}

export interface EHRShareRequest {
  request_id: string;
  status: "pending" | "approved" | "declined";
  consultation_date: string;
  doctor_name?: string;
  /** ISO 8601. */
  created_at: string;
}
