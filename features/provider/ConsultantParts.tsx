/*
 * Supplies the parts that the consultant's dashboard puts in its tabs: session prices, booked
 * appointments and the profile facts. Each takes the loaded records as props and keeps no state.
 * Appointments leaves the cards to BookingList and adds just the wording and the lines of each
 * booking.
 */
import { dayText, timeText } from "@/domain/date";
import { rupees } from "@/domain/money";
import { counted } from "@/domain/number";
import {
  CONSULTATION_MODES,
  type ConsultationBooking,
  modesOf,
  type WellnessConsultant,
} from "@/domain/provider";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Notice } from "@/widgets/kit/Notice";
import { Section } from "@/widgets/kit/Section";
import { BookingList } from "./BookingList";
import { Facts } from "./Facts";

/** What a session costs in each way that is offered. */
export function Rates({ consultant, onEdit }: { consultant: WellnessConsultant; onEdit: () => void }) {
  // No modes leads to two cases: an approved consultant is told to set fees, anyone else sees the
  // edit button alone.
  const modes = modesOf(consultant);
  return (
    <Section title="Your Rates">
      {modes.length ? (
        <Card>
          <Figures
            figures={modes.map((mode) => ({
              label: `${mode.icon} ${mode.label}`,
              value: rupees(mode.price),
            }))}
          />
        </Card>
      ) : consultant.kyc_status === "approved" ? (
        <Notice icon="💡" text="Patients find you as soon as you have set your fees." />
      ) : null}
      <Button kind="outline" title="✏️ Edit Rates & Profile" onPress={onEdit} />
    </Section>
  );
}

interface AppointmentsProps {
  bookings: readonly ConsultationBooking[];
  /** Only the newest, in a few words. */
  short?: boolean;
  /** Patients can book already. */
  approved?: boolean;
}

/**
 * The hint about KYC needs both flags unset, so the short list on the dashboard leaves it out
 * whatever the approval.
 */
export const Appointments = ({ bookings, short, approved }: AppointmentsProps) => (
  <BookingList
    bookings={bookings}
    short={short}
    guest="Client"
    empty={{
      title: "No appointments yet",
      text: short || approved ? undefined : "Complete KYC to start accepting clients",
    }}
    linesOf={({ consultation_mode: mode, scheduled_date, scheduled_time, customer_phone }) => {
      // A mode that isn't in CONSULTATION_MODES keeps its own word and gets the 📞 icon.
      const way = `${CONSULTATION_MODES.find(({ id }) => id === mode)?.icon ?? "📞"} ${mode ?? ""}`;
      const day = dayText(scheduled_date) ?? "Not scheduled";
      if (short) return [`${way} • ${day}`];
      const time = scheduled_time ? ` at ${timeText(scheduled_time)}` : "";
      // BookingList joins these with line breaks, so each entry becomes a line of the subtitle;
      // the short form above is a single one.
      return [way, `📅 ${day}${time}`, `📱 ${customer_phone}`];
    }}
  />
);

/**
 * Missing years of experience are counted as 0, while the other facts are handed over as they are.
 */
export const Profile = ({ consultant }: { consultant: WellnessConsultant }) => (
  <Facts
    facts={{
      Name: consultant.full_name,
      Title: consultant.title,
      Phone: consultant.phone,
      Email: consultant.email,
      Experience: counted(consultant.experience_years ?? 0, "year"),
      City: consultant.city,
      "License Number": consultant.license_number,
      Bio: consultant.bio,
    }}
  />
);
