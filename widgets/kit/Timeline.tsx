import { StyleSheet, View } from "react-native";
import { color, radius, space, type Tone, tintOf } from "@/platform/theme";
import { Text } from "./Text";

interface Entry {
  title: string;
  text?: string;
  /** When it was, or who did it. */
  note?: string;
  /** The colour of its dot. */
  tone?: Tone;
  /** Says that it needs an eye: it stands on its tint, with this sign at its end. */
  sign?: string;
}

/** What has happened, one thing below the other. Stands in a Card. */
export const Timeline = ({ entries }: { entries: readonly Entry[] }) => (
  <View role="list">
    {entries.map(({ title, text, note, tone = "action", sign }, i) => (
      <View key={i} role="listitem" style={styles.entry}>
        <View style={styles.rail}>
          <View style={[styles.dot, { backgroundColor: color[tone] }]} />
          {i < entries.length - 1 ? <View style={styles.line} /> : null}
        </View>
        <View style={[styles.words, sign ? [styles.marked, { backgroundColor: tintOf(tone) }] : null]}>
          <View style={styles.title}>
            <Text kind={text ? "strong" : "small"} style={styles.name}>
              {title}
            </Text>
            {sign ? <Text aria-hidden>{sign}</Text> : null}
          </View>
          {text ? <Text kind="small">{text}</Text> : null}
          {note ? (
            <Text kind="tiny" tone="dim">
              {note}
            </Text>
          ) : null}
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  entry: { flexDirection: "row", gap: space.m },
  rail: { alignItems: "center", paddingTop: 5 },
  dot: { width: 12, height: 12, borderRadius: radius.round },
  line: { flex: 1, width: 2, marginBottom: -5, backgroundColor: color.line },
  words: { flex: 1, marginBottom: space.m },
  marked: { marginTop: -space.s, padding: space.s, borderRadius: radius.small },
  title: { flexDirection: "row", gap: space.s },
  name: { flex: 1 },
});
