import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Press } from "./Press";
import { Progress } from "./Progress";
import { Text } from "./Text";

interface Props {
  icon?: string;
  label: string;
  /** As it is read: "42%", "8 of 10". */
  value: string;
  /** How far the bar goes, from 0 to 1. */
  share: number;
  fill?: string;
  /** Beside the label. */
  badge?: ReactNode;
  /** What the value means or is made of. */
  subtitle?: string;
  onPress?: () => void;
}

/** What something is called, how much of it there is, and the same as a bar. */
export function Meter({ icon, label, value, share, fill = color.action, badge, subtitle, onPress }: Props) {
  const content = (
    <>
      <View style={styles.words}>
        <View style={styles.label}>
          <Text>{icon ? `${icon} ${label}` : label}</Text>
          {badge}
        </View>
        <Text kind="strong">{value}</Text>
      </View>
      <View aria-hidden>
        <Progress label={label} value={share} fill={fill} />
      </View>
      {subtitle ? (
        <Text kind="small" tone="dim">
          {subtitle}
        </Text>
      ) : null}
    </>
  );
  return onPress ? (
    <Press onPress={onPress} style={styles.meter}>
      {content}
    </Press>
  ) : (
    <View style={styles.meter}>{content}</View>
  );
}

const styles = StyleSheet.create({
  meter: { gap: space.xs + 2 },
  words: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: space.m },
  label: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", flexShrink: 1, columnGap: space.s },
});
