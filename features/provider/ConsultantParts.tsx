import { dayText, timeText } from "@/domain/date";
import { counted } from "@/domain/number";
import type { ConsultationBooking, WellnessConsultant } from "@/domain/provider";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Section } from "@/widgets/kit/Section";
import { BookingList } from "./BookingList";
import { Facts } from "./Facts";
import { price } from "./texts";

const MODE_ICONS: Record<string, string> = { video: "📹", chat: "💬", in_person: "🏥" };

/** What a session costs in each way that is offered. */
export function Rates({ consultant, onEdit }: { consultant: WellnessConsultant; onEdit: () => void }) {
  const rates = [
    { offered: consultant.offers_video, label: "📹 Video", fee: consultant.video_session_fee },
    { offered: consultant.offers_chat, label: "💬 Chat", fee: consultant.chat_session_fee },
    { offered: consultant.offers_in_person, label: "🏥 In-Person", fee: consultant.in_person_fee },
  ].filter(({ offered }) => offered);
  return (
    <Section title="Your Rates">
      {rates.length ? (
        <Card>
          <Figures figures={rates.map(({ label, fee }) => ({ label, value: price(fee) }))} />
        </Card>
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
      const way = `${MODE_ICONS[mode] ?? "📞"} ${mode ?? ""}`;
      const day = dayText(scheduled_date) ?? "Not scheduled";
      if (short) return [`${way} • ${day}`];
      const time = scheduled_time ? ` at ${timeText(scheduled_time)}` : "";
      return [way, `📅 ${day}${time}`, `📱 ${customer_phone}`];
    }}
  />
);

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
