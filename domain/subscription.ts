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
}

const TIER_ICONS: Readonly<Record<string, string>> = { platinum: "💎", gold: "👑", silver: "🏆" };

export const tierIcon = (tier: string) => TIER_ICONS[tier] ?? "❤️";

export const isPaid = (subscription?: UserSubscription | null): subscription is UserSubscription =>
  !!subscription && subscription.planTier !== "free";
