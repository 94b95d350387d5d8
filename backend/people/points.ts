import {
  FEWEST_POINTS,
  POINTS_PER_RUPEE,
  type PointsAwardResult,
  type PointsBalance,
  type PointsDiscountQuote,
  type PointsRedeemResult,
  type PointsTransaction,
} from "@/domain/rewards";
import { Refusal } from "../http/requests";
import { newCode, type Records } from "../store/records";

/** One point for each rupee that was paid. */
export const pointsFor = (rupees: number) => Math.floor(rupees);

type Entry = Pick<PointsTransaction, "type" | "description" | "points">;

/** What a person has paid for or submitted, and how many points that is worth; nothing when it is not done yet. */
type Source = (user: string, id?: string) => { id: string; points: number } | undefined;

/** Everybody's reward points: one ledger, and the balance is its sum. */
export function createPoints(records: Records) {
  const ledger = records.table<Entry>("points");
  const codes = records.table<{ code: string }>("referral_codes");
  const sources = new Map<string, Source>();

  const changesOf = (user: string) => ledger.of(user).map(({ data }) => data.points);
  const sum = (changes: number[]) => changes.reduce((total, change) => total + change, 0);
  const total = (user: string) => sum(changesOf(user));
  const once = (user: string, what: string, entry: () => Entry) =>
    ledger.once(user, `${user} ${what}`, entry).data;

  const points = {
    /** Each area says itself what its bookings are worth. */
    earnedBy: (kind: string, source: Source) => void sources.set(kind, source),

    award(user: string, kind: string, id?: string, description = ""): PointsAwardResult {
      const earned = sources.get(kind)?.(user, id);
      if (!earned?.points) throw new Refusal(409, "Points come when this is paid or completed.");
      const type = id ? "earned" : "bonus";
      const { points: pointsEarned } = once(user, `${kind} ${earned.id}`, () => ({
        type,
        description: description || `Earned from ${kind}`,
        points: earned.points,
      }));
      const message = `You earned ${pointsEarned} points.`;
      return { pointsEarned, newBalance: total(user), message };
    },

    /** The largest discount on an amount: half of it, for no more points than there are. */
    quote(user: string, rupees: number): PointsDiscountQuote {
      const availablePoints = total(user);
      const most = Math.min(availablePoints, Math.floor((rupees / 2) * POINTS_PER_RUPEE));
      const pointsForMaxDiscount = most < FEWEST_POINTS ? 0 : most;
      return { availablePoints, maxDiscount: pointsForMaxDiscount / POINTS_PER_RUPEE, pointsForMaxDiscount };
    },

    /** Takes points for a discount, once per booking, and no more than the amount allows. */
    redeem(user: string, wanted: number, bookingId: string, rupees: number): PointsRedeemResult {
      const { points: taken } = once(user, `discount ${bookingId}`, () => {
        const { availablePoints, pointsForMaxDiscount } = points.quote(user, rupees);
        if (wanted < FEWEST_POINTS) throw new Refusal(400, `Minimum ${FEWEST_POINTS} points required`);
        if (wanted > availablePoints) throw new Refusal(400, `You only have ${availablePoints} points`);
        if (!pointsForMaxDiscount) throw new Refusal(400, "This amount is too small for a discount.");
        const used = Math.min(wanted, pointsForMaxDiscount);
        return { type: "redeemed", description: `Discount of ₹${used / POINTS_PER_RUPEE}`, points: -used };
      });
      const discountAmount = -taken / POINTS_PER_RUPEE;
      const message = `₹${discountAmount} discount applied`;
      return { pointsRedeemed: -taken, discountAmount, newBalance: total(user), message };
    },

    balance(user: string): PointsBalance {
      const changes = changesOf(user);
      const code = newCode(8);
      const referral = codes.of(user)[0] ?? codes.add(user, { code }, { key: code });
      return {
        totalPoints: sum(changes),
        pointsValue: sum(changes) / POINTS_PER_RUPEE,
        lifetimeEarned: sum(changes.filter((change) => change > 0)),
        lifetimeRedeemed: -sum(changes.filter((change) => change < 0)),
        referralCode: referral.data.code,
      };
    },

    history: (user: string, limit: number): PointsTransaction[] =>
      ledger
        .of(user, { limit })
        .map(({ id, at, data }) => ({ id, createdAt: new Date(at).toISOString(), ...data })),
  };
  return points;
}

export type Points = ReturnType<typeof createPoints>;
