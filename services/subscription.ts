import type { UserSubscription } from "@/domain/subscription";
import { get, path, type Reply } from "@/platform/request";
import { logged, useLoad } from "./load";

/** The plan that the signed-in person holds; nothing for who has none. */
export const useSubscription = (userId: string | undefined) =>
  useLoad([userId, "subscription"], async () => {
    const answer = get<Reply<{ subscription: UserSubscription | null }>>(
      path`/api/subscriptions/user/${userId!}`,
    );
    const reply = await logged("loading subscription", answer);
    return (reply?.success && reply.subscription) || undefined;
  });
