import { router } from "expo-router";
import { detailOf } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loaded } from "@/widgets/kit/States";
import { StayForm } from "./StayForm";

/** One retreat, and places at it. */
export function RetreatDetailsScreen() {
  const { id } = useParams("id");
  const load = useAnswer("GET /api/wellness/retreats/:retreatId", { retreatId: id }, { take: "retreat" });
  if (load.data) return <StayForm retreat={load.data} onRefused={load.refresh} />;
  return (
    <Screen title="Book a Retreat">
      {id ? (
        <Loaded load={load} failed={detailOf(load.error, "This retreat could not be loaded.")}>
          {() => null}
        </Loaded>
      ) : (
        <Empty
          icon="🏔️"
          title="Which retreat?"
          action={{
            title: "Find a Retreat",
            onPress: () => router.replace("/main/mental-wellness/retreats"),
          }}
        />
      )}
    </Screen>
  );
}
