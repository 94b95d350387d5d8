import { dayText, timeText } from "@/domain/date";
import type { ConsultationBooking, ProviderBooking, RetreatBooking } from "@/domain/provider";
import type { BookedConsultation, BookedRetreat, WellnessBooking } from "@/domain/wellness";
import { day, dayInIndia, hour, minute, momentOf } from "../clock";
import { type BookingOf, bookingKind } from "./bookings";

/** What the provider learns of the patient. */
type Customer = Pick<ProviderBooking, "customer_name" | "customer_phone">;

type Details<Booked> = Omit<Booked, "id" | "status" | "amount"> & Customer;
type Consultation = Details<BookedConsultation> & { consultantId: string };
type Stay = Details<BookedRetreat> & { retreatId: string };

/** Only whoever offers it calls it off. */
const changeable = { while: ["pending", "confirmed"], cancelled: "cancelled" } as const;

const screen = "/main/my-bookings?tab=wellness";

const begins = ({
  scheduled_date,
  scheduled_time,
}: Pick<Consultation, "scheduled_date" | "scheduled_time">) => momentOf(scheduled_date, scheduled_time);
const ends = (session: Consultation) => begins(session) + session.minutes * minute;

export const consultations = bookingKind({
  name: "wellness_consultation",
  letters: "WEL",
  when: ({ scheduled_date, scheduled_time }) => [scheduled_date, scheduled_time],
  steps: (session: Consultation) => [
    { status: "pending", lasts: 2 * minute },
    { status: "confirmed", until: ends(session) },
    { status: "completed" },
  ],
  notice: ({ consultant, scheduled_date, scheduled_time }) => ({
    title: "Session booked",
    message: `${consultant} expects you on ${dayText(scheduled_date)} at ${timeText(scheduled_time)}.`,
    screen,
  }),
  line: ({ consultant }) => ({ what: consultant }),
  queue: ({ consultantId }) => consultantId,
  tokens: false,
  most: 4,
  changeable,
  once: ({ consultantId, scheduled_date, scheduled_time }) =>
    `${consultantId} ${scheduled_date} ${scheduled_time}`,
});

export const stays = bookingKind({
  name: "retreat",
  letters: "RET",
  when: ({ start_date }) => [start_date, ""],
  steps: ({ end_date }: Stay) => [
    { status: "pending", lasts: 2 * minute },
    { status: "confirmed", until: momentOf(end_date) + day },
    { status: "completed" },
  ],
  notice: ({ retreat, center, start_date }) => ({
    title: "Retreat booked",
    message: `${retreat} begins on ${dayText(start_date)} at ${center}.`,
    screen,
  }),
  line: ({ retreat, center }) => ({ what: `${retreat}, ${center}` }),
  queue: ({ retreatId }) => retreatId,
  tokens: false,
  changeable,
  once: ({ retreatId, customer_phone, guests_count }) => `${retreatId} ${customer_phone} ${guests_count}`,
});

type Consulted = BookingOf<typeof consultations>;
type Stayed = BookingOf<typeof stays>;

/** The earlier session first. */
export const byTime = (a: Consulted, b: Consulted) => begins(a.details) - begins(b.details);

const forProvider = ({ id, status, amount, details }: Consulted | Stayed): ProviderBooking => ({
  id,
  customer_name: details.customer_name,
  customer_phone: details.customer_phone,
  status,
  // People pay on the spot: nothing here takes money.
  payment_status: status === "completed" ? "paid" : "pending",
  amount,
});

/** As the consultant and the centre see them. */
export const consultationOf = (booking: Consulted): ConsultationBooking => {
  const { consultation_mode, scheduled_date, scheduled_time } = booking.details;
  return { ...forProvider(booking), consultation_mode, scheduled_date, scheduled_time };
};
export const stayOf = (booking: Stayed): RetreatBooking => {
  const { guests_count, retreat, start_date } = booking.details;
  return { ...forProvider(booking), guests_count, retreat, start_date };
};

/** As the patient sees them. */
export const ownOf = ({ id, status, amount, details }: Consulted | Stayed): WellnessBooking => {
  const { customer_name, customer_phone, ...booked } = details;
  return { ...booked, id, status, amount };
};

const [opens, closes] = [9 * 60, 20 * 60];

/** The times of the next two weeks at which a consultant, whose sessions take so many minutes, is still free. */
export function freeTimes(now: number, minutes: number, booked: readonly Consulted[]) {
  const apart = Math.ceil(minutes / 30) * 30;
  const times = Array.from({ length: Math.max(1, Math.floor((closes - opens) / apart)) }, (_, i) => {
    const time = opens + i * apart;
    return [time / 60, time % 60].map((part) => String(Math.floor(part)).padStart(2, "0")).join(":");
  });
  return Array.from({ length: 14 }, (_, ahead) => dayInIndia(now + ahead * day))
    .map((date) => ({
      date,
      times: times.filter((scheduled_time) => {
        const start = begins({ scheduled_date: date, scheduled_time });
        const end = start + minutes * minute;
        // Nobody is ready at once.
        return (
          start > now + hour && !booked.some(({ details }) => begins(details) < end && start < ends(details))
        );
      }),
    }))
    .filter(({ times }) => times.length);
}
