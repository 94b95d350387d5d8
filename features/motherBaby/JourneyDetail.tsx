/*
 * Shows one journey under three tabs and opens sheets for a task, the settings and a scan. The
 * journey is looked up by the route's id in the list of all journeys the user can see, and its
 * type, period and id then feed the requests for milestones and tasks. The tabs and the refresh
 * work on these three answers together, while the sheets lie beside the screen and report back by
 * refreshing the tasks or by closing.
 */
import { router } from "expo-router";
import { useState } from "react";
import type { JourneyTask } from "@/domain/motherBaby";
import { allOf, useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { useUserId } from "@/stores/auth";
import { IconButton } from "@/widgets/kit/IconButton";
import { Screen } from "@/widgets/kit/Screen";
import { Loaded } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { ChecklistTab } from "./ChecklistTab";
import { headerColor, journeyTitleOf, periodOf } from "./journey";
import { OverviewTab } from "./OverviewTab";
import { ResourcesTab } from "./ResourcesTab";
import { ScanSheet } from "./ScanSheet";
import { SettingsSheet } from "./SettingsSheet";
import { TaskSheet } from "./TaskSheet";

/**
 * The ids are also the type of the tab state, so a new tab needs its own branch in the content
 * below.
 */
const TABS = [
  { id: "overview", label: "Overview", fill: "#E91E63" },
  { id: "tasks", label: "Checklist", fill: "#E91E63" },
  { id: "info", label: "Resources", fill: "#E91E63" },
] as const;

/** One journey: how far it is, what these weeks bring, and what is to be done. */
export function JourneyDetail() {
  const userId = useUserId();
  const { id } = useParams("id");
  const [tab, setTab] = useState<(typeof TABS)[number]["id"]>("overview");
  // Holds the task as it was when pressed. A refresh of the tasks does not change the object the
  // open sheet shows.
  const [task, setTask] = useState<JourneyTask>();
  const [isScanning, setScanning] = useState(false);
  const [isSetting, setSetting] = useState(false);

  const doing = "fetching journey data";
  const journeys = useAnswer("GET /api/mom-baby/journey/:userId", { userId }, { take: "journeys", doing });
  // Undefined while the list is loading, after a failure, and when the id is not in the list. The
  // title, colour, tabs and sheets below have to cope with that.
  const journey = journeys.data?.find((one) => one.id === id);
  // Depends on the journey, so the type and the period are undefined until the list has arrived
  // and the id was found in it.
  const milestones = useAnswer(
    "GET /api/mom-baby/milestones/:journeyType",
    { journeyType: journey?.journey_type, query: journey && periodOf(journey) },
    { take: "milestones", doing },
  );
  const tasks = useAnswer(
    "GET /api/mom-baby/tasks/:journeyId",
    { journeyId: journey?.id, query: userId ? { user_id: userId } : undefined },
    { take: "tasks", doing },
  );

  // Two kinds of nothing are kept apart here. Without a list, data stays undefined, which is still
  // loading or failed. With a list that lacks the id, data becomes null, and the text about a
  // missing journey is meant for that case. An empty list is truthy in JavaScript and so ends in
  // null as well. The settings button is left out for a journey shared by somebody else.
  return (
    <>
      <Screen
        title={journeyTitleOf(journey)}
        subtitle={journey?.shared_by && `Shared with you by ${journey.shared_by}`}
        tint={headerColor(journey)}
        right={
          journey && !journey.shared_by ? (
            <IconButton icon="⚙️" label="Journey Settings" flush="right" onPress={() => setSetting(true)} />
          ) : null
        }
        bar={journey ? <Tabs label="Journey" options={TABS} value={tab} onChange={setTab} /> : null}
        part={tab}
        refresh={allOf({ journeys, milestones, tasks })}
      >
        <Loaded
          load={{ ...journeys, data: journeys.data && (journey ?? null) }}
          loading="Loading your journey..."
          failed="Your journey could not be loaded."
          empty={{
            icon: "🤱",
            title: "This journey is not here",
            text: "It has ended, belongs to another account, or is no longer shared with you.",
            action: { title: "See All Journeys", onPress: () => router.replace("/main/mom-baby") },
          }}
        >
          {(journey) => (
            <>
              {tab === "overview" ? <OverviewTab journey={journey} milestones={milestones} /> : null}
              {tab === "tasks" ? <ChecklistTab tasks={tasks} onOpen={setTask} /> : null}
              {tab === "info" ? <ResourcesTab journey={journey} onScan={() => setScanning(true)} /> : null}
            </>
          )}
        </Loaded>
      </Screen>
      {task && journey ? (
        <TaskSheet
          task={task}
          journey={journey}
          onClose={() => setTask(undefined)}
          onCompleted={tasks.refresh}
        />
      ) : null}
      {isSetting && journey ? <SettingsSheet journey={journey} onClose={() => setSetting(false)} /> : null}
      {isScanning && journey ? (
        <ScanSheet journeyId={journey.id} onClose={() => setScanning(false)} onScanned={tasks.refresh} />
      ) : null}
    </>
  );
}
