import { EMERGENCIES, type EmergencyId } from "./emergencies";
import { AID } from "./firstAid";
import { understand } from "./understand";

/** What is said of an emergency where doctors are looked for. */
export const CANNOT_WAIT: readonly string[] = [
  "This cannot wait for an appointment: call 112 or press SOS.",
  "Let a doctor find out afterwards why it happened.",
];

/** What somebody taps who was misunderstood. */
export const NO_EMERGENCY = "It is not an emergency";

/** How many of somebody's messages an emergency lasts, unless they say that it is none. */
const lasts = 4;

/**
 * The emergencies that somebody still speaks of, from their own messages, oldest first. "He is 60" does not end
 * the chest pain before it.
 */
export function emergenciesIn(said: readonly string[]): EmergencyId[] {
  for (const text of said.slice(-lasts).reverse()) {
    if (text === NO_EMERGENCY) break;
    const { emergencies } = understand(text);
    if (emergencies.length) return emergencies;
  }
  return [];
}

/** What to do, as a chat says it. Nobody reads more than one list while minutes count. */
export const firstAidFor = ([id]: readonly EmergencyId[], { called = false } = {}) =>
  id ? EMERGENCIES[id].steps.filter((step) => !called || step !== AID.call).join("\n\n") : "";
