import { StyleSheet, View } from "react-native";
import { useColumnRoom } from "@/platform/room";
import { color, radius, space } from "@/platform/theme";
import { Text } from "./Text";

interface Props {
  /** A word or two each. */
  stages: readonly string[];
  /** The one that it is at, counted from 0; their number when all is done. */
  at: number;
}

/** How far something has come: the steps of a booking, or what became of it. */
export function Stages({ stages, at }: Props) {
  /** Else their words would break: then only the one that it is at is named. */
  const roomy = useColumnRoom() >= 72 * stages.length;
  const now = stages[at];
  const last = stages.at(-1);
  return (
    <View
      accessible
      role="img"
      aria-label={now ? `Step ${at + 1} of ${stages.length}: ${now}` : `${last}, done`}
      style={styles.stages}
    >
      <View style={styles.row}>
        {stages.map((stage, i) => (
          <View key={stage} style={styles.stage}>
            {i ? <View style={[styles.line, i <= at && styles.reached]} /> : null}
            <View style={[styles.dot, i < at && styles.done, i === at && styles.now]}>
              <Text
                kind="tiny"
                tone={i <= at ? "onColor" : "dim"}
                allowFontScaling={false}
                style={styles.bold}
              >
                {i < at ? "✓" : i + 1}
              </Text>
            </View>
            {roomy ? (
              <Text kind="tiny" tone={i === at ? "action" : "dim"} center style={i === at && styles.bold}>
                {stage}
              </Text>
            ) : null}
          </View>
        ))}
      </View>
      {roomy ? null : (
        <Text kind="label" tone="action" center>
          {now ?? last}
        </Text>
      )}
    </View>
  );
}

const dot = 28;

const styles = StyleSheet.create({
  stages: { gap: space.xs },
  row: { flexDirection: "row" },
  stage: { flex: 1, alignItems: "center", gap: space.xs },
  dot: {
    width: dot,
    height: dot,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: color.line,
  },
  done: { backgroundColor: color.good },
  now: { backgroundColor: color.action },
  line: {
    position: "absolute",
    top: dot / 2 - 1,
    left: "-50%",
    right: "50%",
    height: 2,
    marginHorizontal: dot / 2 + space.xs,
    backgroundColor: color.line,
  },
  reached: { backgroundColor: color.good },
  bold: { fontWeight: "700" },
});
