import { StyleSheet, View } from "react-native";
import type { HealthGuardAlert } from "@/domain/commandCenter";
import { color, radius, space } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { Badge } from "../kit/Badge";
import { Card } from "../kit/Card";
import { Fold } from "../kit/Fold";
import { Row } from "../kit/Row";
import { Failed, Loading } from "../kit/States";
import { Text } from "../kit/Text";
import { AreaDetails } from "./AreaDetails";
import { getAQIColor, getRiskColor } from "./areaColors";
import { useArea } from "./useArea";

interface Props {
  /** Empty where nobody is signed in. */
  userId: string;
  /** What the person lives with. */
  medicalConditions: readonly string[];
}

const HOUR = 3_600_000;

const noAlerts: HealthGuardAlert[] = [];

/** How healthy the area around the person is. */
export function PatientHealthGuardWidget({ userId, medicalConditions }: Props) {
  const area = useArea(userId);
  const warnings = useAnswer(
    "GET /api/healthguard/alerts/user/:userId",
    { userId: userId || undefined },
    { take: "alerts", doing: "fetching alerts" },
  );
  if (area.loading)
    return (
      <Card>
        <Loading text="Getting your location..." />
      </Card>
    );
  if (!area.data)
    return (
      <Card icon="🛡️" title="HealthGuard">
        <Failed load={area} text="We could not look up the health of your area." />
      </Card>
    );

  const { zone: guard, isLive, notice } = area.data;
  const { zone, healthScore, aqi, combinedRiskLevel } = guard;
  const alerts = warnings.data ?? noAlerts;
  // A zone of yesterday is no good news of today.
  const isNow = !area.error && Date.now() - (area.answeredAt || Date.now()) < HOUR;
  const isLow = !alerts.length && combinedRiskLevel === "LOW" && aqi.aqi <= 100;
  return (
    <Fold
      edge={getRiskColor(combinedRiskLevel)}
      icon="🛡️"
      title="HealthGuard"
      subtitle={isLive ? "📍 Live Location" : "📍 Default Zone"}
      right={
        <View style={styles.badges}>
          <Badge text={`AQI ${aqi.aqi}`} hue={getAQIColor(aqi.aqi).hue} />
          <Badge text={combinedRiskLevel} hue={getRiskColor(combinedRiskLevel)} />
        </View>
      }
      hint={["Tap for details ▼", "Tap to collapse ▲"]}
      brief={
        <>
          <View style={[styles.zone, { backgroundColor: `${getRiskColor(healthScore.risk_level)}18` }]}>
            <Row
              title={zone.name}
              subtitle={[`${zone.city}, ${zone.state}`, guard.estimated && "≈ As usual in this month"]
                .filter(Boolean)
                .join("\n")}
              right={
                <View>
                  <Text kind="large" center>
                    {Math.round(healthScore.risk_score)}
                  </Text>
                  <Text kind="tiny" tone="dim">
                    Risk Score
                  </Text>
                </View>
              }
            />
          </View>
          {alerts.length ? (
            <Text kind="strong">{`🔔 ${alerts.length} Personal Alert${alerts.length > 1 ? "s" : ""}`}</Text>
          ) : null}
          {isLow && isNow ? <Text tone="good">✓ Your area is currently low risk</Text> : null}
        </>
      }
    >
      <AreaDetails
        guard={isLive ? guard : { ...guard, matchType: "default" }}
        alerts={alerts}
        conditions={medicalConditions}
        updatedAt={area.answeredAt}
        notice={notice}
        refreshing={area.refreshing}
        onRefresh={area.reload}
      />
    </Fold>
  );
}

const styles = StyleSheet.create({
  badges: { alignItems: "flex-end", gap: space.xs },
  zone: { padding: space.m, borderRadius: radius.small, borderWidth: 1, borderColor: color.line },
});
