import type { AuthUser } from "@/domain/user";
import { useAuthStore } from "./auth";
import { useHealthScoreStore } from "./healthScore";

const { fetchScore, isCapabilityUnlocked, getScore } = useHealthScoreStore.getState();
const signIn = (_id: string) => useAuthStore.setState({ user: { _id } as AuthUser });

/** A backend whose answers come when the test says so. */
const asked: { answer(score: number): void; fail(): void }[] = [];
beforeEach(() => {
  asked.length = 0;
  global.fetch = jest.fn(
    () =>
      new Promise<Response>((resolve, reject) =>
        asked.push({
          answer: (score) => resolve(new Response(JSON.stringify({ success: true, healthScore: { score } }))),
          fail: () => reject(new TypeError("no network")),
        }),
      ),
  );
});
afterEach(() => jest.useRealTimers());

test("a score is asked for once in two minutes, and one that cannot be had locks nothing", async () => {
  jest.useFakeTimers({ now: 0, doNotFake: ["setImmediate", "nextTick"] });
  jest.spyOn(console, "error").mockImplementation();
  signIn("asha");
  const first = fetchScore("asha");
  asked[0]!.fail();
  await first;
  expect([getScore(), isCapabilityUnlocked(95)]).toEqual([0, true]);

  const second = fetchScore("asha");
  asked[1]!.answer(39);
  await second;
  expect([39, 40].map(isCapabilityUnlocked)).toEqual([true, false]);

  jest.setSystemTime(119_999);
  await fetchScore("asha");
  expect(asked).toHaveLength(2);
  jest.setSystemTime(120_000);
  fetchScore("asha");
  expect(asked).toHaveLength(3);
});

test("nothing of one person's score is left for the next, not even an answer that was still on its way", async () => {
  signIn("asha");
  const held = fetchScore("asha", true);
  asked[0]!.answer(90);
  await held;
  const late = fetchScore("asha", true);

  signIn("ravi");
  expect(useHealthScoreStore.getState()).toMatchObject({ score: null, loading: false });
  const own = fetchScore("ravi");
  asked[2]!.answer(20);
  await own;
  asked[1]!.answer(95);
  await late;
  expect(getScore()).toBe(20);
});
