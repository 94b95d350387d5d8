import { useFocusEffect } from "expo-router";
import { useCallback, useEffect } from "react";
import type { CaseSocketMessage } from "@/domain/emergency";
import { storage } from "@/platform/storage";
import { processPendingSOS } from "@/services/emergency";
import { preCacheEmergencyData } from "@/services/emergencyContacts";
import { useLoad } from "@/services/load";
import { useAuthStore } from "@/stores/auth";
import { afterUpdate } from "./activeCase";
import {
  checkActiveCase,
  checkOngoingTreatment,
  loadProfile,
  loadUnreadCount,
  loadUserSubscription,
} from "./calls";
import { useLastSeen } from "./lastSeen";

/** Everything that home shows of the signed-in person, loaded on every return to it. */
export function useHome() {
  const user = useAuthStore((state) => state.user);
  const userId = user?._id;
  const profile = useLoad([userId, "profile"], () => loadProfile(userId!));
  const activeCase = useLoad([userId, "active-case"], () => checkActiveCase(userId!));
  const unread = useLoad([userId, "unread-count"], () => loadUnreadCount(userId!));
  const subscription = useLoad([userId, "subscription"], () => loadUserSubscription(userId!));
  const treatment = useLoad([userId, "treatment"], () => checkOngoingTreatment(userId!));

  useEffect(() => {
    if (!userId) return;
    preCacheEmergencyData(userId);
    processPendingSOS().then((sent) => {
      if (sent) console.log(`Synced ${sent} pending emergency requests`);
    });
  }, [userId]);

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

  const onMessage = useCallback(
    (message: CaseSocketMessage) => {
      if (message.type === "CASE_UPDATE" && message.case)
        setCase((held) => afterUpdate(held ?? null, message.case));
    },
    [setCase],
  );
  void onMessage;

  return {
    userId,
    /** What the sign-in told of the profile stands in until it is loaded. */
    profile: profile.data ?? user ?? undefined,
    /** Only a case that the backend confirmed since the app was opened may take the SOS button's place. */
    activeCase: activeCase.data,
    unreadCount: unread.data ?? 0,
    shown: useLastSeen({
      activeCase: activeCase.data,
      treatment: treatment.data,
      subscription: subscription.data,
    }),
  };
}
