import { AppState, type AppStateStatus } from "react-native";
import type { EmergencyRequest } from "@/domain/emergency";
import { IDEMPOTENCY_HEADER } from "@/domain/idempotency";
import type { AuthUser } from "@/domain/user";
import { type AlertButton, showAlert } from "@/platform/alert";
import { cancel, notify } from "@/platform/notifications";
import type { Reachability } from "@/platform/reachability";
import { storage } from "@/platform/storage";
import { useAuthStore } from "@/stores/auth";
import { openCase } from "../navigation";
import { initNetworkMonitoring } from "../network/networkMonitoring";
import { processPendingSOS, sendEmergencySOS, takeBackSos } from "./emergency";
import type { PendingSOS } from "./pendingSos";
import { followUpSos } from "./sosFollowUp";

const listening = jest.spyOn(AppState, "addEventListener");
jest.mock("@/platform/alert", () => ({ showAlert: jest.fn() }));
jest.mock("@/platform/notifications", () =>
  Object.fromEntries(["notify", "cancel", "dismiss"].map((name) => [name, jest.fn(async () => {})])),
);
jest.mock("../navigation", () => ({ openCase: jest.fn() }));
jest.mock("./sosFollowUp", () => ({ followUpSos: jest.fn() }));
let report: (now: Reachability) => void;
jest.mock("@/platform/reachability", () => ({
  watchReachability: (listener: typeof report) => (report = listener),
}));
const network = (isConnected: boolean, isInternetReachable = isConnected) =>
  report({ isConnected, isInternetReachable, connectionType: "wifi", isSlowConnection: false });

/** A backend that opens one case for each key, on a line that can fail before or after it. */
let line: "good" | "dead" | "silent" | "answer lost" | "a hotel's" | "refused" | number;
let cases: Map<string, { id: string; body: EmergencyRequest }>;
let requests: number;
/** What was asked to be cancelled. */
const cancelled: string[] = [];
jest.spyOn(globalThis, "fetch").mockImplementation(async (url, init) => {
  requests++;
  if (line === "dead") throw new TypeError("Network request failed");
  if (line === "silent")
    return new Promise((_, fail) =>
      init?.signal?.addEventListener("abort", () => fail(new Error("aborted"))),
    );
  if (line === "a hotel's") return { ok: true, status: 200, text: async () => "" } as Response;
  if (line === "refused") return new Response('{"detail":"This service is not offered."}', { status: 400 });
  if (typeof line === "number") return new Response("<html>Please accept our terms</html>", { status: line });
  const [, taken] = String(url).match(/cancel-case\/(.+)/) ?? [];
  if (taken) return new Response(void cancelled.push(taken));
  const key = new Headers(init?.headers).get(IDEMPOTENCY_HEADER) ?? "none";
  const known = cases.get(key) ?? { id: `case-${cases.size + 1}`, body: JSON.parse(String(init?.body)) };
  cases.set(key, known);
  if (line === "answer lost") throw new TypeError("Network request failed");
  const reply = { caseId: known.id, case: { status: "CREATED" } };
  return { ok: true, status: 200, text: async () => JSON.stringify(reply) } as Response;
});

const signIn = (_id: string) => useAuthStore.setState({ user: { _id } as AuthUser });
const sos = (customerId = "anna"): EmergencyRequest => ({
  customerId,
  customerPhone: "9811122233",
  type: "emergency_ambulance",
  location: { latitude: 28.6, longitude: 77.2 },
  priority: "CRITICAL",
  reason: "Accident",
  patientInfo: null,
});
const PENDING = "@yorva_pending_sos";
const waiting = async (): Promise<PendingSOS[]> => {
  const keys = (await storage.keys()).filter((key) => key.startsWith(PENDING));
  return Promise.all(keys.map(async (key) => JSON.parse((await storage.get(key))!)));
};
const told = () => jest.mocked(showAlert).mock.calls.map(([title]) => title);
const settle = () => jest.advanceTimersByTimeAsync(0);
const turn = (state: AppStateStatus) => {
  AppState.currentState = state;
  for (const [, listener] of listening.mock.calls) listener(state);
};

initNetworkMonitoring();
beforeEach(async () => {
  jest.useFakeTimers();
  for (const level of ["log", "error"] as const) jest.spyOn(console, level).mockImplementation();
  for (const key of await storage.keys()) await storage.remove(key);
  for (const way of [showAlert, notify, cancel]) jest.mocked<(...given: never[]) => unknown>(way).mockClear();
  jest.mocked(followUpSos).mockClear();
  cases = new Map();
  requests = 0;
  line = "good";
  signIn("anna");
  network(true);
  await settle();
});
afterEach(() => jest.useRealTimers());

test("an SOS is one request, and nothing of it stays behind", async () => {
  // Slower than the answer.
  jest.mocked(notify).mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 50, "")));
  expect(await sendEmergencySOS(sos())).toMatchObject({ success: true, caseId: "case-1" });
  await settle();
  expect(cancel).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(50);
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(requests).toBe(1);
  expect(await waiting()).toEqual([]);
});

test("an answer that is lost on the way back does not open a second case", async () => {
  line = "answer lost";
  const sending = sendEmergencySOS(sos());
  await jest.advanceTimersByTimeAsync(500);
  line = "good";
  await jest.advanceTimersByTimeAsync(1000);
  expect(await sending).toMatchObject({ success: true, caseId: "case-1" });
  expect(cases.size).toBe(1);
});

test("raised without a network, it goes out by itself when the connection returns, and the person is told", async () => {
  network(false);
  const raised = Date.now();
  expect(await sendEmergencySOS(sos())).toMatchObject({ success: false, offlineMode: true });
  expect(requests).toBe(0);
  await settle();
  // For a phone that stops the app before there is a network.
  expect(notify).toHaveBeenCalled();
  jest.mocked(cancel).mockClear();

  await jest.advanceTimersByTimeAsync(60_000);
  expect(cancel).not.toHaveBeenCalled();
  network(true);
  await settle();
  expect(cancel).toHaveBeenCalled();
  const [opened] = [...cases.values()];
  expect(opened!.body).toMatchObject({
    reason: "[DELAYED] Accident",
    originalTimestamp: new Date(raised).toISOString(),
  });
  expect(told()).toEqual(["Emergency Request Sent"]);
  expect(followUpSos).toHaveBeenCalledWith(expect.objectContaining({ caseId: "case-1", delayed: true }));
  const buttons = jest.mocked(showAlert).mock.calls[0]![2] as AlertButton[];
  buttons.at(-1)!.onPress!();
  expect(openCase).toHaveBeenCalledWith("case-1");
  expect(await waiting()).toEqual([]);
});

test("when only the backend is silent, queue and replay both deliver it later: still one case", async () => {
  line = "dead";
  const sending = sendEmergencySOS(sos());
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await sending).toMatchObject({ success: false, offlineMode: false });
  // Many tries on a dead line use none of them up.
  await jest.advanceTimersByTimeAsync(5 * 60_000);
  expect(await waiting()).toHaveLength(1);

  line = "good";
  network(false);
  network(true);
  await settle();
  expect(cases.size).toBe(1);
  expect(await waiting()).toEqual([]);
});

test("a backend that was silent a moment ago is tried at once all the same", async () => {
  network(true, false);
  expect(await sendEmergencySOS(sos())).toMatchObject({ success: false, offlineMode: true });
  await settle();
  expect(told()).toEqual(["Emergency Request Sent"]);
});

test("an answer that names no case, as a hotel's sign-in page may give, does not count as help", async () => {
  line = "a hotel's";
  expect((await sendEmergencySOS(sos())).caseId).toBeUndefined();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await waiting()).toHaveLength(1);
  line = "good";
  await jest.advanceTimersByTimeAsync(20_000);
  expect(cases.size).toBe(1);
  expect(await waiting()).toEqual([]);
});

test("left while it is being sent, as for a call to 112, the app waits for no timer: phones stop them all", async () => {
  line = "dead";
  const sending = sendEmergencySOS(sos());
  await settle();
  expect(requests).toBe(1);
  turn("background");
  expect(await sending).toMatchObject({ success: false });
  line = "good";
  network(false);
  network(true);
  await settle();
  expect(cases.size).toBe(1);
  turn("active");
});

test.each([
  ["a minute", 60_000, "Accident"],
  ["half an hour", 30 * 60_000, "[DELAYED] Accident"],
])(
  "the screen goes dark for %s on a line that never answers: reminded, and sent on the return",
  async (_, time, reason) => {
    line = "silent";
    const sending = sendEmergencySOS(sos());
    await settle();
    // By then the app can have been stopped.
    const [[, when, reminder]] = jest.mocked(notify).mock.calls as [Parameters<typeof notify>];
    expect(when).toEqual({ seconds: 180 });
    expect(requests).toBe(1);

    turn("background");
    jest.setSystemTime(Date.now() + time);
    line = "good";
    jest.mocked(cancel).mockClear();
    turn("active");
    await jest.advanceTimersByTimeAsync(2000);
    await sending;
    expect([...cases.values()].map(({ body }) => body.reason)).toEqual([reason]);
    expect(cancel).toHaveBeenCalledWith(reminder);
    expect(await waiting()).toEqual([]);
  },
);

test.each(["dead", "silent"] as const)(
  "told that a %s line kept it back for an hour, nobody is sent help after all",
  async (kind) => {
    line = kind;
    sendEmergencySOS(sos());
    while (!told().length) await jest.advanceTimersByTimeAsync(10_000);
    expect(told()).toEqual(["Emergency Request Not Sent"]);
    line = "good";
    network(false);
    network(true);
    await settle();
    expect(cases.size).toBe(0);
  },
);

test("it is on the device from the press on, so that closing the app loses nothing; no replay races it", async () => {
  line = "dead";
  const place = { latitude: 19.07, longitude: 72.87 };
  let found = (_: typeof place) => {};
  const sending = sendEmergencySOS(sos(), new Promise((resolve) => (found = resolve)));
  await settle();
  expect(await waiting()).toHaveLength(1);
  expect(requests).toBe(0);
  found(place);
  await settle();
  expect(await waiting()).toMatchObject([{ location: place }]);
  expect(await processPendingSOS()).toBe(0);
  expect(requests).toBe(1);
  await jest.advanceTimersByTimeAsync(10_000);
  await sending;
});

test("every press is an emergency of its own", async () => {
  await sendEmergencySOS(sos());
  await sendEmergencySOS(sos());
  expect(cases.size).toBe(2);
});

test("another user's SOS is neither sent nor lost", async () => {
  network(false);
  await sendEmergencySOS(sos());
  signIn("bala");
  network(true);
  expect(await processPendingSOS()).toBe(0);
  signIn("anna");
  expect(await processPendingSOS()).toBe(1);
  expect([...cases.values()][0]!.body.customerId).toBe("anna");
});

test("sent while somebody else signs in, it is told to whoever raised it, and opens one case", async () => {
  network(false);
  await sendEmergencySOS(sos());
  network(true);
  jest.mocked(fetch).mockImplementationOnce(async (...request) => {
    signIn("bala");
    return fetch(...request);
  });
  await settle();
  expect(cases.size).toBe(1);
  expect(told()).toEqual([]);
  expect(followUpSos).not.toHaveBeenCalled();
  signIn("anna");
  await settle();
  expect(told()).toEqual(["Emergency Request Sent"]);
  expect(followUpSos).toHaveBeenCalledTimes(1);
  expect(cases.size).toBe(1);
});

const kept = (minutes: number, retryCount = 0) =>
  storage.set(
    `${PENDING}/sos_1`,
    JSON.stringify({
      ...sos(),
      id: "sos_1",
      userId: "anna",
      timestamp: Date.now() - minutes * 60_000,
      retryCount,
    }),
  );

test.each([
  [59, 1, "Emergency Request Sent"],
  [61, 0, "Emergency Request Not Sent"],
  // The phone's clock began anew with its battery, and was set when the network came back.
  [Date.now() / 60_000, 1, "Emergency Request Sent"],
])("an SOS from %i minutes ago: %i sent", async (minutes, sent, title) => {
  await kept(minutes);
  expect(await processPendingSOS()).toBe(sent);
  expect(told()).toEqual([title]);
  expect(await waiting()).toEqual([]);
});

test.each([-2, 2])(
  "a clock that is put right by %i hours while it waits keeps nobody from help",
  async (hours) => {
    network(false);
    await sendEmergencySOS(sos());
    jest.setSystemTime(Date.now() + hours * 3_600_000);
    const raised = Date.now();
    await jest.advanceTimersByTimeAsync(60_000);
    network(true);
    await settle();
    expect(told()).toEqual(["Emergency Request Sent"]);
    expect([...cases.values()][0]!.body.originalTimestamp).toBe(new Date(raised).toISOString());
  },
);

test("what is taken back brings nobody, also when it had arrived and only the answer was lost", async () => {
  network(false);
  await sendEmergencySOS(sos());
  await takeBackSos((await waiting())[0]!);
  network(true);
  await settle();
  expect(cases.size).toBe(0);

  line = "answer lost";
  const sending = sendEmergencySOS(sos());
  await jest.advanceTimersByTimeAsync(10_000);
  await sending;
  const [arrived] = await waiting();
  expect(cases.size).toBe(1);
  await takeBackSos(arrived!);
  line = "good";
  await jest.advanceTimersByTimeAsync(20_000);
  expect(cancelled.at(-1)).toBe(arrived!.id);
  expect(await waiting()).toEqual([]);
  expect(told()).toEqual([]);
});

test("what the backend refuses three times is given up, and the person is told to call", async () => {
  await kept(1);
  line = "refused";
  for (const left of [1, 1, 0]) {
    expect(told()).toEqual([]);
    await processPendingSOS();
    expect(await waiting()).toHaveLength(left);
  }
  expect(told()).toEqual(["Emergency Request Not Sent"]);
});

test.each([401, 403, 404, 511])("what a network in between answers with %i is no refusal", async (status) => {
  line = status;
  const sending = sendEmergencySOS(sos());
  await jest.advanceTimersByTimeAsync(5 * 60_000);
  expect(await sending).toMatchObject({ success: false });
  expect(told()).toEqual([]);
  line = "good";
  await jest.advanceTimersByTimeAsync(20_000);
  expect(cases.size).toBe(1);
  expect(told()).toEqual(["Emergency Request Sent"]);
});

test("an SOS that the device cannot keep is not called saved, but goes out while the app is open", async () => {
  network(false);
  // As in a browser that is told to keep nothing.
  for (const way of ["get", "set", "keys", "remove"] as const)
    jest.spyOn(storage, way).mockRejectedValue(new Error("refused"));
  expect(await sendEmergencySOS(sos())).toMatchObject({ success: false, offlineMode: false });
  network(true);
  await settle();
  expect(told()).toEqual(["Emergency Request Sent"]);
  for (const way of ["get", "set", "keys", "remove"] as const) jest.mocked(storage[way]).mockRestore();
});
