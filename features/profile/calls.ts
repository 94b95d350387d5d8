import type { NewDependent } from "@/domain/dependent";
import { ask, call } from "@/platform/request";
import { logged, useLoad } from "@/services/load";

export const useHealthScore = (userId: string) =>
  useLoad([userId, "health-score"], async () => {
    const answer = ask("GET /api/gamification/health-score/:userId", { userId });
    return (await logged("loading gamification data", answer)).healthScore;
  });

export const useAchievements = (userId: string) =>
  useLoad([userId, "achievements"], () =>
    logged("loading gamification data", ask("GET /api/gamification/achievements/:userId", { userId })),
  );

/** The same key never adds a second person. */
export const addDependent = (userId: string, person: NewDependent, key: string) =>
  ask("POST /api/dependents/add", { body: { userId, ...person }, key });

export const removeDependent = (id: string) => call("DELETE /api/dependents/:id", { id });
