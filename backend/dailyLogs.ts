import type { DailyLog } from "@/domain/dailyLog";
import { day, dayInIndia } from "./clock";
import type { Records } from "./records";

/** One log per person and day: whoever adds to it keeps what others measured. */
export function createDailyLogs(records: Records) {
  const logs = records.table<DailyLog>("daily_logs");
  const dailyLogs = {
    add(userId: string, moment: number, measures: Omit<DailyLog, "date">) {
      const date = dayInIndia(moment);
      const key = `${userId} ${date}`;
      logs.replace(userId, { ...logs.byKey(key)?.data, ...measures, date }, { key, at: moment });
    },
    /** The newest days first. */
    of: (userId: string, limit?: number) => logs.of(userId, { limit }).map(({ data }) => data),
    /** On how many days the person has logged something. */
    count: (userId: string) => logs.count(userId),
    /** Days in a row up to now. Today is not missed before it is over. */
    streak(userId: string, now: number) {
      // Reads as far back as the streak goes, not years of logs.
      for (let limit = 16; ; limit *= 4) {
        const days = dailyLogs.of(userId, limit);
        const latest = days[0]?.date === dayInIndia(now) ? 0 : 1;
        const end = days.findIndex(({ date }, i) => date !== dayInIndia(now - (latest + i) * day));
        if (end >= 0) return end;
        if (days.length < limit) return days.length;
      }
    },
  };
  return dailyLogs;
}

export type DailyLogs = ReturnType<typeof createDailyLogs>;
