import { storage } from "@/platform/storage";
import { signedInId } from "@/stores/auth";

/** Something that waits on the device until it can be sent. */
export interface Waiting {
  id: string;
  /** The user who made it: it is sent only while they are signed in. Empty for whoever signs in next. */
  userId: string;
  timestamp: number;
  /** Tries already spent. */
  retryCount: number;
}

export interface SyncResult {
  success: number;
  failed: number;
}

export const MAX_TRIES = 3;

/** What a `send` can answer in place of sending: the item waits on and spends no try, or it is dropped. */
export const LATER = "later";
export const NEVER = "never";

const oldestFirst = (a: Waiting, b: Waiting) => a.timestamp - b.timestamp;

/**
 * Things that wait on the device, each under a key of its own: two tabs of a browser can write at the same moment
 * without undoing what the other wrote. What the device cannot store is held for as long as the app runs; the call
 * fails all the same, because nobody may be told that it is saved.
 */
export function storedList<T extends Waiting>(key: string, order: (a: T, b: T) => number = oldestFirst) {
  const keyOf = (id: string) => `${key}/${id}`;
  /** What is written and not stored yet, or cannot be: an item, or nothing in place of one that was removed. */
  const unstored = new Map<string, T | undefined>();
  let flushing: Promise<SyncResult> | undefined;

  const write = async (id: string, item: T | undefined, storing: () => Promise<void>) => {
    unstored.set(id, item);
    await storing();
    if (unstored.get(id) === item) unstored.delete(id);
  };
  const put = (item: T) => write(item.id, item, () => storage.set(keyOf(item.id), JSON.stringify(item)));
  const remove = (id: string) => write(id, undefined, () => storage.remove(keyOf(id)));

  /** Earlier versions of the app kept everything in one text, and may have left something there. */
  const takeOver = async () => {
    const left = await storage.get(key);
    if (!left) return;
    await Promise.all((JSON.parse(left) as T[]).map(put));
    await storage.remove(key);
  };
  /** Once: what has been sent meanwhile must not come back. */
  let takenOver: Promise<void> | undefined;

  const readStored = async () => {
    takenOver ??= takeOver().catch(() => {});
    await takenOver;
    const names = (await storage.keys()).filter((name) => name.startsWith(keyOf("")));
    const texts = await Promise.all(names.map(storage.get));
    return texts.flatMap((text): T[] => {
      try {
        return text ? [JSON.parse(text)] : [];
      } catch {
        return [];
      }
    });
  };

  /** What a user has waiting, in the order in which it is sent. */
  const own = async (userId = signedInId()) => {
    const stored = await readStored().catch((error) => {
      if (unstored.size) return [];
      throw error;
    });
    const items = [...stored.filter(({ id }) => !unstored.has(id)), ...unstored.values()];
    const isOwn = (item?: T): item is T => !!userId && !!item && (!item.userId || item.userId === userId);
    return items.filter(isOwn).sort(order);
  };

  const sendAll = async (send: (item: T) => Promise<unknown>) => {
    const result = { success: 0, failed: 0 };
    const tried = new Set<string>();
    for (;;) {
      // Read anew each time: what was added meanwhile has its turn too, and another user may have signed in.
      const item = (await own()).find(({ id }) => !tried.has(id));
      if (!item) return result;
      tried.add(item.id);
      const answer = await send(item).catch(() => "failed");
      if (answer === LATER) continue;
      const failed = answer === "failed";
      if (answer !== NEVER) result[failed ? "failed" : "success"]++;
      const retryCount = item.retryCount + 1;
      const over = !failed || retryCount >= MAX_TRIES;
      await (over ? remove(item.id) : put({ ...item, retryCount })).catch(() => {});
    }
  };

  /**
   * Sends the signed-in user's items one after another. A failed one stays until its tries are spent.
   * Asked again while it runs, it gives the result of that run.
   */
  const flush = (send: (item: T) => Promise<unknown>) => {
    flushing ??= sendAll(send).finally(() => {
      flushing = undefined;
    });
    return flushing;
  };

  return { own, put, remove, flush };
}
