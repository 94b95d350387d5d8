import { router } from "expo-router";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { OfferAwaited } from "./OfferAwaited";
import { StayForm } from "./StayForm";

const none = {
  icon: "🏔️",
  title: "This retreat cannot be booked any more",
  text: "It may have begun already.",
  action: { title: "Find a Retreat", onPress: () => router.replace("/main/mental-wellness/retreats") },
};

/** One retreat, and places at it. */
export function RetreatDetailsScreen() {
  const { id } = useParams("id");
  const load = useAnswer("GET /api/wellness/retreats/:retreatId", { retreatId: id });
  if (!load.data) return <OfferAwaited title="Book a Retreat" id={id} load={load} none={none} />;
  return <StayForm {...load.data} onRefused={load.refresh} />;
}
