import { create } from "zustand";
import type { EmergencyRequest } from "@/domain/emergency";
import { elapsed } from "@/platform/elapsed";
import { onUserChange } from "@/stores/auth";
import { EMERGENCY_STORAGE_KEYS } from "../network/storageKeys";
import { storedList, type Waiting } from "../network/storedList";

/** An SOS that nobody has answered yet. Its id is the key by which the backend knows it when it comes twice. */
export interface PendingSOS extends EmergencyRequest, Waiting {
  status: "pending";
  /** Kept on until the backend knows too: it may have arrived although no answer came. */
  takenBack?: boolean;
}

/** Each SOS is here from the press on until a case is open, or the person has been told that none will be. */
export const pendingSos = storedList<PendingSOS>(EMERGENCY_STORAGE_KEYS.PENDING_SOS);

/** When each SOS of this run was raised, by a clock that nobody sets. */
const raised = new Map<string, number>();
/** On their way while the person waits at the sheet; nothing else may send them. */
export const underWay = new Set<string>();

/** Whether it will be sent when the app is opened again. */
export const keepSos = async (sos: PendingSOS) => {
  if (!raised.has(sos.id)) raised.set(sos.id, elapsed());
  try {
    await pendingSos.put(sos);
    console.log("[Emergency] SOS queued for offline sync");
    return true;
  } catch (error) {
    console.error("[Emergency] Failed to queue SOS:", error);
    return false;
  }
};

/** A phone whose battery was empty can begin in 1970, until the network that it lacked tells it the time. */
const CLOCK_WAS_SET = Date.UTC(2026, 0);

/**
 * Milliseconds since it was raised. Phones are told the time by the network, and can have been hours off without one:
 * the time of day has to do only for an SOS of an earlier run.
 */
export const ageOf = ({ id, timestamp }: PendingSOS) => {
  const since = raised.get(id);
  if (since !== undefined) return elapsed() - since;
  return timestamp > CLOCK_WAS_SET ? Date.now() - timestamp : 0;
};

const waitingNow = async (userId?: string) =>
  (await pendingSos.own(userId).catch(() => [])).filter(
    ({ id, takenBack }) => !takenBack && !underWay.has(id),
  );

export const getPendingSOSCount = async (userId?: string) => (await waitingNow(userId)).length;

/** Each SOS for which help will still be called although nobody looks at it. */
export const useWaitingSos = create<{ waiting: PendingSOS[] }>(() => ({ waiting: [] }));

export const showWaitingSos = async () => useWaitingSos.setState({ waiting: await waitingNow() });
onUserChange(showWaitingSos);
