import { StyleSheet, View } from "react-native";
import { Card } from "./Card";
import { Glyph } from "./Row";
import { Text } from "./Text";

interface Props {
  icon: string;
  tint?: string;
  title: string;
  text?: string;
  /** The colour of a thick left edge. */
  edge?: string;
  arrow?: string;
  onPress: () => void;
}

/** One of a few ways to go on; a tap takes it. */
export const Choice = ({ icon, tint, title, text, edge, arrow = "›", onPress }: Props) => (
  <Card edge={edge} onPress={onPress} label={text ? `${title}, ${text}` : title} style={styles.card}>
    <Glyph icon={icon} tint={tint} />
    <View style={styles.words}>
      <Text kind="strong">{title}</Text>
      {text ? (
        <Text kind="small" tone="dim">
          {text}
        </Text>
      ) : null}
    </View>
    <Text tone="dim" aria-hidden>
      {arrow}
    </Text>
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center" },
  words: { flex: 1, gap: 2 },
});
