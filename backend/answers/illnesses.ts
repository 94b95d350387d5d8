import { personIn, plainly } from "@/domain/symptoms/person";
import { dangersOf, listed, TOPICS } from "@/domain/symptoms/topics";
import { ILLNESSES, type Illness } from "../knowledge/illnesses";
import { findMedicines } from "../knowledge/medicines/find";
import { FOR_BABIES, FOR_CHILDREN, NORMS, weightAt } from "../knowledge/norms";
import { TROUBLES } from "../knowledge/troubles";
import { type Answer, CLAUSES, isMedicine, type Listener } from "./answer";
import { ageOf } from "./topics";
import type { Whom } from "./whom";

const ASKED: readonly [about: keyof Pick<Illness, "spreads" | "heals" | "why">, said: RegExp][] = [
  [
    "spreads",
    /\b(?:contagi\w*|infectious|spread\w*|(?:ph|f)ail\w*|chh?u(?:ne|t)\w*|catch|(?:eat|live|sit|sleep|play|stay) with (?:him|her|them|my|you|some\w+|people)|pass (?:it )?on|transmit\w*|ek se dusre|lag (?:sak\w*|ja\w*)|(?:go to|attend) (?:office|work|school|college))\b/,
  ],
  [
    "heals",
    /\b(?:curable|cured?|permanent\w*|for ?ever|life ?long|zindagi bhar|hamesha|go(?:es)? away|thi?ee?k ho\w*( sak\w*| ja\w*)?|khatam ho\w*|reversible|how (?:long|many days)|kitne (?:din|time)|kab (?:tak|thi?ee?k|jay\w*)|when will|recover\w*)\b/,
  ],
  [
    "why",
    /\b(?:what (?:are the |is the )?causes?|causes? of|caused by|why|reasons?|wajah|kyu\w*|kyo|kaise hot\w*|kaise ho ja\w*|se (?:\w+ )?(?:hot[aei]|ho (?:sak\w*|ja\w*)))\b/,
  ],
];

/** Who tells for how long they have had it wants help, and no lesson. */
const SINCE =
  /\b(?:\d+|a|an|ek|do|two|teen|three|char|four|paanch|five|many|kai) (?:days?|din|weeks?|haft\w*|months?|mahin\w*|years?|sa+l)\b/;

const BATH = /\b(?:bath|bathe|shower|naha(?:na|ne|o|ye|u|lu|le|ya|yi)?)\b/;
/** Water does harm there. */
const IS_OPEN =
  /\b(?:operat\w*|surgery|stitch\w*|plaster|wound|burn\w*|jal\w*|cut|ghav|delivery|c section)\b/;

const ASKS_WHAT = new Set(
  "what whats is are a an the kya hota hoti hote hai hain h ye yeh meaning matlab ka ki of explain tell me about batao bimari disease".split(
    " ",
  ),
);

const isTreated = (text: string) => isMedicine.test(text) || findMedicines(text).length > 0;

/** How long something lasts is another question, but for sleep. */
const ASKS_NORM =
  /\b(?:how (?:much|many|often|long(?=.* sleep))|kitn[aei]|normal|ideal|healthy)\b.*\b(?:should|need|must|enough|required|normal|ideal|healthy|per day|a day|daily|roz|chahiye|hona|range|(?:for|of) (?:a|my|\d+)|de(?:na|ni|ne))\b|\bkitn[aei] *$|\bwhat(?: is|s)? (?:a |the |an )?(?:normal|ideal|healthy)\b/;

const isWeight = /\b(?:weigh\w*|[vw]a[jz]an)\b/;
const ASKS_WEIGHT = /\b(?:ok|okay|fine|normal|enough|kam|low|less|thi?ee?k|sahi|should|hona|kitna)\b/;

/** "Baby ka wajan 6 kg theek hai?" */
function aboutChildsWeight(plain: string, { name }: Whom, age: number): Answer | undefined {
  const usual = isWeight.test(plain) && ASKS_WEIGHT.test(plain) && weightAt(age);
  return usual
    ? {
        text: `At ${name ? `${name}'s` : "this"} age most children weigh ${usual}. What counts is that it goes up. Less than before, or none gained for a month under one year? See a children's doctor this week.`,
        urgency: "normal",
      }
    : undefined;
}

/** "How much water should I drink?", "bp kitna hona chahiye" */
export function aboutNorm(text: string, { whom }: Listener): Answer | undefined {
  const plain = plainly(text);
  const age = ageOf(text, whom) ?? 99;
  const weight = whom.age !== undefined && aboutChildsWeight(plain, whom, age);
  if (weight) return weight;
  // Who names a number of their own asks about that, and "how often do I take the BP tablet?" is for the doctor.
  if (!ASKS_NORM.test(plain) || /\b\d{2,}\b(?! (?:years?|yrs?|sa+l))/.test(plain) || isTreated(text))
    return undefined;
  const norms = age < 1 ? FOR_BABIES : age < 12 ? FOR_CHILDREN : NORMS;
  const found = norms.find(([asked]) => asked.test(plain));
  return found && { text: found[1], urgency: "normal" };
}

const CANNOT_WAIT = /\b(?:at once|today|112)\b/;

const troubleIn = (text: string) => TROUBLES.find(([said]) => said.test(plainly(text)));

const ONLY_ASKS =
  /^\W*(?:what|how|which|why|when|can|could|should|is|are|do|does|please|kya|kais\w*|kyu\w*|kab)\b/i;

const partsOf = (text: string) => text.split(CLAUSES).filter((part) => part.trim() && !ONLY_ASKS.test(part));

/** What sounds a little like danger, and is known to be small. Whatever else is told beside it may not be. */
export const isSmall = (text: string) => !!troubleIn(text) && partsOf(text).every(troubleIn);

/** "My son has mouth ulcers and fever" tells of more than a small trouble: "my son has and fever". */
export function besideTrouble(text: string) {
  const [said] = troubleIn(text) ?? [];
  return said && !isSmall(text) && partsOf(text).some(troubleIn) ? plainly(text).replace(said, " ") : "";
}

/** "My hiccups do not stop", "dandruff ke liye kya lagaye" */
export function aboutTrouble(text: string, { whom }: Listener): Answer | undefined {
  const [, advice = []] = troubleIn(text) ?? [];
  // What is small for others may not be for a baby.
  if (!advice.length || (ageOf(text, whom) ?? 99) < 1) return undefined;
  const lines = [
    ...advice.filter((line) => CANNOT_WAIT.test(line)),
    ...advice.filter((line) => !CANNOT_WAIT.test(line)),
  ];
  return { text: listed(lines), urgency: "normal" };
}

/** "Is dengue contagious?", "TB theek ho sakti hai kya", "can I bathe with chickenpox?" */
export function aboutIllness(text: string): Answer | undefined {
  const plain = plainly(text).replace(/\b(?:no|without|bina) \w+/g, " ");
  const illness = ILLNESSES.find(({ said }) => said.test(plain));
  // "Papa's sugar tablets are finished" asks nothing of the illness.
  if (!illness || isTreated(text) || /\b(?:ja+n?ch|tests?)\b/.test(plain)) return undefined;
  // A baby who has it needs a doctor, and no lesson.
  if (personIn(text).who === "baby") return undefined;
  // "Can stress cause high blood pressure?" asks why it comes; what it causes itself is another question.
  const isCaused = /\bcauses? /.test(plain) && plain.search(/\bcauses? /) < plain.search(illness.said);
  const found = isCaused ? "why" : ASKED.find(([, said]) => said.test(plain))?.[0];
  const asked = found !== "spreads" && SINCE.test(plain) ? undefined : found;
  const isWhat =
    !asked &&
    plain
      .replace(illness.said, " ")
      .split(/[ .]+/)
      .every((word) => !word || ASKS_WHAT.has(word)) &&
    /\b(?:what\w*|kya|matlab|meaning|explain|about)\b/.test(plain);
  const canBathe = BATH.test(plain) && !IS_OPEN.test(plain);
  if (!asked && !isWhat && !canBathe) return undefined;
  const { name, topic } = illness;
  return {
    text: [
      dangersOf(TOPICS[topic]),
      canBathe && "A bath with lukewarm water is fine. Do not rub, and dab the skin dry.",
      asked && `${name}: ${illness[asked]}`,
      isWhat && `${name}: ${illness.why}\n\nIs it ever over? ${illness.heals}`,
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: "normal",
    topic,
  };
}
