import { useCallback, useState } from "react";
import type { BannerNudges, Nudge } from "@/domain/healthScore";
import { call } from "@/platform/request";
import { useAnswer } from "./load";

/** What would raise the person's health score, the most worthwhile first. */
export const useNudges = (userId: string | undefined) =>
  useAnswer("GET /api/gamification/nudges/:userId", { userId }, { doing: "loading nudges" });

/** The suggestions that home shows, without those that the person has waved away. */
export function useBannerNudges(userId: string | undefined) {
  const [dismissed, setDismissed] = useState<string[]>([]);
  const answer = useAnswer("GET /api/smart-nudges/:userId", { userId }, { doing: "fetching nudges" });

  const dismiss = useCallback(
    ({ id }: Nudge) => {
      setDismissed((ids) => [...ids, id]);
      const body = { user_id: userId, nudge_id: id };
      call("POST /api/smart-nudges/dismiss", { body }).catch((error) =>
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
