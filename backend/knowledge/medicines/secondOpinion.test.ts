/*
 * Runs whole treatments through `secondOpinionOn`, with the tables it reads left in place of any
 * mock. The first table checks the verdict and a part of its explanation, the second only the
 * explanation, for facts that come from the symptoms or from what is stored of the patient.
 */
import { SAMPLE_CASE } from "@/domain/secondOpinion";
import { findConditions } from "./find";
import { secondOpinionOn } from "./secondOpinion";

test.each([
  [SAMPLE_CASE.diagnosis, SAMPLE_CASE.medications, "", "standard_practice", "often treat this"],
  ["Throat infection", ["Augmentin 625"], "", "flagged_for_review", "allergy to Penicillin"],
  ["High BP", ["Inderal 40"], "I also have asthma", "flagged_for_review", "asthma attack"],
  ["High BP", ["Inderal 40"], "No asthma", "standard_practice", ""],
  ["Kidney stone", ["Sorbitrate", "Viagra"], "", "flagged_for_review", "Never take both"],
  ["Diabetes", ["Glycomet 500", "Zyxobrin"], "", "worth_discussing", "Zyxobrin"],
  ["Urine infection", ["Septran"], "Sulfa allergy", "flagged_for_review", "allergy to Sulfa"],
  ["Urine infection", ["Septran"], "I am allergic to sulfa", "flagged_for_review", "allergy to sulfa"],
  ["Epilepsy", ["Encorate"], "Planning a baby", "flagged_for_review", "unborn baby"],
  ["Fever", ["Nise"], "My son is 4 years old", "flagged_for_review", "child under 12"],
  ["Rheumatoid arthritis", ["Methotrexate 10 mg daily"], "", "flagged_for_review", "once a week"],
  ["Rheumatoid arthritis", ["Methotrexate 10 mg once a week"], "", "standard_practice", ""],
  ["Diabetes", ["Glycomet 500"], "I am on dialysis", "flagged_for_review", "dangerous acid"],
  ["Irregular heartbeat", ["Dabigatran"], "eGFR 22", "flagged_for_review", "severe bleeding"],
  ["CKD stage 3", ["Glycomet 500"], "", "worth_discussing", "eGFR"],
  ["Cough", ["Enalapril"], "", "worth_discussing", "dry cough"],
  ["Glaucoma", ["Wysolone"], "", "flagged_for_review", "pressure in the eye"],
  // Nobody is told that all is well where nothing is known.
  ["Diabetes", ["Zyxobrin"], "", undefined, "do not know"],
  ["Gloomy toes", ["Glycomet 500"], "", undefined, "Gloomy toes"],
])("%s treated with %s, told %p: %s", (diagnosis, medications, additional_notes, verdict, sentence) => {
  const treatment = { diagnosis, medications: [...medications], additional_notes };
  // The patient of each row has this allergy, so "Augmentin 625" is flagged with empty notes. The
  // sulfa allergies come from the notes and are added to it.
  const opinion = secondOpinionOn(treatment, { allergies: ["Penicillin"] });
  expect(opinion.verdict).toBe(verdict);
  // A flagged or doubtful explanation quotes just the first finding, so the order in which `judge`
  // lists them counts here.
  expect(opinion.verdict_explanation).toContain(sentence);
});

// The third column is spread into the treatment, the fourth is the patient. In the last row
// Warfarin is already taken and not prescribed, which tests the interactions between new and old
// medicines.
test.each([
  ["High BP", "Ramipril 5 mg", { symptoms: "I am 5 months pregnant" }, {}, "unborn baby"],
  ["High BP", "Ramipril 5 mg", { symptoms: "Headache, I am not pregnant" }, {}, "often treat this"],
  ["Back pain", "Diclofenac", { symptoms: "Kidney failure, on dialysis" }, {}, "left of the kidneys"],
  ["Diabetes", "Metformin", {}, { conditions: findConditions("CKD") }, "very weak kidneys"],
  ["High BP", "Inderal 40", {}, { conditions: findConditions("Asthma") }, "asthma attack"],
  ["Back pain", "Diclofenac", {}, { medicines: ["Warfarin 5 mg"] }, "Warfarin"],
])(
  "%s treated with %s: what the patient told elsewhere counts, %j %j",
  (diagnosis, medicine, more, patient, sentence) => {
    const opinion = secondOpinionOn({ diagnosis, medications: [medicine], ...more }, patient);
    expect(opinion.verdict_explanation).toContain(sentence);
  },
);
