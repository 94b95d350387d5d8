import { createHash, randomBytes } from "node:crypto";
import type { FastifyReply, FastifyRequest } from "fastify";
import type { Clock } from "./clock";
import type { Records } from "./records";

/** The provider portal signs in beside the patient, in the same browser. */
export type SessionKind = "patient" | "provider";

const cookieName: Record<SessionKind, string> = { patient: "session", provider: "provider_session" };
const day = 24 * 60 * 60 * 1000;
/** The longest that browsers keep a cookie. Sessions renew with use: an SOS must never meet an expired one. */
const lifetime = 400 * day;

interface Session {
  kind: SessionKind;
  /** Outlives the run of the app. */
  keep: boolean;
  renewed: number;
}

const hash = (token: string) => createHash("sha256").update(token).digest("hex");

export function createSessions(records: Records, clock: Clock) {
  const sessions = records.table<Session>("sessions", { secret: true });

  const give = (request: FastifyRequest, reply: FastifyReply, session: Session, token: string) =>
    reply.setCookie(cookieName[session.kind], token, {
      path: "/",
      httpOnly: true,
      sameSite: "lax",
      secure: request.protocol === "https",
      maxAge: session.keep ? lifetime / 1000 : undefined,
    });

  const end = (request: FastifyRequest, kind: SessionKind) => {
    const token = request.cookies[cookieName[kind]];
    if (token) sessions.remove(hash(token));
  };

  return {
    /** Takes the place of the session that this browser had. */
    start(request: FastifyRequest, reply: FastifyReply, user: string, kind: SessionKind, keep: boolean) {
      end(request, kind);
      const token = randomBytes(32).toString("base64url");
      const session = { kind, keep, renewed: clock.now() };
      sessions.add(user, session, { id: hash(token) });
      give(request, reply, session, token);
    },

    /** The id of the signed-in user, if any. */
    userOf(request: FastifyRequest, reply: FastifyReply, kind: SessionKind): string | undefined {
      const token = request.cookies[cookieName[kind]];
      const row = token && sessions.get(hash(token));
      if (!token || !row || row.data.kind !== kind) return undefined;
      const age = clock.now() - row.data.renewed;
      if (age > lifetime) {
        sessions.remove(row.id);
        return undefined;
      }
      if (age > day) {
        const renewed = { ...row.data, renewed: clock.now() };
        sessions.put(row.id, renewed);
        give(request, reply, renewed, token);
      }
      return row.owner;
    },

    /** The cookie stays and opens nothing: taking it away in a late answer could take the next sign-in's instead. */
    end,
  };
}

export type Sessions = ReturnType<typeof createSessions>;
