import { createCache } from "@/domain/cache";
import { placesOf, weightsOf } from "@/domain/symptoms/danger";
import learnt from "./asked/learnt.json";
import { signsOfWords } from "./signs";

/* What questions about an insurance paper and its lines speak of is learnt from those in asked/. */

/** What a question wants to hear: whether something is covered, how much is paid, how long it waits, one's own share, what to do, a day, or a fact. */
export const WANTS = ["cover", "amount", "wait", "share", "how", "when", "fact"] as const;
export type Want = (typeof WANTS)[number];

/** What signs are weighed with. Numbers of subjects, and behind them those of what is wanted, stand side by side. */
export interface SubjectMind {
  names: readonly string[];
  weights: ArrayLike<number>;
  /** What a weight counts. */
  step: number;
  /** Where each stands when nothing is said. */
  calm: ArrayLike<number>;
}

/** How much each sign counts. */
export const SHARE = 0.3;

/** How likely each is spoken of, by the places of the signs. Several can be, or none. */
export function weighAll(places: readonly number[], { names: { length }, weights, step, calm }: SubjectMind) {
  const sums = new Float64Array(length);
  for (const place of places)
    for (let name = 0, at = place * length; name < length; name++, at++) sums[name]! += weights[at]!;
  return sums.map((sum, name) => 1 / (1 + Math.exp(-sum * step * SHARE - calm[name]!)));
}

/** Most weights are nothing, "P": a letter from here on stands for so many of them. */
const NOTHING = 160;
const MOST = 2000;
export const packed = (letters: string) =>
  letters.replace(new RegExp(`P{2,${MOST}}`, "g"), ({ length }) => String.fromCharCode(NOTHING + length));
const unpacked = (letters: string) =>
  letters.replace(/[^\0-\x7f]/g, (letter) => "P".repeat(letter.charCodeAt(0) - NOTHING));

let mind: (SubjectMind & { places: Uint16Array }) | undefined;
function chancesOf(signs: readonly number[]) {
  const { known, weights, ...rest } = learnt;
  mind ??= { ...rest, places: placesOf(known), weights: weightsOf(unpacked(weights)) };
  const { places } = mind;
  return weighAll(
    signs.flatMap((sign) => places[sign] || []),
    mind,
  );
}

export const SUBJECTS: readonly string[] = learnt.names.slice(0, -WANTS.length);

const latest = createCache<Float64Array>(3000);

/** How likely a text speaks of each of the `SUBJECTS`, as a whole or in one of its parts. */
export const speaksOf = (text: string) =>
  latest(text, () => {
    const parts = text
      // "Section C-1.4" is no caesarean, "from day one" no newborn, and "Code Excl04" nothing.
      .replace(
        /\bsection (?:[a-z]\b|\d)[\w.-]*|\bfrom day (?:one|1)\b|\(?(?:\bcode\W+)?\bexcl\W?\d+\)?/gi,
        "",
      )
      .split(/[,;:(?!] |\. | [-–] | (?:and|or|but|aur) /)
      .filter((part) => /\p{L}{2}/u.test(part));
    const signs = parts.map(signsOfWords);
    const whole = chancesOf([...new Set(signs.flat())]).slice(0, SUBJECTS.length);
    const each = parts.length > 1 ? signs.map(chancesOf) : [];
    return whole.map((chance, at) => Math.max(chance, ...each.map((part) => part[at]!)));
  });

/** Whether a line surely speaks of one of some subjects. */
export function isOf(line: string, subjects: readonly string[]) {
  const chances = speaksOf(line);
  return subjects.some((subject) => chances[SUBJECTS.indexOf(subject)]! > 0.5);
}

/** How likely a question speaks of each of the `SUBJECTS`, and what it wants. */
export function heardIn(question: string) {
  const wants = chancesOf(signsOfWords(question)).slice(SUBJECTS.length);
  const all = wants.reduce((sum, chance) => sum + chance, 0.05);
  return { speaks: speaksOf(question).slice(), wants: wants.map((chance) => chance / all) };
}
