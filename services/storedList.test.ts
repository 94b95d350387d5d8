import type { AuthUser } from "@/domain/user";
import { storage } from "@/platform/storage";
import { useAuthStore } from "@/stores/auth";
import { storedList, type Waiting } from "./storedList";

const KEY = "waiting";
const signIn = (_id: string) => useAuthStore.setState({ user: { _id } as AuthUser });
const item = (id: string, userId = "anna"): Waiting => ({ id, userId, retryCount: 0 });
const stored = async () => (JSON.parse((await storage.get(KEY)) ?? "[]") as Waiting[]).map(({ id }) => id);

let list: ReturnType<typeof storedList>;
const add = (...items: Waiting[]) => list.change((held) => [...held, ...items]);

beforeEach(async () => {
  await storage.remove(KEY);
  list = storedList(KEY);
  signIn("anna");
});

test("overlapping additions and flushes lose nothing and send nothing twice", async () => {
  await Promise.all([add(item("a")), add(item("b")), add(item("c"))]);
  const sent: string[] = [];
  const send = async ({ id }: Waiting) => {
    sent.push(id);
    if (id === "a") await add(item("late"));
    if (id === "b") throw new Error("no network");
  };

  const results = await Promise.all([list.flush(send), list.flush(send)]);
  expect(sent).toEqual(["a", "b", "c", "late"]);
  expect(results[0]).toEqual({ success: 3, failed: 1 });
  expect(results[1]).toEqual(results[0]);
  expect(await stored()).toEqual(["b"]);
});

test("a sent item has left the list before the next is tried, so that a closed app repeats nothing", async () => {
  await add(item("a"), item("b"));
  const left: string[][] = [];
  await list.flush(async () => void left.push(await stored()));
  expect(left).toEqual([["a", "b"], ["b"]]);
});

test("only the signed-in user's items are seen and sent, also when the user changes on the way", async () => {
  await add(item("a1"), item("b1", "bala"), item("a2"));
  const sent: string[] = [];
  await list.flush(async ({ id }) => {
    sent.push(id);
    signIn("bala");
  });
  expect(sent).toEqual(["a1", "b1"]);
  expect(await list.own()).toEqual([]);
  expect(await stored()).toEqual(["a2"]);
});

test("an item that fails is dropped after its third try", async () => {
  await add(item("new"), { ...item("tried"), retryCount: 3 });
  const fail = jest.fn().mockRejectedValue(new Error("no network"));
  const left = [];
  for (let i = 0; i < 3; i++) {
    await list.flush(fail);
    left.push(await stored());
  }
  expect(left).toEqual([["new"], ["new"], []]);
  expect(fail).toHaveBeenCalledTimes(4);
});

test("a list that cannot be read for a moment is not overwritten; a broken one starts anew", async () => {
  await add(item("a"));
  jest.spyOn(storage, "get").mockRejectedValueOnce(new Error("locked"));
  await expect(add(item("b"))).rejects.toThrow("locked");
  expect(await stored()).toEqual(["a"]);

  await storage.set(KEY, '[{"id":');
  await add(item("c"));
  expect(await stored()).toEqual(["c"]);
});
