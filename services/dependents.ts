import type { Dependent } from "@/domain/dependent";
import { get, path, type Reply } from "@/platform/request";
import { logged, useLoad } from "./load";

/** The family members under the signed-in person's account. */
export const useDependents = (userId: string | undefined) =>
  useLoad([userId, "dependents"], () => logged("loading dependents", loadDependents(userId!)));

async function loadDependents(userId: string) {
  const reply = await get<Reply<{ dependents: Dependent[] }>>(path`/api/dependents/${userId}`);
  if (!reply?.success) throw new Error("The family members were not given");
  return reply.dependents ?? [];
}
