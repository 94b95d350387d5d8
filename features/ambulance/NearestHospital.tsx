import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { IconButton } from "@/widgets/kit/IconButton";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";
import type { Arrival } from "./useArrival";

interface Props {
  arrival: Arrival;
  onLocate?: () => void;
}

/** What the response times are worked out from. */
export function NearestHospital({ arrival: { estimating, hospital, estimate }, onLocate }: Props) {
  if (estimating)
    return (
      <View role="status" style={styles.banner}>
        <Spinner />
        <Text kind="small" style={styles.words}>
          Calculating response time based on your location...
        </Text>
      </View>
    );
  if (!hospital)
    return (
      <View style={styles.banner}>
        <Text aria-hidden>📍</Text>
        <Text kind="small" style={styles.words}>
          Using estimated response times
        </Text>
        {onLocate ? <Button kind="plain" title="Use my location" onPress={onLocate} /> : null}
      </View>
    );
  return (
    <View style={styles.banner}>
      <Text aria-hidden>📍</Text>
      <View style={styles.words}>
        <Text kind="small">
          Nearest hospital: <Text kind="label">{hospital.distanceKm.toFixed(1)} km</Text> away
        </Text>
        {hospital.name ? (
          <Text kind="small" tone="dim">
            {hospital.name}
          </Text>
        ) : null}
      </View>
      <IconButton quiet icon="↻" label="Calculate again" onPress={estimate} tone="action" />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignContent: "center",
    alignItems: "center",
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: space.l,
    paddingVertical: space.xs,
    borderRadius: radius.small,
    backgroundColor: color.actionTint,
  },
  words: { flex: 1, minWidth: 88 },
});
