import { StyleSheet } from "react-native";
import { color, radius, space, type Tone, tintOf } from "@/platform/theme";
import { Press } from "./Press";
import { Text, type Props as TextProps } from "./Text";

interface Props {
  icon: string;
  title: string;
  onPress: () => void;
  kind?: TextProps["kind"];
  /** The colour of the border. */
  accent?: string;
  /** Where it is one of several to choose from: whether one or more can be, and whether this one is. */
  role?: "radio" | "checkbox";
  value?: boolean;
  /** The colour of being chosen. */
  tone?: Tone;
}

/** An icon above a word or two, to be tapped; stands in a Grid. */
export const Tile = ({
  icon,
  title,
  onPress,
  kind = "label",
  accent,
  role,
  value,
  tone = "action",
}: Props) => (
  <Press
    role={role}
    label={title}
    aria-checked={value}
    onPress={onPress}
    style={[
      styles.tile,
      accent ? { borderColor: accent } : null,
      value && { borderColor: color[tone], backgroundColor: tintOf(tone) },
    ]}
  >
    <Text aria-hidden allowFontScaling={false} style={styles.icon}>
      {icon}
    </Text>
    <Text kind={kind} tone={value ? tone : "ink"} center>
      {title}
    </Text>
  </Press>
);

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "flex-start",
    gap: space.xs,
    paddingVertical: space.m,
    paddingHorizontal: 2,
    borderRadius: radius.card,
    borderWidth: 1.5,
    borderColor: color.line,
    backgroundColor: color.card,
  },
  icon: { fontSize: 30, lineHeight: 40 },
});
