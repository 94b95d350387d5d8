/*
 * Draws a care stage as a card, and how a journey stands as a line with a badge. If the caller
 * passes a journey, the card ends with `JourneyStatus`, otherwise with the words that invite to
 * start. A press calls the same `onPress` in both cases, so the caller has to tell opening from
 * starting. `JourneyStatus` needs no stage and can be used without the card.
 */
import { StyleSheet, View } from "react-native";
import type { JourneySummary } from "@/domain/motherBaby";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { legible } from "@/widgets/kit/legible";
import { Row } from "@/widgets/kit/Row";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { type CARE_STAGES, journeyStatusOf } from "./careStages";

interface Props {
  /**
   * Taken from the list itself, so the card follows when the shape of its entries changes.
   */
  stage: (typeof CARE_STAGES)[number];
  /**
   * Printed as it is given, so the caller must count from 1: a plain array index would begin with
   * "Stage 0".
   */
  position: number;
  /** The one that has begun, if any. */
  journey?: JourneySummary;
  onPress: () => void;
}

/** A stage of the way: what it offers, and how far its journey is. */
export function StageCard({ stage, position, journey, onPress }: Props) {
  // `accent` fills the badge unchanged, but as a text colour it first goes through `legible`,
  // since the words stand on the tinted card.
  const { icon, title, subtitle, accent, tint, description, features } = stage;
  return (
    <Card onPress={onPress} style={{ backgroundColor: tint }}>
      <Row
        icon={icon}
        tint={color.card}
        title={title}
        right={<Badge fill={accent} text={`Stage ${position}`} />}
      >
        <Text kind="label" style={{ color: legible(accent) }}>
          {subtitle}
        </Text>
      </Row>
      <Text kind="small">{description}</Text>
      <Tags tint={color.card} words={features.map((feature) => `✓ ${feature}`)} />
      {journey ? (
        <JourneyStatus journey={journey} />
      ) : (
        <Text kind="strong" center style={{ color: legible(accent) }}>
          Start Journey →
        </Text>
      )}
    </Card>
  );
}

/** How far a journey is, and what waits in it. */
export function JourneyStatus({ journey }: { journey: JourneySummary }) {
  // There is room for one badge, and overdue tasks come first: with 2 overdue and 5 upcoming it
  // says "2 overdue", and the 5 show up only once nothing is overdue. With both at 0 there is no
  // badge.
  const { overdue_count, upcoming_count } = journey;
  return (
    <View style={styles.status}>
      <View style={styles.dot} />
      <Text kind="strong" style={styles.line}>
        {journeyStatusOf(journey)}
      </Text>
      {overdue_count ? (
        <Badge tone="emergency" text={`${overdue_count} overdue`} />
      ) : upcoming_count ? (
        <Badge tone="action" text={`${upcoming_count} due`} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  status: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: space.s,
    padding: space.m,
    borderRadius: radius.small,
    backgroundColor: color.card,
  },
  dot: { width: 10, height: 10, borderRadius: radius.round, backgroundColor: color.good },
  line: { flex: 1 },
});
