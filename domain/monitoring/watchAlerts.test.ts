/*
 * Checks which alerts a reading raises, and in what order, at and around the default limits and
 * with limits of the caller's own.
 */
import { analyzeHealthData, type SmartwatchReading } from "./watchAlerts";

const types = (reading: SmartwatchReading, own = {}) =>
  analyzeHealthData(reading, own).map(({ type }) => type);

// Pulse, oxygen and temperature limits count as reached at the very value, while six hours of
// sleep are still enough. A 0 means no reading, except for sleep.
test.each<[SmartwatchReading, string[]]>([
  [{}, []],
  [{ heartRate: 0, bloodOxygen: 0, temperature: 0 }, []],
  [{ heartRate: 99 }, []],
  [{ heartRate: 100 }, ["heart_rate_high"]],
  [{ heartRate: 120 }, ["heart_rate_critical_high"]],
  [{ heartRate: 50 }, ["heart_rate_low"]],
  [{ heartRate: 40 }, ["heart_rate_critical_low"]],
  [{ bloodOxygen: 96 }, []],
  [{ bloodOxygen: 95 }, ["blood_oxygen_low"]],
  [{ temperature: 39.5 }, ["temperature_critical_high"]],
  [{ temperature: 35 }, ["temperature_low"]],
  [{ sleepHours: 6 }, []],
  [{ sleepHours: 0 }, ["sleep_insufficient"]],
  [
    { heartRate: 105, bloodOxygen: 89, sleepHours: 5 },
    ["blood_oxygen_critical", "heart_rate_high", "sleep_insufficient"],
  ],
])("%j, the gravest first", (reading, found) => expect(types(reading)).toEqual(found));

test("limits of one's own replace a group as a whole", () => {
  // 130 would be critical by default, but this group has no critical_high, so only its own limit
  // of 110 applies. It has no lower limits either, hence no alert at 30.
  const own = { heart_rate: { high: 110 } };
  expect(types({ heartRate: 130 }, own)).toEqual(["heart_rate_high"]);
  expect(types({ heartRate: 30 }, own)).toEqual([]);
});
