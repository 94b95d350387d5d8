import type { Medicine } from "./classes";
import { findMedicines } from "./find";
import { isOne } from "./groups";

/** Who cannot stand one of these mostly cannot stand the others, and many know only what the kind is called. */
const ALLERGIES: readonly [said: RegExp, to: readonly string[]][] = [
  [/sul(f|ph)a/i, ["Co-trimoxazole", "Sulfasalazine"]],
  // "Amoxicilloyl" of a laboratory
  [/cillo?yl/i, ["penicillin"]],
  [/pain ?killer|nsaid/i, ["painkiller", "Aspirin"]],
  [/antibiotic/i, ["penicillin", "cephalosporin", "macrolide", "quinolone", "tetracycline", "antibiotic"]],
];
const crossing = ["painkiller", "Aspirin"];

/** Whether an allergy is to a medicine. */
export const isToMedicine = (allergy: string) =>
  findMedicines(allergy).length > 0 || ALLERGIES.some(([said]) => said.test(allergy));

/** The allergy that a medicine touches. */
export const allergyTo = (medicine: Medicine, allergies: readonly string[]) =>
  allergies.find(
    (allergy) =>
      findMedicines(allergy).some(
        (bad) =>
          bad.class === medicine.class ||
          bad.name === medicine.name ||
          (isOne(bad, crossing) && isOne(medicine, crossing)),
      ) || ALLERGIES.some(([said, to]) => said.test(allergy) && isOne(medicine, to)),
  );

/** Why somebody with these allergies must not take a medicine. */
export function whyAllergic(medicine: Medicine, allergies: readonly string[]) {
  const allergy = allergyTo(medicine, allergies);
  return (
    allergy &&
    `An allergy to ${allergy} is known, and this is of the same kind. Take none of it before you have called your doctor.`
  );
}

/** Behind one of these somebody speaks of something else: "allergic to penicillin and I take warfarin". */
const goesOn =
  "i|he|she|we|they|it|my|his|her|is|are|can|could|should|may|tak\\w+|giv\\w+|on|with|but|so|which|what|kya";

const wordsUpTo = (ends: string) => `((?:(?! (?:and )?(?:${goesOn})\\b)[^${ends}])+)`;
const what = `(?: (?:to|with|from) ${wordsUpTo(".,;?!\\n")})?`;

const told = [
  new RegExp(
    `(?:([\\w-]+) (?:(?:se|ki) (?:\\w+ )?)?)?\\ballerg\\w+\\b(?! (?:tab|med|pill|syrup|dawa|goli))${what}`,
    "gi",
  ),
  new RegExp(`\\ballerg\\w+ ?[:-] ?(?!(?:no|none|nil|not)\\b)${wordsUpTo(".;?!\\n")}`, "gi"),
];

/** "Not allergic to penicillin", "no penicillin allergy", "penicillin se allergy nahi"; but not "not sure if allergic". */
const denied = [
  new RegExp(`(?:\\b(?:not|never)|n'?t)(?: been)? allerg\\w+${what}`, "gi"),
  new RegExp(
    `(?:\\b(?:no|never had|without|not have)|n'?t have)(?: (?:an?|any|known))*(?: [\\w-]+)?? allerg\\w+${what}`,
    "gi",
  ),
  /(?:[\w-]+ (?:se|ki) )?(?:koi )?allerg\w+ (?:nah?i\w*|nhi)\b/gi,
];

export const withoutDeniedAllergies = (text: string) =>
  denied.reduce((rest, said) => rest.replace(said, " "), text);

/**
 * "Sulfa allergy", "I am allergic to penicillin", "penicillin se allergy hai", "Allergies: penicillin, sulfa": what
 * stands before the word and behind it.
 */
export const allergiesIn = (text: string) => {
  const rest = withoutDeniedAllergies(text);
  return told.flatMap((said) =>
    [...rest.matchAll(said)].flatMap(([, before, after]) => [before ?? [], after ?? []].flat()),
  );
};
