import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { color, radius, space, touchSize } from "@/platform/theme";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props {
  title: string;
  onPress: () => void;
  /**
   * "plain" is a link; "outline" the second choice; "danger" takes something away; "soft" is for what each thing
   * of a list has.
   */
  kind?: "primary" | "soft" | "emergency" | "company" | "good" | "outline" | "danger" | "plain";
  /** A colour of its own, where a table of data names it. */
  fill?: string;
  /** Shows a spinner in place of the title and ignores presses. */
  busy?: boolean;
  disabled?: boolean;
  /** What a screen reader says, where the title alone does not tell. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

const looks = {
  primary: { fill: color.action, text: "onColor", line: color.action },
  soft: { fill: color.actionTint, text: "action", line: color.actionTint },
  emergency: { fill: color.emergency, text: "onColor", line: color.emergency },
  company: { fill: color.company, text: "onColor", line: color.company },
  good: { fill: color.good, text: "onColor", line: color.good },
  outline: { fill: color.card, text: "action", line: color.action },
  danger: { fill: color.card, text: "emergency", line: color.emergency },
  plain: { fill: "transparent", text: "action", line: "transparent" },
} as const;

export function Button({ title, onPress, kind = "primary", fill, busy, disabled, label, style }: Props) {
  const look = looks[kind];
  return (
    <Press
      label={label ?? title}
      onPress={onPress}
      disabled={disabled || busy}
      aria-busy={busy}
      style={[
        styles.button,
        { backgroundColor: fill ?? look.fill, borderColor: fill ?? look.line },
        kind === "plain" && styles.plain,
        kind === "soft" && styles.soft,
        disabled && !busy && kind !== "plain" && styles.off,
        style,
      ]}
    >
      {busy ? (
        <ActivityIndicator color={color[look.text]} />
      ) : (
        <Text kind="strong" tone={disabled && !busy ? "dim" : look.text} center>
          {title}
        </Text>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 54,
    alignItems: "center",
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.card,
    borderWidth: 1.5,
  },
  // Grey, and still to be read.
  off: { backgroundColor: color.line, borderColor: color.line, opacity: 1 },
  plain: { minHeight: touchSize, paddingHorizontal: 0 },
  // As high as a field, beside which it may stand.
  soft: { minHeight: touchSize + 4, borderRadius: radius.small },
});
