import type { BillingCycle, SubscriptionPlan } from "@/domain/subscription";
import { ask, call } from "@/platform/request";

/** A plan for a month or a year. */
export interface Wish {
  plan: SubscriptionPlan;
  cycle: BillingCycle;
}

export const validateCoupon = ({ plan, cycle }: Wish, code: string, user_id?: string) =>
  call("POST /api/subscriptions/validate-coupon", {
    query: { code, plan_id: plan.id, billing_cycle: cycle, user_id },
  });

export const subscribe = ({ plan, cycle }: Wish, coupon_code: string | null, user_id: string) =>
  ask("POST /api/subscriptions/subscribe", {
    body: { plan_id: plan.id, billing_cycle: cycle, coupon_code, user_id },
  });

export const changePlan = ({ plan, cycle }: Wish, user_id: string) =>
  ask("POST /api/subscriptions/change-plan", {
    body: { user_id, new_plan_id: plan.id, billing_cycle: cycle },
  });
