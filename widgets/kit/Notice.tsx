import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Text } from "./Text";

const tints = {
  action: color.actionTint,
  good: color.goodTint,
  care: color.careTint,
  emergency: color.emergencyTint,
} as const;

interface Props {
  /** May hold texts of another kind inside. */
  text: ReactNode;
  title?: string;
  icon?: string;
  tone?: keyof typeof tints;
}

/** Something to know, standing on the page itself. */
export const Notice = ({ text, title, icon, tone = "action" }: Props) => (
  <View role="note" style={[styles.notice, { backgroundColor: tints[tone] }]}>
    {icon ? <Text aria-hidden>{icon}</Text> : null}
    <View style={styles.words}>
      {title ? <Text kind="strong">{title}</Text> : null}
      <Text kind="small">{text}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  notice: { flexDirection: "row", gap: space.m, padding: space.m, borderRadius: radius.small + 2 },
  words: { flex: 1, gap: 2 },
});
