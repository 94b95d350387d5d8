import { StyleSheet, View } from "react-native";
import { useOneStop } from "@/platform/oneStop";
import { color, radius, space, type Tone } from "@/platform/theme";
import { Grid } from "./Grid";
import { Label } from "./Label";
import { Press } from "./Press";
import { Text } from "./Text";

export interface Slot {
  /** What is chosen, such as "09:30". */
  time: string;
  /** What is read; without it, the time itself. */
  label?: string;
  /** Somebody else has it. */
  taken?: boolean;
}

interface Props {
  label: string;
  /** A label that is only spoken, where a heading says it. */
  hideLabel?: boolean;
  required?: boolean;
  slots: readonly Slot[];
  /** How many stand side by side where there is room. */
  columns?: number;
  value: string | undefined;
  onChange: (time: string) => void;
  /** The colour of the chosen one. */
  tone?: Tone;
}

/** One of the times that a day offers. */
export function Slots({
  label,
  hideLabel,
  required,
  slots,
  columns = 4,
  value,
  onChange,
  tone = "action",
}: Props) {
  const group = useOneStop();
  return (
    <View style={styles.field}>
      {hideLabel ? null : <Label text={label} required={required} />}
      <View {...group} role="radiogroup" aria-label={label}>
        <Grid columns={columns}>
          {slots.map(({ time, label = time, taken }) => {
            const chosen = time === value;
            return (
              <Press
                key={time}
                role="radio"
                aria-checked={chosen}
                label={taken ? `${label}, not available` : label}
                disabled={taken}
                onPress={() => onChange(time)}
                style={[
                  styles.slot,
                  taken && styles.taken,
                  chosen && { borderColor: color[tone], backgroundColor: color[tone] },
                ]}
              >
                <Text
                  kind={chosen ? "label" : "small"}
                  tone={chosen ? "onColor" : taken ? "dim" : "ink"}
                  center
                  style={taken && styles.struck}
                >
                  {label}
                </Text>
              </Press>
            );
          })}
        </Grid>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.s },
  slot: {
    borderRadius: radius.small,
    borderWidth: 1,
    borderColor: color.edge,
    backgroundColor: color.card,
  },
  taken: { borderColor: color.line, backgroundColor: color.page, opacity: 1 },
  struck: { textDecorationLine: "line-through" },
});
