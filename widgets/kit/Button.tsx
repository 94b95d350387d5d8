import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { color, radius, space, touchSize } from "@/platform/theme";
import { underWhite } from "./legible";
import { Press } from "./Press";
import { Spinner } from "./Spinner";
import { Text } from "./Text";

/** What a button does, where something else draws it. */
export interface Action {
  title: string;
  onPress: () => void;
  /** Shows a spinner in place of the title and ignores presses. */
  busy?: boolean;
  disabled?: boolean;
  /** What a screen reader says, where the title alone does not tell. It contains the title. */
  label?: string;
}

interface Props extends Action {
  /**
   * "plain" is a link; "outline" the second choice; "danger" takes something away; "soft" is for what each thing
   * of a list has.
   */
  kind?: "primary" | "soft" | "emergency" | "company" | "good" | "outline" | "danger" | "plain";
  /** Said beside the spinner while it is busy. */
  working?: string;
  /** Beside a title or within a card, as "+ Add" and "Edit": 36 to see, 48 to touch. */
  small?: boolean;
  /** A colour of its own, where a table of data names it. */
  fill?: string;
  /** Names it to tools that drive the app. */
  testID?: string;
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

export function Button({
  title,
  onPress,
  kind = "primary",
  small,
  fill,
  working,
  busy,
  disabled,
  label = title,
  testID,
  style,
}: Props) {
  const look = looks[kind];
  const own = fill && underWhite(fill);
  const off = disabled && !busy;
  const face = [
    styles.face,
    kind === "soft" && styles.soft,
    kind === "plain" && styles.plain,
    { backgroundColor: own ?? look.fill, borderColor: own ?? look.line },
    off && kind !== "plain" && styles.off,
  ];
  const content = busy ? (
    <View style={styles.working}>
      <Spinner tone={look.text} />
      {working ? (
        <Text kind="strong" tone={look.text}>
          {working}
        </Text>
      ) : null}
    </View>
  ) : (
    <Text kind={small ? "label" : "strong"} tone={off ? "dim" : look.text} center>
      {title}
    </Text>
  );
  return (
    <Press
      testID={testID}
      label={(busy && working) || label}
      onPress={onPress}
      disabled={disabled || busy}
      aria-busy={busy}
      style={[small ? styles.touch : face, styles.clear, style]}
    >
      {small ? <View style={[face, styles.small]}>{content}</View> : content}
    </Press>
  );
}

const styles = StyleSheet.create({
  face: {
    minHeight: 54,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.card,
    borderWidth: 1.5,
  },
  // As high as a field, beside which it may stand.
  soft: { minHeight: touchSize + 4, borderRadius: radius.small },
  plain: { minHeight: touchSize, paddingHorizontal: 0 },
  touch: { paddingVertical: 6 },
  small: {
    minHeight: 36,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.small,
    borderWidth: 1,
  },
  working: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: space.s },
  // Grey, and still to be read.
  off: { backgroundColor: color.line, borderColor: color.line },
  clear: { opacity: 1 },
});
