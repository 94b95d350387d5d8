/*
 * Holds in one table how each metric is named, measured and put into words, with the summary
 * figures computed from it. Callers look a metric up by its id and use its functions without
 * knowing which fields of a point it reads. The ids are derived from the table, so a new entry
 * extends the type and the tabs of the history screen together.
 */
import type { WearableHistoryPoint } from "@/domain/monitoring/wearable";
import { decimals } from "@/domain/number";

interface Metric {
  name: string;
  icon: string;
  /** Of the chosen tab, the bars and the figures. */
  color: string;
  /** What chart and average take. */
  measure: (point: WearableHistoryPoint) => number;
  /** The mean as it is read. */
  average: (mean: number) => string;
  /**
   * The words for a single reading in the list; isLow asks for the warning tone.
   */
  lines: (point: WearableHistoryPoint) => { title: string; subtitle?: string; isLow?: boolean };
}

/**
 * Sleep and workouts both keep their length in this field; a missing one counts as 0.
 */
const minutesOf = ({ duration_minutes = 0 }: WearableHistoryPoint) => duration_minutes;

/**
 * "satisfies" checks each entry but keeps the exact keys, from which MetricId is made. Annotating
 * the table as a Record would widen the ids to any string.
 */
export const HISTORY_METRICS = {
  heart_rate: {
    name: "Heart Rate",
    icon: "❤️",
    color: "#E53935",
    measure: ({ bpm = 0 }) => bpm,
    average: (mean) => `${decimals(mean)} BPM`,
    lines: ({ bpm, resting_heart_rate }) => ({
      title: `${bpm} BPM`,
      subtitle: `Resting: ${resting_heart_rate || "--"} BPM`,
    }),
  },
  blood_oxygen: {
    name: "Blood Oxygen",
    icon: "🩸",
    color: "#1E88E5",
    measure: ({ spo2_percent = 0 }) => spo2_percent,
    average: (mean) => `${decimals(mean)}%`,
    lines: ({ spo2_percent = 0 }) => {
      // 95 is still normal, 94 is low.
      const isLow = spo2_percent < 95;
      return { title: `${spo2_percent}%`, subtitle: isLow ? "Low" : "Normal", isLow };
    },
  },
  steps: {
    name: "Steps",
    icon: "👣",
    color: "#4CAF50",
    measure: ({ steps = 0 }) => steps,
    average: (mean) => Math.round(mean).toLocaleString(),
    lines: ({ steps = 0, distance_km }) => ({
      title: `${steps.toLocaleString()} steps`,
      subtitle: distance_km === undefined ? undefined : `${distance_km} km`,
    }),
  },
  sleep: {
    name: "Sleep",
    icon: "😴",
    color: "#5C6BC0",
    // In hours, so that the chart and the average agree: 450 minutes are 7.5. The lines and the
    // range go back to minutes.
    measure: (point) => minutesOf(point) / 60,
    average: (mean) => `${decimals(mean, 1)}h`,
    lines: (point) => ({
      title: `${Math.floor(minutesOf(point) / 60)}h ${minutesOf(point) % 60}m`,
      subtitle: point.quality_score === undefined ? undefined : `Quality: ${point.quality_score}%`,
    }),
  },
  workouts: {
    name: "Workouts",
    icon: "🏋️",
    color: "#FF9800",
    measure: minutesOf,
    average: (mean) => `${decimals(mean)} min`,
    lines: (point) => ({
      title: point.activity_type ?? "Workout",
      subtitle: `${minutesOf(point)} min • ${point.calories_burned ?? "--"} cal`,
    }),
  },
  ecg: {
    name: "ECG",
    icon: "📈",
    color: "#9C27B0",
    // There is no single number to an ECG, so the chart value is a constant and the texts are
    // dashes.
    measure: () => 0,
    average: () => "--",
    lines: () => ({ title: "--" }),
  },
} satisfies Record<string, Metric>;

export type MetricId = keyof typeof HISTORY_METRICS;

/**
 * Widened to Metric, so that callers can use any entry alike, optional fields included.
 */
export const metricOf = (id: MetricId): Metric => HISTORY_METRICS[id];

export const calculateAverage = (points: readonly WearableHistoryPoint[], metric: MetricId) => {
  const { measure, average } = metricOf(metric);
  // Checked first because an empty list would give 0 / 0, which is NaN. Pulses of 60 and 80 give a
  // mean of 70, which the metric then words with its unit.
  return points.length
    ? average(points.reduce((sum, point) => sum + measure(point), 0) / points.length)
    : "--";
};

/** The least and the greatest, as the readings came: sleep in minutes. */
export const calculateRange = (points: readonly WearableHistoryPoint[], metric: MetricId) => {
  // Sleep is the one exception to `measure`: nights of 360 and 479 minutes read "360 - 479", not
  // fractions of hours.
  const values = points.map(metric === "sleep" ? minutesOf : metricOf(metric).measure);
  return values.length ? `${Math.min(...values)} - ${Math.max(...values)}` : "--";
};
