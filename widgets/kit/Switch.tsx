import { StyleSheet, View } from "react-native";
import { color, radius } from "@/platform/theme";
import { Press } from "./Press";

interface Props {
  label: string;
  on: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
}

/** Turns one thing on or off at once. */
export const Switch = ({ label, on, onChange, disabled }: Props) => (
  <Press role="switch" label={label} aria-checked={on} disabled={disabled} onPress={() => onChange(!on)}>
    <View style={[styles.track, on && styles.trackOn]}>
      <View style={[styles.thumb, on && styles.thumbOn]} />
    </View>
  </Press>
);

const styles = StyleSheet.create({
  track: { width: 44, height: 26, padding: 3, borderRadius: radius.round, backgroundColor: color.line },
  trackOn: { backgroundColor: "#A5D6A7" },
  thumb: { width: 20, height: 20, borderRadius: radius.round, backgroundColor: color.muted },
  thumbOn: { alignSelf: "flex-end", backgroundColor: color.good },
});
