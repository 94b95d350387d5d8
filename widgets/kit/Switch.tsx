import { StyleSheet, View } from "react-native";
import { color, radius } from "@/platform/theme";
import { Press } from "./Press";

interface Props {
  label: string;
  value: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
}

/** Turns one thing on or off at once. */
export const Switch = ({ label, value, onChange, disabled }: Props) => (
  <Press
    role="switch"
    label={label}
    aria-checked={value}
    disabled={disabled}
    onPress={() => onChange(!value)}
  >
    <View style={[styles.track, value && styles.trackOn]}>
      <View style={[styles.thumb, value && styles.thumbOn]} />
    </View>
  </Press>
);

const styles = StyleSheet.create({
  track: { width: 44, height: 26, padding: 3, borderRadius: radius.round, backgroundColor: color.line },
  trackOn: { backgroundColor: "#A5D6A7" },
  thumb: { width: 20, height: 20, borderRadius: radius.round, backgroundColor: color.muted },
  thumbOn: { alignSelf: "flex-end", backgroundColor: color.good },
});
