import { capital } from "@/domain/text";
import { type Entry, FORMS } from "./entries";
import { allNames, packetsIn } from "./find";
import { blurred } from "./words";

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
const beforeName = `^(\\W*(?:\\d{1,2}[.)]\\s*)?(?:(?:${FORMS})\\b[.:\\s]*)?)`;

const firstWord = new RegExp(`${beforeName}([a-z\\d!|$]{4,})(?![a-z\\d])`, "i");

/** "MULTI NEX" */
const torn = new RegExp(`${beforeName}([a-z]{2,}) ([a-z]{2,})`, "i");

/** A photographed line with the name that it means, where nobody knows its own: "2erodol P" is "Zerodol P". */
export function asMeant(entry: Entry): Entry {
  const joined = entry.text.replace(torn, (all, before: string, first: string, second: string) =>
    /^[A-Z]+$/.test(first + second) && shapes.has(shapeOf(first + second)) && !shapes.has(shapeOf(first))
      ? before + first + second
      : all,
  );
  if (joined !== entry.text) return { ...entry, text: joined };
  const [start = "", before = "", word = ""] = firstWord.exec(entry.text) ?? [];
  if ((word.match(/[a-z]/gi) ?? []).length < 3 || packetsIn(entry.text).length) return entry;
  const meant = [...(shapes.get(shapeOf(word)) ?? [])].filter(
    (name) => packetsIn(entry.text.replace(word, name)).length > 0,
  );
  const [name, another] = meant;
  if (!name) return entry;
  if (another) return { ...entry, misread: "several" };
  const text = before + capital(name) + entry.text.slice(start.length);
  // An "l" in place of an "i" is no other name.
  return { ...entry, text, misread: blurred(name) === blurred(word) ? undefined : "one" };
}
