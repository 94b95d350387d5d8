import { SAMPLE_CASE } from "@/domain/secondOpinion";
import { secondOpinionOn } from "./secondOpinion";

test.each([
  [SAMPLE_CASE.diagnosis, SAMPLE_CASE.medications, "", "standard_practice", "often treat this"],
  ["Throat infection", ["Augmentin 625"], "", "flagged_for_review", "allergy to Penicillin"],
  ["High BP", ["Inderal 40"], "I also have asthma", "flagged_for_review", "asthma attack"],
  ["High BP", ["Inderal 40"], "No asthma", "standard_practice", ""],
  ["Kidney stone", ["Sorbitrate", "Viagra"], "", "flagged_for_review", "Never take both"],
  ["Diabetes", ["Glycomet 500", "Zyxobrin"], "", "worth_discussing", "Zyxobrin"],
  ["Urine infection", ["Septran"], "Sulfa allergy", "flagged_for_review", "allergy to Sulfa"],
  ["Epilepsy", ["Encorate"], "Planning a baby", "flagged_for_review", "unborn baby"],
  ["Fever", ["Nise"], "My son is 4 years old", "flagged_for_review", "child under 12"],
  // Nobody is told that all is well where nothing is known.
  ["Diabetes", ["Zyxobrin"], "", undefined, "do not know"],
  ["Gloomy toes", ["Glycomet 500"], "", undefined, "Gloomy toes"],
])("%s treated with %s, told %p: %s", (diagnosis, medications, additional_notes, verdict, sentence) => {
  const treatment = { diagnosis, medications: [...medications], additional_notes };
  const opinion = secondOpinionOn(treatment, ["Penicillin"]);
  expect(opinion.verdict).toBe(verdict);
  expect(opinion.verdict_explanation).toContain(sentence);
});
