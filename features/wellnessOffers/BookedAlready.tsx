import { router } from "expo-router";
import { dayText, timeText } from "@/domain/date";
import { counted } from "@/domain/number";
import type { WellnessBooking } from "@/domain/wellness";
import { color } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";

const textOf = (booking: WellnessBooking) =>
  "consultant" in booking
    ? `${dayText(booking.scheduled_date)}, ${timeText(booking.scheduled_time)}`
    : counted(booking.guests_count, "guest");

/** Who never heard that a booking has worked would book again, or believe that others took the last places. */
export const BookedAlready = ({ own }: { own: readonly WellnessBooking[] }) =>
  own.length ? (
    <Card
      icon="✅"
      tint={color.goodTint}
      title="You have booked already"
      subtitle={own.slice(0, 3).map(textOf).join("\n")}
      onPress={() => router.push("/main/my-bookings?tab=wellness")}
    />
  ) : null;
