import { useEffect, useState } from "react";
import { storage } from "@/platform/storage";
import { useAuthStore, useUserId } from "@/stores/auth";

const KEY = "home_last_seen";

useAuthStore.subscribe(({ user }) => {
  if (!user) storage.remove(KEY).catch(() => {});
});

/**
 * Fills answers that are still awaited (`undefined`) with those of the last time the app was open, so that
 * home opens as it was instead of filling up bit by bit. Nothing stays of a person who signs out, or who
 * asked not to be kept signed in.
 */
export function useLastSeen<T extends object>(answers: T): Partial<T> {
  const userId = useUserId();
  const keep = useAuthStore((state) => state.keepLoggedIn);
  const [earlier, setEarlier] = useState<{ userId?: string; shown?: Partial<T> }>({});

  useEffect(() => {
    storage
      .get(KEY)
      .then((kept) => kept && setEarlier(JSON.parse(kept)))
      .catch(() => {});
  }, []);

  const known = Object.entries(answers).filter(([, answer]) => answer !== undefined);
  const shown = { ...(earlier.userId === userId ? earlier.shown : {}), ...Object.fromEntries(known) };
  const text = userId && keep && known.length ? JSON.stringify({ userId, shown }) : undefined;

  useEffect(() => {
    if (text) storage.set(KEY, text).catch(() => {});
  }, [text]);

  return shown;
}
