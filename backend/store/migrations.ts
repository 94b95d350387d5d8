import { typeOf } from "../http/fileTypes";
import type { Files } from "./files";
import type { Migration } from "./records";

/** A picture or page that stood in a record as Base64, as a file. */
const fileOf = (base64: string) => {
  const bytes = Buffer.from(base64, "base64");
  return { bytes, type: typeOf(bytes)?.type ?? "application/octet-stream" };
};

/**
 * How stored data follows the code: when a record's shape changes, a step turns what is stored into the new shape.
 * A step that was released is never changed, only followed by the next one.
 */
export const migrations = (files: Files): Migration[] => [
  // The visits of paramedics were the first bookings; now they stand among all the others.
  (db) =>
    db.exec(`ALTER TABLE paramedic_visits RENAME TO bookings; DROP INDEX paramedic_visits_owner;
      UPDATE bookings SET data = json_object(
        'kind', 'paramedic', 'details', json(data), 'price', 0, 'amount', 0, 'booked', at);`),
  // Pictures of the chat and scanned pages of policies stood in records; now they are files.
  async (db) => {
    type Raw = { id: string; owner: string; data: string };
    for (const { id, owner, data } of db.prepare("SELECT id, owner, data FROM chat_pictures").all() as Raw[])
      await files.add(owner, fileOf(JSON.parse(data).base64), { id });
    db.exec("DROP TABLE chat_pictures");

    for (const { id, owner, data } of db.prepare("SELECT id, owner, data FROM policy_pages").all() as Raw[]) {
      const pages = [];
      for (const { base64, uri, ...page } of JSON.parse(data).policyDocumentPages)
        pages.push({ ...page, file: await files.add(owner, fileOf(base64)) });
      db.prepare("UPDATE policy_pages SET data = ? WHERE id = ?").run(JSON.stringify({ pages }), id);
    }
  },
  // Codes for the sign-in are kept nowhere any more.
  (db) =>
    db.exec(
      "DROP TABLE codes; DELETE FROM messages WHERE data ->> 'text' LIKE '______ is your Yorva Zidezu code.%'",
    ),
  // A booking's key names its kind.
  (db) => db.exec("UPDATE bookings SET key = data ->> 'kind' || ' ' || key"),
  // Of a face scan, a level of stress or tiredness grows with it.
  (db) => {
    if (!db.prepare("SELECT 1 FROM sqlite_master WHERE name = 'screenings'").get()) return;
    const [tired, stressed] = ["fatigue_level", "stress_indicators"].map(
      (id) => `'$.structured_data.indicators.${id}.score'`,
    );
    db.exec(`UPDATE screenings SET data = json_replace(data,
      ${tired}, 100 - (data ->> ${tired}), ${stressed}, 110 - (data ->> ${stressed}))`);
  },
];
