import type { DailyHealthStats } from "./dailyStats";

/** One day's readings as they are sent. What was not measured is absent, never 0. */
export interface DeviceDataSyncRecord
  extends Omit<
    DailyHealthStats,
    | "bloodPressure"
    | "sleepAnalysis"
    | "nutrition"
    | "moodScore"
    | "uvExposure"
    | "audioExposure"
    | "date"
    | "lastUpdated"
  > {
  userId: string;
  /** mmHg, as the next one. */
  bloodPressureSystolic?: number;
  bloodPressureDiastolic?: number;
  sleepTotalSeconds?: number;
  sleepDeepSeconds?: number;
  sleepLightSeconds?: number;
  sleepRemSeconds?: number;
  /** 0 to 100. */
  sleepQualityScore?: number;
  /** "mock" where the readings are simulated: nothing is concluded from those. */
  dataSource: string;
  /** Date and time. */
  timestamp: string;
}

export function recordOf(userId: string, dataSource: string, stats: DailyHealthStats): DeviceDataSyncRecord {
  const { bloodPressure, sleepAnalysis, date: _, lastUpdated, ...readings } = stats;
  const { nutrition, moodScore, uvExposure, audioExposure, ...sent } = readings;
  return {
    userId,
    ...sent,
    bloodPressureSystolic: bloodPressure?.systolic,
    bloodPressureDiastolic: bloodPressure?.diastolic,
    sleepTotalSeconds: sleepAnalysis?.totalSeconds,
    sleepDeepSeconds: sleepAnalysis?.deepSleep,
    sleepLightSeconds: sleepAnalysis?.lightSleep,
    sleepRemSeconds: sleepAnalysis?.remSleep,
    sleepQualityScore: sleepAnalysis?.sleepQualityScore,
    dataSource,
    timestamp: lastUpdated,
  };
}

/** The same the other way, for the rules that judge a day. */
export function statsOf(record: Omit<DeviceDataSyncRecord, "userId">): DailyHealthStats {
  const { bloodPressureSystolic: systolic, bloodPressureDiastolic: diastolic, ...readings } = record;
  const { sleepTotalSeconds, sleepQualityScore, timestamp, dataSource: _, ...rest } = readings;
  return {
    ...rest,
    bloodPressure: systolic && diastolic ? { systolic, diastolic } : undefined,
    sleepAnalysis: sleepTotalSeconds ? { totalSeconds: sleepTotalSeconds, sleepQualityScore } : undefined,
    date: timestamp,
    lastUpdated: timestamp,
  };
}
