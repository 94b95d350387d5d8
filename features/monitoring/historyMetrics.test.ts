/*
 * Pins down the units and the empty cases of the metric table, and the shape of the example
 * history.
 */
import { generateMockHistory } from "./exampleHistory";
import { calculateAverage, calculateRange, metricOf } from "./historyMetrics";

test("sleep is shown in hours, and its range in minutes", () => {
  const nights = [{ duration_minutes: 360 }, { duration_minutes: 479 }];
  expect(nights.map((night) => metricOf("sleep").lines(night).title)).toEqual(["6h 0m", "7h 59m"]);
  // The mean is 419.5 minutes, or 6.99 hours, rounded to one decimal.
  expect(calculateAverage(nights, "sleep")).toBe("7.0h");
  expect(calculateRange(nights, "sleep")).toBe("360 - 479");
});

test("an example has four pulses a day, one count of steps, and no ECG", () => {
  // Months count from 0, so this is 1 March and the steps cross the end of February.
  const now = new Date(2027, 2, 1, 9, 30);
  expect(generateMockHistory("heart_rate", 7, now)).toHaveLength(28);
  const steps = generateMockHistory("steps", 3, now);
  expect(steps.map(({ date }) => date)).toEqual(["2027-02-27", "2027-02-28", "2027-03-01"]);
  expect(generateMockHistory("ecg", 30, now)).toEqual([]);
  expect(calculateRange([], "ecg")).toBe("--");
});
