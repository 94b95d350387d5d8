import { StyleSheet, View } from "react-native";
import { color, radius, space, type Tone, tintOf } from "@/platform/theme";
import { Text } from "./Text";

interface Props {
  words: readonly string[];
  tone?: Tone;
  /** A tint of one's own, where a table of data names it. */
  tint?: string;
}

/** A few short words about something; nothing to tap. */
export const Tags = ({ words, tone, tint = tone ? tintOf(tone) : color.page }: Props) => (
  <View style={styles.tags}>
    {words.map((word) => (
      <View key={word} style={[styles.tag, { backgroundColor: tint }]}>
        <Text kind="tiny" tone={tone}>
          {word}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  tags: { flexDirection: "row", flexWrap: "wrap", gap: space.xs + 2 },
  tag: { maxWidth: "100%", paddingHorizontal: space.s + 2, paddingVertical: 3, borderRadius: radius.small },
});
