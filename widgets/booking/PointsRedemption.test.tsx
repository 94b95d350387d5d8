import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { ActivityIndicator } from "react-native";
import { PointsRedemption } from "./PointsRedemption";

/** What the backend allows for each amount. */
const quotes: Record<string, object> = {
  "90": { availablePoints: 99, maxDiscount: 0, pointsForMaxDiscount: 0 },
  "200": { availablePoints: 500, maxDiscount: 100, pointsForMaxDiscount: 500 },
  "500": { availablePoints: 5000, maxDiscount: 250, pointsForMaxDiscount: 2500 },
  "100": { availablePoints: 5000, maxDiscount: 50, pointsForMaxDiscount: 500 },
  "10": { availablePoints: 5000, maxDiscount: 0, pointsForMaxDiscount: 0 },
};
jest.spyOn(globalThis, "fetch").mockImplementation(async (url) => {
  const amount = new URL(String(url)).searchParams.get("booking_amount")!;
  return new Response(JSON.stringify({ success: true, ...quotes[amount] }));
});

let applied: [discount: number, points: number] | undefined;
const widget = (amount: number) => (
  <PointsRedemption
    userId="u1"
    bookingAmount={amount}
    onDiscountApplied={(...discount) => {
      applied = discount;
    }}
    onDiscountRemoved={() => {
      applied = undefined;
    }}
  />
);
const settle = async () => {
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  await waitFor(() => expect(screen.UNSAFE_queryByType(ActivityIndicator)).toBeNull());
};
const show = async (amount: number) => {
  applied = undefined;
  const view = render(widget(amount));
  await settle();
  return async (next: number) => {
    view.rerender(widget(next));
    await settle();
  };
};
const enter = (points: string) => {
  fireEvent.changeText(screen.getByLabelText("Points to use"), points);
  fireEvent.press(screen.getByLabelText("Apply points"));
};

test("too few points offer nothing", async () => {
  await show(90);
  expect(screen.getByText(/99 points available \(Min 100 to redeem\)/)).toBeTruthy();
  expect(screen.queryByLabelText("Points to use")).toBeNull();
});

test.each<[number, string, typeof applied, string]>([
  [200, "150", [15, 150], "₹15 discount applied!"],
  [200, "1O5 pts", undefined, "Minimum 100 points required"],
  [200, "105", [10.5, 105], "₹11 discount applied!"],
  [200, "501", undefined, "You only have 500 points"],
  [500, "3000", [250, 2500], "₹250 discount applied!"],
  [10, "100", undefined, "This amount is too small for a discount."],
])("on ₹%i, %s points", async (amount, typed, discount, said) => {
  await show(amount);
  enter(typed);
  expect(screen.getByText(said)).toBeTruthy();
  expect(applied).toEqual(discount);
});

test("a discount shrinks with the amount, and goes when that is too small", async () => {
  const change = await show(500);
  fireEvent.press(screen.getByText("Use max (2500 pts = ₹250 off)"));
  expect(applied).toEqual([250, 2500]);
  await change(100);
  expect(applied).toEqual([50, 500]);
  await change(500);
  expect(applied).toEqual([50, 500]);
  await change(10);
  expect(applied).toBeUndefined();
});
