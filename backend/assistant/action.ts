import type { FastifyRequest } from "fastify";
import type { Reply, Turn } from "../answers/conversations";
import type { Context } from "../context";
import type { User } from "../people/people";

/** What the assistant needs to do something for a person. */
export interface Tools extends Context {
  request: FastifyRequest;
  user: User;
  /** What was said before, oldest first. */
  before: readonly Turn[];
}

/** Does what a message asks for, if it is meant. */
export type Action = (text: string, tools: Tools) => Reply | undefined;

export const MY_BOOKINGS = { icon: "📋", label: "My Bookings", route: "/main/my-bookings" };
