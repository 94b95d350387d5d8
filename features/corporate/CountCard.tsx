/*
 * Draws a card with an icon, a number and its label, coloured by an optional tone.
 */
import { StyleSheet, View } from "react-native";
import { color, radius, space, type Tone, tintOf } from "@/platform/theme";
import { Text } from "@/widgets/kit/Text";

interface Props {
  icon: string;
  label: string;
  /**
   * Shown as 0 when missing. Digits are grouped the Indian way, so 123456 reads 1,23,456.
   */
  value?: number;
  /** Makes it stand out. */
  tone?: Tone;
}

/** How many there are of something. */
export const CountCard = ({ icon, label, value = 0, tone }: Props) => (
  <View style={[styles.card, tone && { borderColor: color[tone], backgroundColor: tintOf(tone) }]}>
    <Text aria-hidden kind="large">
      {icon}
    </Text>
    <Text kind="huge" tone={tone}>
      {value.toLocaleString("en-IN")}
    </Text>
    <Text kind="small" tone="dim">
      {label}
    </Text>
  </View>
);

/**
 * The neutral look; border and background of a tone come later in the style array and so win over
 * these.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: "center",
    padding: space.m,
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: color.line,
    backgroundColor: color.card,
  },
});
