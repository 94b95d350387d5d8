import { act, render, screen } from "@testing-library/react-native";
import { useAuthStore } from "@/stores/auth";
import { PointsEarned } from "./PointsEarned";

let answer: object;
const sent = jest
  .spyOn(globalThis, "fetch")
  .mockImplementation(async () => new Response(JSON.stringify(answer)));
const show = async (amountSpent: number) => {
  render(<PointsEarned bookingType="lab" bookingId="LAB-1" amountSpent={amountSpent} note="Use them" />);
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
};

beforeEach(() => {
  useAuthStore.setState({ user: { _id: "u1", phone: "9820012345" } });
  jest.spyOn(console, "log").mockImplementation();
  jest.spyOn(console, "error").mockImplementation();
  sent.mockClear();
});

test("a booking's points are claimed once, and told when they came", async () => {
  answer = { success: true, pointsEarned: 830, newBalance: 900 };
  await show(830);
  expect(screen.getByText("You earned 830 points!\nUse them", { includeHiddenElements: false })).toBeTruthy();
  expect(sent).toHaveBeenCalledTimes(1);
  expect(JSON.parse(String(sent.mock.calls[0]![1]!.body))).toMatchObject({
    userId: "u1",
    bookingId: "LAB-1",
    bookingType: "lab",
  });
});

test("nobody is told of points that did not come, or asks for them where nothing was paid", async () => {
  answer = { detail: "Points come when this is paid or completed." };
  await show(830);
  expect(screen.queryByText(/You earned/, { includeHiddenElements: false })).toBeNull();
  sent.mockClear();
  await show(0);
  expect(sent).not.toHaveBeenCalled();
});
