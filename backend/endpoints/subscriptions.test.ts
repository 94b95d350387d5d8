import type { BillingCycle } from "@/domain/subscription";
import { day } from "../clock";
import { priceOf } from "../people/subscriptions";
import { startTestBackend } from "../testing";

test.each<[string, BillingCycle, string | null, number, string]>([
  ["free", "monthly", null, 0, ""],
  ["silver", "monthly", null, 249, ""],
  ["silver", "yearly", null, 2490, ""],
  ["gold", "monthly", null, 540, ""],
  ["gold", "monthly", " health20 ", 432, ""],
  ["gold", "yearly", "YEAR500", 4900, ""],
  ["gold", "monthly", "YEAR500", 540, "for yearly plans"],
  ["gold", "monthly", "HEALTH99", 540, "not valid"],
  ["free", "monthly", "HEALTH20", 0, "needs no coupon"],
])("%s %s with coupon %s costs ₹%i", (tier, cycle, code, finalPrice, refusal) => {
  const answer = priceOf(`plan-${tier}`, cycle, code);
  expect(answer).toMatchObject({ finalPrice, valid: !refusal });
  if (refusal) expect(answer.message).toContain(refusal);
});

test("a plan is bought once at the backend's price, changed for the difference, and ends", async () => {
  const backend = await startTestBackend();
  const { id, get, post } = await backend.signIn("9811111111");
  const held = async () => (await get(`/api/subscriptions/user/${id}`)).body.subscription;
  const subscribe = (plan_id: string, coupon_code?: string) =>
    post("/api/subscriptions/subscribe", {
      user_id: id,
      plan_id,
      billing_cycle: "monthly",
      coupon_code,
      price: 1,
    });
  const change = (new_plan_id: string) =>
    post("/api/subscriptions/change-plan", { user_id: id, new_plan_id, billing_cycle: "yearly" });

  expect((await change("plan-gold")).status).toBe(409);
  expect((await subscribe("plan-gold", "HEALTH99")).status).toBe(409);
  expect(await held()).toBeNull();
  for (const _ of [1, 2]) expect((await subscribe("plan-gold", "HEALTH20")).status).toBe(200);
  expect(await held()).toMatchObject({
    planTier: "gold",
    planName: "Gold",
    status: "active",
    amountPaid: 432,
  });
  expect((await subscribe("plan-silver")).body.detail).toContain("Gold");

  for (const _ of [1, 2]) expect((await change("plan-platinum")).body.message).toContain("Platinum");
  expect(await held()).toMatchObject({
    planTier: "platinum",
    billingCycle: "yearly",
    amountPaid: 9990 - 432,
  });
  // A year of Platinum pays for four years of Silver, and none of that is lost on the way to Gold.
  await change("plan-silver");
  expect(await held()).toMatchObject({ planTier: "silver", amountPaid: 0, left: 9990 });
  backend.pass(366 * day);
  await change("plan-gold");
  const { planTier, left } = await held();
  expect([planTier, Math.round(left / 100)]).toEqual(["gold", 75]);
  backend.pass(300 * day);
  expect(await held()).toMatchObject({ planTier: "gold" });
  backend.pass(300 * day);
  expect(await held()).toBeNull();
});
