import {
  focusManager,
  hashKey,
  onlineManager,
  QueryClient,
  type QueryKey,
  useQuery,
} from "@tanstack/react-query";
import { useIsFocused } from "expo-router";
import { useCallback, useRef, useState } from "react";
import { AppState } from "react-native";
import type { AnswerOf, Api, Endpoint, PathValues } from "@/domain/api";
import { type Given, isReplaced, read } from "@/platform/request";
import { onUserChange, signedInId, useUserId } from "@/stores/auth";
import { keepAnswers, orKept } from "./keptAnswers";
import { isOnline, subscribeToNetworkState } from "./network/networkState";
import { useShownSince } from "./shownSince";

/**
 * The answers that screens have loaded. Held for the whole run, so that a screen opened again shows what it
 * had while it asks anew. Without a network a load fails at once, and is tried again when there is one.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      gcTime: Number.POSITIVE_INFINITY,
      networkMode: "always",
      persister: orKept,
      refetchOnReconnect: true,
      retry: false,
    },
  },
});

const answers = queryClient.getQueryCache();
keepAnswers(answers);
/** For who has signed out. */
export const forgetAnswersOf = (owner: string) => queryClient.removeQueries({ queryKey: [owner] });
onUserChange((_, former) => former && forgetAnswersOf(former));

/** Only the screen in front has active queries, see `subscribed` below. */
const noteShown = () => {
  isDue = false;
  const moments = answers.findAll({ type: "active" }).map(({ state }) => state.dataUpdatedAt || Infinity);
  useShownSince.setState({ moment: Math.min(...moments) });
};
let isDue = false;
answers.subscribe(({ type }) => {
  // A screen that opens changes dozens of them at once.
  if (isDue || (type !== "updated" && type !== "observerAdded" && type !== "observerRemoved")) return;
  isDue = true;
  setTimeout(noteShown);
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

type Question = Extract<Endpoint, `GET ${string}`>;

/** What is asked for. Some of it may not be known yet, as before the user is. */
type Asked<Name extends Question> = {
  [Part in keyof (PathValues<Name> & Omit<Api[Name], "answer" | "plain">)]:
    | (PathValues<Name> & Omit<Api[Name], "answer" | "plain">)[Part]
    | null
    | undefined;
};

/** The name of an answer: what was asked for. Screens that ask for the same share it. */
export const keyOf = (name: Question, given: object = {}, part?: PropertyKey): QueryKey => [
  name,
  Object.values(given).some(isUnknown) ? undefined : given,
  ...(part ? [part] : []),
];

const isUnknown = (value: unknown) => value === undefined || value === null;

/** Nobody is ever shown what another person has loaded. */
const ownKey = (key: QueryKey, userId = signedInId()) => [userId ?? null, ...key];

/** What is held of an answer, and since when. */
export const heldAnswer = <Name extends Question>(name: Name, given: Asked<Name>) => {
  const { data, dataUpdatedAt = 0 } =
    queryClient.getQueryState<AnswerOf<Name> | null>(ownKey(keyOf(name, given))) ?? {};
  return { data, answeredAt: dataUpdatedAt };
};

/** Holds an answer that came another way, as after saving. */
export const holdAnswer = <Name extends Question>(name: Name, given: Asked<Name>, answer: AnswerOf<Name>) =>
  queryClient.setQueryData<unknown>(ownKey(keyOf(name, given)), () => answer);

/** An empty answer is held as `null`, which tells it from one that is still awaited. */
type Answer<T> = T extends undefined ? null : T;

export interface LoadOptions {
  /** Milliseconds between loads while the screen is in front of the person. */
  poll?: number;
  /** Milliseconds for which an answer stands without being asked for again on a return to the screen. */
  reuse?: number;
  /** What was shown stays while another choice's answer is awaited. */
  steady?: boolean;
  /** Whose answer it is, where it is not the patient's. It is then held for this run only. */
  owner?: string;
}

/** What a screen knows of something that it loads; `Loaded` draws it. */
export interface Load<T = unknown> {
  /** The last good answer; a failed load leaves it standing. */
  data: T | undefined;
  /** Nothing to show yet, and nothing has failed. */
  loading: boolean;
  /** Nothing to show, because it could not be loaded. */
  failed: boolean;
  /** The person asked for a `reload` that is still under way. */
  refreshing: boolean;
  reload: () => Promise<unknown>;
  /** Why the last load failed, for `detailOf`. */
  error?: unknown;
}

interface AnswerOptions<Part> extends LoadOptions {
  /** The one part of the answer that is wanted. */
  take?: Part;
  /** What a failure says on the console after "Error ". */
  doing?: string;
}

/**
 * What an endpoint answers, for as long as a screen shows it: asked for on opening, on every return to the screen
 * or the app, and as often as `poll` says. Without a network it is what the person saw last.
 *
 *     const medications = useAnswer("GET /api/medications/:userId", { userId }, { take: "medications" });
 *
 * While a part of what is asked for is `undefined` or `null`, as before the user is known, nothing is loaded yet.
 */
export function useAnswer<Name extends Question, Part extends keyof AnswerOf<Name> | undefined = undefined>(
  name: Name,
  given: Asked<Name>,
  { take, doing = `loading ${name}`, ...options }: AnswerOptions<Part> = {},
) {
  type Wanted = Part extends keyof AnswerOf<Name> ? AnswerOf<Name>[Part] : AnswerOf<Name>;
  return useLoad(
    keyOf(name, given, take),
    async () => {
      const answer = await logged(doing, read(name, given as Given<Name>));
      return (take ? answer[take] : answer) as Wanted;
    },
    options,
  );
}

/**
 * Like `useAnswer`, with a function of your own that loads: for what one endpoint alone does not answer. Begin the key
 * with `keyOf` the endpoint that it is about.
 */
export function useLoad<T>(
  key: QueryKey,
  load: (context: { signal: AbortSignal }) => Promise<T>,
  { poll, reuse, steady, owner }: LoadOptions = {},
) {
  const [refreshing, setRefreshing] = useState(false);
  const userId = useUserId();
  const ownedKey = ownKey(key, owner ?? userId);
  const known = !key.some(isUnknown);
  const query = useQuery(
    {
      queryKey: ownedKey,
      queryFn: async (context) => ((await load(context)) ?? null) as Answer<T>,
      enabled: known,
      subscribed: useIsFocused(),
      refetchInterval: poll,
      staleTime: reuse,
      placeholderData: (former, query) => (steady && query?.queryKey[0] === ownedKey[0] ? former : undefined),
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
      queryClient.cancelQueries({ queryKey: ownedKey, exact: true });
      queryClient.setQueryData<Answer<T>>(ownedKey, next);
    },
    [hashKey(ownedKey)],
  );

  const empty = data === undefined;
  const failed = empty && errorUpdatedAt > 0;
  // The library forgets why an empty query failed as soon as it tries again; the sentence on screen should stay.
  const reason = useRef<unknown>(null);
  if (error || !failed) reason.current = error;

  return {
    data,
    loading: empty && !errorUpdatedAt,
    failed,
    error: reason.current,
    /** When the last good answer came. Reading it draws a component again after each answer, even the same one. */
    get answeredAt() {
      return query.dataUpdatedAt;
    },
    /** Whether `steady` still shows the answer to the former choice. Only components that read it are drawn for it. */
    get isFormer() {
      return query.isPlaceholderData;
    },
    refreshing,
    reload,
    /** Asks again without the person having asked. */
    refresh: useCallback((): Promise<unknown> => refetch(), [refetch]),
    /** Shows an answer that came another way, as after saving. */
    set,
  };
}

type DataOf<Loads> = { [Name in keyof Loads]: Loads[Name] extends Load<infer T> ? T : never };

/** Several loads as one, for a page that needs them all. */
export function allOf<Loads extends Record<string, Load>>(loads: Loads): Load<DataOf<Loads>> {
  const all = Object.values(loads);
  const failed = all.filter((load) => load.failed);
  const awaited = all.some((load) => load.data === undefined);
  const data = Object.fromEntries(Object.entries(loads).map(([name, load]) => [name, load.data]));
  return {
    data: awaited ? undefined : (data as DataOf<Loads>),
    loading: awaited && !failed.length,
    failed: failed.length > 0,
    error: failed[0]?.error,
    refreshing: all.some((load) => load.refreshing),
    reload: () => Promise.all((failed.length ? failed : all).map((load) => load.reload())),
  };
}
