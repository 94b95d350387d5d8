export type PlanTier = "free" | "basic" | "silver" | "gold" | "platinum";
export type BillingCycle = "monthly" | "yearly";

/** A plan as it is offered. */
export interface SubscriptionPlan {
  id: string;
  name: string;
  tier: PlanTier;
  tagline: string;
  icon: string;
  /** Exactly "#" and six digits: tints are made by appending two more. */
  color: string;
  /** Rupees, before the plan's own discount. */
  monthlyPrice: number;
  yearlyPrice: number;
  discountPercentage?: number;
  isPopular?: boolean;
  features: string[];
}

/** What a coupon does to the price of one plan and cycle. */
export interface CouponValidation {
  valid: boolean;
  /** Rupees. */
  discount: number;
  finalPrice: number;
  /** Why it is refused. */
  message?: string;
  coupon?: { name: string };
}

type Priced = Pick<SubscriptionPlan, "monthlyPrice" | "yearlyPrice" | "discountPercentage">;

/** The price before any discount. */
export const getCyclePrice = ({ monthlyPrice, yearlyPrice }: Priced, cycle: BillingCycle) =>
  cycle === "yearly" ? yearlyPrice : monthlyPrice;

/** The price with the plan's own discount, in rupees that are not rounded yet. */
export const getPrice = (plan: Priced, cycle: BillingCycle) =>
  getCyclePrice(plan, cycle) * (1 - (plan.discountPercentage ?? 0) / 100);

/** The same day of a later month, or its last one. */
const monthsAfter = (moment: number, months: number) => {
  const end = new Date(moment);
  const day = end.getUTCDate();
  end.setUTCMonth(end.getUTCMonth() + months);
  if (end.getUTCDate() !== day) end.setUTCDate(0);
  return end.getTime();
};

/**
 * What a plan costs that begins now, and until when it runs. So many rupees as are `left` of another plan pay for it,
 * and what is over lengthens it.
 */
export function termsOf(price: number, cycle: BillingCycle, now: number, left = 0) {
  const period = monthsAfter(now, cycle === "yearly" ? 12 : 1) - now;
  const periods = price ? Math.max(1, left / price) : 1;
  return { toPay: Math.max(0, price - left), endsAt: now + Math.round(period * periods) };
}

/** The plan that a person holds. Read `planTier`: a free plan is a subscription too. */
export interface UserSubscription {
  planTier: PlanTier;
  planName: string;
  billingCycle: BillingCycle;
  /** "active" while the plan runs. */
  status: string;
  startDate: string;
  endDate: string;
  /** Whole rupees. */
  amountPaid: number;
  /** What the rest of its time is worth, in whole rupees. */
  left?: number;
}

const TIER_ICONS: Readonly<Record<string, string>> = { platinum: "💎", gold: "👑", silver: "🏆" };

export const tierIcon = (tier: string) => TIER_ICONS[tier] ?? "❤️";

export const isPaid = (subscription?: UserSubscription | null): subscription is UserSubscription =>
  !!subscription && subscription.planTier !== "free";
