import type { FastifyRequest } from "fastify";
import type { Listener } from "../answers/answer";
import type { Reply, Turn } from "../answers/conversations";
import type { Context } from "../context";
import type { User } from "../people/people";

/** What the assistant needs to do something for a person. */
export interface Tools extends Context {
  request: FastifyRequest;
  user: User;
  /** What was said before, oldest first. */
  before: readonly Turn[];
  /** What is known of whoever a message is about. */
  patient: Listener;
}

/** Does what a message asks for, if it is meant. */
export type Action = (text: string, tools: Tools) => Reply | undefined;

export const MY_BOOKINGS = { icon: "📋", label: "My Bookings", route: "/main/my-bookings" };
