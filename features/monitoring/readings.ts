/*
 * Turns what a watch reports into the readings, alerts and tiles of the health monitor. The
 * dashboard is first judged live or not, then converted into the shape of a day, and the tiles are
 * built from that shape, whether it came from a watch or from an example. All of it is pure
 * functions without state. Missing readings stay missing, so that the tiles show dashes or are
 * left out.
 */
import type { HealthAnomaly } from "@/domain/monitoring/anomalies";
import type { DailyHealthStats } from "@/domain/monitoring/dailyStats";
import { isGrave } from "@/domain/monitoring/summary";
import { analyzeHealthData } from "@/domain/monitoring/watchAlerts";
import type { WearableDashboard } from "@/domain/monitoring/wearable";
import { decimals } from "@/domain/number";

/** What the monitor shows of a day. */
export type Readings = Partial<DailyHealthStats>;

/** Whether a watch has told anything at all. */
export const isLive = ({ heart_rate, steps, connected_devices }: WearableDashboard) =>
  !!heart_rate.current || !!steps.today || connected_devices.length > 0;

/**
 * Both 0 and undefined give undefined, so an unmeasured stage is not taken for one of no length.
 */
const seconds = (minutes: number | undefined) => (minutes ? minutes * 60 : undefined);

/** A watch's readings in the words of a day. A 0 is a reading that is still awaited. */
export function convertToHealthMonitorFormat(dashboard: WearableDashboard): Readings {
  const { heart_rate, blood_oxygen, steps, calories, sleep } = dashboard;
  // Without a length of the night there is no sleep at all, even if stages were reported.
  const totalSeconds = seconds(sleep.duration_minutes);
  const readings: Readings = {
    heartRate: heart_rate.current,
    restingHeartRate: heart_rate.resting,
    bloodOxygen: blood_oxygen.current,
    steps: steps.today,
    distance: (steps.today ?? 0) * 0.72,
    calories: calories.today,
    sleepAnalysis: totalSeconds
      ? {
          totalSeconds,
          deepSleep: seconds(sleep.deep_sleep_minutes),
          lightSleep: seconds(sleep.light_sleep_minutes),
          remSleep: seconds(sleep.rem_sleep_minutes),
          sleepQualityScore: sleep.quality_score,
        }
      : undefined,
  };
  // Drops the empty entries instead of leaving them undefined, because the result is also spread
  // over an example day, where an undefined key would wipe out the value beneath. The filter looks
  // at the top level only; stages inside the sleep may still be undefined.
  return Object.fromEntries(Object.entries(readings).filter(([, value]) => value));
}

/**
 * Works on the raw dashboard rather than the converted day, since the rules take sleep in hours:
 * 420 minutes become 7, and 0 counts as not measured.
 */
export const alertsOf = ({ heart_rate, blood_oxygen, sleep }: WearableDashboard) =>
  analyzeHealthData({
    heartRate: heart_rate.current,
    bloodOxygen: blood_oxygen.current,
    sleepHours: sleep.duration_minutes ? sleep.duration_minutes / 60 : undefined,
  });

/**
 * Keeps the order of the findings and leaves out the grave ones.
 */
export const othersIn = (anomalies: readonly HealthAnomaly[]) =>
  anomalies.filter((anomaly) => !isGrave(anomaly));

export interface Vital {
  icon: string;
  title: string;
  /**
   * Two dashes stand in for a reading that is absent.
   */
  value: string | number;
  unit: string;
  subtitle?: string;
  /** Grey without a reading. */
  tone?: "good" | "care" | "emergency";
}

/** The four that stand first. Their colours warn earlier or later than the alerts do. */
export function vitalsOf({
  heartRate,
  restingHeartRate,
  bloodPressure,
  bloodOxygen,
  bodyTemperature,
}: Readings): Vital[] {
  // The zeros only give the comparisons below numbers to work with; whether there is a reading is
  // decided by bloodPressure itself. The gravest case is tested first: 141/80 and 120/91 are an
  // emergency, 135/80 needs care, and 130/80 is good. The lower value has no middle step, so
  // 120/90 is still good.
  const { systolic = 0, diastolic = 0 } = bloodPressure ?? {};
  return [
    {
      icon: "❤️",
      title: "Heart Rate",
      value: heartRate || "--",
      unit: "BPM",
      subtitle: restingHeartRate ? `Resting: ${restingHeartRate} BPM` : undefined,
      tone: heartRate ? (heartRate > 100 || heartRate < 50 ? "care" : "good") : undefined,
    },
    {
      icon: "🩸",
      title: "Blood Pressure",
      value: bloodPressure ? `${systolic}/${diastolic}` : "--",
      unit: "mmHg",
      tone:
        bloodPressure && (systolic > 140 || diastolic > 90 ? "emergency" : systolic > 130 ? "care" : "good"),
    },
    {
      icon: "🫁",
      title: "Blood Oxygen",
      value: bloodOxygen || "--",
      unit: "%",
      tone: bloodOxygen ? (bloodOxygen < 95 ? "care" : "good") : undefined,
    },
    {
      icon: "🌡️",
      title: "Temperature",
      value: bodyTemperature ? decimals(bodyTemperature, 1) : "--",
      unit: "°C",
      tone: bodyTemperature ? (bodyTemperature > 37.5 ? "care" : "good") : undefined,
    },
  ];
}

/** Whatever else was measured. */
export const moreMetricsOf = (readings: Readings) => {
  const { heartRateVariability, vo2Max, respiratoryRate, stressLevel, bloodGlucose, weight } = readings;
  // The weight is formatted only if there is one; an undefined weight passes through "&&" and is
  // dropped below with the others.
  const metrics = [
    { value: heartRateVariability, label: "💗 HRV (ms)" },
    { value: vo2Max, label: "🏋️ VO2 Max" },
    { value: respiratoryRate, label: "🌬️ Resp Rate" },
    { value: stressLevel, label: "😰 Stress" },
    { value: bloodGlucose, label: "🩸 Glucose" },
    { value: weight && decimals(weight, 1), label: "⚖️ Weight (kg)" },
  ];
  // Only undefined is dropped, so a stress level of 0 would still be shown. flatMap adds a plain
  // object as one item and an empty array as none.
  return metrics.flatMap(({ value, label }) => (value === undefined ? [] : { value, label }));
};
