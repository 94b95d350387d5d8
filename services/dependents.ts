import { ask } from "@/platform/request";
import { logged, useLoad } from "./load";

/** The family members under the signed-in person's account. */
export const useDependents = (userId: string | undefined) =>
  useLoad([userId, "dependents"], async () => {
    const answer = ask("GET /api/dependents/:userId", { userId: userId! });
    return (await logged("loading dependents", answer)).dependents;
  });
