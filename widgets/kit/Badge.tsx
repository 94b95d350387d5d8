import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Text } from "./Text";

const tones = {
  action: [color.actionTint, color.action],
  good: [color.goodTint, color.good],
  care: [color.careTint, color.care],
  emergency: [color.emergencyTint, color.emergency],
  plain: [color.line, color.dim],
  solid: [color.emergency, color.onColor],
  done: [color.good, color.onColor],
} as const;

interface Props {
  text: string;
  tone?: keyof typeof tones;
  /** White on a colour of one's own, where a table of data names it. */
  fill?: string;
}

/** A word or two about a state. */
export const Badge = ({ text, tone = "plain", fill }: Props) => (
  <View style={styles.place}>
    <View style={[styles.badge, { backgroundColor: fill ?? tones[tone][0] }]}>
      <Text kind="tiny" style={[styles.text, { color: fill ? color.onColor : tones[tone][1] }]}>
        {text}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  // As wide as its text in a column, and in the middle of a row.
  place: { flexDirection: "row" },
  badge: {
    paddingHorizontal: space.m - 2,
    paddingVertical: 3,
    borderRadius: radius.round,
  },
  text: { fontWeight: "700" },
});
