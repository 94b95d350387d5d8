/** The plan that a person holds. Read `planTier`: a free plan is a subscription too. */
export interface UserSubscription {
  planTier: "free" | "basic" | "silver" | "gold" | "platinum";
  planName: string;
  billingCycle: "monthly" | "yearly";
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
