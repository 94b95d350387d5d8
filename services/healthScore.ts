import { useUserId } from "@/stores/auth";
import { type LoadOptions, useAnswer } from "./load";

/** The signed-in person's health score: one answer for home, the profile and the gates. */
export const useHealthScoreStore = (options?: LoadOptions) =>
  useAnswer(
    "GET /api/gamification/health-score/:userId",
    { userId: useUserId() },
    { take: "healthScore", doing: "fetching health score", ...options },
  );
