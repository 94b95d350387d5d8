/*
 * Makes example points for one metric over the last days, today included. The days are built
 * oldest first, each is passed to the generator of the metric, and the results are joined into one
 * flat list. A metric without a generator gives an empty list.
 */
import { dayOf } from "@/domain/date";
import type { WearableHistoryPoint } from "@/domain/monitoring/wearable";
import { daysBefore, whole } from "./chance";

const ACTIVITIES = ["Running", "Walking", "Cycling", "Swimming"];

/** What a watch could have told of one day, by metric; an ECG it could not. */
const POINTS: Record<string, (day: Date) => WearableHistoryPoint[]> = {
  heart_rate: (day) =>
    [6, 10, 14, 18].map((hour) => {
      // A copy for each hour, because setHours changes the date in place. Minutes stay as they
      // were: a day at 9:30 gives 6:30, 10:30, 14:30 and 18:30.
      const moment = new Date(day);
      moment.setHours(hour);
      return { timestamp: moment.toISOString(), bpm: whole(65, 94), resting_heart_rate: whole(55, 64) };
    }),
  blood_oxygen: (day) => [{ timestamp: day.toISOString(), spo2_percent: whole(96, 99) }],
  // The distance is text, as toFixed returns a string.
  steps: (day) => [
    { date: dayOf(day), steps: whole(2000, 9999), distance_km: (1 + 5 * Math.random()).toFixed(2) },
  ],
  sleep: (day) => [
    {
      date: dayOf(day),
      duration_minutes: whole(360, 479),
      quality_score: whole(70, 99),
      deep_sleep_minutes: whole(30, 89),
    },
  ],
  // About 7 days in 10 have a workout; the others give an empty list, which disappears when the
  // days are joined.
  workouts: (day) =>
    Math.random() > 0.3
      ? [
          {
            timestamp: day.toISOString(),
            activity_type: ACTIVITIES[whole(0, 3)],
            duration_minutes: whole(20, 79),
            calories_burned: whole(100, 499),
          },
        ]
      : [],
};

/** An example of somebody's last days, the oldest first. */
export const generateMockHistory = (metric: string, days = 7, now = new Date()): WearableHistoryPoint[] =>
  Array.from({ length: days }, (_, i) => daysBefore(now, days - 1 - i)).flatMap(
    (day) => POINTS[metric]?.(day) ?? [],
  );
