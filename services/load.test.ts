import { act, renderHook, waitFor } from "@testing-library/react-native";
import * as focus from "expo-router/build/useIsFocused";
import type { AuthUser } from "@/domain/user";
import { useAuthStore } from "@/stores/auth";
import { queryClient, useLoad } from "./load";

/** A backend whose answers come when the test says so. */
const backend = () => {
  const asked: { answer(value: string): Promise<void>; fail(): Promise<void> }[] = [];
  const load = jest.fn(
    () =>
      new Promise<string>((resolve, reject) =>
        asked.push({
          answer: (value) => act(async () => resolve(value)),
          fail: () => act(async () => reject(new Error("no answer"))),
        }),
      ),
  );
  return { asked, load };
};

const signIn = (_id: string | null) =>
  act(async () => useAuthStore.setState({ user: _id ? ({ _id } as AuthUser) : null }));

beforeEach(() => queryClient.clear());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test("a first load can fail and be tried again; a later failure leaves the last good answer standing", async () => {
  const { asked, load } = backend();
  const { result } = renderHook(() => useLoad(["list"], load));
  expect(result.current).toMatchObject({ loading: true, failed: false });

  await asked[0]!.fail();
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, failed: true }));

  act(() => void result.current.reload());
  expect(result.current).toMatchObject({ failed: true, refreshing: true, error: new Error("no answer") });
  await asked[1]!.answer("first");
  await waitFor(() =>
    expect(result.current).toMatchObject({ data: "first", failed: false, refreshing: false, error: null }),
  );

  act(() => void result.current.reload());
  await asked[2]!.fail();
  await waitFor(() =>
    expect(result.current).toMatchObject({ data: "first", failed: false, error: new Error("no answer") }),
  );
});

test("an answer that comes too late changes nothing", async () => {
  const { asked, load } = backend();
  const { result, rerender } = renderHook(({ id }: { id: string }) => useLoad(["case", id], load), {
    initialProps: { id: "a" },
  });
  rerender({ id: "b" });
  await asked[1]!.answer("b");
  await asked[0]!.answer("a");
  await waitFor(() => expect(result.current.data).toBe("b"));

  // Asked before the person saved something: what was saved stands.
  act(() => void result.current.reload());
  act(() => result.current.set("saved"));
  await asked[2]!.answer("b");
  await waitFor(() => expect(result.current).toMatchObject({ data: "saved", refreshing: false }));
});

test("polls only while the screen is in front, and loads at once on the way back", async () => {
  jest.useFakeTimers();
  const inFront = jest.spyOn(focus, "useIsFocused").mockReturnValue(true);
  const load = jest.fn(async () => "answer");
  const { rerender } = renderHook(() => useLoad(["case"], load, { poll: 3000 }));
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(load).toHaveBeenCalledTimes(3);

  inFront.mockReturnValue(false);
  rerender(undefined);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(load).toHaveBeenCalledTimes(3);

  inFront.mockReturnValue(true);
  rerender(undefined);
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(load).toHaveBeenCalledTimes(4);
});

test("waits for the user, and the next user sees nothing of the former one's", async () => {
  const load = jest.fn(async () => "private");
  const { result } = renderHook(() => useLoad([useAuthStore((state) => state.user?._id), "records"], load));
  expect(result.current.loading).toBe(true);
  act(() => void result.current.reload());
  expect(load).not.toHaveBeenCalled();

  await signIn("anna");
  await waitFor(() => expect(result.current.data).toBe("private"));
  await signIn(null);
  expect(result.current.data).toBeUndefined();
  expect(queryClient.getQueryCache().findAll({ predicate: ({ state }) => !!state.data })).toEqual([]);
});
