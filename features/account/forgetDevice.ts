import { cancelAll } from "@/platform/notifications";
import { storage } from "@/platform/storage";
import { quietly } from "@/services/notifications";
import { PROVIDER_KEY, useProviderStore } from "@/stores/provider";

/**
 * For a deleted account: no reminder comes any more, and nothing stays stored on this device but the sign-in of somebody
 * else at the provider portal.
 */
export const forgetDevice = async (userId: string) => {
  await quietly("Error cancelling reminders:", cancelAll);
  await quietly("Error clearing the storage:", async () => {
    await useProviderStore.getState().load("Error loading provider:");
    const { provider, forget } = useProviderStore.getState();
    if (provider?.user_id === userId) await forget();
    const keys = await storage.keys();
    const isKept = (key: string) => key === PROVIDER_KEY && !!useProviderStore.getState().provider;
    await storage.removeMany(keys.filter((key) => !isKept(key)));
  });
};
