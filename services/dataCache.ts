import { request } from "@/platform/request";
import { storage } from "@/platform/storage";
import { signedInId } from "@/stores/auth";
import { isOnline } from "./networkState";
import { STORAGE_KEYS } from "./storageKeys";

interface CacheEntry {
  key: string;
  data: unknown;
  timestamp: number;
  expiresIn: number;
  /** Whose answer it is; nobody else is shown it. */
  userId?: string;
}

const FIVE_MINUTES = 300_000;

const storageKey = (key: string) => `${STORAGE_KEYS.CACHED_DATA}_${key}`;

export async function setCachedData(
  key: string,
  data: unknown,
  expiresIn = FIVE_MINUTES,
  userId = signedInId(),
) {
  const entry: CacheEntry = { key, data, timestamp: Date.now(), expiresIn, userId };
  try {
    await storage.set(storageKey(key), JSON.stringify(entry));
  } catch (error) {
    console.error("[Cache] Error setting cached data:", error);
  }
}

/** The cached value, or null. Offline an old answer is better than none, so it is given at any age. */
export async function getCachedData<T = unknown>(key: string): Promise<T | null> {
  try {
    const text = await storage.get(storageKey(key));
    const entry: CacheEntry | null = text ? JSON.parse(text) : null;
    if (!entry || entry.userId !== signedInId()) return null;
    if (isOnline() && Date.now() - entry.timestamp > entry.expiresIn) {
      await storage.remove(storageKey(key));
      return null;
    }
    return entry.data as T;
  } catch (error) {
    console.error("[Cache] Error getting cached data:", error);
    return null;
  }
}

export async function clearAllCache() {
  try {
    const keys = await storage.keys();
    await storage.removeMany(keys.filter((key) => key.startsWith(STORAGE_KEYS.CACHED_DATA)));
  } catch (error) {
    console.error("[Cache] Error clearing cache:", error);
  }
}

const HOUR = 3_600_000;

/** Keeps what a person may need without a network. */
export async function preCacheCriticalData(userId: string, baseUrl: string) {
  if (!isOnline()) return;
  console.log("[Cache] Pre-caching critical data for offline use");
  const id = encodeURIComponent(userId);
  const critical = [
    ["user_profile", `/api/customer/profile/${id}`, 24 * HOUR],
    ["emergency_contacts", `/api/emergency-contacts/${id}`, 24 * HOUR],
    ["health_records", `/api/customer/${id}/health-records`, 12 * HOUR],
  ] as const;
  try {
    for (const [key, address, expiresIn] of critical) {
      const answer = await request(baseUrl + address, { timeout: 10_000 });
      await setCachedData(key, answer, expiresIn, userId);
    }
    console.log("[Cache] Critical data pre-cached successfully");
  } catch (error) {
    console.error("[Cache] Error pre-caching critical data:", error);
  }
}
