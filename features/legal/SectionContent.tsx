/*
 * Turns a plain string into views in two cuts: empty lines part the blocks, single line breaks
 * part the lines. `Line` then draws each as a rule, a list item or running text. Blocks and lines
 * serve as their own keys, so neither may repeat among its neighbours.
 */
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Emphasised } from "@/widgets/kit/Emphasised";
import { Text } from "@/widgets/kit/Text";

interface Props {
  text: string;
  /** Dark red, for a warning. */
  warning?: boolean;
}

/** The body of a section: its blocks below each other, its lists indented. */
export const SectionContent = ({ text, warning }: Props) => (
  <View style={styles.blocks}>
    {text.split("\n\n").map((block) => (
      <View key={block} style={styles.block}>
        {block.split("\n").map((line) => (
          <Line key={line} text={line} warning={warning} />
        ))}
      </View>
    ))}
  </View>
);

const Line = ({ text, warning }: Props) => {
  if (text === "---") return <View style={styles.rule} />;
  const ink = warning ? styles.warning : null;
  // "• Weather" gives the mark "•" and the item "Weather". Without a match the empty array leaves
  // `item` undefined, and the line is drawn whole. Numbers have one digit.
  const [, mark, item] = text.match(/^(•|❌|\d\.) (.+)$/) ?? [];
  if (!item) return <Emphasised selectable text={text} style={ink} />;
  // Screen readers skip a bullet, but not "❌" or a number, which carry meaning.
  return (
    <View style={styles.item}>
      <Text kind="small" aria-hidden={mark === "•"} style={ink}>
        {mark}
      </Text>
      <Emphasised selectable text={item} style={[styles.words, ink]} />
    </View>
  );
};

const styles = StyleSheet.create({
  blocks: { gap: space.l },
  block: { gap: space.xs + 2 },
  item: { flexDirection: "row", gap: space.s, paddingLeft: space.s },
  words: { flex: 1 },
  warning: { color: color.emergencyDark },
  rule: { height: 1, backgroundColor: color.line },
});
