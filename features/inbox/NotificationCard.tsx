import { StyleSheet, View } from "react-native";
import type { ServerNotification } from "@/domain/notification";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Press } from "@/widgets/kit/Press";
import { Glyph } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import { formatTime, getIcon } from "./rules";

interface Props {
  item: ServerNotification;
  onPress: () => void;
  onDelete: () => void;
}

export function NotificationCard({ item, onPress, onDelete }: Props) {
  const { title, message, created_at, is_read: read, notification_type: type, data } = item;
  const [icon, tint] = getIcon(type);
  const time = formatTime(created_at);
  const risk = data?.riskLevel;
  return (
    <View>
      <Card
        edge={read ? undefined : color.action}
        label={[read ? "" : "Unread", title, message, time, risk].filter(Boolean).join(", ")}
        onPress={onPress}
        style={[styles.card, read ? null : styles.unread]}
      >
        <Glyph icon={icon} tint={tint} />
        <View style={styles.words}>
          <Text kind="strong" style={styles.title}>
            {title}
          </Text>
          <Text kind="small">{message}</Text>
          <View style={styles.facts}>
            <Text kind="tiny" tone="dim">
              {time}
            </Text>
            {risk ? <Badge text={risk} fill={risk === "CRITICAL" ? color.emergency : color.care} /> : null}
            {type === "ehr_shared" ? <Badge text="EHR" tone="good" /> : null}
          </View>
        </View>
      </Card>
      {read ? (
        <Press label={`Delete ${title}`} onPress={onDelete} style={[styles.corner, styles.control]}>
          <Text>🗑️</Text>
        </Press>
      ) : (
        <View style={[styles.corner, styles.dot]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "flex-start", justifyContent: "flex-start" },
  unread: { backgroundColor: color.actionTint },
  words: { flex: 1, gap: 2 },
  title: { paddingRight: space.xxl + space.s },
  facts: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s, marginTop: space.xs },
  corner: { position: "absolute", top: 0, right: 0 },
  control: { alignItems: "center" },
  dot: {
    width: 10,
    height: 10,
    margin: space.l,
    borderRadius: radius.round,
    backgroundColor: color.action,
  },
});
