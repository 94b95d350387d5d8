/*
 * Draws one search result in either of two forms, decided by is_zivanta_verified. A registered
 * doctor shows badge, qualification, online state and fee, and can be booked; any other shows
 * address and opening state, and offers directions. Missing facts become empty strings and are
 * filtered out before they reach the card.
 */
import { memo } from "react";
import type { Doctor } from "@/domain/doctor";
import { openDirections } from "@/platform/links";
import { color } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { ResultCard } from "@/widgets/kit/ResultCard";

interface Props {
  doctor: Doctor;
  chosen: boolean;
  /**
   * Takes the id, so one function can serve all cards. memo skips a render only if this and onBook
   * stay the same functions.
   */
  onChoose: (id: string) => void;
  onBook: (doctor: Doctor) => void;
}

/**
 * Three cases: when is_open is undefined nothing is said, rather than "Closed".
 */
const openingOf = ({ is_open }: Doctor) => (is_open === undefined ? "" : is_open ? "🟢 Open" : "🔴 Closed");

/** A doctor who can be booked, or a practice that can only be visited. */
export const DoctorCard = memo(({ doctor, chosen, onChoose, onBook }: Props) => {
  const { name, specialty, qualification, experienceYears, address, rating, distance, consultationFee } =
    doctor;
  const isRegistered = doctor.is_zivanta_verified;
  // Follows the rating only: 4.5 from 120 people reads "⭐ 4.5 (120)", and without a rating the
  // count is not shown either.
  const ratings = doctor.user_ratings_total ? ` (${doctor.user_ratings_total})` : "";
  const years = experienceYears ? ` • ${experienceYears} yrs` : "";
  const facts = [
    rating ? `⭐ ${rating.toFixed(1)}${ratings}` : "",
    distance ? `📍 ${distance} km` : "",
    isRegistered ? "" : openingOf(doctor),
  ];
  return (
    <ResultCard
      icon="👨‍⚕️"
      tint={doctor.isOnline ? color.goodTint : color.page}
      online={isRegistered ? doctor.isOnline : undefined}
      title={name}
      badge={isRegistered ? <Badge tone="good" text="✓ Yorva Zidezu" /> : null}
      subtitle={specialty}
      details={[
        isRegistered ? qualification && qualification + years : address ? `📍 ${address}` : "",
      ].filter(Boolean)}
      facts={facts.filter(Boolean)}
      price={
        isRegistered && consultationFee
          ? { value: `₹${consultationFee}`, note: "per consult" }
          : { value: "N/A" }
      }
      chosen={chosen}
      onPress={() => onChoose(doctor.id)}
      actions={[
        isRegistered
          ? {
              title: "📅 Book Appointment",
              label: `📅 Book Appointment with ${name}`,
              onPress: () => onBook(doctor),
            }
          : {
              title: "🧭 Navigate",
              label: `🧭 Navigate to ${name}`,
              onPress: () => {
                const { latitude, longitude } = doctor;
                // Without coordinates there is nowhere to lead, and the press does nothing.
                if (latitude && longitude) openDirections({ latitude, longitude });
              },
            },
      ]}
    />
  );
});
