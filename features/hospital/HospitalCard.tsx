/*
 * Draws one found hospital as a result card whose content depends on whether the hospital is
 * registered, read from `is_zivanta_verified`. A registered one gets a tint, a badge, bed figures
 * and a button for its services; the others show just their facts, a call button if there is a
 * phone, and directions. Optional facts and offers are built as text or an empty string and then
 * filtered, so absent data leaves no gap. The card keeps no state: the parent passes `chosen` in
 * and hears of a tap through `onChoose`.
 */
import { memo } from "react";
import { dial, openDirections } from "@/platform/links";
import { color } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Figures } from "@/widgets/kit/Figures";
import { ResultCard } from "@/widgets/kit/ResultCard";
import { Tags } from "@/widgets/kit/Tags";
import type { FoundHospital } from "./hospitalDirectory";

interface Props {
  hospital: FoundHospital;
  chosen: boolean;
  onChoose: (id: string) => void;
  /** Opens what it offers. */
  onOpen: (hospital: FoundHospital) => void;
}

/**
 * Verification is checked first, so it outranks `is_open`. Unknown hours must be sorted out before
 * the last line, which would otherwise show a missing value as closed.
 */
const openingOf = ({ is_zivanta_verified, is_open }: FoundHospital) => {
  if (is_zivanta_verified) return "✓ ER Open";
  if (is_open === undefined || is_open === null) return "⚪ Hours N/A";
  return is_open ? "🟢 Open Now" : "🔴 Closed";
};

/**
 * `as const` keeps each pair a tuple, so label and count keep their own types when taken apart.
 * `beds` is read without a guard, and the card calls this for registered hospitals only.
 */
const bedFigures = ({ beds }: FoundHospital) =>
  [
    ["ICU", beds.icu],
    ["General", beds.general],
    ["Emergency", beds.emergency],
  ] as const;

/** A hospital as it was found: how far it is, whether it is open, and how to reach it. */
export const HospitalCard = memo(({ hospital, chosen, onChoose, onOpen }: Props) => {
  const { id, name, address, phone, rating, distance_km, services_count, specialists_count } = hospital;
  const isRegistered = hospital.is_zivanta_verified;
  const ratings = hospital.user_ratings_total ? ` (${hospital.user_ratings_total})` : "";
  // Compared with null and undefined instead of tested for truth, so that a distance of 0 still
  // shows as "0.0 km".
  const isFar = distance_km !== undefined && distance_km !== null;
  const offers = [
    services_count ? `🔬 ${services_count} Services` : "",
    specialists_count ? `👨‍⚕️ ${specialists_count} Specialists` : "",
  ].filter(Boolean);
  // The titles are the same on every card, so the label adds the name, as in "📞 Call: City
  // Hospital".
  const act = (title: string, onPress: () => void) => ({ title, label: `${title}: ${name}`, onPress });
  return (
    <ResultCard
      icon="🏥"
      tint={isRegistered ? color.goodTint : color.page}
      title={name}
      badge={isRegistered ? <Badge tone="good" text="✓ Yorva Zidezu" /> : null}
      details={address ? [`📍 ${address}`] : []}
      facts={[
        openingOf(hospital),
        rating ? `⭐ ${rating.toFixed(1)}${ratings}` : "",
        isFar ? `📍 ${distance_km.toFixed(1)} km` : "",
      ].filter(Boolean)}
      chosen={chosen}
      onPress={() => onChoose(id)}
      actions={[
        ...(phone ? [act("📞 Call", () => dial(phone))] : []),
        ...(isRegistered
          ? [
              act("📋 Services", () => {
                // Reports the choice before opening, so that the parent gets the same id as from a
                // tap on the card itself.
                onChoose(id);
                onOpen(hospital);
              }),
            ]
          : []),
        act("🧭 Navigate", () => openDirections(hospital)),
      ]}
    >
      {isRegistered ? (
        <Figures
          figures={bedFigures(hospital).map(([label, beds]) => ({
            label,
            value: beds || "–",
            tone: beds ? "good" : "dim",
          }))}
        />
      ) : null}
      {offers.length ? <Tags tone="action" words={offers} /> : null}
    </ResultCard>
  );
});
