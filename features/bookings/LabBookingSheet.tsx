/*
 * Shows one lab booking in full: number, status, lab, patient, time and prices. When there is a
 * report to read, the footer offers to open it or to add it to the person's records. The sheet
 * keeps no copy of the booking: a change goes out through onChange and comes back in as a new
 * booking prop.
 */
import { StyleSheet, View } from "react-native";
import type { LabBooking } from "@/domain/lab";
import { call } from "@/platform/request";
import { space } from "@/platform/theme";
import { useWork } from "@/services/work";
import { BookingStatus } from "@/widgets/booking/BookingStatus";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { PriceSummary } from "@/widgets/kit/PriceSummary";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { openReport, reportOf, whenText } from "./texts";

interface Props {
  booking: LabBooking;
  /**
   * Gets the whole booking as the backend returned it after the change, not only the field that
   * changed.
   */
  onChange: (booking: LabBooking) => void;
  onClose: () => void;
}

/** All that is known of one booking at a laboratory. */
export function LabBookingSheet({ booking, onChange, onClose }: Props) {
  const { busy, send } = useWork();
  // Undefined until the booking is completed and has an address for its report; the whole footer
  // hangs on it.
  const report = reportOf(booking);
  // A fee or discount of 0, or a missing one, gets no line in the prices. With a fee of 50 and a
  // discount of 0 there is one extra line, "₹50". The total is the booking's own amount and is not
  // added up here, so the lines do not change it.
  const { id: bookingId, homeCollectionFee, pointsDiscount, isInRecords } = booking;

  // Once the changed booking is back with isInRecords set, the button reads "✓ In My Records" and
  // can no longer be pressed. While the request runs, busy marks it.
  const addToRecords = () =>
    send(async () => {
      const changed = await call("POST /api/labs/booking/:bookingId/add-to-records", { bookingId });
      onChange(changed.booking);
    }, "The report could not be added to your records. Please try again.");

  return (
    <Sheet
      title="Booking Details"
      onClose={onClose}
      footer={
        report ? (
          <>
            <Button title="⬇️ Download Report" onPress={() => openReport(report)} />
            <Button
              kind="plain"
              title={isInRecords ? "✓ In My Records" : "Add to My Records"}
              onPress={addToRecords}
              busy={busy}
              disabled={isInRecords}
            />
          </>
        ) : null
      }
    >
      <View style={styles.head}>
        <Text kind="large">#{booking.bookingNumber}</Text>
        <BookingStatus sign status={booking.status} />
      </View>
      <Card title="Lab Information">
        <Text>🏢 {booking.labName}</Text>
      </Card>
      <Card title="Patient Information">
        <Text>👤 {booking.patientName}</Text>
        <Text>{booking.collectionType === "home_collection" ? "🏠 Home Collection" : "📍 Lab Visit"}</Text>
      </Card>
      <Card title="Schedule">
        <Text>{whenText(booking.scheduledDate, booking.scheduledTimeSlot)}</Text>
      </Card>
      <Card title="Tests">
        <PriceSummary
          lines={[
            ...booking.tests.map(({ testName, price }) => ({ label: testName, value: `₹${price}` })),
            ...(homeCollectionFee ? [{ label: "Home Collection Fee", value: `₹${homeCollectionFee}` }] : []),
            ...(pointsDiscount ? [{ label: "Points Discount", value: `-₹${pointsDiscount}` }] : []),
          ]}
          total={{ label: "Total", value: `₹${booking.totalAmount}` }}
        />
      </Card>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
});
