import { useState } from "react";
import { Platform } from "react-native";
import { Grid } from "@/widgets/kit/Grid";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Sheet } from "@/widgets/kit/Sheet";
import { Loaded } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { Tile } from "@/widgets/kit/Tile";
import { WhosePrescription } from "@/widgets/WhosePrescription";
import { AddSheet } from "./AddSheet";
import { AdherenceTab } from "./AdherenceTab";
import { MedicineCard } from "./MedicineCard";
import { ScanningSheet, ScanSheet } from "./ScanSheet";
import { ScheduleTab } from "./ScheduleTab";
import { useMedications } from "./useMedications";
import { useScan } from "./useScan";

const TABS = [
  { id: "meds", icon: "💊", label: "My Meds" },
  { id: "schedule", icon: "📅", label: "Schedule" },
  { id: "adherence", icon: "📊", label: "Adherence" },
] as const;

const noReminders =
  Platform.OS === "web"
    ? "A browser cannot remind you of your doses. The Android app can."
    : "Reminders are off. Please allow notifications for this app in your phone's settings.";

/** The medicines that a person takes, today's doses, and whether they are taken. */
export function MedicationsScreen() {
  const [tab, setTab] = useState<(typeof TABS)[number]["id"]>("meds");
  const [isAdding, setAdding] = useState(false);
  const { medications, schedule, adherence, reminds, all, refresh } = useMedications();
  const scan = useScan(refresh);

  return (
    <>
      <Screen
        title="💊 Medication Manager"
        bar={<Tabs label="Medications" options={TABS} value={tab} onChange={setTab} />}
        part={tab}
        refresh={all}
      >
        {tab === "meds" ? (
          <>
            <Grid columns={3}>
              <Tile icon="⌨️" title="Type" onPress={() => setAdding(true)} />
              <Tile icon="📸" title="Scan Med" onPress={() => scan.start("medicine")} />
              <Tile icon="📋" title="Rx Scan" onPress={() => scan.start("prescription")} />
            </Grid>
            <Loaded
              load={medications}
              failed="Your medicines could not be loaded."
              empty={{
                icon: "💊",
                title: "No medications yet",
                text: "Add your medicines to get smart reminders & adherence tracking",
              }}
            >
              {(list) => (
                <>
                  {!reminds && list.some(({ time_slots }) => time_slots.length) ? (
                    <Notice tone="care" icon="🔕" text={noReminders} />
                  ) : null}
                  {list.map((medicine) => (
                    <MedicineCard key={medicine.id} medicine={medicine} onChanged={refresh} />
                  ))}
                </>
              )}
            </Loaded>
          </>
        ) : null}
        {tab === "schedule" ? (
          <Loaded load={schedule} failed="Today's doses could not be loaded.">
            {(today) => <ScheduleTab today={today} onLogged={refresh} />}
          </Loaded>
        ) : null}
        {tab === "adherence" ? (
          <Loaded load={adherence} failed="These figures could not be loaded.">
            {(stats) => <AdherenceTab stats={stats} />}
          </Loaded>
        ) : null}
      </Screen>
      {isAdding ? <AddSheet onClose={() => setAdding(false)} onAdded={refresh} /> : null}
      {scan.busy ? <ScanningSheet /> : null}
      {scan.question && !scan.busy ? (
        <Sheet title="📋 Scan Prescription" firm onClose={scan.forget}>
          <WhosePrescription {...scan.question} />
        </Sheet>
      ) : null}
      {scan.found && !scan.busy ? (
        <ScanSheet {...scan.found} onClose={scan.forget} onSaved={refresh} />
      ) : null}
    </>
  );
}
