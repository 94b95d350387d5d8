import { StyleSheet } from "react-native";
import { color, radius, type Tone } from "@/platform/theme";
import { Choice, type ChoiceProps } from "./Choice";
import { Grid } from "./Grid";
import { type NamedOption, named, type Option } from "./option";
import { Press } from "./Press";
import { Text } from "./Text";
import { wordWidth } from "./wordWidth";

interface Slot<T extends string> extends NamedOption<T> {
  /** Somebody else has it. */
  taken?: boolean;
}

interface Props<T extends string> extends ChoiceProps {
  options: readonly Option<T, Slot<T>>[];
  value: T | undefined;
  onChange: (id: T) => void;
  /** How many stand side by side where there is room. */
  columns?: number;
  /** The colour of the chosen one. */
  tone?: Tone;
}

/** One of the times that a day offers. */
export const Slots = <T extends string>({
  options,
  value,
  onChange,
  columns = 4,
  tone = "action",
  ...choice
}: Props<T>) => {
  const all = named(options);
  return (
    <Choice {...choice}>
      <Grid columns={columns} word={wordWidth("label", ...all.map(({ label }) => label)) + 2 * EDGE}>
        {all.map(({ id, label, taken, spoken }) => {
          const chosen = id === value && !taken;
          return (
            <Press
              key={id}
              role="radio"
              aria-checked={chosen}
              label={taken ? `${label}, not available` : spoken}
              disabled={taken}
              onPress={() => onChange(id)}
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
    </Choice>
  );
};

/** Between the side of a slot and its words. */
const EDGE = 5;

const styles = StyleSheet.create({
  slot: {
    paddingHorizontal: EDGE - 1,
    borderRadius: radius.small,
    borderWidth: 1,
    borderColor: color.edge,
    backgroundColor: color.card,
  },
  taken: { borderColor: color.line, backgroundColor: color.page, opacity: 1 },
  struck: { textDecorationLine: "line-through" },
});
