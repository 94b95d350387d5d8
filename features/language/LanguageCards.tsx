/*
 * Draws one card for each language and marks the chosen one by border, tint, text colour and a
 * tick. It holds no state: the parent passes the chosen code, hears of a press through `onChoose`
 * and has to pass the new code back before the mark moves.
 */
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Choice } from "@/widgets/kit/Choice";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";

/**
 * `name` is the language in its own script and `second` is its name in the other language, so
 * either reader can recognise both cards.
 */
const LANGUAGES = [
  { code: "en", flag: "🇬🇧", name: "English", second: "अंग्रेज़ी" },
  { code: "hi", flag: "🇮🇳", name: "हिंदी", second: "Hindi" },
];

interface Props {
  /** The chosen code; another code than these two marks neither card. */
  chosen: string;
  /**
   * Called on every press, also on the card that is already chosen.
   */
  onChoose: (code: string) => void;
}

export const LanguageCards = ({ chosen, onChoose }: Props) => (
  <Choice hideLabel label="Language" style={styles.list}>
    {LANGUAGES.map(({ code, flag, name, second }) => {
      const selected = code === chosen;
      // Undefined leaves the name in its default tone, while the second line falls back to "dim".
      // When selected, both take the action tone.
      const tone = selected ? "action" : undefined;
      return (
        <Press
          key={code}
          role="radio"
          aria-checked={selected}
          onPress={() => onChoose(code)}
          style={[styles.card, selected && styles.selected]}
        >
          <Text aria-hidden style={styles.flag}>
            {flag}
          </Text>
          <View style={styles.words}>
            <Text kind="heading" tone={tone}>
              {name}
            </Text>
            <Text kind="small" tone={tone ?? "dim"}>
              {second}
            </Text>
          </View>
          {selected ? (
            <View style={styles.mark}>
              <Text kind="label" tone="onColor">
                ✓
              </Text>
            </View>
          ) : null}
        </Press>
      );
    })}
  </Choice>
);

/**
 * The border is 2 wide on every card and only changes colour when selected, so nothing shifts.
 * `words` takes the free width and thereby pushes the tick to the far edge.
 */
const styles = StyleSheet.create({
  list: { gap: space.m },
  card: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-start",
    gap: space.l,
    padding: space.l,
    borderRadius: radius.card,
    borderWidth: 2,
    borderColor: color.line,
    backgroundColor: color.card,
  },
  selected: { borderColor: color.action, backgroundColor: color.actionTint },
  flag: { fontSize: 32, lineHeight: 40 },
  words: { flex: 1 },
  mark: {
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: color.action,
  },
});
