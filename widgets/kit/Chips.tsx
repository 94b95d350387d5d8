import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Label } from "./Label";
import { named, type Option } from "./option";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props<T extends string> {
  label: string;
  required?: boolean;
  options: readonly Option<T>[];
  /** One id, or a list where several may be chosen. */
  value: T | readonly T[] | null | undefined;
  /** Hears which chip was tapped; what that means is the screen's to say. */
  onChange: (id: T) => void;
  error?: string;
  disabled?: boolean;
}

/** A choice from a few short texts. */
export function Chips<T extends string>({
  label,
  required,
  options,
  value,
  onChange,
  error,
  disabled,
}: Props<T>) {
  const several = Array.isArray(value);
  return (
    <View style={styles.field}>
      <Label text={label} required={required} />
      <View role={several ? "group" : "radiogroup"} aria-label={label} style={styles.chips}>
        {options.map(named).map(({ id, label, icon }) => {
          const chosen = several ? value.includes(id) : value === id;
          return (
            <Press
              key={id}
              role={several ? "checkbox" : "radio"}
              aria-checked={chosen}
              disabled={disabled}
              onPress={() => onChange(id)}
              style={[styles.chip, chosen && styles.chosen]}
            >
              <Text kind="label" tone={chosen ? "action" : "ink"}>
                {icon ? `${icon} ${label}` : label}
              </Text>
            </Press>
          );
        })}
      </View>
      {error ? (
        <Text kind="small" tone="emergency" role="alert">
          {error}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.s },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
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
