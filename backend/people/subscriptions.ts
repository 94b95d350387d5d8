import {
  type BillingCycle,
  type CouponValidation,
  getPrice,
  type SubscriptionPlan,
  termsOf,
  type UserSubscription,
} from "@/domain/subscription";
import type { Clock } from "../clock";
import { notFound, Refusal } from "../http/requests";
import { coupons, plans } from "../seeds/plans";
import type { Records, Row } from "../store/records";

interface Purchase {
  planId: string;
  cycle: BillingCycle;
  endsAt: number;
  amountPaid: number;
  /** What the whole time is worth: more than was paid where the rest of an earlier plan was set against it. */
  price: number;
}

const planOf = (id: string): SubscriptionPlan => {
  const plan = plans.find((plan) => plan.id === id);
  if (!plan) throw notFound("This plan");
  return plan;
};

/** The price of a plan in whole rupees, with a coupon where one is given. */
export const priceOf = (planId: string, cycle: BillingCycle, code?: string | null): CouponValidation => {
  const price = Math.round(getPrice(planOf(planId), cycle));
  const refused = (message: string) => ({ valid: false, discount: 0, finalPrice: price, message });
  if (!code) return { valid: true, discount: 0, finalPrice: price };
  const coupon = coupons.find((coupon) => coupon.code === code.trim().toUpperCase());
  if (!coupon) return refused("This coupon code is not valid.");
  if (!price) return refused("This plan is free. It needs no coupon.");
  if (coupon.cycle && coupon.cycle !== cycle) return refused(`This coupon is for ${coupon.cycle} plans.`);
  const discount = Math.min(price, coupon.rupees ?? Math.round((price * coupon.percent!) / 100));
  return { valid: true, discount, finalPrice: price - discount, coupon: { name: coupon.name } };
};

/** The plans that people hold. Each purchase is a row, and the newest one counts until it ends. */
export function createSubscriptions(records: Records, clock: Clock) {
  const purchases = records.table<Purchase>("subscriptions");

  const current = (userId: string): Row<Purchase> | undefined => {
    const [newest] = purchases.of(userId, { limit: 1 });
    return newest && newest.data.endsAt > clock.now() ? newest : undefined;
  };
  const leftOf = ({ at, data }: Row<Purchase>) =>
    Math.round((data.price * (data.endsAt - clock.now())) / (data.endsAt - at));
  const buy = (userId: string, planId: string, cycle: BillingCycle, price: number, left = 0) => {
    const { toPay, endsAt } = termsOf(price, cycle, clock.now(), left);
    purchases.add(userId, {
      planId,
      cycle,
      endsAt,
      amountPaid: toPay,
      price: price && Math.max(price, left),
    });
  };

  return {
    of(userId: string): UserSubscription | null {
      const held = current(userId);
      if (!held) return null;
      const { planId, cycle, endsAt, amountPaid } = held.data;
      const { tier, name } = planOf(planId);
      return {
        planTier: tier,
        planName: name,
        billingCycle: cycle,
        status: "active",
        startDate: new Date(held.at).toISOString(),
        endDate: new Date(endsAt).toISOString(),
        amountPaid,
        left: leftOf(held),
      };
    },

    subscribe(userId: string, planId: string, cycle: BillingCycle, code?: string | null) {
      const { valid, finalPrice, message } = priceOf(planId, cycle, code);
      if (!valid) throw new Refusal(409, message!);
      const held = current(userId)?.data;
      // Sent again because the answer was lost: nobody pays twice.
      if (held?.planId === planId && held.cycle === cycle) return;
      if (held)
        throw new Refusal(409, `You have the ${planOf(held.planId).name} plan. Please change it instead.`);
      buy(userId, planId, cycle, finalPrice);
    },

    /** What is left of the plan held pays for the new one, and lengthens it. Gives the new plan's name. */
    change(userId: string, planId: string, cycle: BillingCycle): string {
      const { finalPrice } = priceOf(planId, cycle);
      const held = current(userId);
      if (!held) throw new Refusal(409, "You have no plan yet. Please choose one first.");
      if (held.data.planId !== planId || held.data.cycle !== cycle)
        buy(userId, planId, cycle, finalPrice, leftOf(held));
      return planOf(planId).name;
    },
  };
}
