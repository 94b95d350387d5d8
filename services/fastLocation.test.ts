import * as Location from "expo-location";
import { doubtOf } from "@/domain/geo";
import { getFastLocation, useLastFix } from "./fastLocation";
import { useNetworkState } from "./network/networkState";

jest.mock("expo-location", () => ({
  Accuracy: { Balanced: 3, High: 4 },
  requestForegroundPermissionsAsync: async () => ({ granted: true }),
  enableNetworkProviderAsync: jest.fn(async () => {}),
  getLastKnownPositionAsync: async () => null,
  getCurrentPositionAsync: jest.fn(),
}));

const phone = jest.mocked(Location.getCurrentPositionAsync);
const here = { latitude: 28.63, longitude: 77.21, accuracy: 10 };
const fix = { coords: { ...here, altitude: null } } as Location.LocationObject;
const after = (ms: number) => () =>
  new Promise<Location.LocationObject>((resolve) => setTimeout(resolve, ms, fix));
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, "log").mockImplementation();
  useLastFix.setState({ fix: undefined, foundAt: 0 });
  phone.mockReset();
});
afterEach(() => jest.useRealTimers());

test("satellites find the caller without a network, and where help by networks is refused", async () => {
  jest.mocked(Location.enableNetworkProviderAsync).mockRejectedValueOnce(new Error("Refused"));
  phone.mockRejectedValue(new Error("No satellite"));
  expect(await getFastLocation()).toBeNull();
  useNetworkState.setState({ isInternetReachable: false });
  phone.mockResolvedValue(fix);
  expect(await getFastLocation()).toEqual(here);
  useNetworkState.setState({ isInternetReachable: true });
  expect(phone.mock.calls.map(([options]) => options?.accuracy)).toEqual([4, 4]);
});

test("whoever takes a minute to switch their location on is still found", async () => {
  jest
    .mocked(Location.enableNetworkProviderAsync)
    .mockImplementationOnce(() => new Promise((resolve) => setTimeout(resolve, 60_000)));
  phone.mockImplementationOnce(after(7000));
  const finding = getFastLocation();
  await pass(67_000);
  expect(await finding).toEqual(here);
});

test("a fix that comes late is not lost", async () => {
  phone.mockImplementationOnce(after(20_000));
  const finding = getFastLocation();
  await pass(8000);
  expect(await finding).toBeNull();
  await pass(12_000);
  expect(await getFastLocation()).toEqual(here);
});

test("a position of five hours ago is given with its time, and not as the current one", async () => {
  phone.mockResolvedValueOnce(fix);
  await getFastLocation();
  const then = Date.now();
  await pass(5 * 3_600_000);
  phone.mockRejectedValueOnce(new Error("No satellite"));
  const old = await getFastLocation();
  expect(old).toMatchObject(here);
  expect(doubtOf(old)).toBe("old");
  expect(Math.abs(Date.parse(old!.seenAt!) - then)).toBeLessThan(1000);
});
