import { ActivityIndicator, StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Press } from "@/widgets/kit/Press";
import { Switch } from "@/widgets/kit/Switch";
import { Text } from "@/widgets/kit/Text";
import { localityLines, useLocality } from "./locality";

export function LocationLine() {
  const { on, locating, locality, locate, toggle } = useLocality();
  const [first, second] = localityLines(on, locating, locality);
  return (
    <View style={styles.line}>
      <Text aria-hidden>📍</Text>
      <Switch label="Use my location" on={on} onChange={toggle} />
      <Press
        label="Find my location again"
        disabled={!on || locating}
        onPress={locate}
        style={styles.refresh}
      >
        {locating ? <ActivityIndicator size="small" color={color.action} /> : <Text>🔄</Text>}
      </Press>
      <View aria-live="polite" style={styles.place}>
        <Text kind="label" numberOfLines={1} tone={on ? "ink" : "dim"} style={!on && styles.off}>
          {first}
        </Text>
        {second ? (
          <Text kind="small" tone="dim" numberOfLines={1}>
            {second}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: space.s, minHeight: 48 },
  refresh: { alignItems: "flex-start" },
  place: { flex: 1, alignItems: "flex-end" },
  off: { fontStyle: "italic", fontWeight: "400" },
});
