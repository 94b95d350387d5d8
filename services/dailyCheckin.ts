import { storage } from "@/platform/storage";

const KEY = "last_daily_checkin";
const DAY = 24 * 3600_000;

/** Whether a day has passed since the person last answered how they feel, or put it off. */
export async function shouldShowDailyCheckin(): Promise<boolean> {
  const last = await storage.get(KEY).catch(() => null);
  return !last || !(Date.now() - Number(last) < DAY);
}

export const markDailyCheckinShown = () =>
  storage.set(KEY, String(Date.now())).catch((error) => console.error("Error marking checkin shown:", error));
