import { useRef, useState } from "react";
import type { GeoPoint } from "@/domain/geo";
import { pause } from "@/platform/pause";
import { getFastLocation } from "@/services/fastLocation";

const WAIT_AT_MOST = 8000;

const TEXTS = {
  known: "Using current location",
  unknown: "Your location is not known",
};

export type CallerPosition = ReturnType<typeof useCallerPosition>;

/** Where the caller is, looked for while they go on: nobody waits before the moment of sending. */
export function useCallerPosition(finding = "Getting location...") {
  const search = useRef<Promise<GeoPoint | null>>(undefined);
  const [found, setFound] = useState<GeoPoint | null>();

  /** Within this many milliseconds, or `null` when it is not known by then. */
  const within = (wait: number) => Promise.race([search.current ?? null, pause(wait).then(() => null)]);

  const find = () => {
    const started = getFastLocation();
    search.current = started;
    setFound(undefined);
    return started.then((point) => {
      if (search.current === started) setFound(point);
      return point;
    });
  };

  return {
    find,
    within,
    /** For the request itself. */
    settle: () => within(WAIT_AT_MOST),
    /** `null` when it cannot be had, nothing while it is looked for. */
    found,
    text: found === undefined ? finding : TEXTS[found ? "known" : "unknown"],
    advice: found === null ? "Please also call 112 and say where you are." : undefined,
  };
}
