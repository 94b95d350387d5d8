import type { EmergencyId } from "./emergencies";
import { type Stage, understand } from "./understand";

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

/** What is dangerous in a message. */
export function dangersIn(text: string, stage?: Stage): EmergencyId[] {
  const tapped = DANGERS[text];
  return tapped ? [tapped] : [...understand(text, stage).emergencies];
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
