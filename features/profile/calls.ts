import type { NewDependent } from "@/domain/dependent";
import { IDEMPOTENCY_HEADER } from "@/domain/emergency";
import type { Achievements, HealthScore } from "@/domain/healthScore";
import { get, path, post, remove } from "@/platform/request";
import { logged, useLoad } from "@/services/load";

type Reply<T> = (T & { success?: boolean }) | undefined;

/** An answer without `success` counts as none: what was shown before stays. */
const successful = async <T>(answer: Promise<Reply<T>>) => {
  const reply = await logged("loading gamification data", answer);
  if (!reply?.success) throw new Error("The request was not successful");
  return reply;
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
  const headers = { [IDEMPOTENCY_HEADER]: key };
  const reply = await post<Reply<object>>("/api/dependents/add", { userId, ...person }, { headers });
  if (!reply?.success) throw new Error("The family member was not added");
};

export const removeDependent = (id: string) => remove(path`/api/dependents/${id}`);
