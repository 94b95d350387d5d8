import type { Achievements, BannerNudges, HealthScore, Nudge } from "../healthScore";

export interface GamificationApi {
  "GET /api/gamification/health-score/:userId": { answer: { healthScore: HealthScore } };
  "GET /api/gamification/nudges/:userId": { answer: { nudges: Nudge[]; totalPointsAvailable: number } };
  "GET /api/gamification/achievements/:userId": { answer: Achievements };
  "GET /api/smart-nudges/:userId": { answer: BannerNudges };
  "POST /api/smart-nudges/dismiss": { body: { user_id?: string; nudge_id: string } };
  /** A button on the morning's notification. */
  "POST /api/smart-nudges/quick-checkin": {
    body: { user_id: string; mood: "great" | "okay" | "not_good"; source: "notification" };
    answer: { message: string };
  };
}
