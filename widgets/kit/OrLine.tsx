import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Text } from "./Text";

/** Between two ways to the same thing. */
export const OrLine = () => (
  <View style={styles.row}>
    <View style={styles.line} />
    <Text kind="small" tone="dim">
      OR
    </Text>
    <View style={styles.line} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m },
  line: { flex: 1, height: 1, backgroundColor: color.line },
});
