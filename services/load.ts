import { createAsyncStoragePersister } from "@tanstack/query-async-storage-persister";
import {
  focusManager,
  hashKey,
  onlineManager,
  type Query,
  QueryClient,
  useQuery,
} from "@tanstack/react-query";
import { persistQueryClientRestore, persistQueryClientSubscribe } from "@tanstack/react-query-persist-client";
import { useIsFocused } from "expo-router";
import { useCallback, useRef, useState } from "react";
import { AppState } from "react-native";
import { isReplaced } from "@/platform/request";
import { storage } from "@/platform/storage";
import { onUserChange, signedInId, useAuthStore } from "@/stores/auth";
import { isOnline, subscribeToNetworkState } from "./networkState";

/**
 * The answers that screens have loaded. Kept for the whole run, so that a screen opened again shows what it
 * had while it asks anew. Without a network a load fails at once, and is tried again when there is one.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      gcTime: Number.POSITIVE_INFINITY,
      networkMode: "always",
      refetchOnReconnect: true,
      retry: false,
    },
  },
});

/** What the person has seen stays on the device, so that every screen opens with it when there is no network. */
const kept = {
  queryClient,
  maxAge: 30 * 24 * 3_600_000,
  persister: createAsyncStoragePersister({
    key: "answers",
    storage: { getItem: storage.get, setItem: storage.set, removeItem: storage.remove },
  }),
  dehydrateOptions: {
    shouldDehydrateQuery: ({ queryKey, state }: Query) =>
      useAuthStore.getState().keepLoggedIn && queryKey[0] === signedInId() && state.status === "success",
  },
};
persistQueryClientRestore(kept).catch(() => {});
persistQueryClientSubscribe(kept);

onUserChange((userId, former) => {
  if (!former) return;
  queryClient.clear();
  if (!userId) kept.persister.removeClient();
});

focusManager.setEventListener((setFocused) => {
  const listener = AppState.addEventListener("change", (state) => setFocused(state === "active"));
  return () => listener.remove();
});

onlineManager.setEventListener((setOnline) => subscribeToNetworkState((state) => setOnline(isOnline(state))));

/** For what is loaded quietly: nobody is told that a card could not be had, the console is. */
export const logged = async <T>(doing: string, answer: Promise<T>): Promise<T> => {
  try {
    return await answer;
  } catch (error) {
    if (!isReplaced(error)) console.error(`Error ${doing}:`, error);
    throw error;
  }
};

/** An empty answer is kept as `null`, which tells it from one that is still awaited. */
type Answer<T> = T extends undefined ? null : T;

interface LoadOptions {
  /** Milliseconds between loads while the screen is in front of the person. */
  poll?: number;
  /** Milliseconds for which an answer stands without being asked for again on a return to the screen. */
  reuse?: number;
}

/**
 * Loads what a screen shows: on opening, on every return to the screen or the app, and as often as `poll` says.
 *
 *     const plans = useLoad(["plans"], () => ask("GET /api/subscriptions/plans", {}));
 *     if (plans.loading) return <Loading />;
 *     if (plans.failed) return <Failed onRetry={plans.reload} busy={plans.refreshing} />;
 *
 * The key names the answer, and screens that use the same key share it: begin it with the user's id where the
 * answer is that user's own. While a part of it is `undefined` or `null`, as before the user is known, nothing
 * is loaded yet.
 */
export function useLoad<T>(
  key: readonly unknown[],
  load: (context: { signal: AbortSignal }) => Promise<T>,
  { poll, reuse }: LoadOptions = {},
) {
  const [refreshing, setRefreshing] = useState(false);
  const known = key.every((part) => part !== undefined && part !== null);
  const query = useQuery(
    {
      queryKey: key,
      queryFn: async (context) => ((await load(context)) ?? null) as Answer<T>,
      enabled: known,
      subscribed: useIsFocused(),
      refetchInterval: poll,
      staleTime: reuse,
    },
    queryClient,
  );
  const { data, error, errorUpdatedAt, refetch } = query;

  const reload = useCallback(async () => {
    if (!known) return;
    setRefreshing(true);
    await refetch();
    setRefreshing(false);
  }, [known, refetch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the hash stands for the key, which is a new list at every drawing
  const set = useCallback(
    (next: Answer<T> | ((held: Answer<T> | undefined) => Answer<T> | undefined)) => {
      // What is under way was asked before this was known.
      queryClient.cancelQueries({ queryKey: key, exact: true });
      queryClient.setQueryData<Answer<T>>(key, next);
    },
    [hashKey(key)],
  );

  const empty = data === undefined;
  const failed = empty && errorUpdatedAt > 0;
  // The library forgets why an empty query failed as soon as it tries again; the sentence on screen should stay.
  const reason = useRef<unknown>(null);
  if (error || !failed) reason.current = error;

  return {
    /** The last good answer; a failed load leaves it standing. */
    data,
    /** Nothing to show yet, and nothing has failed. */
    loading: empty && !errorUpdatedAt,
    /** Nothing to show, because it could not be loaded. */
    failed,
    /** Why the last load failed, for `detailOf`. */
    error: reason.current,
    /** When the last good answer came. Only who reads it is drawn again for an answer that says the same. */
    get answeredAt() {
      return query.dataUpdatedAt;
    },
    /** The person asked for a `reload` that is still under way. */
    refreshing,
    reload,
    /** Shows an answer that came another way, as after saving. */
    set,
  };
}
