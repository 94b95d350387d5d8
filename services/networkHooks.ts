import { useCallback, useEffect, useRef, useState } from "react";
import { useUserId } from "@/stores/auth";
import { getCachedData, preCacheCriticalData, setCachedData } from "./dataCache";
import { isOnline } from "./networkState";
import { useNetworkStatus } from "./networkStatus";
import { resilientRequest } from "./resilientRequest";

export function useResilientRequest() {
  return { request: resilientRequest, isOnline: useNetworkStatus().isOnline };
}

interface DataCacheOptions {
  cacheDuration?: number;
  /** Shows what is cached and fetches all the same; otherwise what is cached is good enough. */
  staleWhileRevalidate?: boolean;
}

interface CachedState<T> {
  data: T | null;
  loading: boolean;
  error: unknown;
  isStale: boolean;
}

const nothingYet = { data: null, loading: true, error: null, isStale: false };

/** Something that is fetched, and kept on the device to be shown at once or without a network. */
export function useDataCache<T>(
  key: string,
  fetcher: () => Promise<T>,
  { cacheDuration, staleWhileRevalidate = false }: DataCacheOptions = {},
) {
  const userId = useUserId();
  const network = useNetworkStatus();
  const [state, setState] = useState<CachedState<T>>(nothingYet);
  const latestFetcher = useRef(fetcher);
  latestFetcher.current = fetcher;
  const latestLoad = useRef(0);

  const load = useCallback(
    async (forced: boolean) => {
      const own = ++latestLoad.current;
      const show = (change: Partial<CachedState<T>>) => {
        if (own === latestLoad.current) setState((held) => ({ ...held, ...change }));
      };
      show({ loading: true, error: null });
      const cached = await getCachedData<T>(key);
      const stale = cached === null ? {} : { data: cached, isStale: true };
      if (!forced) show(stale);
      try {
        if (forced || (isOnline() && (cached === null || staleWhileRevalidate))) {
          const data = await latestFetcher.current();
          show({ data, isStale: false });
          await setCachedData(key, data, cacheDuration, userId);
        }
      } catch (error) {
        show({ ...stale, error });
      }
      show({ loading: false });
    },
    [key, cacheDuration, staleWhileRevalidate, userId],
  );

  useEffect(() => {
    setState(nothingYet);
    load(false);
    return () => {
      latestLoad.current++;
    };
  }, [load]);

  return { ...state, refresh: useCallback(() => load(true), [load]), isOnline: network.isOnline };
}

/** Keeps what a person may need without a network, as soon as it is known who that is. */
export function usePreCacheCriticalData(userId?: string, baseUrl?: string) {
  useEffect(() => {
    if (userId && baseUrl) preCacheCriticalData(userId, baseUrl);
  }, [userId, baseUrl]);
}
