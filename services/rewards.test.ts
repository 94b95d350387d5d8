import {
  awardAssessmentBonus,
  awardPointsForBooking,
  calculateAvailableDiscount,
  getPointsBalance,
  redeemPoints,
} from "./rewards";

const answer = (status: number, body: object) => {
  global.fetch = jest.fn(async () => new Response(JSON.stringify(body), { status }));
};
const award = () =>
  awardPointsForBooking({ userId: "u1", amountSpent: 1500, bookingType: "ambulance", bookingId: "c1" });
const redeem = () => redeemPoints({ userId: "u1", pointsToRedeem: 150, bookingId: "b1", bookingAmount: 900 });

beforeEach(() => {
  jest.spyOn(console, "error").mockImplementation(() => {});
  jest.spyOn(console, "log").mockImplementation(() => {});
});

test("a booking screen hears what was earned and redeemed", async () => {
  answer(200, { success: true, pointsEarned: 1500, newBalance: 1700, message: "Thank you" });
  expect(await award()).toEqual({
    success: true,
    pointsEarned: 1500,
    newBalance: 1700,
    message: "Thank you",
  });
  const sent = JSON.parse((global.fetch as jest.Mock).mock.calls[0][1].body);
  expect(sent.description).toBe("Earned from ambulance booking");
  answer(200, { success: true, pointsRedeemed: 150, discountAmount: 15, newBalance: 350 });
  expect(await redeem()).toMatchObject({ success: true, discountAmount: 15, newBalance: 350 });
});

test.each<[string, () => void, string, string]>([
  [
    "a refusal",
    () => answer(409, { detail: "This booking was already rewarded." }),
    "Error awarding points",
    "This booking was already rewarded.",
  ],
  ["an answer without success", () => answer(200, {}), "Failed to award points", "Failed to redeem points"],
  [
    "a lost connection",
    () => {
      global.fetch = jest.fn(() => Promise.reject(new TypeError("Failed to fetch")));
    },
    "Error awarding points",
    "Error redeeming points",
  ],
])("%s never reaches the caller as an error", async (_, happen, awarded, redeemed) => {
  happen();
  expect(await award()).toEqual({ success: false, pointsEarned: 0, newBalance: 0, message: awarded });
  expect(await redeem()).toMatchObject({ success: false, discountAmount: 0, message: redeemed });
  expect(await getPointsBalance("u1")).toBeNull();
  expect(await calculateAvailableDiscount("u1", 900)).toBeNull();
  expect(await awardAssessmentBonus("u1")).toBe(false);
});
