import { z } from "zod";
import type { ScoreKey } from "@/domain/healthScore";
import { parts } from "../scoreParts";
import type { Family } from "../server";

const nudgeId = z.enum(parts.map(({ key }) => key));

/** What each button of the morning's notification says. */
const answers = {
  great: { emoji: "😊", message: "Check-in logged. Have a great day!" },
  okay: { emoji: "😐", message: "Check-in logged. Take it easy today." },
  not_good: { emoji: "😟", message: "Check-in logged. Dr. Zivanta is here for you." },
};

const checkIn = z.object({
  mood: z.enum(["great", "okay", "not_good"]),
});

/** The health score with all that is drawn from it, and the suggestions that raise it. */
export const gamification: Family = (app, { records, clock, score, dailyLogs }) => {
  const dismissals = records.table<{ nudge: ScoreKey }>("dismissed_nudges");
  const worth = (nudges: { points: number }[]) => nudges.reduce((sum, { points }) => sum + points, 0);

  app.get("/api/gamification/health-score/:userId", async ({ user }) => ({
    success: true,
    healthScore: score.of(user._id),
  }));

  app.get("/api/gamification/nudges/:userId", async ({ user }) => {
    const nudges = score.nudges(user._id);
    return { success: true, nudges, totalPointsAvailable: worth(nudges) };
  });

  app.get("/api/gamification/achievements/:userId", async ({ user }) => ({
    success: true,
    ...score.achievements(user._id),
  }));

  app.get("/api/smart-nudges/:userId", async ({ user }) => {
    const dismissed = dismissals.of(user._id).map(({ data }) => data.nudge as string);
    const bannerNudges = score.nudges(user._id).filter((nudge) => !dismissed.includes(nudge.id));
    return { success: true, bannerNudges, totalPointsAvailable: worth(bannerNudges) };
  });

  app.post(
    "/api/smart-nudges/dismiss",
    { schema: { body: z.object({ nudge_id: nudgeId }) } },
    async ({ user, body }) => {
      dismissals.once(user._id, `${user._id} ${body.nudge_id}`, () => ({ nudge: body.nudge_id }));
      return { success: true };
    },
  );

  app.post("/api/smart-nudges/quick-checkin", { schema: { body: checkIn } }, async ({ user, body }) => {
    const { emoji, message } = answers[body.mood];
    dailyLogs.add(user._id, clock.now(), { mood: body.mood, emoji });
    return { success: true, message };
  });
};
