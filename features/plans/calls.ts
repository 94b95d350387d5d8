import type { BillingCycle, CouponValidation, SubscriptionPlan } from "@/domain/subscription";
import { get, post, type Reply } from "@/platform/request";
import { logged } from "@/services/load";

/** A plan for a month or a year. */
export interface Wish {
  plan: SubscriptionPlan;
  cycle: BillingCycle;
}

export const loadPlans = async () => {
  const answer = get<Reply<{ plans: SubscriptionPlan[] }>>("/api/subscriptions/plans");
  const reply = await logged("fetching data", answer);
  return (reply?.success && reply.plans) || [];
};

export const validateCoupon = ({ plan, cycle }: Wish, code: string, user_id?: string) =>
  post<CouponValidation>("/api/subscriptions/validate-coupon", undefined, {
    query: { code, plan_id: plan.id, billing_cycle: cycle, user_id },
  });

export const subscribe = ({ plan, cycle }: Wish, coupon_code: string | null, user_id: string) =>
  post<Reply>("/api/subscriptions/subscribe", {
    plan_id: plan.id,
    billing_cycle: cycle,
    coupon_code,
    user_id,
  });

export const changePlan = ({ plan, cycle }: Wish, user_id: string) =>
  post<Reply>("/api/subscriptions/change-plan", { user_id, new_plan_id: plan.id, billing_cycle: cycle });
