export interface PointsAwardRequest {
  userId: string;
  /** Rupees. What it is worth in points, the backend decides from its own amount. */
  amountSpent: number;
  bookingType: "doctor" | "lab" | "hospital" | "ambulance";
  bookingId: string;
  description?: string;
}

export interface PointsAwardResult {
  pointsEarned: number;
  newBalance: number;
  message: string;
}

export interface PointsRedeemRequest {
  userId: string;
  pointsToRedeem: number;
  bookingId: string;
  /** Rupees. */
  bookingAmount: number;
}

export interface PointsRedeemResult {
  pointsRedeemed: number;
  /** Rupees. */
  discountAmount: number;
  newBalance: number;
  message: string;
}

export interface PointsBalance {
  totalPoints: number;
  /** Rupees. */
  pointsValue: number;
  lifetimeEarned: number;
  lifetimeRedeemed: number;
  referralCode: string;
}

export interface PointsDiscountQuote {
  availablePoints: number;
  /** The largest discount on this amount, in rupees, and the points it costs. */
  maxDiscount: number;
  pointsForMaxDiscount: number;
}

export const POINTS_PER_RUPEE = 10;

/** The fewest points that can be turned into a discount at a time. */
export const FEWEST_POINTS = 100;

/** What some points take off a price: no more are used than the largest discount costs. */
export const discountFor = (points: number, { maxDiscount }: Pick<PointsDiscountQuote, "maxDiscount">) => {
  const discount = Math.min(points / POINTS_PER_RUPEE, maxDiscount);
  return { discount, points: Math.ceil(discount * POINTS_PER_RUPEE) };
};

/** One line of a person's points history. */
export interface PointsTransaction {
  id: string;
  type: "earned" | "redeemed" | "referral" | "bonus";
  description: string;
  createdAt: string;
  /** Below 0 when points were taken away. */
  points: number;
}
