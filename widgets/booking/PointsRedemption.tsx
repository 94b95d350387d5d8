import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { digitsOf } from "@/domain/phone";
import { discountFor, FEWEST_POINTS, type PointsDiscountQuote } from "@/domain/rewards";
import { space } from "@/platform/theme";
import { keyOf, logged, useLoad } from "@/services/load";
import { calculateAvailableDiscount } from "@/services/rewards";
import { Button } from "../kit/Button";
import { Card } from "../kit/Card";
import { Field } from "../kit/Field";
import { IconButton } from "../kit/IconButton";
import { Notice } from "../kit/Notice";
import { Spinner } from "../kit/Spinner";
import { Text } from "../kit/Text";

interface Discount {
  /** Rupees; may have a fraction. */
  discount: number;
  points: number;
}

interface Props {
  userId: string;
  /** Rupees. */
  bookingAmount: number;
  onDiscountApplied: (discount: number, points: number) => void;
  onDiscountRemoved: () => void;
}

/** Turns reward points into a discount. Nothing is taken yet: the booking carries what was applied. */
export function PointsRedemption({ userId, bookingAmount, onDiscountApplied, onDiscountRemoved }: Props) {
  const quote = useLoad(keyOf("GET /api/rewards/calculate-discount/:userId", { userId, bookingAmount }), () =>
    logged("fetching discount info", loadQuote(userId, bookingAmount)),
  );
  const [applied, setApplied] = useState<Discount>();

  const apply = (next: Discount) => {
    setApplied(next);
    onDiscountApplied(next.discount, next.points);
  };
  const remove = () => {
    setApplied(undefined);
    onDiscountRemoved();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new quote can allow less than before
  useEffect(() => {
    if (!applied || quote.loading) return;
    const capped = discountFor(applied.points, quote.data ?? { maxDiscount: 0 });
    if (capped.points < FEWEST_POINTS) remove();
    else if (capped.points < applied.points) apply(capped);
  }, [quote.data, quote.failed]);

  if (quote.loading) return <Spinner />;
  if (!quote.data || quote.data.availablePoints < FEWEST_POINTS)
    return (
      <Text kind="small" tone="dim">
        🎁 {quote.data?.availablePoints ?? 0} points available
        {quote.data ? ` (Min ${FEWEST_POINTS} to redeem)` : ""}
      </Text>
    );
  return (
    <Card title="🎁 Yorva Rewards" right={`${quote.data.availablePoints} pts available`}>
      {applied ? (
        <Notice
          tone="good"
          icon="✅"
          title={`₹${Math.round(applied.discount)} discount applied!`}
          text={`${applied.points} points used`}
          right={<IconButton quiet icon="✕" label="Remove discount" onPress={remove} />}
        />
      ) : (
        <Entry quote={quote.data} onApply={apply} />
      )}
      <Text kind="tiny" tone="dim">
        10 points = ₹1 discount • Max 50% of booking
      </Text>
    </Card>
  );
}

const loadQuote = async (userId: string, bookingAmount: number) => {
  const quote = await calculateAvailableDiscount(userId, bookingAmount);
  if (!quote) throw new Error("No quote");
  return quote;
};

const Entry = ({ quote, onApply }: { quote: PointsDiscountQuote; onApply: (discount: Discount) => void }) => {
  const [entered, setEntered] = useState("");
  const [error, setError] = useState("");
  const { availablePoints, maxDiscount, pointsForMaxDiscount } = quote;
  const points = Number(entered);

  const handleApply = () => {
    if (points < FEWEST_POINTS) return setError(`Minimum ${FEWEST_POINTS} points required`);
    if (points > availablePoints) return setError(`You only have ${availablePoints} points`);
    if (!maxDiscount) return setError("This amount is too small for a discount.");
    onApply(discountFor(points, quote));
  };

  return (
    <>
      <View style={styles.row}>
        <View style={styles.words}>
          <Field
            label="Points to use"
            hideLabel
            placeholder="Enter points"
            inputMode="numeric"
            value={entered}
            onChange={(text) => {
              setEntered(digitsOf(text));
              setError("");
            }}
          />
        </View>
        <Button title="Apply" label="Apply points" onPress={handleApply} />
      </View>
      <Text kind="small">= ₹{points / 10} off</Text>
      {error ? (
        <Text kind="small" tone="emergency" role="alert">
          {error}
        </Text>
      ) : null}
      {pointsForMaxDiscount ? (
        <Button
          kind="plain"
          title={`Use max (${pointsForMaxDiscount} pts = ₹${Math.round(maxDiscount)} off)`}
          onPress={() => onApply({ discount: maxDiscount, points: pointsForMaxDiscount })}
        />
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.s },
  words: { flex: 1 },
});
