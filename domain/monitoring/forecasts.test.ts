/*
 * Pins down generateRiskForecasts by feeding it short runs of days built on one quiet baseline, so
 * that a case brings out only the rule it is meant for.
 */
import type { DailyHealthStats } from "./dailyStats";
import { generateRiskForecasts } from "./forecasts";

/**
 * The pulse of 70 and the 8000 steps keep the two rules silent that need those readings on every
 * day. A case's own fields win, even one that is set to undefined.
 */
const forecasts = (days: Partial<DailyHealthStats>[]) =>
  generateRiskForecasts(
    days.map((day) => ({ heartRate: 70, steps: 8000, date: "", lastUpdated: "", ...day })),
  );
const three = (day: Partial<DailyHealthStats>) => forecasts([day, day, day]);
const pressure = (systolic: number, diastolic: number) => ({ bloodPressure: { systolic, diastolic } });
const night = (hours: number, sleepQualityScore = 80) => ({
  sleepAnalysis: { totalSeconds: hours * 3600, sleepQualityScore },
});

// A value right on a bound stays on the milder side: 5 hours give 50 + 15 = 65, still moderate.
// 100/90 gives 30 - 60 = -30, which is lifted to 0.
test.each<[Partial<DailyHealthStats>, string, number, string]>([
  [{ heartRate: 86 }, "Cardiovascular Stress", 43, "moderate"],
  [{ heartRate: 100 }, "Cardiovascular Stress", 80, "high"],
  [pressure(141, 80), "Hypertension Risk", 52, "high"],
  [pressure(120, 90), "Hypertension Risk", 10, "moderate"],
  [pressure(100, 90), "Hypertension Risk", 0, "moderate"],
  [night(5), "Sleep Deprivation Effects", 65, "moderate"],
  [night(3), "Sleep Deprivation Effects", 85, "high"],
  [night(8, 39), "Poor Sleep Quality", 61, "high"],
  [{ steps: 2500 }, "Sedentary Lifestyle Effects", 50, "moderate"],
  [{ bloodGlucose: 116 }, "Pre-Diabetes Risk", 62, "high"],
  [{ stressLevel: 76 }, "Chronic Stress Effects", 51, "high"],
  [{ bloodOxygen: 93.5 }, "Respiratory Zidezu Concern", 42.5, "high"],
])("three days of %j: %s, %d%%, %s", (day, riskType, probability, severity) => {
  // The whole list is compared, so a second rule that fires fails the case.
  expect(three(day)).toEqual([expect.objectContaining({ riskType, probability, severity, basedOnDays: 3 })]);
});

test("too few days, or days without a pulse, foretell nothing; a trend is that of the last three", () => {
  expect(forecasts([{ heartRate: 150 }, { heartRate: 150 }])).toEqual([]);
  expect(forecasts([{ heartRate: 150 }, { heartRate: 150 }, { heartRate: undefined }])).toEqual([]);
  const rising = [150, 131, 132, 133].map((systolic) => pressure(systolic, 80));
  // The last three rise from 131 to 133, though the first day's 150 lies above them all.
  expect(forecasts(rising)[0]?.factors).toContain("Blood pressure showing upward trend");
  // Reversed, the last three are 132, 131 and 150: only the two ends are compared.
  expect(forecasts(rising.reverse())[0]?.factors).toContain("Blood pressure showing upward trend");
});
