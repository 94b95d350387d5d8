/*
 * Lists booked sessions with experts and booked retreats together. The two kinds of booking have
 * different fields, so headOf turns either into a title and lines; status and amount are read the
 * same way for both.
 */
import { router } from "expo-router";
import { dayText, timeText } from "@/domain/date";
import { rupees } from "@/domain/money";
import { counted } from "@/domain/number";
import { CONSULTATION_MODES } from "@/domain/provider";
import type { WellnessBooking } from "@/domain/wellness";
import type { Load } from "@/services/load";
import { Loaded } from "@/widgets/kit/States";
import { BookingCard } from "./BookingCard";
import { whenText } from "./texts";

/** Sessions with experts, and retreats. */
export const WellnessBookings = ({ bookings }: { bookings: Load<WellnessBooking[]> }) => (
  <Loaded
    load={bookings}
    loading="Loading bookings..."
    failed="Your wellness bookings could not be loaded."
    empty={{
      icon: "🧘",
      title: "No wellness bookings",
      text: "Book an expert or a retreat to see it here",
      action: { title: "Find an Expert", onPress: () => router.push("/main/mental-wellness/consultants") },
    }}
  >
    {(list) =>
      list.map((booking) => (
        <BookingCard
          key={booking.id}
          {...headOf(booking)}
          status={booking.status}
          price={rupees(booking.amount)}
        />
      ))
    }
  </Loaded>
);

const headOf = (booking: WellnessBooking) => {
  // Only a session with an expert has this field, and TypeScript narrows the type by it: below the
  // block the booking can only be a retreat.
  if ("consultant" in booking) {
    const { consultant, consultation_mode, scheduled_date, scheduled_time, minutes } = booking;
    // The booking holds just the id of the mode; its icon and label come from the shared list.
    const mode = CONSULTATION_MODES.find(({ id }) => id === consultation_mode);
    return {
      title: consultant,
      lines: [
        `${mode?.icon} ${mode?.label} • ${minutes} minutes`,
        whenText(scheduled_date, timeText(scheduled_time)),
      ],
    };
  }
  // An empty centre or city is left out together with its comma: with no centre and the city
  // "Goa", the line reads "Goa" and not ", Goa".
  const { retreat, center, city, start_date, end_date, guests_count } = booking;
  return {
    title: retreat,
    lines: [
      `🏛️ ${[center, city].filter(Boolean).join(", ")}`,
      `📅 ${dayText(start_date)} - ${dayText(end_date)}`,
      `👤 ${counted(guests_count, "guest")}`,
    ],
  };
};
