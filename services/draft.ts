import { useCallback, useEffect, useRef, useState } from "react";
import { answerStore } from "@/platform/answerStore";
import { onUserChange, useAuthStore } from "@/stores/auth";

/** What was begun in this run of the app, also by people who do not stay signed in. */
const begun = new Map<string, unknown>();
onUserChange(() => begun.clear());

const keyOf = (name: string) => `draft ${useAuthStore.getState().user?._id} ${name}`;

/** Kept beside the answers, so that it goes with them when the person signs out. */
const store = (key: string, draft: unknown) => {
  if (useAuthStore.getState().keepLoggedIn) answerStore.setMany([[key, draft]]).catch(() => {});
};

/**
 * What somebody has begun to fill in. It is there again after they left the screen or closed the app, until
 * `forget` says that it was sent. `draft` is `undefined` until the device has been asked.
 */
export function useDraft<T extends object>(name: string, empty: T) {
  const [key] = useState(() => keyOf(name));
  const [draft, setDraft] = useState<T | undefined>(() => begun.get(key) as T | undefined);
  const [isOld, setOld] = useState(!!draft);
  const latest = useRef(draft);
  const show = useCallback((next: T) => {
    latest.current = next;
    setDraft(next);
  }, []);

  useEffect(() => {
    if (latest.current) return;
    answerStore
      .getMany<T>([key])
      .catch(() => [undefined])
      .then(([kept]) => {
        // What was filled in meanwhile is newer.
        if (latest.current) return;
        setOld(!!kept);
        show(kept ?? empty);
      });
  }, [key, empty, show]);

  const change = useCallback(
    (next: (now: T) => T) => {
      const changed = next(latest.current ?? empty);
      show(changed);
      begun.set(key, changed);
      store(key, changed);
    },
    [key, empty, show],
  );
  const forget = useCallback(() => {
    begun.delete(key);
    answerStore.delMany([key]).catch(() => {});
    setOld(false);
  }, [key]);
  const beginAnew = useCallback(() => {
    forget();
    show(empty);
  }, [forget, empty, show]);
  return {
    draft,
    change,
    forget,
    beginAnew,
    /** It was begun before the screen was opened. */
    isOld,
  };
}
