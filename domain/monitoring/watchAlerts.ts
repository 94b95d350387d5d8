/*
 * Judges single readings of a watch against limits and words an alert for those that reach one.
 * The limits in use are the defaults with the caller's groups laid over them. Each metric is then
 * looked up in a table of levels, where the first match supplies the alert's text, and the alerts
 * are sorted by severity at the end. Limits and levels are tied by name only, as plain strings, so
 * a limit renamed in one place silences its level without a type error.
 */
import { decimals } from "../number";

/** What a watch's readings are held against. The rules for a whole day have limits of their own. */
export const DEFAULT_THRESHOLDS = {
  heart_rate: { high: 100, low: 50, critical_high: 120, critical_low: 40 },
  blood_oxygen: { low: 95, critical_low: 90 },
  blood_pressure: {
    systolic_high: 140,
    systolic_critical: 180,
    diastolic_high: 90,
    diastolic_critical: 120,
    systolic_low: 90,
    diastolic_low: 60,
  },
  temperature: { high: 38, critical_high: 39.5, low: 35 },
  sleep: { min_hours: 6, max_hours: 10 },
  steps: { daily_min: 5000 },
};

/** What is absent was not measured. */
export interface SmartwatchReading {
  /** Beats per minute. */
  heartRate?: number;
  /** Percent. */
  bloodOxygen?: number;
  /** °C */
  temperature?: number;
  /** Of last night. */
  sleepHours?: number;
}

export interface HealthAlert {
  /**
   * The level's prefix and the time in milliseconds, such as "hr_high_" and the number. Two
   * analyses with the same time give the same ids for the same levels.
   */
  id: string;
  /**
   * Names the metric together with the level, so it is finer than the metric below.
   */
  type: string;
  metric: "Heart Rate" | "Blood Oxygen" | "Body Temperature" | "Sleep Duration";
  value: number;
  /**
   * The limit that was reached, which is the caller's own where that group was replaced.
   */
  threshold: number;
  /**
   * Of these only "critical" counts as grave in the day's summary, which knows "high" as the other
   * grave word.
   */
  severity: "critical" | "warning" | "info";
  message: string;
  recommendation: string;
  /** Date and time. */
  triggered_at: string;
  /**
   * False on every new alert. The summary leaves acknowledged findings out of its active and
   * critical counts.
   */
  acknowledged: boolean;
}

/**
 * One row of the table below. Type, severity and recommendation pass into the alert unchanged; the
 * other fields only serve to choose the row and build the rest.
 */
interface Level extends Pick<HealthAlert, "type" | "severity" | "recommendation"> {
  /** Begins the alert's id. */
  id: string;
  /** The limit's name in the table above. */
  limit: string;
  /**
   * Must be false when the limit is NaN, which stands for a limit that the group lacks. Plain
   * comparisons are.
   */
  isReached: (value: number, limit: number) => boolean;
  message: (value: number) => string;
}

/**
 * Inclusive, as is the next one: a pulse of exactly 100 is already high, and one of exactly 50
 * already low.
 */
const above = (value: number, limit: number) => value >= limit;
const below = (value: number, limit: number) => value <= limit;

/** For each metric, the first level that is reached makes its only alert. */
const LEVELS: Record<HealthAlert["metric"], Level[]> = {
  "Heart Rate": [
    {
      limit: "critical_high",
      isReached: above,
      severity: "critical",
      type: "heart_rate_critical_high",
      id: "hr_critical_high",
      message: (value) => `🚨 Critical: Heart rate at ${value} BPM is dangerously high!`,
      recommendation:
        "Stop all activity immediately. Sit or lie down. If symptoms persist, seek emergency care.",
    },
    {
      limit: "high",
      isReached: above,
      severity: "warning",
      type: "heart_rate_high",
      id: "hr_high",
      message: (value) => `⚠️ High heart rate: ${value} BPM`,
      recommendation:
        "Rest and relax. Avoid caffeine and strenuous activity. Monitor for the next 15 minutes.",
    },
    {
      limit: "critical_low",
      isReached: below,
      severity: "critical",
      type: "heart_rate_critical_low",
      id: "hr_critical_low",
      message: (value) => `🚨 Critical: Heart rate at ${value} BPM is dangerously low!`,
      recommendation: "Seek medical attention immediately. Do not drive yourself.",
    },
    {
      limit: "low",
      isReached: below,
      severity: "warning",
      type: "heart_rate_low",
      id: "hr_low",
      message: (value) => `⚠️ Low heart rate: ${value} BPM`,
      recommendation:
        "This could be normal if you are athletic. If you feel dizzy or faint, consult a doctor.",
    },
  ],
  "Blood Oxygen": [
    {
      limit: "critical_low",
      isReached: below,
      severity: "critical",
      type: "blood_oxygen_critical",
      id: "spo2_critical",
      message: (value) => `🚨 Critical: Blood oxygen at ${value}% - Severe hypoxemia!`,
      recommendation: "Seek emergency medical care immediately. Call 112 or go to nearest hospital.",
    },
    {
      limit: "low",
      isReached: below,
      severity: "warning",
      type: "blood_oxygen_low",
      id: "spo2_low",
      message: (value) => `⚠️ Low blood oxygen: ${value}%`,
      recommendation:
        "Take deep breaths. Move to fresh air. If you have respiratory issues, use your inhaler.",
    },
  ],
  "Body Temperature": [
    {
      limit: "critical_high",
      isReached: above,
      severity: "critical",
      type: "temperature_critical_high",
      id: "temp_critical_high",
      message: (value) => `🚨 Critical: Body temperature at ${value}°C - High fever!`,
      recommendation:
        "Seek medical attention. Apply cool compresses. Take fever-reducing medication if appropriate.",
    },
    {
      limit: "high",
      isReached: above,
      severity: "warning",
      type: "temperature_high",
      id: "temp_high",
      message: (value) => `⚠️ Elevated temperature: ${value}°C`,
      recommendation: "Rest and stay hydrated. Monitor temperature every few hours.",
    },
    {
      limit: "low",
      isReached: below,
      severity: "warning",
      type: "temperature_low",
      id: "temp_low",
      message: (value) => `⚠️ Low body temperature: ${value}°C`,
      recommendation: "Warm up gradually. Drink warm fluids. Seek medical attention if you feel unwell.",
    },
  ],
  "Sleep Duration": [
    {
      limit: "min_hours",
      // Strict, unlike the others: exactly six hours raise nothing.
      isReached: (value, limit) => value < limit,
      severity: "info",
      type: "sleep_insufficient",
      id: "sleep_low",
      message: (value) => `😴 Insufficient sleep: Only ${decimals(value, 1)} hours last night`,
      recommendation:
        "Try to get 7-9 hours of sleep. Avoid screens before bed. Consider a short nap if possible.",
    },
  ],
};

/**
 * Loose on purpose of the lookup by name: a caller's group may hold any selection of limits.
 */
type Limits = Record<string, number>;

/**
 * Returns a list of one alert or none, so that the caller can spread the results together without
 * filtering.
 */
function check(
  metric: HealthAlert["metric"],
  value: number | undefined,
  limits: Limits,
  now: Date,
): HealthAlert[] {
  // Only an absent value ends here. A 0 goes on and is judged, which the sleep check depends on.
  if (value === undefined) return [];
  // The order of the rows decides. A pulse of 125 reaches both 120 and 100, and is critical only
  // because that row comes first. A limit missing from the group becomes NaN, to which no value
  // compares as above or below, so its row is passed over.
  const level = LEVELS[metric].find(({ limit, isReached }) => isReached(value, limits[limit] ?? Number.NaN));
  if (!level) return [];
  // Takes out what must not be copied into the alert as it stands. The limit found here surely
  // exists in the group, as a missing one could not have been reached; the assertion on the
  // threshold below rests on that.
  const { id, limit, isReached: _, message, ...alert } = level;
  return [
    {
      ...alert,
      id: `${id}_${now.getTime()}`,
      metric,
      value,
      threshold: limits[limit]!,
      message: message(value),
      triggered_at: now.toISOString(),
      acknowledged: false,
    },
  ];
}

/**
 * Sort order, lowest first. Alerts of equal rank keep the order of the checks, since the sort is
 * stable. A new severity needs an entry here.
 */
const RANK = { critical: 0, warning: 1, info: 2 };

/** What a watch warns of, the gravest first. A group of limits given here replaces the usual one as a whole. */
export function analyzeHealthData(
  { heartRate, bloodOxygen, temperature, sleepHours }: SmartwatchReading,
  own: Partial<Record<keyof typeof DEFAULT_THRESHOLDS, Limits>> = {},
  now = new Date(),
): HealthAlert[] {
  // A shallow merge by group. With { heart_rate: { high: 110 } } the usual low and critical pulse
  // limits are gone, while the other groups stay as they are. The defaults themselves are not
  // changed.
  const limits: Record<keyof typeof DEFAULT_THRESHOLDS, Limits> = { ...DEFAULT_THRESHOLDS, ...own };
  // A watch that has no reading yet says 0; nobody lives with such a pulse. A night without sleep is one.
  return [
    ...check("Heart Rate", heartRate || undefined, limits.heart_rate, now),
    ...check("Blood Oxygen", bloodOxygen || undefined, limits.blood_oxygen, now),
    ...check("Body Temperature", temperature || undefined, limits.temperature, now),
    ...check("Sleep Duration", sleepHours, limits.sleep, now),
  ].sort((a, b) => RANK[a.severity] - RANK[b.severity]);
}
