import { useCallback, useEffect, useRef, useState } from "react";
import { useUserId } from "@/stores/auth";
import { initNetworkMonitoring } from "./networkMonitoring";
import { isOnline, useNetworkState } from "./networkState";
import { getQueueStatus, processOfflineQueue, type QueueStatus } from "./offlineQueue";

/** Milliseconds between looks at the offline queue. */
const LOOK_EVERY = 30_000;

/** The network as it is now, and what waits for it. */
export function useNetworkStatus() {
  const state = useNetworkState();
  const userId = useUserId();
  const [queueStatus, setQueueStatus] = useState<QueueStatus>({ pending: 0, items: [] });
  const [isSyncing, setSyncing] = useState(false);
  const running = useRef(false);

  useEffect(initNetworkMonitoring, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each user has a queue of their own
  useEffect(() => {
    const look = () => getQueueStatus().then(setQueueStatus);
    look();
    const timer = setInterval(look, LOOK_EVERY);
    return () => clearInterval(timer);
  }, [userId]);

  const syncNow = useCallback(async () => {
    if (!isOnline() || running.current) return { success: 0, failed: 0 };
    running.current = true;
    setSyncing(true);
    try {
      const result = await processOfflineQueue();
      setQueueStatus(await getQueueStatus());
      return result;
    } finally {
      running.current = false;
      setSyncing(false);
    }
  }, []);

  return { ...state, isOnline: isOnline(state), queueStatus, isSyncing, syncNow };
}
