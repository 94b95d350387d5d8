import { detectAnomalies } from "./anomalies";
import type { DailyHealthStats } from "./dailyStats";

const day: DailyHealthStats = {
  heartRate: 70,
  steps: 8000,
  date: "2027-01-01T06:00:00.000Z",
  lastUpdated: "2027-01-01T06:00:00.000Z",
};
const hours = (length: number, sleepQualityScore = 80) => ({
  sleepAnalysis: { totalSeconds: length * 3600, sleepQualityScore },
});
const pressure = (systolic: number, diastolic: number) => ({ bloodPressure: { systolic, diastolic } });

test.each<[Partial<DailyHealthStats>, string[]]>([
  [{}, []],
  [{ heartRate: undefined, steps: undefined }, []],
  [{ heartRate: 100 }, []],
  [{ heartRate: 110 }, ["heart_rate_high medium"]],
  [{ heartRate: 120 }, ["heart_rate_high high"]],
  [{ heartRate: 121 }, ["heart_rate_high critical"]],
  [{ heartRate: 40 }, []],
  [{ heartRate: 35 }, ["heart_rate_low high"]],
  [{ heartRate: 34 }, ["heart_rate_low critical"]],
  [{ heartRateVariability: 0 }, []],
  [{ heartRateVariability: 10 }, ["heart_rate_irregular medium"]],
  [{ heartRateVariability: 9 }, ["heart_rate_irregular high"]],
  [pressure(128, 88), []],
  [pressure(129, 79), ["blood_pressure_high medium"]],
  [pressure(120, 89), ["blood_pressure_high high"]],
  [pressure(139, 70), ["blood_pressure_high high"]],
  [pressure(180, 70), ["blood_pressure_high critical"]],
  [pressure(135, 55), ["blood_pressure_high medium", "blood_pressure_low medium"]],
  [{ bloodOxygen: 95 }, []],
  [{ bloodOxygen: 92 }, ["oxygen_low medium"]],
  [{ bloodOxygen: 88 }, ["oxygen_low high"]],
  [{ bloodOxygen: 0 }, ["oxygen_low critical"]],
  [{ bloodGlucose: 250 }, ["blood_glucose_high critical"]],
  [{ bloodGlucose: 180 }, ["blood_glucose_high high"]],
  [{ bloodGlucose: 71 }, []],
  [{ bloodGlucose: 70 }, ["blood_glucose_low medium"]],
  [{ bloodGlucose: 54 }, ["blood_glucose_low critical"]],
  [hours(7), []],
  [hours(4), ["sleep_deficit medium"]],
  [hours(3.99, 29), ["sleep_deficit high", "sleep_quality_poor high"]],
  [{ steps: 2500 }, []],
  [{ steps: 0 }, ["activity_low low"]],
  [{ bodyTemperature: 37.4 }, []],
  [{ bodyTemperature: 39.4 }, ["temperature_abnormal high"]],
  [{ bodyTemperature: 40 }, ["temperature_abnormal critical"]],
  [{ stressLevel: 70 }, []],
  [{ stressLevel: 86 }, ["stress_high high"]],
])("%j", (readings, found) => {
  const anomalies = detectAnomalies({ ...day, ...readings });
  expect(anomalies.map(({ type, severity }) => `${type} ${severity}`)).toEqual(found);
});
