/*
 * Shows the family's medical records in two tabs and directs the windows that lie over them.
 * Records, persons and urgent matters come from one loaded list, which is refreshed after uploads,
 * deletions and assignments and not edited here. One state holds the open window, so these exclude
 * each other, while the name question and the test prompts have states of their own and can lie
 * over the upload sheet. Once a paper has been read, this screen decides whether to ask about the
 * name and when, if at all, to offer tests.
 */
import { useEffect, useRef, useState } from "react";
import type { HealthRecord, RecommendedTest } from "@/domain/healthRecord";
import { extractRecommendedTests } from "@/domain/recommendedTests";
import { isOpenQuestion, mustBeRead, recordsOf } from "@/domain/records";
import { showAlert } from "@/platform/alert";
import { call } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useWork } from "@/services/work";
import { useAuthStore, useUserId } from "@/stores/auth";
import { Card } from "@/widgets/kit/Card";
import { IconButton } from "@/widgets/kit/IconButton";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { AssignSheet } from "./AssignSheet";
import { HowSheet } from "./HowSheet";
import { NameDialog } from "./NameDialog";
import { unknownName } from "./nameCheck";
import { OverallSheet } from "./OverallSheet";
import { PatientBar } from "./PatientBar";
import { PatientSummarySheet } from "./PatientSummarySheet";
import { RecordSheet } from "./RecordSheet";
import { RecordsTab } from "./RecordsTab";
import { SummaryTab } from "./SummaryTab";
import { TestPrompts } from "./TestPrompts";
import { UploadSheet } from "./UploadSheet";
import { useReport } from "./useReport";
import { useUpload } from "./useUpload";

/** What lies over the page. */
type Window = "upload" | "how" | "overall" | "patient" | "record" | "assign";

/** Between what was read and the question whether to book the tests that it asks for. */
const READING_MS = 1500;

/** The medical papers of the family, and what they say. */
export function HealthRecordsScreen() {
  const userId = useUserId()!;
  const ownName = useAuthStore(({ user }) => user?.name ?? "");
  const list = useAnswer("GET /api/health/records/:userId", { userId }, { doing: "loading records" });
  // All three are empty until the first answer is there, so the code below needs no checks for
  // missing data.
  const { records = [], patientFilters = [], urgent = [] } = list.data ?? {};
  const [tab, setTab] = useState<"summary" | "records">("summary");
  const [filterId, setFilterId] = useState("all");
  /** Goes with the last record of a person. */
  const filter = patientFilters.find(({ id }) => id === filterId);
  const [window, setWindow] = useState<Window>();
  // Stays set when a window closes. The record and assign sheets need both this and their own
  // window value to appear.
  const [selected, setSelected] = useState<HealthRecord>();
  /** Whose name stands on the paper that was just read, where nobody knows them. */
  const [detected, setDetected] = useState<{ name: string; recordId: string }>();
  const [askingName, setAskingName] = useState(false);
  const [tests, setTests] = useState<RecommendedTest[]>([]);
  // The timer that will bring up the test prompts, held so that it can be stopped.
  const offering = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Offered when the sheet is closed. */
  const waiting = useRef<RecommendedTest[]>([]);
  // One object for the upload sheet and the record sheet, so both see the same work in progress.
  const report = useReport(userId);
  const { send } = useWork();

  // Leaving the screen within the delay stops the prompts from being set on a page that is gone.
  useEffect(() => () => clearTimeout(offering.current), []);

  const showAnalyzed = ({ _id, patientType, aiAnalysis = {} }: HealthRecord) => {
    // Its window may be closed by now.
    list.refresh();
    // A record that already has a patient type belongs to somebody, so no name is looked for.
    const name = patientType ? undefined : unknownName(aiAnalysis.patientInfo, ownName, patientFilters);
    // Cleared as well as set, so the name from an earlier paper does not stay on offer.
    setDetected(name ? { name, recordId: _id } : undefined);
    // Who may have to go to a hospital now books no tests, and needs to see that.
    if (aiAnalysis.isUrgent || aiAnalysis.recommendations?.some(isOpenQuestion)) return;
    // The category must contain one of these words, in upper or lower case: "Doctor's
    // Prescription" goes on, "Lab Report" ends here. A missing category is tested as an empty
    // string and ends here too.
    if (!/consultation|prescription|doctor/i.test(aiAnalysis.documentCategory ?? "")) return;
    // From here there are two ways. A prescription with nothing that must be read offers its tests
    // after 1500 ms; one with something that must be read puts them in `waiting`, and
    // `handleCloseUploadModal` brings them up.
    const wanted = extractRecommendedTests(aiAnalysis);
    // Nothing covers that while somebody reads it.
    if (mustBeRead(aiAnalysis)) waiting.current = wanted;
    else offering.current = setTimeout(() => setTests(wanted), READING_MS);
  };

  const close = () => setWindow(undefined);
  // The list is refreshed and its tab opened, so the person sees the kept paper behind the
  // message.
  const showKept = () => {
    list.refresh();
    close();
    setTab("records");
    showAlert("Document Kept", "It stands among your records, marked as not read.");
  };
  // The callback given to `useUpload` may be called long after the render that made it, when its
  // own `window` would be out of date. The ref is rewritten at each render and gives the window
  // that is open now.
  const latest = useRef(window);
  latest.current = window;
  const upload = useUpload(userId, () => latest.current === "upload", showAnalyzed, showKept);
  // Makes the handler for one kind of window: `openWith("assign")` returns a function that takes
  // the record. Both states are set together, so the sheet opens with the record that was pressed.
  const openWith = (next: Window) => (record: HealthRecord) => {
    setSelected(record);
    setWindow(next);
  };
  const openUpload = () => setWindow("upload");

  const handleCloseUploadModal = () => {
    close();
    if (upload.step === "success") list.refresh();
    // An analysis that is still running is left alone: the window closes, but nothing is reset,
    // and its result still arrives through `showAnalyzed`.
    if (upload.step === "analyzing") return;
    upload.startAnew();
    setDetected(undefined);
    // Tests held back during the reading are offered now that the sheet is gone. If none were
    // held, the list is empty and no prompt appears.
    setTests(waiting.current);
    // Emptied, so the next closing does not offer the same tests again.
    waiting.current = [];
  };

  // Only asks; the request is sent when "Delete" is pressed in the alert.
  const handleDeleteRecord = (recordId: string) => {
    const remove = () =>
      send(
        async () => {
          await call("DELETE /api/health/records/:recordId", { recordId, query: { user_id: userId } });
          // Reached only when the backend has deleted the record. After a failure the list stays
          // as it was.
          list.refresh();
          showAlert("Success", "Record deleted successfully");
        },
        "Failed to delete record",
        "Error deleting record:",
      );
    showAlert("Delete Record", "Are you sure you want to delete this record?", [
      { text: "Cancel", style: "cancel" },
      { text: "Delete", style: "destructive", onPress: remove },
    ]);
  };

  return (
    <Screen
      title="Zidezu Records"
      subtitle="AI-analyzed medical documents"
      right={<IconButton icon="+" label="Upload Document" tone="action" onPress={openUpload} flush="right" />}
      bar={
        patientFilters.length > 1 ? (
          <PatientBar
            filters={patientFilters}
            value={filter?.id ?? "all"}
            onChange={setFilterId}
            onSummary={() => setWindow("patient")}
          />
        ) : null
      }
      part={tab}
      refresh={list}
    >
      <Loaded load={list} loading="Loading records..." failed="Your records could not be loaded.">
        {(all) => (
          <>
            {records.length ? null : (
              <Card icon="🤖" title="How AI Analysis Works" onPress={() => setWindow("how")} />
            )}
            <Tabs
              label="Zidezu Records"
              options={[
                { id: "summary", label: "🧠 AI Summary" },
                { id: "records", label: `📁 Records (${records.length})` },
              ]}
              value={tab}
              onChange={setTab}
            />
            {tab === "records" ? (
              <RecordsTab
                list={all}
                records={recordsOf(records, filter)}
                onUpload={openUpload}
                onOpen={openWith("record")}
                onAssign={openWith("assign")}
              />
            ) : records.length ? (
              <SummaryTab records={records} urgent={urgent} onOverall={() => setWindow("overall")} />
            ) : (
              <Empty
                icon="🧠"
                title="No AI insights yet"
                text="Upload your medical documents to get AI-powered health insights"
                action={{ title: "Upload Document", onPress: openUpload }}
              />
            )}
          </>
        )}
      </Loaded>

      {window === "upload" ? (
        <UploadSheet
          upload={upload}
          report={report}
          detectedName={detected?.name}
          onAssign={() => setAskingName(true)}
          onClose={handleCloseUploadModal}
        />
      ) : null}
      {askingName && detected ? (
        <NameDialog
          userId={userId}
          {...detected}
          onSkip={() => {
            // Skipping drops the name too, so the upload sheet no longer gets it. Closing the
            // question alone would leave it there.
            setAskingName(false);
            setDetected(undefined);
          }}
          onAssigned={() => {
            setAskingName(false);
            list.refresh();
          }}
        />
      ) : null}
      {tests.length ? <TestPrompts userId={userId} tests={tests} onClose={() => setTests([])} /> : null}
      {window === "how" ? <HowSheet onClose={close} /> : null}
      {window === "overall" ? <OverallSheet userId={userId} records={records} onClose={close} /> : null}
      {window === "patient" ? (
        <PatientSummarySheet userId={userId} patientId={filterId} onClose={close} />
      ) : null}
      {window === "record" && selected ? (
        <RecordSheet
          userId={userId}
          record={selected}
          report={report}
          onClose={close}
          onDelete={() => {
            // The sheet closes before the question is asked, so it does not go on showing a record
            // that is being deleted. Whoever cancels is back at the list.
            close();
            handleDeleteRecord(selected._id);
          }}
        />
      ) : null}
      {window === "assign" && selected ? (
        <AssignSheet
          userId={userId}
          record={selected}
          filters={patientFilters}
          onClose={close}
          onAssigned={list.refresh}
        />
      ) : null}
    </Screen>
  );
}
