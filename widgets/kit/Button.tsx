import { ActivityIndicator, StyleSheet, type ViewStyle } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props {
  title: string;
  onPress: () => void;
  /** "plain" is a link; "outline" the second choice; "danger" takes something away. */
  kind?: "primary" | "emergency" | "company" | "good" | "outline" | "danger" | "plain";
  /** Shows a spinner in place of the title and ignores presses. */
  busy?: boolean;
  disabled?: boolean;
  label?: string;
  style?: ViewStyle;
}

const looks = {
  primary: { fill: color.action, text: "onColor", line: color.action },
  emergency: { fill: color.emergency, text: "onColor", line: color.emergency },
  company: { fill: color.company, text: "onColor", line: color.company },
  good: { fill: color.good, text: "onColor", line: color.good },
  outline: { fill: color.card, text: "action", line: color.action },
  danger: { fill: color.card, text: "emergency", line: color.emergency },
  plain: { fill: "transparent", text: "action", line: "transparent" },
} as const;

export function Button({ title, onPress, kind = "primary", busy, disabled, label, style }: Props) {
  const look = looks[kind];
  return (
    <Press
      label={label ?? title}
      onPress={onPress}
      disabled={disabled || busy}
      aria-busy={busy}
      style={[styles.button, { backgroundColor: look.fill, borderColor: look.line }, style]}
    >
      {busy ? (
        <ActivityIndicator color={color[look.text]} />
      ) : (
        <Text kind="strong" tone={look.text} center>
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
    borderRadius: radius.card - 2,
    borderWidth: 1.5,
  },
});
