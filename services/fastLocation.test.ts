import * as Location from "expo-location";
import { getFastLocation } from "./fastLocation";
import { useNetworkState } from "./network/networkState";

jest.mock("expo-location", () => ({
  Accuracy: { Balanced: 3, High: 4 },
  requestForegroundPermissionsAsync: async () => ({ granted: true }),
  getLastKnownPositionAsync: async () => null,
  getCurrentPositionAsync: jest.fn(),
}));

const phone = jest.mocked(Location.getCurrentPositionAsync);
const here = { latitude: 28.63, longitude: 77.21 };
const fix = { coords: { ...here, accuracy: 10, altitude: null } } as Location.LocationObject;
const refused = Object.assign(new Error(), { code: "ERR_LOCATION_SETTINGS_UNSATISFIED" });

test("satellites find the caller without a network, and where help by networks is refused", async () => {
  jest.spyOn(console, "log").mockImplementation();
  phone.mockRejectedValueOnce(refused).mockRejectedValueOnce(new Error("No satellite"));
  expect(await getFastLocation()).toBeNull();
  useNetworkState.setState({ isInternetReachable: false });
  phone.mockResolvedValueOnce(fix);
  expect(await getFastLocation()).toEqual(here);
  expect(phone.mock.calls.map(([options]) => options?.accuracy)).toEqual([3, 4, 4]);
});
