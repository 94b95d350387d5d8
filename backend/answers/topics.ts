import { createCache } from "@/domain/cache";
import { NO_EMERGENCY } from "@/domain/symptoms/firstWords";
import { MOTHER_AND_BABY } from "@/domain/symptoms/motherAndBaby";
import { personIn, plainly } from "@/domain/symptoms/person";
import { TOPICS, type TopicId } from "@/domain/symptoms/topics";
import { type Stage, understand } from "@/domain/symptoms/understand";
import { kindsOf } from "../knowledge/topics/hear";
import type { Whom } from "./whom";

/** What is known of whoever writes a text. */
export type StageOf = (text: string) => Stage | undefined;

interface Heard {
  /** What a message is about, the surest first. */
  topics: readonly TopicId[];
  /** No doubt about the first. */
  isClear?: boolean;
  /** One word could mean any of these. */
  perhaps?: readonly TopicId[];
  /** It is not about health. */
  isOther?: boolean;
}

/** What somebody taps of several topics. */
const TAPPED = new Map(Object.entries(TOPICS).map(([id, { name }]) => [name, id as TopicId]));

/** What an answer for babies or for grown-ups is for a child from 1 year on. */
const FOR_CHILDREN: Partial<Record<TopicId, TopicId>> = {
  babyFood: "childFood",
  food: "childFood",
  babyTroubles: "childIll",
  piles: "childStool",
  safeSleep: "childSleep",
  sleep: "childSleep",
  babyCries: "childIll",
  fever: "childIll",
  looseMotions: "childIll",
  cold: "childIll",
};

const FOR_BABIES: Partial<Record<TopicId, TopicId>> = {
  ...FOR_CHILDREN,
  skin: "babyTroubles",
  babyFood: "babyFood",
  food: "babyFood",
  childFood: "babyFood",
  safeSleep: "safeSleep",
  sleep: "safeSleep",
  childSleep: "safeSleep",
  babyTroubles: "babyTroubles",
  babyCries: "babyCries",
  dengue: "childIll",
  piles: "babyTroubles",
  childStool: "babyTroubles",
};

/** What the same words are about for somebody of this age, in years. */
export const ofAge = (ids: readonly TopicId[], age = 99) => {
  const table = age < 1 ? FOR_BABIES : age < 13 ? FOR_CHILDREN : {};
  return [...new Set(ids.map((id) => table[id] ?? id))];
};

/** How old whoever a text is about may be, in years: nobody says it of a baby. */
export const ageOf = (text: string, whom?: Whom) => {
  const { who } = personIn(text);
  if (whom?.age !== undefined || who === "baby") return whom?.age ?? 0;
  // "Can my son have honey?" with two of them: what harms only the younger one counts.
  const ages = (whom?.among ?? []).flatMap(({ age }) => age ?? []);
  if (ages.length) return Math.min(...ages);
  return who === "child" || /\b(kids|children|bacch(e|on))\b/i.test(text) ? 6 : undefined;
};

/** Whoever asks for these says nothing of an illness. */
export const OF_ANYTHING: readonly TopicId[] = [
  "other",
  "food",
  "medicines",
  "reports",
  "doctor",
  "hospital",
];

/** Whoever writes of a pregnancy, a birth or a small child mostly uses one of these. */
const OF_MOTHERS =
  /\b(?:pregn\w*|garbh\w*|bab(?:y|ys|ies)|newborn|infant|bacch\w*|child\w*|birth|born|deliver\w*|labou?r|prasav|breast\w*|nursing|doodh|dudh|milk|feed\w*|nipples?|womb|uterus|conce\w*|contracept\w*|condoms?|copper ?t|abort\w*|miscarr\w*|sperm|ovul\w*|ivf|iui|fertil\w*|kicks?|trimester|weeks?|hafte|mahin\w*|months?|expecting|c ?section|caesarean|vaccin\w*|tika|twins|judva|munn\w*|bet[ai]|son|daughter|diaper|nappy|toddler)\b/;

/** What bites is another matter, and who mourns is a person. */
export const ANIMAL =
  /^(?!.*\b(bit|bites?|bitten|scratch\w*|lick\w*|ka+t\w*|sad|miss|cry\w*|lonely|depress\w*|udaas|i feel)\b).*\b(my|our|mer[aei]|hamar[aei]) (pet )?(dog|puppy|cat|kitten|cow|buffalo|goat|horse|parrot|hen|rabbit|kutt[aei]|billi|ga+y|bhains|bakri)\b/i;

/** By how much the surest leads the next where it is clear, and where it is likely. */
const CLEAR = 2;
const LIKELY = 0.7;
/** What is scored lower could be anything. */
const LEAST = 5;

const heard = createCache<Heard>(500);

/** The words of the tables and what was learnt from messages together tell what a text is about. */
export function topicsOf(text: string, stageOf?: StageOf): Heard {
  const stage = stageOf?.(text);
  return text.length > 2000
    ? { topics: understand(text, stage).topics }
    : heard(`${stage} ${text}`, () => hear(text, stage));
}

function hear(text: string, stage?: Stage): Heard {
  const tapped = TAPPED.get(text);
  if (tapped) return { topics: [tapped], isClear: true };
  if (text === NO_EMERGENCY) return { topics: [] };
  if (ANIMAL.test(text)) return { topics: [], isOther: true };
  const { topics: found, emergencies } = understand(text, stage);
  const named = found.length > 1 ? found.filter((id) => id !== "other") : found;
  const isOfMothers = !!stage || OF_MOTHERS.test(plainly(text)) || named.some((id) => id in MOTHER_AND_BABY);
  const unexpected = isOfMothers ? [] : Object.keys(MOTHER_AND_BABY);
  const kinds = kindsOf(text, named, unexpected);
  const [first, second] = kinds as [(typeof kinds)[0], (typeof kinds)[0]];
  const lead = first.score - second.score;
  // No emergency was learnt from, and few messages of one word.
  if (emergencies.length || first.score < LEAST || !/\S\s+\S/.test(text.trim())) return { topics: named };

  if (first.kind === "none")
    return named.length && lead < CLEAR ? { topics: named } : { topics: [], isOther: lead > LIKELY };
  const forThem = (ids: readonly TopicId[]) => ofAge(ids, ageOf(text));
  const likely = kinds
    .filter(({ kind }) => !unexpected.includes(kind))
    .slice(0, 3)
    .flatMap(({ kind }) => (kind === "none" ? [] : kind));
  // Who may be low is better answered once too often.
  const isLow = TOPICS[first.kind].department === "Psychiatry";
  const isSure = named.length ? lead > LIKELY || first.kind === named[0] : lead > (isLow ? LIKELY : CLEAR);
  // "My throat hurts, an antibiotic?" What hurts comes before what is asked for; but belly fat hurts nobody.
  if (named[0] && !TOPICS[named[0]].isQuestion && first.kind !== "food" && OF_ANYTHING.includes(first.kind))
    return { topics: forThem([...named, first.kind]) };
  if (isSure) return { topics: forThem([first.kind, ...named]), isClear: lead > CLEAR };
  // What may have nothing to do with health is not guessed at.
  const perhaps = likely.length < 3 && !named.length ? undefined : forThem([...named, ...likely]).slice(0, 3);
  return { topics: forThem(named), perhaps };
}

export const topicsIn = (text: string, stageOf?: StageOf) => topicsOf(text, stageOf).topics;
