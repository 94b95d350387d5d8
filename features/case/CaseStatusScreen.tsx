import { useLocalSearchParams } from "expo-router";
import { useDeferredValue, useState } from "react";
import { isActiveCase } from "@/domain/caseStatus";
import { type EmergencyCase, isBookedTransport, mustSayWhere } from "@/domain/emergency";
import { isSignedOut, RequestError } from "@/platform/request";
import { keyOf, useLoad } from "@/services/load";
import { goBack } from "@/services/navigation";
import { leadToLogin } from "@/services/signOut";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loading } from "@/widgets/kit/States";
import { ArrivalCard, CurrentStatus, FirstEstimate } from "./Arrival";
import { AssignedParamedic, CaseFacts, EmergencyNumbers } from "./CaseFacts";
import { CaseHeader } from "./CaseHeader";
import { ChatSheet } from "./ChatSheet";
import { loadSupport, type Relative, shareSupport } from "./calls";
import { arrivalEstimate } from "./estimate";
import { FamilyShareSheet } from "./FamilyShareSheet";
import { HospitalSupport } from "./HospitalSupport";
import { NoHospitalNotice } from "./NoHospitalNotice";
import { Patient } from "./Patient";
import { Responders } from "./Responders";
import { SayWhere } from "./SayWhere";
import { ShareLocationSheet } from "./ShareLocationSheet";
import { StatusProgress } from "./StatusProgress";
import { Timeline } from "./Timeline";
import { Tracking } from "./Tracking";
import { TransportCase } from "./TransportCase";
import { TriageAnswers } from "./TriageAnswers";
import { TriageQuestions } from "./TriageQuestions";
import { Urgent } from "./Urgent";
import { useCancel } from "./useCancel";
import { type LiveCase, useLiveCase } from "./useLiveCase";
import { usePoints } from "./usePoints";
import { useResponders } from "./useResponders";
import { useTriage } from "./useTriage";
import { useWhere } from "./useWhere";

/** How help that was called, or a vehicle that was booked, is getting on. */
export function CaseStatusScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const live = useLiveCase(id);
  if (live.record) {
    const Page = isBookedTransport(live.record) ? TransportCase : Emergency;
    return <Page id={id} record={live.record} live={live} />;
  }
  if (live.loading)
    return (
      <Screen>
        <Loading text="Loading case details..." />
      </Screen>
    );
  return <NoCase error={live.error} />;
}

function NoCase({ error }: { error: unknown }) {
  const refused = error instanceof RequestError && error.isFinal ? error : undefined;
  const signedOut = isSignedOut(error);
  return (
    <Screen>
      <Empty
        icon={refused ? "❌" : "📡"}
        title={refused ? "Case not found" : "Connecting..."}
        text={
          refused
            ? signedOut
              ? refused.detail
              : undefined
            : "The case cannot be loaded right now. It shows here as soon as it can."
        }
        action={
          signedOut
            ? { title: "Sign In", onPress: () => leadToLogin() }
            : { title: "Go Back", onPress: goBack }
        }
      />
      <EmergencyNumbers />
    </Screen>
  );
}

interface Props {
  id: string;
  record: EmergencyCase;
  live: LiveCase;
}

type Sheet = "location" | "chat" | "family";

/** An emergency from the moment it is raised until it ends. */
function Emergency({ id, record, live }: Props) {
  const userId = useUserId();
  const { status, dispatch, patient_profile } = record;
  const active = isActiveCase(status);
  const atHospital = status === "HOSPITAL_ARRIVED";

  const responders = useResponders(id, record);
  const { here, location } = useWhere(record);
  const placed = { ...record, location };
  const triage = useTriage(record);
  const cancel = useCancel(record, live.refresh);
  usePoints(record);
  const [sheet, setSheet] = useState<Sheet>();
  const [notice, setNotice] = useState<"read" | "open">();

  // The support case opens on arrival at the hospital and outlives the emergency.
  const support = useLoad(
    keyOf("GET /api/hospital-case/by-emergency/:caseId", { caseId: id, over: atHospital || !active }),
    () => loadSupport(id),
    { poll: atHospital ? 30_000 : undefined },
  );
  const held = support.data ?? undefined;

  const minutes = arrivalEstimate(record, responders.paramedic, responders.ambulance);
  const alone = status === "NO_NEARBY_HOSPITALS" || !!dispatch?.no_nearby_hospitals;
  // Open until it is read: it must not vanish under the finger when help is found.
  if (alone && !notice) setNotice("open");
  const close = () => setSheet(undefined);
  /** What fills the first view is seen at once, and the rest is drawn below it. */
  const isSeen = useDeferredValue(true, false);

  const giveAccess = async (relative: Relative) => {
    const reply = await shareSupport(held!._id, id, userId!, relative);
    support.reload();
    return reply;
  };

  return (
    <Screen header={<CaseHeader record={record} minutes={minutes} live={live} />} refresh={live}>
      {active ? <Urgent record={record} /> : null}
      {mustSayWhere(record) ? <SayWhere record={record} onSaid={live.refresh} /> : null}
      <FirstEstimate record={record} />
      <StatusProgress status={status} />
      {isSeen ? (
        <>
          {triage.open && !atHospital ? (
            <TriageQuestions questions={triage.questions} onSend={triage.send} />
          ) : null}
          <TriageAnswers answers={patient_profile?.triage_answers} />
          <ArrivalCard record={record} minutes={minutes} />
          <CurrentStatus record={record} />
          <Tracking
            record={placed}
            {...responders}
            here={here}
            live={live.live}
            onShare={() => setSheet("location")}
          />
          <CaseFacts record={record} />
          <Patient details={record.patientDetails} />
          <AssignedParamedic record={record} />
          <EmergencyNumbers />
          <Timeline entries={record.timeline} />
          {active ? <Responders record={record} {...responders} /> : null}
          {active && !atHospital ? (
            <Button kind="danger" title={cancel.title} onPress={cancel.ask} busy={cancel.busy} />
          ) : null}
          {atHospital || held ? (
            <HospitalSupport
              support={held}
              onChat={() => setSheet("chat")}
              onShare={() => setSheet("family")}
            />
          ) : null}

          <ShareLocationSheet record={placed} visible={sheet === "location"} onClose={close} />
          <ChatSheet visible={sheet === "chat"} onClose={close} supportId={held?._id} userId={userId} />
          <FamilyShareSheet
            visible={sheet === "family"}
            onClose={close}
            support={held}
            patient={patient_profile?.name}
            onCreate={giveAccess}
          />
          <NoHospitalNotice visible={notice === "open"} onClose={() => setNotice("read")} />
        </>
      ) : null}
    </Screen>
  );
}
