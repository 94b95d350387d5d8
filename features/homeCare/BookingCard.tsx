/*
 * Draws one at-home booking as a card and leaves the actions to its owner. The service type picks
 * the icon, tint and title, the fields that are filled decide which lines appear, and the status
 * decides which buttons are offered. The card keeps no state of its own, so after a move or a
 * cancellation it changes only when a new booking is passed in.
 */
import { StyleSheet, View } from "react-native";
import { type AtHomeBooking, type AtHomeServiceType, REMOTE } from "@/domain/atHome";
import { capitals } from "@/domain/text";
import { showAlert } from "@/platform/alert";
import { space } from "@/platform/theme";
import { BookingStatus } from "@/widgets/booking/BookingStatus";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Grid } from "@/widgets/kit/Grid";
import { Text } from "@/widgets/kit/Text";

/**
 * The `Record` type makes the compiler ask for an entry here whenever a service type is added.
 */
const LOOKS: Record<AtHomeServiceType, { icon: string; tint: string }> = {
  "lab-tests": { icon: "🧪", tint: "#E3F2FD" },
  teleconsultation: { icon: "📱", tint: "#E8F5E9" },
  nursing: { icon: "👩‍⚕️", tint: "#FCE4EC" },
  physiotherapy: { icon: "💪", tint: "#FFF3E0" },
  "advanced-care": { icon: "🏥", tint: "#E0F2F1" },
  therapy: { icon: "🧠", tint: "#F3E5F5" },
};

/** "Advanced Care" for "advanced-care". */
const serviceNameOf = (service: string) => capitals(service.replaceAll("-", " "));

interface Props {
  booking: AtHomeBooking;
  /**
   * Offered, like `onCancel`, only while the booking is PENDING or CONFIRMED; in any other status
   * neither button is drawn.
   */
  onMove: () => void;
  onCancel: () => void;
}

/** One booking, with what can still be done about it. */
export const BookingCard = ({ booking, onMove, onCancel }: Props) => {
  const { bookingId, serviceType, status, address, isRecurring } = booking;
  // `BookingForm` puts one of these fixed texts in the address when nobody visits. They are
  // recognised here so that they are not shown beside a map pin as if they were a place.
  const isRemote = address === REMOTE.video || address === REMOTE.online;
  // The type promises a match, but data at run time may hold a service type the table lacks. Such
  // a booking gets a clipboard and no tint, and its title still comes from the raw name.
  const look = LOOKS[serviceType] ?? { icon: "📋" };
  return (
    <Card
      {...look}
      title={serviceNameOf(serviceType)}
      subtitle={`#${bookingId}`}
      right={<BookingStatus status={status} />}
    >
      <View style={styles.lines}>
        <Text>👤 {booking.patientName}</Text>
        <Text>📅 {booking.preferredDate}</Text>
        <Text>⏰ {booking.preferredTime}</Text>
        {address && !isRemote ? <Text numberOfLines={2}>📍 {address}</Text> : null}
        {isRecurring ? (
          <Text>🔄 {["Recurring", booking.recurringFrequency].filter(Boolean).join(": ")}</Text>
        ) : null}
      </View>
      {booking.testPackage ? <Fact label="Test Package:" value={booking.testPackage} /> : null}
      {booking.consultationType ? <Fact label="Specialist:" value={booking.consultationType} /> : null}
      {booking.careLevel ? <Fact label="Care Type:" value={booking.careLevel} /> : null}
      {status === "PENDING" || status === "CONFIRMED" ? (
        <Grid columns={2}>
          <Button kind="outline" title="Reschedule" label={`Reschedule #${bookingId}`} onPress={onMove} />
          <Button kind="danger" title="Cancel" label={`Cancel #${bookingId}`} onPress={onCancel} />
        </Grid>
      ) : null}
      {status === "IN_PROGRESS" && serviceType === "teleconsultation" ? (
        <Button
          title="Join Video Call"
          onPress={() => showAlert("Video Call", "Join call feature coming soon")}
        />
      ) : null}
    </Card>
  );
};

/**
 * Keeps the who, when and where lines close together as one group within the card.
 */
const styles = StyleSheet.create({ lines: { gap: space.xs } });
