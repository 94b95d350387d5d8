/*
 * Gathers what home shows from several loaders and one live socket into a single object. The
 * signed-in user's id keys the loaders, while the emergency case has three sources that meet in
 * `setCase` and `reloadCase`: the loader itself, a cancellation flag left in storage, and socket
 * messages. The returned object then settles which source wins and what stands in while an answer
 * is awaited.
 */
import { useFocusEffect } from "expo-router";
import { useCallback, useEffect } from "react";
import { isActiveCase } from "@/domain/caseStatus";
import { storage } from "@/platform/storage";
import { useHealthScoreStore } from "@/services/healthScore";
import { useAnswer } from "@/services/load";
import { useWebSocket } from "@/services/network/socket";
import { useBannerNudges } from "@/services/nudges";
import { useProfile } from "@/services/profile";
import { useActiveCase } from "@/services/sos/activeCase";
import { useSubscription } from "@/services/subscription";
import { useAuthStore } from "@/stores/auth";
import { afterUpdate, isEmergency, mayStillRun } from "./activeCase";
import { startSession } from "./session";
import { useNotifications } from "./useNotifications";

/** Everything that home shows of the signed-in person, loaded on every return to it. */
export function useHome() {
  const user = useAuthStore((state) => state.user);
  const userId = user?._id;
  const profile = useProfile(userId);
  const { seenCase, confirmedCase, setCase, reloadCase } = useActiveCase(userId);
  const unread = useAnswer(
    "GET /api/notifications/user/:userId/unread-count",
    { userId },
    { take: "unreadCount", doing: "loading unread count" },
  );
  const subscription = useSubscription(userId);
  const stay = useAnswer(
    "GET /api/hospital-mgmt/patient/:userId/active-admission",
    { userId },
    { doing: "checking ongoing treatment" },
  );
  const nudges = useBannerNudges(userId);
  const health = useHealthScoreStore();

  // A new user object with the same id runs this again, but `startSession` returns early for an id
  // it has already served.
  useEffect(() => {
    if (user) startSession(user);
  }, [user]);
  useNotifications(userId);

  useFocusEffect(
    useCallback(() => {
      // The case is cleared before the flag is removed, so it leaves the screen at once. If the
      // removal fails, the flag stays and the next return to home tries again.
      const checkCancelled = async () => {
        if (!(await storage.get("case_cancelled"))) return;
        setCase(null);
        await storage.remove("case_cancelled");
        await reloadCase();
      };
      checkCancelled().catch(() => {});
    }, [setCase, reloadCase]),
  );

  useWebSocket((message) => {
    if (message.type !== "CASE_UPDATE" || !message.case || !isEmergency(message.case)) return;
    const sent = message.case;
    // The updater form compares the message with the case held at that moment, not with the one
    // from the render that set up the handler.
    setCase((held) => afterUpdate(held, sent));
    // An ended case also asks for a reload, even where `afterUpdate` kept a different case in
    // place.
    if (!isActiveCase(sent.status)) reloadCase();
  });

  // A confirmed case goes before one merely seen, which is shown only while `mayStillRun` allows
  // it.
  return {
    userId,
    /** What the sign-in told of the profile stands in until it is loaded. */
    profile: profile.data ?? user ?? undefined,
    confirmedCase,
    activeCase: confirmedCase() ?? (seenCase && mayStillRun(seenCase) ? seenCase : undefined),
    treatment: stay.data?.has_active_admission ? stay.data : undefined,
    subscription: subscription.data,
    nudges: nudges.data,
    unreadCount: unread.data ?? 0,
    /** `null` when it could not be had. */
    health: health.data ?? (health.failed ? null : undefined),
    awaitingNudges: !!userId && nudges.loading,
    dismissNudge: nudges.dismiss,
  };
}
