import { useEffect, useState } from "react";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { useUserId } from "@/stores/auth";
import { Screen } from "@/widgets/kit/Screen";
import { Tabs } from "@/widgets/kit/Tabs";
import { useCallerPosition } from "@/widgets/sos/useCallerPosition";
import { OnDemandTab } from "./OnDemandTab";
import { SubscriptionSheet } from "./SubscriptionSheet";
import { SubscriptionTab } from "./SubscriptionTab";
import { VisitSheet } from "./VisitSheet";

const TABS = [
  { id: "on_demand", icon: "🚑", label: "On-Demand" },
  { id: "subscription", icon: "📋", label: "Subscription" },
] as const;

/** A paramedic who comes home: once, or regularly. */
export function OnDemandParamedicScreen() {
  const userId = useUserId();
  const asked = useParams("tab").tab;
  const [tab, setTab] = useState<(typeof TABS)[number]["id"]>(asked === "subscription" ? asked : "on_demand");
  const [visit, setVisit] = useState<string>();
  const [subscribing, setSubscribing] = useState(false);
  const position = useCallerPosition();
  const planning = tab === "subscription";
  // Loaded anew whenever the tab is opened.
  const subscriptions = useAnswer(
    "GET /api/paramedic-subscription/patient/:userId",
    { userId: planning ? userId : undefined },
    { take: "subscriptions", doing: "fetching subscriptions" },
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: read once, when the screen opens
  useEffect(() => void position.find(), []);

  return (
    <>
      <Screen
        title="Paramedic Services"
        bar={<Tabs label="Kind of visit" options={TABS} value={tab} onChange={setTab} />}
        part={tab}
        refresh={planning ? subscriptions : undefined}
      >
        {planning ? (
          <SubscriptionTab subscriptions={subscriptions} onBook={() => setSubscribing(true)} />
        ) : (
          <OnDemandTab onRequest={setVisit} />
        )}
      </Screen>
      {subscribing ? (
        <SubscriptionSheet
          position={position}
          onClose={() => setSubscribing(false)}
          onBooked={subscriptions.reload}
        />
      ) : null}
      {visit ? <VisitSheet service={visit} position={position} onClose={() => setVisit(undefined)} /> : null}
    </>
  );
}
