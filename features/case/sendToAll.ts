import type { EmergencyContact } from "@/domain/profile";
import { showAlert } from "@/platform/alert";
import { wait } from "@/platform/pause";

const goOn = (name: string) =>
  new Promise<boolean>((resolve) =>
    showAlert("Next Contact", `Send your location to ${name} too?`, [
      { text: "Stop", style: "cancel", onPress: () => resolve(false) },
      { text: "Send", onPress: () => resolve(true) },
    ]),
  );

/**
 * One message after another. Each opens another app, where the person still has to press send: the next one
 * waits until they are back, because it would take the place of a message that has not gone out yet.
 */
export async function sendToAll(contacts: EmergencyContact[], send: (phone: string) => Promise<void>) {
  if (!contacts.length)
    return showAlert(
      "No Contacts",
      "No emergency contacts saved in your profile. Please add contacts in your profile settings.",
    );
  for (const [i, { name, phone }] of contacts.entries()) {
    if (i > 0) {
      await wait(500);
      if (!(await goOn(name))) return;
    }
    await send(phone);
  }
}
