import type { MedicineScanResult } from "@/domain/drugCheck";
import { months } from "../papers/dates";
import { medicineCard } from "./card";
import type { Medicine } from "./classes";
import { findMedicines, packetsIn, plain } from "./find";
import { formIn, strengthIn } from "./howOften";
import { calm } from "./prescribed";

/** In place of a guess. */
export const NOT_KNOWN =
  "No medicine that we know could be read in this picture. Please take a clearer one in good light, or type it in.";

/** A packet or strip, as far as it can be read. */
interface Pack {
  /** The brand, where it can be read, else what is in it. */
  name: string;
  holds: readonly Medicine[];
  /** Of each medicine in it: "Aspirin 75 mg". */
  contents: string[];
  strength?: string;
}

const isWithin = (some: readonly Medicine[], all: readonly Medicine[]) =>
  some.every((medicine) => all.includes(medicine));

/** What stands behind the last naming of it: "Amlodipine Besylate 6.93 mg eq. to Amlodipine 5 mg" is 5 mg. */
const strengthOf = ({ name }: Medicine, lines: readonly string[]) => {
  const [word] = name.toLowerCase().split(" ");
  for (const line of lines) {
    const at = line.toLowerCase().lastIndexOf(word!);
    const strength = at < 0 ? undefined : strengthIn(line.slice(at));
    if (strength) return strength;
  }
  return undefined;
};

/** A line with one of these words names medicines that the packet warns of, not those that it holds. */
const warns = /\b(?:not|avoid|warning|caution|precaution|contra\w*|interact\w*|together)\b/i;

const contains = /\beach\b.{0,60}\bcontains\b/i;

/** What each packet in a picture holds. Its parts stand in one line, or below "Each tablet contains". */
function holdings(lines: readonly string[]) {
  const [contents = lines.length, another] = lines.flatMap((line, at) => (contains.test(line) ? at : []));
  const found = [
    another ? [] : findMedicines(lines.slice(contents).join("\n")),
    ...packetsIn(lines.join("\n")),
    ...lines.map(findMedicines),
  ].sort((a, b) => b.length - a.length);
  return found.filter(
    (holds, at) => holds.length && !found.slice(0, at).some((larger) => isWithin(holds, larger)),
  );
}

function packsIn(text: string): Pack[] {
  const lines = text
    // "Amoxicillin 500 mg and" above "Potassium Clavulanate 125 mg"
    .replace(/(\band|[+&])\s*\n\s*/gi, "$1 ")
    .split("\n")
    .filter((line) => !warns.test(line));
  return holdings(lines).map((holds) => {
    const brand = lines.find((line) => {
      const named = findMedicines(line);
      const isGeneric = named.some(({ name }) => plain(line).includes(plain(name).split(" ")[0]!));
      return line.length < 30 && named.length === holds.length && isWithin(named, holds) && !isGeneric;
    });
    const strengths = holds.map((medicine) => strengthOf(medicine, lines));
    return {
      holds,
      name: brand ? calm(brand.trim()) : holds.map(({ name }) => name).join(" + "),
      contents: holds.map(({ name }, at) => [name, strengths[at]].filter(Boolean).join(" ")),
      strength: strengths.every(Boolean) ? strengths.join(" + ") : undefined,
    };
  });
}

/** The medicines of a photographed packet or strip. It does not tell how often somebody takes them. */
export const medicationsOn = (text: string) =>
  packsIn(text).map(({ name, holds, strength }) => {
    const notDaily = holds.find((medicine) => medicine.notDaily)?.notDaily;
    return {
      name,
      generic_name: holds.map((medicine) => medicine.name).join(" + "),
      dosage: strength,
      form: formIn(text),
      ...(notDaily && { frequency: notDaily, time_slots: [] }),
    };
  });

/** A month as packets print it, "12/2028" or "DEC.28", behind one of these words. */
function monthBehind(words: string, text: string) {
  const written = `(?:\\d{1,2}[/.-])?(\\d{1,2}|${months})[a-z]*[\\s/.-]{1,3}(20\\d{2}|\\d{2})(?!\\d)`;
  const [, printed, month, year] =
    new RegExp(`\\b(?:${words})[^\\d\\n]{0,12}?(${written})`, "i").exec(text) ?? [];
  const number = months.split("|").indexOf(month?.toLowerCase() ?? "") + 1 || Number(month);
  if (!printed || number < 1 || number > 12) return undefined;
  return { printed, ends: Date.UTC(Number(year!.slice(-2)) + 2000, number) };
}

/** All that a photographed packet tells, and what is known of what is in it; nothing for one that is not known. */
export function readPacket(text: string, now: number): MedicineScanResult | undefined {
  const [pack] = packsIn(text);
  if (!pack) return undefined;
  const made = monthBehind("mfg|mfd|manufactured", text);
  const expires = monthBehind("exp|use (?:before|by)", text);
  return {
    ...medicineCard(pack.holds),
    medicine_name: pack.name,
    dosage_form: formIn(text),
    strength: pack.strength,
    composition: pack.contents.join(", "),
    manufacturing_date: made?.printed,
    expiry_date: expires?.printed,
    is_expired: expires && expires.ends <= now,
    manufacturer: /\b(?:mfd|manufactured|made)\.?(?: in india)? by:?\s*([A-Z][^,\n]{3,50})/i.exec(text)?.[1],
    batch_number: /\b(?:b|batch|lot)\.?\s?no\.?\s?:?\s*([a-z0-9/-]{3,15})\b/i.exec(text)?.[1],
    price: /\bm\.?r\.?p\b[^\d\n]{0,12}?((?:rs\.?|₹)\s?\d+(?:\.\d{2})?)/i.exec(text)?.[1],
  };
}
