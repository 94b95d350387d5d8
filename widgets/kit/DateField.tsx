import { type Ref, useId, useState } from "react";
import { StyleSheet, type Text, View } from "react-native";
import { dayText } from "@/domain/date";
import { DayInput } from "@/platform/DayInput";
import { color, radius, space, touchSize } from "@/platform/theme";
import { Hint } from "./Hint";
import { Label } from "./Label";

interface Props {
  label: string;
  required?: boolean;
  /** As it is stored, "2027-01-05"; empty where none was given yet. */
  value: string;
  /** Hears a whole day that may be chosen, and an empty text for anything else. */
  onChange: (day: string) => void;
  /** The first and the last day that may be chosen. */
  min?: string;
  max?: string;
  error?: string;
  hint?: string;
  ref?: Ref<Text>;
}

/** Any day: typed or picked in a browser's own field, or chosen in the phone's own dialog. */
export function DateField({ label, required, value, onChange, min, max, error, hint, ref }: Props) {
  const [outside, setOutside] = useState(false);
  const id = useId();
  const range = [min && `from ${dayText(min)}`, max && `up to ${dayText(max)}`].filter(Boolean).join(" ");
  // To a form, such a day is none: the person sees one, and needs to know why it does not count.
  const wrong = outside ? `Please choose a day ${range}.` : error;
  return (
    <View style={styles.field}>
      <Label ref={ref} text={label} required={required} />
      <DayInput
        label={label}
        describedBy={wrong || hint ? id : undefined}
        value={value}
        min={min}
        max={max}
        onChange={(day, outside) => {
          setOutside(outside);
          onChange(day);
        }}
        style={[styles.box, wrong ? { borderColor: color.emergency } : null]}
      />
      <Hint id={id} error={wrong} hint={hint} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.s - 2 },
  box: {
    minHeight: touchSize + 4,
    justifyContent: "center",
    paddingLeft: space.l,
    paddingRight: space.l,
    borderWidth: 1,
    borderStyle: "solid",
    borderColor: color.edge,
    borderRadius: radius.small,
    backgroundColor: color.card,
  },
});
