import { z } from "zod";
import type { EndpointFamily } from "../endpoint";
import { id } from "../http/requests";
import { priceOf } from "../people/subscriptions";
import { plans } from "../seeds/plans";

const billing_cycle = z.enum(["monthly", "yearly"]);

/** The plans that are offered, and the one that a person holds. */
export const subscriptions: EndpointFamily = (answer, { subscriptions }) => {
  answer("GET /api/subscriptions/plans", { open: true }, async () => ({ plans }));

  answer("GET /api/subscriptions/user/:userId", {}, async ({ user }) => ({
    subscription: subscriptions.of(user._id),
  }));

  answer(
    "POST /api/subscriptions/validate-coupon",
    { plain: true, query: z.object({ code: z.string().min(1).max(200), plan_id: id, billing_cycle }) },
    async ({ query }) => priceOf(query.plan_id, query.billing_cycle, query.code),
  );

  answer(
    "POST /api/subscriptions/subscribe",
    { body: z.object({ plan_id: id, billing_cycle, coupon_code: z.string().max(200).nullish() }) },
    async ({ user, body }) => {
      subscriptions.subscribe(user._id, body.plan_id, body.billing_cycle, body.coupon_code);
    },
  );

  answer(
    "POST /api/subscriptions/change-plan",
    { body: z.object({ new_plan_id: id, billing_cycle }) },
    async ({ user, body }) => {
      const name = subscriptions.change(user._id, body.new_plan_id, body.billing_cycle);
      return { message: `You are now on the ${name} plan.` };
    },
  );
};
