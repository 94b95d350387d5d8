/*
 * Lets a person pick a new date and part of the day for a booking and sends them to the backend.
 * Both inputs start from the booking's present values, and useCheck judges them afresh at each
 * render. Confirm sends only once the checks pass; success shows an alert, closes the sheet if it
 * is still there, and tells the caller through onDone.
 */
import { useState } from "react";
import type { AtHomeBooking } from "@/domain/atHome";
import { visitDayFault } from "@/domain/date";
import { isTooLate, TIME_PASSED } from "@/domain/visitTime";
import { showAlert } from "@/platform/alert";
import { call } from "@/platform/request";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { Sheet } from "@/widgets/kit/Sheet";
import { useCheck } from "@/widgets/kit/useCheck";

const TIMES = ["Morning", "Afternoon", "Evening"];

interface Props {
  booking: AtHomeBooking;
  onClose: () => void;
  onDone: () => void;
}

/** Moves a booking to another day or part of the day. */
export function RescheduleSheet({ booking, onClose, onDone }: Props) {
  const [preferredDate, setDate] = useState(booking.preferredDate);
  // This may be a fuller text such as "Morning (6 AM)". It stays as it is, and is sent that way,
  // until a chip is tapped and replaces it with the plain "Morning".
  const [preferredTime, setTime] = useState(booking.preferredTime);
  const { busy, send, isShown } = useWork();
  const isWhole = preferredDate && preferredTime;
  // An empty input gets its own message before the date rules are asked. A time that is not too
  // late yields false, which stands for no fault.
  const check = useCheck({
    date: preferredDate ? visitDayFault(preferredDate) : "Please enter a date",
    time: preferredTime ? isTooLate(preferredDate, preferredTime) && TIME_PASSED : "Please choose a time",
  });

  // The general message is given only when a value is missing; with both filled in, it is left
  // undefined. The && keeps send from running when the check fails.
  const confirm = () =>
    check.passes("Error", isWhole ? undefined : "Please select new date and time") &&
    send(
      async () => {
        const body = { preferredDate, preferredTime };
        const { bookingId } = booking;
        await call("PUT /api/at-home-care/booking/:bookingId/reschedule", { bookingId, body });
        showAlert("Success", "Booking rescheduled successfully");
        // The sheet may have been closed while the request was running, so it is closed only if
        // still shown. onDone runs either way, since the booking has changed and the list behind
        // must catch up.
        if (isShown()) onClose();
        onDone();
      },
      "Failed to reschedule booking",
      "Error rescheduling booking:",
    );

  return (
    <Sheet
      title="Reschedule Booking"
      onClose={onClose}
      footer={
        <Grid columns={2}>
          <Button kind="outline" title="Cancel" onPress={onClose} />
          <Button title="Confirm" onPress={confirm} busy={busy} />
        </Grid>
      }
    >
      <Field
        {...check.at("date")}
        label="New Date"
        placeholder="DD/MM/YYYY"
        value={preferredDate}
        onChange={setDate}
      />
      <Chips
        {...check.at("time")}
        label="New Time"
        options={TIMES}
        // What was chosen at the booking says more: "Morning (6 AM)".
        value={TIMES.find((time) => preferredTime.includes(time))}
        onChange={setTime}
      />
    </Sheet>
  );
}
