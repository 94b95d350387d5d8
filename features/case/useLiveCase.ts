import { useCallback, useEffect } from "react";
import type { CaseSocketMessage, EmergencyCase } from "@/domain/emergency";
import { logged, queryClient, useLoad } from "@/services/load";
import { useWebSocket } from "@/services/socket";
import { useAuthStore } from "@/stores/auth";
import { loadCase } from "./calls";
import { isAbout } from "./caseMessages";

const POLL = 3000;
/** One lost answer is nothing to worry anybody with. */
const QUIET_FOR = 3 * POLL;

/** A case as it stands: polled, and loaded at once when the socket says that it changed. */
export function useLiveCase(id: string) {
  // Without a sign-in the backend is asked too: it says what is missing.
  const userId = useAuthStore(({ user, isLoading }) => user?._id ?? (isLoading ? undefined : "nobody"));
  const key = [userId, "case", id];
  const { data, loading, error, refreshing, reload } = useLoad(
    key,
    ({ signal }) => logged("loading case", loadCase(id, signal)),
    { poll: POLL },
  );

  const refresh = useCallback(
    () => queryClient.invalidateQueries({ queryKey: [userId, "case", id] }),
    [userId, id],
  );
  const { isConnected, sendMessage } = useWebSocket((message: CaseSocketMessage) => {
    if (message.type === "CASE_UPDATE" && isAbout(message, id)) refresh();
  });
  useEffect(() => {
    if (isConnected) sendMessage({ type: "subscribe_case", case_id: id });
  }, [isConnected, sendMessage, id]);

  // Home has heard of an open case already: the screen opens with that, also without a network.
  const atHome = queryClient.getQueryState<EmergencyCase | null>([userId, "active-case"]);
  const held = atHome?.data?._id === id ? atHome : undefined;
  const loadedAt = queryClient.getQueryState(key)?.dataUpdatedAt || held?.dataUpdatedAt || 0;
  return {
    record: data ?? held?.data ?? undefined,
    loading,
    error,
    refreshing,
    reload,
    refresh,
    live: isConnected,
    /** When the case was last heard of, once its loads keep failing. */
    lostSince: error && loadedAt && Date.now() - loadedAt > QUIET_FOR ? loadedAt : undefined,
  };
}
