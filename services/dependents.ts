import { useAnswer } from "./load";

/** The family members under the signed-in person's account. */
export const useDependents = (userId: string | undefined) =>
  useAnswer("GET /api/dependents/:userId", { userId }, { take: "dependents", doing: "loading dependents" });
