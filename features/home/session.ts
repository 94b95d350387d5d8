import type { AuthUser } from "@/domain/user";
import { storage } from "@/platform/storage";
import { processPendingSOS } from "@/services/emergency";
import { preCacheEmergencyData } from "@/services/emergencyContacts";
import { useAuthStore } from "@/stores/auth";

let startedFor: string | undefined;

useAuthStore.subscribe(({ user }) => {
  if (user?._id !== startedFor) startedFor = undefined;
});

/** What is done once for a signed-in person, however often home is drawn until they sign out. */
export function startSession({ _id }: AuthUser) {
  if (startedFor === _id) return;
  startedFor = _id;
  // The buttons on notifications act in this person's name, also while the app is closed.
  storage.set("user_id", _id).catch(() => {});
  preCacheEmergencyData(_id);
  processPendingSOS().then((sent) => {
    if (sent) console.log(`Synced ${sent} pending emergency requests`);
  });
}
