import { randomUUID } from "node:crypto";
import type { FastifyReply } from "fastify";
import { askerOf, inTurn } from "./fairTurns";

declare module "fastify" {
  interface FastifyReply {
    /** Long texts that are read only while the answer is sent, by the mark that stands in their place. */
    later?: Map<string, () => AsyncIterable<string>>;
  }
}

/** A text for an answer, too long to be held in memory or to be written at once. */
export const later = (reply: FastifyReply, read: () => AsyncIterable<string>) => {
  const mark = `later-${randomUUID()}`;
  reply.later = (reply.later ?? new Map()).set(mark, read);
  return mark;
};

/** Milliseconds of a long answer after which others get their turn. */
const turn = 5;

/** The pieces of an answer with such texts in their places. */
export async function* complete(pieces: Iterable<string>, { later, request }: FastifyReply) {
  let began = performance.now();
  for (const piece of pieces) {
    for (const part of piece.split(/(later-[0-9a-f-]{36})/)) {
      const text = later?.get(part);
      if (text) yield* text();
      else yield part;
    }
    const spent = performance.now() - began;
    if (spent < turn) continue;
    await new Promise(setImmediate);
    // What went into a file was not taken from the thread.
    await inTurn(askerOf(request), () => {}, Math.min(spent, 2 * turn));
    began = performance.now();
  }
}
