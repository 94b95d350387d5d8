import { StyleSheet, View } from "react-native";
import { useOneStop } from "@/platform/oneStop";
import { useRoom } from "@/platform/room";
import { color, radius, space, touchSize } from "@/platform/theme";
import { Label } from "./Label";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props {
  label: string;
  value: number;
  onChange: (value: number) => void;
}

const LOW = [1, 2, 3, 4, 5];
const HIGH = [6, 7, 8, 9, 10];

/** How much of something, from one to ten. */
export function Rating({ label, value, onChange }: Props) {
  const group = useOneStop();
  // Ten of a thumb's size do not fit side by side on a phone.
  const rows = useRoom() < 560 ? [LOW, HIGH] : [[...LOW, ...HIGH]];
  return (
    <View style={styles.field}>
      <Label text={label} />
      <View {...group} role="radiogroup" aria-label={label}>
        {rows.map((row, i) => (
          <View key={i} style={styles.row}>
            {row.map((number) => {
              const chosen = number === value;
              const below = number < value;
              return (
                <Press
                  key={number}
                  role="radio"
                  label={`${number}`}
                  aria-checked={chosen}
                  onPress={() => onChange(number)}
                  style={styles.touch}
                >
                  <View style={[styles.circle, below && styles.below, chosen && styles.chosen]}>
                    <Text
                      kind={chosen ? "strong" : "body"}
                      tone={chosen ? "onColor" : below ? "action" : "ink"}
                      maxFontSizeMultiplier={1.4}
                    >
                      {number}
                    </Text>
                  </View>
                </Press>
              );
            })}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.xs },
  // The first and the last stand at the edges, and their touch reaches beyond.
  row: { flexDirection: "row", justifyContent: "space-between", marginHorizontal: -space.xs },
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
  below: { borderColor: color.actionTint, backgroundColor: color.actionTint },
  chosen: { borderColor: color.action, backgroundColor: color.action },
});
