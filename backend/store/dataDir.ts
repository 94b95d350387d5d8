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

/** When a file was changed or put in its place; no copying program can choose this time. */
const changeOf = (file: string) =>
  existsSync(file) ? String(statSync(file, { bigint: true }).ctimeNs) : undefined;

const isSound = (file: string) => {
  try {
    const db = new Database(file);
    // Nearly halves the time that a large file takes.
    db.pragma("mmap_size = 2000000000");
    const [result] = db.pragma("integrity_check(1)") as { integrity_check: string }[];
    db.close();
    return result?.integrity_check === "ok";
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
  const changed = changeOf(records);
  for (const name of readdirSync(dir))
    if (/^(lock$|key$|yorva\.|outbox\.)/.test(name)) chmodSync(join(dir, name), 0o600);
  const files = join(dir, "files");
  mkdirSync(files, { recursive: true, mode: 0o700 });

  // A second backend on the same data would miss what this one changes. The lock ends with the process.
  const lock = new Database(lockFile);
  lock.exec("BEGIN EXCLUSIVE");

  // What nobody has touched since the last run ended well need not be checked again: an SOS may be waiting.
  const sealFile = join(dir, "seal");
  const isSealed =
    existsSync(sealFile) && readFileSync(sealFile, "utf8") === changed && !isFilled(`${records}-wal`);
  const trouble = () => {
    const wasUsed = isFilled(key) || isFilled(outbox) || readdirSync(files).length > 0;
    if (!isFilled(records)) return wasUsed && `${records} is empty or missing.`;
    if (!isSealed && !isSound(records))
      return `${records} is damaged, as a copy can be that was made while the backend ran.`;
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
    /** Once the records are closed. */
    close() {
      if (!lock.open) return;
      try {
        writeFileSync(sealFile, changeOf(records)!, { mode: 0o600 });
      } catch {
        // Not on a full disk: then the next start checks all.
      }
      lock.close();
    },
  };
}
