import { randomBytes, randomInt } from "node:crypto";
import Database from "libsql";
import { Refusal } from "../http/requests";

/** One stored record: who it belongs to, when it came, and what it says. */
export interface Row<T> {
  id: string;
  owner: string;
  at: number;
  data: T;
}

interface TableOptions<T> {
  /** Fields that hold the id of a second person whom the row is about. */
  people?: (keyof T & string)[];
  /** What must not stand in a person's export: the whole table, as session hashes, or some fields. */
  secret?: true | (keyof T & string)[];
  /** Rows that one person can have, so that nobody's list takes long to read. */
  most?: number;
}

interface AddOptions {
  id?: string;
  /** One row per key; adding a second one fails. */
  key?: string;
  at?: number;
}

interface Page {
  limit?: number;
  /** Only rows from this moment on. */
  since?: number;
  oldestFirst?: boolean;
}
type Raw = { id: string; owner: string; at: number; data: string };

/** Characters of a row that is worth keeping in memory, and how many such rows each table keeps. */
const smallRow = 8_000;
const rowsKept = 1_000;

/** 24 hexadecimal digits, as every id on the wire. */
export const newId = () => randomBytes(12).toString("hex");

/** Rows of guests have an owner too, who is nobody. */
const isId = (owner: string) => /^[0-9a-f]{24}$/.test(owner);

const letters = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";
/** A code that people read out and type, without letters that look like digits. */
export const newCode = (length: number) =>
  Array.from({ length }, () => letters[randomInt(letters.length)]).join("");

const read = <T>(row: unknown): Row<T> => {
  const { data, ...rest } = row as Raw;
  return { ...rest, data: JSON.parse(data) };
};

type Table<T extends object> = ReturnType<typeof createTable<T>>;

function createTable<T extends object>(
  db: Database.Database,
  now: () => number,
  name: string,
  options: TableOptions<T>,
) {
  const { people = [], secret = [], most = 20_000 } = options;
  // Names and fields come from the code that declares a table, never from a request.
  const column = (field: string) => `json_extract(data, '$.${field}')`;
  db.exec(`CREATE TABLE IF NOT EXISTS "${name}" (
    id TEXT PRIMARY KEY, owner TEXT NOT NULL, key TEXT UNIQUE, at INTEGER NOT NULL, data TEXT NOT NULL);
    CREATE INDEX IF NOT EXISTS "${name}_owner" ON "${name}" (owner, at);`);
  const index = (field: string) =>
    db.exec(`CREATE INDEX IF NOT EXISTS "${name}_${field}" ON "${name}" (${column(field)}, at)`);
  people.forEach(index);

  const rows = `SELECT id, owner, at, data FROM "${name}"`;
  const newestFirst = "ORDER BY at DESC, rowid DESC";
  /** Reads the rows that have this value in a place. */
  const rowsBy = (place: string) => {
    const some = `${rows} WHERE ${place} = ? AND at >= ?`;
    const newest = db.prepare(`${some} ${newestFirst} LIMIT ?`);
    const oldest = db.prepare(`${some} ORDER BY at, rowid LIMIT ?`);
    return (value: string | number, { limit = -1, since = 0, oldestFirst = false }: Page = {}) =>
      (oldestFirst ? oldest : newest).all(value, since, limit).map(read<T>);
  };
  const values = "(id, owner, key, at, data) VALUES (?, ?, ?, ?, ?)";
  /** What goes with a person's account, and stands in their export. */
  const belongs = ["owner", ...people.map(column)].map((place) => `${place} = ?1`).join(" OR ");
  const sql = {
    add: db.prepare(`INSERT INTO "${name}" ${values}`),
    replace: db.prepare(`INSERT OR REPLACE INTO "${name}" ${values}`),
    get: db.prepare(`${rows} WHERE id = ?`),
    byKey: db.prepare(`${rows} WHERE key = ?`),
    all: db.prepare(`${rows} ORDER BY rowid`),
    count: db.prepare(`SELECT count(*) AS n FROM "${name}" WHERE owner = ?`),
    put: db.prepare(`UPDATE "${name}" SET data = ? WHERE id = ?`),
    moments: db.prepare(`SELECT at FROM "${name}" WHERE owner = ? ORDER BY at DESC`),
    remove: db.prepare(`DELETE FROM "${name}" WHERE id = ?`),
    removeBefore: db.prepare(`DELETE FROM "${name}" WHERE at < ?`),
    removeOf: db.prepare(`DELETE FROM "${name}" WHERE ${belongs}`),
    idsOf: db.prepare(`SELECT id FROM "${name}" WHERE ${belongs} ${newestFirst}`),
  };
  /** An export leaves out the ids of other people, and what is secret. */
  const unsaid = Object.fromEntries(
    [...people, ...(secret === true ? [] : secret)].map((field) => [field, undefined]),
  );
  const one = (row: unknown) => (row ? read<T>(row) : undefined);
  /** Small rows read lately: most requests read the same few, and only this process writes the file. */
  const lately = new Map<string, Row<T>>();

  const needPlace = (owner: string) => {
    if (isId(owner) && table.count(owner) >= most)
      throw new Refusal(409, "You have kept as much of this as there is room for.");
  };

  const table = {
    name,
    secret: secret === true,
    add(owner: string, data: T, { id = newId(), key, at = now() }: AddOptions = {}): Row<T> {
      needPlace(owner);
      sql.add.run(id, owner, key ?? null, at, JSON.stringify(data));
      return { id, owner, at, data };
    },
    /** Adds a row once: whoever sends the same again, because an answer was lost, gets the first one. */
    once: (owner: string, key: string | undefined, describe: () => T): Row<T> =>
      (key && table.byKey(key)) || table.add(owner, describe(), { key }),
    /** Adds a row in the place of the one with the same id or key, whoever that belonged to. */
    replace(owner: string, data: T, { id = newId(), key, at = now() }: AddOptions) {
      needPlace(owner);
      lately.clear();
      sql.replace.run(id, owner, key ?? null, at, JSON.stringify(data));
    },
    /** The same row may be handed to others: it is replaced with `put`, never changed in place. */
    get(id: string): Row<T> | undefined {
      const known = lately.get(id);
      if (known) return known;
      const raw = sql.get.get(id) as Raw | undefined;
      const row = one(raw);
      // What a transaction has written may still be undone.
      if (row && raw!.data.length <= smallRow && !db.inTransaction) {
        if (lately.size >= rowsKept) lately.clear();
        lately.set(id, row);
      }
      return row;
    },
    byKey: (key: string) => one(sql.byKey.get(key)),
    /** A person's own rows, newest first. */
    of: rowsBy("owner"),
    /** Everybody's rows, in the order in which they came. */
    all: () => sql.all.all().map(read<T>),
    /** When a person's rows came, newest first: thousands are read at once, as the index holds them. */
    moments: (owner: string) => (sql.moments.all(owner) as Raw[]).map(({ at }) => at),
    count: (owner: string) => (sql.count.get(owner) as { n: number }).n,
    put(id: string, data: T) {
      lately.delete(id);
      sql.put.run(JSON.stringify(data), id);
    },
    remove(id: string) {
      lately.delete(id);
      sql.remove.run(id);
    },
    /** Reads the whole table. Use it only where that keeps the table small. */
    removeBefore(moment: number) {
      lately.clear();
      sql.removeBefore.run(moment);
    },
    removeOf(person: string) {
      lately.clear();
      sql.removeOf.run(person);
    },
    /** What an export shows of a person, one row after the other: together they can be larger than memory. */
    *about(person: string) {
      for (const { id } of sql.idsOf.all(person) as Raw[]) {
        const row = table.get(id);
        if (row) yield { id, at: new Date(row.at).toISOString(), ...row.data, ...unsaid };
      }
    },
  };
  return {
    ...table,
    /** Declares the fields that rows are looked up by besides id and owner, and gives the table its `find`. */
    foundBy<Field extends keyof T & string>(...fields: Field[]) {
      fields.forEach(index);
      const byField = Object.fromEntries(fields.map((field) => [field, rowsBy(column(field))]));
      /** Rows whose field has this value, newest first. */
      const find = (field: Field, value: string | number, page?: Page) => byField[field]!(value, page);
      const counts = Object.fromEntries(
        fields.map((field) => [
          field,
          db.prepare(`SELECT count(*) AS n FROM "${name}" WHERE ${column(field)} = ? AND at <= ?`),
        ]),
      );
      /** How many there are until a moment, without reading them. */
      const countBy = (field: Field, value: string | number, until: number) =>
        (counts[field]!.get(value, until) as { n: number }).n;
      return { ...table, find, countBy };
    },
  };
}

/** Turns the data of one version into that of the next. It speaks SQL: today's tables may look different tomorrow. */
export type Migration = (db: Database.Database) => unknown;

/** All records of the backend: one SQLite file, one table per kind, each row a JSON record with an owner. */
export function openRecords(file: string, now: () => number = Date.now) {
  const db = new Database(file);
  db.pragma("journal_mode = WAL");
  // A confirmed answer must survive a power cut, not only a killed process.
  db.pragma("synchronous = FULL");
  // What is deleted must not stay readable in the file's free space.
  db.pragma("secure_delete = ON");
  // Nor in the journal beside it, where the last run may have left it.
  const emptyJournal = () => db.pragma("wal_checkpoint(TRUNCATE)");
  emptyJournal();
  const isNew = !db.prepare("SELECT name FROM sqlite_master").get();
  const tables = new Map<string, Table<object>>();
  /** SQLite itself has undone what found the disk full. */
  const undo = () => db.inTransaction && db.exec("ROLLBACK");
  const together = <R>(work: () => R): R => {
    if (db.inTransaction) return work();
    db.exec("BEGIN");
    try {
      const result = work();
      db.exec("COMMIT");
      return result;
    } catch (error) {
      undo();
      throw error;
    }
  };

  return {
    /** Takes the steps that this data has not taken yet, each whole or not at all. */
    async upgrade(steps: Migration[]) {
      const { user_version: taken } = db.prepare("PRAGMA user_version").get() as { user_version: number };
      if (taken > steps.length)
        throw new Error(`${file} comes from a newer version of the backend. Please start that one.`);
      for (const [done, step] of steps.entries()) {
        if (done < taken) continue;
        db.exec("BEGIN");
        try {
          if (!isNew) await step(db);
          db.exec(`PRAGMA user_version = ${done + 1}; COMMIT`);
        } catch (error) {
          undo();
          throw error;
        }
      }
    },
    table<T extends object>(name: string, options: TableOptions<T> = {}): Table<T> {
      const table = createTable<T>(db, now, name, options);
      tables.set(name, table as unknown as Table<object>);
      return table;
    },
    /** All or nothing, also when the process is killed inside. Work that is part of such work joins it. */
    together,
    /** Removes every trace of a person in one step. Rows can be owned by their id or their phone number. */
    forget(...names: string[]) {
      together(() => {
        for (const table of tables.values()) for (const name of names) table.removeOf(name);
      });
      emptyJournal();
    },
    /** All that is stored about a person, and what else there is, as the pieces of a JSON text. */
    *everythingOf(person: string, others: Record<string, Iterable<object>>) {
      const shown = [...tables.values()].filter((table) => !table.secret);
      const stored = shown.map((table) => [table.name, table.about(person)] as const);
      let before = "{";
      for (const [name, rows] of [...stored, ...Object.entries(others)]) {
        yield `${before}\n${JSON.stringify(name)}: [`;
        before = "";
        for (const row of rows) {
          yield `${before}\n${JSON.stringify(row, null, 2)}`;
          before = ",";
        }
        yield "]";
        before = ",";
      }
      yield "}";
    },
    close() {
      try {
        // Whoever copies the one file has all.
        emptyJournal();
      } catch {
        // Not on a full disk: there the journal stays, and is read at the next start.
      }
      db.close();
    },
  };
}

export type Records = ReturnType<typeof openRecords>;
