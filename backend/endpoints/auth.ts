import { z } from "zod";
import type { EndpointFamily } from "../endpoint";
import { flag, phone, Refusal } from "../http/requests";
import { createCodes } from "../people/signInCodes";

/** Remembers in the browser that the first of several codes was right. */
const stepCookie = "code_step";

/** Signing in by phone number and one-time code. */
export const auth: EndpointFamily = (answer, { clock, outbox, sessions, people }) => {
  const codes = createCodes(clock, outbox.pass);

  answer(
    "POST /api/auth/send-otp",
    { open: true, urgent: true, body: z.object({ phone }) },
    async ({ body, cookies }) => codes.ask(body.phone, cookies[stepCookie]),
  );

  answer(
    "POST /api/auth/verify-otp",
    {
      open: true,
      urgent: true,
      body: z.object({ phone, otp: z.string().max(6) }),
      query: z.object({ keep: flag.default(true), session: z.literal("provider").optional() }),
    },
    async (request, reply) => {
      const { phone, otp } = request.body;
      const step = codes.check(phone, otp, request.cookies[stepCookie]);
      if (step) {
        const secure = request.protocol === "https";
        reply.setCookie(stepCookie, step, { path: "/api/auth", httpOnly: true, sameSite: "lax", secure });
        throw new Refusal(
          400,
          "Somebody else has been guessing codes for this number. To be sure that it is you, we have sent another one. Please enter it too.",
        );
      }
      const user = people.enter(phone);
      const { keep, session } = request.query;
      sessions.start(request, reply, user._id, keep, session);
      return { user, customerProfile: people.profile(user._id) };
    },
  );

  answer("POST /api/auth/logout", { open: true, urgent: true }, async (request) => {
    sessions.end(request);
  });
};
