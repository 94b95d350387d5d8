import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space, type Tone, tintOf } from "@/platform/theme";
import { Rows } from "./Rows";
import { Text } from "./Text";

interface Props {
  title: string;
  /** Tells how much the list presses. */
  tone?: Tone;
  children: ReactNode;
}

/** Rows in a card of their own, under a coloured band. */
export const ListCard = ({ title, tone, children }: Props) => (
  <View style={styles.card}>
    <View style={[styles.band, { backgroundColor: tone ? tintOf(tone) : color.line }]}>
      <Text kind="strong" tone={tone} role="heading" aria-level={3}>
        {title}
      </Text>
    </View>
    <View style={styles.rows}>
      <Rows>{children}</Rows>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    overflow: "hidden",
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: color.line,
    backgroundColor: color.card,
  },
  band: { paddingHorizontal: space.l, paddingVertical: space.s },
  rows: { paddingHorizontal: space.l, paddingVertical: space.m },
});
