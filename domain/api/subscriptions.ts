import type { BillingCycle, CouponValidation, SubscriptionPlan, UserSubscription } from "../subscription";

export interface SubscriptionsApi {
  "GET /api/subscriptions/plans": { answer: { plans: SubscriptionPlan[] } };
  "GET /api/subscriptions/user/:userId": { answer: { subscription: UserSubscription | null } };
  "POST /api/subscriptions/validate-coupon": {
    query: { code: string; plan_id: string; billing_cycle: BillingCycle; user_id?: string };
    answer: CouponValidation;
    plain: true;
  };
  "POST /api/subscriptions/subscribe": {
    body: { plan_id: string; billing_cycle: BillingCycle; coupon_code: string | null; user_id: string };
  };
  "POST /api/subscriptions/change-plan": {
    body: { new_plan_id: string; billing_cycle: BillingCycle; user_id: string };
    answer: { message: string };
  };
}
