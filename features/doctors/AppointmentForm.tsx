/*
 * Takes a person through booking a visit with one doctor: the day opens the choice of times, and a
 * time that is still open brings up the reason, the summary and the confirm button. What is open
 * is worked out anew on each render from the day, the drawn slots and the clock, and so is the
 * price from the fee and the points quote. Confirming sends one body and, on success, shows the
 * receipt made from that same body.
 */
import { router } from "expo-router";
import { useState } from "react";
import type { DoctorAppointmentRequest } from "@/domain/appointment";
import { daysFrom, timeText } from "@/domain/date";
import { type Doctor, isThereOn } from "@/domain/doctor";
import { displayName } from "@/domain/user";
import { showAlert } from "@/platform/alert";
import { call } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { DayStrip } from "@/widgets/kit/DayStrip";
import { Fact } from "@/widgets/kit/Fact";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Slots } from "@/widgets/kit/Slots";
import { Text } from "@/widgets/kit/Text";
import { CannotWait } from "@/widgets/sos/CannotWait";
import { AppointmentBooked, type Confirmation } from "./AppointmentBooked";
import { AppointmentSummary } from "./AppointmentSummary";
import { drawSlots, isOpen } from "./slots";

interface Props {
  title: string;
  /**
   * Only the fields used here, so that an example doctor without days fits as well.
   */
  doctor: Pick<Doctor, "id" | "name" | "specialty" | "qualification" | "hospitalName" | "days">;
  /** Rupees. */
  fee: number;
  /** Nothing is known of the doctor: what is shown stands in for it. */
  isExample: boolean;
}

/** A day, a time, a reason: then the visit is booked. */
export function AppointmentForm({ title, doctor, fee, isExample }: Props) {
  const user = useAuthStore((state) => state.user);
  // Kept in state so that the seven days offered stay the same while the form is open, even past
  // midnight.
  const [days] = useState(() => daysFrom(new Date(), 7));
  // The function itself is handed over, so React draws the slots once on mount. Drawing them on
  // each render could take a chosen time away.
  const [slots] = useState(drawSlots);
  const [day, setDay] = useState("");
  // Kept when the day changes: the choice holds if that time is open on the new day, and otherwise
  // counts as none until another is picked.
  const [time, setTime] = useState("");
  const [reason, setReason] = useState("");
  const [notes, setNotes] = useState("");
  const [usesPoints, setUsesPoints] = useState(false);
  const [confirmation, setConfirmation] = useState<Confirmation>();
  const { busy, send, keyFor } = useWork();
  // Asks what points could take off this fee. Until an answer comes, the quote is undefined and
  // the visit can still be booked at the full price.
  const rewards = useAnswer("GET /api/rewards/calculate-discount/:userId", {
    userId: user?._id,
    query: { booking_amount: fee },
  });
  const quote = rewards.data;

  // Read on each render, not kept, so that times drop out as they pass.
  const now = new Date();
  // No day means no open slot, which also keeps isComplete false.
  const open = day ? slots.filter((slot) => isOpen(slot, day, now)) : [];
  // A time that was chosen for tomorrow may have passed today.
  const isComplete = open.some((slot) => slot.time === time);
  // Discount and points come from the quote together, and both are 0 unless the box is ticked and
  // the quote is there. So points are never redeemed without their discount.
  const { maxDiscount = 0, pointsForMaxDiscount = 0 } = (usesPoints && quote) || {};
  // A fee of 500 with a discount of 100 leaves 400; a discount above the fee leaves 0, not a
  // negative price.
  const amount = Math.max(0, fee - maxDiscount);

  const confirm = async () => {
    // Comes first because the body below needs the user's id, name and phone.
    if (!user) {
      showAlert("Login Required", "Please login to book an appointment");
      return router.push("/");
    }
    // The button is shown only while the choice is complete; this check keeps a body without a
    // valid day and time from being sent all the same.
    if (!isComplete) return showAlert("Incomplete", "Please select date and time");
    // Built once before sending, so the request, its key and the receipt all rest on the same
    // values, even if a field is edited while the call runs.
    const body: DoctorAppointmentRequest = {
      patientId: user._id,
      patientName: displayName(user),
      patientPhone: user.phone,
      doctorId: doctor.id,
      doctorName: doctor.name,
      specialty: doctor.specialty,
      appointmentType: "in-person",
      date: day,
      time,
      reason,
      notes,
      status: "pending",
      consultationFee: fee,
      amountPaid: amount,
      discountApplied: maxDiscount,
      pointsRedeemed: pointsForMaxDiscount,
      hospitalName: doctor.hospitalName,
    };
    // send reports a failure through its result, which decides below whether the quote is fetched
    // again.
    const sent = await send(
      async () => {
        const booked = await call("POST /api/appointments/doctor", { body, key: keyFor(body) });
        // Setting this brings up the receipt. The id and the token come from the answer, the rest
        // from what was sent.
        setConfirmation({ ...body, id: booked.appointmentId, tokenNumber: booked.tokenNumber });
      },
      "Failed to book appointment. Please try again.",
      "Booking error:",
      "Booking Error",
    );
    // The points may have been spent elsewhere.
    if (!sent) rewards.refresh();
  };

  return (
    <Screen
      title={title}
      footer={isComplete ? <Button title="✓ Confirm Appointment" onPress={confirm} busy={busy} /> : null}
    >
      <Card
        icon="👨‍⚕️"
        title={doctor.name}
        subtitle={[
          doctor.specialty,
          doctor.qualification,
          doctor.hospitalName ? `🏥 ${doctor.hospitalName}` : "",
        ]
          .filter(Boolean)
          .join("\n")}
        right={<Fact below label="Consultation" value={`₹${fee}`} />}
      />
      {isExample ? (
        <Notice
          tone="care"
          icon="ℹ️"
          text="This doctor is not in our list. The name, the hospital and the degrees shown here are examples."
        />
      ) : null}
      <Section title="📅 Select Date">
        <DayStrip
          hideLabel
          label="Date"
          tone="good"
          options={days}
          isOff={(day) => !isThereOn(day, doctor)}
          value={day}
          onChange={setDay}
        />
      </Section>
      {day ? (
        <Section title="⏰ Select Time Slot">
          <Slots
            hideLabel
            label="Time"
            tone="good"
            options={slots.map((slot) => ({
              id: slot.time,
              label: timeText(slot.time),
              taken: !open.includes(slot),
            }))}
            value={isComplete ? time : undefined}
            onChange={setTime}
          />
          {open.length ? null : <Text tone="dim">No time is left on this day. Please choose another.</Text>}
        </Section>
      ) : null}
      {isComplete ? (
        <>
          <Card title="📝 Appointment Details">
            <Field
              multiline
              required
              label="Reason for Visit"
              placeholder="e.g., Regular checkup, Follow-up, Specific symptoms..."
              maxLength={2000}
              value={reason}
              onChange={setReason}
            />
            <CannotWait text={reason} />
            <Field
              multiline
              numberOfLines={2}
              label="Additional Notes (Optional)"
              placeholder="Any allergies, current medications, or special requests..."
              maxLength={2000}
              value={notes}
              onChange={setNotes}
            />
          </Card>
          <AppointmentSummary
            doctor={doctor.name}
            day={day}
            time={time}
            fee={fee}
            amount={amount}
            quote={quote}
            usesPoints={usesPoints}
            onUsePoints={setUsesPoints}
          />
        </>
      ) : null}
      {confirmation ? <AppointmentBooked {...confirmation} /> : null}
    </Screen>
  );
}
