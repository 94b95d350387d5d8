import { StyleSheet, View } from "react-native";
import { chosen, color, radius, space } from "@/platform/theme";
import { Choice, type ChoiceProps } from "./Choice";
import { type NamedOption, named, type Option } from "./option";
import { Press } from "./Press";
import { Text } from "./Text";

interface RadioOption<T extends string> extends NamedOption<T> {
  /** Below the label. */
  note?: string;
}

interface Props<T extends string> extends ChoiceProps {
  options: readonly Option<T, RadioOption<T>>[];
  value: T | undefined;
  onChange: (id: T) => void;
  disabled?: boolean;
}

/** One answer of several that are too long for chips, each on a line of its own. */
export const Radios = <T extends string>({ options, value, onChange, disabled, ...choice }: Props<T>) => (
  <Choice {...choice} style={styles.options}>
    {named(options).map(({ id, label, icon, note }) => (
      <Press
        key={id}
        role="radio"
        aria-checked={id === value}
        disabled={disabled}
        onPress={() => onChange(id)}
        style={[styles.option, id === value && styles.chosen]}
      >
        <View style={[styles.ring, id === value && styles.filled]} />
        <View style={styles.text}>
          <Text>{icon ? `${icon} ${label}` : label}</Text>
          {note ? (
            <Text kind="small" tone="dim">
              {note}
            </Text>
          ) : null}
        </View>
      </Press>
    ))}
  </Choice>
);

const styles = StyleSheet.create({
  options: { gap: space.s },
  option: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-start",
    gap: space.m,
    padding: space.m,
    borderRadius: radius.small,
    borderWidth: 1,
    borderColor: color.edge,
    backgroundColor: color.card,
  },
  chosen,
  ring: { width: 22, height: 22, borderRadius: radius.round, borderWidth: 2, borderColor: color.edge },
  filled: { borderWidth: 7, borderColor: color.action },
  text: { flex: 1 },
});
