import { useEffect, useRef } from "react";
import { isActiveCase } from "@/domain/caseStatus";
import type { EmergencyCase } from "@/domain/emergency";
import { keyOf, logged, useLoad } from "@/services/load";
import { useWebSocket } from "@/services/network/socket";
import { loadProviders } from "./calls";
import { isAbout, moved, type Responders } from "./caseMessages";

const POLL = 10_000;

/** Where the responders are: told by the socket, asked for while that is down. */
export function useResponders(id: string, record: EmergencyCase | undefined) {
  const status = record?.status;
  const active = !!status && isActiveCase(status);

  const { isConnected, sendMessage } = useWebSocket((message) => {
    if (message.type === "case_location_update" && isAbout(message, id))
      set((held) => moved(held, message.data));
  });
  useEffect(() => {
    if (isConnected) sendMessage({ type: "subscribe_case_locations", case_id: id });
  }, [isConnected, sendMessage, id]);

  const held = useRef<Responders>(undefined);
  const { data, set, refresh } = useLoad<Responders>(
    keyOf("GET /api/tracking/case/:caseId/providers", { caseId: active ? id : undefined }),
    async ({ signal }) => {
      const answer = logged("fetching provider locations", loadProviders(id, signal));
      const { paramedic, ambulance } = await answer;
      // Who is missing from an answer has not vanished from the road.
      return {
        paramedic: paramedic ?? held.current?.paramedic,
        ambulance: ambulance ?? held.current?.ambulance,
      };
    },
    { poll: isConnected ? undefined : POLL },
  );
  held.current = data;

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever is new with a status, or moved meanwhile, is asked for at once
  useEffect(() => {
    if (active) refresh();
  }, [status, isConnected]);

  return { paramedic: data?.paramedic, ambulance: data?.ambulance };
}
