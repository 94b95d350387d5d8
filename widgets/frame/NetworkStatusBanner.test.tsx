import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { AuthUser } from "@/domain/user";
import type { Reachability } from "@/platform/reachability";
import { request } from "@/platform/request";
import { storage } from "@/platform/storage";
import { addToOfflineQueue } from "@/services/network/offlineQueue";
import { useAuthStore } from "@/stores/auth";
import { NetworkStatusBanner } from "./NetworkStatusBanner";

let report: (now: Reachability) => void;
jest.mock("@/platform/reachability", () => ({
  watchReachability: (listener: typeof report) => {
    report = listener;
  },
}));
jest.mock("@/platform/request");

/** Draws the banner for a network on which so many requests wait. Reachability stays open, so nothing is sent by itself. */
const draw = async (network: "none" | "2g" | "good", waiting: number) => {
  for (let i = 0; i < waiting; i++)
    await addToOfflineQueue({
      endpoint: `/api/${i}`,
      method: "POST",
      userId: "anna",
      retryCount: 0,
      priority: "high",
    });
  render(<NetworkStatusBanner />);
  await act(async () =>
    report({
      isConnected: network !== "none",
      isInternetReachable: null,
      connectionType: "cellular",
      isSlowConnection: network === "2g",
    }),
  );
};

beforeEach(async () => {
  jest.spyOn(console, "log").mockImplementation();
  await storage.removeMany(await storage.keys());
  useAuthStore.setState({ user: { _id: "anna" } as AuthUser });
});

test.each([
  ["none", 0, "No internet connection", "Some features may be limited", false],
  ["none", 2, "No internet connection", "2 action(s) pending sync", false],
  ["2g", 0, "Slow connection detected", "Using data-saving mode", false],
  ["2g", 3, "Slow connection detected", "Using data-saving mode", true],
  ["good", 1, "1 pending sync", "Tap to sync now", true],
] as const)("network %s with %i waiting: %s, %s", async (network, waiting, title, text, canSync) => {
  await draw(network, waiting);
  expect(screen.getByText(title)).toBeVisible();
  expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryAllByRole("button")).toHaveLength(canSync ? 1 : 0);
});

test("a tap sends what waits, once, and the banner goes", async () => {
  let answer = () => {};
  jest
    .mocked(request)
    .mockImplementation(() => new Promise((resolve) => (answer = () => resolve(undefined))));
  await draw("good", 1);
  fireEvent.press(screen.getByRole("button"));
  fireEvent.press(screen.getByRole("button"));
  expect(await screen.findByText("Syncing...")).toBeVisible();
  await act(async () => answer());
  expect(request).toHaveBeenCalledTimes(1);
  expect(screen.queryByText("Tap to sync now")).toBeNull();
});
