/*
 * Lists what is about to be booked and offers the points discount. It keeps no state and does no
 * pricing: the form passes in the amount and learns of the tick through onUsePoints, after which
 * new props come back. The rewards block needs a quote with a discount above zero, and the rows
 * for points, discount and final amount need the tick as well.
 */
import { StyleSheet, View } from "react-native";
import { timeText } from "@/domain/date";
import type { PointsDiscountQuote } from "@/domain/rewards";
import { color, radius, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Text } from "@/widgets/kit/Text";
import { Tick } from "@/widgets/kit/Tick";
import { longDay } from "./slots";

interface Props {
  doctor: string;
  day: string;
  time: string;
  /** Rupees, as what is left to pay. */
  fee: number;
  /**
   * Already reduced by the caller if points are used. The points to be earned are this amount
   * rounded down, so 439.5 rupees promise 439 points.
   */
  amount: number;
  /**
   * Undefined until the quote has arrived; the summary then shows the plain fee without the offer.
   */
  quote?: PointsDiscountQuote;
  /**
   * Owned by the form, which needs it for the price and the request.
   */
  usesPoints: boolean;
  onUsePoints: (uses: boolean) => void;
}

/** All that will be booked, and what points take off it. */
export const AppointmentSummary = ({
  doctor,
  day,
  time,
  fee,
  amount,
  quote,
  usesPoints,
  onUsePoints,
}: Props) => (
  <Card title="📋 Appointment Summary">
    <Fact label="Doctor" value={doctor} />
    <Fact label="Date" value={longDay(day)} />
    <Fact label="Time" value={timeText(time)} />
    <Fact label="Type" value="🏥 In-Person Visit" />
    <Fact label="Consultation Fee" value={`₹${fee}`} />
    {quote?.maxDiscount ? (
      <>
        <View style={styles.points}>
          <Fact label="🎁 Yorva Rewards" value={`${quote.availablePoints} pts`} />
          <Tick value={usesPoints} onChange={onUsePoints}>
            <View style={styles.offer}>
              <Text kind="small">Use {quote.pointsForMaxDiscount} points</Text>
              <Text kind="strong" tone="good">
                -₹{quote.maxDiscount}
              </Text>
            </View>
          </Tick>
        </View>
        {usesPoints ? (
          <>
            <Fact label="Points Applied" value={`-${quote.pointsForMaxDiscount} pts`} />
            <Fact label="Discount" tone="good" value={`-₹${quote.maxDiscount}`} />
            <Fact strong label="Final Amount" value={`₹${amount}`} />
          </>
        ) : null}
      </>
    ) : null}
    <Text kind="small">
      🌟 You'll earn <Text kind="label">{Math.floor(amount)} points</Text> from this booking!
    </Text>
  </Card>
);

/**
 * The offer wraps, so the discount moves to a second line when both texts do not fit beside each
 * other.
 */
const styles = StyleSheet.create({
  points: { padding: space.m, borderRadius: radius.small, backgroundColor: color.goodTint },
  offer: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: space.m },
});
