import {
  type BillingCycle,
  type CouponValidation,
  getPrice,
  type SubscriptionPlan,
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
  /** What the whole period costs: more than was paid where the rest of an earlier plan was set against it. */
  price: number;
}

const planOf = (id: string): SubscriptionPlan => {
  const plan = plans.find((plan) => plan.id === id);
  if (!plan) throw notFound("This plan");
  return plan;
};

/** The same day of a later month, or its last one. */
const monthsAfter = (moment: number, months: number) => {
  const end = new Date(moment);
  const day = end.getUTCDate();
  end.setUTCMonth(end.getUTCMonth() + months);
  if (end.getUTCDate() !== day) end.setUTCDate(0);
  return end.getTime();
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
  const buy = (userId: string, planId: string, cycle: BillingCycle, price: number, credit = 0) => {
    const amountPaid = Math.max(0, price - credit);
    const endsAt = monthsAfter(clock.now(), cycle === "yearly" ? 12 : 1);
    purchases.add(userId, { planId, cycle, endsAt, amountPaid, price });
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

    /** What is left of the plan held pays for the new one. Gives the new plan's name. */
    change(userId: string, planId: string, cycle: BillingCycle): string {
      const { finalPrice } = priceOf(planId, cycle);
      const held = current(userId);
      if (!held) throw new Refusal(409, "You have no plan yet. Please choose one first.");
      const { at, data } = held;
      const left = (data.endsAt - clock.now()) / (data.endsAt - at);
      if (data.planId !== planId || data.cycle !== cycle)
        buy(userId, planId, cycle, finalPrice, Math.round(data.price * left));
      return planOf(planId).name;
    },
  };
}
