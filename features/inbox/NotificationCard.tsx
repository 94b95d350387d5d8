import { StyleSheet, View } from "react-native";
import type { ServerNotification } from "@/domain/notification";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { IconButton } from "@/widgets/kit/IconButton";
import { Row } from "@/widgets/kit/Row";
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
      <Card edge={read ? undefined : color.action} onPress={onPress} style={read ? null : styles.unread}>
        <Row icon={icon} tint={tint} title={title} right={<View style={styles.room} />}>
          <Text kind="small">{message}</Text>
          <View style={styles.facts}>
            <Text kind="tiny" tone="dim">
              {time}
            </Text>
            {risk ? <Badge solid text={risk} tone={risk === "CRITICAL" ? "emergency" : "care"} /> : null}
            {type === "ehr_shared" ? <Badge text="EHR" tone="good" /> : null}
          </View>
        </Row>
      </Card>
      {read ? (
        <IconButton quiet icon="🗑️" label={`Delete ${title}`} onPress={onDelete} style={styles.corner} />
      ) : (
        <View role="img" aria-label="Unread" style={[styles.corner, styles.dot]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  unread: { backgroundColor: color.actionTint },
  /** For what stands in the corner: a control of its own, so no part of the card. */
  room: { width: space.l },
  facts: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s, marginTop: space.xs },
  corner: { position: "absolute", top: 0, right: 0 },
  dot: {
    width: 10,
    height: 10,
    margin: space.l,
    borderRadius: radius.round,
    backgroundColor: color.action,
  },
});
