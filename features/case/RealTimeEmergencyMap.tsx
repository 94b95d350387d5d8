import { StyleSheet, View } from "react-native";
import type { TrackedProvider } from "@/domain/emergency";
import type { LatLng } from "@/domain/geo";
import { openOnMap } from "@/platform/links";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import type { Words } from "./words";

interface Props {
  patient: LatLng;
  paramedic?: TrackedProvider;
  ambulance?: TrackedProvider;
  words: Pick<Words, "place" | "vehicle">;
}

/** Where the emergency is and which responders are on the way; the map itself opens in the maps app. */
export function RealTimeEmergencyMap({ patient, paramedic, ambulance, words: { place, vehicle } }: Props) {
  const minutes = ambulance?.eta_minutes ?? paramedic?.eta_minutes ?? undefined;
  const paramedicSeen = !!paramedic?.location?.lat;
  const ambulanceSeen = !!ambulance?.location?.lat;
  /** Who has arrived stays on the map, and is no longer on the way. */
  const isComing = (responder: TrackedProvider) => responder.eta_minutes !== 0;
  return (
    <View style={styles.box}>
      {minutes === undefined ? null : (
        <View style={styles.estimate}>
          <Text kind="strong" tone="onColor">
            Estimated Arrival
          </Text>
          <Text kind="large" tone="onColor">
            {minutes} min
          </Text>
        </View>
      )}
      <View style={styles.panel}>
        <Text aria-hidden style={styles.pin}>
          📍
        </Text>
        <Text kind="strong" tone="good">
          {place}
        </Text>
        <Text kind="small">{`${patient.lat.toFixed(4)}, ${patient.lng.toFixed(4)}`}</Text>
        {paramedicSeen && isComing(paramedic) ? <Text kind="small">🏍️ Paramedic en route</Text> : null}
        {ambulanceSeen && isComing(ambulance) ? (
          <Text kind="small">{`${vehicle.icon} ${vehicle.name} en route`}</Text>
        ) : null}
        <Button
          kind="good"
          title="🗺️ Open in Maps"
          onPress={() => openInMaps(patient, place)}
          style={styles.open}
        />
      </View>
      <View style={styles.legend}>
        <View style={styles.dot} />
        <Text kind="tiny">Your Location</Text>
        {ambulanceSeen ? <Text kind="tiny">{`${vehicle.icon} ${vehicle.name}`}</Text> : null}
        {paramedicSeen ? <Text kind="tiny">🏍️ Paramedic</Text> : null}
      </View>
      {paramedicSeen ? (
        <Responder icon="🏍️" type="Paramedic" name={paramedic.name || "First Responder"} of={paramedic} />
      ) : null}
      {ambulanceSeen ? (
        <Responder
          icon={vehicle.icon}
          type={vehicle.name}
          name={ambulance.vehicle_number || vehicle.unknown}
          of={ambulance}
        />
      ) : null}
    </View>
  );
}

const Responder = ({
  icon,
  type,
  name,
  of,
}: {
  icon: string;
  type: string;
  name: string;
  of: TrackedProvider;
}) => {
  const urgent = type === "Ambulance";
  const tint = urgent ? color.emergencyTint : color.actionTint;
  const eta = of.eta_minutes ?? undefined;
  return (
    <View
      style={[
        styles.responder,
        { backgroundColor: tint, borderColor: urgent ? color.emergency : color.action },
      ]}
    >
      <Row
        icon={icon}
        tint={color.card}
        title={name}
        subtitle={type}
        right={
          eta === undefined ? null : <Badge text={`${eta} min`} tone={urgent ? "emergency" : "action"} />
        }
      />
    </View>
  );
};

const openInMaps = ({ lat, lng }: LatLng, place: string) =>
  openOnMap({ latitude: lat, longitude: lng }, `${lat},${lng}(${place})`);

const styles = StyleSheet.create({
  box: { overflow: "hidden", borderRadius: radius.small, borderWidth: 1, borderColor: color.line },
  estimate: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    backgroundColor: color.action,
  },
  panel: { alignItems: "center", gap: space.xs, padding: space.l, backgroundColor: color.goodTint },
  pin: { fontSize: 32, lineHeight: 42 },
  open: { marginTop: space.s, borderRadius: radius.round },
  legend: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    gap: space.s,
    padding: space.s,
  },
  dot: { width: 10, height: 10, borderRadius: radius.round, backgroundColor: color.emergency },
  responder: { padding: space.m, borderLeftWidth: 4 },
});
