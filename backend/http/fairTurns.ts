import type { FastifyRequest } from "fastify";

/** Milliseconds of the one thread that a person may take at once, and the share of it that they have after that. */
const atOnce = 80;
const share = 0.2;
/** What a short answer takes: it holds up nobody. */
const nothing = 0.5;
/** When each person will have had no more than their share. */
const even = new Map<string, number>();

const charge = (person: string, ms: number) => {
  if (ms < nothing) return;
  const now = performance.now();
  even.set(person, Math.max(now, even.get(person) ?? 0) + ms / share);
  if (even.size > 1000) for (const [other, at] of even) if (at < now) even.delete(other);
};

/** Whose turn it is. Someone's call for help does not wait for what else they asked for. */
export const askerOf = ({ user, ip, routeOptions }: FastifyRequest) =>
  `${user?._id ?? ip} ${routeOptions.config.urgent ? "urgent" : ""}`;

/**
 * One thread answers everybody. Whoever has taken much of it waits until others had their turn: a hundred long lists or
 * texts at once, sent by one person, hold up nobody's SOS. `spent` are milliseconds that went into the request before.
 */
export async function inTurn<Answer>(person: string, work: () => Answer, spent = 0) {
  charge(person, spent);
  const left = () => (even.get(person) ?? 0) - performance.now() - atOnce / share;
  for (let ms = left(); ms > 0; ms = left()) await new Promise((resolve) => setTimeout(resolve, ms));
  const start = performance.now();
  try {
    return work();
  } finally {
    charge(person, performance.now() - start);
  }
}
