import { StyleSheet, View } from "react-native";
import { useRoom } from "@/platform/room";
import { chosen, color, radius, space } from "@/platform/theme";
import { Choice, type ChoiceProps } from "./Choice";
import { named, type Option } from "./option";
import { Press } from "./Press";
import { Strip } from "./Strip";
import { Text } from "./Text";

interface Props<T extends string> extends ChoiceProps {
  options: readonly Option<T>[];
  /** One id, or a list where several may be chosen. */
  value: T | readonly T[] | null | undefined;
  /** Hears which chip was tapped; what that means is the screen's to say. */
  onChange: (id: T) => void;
  disabled?: boolean;
  /** As filters: in one line that scrolls sideways, unless the window is wide. The label is only spoken. */
  strip?: boolean;
}

/** A choice from a few short texts. */
export function Chips<T extends string>({ options, value, onChange, disabled, strip, ...choice }: Props<T>) {
  const sideways = useRoom() < 700 && strip;
  const several = Array.isArray(value);
  const isChosen = (id: T) => (several ? value.includes(id) : value === id);
  const all = named(options);
  const chips = all.map(({ id, label, icon, spoken }) => {
    const chosen = isChosen(id);
    return (
      <Press
        key={id}
        role={several ? "checkbox" : "radio"}
        label={spoken}
        aria-checked={chosen}
        disabled={disabled}
        onPress={() => onChange(id)}
        style={styles.touch}
      >
        <View style={[styles.chip, chosen && styles.chosen]}>
          <Text kind="small" tone={chosen ? "action" : "ink"} style={styles.text}>
            {icon ? `${icon} ${label}` : label}
          </Text>
        </View>
      </Press>
    );
  });
  return (
    <Choice hideLabel={strip} {...choice} several={several} style={sideways ? null : styles.chips}>
      {sideways ? <Strip chosen={all.findIndex(({ id }) => isChosen(id))}>{chips}</Strip> : chips}
    </Choice>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: "row", flexWrap: "wrap", columnGap: space.s, marginVertical: -space.xs },
  touch: { maxWidth: "100%" },
  // 40 to see, 48 to touch.
  chip: {
    minHeight: 40,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: space.l,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    borderWidth: 1,
    borderColor: color.edge,
    backgroundColor: color.card,
  },
  chosen,
  // A word that is longer than the line breaks.
  text: { maxWidth: "100%" },
});
