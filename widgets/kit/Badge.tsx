import { StyleSheet, View } from "react-native";
import { color, radius, space, type Tone, tintOf } from "@/platform/theme";
import { Text } from "./Text";

interface Props {
  text: string;
  /** Grey without it. */
  tone?: Tone;
  /** White on the full colour, for what must be seen first. */
  solid?: boolean;
  /** The same on a colour of one's own, where a table of data names it. */
  fill?: string;
}

/** A word or two about a state. */
export function Badge({ text, tone, solid, fill = solid && tone ? color[tone] : undefined }: Props) {
  const soft = tone ? tintOf(tone) : color.line;
  return (
    <View style={styles.place}>
      <View style={[styles.badge, { backgroundColor: fill ?? soft }]}>
        <Text kind="tiny" tone={fill ? "onColor" : (tone ?? "dim")} style={styles.text}>
          {text}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // As wide as its text in a column, and in the middle of a row.
  place: { flexDirection: "row" },
  badge: { paddingHorizontal: space.m - 2, paddingVertical: 3, borderRadius: radius.round },
  text: { fontWeight: "700" },
});
