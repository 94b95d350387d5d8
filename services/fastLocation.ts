import { create } from "zustand";
import { doubtOf, type Fix } from "@/domain/geo";
import { elapsed } from "@/platform/elapsed";
import { findPosition, type PositionFix } from "@/platform/position";
import { isOnline } from "./network/networkState";

const REUSE_FOR = 60_000;
const KNOWN_WITHIN = 300_000;
const WAIT = 8_000;

/** The last position of this run, and when it was found. Some come long after anybody has asked. */
export const useLastFix = create<{ fix?: Fix; foundAt: number }>(() => ({ foundAt: 0 }));

const ageOfLast = () => elapsed() - useLastFix.getState().foundAt;

const hold = ({ latitude, longitude, accuracy }: PositionFix) => {
  const fix: Fix = { latitude, longitude, accuracy };
  const { fix: last } = useLastFix.getState();
  // The networks around know less than the satellites did a moment ago.
  if (last && !doubtOf(last) && doubtOf(fix) && ageOfLast() < REUSE_FOR) return last;
  useLastFix.setState({ fix, foundAt: elapsed() });
  return fix;
};

/** Where the device was when it last knew; `null` when it did not in this run. */
export const lastKnownFix = (): Fix | null => {
  const { fix } = useLastFix.getState();
  return fix ? { ...fix, seenAt: new Date(Date.now() - ageOfLast()).toISOString() } : null;
};

let finding: Promise<Fix | null> | undefined;

/**
 * The quickest position to send help to: never fails, never alerts, `null` when none can be had. `doubtOf` tells how
 * good it is. Several who ask at once share one search, and the person is asked for permission once.
 */
export const getFastLocation = () => {
  finding ??= find().finally(() => {
    finding = undefined;
  });
  return finding;
};

async function find(): Promise<Fix | null> {
  const { fix: last } = useLastFix.getState();
  if (last && ageOfLast() < REUSE_FOR) {
    console.log(`Using cached location (age: ${Math.floor(ageOfLast() / 1000)}s)`);
    return last;
  }
  try {
    // The quick way asks the internet which networks are near. Satellites need none.
    const accuracy = isOnline() ? "balanced" : "high";
    const fix = await findPosition({ accuracy, knownWithin: KNOWN_WITHIN, timeout: WAIT, onLate: hold });
    if (fix) return hold(fix);
    console.log("Location permission denied");
    return null;
  } catch (error) {
    console.log("Fast location error:", error);
    return lastKnownFix();
  }
}

/** Looks on by satellite, for as long as that takes. `useLastFix` has what is found. */
export const lookCloser = () =>
  findPosition({ accuracy: "high", ask: false }).then(
    (fix) => void (fix && hold(fix)),
    (error) => console.log("No better location:", error),
  );
