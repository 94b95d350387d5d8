import type { ScannedMedication } from "@/domain/medication";
import { capital } from "@/domain/text";
import { type Entry, FORMS } from "./entries";
import { allNames, packetsIn, plain } from "./find";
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

/** "Metoprolol succinate" and "Metolar XR" hold nothing else, as "Amlokind XL" does. */
const holdsNoOther = /^(?:[a-z]{7,}|[cesx]r|od|tr|la|dt|md)?$/;

/** Of insulin nobody injects more than 100 units at once, and "4 U" can be read as "40". */
const isTooMuch = (figures: string, unit: string, isPhoto?: boolean) =>
  unit ? Number(figures) > 100 : !!isPhoto && /^(?:40|60|80|100)$/.test(figures);

/**
 * What a strength may be that nobody sells, where one with its point elsewhere is sold: 2.5 for "Concor 25", and on a photo 1
 * for "Warf 7" and 12.5 for "Thyronorm 125". Any other is taken as it is read, for nobody knows all that is sold.
 */
function strengthMeant(
  medicine: ScannedMedication,
  brand: string,
  figures: string,
  unit: string,
  isPhoto?: boolean,
) {
  const read = Number(figures);
  const { name = "", form } = medicine;
  const [[found, another] = [], ...others] = packetsIn(name);
  if (found?.class === "insulin") return isTooMuch(figures, unit, isPhoto) ? read / 10 : undefined;
  // "Lonazep 2.5 ml" tells no strength.
  if (unit && !/^(?:m[cg]|µ?g)/i.test(unit)) return;
  if (another || others.length || !found?.strengths || (form && !/tablet|capsule/.test(form))) return;
  const written = plain(brand);
  // A name in another script is a whole one.
  const isAlone = ["", found.name, ...found.also.split(", ")]
    .map(plain)
    .some((one) => `${written} `.startsWith(`${one} `) && holdsNoOther.test(written.slice(one.length + 1)));
  const sold = found.strengths.split(", ").map(Number);
  const isSold = (strength: number) => sold.some((one) => Math.abs(one - strength) < one / 1000);
  // "Digoxin 250 mcg", "Eltroxin 0.05 mg", "Glycomet 1"
  const sizes = /^(?:mc|µ)/i.test(unit) ? [1, 0.001] : /^g/i.test(unit) ? [1000] : read > 2 ? [1] : [1, 1000];
  // Half a tablet is written as its milligrams, too.
  const isUsual = sizes.some((size) => isSold(read * size) || isSold(read * size * 2));
  // "Thyronorm 12.5" and "Thyronorm 125" are both sold: a camera may have lost the point.
  if (isPhoto && isAlone && /^\d+5$/.test(figures) && isSold(read) && isSold(read / 10)) return read / 10;
  // "Alprax 05" has lost its point, whatever else is sold.
  if (!isAlone || (isUsual && !/^0\d/.test(figures))) return;
  const moved = [0.1, 0.01, 0.001];
  // The 1 of "Cetzine 1" may be how many, and small children are given "Lasix 4 mg".
  if (form && (unit ? isPhoto : read > 3)) moved.push(10, 100);
  return [
    ...moved.map((size) => Number((read * size).toPrecision(6))),
    ...(isPhoto && figures.includes("7") ? [Number(figures.replace("7", "1"))] : []),
  ].find(isSold);
}

/** "Urimax 4 at night" asks for no four capsules of it: it may be 0.4. */
function manyOf({ name = "", instructions = "" }: ScannedMedication, line: string) {
  const [, count] = /^([4-9]) (?!tab|cap)/i.exec(instructions) ?? [];
  return count && line.toLowerCase().includes(`${name} ${count} `.toLowerCase()) ? count : undefined;
}

/** A medicine without a strength that can hardly be, and what to ask of it. */
export function withoutMisread<T extends ScannedMedication>(medicine: T, line: string, isPhoto?: boolean) {
  const { name = "", dosage = "", generic_name, instructions } = medicine;
  const [, brand = name, ofName] = /^(.+?) (\d[\d.]*)$/.exec(name) ?? [];
  const [, amount, ofDosage = ""] = /^([\d.]+) ?([a-zµ]+)$/i.exec(dosage) ?? [];
  // "Huminsulin R 40, 8 units" is one of 40 in each ml.
  const figures =
    generic_name === "Insulin" ? (amount ?? ofName) : (ofName ?? amount ?? manyOf(medicine, line));
  const unit = figures === amount ? ofDosage : "";
  const meant =
    figures &&
    // Whoever writes "Alpha D3 025" means 0.25.
    (/^0\d\d/.test(figures)
      ? figures.replace("0", "0.")
      : strengthMeant(medicine, brand, figures, unit, isPhoto));
  if (!meant) return { medicine };
  const unreadIn = (text?: string) =>
    text?.replace(new RegExp(`(?<![\\d.])${figures.replace(".", "\\.")}(?![\\d.])`), "…");
  const inFull = (strength: string | number) => `“${`${brand} ${strength} ${unit}`.trim()}”`;
  return {
    medicine: {
      ...medicine,
      name: brand,
      dosage: undefined,
      instructions: unreadIn(instructions),
      // Of insulin it is how much to inject, and no tablet of which one is taken.
      ...(generic_name === "Insulin" && {
        frequency: undefined,
        time_slots: undefined,
        instructions: unreadIn(line),
      }),
    },
    question: `whether it says ${inFull(figures)} or ${inFull(meant)}`,
  };
}
