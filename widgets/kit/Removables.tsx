import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { IconButton } from "./IconButton";
import { Text } from "./Text";

interface Props {
  icon: string;
  words: readonly string[];
  /** Hears the place in the list. */
  onRemove: (index: number) => void;
}

/** What somebody has put on a list, each with a "✕". */
export const Removables = ({ icon, words, onRemove }: Props) => (
  <View style={styles.list}>
    {words.map((word, index) => (
      <View key={word} style={styles.one}>
        <Text aria-hidden>{icon}</Text>
        <Text kind="label" numberOfLines={1} style={styles.word}>
          {word}
        </Text>
        <IconButton quiet icon="✕" label={`Remove ${word}`} onPress={() => onRemove(index)} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  one: {
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    paddingLeft: space.m,
    borderRadius: radius.round,
    backgroundColor: color.actionTint,
  },
  word: { flexShrink: 1 },
});
