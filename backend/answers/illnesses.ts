import { plainly } from "@/domain/symptoms/person";
import { dangersOf, TOPICS } from "@/domain/symptoms/topics";
import { ILLNESSES, type Illness } from "../knowledge/illnesses";
import { findMedicines } from "../knowledge/medicines/find";
import type { Answer } from "./answer";

const ASKED: readonly [about: keyof Pick<Illness, "spreads" | "heals" | "why">, said: RegExp][] = [
  [
    "spreads",
    /\b(?:contagi\w*|infectious|spread\w*|(?:ph|f)ail\w*|chh?u(?:ne|t)\w*|catch|pass (?:it )?on|transmit\w*|lag (?:sak\w*|ja\w*)|(?:go to|attend) (?:office|work|school|college))\b/,
  ],
  [
    "heals",
    /\b(?:curable|cured?|permanent\w*|for ?ever|life ?long|zindagi bhar|hamesha|go(?:es)? away|thi?ee?k ho\w*( sak\w*| ja\w*)?|khatam ho\w*|reversible|how (?:long|many days)|kitne (?:din|time)|kab tak|recover\w*)\b/,
  ],
  ["why", /\b(?:causes?|caused|why|reasons?|wajah|kyu\w*|kyo|kaise hot\w*|kaise ho ja\w*)\b/],
];

/** Who tells for how long they have had it wants help, and no lesson. */
const SINCE =
  /\b(?:\d+|a|an|ek|do|two|teen|three|char|four|paanch|five|many|kai) (?:days?|din|weeks?|haft\w*|months?|mahin\w*|years?|sa+l)\b/;

const BATH = /\b(?:bath|bathe|shower|naha(?:na|ne|o|ye|u|lu|le|ya|yi)?)\b/;
/** Water does harm there. */
const IS_OPEN =
  /\b(?:operat\w*|surgery|stitch\w*|plaster|wound|burn\w*|jal\w*|cut|ghav|delivery|c section)\b/;

/** "Is dengue contagious?", "TB theek ho sakti hai kya", "can I bathe with chickenpox?" */
export function aboutIllness(text: string): Answer | undefined {
  const plain = plainly(text);
  const illness = ILLNESSES.find(({ said }) => said.test(plain));
  if (!illness || findMedicines(text).length) return undefined;
  const found = ASKED.find(([, said]) => said.test(plain))?.[0];
  const asked = found !== "spreads" && SINCE.test(plain) ? undefined : found;
  const canBathe = BATH.test(plain) && !IS_OPEN.test(plain);
  if (!asked && !canBathe) return undefined;
  const { name, topic } = illness;
  return {
    text: [
      dangersOf(TOPICS[topic]),
      canBathe && "A bath with lukewarm water is fine. Do not rub, and dab the skin dry.",
      asked && `${name}: ${illness[asked]}`,
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: "normal",
    topic,
  };
}
