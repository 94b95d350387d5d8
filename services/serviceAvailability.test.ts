import { act, renderHook } from "@testing-library/react-native";
import type { AuthUser } from "@/domain/user";
import { addressOnDevice, findPosition } from "@/platform/position";
import { call } from "@/platform/request";
import { storage } from "@/platform/storage";
import { useAuthStore } from "@/stores/auth";
import { PINCODE_KEY, useServiceAvailability } from "./serviceAvailability";

jest.mock("@/platform/position");
jest.mock("@/platform/request", () => ({ ...jest.requireActual("@/platform/request"), call: jest.fn() }));

const fix = { latitude: 12.97, longitude: 77.6, accuracy: 10, altitude: null };
const everything = { available: true, services: { pathology: true, nursing: true } };

const check = async (user: Partial<AuthUser> = {}) => {
  useAuthStore.setState({ user: { _id: "1", phone: "9800000000", ...user } });
  const { result } = renderHook(() => useServiceAvailability());
  let answer: Awaited<ReturnType<typeof result.current.checkServiceForType>> | undefined;
  await act(async () => {
    answer = await result.current.checkServiceForType("nursing");
  });
  return answer;
};

beforeEach(async () => {
  await storage.remove(PINCODE_KEY);
  jest.mocked(call).mockReset().mockResolvedValue(everything);
  jest.mocked(findPosition).mockReset().mockResolvedValue(fix);
  jest.mocked(addressOnDevice).mockReset().mockResolvedValue({ postalCode: "560001" });
  jest.spyOn(console, "log").mockImplementation();
  jest.spyOn(console, "error").mockImplementation();
});

test("the profile's pincode comes before a stored one, and a stored one before the position", async () => {
  await storage.set(PINCODE_KEY, "400050");
  expect(await check({ address: "MG Road, call 9800000000, Pune 411001" })).toMatchObject({
    available: true,
    pincode: "411001",
  });
  expect(await check({ address: "MG Road, call 9800000000" })).toMatchObject({ pincode: "400050" });
  expect(findPosition).not.toHaveBeenCalled();
});

test("a position becomes a pincode through the device, else through the backend, and is remembered", async () => {
  expect(await check()).toMatchObject({ pincode: "560001" });
  expect(await storage.get(PINCODE_KEY)).toBe("560001");

  await storage.remove(PINCODE_KEY);
  jest.mocked(addressOnDevice).mockResolvedValue(undefined);
  jest
    .mocked(call)
    .mockImplementation(async (name) =>
      name === "GET /api/location/reverse-geocode" ? { pincode: "560034" } : everything,
    );
  expect(await check()).toMatchObject({ available: true, pincode: "560034" });
});

test.each([
  ["the pincode is not served", { ...everything, available: false }],
  ["the service is missing there", { available: true, services: { pathology: true } }],
  ["the answer is not exactly true", { available: true, services: { nursing: "true" } }],
  ["the backend cannot be reached", undefined],
])("not available when %s, and only a failure is said to be one", async (_reason, reply) => {
  await storage.set(PINCODE_KEY, "400050");
  if (reply) jest.mocked(call).mockResolvedValue(reply);
  else jest.mocked(call).mockRejectedValue(new Error("offline"));
  expect(await check()).toEqual({ available: false, pincode: "400050", failed: !reply });
});

test("without a permission there is no pincode, and nothing is asked of the backend", async () => {
  jest.mocked(findPosition).mockResolvedValue(null);
  expect(await check()).toEqual({ available: false, pincode: null, failed: false });
  expect(call).not.toHaveBeenCalled();
});
