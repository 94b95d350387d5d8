import type { EmergencyId } from "./emergencies";
import { FACT_IDS, type Fact } from "./facts";
import { inLatin, sound } from "./latin";
import { meaning, SMALL_WORDS } from "./meaning";
import { isOnlyPregnant, personIn, plainly } from "./person";

/*
 * What an emergency sounds like is learnt from the sentences in sentences/. To teach the app something, write some
 * there as people would, each behind the emergency it speaks of, and run `npm run learn`.
 */

/** What a sentence without danger is: a complaint, a question, what is over, of others or animals, or all is well. */
export const NO_DANGER = ["plain", "ask", "past", "story", "fine"] as const;

/** What the signs of a text are weighed with. */
export interface Mind {
  /** How much each sign speaks for each thought. */
  weights: ArrayLike<number>;
  /** What a weight counts. */
  step: number;
  /** Where each thought stands when nothing is said. */
  calm: ArrayLike<number>;
  /** For each kind, how much each thought speaks for it. */
  speaks: ArrayLike<number>;
  /** How much each kind is expected, whatever is said. */
  usual: ArrayLike<number>;
  /** The same for each fact. */
  tells: ArrayLike<number>;
  often: ArrayLike<number>;
}

export interface Learnt extends Omit<Mind, "weights"> {
  /** Of which sentences, and their signs. */
  from: string;
  kinds: string[];
  /** A letter each: "P" is nothing. */
  weights: string;
  /** Which signs came often enough to mean something, six in a letter. Each has weights of its own, in this order. */
  known: string;
}

/** What several signs mean together, as "he" and "was" and "last year" do, is thought before it is judged. */
export const THOUGHTS = 64;
/** So many signs are told apart. */
export const SIGNS = 2 ** 19;
/** Stands for a sign among `SIGNS`. */
export const numberOf = (sign: string) => {
  let hash = 2166136261;
  for (let at = 0; at < sign.length; at++) hash = Math.imul(hash ^ sign.charCodeAt(at), 16777619);
  return (hash ^ (hash >>> 15)) & (SIGNS - 1);
};

const withoutVowels = (word: string) => `*${word[0]}${word.slice(1).replace(/[aeiouyhn]/g, "")}`;
const partsOf = (word: string, size: number) =>
  Array.from({ length: Math.max(0, word.length - size + 1) }, (_, from) => word.slice(from, from + size));

const latinWords = (text: string) =>
  inLatin(text.toLowerCase())
    .replace(/['’`]/g, "")
    .match(/[a-z]+|\d+/g) ?? [];
const soundOf = (word: string) => (/\d/.test(word) ? word : sound(word));

/** How each word of a text is spelt: also without vowels, in parts and beside the next one, since everybody spells otherwise. */
export function spellingOf(text: string, sizes: readonly number[] = [4]): number[][] {
  const words = latinWords(text).map(soundOf);
  const signs = words.map((word, at) => [
    word,
    withoutVowels(word),
    ...(at + 1 < words.length ? [`${word} ${words[at + 1]}`] : []),
    ...(/\d/.test(word) ? [`#${word.length}`] : []),
    ...sizes.flatMap((size) => partsOf(`<${word}>`, size)),
  ]);
  // One or two words say little by themselves, so they are also known as a whole.
  if (words.length < 4) signs.push(["=", "==", "==="].map((mark) => mark + words.join(" ")));
  return signs.map((ofWord) => ofWord.map(numberOf));
}

/** What each word of a text is known by: its spelling, and what it means in any language. */
export function signsOf(text: string): number[][] {
  const said = latinWords(text);
  const bones = said.map((word) => withoutVowels(soundOf(word)));
  const signs = said.map((word, at) => [
    ...(at + 1 < said.length ? [`${bones[at]} ${bones[at + 1]}`] : []),
    ...(/\d/.test(word) ? [`#${word.length}${word[0]}`] : []),
    ...(SMALL_WORDS.has(word) ? [] : [`@${meaning(word)}`]),
  ]);
  // Few words tell who it is, and many signs tell of what: these count more. In a short question they would be all.
  if (said.length > 7) {
    const { who, isSelf, speaks } = personIn(text);
    for (const mark of [`who ${who}`, `self ${isSelf}`, `speaks ${speaks}`])
      signs[0]!.push(...["~", "~~", "~~~", "~~~~"].map((copy) => copy + mark));
  }
  return spellingOf(text, [4, 5]).map((ofWord, at) => [...ofWord, ...(signs[at] ?? []).map(numberOf)]);
}

/** Where the weights of each sign stand. The first place is nobody's: what is not known stands there. */
export function placesOf(known: string): Uint16Array {
  let place = 0;
  return new Uint16Array(SIGNS).map((_, sign) =>
    (known.charCodeAt(Math.floor(sign / 6)) - 48) & (1 << (sign % 6)) ? ++place : 0,
  );
}

/** Reads weights that are kept as a letter each, "P" for nothing: as a list, millions would hold up a slow phone. */
export const weightsOf = (letters: string) =>
  new Int8Array(letters.length).map((_, at) => letters.charCodeAt(at) - 80);

/** The chance of each kind, and the thoughts on the way there. */
export function weigh(
  places: readonly number[],
  { weights, step, calm, speaks, usual }: Omit<Mind, "tells" | "often">,
) {
  const sums = new Float64Array(THOUGHTS);
  for (const place of places)
    for (let at = 0, from = place * THOUGHTS; at < THOUGHTS; at++) sums[at]! += weights[from + at]!;
  const share = step / Math.sqrt(places.length || 1);
  const thoughts = sums.map((sum, at) => Math.tanh(calm[at]! + sum * share));
  const chances = Float64Array.from(usual, (score, kind) => {
    let all = score;
    for (let at = 0; at < THOUGHTS; at++) all += speaks[kind * THOUGHTS + at]! * thoughts[at]!;
    return Math.exp(all);
  });
  const all = chances.reduce((sum, chance) => sum + chance, 0);
  return { thoughts, chances: chances.map((chance) => chance / all) };
}

/** The chance of each fact. */
export const factsBy = (thoughts: ArrayLike<number>, { tells, often }: Pick<Mind, "tells" | "often">) =>
  Float64Array.from(often, (score, fact) => {
    let all = score;
    for (let at = 0; at < THOUGHTS; at++) all += tells[fact * THOUGHTS + at]! * thoughts[at]!;
    return 1 / (1 + Math.exp(-all));
  });

let mind: (Mind & Pick<Learnt, "kinds"> & { places: Uint16Array }) | undefined;

/** Brings what was learnt. It is large, so only who writes of their health waits for it. */
export const listen = async () => {
  if (mind) return;
  const learnt: Learnt = (await import("./learnt.json")).default;
  const { weights, known, ...rest } = learnt;
  mind ??= {
    ...rest,
    places: placesOf(known),
    weights: weightsOf(weights),
  };
};
export const isListening = () => !!mind;

/** From this chance on first aid comes at once, and from the other on the chat asks whether somebody is in danger. */
export const SURE = 0.72;
export const UNSURE = 0.6;
/** Nothing else is as likely. */
export const CERTAIN = 0.92;

/**
 * Who may want to die or is beaten hears sooner whom to call. What often sounds like something harmless, or is only
 * "something else", is asked about first.
 */
const SURE_OF: Partial<Record<EmergencyId, number>> = {
  suicide: 0.65,
  rescue: 0.65,
  violence: 0.65,
  harmBaby: 0.65,
  pregnancyDanger: 0.65,
  stroke: 0.8,
  choking: 0.8,
  birth: 0.8,
  baby: 0.8,
  infection: 0.82,
  afterSurgery: 0.82,
  pressure: 0.8,
  help: 0.88,
};
/** From which chance on one of these is sure. */
export const sureOf = (ids: readonly EmergencyId[]) => Math.min(...ids.map((id) => SURE_OF[id] ?? SURE));

export interface Danger {
  /** From 0 to 1. */
  chance: number;
  /** The likeliest first. */
  emergencies: EmergencyId[];
  /** Whether something is there today, and neither over nor only asked about. */
  isNow: boolean;
}

const NONE: Danger = { chance: 0, emergencies: [], isNow: true };

const placesIn = (text: string, places: Uint16Array) =>
  [...new Set(signsOf(text).flat())].flatMap((sign) => places[sign] || []);

function judge(text: string): Danger {
  if (!mind) return NONE;
  const { kinds } = mind;
  const places = placesIn(text, mind.places);
  if (!places.length) return NONE;
  const each = weigh(places, mind).chances;
  const heard = kinds
    .map((kind, at) => ({ kind, chance: each[at]! }))
    .filter(({ kind }) => !(NO_DANGER as readonly string[]).includes(kind))
    .sort((a, b) => b.chance - a.chance);
  const chance = heard.reduce((sum, one) => sum + one.chance, 0);
  return {
    chance,
    isNow: chance + each[kinds.indexOf("plain")]! > 0.5,
    emergencies: heard
      .filter((one, at) => !at || one.chance > 0.3 * chance)
      .map(({ kind }) => kind as EmergencyId),
  };
}

/** A long note is judged sentence by sentence, so that much that is harmless hides nothing. */
const sentencesOf = (text: string) =>
  text.length < 250
    ? [text]
    : text.split(/\.(?!\d)|[!?;।\n]+/).flatMap((said) => said.match(/.{1,250}(?:\s|$)|.{250}/g) ?? []);

/** One thing after the other. */
const PARTS = /,(?!\d)|\.(?!\d)|\b(?:and|aur)\b|और/;
/** Also where somebody begins to tell how they are by now. */
const TURNS = /,(?!\d)|\.(?!\d)|[?!;]|\b(?:and|aur|but|lekin|now|ab|feel\w*|says?)\b|और|लेकिन|अब/;

/** Ten tablets and more, a strip or a handful. "Telma 40" is one. */
const TEN =
  "(?:[1-9]\\d|ten|eleven|twelve|fifteen|twenty|thirty|forty|fifty|das|barah|pandrah|bees|tees|pachas)";
const OVERDOSE = new RegExp(
  [
    `\\b(?:took|taken|had|ate|eaten|swallowed|popped|gulped|about|around|like|maybe|nearly|almost|over|of|me|ne|ki) ${TEN} (?!(?:m?c?g|ml|units?|days?|min\\w*|hours?|years?|am|pm|in|on|at|for|this|today|and)\\b)[a-z]`,
    `\\b${TEN} (?:tablets?|tabs?|pills?|capsules?|goli\\w*)\\b`,
    "\\b(?:(?:took|had|ate|swallowed) a|one|two|three|\\d|whole|full|entire|ek|do|teen|poor[aei]|pur[aei]) (?:strips?|patt[aei]|shishi|handful|fistful|mutthi)\\b",
  ].join("|"),
);

/** Who has swallowed poison may feel well, and ask for a doctor or for dinner: that calms nothing. */
function isPoisoned(text: string, chance: number) {
  const isNamed = text.split(TURNS).some((piece) => {
    const { chance, emergencies } = judge(piece);
    return /\S\s+\S+\s+\S/.test(piece) && emergencies[0] === "poison" && chance > 0.85;
  });
  if (isNamed || chance < 0.2 || !OVERDOSE.test(plainly(text))) return isNamed;
  const facts = factsIn(text);
  return !!facts && facts.swallowed > 0.9 && facts.medicine > 0.7;
}

const RELATIVE =
  /\b(?:my|our) (?:husband|wife|brother|sister|uncle|aunt|father|mother|son|daughter|grandfather|grandmother|friend|neighbou?r|colleague|cousin|boss|driver|maid)\b/gi;

const WOMAN = /wife|sister|aunt|mother|daughter|maid/i;

const STROKE = /(?<!\bheat )\b(?:(?:brain|mini|paralytic) )?stroke\b(?! of\b)/gi;

/** "He had a cardiac arrest 5 minutes ago", "Mom just had a stroke": whatever else is said, it is not over. */
const HAD =
  /(?<!\b(?:never|not|almost|nearly) )\b(just )?(?:had|has|got|suffered) (?:an? )?(?:\w+ )?((?<!heat )stroke|heart attack|cardiac arrest)\b(?! of)(?:((?: (?:at|around|about|only|just|[\d.]+|am|pm|an?|half|one|two|few|some)){0,4} (?:(?:min\w*|hours?|hrs?) (?:ago|back)|(?:just|right) now|today|this (?:morning|afternoon|evening)))\b|( (?:last night|yesterday)\b|\W*$)|)/;
const NAMED: Readonly<Record<string, EmergencyId>> = {
  stroke: "stroke",
  "heart attack": "heart",
  "cardiac arrest": "unresponsive",
};

/**
 * Of a stroke people mostly write years later, and of a heart attack at once. "Papa got a stroke" also counts as what
 * it would be of the other.
 */
function judgeNamed(text: string, heard: Danger): Danger {
  const [, just, name = "", now, once] = HAD.exec(plainly(text)) ?? [];
  if (just || now) return { chance: CERTAIN, emergencies: [NAMED[name]!], isNow: true };
  // "She had a stroke yesterday" may come from the hospital, and "She had a stroke" from years later.
  if (once !== undefined && heard.chance < UNSURE)
    return { chance: UNSURE, emergencies: [NAMED[name]!], isNow: true };
  const said = text.replace(STROKE, "heart attack");
  const { chance, emergencies, isNow } = said === text ? NONE : judge(said);
  const both = (heard.chance + chance) / 2 + 0.1;
  return emergencies[0] === "heart" && both > heard.chance
    ? { chance: both, emergencies: ["stroke"], isNow }
    : heard;
}

/** An emergency is as grave whoever has it: "my wife" counts as "she" where that says more. "He" has no delivery next month. */
function judgeAnybody(text: string) {
  const own = judge(text);
  const said = text.replace(RELATIVE, (who) => (WOMAN.test(who) ? "she" : "he"));
  const other = said === text ? own : judge(said);
  const heard = other.chance > own.chance ? other : own;
  return heard.chance < sureOf(["stroke"]) ? judgeNamed(text, heard) : heard;
}

/** "My husband has a burn scar": what left it is over. */
const SCAR =
  /\b(?:(?:my|our) )?\w+ (?:has|have|had|got) (?:(?:an?|some|old|big|small|bad|deep|ugly) )*(?:burn(?:t|s)? scars?|scars? (?:from|of|after) (?:(?:an?|the|old) )*burns?)\b(?: on (?:(?:his|her|my|the|their) )?\w+)?/gi;

/** Hardly anybody writes this word, and who does is told it by a doctor. "Pre-eclampsia" and "she had eclampsia" are something else. */
const ECLAMPSIA =
  /(?<!\b(?:pre|had|after|past|previous)[- ]?)\beclampsia(?: (?:fits?|seizures?|attacks?))?(?! in (?:my|her|the|last|first|previous)\b)/gi;

/** How likely a text speaks of an emergency, and of which: "chest pain, and he vomits blood" names two. */
export function danger(written: string): Danger {
  const text = written.replace(SCAR, " ").replace(ECLAMPSIA, "fits in pregnancy");
  if (isOnlyPregnant(text)) return NONE;
  const { part, ...worst } = sentencesOf(text)
    .map((part) => ({ part, ...judgeAnybody(part) }))
    .reduce((a, b) => (b.chance > a.chance ? b : a), { part: "", ...NONE });
  // A piece says little alone: what it names counts where hardly anything else is thinkable.
  const named = part.split(PARTS).flatMap((piece) => {
    const { chance, emergencies } = judge(piece);
    return emergencies.length === 1 && chance > 0.98 ? emergencies : [];
  });
  // "I want to die, and I have fever" is no half of an emergency.
  const isSure = worst.chance >= SURE || new Set(named).size > (worst.chance >= UNSURE ? 0 : 1);
  if (!isSure)
    return isPoisoned(part, worst.chance) ? { chance: SURE, emergencies: ["poison"], isNow: true } : worst;
  return {
    ...worst,
    chance: Math.max(worst.chance, SURE),
    emergencies: [...new Set([...worst.emergencies, ...named])],
  };
}

/** How likely a message about an emergency tells each fact. */
export function factsIn(text: string): Record<Fact, number> | undefined {
  if (!mind) return undefined;
  const { places, ...rest } = mind;
  const each = sentencesOf(text).map((part) => factsBy(weigh(placesIn(part, places), rest).thoughts, rest));
  return Object.fromEntries(
    FACT_IDS.map((fact, at) => [fact, Math.max(...each.map((chances) => chances[at]!))]),
  ) as Record<Fact, number>;
}
