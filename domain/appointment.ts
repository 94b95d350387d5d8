/** A visit to a doctor, as asked for. Money is what the patient saw: the backend goes by the doctor's own fee. */
export interface DoctorAppointmentRequest {
  patientId: string;
  /** As in the profile where it is missing. */
  patientName?: string;
  patientPhone?: string;
  doctorId: string;
  doctorName: string;
  specialty: string;
  appointmentType: "in-person";
  /** YYYY-MM-DD */
  date: string;
  /** HH:MM, 24 hours. */
  time: string;
  reason: string;
  notes: string;
  status: "pending";
  /** Rupees, as the next two. */
  consultationFee: number;
  amountPaid: number;
  discountApplied: number;
  pointsRedeemed: number;
  hospitalName?: string;
}

/** An appointment in the patient's list: the request's `appointmentType` and `time` have other names here. */
export interface DoctorBooking {
  id: string;
  doctorName: string;
  specialty: string;
  /** Any other word is shown as it comes. */
  status: "pending" | "confirmed" | "rescheduled" | "completed" | "cancelled";
  /** Rupees. */
  consultationFee: number;
  /** In person where it is missing. */
  consultationType?: "in-person" | "online";
  /** YYYY-MM-DD or a full ISO 8601 time, in the suggestions too. */
  date: string;
  timeSlot: string;
  /** What a "rescheduled" booking can be moved to. */
  suggestedSlots?: { date: string; timeSlot: string }[];
}
