import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "./Press";

interface Props {
  label: string;
  value: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
  /** Words before it; then the whole line answers a tap. */
  children?: ReactNode;
}

/** Turns one thing on or off at once. */
export const Switch = ({ label, value, onChange, disabled, children }: Props) => (
  <Press
    role="switch"
    label={label}
    aria-checked={value}
    disabled={disabled}
    onPress={() => onChange(!value)}
    style={children ? styles.row : styles.alone}
  >
    {children ? <View style={styles.words}>{children}</View> : null}
    <View style={[styles.track, value && styles.trackOn]}>
      <View style={[styles.thumb, value && styles.thumbOn]} />
    </View>
  </Press>
);

const styles = StyleSheet.create({
  alone: { alignItems: "flex-end" },
  row: { flexDirection: "row", alignItems: "center", gap: space.m, paddingVertical: space.xs },
  words: { flex: 1, flexDirection: "row", flexWrap: "wrap", columnGap: space.xs + 2 },
  track: { width: 44, height: 26, padding: 3, borderRadius: radius.round, backgroundColor: color.line },
  trackOn: { backgroundColor: "#A5D6A7" },
  thumb: { width: 20, height: 20, borderRadius: radius.round, backgroundColor: color.edge },
  thumbOn: { alignSelf: "flex-end", backgroundColor: color.good },
});
