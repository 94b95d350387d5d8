import { inLatin } from "@/domain/symptoms/latin";
import { personIn } from "@/domain/symptoms/person";
import { TOPICS } from "@/domain/symptoms/topics";
import { understand } from "@/domain/symptoms/understand";
import { kindsOf } from "../knowledge/topics/hear";
import { type Specialty, specialties } from "../seeds/specialties";
import { listOf } from "../seeds/table";
import { type DoctorSearch, findDoctors, listed, specialtyNamed } from "./doctors";
import { wordsOf } from "./localities";

/** Says nothing of what is looked for. */
const fillers = new RegExp(
  `^(${[
    "i|a|an|the|my|me|in|of|on|at|and|or|for|with|near|good|best|need|want|have|has|is|any|some|please|today|tomorrow|urgent",
    "find|show|book|see|suggest|recommend|which|who|should|appointment|consultation|treatment",
    "doctors?|dr|specialists?|hospitals?|clinics?",
    "ka|ki|ke|ko|se|mein|hai|mujhe|chahiye|dikhao|batao",
  ].join("|")})$`,
);

const saidIn = (text: string) =>
  // "Sir, I need a skin doctor" speaks of no head.
  wordsOf(inLatin(text.toLowerCase()).replace(/\bsir\b(?! (men?|mein|ka|ke|dard)\b)/g, "")).filter(
    (word) => !fillers.test(word),
  );

/** Whether a word begins another. Short ones are whole words: "ear" is not the beginning of "early". */
const begins = (known: string, word: string) => (known.length > 3 ? word.startsWith(known) : word === known);

const names = listed.map((one) => {
  const { name, address } = "practice" in one ? one.practice : one;
  return wordsOf([one.name, name, address].join(" "));
});
const isName = (text: string, said: readonly string[]) =>
  /^\W*dr\b/i.test(text) || names.some((own) => said.every((word) => own.some((name) => begins(word, name))));

/** How much a word of a field counts beside what was learnt from messages, and what is too little to go by. */
const BY_WORD = 8;
const LEAST = 6.5;
/** What messages are about that name nobody who treats it: "which doctor do I need?" */
const isNoField = (kind: string): kind is "none" => /^(none|other|doctor|hospital)$/.test(kind);

/** Who treats a complaint, an illness or a part of the body; nobody where a text names none. */
export function fieldIn(text: string): Specialty | undefined {
  const named = specialtyNamed(text);
  if (named) return named;
  const said = saidIn(text);
  const sums = new Map<string, number>();
  const add = (field: string, much: number) => sums.set(field, (sums.get(field) ?? 0) + much);
  for (const { department, words } of specialties)
    for (const word of said) if (listOf(words).some((known) => begins(known, word))) add(department, BY_WORD);
  if (!said.length || (!sums.size && isName(text, said))) return undefined;

  const plain = said.join(" ");
  const topics = understand(plain).topics.filter((id, _, all) => id !== "other" || all.length === 1);
  const heard = new Map<string, number>();
  for (const { kind, score } of kindsOf(plain, topics)) {
    const field = isNoField(kind) ? "" : TOPICS[kind].department;
    if (!heard.has(field)) heard.set(field, score);
  }
  for (const [field, score] of heard) add(field, score);
  const [[field, sum]] = [...sums].sort((a, b) => b[1] - a[1]) as [[string, number]];
  if (sum < LEAST) return undefined;
  // A child with fever needs a children's doctor first.
  const isChild = field === "General" && /baby|child/.test(personIn(text).who ?? "");
  return specialtyNamed(isChild ? "Pediatrics" : field);
}

/**
 * What a search in plain words looks for: "knee pain" means Orthopedics, and what no field claims belongs to general
 * doctors. The names of people and places are looked for as they were typed.
 */
export function interpretSearch(query: string): { keywords: string[]; specialty?: string } {
  const said = saidIn(query);
  const isNamed = isName(query, said) || kindsOf(query, [])[0]!.kind === "hospital";
  const field = fieldIn(query) ?? (said.length && isNamed ? undefined : specialties[0]);
  return field ? { keywords: [...field.keys], specialty: field.department } : { keywords: said };
}

/** Doctors whom a search names, else those for what it means, whichever specialty was chosen before. */
export function searchDoctors(wanted: DoctorSearch) {
  const { search, near } = wanted;
  const named = findDoctors(wanted);
  if (named.length || !search) return named;
  const { specialty } = interpretSearch(search);
  return findDoctors(specialty ? { specialty, near } : { search, near });
}
