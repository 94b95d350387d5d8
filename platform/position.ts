import * as Location from "expo-location";
import type { Fix, GeoPoint } from "@/domain/geo";

export interface PositionFix extends Fix {
  altitude: number | null;
}

export interface PositionOptions {
  accuracy?: "low" | "balanced" | "high";
  /** Take the last known position instead of a new fix when it is at most this many milliseconds old. */
  knownWithin?: number;
  /** Milliseconds to wait for a new fix. What the person is asked before it is not timed. */
  timeout?: number;
  /** Hears of a fix that comes after the `timeout`. */
  onLate?: (fix: PositionFix) => void;
  /** False: never ask the person, only use a permission that is already there. */
  ask?: boolean;
}

/** A postal address as the device's own lookup knows it; any part may be missing. */
export type DeviceAddress = Partial<
  Record<
    "name" | "street" | "district" | "subregion" | "city" | "region" | "postalCode" | "country",
    string | null
  >
>;

const ACCURACY = {
  low: Location.Accuracy.Low,
  balanced: Location.Accuracy.Balanced,
  high: Location.Accuracy.High,
};

/** Where the device is: `null` when the person does not allow it; fails when no position can be had. */
export async function findPosition({
  accuracy = "balanced",
  knownWithin,
  timeout,
  onLate,
  ask = true,
}: PositionOptions = {}): Promise<PositionFix | null> {
  const permission = await (ask
    ? Location.requestForegroundPermissionsAsync()
    : Location.getForegroundPermissionsAsync());
  if (!permission.granted) return null;

  if (knownWithin) {
    const maxAge = Number.isFinite(knownWithin) ? knownWithin : undefined;
    const known = await Location.getLastKnownPositionAsync({ maxAge }).catch(() => null);
    console.log(known ? "Using last known position" : "No last known position available");
    if (known) return fixOf(known);
  }
  const isHelped = !ask || (await switchOn());
  const fresh = Location.getCurrentPositionAsync({
    accuracy: isHelped ? ACCURACY[accuracy] : Location.Accuracy.High,
    mayShowUserSettingsDialog: false,
  }).then(fixOf);
  return timeout ? within(timeout, fresh, onLate) : fresh;
}

/**
 * Android offers to switch the position on, and to let the networks around help. Without their help, the phone's own
 * receiver may still find it.
 */
const switchOn = () =>
  Location.enableNetworkProviderAsync().then(
    () => true,
    () => false,
  );

/** The device's own address for a position; nothing where it has no such lookup. */
export const addressOnDevice = async (point: GeoPoint): Promise<DeviceAddress | undefined> =>
  (await Location.reverseGeocodeAsync(point))[0];

const fixOf = ({ coords }: Location.LocationObject): PositionFix => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
  accuracy: coords.accuracy,
  altitude: coords.altitude,
});

function within<T>(timeout: number, work: Promise<T>, onLate?: (found: T) => void): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new Error("Location timeout"));
      if (onLate) work.then(onLate, () => {});
    }, timeout);
  });
  return Promise.race([work, tooLate]).finally(() => clearTimeout(timer));
}
