import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, renderHook } from "@testing-library/react-native";
import type { AuthUser } from "@/domain/user";
import { storage } from "@/platform/storage";
import { useAuthStore } from "@/stores/auth";
import { queryClient, useLoad } from "./load";

const anna = { _id: "anna" } as AuthUser;
const day = 24 * 3_600_000;

/** Opens a screen that loads this, long enough for it to be kept. */
const open = async (load: () => Promise<unknown>, key = "records") => {
  const { result, unmount } = renderHook(() => useLoad([key], load));
  await act(() => jest.advanceTimersByTimeAsync(2000));
  unmount();
  return result.current;
};
const noNetwork = async () => {
  throw new Error("no network");
};
/** The app is closed: only the device remembers. */
const restart = () => act(async () => queryClient.clear());

beforeEach(async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
  await act(() => useAuthStore.getState().setUser(anna));
  queryClient.clear();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test("what was seen is seen again without a network, with the time that it is from, until the backend answers", async () => {
  const seenAt = Date.now();
  await open(async () => ["first"]);
  await restart();
  jest.setSystemTime(seenAt + day);
  const again = await open(noNetwork);
  expect(again).toMatchObject({ data: ["first"], failed: false, error: new Error("no network") });
  expect(again.answeredAt).toBe(seenAt);
  expect(await open(async () => ["second"])).toMatchObject({ data: ["second"], error: null });
});

test("nothing is kept after the sign-out, of who is not kept signed in, and of photos", async () => {
  const kept = async () => (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith("answer"));
  await open(async () => ["photo".repeat(5000)], "scan");
  expect(await kept()).toEqual([]);
  await open(async () => ["a diagnosis"]);
  expect(await kept()).toHaveLength(2);

  // An answer that comes while they sign out is too late.
  const late = renderHook(() => useLoad(["late"], async () => "late"));
  jest.spyOn(global, "fetch").mockResolvedValue(new Response("{}"));
  await act(async () => void useAuthStore.getState().logout());
  late.unmount();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(await kept()).toEqual([]);

  await act(() => useAuthStore.getState().setUser(anna, false));
  await open(async () => ["a diagnosis"]);
  expect(await kept()).toEqual([]);
});

test("a storage that is full or refused hurts nobody, and old answers make room", async () => {
  const keepsOld = async () => (await AsyncStorage.getAllKeys()).some((key) => key.includes("old"));
  await open(async () => "old", "old");
  jest.spyOn(AsyncStorage, "multiSet").mockRejectedValueOnce(new Error("Full"));
  expect(await open(async () => "new")).toMatchObject({ data: "new" });
  expect(await keepsOld()).toBe(false);

  await open(async () => "old again", "old");
  jest.spyOn(AsyncStorage, "setItem").mockRejectedValueOnce(new Error("Full"));
  await storage.set("an SOS", "now");
  expect([await storage.get("an SOS"), await keepsOld()]).toEqual(["now", false]);

  await restart();
  jest.spyOn(AsyncStorage, "multiGet").mockRejectedValue(new Error("Refused"));
  expect(await open(async () => "newer")).toMatchObject({ data: "newer" });
});
