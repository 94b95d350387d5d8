/*
 * Lists the booked visits to doctors, or offers to book one when there are none. The caller owns
 * the load; Loaded picks between waiting, failure, emptiness and the list, and each booking
 * becomes a BookingCard.
 */
import { router } from "expo-router";
import type { DoctorBooking } from "@/domain/appointment";
import { dayText } from "@/domain/date";
import type { Load } from "@/services/load";
import { Notice } from "@/widgets/kit/Notice";
import { Loaded } from "@/widgets/kit/States";
import { BookingCard } from "./BookingCard";
import { whenText } from "./texts";

export const DoctorBookings = ({ bookings }: { bookings: Load<DoctorBooking[]> }) => (
  <Loaded
    load={bookings}
    loading="Loading bookings..."
    failed="Your doctor appointments could not be loaded."
    empty={{
      icon: "📅",
      title: "No doctor appointments",
      text: "Book a doctor appointment to see it here",
      action: { title: "Book Doctor", onPress: () => router.push("/main/book-doctor") },
    }}
  >
    {(list) => list.map((booking) => <Appointment key={booking.id} {...booking} />)}
  </Loaded>
);

/**
 * The other times are shown only while the status is "rescheduled" and at least one is given; a
 * missing list counts as empty. A slot whose date gives no text reads "No date yet". Any
 * consultation type but "online" is shown as in person.
 */
const Appointment = ({
  doctorName,
  status,
  consultationFee,
  specialty,
  consultationType,
  date,
  timeSlot,
  suggestedSlots = [],
}: DoctorBooking) => (
  <BookingCard
    title={doctorName}
    status={status}
    price={`₹${consultationFee}`}
    lines={[
      `🩺 ${specialty} • ${consultationType === "online" ? "📹 Online" : "🏥 In-Person"}`,
      whenText(date, timeSlot),
    ]}
  >
    {status === "rescheduled" && suggestedSlots.length ? (
      <Notice
        tone="care"
        title="📅 Suggested alternatives:"
        lines={suggestedSlots.map((slot) => `${dayText(slot.date) ?? "No date yet"} — ${slot.timeSlot}`)}
      />
    ) : null}
  </BookingCard>
);
