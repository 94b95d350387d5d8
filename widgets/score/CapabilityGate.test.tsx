import { act, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import type { AuthUser } from "@/domain/user";
import { queryClient } from "@/services/load";
import { useAuthStore } from "@/stores/auth";
import { CapabilityGate } from "./CapabilityGate";

jest.mock("@/services/navigation", () => ({}));

const answers = (score: number | undefined) => {
  global.fetch = jest.fn(async (url: string) => {
    if (!score) throw new TypeError("no network");
    const healthScore = url.includes("health-score") ? { score } : undefined;
    return new Response(JSON.stringify({ success: true, healthScore, nudges: [] }));
  }) as never;
};
const open = async (requiredScore: number) => {
  const { unmount } = render(
    <CapabilityGate requiredScore={requiredScore}>
      <Text>The feature</Text>
    </CapabilityGate>,
  );
  await act(() => jest.advanceTimersByTimeAsync(100));
  const shown = { open: !!screen.queryByText("The feature"), locked: !!screen.queryByText("Feature Locked") };
  unmount();
  return shown;
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, "error").mockImplementation();
  queryClient.clear();
  useAuthStore.setState({ user: { _id: "asha" } as AuthUser, isLoading: false });
});
afterEach(() => jest.useRealTimers());

test.each([
  [39, 40, false],
  [40, 40, true],
  // Nobody is kept out because a request failed.
  [undefined, 95, true],
])("a score of %s against %i opens: %s", async (score, required, expected) => {
  answers(score);
  expect(await open(required)).toEqual({ open: expected, locked: !expected });
});

test("from one gate to the next the score is not asked for again within two minutes", async () => {
  answers(80);
  await open(20);
  await open(40);
  expect(fetch).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(120_000));
  await open(60);
  expect(fetch).toHaveBeenCalledTimes(2);
});
