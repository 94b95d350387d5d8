import { StyleSheet, View } from "react-native";
import { color, radius, space, type Tone, tintOf } from "@/platform/theme";
import { legible, underWhite } from "./legible";
import { Text } from "./Text";

interface Props {
  text: string;
  /** Grey without it. */
  tone?: Tone;
  /** White on the full colour, for what must be seen first. */
  solid?: boolean;
  /** The same on a colour of one's own, where a table of data names it. */
  fill?: string;
  /** A colour of one's own on its tint. */
  hue?: string;
}

/** A word or two about a state. */
export function Badge({ text, tone, solid, fill = solid && tone ? color[tone] : undefined, hue }: Props) {
  const soft = hue ? `${hue}15` : tone ? tintOf(tone) : color.line;
  return (
    <View style={styles.place}>
      <View style={[styles.badge, { backgroundColor: fill ? underWhite(fill) : soft }]}>
        <Text
          kind="tiny"
          tone={fill ? "onColor" : (tone ?? "dim")}
          style={[styles.text, hue ? { color: legible(hue) } : null]}
        >
          {text}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // As wide as its text in a column, and in the middle of a row.
  place: { flexDirection: "row", alignItems: "center", maxWidth: "100%" },
  badge: {
    flexShrink: 1,
    paddingHorizontal: space.m - 2,
    // Browsers on phones set small text a little high.
    paddingTop: 4,
    paddingBottom: 2,
    borderRadius: radius.round,
  },
  text: { fontWeight: "700" },
});
