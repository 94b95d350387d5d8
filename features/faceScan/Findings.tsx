/*
 * Lays out the findings of one face scan, from the overall score and summary down to indicators,
 * concerns, recommendations and the disclaimer. It holds no data of its own and serves both a
 * fresh scan and one from the history. Texts come from the findings, while icons, tones and
 * colours are looked up from their status words, with fallbacks for words the app does not know.
 */
import { StyleSheet, View } from "react-native";
import type { FaceFindings, FaceIndicator, FaceIndicatorId } from "@/domain/screening";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Fold, useOnlyOne } from "@/widgets/kit/Fold";
import { legible } from "@/widgets/kit/legible";
import { Notice } from "@/widgets/kit/Notice";
import { Progress } from "@/widgets/kit/Progress";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";
import { HelpButtons } from "@/widgets/sos/HelpButtons";
import { adviceIcon, getStatusColor, INDICATORS, priorityTone, severityTone } from "./looks";
import { ScoreGauge } from "./ScoreGauge";

/**
 * The disclaimer is passed separately because it belongs to the screening as a whole, not to its
 * structured findings.
 */
interface Props {
  findings: FaceFindings;
  /** Of the whole, near its foot. */
  disclaimer: string;
}

/** What a face scan found. */
export function Findings({ findings, disclaimer }: Props) {
  // The defaults turn absent lists into empty ones, so their sections are left out instead of
  // failing on length. They apply to undefined only, not to null.
  const { overall_score, summary, indicators, concerns = [], positive_factors = [] } = findings;
  const { recommendations = [] } = findings;
  // Hands each indicator card its open state and toggle by key, so that the cards share one state
  // instead of each keeping its own.
  const only = useOnlyOne<string>();
  // Concern and recommendation cards are keyed by title, so titles must differ within a list. An
  // absent severity or priority becomes an empty string, which keeps toUpperCase working;
  // "short_term" is shown as "SHORT TERM". A concern of high severity also gets the help buttons.
  return (
    <>
      <Card>
        <Text kind="label" tone="dim" center>
          WELLNESS SCORE
        </Text>
        <ScoreGauge score={overall_score} />
      </Card>
      <Card title="📋 Summary">
        <Text>{summary}</Text>
      </Card>
      <Section title="Zidezu Indicators">
        {Object.entries(indicators ?? {}).map(([key, indicator]) => (
          <IndicatorCard key={key} id={key} indicator={indicator} {...only(key)} />
        ))}
      </Section>
      {concerns.length ? (
        <Section title="Areas of Attention">
          {concerns.map(({ severity = "", title, description, action }) => (
            <Card key={title} edge={color.care} title={title}>
              <Badge tone={severityTone(severity as "low")} text={severity.toUpperCase()} />
              <Text>{description}</Text>
              <Notice title="Recommended:" text={action} />
              {severity === "high" ? <HelpButtons /> : null}
            </Card>
          ))}
        </Section>
      ) : null}
      {positive_factors.length ? (
        <Notice tone="good" icon="✅" title="Positive Factors" lines={positive_factors} />
      ) : null}
      {recommendations.length ? (
        <Section title="Recommendations">
          {recommendations.map(({ type, title, description, priority = "" }) => (
            <Card key={title} icon={adviceIcon(type)} title={title} subtitle={description}>
              <Badge
                tone={priorityTone(priority as "immediate")}
                text={priority.replace("_", " ").toUpperCase()}
              />
            </Card>
          ))}
        </Section>
      ) : null}
      <Notice tone="care" icon="⚠️" text={disclaimer} />
    </>
  );
}

/**
 * The last two come from useOnlyOne and are passed on to Fold untouched.
 */
interface IndicatorProps {
  id: string;
  indicator: FaceIndicator;
  open: boolean;
  onToggle: () => void;
}

/**
 * Indicator scores are percentages, unlike the overall score of 0 to 10: a score of 72 is printed
 * as 72% and fills the bar to 0.72.
 */
function IndicatorCard({ id, indicator, ...fold }: IndicatorProps) {
  const { score, status, label, details } = indicator;
  // An id the app does not know gives an empty pair: the card then has no icon and an empty title,
  // and the bar is named by the indicator's own label.
  const [icon, name] = INDICATORS[id as FaceIndicatorId] ?? [];
  // Colours the badge, the bar and the percentage alike; the number passes through legible first
  // because it is drawn as text.
  const hue = getStatusColor(status);
  return (
    <Fold
      {...fold}
      icon={icon}
      title={name ?? ""}
      right={
        <View style={styles.state}>
          <Badge hue={hue} text={label} />
          <Text kind="strong" style={{ color: legible(hue) }}>
            {score}%
          </Text>
        </View>
      }
      brief={
        <View aria-hidden>
          <Progress label={name ?? label} value={score / 100} fill={hue} />
        </View>
      }
      hint={["Tap for details ▼", "Tap to collapse ▲"]}
    >
      <Text>{details}</Text>
    </Fold>
  );
}

const styles = StyleSheet.create({
  state: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
});
