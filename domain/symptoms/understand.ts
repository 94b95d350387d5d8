import { createCache } from "../cache";
import { CERTAIN, danger, isListening, SURE, sureOf, UNSURE } from "./danger";
import type { EmergencyId } from "./emergencies";
import { withoutExpressions } from "./expressions";
import { inLatin } from "./latin";
import { meaning, SMALL_WORDS } from "./meaning";
import { measured, withFigures } from "./measures";
import { TOPICS, type TopicId } from "./topics";

/*
 * An emergency is heard by `danger`, which has learnt from sentences, and in numbers that are one by themselves.
 *
 * What else a message is about is understood in three steps:
 * 1. Expressions replace what must be read as a whole.
 * 2. Each word takes the form that the tables know: "seene mein bahut dard" becomes "chest severe pain".
 * 3. A phrase of a topic is heard where its words stand close together, in any order, and nobody denies them.
 *
 * To teach it something, add a phrase to a topic, or another word to `WORDS`.
 */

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
const complaints = phrasesOf(Object.entries(TOPICS).map(([id, { said }]) => [id, said]));

/** The phrases under each of their words. */
const index = (phrases: Phrase[]) => {
  const under = new Map<string, Phrase[]>();
  for (const { words, ...rest } of phrases) {
    const phrase = { ...rest, words: words.map(meaning) };
    for (const word of new Set(phrase.words)) under.set(word, [...(under.get(word) ?? []), phrase]);
  }
  return under;
};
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
    const words = (sentence.match(/[a-z][a-z0-9]*|,/g) ?? [])
      .filter((word) => !SMALL_WORDS.has(word))
      .map(meaning);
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
  /** The surest first. Their steps come before any other answer. */
  emergencies: readonly EmergencyId[];
  /** What it may be, where nothing is sure. */
  perhaps?: EmergencyId;
  /** The surest first. */
  topics: readonly TopicId[];
  /** Whether it is there today, and neither over nor only asked about. */
  isNow: boolean;
}

/** Whether a text is one of the signs of danger that can be tapped. */
export const isSign = (text: string) => Object.values(TOPICS).some(({ danger }) => danger.includes(text));

const SAYS: Record<Stage, string> = { pregnant: "I am pregnant, ", postpartum: "I gave birth last week, " };
/** What a number decides, where there is one. */
const BY_NUMBER: readonly EmergencyId[] = ["lowSugar", "highSugar", "pressure", "shock", "labValue", "fever"];

/** A talk is read again with each new message: only that one has to be understood then. */
const understood = createCache<Understanding>(500);

export function understand(text: string, stage?: Stage): Understanding {
  const isMessage = isListening() && text.length <= 2000;
  return isMessage ? understood(`${stage} ${text}`, () => read(text, stage)) : read(text, stage);
}

function read(text: string, stage?: Stage): Understanding {
  const latin = withFigures(inLatin(text.toLowerCase()));
  const numbers = measured(latin, stage);
  const { chance, emergencies, isNow } = danger(stage ? SAYS[stage] + text : text);
  const heard = emergencies.filter((id) => !numbers || !BY_NUMBER.includes(id));
  // Who writes a number mostly tells of nothing else.
  const topics = hear(COMPLAINTS, withoutExpressions(latin), stage) as TopicId[];
  // "Headache on one side" sounds like a stroke.
  const isDoubtful = !!numbers || (emergencies.join() === "stroke" && topics[0] === "headache");
  const [sure, unsure] = isDoubtful ? [CERTAIN, SURE] : [sureOf(emergencies), UNSURE];
  const isSure = chance >= sure;
  const all = [...new Set([...(numbers ?? []), ...(isSure ? heard : [])])];
  // A sign of danger that was tapped needs a hospital, also where its words alone do not say so.
  if (!all.length && isSign(text)) all.push("help");
  return {
    emergencies: all,
    perhaps: !all.length && chance >= unsure ? heard[0] : undefined,
    topics,
    isNow,
  };
}
