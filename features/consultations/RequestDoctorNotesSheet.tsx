/*
 * A form that asks a doctor to share their notes on one visit. Only the date is required, and it
 * is checked before anything is sent. A refusal by the server is explained in its own words and
 * leaves the form open; any other failure goes on to the common handling of useWork. Success tells
 * the person, closes the sheet and lets the owner load its requests again.
 */
import { useState } from "react";
import { dayText } from "@/domain/date";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, isUnsuccessful } from "@/platform/request";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { DateField } from "@/widgets/kit/DateField";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { useCheck } from "@/widgets/kit/useCheck";

interface Props {
  /**
   * The owner hides the sheet with this instead of unmounting it, which is how the fields below
   * keep their values.
   */
  visible: boolean;
  userId: string;
  /** The days of the visits that the patient has kept. */
  days: readonly string[];
  onClose: () => void;
  /**
   * Called after a successful request only, as the list of requests has not changed otherwise.
   */
  onSent: () => void;
}

/** Asks a doctor for their own notes on a visit. What was typed stays while it is closed. */
export function RequestDoctorNotesSheet({ visible, userId, days, onClose, onSent }: Props) {
  // Empty means that no day is chosen yet, which is what the check looks for. There is no default
  // of today, so the person has to pick the visit.
  const [date, setDate] = useState("");
  const [doctor, setDoctor] = useState("");
  const [message, setMessage] = useState("");
  const { busy, send, keyFor } = useWork();
  const check = useCheck({ date: !date && "Please select a consultation date" });

  // When the check fails, the && ends here and send is never reached.
  const request = () =>
    check.passes("Error") &&
    send(
      async () => {
        // Name and message are trimmed, and blanks alone become undefined, so neither field is
        // sent as an empty text.
        const body = {
          patient_id: userId,
          consultation_date: date,
          doctor_name: doctor.trim() || undefined,
          message: message.trim() || undefined,
        };
        try {
          // The body can serve for the key as it is, since it holds nothing made up per try: the
          // same request sent again gives the same input.
          await ask("POST /api/ehr/request-share", { body, key: keyFor(body) });
        } catch (error) {
          // Errors of other kinds are thrown on to send, which was given the general failure text
          // for them. Those handled here end with a return, so that onClose and onSent are skipped
          // and the person can change the form.
          if (!isUnsuccessful(error)) throw error;
          return showAlert("Info", detailOf(error, "Request could not be sent"));
        }
        showAlert(
          "Request Sent",
          "Your request has been sent to the doctor. You will be notified once they respond.",
        );
        onClose();
        onSent();
      },
      "Failed to send request",
      "Error sending share request:",
    );

  // With known days the person gets chips and a free date field. Both work on the same date, so
  // the last choice wins, and a date that is none of the days leaves no chip matching. Without
  // known days the date field stands alone and takes over the required mark and the check's
  // message, which otherwise belong to the chips.
  return (
    <Sheet
      firm
      visible={visible}
      title="Request Doctor's Notes"
      onClose={onClose}
      footer={
        <>
          <Button title={busy ? "Sending..." : "Send"} onPress={request} disabled={busy} />
          <Button kind="plain" title="Cancel" onPress={onClose} />
        </>
      }
    >
      <Notice
        icon="📋"
        text="Request your doctor to share their clinical notes from your consultation. They will receive a notification and can approve or decline."
      />
      {days.length ? (
        <>
          <Chips
            {...check.at("date")}
            required
            label="Consultation Date"
            options={days.map((day) => ({ id: day, label: dayText(day) ?? day }))}
            value={date}
            onChange={setDate}
          />
          <Text kind="small" tone="dim">
            Select the date of your doctor visit
          </Text>
          {/* Of most visits the patient has kept nothing. */}
          <DateField label="Another Date" value={date} onChange={setDate} />
        </>
      ) : (
        <DateField
          {...check.at("date")}
          required
          label="Consultation Date"
          hint="Select the date of your doctor visit"
          value={date}
          onChange={setDate}
        />
      )}
      <Field
        label="Doctor's Name (Optional)"
        placeholder="e.g., Dr. Mehta"
        maxLength={200}
        value={doctor}
        onChange={setDoctor}
      />
      <Field
        multiline
        label="Message to Doctor (Optional)"
        placeholder="Add a note for your doctor..."
        maxLength={500}
        value={message}
        onChange={setMessage}
      />
      <Notice
        icon="📌"
        text="Once approved, the doctor's clinical notes will appear in your consultation records."
      />
    </Sheet>
  );
}
