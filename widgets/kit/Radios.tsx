import { StyleSheet, View } from "react-native";
import { useOneStop } from "@/platform/oneStop";
import { color, radius, space } from "@/platform/theme";
import { named, type Option } from "./option";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props<T extends string> {
  /** What is being chosen, for a screen reader. */
  label: string;
  options: readonly Option<T>[];
  value: T | undefined;
  onChange: (id: T) => void;
  disabled?: boolean;
}

/** One answer of several that are too long for chips, each on a line of its own. */
export function Radios<T extends string>({ label, options, value, onChange, disabled }: Props<T>) {
  const group = useOneStop();
  return (
    <View {...group} role="radiogroup" aria-label={label} style={styles.options}>
      {options.map(named).map(({ id, label }) => {
        const selected = id === value;
        return (
          <Press
            key={id}
            role="radio"
            aria-checked={selected}
            disabled={disabled}
            onPress={() => onChange(id)}
            style={[styles.option, selected && styles.selected]}
          >
            <View style={[styles.ring, selected && styles.filled]} />
            <Text kind={selected ? "strong" : "body"} style={styles.text}>
              {label}
            </Text>
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  options: { gap: space.s },
  option: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-start",
    gap: space.m,
    padding: space.m,
    borderRadius: radius.small,
    borderWidth: 1.5,
    borderColor: color.line,
  },
  selected: { borderColor: color.action, backgroundColor: color.actionTint },
  ring: { width: 22, height: 22, borderRadius: radius.round, borderWidth: 2, borderColor: color.muted },
  filled: { borderWidth: 7, borderColor: color.action },
  text: { flex: 1 },
});
