import { existsSync } from "node:fs";
import { resolve } from "node:path";
import { promisify } from "node:util";
import { gzip } from "node:zlib";
import cookie from "@fastify/cookie";
import serveFiles from "@fastify/static";
import websocket from "@fastify/websocket";
import fastify, { type FastifyError, type FastifyInstance, type FastifyRequest } from "fastify";
import { z } from "zod";
import { listen } from "@/domain/symptoms/danger";
import { createContext, type Options } from "./context";
import { answering } from "./endpoint";
import { families } from "./endpoints";
import { askerOf, inTurn } from "./http/fairTurns";
import { fieldInWords, guest, notYours, Refusal } from "./http/requests";
import { plainLimit, readForm } from "./http/uploads";
import { diskTrouble } from "./store/dataDir";

/** Bytes of JSON that are surely read within a millisecond. */
const bytesInMs = 10_000;
const compress = promisify(gzip);
/** Characters from which on it is quicker to send an answer packed. */
const longAnswer = 10_000;

export async function createBackend(options: Options): Promise<FastifyInstance> {
  const app = fastify({ bodyLimit: plainLimit });
  await listen();
  const context = await createContext(options);

  app.setValidatorCompiler(({ schema }) => (data) => {
    const result = (schema as z.ZodType).safeParse(data);
    return result.success ? { value: result.data } : { error: result.error };
  });
  app.setErrorHandler<FastifyError | Refusal | z.ZodError>((error, request, reply) => {
    const { status, detail } = explain(error, request, options.dataDir);
    reply.code(status).send({ detail });
  });
  app.addContentTypeParser("multipart/form-data", { parseAs: "buffer" }, readForm);
  app.addHook("onClose", () => context.close());
  await app.register(cookie);
  await app.register(websocket, { options: { maxPayload: 4 * 1024 } });

  app.addHook("onRequest", async (request, reply) => {
    // The route decides, not the address as it was written: "/%61pi/" leads to the same routes as "/api/".
    const { url: route = "", config } = request.routeOptions;
    const isApiRoute = route.startsWith("/api/");
    reply.headers(isApiRoute ? answerHeaders : pageHeaders);
    if (options.appOrigin && request.headers.origin === options.appOrigin) allowOrigin(request, reply);
    if (request.method === "OPTIONS") return reply.code(204).send();
    if (isFromOtherSite(request, options.appOrigin))
      throw new Refusal(403, "This request came from another website.");
    if (!isApiRoute) return;

    const userId = context.sessions.userOf(request, reply, config.session);
    const user = userId && context.people.user(userId);
    if (user) request.user = user;
    else if (!config.open) throw signedOut();
  });
  // Reading a body takes time too. What is in files is not looked at here.
  app.addHook("preParsing", async (request, _, payload) => {
    const bytes = Math.min(Number(request.headers["content-length"] ?? plainLimit), plainLimit);
    if (request.method !== "GET") await inTurn(askerOf(request), () => {}, bytes / bytesInMs);
    return payload;
  });
  // Before a schema drops what its route does not read: a page left open may still speak for who was signed in before.
  app.addHook("preValidation", async (request) => {
    request.checkedFrom = performance.now();
    // The account may have been deleted while the request was still arriving.
    if (request.user && !context.people.has(request.user._id)) throw signedOut();
    if (!request.user) return;
    refuseOthers(request);
    // What a company keeps is its administrator's alone.
    const { companyId } = request.params as { companyId?: string };
    if (companyId !== undefined && companyId !== context.people.companyOf(request.user._id).company_id)
      throw notYours();
  });

  // Years of records are a megabyte of words that say much the same.
  app.addHook("onSend", async (request, reply, payload) => {
    const isLong = typeof payload === "string" && payload.length > longAnswer;
    if (!isLong || !/\bgzip\b/.test(String(request.headers["accept-encoding"]))) return payload;
    reply.removeHeader("content-length").headers({ "Content-Encoding": "gzip", Vary: "Accept-Encoding" });
    return compress(payload, { level: 1 });
  });

  const answer = answering(app, context.files);
  for (const family of families) family(answer, context);
  // Over this one the backend speaks by itself.
  app.get("/api/ws/:userId", { websocket: true }, (socket, request) =>
    context.sockets.join(request.user._id, socket, context.sessions.idOf(request)),
  );
  await serveApp(app, options.webDir);
  return app;
}

const signedOut = () => new Refusal(401, "Please sign in to continue.");

/**
 * Whether another website's page uses the cookie of the person who looks at it. The cookie itself stays away from
 * foreign sites, but pages at another port or subdomain count as the same site to it. Phones say nothing of this.
 */
const isFromOtherSite = ({ headers, method, ws }: FastifyRequest, appOrigin?: string) => {
  const { origin } = headers;
  if (!origin || origin === appOrigin) return false;
  // Browsers tell less when they open a socket.
  if (ws) return ![headers.host, headers["x-forwarded-host"]].includes(origin.replace(/^https?:\/\//, ""));
  return method !== "GET" && /^(cross|same)-site$/.test(String(headers["sec-fetch-site"]));
};

const idNames = ["userId", "user_id", "customerId", "customer_id", "providerUserId"];

/** Requests name the user by id; only the session says who that may be. No route needs to read these ids again. */
const refuseOthers = ({ user, params, query, body }: FastifyRequest) => {
  const own = (part: unknown, names: string[], value: string) =>
    names.every((name) => {
      const named = (part as Record<string, unknown> | null | undefined)?.[name];
      // A tab can have lost its user and still have the session's cookie.
      return !named || named === guest || named === value;
    });
  const allowed =
    own(query, idNames, user._id) &&
    // In a query it is whoever in the family the records are about.
    [params, body].every((part) => own(part, [...idNames, "patient_id"], user._id)) &&
    own(params, ["phone"], user.phone);
  if (!allowed) throw notYours();
};

/** The schema's own sentence where it has one. The library's are for developers: a person learns which field it is. */
const complaintOf = (issue: z.core.$ZodIssue) => {
  if (!/^(Invalid|Too|Unrecognized)/.test(issue.message)) return issue.message;
  const words = fieldInWords(issue.path.findLast((part) => typeof part === "string") ?? "request");
  const parts = { string: "characters", array: "entries" } as Partial<Record<string, string>>;
  if (issue.code === "too_big" && parts[issue.origin])
    return `Please keep the ${words} within ${issue.maximum} ${parts[issue.origin]}.`;
  return `Please check the ${words} and try again.`;
};

const explain = (error: FastifyError | Refusal | z.ZodError, request: FastifyRequest, dataDir: string) => {
  if (error instanceof Refusal) return { status: error.statusCode, detail: error.detail };
  if (error instanceof z.ZodError) {
    const issue = error.issues[0]!;
    const status = (issue.code === "custom" && issue.params?.status) || 400;
    return { status, detail: complaintOf(issue) };
  }
  if (error.code === "FST_ERR_CTP_BODY_TOO_LARGE") {
    const { megabytes } = request.routeOptions.config;
    const most = megabytes ? `stay below ${megabytes} MB` : "shorten it";
    return { status: 413, detail: `This is too large to send. Please ${most}.` };
  }
  if (error.statusCode && error.statusCode < 500) return { status: error.statusCode, detail: error.message };
  console.error(
    `${request.method} ${request.routeOptions.url} failed:`,
    diskTrouble(error, dataDir) ?? error,
  );
  return { status: 500, detail: "Something went wrong on our side. Please try again." };
};

const securityHeaders = {
  "X-Content-Type-Options": "nosniff",
  "X-Frame-Options": "DENY",
};

/** For the app's own pages. */
const pageHeaders = {
  ...securityHeaders,
  "Referrer-Policy": "same-origin",
  "Permissions-Policy": "geolocation=(self), camera=(self), microphone=(self)",
  "Content-Security-Policy":
    "default-src 'self'; img-src 'self' data: blob: https:; media-src 'self' data: blob:; style-src 'self' 'unsafe-inline'; connect-src 'self' ws: wss:; frame-ancestors 'none'; base-uri 'self'",
};

/** What the backend says of a person is kept by no browser or proxy, and is never a page. */
const answerHeaders = {
  ...securityHeaders,
  "Cache-Control": "no-store",
  "Content-Security-Policy": "default-src 'none'",
};

const allowOrigin = (request: FastifyRequest, reply: { headers(values: object): unknown }) =>
  reply.headers({
    "Access-Control-Allow-Origin": request.headers.origin,
    "Access-Control-Allow-Credentials": "true",
    "Access-Control-Allow-Methods": "GET, POST, PUT, PATCH, DELETE",
    "Access-Control-Allow-Headers": "Content-Type, Idempotency-Key",
  });

/**
 * The browser app: files as they are, index.html for every path that is a screen. Whoever comes for the first time
 * has no cookie, and gets a page in which the login stands already.
 */
async function serveApp(app: FastifyInstance, webDir?: string) {
  const root = webDir && resolve(webDir);
  const served = !!root && existsSync(root);
  if (served) {
    await app.register(serveFiles, {
      root,
      preCompressed: true,
      cacheControl: false,
      index: "index.html",
      setHeaders(reply, file) {
        const hashed = /[.-][0-9a-f]{32}\./.test(file);
        reply.setHeader("Cache-Control", hashed ? "public, max-age=31536000, immutable" : "no-cache");
      },
    });
    app.get("/", (request, reply) =>
      reply.sendFile(Object.keys(request.cookies).length ? "index.html" : "login.html"),
    );
  }
  app.setNotFoundHandler((request, reply) => {
    if (served && request.method === "GET" && !request.url.startsWith("/api/"))
      return reply.sendFile("index.html");
    return reply.code(404).send({ detail: "There is nothing at this address." });
  });
}
