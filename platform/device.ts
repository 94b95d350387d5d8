/*
 * Reads charge and charging state side by side; a failed read of one becomes `null` and leaves the
 * other intact.
 */
import * as Battery from "expo-battery";

export interface BatteryFacts {
  /** Whole percent. */
  level: number | null;
  state: "charging" | "full" | "unplugged" | null;
}

const stateName = (state: Battery.BatteryState | null): BatteryFacts["state"] => {
  // `BatteryState.UNKNOWN` is 0, so it ends here together with a failed read.
  if (!state) return null;
  if (state === Battery.BatteryState.CHARGING) return "charging";
  return state === Battery.BatteryState.FULL ? "full" : "unplugged";
};

/** Never fails: what the device does not tell is `null`. */
export async function readBattery(): Promise<BatteryFacts> {
  const [level, state] = await Promise.all([
    Battery.getBatteryLevelAsync().catch(() => -1),
    Battery.getBatteryStateAsync().catch(() => null),
  ]);
  // A negative level means unknown; 0.456 becomes 46.
  return { level: level < 0 ? null : Math.round(level * 100), state: stateName(state) };
}
