import { randomBytes, randomInt, scrypt, timingSafeEqual } from "node:crypto";
import { promisify } from "node:util";
import { z } from "zod";
import { minute } from "../clock";
import type { Family } from "../family";
import { flag, phone, Refusal } from "../wire";

const validFor = 10 * minute;
const triesPerCode = 5;
const codesPerPhone = 5;
const codesPerAddress = 200;

interface Code {
  salt: string;
  hash: string;
  tries: number;
  address: string;
}

const digest = async (code: string, salt: string) =>
  ((await promisify(scrypt)(code, salt, 32)) as Buffer).toString("hex");

/** Signing in by phone number and one-time code. */
export const auth: Family = (answer, { records, clock, outbox, sessions, people }) => {
  const codes = records.table<Code>("codes", { secret: true }).foundBy("address");
  const forgetOldCodes = () => codes.removeBefore(clock.now() - validFor);

  answer("POST /api/auth/send-otp", { open: true, body: z.object({ phone }) }, async (request) => {
    const { phone } = request.body;
    forgetOldCodes();
    const fromHere = codes.find("address", request.ip).length;
    if (codes.count(phone) >= codesPerPhone || fromHere >= codesPerAddress)
      throw new Refusal(429, "Too many codes were asked for. Please wait ten minutes and try again.");

    const code = String(randomInt(1_000_000)).padStart(6, "0");
    const salt = randomBytes(16).toString("hex");
    const hash = await digest(code, salt);
    codes.add(phone, { salt, hash, tries: 0, address: request.ip });
    outbox.send(
      phone,
      `${code} is your Yorva Zidezu code. It is valid for 10 minutes. Share it with nobody.`,
    );
  });

  answer(
    "POST /api/auth/verify-otp",
    {
      open: true,
      body: z.object({ phone, otp: z.string().max(6) }),
      query: z.object({ keep: flag.default(true) }),
    },
    async (request, reply) => {
      const { phone, otp } = request.body;
      forgetOldCodes();
      const code = codes.of(phone, { limit: 1 })[0];
      if (!code) throw new Refusal(400, "This code is no longer valid. Please ask for a new one.");
      if (code.data.tries >= triesPerCode)
        throw new Refusal(429, "Too many wrong codes. Please ask for a new one.");
      // Counted before the slow comparison, so that guesses sent side by side all count.
      codes.put(code.id, { ...code.data, tries: code.data.tries + 1 });
      const hash = await digest(otp, code.data.salt);
      if (!timingSafeEqual(Buffer.from(hash), Buffer.from(code.data.hash)) || !codes.get(code.id))
        throw new Refusal(400, "This code is not right. Please check it and try again.");

      codes.removeOf(phone);
      const user = people.enter(phone);
      sessions.start(request, reply, user._id, request.query.keep);
      return { user, customerProfile: people.profile(user._id) };
    },
  );

  answer("POST /api/auth/logout", { open: true }, async (request) => {
    sessions.end(request);
  });
};
