import type { DailyLog } from "@/domain/dailyLog";
import { dayInIndia } from "./clock";
import type { Records } from "./records";

/** One log per person and day: whoever adds to it keeps what others measured. */
export function createDailyLogs(records: Records) {
  const logs = records.table<DailyLog>("daily_logs");
  return {
    add(userId: string, moment: number, measures: Omit<DailyLog, "date">) {
      const date = dayInIndia(moment);
      const key = `${userId} ${date}`;
      records.together(() => {
        const stored = logs.byKey(key);
        if (stored) logs.put(stored.id, { ...stored.data, ...measures });
        else logs.add(userId, { ...measures, date }, { key, at: moment });
      });
    },
    /** The newest days first. */
    of: (userId: string, limit?: number) => logs.of(userId, { limit }).map(({ data }) => data),
  };
}
