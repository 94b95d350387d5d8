import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { openRecords } from "./records";

test("a row reads as it is stored, also after a transaction that failed", () => {
  const dir = mkdtempSync(join(tmpdir(), "yorva-"));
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
  rmSync(dir, { recursive: true });
});
