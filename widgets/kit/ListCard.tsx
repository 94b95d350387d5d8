import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space, type Tone, tintOf } from "@/platform/theme";
import { Text } from "./Text";

interface Props {
  title?: string;
  /** The colour of the title and its band, where that tells how much the list presses. */
  tone?: Tone;
  children: ReactNode;
}

/** Things of one kind below each other, with a fine line between them. */
export const ListCard = ({ title, tone, children }: Props) => (
  <View style={styles.card}>
    {title ? (
      <View style={[styles.band, { backgroundColor: tone ? tintOf(tone) : color.line }]}>
        <Text kind="strong" tone={tone} role="heading" aria-level={3}>
          {title}
        </Text>
      </View>
    ) : null}
    {Children.toArray(children).map((child, i) => (
      <View key={i} style={[styles.thing, i > 0 && styles.next]}>
        {child}
      </View>
    ))}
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
  thing: { marginHorizontal: space.l },
  next: { borderTopWidth: 1, borderColor: color.line },
});
