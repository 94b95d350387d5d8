import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useNarrow } from "@/platform/room";
import { color, radius, space, touchSize } from "@/platform/theme";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props {
  label: string;
  /** What a screen reader says in its place, where several have the same label. */
  spoken?: string;
  /** What is counted. */
  unit: string;
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
}

/** A number that goes up and down by one, and on and on while a button is held. */
export function Counter({ label, spoken = label, unit, value, onChange, min = 0, max = 20 }: Props) {
  const narrow = useNarrow();
  const [held, setHeld] = useState(0);
  const change = (step: number) => onChange(Math.min(max, Math.max(min, value + step)));

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new value asks for the next
  useEffect(() => {
    if (!held) return;
    if (held > 0 ? value >= max : value <= min) return setHeld(0);
    const timer = setTimeout(() => change(held), 90);
    return () => clearTimeout(timer);
  }, [held, value]);

  const button = (sign: string, says: string, step: number, end: number) => (
    <Press
      label={`${spoken}, ${says}`}
      disabled={value === end}
      onPress={() => change(step)}
      onLongPress={() => setHeld(step)}
      onPressOut={() => setHeld(0)}
      style={styles.button}
    >
      <Text kind="large" tone="action" allowFontScaling={false}>
        {sign}
      </Text>
    </Press>
  );
  const amount = (
    <View aria-live="polite" style={[styles.value, narrow && styles.above]}>
      <Text kind="large" center>
        {value}
      </Text>
      <Text kind="tiny" tone="dim" center>
        {unit}
      </Text>
    </View>
  );
  return (
    <View role="group" aria-label={spoken} style={styles.counter}>
      <Text kind="label" style={styles.label}>
        {label}
      </Text>
      <View style={[styles.controls, narrow && styles.below]}>
        {narrow ? amount : null}
        {button("−", "less", -1, min)}
        {narrow ? null : amount}
        {button("+", "more", 1, max)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  counter: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
  label: { flex: 1, minWidth: 110 },
  controls: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    marginLeft: "auto",
  },
  // Both buttons stay beside the label, however long the unit is.
  value: { minWidth: 68, maxWidth: 104, paddingHorizontal: space.xs },
  above: { flexBasis: "100%", maxWidth: "100%" },
  below: { width: "100%" },
  button: {
    width: touchSize,
    alignItems: "center",
    borderRadius: radius.round,
    borderWidth: 1,
    borderColor: color.edge,
  },
});
