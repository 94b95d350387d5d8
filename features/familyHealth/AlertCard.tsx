import { StyleSheet, View } from "react-native";
import type { FamilyHealthAlert } from "@/domain/familyHealth";
import { space, type Tone } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { IconButton } from "@/widgets/kit/IconButton";
import { Press } from "@/widgets/kit/Press";
import { Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";

/** The colour of each severity; the rest only informs. */
const severities: Partial<Record<FamilyHealthAlert["severity"], { hue: string; tone: Tone; tint: string }>> =
  {
    critical: { hue: "#C62828", tone: "emergency", tint: "#FFEBEE" },
    high: { hue: "#E65100", tone: "care", tint: "#FFF3E0" },
    medium: { hue: "#F9A825", tone: "care", tint: "#FFF9C4" },
  };

export const getAlertSeverityStyle = (severity: FamilyHealthAlert["severity"]) =>
  severities[severity] ?? { hue: "#1976D2", tone: "action" as const, tint: "#E3F2FD" };

const icons: Partial<Record<FamilyHealthAlert["alertType"], string>> = {
  critical_issue: "🏥",
  new_risk: "⚠️",
  vaccine_due: "💉",
  score_drop: "📉",
  missing_data: "📝",
};

const moment = new Intl.DateTimeFormat("en-IN", {
  day: "numeric",
  month: "short",
  hour: "2-digit",
  minute: "2-digit",
});

interface Props {
  alert: FamilyHealthAlert;
  onRead: () => void;
  onDismiss: () => void;
}

/** On the page itself: a tap says that it was read. */
export function ActiveAlert({ alert, onRead, onDismiss }: Props) {
  const { alertType, severity, title, patientName, message } = alert;
  return (
    <Card edge={getAlertSeverityStyle(severity).hue}>
      <View style={styles.line}>
        <Press onPress={onRead} style={styles.words}>
          <Row icon={icons[alertType] ?? "🔔"} title={title} subtitle={patientName} right={null}>
            {message ? (
              <Text kind="small" numberOfLines={2}>
                {message}
              </Text>
            ) : null}
          </Row>
        </Press>
        <IconButton quiet icon="✕" label={`Dismiss ${title}`} onPress={onDismiss} />
      </View>
    </Card>
  );
}

/** The whole of it. */
export function AlertCard({ alert, onRead, onDismiss }: Props) {
  const { alertType, severity, title, message, patientName, patientType, isRead, createdAt } = alert;
  const { hue, tone, tint } = getAlertSeverityStyle(severity);
  return (
    <Card edge={hue} style={isRead ? null : { backgroundColor: tint }}>
      <Row
        icon={icons[alertType] ?? "🔔"}
        title={title}
        tone={tone}
        badge={<Badge text={severity ? `${severity.toUpperCase()} PRIORITY` : ""} hue={hue} />}
        subtitle={`${patientType === "self" ? "👤" : "👶"} ${patientName}`}
      />
      {message ? <Text>{message}</Text> : null}
      <View style={styles.actions}>
        {isRead ? null : <Button small kind="outline" title="Mark as Read" onPress={onRead} />}
        <Button small kind="plain" title="Dismiss" label={`Dismiss ${title}`} onPress={onDismiss} />
        <Text kind="tiny" tone="dim" style={styles.time}>
          {moment.format(new Date(createdAt))}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: space.s },
  words: { flex: 1 },
  actions: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
  time: { marginLeft: "auto" },
});
