/*
 * Turns a list of texts into rows numbered from 1 by position, returned without a wrapper, so the
 * spacing between rows is left to the parent.
 */
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Text } from "@/widgets/kit/Text";

/** Advice in its order: what matters most comes first. */
export const Numbered = ({ texts }: { texts: readonly string[] }) =>
  texts.map((text, i) => (
    <View key={text} style={styles.line}>
      <View style={styles.number}>
        <Text kind="label" tone="action" maxFontSizeMultiplier={1.3}>
          {i + 1}
        </Text>
      </View>
      <Text style={styles.text}>{text}</Text>
    </View>
  ));

/**
 * The circle has a fixed size, which is why the number's font scaling is capped at 1.3 above.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: space.m },
  number: {
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: color.actionTint,
  },
  text: { flex: 1 },
});
