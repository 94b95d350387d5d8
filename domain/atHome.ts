import type { ServiceKey } from "./services";

export type AtHomeServiceType =
  "lab-tests" | "teleconsultation" | "nursing" | "physiotherapy" | "advanced-care" | "therapy";

/** What must be offered at the address of each kind of care. */
export const SERVICE_NEEDED: Record<AtHomeServiceType, ServiceKey> = {
  "lab-tests": "pathology",
  teleconsultation: "telemedicine",
  nursing: "nursing",
  physiotherapy: "pathology",
  "advanced-care": "nursing",
  therapy: "telemedicine",
};

export type AtHomeBookingStatus = "PENDING" | "CONFIRMED" | "IN_PROGRESS" | "COMPLETED" | "CANCELLED";

/** Where nobody comes, this stands in place of the address. */
export const REMOTE = { video: "Video Consultation", online: "Online Session" } as const;

/** What advanced care has in place of a time: somebody calls to find one. */
export const TO_BE_SCHEDULED = "To be scheduled";

/** What is asked for, and later shown among the bookings. */
interface AtHomeCare {
  serviceType: AtHomeServiceType;
  /** The name of the chosen service, for nursing and advanced care. Other kinds of care have their own field for it. */
  careLevel?: string;
  /** The same for physiotherapy and therapy. */
  conditionType?: string;
  /** The same for lab tests. */
  testPackage?: string;
  /** The same for a teleconsultation. */
  consultationType?: string;
  patientName: string;
  /** One of `REMOTE` where nobody comes. */
  address: string;
  /** As typed; the form suggests DD/MM/YYYY. */
  preferredDate: string;
  /** The label of the slot, "Morning (6 AM)", or `TO_BE_SCHEDULED`; after a change also the bare "Morning". */
  preferredTime: string;
  isRecurring: boolean;
  /** The label of how often, in small letters. Says nothing while `isRecurring` is false. */
  recurringFrequency: string | null;
}

export interface AtHomeBookingRequest extends AtHomeCare {
  userId?: string;
  patientPhone: string;
  patientAge: number | null;
  /** Empty when not answered. */
  patientGender: "Male" | "Female" | "Other" | "";
  /** As typed; for advanced care how long it is expected to last, "1-3 Months". */
  recurringEndDate?: string | null;
  /** With the answers that have no field of their own, one on a line. */
  notes: string;
}

export interface AtHomeBooking extends AtHomeCare {
  _id: string;
  /** What people are shown, and what the endpoints name the booking by. */
  bookingId: string;
  status: AtHomeBookingStatus;
}
