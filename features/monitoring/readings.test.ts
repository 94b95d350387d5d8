/*
 * Checks how readings become colours, how a watch's answer becomes a day, and how findings decide
 * the status. The example generators supply complete objects, and each test overrides the fields
 * it is about, so that random values do not decide the outcome.
 */
import { detectAnomalies } from "@/domain/monitoring/anomalies";
import { type Finding, healthStatusOf } from "@/domain/monitoring/summary";
import { generateMockDashboard, generateMockHealthData, getHistoricalData } from "./exampleDay";
import { convertToHealthMonitorFormat, isLive, vitalsOf } from "./readings";

/**
 * The devices are emptied because a connected one alone would make the watch count as live.
 */
const watch = { ...generateMockDashboard(), connected_devices: [] };

// Each row gives at most one vital, so the first tone found is its own. The rows sit on the
// limits: a pulse of 100 is good and 101 is not.
test.each([
  [{ heartRate: 100 }, "good"],
  [{ heartRate: 101 }, "care"],
  [{ heartRate: 50 }, "good"],
  [{ bloodPressure: { systolic: 130, diastolic: 80 } }, "good"],
  [{ bloodPressure: { systolic: 140, diastolic: 90 } }, "care"],
  [{ bloodPressure: { systolic: 120, diastolic: 91 } }, "emergency"],
  [{ bloodOxygen: 94 }, "care"],
  [{ bodyTemperature: 37.5 }, "good"],
  [{}, undefined],
])("%j is %s", (readings, tone) => {
  expect(vitalsOf(readings).find((vital) => vital.tone)?.tone).toBe(tone);
});

test("a watch without a reading says nothing, and nothing is made up beside what it says", () => {
  const silent = { ...watch, heart_rate: { current: 0 }, steps: { today: 0 } };
  expect(isLive(silent)).toBe(false);
  const sleep = { duration_minutes: 420, deep_sleep_minutes: 60 };
  const live = { ...silent, steps: { today: 1000 }, calories: {}, blood_oxygen: {}, sleep };
  expect(isLive(live)).toBe(true);
  // 1000 steps at 0.72 give 720, and 420 and 60 minutes become 25,200 and 3600 seconds. The silent
  // pulse is left out rather than kept as 0.
  expect(convertToHealthMonitorFormat(live)).toEqual({
    steps: 1000,
    distance: 720,
    sleepAnalysis: { totalSeconds: 25_200, deepSleep: 3600 },
  });
});

test("the gravest finding that was not read decides how the day went; a day without readings was no good one", () => {
  const found = (heartRate: number) => detectAnomalies({ ...generateMockHealthData(), heartRate })[0]!;
  // The pulse stays at 70, so that only the findings move the status.
  const status = (...findings: Finding[]) => healthStatusOf({ heartRate: 70 }, findings, []).overallStatus;
  expect(healthStatusOf({}, [], []).statusMessage).toBe("No health data available");
  expect(status()).toBe("excellent");
  expect(status(found(105))).toBe("good");
  expect(status(found(115))).toBe("needs_attention");
  // The graver finding comes second, which shows that the order does not decide.
  expect(status(found(115), found(125))).toBe("critical");
  expect(status({ severity: "warning" })).toBe("good");
  // The same pulse of 125 was critical above; being acknowledged takes that weight away.
  expect(status({ ...found(125), acknowledged: true })).toBe("good");
});

test("an example has today at its end, and more sleep on a Sunday than on a Monday", () => {
  // 4 January 2027 is a Monday, so one day back gives the Sunday before it.
  const monday = new Date(2027, 0, 4, 9);
  const days = getHistoricalData(1, monday);
  expect(days.map(({ date }) => new Date(date).getDay())).toEqual([0, 1]);
  const [weekend, weekday] = days.map(({ sleepAnalysis }) => sleepAnalysis!.totalSeconds / 3600);
  // The limits are the ends of the two ranges: 8 - 1 hours on a weekend, 6.5 + 1 on a weekday.
  expect(weekend).toBeGreaterThanOrEqual(7);
  expect(weekday).toBeLessThan(7.5);
});
