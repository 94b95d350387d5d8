/*
 * Turns the medicines that one packet holds into the card that a person reads. Each medicine is
 * first laid over the facts of its class, then the merged facts are joined field by field. Texts
 * that are equal are said once; in the purpose and the way to take it, texts that differ carry the
 * name of their medicine. Foods are tried against each medicine with the same rule that judges two
 * medicines. The order of the medicines passed in decides the order of names and warnings.
 */
import type { MedicineScanResult } from "@/domain/drugCheck";
import { effectOf } from "./check";
import { MEDICINE_CLASSES, type Medicine, type MedicineFacts } from "./classes";
import { FOODS, isOne } from "./groups";

const HARMS_BABY = "It can harm an unborn baby. If you may be pregnant, call your doctor today.";

/**
 * The medicine's own words win over those of its class, except for warnings, which add up with its
 * own first. Methotrexate reads "Once a week. Always on the same day." and so on: `notDaily`
 * leads, so that nobody takes it for a daily tablet.
 */
export const factsOf = (medicine: Medicine): MedicineFacts => {
  const common: MedicineFacts = MEDICINE_CLASSES[medicine.class];
  // The medicine has to be spread after the class, so that its `harmsBaby: false` or `counter:
  // false` takes back a true of the class. `take` and `warnings` come last, or the plain copies
  // would win over the joined ones.
  return {
    ...common,
    ...medicine,
    take: `${medicine.notDaily ? `${medicine.notDaily}. ` : ""}${medicine.take ?? common.take}`,
    warnings: [...(medicine.warnings ?? []), ...(common.warnings ?? [])],
  };
};

/** What is worth knowing about a packet and the medicines that it holds, with the fields of a scanned one. */
export function medicineCard(holds: readonly Medicine[]): MedicineScanResult {
  const facts = holds.map(factsOf);
  const names = holds.map(({ name }) => name);
  const each = (texts: readonly string[]) => [...new Set(texts)];
  // Sildenafil and Tadalafil share one purpose, which stands there without names. Names and texts
  // meet by position, so both lists must keep the order of `holds`.
  const named = (texts: readonly string[]) =>
    each(texts).length === 1 ? texts[0] : texts.map((text, at) => `${names[at]}: ${text}`).join("\n");
  // A food shows once, with the first effect found in the order of the medicines; foods that do
  // nothing to them are dropped.
  const foods = Object.keys(FOODS).flatMap((name) => {
    const [effect] = holds.flatMap((medicine) => effectOf(medicine, { name }) ?? []);
    return effect ? `${name}: ${effect.recommendation}` : [];
  });
  return {
    medicine_name: names.join(" + "),
    generic_name: names.join(" + "),
    drug_class: each(holds.map((medicine) => MEDICINE_CLASSES[medicine.class].name)).join(", "),
    purpose: named(facts.map(({ uses }) => uses)),
    how_to_take: named(facts.map(({ take }) => take)),
    warnings: each([
      ...facts.flatMap(({ warnings }) => warnings ?? []),
      ...(facts.some(({ harmsBaby }) => harmsBaby) ? [HARMS_BABY] : []),
      ...(holds.some((medicine) => isOne(medicine, ["makesSleepy"]))
        ? ["It makes sleepy. Do not drive."]
        : []),
      "Pregnant, breastfeeding, or with weak kidneys or liver? Ask your doctor before you take it.",
      "Swollen face or trouble breathing after it: call 112. A rash: call your doctor.",
    ]),
    side_effects: each(facts.flatMap(({ effects }) => effects.split(", "))),
    food_interactions: foods.join("\n") || undefined,
    storage: each(
      facts.map(({ storage }) => storage ?? "Below 30°C, dry and dark, out of reach of children."),
    ).join("\n"),
    prescription_required: facts.some(({ counter }) => !counter),
  };
}
