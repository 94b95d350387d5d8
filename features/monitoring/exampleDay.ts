/*
 * Makes up random but plausible readings for a day and for a watch. A few base values are drawn
 * first and others are derived from them, so that distance follows the steps and the sleep stages
 * follow the length of the night. A history runs the generator of a single day from the oldest day
 * up to today, so asking for 7 days gives 8 entries. Nothing is stored or seeded; tests can rely
 * on the ranges but not on the values.
 */
import type { DailyHealthStats } from "@/domain/monitoring/dailyStats";
import type { WearableDashboard } from "@/domain/monitoring/wearable";
import { daysBefore, whole } from "./chance";

/**
 * A fraction from the least up to, but not reaching, the greatest; `whole` includes both ends.
 */
const between = (least: number, most: number) => least + (most - least) * Math.random();

/** A day as somebody could have had it: more steps and sleep on weekends. Each call makes another one. */
export function generateMockHealthData(date = new Date()): DailyHealthStats {
  // getDay counts from Sunday as 0 to Saturday as 6, in local time.
  const weekend = [0, 6].includes(date.getDay());
  // Gives 5000 to 9999 steps on a weekday and 6500 to 12,999 on a weekend, so the two ranges
  // overlap.
  const steps = Math.floor(between(5000, 10_000) * (weekend ? 1.3 : 1));
  const exerciseTime = weekend ? whole(30, 74) : whole(0, 29);
  const heartRate = whole(65, 79);
  // Hours turned into seconds: 5.5 to 7.5 hours on a weekday, 7 to 9 on a weekend. The stages
  // below are shares of this total, 20, 50 and 25 percent. Of 25,200 seconds they take 5040,
  // 12,600 and 6300, which leaves 1260 in no stage.
  const totalSeconds = Math.floor(((weekend ? 8 : 6.5) + between(-1, 1)) * 3600);
  // With 8000 steps and 20 minutes of exercise this is 320 + 160 = 480, and the calories below
  // come to 1980.
  const activeEnergyBurned = Math.floor(steps * 0.04) + 8 * exerciseTime;
  return {
    steps,
    distance: steps * 0.72,
    floorsClimbed: whole(3, 17),
    activeEnergyBurned,
    basalEnergyBurned: whole(1400, 1599),
    calories: activeEnergyBurned + 1500,
    exerciseTime,
    standHours: whole(8, 13),
    vo2Max: whole(35, 49),
    heartRate,
    restingHeartRate: whole(55, 66),
    walkingHeartRateAverage: heartRate + 15 + whole(0, 9),
    heartRateVariability: whole(30, 69),
    bloodPressure: { systolic: whole(110, 134), diastolic: whole(70, 84) },
    bloodOxygen: whole(95, 99),
    respiratoryRate: whole(12, 17),
    weight: between(70, 75),
    height: whole(170, 184),
    bodyMassIndex: between(22, 26),
    bodyFatPercentage: between(18, 30),
    bodyTemperature: between(36.4, 37.2),
    bloodGlucose: whole(85, 109),
    sleepAnalysis: {
      totalSeconds,
      inBedSeconds: totalSeconds + whole(0, 1799),
      awakeSeconds: whole(0, 1799),
      deepSleep: Math.floor(totalSeconds * 0.2),
      lightSleep: Math.floor(totalSeconds * 0.5),
      remSleep: Math.floor(totalSeconds * 0.25),
      sleepQualityScore: whole(60, 94),
      timeToFallAsleep: whole(300, 1499),
      wakeCount: whole(0, 3),
    },
    nutrition: {
      waterIntake: whole(1500, 2999),
      caffeineIntake: whole(0, 299),
      protein: whole(50, 129),
      carbohydrates: whole(150, 299),
      fats: whole(50, 99),
      fiber: whole(15, 34),
      sugar: whole(30, 79),
      sodium: whole(1500, 2999),
    },
    mindfulnessMinutes: whole(0, 19),
    stressLevel: whole(30, 79),
    moodScore: whole(5, 9),
    uvExposure: whole(0, 5),
    audioExposure: whole(60, 84),
    date: date.toISOString(),
    lastUpdated: new Date().toISOString(),
  };
}

/** The day so many days ago up to today. */
export const getHistoricalData = (days: number, now = new Date()) =>
  Array.from({ length: days + 1 }, (_, i) => generateMockHealthData(daysBefore(now, days - i)));

/** What a watch could tell; one in three has something to warn of. */
export function generateMockDashboard(): WearableDashboard {
  // True in about 30 of 100 calls, and then the pulse is always an unusual one. The low oxygen
  // needs a second draw of 0.3 on top, so it appears in about 9 of 100.
  const abnormal = Math.random() < 0.3;
  const now = new Date().toISOString();
  // Either side of the usual 65 to 94 with equal chance: 100 to 114 or 45 to 54.
  const unusual = () => (Math.random() < 0.5 ? whole(100, 114) : whole(45, 54));
  return {
    heart_rate: {
      current: abnormal ? unusual() : whole(65, 94),
      resting: whole(55, 69),
      last_updated: now,
    },
    blood_oxygen: {
      current: abnormal && Math.random() < 0.3 ? whole(92, 94) : whole(96, 99),
      last_updated: now,
    },
    steps: { today: whole(2000, 9999), goal: 10_000 },
    calories: { today: whole(500, 1999), goal: 2000 },
    sleep: {
      duration_minutes: whole(360, 479),
      quality_score: whole(70, 99),
      deep_sleep_minutes: whole(30, 89),
      rem_sleep_minutes: whole(45, 104),
      light_sleep_minutes: whole(120, 239),
    },
    connected_devices: [{ device_name: "Fitbit Sense 2", source: "fitbit", status: "connected" }],
    active_alerts: [],
    last_sync: now,
  };
}
