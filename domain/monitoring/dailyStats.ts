/** One day's readings. What was not measured is absent, never 0. */
export interface DailyHealthStats {
  steps?: number;
  /** Metres. */
  distance?: number;
  floorsClimbed?: number;
  /** Kilocalories, as the next two. */
  activeEnergyBurned?: number;
  basalEnergyBurned?: number;
  calories?: number;
  /** Minutes. */
  exerciseTime?: number;
  standHours?: number;
  vo2Max?: number;
  /** Beats per minute, as the next two. */
  heartRate?: number;
  restingHeartRate?: number;
  walkingHeartRateAverage?: number;
  /** Milliseconds. */
  heartRateVariability?: number;
  /** mmHg */
  bloodPressure?: { systolic: number; diastolic: number };
  /** Percent. */
  bloodOxygen?: number;
  /** Breaths per minute. */
  respiratoryRate?: number;
  /** Kilograms. */
  weight?: number;
  /** Centimetres. */
  height?: number;
  bodyMassIndex?: number;
  /** Percent. */
  bodyFatPercentage?: number;
  /** °C */
  bodyTemperature?: number;
  /** mg/dL */
  bloodGlucose?: number;
  sleepAnalysis?: SleepAnalysis;
  mindfulnessMinutes?: number;
  /** 0 to 100. */
  stressLevel?: number;
  moodScore?: number;
  nutrition?: Record<
    "waterIntake" | "caffeineIntake" | "protein" | "carbohydrates" | "fats" | "fiber" | "sugar" | "sodium",
    number
  >;
  uvExposure?: number;
  audioExposure?: number;
  /** The moment whose day it is, and when the readings were put together: dates with their times. */
  date: string;
  lastUpdated: string;
}

/** A night, in seconds. */
export interface SleepAnalysis {
  totalSeconds: number;
  inBedSeconds?: number;
  awakeSeconds?: number;
  deepSleep?: number;
  lightSleep?: number;
  remSleep?: number;
  /** 0 to 100. */
  sleepQualityScore?: number;
  timeToFallAsleep?: number;
  wakeCount?: number;
}
