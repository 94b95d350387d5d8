import { numberOf } from "@/domain/symptoms/danger";
import { inLatin, sound } from "@/domain/symptoms/latin";
import { meaning, SMALL_WORDS } from "@/domain/symptoms/meaning";
import { inEnglish } from "../insurance/hindi";
import { nameLength } from "../labReports/words";
import { findMedicines } from "../medicines/find";
import { inPlainWords } from "../medicines/howOften";

/** "Tab. Telma 40" as "tab", ".", "telma", "00": how many figures says more than which. */
const wordsOf = (text: string) =>
  (inLatin(text.toLowerCase()).match(/[a-z]+|\d+(?:[.,]\d+)*|[^\sa-z\d]/g) ?? []).map((word) =>
    /^\d./.test(word) ? word.replace(/\d/g, "0").slice(0, 7) : word,
  );

/** What heads the lines below it: "ADVICE", "To take at home:", and the "Diagnosis" of "Diagnosis: asthma". */
function headingOf(line: string) {
  const text = line.trim().replace(/^\W*(?:\d{1,2}|[a-z])[.)]\s*/i, "");
  const isAlone =
    /^\W*[A-Z℞][^\d]{1,48}$/.test(text) &&
    /[a-z]{2}/i.test(text) &&
    !/[.,;]$|\S {3,}\S/.test(text) &&
    text.split(/\s+/).length < 7;
  return isAlone ? text : /^([^:\d]{3,44}):(?:\s|$)/.exec(text)?.[1];
}

const partsOf = (word: string) =>
  Array.from({ length: Math.max(0, word.length - 1) }, (_, at) => `~${`<${word}>`.slice(at, at + 4)}`);

/** A share in so many steps. */
const stepOf = (name: string, share: number, steps: number) => `${name} ${Math.round(share * steps)}`;

/** What is known here of a line's names. */
function namedIn(line: string) {
  const medicines = findMedicines(line);
  return [
    ...(medicines.length ? ["@medicine", `@medicines ${Math.min(3, medicines.length)}`] : []),
    ...medicines.map((medicine) => `@${medicine.class}`),
    ...(nameLength(line) ? ["@test", `@test ${/\d/.test(line)}`] : []),
  ];
}

/** What each line of a paper is known by: its words and form, those beside it, and the headings above. */
export function signsOf(lines: readonly string[]): number[][] {
  const words = lines.map(wordsOf);
  const named = lines.map((line) => namedIn(line.trim().slice(0, 300)));
  const headings: string[][] = [];
  return lines.map((line, at) => {
    const own = words[at]!;
    const letters = line.match(/[a-z]/gi)?.length ?? 0;
    const heading = headingOf(line);
    const signs = [
      ...own.flatMap((word, i) => [
        word,
        `${word} ${own[i + 1]}`,
        ...(/^[a-z]{4}/.test(word) ? partsOf(word) : []),
      ]),
      `first ${own[0]}`,
      `first ${own[0]} ${own[1]}`,
      `last ${own.at(-1)}`,
      ...named[at]!,
      `cells ${Math.min(5, line.trim().split(/ {3,}/).length)}`,
      `length ${Math.min(8, own.length >> 1)}`,
      stepOf("capitals", (line.match(/[A-Z]/g)?.length ?? 0) / (letters || 1), 4),
      stepOf("figures", (line.match(/\d/g)?.length ?? 0) / line.length, 4),
      `heads ${!!heading}`,
      ...(heading ? wordsOf(heading).map((word) => `head ${word}`) : []),
      `from ${Math.min(at, 8)}`,
      `to ${Math.min(lines.length - at, 6)}`,
      ...(/\d ?- ?\d ?- ?\d/.test(line) ? ["1-0-1"] : []),
      ...[-1, 1].flatMap((by) => [
        ...(words[at + by] ?? ["none"]).slice(0, 12).map((word) => `${by} ${word}`),
        ...(named[at + by] ?? []).map((name) => `${by} ${name}`),
      ]),
      ...headings
        .slice(-2)
        .flatMap((said, i, last) => said.map((word) => `above ${last.length - i} ${word}`)),
      `below ${headings.at(-1)?.join(" ")}`,
    ];
    if (heading) headings.push(wordsOf(heading));
    return [...new Set(signs.map(numberOf))];
  });
}

/** What is written of one medicine: its words in their order, and the figures alone. How often others take it tells nothing. */
export function signsOfDose(text: string, name: string): number[] {
  // The AM of "Telma AM" is no morning.
  const half = / [ap]m$/i.test(name) ? "(?: [ap]m\\b)?" : "";
  const named = new RegExp(`\\b(?:${name.match(/[a-z]{3,}/gi)?.join("|") ?? "$^"})\\b${half}`, "gi");
  const plain = inPlainWords(text.replace(named, " ").replace(/\s+/g, " ")).toLowerCase();
  const words = (plain.match(/[a-z]+|[½¼¾]|\d+|[^\sa-z\d]/g) ?? []).map((word) =>
    /^\d\d/.test(word) ? "00" : word,
  );
  const counts = plain.match(/\d ?[-+] ?[\d½]+(?: ?[-+] ?[\d½]+)*/g) ?? [];
  const alone = plain.match(/(?<![a-z\d.])[01½2](?![\d.a-z])/g) ?? [];
  // "Morning 1, Night -"
  const taken = plain.replace(/\b[a-z]+ ?[-0x](?=,|;|$)/g, "");
  const parts = [/morning|breakfast/, /noon|lunch/, /evening/, /night|dinner|bed ?time/].map((part) =>
    Number(part.test(taken)),
  );
  const signs = [
    // One tells more than many words, and counts for more.
    ...["", "=", "==", "==="].map((copy) => `${copy}parts ${parts.join("")}`),
    ...words.flatMap((word, at) => [
      word,
      `${word} ${words[at + 1]}`,
      `${word} ${words[at + 1]} ${words[at + 2]}`,
      ...(/^[a-z]{5}/.test(word) ? [`~${word.slice(0, 4)}`] : []),
    ]),
    ...counts.map((count) => `#${count.replace(/[^\d½-]/g, "")}`),
    `figures ${alone.length}`,
    `noughts ${alone.filter((figure) => figure === "0").length}`,
  ];
  return [...new Set(signs.map(numberOf))];
}

/** What a question about an insurance paper is known by, or a line that may answer it: its words in any spelling or language. */
export function signsOfWords(text: string): number[] {
  const signs = [text, inEnglish(text)].flatMap((text) => {
    const words =
      inLatin(text.toLowerCase())
        .replace(/['’`]/g, "")
        .match(/[a-z]+|\d+/g) ?? [];
    const sounds = words.map((word) =>
      /\d/.test(word) ? `#${Math.min(word.length, 5)}` : sound(word).replace(/(?<=...)s$/, ""),
    );
    return sounds.flatMap((word, at) => [
      word,
      `${word} ${sounds[at + 1]}`,
      `${word} ${sounds[at + 1]} ${sounds[at + 2]}`,
      // A short word has few parts, and says as much.
      ...(word.length > 3 ? partsOf(word) : ["=", "==", "==="].map((copy) => copy + word)),
      ...(SMALL_WORDS.has(words[at]!) ? [] : [`@${meaning(words[at]!)}`]),
      ...(word.length > 5 ? [`^${word.slice(0, 5)}`] : []),
    ]);
  });
  return [...new Set(signs.map(numberOf))];
}
