import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Text } from "./Text";

/** A few short words about something; nothing to tap. */
export const Tags = ({ words, tint = color.page }: { words: readonly string[]; tint?: string }) => (
  <View style={styles.tags}>
    {words.map((word) => (
      <View key={word} style={[styles.tag, { backgroundColor: tint }]}>
        <Text kind="tiny">{word}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  tags: { flexDirection: "row", flexWrap: "wrap", gap: space.xs + 2 },
  tag: { paddingHorizontal: space.s + 2, paddingVertical: 3, borderRadius: radius.round },
});
