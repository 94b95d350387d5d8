import { EMERGENCIES, type EmergencyId } from "./emergencies";
import { AID, IN_PLACE_OF, type Line, OTHERWISE, type Who } from "./firstAid";
import { inLatin } from "./latin";
import { TOPICS } from "./topics";
import { listenFor, type Stage, understand } from "./understand";

/** What is said of an emergency where doctors are looked for. */
export const CANNOT_WAIT: readonly string[] = [
  "This cannot wait for an appointment: call 112 or press SOS.",
  "Let a doctor find out afterwards why it happened.",
];

/** What is said of one where a nurse is nearer than an ambulance. */
export const NURSE_NOW =
  "Please press the call bell or tell the nearest nurse now. They can help at once. No longer at the hospital? Call 112.";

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
  const { emergencies } = understand(text, stage);
  return emergencies.length || text === NO_EMERGENCY || !signIn(text) ? emergencies : ["help"];
}

/** How many of somebody's messages an emergency lasts, unless they say that it is none. */
const lasts = 4;

/**
 * The emergencies that somebody still speaks of, from their own messages, oldest first. "He is 60" does not end
 * the chest pain before it.
 */
export function emergenciesIn(
  said: readonly string[],
  stageOf: (text: string) => Stage | undefined = () => undefined,
): EmergencyId[] {
  for (let at = said.length - 1; at >= Math.max(0, said.length - lasts); at--) {
    if (said[at] === NO_EMERGENCY) break;
    const dangers = dangersIn(said[at]!, stageOf(said[at]!));
    if (dangers.length) return dangers;
  }
  return [];
}

/** Who is in danger. The first that fits counts: "my wife had a baby, it does not breathe". */
const WHO: readonly (readonly [Who, RegExp])[] = [
  ["pregnant", /\bpregnan|\bgarbh[vw]a|\bpet se h\w/],
  [
    "baby",
    /\b(bab(y|ies)|infant|newborn|shishu|nav?ja+t)\b|\b(\d+|ek|do|teen)[ -]?(days?|weeks?|months?|din|hafte|mahin\w*)[ -]?(old|k[aei])\b/,
  ],
  [
    "child",
    /\b(child|kid|toddler|son|daughter|bac+h\w+|munn[ai]|bet[aei])\b|\b([1-9]|1[0-2])[ -]?(years?|yrs?|saal)[ -]?(old|k[aei])\b/,
  ],
  [
    "adult",
    /\b(father|mother|dad|mom|papa|pita\w*|mumm?y|maa|husband|wife|pati|patni|uncle|aunt\w*|grand\w+|dad[ai]|nan[ai]|man|woman)\b/,
  ],
];
const whoIn = (text: string) => WHO.find(([, said]) => said.test(inLatin(text.toLowerCase())))?.[0];

/** Nobody reads more while minutes count. */
const MOST = 7;

const CALLS = new Set<string>([AID.callBoth, AID.call, AID.callForFit, AID.callIfHurt]);
const LINES = Object.keys(AID) as Line[];
const lineOf = new Map<string, Line>(LINES.map((line) => [AID[line], line]));
const inPlaceOf = (text: string): readonly string[] =>
  (IN_PLACE_OF[lineOf.get(text)!] ?? []).map((line) => AID[line]);

/** One list out of several. A line stands as high as in any of them, or as what it takes the place of. */
function together(lists: readonly (readonly string[])[]) {
  const texts = [...LINES.map((line) => AID[line]), ...lists.flat()].filter((text) =>
    lists.some((steps) => steps.includes(text)),
  );
  const placeIn = (text: string) =>
    Math.min(...lists.map((steps) => steps.indexOf(text)).filter((place) => place >= 0));
  const place = (text: string) => Math.min(...[text, ...inPlaceOf(text)].map(placeIn));
  return [...new Set(texts)].sort((a, b) => place(a) - place(b));
}

/**
 * What to do, as a chat says it: one plan for all that has happened, and for whoever it has happened to. Their own
 * words tell who that is, oldest first.
 */
export function firstAidFor(ids: readonly EmergencyId[], said: readonly string[], { called = false } = {}) {
  const meant = ids.flatMap((id) => EMERGENCIES[id].insteadOf ?? []);
  const lists = ids.filter((id) => !meant.includes(id)).map((id) => EMERGENCIES[id].steps);
  // What needs no ambulance waits while something else does.
  const urgent = lists.filter((steps) => steps.some((step) => CALLS.has(step)));
  const steps = together(urgent.length ? urgent : lists.slice(0, 1));

  const leftOut = new Set(lists.flat().flatMap(inPlaceOf));
  const who = said.slice(-lasts).reverse().map(whoIn).find(Boolean) ?? "adult";
  const plan = steps
    .filter((text) => !leftOut.has(text) && !(called && CALLS.has(text)))
    .map((text) => {
      const instead = OTHERWISE[who][lineOf.get(text)!];
      return instead === "nothing" ? "" : instead ? AID[instead] : text;
    });
  return [...new Set(plan)].filter(Boolean).slice(0, MOST).join("\n\n");
}
