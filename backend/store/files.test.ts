import { readdirSync, readFileSync, statSync, truncateSync, writeFileSync } from "node:fs";
import fs from "node:fs/promises";
import { join } from "node:path";
import Database from "libsql";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
beforeEach(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9876543210");
  await asha.put(`/api/customer/profile/${asha.id}`, { fullName: "Asha Rao" });
});

const megabyte = 1024 * 1024;
const scan = (text: string, size = 0) => Buffer.from(`%PDF-1.7 ${text}`.padEnd(size, "x"));
const page = (content: Buffer, prefix = "") => ({ id: "pdf_1", base64: prefix + content.toString("base64") });
const save = (pages: object[], headers = {}) =>
  backend.call(
    asha.cookie,
    "PUT",
    `/api/customer/profile/${asha.id}`,
    { policyDocumentPages: pages },
    headers,
  );
const saved = async () =>
  (await asha.get(`/api/customer/profile/${asha.id}?documents=true`)).body.policyDocumentPages;
const inFolder = () => readdirSync(join(backend.dataDir, "files"));

test("a file opens for its owner alone, is kept by no cache and run by no browser", async () => {
  const content = scan("Asha's policy", 3 * megabyte);
  await save([page(content, "data:text/html;base64,")]);
  const [{ uri, base64 }] = await saved();
  expect(base64).toBe(content.toString("base64"));
  await backend.restart();

  const { reply } = await asha.get(uri);
  expect(reply.rawPayload.equals(content)).toBe(true);
  expect(reply.headers).toMatchObject({
    "content-type": "application/pdf",
    "content-disposition": expect.stringMatching(/^attachment/),
    "x-content-type-options": "nosniff",
    "cache-control": "no-store",
  });
  expect((await (await backend.signIn("9876543211")).get(uri)).status).toBe(404);
  expect((await backend.call("", "GET", uri)).status).toBe(401);
});

test("what is no file for this place, or too much, is refused with a sentence and leaves nothing", async () => {
  const refusals: [object[], number, RegExp][] = [
    [[page(Buffer.from("<html>"), "data:application/pdf;base64,")], 422, /choose a picture or a PDF/],
    [[page(scan("", 200_000)), page(Buffer.alloc(200_000))], 422, /choose a picture or a PDF/],
    [[{ id: "1", base64: 7 }], 422, /choose a picture or a PDF/],
    [[page(scan("", 32 * megabyte))], 413, /below 30 MB/],
    [[{ id: "line\n".repeat(50_000), base64: "" }], 400, /too long/],
  ];
  for (const [pages, status, detail] of refusals) {
    const answer = await save(pages);
    expect([answer.status, answer.body.detail]).toEqual([status, expect.stringMatching(detail)]);
  }
  expect(inFolder()).toEqual([]);
});

test("many small pages are taken as well as a large one", async () => {
  const pages = Array.from({ length: 30 }, (_, i) => page(scan(`${i}`, 70_000)));
  expect((await save(pages)).status).toBe(200);
  expect(await saved()).toMatchObject(pages);
});

test("the same sent again after a lost answer is kept once", async () => {
  const pages = [page(scan("one")), page(scan("two"))];
  for (const _ of [1, 2]) await save(pages, { "idempotency-key": "1" });
  await Promise.all([1, 2].map(() => save(pages, { "idempotency-key": "2" })));
  // The earlier ones go a moment after the answer.
  while (inFolder().length > 2) await new Promise(setImmediate);
  expect(await saved()).toMatchObject(pages);
});

test("the last room on the disk is for an SOS", async () => {
  const disk = await fs.statfs(backend.dataDir);
  jest.spyOn(fs, "statfs").mockResolvedValue({ ...disk, bavail: 100, bsize: megabyte });
  jest.spyOn(console, "error").mockImplementation();
  const log = { user_id: asha.id, mood: "good", emoji: "🙂", timestamp: "" };
  const diary = () => asha.post("/api/health/daily-log", log);
  const location = { latitude: 28.62, longitude: 77.21 };
  const sos = () =>
    asha.post("/api/customer/emergency/create", {
      type: "on_demand_paramedic",
      reason: "A fall",
      priority: "HIGH",
      location,
    });
  const [kept, called] = [await diary(), await sos()];
  jest.restoreAllMocks();
  expect([kept.status, called.status, (await diary()).status]).toEqual([507, 200, 204]);
});

/** As in a copy of which the pages come from two moments: what is looked up by its owner is not found. */
const loseIndexEntry = (file: string) => {
  const change = (sql: string) => {
    const db = new Database(file);
    db.exec(`PRAGMA writable_schema = ON; ${sql}; PRAGMA wal_checkpoint(TRUNCATE)`);
    db.close();
  };
  change(
    "CREATE TABLE kept AS SELECT * FROM sqlite_master WHERE name = 'accounts_owner'; DELETE FROM sqlite_master WHERE name = 'accounts_owner'",
  );
  change("INSERT INTO accounts VALUES ('1', '1', '1', 1, '{}')");
  change("INSERT INTO sqlite_master SELECT * FROM kept");
};

test.each([
  ["yorva.sqlite", "empty", (file: string) => truncateSync(file)],
  ["yorva.sqlite", "damaged", (file: string) => writeFileSync(file, "garbage".repeat(1000))],
  ["yorva.sqlite", "damaged", loseIndexEntry],
  ["key", "missing", (file: string) => truncateSync(file)],
])("the backend does not begin anew over a %s that is %s", async (name, trouble, harm) => {
  await save([page(scan("policy"))]);
  await backend.app.close();
  const file = join(backend.dataDir, name);
  const copy = readFileSync(file);
  // The times of files come in steps of some milliseconds.
  await new Promise((resolve) => setTimeout(resolve, 50));
  harm(file);
  const harmed = readFileSync(file);
  await expect(backend.restart()).rejects.toThrow(new RegExp(`${name} is .*${trouble}.*copy`));
  expect(readFileSync(file).equals(harmed)).toBe(true);

  writeFileSync(file, copy);
  await backend.restart();
  expect(await saved()).toHaveLength(1);
});

test("other users of the machine can read none of the data", async () => {
  await save([page(scan("policy"))]);
  const entries = readdirSync(backend.dataDir, { recursive: true, withFileTypes: true });
  const open = entries.filter((entry) => statSync(join(entry.parentPath, entry.name)).mode & 0o077);
  expect(open.map(({ name }) => name)).toEqual([]);
});
