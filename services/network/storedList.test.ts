import type { AuthUser } from "@/domain/user";
import { storage } from "@/platform/storage";
import { useAuthStore } from "@/stores/auth";
import { storedList, type Waiting } from "./storedList";

const KEY = "waiting";
const signIn = (_id: string) => useAuthStore.setState({ user: { _id } as AuthUser });
let moment = 0;
const item = (id: string, userId = "anna"): Waiting => ({ id, userId, retryCount: 0, timestamp: moment++ });

/** What the app finds when it is opened again. */
const stored = async () => (await storedList(KEY).own()).map(({ id }) => id);

let list: ReturnType<typeof storedList>;
const add = async (...items: Waiting[]) => {
  for (const one of items) await list.put(one);
};

beforeEach(async () => {
  await storage.removeMany(await storage.keys());
  list = storedList(KEY);
  signIn("anna");
});
afterEach(() => jest.restoreAllMocks());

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

test("two tabs that write at the same moment keep what each of them added", async () => {
  const otherTab = storedList(KEY);
  await Promise.all([list.put(item("here")), otherTab.put(item("there"))]);
  expect(await stored()).toEqual(["here", "there"]);
  await Promise.all([list.remove("there"), otherTab.put(item("later"))]);
  expect(await stored()).toEqual(["here", "later"]);
});

test("what an earlier version left in one list is sent once", async () => {
  await storage.set(KEY, JSON.stringify([item("a"), item("b1", "bala")]));
  const sent: string[] = [];
  const send = async ({ id }: Waiting) => void sent.push(id);
  await Promise.all([list.own(), list.flush(send)]);
  await storedList(KEY).flush(send);
  expect(sent).toEqual(["a"]);
  signIn("bala");
  expect(await stored()).toEqual(["b1"]);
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
  signIn("anna");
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

test("a browser that refuses its storage holds everything for as long as the app runs", async () => {
  for (const way of ["get", "set", "remove", "keys"] as const)
    jest.spyOn(storage, way).mockRejectedValue(new Error("refused"));
  await expect(list.own()).rejects.toThrow("refused");
  await expect(list.put(item("a"))).rejects.toThrow("refused");
  await expect(list.put(item("b"))).rejects.toThrow("refused");
  const sent: string[] = [];
  await list.flush(async ({ id }) => void sent.push(id));
  expect(sent).toEqual(["a", "b"]);
  expect(await list.own()).toEqual([]);
});

test("one broken text hides no other item", async () => {
  await add(item("a"), item("b"));
  await storage.set((await storage.keys())[0]!, '{"id":');
  expect(await stored()).toHaveLength(1);
});
