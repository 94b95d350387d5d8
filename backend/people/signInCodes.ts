import { randomBytes, randomInt } from "node:crypto";
import { type Clock, dayInIndia, minute } from "../clock";
import { Refusal } from "../http/requests";

const validFor = 10 * minute;
/** A phone gets so many codes at once, then one every two minutes; it can use each of them. */
const atOnce = 5;
const pause = 2 * minute;
/** After so many wrong guesses in one day, a phone number needs a second code to sign in, and then a third. */
const doubtful = [10, 100_000];
const triesOfNext = 3;

interface Sent {
  code: string;
  at: number;
}

/** What still has to be typed by somebody who knew the first code. */
interface Step extends Sent {
  phone: string;
  /** Codes that follow this one. */
  more: number;
  tries: number;
}

/**
 * One-time codes for phone numbers. Nobody keeps the owner of a number out, however many codes they ask for and
 * however often they guess: a number at which others have guessed ten times wants a second code once the first was
 * right, and after a hundred thousand guesses a third. So all guesses of a day together have less than one chance in
 * a thousand. Codes are soon worth nothing, and stand on no disk.
 */
export function createCodes(clock: Clock, send: (phone: string, text: string) => void) {
  const sent = new Map<string, Sent[]>();
  const steps = new Map<string, Step>();
  /** Today's wrong guesses. Phone numbers can share a count, and then need their second code sooner. */
  const guesses = new Uint32Array(2 ** 20);
  let today = "";

  const isValid = ({ at }: Sent) => clock.now() - at < validFor;
  /** The oldest stand first. */
  const forgetOld = <T>(map: Map<string, T>, latest: (entry: T) => Sent) => {
    for (const [key, entry] of map) {
      if (isValid(latest(entry))) return;
      map.delete(key);
    }
  };
  const guessesOf = (phone: string) => {
    const day = dayInIndia(clock.now());
    if (day !== today) guesses.fill(0);
    today = day;
    return Number(phone) % guesses.length;
  };
  const sendCode = (phone: string): Sent => {
    const code = String(randomInt(1_000_000)).padStart(6, "0");
    send(phone, `${code} is your Yorva Zidezu code. It is valid for 10 minutes. Share it with nobody.`);
    return { code, at: clock.now() };
  };

  return {
    /** Sends a code, unless the phone has got enough of them just now. */
    ask(phone: string, step = "") {
      steps.delete(step);
      forgetOld(sent, (codes) => codes.at(-1)!);
      const valid = (sent.get(phone) ?? []).filter(isValid);
      if (valid.length >= atOnce && clock.now() - valid.at(-1)!.at < pause) return;
      sent.delete(phone);
      sent.set(phone, [...valid, sendCode(phone)]);
    },

    /** Refuses a wrong code. For a right one it gives nothing, or the name of the step that is still to come. */
    check(phone: string, typed: string, name = ""): string | undefined {
      const step = steps.get(name);
      const now = step?.phone === phone && isValid(step) ? step : undefined;
      const valid = now ? [now] : (sent.get(phone) ?? []).filter(isValid);
      if (!valid.length) throw new Refusal(400, "This code is no longer valid. Please ask for a new one.");
      const place = guessesOf(phone);
      if (!valid.some(({ code }) => code === typed)) {
        guesses[place]!++;
        if (now && ++now.tries >= triesOfNext) steps.delete(name);
        throw new Refusal(400, "This code is not right. Please check it and try again.");
      }
      if (now) steps.delete(name);
      else sent.delete(phone);
      const more = now ? now.more : doubtful.filter((limit) => guesses[place]! >= limit).length;
      if (!more) return undefined;
      forgetOld(steps, (step) => step);
      const next = randomBytes(16).toString("hex");
      steps.set(next, { phone, more: more - 1, tries: 0, ...sendCode(phone) });
      return next;
    },
  };
}
