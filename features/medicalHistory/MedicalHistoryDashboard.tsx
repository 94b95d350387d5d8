import { router } from "expo-router";
import { useState } from "react";
import { dayAndTimeText } from "@/domain/date";
import { detailOf, isUnsuccessful } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { HomeButton } from "@/widgets/frame/HomeButton";
import { Button } from "@/widgets/kit/Button";
import { Screen } from "@/widgets/kit/Screen";
import { Loaded } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { Text } from "@/widgets/kit/Text";
import { LabsTab } from "./LabsTab";
import { MedicationsTab } from "./MedicationsTab";
import { OverviewTab } from "./OverviewTab";
import { TimelineTab } from "./TimelineTab";

const tabs = [
  { id: "overview", label: "Overview" },
  { id: "medications", label: "Medications" },
  { id: "timeline", label: "Timeline" },
  { id: "labs", label: "Labs" },
] as const;

const openRecords = () => router.push("/main/health-records");

/** A person's medical history, from all that their papers say. */
export function MedicalHistoryDashboard() {
  const [tab, setTab] = useState<(typeof tabs)[number]["id"]>("overview");
  const history = useAnswer(
    "GET /api/health/ai-dashboard/:userId",
    { userId: useUserId() },
    { take: "dashboard", doing: "loading the medical history" },
  );
  const why = isUnsuccessful(history.error) ? "Failed to load dashboard" : "Failed to load medical history";
  return (
    <Screen
      title="Medical History"
      subtitle="AI-Powered Zidezu Dashboard"
      right={<HomeButton />}
      refresh={history}
      part={tab}
    >
      <Loaded
        load={history}
        loading={"Analyzing your medical history...\nThis may take a moment"}
        failed={`Unable to Load Dashboard\n${detailOf(history.error, why)}`}
        empty={{
          icon: "📋",
          title: "No Medical History",
          text: "Upload your health records to get AI-powered insights about your medical history.",
          action: { title: "Upload Zidezu Records", onPress: openRecords },
        }}
      >
        {(dashboard) => (
          <>
            <Text kind="small" tone="dim">
              {`Last updated: ${dayAndTimeText(dashboard.lastUpdated)}`}
            </Text>
            <Tabs label="Medical History" options={tabs} value={tab} onChange={setTab} />
            {tab === "overview" ? <OverviewTab {...dashboard} /> : null}
            {tab === "medications" ? <MedicationsTab {...dashboard.medications} /> : null}
            {tab === "timeline" ? <TimelineTab {...dashboard} /> : null}
            {tab === "labs" ? <LabsTab {...dashboard.labResults} /> : null}
            <Button kind="outline" title="📤 Add More Zidezu Records" onPress={openRecords} />
            <Text kind="tiny" tone="dim" center>
              This dashboard is generated using AI analysis of your health records. Always consult with
              healthcare professionals for medical advice.
            </Text>
          </>
        )}
      </Loaded>
    </Screen>
  );
}
