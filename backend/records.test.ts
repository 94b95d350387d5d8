import { mkdtempSync, readdirSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { openRecords } from "./records";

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
