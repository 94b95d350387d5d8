import { latinDigits } from "../number";
import { EMERGENCIES, type EmergencyId } from "./emergencies";
import { withoutExpressions, withoutThePast } from "./expressions";
import { PHRASES } from "./phrases";
import { TOPICS, type TopicId } from "./topics";
import { ORDINARY, SMALL, WORDS } from "./vocabulary";

/*
 * A message is understood in three steps:
 * 1. Expressions replace what must be read as a whole.
 * 2. Each word takes the form that the tables know: "seene mein bahut dard" becomes "chest severe pain".
 * 3. A phrase of a table is heard where its words stand close together, in any order, and nobody denies them.
 *
 * To teach it something, add a phrase to an emergency or a topic, or another word to `WORDS`.
 */

/** Hindi script in Latin letters. */
const LETTERS = new Map(
  `कk खkh गg घgh चch छchh जj झjh टt ठth डd ढdh णn तt थth दd धdh नn पp फph बb भbh मm यy रr लl वv शsh षsh सs हh अa आa
  इi ईi उu ऊu एe ऐai ओo औau ऑo ऍe ऋri ाa िi ीi ुu ूu ेe ैai ोo ौau ॉo ॅe ृri ंn ँn`
    .split(/\s+/)
    .map((pair) => [pair[0]!, pair.slice(1)]),
);
export const inLatin = (text: string) =>
  latinDigits(text)
    .normalize("NFD")
    // English words in Hindi script, which other tables look for
    .replace(/ड[ॉाो]क्टर/g, "doctor")
    .replace(/[शस]ुगर/g, "sugar")
    .replace(/ब्लड/g, "blood")
    .replace(/टेस्ट/g, "test")
    .replace(/रिपोर्ट/g, "report")
    .replace(/ह[ॉाो]स्पिटल|अस्पताल/g, "hospital")
    .replace(/बी\.? ?पी(?![\u0900-\u097f])/g, "bp")
    // "Work" would become the word for "less".
    .replace(/काम/g, "kaam")
    .replace(/\u093c/g, "")
    // An "a" is spoken but not written after the first consonant, and before another that has no vowel.
    .replace(/(?<![\u0900-\u097f])[क-ह](?=[क-ह])|[क-ह](?=[क-ह](?![ा-ौ])|[ंँ])/g, "$&a")
    .replace(/[\u0900-\u097f]/g, (letter) => LETTERS.get(letter) ?? "");

/** "Bukhaar" and "bukhar", "bleeding" and "bleeds" have the same root. */
const root = (word: string) =>
  word
    .replace(/(?<=..[^s])(ness|ly|s)$/, "")
    .replace(/ee|ii/g, "i")
    .replace(/oo/g, "u")
    .replace(/ph/g, "f")
    .replace(/z/g, "j")
    .replace(/w/g, "v")
    .replace(/sh/g, "s")
    .replace(/chh/g, "ch")
    .replace(/(ch|.)\1+/g, "$1")
    .replace(/(?<=...)([aeiouy]ng|ed|[tn]?[aeiouy]+n?)$/, "");

/** A long word with any one letter but the first left out: two spellings that share one of these are a slip apart. */
const slips = (word: string) =>
  word.length < 5
    ? []
    : [word, ...[...word.slice(1)].map((_, i) => word.slice(0, i + 1) + word.slice(i + 2))];

const exact = new Map<string, string>();
const roots = new Map<string, string>();
const slipped = new Map<string, string>();
function learn(form: string, meaning: string) {
  const add = (map: Map<string, string>, spelling: string) => map.has(spelling) || map.set(spelling, meaning);
  const rooted = root(form);
  add(exact, form);
  add(roots, rooted);
  for (const slip of slips(rooted)) add(slipped, slip);
}
function meaning(word: string): string {
  const known = exact.get(word);
  if (known) return known;
  const rooted = root(word);
  const slip = () => slips(rooted).find((spelling) => slipped.has(spelling)) ?? "";
  return roots.get(rooted) ?? slipped.get(slip()) ?? word;
}

const small = new Set(SMALL.trim().split(/\s+/));

interface Phrase {
  id: string;
  words: string[];
  /** Where it stands in its table. */
  place: number;
}
const phrasesOf = (table: [id: string, said: string][]): Phrase[] =>
  table
    .flatMap(([id, said]) =>
      said
        .trim()
        .split(/,\s+/)
        .map((phrase) => ({ id, words: phrase.split(" ") })),
    )
    .map((phrase, place) => ({ ...phrase, place }));
const dangers = phrasesOf(Object.entries(PHRASES));
const complaints = phrasesOf(Object.entries(TOPICS).map(([id, { said }]) => [id, said]));

for (const entry of WORDS.trim().split(/;\s+/)) {
  const [word, ...others] = entry.split(/:?\s+/);
  for (const form of [word!, ...others]) learn(form, word!);
}
for (const word of new Set([...dangers, ...complaints].flatMap(({ words }) => words))) learn(word, word);

for (const word of ORDINARY.trim().split(/\s+/)) if (!exact.has(word)) exact.set(word, word);

/** The phrases under each of their words. */
const index = (phrases: Phrase[]) => {
  const under = new Map<string, Phrase[]>();
  for (const { words, ...rest } of phrases) {
    const phrase = { ...rest, words: words.map(meaning) };
    for (const word of new Set(phrase.words)) under.set(word, [...(under.get(word) ?? []), phrase]);
  }
  return under;
};
const DANGERS = index(dangers);
const COMPLAINTS = index(complaints);

/** Two Hindi words for "not", which stand behind what they deny. */
const plainNot = (word: string) => (word === "nahi" || word === "absent" ? "not" : word);

/** What is known of whoever writes, as the tables say it: they need not say it again. */
export type Stage = "pregnant" | "postpartum";

/** Whether a phrase begins at a place: its words stand close together from there on, and nobody denies them. */
function isSaid(phrase: string[], words: string[], from: number, stage?: Stage): boolean {
  const near = words.slice(from, from + phrase.length + 4).map(plainNot);
  const places = phrase.map((word) => (word === stage ? 0 : near.indexOf(word)));
  if (places.includes(-1)) return false;
  const to = from + Math.max(...places);
  // "Not breathing" is said as one, and "no breathing trouble" is something else.
  if (phrase.includes("not"))
    return (phrase.length > 2 || to - from === 1) && !/^(trouble|pain|fast)$/.test(words[to + 1] ?? "");
  return words[from - 1] !== "not" && words[to - 1] !== "not" && words[to + 1] !== "absent";
}

/** The ids whose phrases a text holds, those of which it says most first: an itchy rash on the arm is about skin. */
function hear(phrases: Map<string, Phrase[]>, text: string, stage?: Stage): string[] {
  const heard = text.split(/\.(?!\d)|[!?;:\n]|\b(?:but|lekin|magar)\b/).flatMap((sentence) => {
    const words = (sentence.match(/[a-z][a-z0-9]*|,/g) ?? []).filter((word) => !small.has(word)).map(meaning);
    return words.flatMap((word, from) =>
      (phrases.get(plainNot(word)) ?? []).filter((phrase) => isSaid(phrase.words, words, from, stage)),
    );
  });
  heard.sort((a, b) => b.words.length - a.words.length || a.place - b.place);
  const said = new Map<string, number>();
  for (const { id, words } of new Set(heard)) said.set(id, (said.get(id) ?? 0) + words.length);
  return [...said].sort((a, b) => b[1] - a[1]).map(([id]) => id);
}

/** Hears what else is told apart, by phrases whose words stand in the vocabulary or in the tables above. */
export const listenFor = (table: Record<string, string>) => {
  const phrases = index(phrasesOf(Object.entries(table)));
  return (text: string) => hear(phrases, withoutExpressions(inLatin(text.toLowerCase())));
};

export interface Understanding {
  /** The most dangerous first. Its steps come before any other answer. */
  emergencies: EmergencyId[];
  /** The surest first. */
  topics: TopicId[];
}

export function understand(text: string, stage?: Stage): Understanding {
  const latin = inLatin(text.toLowerCase());
  const heard = hear(DANGERS, withoutThePast(withoutExpressions(latin, { forDanger: true })), stage);
  // A sign of danger that was tapped needs a hospital, also where its words alone do not say so.
  if (!heard.length && Object.values(TOPICS).some(({ danger }) => danger.includes(text))) heard.push("help");
  return {
    emergencies: (Object.keys(EMERGENCIES) as EmergencyId[]).filter((id) => heard.includes(id)),
    topics: hear(COMPLAINTS, withoutExpressions(latin), stage) as TopicId[],
  };
}
