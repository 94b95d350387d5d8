import { createHash, randomBytes } from "node:crypto";
import type { FastifyReply, FastifyRequest } from "fastify";
import { type Clock, day } from "./clock";
import type { Records } from "./records";

const cookieName = "session";
/** The longest that browsers keep a cookie. Sessions renew with use: an SOS must never meet an expired one. */
const lifetime = 400 * day;

interface Session {
  /** Outlives the run of the app. */
  keep: boolean;
  renewed: number;
}

const hash = (token: string) => createHash("sha256").update(token).digest("hex");

export function createSessions(records: Records, clock: Clock) {
  const sessions = records.table<Session>("sessions", { secret: true });

  const give = (request: FastifyRequest, reply: FastifyReply, { keep }: Session, token: string) =>
    reply.setCookie(cookieName, token, {
      path: "/",
      httpOnly: true,
      sameSite: "lax",
      secure: request.protocol === "https",
      maxAge: keep ? lifetime / 1000 : undefined,
    });

  /** The cookie stays and opens nothing: taking it away in a late answer could take the next sign-in's instead. */
  const end = ({ cookies }: FastifyRequest) => {
    const token = cookies[cookieName];
    if (token) sessions.remove(hash(token));
  };

  return {
    end,
    /** Takes the place of the session that this browser had. */
    start(request: FastifyRequest, reply: FastifyReply, user: string, keep: boolean) {
      end(request);
      const token = randomBytes(32).toString("base64url");
      const session = { keep, renewed: clock.now() };
      sessions.add(user, session, { id: hash(token) });
      give(request, reply, session, token);
    },

    /** The id of the signed-in user, if any. */
    userOf(request: FastifyRequest, reply: FastifyReply): string | undefined {
      const token = request.cookies[cookieName];
      const row = token && sessions.get(hash(token));
      if (!row) return undefined;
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
