/*
 * Draws the values of a health record as cards with a title, a status badge, the value beside its
 * range, and an explanation. Two exported cards map the differently named fields of flagged values
 * and test results onto one shared card. The status word decides both the badge and the tint of
 * the card.
 */
import { StyleSheet } from "react-native";
import type { FlaggedValue, TestResult } from "@/domain/healthRecord";
import { color, type Tone } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Grid } from "@/widgets/kit/Grid";
import { Text } from "@/widgets/kit/Text";

/**
 * Keys are matched exactly and in lower case, so "High" would find no entry and be shown as an
 * unknown word.
 */
const badges: Partial<Record<string, [label: string, tone: Tone, solid?: boolean]>> = {
  normal: ["Normal", "good"],
  borderline: ["Borderline", "care"],
  abnormal: ["Abnormal", "care", true],
  high: ["High", "care", true],
  low: ["Low", "care", true],
  critical: ["Critical", "emergency", true],
};

/** Only what is called normal looks good; a word that nobody knows stays as it is. */
export function renderStatusBadge(status?: string) {
  if (!status) return null;
  // An unknown status such as "pending" becomes the one-item list ["pending"], which leaves tone
  // and solid undefined.
  const [label, tone, solid] = badges[status] ?? [status];
  return <Badge text={label} tone={tone} solid={solid} />;
}

/**
 * "borderline" is not among these: it gets a badge in the care tone, but its card is not tinted.
 */
const outside = ["high", "low", "abnormal", "critical"];

interface Props {
  title: string;
  status?: string;
  /** What the value and its range are called. */
  names: readonly [value: string, range: string];
  value?: string | number;
  range?: string;
  text?: string;
}

/**
 * A value of 0 is a real result and is shown, while undefined or an empty string becomes "N/A".
 * Without a range, its fact is left out.
 */
const ValueCard = ({ title, status, names, value, range, text }: Props) => (
  <Card
    title={title}
    right={renderStatusBadge(status)}
    style={outside.includes(status ?? "") && styles.outside}
  >
    <Grid columns={2} least={120}>
      <Fact below label={names[0]} value={value || value === 0 ? value : "N/A"} />
      {range ? <Fact below label={names[1]} value={range} /> : null}
    </Grid>
    {text ? <Text kind="small">{text}</Text> : null}
  </Card>
);

/** What a value without a name seems to be, by its unit. */
export function flaggedTitle({ name, testName, value }: FlaggedValue, position: number) {
  if (name || testName) return (name || testName)!;
  const text = String(value ?? "");
  if (!text) return `Flagged Value #${position}`;
  // Must come before the test for "g/dL", which is also a part of "mg/dL"; the other way round, a
  // sugar value would be titled "Hemoglobin".
  if (text.includes("mg/dL")) {
    // Reads the leading digits: "220 mg/dL" is titled as cholesterol, "110 mg/dL" as blood sugar,
    // and "180 mg/dL" just "Blood Test". Text that starts with no number gives NaN, fails both
    // comparisons and also ends as "Blood Test".
    const amount = Number.parseInt(text, 10);
    if (amount > 200) return "Cholesterol (Elevated)";
    return amount > 100 && amount < 150 ? "Blood Sugar (Elevated)" : "Blood Test";
  }
  return text.includes("g/dL") ? "Hemoglobin" : `Test Result #${position}`;
}

/** A value outside its normal range; `position` counts from 1. */
export const FlaggedValueCard = ({ flagged, position }: { flagged: FlaggedValue; position: number }) => (
  <ValueCard
    title={flaggedTitle(flagged, position)}
    status={flagged.status}
    names={["Your Result:", "Normal Range:"]}
    value={flagged.value}
    range={flagged.reference}
    text={flagged.interpretation}
  />
);

export const TestResultCard = ({ result }: { result: TestResult }) => (
  <ValueCard
    title={result.testName || "Test"}
    status={result.status}
    names={["Result", "Normal Range"]}
    value={result.value}
    range={result.referenceRange}
    text={result.interpretation}
  />
);

const styles = StyleSheet.create({
  outside: { borderColor: color.careTint, backgroundColor: color.careTint },
});
