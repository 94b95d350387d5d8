import { newId } from "@/platform/id";
import { type RequestOptions, request } from "@/platform/request";
import { STORAGE_KEYS } from "./storageKeys";
import { NEVER, type SyncResult, storedList, type Waiting } from "./storedList";

const PRIORITIES = ["high", "medium", "low"] as const;
export type Priority = (typeof PRIORITIES)[number];

export interface OfflineQueueItem extends Waiting {
  endpoint: string;
  method: NonNullable<RequestOptions["method"]>;
  data?: unknown;
  key?: string;
  priority: Priority;
  /** After this time nobody needs it any more, and it is dropped unsent. */
  validUntil?: number;
}

export interface QueueStatus {
  pending: number;
  items: OfflineQueueItem[];
}

const sendingOrder = (a: OfflineQueueItem, b: OfflineQueueItem) =>
  PRIORITIES.indexOf(a.priority) - PRIORITIES.indexOf(b.priority) || a.timestamp - b.timestamp;

const queue = storedList(STORAGE_KEYS.OFFLINE_QUEUE, sendingOrder);

export async function addToOfflineQueue(item: Omit<OfflineQueueItem, "id" | "timestamp">) {
  try {
    await queue.put({ id: newId(), timestamp: Date.now(), ...item });
  } catch (error) {
    console.error("[Queue] Error adding to offline queue:", error);
  }
}

/** For a request that came or ended another way. */
export async function dropFromQueue(key: string) {
  for (const item of (await getQueueStatus()).items)
    if (item.key === key) await queue.remove(item.id).catch(() => {});
}

/** What the signed-in user has waiting. */
export async function getQueueStatus(): Promise<QueueStatus> {
  const items = await queue.own().catch((error) => {
    console.error("[Queue] Error getting offline queue:", error);
    return [];
  });
  return { pending: items.length, items };
}

/** Sends what the signed-in user has waiting. */
export async function processOfflineQueue(): Promise<SyncResult> {
  const { pending } = await getQueueStatus();
  if (!pending) return { success: 0, failed: 0 };
  console.log(`[Queue] Processing ${pending} queued requests`);
  return queue.flush(send);
}

const send = async ({ endpoint, method, data, key, validUntil }: OfflineQueueItem) => {
  if (validUntil && Date.now() > validUntil) return NEVER;
  try {
    await request(endpoint, { method, body: data, key, timeout: 15_000 });
    console.log(`[Queue] Successfully synced: ${endpoint}`);
  } catch (error) {
    console.error(`[Queue] Failed to sync: ${endpoint}`, error);
    throw error;
  }
};
