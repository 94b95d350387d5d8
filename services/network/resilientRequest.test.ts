import type { AuthUser } from "@/domain/user";
import type { Reachability } from "@/platform/reachability";
import { storage } from "@/platform/storage";
import { useAuthStore } from "@/stores/auth";
import { initNetworkMonitoring } from "./networkMonitoring";
import { getQueueStatus, processOfflineQueue } from "./offlineQueue";
import { type ResilientRequest, resilientRequest } from "./resilientRequest";

let report: (now: Reachability) => void;
jest.mock("@/platform/reachability", () => ({
  watchReachability: (listener: typeof report) => (report = listener),
}));

const network = (isConnected: boolean, isInternetReachable: boolean | null = isConnected) =>
  report({ isConnected, isInternetReachable, connectionType: "wifi", isSlowConnection: false });
const signIn = (_id?: string) => useAuthStore.setState({ user: _id ? ({ _id } as AuthUser) : null });

const fetched = jest.spyOn(globalThis, "fetch");
const answers = (status: number | "silent") =>
  fetched.mockImplementation(async () => {
    if (status === "silent") throw new TypeError("Network request failed");
    return { ok: status < 400, status, text: async () => '{"detail":"No."}' } as Response;
  });
const sent = () => fetched.mock.calls.map(([url]) => String(url).replace(/^.*\/api/, ""));

const SOS: ResilientRequest = {
  url: "/api/sos",
  method: "POST",
  data: { reason: "Fire" },
  key: "press-1",
};
/** Lets everything that needs no real time happen. */
const settle = () => jest.advanceTimersByTimeAsync(0);

initNetworkMonitoring();
beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(Math, "random").mockReturnValue(0.5);
  for (const level of ["log", "error"] as const) jest.spyOn(console, level).mockImplementation();
  for (const key of await storage.keys()) await storage.remove(key);
  signIn("anna");
  network(true, null);
  fetched.mockClear();
});
afterEach(() => jest.useRealTimers());

test.each([
  [404, 1, 0],
  [422, 1, 0],
  [408, 4, 1],
  [429, 4, 1],
  [503, 4, 1],
  ["silent" as const, 4, 1],
])("a write answered %s is tried %i times and leaves %i in the queue", async (status, tries, queued) => {
  answers(status);
  const failure = resilientRequest(SOS, { queueIfOffline: true }).catch((error) => error);
  await jest.advanceTimersByTimeAsync(1000 + 2000 + 4000 - 1);
  expect(fetched).toHaveBeenCalledTimes(Math.min(tries, 3));
  await jest.advanceTimersByTimeAsync(1);
  expect(await failure).toBeInstanceOf(Error);
  expect(fetched).toHaveBeenCalledTimes(tries);
  expect((await getQueueStatus()).pending).toBe(queued);
});

test("what was written offline goes out when the network is back: urgent first, whole, and once", async () => {
  answers(200);
  network(false);
  const write = (url: string, priority: "high" | "medium" | "low") =>
    expect(resilientRequest({ ...SOS, url }, { queueIfOffline: true, priority })).rejects.toThrow(
      "No internet connection. Please try again when online.",
    );
  for (const [url, priority] of [
    ["/api/low", "low"],
    ["/api/medium", "medium"],
    ["/api/sos/1", "high"],
    ["/api/sos/2", "high"],
  ] as const) {
    await write(url, priority);
    jest.advanceTimersByTime(1);
  }
  expect(fetched).not.toHaveBeenCalled();

  network(true);
  network(true);
  await settle();
  expect(sent()).toEqual(["/sos/1", "/sos/2", "/medium", "/low"]);
  expect(fetched.mock.calls[0]![1]).toMatchObject({
    method: "POST",
    body: '{"reason":"Fire"}',
    headers: { "Idempotency-Key": "press-1" },
  });
  expect((await getQueueStatus()).pending).toBe(0);
});

test("a request whose tries were spent online gets one more, then is dropped", async () => {
  answers(503);
  resilientRequest(SOS, { queueIfOffline: true }).catch(() => {});
  await jest.advanceTimersByTimeAsync(7000);
  fetched.mockClear();
  expect(await processOfflineQueue()).toEqual({ success: 0, failed: 1 });
  expect(await processOfflineQueue()).toEqual({ success: 0, failed: 0 });
  expect(fetched).toHaveBeenCalledTimes(1);
});

test("what waited over a restart goes out once the kept sign-in is known", async () => {
  answers(200);
  network(false);
  await resilientRequest(SOS, { queueIfOffline: true, offlineData: null });
  signIn();
  network(true);
  await settle();
  expect(fetched).not.toHaveBeenCalled();
  signIn("anna");
  await settle();
  expect(sent()).toEqual(["/sos"]);
});
