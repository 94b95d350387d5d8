import { z } from "zod";
import type { ComprehensiveAnalysis } from "@/domain/commandCenter";
import { dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { analysisOf, predictionsOf, riskProfileOf } from "../health/analysis";
import { id } from "../http/requests";

const notice = z.object({
  userId: id,
  email: z
    .string()
    .trim()
    .max(254, "This email is too long.")
    .pipe(z.email("Please check your email address.")),
});

/** What an analysis comes to, whenever it was made. */
const gistOf = ({ analyzedAt: _, riskPredictions, ...rest }: ComprehensiveAnalysis) =>
  JSON.stringify([rest, Object.values(riskPredictions).map(({ score }) => score)]);

/** What is known of the user, judged together. */
export const commandCenter: EndpointFamily = (answer, { records, health, clock }) => {
  /** One for each day: the next day's are compared with it. */
  const analyses = records.table<ComprehensiveAnalysis>("health_analyses");
  const launchNotices = records.table<{ email: string }>("launch_notices");

  const analyse = (userId: string) => {
    const key = `${userId} ${dayInIndia(clock.now())}`;
    const today = analyses.byKey(key);
    const before = analyses.of(userId, { limit: 2 }).find(({ id }) => id !== today?.id);
    const analysis = analysisOf(health.own(userId), clock.now(), before?.data.riskPredictions);
    analyses.replace(userId, analysis, { key });
    return analysis;
  };

  answer("POST /api/health/analyze-comprehensive/:userId", {}, async ({ user }) => ({
    analysis: analyse(user._id),
  }));

  answer("POST /api/health/analyze-risks/:userId", { plain: true }, async ({ user }) => {
    analyse(user._id);
  });

  answer("GET /api/health/insights/:userId", {}, async ({ user }) => {
    const last = analyses.of(user._id, { limit: 1 })[0]?.data;
    if (!last) return { insights: null };
    // Yesterday's good news is none beside a report that came today.
    const isOver = gistOf(last) !== gistOf(analysisOf(health.own(user._id), clock.now()));
    return { insights: isOver ? analyse(user._id) : last };
  });

  answer("GET /api/health/center/:userId", {}, async ({ user }) => {
    const own = health.own(user._id);
    const { interpretation: why, open: questions } = own.verdict;
    const score = own.summary?.overallHealthScore?.score;
    return score
      ? { overallScore: score, riskPredictions: predictionsOf(own) }
      : { overallScore: 0, riskPredictions: undefined, noScore: own.summary && { why, questions } };
  });

  answer("GET /api/health/command-centre/risks/:userId", {}, async ({ user }) => ({
    riskProfile: riskProfileOf(health.own(user._id), clock.now()),
  }));

  answer("POST /api/smartwatch/launch-notice", { body: notice }, async ({ user, body: { email } }) => {
    launchNotices.once(user._id, `${user._id} ${email.toLowerCase()}`, () => ({ email }));
  });
};
