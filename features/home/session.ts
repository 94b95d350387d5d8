import { type AuthUser, displayName } from "@/domain/user";
import { setNotificationUser } from "@/services/notificationActions";
import { scheduleMorningCheckin } from "@/services/notifications";
import { processPendingSOS } from "@/services/sos/emergency";
import { preCacheEmergencyData } from "@/services/sos/emergencyContacts";
import { onUserChange } from "@/stores/auth";

let startedFor: string | undefined;

onUserChange(() => {
  startedFor = undefined;
});

/** What is done once for a signed-in person, however often home is drawn until they sign out. */
export function startSession(user: AuthUser) {
  const { _id } = user;
  if (startedFor === _id) return;
  startedFor = _id;
  setNotificationUser(_id).then(() => scheduleMorningCheckin(displayName(user)));
  preCacheEmergencyData(_id);
  processPendingSOS().then((sent) => {
    if (sent) console.log(`Synced ${sent} pending emergency requests`);
  });
}
