import { useEffect } from "react";
import { heldAnswer, keyOf, logged, useLoad } from "@/services/load";
import { useWebSocket } from "@/services/network/socket";
import { useUserId } from "@/stores/auth";
import { loadCase } from "./calls";
import { isAbout } from "./caseMessages";

export type LiveCase = ReturnType<typeof useLiveCase>;

const POLL = 3000;
/** One lost answer is nothing to worry anybody with. */
const QUIET_FOR = 3 * POLL;

/** A case as it stands: polled, and loaded at once when the socket says that it changed. */
export function useLiveCase(id: string) {
  const userId = useUserId();
  const { data, answeredAt, loading, error, refreshing, reload, refresh } = useLoad(
    keyOf("GET /api/cases/:caseId", { caseId: id }),
    ({ signal }) => logged("loading case", loadCase(id, signal)),
    { poll: POLL },
  );

  const { isConnected, sendMessage } = useWebSocket((message) => {
    if (message.type !== "case_location_update" && isAbout(message, id)) refresh();
  });
  useEffect(() => {
    if (isConnected) sendMessage({ type: "subscribe_case", case_id: id });
  }, [isConnected, sendMessage, id]);

  // Home has heard of an open case already: the screen opens with that, also without a network.
  const atHome = heldAnswer("GET /api/customer/active-case/:userId", { userId });
  const held = atHome.data?._id === id ? atHome : undefined;
  const loadedAt = answeredAt || held?.answeredAt || 0;
  return {
    record: data ?? held?.data ?? undefined,
    loading,
    error,
    refreshing,
    reload,
    refresh,
    // A socket learns late that its network is gone.
    live: isConnected && !error,
    /** When the case was last heard of, once its loads keep failing. */
    lostSince: error && loadedAt && Date.now() - loadedAt > QUIET_FOR ? loadedAt : undefined,
  };
}
