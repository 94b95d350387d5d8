import { StyleSheet, View } from "react-native";
import { useOneStop } from "@/platform/oneStop";
import { useRoom } from "@/platform/room";
import { color, radius, space } from "@/platform/theme";
import { Hint } from "./Hint";
import { Label } from "./Label";
import { named, type Option } from "./option";
import { Press } from "./Press";
import { Strip } from "./Strip";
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
  /** As filters: in one line that scrolls sideways, unless the window is wide. The label is only spoken. */
  strip?: boolean;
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
  strip,
}: Props<T>) {
  const group = useOneStop();
  const sideways = useRoom() < 700 && strip;
  const several = Array.isArray(value);
  const isChosen = (id: T) => (several ? value.includes(id) : value === id);
  const all = options.map(named);
  const chips = all.map(({ id, label, icon }) => {
    const chosen = isChosen(id);
    return (
      <Press
        key={id}
        role={several ? "checkbox" : "radio"}
        aria-checked={chosen}
        disabled={disabled}
        onPress={() => onChange(id)}
      >
        <View style={[styles.chip, chosen && styles.chosen]}>
          <Text kind={chosen ? "label" : "small"} tone={chosen ? "action" : "ink"}>
            {icon ? `${icon} ${label}` : label}
          </Text>
        </View>
      </Press>
    );
  });
  return (
    <View style={styles.field}>
      {strip ? null : <Label text={label} required={required} />}
      <View
        {...group}
        role={several ? "group" : "radiogroup"}
        aria-label={label}
        style={sideways ? null : styles.chips}
      >
        {sideways ? <Strip chosen={all.findIndex(({ id }) => isChosen(id))}>{chips}</Strip> : chips}
      </View>
      <Hint error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 2 },
  chips: { flexDirection: "row", flexWrap: "wrap", columnGap: space.s },
  // 40 to see, 48 to touch.
  chip: {
    minHeight: 40,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: space.l,
    borderRadius: radius.round,
    borderWidth: 1,
    borderColor: color.edge,
    backgroundColor: color.card,
  },
  chosen: { borderColor: color.action, backgroundColor: color.actionTint },
});
