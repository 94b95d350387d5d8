import type { EmergencyId } from "./emergencies";
import { inLatin, sound } from "./latin";

/*
 * What an emergency sounds like is learnt from the sentences in sentences/. To teach the app something, write some
 * there as people would, each behind the emergency it speaks of, and run `npm run learn`.
 */

/** What a sentence without danger is: a complaint, a question, what is over, of others or animals, or all is well. */
export const NO_DANGER = ["plain", "ask", "past", "story", "fine"] as const;

export interface Learnt {
  /** Of which sentences. */
  from: string;
  kinds: string[];
  /** How often each kind comes, whatever is said. */
  usual: number[];
  step: number;
  /** How much each sign speaks for each kind: a letter is a number of steps, and "P" none. */
  weights: string;
}

export const PLACES = 2 ** 15;
const placeOf = (sign: string) => {
  let hash = 2166136261;
  for (let at = 0; at < sign.length; at++) hash = Math.imul(hash ^ sign.charCodeAt(at), 16777619);
  return (hash ^ (hash >>> 15)) & (PLACES - 1);
};

/** What a text is known by: its words, also without their vowels and in parts, since everybody spells otherwise. */
export function signsOf(text: string): number[] {
  const words = sound(inLatin(text.toLowerCase()).replace(/['’`]/g, "")).match(/[a-z]+|\d+/g) ?? [];
  const signs = words.flatMap((word, at) => {
    const next = words[at + 1];
    const marked = `<${word}>`;
    return [
      word,
      `*${word[0]}${word.slice(1).replace(/[aeiouyhn]/g, "")}`,
      ...(next ? [`${word} ${next}`] : []),
      ...(/\d/.test(word) ? [`#${word.length}`] : []),
      ...Array.from({ length: Math.max(0, marked.length - 3) }, (_, from) => marked.slice(from, from + 4)),
    ];
  });
  // One or two words say little by themselves, so they are also known as a whole.
  const whole = words.length < 4 ? ["=", "==", "==="].map((mark) => mark + words.join(" ")) : [];
  return [...new Set([...signs, ...whole].map(placeOf))];
}

/** The chance of each kind. `weightAt` gives what a sign says for it. */
export function chances(
  signs: readonly number[],
  usual: ArrayLike<number>,
  weightAt: (at: number) => number,
) {
  const count = usual.length;
  const sums = new Float64Array(count);
  for (const sign of signs)
    for (let kind = 0; kind < count; kind++) sums[kind]! += weightAt(sign * count + kind);
  const scores = sums.map((sum, kind) => usual[kind]! + sum / Math.sqrt(signs.length || 1));
  const most = Math.max(...scores);
  const powers = scores.map((score) => Math.exp(score - most));
  const all = powers.reduce((sum, power) => sum + power, 0);
  return powers.map((power) => power / all);
}

let learnt: Learnt | undefined;

/** Brings what was learnt. It is large, so only who writes of their health waits for it. */
export const listen = async () => {
  learnt ??= (await import("./learnt.json")).default;
};
export const isListening = () => !!learnt;

/** From this chance on first aid comes at once, and from the other on the chat asks whether somebody is in danger. */
export const SURE = 0.69;
export const UNSURE = 0.5;

export interface Danger {
  /** From 0 to 1. */
  chance: number;
  /** The likeliest first. */
  emergencies: EmergencyId[];
  /** Whether something is there today, and neither over nor only asked about. */
  isNow: boolean;
}

const NONE: Danger = { chance: 0, emergencies: [], isNow: true };

function judge(text: string): Danger {
  const signs = signsOf(text);
  if (!learnt || !signs.length) return NONE;
  const { kinds, usual, weights, step } = learnt;
  const each = chances(signs, usual, (at) => (weights.charCodeAt(at) - 80) * step);
  const heard = kinds
    .map((kind, at) => ({ kind, chance: each[at]! }))
    .filter(({ kind }) => !(NO_DANGER as readonly string[]).includes(kind))
    .sort((a, b) => b.chance - a.chance);
  const chance = heard.reduce((sum, one) => sum + one.chance, 0);
  return {
    chance,
    isNow: chance + each[kinds.indexOf("plain")]! > 0.5,
    emergencies: heard
      .filter((one, at) => !at || one.chance > 0.25 * chance)
      .map(({ kind }) => kind as EmergencyId),
  };
}

/** A long note is judged sentence by sentence, so that much that is harmless hides nothing. */
const partsOf = (text: string) =>
  text.length < 250
    ? [text]
    : text.split(/[.!?;।\n]+/).flatMap((said) => said.match(/.{1,250}(?:\s|$)/g) ?? []);

/** How likely a text speaks of an emergency, and of which: "chest pain, and he vomits blood" names two. */
export function danger(text: string): Danger {
  const parts = partsOf(text).map((part) => ({ part, ...judge(part) }));
  const { part, ...worst } = parts.reduce((a, b) => (b.chance > a.chance ? b : a), { part: "", ...NONE });
  if (worst.chance < SURE) return worst;
  const besides = part
    .split(/[,.]|\b(?:and|aur)\b/)
    .map(judge)
    .flatMap(({ chance, emergencies: [first] }) => (first && chance >= SURE ? first : []));
  return { ...worst, emergencies: [...new Set([...worst.emergencies, ...besides])] };
}
