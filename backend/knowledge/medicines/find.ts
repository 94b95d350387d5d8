import { createCache } from "@/domain/cache";
import { MEDICINES, type Medicine, type MedicineName } from "./classes";
import { CONDITIONS, type Condition } from "./conditions";
import { FOODS } from "./groups";
import { ADDED, COMBINATIONS } from "./packets";
import { namesInLatin } from "./scripts";

/** "DOLO650" and "Dolo-650" read the same. A comma or a new line ends a name. */
export const plain = (text: string) =>
  text
    // "Amlong 5 at night" holds no atenolol, as "Amlong AT" does.
    .replace(
      /(?<=\d (?:m[cg]g? )?|\dm[cg]g? )at\b|\bat (?=(?:night|bed|noon|lunch|dinner|breakfast|home|the\b|\d\d? ?(?:[ap]\.?m|:)))|(?<=\d (?:M[CG]G? )?|\dM[CG]G? )AT (?=\d|NIGHT|BED|NOON)/g,
      ", ",
    )
    // "Half a tablet", and not "CLOPITAB A TABLET"
    .replace(/\ba (?=night|tab|cap)/g, "each ")
    .toLowerCase()
    .replace(/\b1?\d(:\d\d)? ?[ap]\.?m\b/g, " ") // a time, and no "Telma AM"
    .replace(/\bam (?=(?:and|&|,|\/) ?pm\b)|\ba\/[fc]\b|\bh\/o\b/g, ", ")
    .replace(/\ba (day|week|month)/g, "each $1") // and no "Losar A"
    .replace(/(?<=[a-z])0(?=[a-z])/g, "o") // as scanners misread it
    .replace(/&|\+|\band\b/g, " + ")
    .replace(/(?<=[a-z])(?=\d)|(?<=\d)(?=[a-z])/g, " ")
    .replace(/[^a-z\d+,;./\n]+/g, " ")
    .trim();

/** One letter wrong, missing or too many, or two neighbours swapped. */
export function almost(a: string, b: string) {
  if (Math.abs(a.length - b.length) > 1) return false;
  let same = 0;
  while (same < a.length && a[same] === b[same]) same++;
  const [x, y] = [a.slice(same), b.slice(same)];
  if (x.slice(1) === y.slice(1) || x.slice(1) === y || x === y.slice(1)) return true;
  return x[0] === y[1] && x[1] === y[0] && x.slice(2) === y.slice(2);
}

/**
 * Finds names in a text, the longest first, and gives what they stand for in the order of the text. Long words of
 * `forgiven` may be misspelt. Brands may not: many differ from another by one letter.
 */
function finderOf<T>(entries: readonly (readonly [names: string, meant: T])[], forgiven: readonly string[]) {
  const known = entries
    .flatMap(([names, meant]) => names.split(", ").map((name) => ({ name: plain(name), meant })))
    .filter(({ name }) => name)
    .sort((a, b) => b.name.length - a.name.length)
    .map(({ name, meant }, order) => {
      // "Telma 40 mg AM" is "Telma AM".
      const words = name.replaceAll("+", "\\+").replaceAll(" ", "(?: [\\d./]+(?: mg)?)? ");
      const [first = ""] = /[a-z\d]+/.exec(name) ?? [];
      return { first, meant, order, pattern: new RegExp(`(?<![a-z\\d])${words}(?!\\.?[a-z\\d])`, "g") };
    });
  const byFirst = new Map<string, (typeof known)[number][]>();
  for (const one of known) byFirst.set(one.first, [...(byFirst.get(one.first) ?? []), one]);
  const words = new Set(entries.flatMap(([names]) => plain(names).split(/[ ,]+/)));
  const long = forgiven.flatMap((name) => plain(name).split(" ")).filter((word) => word.length > 7);

  return (text: string): T[] => {
    const found = new Map<number, T>();
    let rest = plain(text).replace(/[a-z]{6,}/g, (word) => {
      const near = words.has(word) ? [] : long.filter((name) => almost(name, word));
      return near.length === 1 ? near[0]! : word;
    });
    // Most names cannot be in it: a thousand searches for each line of a long paper would hold up everybody.
    const present = new Set(rest.split(/[^a-z\d]+/));
    const possible = [...present].flatMap((word) => byFirst.get(word) ?? []);
    for (const { pattern, meant } of possible.sort((a, b) => a.order - b.order)) {
      rest = rest.replace(pattern, (name: string, at: number) => {
        found.set(at, meant);
        return "#".repeat(name.length);
      });
    }
    return [...found].sort(([a], [b]) => a - b).map(([, meant]) => meant);
  };
}

const byName = new Map(MEDICINES.map((medicine) => [medicine.name, medicine]));

const medicinesOf = (names: readonly MedicineName[]) => names.map((name) => byName.get(name)!);

const findPackets = finderOf<readonly Medicine[]>(
  [
    ...COMBINATIONS.map(([names, ...holds]) => [names, medicinesOf(holds)] as const),
    ...MEDICINES.map((medicine) => [`${medicine.name}, ${medicine.also}`, [medicine]] as const),
    ...MEDICINES.flatMap((medicine) =>
      Object.entries(ADDED[medicine.class] ?? {}).map(([letters, adds]) => {
        const names = medicine.also
          .split(", ")
          .flatMap((brand) => (brand ? letters.split(", ").map((letter) => `${brand} ${letter}`) : []));
        return [names.join(", "), [medicine, ...medicinesOf(adds)]] as const;
      }),
    ),
  ],
  MEDICINES.map(({ name }) => name),
);

const inLatinLetters = namesInLatin([
  ...MEDICINES.flatMap(({ name, also }) => [name, also]),
  ...COMBINATIONS.map(([names]) => names),
]);

/** "Salbutamol inh 2 puffs" and "Inh. Tiotropium" are inhaled, and "INH 300" is isoniazid. */
const inhaled =
  /\binh\b(?=.*\bpuffs?\b)|(?<=\bpuffs?\W+)inh\b|(?<=[a-z]{5}\W+)inh\b(?!\W*\d{3}\b)|(?<=^\W*)inh\b(?=\W+[a-z]{4})/gi;

const mineral = String.raw`(?:iron|calcium|potassium|zinc|magnesium|omega[- ]?3|protein|vit(?:amin|\.)? ?[a-k]\d{0,2})`;

/** "Vitamin C rich fruits", "Vit A foods" and "rich in iron and zinc" are eaten. */
const inFood = new RegExp(
  `\\b${mineral}(?:(?:,| and| &| or|/) ?${mineral})*[- ](?:rich|foods|fruits?|diet|sources)\\b|\\b(?:rich in|sources? of) ${mineral}(?:(?:,| and| &| or|/) ?${mineral})*`,
  "gi",
);

/** "Otrivin Breathe saline spray" holds salt water, whatever else is sold under that name. */
const ofSaline = /^\W*(?:\d+\W+)?[^\d\n,;+&/()]*\bsaline\b(?: (?:nasal|drops|spray)\b)*/i;

/** Each packet that a text names, as the medicines that it holds. */
export function packetsIn(text: string) {
  const [named = ""] = ofSaline.exec(text) ?? [];
  const isSaline = findPackets(named).some(([first]) => first?.class === "noseMedicine");
  const plainly = isSaline ? text.replace(named, "Saline drops") : text;
  const packets = [
    ...new Set(findPackets(inLatinLetters(plainly.replace(inhaled, " ").replace(inFood, " ")))),
  ];
  const parts = packets.flat().map(({ name }) => name);
  return packets.filter(([first]) => !first?.partOf || !parts.includes(first.partOf));
}

/** A table is asked about the same cells again and again. */
const latest = createCache<readonly Medicine[]>(2000);

/** The medicines in a typed or scanned text, each once: "Tab. Metformin 500mg 1-0-1", "DOLO 650". */
export const findMedicines = (text: string) => latest(text, () => [...new Set(packetsIn(text).flat())]);

export const foodsIn = finderOf(
  Object.entries(FOODS).map(([name, also]) => [`${name}, ${also}`, { name }] as const),
  [],
);

const everyName = new Set([
  ...MEDICINES.flatMap(({ name, also }) => [name, ...also.split(", ")]),
  ...COMBINATIONS.flatMap(([names]) => names.split(", ")),
  ...Object.keys(FOODS),
]);
export const allNames = [...everyName].filter(Boolean).sort((a, b) => a.localeCompare(b));

/** Names of medicines, brands and foods that hold a typed text; those that begin with it come first. */
export function namesWith(text: string) {
  const typed = text.trim().toLowerCase();
  const found = allNames.filter((name) => name.toLowerCase().includes(typed));
  const begins = (name: string) => name.toLowerCase().startsWith(typed);
  return [...found.filter(begins), ...found.filter((name) => !begins(name))];
}

const conditionsIn = finderOf(
  CONDITIONS.map((condition) => [`${condition.name}, ${condition.also}`, condition] as const),
  CONDITIONS.map(({ also }) => also),
);

/** The diagnoses in a text: "T2DM with HTN". */
export const findConditions = (text: string): Condition[] => [...new Set(conditionsIn(text))];
