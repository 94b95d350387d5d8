import { router } from "expo-router";
import { detailOf } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loaded } from "@/widgets/kit/States";
import { SessionForm } from "./SessionForm";

/** One expert, and a session with them. */
export function ConsultantDetailsScreen() {
  const { id } = useParams("id");
  const load = useAnswer("GET /api/wellness/consultants/:consultantId", { consultantId: id });
  if (load.data) return <SessionForm {...load.data} onRefused={load.refresh} />;
  return (
    <Screen title="Book a Session">
      {id ? (
        <Loaded load={load} failed={detailOf(load.error, "This expert could not be loaded.")}>
          {() => null}
        </Loaded>
      ) : (
        <Empty
          icon="👨‍⚕️"
          title="Which expert?"
          action={{
            title: "Find an Expert",
            onPress: () => router.replace("/main/mental-wellness/consultants"),
          }}
        />
      )}
    </Screen>
  );
}
