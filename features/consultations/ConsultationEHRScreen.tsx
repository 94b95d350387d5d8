/*
 * Loads a patient's visit records and their requests to doctors, and lets them add to both through
 * two sheets. The entry being made and the recorder live here and not in the recording sheet, so
 * closing that sheet loses neither text nor audio. Saving first ends a running recording, then
 * sends the entry, and clears it only if it is still the one that was sent. After a save the
 * records are loaded again, after a request the requests.
 */
import { useRef, useState } from "react";
import type { ConsultationEHR, EHRShareRequest } from "@/domain/consultation";
import { dayOf, dayText } from "@/domain/date";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { IconButton } from "@/widgets/kit/IconButton";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Failed, Loaded } from "@/widgets/kit/States";
import { Tile } from "@/widgets/kit/Tile";
import { EHRSummaryCard } from "./EHRSummaryCard";
import { type Entry, RecordingSheet } from "./RecordingSheet";
import { RequestDoctorNotesSheet } from "./RequestDoctorNotesSheet";
import { useTalkRecorder } from "./useTalkRecorder";

/**
 * Made anew on each call, so that an entry begun after midnight gets the new day. The key order
 * here also matters to contentOf, which compares entries as JSON text.
 */
const emptyEntry = (): Entry => ({ doctor: "", date: dayOf(new Date()), notes: "" });

/** What tells one entry from another. */
const contentOf = ({ recording, ...typed }: Entry) => JSON.stringify({ ...typed, recording: recording?.id });

/** A new one for each try. */
const consultationId = () =>
  `CONS-${Date.now()}-${Math.random().toString(36).slice(2, 8).padEnd(6, "0").toUpperCase()}`;

/** What a patient keeps of visits to doctors, and what doctors share of them. */
export function ConsultationEHRScreen() {
  const userId = useUserId();
  // Records and requests are loaded apart, so that a failure of one leaves the other on the
  // screen.
  const records = useAnswer(
    "GET /api/ehr/patient/:patient_id",
    { patient_id: userId },
    { take: "ehrs", doing: "fetching EHRs" },
  );
  const requests = useAnswer(
    "GET /api/ehr/share-requests/patient/:patient_id",
    { patient_id: userId },
    { take: "requests", doing: "fetching share requests" },
  );
  const [entry, setEntry] = useState(emptyEntry);
  // Undefined means that no sheet is open; one value for both means that they can't be open
  // together.
  const [sheet, setSheet] = useState<"record" | "request">();
  const { busy, send, keyFor } = useWork();
  // Merges into the newest entry and not the one of this render, so a recording that arrives late
  // does not undo what was typed meanwhile.
  const change = (changes: Partial<Entry>) => setEntry((now) => ({ ...now, ...changes }));
  const recorder = useTalkRecorder((recording) => change({ recording }));
  /** As it is when an answer comes. */
  const latest = useRef({ entry, recorder });
  // Set on every render, because save goes on after its awaits with the entry and recorder of the
  // render in which it was pressed.
  latest.current = { entry, recorder };

  /** What is still being recorded is kept with the entry. */
  const closeSheet = () => {
    setSheet(undefined);
    // Not awaited: the sheet goes at once, and the recording reaches the entry through the
    // callback given to the recorder.
    recorder.stop();
  };

  const save = () => {
    // One of three is enough: a running recording, a finished one, or notes. Notes of blanks alone
    // don't count, nor does a doctor's name without anything else.
    if (!recorder.recording && !entry.recording && !entry.notes.trim())
      return showAlert("Error", "Please record audio or add notes before saving.");
    return send(
      async () => {
        // A running recording takes the place of an earlier one. recorder.recording is a value of
        // the render that was pressed, so it is still true after the stop, and the check below can
        // tell a lost recording from an entry that never had one.
        const recording = recorder.recording ? await recorder.stop() : entry.recording;
        // It is lost, and the person has been told: they decide what to do without it.
        if (recorder.recording && !recording) return;
        const { doctor, date, notes } = entry;
        // The fresh recording is put in by hand, since the entry held here dates from before the
        // stop. Without it the comparison after sending would find a difference where there is
        // none.
        const content = contentOf({ ...entry, recording });
        const body = {
          consultation_id: consultationId(),
          patient_id: userId!,
          doctor_name: doctor || "Not specified",
          consultation_date: date,
          audio_data: recording?.base64 ?? null,
          notes,
        };
        // The key is made from the content and not from the body: the body holds a new
        // consultation id on each try, so the same entry tried twice would look like two.
        const { message } = await ask("POST /api/ehr/patient/create", { body, key: keyFor({ content }) });
        if (message) showAlert("Saved", message);
        else showAlert("Success", "Your consultation notes have been saved and summarized!");
        // Meanwhile the person may have begun another one: it goes on, above all a talk that is being recorded.
        const isSame = contentOf(latest.current.entry) === content;
        // If the notes sent were "knee pain" and now read "knee pain, left side", the contents
        // differ, and both the entry and its sheet stay as they are.
        if (isSame) setEntry(emptyEntry());
        // A running recording is not part of the entry until it ends, so equal contents do not
        // rule one out and it is asked for separately. The sheet for requests stays open if the
        // person has moved on to it.
        if (isSame && !latest.current.recorder.recording)
          setSheet((now) => (now === "record" ? undefined : now));
        records.reload();
      },
      "Failed to save consultation notes.",
      "Error creating EHR:",
    );
  };

  // Worked out here and not within Loaded, because the days offered in the request sheet come from
  // these records too. Until they are loaded there are none.
  const own = (records.data ?? []).filter(({ ehr_type }) => ehr_type === "patient");
  // The recording sheet is mounted anew each time it opens, which is when it asks for the
  // microphone. The request sheet stays mounted and is only hidden, as it holds its typed text
  // itself. Its days go through a Set, so two records of one day give one choice.
  return (
    <>
      <Screen
        title="Consultation Records"
        subtitle="Your EHR with AI summaries"
        right={
          <IconButton icon="+" label="Record Consultation" onPress={() => setSheet("record")} flush="right" />
        }
      >
        <Notice
          icon="🎙️"
          title="Record Your Consultations"
          text="Record conversations with your doctor and get AI-powered summaries for easy reference."
        />
        <Grid columns={2}>
          <Tile
            testID="record-consultation-btn"
            icon="🎤"
            title="Record Consultation"
            onPress={() => setSheet("record")}
          />
          <Tile
            testID="request-doctor-notes-btn"
            icon="📋"
            title="Request Doctor's Notes"
            onPress={() => setSheet("request")}
          />
        </Grid>
        <Failed load={requests} text="Your requests to doctors could not be loaded." />
        <Requests requests={requests.data ?? []} />
        <Loaded
          load={records}
          loading="Loading your records..."
          failed="Your records could not be loaded."
          empty={{
            icon: "📋",
            title: "No Records Yet",
            text: "Start recording your doctor consultations to build your personal health record.",
          }}
        >
          {(ehrs) => <Records own={own} shared={ehrs.filter(isSharedByDoctor)} />}
        </Loaded>
      </Screen>
      {sheet === "record" ? (
        <RecordingSheet
          entry={entry}
          onChange={change}
          recorder={recorder}
          saving={busy}
          onSave={save}
          onClose={closeSheet}
        />
      ) : null}
      <RequestDoctorNotesSheet
        visible={sheet === "request"}
        userId={userId ?? ""}
        days={[...new Set(own.map(({ consultation_date }) => consultation_date))]}
        onClose={() => setSheet(undefined)}
        onSent={requests.reload}
      />
    </>
  );
}

/**
 * A doctor's record counts only once it is marked as shared; one that is not shared appears in
 * neither section.
 */
const isSharedByDoctor = ({ ehr_type, shared_with_patient }: ConsultationEHR) =>
  ehr_type === "doctor" && shared_with_patient;

/**
 * Pending requests get a card each, declined ones only a common count. A request with another
 * status shows nothing here.
 */
const Requests = ({ requests }: { requests: EHRShareRequest[] }) => {
  const pending = requests.filter(({ status }) => status === "pending");
  const declined = requests.filter(({ status }) => status === "declined");
  // A date that dayText gives nothing for is shown as it came. Without a doctor's name the first
  // line is filtered out, so the subtitle does not begin with an empty line.
  return (
    <>
      {pending.length ? (
        <Section title="⏳ Pending Requests" subtitle="Waiting for doctor's response">
          {pending.map(({ request_id, consultation_date, doctor_name, created_at }) => (
            <Card
              key={request_id}
              title={`📅 ${dayText(consultation_date) ?? consultation_date}`}
              badge={<Badge tone="care" text="Pending" />}
              subtitle={[doctor_name ? `Doctor: ${doctor_name}` : "", `Sent: ${dayText(created_at)}`]
                .filter(Boolean)
                .join("\n")}
            />
          ))}
        </Section>
      ) : null}
      {declined.length ? (
        <Notice icon="ℹ️" tone="care" text={`${declined.length} request(s) were declined`} />
      ) : null}
    </>
  );
};

/**
 * Each section goes with its heading when it has no records, so a patient with only their own
 * notes sees no empty part for the doctor's.
 */
const Records = ({ own, shared }: { own: ConsultationEHR[]; shared: ConsultationEHR[] }) => (
  <>
    {own.length ? (
      <Section title="📋 My Consultation Notes">
        {own.map((ehr) => (
          <EHRSummaryCard key={ehr.ehr_id} ehr={ehr} />
        ))}
      </Section>
    ) : null}
    {shared.length ? (
      <Section title="🩺 Doctor's Clinical Notes" subtitle="Shared by your healthcare provider">
        {shared.map((ehr) => (
          <EHRSummaryCard key={ehr.ehr_id} ehr={ehr} />
        ))}
      </Section>
    ) : null}
  </>
);
