import { View } from "react-native";
import { POLLUTANTS } from "@/domain/airQuality";
import type { HealthGuardAlert, HealthGuardZone } from "@/domain/commandCenter";
import { clockTime } from "@/domain/date";
import { Badge } from "../kit/Badge";
import { Button } from "../kit/Button";
import { Fact } from "../kit/Fact";
import { Figures } from "../kit/Figures";
import { Notice } from "../kit/Notice";
import { Section } from "../kit/Section";
import { Tags } from "../kit/Tags";
import { Text } from "../kit/Text";
import { getAQIColor, getRiskColor } from "./areaColors";

interface Props {
  guard: HealthGuardZone;
  alerts: readonly HealthGuardAlert[];
  conditions: readonly string[];
  updatedAt: number;
  notice?: string;
  refreshing: boolean;
  onRefresh: () => void;
}

const matches = { polygon: "Exact location match", nearest: "Nearest zone", default: "Default zone" };

/** All that is known of the health of an area. */
export function AreaDetails({ guard, alerts, conditions, updatedAt, notice, refreshing, onRefresh }: Props) {
  const { healthScore, aqi, userLocation, matchType, riskFactors, recommendations, activeAnomalies } = guard;
  const { top_symptoms, top_diagnoses, total_events } = healthScore;
  const air = getAQIColor(aqi.aqi);
  const pollutants = (Object.keys(POLLUTANTS) as (keyof typeof POLLUTANTS)[]).flatMap((name) => {
    const value = aqi.pollutants?.[name];
    return value ? { label: POLLUTANTS[name], value: name.startsWith("pm") ? value : Math.round(value) } : [];
  });
  const anomalies = activeAnomalies.length
    ? [{ label: "Active Alerts", value: activeAnomalies.length, tone: "emergency" as const }]
    : [];
  return (
    <>
      {guard.estimated ? (
        <Notice
          icon="≈"
          text="This is what the place usually has in this month, of every 1,000 people. Nobody has counted."
        />
      ) : null}
      {top_symptoms.length ? (
        <Section title="🔥 Trending Symptoms:">
          <Tags words={top_symptoms.slice(0, 4).map(({ symptom, count }) => `${symptom} (${count})`)} />
        </Section>
      ) : null}
      {top_diagnoses.length ? (
        <Section title="🏥 Common Diagnoses:">
          <Tags words={top_diagnoses.slice(0, 3).map(({ diagnosis }) => diagnosis)} />
        </Section>
      ) : null}
      <Figures
        figures={[
          { label: "Zidezu Events", value: total_events },
          ...anomalies,
          {
            label: "Combined Risk",
            value: Math.round(guard.combinedRiskScore),
            hue: getRiskColor(guard.combinedRiskLevel),
          },
        ]}
      />

      <Section title="🌬️ Air Quality" right={<Badge text={`${aqi.aqi} - ${air.label}`} hue={air.hue} />}>
        {aqi.station ? <Fact label="📍 Station: " value={aqi.station} /> : null}
        {aqi.dominantPollutant ? <Fact label="Primary Pollutant: " value={aqi.dominantPollutant} /> : null}
        {pollutants.length ? <Figures figures={pollutants} /> : null}
      </Section>

      {riskFactors.length ? (
        <Section title="📊 Risk Factors">
          {riskFactors.map(({ type, level, description, score }) => (
            <Fact
              key={type}
              label={`${type === "ZONE_HEALTH" ? "🏥 Zidezu Events" : "🌬️ Air Quality"}\n${description}`}
            >
              <Badge text={`+${score}`} hue={getRiskColor(level)} />
            </Fact>
          ))}
        </Section>
      ) : null}
      {recommendations.length ? (
        <Section title="💡 Recommendations">
          {recommendations.map((text) => (
            <Text key={text} kind="small">{`• ${text}`}</Text>
          ))}
        </Section>
      ) : null}
      {activeAnomalies.length ? (
        <Section title="⚠️ Active Zidezu Anomalies">
          {activeAnomalies.map(
            ({ id, condition, anomaly_type, severity, affected_count, deviation_percent }, i) => (
              <Fact
                key={id ?? i}
                label={`${condition ?? anomaly_type}\n${affected_count} affected • ${Math.round(deviation_percent)}% above baseline`}
              >
                <Badge text={severity} hue={getRiskColor(severity)} />
              </Fact>
            ),
          )}
        </Section>
      ) : null}
      {alerts.slice(0, 2).map(({ id, severity, title, message }, i) => (
        <Notice
          key={id ?? i}
          icon="🔔"
          title={title}
          text={message}
          tone={severity === "CRITICAL" ? "emergency" : "care"}
        />
      ))}
      {conditions.length ? (
        <Section title="Your Zidezu Profile:">
          <Tags words={conditions.slice(0, 3)} />
          <Text kind="small" tone="dim">
            Stay vigilant about symptoms trending in your area
          </Text>
        </Section>
      ) : null}

      <View>
        <Fact
          label="Location:"
          value={`${userLocation.latitude.toFixed(4)}, ${userLocation.longitude.toFixed(4)}`}
        />
        <Fact label="Match:" value={matches[matchType] ?? matches.default} />
        {updatedAt ? <Fact label="Updated:" value={clockTime(updatedAt)} /> : null}
      </View>
      <Button small kind="outline" title="🔄 Refresh Location" busy={refreshing} onPress={onRefresh} />
      {notice ? <Text tone="emergency">{`⚠️ ${notice}`}</Text> : null}
    </>
  );
}
