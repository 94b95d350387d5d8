import { useState } from "react";
import { isActiveCase } from "@/domain/caseStatus";
import type { EmergencyCase } from "@/domain/emergency";
import { isMortuary } from "@/domain/transport";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Screen } from "@/widgets/kit/Screen";
import { ArrivalCard, CurrentStatus } from "./Arrival";
import { CaseFacts, EmergencyNumbers } from "./CaseFacts";
import { CaseHeader } from "./CaseHeader";
import { arrivalEstimate } from "./estimate";
import { Patient } from "./Patient";
import { PhoneFact } from "./PhoneFact";
import { ShareLocationSheet } from "./ShareLocationSheet";
import { Timeline } from "./Timeline";
import { Tracking } from "./Tracking";
import { useCancel } from "./useCancel";
import type { LiveCase } from "./useLiveCase";
import { usePoints } from "./usePoints";
import { useResponders } from "./useResponders";
import { useWhere } from "./useWhere";

interface Props {
  id: string;
  record: EmergencyCase;
  live: LiveCase;
}

/** A vehicle that somebody has booked, from the booking until the journey ends. */
export function TransportCase({ id, record, live }: Props) {
  const responders = useResponders(id, record);
  const { here, location } = useWhere(record);
  const placed = { ...record, location };
  const cancel = useCancel(record, live.refresh);
  usePoints(record);
  const [sharing, setSharing] = useState(false);

  const minutes = arrivalEstimate(record, responders.paramedic, responders.ambulance);
  const mourned = isMortuary(record.type);
  const awaited = isActiveCase(record.status) && record.status !== "IN_PROGRESS";

  return (
    <Screen header={<CaseHeader record={record} minutes={minutes} live={live} />} refresh={live}>
      <ArrivalCard record={record} minutes={minutes} />
      <CurrentStatus record={record} />
      {awaited ? (
        <Tracking
          record={placed}
          {...responders}
          here={here}
          live={live.live}
          onShare={() => setSharing(true)}
        />
      ) : null}
      <Vehicle vehicle={record.dispatch?.accepted_ambulance} />
      <CaseFacts record={record} />
      {mourned ? null : <Patient details={record.patientDetails} />}
      <Timeline entries={record.timeline} />
      {mourned ? null : <EmergencyNumbers />}
      {awaited ? <Button kind="danger" title={cancel.title} onPress={cancel.ask} busy={cancel.busy} /> : null}
      <ShareLocationSheet record={placed} visible={sharing} onClose={() => setSharing(false)} />
    </Screen>
  );
}

const Vehicle = ({ vehicle }: { vehicle: NonNullable<EmergencyCase["dispatch"]>["accepted_ambulance"] }) =>
  vehicle ? (
    <Card title="🚐 Vehicle">
      <Fact label="Driver" value={vehicle.name} strong />
      <PhoneFact phone={vehicle.phone} />
      {vehicle.vehicle_number ? <Fact label="Vehicle" value={vehicle.vehicle_number} /> : null}
    </Card>
  ) : null;
