import { z } from "zod";
import type { Family } from "../server";
import { id } from "../wire";

const award = z.object({
  bookingType: z.string().max(50),
  bookingId: id,
  description: z.string().trim().max(300).optional(),
});
const redemption = z.object({
  pointsToRedeem: z.int(),
  bookingId: id,
  bookingAmount: z.number().min(0),
});

/** Earning reward points, spending them, and looking at them. */
export const rewards: Family = (app, { points }) => {
  app.post("/api/rewards/earn", { schema: { body: award } }, async ({ user, body }) =>
    points.award(user._id, body.bookingType, body.bookingId, body.description),
  );

  // How many points and for what is decided here; the request only says that there is a new assessment.
  app.post("/api/rewards/bonus/:userId", async ({ user }) =>
    points.award(user._id, "assessment", undefined, "Completed health assessment"),
  );

  app.post("/api/rewards/redeem", { schema: { body: redemption } }, async ({ user, body }) =>
    points.redeem(user._id, body.pointsToRedeem, body.bookingId, body.bookingAmount),
  );

  app.get("/api/rewards/balance/:userId", async ({ user }) => ({
    success: true,
    balance: points.balance(user._id),
  }));

  app.get(
    "/api/rewards/calculate-discount/:userId",
    { schema: { querystring: z.object({ booking_amount: z.coerce.number().min(0) }) } },
    async ({ user, query }) => ({ success: true, ...points.quote(user._id, query.booking_amount) }),
  );

  app.get(
    "/api/rewards/transactions/:userId",
    {
      schema: {
        querystring: z.object({ limit: z.coerce.number().int().min(1).max(100).default(20) }),
      },
    },
    async ({ user, query }) => ({ success: true, transactions: points.history(user._id, query.limit) }),
  );
};
