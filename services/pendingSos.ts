import type { EmergencyRequest } from "@/domain/emergency";
import type { SentPoint } from "@/domain/geo";
import { EMERGENCY_STORAGE_KEYS } from "./storageKeys";
import { storedList, type Waiting } from "./storedList";

/** An SOS that nobody has answered yet. Its id is the key by which the backend knows it when it comes twice. */
export interface PendingSOS extends EmergencyRequest, Waiting {
  timestamp: number;
  status: "pending";
}

/** Each SOS is here from the press on until a case is open, or the person has been told that none will be. */
export const pendingSos = storedList<PendingSOS>(EMERGENCY_STORAGE_KEYS.PENDING_SOS);

/** Whether it will be sent when the app is opened again. That needs to know whose it is. */
export const keepSos = async (sos: PendingSOS) => {
  if (!sos.userId) return false;
  try {
    await pendingSos.change((list) => [...list, sos]);
    console.log("[Emergency] SOS queued for offline sync");
    return true;
  } catch (error) {
    console.error("[Emergency] Failed to queue SOS:", error);
    return false;
  }
};

export const placeSos = (id: string, location: SentPoint) =>
  pendingSos
    .change((list) => list.map((sos) => (sos.id === id ? { ...sos, location } : sos)))
    .catch((error) => console.error("[Emergency] The place of an SOS could not be kept:", error));

export const forgetSos = (id: string) =>
  pendingSos
    .change((list) => list.filter((sos) => sos.id !== id))
    .catch((error) => console.error("[Emergency] An SOS could not be forgotten:", error));
