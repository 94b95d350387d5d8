import type { Medicine } from "./classes";
import { findMedicines } from "./find";
import { isOne } from "./groups";

/** Who cannot stand one of these mostly cannot stand the others, and many know only what the kind is called. */
const ALLERGIES: readonly [said: RegExp, to: readonly string[]][] = [
  [/sul(f|ph)a/i, ["Co-trimoxazole", "Sulfasalazine"]],
  [/pain ?killer|nsaid/i, ["painkiller", "Aspirin"]],
  [/antibiotic/i, ["penicillin", "cephalosporin", "macrolide", "quinolone", "tetracycline", "antibiotic"]],
];
const crossing = ["painkiller", "Aspirin"];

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

/** "Sulfa allergy", "allergic to penicillin". */
export const allergiesIn = (text: string) =>
  [...text.matchAll(/\ballerg\w+ (?:to|with|from) ([^.,;\n]+)|([\w-]+) allerg\w+/gi)].map(
    ([, after, before]) => (after ?? before)!,
  );
