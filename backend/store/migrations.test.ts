import { mkdtempSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import Database from "libsql";
import { startTestBackend } from "../testing";

/** The tables of the first version. */
const tables = `accounts profiles policy_pages companies inbox daily_logs cases messages sessions family_links
  dependents points referral_codes subscriptions codes consents farewells service_interests dismissed_nudges
  push_devices chat chat_pictures chat_reads paramedic_visits`.split(/\s+/);

const asha = "64f000000000000000000001";
const photo = "64f000000000000000000002";
const phone = "9876543210";
const page = { id: "page_1", base64: "/9j/QUJD", pageNumber: 1 };

/** What Asha left in them: the table, the row's id and key, and what it says. */
const rows: [string, string, string | null, object][] = [
  ["accounts", asha, phone, { phone, name: "Asha Rao", patientId: "YZ23456789", user_type: "individual" }],
  ["profiles", asha, "YZ23456789", { fullName: "Asha Rao", userId: asha, phone, patientId: "YZ23456789" }],
  ["policy_pages", asha, null, { policyDocumentPages: [{ ...page, uri: "file:///1.jpg" }] }],
  ["chat_pictures", photo, null, { supportId: "1", type: "image/png", base64: "iVBORw0KGgo=" }],
  [
    "messages",
    "64f000000000000000000003",
    null,
    { to: phone, text: "123456 is your Yorva Zidezu code. It is" },
  ],
  [
    "paramedic_visits",
    "64f000000000000000000004",
    null,
    { patient_id: asha, service_type: "medication", frequency: "weekly", hospital_name: "City Hospital" },
  ],
];

test("the data of the first version goes on in this one", async () => {
  const dataDir = mkdtempSync(join(tmpdir(), "yorva-"));
  const db = new Database(join(dataDir, "yorva.sqlite"));
  for (const table of tables)
    db.exec(`CREATE TABLE ${table} (
        id TEXT PRIMARY KEY, owner TEXT NOT NULL, key TEXT UNIQUE, at INTEGER NOT NULL, data TEXT NOT NULL);
      CREATE INDEX ${table}_owner ON ${table} (owner, at)`);
  for (const [table, id, key, data] of rows)
    db.prepare(`INSERT INTO ${table} VALUES (?, ?, ?, ?, ?)`).run(
      id,
      asha,
      key,
      Date.now(),
      JSON.stringify(data),
    );
  db.close();

  const backend = await startTestBackend({ dataDir });
  await backend.restart();
  const { id, get } = await backend.signIn(phone);
  expect(id).toBe(asha);
  expect((await get(`/api/customer/profile/${asha}?documents=true`)).body).toMatchObject({
    fullName: "Asha Rao",
    policyDocumentPages: [page],
  });
  expect((await get(`/api/files/${photo}`)).reply.headers["content-type"]).toBe("image/png");
  expect((await get(`/api/paramedic-subscription/patient/${asha}`)).body.subscriptions).toMatchObject([
    { hospital_name: "City Hospital" },
  ]);
});
