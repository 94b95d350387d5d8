import type { AdmissionStatus } from "./hospital";

/** A surgeon as the list of surgeons shows them. Where a figure is absent, the screen has one of its own. */
export interface SurgeonProfile {
  id: string;
  /** With "Dr.". */
  name: string;
  /** The practitioner, as the catalogue of procedures says it: "General Surgeon". */
  specialty: string;
  qualification: string;
  experienceYears: number;
  rating?: number;
  totalReviews?: number;
  /** Percent. */
  successRate?: number;
  surgeriesPerformed?: number;
  /** Rupees; only sorted by, since the first visit is free. */
  consultationFee: number;
  /** Rupees; shown struck through. */
  originalFee?: number;
  /** An address. */
  profileImage?: string;
  isOnline: boolean;
  is_zivanta_verified: boolean;
  hospitalName?: string;
  address?: string;
  latitude?: number;
  longitude?: number;
  skills: string[];
  about?: string;
  /** Rupees for a video visit; 0 where the surgeon gives none. */
  onlineFee?: number;
}

/** A free consultation about a procedure, as the patient asks for it. */
export interface NewElectiveSurgeryBooking {
  /** "guest" without a session. */
  user_id: string;
  doctor_id: string;
  /** The practitioner: "General Surgeon", or "General". */
  surgery_type: string;
  /** The procedure: "Hernia". */
  surgery_name: string;
  patient_name: string;
  /** Without the country code. */
  patient_phone: string;
  /** May be empty. */
  patient_city: string;
  booking_for_self: true;
}

/** The booking as the backend keeps it and tells it to whoever knows its id. */
export interface ElectiveSurgeryBooking
  extends Pick<NewElectiveSurgeryBooking, "surgery_type" | "surgery_name"> {
  id: string;
  doctor_name: string;
  hospital_name: string;
  /** Who answers questions about it. */
  hospital_phone?: string;
  /** When the patient will probably be admitted. Shown as it comes: "8 Jan 2027". */
  preferred_date?: string;
}

/** A step from the consultation to the recovery. */
export interface SurgeryJourneyStep {
  /** Its place, from 1. */
  step: number;
  title: string;
  status: "completed" | "in_progress" | "upcoming";
  /** Shown as it comes. */
  date: string | null;
  description: string;
}

interface JourneyFacts {
  /** The procedure. */
  surgery?: string;
  booked: string;
  admission?: string;
  /** How many steps have begun. */
  begun?: number;
  isOver?: boolean;
}

/** From the consultation to the recovery, as it usually goes. */
export const surgeryJourney = ({ surgery, booked, admission, begun = 1, isOver }: JourneyFacts) =>
  [
    ["Consultation Booked", "Surgery consultation scheduled", booked],
    ["Pre-Surgery Evaluation", "Medical tests and fitness check"],
    ["Hospital Admission", "Admission for surgery", admission],
    ["Surgery", surgery || "Elective Surgery"],
    ["Discharge & Recovery", "Post-surgery recovery plan"],
  ].map(([title, description, date = null], before): SurgeryJourneyStep => {
    // A consultation is booked at once; what comes after it takes its time.
    const isDone = before === 0 || before < begun - 1 || isOver;
    const status = isDone ? "completed" : before < begun ? "in_progress" : "upcoming";
    return { step: before + 1, title: title!, status, date, description: description! };
  });

/** How far the patient's surgeries are, for the screens of the hospital and of the recovery. */
export interface ElectiveSurgeryStatus {
  has_active_admission: boolean;
  /** Only with `has_active_admission`. */
  admitted_surgery?: ElectiveSurgeryBooking & { status: AdmissionStatus };
  needs_recovery_plan: boolean;
  /** Only with `needs_recovery_plan`. */
  pending_recovery?: Pick<ElectiveSurgeryBooking, "surgery_name" | "hospital_name"> & {
    /** Becomes the diagnosis: the title of a specialist is none. */
    surgery_type?: string;
  };
}
