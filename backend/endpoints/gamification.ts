import { z } from "zod";
import type { EndpointFamily } from "../endpoint";
import { parts } from "../health/healthScoreParts";
import { oneOf } from "../http/requests";

const nudgeId = oneOf(parts.map(({ key }) => key));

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
export const gamification: EndpointFamily = (answer, { records, clock, score, dailyLogs }) => {
  const dismissals = records.table<{ nudge: string }>("dismissed_nudges");
  const worth = (nudges: { points: number }[]) => nudges.reduce((sum, { points }) => sum + points, 0);

  answer("GET /api/gamification/health-score/:userId", {}, async ({ user }) => ({
    healthScore: score.of(user._id),
  }));

  answer("GET /api/gamification/nudges/:userId", {}, async ({ user }) => {
    const nudges = score.nudges(user._id);
    return { nudges, totalPointsAvailable: worth(nudges) };
  });

  answer("GET /api/gamification/achievements/:userId", {}, async ({ user }) => score.achievements(user._id));

  answer("GET /api/smart-nudges/:userId", {}, async ({ user }) => {
    const dismissed = dismissals.of(user._id).map(({ data }) => data.nudge);
    const bannerNudges = score.nudges(user._id).filter((nudge) => !dismissed.includes(nudge.id));
    return { bannerNudges, totalPointsAvailable: worth(bannerNudges) };
  });

  answer(
    "POST /api/smart-nudges/dismiss",
    { body: z.object({ nudge_id: nudgeId }) },
    async ({ user, body }) => {
      dismissals.once(user._id, `${user._id} ${body.nudge_id}`, () => ({ nudge: body.nudge_id }));
    },
  );

  answer("POST /api/smart-nudges/quick-checkin", { body: checkIn }, async ({ user, body }) => {
    const { emoji, message } = answers[body.mood];
    dailyLogs.add(user._id, clock.now(), { mood: body.mood, emoji });
    return { message };
  });
};
