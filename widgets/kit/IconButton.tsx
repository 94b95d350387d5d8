import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "./Press";
import { Spinner } from "./Spinner";
import { Text, type Props as TextProps } from "./Text";

interface Props {
  icon: string;
  /** What a screen reader says. */
  label: string;
  onPress: () => void;
  /** Small and dim, for what closes or removes something. */
  quiet?: boolean;
  tone?: TextProps["tone"];
  /** Shows a spinner in place of the icon and ignores presses. */
  busy?: boolean;
  disabled?: boolean;
  /** How many things wait there, in a small badge; none for 0. */
  count?: number;
  /** At an edge of the page: the sign stands on the margin, and the touch reaches beyond it. */
  flush?: "left" | "right";
  style?: StyleProp<ViewStyle>;
}

/** A button that is only a sign. */
export const IconButton = ({
  icon,
  label,
  onPress,
  quiet,
  tone,
  busy,
  disabled,
  count,
  flush,
  style,
}: Props) => (
  <Press
    label={label}
    onPress={onPress}
    disabled={disabled || busy}
    aria-busy={busy}
    style={[styles.button, flush && styles[flush], style]}
  >
    {busy ? (
      <Spinner tone={tone} />
    ) : (
      <Text kind={quiet ? "lead" : "large"} tone={tone ?? (quiet ? "dim" : "ink")}>
        {icon}
      </Text>
    )}
    {count ? (
      <View aria-hidden style={styles.count}>
        <Text kind="tiny" tone="onColor" allowFontScaling={false} style={styles.number}>
          {count > 9 ? "9+" : count}
        </Text>
      </View>
    ) : null}
  </Press>
);

const styles = StyleSheet.create({
  button: { alignItems: "center" },
  left: { alignItems: "flex-start", paddingLeft: space.m, marginLeft: -space.m },
  right: { alignItems: "flex-end", paddingRight: space.m, marginRight: -space.m },
  count: {
    position: "absolute",
    top: 4,
    right: 4,
    minWidth: 20,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 4,
    borderRadius: radius.round,
    backgroundColor: color.emergency,
  },
  number: { fontWeight: "700", lineHeight: 18 },
});
