import { Readable } from "node:stream";
import type { FastifyInstance, FastifyReply, FastifyRequest, HTTPMethods } from "fastify";
import type { z } from "zod";
import type { AnswerOf, Api, Endpoint, PathValues } from "@/domain/api";
import type { Context } from "./context";
import { endlessIn } from "./http/endless";
import { askerOf, inTurn } from "./http/fairTurns";
import { complete } from "./http/streamedTexts";
import { takingFiles } from "./http/uploads";
import type { User } from "./people/people";
import type { SessionKind } from "./people/sessions";
import type { Files } from "./store/files";

declare module "fastify" {
  interface FastifyRequest {
    /** The signed-in user. Absent only where a route is open to guests. */
    user: User;
    /** The moment from which on its body was checked: a long list takes a while. */
    checkedFrom: number;
  }
  interface FastifyContextConfig {
    /** Answers without a session; every other route answers 401. */
    open?: boolean;
    /** Whose session counts; the patient's when not given. */
    session?: SessionKind;
    megabytes?: number;
    urgent?: true;
  }
}

/** What an endpoint wants of a request. */
interface Rules {
  query?: z.ZodType;
  body?: z.ZodType;
  /** Checks the parts of the path that are no ids. */
  params?: z.ZodType;
  open?: boolean;
  session?: SessionKind;
  /** How much it takes in one request where its schema has an `upload`. */
  megabytes?: number;
  /** Bytes that it takes in one request, where a long list comes as text. */
  bodyLimit?: number;
  /** For emergencies: waits for nothing else of the same person, and may use the last room on the disk. */
  urgent?: true;
  preHandler?: (request: FastifyRequest) => Promise<void>;
}

/** A schema must read all that the contract lets the app send, and no other fields. */
type Fits<Read, Sent> = [Sent, Whole<Sent>] extends [Read, Whole<Read>]
  ? unknown
  : "This schema differs from the contract.";

/** The same type with all optional fields required, so that a schema that forgets one does not fit. */
type Whole<T> = T extends string ? T : T extends object ? { [Field in keyof T]-?: Whole<T[Field]> } : T;

/** Nothing need be returned where the contract names no answer. */
type Respond<Request, Answer> = object extends Answer
  ? (request: Request, reply: FastifyReply) => Promise<Answer> | Promise<void>
  : (request: Request, reply: FastifyReply) => Promise<Answer>;

/** Answers an endpoint of the contract: `answer("GET /api/health", { plain: true }, async () => ({ ok: true }))`. */
export type Answer = <Name extends Endpoint, Query extends z.ZodType, Body extends z.ZodType>(
  name: Name,
  rules: Rules &
    Omit<Api[Name], "query" | "body" | "answer"> & {
      query?: Query & (Api[Name] extends { query?: infer Sent } ? Fits<z.input<Query>, Sent> : never);
      body?: Body & (Api[Name] extends { body?: infer Sent } ? Fits<z.input<Body>, Sent> : never);
    },
  respond: Respond<
    FastifyRequest<{ Params: PathValues<Name>; Querystring: z.output<Query>; Body: z.output<Body> }>,
    AnswerOf<Name>
  >,
) => void;

/** The endpoints that begin with the same path segment, or belong together. */
export type EndpointFamily = (answer: Answer, context: Context) => void;

/** Makes the function with which the families answer. */
export const answering = (app: FastifyInstance, { needRoom }: Files) => {
  const answer = (
    name: Endpoint,
    { plain, query, body, params, open, session, megabytes, urgent, ...others }: Rules & { plain?: true },
    respond: (request: FastifyRequest, reply: FastifyReply) => Promise<unknown>,
  ) => {
    const [method, url] = name.split(" ") as [HTTPMethods, string];
    const checks = Object.entries({ params, querystring: query, body }).filter(([, check]) => check);
    // One account could fill the disk with one text, or keep everybody waiting while it is read.
    for (const endless of checks.flatMap(([, check]) => endlessIn(check!)))
      throw new Error(`${name} takes ${endless} in any length. Give it a longest one.`);
    app.route({
      method,
      url,
      schema: Object.fromEntries(checks),
      config: { open, session, megabytes, urgent },
      ...(megabytes && takingFiles(megabytes)),
      ...others,
      handler: async (request, reply) => {
        const spent = performance.now() - request.checkedFrom;
        // Whoever deletes makes room.
        if (!urgent && method !== "GET" && method !== "DELETE") await needRoom();
        const answer = await inTurn(askerOf(request), () => respond(request, reply), spent);
        const whole = plain ? answer : { success: true, ...(answer as object | undefined) };
        if (reply.later && !(whole instanceof Readable)) {
          reply.type("application/json");
          return Readable.from(complete([JSON.stringify(whole)], reply));
        }
        return whole ?? reply.code(204).send();
      },
    });
  };
  return answer as Answer;
};
