import type { Query, QueryCache, QueryPersister } from "@tanstack/react-query";
import { answerStore } from "@/platform/answerStore";
import { useAuthStore } from "@/stores/auth";

/**
 * What a person has seen stays on the device, so that every screen opens with it when there is no network. It goes
 * when they sign out (see `stores/auth`), and nothing is kept of who does not want to stay signed in.
 */
const isKept = ({ queryKey: [owner] }: Query) => {
  const { user, keepLoggedIn } = useAuthStore.getState();
  return keepLoggedIn && !!user && owner === user._id;
};

const timeOf = (answer: string) => `time ${answer}`;

/** What the store has of each answer. */
let stored = new WeakMap<Query, unknown>();

const showKept = async (query: Query) => {
  if (query.state.data !== undefined || !isKept(query)) return;
  const [data, updatedAt] = await answerStore.getMany([query.queryHash, timeOf(query.queryHash)]);
  if (!updatedAt || data === undefined || query.state.data !== undefined || !isKept(query)) return;
  stored.set(query, data);
  query.setData(data, { updatedAt: updatedAt as number, manual: true });
};

/** Asks the backend, and meanwhile shows what was seen before. That stays when the backend does not answer. */
export const orKept: QueryPersister = async (ask, context, query) => {
  const kept = showKept(query).catch(() => {});
  try {
    return await ask(context);
  } catch (error) {
    await kept;
    throw error;
  }
};

/** Photos and scans: one text as long as a book among short ones. */
const holdsFile = (value: unknown): boolean =>
  typeof value === "string"
    ? value.length > 20_000
    : !!value && typeof value === "object" && Object.values(value).some(holdsFile);

const MONTH = 30 * 24 * 3_600_000;

const storedTimes = async () =>
  (await answerStore.keys()).map(String).filter((key) => key.startsWith(timeOf("")));

/** Answers go with their times. */
const forget = (times: string[]) =>
  answerStore.delMany(times.flatMap((time) => [time, time.slice(timeOf("").length)]));

const forgetOld = async () => {
  const times = await storedTimes();
  const moments = await answerStore.getMany<number>(times);
  await forget(times.filter((_, i) => Date.now() - (moments[i] ?? 0) > MONTH));
};

/** Writes each new answer once the screen stands that shows it. */
export function keepAnswers(cache: QueryCache) {
  const fresh = new Set<Query>();
  let tidied = false;

  const write = async () => {
    const queries = [...fresh];
    fresh.clear();
    for (const query of queries) {
      const { data, dataUpdatedAt } = query.state;
      if (data === undefined || !isKept(query)) continue;
      const entries: [string, unknown][] = [[timeOf(query.queryHash), dataUpdatedAt]];
      // An answer that says the same is the same object: a long list is not written again for its time.
      if (stored.get(query) !== data) {
        if (holdsFile(data)) continue;
        entries.push([query.queryHash, data]);
      }
      stored.set(query, data);
      await answerStore.setMany(entries);
    }
    if (!tidied) await forgetOld();
    tidied = true;
  };

  /**
   * A full store begins anew, but for what somebody has begun to fill in: nobody else has that. One that is refused
   * costs the person nothing but this.
   */
  const beginAnew = async () => {
    stored = new WeakMap();
    await forget(await storedTimes());
  };

  cache.subscribe((event) => {
    if (event.type !== "updated" || event.action.type !== "success") return;
    if (!fresh.size)
      setTimeout(
        () =>
          write()
            .catch(beginAnew)
            .catch(() => {}),
        1000,
      );
    fresh.add(event.query);
  });
}
