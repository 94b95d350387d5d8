import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props {
  label: string;
  value: boolean;
  onChange: (ticked: boolean) => void;
  /** Drawn instead of the label, for a line that holds links. */
  children?: ReactNode;
}

/** A box to tick; the whole line answers a tap. */
export const Tick = ({ label, value, onChange, children }: Props) => (
  <Press
    role="checkbox"
    label={label}
    aria-checked={value}
    onPress={() => onChange(!value)}
    style={styles.row}
  >
    <View style={[styles.box, value && styles.ticked]}>
      {value ? (
        <Text kind="label" tone="onColor">
          ✓
        </Text>
      ) : null}
    </View>
    <View style={styles.text}>{children ?? <Text kind="small">{label}</Text>}</View>
  </Press>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "flex-start", gap: space.m },
  box: {
    width: 26,
    height: 26,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 7,
    borderWidth: 2,
    borderColor: color.muted,
    backgroundColor: color.card,
  },
  ticked: { backgroundColor: color.action, borderColor: color.action },
  text: { flex: 1 },
});
