export type AdmissionStatus =
  "pending" | "registered" | "admitted" | "in_treatment" | "discharge_pending" | "discharged";

export interface Admission {
  admission_number: string;
  /** Absent for ordinary treatment. */
  case_type?: "emergency" | "elective_surgery";
  status: AdmissionStatus;
  /** Why the patient came. */
  chief_complaint?: string;
  bed_number?: string;
  ward_type?: string;
  /** Date and time, as all times here. Absent where the app makes a stay out of an admitted surgery. */
  admitted_at?: string;
}

export interface AdmissionDoctor {
  /** Without "Dr.", which screens add. */
  name: string;
  /** "primary_doctor", "consulting_doctor", "visiting_consultant", or the hospital's own words. */
  role: string;
  specialization?: string;
  phone?: string;
}

export interface AdmissionMedication {
  name: string;
  dosage: string;
  frequency: string;
  instructions?: string;
}

export interface TreatmentUpdate {
  title: string;
  description?: string;
  time: string;
  /** The same as `time`: one screen reads this name, the other that. */
  performed_at: string;
  performed_by: string;
  is_critical: boolean;
}

/** What is absent or 0 was not measured. */
export interface AdmissionVitals {
  /** "120/80", the same as the two numbers below: one screen reads the text, the other the numbers. */
  bp?: string;
  bp_systolic?: number;
  bp_diastolic?: number;
  /** Beats per minute. */
  pulse?: number;
  /** Degrees Fahrenheit. */
  temperature?: number;
  /** Percent. */
  spo2?: number;
  recorded_at: string;
}

export interface ActiveAdmission {
  has_active_admission: true;
  /** Said above all else: a stay that is an example says so. */
  note?: string;
  admission: Admission;
  hospital: { name: string; address?: string; phone?: string };
  doctors: AdmissionDoctor[];
  medications: AdmissionMedication[];
  /** Newest first. */
  recent_updates: TreatmentUpdate[];
  latest_vitals?: AdmissionVitals | null;
}

/** The patient's stay in a hospital, or that there is none. */
export type HospitalAdmission = ActiveAdmission | { has_active_admission: false };

/** A hospital as the search around a position finds it. */
export interface NearbyHospital {
  /** A public place has a `place_id` instead. */
  id?: string;
  place_id?: string;
  name: string;
  address?: string;
  phone?: string;
  latitude: number;
  longitude: number;
  distance_km?: number;
  /** Registered with the service: has beds, services and specialists to show. */
  is_zivanta_verified: boolean;
  rating?: number;
  user_ratings_total?: number;
  /** Absent where the hours are not known. */
  is_open?: boolean;
  total_beds?: number;
  services_count?: number;
  specialists_count?: number;
  /** The departments of those specialists. */
  specialties?: readonly string[];
}

export interface HospitalService {
  id: string;
  name: string;
  description?: string;
  is_available_24x7: boolean;
  /** Rupees; none where it is absent or 0. */
  price?: number;
  discounted_price?: number;
}

export interface HospitalSpecialist {
  id: string;
  name: string;
  qualification?: string;
  experience_years?: number;
  /** Shown as they come: "Mon", "Wed". */
  available_days?: string[];
  /** Rupees. */
  consultation_fee?: number;
}

/** A hospital that takes appointments. */
export interface HospitalOption {
  _id: string;
  name: string;
  facilities?: string[];
  /** Kilometres. */
  distance?: number;
}

export interface Department {
  id: string;
  name: string;
  /** One emoji. */
  icon: string;
  /** Minutes. */
  waitTime: number;
}

/** Those that every hospital has. */
export const DEPARTMENTS: readonly Department[] = [
  { id: "emergency", name: "Emergency (ER)", icon: "🚨", waitTime: 10 },
  { id: "general", name: "General Medicine", icon: "🩺", waitTime: 30 },
  { id: "cardiology", name: "Cardiology", icon: "❤️", waitTime: 45 },
  { id: "orthopedics", name: "Orthopedics", icon: "🦴", waitTime: 40 },
  { id: "neurology", name: "Neurology", icon: "🧠", waitTime: 50 },
  { id: "pediatrics", name: "Pediatrics", icon: "👶", waitTime: 25 },
];

/** Rupees for a visit. */
export const VISIT_FEES = { opd: 500, emergency: 1000 };

export interface HospitalAppointmentRequest {
  customerId: string;
  customerPhone: string;
  hospitalId: string;
  appointmentType: "opd" | "emergency";
  /** The department's id. */
  department: string;
  reason: string;
  /** "YYYY-MM-DD", or empty. Ignored for an emergency, like the time. */
  preferredDate: string;
  /** "HH:MM", or empty. */
  preferredTime: string;
  isAutoCreated: false;
  /** No points are redeemed here. */
  pointsRedeemed: 0;
  pointsDiscount: 0;
  /** Rupees, as the next. The backend goes by its own fee. */
  originalAmount: number;
  finalAmount: number;
}
