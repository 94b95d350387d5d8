/*
 * Decides which view of the Care Hub a user sees. A single load of the admission feeds the page:
 * it can hold back the first drawing, it marks the stay tab with a dot, and it picks between the
 * view for a stay and the one for being well. The tab for care at home stands outside that load,
 * so it remains usable while the load is slow or has failed.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { keyOf, logged, useLoad } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { BottomTabBar } from "@/widgets/frame/BottomTabBar";
import { Screen } from "@/widgets/kit/Screen";
import { Loaded, Loading } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { Text } from "@/widgets/kit/Text";
import { AtHomeView } from "./AtHomeView";
import { StayView } from "./StayView";
import { loadAdmissionData } from "./stay";
import { WellView } from "./WellView";

const TITLE = "Yorva Zidezu Care Hub";
/** Nobody waits longer than this for the rest of the page. */
const PATIENCE = 5000;

/** The Care Hub: beside the patient and the family during a stay in a hospital, and after it. */
export function ZaveRoz() {
  const userId = useUserId();
  // The user's id is part of the key as well as of the request, which ties the load to the person
  // whose admission it is.
  const stay = useLoad(
    keyOf("GET /api/hospital-mgmt/patient/:userId/active-admission", { userId }, "or surgery"),
    () => logged("loading admission data", loadAdmissionData(userId!)),
  );
  const [tab, setTab] = useState<"stay" | "home">("stay");
  // Set once, 5 seconds after mounting, and never reset. A load that ends after 2 seconds brings
  // up the page then; one still running at 5 seconds gives way to the tabs, and the waiting goes
  // on inside the stay tab.
  const [waited, setWaited] = useState(false);
  // The empty dependency list starts one timer per mount, and the cleanup stops it if the user
  // leaves earlier.
  useEffect(() => {
    const timer = setTimeout(() => setWaited(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  // Has to stay below the hooks, since React needs all of them to run on every render.
  if (stay.loading && !waited)
    return (
      <Screen title={TITLE}>
        <Loading text="Loading Care Hub..." />
      </Screen>
    );
  // There may be no data at this point, after a failed load or when the wait was cut short; that
  // counts as not staying and shows no dot.
  const isStaying = !!stay.data?.has_active_admission;
  return (
    <View style={styles.screen}>
      <Screen
        title={TITLE}
        mark={
          <Text aria-hidden kind="large">
            🏥
          </Text>
        }
        bar={
          <Tabs
            label="Where you are cared for"
            options={[
              { id: "stay", icon: "🏥", label: "Admitted Care", dot: isStaying ? "now" : undefined },
              { id: "home", icon: "🏠", label: "At-Home Care" },
            ]}
            value={tab}
            onChange={setTab}
          />
        }
        part={tab}
        refresh={tab === "stay" ? stay : undefined}
      >
        {tab === "home" ? (
          <AtHomeView />
        ) : (
          <Loaded
            load={stay}
            loading="Loading Care Hub..."
            failed="We could not find out whether you are in a hospital."
          >
            {(found) => (found.has_active_admission ? <StayView stay={found} /> : <WellView />)}
          </Loaded>
        )}
      </Screen>
      <BottomTabBar />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
