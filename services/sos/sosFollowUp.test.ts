import { IDEMPOTENCY_HEADER } from "@/domain/idempotency";
import type { AuthUser } from "@/domain/user";
import { showAlert } from "@/platform/alert";
import { findPosition } from "@/platform/position";
import { storage } from "@/platform/storage";
import { useAuthStore } from "@/stores/auth";
import { followUpSos } from "./sosFollowUp";

jest.mock("@/platform/alert", () => ({ showAlert: jest.fn() }));
jest.mock("@/platform/position", () => ({ findPosition: jest.fn(), addressOnDevice: async () => undefined }));
jest.mock("../navigation", () => ({ openCase: jest.fn() }));

const user = { _id: "anna", phone: "9811122233" } as AuthUser;
const here = { latitude: 19.07, longitude: 72.87, accuracy: 12, altitude: null };
/** Where the case was told that the phone is, each time it was told something. */
const told: unknown[] = [];

beforeEach(() => {
  useAuthStore.setState({ user });
  jest.useFakeTimers();
  jest.spyOn(console, "log").mockImplementation();
  told.length = 0;
  jest.spyOn(globalThis, "fetch").mockImplementation(async (url, init) => {
    if (String(url).endsWith("/enrich")) told.push(JSON.parse(String(init?.body)).sosData.enhancedLocation);
    return { ok: true, status: 200, text: async () => "{}" } as Response;
  });
  jest.mocked(findPosition).mockReset().mockResolvedValue(here);
});
afterEach(() => jest.useRealTimers());

test("when the profile cannot be loaded, helpers are told from the phone's own copy", async () => {
  const copy = { userId: "anna", allergies: ["Penicillin"] };
  await storage.set("@yorva_cached_profile", JSON.stringify(copy));
  const sent: Record<string, { sosData?: { medicalProfile: unknown } }> = {};
  jest.mocked(fetch).mockImplementation(async (url, init) => {
    if (String(url).includes("/profile/")) throw new TypeError("Network request failed");
    sent[String(url).split("/").pop()!] = JSON.parse(String(init?.body));
    return new Response("{}");
  });
  await followUpSos({ caseId: "c1", user, patientInfo: null, point: here, delayed: false });
  expect(sent.enrich!.sosData!.medicalProfile).toMatchObject({ allergies: ["Penicillin"] });
});

test("the caller hears that relatives know, although the network breaks right after the SOS", async () => {
  const asked: (string | null)[] = [];
  jest.mocked(fetch).mockImplementation(async (url, init) => {
    if (!String(url).endsWith("/auto-alert")) return new Response("{}");
    asked.push(new Headers(init?.headers).get(IDEMPOTENCY_HEADER));
    if (asked.length === 1) throw new TypeError("Network request failed");
    return new Response('{"alertsSent":1}');
  });
  followUpSos({ caseId: "c1", user, patientInfo: null, point: here, delayed: false });
  await jest.advanceTimersByTimeAsync(2000);
  expect(asked).toEqual(["alert_c1", "alert_c1"]);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test("help that was called without a place learns it as soon as the phone does", async () => {
  jest.mocked(findPosition).mockRejectedValueOnce(new Error("no satellites")).mockResolvedValueOnce(null);
  followUpSos({ caseId: "c1", user, patientInfo: null, point: null, delayed: false });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(told).toEqual([undefined, here]);
});

test("the place is not looked for with the phone of somebody who has signed in since", async () => {
  jest.mocked(findPosition).mockResolvedValueOnce(null);
  followUpSos({ caseId: "c1", user, patientInfo: null, point: null, delayed: false });
  await jest.advanceTimersByTimeAsync(1000);
  useAuthStore.setState({ user: { ...user, _id: "bala" } });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(told).toEqual([undefined]);
});

const other = { forSomeoneElse: true, patientName: "Mira", customAddress: null, landmark: null } as const;
const accident = { latitude: 28.6, longitude: 77.2 };
test.each([
  ["beside the caller", { patientInfo: other }, here],
  ["somewhere else", { patientInfo: { ...other, customAddress: "MG Road" } }, undefined],
  ["whom the caller has left to find a network", { patientInfo: other, delayed: true }, undefined],
])("help for a patient %s", async (_where, sos, place) => {
  followUpSos({ caseId: "c1", user, point: accident, delayed: false, ...sos });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(told).toEqual([place]);
});
