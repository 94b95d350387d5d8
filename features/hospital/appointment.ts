/*
 * Supplies the fixed wording and choices for booking a hospital visit, and turns a hospital into
 * an option to pick from. Apart from that one conversion it is plain data, in the order in which
 * it is listed.
 */
import type { HospitalAppointmentRequest, HospitalOption } from "@/domain/hospital";

/**
 * Derived from the request, so an id in `TYPES` that the request does not accept fails to compile.
 */
export type VisitType = HospitalAppointmentRequest["appointmentType"];

export const STEPS = [
  { stage: "Type", title: "What type of appointment?", subtitle: "Choose based on your urgency" },
  { stage: "Hospital", title: "Select Hospital", subtitle: "Choose your preferred hospital" },
  { stage: "Department", title: "Select Department", subtitle: "What kind of care do you need?" },
  { stage: "Details", title: "Appointment Details", subtitle: "Tell us about your visit" },
] as const;

export const TYPES: { id: VisitType; icon: string; label: string; note: string }[] = [
  {
    id: "opd",
    icon: "🩺",
    label: "OPD Visit",
    note: "Regular check-up, consultations, follow-ups\nNon-urgent • Scheduled",
  },
  {
    id: "emergency",
    icon: "🚨",
    label: "Emergency Admission",
    note: "Urgent care, immediate attention needed\nUrgent • Priority Queue",
  },
];

/** Stand in where no hospital takes appointments. */
export const SAMPLES: HospitalOption[] = [
  { _id: "1", name: "City Hospital", facilities: ["Emergency", "ICU", "OPD", "Cardiology"] },
  { _id: "2", name: "Central Hospital", facilities: ["Emergency", "ICU", "Neurology", "Orthopedics"] },
  { _id: "3", name: "Children's Hospital", facilities: ["Emergency", "ICU", "Pediatrics", "Surgery"] },
  { _id: "4", name: "Heart Hospital", facilities: ["Emergency", "Cardiology", "Oncology"] },
];

/**
 * Notes at most three facilities, with the distance on its own line. Emergency, ICU, OPD and
 * Cardiology at 2.34 give "Emergency • ICU • OPD" and "📍 2.3 km away". A missing or zero distance
 * is dropped, and without facilities too the note is an empty string.
 */
export const choiceOf = ({ _id, name, facilities = [], distance }: HospitalOption) => ({
  id: _id,
  icon: "🏥",
  label: name,
  note: [facilities.slice(0, 3).join(" • "), distance ? `📍 ${distance.toFixed(1)} km away` : ""]
    .filter(Boolean)
    .join("\n"),
});
