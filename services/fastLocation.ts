import type { GeoPoint } from "@/domain/geo";
import { findPosition } from "@/platform/position";
import { isOnline } from "./network/networkState";

const REUSE_FOR = 60_000;
const KNOWN_WITHIN = 300_000;
const GIVE_UP_AFTER = 8_000;

let last: (GeoPoint & { foundAt: number }) | undefined;

let finding: Promise<GeoPoint | null> | undefined;

/**
 * The quickest position good enough to send help to: never fails, never alerts, `null` when none can be had.
 * Several who ask at once share one search, and the person is asked for permission once.
 */
export const getFastLocation = () => {
  finding ??= find().finally(() => {
    finding = undefined;
  });
  return finding;
};

async function find(): Promise<GeoPoint | null> {
  const age = last ? Date.now() - last.foundAt : REUSE_FOR;
  if (last && age < REUSE_FOR) {
    console.log(`Using cached location (age: ${Math.floor(age / 1000)}s)`);
    return pointOnly(last);
  }
  try {
    // The quick way asks the internet which networks are near. Satellites need none.
    const accuracy = isOnline() ? "balanced" : "high";
    const fix = await findPosition({ accuracy, knownWithin: KNOWN_WITHIN, timeout: GIVE_UP_AFTER });
    if (!fix) {
      console.log("Location permission denied");
      return null;
    }
    last = { ...pointOnly(fix), foundAt: Date.now() };
  } catch (error) {
    console.log("Fast location error:", error);
  }
  return last ? pointOnly(last) : null;
}

const pointOnly = ({ latitude, longitude }: GeoPoint): GeoPoint => ({ latitude, longitude });
