import { randomBytes } from "node:crypto";
import {
  chmodSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  statSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import Database from "libsql";

/** What to do when the disk does not do its part, for whoever runs the backend; nothing for another error. */
export const diskTrouble = ({ code = "", path }: NodeJS.ErrnoException, dir: string) => {
  if (/^(ENOSPC|EDQUOT|SQLITE_FULL)$/.test(code))
    return `The disk of ${dir} is full. Nothing can be stored before there is room on it.`;
  if (/^SQLITE_(CORRUPT|NOTADB)/.test(code))
    return `${join(dir, "yorva.sqlite")} is damaged. Put it back from a copy while the backend does not run.`;
  if (/^(ENOENT|EACCES|EPERM|EROFS|EIO|SQLITE_(READONLY|CANTOPEN|IOERR))/.test(code))
    return `${path ?? join(dir, "yorva.sqlite")} cannot be read or written (${code}). Check the disk and the rights on it.`;
  return undefined;
};

const isFilled = (file: string) => existsSync(file) && statSync(file).size > 0;

const isSound = (file: string) => {
  try {
    const db = new Database(file);
    const [result] = db.pragma("quick_check(1)") as { quick_check: string }[];
    db.close();
    return result?.quick_check === "ok";
  } catch {
    return false;
  }
};

/**
 * The folder of all data, for one backend at a time, and for the eyes of its owner only. Where something in it was
 * lost, the backend does not begin anew over what is left.
 */
export function openDataDir(dir: string) {
  mkdirSync(dir, { recursive: true, mode: 0o700 });
  const [lockFile, records, outbox, key] = ["lock", "yorva.sqlite", "outbox.jsonl", "key"].map((name) => {
    const file = join(dir, name);
    // Files that come with the database get the rights that it has.
    if (name !== "key") writeFileSync(file, "", { flag: "a", mode: 0o600 });
    return file;
  }) as [string, string, string, string];
  for (const name of readdirSync(dir))
    if (/^(lock$|key$|yorva\.|outbox\.)/.test(name)) chmodSync(join(dir, name), 0o600);
  const files = join(dir, "files");
  mkdirSync(files, { recursive: true, mode: 0o700 });

  // A second backend on the same data would miss what this one changes. The lock ends with the process.
  const lock = new Database(lockFile);
  lock.exec("BEGIN EXCLUSIVE");

  const trouble = () => {
    const wasUsed = isFilled(key) || isFilled(outbox) || readdirSync(files).length > 0;
    if (!isFilled(records)) return wasUsed && `${records} is empty or missing.`;
    if (!isSound(records)) return `${records} is damaged.`;
    return (
      !isFilled(key) &&
      readdirSync(files).length > 0 &&
      `${key} is empty or missing: it opens what is in ${files}.`
    );
  };
  const found = trouble();
  if (found) {
    lock.close();
    throw new Error(`${found} Put it back from a copy, or move ${dir} away to begin anew.`);
  }

  return {
    records,
    outbox,
    files,
    /** Opens what people have uploaded. Made last at the first start: it shows that there were records. */
    secret() {
      if (!isFilled(key)) writeFileSync(key, randomBytes(32), { mode: 0o600, flush: true });
      return readFileSync(key);
    },
    close: () => lock.close(),
  };
}
