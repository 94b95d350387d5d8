import { useRef, useState } from "react";
import type { GeoPoint } from "@/domain/geo";
import { getFastLocation } from "@/services/fastLocation";

const WAIT_AT_MOST = 8000;

/** Where the caller is, looked for while they go on: nobody waits before the moment of sending. */
export function useCallerPosition() {
  const search = useRef<Promise<GeoPoint | null>>(undefined);
  const [found, setFound] = useState<GeoPoint | null>();

  /** Within this many milliseconds, or `null` when it is not known by then. */
  const within = (wait: number) =>
    Promise.race([search.current ?? null, new Promise<null>((late) => setTimeout(late, wait, null))]);

  const find = () => {
    const started = getFastLocation();
    search.current = started;
    setFound(undefined);
    started.then((point) => {
      if (search.current === started) setFound(point);
    });
  };

  return {
    find,
    within,
    /** For the request itself. */
    settle: () => within(WAIT_AT_MOST),
    text:
      found === undefined
        ? "Getting location..."
        : found
          ? "Using current location"
          : "Your location is not known",
    known: found !== null,
  };
}
