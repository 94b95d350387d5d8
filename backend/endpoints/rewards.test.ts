import { hour } from "../clock";
import { startTestBackend } from "../testing";

test("points come once, for what was completed, from the backend's own amount, and buy a discount", async () => {
  const backend = await startTestBackend();
  const person = await backend.signIn("9800000031");
  const stranger = await backend.signIn("9800000032");
  const { caseId } = (
    await person.post("/api/customer/emergency/create", {
      customerId: person.id,
      type: "neonatal_transport",
      location: { latitude: 28.62, longitude: 77.21 },
      priority: "HIGH",
      reason: "Neonatal Transport",
      servicePrice: 1,
    })
  ).body;
  const claim = { userId: person.id, amountSpent: 99_999, bookingType: "ambulance", bookingId: caseId };
  const earn = () => person.post("/api/rewards/earn", claim);
  const balance = async () => (await person.get(`/api/rewards/balance/${person.id}`)).body.balance;
  const redeem = (pointsToRedeem: number, bookingId: string, bookingAmount: number) =>
    person.post("/api/rewards/redeem", { userId: person.id, pointsToRedeem, bookingId, bookingAmount });

  expect((await earn()).status).toBe(409);
  backend.pass(hour);
  const theirs = await stranger.post("/api/rewards/earn", { ...claim, userId: stranger.id });
  expect(theirs.status).toBe(404);
  expect((await person.post("/api/rewards/earn", { ...claim, bookingType: "lottery" })).status).toBe(409);
  expect((await person.post(`/api/rewards/bonus/${person.id}?points=5000`)).status).toBe(409);
  await Promise.all([earn(), earn()]);
  expect((await earn()).body).toMatchObject({ success: true, pointsEarned: 8000, newBalance: 8000 });

  const quote = await person.get(`/api/rewards/calculate-discount/${person.id}?booking_amount=501`);
  expect(quote.body).toMatchObject({ availablePoints: 8000, maxDiscount: 250.5, pointsForMaxDiscount: 2505 });
  expect((await redeem(99, "APT-1", 500)).status).toBe(400);
  expect((await redeem(8001, "APT-1", 50_000)).status).toBe(400);
  expect((await redeem(-500, "APT-1", 500)).status).toBe(400);
  const first = await redeem(3000, "APT-1", 500);
  expect(first.body).toMatchObject({ pointsRedeemed: 2500, discountAmount: 250, newBalance: 5500 });
  expect((await redeem(3000, "APT-1", 500)).body).toEqual(first.body);

  const { referralCode, ...figures } = await balance();
  expect(figures).toEqual({
    totalPoints: 5500,
    pointsValue: 550,
    lifetimeEarned: 8000,
    lifetimeRedeemed: 2500,
  });
  expect((await balance()).referralCode).toBe(referralCode);
  const { transactions } = (await person.get(`/api/rewards/transactions/${person.id}?limit=20`)).body;
  expect(transactions.map(({ points }: { points: number }) => points)).toEqual([-2500, 8000]);
});
