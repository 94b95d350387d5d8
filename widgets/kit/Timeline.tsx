import { StyleSheet, View } from "react-native";
import { color, radius, space, type Tone, tintOf } from "@/platform/theme";
import { Text } from "./Text";

/** The colour of each stage. */
const STAGES = { completed: "#10b981", in_progress: "#6366f1", upcoming: "#d1d5db" } as const;

interface Entry {
  title: string;
  text?: string;
  /** When it was, or who did it. */
  note?: string;
  /** The colour of its dot. */
  tone?: Tone;
  /** In place of a dot, where some of it is still to come: whether this is done. */
  stage?: keyof typeof STAGES;
  /** Says that it needs an eye: it stands on its tint, with this sign at its end. */
  sign?: string;
}

const StageMark = ({ stage }: { stage: keyof typeof STAGES }) => (
  <View
    role="img"
    aria-label={stage.replace("_", " ")}
    style={[
      styles.stage,
      { borderColor: STAGES[stage] },
      stage === "completed" && { backgroundColor: STAGES[stage] },
    ]}
  >
    {stage === "completed" ? (
      <Text kind="tiny" tone="onColor" allowFontScaling={false} style={styles.tick}>
        ✓
      </Text>
    ) : stage === "in_progress" ? (
      <View style={[styles.dot, { backgroundColor: STAGES[stage] }]} />
    ) : null}
  </View>
);

/** What has happened, one thing below the other. Stands in a Card. */
export const Timeline = ({ entries }: { entries: readonly Entry[] }) => (
  <View role="list">
    {entries.map(({ title, text, note, tone = "action", stage, sign }, i) => (
      <View key={i} role="listitem" style={styles.entry}>
        <View style={[styles.rail, stage && styles.ofStages]}>
          {stage ? (
            <StageMark stage={stage} />
          ) : (
            <View style={[styles.dot, { backgroundColor: color[tone] }]} />
          )}
          {i < entries.length - 1 ? (
            <View
              style={[
                styles.line,
                stage && styles.between,
                stage === "completed" && { backgroundColor: STAGES[stage] },
              ]}
            />
          ) : null}
        </View>
        <View style={[styles.words, sign ? [styles.marked, { backgroundColor: tintOf(tone) }] : null]}>
          <View style={styles.title}>
            <Text
              kind={text ? "strong" : "small"}
              tone={stage === "completed" ? "good" : undefined}
              style={styles.name}
            >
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
  ofStages: { paddingTop: 0 },
  dot: { width: 12, height: 12, borderRadius: radius.round },
  stage: {
    width: 24,
    height: 24,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    borderWidth: 2,
  },
  tick: { fontWeight: "700" },
  line: { flex: 1, width: 2, marginBottom: -5, backgroundColor: color.line },
  between: { marginBottom: 0 },
  words: { flex: 1, marginBottom: space.m },
  marked: { marginTop: -space.s, padding: space.s, borderRadius: radius.small },
  title: { flexDirection: "row", gap: space.s },
  name: { flex: 1 },
});
