import { useEffect, useState } from "react";
import { storage } from "@/platform/storage";
import { onUserChange, useAuthStore, useUserId } from "@/stores/auth";

const KEY = "home_last_seen";

interface Kept {
  userId?: string;
  shown?: object;
}

let earlier: Kept = {};
/** Begins before home is drawn for the first time: a browser's first frame has it, a phone's one of the next. */
const reading = storage
  .get(KEY)
  .then((text) => {
    if (text) earlier = JSON.parse(text);
  })
  .catch(() => {});

onUserChange((userId) => {
  if (userId) return;
  earlier = {};
  storage.remove(KEY).catch(() => {});
});

/**
 * Fills answers that are still awaited (`undefined`) with those of the last time the app was open, so that
 * home opens as it was instead of filling up bit by bit. Nothing stays of a person who signs out, or who
 * asked not to be kept signed in.
 */
export function useLastSeen<T extends object>(answers: T): Partial<T> {
  const [, setRead] = useState(false);
  useEffect(() => {
    reading.then(() => setRead(true));
  }, []);
  const userId = useUserId();
  const keep = useAuthStore((state) => state.keepLoggedIn);
  const known = Object.entries(answers).filter(([, answer]) => answer !== undefined);
  const before = earlier.userId === userId ? earlier.shown : undefined;
  const shown = { ...before, ...Object.fromEntries(known) } as Partial<T>;
  const text = userId && keep && known.length ? JSON.stringify({ userId, shown }) : undefined;

  useEffect(() => {
    if (text) storage.set(KEY, text).catch(() => {});
  }, [text]);

  return shown;
}
