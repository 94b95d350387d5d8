import { statusLabel } from "@/domain/caseStatus";
import { type EmergencyCase, isBookedTransport } from "@/domain/emergency";
import type { Tone } from "@/platform/theme";

/** What the parts that both screens share say of an emergency, and of a transport that somebody has booked. */
const emergency = {
  tone: "emergency" as Tone,
  screen: "Emergency Status",
  facts: "Case Information",
  place: "Emergency Location",
  vehicle: { icon: "🚑", name: "Ambulance", unknown: "Emergency Vehicle" },
  share: {
    title: "🆘 *EMERGENCY ALERT!*",
    text: "I've requested emergency help through Yorva Zidezu.",
    place: "📍 *My Location:*",
  },
  cancel: {
    title: "Cancel Emergency",
    question: "Are you sure you want to cancel this emergency request?",
    done: "Your emergency request has been cancelled.",
  },
};

const transport: typeof emergency = {
  tone: "action",
  screen: "Transport Status",
  facts: "Booking Information",
  place: "Pickup Location",
  vehicle: { icon: "🚐", name: "Vehicle", unknown: "Your Vehicle" },
  share: {
    title: "🚐 *Transport booked*",
    text: "I've booked a transport through Yorva Zidezu.",
    place: "📍 *Pickup Location:*",
  },
  cancel: {
    title: "Cancel Booking",
    question: "Are you sure you want to cancel this booking?",
    done: "Your booking has been cancelled.",
  },
};

export type Words = typeof emergency;

export const wordsFor = (record: Pick<EmergencyCase, "type">): Words =>
  isBookedTransport(record) ? transport : emergency;

const transportLabels: Record<string, string> = {
  PENDING: "Booked",
  ASSIGNED: "Vehicle On The Way",
  IN_PROGRESS: "Journey Under Way",
  COMPLETED: "Completed",
};

export const labelOf = (record: EmergencyCase) =>
  (isBookedTransport(record) && transportLabels[record.status]) || statusLabel(record.status);
