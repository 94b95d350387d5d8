import { z } from "zod";
import type { EndpointFamily } from "../endpoint";
import { id } from "../http/requests";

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
export const rewards: EndpointFamily = (answer, { points }) => {
  answer("POST /api/rewards/earn", { body: award }, async ({ user, body }) =>
    points.award(user._id, body.bookingType, body.bookingId, body.description),
  );

  // How many points and for what is decided here; the request only says that there is a new assessment.
  answer("POST /api/rewards/bonus/:userId", {}, async ({ user }) =>
    points.award(user._id, "assessment", undefined, "Completed health assessment"),
  );

  answer("POST /api/rewards/redeem", { body: redemption }, async ({ user, body }) =>
    points.redeem(user._id, body.pointsToRedeem, body.bookingId, body.bookingAmount),
  );

  answer("GET /api/rewards/balance/:userId", {}, async ({ user }) => ({
    balance: points.balance(user._id),
  }));

  answer(
    "GET /api/rewards/calculate-discount/:userId",
    { query: z.object({ booking_amount: z.coerce.number().min(0) }) },
    async ({ user, query }) => points.quote(user._id, query.booking_amount),
  );

  answer(
    "GET /api/rewards/transactions/:userId",
    {
      query: z.object({ limit: z.coerce.number().int().min(1).max(100).default(20) }),
    },
    async ({ user, query }) => ({ transactions: points.history(user._id, query.limit) }),
  );
};
