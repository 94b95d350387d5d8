import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { getStatusIndex } from "@/domain/caseStatus";
import { type CaseDispatch, type EmergencyCase, lacksPlace, type TrackedProvider } from "@/domain/emergency";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Notice } from "@/widgets/kit/Notice";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";
import { PhoneFact } from "./PhoneFact";

interface Props {
  record: EmergencyCase;
  paramedic?: TrackedProvider;
  ambulance?: TrackedProvider;
}

/** Who was asked for help, who took it on, and what they found. */
export function Responders({ record, paramedic, ambulance }: Props) {
  const { status, dispatch = {} } = record;
  // Nobody can be asked yet.
  if (lacksPlace(record)) return null;
  /** No hospital is in reach: none is being asked, and none will send a paramedic. */
  const { accepted_hospital, alerted_hospitals, no_nearby_hospitals, admin_notified_at } = dispatch;
  const alone =
    !accepted_hospital && !alerted_hospitals?.length && (!!no_nearby_hospitals || !!admin_notified_at);
  return (
    <>
      <Text kind="heading">Emergency Response Flow</Text>
      {alone ? (
        <Stage title="🏥 Nearby Hospitals" edge={color.care} badge={<Badge text="None" tone="care" />}>
          <Text kind="small">No registered hospital lies within 10 km.</Text>
        </Stage>
      ) : (
        <>
          <Hospitals status={status} dispatch={dispatch} />
          <Paramedic status={status} dispatch={dispatch} tracked={paramedic} />
        </>
      )}
      {dispatch.accepted_ambulance || status === "AMBULANCE_DISPATCHED" || status === "AMBULANCE_EN_ROUTE" ? (
        <Ambulance status={status} accepted={dispatch.accepted_ambulance} tracked={ambulance} />
      ) : null}
      <Assessment found={dispatch.assessment} />
      {dispatch.admin_notified_at ? (
        <Notice tone="care" icon="📋" text="Admin has been notified — No hospital responded within timeout" />
      ) : null}
    </>
  );
}

interface StageProps {
  title: string;
  badge: ReactNode;
  edge?: string;
  tint?: string;
  children: ReactNode;
}

const Stage = ({ title, badge, edge, tint, children }: StageProps) => (
  <Card title={title} right={badge} edge={edge} style={tint ? { backgroundColor: tint } : null}>
    {children}
  </Card>
);

interface PartProps {
  status: string;
  dispatch: CaseDispatch;
}

function Hospitals({ status, dispatch }: PartProps) {
  const {
    accepted_hospital: accepted,
    hospitals_alerted_count: count,
    alerted_hospitals: alerted = [],
  } = dispatch;
  const badge = () => {
    if (accepted) return <Badge text="1 Accepted ✓" solid tone="good" />;
    if (!count && status !== "HOSPITALS_ALERTED") return <Badge text="Pending" />;
    return (
      <View style={styles.busy}>
        <Spinner tone="care" />
        <Badge text={`${count ?? 5} Alerted`} tone="care" />
      </View>
    );
  };
  const body = () => {
    if (accepted)
      return (
        <>
          <Fact label="Hospital" value={accepted.name} strong />
          <PhoneFact phone={accepted.phone} />
        </>
      );
    if (!alerted.length) return <Text kind="small">Alerting 5 nearest hospitals...</Text>;
    return (
      <>
        {alerted.slice(0, 3).map(({ name, distance_km, eta_minutes }) => (
          <Fact key={name} label={name} value={`${distance_km}km • ${eta_minutes}min`} />
        ))}
        {alerted.length > 3 ? (
          <Text kind="small" tone="dim">
            +{alerted.length - 3} more hospitals alerted
          </Text>
        ) : null}
      </>
    );
  };
  return (
    <Stage title="🏥 Nearby Hospitals" edge={color.action} badge={badge()}>
      {body()}
    </Stage>
  );
}

/** Also while the ambulance is awaited and on the way to the hospital. */
const arrived = (status: string) => getStatusIndex(status) >= getStatusIndex("PARAMEDIC_ON_SCENE");

/** Zero stands for "not known" here; who has arrived is told by the status. */
const minutesText = (tracked?: TrackedProvider, accepted?: { eta_minutes?: number }) =>
  `${tracked?.eta_minutes || accepted?.eta_minutes || "--"} min`;

function Paramedic({ status, dispatch, tracked }: PartProps & { tracked?: TrackedProvider }) {
  const { accepted_paramedic: accepted, accepted_hospital: hospital } = dispatch;
  const state = () => {
    if (arrived(status)) return "On Scene ✓";
    return status === "PARAMEDIC_EN_ROUTE" || status === "ON_THE_WAY" ? "En Route 🏃" : "Assigned ✓";
  };
  if (accepted)
    return (
      <Stage title="👨‍⚕️ Paramedic" tint={color.goodTint} badge={<Badge text={state()} solid tone="good" />}>
        <Fact label="Name" value={accepted.name} strong />
        {accepted.hospital_name ? <Fact label="From" value={accepted.hospital_name} /> : null}
        <PhoneFact phone={accepted.phone} />
        <Fact label="ETA" value={arrived(status) ? "Arrived" : minutesText(tracked, accepted)} strong />
      </Stage>
    );
  return (
    <Stage
      title="👨‍⚕️ Paramedic"
      tint={color.goodTint}
      badge={<Badge text={hospital ? "Awaiting Assignment" : "Pending"} />}
    >
      <Text kind="small">
        {hospital
          ? `Waiting for ${hospital.name} to assign a paramedic...`
          : "Paramedic will be assigned once a hospital accepts"}
      </Text>
      <Fact label="ETA">
        <Text kind="strong" tone="care">
          Pending
        </Text>
      </Fact>
    </Stage>
  );
}

const Ambulance = ({
  status,
  accepted,
  tracked,
}: {
  status: string;
  accepted: CaseDispatch["accepted_ambulance"];
  tracked?: TrackedProvider;
}) => (
  <Stage
    title="🚑 Ambulance"
    tint={color.careTint}
    badge={<Badge text="Critical — Dispatched" tone="emergency" />}
  >
    {accepted ? (
      <>
        <Fact label="Driver" value={accepted.name} strong />
        <PhoneFact phone={accepted.phone} />
        {accepted.vehicle_number ? <Fact label="Vehicle" value={accepted.vehicle_number} /> : null}
        <Fact
          label="ETA"
          value={
            /^(LOCATION_REACHED|HOSPITAL_ARRIVED)$/.test(status) ? "Arrived" : minutesText(tracked, accepted)
          }
          strong
        />
      </>
    ) : (
      <Text kind="small">Dispatching nearest ambulance...</Text>
    )}
  </Stage>
);

const Assessment = ({ found }: { found: CaseDispatch["assessment"] }) =>
  found ? (
    <Stage
      title="📋 Assessment"
      edge={found.ambulance_required ? color.emergency : color.good}
      badge={
        <Badge
          text={found.patient_criticality ?? ""}
          tone={found.patient_criticality === "CRITICAL" ? "emergency" : "good"}
        />
      }
    >
      {found.assessment_notes ? <Text kind="small">{found.assessment_notes}</Text> : null}
      <Text kind="small">
        {found.ambulance_required
          ? "🚑 Ambulance dispatched due to critical condition"
          : "✅ Being handled by paramedic on-site"}
      </Text>
    </Stage>
  ) : null;

const styles = StyleSheet.create({
  busy: { flexDirection: "row", alignItems: "center", gap: space.s },
});
