import { StyleSheet, View } from "react-native";
import { color, radius } from "@/platform/theme";

interface Props {
  label: string;
  /** From 0 to 1. */
  value: number;
  fill?: string;
}

export function Progress({ label, value, fill = color.action }: Props) {
  const percent = Math.round(Math.min(1, Math.max(0, value)) * 100);
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={styles.track}
    >
      <View style={[styles.bar, { width: `${percent}%`, backgroundColor: fill }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 8, borderRadius: radius.round, backgroundColor: color.line, overflow: "hidden" },
  bar: { height: 8, borderRadius: radius.round },
});
