import { rupees } from "@/domain/money";
import type { ProviderBooking } from "@/domain/provider";
import { capitals } from "@/domain/text";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Empty } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";

/** How many stand on the dashboard itself. */
const RECENT = 5;
const GOOD = ["confirmed", "paid"];

interface Props<Booking> {
  bookings: readonly Booking[];
  /** Only the first few, and how far each has come; otherwise all, and whether they are paid. */
  short?: boolean;
  /** What a booking without a name is called. */
  guest: string;
  empty: { title: string; text?: string };
  linesOf: (booking: Booking) => string[];
}

/** What patients have booked with a provider. */
export function BookingList<Booking extends ProviderBooking>({
  bookings,
  short,
  guest,
  empty,
  linesOf,
}: Props<Booking>) {
  if (!bookings.length)
    return (
      <Card>
        <Empty icon="📭" {...empty} />
      </Card>
    );
  return bookings.slice(0, short ? RECENT : undefined).map((booking) => {
    const state = booking[short ? "status" : "payment_status"] ?? "";
    return (
      <Card
        key={booking.id}
        title={booking.customer_name || guest}
        subtitle={linesOf(booking).join("\n")}
        right={
          state ? <Badge text={capitals(state)} tone={GOOD.includes(state) ? "good" : "care"} /> : undefined
        }
      >
        <Text kind="strong">{rupees(booking.amount)}</Text>
      </Card>
    );
  });
}
