/*
 * Shows the receipt of a booked visit, built from the request that was sent and the two values
 * added from the server's answer. The discount row appears only when something was taken off. The
 * amount paid and the id go on to PointsEarned, and both ways out, closing and "Done", lead home.
 */
import type { DoctorAppointmentRequest } from "@/domain/appointment";
import { timeText } from "@/domain/date";
import { goHome } from "@/services/navigation";
import { Booked } from "@/widgets/booking/Booked";
import { PointsEarned } from "@/widgets/booking/PointsEarned";
import { Button } from "@/widgets/kit/Button";
import { Fact } from "@/widgets/kit/Fact";

export interface Confirmation extends DoctorAppointmentRequest {
  /**
   * The appointmentId of the server's answer, which ties the earned points to this booking.
   */
  id: string;
  /**
   * Comes from the server too; the form cannot know it before the booking succeeds.
   */
  tokenNumber: number;
}

/** Says that the visit is booked, and which place in the queue is the patient's. */
export const AppointmentBooked = ({ id, tokenNumber, ...booked }: Confirmation) => (
  <Booked
    title="Appointment Booked!"
    text="Your appointment has been confirmed"
    token={{ label: "Token Number", number: tokenNumber }}
    onClose={goHome}
  >
    <Fact label="Doctor" value={booked.doctorName} />
    <Fact label="Date" value={booked.date} />
    <Fact label="Time" value={timeText(booked.time)} />
    <Fact label="Type" value="🏥 In-Person Visit" />
    {booked.discountApplied ? (
      <Fact label="Discount Applied" tone="good" value={`-₹${booked.discountApplied}`} />
    ) : null}
    <Fact label="Amount Paid" value={`₹${booked.amountPaid}`} />
    <PointsEarned
      amountSpent={booked.amountPaid}
      bookingType="doctor"
      bookingId={id}
      description={`Doctor appointment with ${booked.doctorName}`}
    />
    <Button title="Done" onPress={goHome} />
  </Booked>
);
