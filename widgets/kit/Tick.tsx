import type { ReactNode, Ref } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { color, space, type Tone } from "@/platform/theme";
import { Hint } from "./Hint";
import { Press } from "./Press";
import { Text } from "./Text";

export interface TickProps {
  /** What is read, and what a screen reader says. */
  label?: string;
  value: boolean;
  onChange: (ticked: boolean) => void;
  /** Drawn instead of the label, as for a line that holds links; without a label they speak for themselves. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** "radio" where only one of several can be ticked. */
  role?: "checkbox" | "radio";
  error?: string;
  /** Names it to tools that drive the app. */
  testID?: string;
  ref?: Ref<View>;
}

/** A box to tick; the whole line answers a tap. */
export const Tick = ({
  label,
  value,
  onChange,
  children,
  style,
  disabled,
  role = "checkbox",
  error,
  testID,
  ref,
}: TickProps) => (
  <View>
    <Press
      ref={ref}
      testID={testID}
      disabled={disabled}
      role={role}
      label={label}
      aria-checked={value}
      onPress={() => onChange(!value)}
      style={[styles.row, style]}
    >
      <TickBox ticked={value} />
      <View style={styles.text}>{children ?? <Text kind="small">{label}</Text>}</View>
    </Press>
    <Hint error={error} />
  </View>
);

/** The box alone, for what is ticked elsewhere. */
export const TickBox = ({ ticked, tone = "action" }: { ticked?: boolean; tone?: Tone }) => (
  <View
    aria-hidden
    style={[styles.box, ticked && { backgroundColor: color[tone], borderColor: color[tone] }]}
  >
    {ticked ? (
      <Text kind="label" tone="onColor">
        ✓
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "flex-start", gap: space.m },
  box: {
    width: 26,
    height: 26,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 7,
    borderWidth: 2,
    borderColor: color.edge,
    backgroundColor: color.card,
  },
  text: { flex: 1 },
});
