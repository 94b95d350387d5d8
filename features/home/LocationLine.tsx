import { StyleSheet, View } from "react-native";
import { useNarrow, useWindow } from "@/platform/room";
import { space } from "@/platform/theme";
import { IconButton } from "@/widgets/kit/IconButton";
import { Switch } from "@/widgets/kit/Switch";
import { Text } from "@/widgets/kit/Text";
import { localityLines, useLocality } from "./locality";

/** The height of what will be found, kept while it is looked up: the SOS button below must not move. */
const twoLines = 42;

export function LocationLine() {
  const { on, locating, locality, locate, toggle } = useLocality();
  const { fontScale } = useWindow();
  const narrow = useNarrow();
  const [first, second] = localityLines(on, locating, locality);
  return (
    <View style={styles.line}>
      <Text aria-hidden>📍</Text>
      <Switch label="Use my location" value={on} onChange={toggle} />
      <IconButton
        quiet
        icon="🔄"
        label="Find my location again"
        busy={locating}
        disabled={!on}
        onPress={locate}
        style={styles.refresh}
      />
      <View
        aria-live="polite"
        style={[styles.place, narrow && styles.below, { minHeight: twoLines * fontScale }]}
      >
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
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
  refresh: { alignItems: "flex-start" },
  place: { flex: 1, alignItems: "flex-end", justifyContent: "center" },
  below: { flexBasis: "100%", alignItems: "flex-start" },
  off: { fontStyle: "italic", fontWeight: "400" },
});
