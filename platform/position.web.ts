import type { DeviceAddress, PositionFix, PositionOptions } from "./position";

const REFUSED = 1;
const TIMED_OUT = 3;

/** The same promise as on phones. The browser asks for the permission by itself when a position is read. */
export async function findPosition({
  accuracy,
  knownWithin = 0,
  timeout,
  onLate,
  ask = true,
}: PositionOptions = {}): Promise<PositionFix | null> {
  if (!navigator.geolocation) throw new Error("This browser cannot tell the position");
  if (!ask && !(await isAllowed())) return null;

  return new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude, accuracy, altitude } }) =>
        resolve({ latitude, longitude, accuracy, altitude }),
      ({ code, message }) => {
        if (code === REFUSED) return resolve(null);
        reject(new Error(code === TIMED_OUT ? "Location timeout" : message));
        // What was still on its way is gone here.
        if (code === TIMED_OUT && onLate)
          findPosition({ accuracy }).then(
            (fix) => fix && onLate(fix),
            () => {},
          );
      },
      { enableHighAccuracy: accuracy === "high", maximumAge: knownWithin, timeout },
    ),
  );
}

/** Browsers have no address lookup of their own; the backend's serves there. */
export const addressOnDevice = async (): Promise<DeviceAddress | undefined> => undefined;

const isAllowed = async () =>
  (await navigator.permissions?.query({ name: "geolocation" }))?.state === "granted";
