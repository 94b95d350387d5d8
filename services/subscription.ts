import { ask } from "@/platform/request";
import { logged, useLoad } from "./load";

/** The plan that the signed-in person holds; nothing for who has none. */
export const useSubscription = (userId: string | undefined) =>
  useLoad([userId, "subscription"], async () => {
    const answer = ask("GET /api/subscriptions/user/:userId", { userId: userId! });
    return (await logged("loading subscription", answer)).subscription;
  });
