import { StyleSheet, View } from "react-native";
import { useColumnRoom } from "@/platform/room";
import { color, radius, space, type Tone, tintOf, touchSize } from "@/platform/theme";
import { Choice, type ChoiceProps } from "./Choice";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props extends ChoiceProps {
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  /** The colour of a number, where it tells good from bad; else all up to the value are coloured. */
  toneOf?: (number: number) => Tone | undefined;
  /** The number stands above them too, to be read at a glance. */
  figure?: boolean;
}

/** How much of something, from one to ten. */
export function Rating({
  value,
  onChange,
  min = 1,
  max = 10,
  toneOf = (number) => (number <= value ? "action" : undefined),
  figure,
  ...choice
}: Props) {
  const numbers = Array.from({ length: max - min + 1 }, (_, i) => min + i);
  // Ten of a thumb's size do not fit side by side on a phone.
  const half = useColumnRoom() < 560 && numbers.length > 6 ? Math.ceil(numbers.length / 2) : numbers.length;
  const rows = [numbers.slice(0, half), numbers.slice(half)].filter((row) => row.length);
  return (
    <Choice {...choice} style={styles.rows}>
      {figure ? (
        <Text aria-hidden kind="huge" tone={toneOf(value)} center>
          {value}
        </Text>
      ) : null}
      {rows.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map((number) => {
            const chosen = number === value;
            const tone = toneOf(number);
            const fill = tone && (chosen ? color[tone] : tintOf(tone));
            return (
              <Press
                key={number}
                role="radio"
                aria-checked={chosen}
                onPress={() => onChange(number)}
                style={styles.touch}
              >
                <View style={[styles.circle, fill ? { borderColor: fill, backgroundColor: fill } : null]}>
                  <Text
                    kind={chosen ? "strong" : "body"}
                    tone={chosen && tone ? "onColor" : (tone ?? "ink")}
                    maxFontSizeMultiplier={1.4}
                  >
                    {number}
                  </Text>
                </View>
              </Press>
            );
          })}
          {/* The last of an odd number stand below the others. */}
          {row.length < half ? <View style={styles.touch} /> : null}
        </View>
      ))}
    </Choice>
  );
}

const styles = StyleSheet.create({
  // The first and the last stand at the edges, and their touch reaches beyond.
  rows: { margin: -space.xs },
  row: { flexDirection: "row", justifyContent: "space-between" },
  touch: { width: touchSize, minWidth: 0, flexShrink: 1, alignItems: "center" },
  // 40 to see, 48 to touch.
  circle: {
    width: 40,
    maxWidth: "100%",
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    borderWidth: 1,
    borderColor: color.edge,
    backgroundColor: color.card,
  },
});
