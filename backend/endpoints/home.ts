import { z } from "zod";
import type { Family } from "../family";

const mood = z.object({
  mood: z.enum(["great", "good"]),
  emoji: z.string().max(16),
});

/** What the home screen asks for besides profile, case and score. */
export const home: Family = (answer, { dailyLogs, clock }) => {
  answer("POST /api/health/daily-log", { body: mood }, async ({ user, body }) => {
    const { mood, emoji } = body;
    // Sent as soon as it is chosen; the phone's own clock may be years off, and would break the streak.
    dailyLogs.add(user._id, clock.now(), { mood, emoji });
  });
};
