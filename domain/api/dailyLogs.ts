import type { DailyLog } from "../dailyLog";

/** A day as the tracker saves it. A second save for a `date` replaces its measures. */
export interface DailyLogEntry extends Required<Omit<DailyLog, "mood" | "emoji">> {
  userId: string;
}

/** How the person answered home's question. */
export interface DailyMoodCheckIn {
  /** `userId` in the tracker's entry. */
  user_id: string;
  mood: "great" | "good";
  emoji: string;
  /** Date and time. */
  timestamp: string;
}

export interface DailyLogsApi {
  /** The newest day first; days on which only a mood was tapped are left out. */
  "GET /api/health/daily-logs/:userId": {
    query: { days: number };
    plain: true;
    answer: { logs: DailyLog[] };
  };
  "POST /api/health/daily-log": { plain: true; body: DailyLogEntry | DailyMoodCheckIn };
  /** Works out the user's risks again; nobody waits for it. */
  "POST /api/health/analyze-risks/:userId": { plain: true };
}
