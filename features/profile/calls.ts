import type { NewDependent } from "@/domain/dependent";
import type { Achievements, HealthScore } from "@/domain/healthScore";
import { get, path, post, type Reply, remove } from "@/platform/request";
import { logged, useLoad } from "@/services/load";

/** An answer without `success` counts as none: what was shown before stays. */
const successful = async <T>(answer: Promise<Reply<T>>) => {
  const reply = await logged("loading gamification data", answer);
  if (!reply?.success) throw new Error("The request was not successful");
  return reply as T;
};

export const useHealthScore = (userId: string) =>
  useLoad([userId, "health-score"], async () => {
    const answer = get<Reply<{ healthScore: HealthScore }>>(path`/api/gamification/health-score/${userId}`);
    return (await successful(answer)).healthScore;
  });

export const useAchievements = (userId: string) =>
  useLoad([userId, "achievements"], () =>
    successful(get<Reply<Achievements>>(path`/api/gamification/achievements/${userId}`)),
  );

/** The same key never adds a second person. */
export const addDependent = async (userId: string, person: NewDependent, key: string) => {
  const reply = await post<Reply>("/api/dependents/add", { userId, ...person }, { key });
  if (!reply?.success) throw new Error("The family member was not added");
};

export const removeDependent = (id: string) => remove(path`/api/dependents/${id}`);
