import { useFocusEffect } from "expo-router";
import { useCallback, useEffect } from "react";
import { isActiveCase } from "@/domain/caseStatus";
import { storage } from "@/platform/storage";
import { useLoad } from "@/services/load";
import { useBannerNudges } from "@/services/nudges";
import { useProfile } from "@/services/profile";
import { useWebSocket } from "@/services/socket";
import { useSubscription } from "@/services/subscription";
import { useAuthStore } from "@/stores/auth";
import { afterUpdate, isEmergency, mayStillRun, stillCounts } from "./activeCase";
import { checkActiveCase, checkOngoingTreatment, loadUnreadCount } from "./calls";
import { useLastSeen } from "./lastSeen";
import { startSession } from "./session";
import { useHealth } from "./useHealth";
import { useNotifications } from "./useNotifications";

/** Everything that home shows of the signed-in person, loaded on every return to it. */
export function useHome() {
  const user = useAuthStore((state) => state.user);
  const userId = user?._id;
  const profile = useProfile(userId);
  const activeCase = useLoad([userId, "active-case"], () => checkActiveCase(userId!), { poll: 60_000 });
  const unread = useLoad([userId, "unread-count"], () => loadUnreadCount(userId!));
  const subscription = useSubscription(userId);
  const treatment = useLoad([userId, "treatment"], () => checkOngoingTreatment(userId!));
  const nudges = useBannerNudges(userId);
  const health = useHealth(userId);

  useEffect(() => {
    if (user) startSession(user);
  }, [user]);
  useNotifications(userId);

  const { set: setCase, reload: reloadCase } = activeCase;
  useFocusEffect(
    useCallback(() => {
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
    setCase((held) => afterUpdate(held, sent));
    if (!isActiveCase(sent.status)) reloadCase();
  });

  const { activeCase: seenCase, ...shown } = useLastSeen({
    activeCase: activeCase.data,
    treatment: treatment.data,
    subscription: subscription.data,
    health: health ?? undefined,
    nudges: nudges.data,
  });

  /** Only a case that the backend has confirmed lately takes the SOS button's place. */
  const confirmedCase = () => (stillCounts(activeCase.answeredAt) && activeCase.data) || undefined;

  return {
    userId,
    /** What the sign-in told of the profile stands in until it is loaded. */
    profile: profile.data ?? user ?? undefined,
    confirmedCase,
    activeCase: confirmedCase() ?? (seenCase && mayStillRun(seenCase) ? seenCase : undefined),
    ...shown,
    unreadCount: unread.data ?? 0,
    health: shown.health ?? health,
    awaitingNudges: nudges.loading,
    dismissNudge: nudges.dismiss,
  };
}
