import { useEffect, useRef, useState } from "react";
import { placeDoubt } from "@/domain/emergency";
import { doubtOf, type Fix } from "@/domain/geo";
import { pause } from "@/platform/pause";
import { getFastLocation, lastKnownFix, lookCloser, useLastFix } from "@/services/fastLocation";

const WAIT_AT_MOST = 8000;

export type CallerPosition = ReturnType<typeof useCallerPosition>;

/** Where the caller is, looked for while they go on: nobody waits before the moment of sending. */
export function useCallerPosition(finding = "Getting location...") {
  const search = useRef<Promise<unknown>>(undefined);
  const latest = useRef<Fix | null>(undefined);
  const [found, setFound] = useState<Fix | null>();
  const know = (fix: Fix | null | undefined) => {
    latest.current = fix;
    setFound(fix);
  };

  // What is found late, or a better position than the first.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it only sets what is known
  useEffect(() => useLastFix.subscribe(({ fix }) => search.current && know(fix)), []);

  const find = () => {
    const started = getFastLocation();
    search.current = started;
    know(undefined);
    return started.then((fix) => {
      if (search.current === started) know(fix);
      if (doubtOf(fix)) lookCloser();
      return fix;
    });
  };

  /** Waits for it, at most this many milliseconds. */
  const within = (wait: number) => Promise.race([search.current, pause(wait)]);

  return {
    find,
    within,
    /** For the request itself: the best that is known by then, if any. */
    settle: async () => {
      await within(WAIT_AT_MOST);
      return latest.current === undefined ? lastKnownFix() : latest.current;
    },
    /** `null` when it cannot be had, nothing while it is looked for. */
    found,
    text: found === undefined ? finding : (placeDoubt(found) ?? "Using current location"),
    /** Helpers may not find the caller there. */
    unsure: found !== undefined && !!doubtOf(found),
  };
}
