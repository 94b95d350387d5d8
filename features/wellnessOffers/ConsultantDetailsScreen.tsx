import { router } from "expo-router";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { OfferAwaited } from "./OfferAwaited";
import { SessionForm } from "./SessionForm";

const none = {
  icon: "👨‍⚕️",
  title: "This expert cannot be booked any more",
  text: "Others can help you, too.",
  action: { title: "Find an Expert", onPress: () => router.replace("/main/mental-wellness/consultants") },
};

/** One expert, and a session with them. */
export function ConsultantDetailsScreen() {
  const { id } = useParams("id");
  const load = useAnswer("GET /api/wellness/consultants/:consultantId", { consultantId: id });
  if (!load.data) return <OfferAwaited title="Book a Session" id={id} load={load} none={none} />;
  return <SessionForm {...load.data} onRefused={load.refresh} />;
}
