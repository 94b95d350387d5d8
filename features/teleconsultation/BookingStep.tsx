/*
 * Shows the last step of a consultation: the form for patient, day, time and complaint, and the
 * request that books the chosen doctor. The typed values live outside, in `form`, and each field
 * reports back through `change`, so they outlast this step. On each render the schedule is judged
 * anew from `form`, and its faults go into `check`, which both marks the fields and decides in
 * `submitBooking` whether anything is sent. After a successful answer an alert confirms the
 * booking, and its button leaves the screen.
 */
import { visitDayFault } from "@/domain/date";
import type { Doctor } from "@/domain/doctor";
import { wholeNumberIn } from "@/domain/number";
import { isPhone, WRONG_PHONE } from "@/domain/phone";
import {
  CONSULTATION_TIMES,
  type TeleconsultationBookingRequest,
  type TriageSummary,
} from "@/domain/teleconsultation";
import { isTooLate, TIME_PASSED } from "@/domain/visitTime";
import { showAlert } from "@/platform/alert";
import { ask, withReason } from "@/platform/request";
import { goBack } from "@/services/navigation";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { PatientFields } from "@/widgets/booking/PatientFields";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { PriceSummary } from "@/widgets/kit/PriceSummary";
import { Screen } from "@/widgets/kit/Screen";
import { useCheck } from "@/widgets/kit/useCheck";
import { CannotWait } from "@/widgets/sos/CannotWait";
import type { TeleconsultationBookingForm } from "./form";

interface Props {
  doctor: Doctor;
  /**
   * Goes to the backend as `preExaminationId`, which ties the booking to the chat held under the
   * same id.
   */
  sessionId: string;
  /**
   * Null when the patient got here without a summary, as after a failed summing up or straight
   * from a past visit. The booking is sent all the same, with `aiSummary` null.
   */
  summary: TriageSummary | null;
  isUrgent: boolean;
  form: TeleconsultationBookingForm;
  /**
   * Takes only the fields that differ, such as `{ scheduledTime: "" }`.
   */
  change: (changes: Partial<TeleconsultationBookingForm>) => void;
  onBack: () => void;
}

/** When the doctor should call, and whom. */
export function BookingStep({ doctor, sessionId, summary, isUrgent, form, change, onBack }: Props) {
  const userId = useUserId();
  const { busy, send, keyFor, isShown } = useWork();
  const { scheduledDate, scheduledTime } = form;
  // Day and time are judged together. With a date but no time yet, this is false, and so are
  // `wrongDay` and `isOver`: a mistyped date is not marked before a time is chosen.
  const isWhole = !!scheduledDate && !!scheduledTime;
  // False while the form is not whole, otherwise whatever fault `visitDayFault` finds. `isOver`
  // looks at the time only if there is none, so `isTooLate` is not given a day already found
  // wrong.
  const wrongDay = isWhole && visitDayFault(scheduledDate, "YYYY-MM-DD");
  /** The time came and went while the form lay open. */
  const isOver = isWhole && !wrongDay && isTooLate(scheduledDate, scheduledTime);
  // Each entry is either falsy, meaning no fault, or the words to show; the date may also bring a
  // title of its own, as a pair. An empty date or time has its own sentence, while an empty phone
  // is no fault of this entry: only a number that was typed and is malformed gets `WRONG_PHONE`.
  const check = useCheck({
    name: false,
    phone: !!form.patientPhone && !isPhone(form.patientPhone) && WRONG_PHONE,
    date: scheduledDate ? wrongDay && (["Check the Date", wrongDay] as const) : "Please enter the date",
    time: scheduledTime ? isOver && TIME_PASSED : "Please choose a time",
  });

  // Checks first, then sends. The values come from the render in which the button was pressed, so
  // the request and the confirmation name the same day and time even if the form changes
  // meanwhile.
  const submitBooking = () => {
    // The sentence about missing fields is passed only while date or time is empty. With both
    // filled in it would be untrue, so `undefined` goes instead.
    if (!check.passes("Missing Information", isWhole ? undefined : "Please fill in all required fields.")) {
      // A slot that has passed is emptied, so that it no longer stands as chosen. On the next
      // render `isWhole` is false and the entry for the time changes from `TIME_PASSED` to "Please
      // choose a time".
      if (isOver) change({ scheduledTime: "" });
      return;
    }
    // Built once, because both the request and `keyFor` need it: the key then belongs to exactly
    // what is sent. For the complaint the typed words come first; an empty field falls back to the
    // summary's complaint, and without a summary it is undefined.
    const body: TeleconsultationBookingRequest = {
      userId,
      patientName: form.patientName,
      patientAge: wholeNumberIn(form.patientAge),
      patientGender: form.patientGender,
      patientPhone: form.patientPhone,
      patientType: "self",
      doctorId: doctor.id,
      selectionMethod: "ai",
      consultationType: "scheduled",
      scheduledDate,
      scheduledTime,
      isUrgentRequest: isUrgent,
      chiefComplaint: form.chiefComplaint || summary?.chiefComplaint,
      preExaminationId: sessionId,
      aiSummary: summary,
    };
    return send(
      async () => {
        // If this request fails, the lines below are not reached, so no booking is confirmed
        // without a number from the backend.
        const { booking } = await ask("POST /api/teleconsultation/booking/create", {
          body,
          key: keyFor(body),
        });
        const lines = [
          `Your teleconsultation with ${doctor.name} has been booked.`,
          "",
          `Booking ID: ${booking.bookingNumber}`,
          "",
          `Scheduled: ${scheduledDate} at ${scheduledTime}`,
        ];
        // The alert can outlive the step. Without `isShown()` a late tap on OK would go back from
        // whatever screen the patient has reached by then.
        showAlert("Booking Confirmed!", lines.join("\n"), [
          { text: "OK", onPress: () => isShown() && goBack() },
        ]);
      },
      (error) => withReason("Failed to create booking. Please try again.", error),
      "Error creating booking:",
    );
  };

  // A missing or zero fee reads "₹0". The same text serves the doctor's card, the fee line and the
  // total, so nothing is added on top of the fee.
  const fee = `₹${doctor.onlineFee || 0}`;
  return (
    <Screen
      title="Book Appointment"
      onBack={onBack}
      footer={<Button title="Confirm Booking" onPress={submitBooking} busy={busy} />}
    >
      <Card icon="👨‍⚕️" title={doctor.name} subtitle={`${doctor.specialty}\n${fee}`} />
      <Card title="Patient Details">
        <PatientFields
          patient={form}
          change={change}
          genders={["Male", "Female"]}
          namePlaceholder="Enter patient name"
          check={check}
        />
      </Card>
      <Card title="Schedule">
        <Field
          {...check.at("date")}
          required
          label="Date"
          placeholder="YYYY-MM-DD"
          value={scheduledDate}
          onChange={(scheduledDate) => change({ scheduledDate })}
        />
        <Chips
          {...check.at("time")}
          required
          label="Time Slot"
          options={CONSULTATION_TIMES}
          value={scheduledTime || undefined}
          onChange={(scheduledTime) => change({ scheduledTime })}
        />
      </Card>
      <Card title="Chief Complaint">
        <Field
          multiline
          hideLabel
          label="Chief Complaint"
          placeholder="Describe your main concern"
          value={form.chiefComplaint}
          onChange={(chiefComplaint) => change({ chiefComplaint })}
        />
        <CannotWait text={form.chiefComplaint} />
      </Card>
      <Card>
        <PriceSummary
          lines={[{ label: "Consultation Fee", value: fee }]}
          total={{ label: "Total", value: fee }}
        />
      </Card>
    </Screen>
  );
}
