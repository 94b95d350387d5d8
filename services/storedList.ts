import { storage } from "@/platform/storage";
import { signedInId } from "@/stores/auth";

/** Something that waits on the device until it can be sent. */
export interface Waiting {
  id: string;
  /** Who made it: it is sent in that person's session or not at all. */
  userId: string;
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

/**
 * A list that is kept whole under one storage key. Changes wait for each other, so none overwrites another,
 * and each sent item leaves the list before the next is sent, so that an app closed in between repeats nothing.
 * Every call fails when the storage does, though a change that could not be stored holds for this run of the app.
 */
export function storedList<T extends Waiting>(key: string) {
  let lastChange: Promise<unknown> = Promise.resolve();
  let flushing: Promise<SyncResult> | undefined;
  /** The list as it should stand while the device cannot store it. It lasts as long as the app runs. */
  let unstored: T[] | undefined;

  const read = async (): Promise<T[]> => {
    if (unstored) return unstored;
    const text = await storage.get(key);
    return text ? JSON.parse(text) : [];
  };

  /** What the signed-in user has waiting, in stored order. */
  const own = async () => {
    await lastChange;
    const items = await read();
    const userId = signedInId();
    return items.filter((item) => userId && item.userId === userId);
  };

  /** Rewrites the list, everybody's items included. */
  const change = (update: (items: T[]) => T[]): Promise<void> => {
    const turn = lastChange.then(async () => {
      const items = await read().catch((error) => {
        // A text that is no list holds nothing to save, and must not keep new items out for ever.
        if (error instanceof SyntaxError) return [];
        throw error;
      });
      unstored = update(items);
      await storage.set(key, JSON.stringify(unstored));
      unstored = undefined;
    });
    lastChange = turn.catch(() => {});
    return turn;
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
      const left = failed && retryCount < MAX_TRIES ? [{ ...item, retryCount }] : [];
      await change((items) => items.flatMap((held) => (held.id === item.id ? left : [held])));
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

  return { own, change, flush };
}
