import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Press } from "./Press";
import { Progress } from "./Progress";
import { Text } from "./Text";

interface Props {
  icon?: string;
  name: string;
  /** As it is read: "42%", "8 of 10". */
  value: string;
  /** How far the bar goes, from 0 to 1. */
  share: number;
  fill?: string;
  /** Beside the name. */
  badge?: ReactNode;
  /** What the value means or is made of. */
  text?: string;
  onPress?: () => void;
}

/** What something is called, how much of it there is, and the same as a bar. */
export function Meter({ icon, name, value, share, fill = color.action, badge, text, onPress }: Props) {
  const content = (
    <>
      <View style={styles.words}>
        <View style={styles.name}>
          <Text>{icon ? `${icon} ${name}` : name}</Text>
          {badge}
        </View>
        <Text kind="strong">{value}</Text>
      </View>
      <View aria-hidden>
        <Progress label={name} value={share} fill={fill} />
      </View>
      {text ? (
        <Text kind="small" tone="dim">
          {text}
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
  name: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", flexShrink: 1, columnGap: space.s },
});
