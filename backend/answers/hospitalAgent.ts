import { NURSE_NOW } from "@/domain/symptoms/firstWords";
import { TOPICS } from "@/domain/symptoms/topics";
import { understand } from "@/domain/symptoms/understand";

/** No knowledge catches every emergency: each other answer says what to do in one. */
const IF_WORSE =
  "If the patient feels worse or does not respond, press the call bell or tell the nearest nurse now.";

const DESKS: [about: RegExp, answer: string][] = [
  [
    /insur|cashless|policy|claim|\bbima\b|बीमा/i,
    "Please keep the insurance card and a photo ID ready. The insurance desk sends the request to your insurer.",
  ],
  [
    // What comes out of a wound is a discharge too.
    /^(?!.*(wound|stitch|cut\b|pus\b|yellow|green|smell|vagin|\b(eye|ear|nose)\b)).*(discharg|go home|ghar (\w+ )?(le )?ja|chh?utt?i|छुट्टी)/is,
    "The treating doctor decides about the discharge. You will see it here when it is prepared.",
  ],
  [/visit|\bmil(ne|na| sak\w*)\b|मिलने/i, "Two visitors at a time are welcome from 4 to 6 in the evening."],
  [
    /\bbills?\b|billing|cost|\bpay|\bcharge|price|kharcha|pais[ae]|बिल|खर्च|पैस/i,
    "The billing desk on the ground floor gives you an estimate at any time.",
  ],
  [
    /admission|admit|bharti|भर्ती|(which|what|where|kaun\w*|kahan) .*(bed|ward|room)\b/i,
    "Please have a photo ID ready for the admission. The desk tells you ward and bed.",
  ],
];

const NOT_KNOWN =
  "I can help with admission, insurance, visits, bills and discharge. For all else, please ask the nurse: I cannot pass it on.";

export const GREETING =
  "Hello, I am your support agent at the hospital. Ask me about admission, insurance or visits.";

/** What the hospital's agent says to a message; help comes first. */
export function agentAnswerTo(text: string): string {
  const { emergencies, topics } = understand(text);
  if (emergencies.length) return NURSE_NOW;
  const desk = DESKS.find(([about]) => about.test(text));
  if (!desk && topics.some((topic) => TOPICS[topic].urgency !== "low")) return NURSE_NOW;
  return `${desk?.[1] ?? NOT_KNOWN} ${IF_WORSE}`;
}

export const ANSWER_TO_PICTURE = `I can see your picture, but not judge it. Please show it to the nurse. ${IF_WORSE}`;
