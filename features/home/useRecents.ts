import { router } from "expo-router";
import { useCallback, useEffect, useState } from "react";
import { loadRecentItems, type RecentlyVisitedEntry, trackVisit } from "./recents";

/** The screens to offer again, and the way to open one so that it is remembered. */
export function useRecents() {
  const [recents, setRecents] = useState<RecentlyVisitedEntry[]>([]);

  const refresh = useCallback(async () => {
    const found = await loadRecentItems();
    if (found) setRecents(found);
  }, []);

  useEffect(() => {
    refresh();
  }, [refresh]);

  const navigateAndTrack = useCallback(
    (path: string) => {
      trackVisit(path).then(refresh);
      router.push(path);
    },
    [refresh],
  );

  return { recents, navigateAndTrack };
}
