import { useEffect, useRef } from "react";
import type { EmergencyCase } from "@/domain/emergency";
import { isMortuary, transportOf } from "@/domain/transport";
import { showAlert } from "@/platform/alert";
import { awardPointsForBooking } from "@/services/rewards";

/** Points for an emergency that ends while it is being followed. */
export function usePoints(record?: EmergencyCase) {
  const seen = useRef<string>(undefined);
  const awarded = useRef(false);
  const status = record?.status;

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of status can end an emergency
  useEffect(() => {
    const before = seen.current;
    seen.current = status;
    const ended = status === "COMPLETED" && before && before !== "COMPLETED";
    if (!ended || awarded.current || !record?.customer_id) return;

    const service = transportOf(record.type ?? "")?.name;
    const bookingId = record.id ?? record._id;
    awardPointsForBooking({
      userId: record.customer_id,
      amountSpent: 1500,
      bookingType: "ambulance",
      bookingId,
      description: `${service ?? "Emergency ambulance service"} - Case #${bookingId.slice(-6).toUpperCase()}`,
    }).then(({ success, pointsEarned, newBalance }) => {
      if (!success) return;
      awarded.current = true;
      console.log(`[Rewards] Awarded ${pointsEarned} points for emergency completion`);
      // Nobody is congratulated on a death.
      if (isMortuary(record.type)) return;
      showAlert(
        "🎉 Yorva Rewards",
        `You earned ${pointsEarned} points for this ${service ? "transport" : "emergency service"}!\n\nNew balance: ${newBalance} points`,
        [{ text: "Great!" }],
      );
    });
  }, [status]);
}
