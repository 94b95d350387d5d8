import type { UserSubscription } from "@/domain/subscription";
import { get, path } from "@/platform/request";
import { logged, useLoad } from "./load";

type Reply = { success?: boolean; subscription?: UserSubscription | null } | undefined;

/** The plan that the signed-in person holds; nothing for who has none. */
export const useSubscription = (userId: string | undefined) =>
  useLoad([userId, "subscription"], async () => {
    const answer = get<Reply>(path`/api/subscriptions/user/${userId!}`);
    const reply = await logged("loading subscription", answer);
    return (reply?.success && reply.subscription) || undefined;
  });
