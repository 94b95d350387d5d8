import { createHmac, timingSafeEqual } from "node:crypto";
import { type Clock, hour } from "../clock";

/**
 * Opens one thing of a person for an hour or two without their session: a phone shows a paper in its browser, where
 * nobody is signed in.
 */
export function createPasses(secret: Buffer, clock: Clock) {
  const issue = (owner: string, thing: string, until = Math.ceil(clock.now() / hour) + 1) => {
    const sign = createHmac("sha256", secret).update(`pass ${owner} ${until} ${thing}`).digest("base64url");
    return `${owner}.${until}.${sign}`;
  };
  return {
    /** The same for an hour, so that what is loaded again is no news. */
    issue: (owner: string, thing: string) => issue(owner, thing),
    /** Whose thing it opens; nothing for a pass that has run out, or that was never given. */
    ownerOf(pass: string, thing: string) {
      const [owner = "", until] = pass.split(".");
      const given = Buffer.from(pass);
      const right = Buffer.from(issue(owner, thing, Number(until)));
      if (given.length !== right.length || !timingSafeEqual(given, right)) return undefined;
      return Number(until) * hour > clock.now() ? owner : undefined;
    },
  };
}
