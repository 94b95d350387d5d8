/*
 * Shows the receipt for a finished booking, with the points it earned and two ways onward. The
 * details come from the booked record and not from the draft; only the lab name in the points
 * description is taken from the chosen lab, with "Lab" as the fallback.
 */
import { router } from "expo-router";
import { dayText } from "@/domain/date";
import { goHome } from "@/services/navigation";
import { PointsEarned } from "@/widgets/booking/PointsEarned";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Row } from "@/widgets/kit/Row";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";
import type { StepProps } from "./useLabBooking";

export function ConfirmedStep({ booking: { booked, lab } }: StepProps) {
  // The booking has no record until it is confirmed. No hook is called in this component, so the
  // early return is allowed; a hook added later would have to go above it.
  if (!booked) return null;
  // The same totalAmount feeds the price row and the points, and the booking number shown to the
  // person also serves as the points' booking id.
  const { bookingNumber, labName, scheduledDate, scheduledTimeSlot, totalAmount, whatsappConsent } = booked;
  return (
    <Screen>
      <Hero icon="✅" title="Booking Confirmed!" text={`#${bookingNumber}`} />
      <Card>
        <Row kind="body" icon="🏢" title={labName} />
        <Row kind="body" icon="📅" title={`${dayText(scheduledDate)} | ${scheduledTimeSlot}`} />
        <Row kind="body" icon="💵" title={`₹${totalAmount} (Pay on collection)`} />
      </Card>
      <Text tone="dim" center>
        You will receive a confirmation call from the lab shortly.
        {whatsappConsent ? " Your reports will be sent via WhatsApp." : ""}
      </Text>
      <PointsEarned
        amountSpent={totalAmount}
        bookingType="lab"
        bookingId={bookingNumber}
        description={`Earned from lab test booking at ${lab?.name || "Lab"}`}
        note="Use them on your next booking"
      />
      <Button title="View My Bookings" onPress={() => router.push("/main/my-bookings?tab=lab")} />
      <Button kind="outline" title="Go to Home" onPress={goHome} />
    </Screen>
  );
}
