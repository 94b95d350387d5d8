import { ScrollView, StyleSheet, View } from "react-native";
import type { PlacePrediction } from "@/domain/geo";
import { color, radius, space } from "@/platform/theme";
import { Press } from "../kit/Press";
import { Text } from "../kit/Text";

interface Props {
  suggestions: PlacePrediction[];
  onChoose: (suggestion: PlacePrediction) => void;
  /** A list between other fields stays low and scrolls by itself. */
  inline?: boolean;
}

/** What the place search found, one line each. */
export function PlaceSuggestions({ suggestions, onChoose, inline }: Props) {
  if (!suggestions.length) return null;
  const rows = suggestions.map((suggestion) => {
    const { place_id, description, main_text, secondary_text } = suggestion;
    return (
      <Press key={place_id} label={description} onPress={() => onChoose(suggestion)} style={styles.row}>
        <Text aria-hidden>📍</Text>
        <View style={styles.words}>
          <Text kind="strong" numberOfLines={1}>
            {main_text || description.split(",")[0]}
          </Text>
          <Text kind="small" tone="dim" numberOfLines={1}>
            {secondary_text || description}
          </Text>
        </View>
      </Press>
    );
  });
  if (!inline) return <View>{rows}</View>;
  return (
    <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.inline}>
      {rows}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    paddingVertical: space.s + 2,
    borderBottomWidth: 1,
    borderColor: color.line,
  },
  words: { flex: 1 },
  inline: {
    maxHeight: 200,
    flexGrow: 0,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.small,
    backgroundColor: color.card,
  },
});
