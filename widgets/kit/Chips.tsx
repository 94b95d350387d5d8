import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props<T extends string> {
  /** What is being chosen, for a screen reader. */
  label: string;
  options: readonly T[];
  /** One text, or a list where several may be chosen. */
  value: T | readonly T[] | null | undefined;
  onChange: (option: T) => void;
  /** Draws another text than the value itself. */
  textOf?: (option: T) => string;
  disabled?: boolean;
}

/** A choice from a few short texts. A tap reports its option; what it means is the screen's to say. */
export function Chips<T extends string>({ label, options, value, onChange, textOf, disabled }: Props<T>) {
  const several = Array.isArray(value);
  return (
    <View role={several ? "group" : "radiogroup"} aria-label={label} style={styles.row}>
      {options.map((option) => {
        const chosen = several ? value.includes(option) : value === option;
        return (
          <Press
            key={option}
            role={several ? "checkbox" : "radio"}
            aria-checked={chosen}
            disabled={disabled}
            onPress={() => onChange(option)}
            style={[styles.chip, chosen && styles.chosen]}
          >
            <Text kind="label" tone={chosen ? "action" : "ink"}>
              {textOf ? textOf(option) : option}
            </Text>
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  chip: {
    alignItems: "center",
    paddingHorizontal: space.l + 2,
    borderRadius: radius.round,
    borderWidth: 1.5,
    borderColor: color.line,
    backgroundColor: color.card,
  },
  chosen: { borderColor: color.action, backgroundColor: color.actionTint },
});
