import { z } from "zod";
import { plans } from "../seeds/plans";
import type { Family } from "../server";
import { priceOf } from "../subscriptions";
import { id } from "../wire";

const billing_cycle = z.enum(["monthly", "yearly"]);

/** The plans that are offered, and the one that a person holds. */
export const subscriptions: Family = (app, { subscriptions }) => {
  app.get("/api/subscriptions/plans", { config: { open: true } }, async () => ({ success: true, plans }));

  app.get("/api/subscriptions/user/:userId", async ({ user }) => ({
    success: true,
    subscription: subscriptions.of(user._id),
  }));

  app.post(
    "/api/subscriptions/validate-coupon",
    { schema: { querystring: z.object({ code: z.string().min(1), plan_id: id, billing_cycle }) } },
    async ({ query }) => priceOf(query.plan_id, query.billing_cycle, query.code),
  );

  app.post(
    "/api/subscriptions/subscribe",
    { schema: { body: z.object({ plan_id: id, billing_cycle, coupon_code: z.string().nullish() }) } },
    async ({ user, body }) => {
      subscriptions.subscribe(user._id, body.plan_id, body.billing_cycle, body.coupon_code);
      return { success: true };
    },
  );

  app.post(
    "/api/subscriptions/change-plan",
    { schema: { body: z.object({ new_plan_id: id, billing_cycle }) } },
    async ({ user, body }) => {
      const name = subscriptions.change(user._id, body.new_plan_id, body.billing_cycle);
      return { success: true, message: `You are now on the ${name} plan.` };
    },
  );
};
