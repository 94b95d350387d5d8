import { mkdtempSync, readdirSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { type Migration, newId, openRecords } from "./records";

let dir: string;
beforeEach(() => {
  dir = mkdtempSync(join(tmpdir(), "yorva-"));
});
afterEach(() => rmSync(dir, { recursive: true }));

test("a row reads as it is stored, also after a transaction that failed", () => {
  const records = openRecords(join(dir, "records.sqlite"));
  const table = records.table<{ name: string }>("things");
  const { id } = table.add("me", { name: "first" });
  const name = () => table.get(id)?.data.name;
  expect(name()).toBe("first");
  table.put(id, { name: "second" });
  expect(name()).toBe("second");

  const failing = () =>
    records.together(() => {
      table.put(id, { name: "third" });
      expect(name()).toBe("third");
      throw new Error("No");
    });
  expect(failing).toThrow("No");
  expect(name()).toBe("second");
  records.forget("me");
  expect(name()).toBeUndefined();
  records.close();
});

test("what was deleted just before a power cut is in no file after the next start", () => {
  const file = join(dir, "records.sqlite");
  const table = openRecords(file).table("things");
  table.add("me", { name: "Zarina" });
  table.removeOf("me");
  const written = () =>
    readdirSync(dir)
      .map((name) => readFileSync(join(dir, name), "latin1"))
      .join();
  expect(written().includes("Zarina")).toBe(true);
  openRecords(file).close();
  expect(written().includes("Zarina")).toBe(false);
});

test("rows are found by the fields that the table declares, since a moment and up to a number", () => {
  const records = openRecords(join(dir, "records.sqlite"));
  const table = records.table<{ kind: string; size: number }>("things").foundBy("kind");
  for (const at of [1, 2, 3, 4]) table.add("me", { kind: at === 2 ? "odd" : "even", size: at }, { at });
  const sizes = (rows: ReturnType<typeof table.of>) => rows.map(({ data }) => data.size);

  expect(sizes(table.find("kind", "even"))).toEqual([4, 3, 1]);
  expect(sizes(table.find("kind", "even", { since: 3 }))).toEqual([4, 3]);
  expect(sizes(table.find("kind", "even", { limit: 2, oldestFirst: true }))).toEqual([1, 3]);
  expect(sizes(table.of("me", { since: 2, limit: 2 }))).toEqual([4, 3]);
  // @ts-expect-error: nothing finds rows by a field that the table did not declare.
  expect(() => table.find("size", 4)).toThrow();
  records.close();
});

test("data of an earlier version takes the steps that it has not taken, once and whole", async () => {
  const file = join(dir, "records.sqlite");
  const rename: Migration = (db) =>
    db.exec(`UPDATE things SET data = json_set(data, '$.name', data ->> 'title')`);
  const shout: Migration = (db) =>
    db.exec(`UPDATE things SET data = json_set(data, '$.name', data ->> 'name' || '!')`);
  const fail: Migration = (db) => {
    shout(db);
    throw new Error("No");
  };
  const open = async (steps: Migration[]) => {
    const records = openRecords(file);
    try {
      await records.upgrade(steps);
      return records.table<{ name?: string }>("things").of("me")[0]?.data.name;
    } finally {
      records.close();
    }
  };
  const first = openRecords(file);
  first.table<{ title: string }>("things").add("me", { title: "Tea" });
  first.close();

  expect(await open([rename])).toBe("Tea");
  await expect(open([rename, fail])).rejects.toThrow("No");
  for (const _ of [1, 2]) expect(await open([rename, shout])).toBe("Tea!");
  await expect(open([rename])).rejects.toThrow("newer version");
});

test("one person's list has an end, and another's still has room", () => {
  const [greedy, other] = [newId(), newId()];
  const notes = openRecords(":memory:").table<{ text: string }>("notes", { most: 2 });
  for (const text of ["one", "two"]) notes.add(greedy, { text });
  expect(() => notes.add(greedy, { text: "three" })).toThrow("as much of this as there is room for");
  notes.add(other, { text: "one" });
  expect([notes.count(greedy), notes.count(other)]).toEqual([2, 1]);
});
