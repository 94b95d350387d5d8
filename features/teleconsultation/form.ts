import type { TeleconsultationBookingRequest } from "@/domain/teleconsultation";

/** For whom a doctor is booked, and when, as it is typed. */
export const EMPTY_FORM = {
  patientName: "",
  patientPhone: "",
  patientAge: "",
  patientGender: "" as TeleconsultationBookingRequest["patientGender"],
  scheduledDate: "",
  scheduledTime: "",
  chiefComplaint: "",
};
export type TeleconsultationBookingForm = typeof EMPTY_FORM;
