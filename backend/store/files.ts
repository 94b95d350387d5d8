import { createCipheriv, createDecipheriv, createHash, createHmac, randomBytes } from "node:crypto";
import { createReadStream } from "node:fs";
import { open, rm, statfs } from "node:fs/promises";
import { join } from "node:path";
import { pipeline } from "node:stream";
import { buffer } from "node:stream/consumers";
import type { FastifyReply } from "fastify";
import { endingOf } from "../http/fileTypes";
import { notFound, Refusal } from "../http/requests";
import { later } from "../http/streamedTexts";
import type { Upload } from "../http/uploads";
import { newId, type Records, type Row } from "./records";

interface StoredFile {
  type: string;
  size: number;
  /** Who may open it at its address: whose it is, everybody who is signed in, or nobody. */
  readers: "owner" | "everybody" | "nobody";
  /** Makes this file's own key. It goes with the row: what a disk still holds of a deleted file opens no more. */
  salt: string;
  /** Shows that nobody changed the content. */
  tag: string;
  /** The same for the same content; files of former versions have none. */
  hash?: string;
}

interface FileOptions extends Partial<Pick<StoredFile, "readers">> {
  /** The sending key of the request: a file sent again, because an answer was lost, is the one that is there. */
  key?: string;
  id?: string;
}

/** Bytes that are encrypted before others get their turn. */
const turn = 1024 * 1024;
/** Bytes of the disk that all else leaves free, so that an SOS can always be stored. */
const reserve = 200 * 1024 * 1024;
const method = "aes-256-gcm";
/** No two files have the same key, so all may begin alike. */
const beginning = Buffer.alloc(12);

/** What people upload: encrypted bytes in a folder, and a row for each that says whose they are. */
export function createFiles(records: Records, dir: string, secret: Buffer) {
  const table = records.table<StoredFile>("files", { secret: true });
  const pathOf = (id: string) => join(dir, id);
  const keyOf = (salt: string) => createHmac("sha256", secret).update(salt).digest();
  /** Deleted accounts, for which a file may still be arriving. */
  const gone = new Set<string>();

  const write = async (id: string, bytes: Buffer) => {
    const salt = randomBytes(32).toString("hex");
    const cipher = createCipheriv(method, keyOf(salt), beginning);
    const hash = createHash("sha256");
    // An upgrade that was interrupted has left files, and writes them again.
    const file = await open(pathOf(id), "w", 0o600);
    try {
      for (let at = 0; at < bytes.length; at += turn) {
        const piece = bytes.subarray(at, at + turn);
        hash.update(piece);
        await file.appendFile(cipher.update(piece));
      }
      cipher.final();
      await file.sync();
    } finally {
      await file.close();
    }
    return { salt, tag: cipher.getAuthTag().toString("hex"), hash: hash.digest("hex") };
  };

  const read = ({ id, data }: Row<StoredFile>) => {
    const decipher = createDecipheriv(method, keyOf(data.salt), beginning);
    decipher.setAuthTag(Buffer.from(data.tag, "hex"));
    return pipeline(createReadStream(pathOf(id)), decipher, () => {});
  };

  const files = {
    /** Refuses what is no emergency once only the room for emergencies is left. */
    async needRoom() {
      const { bavail, bsize } = await statfs(dir);
      if (bavail * bsize >= reserve) return;
      console.error(`Only an SOS is still taken: the disk of ${dir} is nearly full. Please make room on it.`);
      throw new Refusal(507, "We have no room to keep this at the moment. Please try again later.");
    },
    /** Keeps a file and gives its id. */
    async add(owner: string, { bytes, type }: Upload, options: FileOptions = {}): Promise<string> {
      const { key, readers = "owner", id = newId() } = options;
      await files.needRoom();
      try {
        const lock = await write(id, bytes);
        if (gone.has(owner)) throw new Refusal(401, "This account was deleted.");
        const sent = key && `${key} ${lock.hash}`;
        const known = sent && table.byKey(sent);
        if (!known)
          return table.add(owner, { type, size: bytes.length, readers, ...lock }, { id, key: sent }).id;
        await rm(pathOf(id));
        return known.id;
      } catch (error) {
        await rm(pathOf(id), { force: true });
        throw error;
      }
    },

    /** May be part of a transaction: the bytes go once it has succeeded. */
    async remove(...ids: string[]) {
      for (const id of ids) table.remove(id);
      await null;
      const removed = ids.filter((id) => !table.get(id)).map(pathOf);
      for (const place of removed)
        await rm(place, { force: true }).catch((error) =>
          console.error(`${place} could not be deleted. Nothing opens it any more; please delete it.`, error),
        );
    },
    /** All that a person has uploaded, when the account goes. */
    forget(owner: string) {
      gone.add(owner);
      return files.remove(...table.of(owner).map(({ id }) => id));
    },

    /** Where the app finds a file: in a picture's `uri`, say. */
    addressOf: (id: string) => `/api/files/${id}`,
    /** Answers with a file, as a download: no browser shows it as a page. */
    send(reply: FastifyReply, reader: string, id: string) {
      const row = table.get(id);
      const readers = row?.data.readers;
      if (!row || !(readers === "everybody" || (readers === "owner" && row.owner === reader)))
        throw notFound("This file");
      const { type, size } = row.data;
      reply.headers({
        "Content-Type": type,
        "Content-Length": size,
        "Content-Disposition": `attachment; filename="yorva-zidezu.${endingOf(type)}"`,
      });
      return read(row);
    },
    /** A file as a text in an answer. Who may have it is for the endpoint to know. */
    base64(reply: FastifyReply, id: string) {
      const row = table.get(id);
      if (!row) throw notFound("This file");
      return later(reply, () => read(row).setEncoding("base64"));
    },
    /** The whole of it, for what is made of it here. */
    bytes(id: string) {
      const row = table.get(id);
      if (!row) throw notFound("This file");
      return buffer(read(row));
    },
    typeOf: (id: string) => table.get(id)?.data.type,
    hashOf: (id: string) => table.get(id)?.data.hash,
    /** What an export says of a person's files; of those that nobody opens, only that they are there. */
    copiesOf: (reply: FastifyReply, owner: string) =>
      table.of(owner).map(({ id, at, data: { type, readers } }) => ({
        id,
        at: new Date(at).toISOString(),
        content: readers === "nobody" ? type : `data:${type};base64,${files.base64(reply, id)}`,
      })),
  };
  return files;
}

export type Files = ReturnType<typeof createFiles>;
