/*
 * Runs made-up medical papers through `partsOf` and `diagnosesOn` and compares the illnesses that
 * come back. `partsOf` gets one diagnosis text and is checked by count; `diagnosesOn` gets a whole
 * page, where line breaks and columns decide what belongs together. The tables move from where a
 * diagnosis ends, through denials, to illnesses of relatives or of an explained test. All calls
 * pass `true`, so an impression counts as a diagnosis too.
 */
import { diagnosesOn, partsOf } from "./diagnoses";
import { formsInTurn } from "./forms";

// A comma alone parts nothing: "uncontrolled" and "stage 2" are joined to the illness before them,
// and commas in brackets never split. "No fever, epilepsy" keeps epilepsy because fever opens no
// list of lasting illnesses. "No asthma" does open one, but "since 2015" states the next illness
// outright, so it counts again.
test.each([
  ["Type 2 diabetes mellitus, uncontrolled; Hypertension, stage 2", 2],
  ["Rheumatoid arthritis (seropositive, DAS28 4.8, moderate activity)", 1],
  ["1) Chronic kidney disease, stage 3b 2) Anaemia", 2],
  ["G2P1, 28 weeks pregnant", 1],
  ["Diabetes, no hypertension", 1],
  // What no table has stays in the doctor's own words.
  ["Kimura's, left, excised", 1],
  ["Family history of cancer", 0],
  ["No fever, epilepsy", 1],
  ["No fracture, sprained ankle", 1],
  ["Asthma but no diabetes", 1],
  // Of a PDF or a hurried hand, without blanks
  ["Hypothyroidism.Hypertension.Not a diabetic.", 2],
  ["No asthma, epilepsy since 2015", 1],
  ["F/U HTN, Hb 4.1, asthma", 2],
  ["Asthma. No fever, lungs clear.", 1],
  ["Atopic eczema, knees and elbows.", 1],
  ["Hypoglycemia (sugar 38) due to Glimepiride", 1],
])("%j names %i", (diagnosis, count) => {
  // Only the number is compared, so a change in the wording of a part passes here.
  expect(partsOf(diagnosis)).toHaveLength(count);
});

test("what a clinic treats, and what its doctor studied, is nobody's illness", () => {
  // The break after "and" matters: `withoutOffers` blanks the first line only if the next has a
  // short "... clinic" starting within nine columns of it.
  const head =
    "Headache, epilepsy and\nstroke clinic\nDr. Anand Rao\nDM (Neurology)\nRavi Kumar   42 / M   30/12/2026";
  // Nothing here is headed as a diagnosis, so the looser fallbacks run as well, and they must not
  // raise the complaint after "C/o" to one.
  expect(diagnosesOn(`${head}\nC/o headache since 2 weeks\nTab. Naxdom 500 SOS`, true)).toEqual([]);
});

// Below the first line of a diagnosis, an unfinished line or one that goes on in lower case is
// joined ("Pneumonia, right lower" and "lobe"), one that names an illness stands for itself, and
// anything else ends the list.
test.each([
  [
    "before a line that names no illness",
    "Dx: Migraine, moderate\nHEADACHE DIARY\nDate   Severity\n2 Dec   7/10",
    ["Migraine, moderate"],
  ],
  [
    "before another label",
    "DIAGNOSIS       : EPILEPSY\nVALPROATE LEVEL : 62 (50-100)\nTab. Valparin 500 BD",
    ["EPILEPSY"],
  ],
  [
    "before a label whose colon stands apart",
    "DIAGNOSIS   : DENGUE FEVER\nCOURSE      : FEVER 4 DAYS, RASH 1 DAY\nTab. Dolo 650   1-1-1",
    ["DENGUE FEVER"],
  ],
  [
    "with its cell in a form, in whose middle the label stands",
    `Ward              B2\f
                  Pneumonia, right lower
     Diagnosis    lobe
                  Gout\f
     Course       Fever fell on day 2`,
    ["Pneumonia, right lower lobe", "Gout"],
  ],
  ["before a test's result", "k/c/o HTN\nUric acid 9.4 (28/12/26)\nDx: acute gout", ["HTN", "acute gout"]],
  [
    "with its column",
    `     DIAGNOSIS                 WARFARIN CHART
     Mitral stenosis           10 Dec   INR 1.4
     Atrial fibrillation       17 Dec   INR 1.6
     Low salt                  Fever: call us`,
    ["Mitral stenosis", "Atrial fibrillation"],
  ],
  [
    "where its sentence does, also in the next line",
    "Past history:\nStroke last year, walks with a stick. Chronic\nbronchitis, hypertension\nTab. Ecosprin 75 OD",
    ["Stroke last year, walks with a stick", "Chronic bronchitis", "hypertension"],
  ],
  ["behind words that lead to it", "Probable cause Acute gastritis\nTab. Pan 40 OD", ["Acute gastritis"]],
])("a diagnosis ends %s", (_, page, diagnoses) => {
  // Unlike the other pages, these pass through `formsInTurn` first, so a failure can come from
  // either step.
  expect(diagnosesOn(formsInTurn(page), true)).toEqual(diagnoses);
});

// "Final" puts "Provisional" aside, and PUO is then also kept from coming back through the search
// of the remaining lines. In the stent case, the plus sign splits the text and the parts are
// rejoined with a comma, which is why the expected string has no "+".
test.each([
  ["the final one holds", "Provisional diagnosis: PUO\nFinal diagnosis: Enteric fever", ["Enteric fever"]],
  [
    "what is only thought of, is over, or is a relative's is none",
    "Diagnosis: Jaundice (no Rh incompatibility), r/o sepsis, father diabetic, h/o seizures",
    ["Jaundice (no Rh incompatibility)"],
  ],
  [
    "what was done for an illness belongs to it",
    "FINAL DIAGNOSIS\nINFERIOR WALL MI\nS/P PTCA + STENT TO RCA\nHYPERTENSION",
    ["INFERIOR WALL MI, S/P PTCA, STENT TO RCA", "HYPERTENSION"],
  ],
  [
    "that of the tissue is told below an operation, too",
    "OPERATION: LEFT MASTECTOMY\nHISTOPATHOLOGY: DUCTAL CARCINOMA BREAST\nHPE: no lymphoma\nBiopsy: awaited",
    ["DUCTAL CARCINOMA BREAST"],
  ],
])("of several diagnoses %s", (_, page, diagnoses) => {
  expect(diagnosesOn(page, true)).toEqual(diagnoses);
});

// Columns carry meaning in some of these: the tick below "Yes   No" starts at column 17, just
// where "No" does, so moving it by a few blanks changes the answer.
test.each([
  "History   He never had\n          diabetes or asthma",
  "Past history: no diabetes, hypertension,\nasthma or tuberculosis",
  "Not a k/c/o DM, HTN, asthma",
  "Story     No contact with\n          malaria.",
  "Does not have diabetes",
  "-ve for dengue and malaria",
  "Pneumonia unlikely",
  "DM - / IHD -",
  "Diabetes   No\nAsthma     No",
  "Illness    Yes   No\nDiabetes         ✓",
  "DM, HTN, asthma - all absent",
  "Diabetes   Asthma\nNo         No",
  "Comorbidities: Diabetes [ ] Asthma [ ]",
])("%j denies all that it names", (said) => {
  // The Gout line shows that a denial running over a line break stops at the next label and does
  // not swallow the real diagnosis.
  expect(diagnosesOn(`${said}\nDiagnosis: Gout`, true)).toEqual(["Gout"]);
});

test("what stands beside a denied illness, or is only not under control, is told", () => {
  // "NO" and "Diabetes" both start at column 20, so the blanks must stay. In "Asthma not
  // controlled" the illness comes before "not", so that word denies nothing.
  const page = `YES                 NO
Hypertension        Diabetes
Asthma not controlled
Diagnosis: Gout`;
  // Joined to one text because only the presence of each name matters here, not how the parts are
  // cut or ordered.
  const found = diagnosesOn(page, true).join("; ");
  for (const illness of ["Hypertension", "Asthma", "Gout"]) expect(found).toContain(illness);
  expect(found).not.toContain("Diabetes");
});

// The stroke page has no diagnosis heading, so its result rests on the chances that `rolesOn`
// gives each line.
test.each([
  [
    "what the patient told, or what was done, is none",
    `Sanjivani Hospital, Akola
DISCHARGE SUMMARY
DIAGNOSIS
Acute cholecystitis
HISTORY OF PRESENT ILLNESS
Pain in the upper belly for two days, with vomiting and fever
COURSE IN HOSPITAL
Wound washed, swelling came down
MEDICINES TO TAKE AT HOME
Tab. Pan 40   1-0-0   10 days`,
    ["Acute cholecystitis"],
  ],
  [
    "what the hospital measured later makes no less of it",
    `Mr. Rao  71 M   IP 26-118   21.5.26 - 28.5.26
CVA - Rt thalamic bleed Lt hemiparesis . SHT
sudden weakness Lt side + slurring since 6 am . BP 220 / 120
Inj. Mannitol 100 ml TDS x 4 d
Discharge drugs
Tab. Amlong 5   1-0-1`,
    ["CVA - Rt thalamic bleed Lt hemiparesis"],
  ],
  [
    "one can stand below another heading",
    `Dr. Anita Rao, MD (Medicine)
Mrs. Kamla Devi, 58 years
PAST HISTORY
Hypothyroidism, bronchial asthma
Tab. Metformin 500   1-0-1`,
    ["Hypothyroidism", "bronchial asthma"],
  ],
])("whatever a line is headed: %s", (_, page, diagnoses) => {
  expect(diagnosesOn(page, true)).toEqual(diagnoses);
});

// Dashes count as "No" only where a line has more than one; each answers the cell to its left,
// which leaves Anaemia with the tick. "No blood group" reaches into the next line because its line
// is longer than 45 characters, ends in a letter and is followed by lower case.
test.each([
  ["Diagnosis: Costochondritis. ACS / PE ruled out", ["Costochondritis"]],
  ["Diagnosis:\nA. Eclampsia   -   B. Asthma   -   C. Anaemia   ✓", ["Anaemia"]],
  ["A) Disease\nCirrhosis of liver", ["Cirrhosis of liver"]],
  [
    "Diagnosis: Neonatal jaundice\nBorn at 38 weeks, fed by his mother. No blood group\nincompatibility, no sepsis.",
    ["Neonatal jaundice"],
  ],
  ["Her diagnosis is hypothyroidism. Her mother had a goitre.", ["hypothyroidism"]],
  ["Diagnosis: Iron deficiency\nAntenatal: Regular.", ["Iron deficiency"]],
  ["Diagnosis: Iron deficiency\nFever: gone since Tuesday\nWound: clean", ["Iron deficiency"]],
  ["Diagnosis: Iron deficiency\nHypertension: stage 2", ["Iron deficiency", "Hypertension: stage 2"]],
])("what is denied, heads others or is of others is none: %s", (page, diagnoses) => {
  expect(diagnosesOn(page, true)).toEqual(diagnoses);
});

/**
 * `withoutGeneral` treats a page as a report only if its result lines number more than three times
 * those of medicines and story. Most rules on explained illnesses depend on that, so these rows
 * must stay recognisable as results.
 */
const report = `Name : Anil Jain   Age/Sex : 45 Y / M   Date : 01/01/2027
Haemoglobin   14.1   g/dL   13 - 17
TSH   2.1   µIU/mL   0.4 - 4.2`;

// The cases without `report` turn on wording about family, screening or risk; those with it turn
// on what stands around the illness, such as "Diabetes" heading the HbA1c row.
test.each([
  "Family history: Diabetes, hypertension",
  "F/H - DM, HTN,\nasthma",
  "Both parents have diabetes, hypertension.",
  "Family history\nDiabetes, hypertension in both parents\nStroke in grandfather",
  "Screened for diabetes, oral cancer, hypertension",
  "Cough 3 days. Classmate has chicken pox",
  "Long term risk of malaria, yellow fever",
  "Vaccinated for measles, hepatitis B",
  "Avoid in pregnancy, liver disease",
  `${report}\nHypertension\nBP   122/78\nDiabetes\n(Serum)\nHbA1c   5.4   %   < 5.7`,
  `${report}\nHeart disease   Low\nAnaemia   In range`,
  `${report}\nIncreased in\nHypothyroidism\nGoitre`,
  `${report}\nHigh in viral hepatitis, cirrhosis, goitre`,
  `${report}\nTSH- Increased in: hypothyroidism, Addison's disease,\nliver disease, malignancy`,
  `${report}\nHyperprolactinaemia may be due to:\n- Hypothyroidism\n- Chronic renal failure`,
])("nobody has what runs in the family, heads results or explains them: %j", (said) => {
  expect(diagnosesOn(`${said}\nDiagnosis: Gout`, true)).toEqual(["Gout"]);
  // Without Gout nothing is found at first, and `diagnosesOn` then accepts much weaker chances, so
  // this catches what the check above it would miss.
  expect(diagnosesOn(said, true)).toEqual([]);
});

// A line beginning with "Mother" is normally a relative's, but beside a "Baby" line she is the
// patient, unless the paper gives an age under 12 or is the baby's. "Likely" after "Screened for"
// in the same sentence turns a mere search into a finding. "RESP." loses its full stop so that it
// does not split the name.
test.each([
  [
    "Diagnosis:\nMother: Postpartum anaemia\nBaby: Neonatal jaundice",
    ["Postpartum anaemia", "Neonatal jaundice"],
  ],
  ["H/o asthma in childhood. No DM, HTN.", []],
  [
    "Haemoglobin   7.1   g/dL   12 - 15\nTSH   6.2   µIU/mL   0.4 - 4.5\nHigh in hypothyroidism\nComments: Suggestive of iron deficiency anaemia",
    ["Suggestive of iron deficiency anaemia"],
  ],
  ["DIAGNOSIS: TYPE II RESP. FAILURE, BPH", ["TYPE II RESP FAILURE", "BPH"]],
  ["Screened for oral cancer, likely carcinoma", ["Screened for oral cancer", "likely carcinoma"]],
])("beside others the patient's own counts: %j", (page, diagnoses) => {
  expect(diagnosesOn(page, true)).toEqual(diagnoses);
});

test("a diagnosis in a sentence begins behind the words that lead to it", () => {
  // "Post" usually ties a text to the illness before it; with none before it, the text starts a
  // diagnosis of its own.
  const text = "Dr. A. Rao\nThe diagnosis in her case is post polio residual paralysis.\nTab. Dolo 650";
  expect(diagnosesOn(text, true)).toEqual(["post polio residual paralysis"]);
});
