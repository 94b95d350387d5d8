import { useCallback, useState } from "react";
import type { BannerNudges, Nudge } from "@/domain/healthScore";
import { get, path, post, type Reply } from "@/platform/request";
import { logged, useLoad } from "./load";

interface Nudges {
  nudges: Nudge[];
  totalPointsAvailable: number;
}

/** What would raise the person's health score, the most worthwhile first. */
export const useNudges = (userId: string | undefined) =>
  useLoad([userId, "nudges"], async (): Promise<Nudges> => {
    const answer = get<Reply<Nudges>>(path`/api/gamification/nudges/${userId!}`);
    const reply = await logged("loading nudges", answer);
    if (!reply?.success) throw new Error("The suggestions were not given");
    return { nudges: reply.nudges ?? [], totalPointsAvailable: reply.totalPointsAvailable ?? 0 };
  });

/** The suggestions that home shows, without those that the person has waved away. */
export function useBannerNudges(userId: string | undefined) {
  const [dismissed, setDismissed] = useState<string[]>([]);
  const answer = useLoad([userId, "banner-nudges"], async (): Promise<BannerNudges> => {
    const answer = get<Reply<BannerNudges>>(path`/api/smart-nudges/${userId!}`);
    answer.catch((error) => console.error("[SmartNudge] Error fetching nudges:", error));
    const reply = await answer;
    if (!reply?.success) throw new Error("The suggestions were not given");
    return { bannerNudges: reply.bannerNudges ?? [], totalPointsAvailable: reply.totalPointsAvailable ?? 0 };
  });

  const dismiss = useCallback(
    ({ id }: Nudge) => {
      setDismissed((ids) => [...ids, id]);
      post("/api/smart-nudges/dismiss", { user_id: userId, nudge_id: id }).catch((error) =>
        console.error("[SmartNudge] Dismiss error:", error),
      );
    },
    [userId],
  );

  return { ...answer, data: answer.data && without(dismissed, answer.data), dismiss };
}

/** A dismissal counts at once, whatever the backend still lists. */
const without = (ids: string[], { bannerNudges, totalPointsAvailable }: BannerNudges): BannerNudges => {
  const gone = bannerNudges.filter((nudge) => ids.includes(nudge.id));
  return {
    bannerNudges: bannerNudges.filter((nudge) => !gone.includes(nudge)),
    totalPointsAvailable: gone.reduce((total, { points }) => total - points, totalPointsAvailable),
  };
};
