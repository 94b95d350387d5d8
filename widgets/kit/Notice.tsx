import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { radius, space, type Tone, tintOf } from "@/platform/theme";
import { Point } from "./Paragraphs";
import { Text } from "./Text";

interface Props {
  icon?: string;
  title?: string;
  /** May hold texts of another kind inside. */
  text?: ReactNode;
  /** Several things to know, one below the other. */
  lines?: readonly string[];
  tone?: Tone;
  /** At the right end. */
  right?: ReactNode;
}

/** Something to know, standing on the page itself. */
export const Notice = ({ icon, title, text, lines = [], tone = "action", right }: Props) => (
  <View role="note" style={[styles.notice, { backgroundColor: tintOf(tone) }]}>
    {icon ? <Text aria-hidden>{icon}</Text> : null}
    <View style={styles.words}>
      {title ? <Text kind="strong">{title}</Text> : null}
      {text ? <Text kind="small">{text}</Text> : null}
      {lines.map((line) => (
        <Point key={line} kind="small" text={line} />
      ))}
    </View>
    {right}
  </View>
);

const styles = StyleSheet.create({
  notice: { flexDirection: "row", gap: space.m, padding: space.m, borderRadius: radius.small },
  words: { flex: 1, gap: 2 },
});
