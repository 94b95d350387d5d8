import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { PointsAwardRequest } from "@/domain/rewards";
import { awardPointsForBooking } from "@/services/rewards";
import { useUserId } from "@/stores/auth";
import { Notice } from "../kit/Notice";
import { Text } from "../kit/Text";

interface Props extends Omit<PointsAwardRequest, "userId"> {
  /** A second line. */
  note?: string;
}

/** Claims the points that a new booking earns, and says how many came. Their place is kept until then. */
export function PointsEarned({ note, ...booking }: Props) {
  const userId = useUserId();
  const [earned, setEarned] = useState(0);
  const { bookingId, amountSpent } = booking;
  const earning = userId && amountSpent > 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each booking earns once
  useEffect(() => {
    if (earning) awardPointsForBooking({ userId, ...booking }).then((award) => setEarned(award.pointsEarned));
  }, [bookingId, earning]);

  if (!earning) return null;
  return (
    <View role="status">
      <View aria-hidden={!earned} style={earned ? null : styles.awaited}>
        <Notice
          tone="good"
          icon="🎉"
          text={
            <Text kind="small">
              You earned <Text kind="label">{earned} points</Text>!{note ? `\n${note}` : null}
            </Text>
          }
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ awaited: { opacity: 0 } });
