import { Readable } from "node:stream";
import type { FastifyReply, FastifyRequest, RequestPayload } from "fastify";
import { z } from "zod";
import { type FileKind, typeOf } from "./fileTypes";
import { Refusal } from "./requests";

declare module "fastify" {
  interface FastifyRequest {
    /** The files that were taken out of the body while it arrived. */
    lifted?: Buffer[];
  }
}

/** A file as it came with a request. */
export interface Upload {
  bytes: Buffer;
  type: string;
}

const withoutPrefix = (text: string) => (text.startsWith("data:") ? text.slice(text.indexOf(",") + 1) : text);

/**
 * A file in a request, as in `z.object({ photo: upload("picture") })`: Base64, bare or as a data URL, or a part of a
 * form. The endpoint's rules say with `megabytes` how much it takes.
 */
export const upload = (...kinds: FileKind[]) =>
  z.custom<string | Blob>().transform((sent: unknown, context): Upload => {
    const bytes = typeof sent === "string" ? Buffer.from(withoutPrefix(sent), "base64") : sent;
    const found = Buffer.isBuffer(bytes) ? typeOf(bytes) : undefined;
    if (found && kinds.includes(found.kind)) return { bytes: bytes as Buffer, type: found.type };
    const wanted = kinds.map((kind) => `a ${kind}`).join(" or ");
    const message = `This file cannot be used. Please choose ${wanted}.`;
    context.addIssue({ code: "custom", message, params: { status: 422 } });
    return z.NEVER;
  });

const megabyte = 1024 * 1024;
/** Bytes of a body besides its files. */
export const plainLimit = 250_000;
/** A text in a body that is longer than this is a file. */
const longText = 100_000;
/** Bytes of a body that stay in it: small photos, thirty at most, are no longer than a text. */
const stayingLimit = plainLimit + 30 * longText;
/** Bytes of requests with files that one person may have under way: they are held in memory. */
const mostAtATime = 150 * megabyte;

/** Stands in the body in the place of a file; nobody types it. */
const markOf = (file: number) => `\\u0000${file}`;

/**
 * Takes the files out of a JSON text while it arrives, and writes them one behind the other into `space`. A body of
 * 30 MB that is read at once would hold up everybody's requests for a sixth of a second.
 */
async function* withoutFiles(body: Readable, files: Buffer[], space: Buffer) {
  /** What came since the last quote, or the end of a file that is not written yet. */
  let text = "";
  let start: number | undefined;
  let end = 0;
  let passed = 0;
  try {
    for await (const chunk of body.iterator({ destroyOnReturn: false }) as AsyncIterable<Buffer>)
      for (let at = 0; at < chunk.length; at += longText) {
        const piece = chunk.toString("latin1", at, at + longText);
        const quote = piece.indexOf('"');
        text += quote < 0 ? piece : piece.slice(0, quote);
        if (start === undefined && text.length > longText) {
          start = end;
          text = withoutPrefix(text);
        }
        if (start !== undefined) {
          if (text.includes("\\")) throw new Refusal(400, "One of the texts is too long. Please shorten it.");
          // Four letters stand for three bytes.
          const whole = quote < 0 ? text.length - (text.length % 4) : text.length;
          end += space.write(text.slice(0, whole), end, "base64");
          text = text.slice(whole);
        }
        if (quote < 0) continue;
        if (start !== undefined) text = markOf(files.push(space.subarray(start, end)) - 1);
        start = undefined;
        const lastQuote = piece.lastIndexOf('"');
        const out = text + piece.slice(quote, lastQuote + 1);
        passed += out.length;
        if (passed > stayingLimit) throw new Refusal(413, "This is too much text. Please shorten it.");
        yield Buffer.from(out, "latin1");
        text = piece.slice(lastQuote + 1);
      }
    yield Buffer.from(text, "latin1");
  } finally {
    // Nobody hears a refusal before they have sent all.
    body.resume();
  }
}

const putBack = (value: unknown, files: Buffer[]): unknown => {
  if (typeof value === "string") return value.startsWith("\0") ? files[Number(value.slice(1))] : value;
  if (Array.isArray(value)) return value.map((entry) => putBack(entry, files));
  if (!value || typeof value !== "object") return value;
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, putBack(entry, files)]));
};

const underWay = new Map<string, Set<FastifyRequest>>();
const lengthOf = ({ headers, routeOptions }: FastifyRequest) =>
  Number(headers["content-length"] ?? routeOptions.bodyLimit);

const makeRoom = (request: FastifyRequest, reply: FastifyReply) => {
  const { _id: user } = request.user;
  const own = underWay.get(user) ?? new Set();
  while ([...own, request].reduce((sum, each) => sum + lengthOf(each), 0) > mostAtATime) {
    // A phone that has lost its network says no goodbye: what never arrived must not keep the next one out.
    const stuck = [...own].find(({ raw }) => !raw.complete);
    if (!stuck)
      throw new Refusal(429, "Your other files are still being read. Please try again in a moment.");
    own.delete(stuck);
    stuck.raw.destroy();
  }
  underWay.set(user, own.add(request));
  reply.raw.once("close", () => {
    own.delete(request);
    if (!own.size) underWay.delete(user);
  });
};

/** What makes a route take files. */
export const takingFiles = (megabytes: number) => {
  const bodyLimit = Math.ceil((megabytes * megabyte * 4) / 3) + plainLimit;
  return {
    bodyLimit,
    async preParsing(request: FastifyRequest, reply: FastifyReply, payload: RequestPayload) {
      const { "content-type": type, "transfer-encoding": pieces } = request.headers;
      const bytes = lengthOf(request);
      // Fastify refuses it before it is read.
      if (bytes > bodyLimit) return payload;
      makeRoom(request, reply);
      if (!type?.includes("json")) return payload;
      if (pieces) throw new Refusal(411, "A request with files must say how long it is.");
      if (bytes <= longText) return payload;
      request.lifted = [];
      const rest = withoutFiles(payload, request.lifted, Buffer.allocUnsafe(Math.ceil(bytes * 0.75)));
      return Object.assign(Readable.from(rest), { receivedEncodedLength: bytes });
    },
    async preValidation(request: FastifyRequest) {
      if (request.lifted) request.body = putBack(request.body, request.lifted);
    },
  };
};

/** Reads forms, in which phones send recordings. */
export const readForm = async (request: FastifyRequest, body: Buffer) => {
  if (!request.routeOptions.config.megabytes) throw new Refusal(415, "This cannot be sent as a form.");
  const headers = { "content-type": request.headers["content-type"]! };
  // The types here are those of the app's toolkit, which knows other forms.
  const form = await new Response(body as never, { headers }).formData().catch(() => {
    throw new Refusal(400, "This form could not be read. Please send it again.");
  });
  const entries = [...(form as unknown as Iterable<[string, string | Blob]>)].map(async ([name, value]) => [
    name,
    typeof value === "string" ? value : Buffer.from(await value.arrayBuffer()),
  ]);
  return Object.fromEntries(await Promise.all(entries));
};
