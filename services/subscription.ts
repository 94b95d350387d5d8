import { useAnswer } from "./load";

/** The plan that the signed-in person holds; nothing for who has none. */
export const useSubscription = (userId: string | undefined) =>
  useAnswer(
    "GET /api/subscriptions/user/:userId",
    { userId },
    { take: "subscription", doing: "loading subscription" },
  );
