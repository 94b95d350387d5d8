/*
 * Draws the head card of a journey, with a big number in a circle on a gradient. A pregnancy shows
 * its week, a bar towards 40 weeks and, if known, the due date; other journeys show their month
 * and nothing below it.
 */
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";
import { dayText } from "@/domain/date";
import { getWeekProgress } from "@/domain/journey";
import type { MomBabyJourney } from "@/domain/motherBaby";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Progress } from "@/widgets/kit/Progress";
import { Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import { cardColors } from "./journey";

/** The week of a pregnancy with the way to its due date, or the month of another journey. */
export function ProgressCard({ journey }: { journey: MomBabyJourney }) {
  const { journey_type, current_week, current_month, due_date, days_to_due } = journey;
  const isPregnancy = journey_type === "pregnancy";
  // getWeekProgress gives a percentage and the bar takes a fraction, so 50 becomes 0.5. A due date
  // that dayText cannot put into words is shown as it came. The badge with the days left
  // disappears on the day itself and afterwards, since 0 and negative numbers fail the test.
  return (
    <LinearGradient colors={cardColors(journey)} style={styles.card}>
      <View style={styles.circle}>
        <Text kind="huge">{isPregnancy ? current_week : current_month}</Text>
        <Text kind="small" tone="dim">
          {isPregnancy ? "weeks" : "months"}
        </Text>
      </View>
      {isPregnancy ? (
        <View style={styles.part}>
          <Progress label="Pregnancy" value={getWeekProgress(current_week) / 100} fill="#E91E63" />
          <Text kind="label" center>{`${current_week ?? ""} of 40 weeks`}</Text>
        </View>
      ) : null}
      {isPregnancy && due_date ? (
        <View style={[styles.part, styles.due]}>
          <Row
            icon="📅"
            title={dayText(due_date) ?? due_date}
            subtitle="Due Date"
            right={days_to_due > 0 ? <Badge tone="action" text={`${days_to_due} days`} /> : null}
          />
        </View>
      ) : null}
    </LinearGradient>
  );
}

/**
 * The card centres its children, which would shrink them to their content; the parts stretch
 * themselves to get the full width.
 */
const styles = StyleSheet.create({
  card: { alignItems: "center", gap: space.l, padding: space.xl, borderRadius: radius.card },
  circle: {
    width: 120,
    height: 120,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: color.card,
  },
  part: { alignSelf: "stretch", gap: space.s },
  due: { padding: space.m, borderRadius: radius.small, backgroundColor: color.card },
});
