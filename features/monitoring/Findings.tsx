/*
 * Draws one card for a reading out of range and one for a risk, each coloured by how grave it is.
 * An anomaly brings its severity as a word, which `TONES` maps to a colour; a forecast brings a
 * number, and its card works out the tone. Both cut their lists from the front, so the order in
 * which advice and factors arrive decides what is seen.
 */
import { dayAndTimeText } from "@/domain/date";
import type { HealthAnomaly } from "@/domain/monitoring/anomalies";
import type { RiskForecast } from "@/domain/monitoring/forecasts";
import { decimals } from "@/domain/number";
import { color, type Tone } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Meter } from "@/widgets/kit/Meter";
import { Point } from "@/widgets/kit/Paragraphs";
import { Text } from "@/widgets/kit/Text";

/**
 * "critical" and "high" share a tone; the solid badge is what sets "critical" apart.
 */
const TONES: Record<HealthAnomaly["severity"], Tone> = {
  critical: "emergency",
  high: "emergency",
  medium: "care",
  low: "good",
};

/** A reading that is out of its range, and what to do about it. */
export const AnomalyCard = ({ id, severity, title, message, timestamp, recommendations }: HealthAnomaly) => (
  <Card
    edge={color[TONES[severity]]}
    title={title}
    right={<Badge tone={TONES[severity]} solid={severity === "critical"} text={severity.toUpperCase()} />}
  >
    <Text>{message}</Text>
    {/* The backend's may be some days old. */}
    {id ? (
      <Text kind="tiny" tone="dim">
        {dayAndTimeText(timestamp)}
      </Text>
    ) : null}
    {recommendations.slice(0, 3).map((advice) => (
      <Point key={advice} text={advice} />
    ))}
  </Card>
);

/** What the last days may lead to. */
export const ForecastCard = ({ riskType, probability, timeframe, factors }: RiskForecast) => {
  // Both bounds are exclusive: 60 is still "care" and 40 still "good". `probability` is a
  // percentage, so 72.5 fills 0.725 of the meter.
  const tone = probability > 60 ? "emergency" : probability > 40 ? "care" : "good";
  return (
    <Card>
      <Meter
        label={riskType}
        value={`${Number(decimals(probability, 1))}%`}
        share={probability / 100}
        fill={color[tone]}
        subtitle={`⏱️ ${timeframe}`}
      />
      <Text kind="label">Risk Factors:</Text>
      {factors.slice(0, 2).map((factor) => (
        <Point key={factor} kind="small" text={factor} />
      ))}
    </Card>
  );
};
