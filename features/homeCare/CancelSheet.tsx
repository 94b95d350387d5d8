/*
 * Asks for an optional reason and cancels one booking. The reason is held by the caller, while the
 * request and its busy state live here. After success the caller's text is emptied, the sheet
 * closes and the caller is told.
 */
import type { AtHomeBooking } from "@/domain/atHome";
import { showAlert } from "@/platform/alert";
import { call } from "@/platform/request";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { Sheet } from "@/widgets/kit/Sheet";

interface Props {
  booking: AtHomeBooking;
  reason: string;
  onReason: (reason: string) => void;
  onClose: () => void;
  onDone: () => void;
}

/** Cancels a booking, with a reason for those who would have come. */
export function CancelSheet({ booking, reason, onReason, onClose, onDone }: Props) {
  const { busy, send, isShown } = useWork();

  const cancel = () =>
    send(
      async () => {
        // An empty reason is replaced by a fixed text, so the request carries one either way.
        const body = { reason: reason || "Cancelled by user" };
        const { bookingId } = booking;
        await call("PUT /api/at-home-care/booking/:bookingId/cancel", { bookingId, body });
        showAlert("Success", "Booking cancelled successfully");
        // Reached only after success. When the call fails the typed reason stays and the sheet
        // remains open for another try.
        onReason("");
        // Closing applies only while the sheet is still shown, but `onDone` runs regardless, since
        // the booking has changed either way.
        if (isShown()) onClose();
        onDone();
      },
      "Failed to cancel booking",
      "Error cancelling booking:",
    );

  return (
    <Sheet
      title="Cancel Booking"
      onClose={onClose}
      footer={
        <Grid columns={2}>
          <Button kind="outline" title="Go Back" onPress={onClose} />
          <Button kind="emergency" title="Cancel Booking" onPress={cancel} busy={busy} />
        </Grid>
      }
    >
      <Field
        multiline
        label="Please provide a reason for cancellation (optional)"
        placeholder="Reason for cancellation..."
        value={reason}
        onChange={onReason}
      />
    </Sheet>
  );
}
