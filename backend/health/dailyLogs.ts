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
    /** The newest days first. */
    of: (userId: string) => logs.of(userId).map(({ data }) => data),
    /** On how many days the person has logged something. */
    count: (userId: string) => logs.count(userId),
    /** Days in a row up to now. Today is not missed before it is over. Looks further back only where it must. */
    streak(userId: string, now: number, lookBack = 32): number {
      const logged = new Set(logs.of(userId, { since: now - lookBack * day }).map(({ data }) => data.date));
      const isLogged = (daysAgo: number) => logged.has(dayInIndia(now - daysAgo * day));
      const latest = isLogged(0) ? 0 : 1;
      let days = 0;
      while (isLogged(latest + days)) days++;
      return latest + days < lookBack - 1 ? days : this.streak(userId, now, 8 * lookBack);
    },
  };
}

export type DailyLogs = ReturnType<typeof createDailyLogs>;
