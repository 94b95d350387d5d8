import { cancelAll } from "@/platform/notifications";
import { storage } from "@/platform/storage";
import { quietly } from "@/services/notifications";

/** For a deleted account: no reminder comes any more, and nothing stays stored on this device. */
export const forgetDevice = async () => {
  await quietly("Error cancelling reminders:", cancelAll);
  await quietly("Error clearing the storage:", async () => storage.removeMany(await storage.keys()));
};
