import { StyleSheet, View } from "react-native";
import type { EmergencyCase, TrackedProvider } from "@/domain/emergency";
import { type GeoPoint, knownPoint, toLatLng } from "@/domain/geo";
import { space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";
import { LiveBadge } from "./LiveBadge";
import { RealTimeEmergencyMap } from "./RealTimeEmergencyMap";
import { wordsFor } from "./words";

interface Props {
  record: EmergencyCase;
  paramedic?: TrackedProvider;
  ambulance?: TrackedProvider;
  /** Where the device is, when it is with the patient. */
  here?: GeoPoint;
  live: boolean;
  onShare: () => void;
}

export function Tracking({ record, paramedic, ambulance, here, live, onShare }: Props) {
  const { location } = record;
  const point = here ?? knownPoint(location);
  if (!point && !location?.address) return null;
  return (
    <Card title="📍 Live Tracking" right={live ? <LiveBadge /> : null}>
      {point ? (
        <RealTimeEmergencyMap
          patient={toLatLng(point)}
          paramedic={paramedic}
          ambulance={ambulance}
          words={wordsFor(record)}
        />
      ) : null}
      {here || !point ? (
        <View style={styles.row}>
          <Text aria-hidden>📍</Text>
          <Text kind="small" style={styles.grow}>
            {location?.address || (here && pointText(here))}
          </Text>
          {here ? <Badge text="Live" tone="good" /> : null}
        </View>
      ) : null}
      <Button kind="outline" title="📤 Share My Location with Family" onPress={onShare} />
    </Card>
  );
}

export const pointText = ({ latitude, longitude }: GeoPoint) =>
  `${latitude.toFixed(6)}, ${longitude.toFixed(6)}`;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.s },
  grow: { flex: 1 },
});
