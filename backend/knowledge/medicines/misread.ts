import { capital } from "@/domain/text";
import { type Entry, FORMS } from "./entries";
import { allNames, packetsIn } from "./find";
import { blurred, isOrdinary } from "./words";

/** Letters that a camera takes for each other. */
const ALIKE = ["iljtf1!|", "ceo0", "uv", "hb8", "gq96", "s5$", "z2"];

const shapeOf = (word: string) =>
  // Where an f and an i are printed as one sign, the i is lost.
  [...word.toLowerCase().replace(/f[il]/g, "f").replace(/rn/g, "m").replace(/vv/g, "w")]
    .map((letter) => ALIKE.find((letters) => letters.includes(letter))?.[0] ?? letter)
    .join("");

/** The first words of all names, by their shape. */
const shapes = new Map<string, Set<string>>();
for (const name of allNames) {
  const [word = ""] = /^[a-z]{4,}/i.exec(name) ?? [];
  if (word) shapes.set(shapeOf(word), (shapes.get(shapeOf(word)) ?? new Set()).add(word.toLowerCase()));
}

/** The number of the line and the form. */
const beforeName = `^(\\W*(?:\\d{1,2}[.)]?\\s+)?(?:(?:${FORMS}|[tc](?= [a-z]{3}))\\b[.:\\s]*)?)`;

const firstWord = new RegExp(`${beforeName}([a-z\\d!|$]{4,})(?![a-z\\d])`, "i");

/** "MULTI NEX", "Rab let" */
const torn = new RegExp(`${beforeName}([a-z]{2,}) ([a-z]+)`, "i");

/** "MULTINEX", where nobody knows "MULTI". */
function joined(text: string) {
  return text.replace(torn, (all, before: string, first: string, second: string) => {
    // "If a fit lasts" names no IFA.
    if (isOrdinary(`${first} ${second}`) || packetsIn(`${first} ${second}`).length) return all;
    const whole = (first + second).replace(/rn/g, "m");
    const isOne = /^[A-Z]+$/.test(whole)
      ? shapes.has(shapeOf(whole)) && !shapes.has(shapeOf(first))
      : packetsIn(whole).length > 0;
    return isOne ? before + whole : all;
  });
}

/**
 * A line with the name that it means, where nobody knows its own: "Taxirn" is "Taxim", and on a photo "2erodol P" is
 * "Zerodol P".
 */
export function asMeant(entry: Entry, isPhoto?: boolean): Entry {
  const whole = joined(entry.text);
  if (whole !== entry.text) return { ...entry, text: whole };
  const [start = "", before = "", word = ""] = firstWord.exec(entry.text) ?? [];
  if ((word.match(/[a-z]/gi) ?? []).length < 3 || packetsIn(entry.text).length) return entry;
  // "Tolol" is no "Fefol", though each of its letters can be misread.
  const isClose = (name: string) =>
    name.length !== word.length ||
    [...name].filter((letter, at) => letter !== word[at]?.toLowerCase()).length <=
      Math.max(1, word.length / 3);
  const meant = [...(shapes.get(shapeOf(word)) ?? [])].filter(
    (name) =>
      isClose(name) &&
      (isPhoto || blurred(name) === blurred(word)) &&
      packetsIn(entry.text.replace(word, name)).length > 0,
  );
  const [name, another] = meant;
  if (!name) return entry;
  if (another) return { ...entry, misread: "several" };
  const text = before + capital(name) + entry.text.slice(start.length);
  // An "l" in place of an "i" is no other name.
  return { ...entry, text, misread: blurred(name) === blurred(word) ? undefined : "one" };
}
