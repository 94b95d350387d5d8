import { StyleSheet, View } from "react-native";
import type { AIHealthDashboard } from "@/domain/healthRecord";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";
import { colorOfLevel } from "./colors";

const icons: Partial<Record<string, string>> = {
  consultation: "👨‍⚕️",
  lab: "🧪",
  emergency: "🚨",
  medication: "💊",
  diagnosis: "📋",
};

/** What happened, one below the other. */
export const TimelineTab = ({ timeline = [] }: Partial<AIHealthDashboard>) => (
  <Card title="Medical Timeline">
    {timeline.length ? null : <Text tone="dim">No timeline events found</Text>}
    <View>
      {timeline.map(({ date, event, type, importance }, i) => (
        <View key={i} style={styles.event}>
          <View aria-hidden style={styles.track}>
            <View style={[styles.dot, { backgroundColor: colorOfLevel(importance) }]} />
            {i < timeline.length - 1 ? <View style={styles.line} /> : null}
          </View>
          <View style={styles.words}>
            <Text kind="small" tone="dim">{`${icons[type] ?? "📄"} ${date}`}</Text>
            <Text>{event}</Text>
            <Badge text={type.toUpperCase()} hue={colorOfLevel(importance)} />
          </View>
        </View>
      ))}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  event: { flexDirection: "row", gap: space.m },
  track: { alignItems: "center", width: 12 },
  dot: { width: 12, height: 12, marginTop: 5, borderRadius: radius.round },
  line: { flex: 1, width: 2, backgroundColor: color.line },
  words: { flex: 1, gap: space.xs, paddingBottom: space.l },
});
