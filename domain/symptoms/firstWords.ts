import type { EmergencyId } from "./emergencies";
import { TOPICS } from "./topics";
import { listenFor, type Stage, understand } from "./understand";

/** What is said of an emergency where a nurse is nearer than an ambulance. */
export const NURSE_NOW =
  "Please press the call bell or tell the nearest nurse now. They can help at once. No longer at the hospital? Call 112.";

/** Asked where somebody may be in danger, and what is tapped then. */
export const IN_DANGER = "Is somebody in danger now? Tap what fits, or call 112.";
export const DANGERS: Readonly<Record<string, EmergencyId>> = {
  "Not awake": "unresponsive",
  "Hard to breathe": "breathing",
  "Heavy bleeding": "bleeding",
  "Chest pain": "heart",
  "Weak on one side": "stroke",
};

/** What somebody taps who was misunderstood. */
export const NO_EMERGENCY = "It is not an emergency";

const fillers = /^(with|after|very|does|into|from|that|than|more|over|have|since)$/;
const wordsOf = (text: string) =>
  (text.toLowerCase().match(/[a-z]{4,}/g) ?? []).filter((word) => !fillers.test(word));

const SIGNS = Object.values(TOPICS).flatMap(({ danger }) => danger);
const partsOf = (sign: string) => sign.split(" or ");

/** Of more than one word, and none that is missing: "Cannot be woken" needs a table of its own. */
const signsSaidIn = listenFor(
  Object.fromEntries(
    SIGNS.flatMap(partsOf)
      .filter((sign) => wordsOf(sign).length > 1 && !/\b(no|not|cannot)\b/i.test(sign))
      .map((sign) => [sign, wordsOf(sign).join(" ")]),
  ),
);

/**
 * A sign of danger that was tapped, or that goes with a complaint in the words of its table: burning urine, and a
 * fever with shivering.
 */
export function signIn(text: string): string | undefined {
  const written = text.trim().toLowerCase();
  const tapped = SIGNS.find((sign) => sign.toLowerCase() === written);
  if (tapped) return tapped;
  const said = signsSaidIn(text);
  return understand(text)
    .topics.flatMap((id) => TOPICS[id].danger.flatMap(partsOf))
    .find((sign) => said.includes(sign));
}

/** What is dangerous in a message. */
export function dangersIn(text: string, stage?: Stage): EmergencyId[] {
  const tapped = DANGERS[text];
  if (tapped) return [tapped];
  const { emergencies } = understand(text, stage);
  return emergencies.length || text === NO_EMERGENCY || !signIn(text) ? [...emergencies] : ["help"];
}

/** How many of somebody's messages an emergency lasts, unless they say that it is none. */
export const LASTS = 4;

/**
 * The emergencies that somebody still speaks of, from their own messages, oldest first. "He is 60" does not end
 * the chest pain before it.
 */
export function emergenciesIn(
  said: readonly string[],
  stageOf: (text: string) => Stage | undefined = () => undefined,
): EmergencyId[] {
  for (let at = said.length - 1; at >= Math.max(0, said.length - LASTS); at--) {
    if (said[at] === NO_EMERGENCY) break;
    const dangers = dangersIn(said[at]!, stageOf(said[at]!));
    if (dangers.length) return dangers;
  }
  return [];
}
