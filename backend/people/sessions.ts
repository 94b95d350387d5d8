import { createHash, randomBytes } from "node:crypto";
import type { FastifyReply, FastifyRequest } from "fastify";
import { type Clock, day } from "../clock";
import type { Sockets } from "../http/sockets";
import type { Records } from "../store/records";

/** The provider portal signs in beside the patient, in the same browser. */
export type SessionKind = "patient" | "provider";

const cookieName: Record<SessionKind, string> = { patient: "session", provider: "provider_session" };
/** The longest that browsers keep a cookie. Sessions renew with use: an SOS must never meet an expired one. */
const lifetime = 400 * day;

interface Session {
  kind: SessionKind;
  /** Outlives the run of the app. */
  keep: boolean;
  renewed: number;
}

/** The tokens seen lately: to hash one takes longer than all else that a request asks of its session. */
const hashes = new Map<string, string>();

const hash = (token: string) => {
  const known = hashes.get(token);
  if (known) return known;
  const hashed = createHash("sha256").update(token).digest("hex");
  if (hashes.size >= 1000) hashes.clear();
  hashes.set(token, hashed);
  return hashed;
};

export function createSessions(records: Records, clock: Clock, sockets: Sockets) {
  const sessions = records.table<Session>("sessions", { secret: true, most: Number.POSITIVE_INFINITY });

  const give = (request: FastifyRequest, reply: FastifyReply, { kind, keep }: Session, token: string) =>
    reply.setCookie(cookieName[kind], token, {
      path: "/",
      httpOnly: true,
      sameSite: "lax",
      secure: request.protocol === "https",
      maxAge: keep ? lifetime / 1000 : undefined,
    });

  const idOf = ({ cookies }: FastifyRequest, kind: SessionKind = "patient") =>
    hash(cookies[cookieName[kind]] ?? "");

  /** The cookie stays and opens nothing: taking it away in a late answer could take the next sign-in's instead. */
  const end = (request: FastifyRequest, kind?: SessionKind) => {
    const session = sessions.get(idOf(request, kind));
    if (!session) return;
    sessions.remove(session.id);
    sockets.drop(session.owner, session.id);
  };

  return {
    idOf,
    end,
    /** Takes the place of the session of this kind that the browser had. */
    start(
      request: FastifyRequest,
      reply: FastifyReply,
      user: string,
      keep: boolean,
      kind: SessionKind = "patient",
    ) {
      end(request, kind);
      const token = randomBytes(32).toString("base64url");
      const session = { kind, keep, renewed: clock.now() };
      sessions.add(user, session, { id: hash(token) });
      give(request, reply, session, token);
    },

    /** The id of the signed-in user, if any. */
    userOf(request: FastifyRequest, reply: FastifyReply, kind: SessionKind = "patient"): string | undefined {
      const token = request.cookies[cookieName[kind]];
      const row = token && sessions.get(hash(token));
      // A patient's token in the portal's cookie opens nothing there.
      if (!row || row.data.kind !== kind) return undefined;
      const age = clock.now() - row.data.renewed;
      if (age > lifetime) {
        sessions.remove(row.id);
        return undefined;
      }
      // The answer that opens a socket carries no cookie.
      if (age > day && !request.ws) {
        const renewed = { ...row.data, renewed: clock.now() };
        sessions.put(row.id, renewed);
        give(request, reply, renewed, token);
      }
      return row.owner;
    },
  };
}
