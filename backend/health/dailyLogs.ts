import type { DailyLog } from "@/domain/dailyLog";
import { dayCount, dayInIndia } from "../clock";
import type { Records } from "../store/records";

/** One log for each person and day. Several screens add to it, and each leaves standing what the others have logged. */
export function createDailyLogs(records: Records) {
  const logs = records.table<DailyLog>("daily_logs");
  return {
    add(userId: string, moment: number, measures: Omit<DailyLog, "date">) {
      const date = dayInIndia(moment);
      const key = `${userId} ${date}`;
      logs.replace(userId, { ...logs.byKey(key)?.data, ...measures, date }, { key, at: moment });
    },
    /** The newest days first: all, or the last so many, as nearly every screen asks and years add up. */
    of: (userId: string, limit?: number) => logs.of(userId, { limit }).map(({ data }) => data),
    /** On how many days the person has logged something. */
    count: (userId: string) => logs.count(userId),
    /** Days in a row up to now. Today is not missed before it is over. */
    streak(userId: string, now: number): number {
      let days = 0;
      let next = dayCount(now);
      for (const date of logs.moments(userId).map(dayCount)) {
        // Elsewhere in the world it may be tomorrow already.
        if (date > next) continue;
        if (!days && date < next) next--;
        if (date < next) break;
        days++;
        next--;
      }
      return days;
    },
  };
}

export type DailyLogs = ReturnType<typeof createDailyLogs>;
