/*
 * Confirms a visit that has already been booked, using nothing but its props. The type of visit
 * shapes the page: an emergency gets a notice to go at once and no date, an OPD visit gets its
 * date and no notice. The amount and the appointment's id are handed on to the part about earned
 * points. Closing and "Done" both lead home, while "Book Another" leaves it to the parent to start
 * again.
 */
import { dayText, timeText } from "@/domain/date";
import type { Department } from "@/domain/hospital";
import { goHome } from "@/services/navigation";
import { Booked } from "@/widgets/booking/Booked";
import { PointsEarned } from "@/widgets/booking/PointsEarned";
import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import type { VisitType } from "./appointment";

/**
 * Holds data only; the props add the callback, so a caller can keep a finished booking as one
 * value and spread it into the component.
 */
export interface BookedVisit {
  type: VisitType;
  hospital: string;
  department: Department;
  /** Rupees. */
  amount: number;
  tokenNumber: number;
  /**
   * In minutes. When it is missing or 0, the row about waiting is left out.
   */
  estimatedWaitTime?: number;
  /**
   * The id links the earned points to this booking; the date is shown for OPD visits only.
   */
  appointment: { id: string; date: string };
  /** As it was asked for; may be empty. */
  time: string;
}

interface Props extends BookedVisit {
  /** Begins another booking on the same screen. */
  onAnother: () => void;
}

/** Says that the hospital expects the patient, and which place in the queue is theirs. */
export const VisitBooked = ({
  type,
  hospital,
  department,
  amount,
  tokenNumber,
  estimatedWaitTime,
  appointment,
  time,
  onAnother,
}: Props) => (
  <Booked
    title="Appointment Booked!"
    text={`Your ${type === "opd" ? "OPD appointment" : "emergency admission"} has been scheduled`}
    token={{ label: "Your Token Number", number: tokenNumber }}
    onClose={goHome}
  >
    {type === "emergency" ? (
      <Notice
        tone="emergency"
        icon="🚨"
        text="Go there now. Is there danger to life, or no way to get there? Call 112."
      />
    ) : null}
    <PointsEarned
      amountSpent={amount}
      bookingType="hospital"
      bookingId={appointment.id}
      description={`Earned from ${type.toUpperCase()} appointment at ${hospital}`}
      note="Use them on your next booking"
    />
    {type === "opd" ? (
      <Row
        kind="body"
        icon="📅"
        title={[dayText(appointment.date), timeText(time)].filter(Boolean).join(", ")}
      />
    ) : null}
    <Row kind="body" icon="🏥" title={hospital} />
    <Row kind="body" icon={department.icon} title={department.name} />
    {estimatedWaitTime ? (
      <Row kind="body" icon="⏱️" title={`Est. Wait: ~${estimatedWaitTime} minutes`} />
    ) : null}
    <Button title="Done" onPress={goHome} />
    <Button kind="plain" title="Book Another" onPress={onAnother} />
  </Booked>
);
