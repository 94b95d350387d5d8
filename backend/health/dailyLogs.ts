import type { DailyLog } from "@/domain/dailyLog";
import { day, dayInIndia } from "../clock";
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
      let next = now;
      for (const moment of logs.moments(userId)) {
        const date = dayInIndia(moment);
        // Elsewhere in the world it may be tomorrow already.
        if (date > dayInIndia(next)) continue;
        if (!days && date < dayInIndia(next)) next -= day;
        if (date < dayInIndia(next)) break;
        days++;
        next -= day;
      }
      return days;
    },
  };
}

export type DailyLogs = ReturnType<typeof createDailyLogs>;
