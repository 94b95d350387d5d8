import { StyleSheet, View } from "react-native";
import { clockTime } from "@/domain/date";
import { color, radius, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";

/** What has happened so far, in the order received. */
export const Timeline = ({ entries = [] }: { entries?: { description: string; timestamp: string }[] }) =>
  entries.length ? (
    <Card title="📋 Activity Timeline">
      <View role="list">
        {entries.map(({ description, timestamp }, i) => (
          <View key={timestamp + description} role="listitem" style={styles.entry}>
            <View style={styles.rail}>
              <View style={[styles.dot, i === 0 && styles.latest]} />
              {i < entries.length - 1 ? <View style={styles.line} /> : null}
            </View>
            <View style={styles.words}>
              <Text kind="small">{description}</Text>
              <Text kind="tiny" tone="dim">
                {clockTime(timestamp)}
              </Text>
            </View>
          </View>
        ))}
      </View>
    </Card>
  ) : null;

const styles = StyleSheet.create({
  entry: { flexDirection: "row", gap: space.m },
  rail: { alignItems: "center", paddingTop: 5 },
  dot: { width: 12, height: 12, borderRadius: radius.round, backgroundColor: color.emergency },
  latest: { backgroundColor: color.good },
  line: { flex: 1, width: 2, backgroundColor: color.line },
  words: { flex: 1, paddingBottom: space.m },
});
