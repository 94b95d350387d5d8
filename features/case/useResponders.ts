import { useEffect } from "react";
import { isActiveCase } from "@/domain/caseStatus";
import type { CaseSocketMessage, EmergencyCase } from "@/domain/emergency";
import { logged, queryClient, useLoad } from "@/services/load";
import { useWebSocket } from "@/services/socket";
import { useUserId } from "@/stores/auth";
import { loadProviders } from "./calls";
import { isAbout, moved, type Responders } from "./caseMessages";

const POLL = 10_000;

/** Where the responders are: told by a socket of their own, asked for while that is down. */
export function useResponders(id: string, record: EmergencyCase | undefined, onChange: () => void) {
  const userId = useUserId();
  const status = record?.status;
  const active = !!status && isActiveCase(status);

  const { isConnected, sendMessage } = useWebSocket((message: CaseSocketMessage) => {
    if (!isAbout(message, id)) return;
    if (message.type === "case_location_update") set((held) => moved(held, message.data));
    else onChange();
  }, "Tracking WebSocket:");
  useEffect(() => {
    if (!isConnected) return;
    sendMessage({ type: "subscribe_case_locations", case_id: id });
    sendMessage({ type: "subscribe_case", case_id: id });
  }, [isConnected, sendMessage, id]);

  const key = [userId, "responders", id, active || null];
  const { data, set } = useLoad<Responders>(
    key,
    async ({ signal }) => {
      const answer = logged("fetching provider locations", loadProviders(id, signal));
      const { paramedic, ambulance } = await answer;
      const held = queryClient.getQueryData<Responders>(key);
      // Who is missing from an answer has not vanished from the road.
      return { paramedic: paramedic ?? held?.paramedic, ambulance: ambulance ?? held?.ambulance };
    },
    { poll: isConnected ? undefined : POLL },
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever is new with a status, or moved meanwhile, is asked for at once
  useEffect(() => {
    if (active) queryClient.invalidateQueries({ queryKey: key });
  }, [status, isConnected]);

  return { paramedic: data?.paramedic, ambulance: data?.ambulance, live: isConnected };
}
