import { isChilds, withPatient } from "../../health/whose";
import { MISSED, PHOTO } from "../../papers/layout";
import { know } from "../person/know";
import { nextVisitOn } from "./notes";
import { prescribedOn, readMedicalPaper } from "./read";

const now = Date.parse("2027-01-01T10:00:00Z");
const read = (text: string, person = {}) => readMedicalPaper([text], now, person);

const prescription = `Amaltara Hospital, New Delhi
Dr. Meera Krishnan, MBBS, DM (Cardiology)
Patient Name: Mrs. ASHA RAO    Age/Sex: 34 Y / F    Date: 28/12/2026
Allergies: Penicillin
C/O fever since 3 days   BP: 150/90 mmHg
Diagnosis: 1. Viral fever 2) Type 2 diabetes, 34 weeks pregnant
Rx
1. Tab. Dolo 650 1-0-1 x 5 days after food
2. TAB METFORMIN 500MG   1 Morning, 1 Night   30 Days
3. Stop Tab. Combiflam
Tests advised: CBC, HbA1c, Urine for albumin
Advice: Check sugar every morning, drink enough
Review after 2 weeks`;

test("a prescription tells whom it is for, what they have, what they take and when, and which tests they need", () => {
  const { documentType, day, aiAnalysis } = read(prescription);
  expect([documentType, day]).toEqual(["prescription", "2026-12-28"]);
  expect(aiAnalysis).toMatchObject({
    documentCategory: expect.stringContaining("prescription"),
    patientInfo: { name: "Asha Rao", age: "34 years", gender: "Female" },
    doctorInfo: { name: "Dr. Meera Krishnan", specialization: "Cardiologist", clinic: "Amaltara Hospital" },
    diagnosis: ["Viral fever", "Type 2 diabetes", "34 weeks pregnant"],
    medications: [
      { name: "Dolo 650", frequency: "Morning, night", duration: "5 days", instructions: "After food" },
      { name: "Metformin", dosage: "500 mg", frequency: "Morning, night", duration: "30 days" },
    ],
    recommendedLabTests: [
      { testName: "Complete Blood Count (CBC)" },
      { testName: "HbA1c" },
      { testName: "Urine for albumin" },
    ],
    keyFindings: [
      "Allergies: Penicillin",
      // As the person's own pages say it.
      expect.stringMatching(/^Blood pressure: high: Show it to a doctor today. In pregnancy/),
      "Check sugar every morning, drink enough",
    ],
    extractedData: { date: "28 Dec 2026", blood_pressure: "150/90 mmHg" },
  });
});

test("the tests that a doctor asks for need no heading", () => {
  const { recommendedLabTests } = read(
    "Dr. A. Rao MBBS\nRam Lal   45 M   28/12/2026\nHTN x 5 yr\nBP 150/90\nTSH, LFT, Vit D, Uric acid, Chest X-ray\nTab. Telma 40 OD\nTab. Ecosprin 75 HS\nLow salt\nReview 2 wks",
  ).aiAnalysis;
  expect(recommendedLabTests).toHaveLength(5);
});

test.each([
  ["Urea   31 mg/dL   15 - 40\nHCV   Non - Reactive", /All are in the normal range/],
  ["Urea   31 mg/dL   15 - 40\nM.P. by rapid kit   P.F. Positive", /See a doctor today\. Look at: Malaria/],
  ["Bukhar 3 din se\nTab. Dolo 650 SOS\nUlti na ruke to seedha hospital", /^Prescription/],
  ["Urea   31 mg/dL   15 - 40\nHlV   NON-REACTlVE", /We read 2 values\. All are in the normal range/],
  // A history is no histology.
  [
    "MAMMOGRAPHY OF BOTH BREASTS\nNo family history of malignancy\nBi-lobed mass, smooth margins, no nuclear scan\nIMPRESSION: BI-RADS 4 left",
    /^Mammogram/,
  ],
  ["रोगी का नाम: Meena Rao\nGout\nTab. Zyloric 100 OD", /Diagnosis: Gout\./],
  // Whoever has left the hospital is treated.
  ["छुट्टी का कार्ड\nScorpion sting\nTab. Pan 40 OD", /^Discharge Summary/],
  ["INR 2.1 (target 2.5 - 3.5)\nTab. Warf 5 HS", /^INR \(blood thinning\): low/],
  ["Tab. Telma 40 OD\nBlood: KFT + TSH next month", /names 1 medicine and asks for 2 tests\.$/],
  ["Tab. Telma 40 OD\nNext visit with FBS HBA1C", /names 1 medicine and asks for 2 tests\.$/],
  // A dose that is left out today stands among the rows of earlier visits.
  [
    "DATE   INR   DOSE (mg)   NEXT\n01.12.26   2.4   5 daily   29.12.26\n29.12.26   5.2   see below   05.01.27\nTODAY: NO WARFARIN TONIGHT.   From tomorrow, 8 pm:\nSUN   MON   TUE   WED   THU   FRI   SAT\n3   2   3   2   3   2   3   mg",
    /Your paper says: TODAY: NO WARFARIN TONIGHT/,
  ],
  [
    "Warf 1 mg tablets\nDATE   INR   DOSE (mg)   NEXT\n29.12.26   5.2   see below   05.01.27\nOmit Acitrom for 2 days",
    /Your paper says: Omit Acitrom for 2 days/,
  ],
  // Nothing is stopped now that is stopped only then.
  [
    "Tab. Glycomet 500 1-0-1\nTab. Dytor 10 1-0-0\nIf you vomit:\n- Drink ORS\n- Stop Glycomet\n- Stop Dytor",
    /says:\n• If you vomit: Stop Glycomet\n• If you vomit: Stop Dytor$/,
  ],
  [
    "Tab. Telma 40 1-0-0\nTab. Warf 3 0-0-1\nBP below 90:\nStop Telma and call us\nBleeding gums, black stools\nStop Warf, come to casualty",
    /It names 2 medicines\.\n\n.*says:\n• BP below 90: Stop Telma and call us\n• Bleeding gums, black stools: Stop Warf, come to casualty$/,
  ],
  // Whoever sends somebody to a hospital is heard, whatever else they gave.
  [
    "Tab. Pan 40 1-0-0\nAdv. admission - to medical college today",
    /^An urgent finding\. See a doctor today\..*\n\n.*says: Adv\. admission - to medical college today$/,
  ],
  [
    "He is a known diabetic on Tab. Glycomet 500 twice daily and is allergic to sulfa.",
    /It names 1 medicine\.\n\n.*says: Allergic to sulfa\.$/,
  ],
  // A call without a word on what for belongs to the signs above it.
  [
    "Tab. Pan 40 1-0-0\nPain, redness, sudden fall in vision\nReport at once\nGlasses after 6 weeks\nBlack stools / vomiting blood -> ER",
    /says:\n• Pain, redness, sudden fall in vision: Report at once\n• Black stools \/ vomiting blood -> ER$/,
  ],
  [
    "Tab. Pan 40 1-0-0\nFever, chills, pain in the belly that grows from day to day, swelling or pus at the wound, vomiting again and again, black stools, breathlessness. Come at once.",
    /says: Fever, chills, .*breathlessness\. Come at once\.$/,
  ],
  // What is allowed at home is none of the dangers beside it, on whichever side they stand.
  [
    "Tab. Pan 40 1-0-0\nAt home                             Come at once if\nA shower from the third day on      Pus from the wound\nSoft food, plenty of water          No urine for eight hours",
    /says: Come at once if:? Pus from the wound[;:] No urine for eight hours$/,
  ],
  [
    "Tab. Pan 40 1-0-0\nDanger signs                        Feeding\nFever or bad smell                  Every two to three hours\nFits, blurred vision                No water, no honey",
    /says: Danger signs: Fever or bad smell; Fits, blurred vision$/,
  ],
  [
    "Tab. Wysolone 10 1-0-0\nNext Inj. Cyclophosphamide 500 mg on 15/01/27 (day care)\nVomiting of feed, drowsy, fever\n-> phone 99250 00000\nBP > 180/110 or sugar > 300 - call",
    /names 1 medicine\.\n\n.*says:\n• Next Inj\. Cyclo.*\n• Vomiting of feed, drowsy, fever: phone 99250 00000\n• BP > 180\/110 or sugar > 300 - call$/,
  ],
  [
    "Tab. Pan 40 1-0-0\nNext dose: Tab. Albendazole 400 mg on 16/01/2027",
    /names 1 medicine\.\n\n.*says: Next dose: Tab\. Albendazole 400 mg on 16\/01\/2027$/,
  ],
  [
    "Allergy\nSulfa\nTab. Pan 40 1-0-0\nChest pain, sweating - call 102",
    /names 1 medicine\.\n\n.*says:\n• Allergy: Sulfa\n• Chest pain, sweating - call 102$/,
  ],
  // A sentence is told to its end.
  [
    "Tab. Pan 40 1-0-0\nStop Tamoxifen and any herbal\nmedicines until the oncologist has seen the report.",
    /says: Stop Tamoxifen and any herbal medicines until the oncologist has seen the report\.$/,
  ],
  ["Tab. Pan 40 1-0-0\nRefer to higher centre", /says: Refer to higher centre$/],
  [
    "T. Lasix 40   1-1-0\nT. Warf 3   0-0-1\nWeight up by 2 kg in 3 days\nOne extra Lasix and phone the ward",
    /If Weight up by 2 kg in 3 days: One extra Lasix and phone the ward/,
  ],
  ["Tab. Dytor 10 1-0-0\nLoose motions: skip Dytor that day", /says: Loose motions: skip Dytor that day$/],
  // Of two insulins, what is said of one in brackets is told with its name.
  [
    "Tab. Telma 40 1-0-0\nHUMALOG   5 u / 6 u ??\n(only with food; no food = no Humalog)\nBASALOG   12 u or 14 u\n(never miss, even when not eating)",
    /also says: HUMALOG 5 u \/ 6 u \?\? \(only with food/,
  ],
  // What is done in an emergency is told with what it is for.
  [
    "Foracort 200 rotacap 1-0-1\nIf peak flow is below 250 or lips blue:\nAsthalin 8 puffs and go to hospital at once",
    /Your paper says: If peak flow is below 250 or lips blue: Asthalin 8 puffs/,
  ],
])("%j says no more and no less", (paper, summary) => {
  expect(read(`Dr. A. Menon\n31/12/2026\n${paper}`).aiAnalysis.summary).toMatch(summary);
});

test.each([
  ["Ravi Rao   44 M   l3 - 12 - 26", "2026-12-13"],
  ["Ravi Rao   44 M   l8 Aug 26", "2026-08-18"],
  ["नाव: Ravi Rao   दि. ०७/११/२०२६", "2026-11-07"],
  ["Sita Rao   24 F   Dt 12 / 12 / 26\nLMP 11 / 05 / 26", "2026-12-12"],
  ["Asha Rao 49 F   RA since 2021   19-12-26", "2026-12-19"],
  ["Inj. Mixtard   20 - 10 - 24   before food", undefined],
])("%j is of %s", (head, day) => {
  expect(read(`Dr. A. Menon\n${head}\nTab. Telma 40 OD`).day).toBe(day);
});

test("what is still to come, and to be repeated, is told, and a bed is nobody's age", () => {
  const { aiAnalysis } = read(
    "DISCHARGE SUMMARY\nBed 9  Male Surgical Ward\nName Ramu Shinde   S/o Gopal   Age 52\nDOA 22/12/2026   DOD 29/12/2026\nDiagnosis: Dengue fever with warning signs\nTab. Dolo 650 SOS\nRED FLAGS\nSwelling of the face, wheeze, fainting.\nPENDING REPORTS\nSputum AFB\nBlood culture final\nRestart Ecosprin 75 from 9-1-2027 if Hb normal\nRepeat platelet count daily",
  );
  expect(aiAnalysis.patientInfo?.age).toBe("52 years");
  expect(aiAnalysis.summary).toMatch(
    /says:\n• Restart Ecosprin 75 from 9-1-2027 if Hb normal\n• RED FLAGS: Swelling of the face, wheeze, fainting$/,
  );
  expect(aiAnalysis.recommendations?.slice(1)).toEqual([
    "PENDING REPORTS: Sputum AFB; Blood culture final",
    "Repeat platelet count daily",
  ]);
});

test("what is the baby's beside its mother's list is no medicine of hers, and a day to come is told", () => {
  const { aiAnalysis } = read(
    `DISCHARGE SUMMARY
Pooja Malviya   27 F   Admitted 27/12/2026   Discharged 31/12/2026
Diagnosis: # both bones right leg, delivery of a girl
For mother                          For baby
Tab Orofer XT   0-1-0  3 months     Vit D3 drops 1 ml daily
Tab Shelcal 500 1-0-1  3 months     Breast feed 2 hourly
Old medicines from Dr. Khan to be stopped.
Confused, sleepy, black stool: ambulance, don't wait.
Transplant clinic: papers sent, they will call you
Endoscopy banding session 2: 18 Jan 2027 (empty stomach from 10 pm)`,
  );
  expect(aiAnalysis.medications).toMatchObject([{ name: "Orofer XT" }, { name: "Shelcal 500" }]);
  expect(aiAnalysis.doctorInfo?.name).toBeUndefined();
  expect(aiAnalysis.diagnosis?.[0]).toBe("Fracture both bones right leg");
  expect(aiAnalysis.summary).toMatch(/• For baby: Vit D3 drops 1 ml daily\n• Confused.*don't wait\.$/);
  expect(aiAnalysis.recommendations).toContain(
    "Endoscopy banding session 2: 18 Jan 2027 (empty stomach from 10 pm)",
  );
});

test("a blood thinner in a letter that asks for admission has no times, and a referred child is no patient of yesterday", () => {
  const letter =
    "Dr. S. Rao MD\n31/12/2026\nKindly see Mr. Das, on Acitrom 2 mg daily for atrial fibrillation.";
  const { aiAnalysis } = read(`${letter}\nHe has blood in urine. Please admit.`);
  expect(aiAnalysis.isUrgent).toBe(true);
  expect(aiAnalysis.medications?.map(({ frequency }) => frequency)).toEqual([undefined]);
  const planned = read(`${letter}\nPlease admit Mr. Das for hernia repair on 12 January.`).aiAnalysis;
  expect(planned.isUrgent).toBeUndefined();
  const card = read(
    "DISCHARGE / REFERRAL CARD\nAarohi Sawant   4 yrs / F\nAdmitted 30/12/2026   Discharged 31/12/2026\nFits since morning, drowsy, GCS 9/15\nDiagnosis: ? Encephalitis\nDialysis: Mon / Wed / Fri\nReferred to: Medical College for ICU care",
  ).aiAnalysis;
  expect(card.summary).toMatch(/^An emergency\. Go to a hospital now\./);
  expect(card.recommendations).toContain("Dialysis: Mon / Wed / Fri");
});

test.each([
  ["Advait 11 m   9.2 kg", "11 months"],
  ["नाव: सुरेश जाधव    वय: ५५    पुरुष", "55 years"],
])("%j is of somebody of %s", (line, age) => {
  expect(read(`Dr. A. Menon\n31/12/2026\n${line}\nORS after each stool`).aiAnalysis.patientInfo?.age).toBe(
    age,
  );
});

test.each([
  "Inj Tetanus immunoglobulin - District hospital today itself",
  "Inj Rabies immunoglobulin - at Govt hospital today",
  "Telmisartan was increased from 40 mg to 80 mg once daily.",
])("%j beside a list is told or asked about", (line) => {
  const { unread, warnings } = prescribedOn([`Tab. Augmentin 625 BD x 5 days\n${line}`]);
  expect([...unread, ...warnings]).toEqual([line]);
});

test("of two lists, the one before admission is told, and the other taken", () => {
  const page = `DISCHARGE SUMMARY
Lakshmi Rao   64 F   DOA 20/12/2026   DOD 31/12/2026
Diagnosis: Rheumatic heart disease
   Medicines before admission                             Medicines at discharge
 Tab. Acitrom 2 mg night                Tab. Acitrom 3 mg night
 Tab. Lanoxin 0.25 5 days a week        Tab. Dytor 10 morning
 Tab. Lasix 40 morning                  Tab. Metolar 25 twice daily
                                        Inj. Ceftriaxone 2 g IV once daily till 14/01/2027 at clinic
Advice: INR on 04/01/2027. Repeat echo after 2 weeks.`;
  const { medicines, unread, warnings } = prescribedOn([page]);
  expect(medicines.map(({ name, dosage }) => `${name} ${dosage ?? ""}`.trim())).toEqual([
    "Acitrom 3 mg",
    "Dytor 10",
    "Metolar 25",
  ]);
  expect(unread).toEqual([]);
  expect(warnings).toEqual([
    expect.stringMatching(/^Medicines before admission: Tab\. Acitrom 2 mg night, .*Lasix 40 morning$/),
    expect.stringMatching(/^Inj\. Ceftriaxone/),
  ]);
});

test("whose paper it is, in a column beside the text, begins no line of it", () => {
  const { aiAnalysis } = read(
    [
      "         Shree Sai Hospital - Discharge Summary",
      "Name                 Diagnosis",
      "Mr. Gopal Naik       Acute inferior wall MI",
      "Age / Sex",
      "64 Y / M             Advice",
      "UHID                 Tab Ecosprin 75     0-1-0",
      "HS/10293             Advised CABG at a higher centre.",
      "Admitted             Come at once for chest pain or",
      "23/12/2026             breathlessness.",
      "Discharged           Low salt diet.",
      "31/12/2026           Biopsy report awaited, call the ward on 4",
      "Ward                 January.",
      "Cardiac              Review after 7 days with ECG.",
    ].join("\n"),
  );
  expect(aiAnalysis).toMatchObject({
    patientInfo: { name: "Gopal Naik", age: "64 years", gender: "Male" },
    diagnosis: ["Acute inferior wall MI"],
    recommendations: expect.arrayContaining([
      "Advised CABG at a higher centre.",
      "Low salt diet.",
      "Biopsy report awaited, call the ward on 4 January.",
      "Review after 7 days with ECG.",
    ]),
  });
  expect(aiAnalysis.summary).toMatch(/says: Come at once for chest pain or breathlessness\.$/);
});

test("labels with their colons below each other are a form, and the next one is no name", () => {
  const { aiAnalysis } = read(
    [
      "Discharge Summary",
      "Patient     : Gopal Naik       44/M           IP : 1907",
      "From        : 28.12.2026       To : 30.12.2026",
      "Diagnosis   : Right ureteric calculus",
      "Surgery     : Ureteroscopy on 28.12.2026 under spinal anaesthesia",
      "Surgeon     : Dr. Anil Rao",
      "Presenting  : Right loin pain for 20 days, burning urine.",
      "Hospital stay",
      "Catheter removed, passing clear urine",
    ].join("\n"),
  );
  expect(aiAnalysis).toMatchObject({
    patientInfo: { name: "Gopal Naik" },
    diagnosis: ["Right ureteric calculus"],
  });
});

test("a denial stays with its illnesses where a line ends between them", () => {
  const history =
    "Hypertension since 5 years, on treatment. No history of\nasthma or tuberculosis. Non-smoker.";
  const { aiAnalysis } = read(
    `Dr. A. Rao MBBS\nHistory:\n${history}\nRx\nTab Amlodipine 5 mg 1-0-0 x 5 days`,
  );
  expect(aiAnalysis.keyFindings).toEqual([history.replace("\n", " ")]);
});

test("a denial in one line says nothing of the next", () => {
  const { aiAnalysis } = read(
    "Dr. A. Rao MBBS\nPast history: Asthma\nDiabetes: No\nHypertension: since 2019\nRx\nTab Dolo 650 SOS",
  );
  expect(aiAnalysis.keyFindings).toEqual(["Past history: Asthma", "Hypertension: since 2019"]);
});

test.each([
  ["Master Ravi", true],
  ["Baby: Simran, 3 y 5 m", true],
  ["Baby Rani, 45 yrs", false],
  ["Master Health Check-up", false],
  ["Baby well, on breast milk", false],
])("whoever is called %j is a child: %p", (line, isChild) => {
  const paper = read(`Dr. A. Rao MBBS\n${line}\nFever 102 F\nRx\nSyp Crocin 5 ml 1-1-1 x 3 days`);
  expect(isChilds(paper)).toBe(isChild);
  expect(isChilds(withPatient(paper, "self", "Asha Rao"))).toBe(false);
});

test.each([
  ["K/C/O HTN\nC/o headache\nBP - 170/100\nAdv:\nT. Amlodipine 5mg OD", ["Amlodipine"]],
  ["C/o cough\nO/E chest clear\nTab. Azithral 500 OD x 3 days", ["Azithral 500"]],
  // What was taken before, or given in the hospital, is over.
  [
    "DISCHARGE SUMMARY\nDiagnosis: Heart attack\nMedications on admission:\nTab. Voveran 50 mg BD\nDRUGS GIVEN\nInj. Ceftriaxone 1 g BD\nMedicines:\nCAP. BECOSULES OD\nTab. Pan 40 OD",
    ["Becosules", "Pan 40"],
  ],
  ["Name Sita\nTab Paracetamol 650 1 goli subah sham 3 din", ["Paracetamol 650"]],
  // What is in a medicine, and what stands beside it, is no second one.
  [
    "Rx\n1) TAB. TELMA 40MG   1 Morning\n   TELMISARTAN 40MG   (After Food)\nOD   30 days   TAB AMLONG 5 MG",
    ["Telma", "Amlong"],
  ],
])("%j asks for %p", (text, names) => {
  expect(read(text).aiAnalysis.medications?.map(({ name }) => name)).toEqual(names);
});

test.each([
  [
    "Inj. Novomix 30 8-0-20 units",
    { name: "Novomix 30", dosage: "8-0-20 units", instructions: "8 in the morning, 20 at night" },
  ],
  ["Tab. Metolar 50 mg 1/2 - 0 - 1/2", { instructions: "½ in the morning, ½ at night" }],
  ["Tab. Lasix 40 mg half tab OD", { instructions: "½ tab" }],
  ["Tab. Lasix 40 mg 1 tab morning 1/2 tab evening", { instructions: "1 tab morning, ½ tab evening" }],
  // Not three drops.
  ["D3 drops 400 IU OD", { name: "D3", dosage: "400 iu", instructions: undefined }],
  ["Inj. Huminsulin 30/70 40 IU/ml 10 units before breakfast", { name: "Huminsulin 30/70" }],
  ["Tab. Lasix 40, every morning", { name: "Lasix 40", frequency: "Morning" }],
  ["Cap. Urimax 0.4 - 0-0-1 - 30 days", { name: "Urimax 0.4", frequency: "Night", duration: "30 days" }],
  ["Tab. Telma-H 40 mg OD", { name: "Telma-H", dosage: "40 mg" }],
  ["Tab. Flagyl 400 TDS x 5 days, avoid alcohol", { name: "Flagyl 400" }],
  ["Tab. Cetirizine 10 mg HS for allergy", { name: "Cetirizine" }],
  ["Tab. Wysolone 40 mg OD x 5 days then stop", { name: "Wysolone", instructions: "Then stop" }],
  [
    "Tab. Warf 5 mg OD Mon, Wed, Fri",
    { frequency: "On some days of the week", instructions: expect.stringContaining("Mon, Wed, Fri") },
  ],
  [
    "Inj. Mixtard 30/70 - 20 units before breakfast, 12 units before dinner",
    {
      name: "Mixtard 30/70",
      frequency: "Morning, night",
      instructions: "20 units before breakfast, 12 units before dinner",
    },
  ],
  [
    "Syp. Cefixime 100 mg/5 ml - 4 ml BD x 5/7",
    { dosage: "4 ml", duration: "5 days", instructions: "100 mg/5 ml" },
  ],
  [
    "3   TAB. METROGYL 400MG   1 Morning, 1 Aft, 1 Night   5 Days   (After Food)   (Tot:15 Tab)",
    { frequency: "Morning, afternoon, evening", duration: "5 days", instructions: "After food" },
  ],
  ["Tab. Pan 40 mg 1 goli subah khali pet", { frequency: "Morning", instructions: "On an empty stomach" }],
  // Where only the dose changes, the doctor's own words tell how much it is when.
  [
    "Tab. Wysolone 40 mg OD x 5 days, 30 mg x 5 days, then stop",
    {
      dosage: undefined,
      frequency: "Morning",
      duration: "10 days",
      instructions: expect.stringContaining("30 mg x 5 days"),
    },
  ],
  // More than is understood: no times.
  [
    "Tab. Folvite 5 mg OD except Sunday",
    { frequency: undefined, instructions: expect.stringMatching(/except/) },
  ],
  ["Tab. Metolar 50 mg %2-0-0", { frequency: undefined, instructions: expect.stringContaining("%2-0-0") }],
  ["Tab. Pan 40 ½ hr before food OD", { name: "Pan 40", frequency: "Morning" }],
  [
    "Tab. Metolar 25 1 tab in morning and half in evening",
    { frequency: "Morning, evening", instructions: "1 tab in morning, ½ tab in evening" },
  ],
  // What begins only after something, and what is taken otherwise only then
  ["Tab. Ecosprin 75 HS after UPT positive", { frequency: undefined }],
  ["Tab. Ecosprin 75 HS once UPT is positive", { frequency: undefined }],
  ["Tab. Amlong 5 1-0-0 (take at night if there is swelling)", { frequency: undefined }],
  ["Tab. Dolo 650 1-0-1 (if fever)", { frequency: "Only when needed" }],
  ["Tab. Ecosprin 75 mg - STOP", undefined],
  ["Allergic to Inj. Penicillin 500 mg", undefined],
])("a prescription's %p is %p", (line, medicine) => {
  const [found] = read(`Rx\n${line}`).aiAnalysis.medications ?? [];
  if (medicine) expect(found).toMatchObject(medicine);
  else expect(found).toBeUndefined();
});

test.each([
  [
    "the columns of a table",
    `     Medicine             Morning   Noon   Night   Days\f
     Tab. Glycomet 500    1                1       30\f
     Tab. Clonotril 0.5                    1/2     10`,
    ["Glycomet 500: Morning, night", "Clonotril 0.5: Night (½ night)"],
  ],
  [
    "cells of several lines, with what is in a medicine below its name",
    `     Medicine                        Dose       When
     TELMA H                         1 tablet   Once a day
     Telmisartan 40 mg + HCTZ 12.5 mg           after breakfast\f
     ROSUVAS 10                      1 tablet   Once a day
     Rosuvastatin 10 mg                         at bedtime`,
    ["Telma H: Morning (After breakfast, Telmisartan 40 mg + HCTZ 12.5 mg)", "Rosuvas 10: Night"],
  ],
  [
    "medicines beside what was found",
    `     C/O                  Rx
     Fever 3 days         1. Tab. Dolo 650
     Temp 101 F           1-1-1 x 3 days
     Chest: clear         2. Tab. Pan 40 1-0-0`,
    ["Dolo 650: Morning, afternoon, evening", "Pan 40: Morning"],
  ],
  [
    "falling doses on lines of their own",
    "Rx\n1. Tab. Wysolone 20 mg OD x 5 days\n10 mg OD x 5 days and stop\n2. Tab. Pan 40 OD",
    ["Wysolone: undefined (Tab. Wysolone 20 mg OD x 5 days; 10 mg OD x 5 days and stop)", "Pan 40: Morning"],
  ],
  [
    "falling doses without a unit, and their end",
    "Rx\nTab. Wysolone 40 OD x 1 week\n30 OD x 1 week\nthen stop\nTab. Pan 40 OD",
    ["Wysolone 40: undefined (Tab. Wysolone 40 OD x 1 week; 30 OD x 1 week; then stop)", "Pan 40: Morning"],
  ],
  [
    "half the dose further on, and not now",
    "Rx\nTab. Wysolone 10 mg 1-0-0 x 2 weeks\nhalf tablet for 2 weeks, then nothing\nTab. Pan 40 OD",
    [
      "Wysolone: undefined (Tab. Wysolone 10 mg 1-0-0 x 2 weeks; half tablet for 2 weeks, then nothing)",
      "Pan 40: Morning",
    ],
  ],
  [
    "one that is stopped step by step, below another",
    "Rx\nTab. Telma 40 1-0-0\nTab. Alprax 0.25 - stop\nhalf tablet for 2 weeks, then nothing",
    [
      "Telma 40: Morning",
      "Alprax 0.25: undefined (Tab. Alprax 0.25 - stop; half tablet for 2 weeks, then nothing)",
    ],
  ],
  [
    "one that is stopped before an operation, and not now",
    "Rx\nTab. Telma 40 1-0-0\nTab. Clopitab 75 - stop\n7 days before surgery",
    ["Telma 40: Morning", "Clopitab 75: undefined (Tab. Clopitab 75 - stop 7 days before surgery)"],
  ],
  [
    "an insulin by its scale",
    "Rx\nInj. Actrapid as per sliding scale\n150-200 4U\n200-250 6U\n>250 8U\nTab. Shelcal 500 0-1-0",
    [
      "Actrapid: undefined (Inj. Actrapid as per sliding scale; 150-200 4U; 200-250 6U; >250 8U)",
      "Shelcal 500: Afternoon",
    ],
  ],
  [
    "what is only taken for a complaint, beside what is taken daily",
    "Rx\nTab. Telma 40 1-0-0, if headache take Dolo 650",
    ["Telma 40: Morning", "Dolo 650: Only when needed (Tab. Telma 40 1-0-0, if headache take Dolo 650)"],
  ],
  [
    "two strengths for a month each",
    "Rx\nTab. Thyronorm 100 mcg OD x 30 days\nTab. Thyronorm 25 mcg OD x 30 days",
    ["Thyronorm: undefined (Tab. Thyronorm 100 mcg OD x 30 days; Tab. Thyronorm 25 mcg OD x 30 days)"],
  ],
  [
    "a hospital's card that does not say what is for home",
    "DISCHARGE CARD\nDiagnosis: Gastroenteritis\nGiven Inj. Ceftriaxone 1 g BD\n1. Tab. Taxim O 200 mg 1-0-1\n2. Tab. Pan D 1-0-0",
    ["Taxim O: Morning, night", "Pan D: Morning"],
  ],
  [
    "a medicine of which several lines tell",
    "Rx\nTab. Wysolone 40 mg OD x 5 days\nTab. Wysolone 20 mg OD x 5 days\nTab. Pan 40 OD",
    [
      "Wysolone: Morning (Tab. Wysolone 40 mg OD x 5 days; Tab. Wysolone 20 mg OD x 5 days)",
      "Pan 40: Morning",
    ],
  ],
  [
    "a strength in two words beside narrow times",
    `     No  Medicine               Dose      M  A  N    Duration     Remarks
     1   Tab. Amlong            5 mg      1  0  0    3 months     after food
     2   Tab. Rosuvas           20 mg     0  0  1    continue`,
    ["Amlong: Morning (After food)", "Rosuvas: Night"],
  ],
  [
    "times in two scripts, and a new medicine",
    `     No  Medicine               Morn   Noon   Night    Days
                                காலை  மதியம்   இரவு
     1   Tab. Trajenta 5        0      1      0        30
         (Linagliptin)          ** NEW **
     2   Tab. Telma 40          1      0      0        30`,
    ["Trajenta 5: Afternoon", "Telma 40: Morning"],
  ],
  [
    "a sentence below times of day",
    `     Medicine               Morning   Noon      Night    Days
     Syp. Ondem             2 ml      only if he vomits, 8 hours apart
     Tab. Pan 40            1         0         0        5`,
    ["Ondem: Only when needed (Syp. Ondem 2 ml only if he vomits, 8 hours apart)", "Pan 40: Morning"],
  ],
  [
    "steps with their days, of which the last ends",
    `     Medicine          From          To            Morning    Night
     Lamitor 25        02/01/2027    15/01/2027    -          1
     Lamitor 50        16/01/2027    to continue   -          1
     Valparin 500      02/01/2027    15/01/2027    1          1
     Valparin 200      16/01/2027    30/01/2027    -          1
     Valparin          STOP from 31/01/2027`,
    [
      "Lamitor: Night (Lamitor 25: from 02/01/2027 to 15/01/2027 1 night; Lamitor 50: from 16/01/2027 1 night)",
      "Valparin 500: undefined (Valparin 500: from 02/01/2027 to 15/01/2027 1 morning, 1 night; Valparin 200: from 16/01/2027 to 30/01/2027 1 night, STOP from 31/01/2027)",
    ],
  ],
  [
    "what is taken for something, and no more than so often",
    `Rx
Tab. Ciplar 10 1 if an attack comes, not more than 2 a day
Syp. Duphalac 15 ml at night if no motion
Tab. Dolo 650 only, max 3/day
Tab. Primaquine 15 mg 1 tab, if G6PD normal`,
    [
      "Ciplar 10: Only when needed (Tab. Ciplar 10 1 if an attack comes, not more than 2 a day)",
      "Duphalac: Only when needed (Syp. Duphalac 15 ml at night if no motion)",
      "Dolo 650: Only when needed (Tab. Dolo 650 only, max 3/day)",
      "Primaquine: undefined (Tab. Primaquine 15 mg 1 tab, if G6PD normal)",
    ],
  ],
  [
    "what waits until she is better, and how many were handed out",
    `Rx
Tab. Shelcal 500 BD (after she is stable, as told by the ward)
Tab. Telma 40 OD
Dispensed: Telma 30, Shelcal 60`,
    [
      "Shelcal 500: undefined (Tab. Shelcal 500 BD (after she is stable, as told by the ward))",
      "Telma 40: Morning",
    ],
  ],
  [
    "steps that a brace holds together",
    `Rx
Tab. Wysolone 10     3 - 0 - 0     5 days   )
                     2 - 0 - 0     3 days   )   after food   then STOP
                     1 - 0 - 0     3 days   )
Tab. Pan 40          1 - 0 - 0     11 days`,
    [
      "Wysolone 10: Morning (Tab. Wysolone 10 3 - 0 - 0 5 days ); 2 - 0 - 0 3 days ) after food then STOP; 1 - 0 - 0 3 days ))",
      "Pan 40: Morning",
    ],
  ],
  [
    "the hours of a clinic above its medicines",
    `     Near the temple             Morning 10 - 2     Evening 6 - 9
     Rx
     1   Syp. Levocet            2.5 ml     at night       5 days
     2   Tab. Zerodol P          1 tab      twice a day    3 days`,
    ["Levocet: Night (2.5 ml at night)", "Zerodol P: Morning, night"],
  ],
  [
    "a count and its length behind a time of day, which are no hours of a clinic",
    `Rx
1) Tab. Cefixime 200 - ఉదయం 1, రాత్రి 1 - 5 రోజులు
2) Tab. Levoflox 250 - subah 1 - 5 din`,
    ["Cefixime 200: Morning, night", "Levoflox 250: Morning"],
  ],
  [
    "other times between two numbers",
    `Rx
1. Photostable sunscreen in the morning
   Again at 1 pm, even inside the office
2. Tab. Pan 40 OD
   May turn the stool dark
3. Syp. Cetzine 5 ml when the lights go out, 5 nights`,
    [
      "Photostable sunscreen: undefined (Photostable sunscreen in the morning; Again at 1 pm, even inside the office)",
      "Pan 40: Morning (May turn the stool dark)",
      "Cetzine: undefined (Syp. Cetzine 5 ml when the lights go out, 5 nights)",
    ],
  ],
  [
    "the tenth of a list, and what names a day by its medicine",
    `Rx
9. Tab. Eliquis 10 mg BD x 7 days then 5 mg BD
10. Tab. Dolo 650 1-1-1-1 x 3 days
11. Tab. Folvite 5 OD except MTX day`,
    [
      "Eliquis: Morning, night (Tab. Eliquis 10 mg BD x 7 days then 5 mg BD)",
      "Dolo 650: 4 times a day",
      "Folvite 5: undefined (Tab. Folvite 5 OD except MTX day)",
    ],
  ],
  [
    "narrow heads, and days of a cycle",
    `     Drug             Mor  Aft  Eve  Nig   Days  Remarks
     Istamet 50/500   1    0    0    1     90    With food
     Atorva 10        0    0    0    1     90\f
     Tab. Duphaston 10 BD from D16 x 10 days
     Tab. Letroz 2.5 D2-D6 HS`,
    [
      "Istamet 50/500: Morning, night (With food)",
      "Atorva 10: Night",
      "Duphaston 10: undefined (Tab. Duphaston 10 BD from D16 x 10 days)",
      "Letroz 2.5: On some days of the month (Tab. Letroz 2.5 D2-D6 HS)",
    ],
  ],
  [
    "when a medicine is left away, and what else to do then",
    `Rx
Tab. Glycomet 500 BD, if vomiting stop
Tab. Forxiga 10 1-0-0 સવારે, ઉલટી હોય તો બંધ
Tab. Lasix 40 OD (if dizzy sit down)
Cap. Urimax D રાત્રે 1, 3 મહિના (ઊભા થતા ચક્કર આવે તો બેસી જવું)
Tab. Lanoxin 0.25 OD, Sunday stop
Tab. Nicip 1-0-1 (only if pain)`,
    [
      "Glycomet 500: Morning, night (Tab. Glycomet 500 BD, if vomiting stop)",
      "Forxiga 10: Morning (Tab. Forxiga 10 1-0-0 સવારે, ઉલટી હોય તો બંધ)",
      "Lasix 40: Morning (Tab. Lasix 40 OD (if dizzy sit down))",
      "Urimax D: Night (Cap. Urimax D રાત્રે 1, 3 મહિના (ઊભા થતા ચક્કર આવે તો બેસી જવું))",
      "Lanoxin 0.25: undefined (Tab. Lanoxin 0.25 OD, Sunday stop)",
      "Nicip: Only when needed (Tab. Nicip 1-0-1 (only if pain))",
    ],
  ],
  [
    "a course whose next step says no length, or no time",
    `Rx
1. Tab. Febutaz 40 OD x 2 weeks, 80 OD after that
2. Tab. Omnacortil 20 mg morning one month, 10 one month, 5 after that`,
    [
      "Febutaz 40: Morning (Tab. Febutaz 40 OD x 2 weeks, 80 OD after that)",
      "Omnacortil: undefined (Tab. Omnacortil 20 mg morning one month, 10 one month, 5 after that)",
    ],
  ],
  [
    "words of a hospital within a medicine's line, which head nothing",
    `Rx
Tab. Thyronorm 25 OD
Tab. Metformin 500 ER - 1 with dinner
Tab. Telma 40 continue - 1 OD
Tab. Regestrone 5 during periods - 1 BD
Tab. Lasix stopped - take Dytor 10 OD
Tab. Pan 40 OD`,
    [
      "Thyronorm 25: Morning",
      "Metformin 500 ER: Night (With dinner)",
      "Telma 40: Morning",
      "Regestrone 5: undefined (Tab. Regestrone 5 during periods - 1 BD)",
      "Dytor 10: Morning",
      "Pan 40: Morning",
    ],
  ],
  [
    "what was agreed beside what was taken until now",
    `Pt: Asha Rao, 38
What she had             What we agreed
Thyroxine 50, 1-0-0      same
Inderal 20, 1-0-1        stop
Telma 40, 1-0-0          same
Walk 30 min`,
    ["Thyroxine 50: Morning", "Telma 40: Morning"],
  ],
  [
    "an old dose beside the new one",
    `                    Old dose             New dose
Lithium 300         1-1-1                1-0-1
Quetiapine 100      nil                  0-0-1`,
    ["Lithium 300: Morning, night", "Quetiapine 100: Night"],
  ],
  [
    "hours before the names",
    "Rx\n8 am Telma 40\n8 am + 8 pm Glycomet 500\n10 pm Atorva 10",
    ["Telma 40: Morning", "Glycomet 500: Morning, evening", "Atorva 10: Night"],
  ],
  [
    "the end of a course behind its last week",
    `Rx
Tab. Omnacortil 5 mg
   Week 1 : 6 tabs morning
   Week 2 : 3 tabs morning, stop
Tab. Pan 40 OD`,
    [
      "Omnacortil: undefined (Tab. Omnacortil 5 mg; Week 1 : 6 tabs morning; Week 2 : 3 tabs morning, stop)",
      "Pan 40: Morning",
    ],
  ],
  [
    "how much insulin for which sugar",
    `Rx
1. Inj. Actrapid before meals as per sugar
   < 150 nil
   151-200 4 U
   > 250 8 U and inform
2. Tab. Pan 40 OD`,
    [
      "Actrapid: undefined (Inj. Actrapid before meals as per sugar; < 150 nil; 151-200 4 U; > 250 8 U and inform)",
      "Pan 40: Morning",
    ],
  ],
  [
    "a clinic's hours above a list, which head no column",
    `     Consultation     Mon - Sat      5.30 pm to 8.30 pm\f
     1. Tab. Pan 40                  1\f
     2. Tab. Livogen                 1 BD`,
    ["Pan 40: undefined (Tab. Pan 40 1)", "Livogen: Morning, night"],
  ],
  [
    "when somebody was admitted, which heads no column",
    `     D.O.A.           5.30 am\f
     D.O.D.           11.00 am\f
     Tab. Pan 40      1-0-1     5 days\f
     Tab. Livogen     0-1-0     30 days`,
    ["Pan 40: Morning, night", "Livogen: Afternoon"],
  ],
  [
    "steps of a course in rows of their own, and what is never taken together",
    `Medicine       Morning   Noon   Night   Days
Wysolone 20    1         -      -       5 days
               ½         -      -       5 days
Vymada 50      1         -      1       30 days
Pan 40         1         -      -       10 days
Vymada ke saath Cardace kabhi nahi`,
    [
      "Wysolone 20: undefined (Wysolone 20 1 - - 5 days; ½ - - 5 days)",
      "Vymada 50: Morning, night (Vymada ke saath Cardace kabhi nahi)",
      "Pan 40: Morning",
    ],
  ],
  [
    "counts of two times with a remark beside them, in a language whose cells are broken",
    `दवा             सुबह    रात     कब
Telma 40        1       0       खाने के
                                बाद
Pan 40          1       0       खाने से पहले
Ecosprin 75     0       1       खाने के बाद`,
    ["Telma 40: Morning (After food)", "Pan 40: Morning (Before food)", "Ecosprin 75: Night (After food)"],
  ],
  [
    "names in capitals that nobody knows, and what tells of a medicine beside its dose",
    `T. ZYXORIL
1-0-1 after food
30 min before breakfast Pantocid 40
Levipil 500 - 1 BD, giddiness can occur
Stop smoking and take Ecosprin 75 OD`,
    [
      "Zyxoril: Morning, night (After food)",
      "Pantocid 40: Morning (Before breakfast)",
      "Levipil 500: Morning, night",
      "Ecosprin 75: Morning",
    ],
  ],
  [
    "what is told of all medicines between two of them, in languages of India",
    `Tab. Telma 40 OD
மருந்துகளை நிறுத்த வேண்டாம்
Tab. Glycomet 500 BD
डॉक्टर की सलाह के बिना दवा न लें
Tab. Atorva 10 HS`,
    ["Telma 40: Morning", "Glycomet 500: Morning, night", "Atorva 10: Night"],
  ],
  ...["ये दवाएँ न लें", "ये दवाएँ न लें:", "बंद दवाएँ:", "ही औषधे घेऊ नका"].map((head): [string, string, string[]] => [
    `what is not to be taken below "${head}"`,
    `Tab. Telma 40 1-0-0\nTab. Atorva 10 0-0-1\n${head}\nTab. Brufen 400 1-0-1\nTab. Combiflam SOS`,
    ["Telma 40: Morning", "Atorva 10: Night"],
  ]),
  [
    "a medicine below an unknown one of the same strength, each above its dose",
    "Zyxocef 500 mg\n1-0-1 after food\nMetformin 500 mg\n1-0-1 after food\nTelma 40\n1-0-0",
    ["Zyxocef: Morning, night (After food)", "Metformin: Morning, night (After food)", "Telma 40: Morning"],
  ],
  [
    "what a numbered list asks for only when it is needed, in several languages",
    `1. Telma 40 subah
2. If pain Combiflam
3. उल्टी होने पर Emeset 4
4. জ্বর হলে Dolo 650
5. Atorva 10   0 0 1   30
वेदनाशामक गोळ्या (Brufen) घेऊ नयेत. For pain only Tab Crocin 500`,
    [
      "Telma 40: Morning",
      "Combiflam: Only when needed (If pain Combiflam)",
      "Emeset 4: Only when needed (उल्टी होने पर Emeset 4)",
      "Dolo 650: Only when needed (জ্বর হলে Dolo 650)",
      "Atorva 10: Night (Atorva 10 0-0-1 30)",
    ],
  ],
  [
    "the numbers of rows that stand close to the names, and what stands in brackets below one",
    `Sl.No.  Drug Name            Strength   Dosage    Duration   Instruction
1       TELMISARTAN          40 MG      1-0-0     30 Days    After Food
2       PARACETAMOL          650 MG     SOS       5 Days     After Food
Rx
1. Tab. Glycomet 500   1-0-1
   (for sugar)
2. Tab. Atorva 10      0-0-1`,
    [
      "Telmisartan: Morning (After food)",
      "Paracetamol: Only when needed (PARACETAMOL 650 MG SOS 5 Days After Food)",
      "Glycomet 500: Morning, night (For sugar)",
      "Atorva 10: Night",
    ],
  ],
  [
    "a dose that goes on in the next line of its cell, and what is in a brand that nobody knows",
    `Medicine name        Dosage               Duration
1) TAB. ZYXOCEF 200    1 Morning, 1 Night   5 Days
   CEFIXIME 200 MG
2) TAB. MONTEK LC      1 Morning, 1         5 Days
                       Night                (10 Tab)
3) TAB. PAN 40         1 Morning            10 Days`,
    ["Zyxocef 200: Morning, night", "Montek LC: Morning, night", "PAN 40: Morning"],
  ],
  [
    "a blood thinner whose newest dose stands first",
    `Date        INR      Warfarin dose
12/1        2.1      3 mg night
5/1         3.9      5 mg morning
29/12       1.2      2 mg morning`,
    ["Warfarin: Night"],
  ],
  [
    "a blood thinner whose doses stand beside the days on which it was measured",
    `Date          INR        Warfarin dose              Next
4.3.26        1.8        4 mg daily                 18.3
18.3.26       2.4        5 mg daily 6 pm            1.4
Also taking
Metoprolol 25      BD`,
    ["Warfarin: Evening", "Metoprolol 25: Morning, night"],
  ],
  [
    "what a medicine holds below it, where the number of the page stands above the table",
    `Patient: Ravi Kumar                                             Page 2 of 2
     Medicine name             Dose      Frequency          Comments
4.   NORMAXIN TAB              1 tab     Before dinner      for cramps
     Chlordiazepoxide 5 +                (0-0-1)            no alcohol
     Clidinium 2.5 + Dicyclomine 10
5.   VIZYLAC GG CAP            1 cap     Twice a day`,
    [
      "Normaxin: Night (NORMAXIN TAB (Chlordiazepoxide 5 +) (Clidinium 2.5 + Dicyclomine 10) 1 tab Before dinner (0-0-1) for cramps no alcohol)",
      "Vizylac GG: Morning, night",
    ],
  ],
  [
    "a powder whose name is an everyday word, measured out for one time of day",
    "Rx\nTab. Telma 40 OD\nAyurvedic churna 1 spoon at night",
    ["Telma 40: Morning", "Ayurvedic churna: Night (1 spoon at night)"],
  ],
  [
    "what is taken when something is felt, and what is taken with water alone",
    "Rx\nRefresh Tears   when it pricks\nThyrox 62.5   at 6 am with only water, then nothing for 45 min\nTelma 40   1-0-0",
    [
      "Refresh Tears: Only when needed (Refresh Tears when it pricks)",
      "Thyrox 62.5: undefined (Thyrox 62.5 at 6 am with only water, then nothing for 45 min)",
      "Telma 40: Morning",
    ],
  ],
  [
    "a row with its way of taking below it, in Malayalam",
    `മരുന്ന് / Drug                     രാവിലെ     ഉച്ച     രാത്രി     ദിവസം
T. METFORMIN 500                   1          -        1          30
                                   ആഹാരത്തിന് ശേഷം
T. AMLODIPINE 5                    1          -        -          30`,
    ["Metformin 500: Morning, night (After food)", "Amlodipine 5: Morning"],
  ],
  [
    "what goes on, below what is held",
    `Rx
Telma 40 OD
ON HOLD
Metformin - till creatinine is seen
Ecosprin 75   morning - yes, go on with this one`,
    ["Telma 40: Morning", "Ecosprin 75: Morning (Ecosprin 75 morning - yes, go on with this one)"],
  ],
  [
    "what is never daily, said twice",
    `Rx
1. Folitrax 10
   1 tablet once a week, Sunday night
   ! NOT DAILY   only once a week
2. Folvite 5 every Tuesday and Friday`,
    [
      "Folitrax 10: Once a week (Folitrax 10; 1 tablet once a week, Sunday night; ! NOT DAILY only once a week)",
      "Folvite 5: On some days of the week (Folvite 5 every Tuesday and Friday)",
    ],
  ],
  [
    "two phases of a treatment, of which the second is not for now",
    `     Phase                      Drug       Tabs/day   How                         Duration
     Intensive phase (IP)       4-FDC      3          Together, once daily        56 doses
     Continuation phase (CP)    3-FDC      3          Together, once daily        112 doses`,
    [
      "4-FDC: Morning (Intensive phase (IP) 4-FDC 3 Together, once daily 56 doses)",
      "3-FDC: undefined (Continuation phase (CP) 3-FDC 3 Together, once daily 112 doses)",
    ],
  ],
  [
    "a chart by the hours of a day, of which one dose is new",
    `     TIME                   MEDICINE            HOW MANY    REMARK
     7.30 am                Syndopa 110         1           half hour before breakfast
     8.30 am after tiffin   Telma 20            1
     12.30 pm               Syndopa 110         1           half hour before lunch
     5.30 pm                Syndopa 110         1           NEW. Was half tablet`,
    [
      "Syndopa 110: Morning, afternoon, evening (1 each, Before breakfast, 1 each, Before lunch, 5.30 pm Syndopa 110 1 NEW. Was half tablet)",
      "Telma 20: Morning (After breakfast)",
    ],
  ],
  [
    "what is stopped above a numbered list, and what stands between its numbers",
    `Rx
STOP  -   Ecosprin 75           (bleeding)
STOP  -   Glycomet 500          (kidney)
1. Permite cream 5%
   Leave it for 10 hours
2. Tab. Eliquis 2.5             1 tab morning & night
3. Tab. Atorva 20               1 tab after dinner`,
    [
      "Permite: undefined (Permite cream 5%, Leave it for 10 hours)",
      "Eliquis 2.5: Morning, night",
      "Atorva 20: Night (After dinner)",
    ],
  ],
  [
    "fewer tablets every five days",
    "Rx\nTab. Wysolone 10 mg 4 tabs OD x 5 days\n2 tabs OD x 5 days\n1 tab OD x 5 days",
    ["Wysolone: undefined (Tab. Wysolone 10 mg 4 tabs OD x 5 days; 2 tabs OD x 5 days; 1 tab OD x 5 days)"],
  ],
  [
    "times above their medicines",
    "Rx\nMORNING (after breakfast)\nTab. Telma 40 - 1\nNIGHT\nTab. Atorva 20 - 1",
    ["Telma 40: Morning (After breakfast)", "Atorva 20: Night"],
  ],
  [
    "Hindi below each name",
    "Rx\n1. Tab. Amlong 5 mg\n1 goli roz subah\n2. Tab. Dolo 650\ndin mein 3 baar khane ke baad",
    ["Amlong: Morning", "Dolo 650: Morning, afternoon, evening (After food)"],
  ],
  [
    "a column of which a figure may stand in the next one",
    `     Medicine             M    A    N\f
     Tab. Glycomet 500    1    00\f
     Tab. Telma 40        1    0    0`,
    ["Glycomet 500: undefined (Tab. Glycomet 500 1 00)", "Telma 40: Morning"],
  ],
  [
    "amounts that stand apart below one time of day: each has its own, or nobody knows",
    `     Medicine              Morning      Noon     Night    Days
     Tab. Glycomet 500     1   1/2      1                 30
     Tab. Wysolone 10      2   1                          5
     Tab. Telma 40         1            0        0        30`,
    [
      "Glycomet 500: Morning, afternoon, evening (1 morning, ½ noon, 1 night)",
      "Wysolone 10: undefined (Tab. Wysolone 10 2 1 5)",
      "Telma 40: Morning",
    ],
  ],
  [
    "which eye a drop is for: 'OD' is the right one there",
    `     Drops         Eye    How often         Days
     Vigamox       OD     3 times a day     7
     Pred Forte    Left   Twice a day       7`,
    [
      "Vigamox: Morning, afternoon, evening (Vigamox OD 3 times a day 7 (right eye))",
      "Pred Forte: Morning, night (Pred Forte Left Twice a day 7)",
    ],
  ],
  [
    "when to take it, or to leave it away, beside its times or below them",
    `     Medicine              M    A    N    Remarks
     Tab. Glimestar 1      1    0    0    If sugar is above 250\f
     Tab. Lasix 40 OD
     Skip if BP is low
     Syp. Calpol 5 ml SOS, 6 hourly`,
    [
      "Glimestar 1: undefined (Tab. Glimestar 1 1 0 0 If sugar is above 250)",
      "Lasix 40: Morning (Tab. Lasix 40 OD; Skip if BP is low)",
      "Calpol: Only when needed (Syp. Calpol 5 ml SOS, 6 hourly)",
    ],
  ],
  [
    "a condition with the unit of what is measured, and when a dose can be repeated",
    `     Medicine         Dose     When
     Glimestar 1      1 tab    Only if sugar > 250 mg/dl
     Amlong 5         1 tab    Only if BP > 160/100 mmHg\f
     2. Syp. Crocin DS 4 ml SOS
     Repeat after 6 hours if needed
     3. Tab. Dytor 10 OD
     Take only when legs are swollen
     4. Emeset drops 1 ml if vomiting`,
    [
      "Glimestar 1: Only when needed (Glimestar 1 1 tab Only if sugar > 250 mg/dl)",
      "Amlong 5: Only when needed (Amlong 5 1 tab Only if BP > 160/100 mmHg)",
      "Crocin DS: Only when needed (Syp. Crocin DS 4 ml SOS; Repeat after 6 hours if needed)",
      "Dytor 10: Only when needed (Tab. Dytor 10 OD; Take only when legs are swollen)",
      "Emeset: Only when needed (Emeset drops 1 ml if vomiting)",
    ],
  ],
  [
    "the left and the right eye, above their drops and as columns",
    `Rx
     RIGHT EYE
     Vigamox 1 drop BD
     LEFT EYE
     Refresh tears 1 drop QID
     Tab. Diamox 250 BD
     Drops          Right eye        Left eye
     Pred Forte     4 times a day    Twice a day
     Lumigan        At night         -`,
    [
      "Vigamox: Morning, night (Vigamox 1 drop BD ; RIGHT EYE)",
      "Refresh tears: 4 times a day (Refresh tears 1 drop QID ; LEFT EYE)",
      "Diamox 250: Morning, night",
      "Pred Forte: undefined (Pred Forte ; Right eye: 4 times a day, Left eye: Twice a day)",
      "Lumigan: Night (Lumigan ; Right eye: At night)",
    ],
  ],
  [
    "the eye in a sentence above its drops, which go no further than them",
    `Rx
     Drops for LEFT EYE only
     1. Vigamox eye drops 1 drop QID
     2. Tab. Diamox 250 BD`,
    ["Vigamox: 4 times a day (1 drop, Left eye)", "Diamox 250: Morning, night"],
  ],
  [
    "what is in it below a name, wider than the column of names",
    `     No     Medicine Name         Dosage                  Duration
     1)     SYP. ZYXOCOF LS       10 ml - 10 ml - 10 ml   5 Days
            Ambroxol 30mg + Levosalbutamol 1mg + Guaifenesin 50mg
     2)     CAP. ZYXORAB D        1 Morning               10 Days
            Rabeprazole 20mg + Domperidone 30mg   (Before Food)`,
    [
      "Zyxocof LS: Morning, afternoon, evening (10 in the morning, 10 at noon, 10 at night, Ambroxol 30mg + Levosalbutamol 1mg + Guaifenesin 50mg)",
      "Zyxorab D: Morning (Before food, Rabeprazole 20mg + Domperidone 30mg)",
    ],
  ],
  [
    "how many tablets, and what changes the dose later or now and then",
    `     Medicine         Strength     Tablets     Times
     Metformin        500 mg       2           Morning, night\f
     Tab. Wysolone 40 mg once a day
     Reduce by 10 mg every week
     Foracort 200 2 puffs morning, 2 puffs night, 1 extra if breathless`,
    [
      "Metformin: Morning, night (2 Tab each time)",
      "Wysolone: undefined (Tab. Wysolone 40 mg once a day; Reduce by 10 mg every week)",
      "Foracort 200: Morning, night (Foracort 200 2 puffs morning, 2 puffs night, 1 extra if breathless)",
    ],
  ],
  [
    "what each is for, before its name",
    `Rx
     Sugar tablet (Glycomet 500) - 1 after breakfast, 1 after dinner
     Blood thinner (Ecosprin 75) - after lunch`,
    ["Glycomet 500: Morning, night (After breakfast, After dinner)", "Ecosprin 75: Afternoon (After lunch)"],
  ],
  [
    "a condition that wraps in its cell, and a medicine that begins later",
    `     Medicine        Dose         When                  Days     Notes
     Dolo 650        1 tablet     If fever, every 6     3
                                  hours, at most 4
     Ecosprin 75     1 tablet     After lunch           30       Restart 3 days after surgery`,
    [
      "Dolo 650: Only when needed (Dolo 650 1 tablet If fever, every 6 hours, at most 4 3)",
      "Ecosprin 75: undefined (Ecosprin 75 1 tablet After lunch 30 Restart 3 days after surgery)",
    ],
  ],
  [
    "a sign to come back for, below a medicine of every day",
    "Rx\nTab. Pan 40 OD\nInj. Clexane 40 mg SC OD x 5 days\nIf breathless or swelling of legs",
    ["Pan 40: Morning", "Clexane: Morning"],
  ],
  [
    "what its letters stand for, below the last row",
    `     Medicine              M    A    N
     Tab. Telma 40         1    0    0
     Tab. Atorva 10        0    0    1
     M = morning, A = afternoon, N = night`,
    ["Telma 40: Morning", "Atorva 10: Night"],
  ],
  [
    "zeros for none, and a cell that was lost",
    `     Medicine              Morning   Noon   Night\f
     Tab. Glycomet 500     1         0\f
     Tab. Telma 40         1         0      0`,
    ["Glycomet 500: undefined (Tab. Glycomet 500 1 0)", "Telma 40: Morning"],
  ],
  [
    "a photo on which a figure can be lost",
    `${PHOTO}${MISSED}City Clinic
     Medicine              Morning   Noon   Night\f
     Tab. Glycomet 500     1\f
     Tab. Dolo 650         1         1      1\f
     Tab. Combiflam                  SOS`,
    [
      "Glycomet 500: undefined (Tab. Glycomet 500 1)",
      "Dolo 650: Morning, afternoon, evening",
      "Combiflam: Only when needed",
    ],
  ],
  [
    "how to take each below it, and no heading behind what was found",
    `Dr. Asha Rao
     O/E: BP 132/84, chest clear
     Tab. Ciplar 40
     1-0-1 for 30 days
     Tab. Topamac 25
     1 tablet at night`,
    ["Ciplar 40: Morning, night", "Topamac 25: Night"],
  ],
  [
    "a photo with something dark below its table",
    `${PHOTO}City Clinic
     Insulin       Breakfast   Lunch     Dinner    Bedtime\f
     Humalog       6 units     4 units   6 units\f
     Lantus                                        14 units\f
     Dr. Rita Sen${MISSED}\f`,
    [
      "Humalog: Morning, afternoon, evening (6 units at breakfast, 4 units at lunch, 6 units at dinner)",
      "Lantus: Night (14 units night)",
    ],
  ],
  [
    "a photo with a blank in what is told how often",
    `${PHOTO}City Clinic
     DRUG                 EYE   FREQUENCY        DURATION
     VIGAMOX DROPS        RE    4 TIME S A DAY   1 WEEK
     REFRESH TEARS        BE    TWICE A DAY      1 MONTH`,
    [
      "Vigamox: 4 times a day (VIGAMOX DROPS RE 4 TIMES A DAY 1 WEEK (right eye))",
      "Refresh Tears: Morning, night (REFRESH TEARS BE TWICE A DAY 1 MONTH (both eyes))",
    ],
  ],
  [
    "times that stand between the two lines of a name",
    `     Medicine              Morning   Noon   Night
     Tab. Telma 40         1         0      0
     Tab. Glycomet
                           1         0      1
     500`,
    ["Telma 40: Morning", "Glycomet 500: Morning, night"],
  ],
  [
    "a photo on which the head of a column was not read",
    `${PHOTO}City Clinic
     Medicine              Morning   Noon   …      …
     Tab. Glycomet 500     1         0      1      30 days
     Tab. Telma 40         1         0      0      30 days`,
    [
      "Glycomet 500: undefined (Tab. Glycomet 500 1 0 1 30 days)",
      "Telma 40: undefined (Tab. Telma 40 1 0 0 30 days)",
    ],
  ],
  [
    "a photo with something dark in one row, and without the faint dashes of another",
    `${PHOTO}City Clinic
     Medicine              Morning   Noon   Night\f
     Tab. Glycomet 500     1${MISSED}\f
     Tab. Telma 40         1         -      -\f
     Tab. Amlong 5                          1\f
     Dr. Rita Sen\f`,
    ["Glycomet 500: undefined (Tab. Glycomet 500 1)", "Telma 40: Morning", "Amlong 5: Night"],
  ],
  [
    "a family's own list",
    `     When he wakes up: Eltroxin 75, one tablet
     With breakfast: Telma-H one, Glycomet 500 one
     With dinner: Glycomet 500 one
     Only when his knee hurts: Dolo 650`,
    [
      "Eltroxin 75: Morning",
      "Telma-H: Morning (With breakfast)",
      "Glycomet 500: Morning, night (With breakfast, With dinner)",
      "Dolo 650: Only when needed (Only when his knee hurts: Dolo 650)",
    ],
  ],
  [
    "clock times before what is taken then",
    "8 am: Glycomet GP 2, Telma 40\n1 pm: Shelcal 500\n10 pm: Glycomet GP 2, Clonotril 0.25 (half)",
    [
      "Glycomet GP 2: Morning, night",
      "Telma 40: Morning",
      "Shelcal 500: Afternoon",
      "Clonotril 0.25: Night (½ tab)",
    ],
  ],
  [
    "what is in it below a name, with a time of its own",
    `1. Metolar XR 50 1-0-0
     Metoprolol 50 mg after breakfast
     2. Nikoran 5 1-0-1`,
    ["Metolar XR 50: Morning (After breakfast)", "Nikoran 5: Morning, night"],
  ],
  [
    'what a clinic writes below "Treatment given"',
    "City Emergency Care, treatment at all hours\nTreatment given\nTab. Zerodol P BD x 3 days\nTab. Pan 40 OD x 3 days",
    ["Zerodol P: Morning, night", "Pan 40: Morning"],
  ],
  [
    "a table of what was given here above the one for home",
    `Given here today
     Time       Drug                  Dose
     10:00      Inj. Iron sucrose     200 mg
     For home
     Drug               Dose      When
     Tab. Livogen       1 tab     After lunch`,
    ["Livogen: Afternoon (After lunch)"],
  ],
  [
    "advice below that names them again, and what to do against low sugar",
    `1. Tab. Azithromycin 500 mg 1-0-0 x 3 days
     Take Azithromycin 500 after food
     2. Tab. Pantoprazole 40 mg 1-0-0 x 5 days
     LOW SUGAR: take 3 spoons of sugar at once`,
    ["Azithromycin: Morning (After food)", "Pantoprazole: Morning"],
  ],
  [
    "what was given in the emergency room at clock times",
    `Medicines given in emergency room
     Time      Medicine               Dose      Route
     10:15     Inj. Pantoprazole      40 mg     IV
     11:00     Tab. Paracetamol       650 mg    Oral
     Medicines for home
     1. Tab. Pan 40 - 1-0-0 x 5 days`,
    ["Pan 40: Morning"],
  ],
  [
    "the dates of a course in lines of their own",
    `Tab. Omnacortil - once daily in the morning
     From 10/01/2027    4 tablets
     From 15/01/2027    2 tablets
     Tab. Pan 40 1-0-0`,
    [
      "Omnacortil: undefined (Tab. Omnacortil - once daily in the morning; From 10/01/2027 4 tablets; From 15/01/2027 2 tablets)",
      "Pan 40: Morning",
    ],
  ],
  [
    "insulin before meals that head its columns",
    `     Insulin      Breakfast    Lunch      Dinner     Instructions
     Novorapid    8 units      10 units   8 units    Just before food`,
    [
      "Novorapid: Morning, afternoon, evening (8 units at breakfast, 10 units at lunch, 8 units at dinner, Before food)",
    ],
  ],
  [
    "times of day below a head of their own, between the others",
    `                         Dosage
            Medicine                                 Days     Remarks
                               Mor     Aft    Nig
     TELMA-AM 40/5             1       -      -      30       After food
     GALVUS MET 50/500         1       -      1      30       After food`,
    ["Telma-AM 40/5: Morning (After food)", "Galvus MET 50/500: Morning, night (After food)"],
  ],
  [
    "a column of medicines for each meal",
    `     Breakfast          Lunch             Dinner            Bedtime
     Telma 40           Ecosprin 75       Glycomet 500      Atorva 10
     Glycomet 500       Shelcal 500                         Urimax 0.4`,
    [
      "Telma 40: Morning",
      "Glycomet 500: Morning, night",
      "Ecosprin 75: Afternoon",
      "Shelcal 500: Afternoon",
      "Atorva 10: Night",
      "Urimax 0.4: Night",
    ],
  ],
  [
    "a column for each day of the week",
    `Lupus Clinic
     Medicine       Mon   Tue   Wed   Thu   Fri   Sat   Sun
     HCQS 300       1     1     1     1     1     1     1
     Folitrax 15                                        1`,
    [
      "Hcqs 300: undefined (HCQS 300 ; Mon: 1, Tue: 1, Wed: 1, Thu: 1, Fri: 1, Sat: 1, Sun: 1)",
      "Folitrax 15: Once a week (Folitrax 15 ; Sun: 1)",
    ],
  ],
  [
    "two medicines beside one time, the second by its generic name",
    `     Time                         Medicine
     9:00 am (after breakfast)    Telma 40 - 1 tablet\f
     9:00 pm (after dinner)       Atorva 10 - 1 tablet
                                  Pregabalin 75 - 1 capsule`,
    [
      "Telma 40: Morning (After breakfast)",
      "Atorva 10: Night (After dinner)",
      "Pregabalin 75: Night (After dinner)",
    ],
  ],
  [
    "columns without a head",
    `     Drug              Morning   Noon   Night
     Tab. Dytor 20     1         0      0       30    Empty stomach\f
     Tab. Ramcor 2.5   0         0      1       30    After food`,
    ["Dytor 20: Morning (On an empty stomach)", "Ramcor 2.5: Night (After food)"],
  ],
  [
    "what stands beside the dose and changes nothing",
    `     Drug                Dose     Status   Since       Remarks
     Tab. Telma 40       1-0-0    New      March 2021  hold if BP below 100\f
     Tab. Glycomet 500   1-0-1    Changed  2019        was 0-0-1 at night\f
     Tab. Lasix 40       1-0-0    New      2026        then alternate days`,
    [
      "Telma 40: Morning (Tab. Telma 40 1-0-0 New March 2021 hold if BP below 100)",
      "Glycomet 500: Morning, night (Tab. Glycomet 500 1-0-1 Changed 2019 was 0-0-1 at night)",
      "Lasix 40: undefined (Tab. Lasix 40 1-0-0 New 2026 then alternate days)",
    ],
  ],
  [
    "a heading within a table, and what was given above it",
    `     DISCHARGE SUMMARY
     Treatment given
     Drug             Dose      Freq
     Inj. Emeset      4 mg      TDS
     Treatment advised on discharge
     Drug             Dose      Freq    Days
     Tab. Pan         40 mg     OD      5`,
    ["Pan: Morning"],
  ],
  [
    "Hindi heads, numbered rows and what is in each medicine",
    `     Rx   दवा                       सुबह   रा त   दि न\f
     1    Livogen Z                 1             30
          Iron, folic acid, zinc\f
     2    Tab. Telma 40                    1      30`,
    ["Livogen Z: Morning", "Telma 40: Night"],
  ],
  [
    "half a tablet that the camera misread",
    `     Medicine              Morning   Night\f
     Tab. Clonotril 0.5    Ye        1\f
     Tab. Telma 40         1`,
    ["Clonotril 0.5: undefined (Tab. Clonotril 0.5 Ye 1)", "Telma 40: Morning"],
  ],
  [
    "lists above and below the one for home",
    `DISCHARGE SUMMARY
     3. PAST ILLNESS : T2DM on Tab. Amaryl 2 mg OD
     5. TREATMENT : Inj. Clexane 40 mg OD, Tab. Azee 500 OD
     PRE-OP ORDERS : Tab. Alprax 0.25 HS
     7. DISCHARGE TREATMENT : Tab. Eliquis 2.5 mg BD
     Tab. Galvus Met 50/500 BD
     8. ANTICOAGULATION CHART
     Tab. Warf 5 mg OD`,
    ["Eliquis: Morning, night", "Galvus Met 50/500: Morning, night"],
  ],
  [
    "a form of which no row has a gap, and what replaced another medicine",
    `     DISCHARGE SUMMARY
     Surgery     Left URSL
     Given       Inj. Magnex 1.5 g BD
     Take        Cap. Urimax 0.4 mg at night
                 Ecosprin 75 OD -> replaced by Clopitab 75 OD
                 Pan 40 OD -> stop`,
    ["Urimax: Night", "Clopitab 75: Morning"],
  ],
  [
    "a table whose head says that it is for home, below days that head none",
    `     SHORT STAY SUMMARY
     Admitted   12-07-2026       Discharged   14-07-2026
     A known case of epilepsy on Tab. Valparin 300 mg BD. Tab. Valparin was discontinued.
     Medicines after discharge     Morning    Night
     Tab. Levipil 500              1          1
     Tab. Frisium 5                0          1`,
    ["Levipil 500: Morning, night", "Frisium 5: Night"],
  ],
  [
    "the only list of a summary, which does not say for where",
    "DISCHARGE SUMMARY\nAdmitted: 28/12/2026   Discharged: 30/12/2026\nMedicines\nTab. Telma 40   1-0-0",
    ["Telma 40: Morning"],
  ],
  [
    "how a baby does, above what it takes",
    `NEWBORN DISCHARGE SUMMARY
     Condition now: gains 20 g a day
     To take home: Vitamin D3 drops 1 ml once daily`,
    ["Vitamin D3: Morning (1 ml)"],
  ],
  [
    "what a hospital gave, beside what is for home",
    `     DISCHARGE SUMMARY
     Treatment in hospital       Medicines for home
     Inj. Meropenem 1 g TDS      Tab. Pan 40 OD
     Tab. Tramadol 50 mg BD      Tab. Shelcal 500 HS`,
    ["Pan 40: Morning", "Shelcal 500: Night"],
  ],
  [
    "a form with what is for home beside its name, and what was taken before",
    `     DISCHARGE SUMMARY
     Past history     HTN on Tab. Atenolol 50 mg OD\f
     Discharge        1. Tab. Ecosprin 75 mg 0-1-0
     medication       2. Tab. Atorva 40 mg 0-0-1\f
     Follow up        After 7 days`,
    ["Ecosprin: Afternoon", "Atorva: Night"],
  ],
  [
    "a table of the hospital and of home",
    `     DISCHARGE SUMMARY
     Medicine                In hospital    At home\f
     Inj. Mannitol 100 ml    TDS            -\f
     Tab. Atorva 40 mg       HS             HS`,
    ["Atorva: Night"],
  ],
  [
    "a table with a 'no' for what is not taken at home",
    `     DISCHARGE CARD
     Drug                 Ward     Home\f
     Inj. Piptaz 4.5 g    TDS      no
     Tab. Azithral 500    OD       OD x 3 days
     Tab. Wysolone 20     BD       no`,
    ["Azithral 500: Morning"],
  ],
  [
    "what was given, told in sentences and in a short line before the list for home",
    `     DISCHARGE SUMMARY
     Date of discharge: 27/12/2026
     Summary of stay
     He was given Tab. Ultracet BD.
     Inj. Pantop 40 mg OD
     Ward: Ciplox 500 BD, Emeset 4 mg TDS
     Home: Enterogermina BD x 5 days, Pan 40 OD`,
    ["Enterogermina: Morning, night", "Pan 40: Morning"],
  ],
  [
    "times before the medicines, several of them in one row",
    `     When                       What\f
     Morning, empty stomach     Thyronorm 50 mcg - 1 tablet\f
     Morning, after breakfast   Amlong 5 - 1 tablet
                                Ecosprin 75 - 1 tablet\f
     Night                      Atorva 10, Pregalin 75`,
    [
      "Thyronorm: Morning (On an empty stomach)",
      "Amlong 5: Morning (After breakfast)",
      "Ecosprin 75: Morning (After breakfast)",
      "Atorva 10: Night",
      "Pregalin 75: Night",
    ],
  ],
  [
    "a name above a small table of its own",
    `     Metolar XR 50
       Morning   Afternoon   Night
       1         0           0
     Nicip Plus
       Morning   Afternoon   Night
       1         0           1`,
    ["Metolar XR 50: Morning", "Nicip Plus: Morning, night"],
  ],
  [
    "two boxes beside each other",
    `     MORNING            NIGHT
     Telma 40 - 1       Atorva 20 - 1
     Pan 40 - 1\f
     Next visit: 15 Jan 2027`,
    ["Telma 40: Morning", "Pan 40: Morning", "Atorva 20: Night"],
  ],
  [
    "how many to buy, and what is in it below its name",
    `     Rx
     1    MONTAIR LC TABLET    10    0 - 0 - 1    10 Days
          Montelukast 10 mg + Levocetirizine 5 mg
     2    DOLO 650 TABLET      15    1 - 1 - 1    5 Days`,
    ["Montair LC: Night (Montelukast 10 mg + Levocetirizine 5 mg)", "Dolo 650: Morning, afternoon, evening"],
  ],
  [
    "what is to be stopped, below its own heading",
    "CONTINUE\nConcor 5 - morning\nSTOP\nAmlong 5 - night\nNEW\nJardiance 10 - morning",
    ["Concor 5: Morning", "Jardiance 10: Morning"],
  ],
  [
    "what others often stop, below advice with a no",
    "Rx\nTab. Pan 40 OD\nTab. Alprax 0.25   SOS for cramps\nWalk daily\nNo heavy weights",
    ["Pan 40: Morning", "Alprax 0.25: Only when needed (Tab. Alprax 0.25 SOS for cramps)"],
  ],
  [
    "a bottle of less than 100 ml",
    "Rx\nSYP. ALEX (60 ml)   10 ml Morning, 10 ml Night",
    ["Alex: Morning, night (10 ml Morning, 10 ml Night)"],
  ],
  [
    "insulin in a table of meals",
    `Name              Before breakfast     Before lunch     Before dinner
Inj. ACTRAPID     18 units             -                12 units`,
    ["Actrapid: Morning, night (18 units before breakfast, 12 units before dinner)"],
  ],
  [
    "what is taken now, in a letter that asks for nothing else",
    "Dear Dr. Rao,\nthank you for seeing Mrs. Lata Pawar.\nHer present medicines are Tab. Telma 40 once daily and Tab. Pan 40 at night.",
    ["Telma 40: Morning", "Pan 40: Night"],
  ],
  [
    "what stands below a line that stops one medicine",
    "Rx\nSTOP: Tab. Amlong 5 mg\nTab. Telma 40 mg   1 - 0 - 0   30 days\nTab. Ecosprin 75 mg   0 - 1 - 0",
    ["Telma: Morning", "Ecosprin: Afternoon"],
  ],
  [
    "what was given in a hospital and what is for home, both in sentences",
    `     DISCHARGE SUMMARY
     She was treated with Inj. Mannitol 100 ml thrice a day and Tab. Nimodip 60 mg BD.
     At home she should take Tab. Levipil 500 mg twice a day.
     She should not take Ecosprin.`,
    ["Levipil: Morning, night"],
  ],
  [
    "the days of a stay beside what is for home",
    `     DISCHARGE CARD
     Medicine            8/12     9/12     Home\f
     Inj. Tramazac 50    BD       TDS      -
     Tab. Zerodol SP     -        BD       BD x 5 days`,
    ["Zerodol SP: Morning, night"],
  ],
  [
    "labels beside their values",
    `     Levoflox 500 mg
     Dose            1 tablet
     Frequency       Once a day
     When            After lunch
     Duration        5 days`,
    ["Levoflox: Afternoon (After lunch)"],
  ],
  [
    "another dose in each phase",
    "Rx\nWeeks 1 to 2\nRablet 20 one tablet BD\nTab. Pan 40 OD\nFrom week 3\nRablet 20 one tablet OD",
    [
      "Rablet 20: undefined (Weeks 1 to 2: Rablet 20 one tablet BD; From week 3: Rablet 20 one tablet OD)",
      "Pan 40: undefined (Weeks 1 to 2: Tab. Pan 40 OD)",
    ],
  ],
  [
    "'Rx' above what the ward gives",
    "DISCHARGE CARD\nRx: IV fluids, Inj. Monocef 1 g BD, Neb Duolin QID\nAdvice: Tab Cefixime 200 BD, Tab Montair LC HS",
    ["Cefixime 200: Morning, night", "Montair LC: Night"],
  ],
  [
    "a smaller dose in the next sentence, and a line that breaks within one",
    "Rx\nTab. Medrol 8 mg 2 tablets daily for 3 days. Then 1 tablet daily for 3 days.\nTab. Azee 500 OD for 5\ndays",
    [
      "Medrol: Morning (Tab. Medrol 8 mg 2 tablets daily for 3 days; Then 1 tablet daily for 3 days.)",
      "Azee 500: Morning",
    ],
  ],
  [
    "names that begin close to the numbers of their rows, far from their own head",
    `     #                      Medicine                          Dosage                 Timing\f
     1   Amlokind AT                                         1-0-0           After breakfast
         Amlodipine 5 mg + Atenolol 50 mg\f
     2   Rantac 150                                          1-0-1           Before food\f`,
    [
      "Amlokind: Morning (After breakfast, Amlodipine 5 mg + Atenolol 50 mg)",
      "Rantac 150: Morning, night (Before food)",
    ],
  ],
  [
    "cells of two lines below heads",
    `     Medicine         Dose     Frequency             Night    Duration\f
     Tab. Pantocid    40       Once daily before              14 days
                      mg       breakfast\f
     Inj. Lantus                                     12       continue
                                                     units\f`,
    ["Pantocid: Morning (Before breakfast)", "Lantus: Night (12 units night)"],
  ],
  [
    "cells of two lines without heads",
    `Rx\f
     1.   Tab. Wysolone     1 OD x 5 days, then 10 mg OD x 5
          20 mg             days, then
                            stop\f
     2.   Tab. Shelcal      0-0-1\f`,
    [
      "Wysolone: Morning (Tab. Wysolone 20 mg 1 OD x 5 days, then 10 mg OD x 5 days, then stop)",
      "Shelcal: Night",
    ],
  ],
  [
    "small print below a dose",
    `     Medicine Name       Dosage                Duration
     1)   TAB. TELMA 40       1 Morning, 1 Night    30 Days
                              (Before Food)         (Tot:60 Tab)`,
    ["Telma 40: Morning, night (Before food)"],
  ],
  [
    "a printed list with boxes",
    `     Tick    Medicine             Dose     Days
     [✓]     Tab. Dolo 650        1-0-1    3
     [ ]     Tab. Cetirizine 10   0-0-1    5`,
    ["Dolo 650: Morning, night"],
  ],
  [
    "a column for yes and one for no",
    `     Medicine              Yes     No
     Tab. Dolo 650 TDS     ✓
     Tab. Azee 500 OD              ✓`,
    ["Dolo 650: Morning, afternoon, evening"],
  ],
  [
    "times at which a nurse gave something",
    `     Medicine          Dose       Time         Sign
     Tab. Ecosprin     325 mg     10:00 AM     KM`,
    ["Ecosprin: undefined (Tab. Ecosprin 325 mg 10:00 AM KM)"],
  ],
  [
    "ticks beside boxes that are only drawn",
    "Rx\n✓   Tab. Dolo 650 1-0-1\n    Tab. Azee 500 1-0-0",
    ["Dolo 650: Morning, night", "Azee 500: undefined (Tab. Azee 500 1-0-0)"],
  ],
  [
    "a photo of boxes",
    `${PHOTO}Rx\n…   Tab. Dolo 650 1-0-1\n0   Tab. Azee 500 1-0-0`,
    ["Dolo 650: undefined (Tab. Dolo 650 1-0-1 …)", "Azee 500: undefined (Tab. Azee 500 1-0-0)"],
  ],
  [
    "what was given on the spot",
    `Rx
     Inj. Dynapar 75 mg IM stat
     Infusions today: Inj. Emeset 4 mg, Inj. Monocef 1 g
     Tab. Sorbitrate 5 mg given at 14:10
     Tab. Ecosprin 325 mg 11:20 AM
     Tab. Pan 40 OD`,
    ["Ecosprin: undefined (Tab. Ecosprin 325 mg 11:20 AM)", "Pan 40: Morning"],
  ],
  [
    "an insulin by the sugar that is measured, and a spoonful",
    "Rx\nInj. Actrapid before each meal\nSugar 150-200: 4 units\nSugar 201-250: 6 units\nSyp. Crocin 1 spoon BD",
    [
      "Actrapid: undefined (Inj. Actrapid before each meal; Sugar 150-200: 4 units; Sugar 201-250: 6 units)",
      "Crocin: Morning, night (1 spoon)",
    ],
  ],
  [
    "a last day below each medicine, and a doctor's name",
    "Rx\nTab. Dolo 650\nMorning, noon, night\nLast day: Friday 8 January\nTab. Pan 40\nMorning\nDr. Nair 2 OD",
    [
      "Dolo 650: Morning, afternoon, evening (Tab. Dolo 650; Morning, noon, night; Last day: Friday 8 January)",
      "Pan 40: Morning",
    ],
  ],
  [
    "the old dose beside the new one",
    `     Medicine       Old dose     New dose
     Telma          40 mg OD     80 mg OD
     Glycomet 500   1-0-1        Same`,
    ["Telma: Morning", "Glycomet 500: Morning, night"],
  ],
  [
    "brackets behind a name",
    "Rx\nTab. Telma 40 (dose increased) 1-0-0",
    ["Telma 40: Morning (Tab. Telma 40 (dose increased) 1-0-0)"],
  ],
  [
    "rows of several lines, told apart by their numbers",
    `     No   Medicine            How to take
     1    Tab. Telma 40       Morning
                              with water
          Telmisartan         30 days
     2    Zyxocef DT          Morning
                              and night
          for the chest       5 days`,
    ["Telma 40: Morning (With water)", "Zyxocef DT: Morning, night"],
  ],
  [
    "'Frequency', 'Duration' and 'Route' below each name",
    "Rx\nAugmentin 625\nFrequency: BD / Duration: 5 D / Route: oral\nPan 40\nFrequency: OD / Duration: 5 D / Route: oral",
    ["Augmentin 625: Morning, night", "Pan 40: Morning"],
  ],
  [
    "'Times a day', and a length below 'Until'",
    `     Medicine            Times a day        Until
     Tab. Dolo 650       2 (after food)     5 days
     Tab. Montair 10     1 at night         1 month`,
    ["Dolo 650: Morning, night (After food)", "Montair 10: Night"],
  ],
  [
    "medicines below the times when they are taken, and none at noon",
    `     Morning          Afternoon     Night
     Glycomet 500                   Glycomet 500
     Telma 40                       Atorva 10`,
    ["Glycomet 500: Morning, night", "Telma 40: Morning", "Atorva 10: Night"],
  ],
  [
    "a tick below a head that nobody knows, beside times of day",
    `     Medicine         Xyzq   Lunch   Dinner
     Glycomet 850     ✓              ✓`,
    ["Glycomet 850: undefined (Glycomet 850 ✓ ✓)"],
  ],
  [
    "what it is for, below 'When'",
    `     Name              When          How to take
     Rosuvas 10        Bedtime       With water
     Sorbitrate 5      Chest pain    Below the tongue`,
    [
      "Rosuvas 10: Night (With water)",
      "Sorbitrate 5: Only when needed (Sorbitrate 5 Chest pain Below the tongue)",
    ],
  ],
  [
    "how often below 'Every', and fever below 'For'",
    `     Syrup         Strength        Give     Every       For
     Augmentin     228 mg/5 ml     4 ml     12 hours    5 days
     Calpol        250 mg/5 ml     5 ml     6 hours     fever only`,
    [
      "Augmentin: Morning, night (4 ml, 228 mg/5 ml)",
      "Calpol: Only when needed (Calpol 250 mg/5 ml 5 ml 6 hours fever only)",
    ],
  ],
  [
    "heads in Hindi of which not all are known: no time of one is that of all",
    `     दवाई का नाम      खाली पेट     नाश्ते के बाद     रात के खाने के बाद
     Tab. Thyronorm 50      1`,
    ["Thyronorm 50: undefined (Tab. Thyronorm 50 1)"],
  ],
  [
    "crosses where something is taken",
    `     Medicine        8 AM   8 PM
     Tab. Telma 40   X
     Tab. Atorva 20         X`,
    ["Telma 40: Morning", "Atorva 20: Evening"],
  ],
  [
    "headings without a colon",
    "Rx\nTelma 40 every morning\nIF NEEDED\nDolo 650\nOnce a week\nVitamin D3 60,000 IU",
    [
      "Telma 40: Morning",
      "Dolo 650: Only when needed",
      "Vitamin D3: Once a week (Vitamin D3 60,000 IU ; Once a week)",
    ],
  ],
  [
    "names in Hindi, which nobody takes for more about the medicine above",
    "Rx\nTab. Pan 40 OD\nटैब. पैरासिटामोल 500 - एक गोली सुबह, एक गोली रात, खाना खाने के बाद\nसिरप एस्कोरिल 5 ml दिन में तीन बार",
    [
      "Pan 40: Morning",
      "पैरासिटामोल 500: Morning, night (After food)",
      // Within it stand the letters of a word that counts alone.
      "एस्कोरिल: Morning, afternoon, evening",
    ],
  ],
  [
    "letters that the paper explains below them",
    `Rx              Code            To continue
     Telma 40        1 M pc          same
     Ecosprin 75     1 L pc          lifelong
     Metolar 25      1 M, 1 R        same
     M = morning   L = lunch   R = રાત   pc = after food`,
    [
      "Telma 40: Morning (After food)",
      "Ecosprin 75: Afternoon (Ecosprin 75 1 at lunch after food lifelong)",
      "Metolar 25: Morning, night",
    ],
  ],
  [
    "a heading between its numbers, and how they are sold",
    `Ser    Nomenclature          A/U     Dosage      Days      Qty
     1      TAB PAN 40            No      1 OD        30        30
     2      SYP ASCORIL           Bott    10 ML TDS   5         1
     Section II - Acute
     3      TAB ATORVA 10         No      1 HS        30        30`,
    ["PAN 40: Morning", "Ascoril: Morning, afternoon, evening", "Atorva 10: Night"],
  ],
  [
    "two lists beside each other, with cells of their own",
    `PUMPS                                       TABLETS
     Foracort 200:     2 puffs - 0 - 2 puffs     Montair FX:    0 - 0 - 1     15 days
     Levolin:          2 puffs if breathless     Telista 40:    1 - 0 - 0     continue`,
    [
      "Foracort 200: Morning, night (2 puffs in the morning, 2 puffs at night)",
      "Levolin: Only when needed (Levolin: 2 puffs if breathless)",
      "Montair FX: Night",
      "Telista 40: Morning",
    ],
  ],
  [
    "days of a cycle behind the times of the first, which head nothing",
    "Rx\nLetroz 2.5     0-0-1     day 3 to 7\nFolvite 5     1-0-0\nGlyciphage 500     1-0-1",
    [
      "Letroz 2.5: On some days of the month (Letroz 2.5 0-0-1 day 3 to 7)",
      "Folvite 5: Morning",
      "Glyciphage 500: Morning, night",
    ],
  ],
  [
    "the letters of another script, joined in one head",
    `Days      Medicine        கா - ம - இ      For
     10        Pan 40          1 - 0 - 0       stomach
     5         Dolo 650        1 - 0 - 1       pain
     கா காலை   ம மதியம்   இ இரவு`,
    ["Pan 40: Morning", "Dolo 650: Morning, night"],
  ],
  [
    "text in a box beside them, and warnings that go on below their signs",
    `| Complaints         | Clinical findings        |
     | Fever 3 days       | Throat red               |
     | Cough              | Chest clear              |
     Rx
     Tab. Pan 40   -----   once daily   -----   5 days
     Fever, mouth ulcers, yellow eyes:
     do not take the next tablet, call us.`,
    ["Pan 40: Morning"],
  ],
  [
    "codes of the items, and how many are handed out",
    `T0417   PANTOCID 40     1   0   0   1   10   20   AF
     T0102   FOLVITE 5       0   1   0   0   28   28   AF
     MN-morning   AN-noon   EN-evening   NT-night   AF-after food`,
    ["Pantocid 40: Morning, night (After food)", "Folvite 5: Afternoon (After food)"],
  ],
  [
    "times before the names, some close to them",
    `Time               What to take       How much
     8 am               Thyronorm 50       1 tablet
     After breakfast    Shelcal 500        1 tablet
     After lunch        Orofer XT          1 tablet
     After dinner       Shelcal 500        1 tablet
     Given today        Inj. Tetvac 0.5 ml`,
    [
      "Thyronorm 50: Morning",
      "Shelcal 500: Morning, night (After breakfast, After dinner)",
      "Orofer XT: Afternoon (After lunch)",
    ],
  ],
  [
    "two lines of heads in two languages",
    `ਦਵਾਈ / Medicine       ਦਿਨ      ਸਵੇਰੇ      ਦੁਪਹਿਰ    ਰਾਤ
                           Days     Morning   Noon     Night
     Pan 40                10       1         -        -`,
    ["Pan 40: Morning"],
  ],
  [
    "days as columns, and what is in each below its name",
    `Drop name           3 Jan - 9 Jan    10 Jan - 16 Jan    17 Jan onwards
     VIGAMOX             6 times          4 times            STOP
     (Moxifloxacin)      8,10,12,3,6,9    8,12,4,8`,
    [
      "Vigamox: undefined (VIGAMOX (Moxifloxacin) ; 3 Jan - 9 Jan: 6 times 8,10,12,3,6,9, 10 Jan - 16 Jan: 4 times 8,12,4,8, 17 Jan onwards: no more)",
    ],
  ],
  [
    "medicines as columns, and times as rows",
    `                  Telma 40     Glycomet 500
     Morning      1            1
     Night        -            1
     Food         Any time     After`,
    ["Telma 40: Morning", "Glycomet 500: Morning, night (After food)"],
  ],
  [
    "what is new and what is stopped, before each name",
    `DISCHARGE SUMMARY
     Status    Medicine              How to take
     SAME      Tab. Glycomet 500     twice daily after food
     STOP      Tab. Ecosprin 75
     NEW       Tab. Telma 80         once daily in the morning`,
    ["Glycomet 500: Morning, night (After food)", "Telma 80: Morning"],
  ],
  [
    "what is in a brand that nobody knows, and what was measured",
    `Rx
     Pulse 96, BP 84/50
     Zyxovit syrup
     Potassium citrate, magnesium citrate, vitamin B6
     10 ml 3 times a day
     Continue Zyxocept 5 mg at bedtime and Admenta 5 mg in the morning.
     2 caps Evion 400 after dinner`,
    [
      "Zyxovit: Morning, afternoon, evening",
      "Zyxocept: Night",
      "Admenta: Morning",
      "Evion 400: Night (2 caps, After dinner)",
    ],
  ],
  [
    "a dose below what is in an unknown brand, or below two medicines: never that of the last one",
    `Rx
     Zyxovit solution
     Potassium citrate, magnesium citrate
     10 ml twice a day
     Telma 40, Ecosprin 75
     once a day at night`,
    [
      "Zyxovit solution: Morning, night (10 ml)",
      "Telma 40: undefined (Telma 40, Ecosprin 75; once a day at night)",
      "Ecosprin 75: undefined (Telma 40, Ecosprin 75; once a day at night)",
    ],
  ],
  [
    "what is in unknown brands, below them and beside them",
    `     Medicine            Composition                  Dose
     Zyxocold            Paracetamol, Cetirizine      1-0-1
     Zyxomet             Metformin                    1-0-0\f
     Medicine            How often        Days
     Zyxocef             Twice a day      5
     Cefixime, Ofloxacin`,
    ["Zyxocold: Morning, night", "Zyxomet: Morning", "Zyxocef: Morning, night"],
  ],
  [
    "a day on which something begins, above it",
    "Rx\nTab. Pan 40 OD\nStart on 20 January:\nTab. Zifi 200 BD",
    ["Pan 40: Morning", "Zifi 200: undefined (Start on 20 January: Tab. Zifi 200 BD)"],
  ],
  [
    "advice between the medicines, and something to apply",
    "Rx\nTab. Azee 500 OD x 3 days\nDrink plenty of water\nCetaphil moisturiser twice a day\nWash your hands\nTab. Dolo 650 BD",
    ["Azee 500: Morning", "Cetaphil moisturiser: Morning, night", "Dolo 650: Morning, night"],
  ],
  [
    "no head, and a medicine's name within how to take another",
    `Rx
Tab. Folvite 5 mg     Morning           1 tablet          5 days
Tab. Telma 40 mg      Morning, Night    1 tablet each     after food, not with iron
Cap. Evion 400        Night             1 capsule         3 weeks`,
    [
      "Folvite: Morning",
      "Telma: Morning, night (Tab. Telma 40 mg Morning, Night 1 tablet each after food, not with iron)",
      "Evion 400: Night",
    ],
  ],
  [
    "heads that nobody can read",
    `Medicine              srene0    w$lwid    @ya      Qty
Tab. Telma 40         1         0         0        30
Tab. Glycomet 500     1         0         1        60`,
    [
      "Telma 40: Morning (Tab. Telma 40 1-0-0 30)",
      "Glycomet 500: Morning, night (Tab. Glycomet 500 1-0-1 60)",
    ],
  ],
  [
    "days without a year, with what begins later than the others",
    `Medicine              Dose       Frequency    From      To
Tab. Flagyl           400 mg     1-1-1        18/05     22/05
Tab. Telma            40 mg      1-0-0        23/05     01/06`,
    [
      "Flagyl: Morning, afternoon, evening (Tab. Flagyl 400 mg 1-1-1 18/05 22/05)",
      "Telma: Morning (Tab. Telma 40 mg 1-0-0 23/05 01/06)",
    ],
  ],
  [
    "what was taken until now, beside what is taken from today",
    `Treatment      Old                     From today
BP             Tab. Atenolol 50 OD     Tab. Nebicard 5 at 9 pm
Cholesterol    Tab. Atorva 10 HS       Tab. Rosuvas 10 at 9 pm`,
    ["Nebicard 5: Night", "Rosuvas 10: Night"],
  ],
  [
    "what each is for, above its dose",
    `Your medicines
- Telmisartan 40 mg for blood pressure
  1 in the morning
- Dapagliflozin 10 mg for diabetes and the kidneys
  1 at night`,
    ["Telmisartan: Morning", "Dapagliflozin: Night"],
  ],
  [
    "what replaces another, now or later, and the item below it",
    `Rx
Gliclazide 80 mg BD   -> change to Vildagliptin 50 mg OD
- replaced Ramipril by Vymada 50 mg twice daily; it must not be started until 36 hours after the last Ramipril,
- added Bisoprolol 5 mg once daily
Amlodipine 5 mg OD, if feet swell change to Cilnidipine 10 mg OD`,
    [
      "Vildagliptin: Morning",
      "Vymada: Morning, night (Vymada 50 mg twice daily; it must not be started until 36 hours after the last Ramipril,)",
      "Bisoprolol: Morning",
      "Amlodipine: undefined (Amlodipine 5 mg OD, if feet swell change to Cilnidipine 10 mg OD)",
      "Cilnidipine: undefined (Cilnidipine; Amlodipine 5 mg OD, if feet swell change to Cilnidipine 10 mg OD)",
    ],
  ],
  [
    "what each was changed to",
    `Current medicines                 Changed to
Telma 40 OD                       Telma H 1 tab morning
Clopitab A 75 OD                  same, after lunch`,
    ["Telma H: Morning", "Clopitab A 75: Afternoon (After lunch)"],
  ],
  [
    "a numbered part with a table, below what the hospital did",
    `Discharge card
Admitted 6 December, left 12 December
D) Treatment given in the ward
Ceftriaxone 1 g IV for 6 days
E) Medicines            how to take
Lasix 40                morning
Rifagut 550             morning and night`,
    ["Lasix 40: Morning", "Rifagut 550: Morning, night"],
  ],
  [
    "medicines below a table of what was found",
    `Area          Finding                     Action
Walking       Fell once in the bathroom   Grab rail
Sight         Clouded lens                Eye hospital
Problems: low sodium, prostate enlargement
MEDICINES, cleaned up
Amlong 2.5    keep      night
Clopilet 75   keep      after lunch`,
    ["Amlong 2.5: Night", "Clopilet 75: Afternoon (After lunch)"],
  ],
  [
    "what is to be begun, below a word of stopping that heads no list",
    `Treadmill test
Stopped for: chest heaviness with ST fall
Conclusion: positive
Begin Ecosprin 75, one daily after lunch`,
    ["Ecosprin 75: Afternoon (After lunch)"],
  ],
  [
    "what to take, on a dentist's bill",
    `Invoice 1190      05-01-27
Tooth      Done                     Charges
46         Root canal, 2nd sitting  2,500
           Paid by card             2,500
Please take
Novamox 500      every 8 hours      5 days`,
    ["Novamox 500: Morning, afternoon, evening"],
  ],
  [
    "what is kept at home for later",
    `Medicine            Morning   Noon   Night
Doxolin 400         -         -      1
RESCUE PACK - keep at home. Start if the sputum turns green. Then phone me
Omnacortil 40       1         -      -`,
    ["Doxolin 400: Night", "Omnacortil 40: undefined (RESCUE PACK - keep at home: Omnacortil 40 1 morning)"],
  ],
  [
    "what a condition heads",
    `Rx
Montair LC     1 at night
If no better in 2 days: Wysolone 30 mg in the morning x 5 days`,
    [
      "Montair LC: Night",
      "Wysolone: undefined (If no better in 2 days: Wysolone 30 mg in the morning x 5 days)",
    ],
  ],
  [
    "what stands below a heading of what is over",
    `Rx
DRUGS WITHDRAWN
T. Cilostazol 100   1-0-1
NOT TO BE TAKEN
Tab Restyl 0.25     0-0-1
TO BE TAKEN
Tab Aldactone 50    1-0-0`,
    ["Aldactone 50: Morning"],
  ],
  [
    "what is listed, and stopped further down",
    `Taking now:
Tab Zerodol-SP     1 BD after meal
Tab Pan 40         1 OD before breakfast
Advice
STOP Zerodol-SP.`,
    ["Zerodol-SP: undefined (After meal; STOP Zerodol-SP.)", "Pan 40: Morning (Before breakfast)"],
  ],
  [
    "a new strength of what is stopped",
    "Rx\nTab. Telma 80 OD\nCap. A to Z 0-1-0\nSTOP Telma 40",
    ["Telma 80: Morning", "A to Z: Afternoon"],
  ],
  [
    "an old prescription, or an old strength, beside the new one",
    "Old Rx: Tab. Glycomet 500 BD\nNew Rx: Tab. Jalra 50 BD\nTab. Telma 40 to Telma 80 OD",
    ["Jalra 50: Morning, night", "Telma 80: Morning"],
  ],
  ...[
    ["Stop", "", "✓"],
    ["Stopped on", "", "01/01/2027"],
    ["Continue", "Y", "N"],
    ["Status", "Active", "Inactive"],
  ].map(([head, kept, ended]): [string, string, string[]] => [
    `what has "${ended}" below "${head}"`,
    `Medicine     Dose     Frequency     ${head}\nTelma 40     1        OD            ${kept}\nAmlong 5     1        OD            ${ended}`,
    ["Telma 40: Morning (1 each)"],
  ]),
  [
    "what stands below a warning that stops nothing",
    "Do not change the medicines yourself\nTab. Telma 40 OD\nNever leave medicines in the sun\nTab. Pan 40 HS",
    ["Telma 40: Morning", "Pan 40: Night"],
  ],
  [
    "what stands below something that is not to be stopped",
    "Rx\nTab. Ecosprin 75 0-1-0\nNot to be stopped\nTab. Inderal 40 BD",
    ["Ecosprin 75: Afternoon", "Inderal 40: Morning, night"],
  ],
  [
    "what is changed over by dates, a column for each",
    `Rx
Dates                 VALPARIN              LEVERA
2 Jan to 15 Jan       500 mg  1 - 0 - 1     250 mg  1 - 0 - 1
16 Jan onwards        STOP                  500 mg  1 - 0 - 1
Tab Folvite 5 mg      1 - 0 - 0`,
    [
      "Valparin: undefined (VALPARIN: 2 Jan to 15 Jan 500 mg 1 - 0 - 1; 16 Jan onwards STOP)",
      "Levera: undefined (LEVERA: 2 Jan to 15 Jan 250 mg 1 - 0 - 1; 16 Jan onwards 500 mg 1 - 0 - 1)",
      "Folvite: Morning",
    ],
  ],
  [
    "drops below heads in two languages, with the steps of a course and a name that nobody knows",
    `Operation: RIGHT EYE cataract surgery with a lens on 02/01/2027, all well
જમણી આંખ (RIGHT EYE)
Drops             કેટલી વાર / times a day       ક્યાં સુધી / till
VIGAMOX           4                           12/01/2027
ZYXOPRED          6                           05/01/2027
                  4                           12/01/2027
                  2                           19/01/2027  પછી બંધ
TEARS NATURALE    3                           26/01/2027`,
    [
      "Vigamox: 4 times a day (VIGAMOX 4 12/01/2027 ; RIGHT EYE)",
      "Zyxopred: undefined (ZYXOPRED 6 05/01/2027; 4 12/01/2027; 2 19/01/2027 પછી બંધ ; RIGHT EYE)",
      "Tears Naturale: Morning, afternoon, evening (TEARS NATURALE 3 26/01/2027 ; RIGHT EYE)",
    ],
  ],
  [
    "one line that stops the second of three, and a remark about all insulins",
    `Rx
Inj. Mixtard 20 units morning, 14 units night
Pan 40 OD, Brufen stop, Telma 40 OD
Insulin 20 minutes before food`,
    [
      "Mixtard: Morning, night (20 units morning, 14 units night, Before food)",
      "Pan 40: Morning",
      "Telma 40: Morning",
    ],
  ],
  [
    "what is for an emergency alone, and what begins after a course",
    `Rx
In emergency: Tab. Sorbitrate 5 mg under the tongue
Tab. Atorva 40 HS
B. AFTER THAT, 15/01 to 11/02
Tab. Pan 40 OD
C. OTHER
Tab. Ecosprin 75 OD`,
    [
      "Sorbitrate: undefined (Tab. Sorbitrate 5 mg under the tongue ; in case of emergency)",
      "Atorva 40: Night",
      "Pan 40: undefined (B. AFTER THAT, 15/01 to 11/02: Tab. Pan 40 OD)",
      "Ecosprin 75: Morning",
    ],
  ],
  [
    "the steps of a course below its medicine, with the heads of their times",
    `Rx
                                     MORNING     NIGHT
Valparin Chrono
     500 mg   till 12 Jan            1           1
     300 mg   13 Jan to 26 Jan       0           1
     27 Jan                          STOP
Folvite 5                            1           0
2) Tab Zyxolone after breakfast
     Step 1    40 mg daily           2 weeks
     Step 2    20 mg alternate day   4 weeks
3) Tab Amlong 5                      0           1`,
    [
      "Valparin Chrono: undefined (Valparin Chrono; 500 mg till 12 Jan 1 morning 1 night; 300 mg 13 Jan to 26 Jan 0 morning 1 night; 27 Jan STOP)",
      "Folvite 5: Morning",
      "Zyxolone: undefined (Tab Zyxolone after breakfast; Step 1 40 mg daily 2 weeks; Step 2 20 mg alternate day 4 weeks)",
      "Amlong 5: Night",
    ],
  ],
  [
    "a numbered list of names that nobody knows, which is no course",
    `Rx
1) Zyxopodium 200     4 pills tonight only
2) Zyxomica 30        from day 3, 4 pills twice a day, 10 days
3) Zyxoberis 6x       4 pills 3 times a day`,
    [
      "Zyxopodium 200: undefined (Zyxopodium 200 4 pills tonight only)",
      "Zyxomica 30: undefined (Zyxomica 30 from day 3, 4 pills twice a day, 10 days)",
      "Zyxoberis 6x: Morning, afternoon, evening (4 pills)",
    ],
  ],
  [
    "columns so close that no cell stands below its head",
    `MEDICINE   8 AM   2 PM   8 PM
Methylprednisolone 16 mg tablet   ✓   -   -
Pantoprazole 40 mg   ✓   -   -
Calcium 500   -   ✓   -
Ondansetron 4   SOS   vomiting`,
    [
      "Methylprednisolone: Morning",
      "Pantoprazole: Morning",
      "Calcium 500: Afternoon",
      "Ondansetron 4: Only when needed (Ondansetron 4 SOS vomiting)",
    ],
  ],
  [
    "names that end in a number and reach below the first time of day",
    `Medicine            M   A   N   Days
Tab Amaryl M Forte 2   1   -   -   30
Tab Glycomet GP 1   1   0   1   30
Tab Glimisave M Forte 2   1   -   -`,
    [
      "Amaryl M Forte 2: Morning",
      "Glycomet GP 1: Morning, night",
      "Glimisave M Forte 2: undefined (Tab Glimisave M Forte 2 1 - -)",
    ],
  ],
  [
    "what is in a medicine below it, beside when it is taken",
    `1  INJ. TRESIBA       10 units       30 days
   Insulin degludec       Bedtime
2  TAB. PAN 40       1 - 0 - 0       5 days
   Pantoprazole 40 mg       Empty stomach`,
    ["Tresiba: Night (Insulin degludec)", "PAN 40: Morning (On an empty stomach)"],
  ],
  [
    "a dose for now and one from a day on",
    `Medicine               Now            From 10 Jan
Prednisolone 10 mg     2 tab OD       1 tab OD
Folic acid 5 mg        OD             OD`,
    [
      "Prednisolone: undefined (Prednisolone 10 mg ; Now: 2 tab OD, From 10 Jan: 1 tab OD)",
      "Folic acid: Morning",
    ],
  ],
  [
    "a list for home without heads, below what the ward gave",
    `TREATMENT GIVEN
SL   DRUG                    DOSE       ROUTE     FREQUENCY
1    INJ CIPLOX              200 MG     IV        BD
2    INJ METROGYL            500 MG     IV        TDS
ADVICE AT DISCHARGE
1    TAB CIPLOX 500          1 TAB      TWICE A DAY       5 DAYS
2    TAB METROGYL 400        1 TAB      THRICE A DAY      5 DAYS
3    CAP VIZYLAC             1 CAP      TWICE A DAY       5 DAYS`,
    ["Ciplox 500: Morning, night", "Metrogyl 400: Morning, afternoon, evening", "Vizylac: Morning, night"],
  ],
  [
    "a list with letters, and what a medicine takes the place of",
    `Rx
1. Tab. Rosuvas 10 HS -- replaces Atorva 20
FOR APPLICATION
a. ZYXOBETAL-S oint (clobetasol + salicylic acid)    elbows    twice daily 2 weeks
b. TACROZ FORTE 0.1% oint                            face      once daily 4 weeks`,
    [
      "Rosuvas 10: Night (Tab. Rosuvas 10 HS -- replaces Atorva 20)",
      "Zyxobetal-S: Morning, night (ZYXOBETAL-S oint (clobetasol + salicylic acid) elbows twice daily 2 weeks)",
      "Tacroz Forte: Morning (TACROZ FORTE 0.1% oint face once daily 4 weeks)",
    ],
  ],
  [
    "a column for each day",
    `DISCHARGE PRESCRIPTION
Given today in day care: Doxorubicin 99 mg
HOME MEDICINES          28 Dec    29 Dec    30 Dec    How
Tab. DEXONA 4 mg        -         2         1         morning after food
Tab. EMESET 8 mg        SOS if vomiting, max 3 per day`,
    [
      "Dexona: undefined (Tab. DEXONA 4 mg ; 29 Dec: 2, 30 Dec: 1, morning after food)",
      "Emeset: Only when needed (Tab. EMESET 8 mg ; SOS if vomiting, max 3 per day)",
    ],
  ],
  [
    "a stopped one that alone is like any other, among the others of its list",
    `Rx
Tab Zifi 200             1-0-1          5 days
Cap Autrin               0-1-0          2 months
APUVADDU (stop these)
Tab Susten 200           1-0-1
Tab Ecosprin 75          0-0-1
Inj Proluton Depot       weekly`,
    ["Zifi 200: Morning, night", "Autrin: Afternoon"],
  ],
  [
    "how it was taken in the ward, beside how it is at home",
    `Medicine          In ward     At home
Quetiapine 100    1-0-1       0-0-1
Valproate 500     1-1-1       1-0-1`,
    ["Quetiapine 100: Night", "Valproate 500: Morning, night"],
  ],
  [
    "drops that end after two of three weeks",
    `EYE DROPS
From 5 Feb       Week 1      Week 2      Week 3
Vigamox          6 times     4 times     stop
Nevanac          3 times     3 times     3 times`,
    [
      "Vigamox: undefined (Vigamox ; Week 1: 6 times, Week 2: 4 times, Week 3: no more)",
      "Nevanac: Morning, afternoon, evening",
    ],
  ],
  [
    "what stays in a box, below what is taken out of it",
    `Home visit
Remove from the box (do not use)
Alprax 0.25
Keep in the box
Telma 40, morning
Add to the box
Atorva 10, night`,
    ["Telma 40: Morning", "Atorva 10: Night"],
  ],
  [
    "what changes at once, below what begins later",
    `Rx
After 2 weeks, when the pain is gone, start
Febutaz 40     1 OD x 3 months
Change BP tablet: stop Aquazide, start Losar 50 1 OD morning`,
    [
      "Febutaz 40: undefined (After 2 weeks, when the pain is gone, start: Febutaz 40 1 OD x 3 months)",
      "Losar 50: Morning",
    ],
  ],
  [
    "what is taken on some days of a cycle, also by a name that nobody knows",
    `Rx
Day 2 to 10: Zyxonova 2 mg TDS
Day 11 onwards: Zyxonova 2 mg TDS + Susten 400 BD
Folvite 5 mg OD daily`,
    [
      "Zyxonova: undefined (Zyxonova 2 mg TDS, start from day 2 to 10; Zyxonova 2 mg TDS, start from day 11 onwards)",
      "Susten 400: undefined (Susten 400 BD, start from day 11 onwards)",
      "Folvite: Morning",
    ],
  ],
  [
    "the second phase of a treatment, which is not yet",
    `Rx
INTENSIVE PHASE (HRZE 4-FDC)     3 tablets once daily    56 doses
CONTINUATION PHASE (HRE 3-FDC)   3 tablets once daily    112 doses`,
    [
      "Hrze 4-FDC: Morning (INTENSIVE PHASE (HRZE 4-FDC) 3 tablets once daily 56 doses)",
      "HRE 3-FDC: undefined (CONTINUATION PHASE (HRE 3-FDC) 3 tablets once daily 112 doses)",
    ],
  ],
  [
    "what is taken before a test is taken once",
    `COLONOSCOPY - HOW TO PREPARE
Rx
Tab Dulcolax 5 mg 2 tablets at 2 pm`,
    ["Dulcolax: undefined (Tab Dulcolax 5 mg 2 tablets at 2 pm)"],
  ],
  [
    "what goes on below what was given",
    `Referral slip
Given here: Tab Amlodipine 10 mg, Inj Frusemide 40 mg IV at 10 am
Amlodipine 10 mg each morning to be continued`,
    ["Amlodipine: Morning"],
  ],
  [
    "what stands below one that is stopped, or is given in another dose now",
    `STOP: Tab. Amlong 5 mg
Tab. Ecosprin 75 mg   0 - 1 - 0
Medicines to stop
Nicardia 10 twice daily
INCREASE
Tab. Telma 40 mg   1 - 0 - 0
STOP   Lasix 40
REDUCE   Metolar 25   twice daily`,
    ["Ecosprin: Afternoon", "Telma: Morning", "Metolar 25: Morning, night"],
  ],
  [
    "how something is put on or breathed in, and what was measured",
    `Isha, 3 yr
Ferritin 9. Calcium 8.1. Low Vitamin D 9.
Momate cream
A thin film on the rash, morning and night
Karvol plus capsule for inhalation, at night
Neck rotation 10 times each side, 3 times a day
Grapefruit juice is not good with Storvas`,
    ["Momate: Morning, night", "Karvol plus: Night (Karvol plus capsule for inhalation, at night)"],
  ],
  [
    "a list behind another of what is stopped, and what ends a table",
    `Stop:
Nicardia 10
For ten days:
Tab. Montek LC at night
Sr    Drug    Prior    On discharge
1    Telma 40    OD    OD
2    Metolar 50    BD    Stop
3    Rosuvastatin 20    HS    Same
No Brufen or Combiflam
Eltroxin 50 once daily
Palpitations or rash: stop Eltroxin and come`,
    ["Montek LC: Night", "Telma 40: Morning", "Rosuvastatin 20: Night", "Eltroxin 50: Morning"],
  ],
  [
    "the same below two times of day, and what is only for an attack",
    `Morning
Foracort 200 2 puffs
Night
Foracort 200 2 puffs
During a fit: Midazip nasal spray, 2 puffs`,
    [
      "Foracort 200: Morning, night (2 puffs)",
      "Midazip nasal spray: undefined (During a fit: Midazip nasal spray, 2 puffs)",
    ],
  ],
  [
    "what is changed over by dates, where nothing stands left of the names",
    `                      VALPARIN              LEVERA
2 Jan to 15 Jan       500 mg  1 - 0 - 1     250 mg  1 - 0 - 1
from 16 Jan           STOP                  500 mg  1 - 0 - 1
Tab Folvite 5 mg      1 - 0 - 0`,
    [
      "Valparin: undefined (VALPARIN: 2 Jan to 15 Jan 500 mg 1 - 0 - 1; from 16 Jan STOP)",
      "Levera: undefined (LEVERA: 2 Jan to 15 Jan 250 mg 1 - 0 - 1; from 16 Jan 500 mg 1 - 0 - 1)",
      "Folvite: Morning",
    ],
  ],
  [
    "what a heading with its own legend begins",
    `BAND KARO / STOPPED
   Tab Gemer 2          low sugar
   Tab Jardiance 25     infection
TAKE NOW                BBF = before breakfast  ADi = after dinner
   Tab Telma 40         1 BBF
   Tab Rozucor F 10     1 at night`,
    ["Telma 40: Morning (Before breakfast)", "Rozucor F 10: Night"],
  ],
  [
    "the days of a baby's vaccines above them",
    `Vit K given        BCG 28/12        OPV 0 28/12        Hep B 27/12
MEDICINE (Mother)
1   Cap Amoxycillin 500     1 - 1 - 1     5 d
2   Tab IFA                 0 - 0 - 1     3 month`,
    ["Amoxycillin 500: Morning, afternoon, evening", "IFA: Night"],
  ],
  [
    "what a ward hands out for home",
    `DISCHARGE SUMMARY
Admitted 26/12/2026   Discharged 30/12/2026
Treatment given: Inj. Artesunate
MEDICINES FROM HOSPITAL PHARMACY
Sl   Medicine                 How to take                   Qty
1    PRIMAQUINE 15 MG         1 tab daily after lunch       14
2    PARACETAMOL 500 MG       1 tab if fever                10
HIP RULES FOR 3 MONTHS`,
    [
      "Primaquine: Afternoon (After lunch)",
      "Paracetamol: Only when needed (PARACETAMOL 500 MG 1 tab if fever 10)",
    ],
  ],
  [
    "old and new doses, also of what nobody here knows",
    "Medicine          Old dose     New dose\nTelma             40 OD        80 OD\nAtorva            10 HS        same\nZyxovelt          nil          5 OD",
    ["Telma 80: Morning", "Atorva 10: Night", "Zyxovelt 5: Morning"],
  ],
  [
    "an advice on one that its lines do not name",
    `INR CLINIC      Date 30-12-2026
ADVICE ON WARFARIN
Wed 30-12     NO TABLET
Thu 31-12     REPEAT INR
After that:
Sun     Mon     Tue     Wed
5 mg    4 mg    5 mg    4 mg     time 6 pm
OTHER MEDICINES - CONTINUE
Metolar XR 50          1 - 0 - 0`,
    [
      "Warfarin: undefined (WARFARIN: Wed 30-12 NO TABLET; Thu 31-12 REPEAT INR; After that; Sun 5 mg, Mon 4 mg, Tue 5 mg, Wed 4 mg, time 6 pm)",
      "Metolar XR 50: Morning",
    ],
  ],
  [
    "what is only for strong pain, below what is for every day",
    "EVERY DAY\nTab Pregaba 75     1 tab bedtime\nONLY FOR STRONG PAIN (not daily)\nTab Ultracet       1 tab. Max 3 in a day",
    [
      "Pregaba 75: Night",
      "Ultracet: Only when needed (Tab Ultracet 1 tab. Max 3 in a day ; ONLY FOR STRONG PAIN (not daily))",
    ],
  ],
  [
    "what is only for strong pain, with its own times",
    "Rx\nTab. Telma 40 1-0-0\nOnly for strong pain\nTab. Ultracet 1 tab BD",
    ["Telma 40: Morning", "Ultracet: undefined (Only for strong pain: Tab. Ultracet 1 tab BD)"],
  ],
  [
    "what is only for fever, above another medicine with its times",
    "Rx\nTab. Telma 40 1-0-0\nTab. Dolo 650 1-0-1\nONLY FOR FEVER\nTab. Cetzine 10 0-0-1",
    [
      "Telma 40: Morning",
      "Dolo 650: Only when needed (Tab. Dolo 650 1-0-1; ONLY FOR FEVER)",
      "Cetzine 10: Night",
    ],
  ],
  [
    "a weekly medicine below a heading that says so, too",
    "ONCE A WEEK ONLY\nFolitrax 10 mg: 1 tablet every SUNDAY after dinner",
    ["Folitrax: Once a week (Folitrax 10 mg: 1 tablet every SUNDAY after dinner)"],
  ],
  [
    "two phases with their days, and what is for both",
    "INTENSIVE PHASE (24/12/2026 - 17/02/2027) 56 doses\n4-FDC (HRZE) 3 tablets daily morning\nCONTINUATION PHASE (18/02/2027 - 09/06/2027) 112 doses\n3-FDC (HRE) 3 tablets daily morning\nPyridoxine 10 mg 1 tablet daily, for the whole treatment",
    [
      "4-FDC: Morning (4-FDC (HRZE) 3 tablets daily morning ; INTENSIVE PHASE (24/12/2026 - 17/02/2027) 56 doses)",
      "3-FDC: undefined (CONTINUATION PHASE (18/02/2027 - 09/06/2027) 112 doses: 3-FDC (HRE) 3 tablets daily morning)",
      "Pyridoxine: Morning",
    ],
  ],
  [
    "a second dose in a sentence of its own",
    "Tab Ivermectol 12 mg\n1 tablet tonight. Repeat on 9 January.",
    ["Ivermectol: undefined (Tab Ivermectol 12 mg; 1 tablet tonight, Repeat on 9 January.)"],
  ],
  [
    "two phases, one below the other",
    "Rx\n4 - FDC (HRZE) 3 tab OD x 56 days\n3 - FDC (HRE) 3 tab OD x 112 days",
    ["4-FDC: Morning (3 tab)", "3-FDC: undefined (3-FDC (HRE) 3 tab OD x 112 days)"],
  ],
  [
    "what is important about one, and when its dose changes",
    "Rx\nCap. Sotret 20 mg after dinner x 30 days\nIMPORTANT - ISOTRETINOIN CAUSES SEVERE BIRTH DEFECTS\nInj. Lantus 10 units at 10 pm\nLANTUS dose change at home - check fasting sugar every 3rd morning",
    [
      "Sotret: Night (After dinner)",
      "Lantus: Night (10 units at 10 pm, LANTUS dose change at home - check fasting sugar every 3rd morning)",
    ],
  ],
  [
    "names with a dash, and what was taken until now",
    "Rx\nOint T - Bact BD x 5 days\nTab Pan - D OD\nTab Rosuvas 40 reduce to 20 night\nLosar H ki jagah Losar 50 1-0-0\nTelma 40 chalu 0-0-1",
    ["T-Bact: Morning, night", "Pan-D: Morning", "Rosuvas 20: Night", "Losar 50: Morning", "Telma 40: Night"],
  ],
  [
    "labels before each part",
    `Name: Pan D Capsule
Composition: Pantoprazole 40 mg, Domperidone 30 mg
Dose: 1   Time: Before breakfast   Days: 15
Name: Zyxovit Tablet
Contains: Zinc 50 mg
Dose: 0-1-0   Days: 30`,
    ["Pan D: Morning (Before breakfast, Pantoprazole 40 mg, Domperidone 30 mg)", "Zyxovit: Afternoon"],
  ],
  [
    "what is in a kit, and what follows it",
    `Rx                   Morning   Night   Days
Zyxokit              3 tabs    3 tabs  14
   Clarithromycin 500 + Amoxicillin 750 + Omeprazole 20
   Omeprazole before food
When the kit is over, from 12 January
Pan 40               1         -       30`,
    [
      "Zyxokit: undefined (Zyxokit 3 tabs 3 tabs 14, Clarithromycin 500 + Amoxicillin 750 + Omeprazole 20, Omeprazole before food)",
      "Pan 40: undefined (When the kit is over, from 12 January: Pan 40 1 morning, x 30 days)",
    ],
  ],
  [
    "what a heading of its own goes on with",
    "Rx\nTab. Augmentin 625 BD x 5 days\nIf the fever is back after that:\nTab. Azee 500 OD\nOTHER MEDICINES - CONTINUE\nTab. Telma 40 1-0-0\nAmlong 5 1-0-0 (night dose stopped)\nGlycomet 500 - 1 x 2 times a day\nCalcium noon, MVT night",
    [
      "Augmentin 625: Morning, night",
      "Azee 500: undefined (If the fever is back after that: Tab. Azee 500 OD)",
      "Telma 40: Morning",
      "Amlong 5: Morning",
      "Glycomet 500: Morning, night (Glycomet 500 - 1 x 2 times a day)",
      "Calcium: Afternoon",
      "MVT: Night",
    ],
  ],
  [
    "another dose on each day of the week",
    `New dose of Warf
Mon   Tue   Wed   Thu   Fri
5 mg   4 mg   5 mg   4 mg   5 mg
Dose of Eptoin from today
1 tablet morning, 1 tablet night`,
    ["Warf: undefined (Warf; Mon 5 mg; Tue 4 mg; Wed 5 mg; Thu 4 mg; Fri 5 mg)", "Eptoin: Morning, night"],
  ],
  [
    "what is taken every day, below a week's table of the medicine above",
    `Tab Acitrom:
   Mon     Tue     Wed     Thu     Fri     Sat     Sun
   2       1       2       1       2       1       2     mg
Tab Telma 40     1-0-0`,
    [
      "Acitrom: undefined (Tab Acitrom:; Mon 2; Tue 1; Wed 2; Thu 1; Fri 2; Sat 1; Sun 2 mg)",
      "Telma 40: Morning",
    ],
  ],
  [
    "a chart of insulins for home",
    `DISCHARGE CARD
INSULIN CHART   Breakfast   Lunch   Dinner   Bedtime
HUMALOG         5 u         5 u     5 u      -
BASALOG         -           -       -        12 u`,
    [
      "Humalog: Morning, afternoon, evening (5 units at breakfast, 5 units at lunch, 5 units at dinner)",
      "Basalog: Night (12 units night)",
    ],
  ],
  [
    "what is taken every day, below the days of a clinic",
    `OPD DAYS    Mon     Wed     Fri
Mr. Suresh Naik   58 M
Tab Telma 40     1-0-0`,
    ["Telma 40: Morning"],
  ],
  [
    "an injection beside what was given, above a table with numbers",
    `Given in clinic : Neb. Levolin x 2.      Inj. Hydrocort 100 mg IV stat
Rx
     Medicine                           Dose              Period
 1   Montair LC                         0 - 0 - 1         30 days
 2   Seroflo 250 inhaler                2 puff            3 months
     rinse the mouth with water and spit after it
 3   Razo 20                            1 - 0 - 0         11 days`,
    [
      "Montair LC: Night",
      "Seroflo 250: undefined (Seroflo 250 inhaler 2 puff 3 months rinse the mouth with water and spit after it)",
      "Razo 20: Morning",
    ],
  ],
  [
    "what goes on, below what is taken later",
    `Rx
Tab. Augmentin 625 BD x 5 days
After antibiotics are over
Cap. Vibact OD x 10 days
OTHER MEDICINES - CONTINUE
Tab. Telma 40 OD`,
    [
      "Augmentin 625: Morning, night",
      "Vibact: undefined (After antibiotics are over: Cap. Vibact OD x 10 days)",
      "Telma 40: Morning",
    ],
  ],
  [
    "two medicines beside the days on which their doses change",
    `                        Lamitor           Valparin
28 Dec to 3 Jan         25 mg   0-0-1     500 mg   1-0-1
4 Jan to 10 Jan         50 mg   0-0-1     500 mg   0-0-1
from 11 Jan             50 mg   1-0-1     STOP
Folvite 5 mg            1 - 0 - 0`,
    [
      "Lamitor: undefined (Lamitor: 28 Dec to 3 Jan 25 mg 0-0-1; 4 Jan to 10 Jan 50 mg 0-0-1; from 11 Jan 50 mg 1-0-1)",
      "Valparin: undefined (Valparin: 28 Dec to 3 Jan 500 mg 1-0-1; 4 Jan to 10 Jan 500 mg 0-0-1; from 11 Jan STOP)",
      "Folvite: Morning",
    ],
  ],
  [
    "heads that reach over two lines",
    `Medicine     Before       After       After
             breakfast    lunch       dinner     Days
Pan 40       1            -           -          10
Ultracet     -            1           1          5
WHEN NEEDED
Dolo 650     1 tablet for back pain, at most 3 a day`,
    [
      "Pan 40: Morning (Before breakfast)",
      "Ultracet: Afternoon, night (After lunch, After dinner)",
      "Dolo 650: Only when needed (Dolo 650 1 tablet for back pain, at most 3 a day)",
    ],
  ],
  [
    "headings within a table, each for all rows below it",
    `No  Medicine            Morning   Noon   Night   Days
1   Tab. Pan 40         1         0      1       5
If needed
2   Tab. Ultracet       1         0      1       5
3   Tab. Ondem 4        1         1      1       3
Only on dialysis days
4   Tab. Sevelamer 400  1         1      1       30
After the operation
5   Tab. Zerodol P      1         0      1       5
Tablets for sugar
6   Tab. Glycomet 500   1         0      1       30`,
    [
      "Pan 40: Morning, night",
      "Ultracet: Only when needed (If needed: Tab. Ultracet 1 0 1 5)",
      "Ondem 4: Only when needed (If needed: Tab. Ondem 4 1 1 1 3)",
      "Sevelamer 400: undefined (Only on dialysis days: Tab. Sevelamer 400 1 1 1 30)",
      "Zerodol P: undefined (After the operation: Tab. Zerodol P 1 0 1 5)",
      "Glycomet 500: Morning, night",
    ],
  ],
  [
    "columns for the days of a course",
    `Medicine          28/12 - 04/01       05/01 - 11/01
Milflox drops     4 times a day       4 times a day
Tab Azoran 50     -                   1 tab morning
Predace drops     6 times a day       4 times a day
TABLETS
Tab Dolo 650      1-0-1`,
    [
      "Milflox: 4 times a day (Milflox drops ; 4 times a day, 28/12 to 11/01)",
      "Azoran 50: Morning (Tab Azoran 50 ; 1 tab morning, 05/01 to 11/01)",
      "Predace: undefined (Predace drops ; 28/12 - 04/01: 6 times a day, 05/01 - 11/01: 4 times a day)",
      "Dolo 650: Morning, night",
    ],
  ],
  [
    "days of dialysis and others",
    `                  DIALYSIS DAY        NO DIALYSIS
Telmisartan 40    no                  1 in the morning
Cilacar 10        morning, evening    morning, evening`,
    [
      "Telmisartan 40: undefined (Telmisartan 40 ; NO DIALYSIS: 1 in the morning, DIALYSIS DAY: none)",
      "Cilacar 10: Morning, evening",
    ],
  ],
  [
    "another amount at each time, and what is only taken when needed",
    `Rx
MORNING
Telma 40 - 1
Glycomet GP 1 - 1
AFTERNOON
Ecosprin 75 - 1
NIGHT
Glycomet GP 1 - half
SOS
Dolo 650 for fever`,
    [
      "Telma 40: Morning",
      "Glycomet GP 1: Morning, night (Glycomet GP 1 - 1 MORNING; Glycomet GP 1 - half NIGHT)",
      "Ecosprin 75: Afternoon",
      "Dolo 650: Only when needed (Dolo 650 for fever)",
    ],
  ],
  [
    "several at each hour",
    `Daily plan
9.00 am     Telma 40, one tablet. Glycomet 500, one tablet. Ecosprin 75, one tablet
9.00 pm     Glycomet 500, one tablet. Atorva 10, one tablet.`,
    ["Telma 40: Morning", "Glycomet 500: Morning, night", "Ecosprin 75: Morning", "Atorva 10: Night"],
  ],
  [
    "when a clinic is open, beside and below the list",
    `Hours              1. Tab. Augmentin 625
10 am - 1 pm       1 tablet - morning, night
6 pm - 9 pm        2. Syp. Ascoril
Near Post Office   10 ml at night
                   3. Tab. Amlong 5 OD
Mon - Sat सुबह 10 से 1, शाम 6 से 9`,
    ["Augmentin 625: Morning, night", "Ascoril: Night (10 ml at night)", "Amlong 5: Morning"],
  ],
  [
    "times below each medicine",
    "Dr. Ghosh\nMina Das 36 F 28/12/2026\nTab Ecosprin 75\nAfter lunch\nTab Syndopa 110\n7 am - 12 pm - 5 pm\nWalk\n45 minutes daily",
    ["Ecosprin 75: Afternoon (After lunch)", "Syndopa 110: Morning, afternoon, evening"],
  ],
  [
    "what is taken with water, under a name that nobody knows",
    "Rx\nअभयारिष्ट 20 ml + 20 ml पानी सुबह-शाम, भोजन के बाद\nTab. Pan 40 1-0-0",
    ["अभयारिष्ट: undefined (अभयारिष्ट 20 ml + 20 ml पानी सुबह-शाम, भोजन के बाद)", "Pan 40: Morning"],
  ],
  [
    "a condition above a whole list",
    "Rx\nTo start after reports\nTab. Telma 40 1-0-0\nTab. Atorva 10 0-0-1",
    [
      "Telma 40: undefined (To start after reports: Tab. Telma 40 1-0-0)",
      "Atorva 10: undefined (To start after reports: Tab. Atorva 10 0-0-1)",
    ],
  ],
  [
    "days further in, below each medicine",
    `Rx
Tab. Wysolone 20   1-0-0
                   on alternate days
Tab. Shelcal 500   1 tab
Tab. Azithral 250  1-0-0
                   Mon, Wed, Fri`,
    [
      "Wysolone 20: Every other day (Tab. Wysolone 20 1-0-0, on alternate days)",
      "Shelcal 500: undefined (Tab. Shelcal 500 1 tab)",
      "Azithral 250: On some days of the week (Tab. Azithral 250 1-0-0, Mon, Wed, Fri)",
    ],
  ],
  [
    "days at the margin, below each medicine",
    "Rx\nTab. Wysolone 20 1-0-0\non alternate days\nTab. Acitrom 2 0-0-1\nMon, Wed, Fri\nTab. Pan 40 1-0-0",
    [
      "Wysolone 20: Every other day (Tab. Wysolone 20 1-0-0, on alternate days)",
      "Acitrom 2: On some days of the week (Tab. Acitrom 2 0-0-1, Mon, Wed, Fri)",
      "Pan 40: Morning",
    ],
  ],
  [
    "days that head what follows",
    "Every day\nTab. Telma 40 1-0-0\nAlternate days\nTab. Lasix 40 1-0-0",
    ["Telma 40: Morning", "Lasix 40: undefined (Alternate days: Tab. Lasix 40 1-0-0)"],
  ],
  [
    "a course with a pause, told below the dose",
    "Rx\n1. Tab. Primolut N   1-0-1\nfor 14 days, then 7 days gap\n2. Tab. Pan 40   1-0-0",
    ["Primolut N: undefined (Tab. Primolut N 1-0-1; for 14 days, then 7 days gap)", "Pan 40: Morning"],
  ],
  [
    "other medicines below the doses of a blood thinner",
    `INR card
Date          INR   Dose
03/10/2026    1.6   3 mg / 4 mg alt
07/12/2026    2.6   Warf 4 mg 0-0-1
Other medicines: Tab. Aten 50`,
    ["Warf: Night", "Aten 50: undefined"],
  ],
  [
    "the whole scale of an insulin",
    `Rx
Inj. Actrapid by sugar
   Sugar       Units
   < 150       nil
   150 - 250   6
   > 250       11, call doctor
Tab. Glycomet 500   1-0-1`,
    [
      "Actrapid: undefined (Inj. Actrapid by sugar; < 150: nil; 150 - 250: 6 units; > 250: 11 units, call doctor)",
      "Glycomet 500: Morning, night",
    ],
  ],
  [
    "remarks that change no dose",
    `Rx
Tab. Eltroxin 75   1-0-0   continue, also on the day of the test
Durogesic patch   every 72 hrs (next change 15/12, 18/12)
Nitroderm patch   1 daily, off at night`,
    [
      "Eltroxin 75: Morning",
      "Durogesic patch: Every 72 hours (Durogesic patch every 72 hrs (next change 15/12, 18/12))",
      "Nitroderm patch: undefined (Nitroderm patch 1 daily, off at night)",
    ],
  ],
  [
    "what a laboratory says to all",
    "Tacrolimus   7.2 ng/mL   5 - 15\nFor patients on Prograf. Draw sample 12 hrs after dose.",
    [],
  ],
])("%s: each medicine has its own times", (_, text, medicines) => {
  const found = read(text).aiAnalysis.medications ?? [];
  expect(
    found.map((one) => `${one.name}: ${one.frequency}${one.instructions ? ` (${one.instructions})` : ""}`),
  ).toEqual(medicines);
});

test.each([
  "1 glass milk at night",
  "5 almonds in the morning",
  "Gargles 4 times a day",
  "No food after 8 pm",
  "सुबह 30 मिनट टहलें",
])("%s: what to eat and do is told, and changes no medicine", (advice) => {
  const { medications, recommendations } = read(
    `Dr. R. Mehta MD\nAsha Rao   56 F   01/01/2027\nRx\nTab. Pan 40 1-0-0\nTab. Amlong 5 OD\n${advice}`,
  ).aiAnalysis;
  expect(medications?.map(({ name, frequency }) => `${name}: ${frequency}`)).toEqual([
    "Pan 40: Morning",
    "Amlong 5: Morning",
  ]);
  expect([...(recommendations ?? []), medications?.at(-1)?.instructions].join()).toContain(advice);
});

test.each([
  [
    "what is needed 'if no sleep' is not stopped",
    "Rx\nTelma 40 morning\nAlprax 0.25 if no sleep",
    "Alprax 0.25",
  ],
  [
    "a ward in the letterhead gave nothing",
    "MATERNITY WARD & CHILD CARE CENTRE\nDr. T. Roy DCH\nSyp. Crocin DS 4 ml 6 hourly\nSyp. Maxtra 3 ml TDS",
    "Crocin DS 4 ml",
  ],
  [
    "an injection is another than the tablet that holds the same",
    "Rx\nUltracet 1-0-1\nTramadol injection 50 mg SOS\nInsulin Lispro 4 units before lunch\nInsulin Degludec 10 units night",
    "Tramadol injection 50 mg|Lispro 4 units",
  ],
  [
    "a dose goes with its own insulin",
    "Dr. S. Rao\nInj. Novomix 30\n20 units before breakfast\nInj. Novorapid\n8 units before lunch",
    "Novorapid, 8 units before lunch",
  ],
])("%s", (_, text, asked) => {
  const { medicines, unread, warnings } = prescribedOn([text]);
  const told = [...unread, ...medicines.map(({ name, instructions }) => `${name}, ${instructions}`)].join(
    "\n",
  );
  for (const one of asked.split("|")) expect(told).toContain(one);
  expect(warnings).toEqual([]);
});

test("a complaint or a test between medicines tells of none of them", () => {
  const { medications, recommendedLabTests } = read(
    "Dr. H. Gill\nRx\nTab. Pan 40 OD x 5 days\nLoose motions\nTab. Norflox TZ BD x 3 days\nHolter 24 hr\nTab. Ciplar 20 BD\nDEXA scan\nTab. Shelcal 500 OD\nTab. Cetzine HS\nCan cause sleepiness",
  ).aiAnalysis;
  expect(medications?.map(({ name, instructions }) => [name, instructions].join())).toEqual([
    "Pan 40,",
    "Norflox TZ,",
    "Ciplar 20,",
    "Shelcal 500,",
    "Cetzine,Can cause sleepiness",
  ]);
  expect(recommendedLabTests).toMatchObject([
    { testName: "Holter (ECG of a Day)" },
    { testName: "Bone Density (DEXA)" },
  ]);
});

test("a length said above all medicines is that of each", () => {
  const { medications } = read(
    "Medicines for 7 days:\n1. Tab. Augmentin 625 1-0-1\n2. Tab. Pan 40 OD × 5/7\n3. Tab. Dolo 650 OD 1 - 3 days",
  ).aiAnalysis;
  expect(medications?.map(({ duration }) => duration)).toEqual(["7 days", "5 days", "3 days"]);
  const below = read("Rx\nT. Wysolone 20 - 1 morning\nT. Pan 40 - 1 morning\nx 5 days");
  expect(below.aiAnalysis.medications?.map(({ duration }) => duration)).toEqual(Array(2).fill("5 days"));
  const forGood = read("Rx\nTab. Telma 40 OD\nTab. Azithral 500 OD\nx 3 days").aiAnalysis;
  expect(forGood.medications?.map(({ duration }) => duration)).toEqual([undefined, "3 days"]);
  const braced = read("Rx\nTab. Dolo 650 TDS\nTab. Azee 500 OD   } x 3 days\nTab. Pan 40 OD");
  expect(braced.aiAnalysis.medications?.map(({ duration }) => duration)).toEqual(Array(3).fill("3 days"));
});

test.each([
  "Rx\nTab. Alprax .25 mg HS",
  `${PHOTO}Rx\nTab. Alprax O.25 mg HS`,
  `${PHOTO}Rx\nTab. AlpraxO.25 mg HS`,
])("a strength keeps its nought: %p", (text) => {
  expect(read(text).aiAnalysis.medications).toMatchObject([{ name: "Alprax", dosage: "0.25 mg" }]);
});

test("what stands among the medicines for home and is stopped is told so", () => {
  const { medicines, warnings, unread } = prescribedOn([
    "CITY HOSPITAL\nDISCHARGE SUMMARY\nMr. Rao 70 Y/M   DOA: 20-12-2026   DOD: 27-12-2026\nDiagnosis: Stroke, AF\nDISCHARGE MEDICATIONS\n1. Tab. Eliquis 5 mg   1-0-1   to continue\n2. Tab. Pantocid 40   1-0-0   15 days\n3. Tab. Ecosprin 75    STOP\nFollow up after 2 weeks",
  ]);
  expect([medicines.length, warnings, unread]).toEqual([2, ["Tab. Ecosprin 75 STOP"], []]);
});

test("HRE behind HRZE is another medicine", () => {
  const { medicines } = prescribedOn(["Rx\nHRZE 3 tablets OD x 2 months\nthen HRE 3 tablets OD x 4 months"]);
  expect([medicines[0]!.duration, medicines[0]!.time_slots]).toEqual([undefined, undefined]);
});

test("an abbreviation ends no sentence", () => {
  const { medicines } = prescribedOn(["Rx\nTab. Pan 40 OD\nSoframycin oint. local BD after cleaning"]);
  expect(medicines.map(({ name, time_slots }) => [name, time_slots?.length])).toEqual([
    ["Pan 40", 1],
    ["Soframycin", 2],
  ]);
});

test("whoever forbids to stop one suddenly, or to take it daily, ends none", () => {
  const { medicines, stopped } = prescribedOn([
    "Rx\nTab Omnacortil 10 1-0-0\nNo sudden stopping of Omnacortil\nTab Folitrax 7.5 once a week on Sunday\nDo NOT take Folitrax daily\nTab Ecosprin 75 0-1-0\nAsthalin inhaler - 2 puffs 4 hourly for 2 days, then only when needed\nGreen: no cough - Budecort daily",
  ]);
  expect(medicines).toMatchObject([
    { name: "Omnacortil 10" },
    { name: "Folitrax 7.5" },
    { name: "Ecosprin 75" },
    // It does not end after two days.
    { name: "Asthalin", frequency: "as_needed", duration: undefined },
  ]);
  expect(stopped).toEqual([]);
});

test.each([
  ["Stop Ecosprin 5 days before operation", false],
  ["Stop Jardiance if vomiting or fasting", false],
  ["RAMIPRIL 5 MG STOPPED - COUGH", true],
  ["Tab Zyxodic band kare", true],
  ["Aldactone 25 stopped, do not restart", true],
])("%p is told as it stands", (line, isNow) => {
  const { medicines, stopped, warnings } = prescribedOn([`Rx\nTab. Concor 2.5 1 OD\n${line}`]);
  expect(medicines.map(({ name }) => name)).toEqual(["Concor 2.5"]);
  expect(warnings).toEqual([line]);
  expect(stopped).toEqual(isNow ? [line] : []);
});

test.each([
  [
    "DISCHARGE SUMMARY\nDiagnosis: Dengue fever\nAdvice\nTab. Dolo 650 SOS, avoid Brufen",
    "Dolo 650",
    "avoid Brufen",
  ],
  ["Rx\nTab. Warf 5 mg at night (no Brufen, Combiflam)", "Warf", "no Brufen, Combiflam"],
  ["Rx\nTab. Augmentin 625 BD, no allergy to penicillin", "Augmentin 625", undefined],
  ["Rx\nTab. Glycomet 500   BD   cont\nStop Glycomet GP2", "Glycomet 500", "Stop Glycomet GP2"],
])("what forbids another medicine does not stop its own: %j", (text, name, forbidden) => {
  const { medicines, stopped } = prescribedOn([`${text}\nTab. Becosules 0-1-0 x 5 days`]);
  expect(medicines).toMatchObject([{ name, frequency: expect.any(String) }, { name: "Becosules" }]);
  expect(stopped).toEqual(forbidden ? [forbidden] : []);
});

test.each([
  ["Do not take Acitrom today and tomorrow.\nFrom 5th Jan: Tab Acitrom 2 mg once daily at 6 pm", "01-05"],
  ["Skip Acitrom for two days.\nTab Acitrom 2 mg 0-0-1", undefined],
  ["Hold Tab. Acitrom 2 till 05/01/2027.\nTab. Acitrom 2 mg 0-0-1", undefined],
])("nobody is reminded of what is paused before that is over: %j", (text, from) => {
  const { medicines, warnings } = prescribedOn([`INR today 5.8\n${text}\nTab. Pan 40 OD`]);
  expect(medicines).toMatchObject([{ name: "Acitrom" }, { name: "Pan 40", time_slots: ["09:00"] }]);
  expect([medicines[0]!.from, medicines[0]!.time_slots?.length]).toEqual([from, from && 1]);
  expect(medicines[0]!.instructions).toContain("2 mg");
  expect(warnings).toEqual([text.split("\n")[0]]);
});

test("'off from today' stops each medicine before it", () => {
  const { medicines, warnings } = prescribedOn([
    "Rx\n1. Tab. Telma 40 1-0-0\n2. Tab. Lasix 40 1-0-0\n- Lasix 40 and Zyxotan off from today\nPain off since morning",
  ]);
  expect(medicines.map(({ time_slots = [] }) => time_slots.length)).toEqual([1, 0]);
  expect(warnings).toEqual(["Stop Lasix 40 and Zyxotan from today"]);
});

test("a letter's sentences tell each of its own medicine, also where they go on in the next line", () => {
  const { medicines, unread, warnings } = prescribedOn([
    `Dear Dr. Ashok,
Thank you for referring Mrs. Leela Nambiar, 58 yrs, with migraine. I have stopped
Flunarizine and started Propranolol 20 mg twice a day. I have also prescribed Adapalene
gel at night for 8 weeks. She should continue Thyronorm 50 mcg on empty stomach.`,
  ]);
  expect(medicines.map(({ name, time_slots }) => `${name}: ${time_slots}`)).toEqual([
    "Propranolol: 09:00,21:00",
    "Adapalene: 21:00",
    "Thyronorm: 08:00",
  ]);
  expect([unread, warnings]).toEqual([[], [expect.stringMatching(/I have stopped Flunarizine$/)]]);
});

test("what a letter stops in one form and allows in another is not lost", () => {
  const { medicines, unread } = prescribedOn([
    "Dear Dr. Sen,\nAarav, 7 years, has asthma. We have stopped Asthalin syrup and started Budecort 200 inhaler two puffs twice a day. He can take Asthalin inhaler two puffs if he is breathless.",
  ]);
  expect([...medicines.map(({ name }) => name), ...unread].join("; ")).toMatch(/Budecort 200.*Asthalin/);
});

test("a letter that asks to admit is an emergency whatever is to be done then, and its goal is no result", () => {
  const { aiAnalysis } = read(`To the Casualty Medical Officer
Dear Doctor,
Mrs. Shalini, 47 yrs, is on chemotherapy and has fever since last night. Her report today shows a total count of 900 with an absolute neutrophil count of 210.
Please admit her and start antibiotics after taking cultures. Give G-CSF 300 mcg daily till absolute neutrophil count > 1000.
Date: 31/12/2026`);
  expect(aiAnalysis.summary).toContain("Go to a hospital now");
  expect(aiAnalysis.testResults?.map(({ value }) => value)).toEqual(["900", "210"]);
});

test("what a paper says to keep is not told to be stopped", () => {
  const { stopped } = prescribedOn([
    "Rx\nTab. Pan 40 OD\nDo not stop Ecosprin.\nAvoid Brufen while you take Warf.\nSTOP Amlong 5",
  ]);
  expect(stopped).toEqual(["Avoid Brufen", "STOP Amlong 5"]);
});

test.each([
  "Rx to be left\nTab. Glimisave M2 BD\nTab. Combiflam TDS",
  "Drugs she reacts to: Tab Septran DS\nTab Combiflam",
  "STOP   CONTINUE\nAten 50   Telma 40 OD\nCombiflam   Ecosprin 75 OD",
  "Instead of   Take\nCombiflam   Dolo 650 SOS",
  "PURANA PARCHA (mat khana)\nTab Atenolol 50 - 1 subah\nTab Combiflam - 1 subah 1 raat",
])("each of what is stopped together is stopped: %p", (list) => {
  const { medicines, stopped } = prescribedOn([`Rx\nTab. Pan 40 OD\n${list}`]);
  expect(medicines.map(({ name }) => name).join()).not.toContain("Combiflam");
  expect(stopped.join()).toContain("Combiflam");
});

test("what not to do with a medicine stops none", () => {
  const { medicines, stopped } = prescribedOn([
    "Dr. Anil Rao, MBBS MD\nName: Sunita Devi   45 F   12/12/2026\nDo not drive after Alprax\nTab. Alprax 0.25 at night\nTab. Telma 40 OD",
  ]);
  expect(medicines.map(({ name }) => name)).toEqual(["Alprax 0.25", "Telma 40"]);
  expect(stopped).toEqual([]);
});

test("what must not be stopped is to be taken", () => {
  const { medicines, stopped, unread } = prescribedOn([
    "DISCHARGE SUMMARY\nStent to LAD\nDo not stop these without asking:\nTab. Ecosprin 75 OD\nTab. Brilinta 90 BD",
  ]);
  expect(medicines.map(({ name }) => name)).toEqual(["Ecosprin 75", "Brilinta 90"]);
  expect([...stopped, ...unread]).toEqual([]);
});

test("all that is to be stopped is told once, the gravest first", () => {
  const { summary, recommendations } = read(
    "Rx\nTab. Pan 40 OD\nTab. Atorva 20 HS - stop\nSTOP Betnovate and every other steroid cream\nDo not take:\nBrufen\nVoveran\nStop Amlong 5\nStop Sinarest\nNever Ciplar: asthma\nCome back after 1 week",
  ).aiAnalysis;
  expect(summary?.split("\n\n")[1]).toBe(`Your paper says:
• Never Ciplar: asthma
• STOP Betnovate and every other steroid cream
• Do not take: Brufen, Voveran
• Stop Amlong 5
• Stop Sinarest
• Tab. Atorva 20 HS - stop`);
  expect(recommendations).toEqual(["Come back after 1 week"]);
});

test('on photos, the o of "k/c/o" can be a zero', () => {
  expect(read(`${PHOTO}Dr. Rao\nK/c/0 T2DM\nTab. Pan 40 OD`).aiAnalysis.diagnosis).toEqual(["T2DM"]);
});

test("where a photo may have lost the point of a grave value, the summary asks for it", () => {
  const report = "Dr. Meera Rao\nCreatinine 12 mg/dL\nTab. Pan 40 OD";
  const question = "Creatinine 12 mg/dL: does your paper say 1.2?";
  expect(read(PHOTO + report).aiAnalysis.summary).toContain(question);
  expect(read(report).aiAnalysis.summary).not.toContain(question);
});

test("on photos too, a table ends with its page", () => {
  const stay = `${PHOTO}DISCHARGE SUMMARY\f
Treatment given:\f
Inj. Monocef 1 g IV BD\f
Test                 30/12    02/01    Range\f
Creatinine (mg/dL)   1.0      0.8      0.6 - 1.1`;
  const home = `${PHOTO}Advice on discharge\f
Medicine         Dose     Frequency\f
Tab. Xarelto     20 mg    Once daily`;
  const { medicines, unread } = prescribedOn([stay, home]);
  expect([medicines.map(({ name }) => name), unread]).toEqual([["Xarelto"], []]);
});

test("where pages could not be read, nobody reads that all is normal", () => {
  const pages = ["City Lab\nHb   13.1 g/dL   12 - 15", "", "TSH   2.1 µIU/mL   0.4 - 4.2", "", "", ""];
  expect(readMedicalPaper(pages, now, {}).aiAnalysis.summary).toBe(
    "We read 2 values. These are in the normal range. Page 2, 4 to 6 could not be read.",
  );
});

test("what is for an emergency is read, though nobody here knows it", () => {
  const { medicines } = prescribedOn([
    "Rx\nSyp. Valparin 5 ml BD\nIf a fit goes on for 5 minutes: Midazip nasal spray, one puff in each nostril",
  ]);
  expect(medicines[1]).toMatchObject({ name: "Midazip nasal spray" });
});

test.each([
  [
    "City Hospital\nDISCHARGE SUMMARY\nAdmitted 25/12/2026, discharged 01/01/2027\nDiagnosis: Acute MI",
    "Medicines: Tab. Ecosprin 75 OD, Tab. Brilinta 90 BD, Tab. Atorva 80 HS",
  ],
  ["Rx", "Tab Ultracet 1 tab 6 hourly\nCap Omez 20 12 hourly\nTab Zofer 4 mg 4 hourly"],
])("what may have been given before, or is for home, is asked about: %p", (head, lines) => {
  const { medicines, unread } = prescribedOn([`${head}\n${lines}`]);
  expect([medicines, unread]).toEqual([[], lines.split("\n")]);
});

test("a gel that was read is not told as lost, nor is a complaint on a photo", () => {
  const text = `${PHOTO}Rx\nFeverish, throat pain 3 days\nClindamycin gel morning\nTab. Pan 40 OD`;
  const { medicines, unread } = prescribedOn([text]);
  expect([medicines.map(({ name }) => name), unread]).toEqual([["Clindamycin", "Pan 40"], []]);
});

test("words of when to take it are no part of a brand", () => {
  const { medicines } = prescribedOn([
    "Rx\nFor pressure - Amlong 5 at night\nFor acidity - Pan 40, before breakfast\nLosar 50 a tablet at 8 am\nTab Stamlo AT subah 1\nTab Dytor 20 ↑\nTab Amlokind AT 1 morning\nTab Olmezest AM night",
  ]);
  expect(medicines.map((one) => `${one.name}: ${one.generic_name}, ${one.time_slots}`)).toEqual([
    "Amlong 5: Amlodipine, 21:00",
    "Pan 40: Pantoprazole, 08:00",
    "Losar 50: Losartan, 08:00",
    "Stamlo AT: Amlodipine + Atenolol, 09:00",
    "Dytor 20: Torsemide, undefined",
    "Amlokind AT: Amlodipine + Atenolol, 09:00",
    "Olmezest AM: Olmesartan + Amlodipine, 21:00",
  ]);
});

test.each(["1 tablet only if severe pain, max 2 a day", "one tablet, only if pain, not more than 2"])(
  "when to take one medicine is no leave to take another daily: %p",
  (how) => {
    const ban = "Do not take methotrexate daily. If mouth ulcers, call us";
    const { summary, medications } = read(
      `Dr. Meera Rao\nRx\nTab Folitrax 10 mg every Sunday\nTab Naprosyn 250\n${how}\n${ban}`,
    ).aiAnalysis;
    expect(summary).toContain(`Your paper says: ${ban}`);
    expect(medications?.at(-1)).toMatchObject({ name: "Naprosyn 250", frequency: "Only when needed" });
  },
);

test("what the lungs can do is no medicine", () => {
  const { medicines, unread } = prescribedOn([
    "Dr. Meera Rao\nILD FVC 62% DLCO 45 6MWD 310. HRCT\nTab Naprosyn 250 1-0-1",
  ]);
  expect([medicines.map(({ name }) => name), unread]).toEqual([["Naprosyn 250"], []]);
});

test("the sentences of a line about one medicine stay together, and what it replaces is stopped", () => {
  const { medicines, warnings } = prescribedOn([
    `Rx
Inj Novorapid 6 units before breakfast and 6 units before dinner. No meal, no injection.
Tab Zyxocard 20 1-0-0 (stop Losar)
Tab Vildagliptin 50 1-0-1 (old Glycomet to be stopped)
Colchicine course is over. Do not take it with clarithromycin.`,
  ]);
  expect(medicines.map((one) => `${one.name}: ${one.time_slots}`)).toEqual([
    "Novorapid: 08:00,20:30",
    "Zyxocard 20: 09:00",
    "Vildagliptin 50: 09:00,21:00",
  ]);
  expect(medicines[0]!.instructions).toMatch(/, No meal, no injection$/);
  expect(warnings.toSorted()).toEqual([
    "Colchicine course is over. Do not take it with clarithromycin.",
    "old Glycomet to be stopped",
    "stop Losar",
  ]);
});

test("what a table tells to stop is told, and what must never be stopped is not", () => {
  const { medicines, stopped } = prescribedOn([
    `DISCHARGE SUMMARY
He goes home on these, and should not run out of them:
Drug           Before admission      Now
Telma          40 mg OD              80 mg OD
Amlong         5 mg OD               STOP`,
  ]);
  expect(medicines.map(({ name }) => name)).toEqual(["Telma"]);
  expect(stopped).toEqual([expect.stringContaining("Amlong")]);
});

test.each([
  ["Medicines till today          Medicines from today", "Medicines till today"],
  ["Last visit (10/12)            Today (30/12)", "Last visit (10/12)"],
  ["Stopped                       Continue", "Stopped"],
])("of two lists side by side, the old one is told as that: %p", (heads, former) => {
  const { medicines, warnings, unread } = prescribedOn([
    `Dr. Meera Rao
${heads}
Tab Amlong 5    1-0-0         Tab Telma AM     1-0-0
Tab Atorva 10   0-0-1         Tab Rosuvas 10   0-0-1
Tab Pan 40      1-0-0`,
  ]);
  expect(medicines.map(({ name }) => name)).toEqual(["Telma AM", "Rosuvas 10"]);
  expect(warnings).toEqual([`${former}: Tab Amlong 5 1-0-0, Tab Atorva 10 0-0-1, Tab Pan 40 1-0-0`]);
  expect(unread).toEqual([]);
});

test.each([
  ["Stop all previous medicines", 2, "Stop all previous medicines"],
  ["All old medicines stopped", 2, "All old medicines stopped"],
  ["Stop these old medicines", 0, "Stop these old medicines: Tab Telma AM 1-0-0, Tab Rosuvas 10 0-0-1"],
  ["Old medicines stopped", 0, "Old medicines stopped: Tab Telma AM 1-0-0, Tab Rosuvas 10 0-0-1"],
])("%p is said of what stands below it, or of others", (line, count, told) => {
  const { medicines, warnings, unread } = prescribedOn([
    `Dr. Meera Rao\nTab. Pan 40 OD\n${line}\nTab Telma AM 1-0-0\nTab Rosuvas 10 0-0-1`,
  ]);
  expect([medicines.length, warnings, unread]).toEqual([count + 1, [told], []]);
});

test("what may be taken instead of what is forbidden is asked for, and the day of an injection is told", () => {
  const { medicines, warnings, unread } = prescribedOn([
    `Dr. Meera Rao        Date 02/01/2027
Rx
1. Tab. Warf 5 mg     0-0-1
2. Tab. Orofer XT     1-0-0
3. Inj. FERRIC CARBOXYMALTOSE 500 mg   in NS over 30 min, day care   on 09/01/2027, 10 am
ADVICE
- No Brufen, Combiflam, Disprin. For pain or fever only Crocin 500.
- Kulla karna har bar`,
  ]);
  expect(medicines.map(({ name, frequency }) => `${name}: ${frequency}`)).toEqual([
    "Warf: once_daily",
    "Orofer XT: once_daily",
    "Crocin 500: as_needed",
  ]);
  expect(warnings.toSorted()).toEqual([
    "Inj. FERRIC CARBOXYMALTOSE 500 mg in NS over 30 min, day care on 09/01/2027, 10 am",
    "No Brufen, Combiflam, Disprin.",
  ]);
  expect(unread).toEqual([]);
});

test("what a table asks for relatives is no medicine of the patient", () => {
  const { medicines, warnings } = prescribedOn([
    `TB CARD    Ravi Kumar   34 / M
4-FDC            3 tablets together, daily, 56 days
Contacts
Name        Age    Relation    Cough    Treatment
Asha        30     Wife        No       Isoniazid 300 mg 1 daily, 6 months
Kiran       4      Son         No       Isoniazid 100 mg 1 daily, 6 months`,
  ]);
  expect(medicines.map(({ name }) => name)).toEqual(["4-FDC"]);
  expect(warnings).toHaveLength(2);
});

test.each([
  ["Ibuprofen sensitivity", "Your paper says: Ibuprofen sensitivity"],
  ["Ecosprin 75 omitted", "Your paper says: Ecosprin 75 omitted"],
  ["Hold Ecosprin 3 days before extraction", "Your paper says: Hold Ecosprin 3 days before extraction"],
  ["BP tablet from PHC to continue", "It also says: BP tablet from PHC to continue."],
  ["Repeat all", "It also says: Repeat all."],
  ["Buy a strip of Dolo for home", ""],
  ["Multigrain roti 2 at lunch", ""],
])("%p below a list asks for no medicine", (line, told) => {
  const { medications, summary } = read(
    `Dr. Meera Rao MD\nName: Ravi Kumar   52 M   Date 28/12/2026\nRx\nTab. Telma 40   1-0-0   30 days\nTab. Dolo 650   1-1-1   3 days\n${line}\nReview after 1 week`,
  ).aiAnalysis;
  expect(medications?.map(({ name, frequency }) => [name, frequency])).toEqual([
    ["Telma 40", "Morning"],
    ["Dolo 650", "Morning, afternoon, evening"],
  ]);
  expect(summary).toContain(told);
});

test.each([
  [
    "Medicine       Status      Remarks\nTelma 40       Continue    1-0-0\nZyxovelt 10    Stopped     rash",
    "Zyxovelt 10 Stopped rash",
  ],
  [
    "Medicine         Dose   When       Remark\nTab. Telma 40    1      morning    continue\nTab. Amlong 5    1      morning    stop",
    "Tab. Amlong 5 1 morning stop",
  ],
])("a table tells what is over, whatever its name: %p", (table, told) => {
  const over = prescribedOn([table]);
  expect([over.medicines.length, over.warnings]).toEqual([1, [told]]);
});

test("what was given is told as that, and asks for nothing", () => {
  const { medications, keyFindings } = read(
    "Dr. Meera Rao\nName: Ravi   40 M   12/12/2026\nCut on the left hand, cleaned\nInj. TT 0.5 ml IM given\nRx\nTab. Augmentin 625 BD x 5 days\nTab. Dolo 650 SOS\nDressing on alternate days",
  ).aiAnalysis;
  expect(medications?.map(({ name }) => name)).toEqual(["Augmentin 625", "Dolo 650"]);
  expect(keyFindings).toContain("Inj. TT 0.5 ml IM given");
});

test("what is over or not tolerated is told, also where nobody here knows its name", () => {
  const { medicines, warnings, unread } = prescribedOn([
    `Dr. Meera Rao       History : nil        Allergy : ? Sulpha (rash)
Medicine        Morning   Noon   Night
Telma 40        1         -      -
Zyxomet Plus    ** STOP **  (holds metformin)
Voveran         STOP      harms the kidneys. Paracetamol allowed
Purana Zyxovit band karna hai
Do not stop Telma suddenly.`,
  ]);
  expect(medicines.map(({ name }) => name)).toEqual(["Telma 40"]);
  expect(warnings.toSorted()).toEqual([
    "Allergy : Sulpha (rash)",
    "Purana Zyxovit band karna hai",
    "Voveran STOP harms the kidneys. Paracetamol allowed",
    "Zyxomet Plus ** STOP ** (holds metformin)",
  ]);
  expect(unread).toEqual([]);
});

test("what may be stopped together with the medicine above it is asked about", () => {
  const { medicines, stopped, unread } = prescribedOn([
    "Rx\nSTOP: Amlong 5 mg once daily\nTelma 40 mg once daily",
  ]);
  expect({ medicines, stopped, unread }).toEqual({
    medicines: [],
    stopped: ["Amlong 5 mg once daily"],
    unread: ["Telma 40 mg once daily"],
  });
});

test("what plainly is to be taken below a stopped list is asked about, and not told to be stopped", () => {
  const { stopped, unread } = prescribedOn([
    "Rx\nTab. Telma 40 1-0-0\nStop:\nNicardia 10\nFor ten days\nTab. Montek LC   at night",
  ]);
  expect(stopped).toContain("Nicardia 10");
  expect(stopped).not.toContain("Tab. Montek LC   at night");
  expect(unread).toEqual(["Tab. Montek LC at night"]);
});

test("Sat Isabgol is taken every day, though Sat is a day", () => {
  const { medicines } = prescribedOn(["Rx\nSat Isabgol 1 tsp HS"]);
  expect(medicines).toMatchObject([{ name: "Isabgol", time_slots: ["21:00"] }]);
});

test("a misread name is asked about, and a misread strength is none", () => {
  const { medications, summary } = read(
    `${PHOTO}Rx\n1. Tab. 2erodol P 1-0-1\n2. Tab. Eltroxin 50 meg OD\n3. Tab. Amlong S mg OD`,
  ).aiAnalysis;
  expect(medications?.map(({ name, dosage }) => [name, dosage])).toEqual([
    ["Zerodol P", undefined],
    ["Eltroxin", "50 mcg"],
    ["Amlong", undefined],
  ]);
  expect(summary).toContain("whether it says “Zerodol P”; what follows “Amlong”.");
});

test.each([
  "Inj. Lantus 10 units HS, increase to 14 units",
  "Tab. Amlong 5 OD if BP > 150",
  "Tab. Clopidogrel 75 mg OD (stop 5 days before surgery)",
  "Tab. Azithromycin 500 mg OD x 3 days every week",
  "Tab. Eltroxin 100 mcg daily, not on Sundays",
  "Tab. Nicardia 20 mg BD on non-dialysis days",
])("%p has no times, but the doctor's own words", (line) => {
  const [found] = read(`Rx\n${line}`).aiAnalysis.medications ?? [];
  expect([found?.frequency, found?.instructions]).toEqual([undefined, line]);
});

test("a line that may ask for a medicine is never lost without a word, and advice is none", () => {
  const { aiAnalysis } = read(
    "Rx\nTab. Pan 40 OD\nZyxocef 200\nDrink 200 ml water every 2 hours\nSteam inhalation twice a day",
  );
  // It may be listed without times, or asked about.
  expect(JSON.stringify(aiAnalysis)).toContain("Zyxocef 200");
  expect(JSON.stringify(aiAnalysis.medications)).not.toMatch(/water|steam/i);
});

test.each([
  ["Telma OD, Pan HS", "Pan HS"],
  ["Velcoz after lunch and dinner", "Velcoz"],
  ["I would like you to start Velcoz, half a tablet at night with a biscuit", "Velcoz"],
  ["Pain - Combiflam 1 tab", "Combiflam"],
  ["Tab Albendazole 400 stat", "Albendazole"],
  ["Murivenna oil: massage daily before the bath", "Murivenna"],
  ["Take one tablet of Velcoz 75 mcg as soon as you get up, with plain water.", "Velcoz"],
  ["If breathless Lasix 40 and come", "Lasix"],
  ["Rx\nDay 1: Artesunate 4 tab + SP 3 tab\nDay 2: Artesunate 4 tab", "SP 3 tab"],
])("%p is read or asked about", (line, said) => {
  const { medicines, unread } = prescribedOn([
    `Dr. A. Rao, Physician\nRamesh 62 M\nTab. Amlong 5 OD\n${line}\nReview after 1 month`,
  ]);
  expect(JSON.stringify([medicines, unread])).toContain(said);
  expect(medicines[0]).toMatchObject({ name: "Amlong 5", time_slots: ["09:00"] });
});

test("all drops of a table are for home, whatever a hospital does", () => {
  const { medicines } = prescribedOn([
    "EYE HOSPITAL\nDischarge summary\nDiagnosis: Cataract right eye\nOperation: Phaco with IOL 28/12/2026\nDrops      Times a day      Till\nZyxomox      4      15/1\nPred Forte      6      15/2\nNepazyx      3      30/1\nReview on 30/12/2026",
  ]);
  expect(medicines.map(({ name, time_slots }) => [name, time_slots?.length])).toEqual([
    ["Zyxomox", 4],
    ["Pred Forte", 6],
    ["Nepazyx", 3],
  ]);
});

test("what is taken when needed comes on top of what is taken daily", () => {
  const { medicines } = prescribedOn([
    "Dr. N. Nair\nEcosprin 75 afternoon after food\nChest pain: chew one Ecosprin 300 and call 108\nGlimepiride BD off",
  ]);
  expect(medicines).toMatchObject([
    {
      name: "Ecosprin 75",
      time_slots: ["14:00"],
      instructions: expect.stringContaining("If Chest pain: chew"),
    },
  ]);
});

test("a length below several medicines is that of each, and not that until the next visit", () => {
  const list = "Tab Wysolone 10 1-0-0\nTab Pan 40 1-0-0\nTab Ultracet 1-0-1";
  const daysOf = (text: string) => prescribedOn([text]).medicines.map(({ duration }) => duration);
  expect(daysOf(`Dr. Rao\n${list}\n5 days`)).toEqual(["5 days", "5 days", "5 days"]);
  expect(daysOf(`Dr. Rao\n${list}\nReview after\n5 days`)).toEqual([undefined, undefined, undefined]);
});

test.each([
  ["3 yrs / M", "25 ml TDS", "2.5 ml, or 25 ml"],
  ["3 yrs / M", "35 ml SOS", "3.5 ml, or 35 ml"],
  ["45 yrs / M", "25 ml TDS", "2.5 ml, or 25 ml"],
  ["45 yrs / M", "15 ml TDS", undefined],
])("a camera lost the point, where nobody of %s takes so much from a spoon: %s", (age, dose, asked) => {
  const { medicines } = prescribedOn([
    `Dr. Rao\nName: Aarav    Age: ${age}\nCough 3 days\nSyp Ambrodil ${dose}\nSyp Amoxil 5 ml BD`,
  ]);
  expect(medicines.map(({ frequency }) => !frequency)).toEqual([!!asked, false]);
  if (asked) expect(medicines[0]!.instructions).toContain(asked);
});

test("a list that a paper stops is told with what heads it, and a whole one below Rx is never silent", () => {
  const { warnings, medicines } = prescribedOn([
    "Dr. Rao\nRx\nTab. Telma 40 OD\nWe reduce her pills. Out:\nAvil 25 at night\nRosuvas 10 at night",
  ]);
  expect(medicines.map(({ name }) => name)).toEqual(["Telma 40"]);
  expect(warnings.join()).toContain("Avil 25 at night, Rosuvas 10 at night");
  const { unread } = prescribedOn([
    "ONCO-SURGERY FOLLOW UP\nMr. Hegde 63 03/01/2027\nPost-op day 12. Wound clean.\nRx: Tab Tamoxifen 20 mg OD (5 years), Tab Calcium 500 mg BD, Tab Ultracet SOS.\nNext chemo: 20/01/2027.",
  ]);
  expect(unread.join()).toContain("Tamoxifen");
});

test("what was measured beside a list does not part its columns", () => {
  const { medicines } = prescribedOn([
    "Complaints                      Rx\nCough 5 days                    1. Tab Azithromycin 500 mg\nFever 2 days                      1 tab once daily x 3 days\n                                2. Syp Ambrodil S\nTemp 100.4                        10 ml thrice daily x 5 days",
  ]);
  expect(medicines.map(({ time_slots }) => time_slots?.length)).toEqual([1, 3]);
});

test.each([
  ["Morning\nGlycomet 500\nTelma 40\nAfter dinner\nGlycomet 500", ["09:00", "21:00"]],
  ["Before breakfast\nGlycomet 500\nNight\nGlycomet 500", ["08:00", "21:00"]],
  [
    "Name of medicine      2303 Morning     Noon     Night     Days\nTab. Glycomet 500     1                1        1         30\nTab. Telma 40         1                -        -         30",
    ["08:00", "14:00", "20:00"],
  ],
  [
    "Drops        8 am   12 noon   4 pm   8 pm\nTab Ciplox 500   morning and night after food, 5 days\nVigamox       ✓       ✓       ✓      ✓",
    ["09:00", "21:00"],
  ],
])("%j holds each dose of the day", (text, slots) => {
  expect(prescribedOn([`Dr. Rao\n${text}`]).medicines[0]!.time_slots).toEqual(slots);
});

test.each([
  // What begins later is not due today.
  ["Tab. Flunarin 10 HS\nFrom day 5: Tab. Inderal 40 OD", ["Flunarin 10: 1", "Inderal 40: 0"]],
  ["Tab. Telma 40 OD\nTab. Zincovit   start when the rash is better: 1 OD", ["Telma 40: 1", "Zincovit: 0"]],
  [
    "1. Tab. Mox 500 BD\n2. When the course is finished\nTab. Razo 10 OD\n3. Tab. Shelcal OD",
    ["Mox 500: 2", "Razo 10: 0", "Shelcal: 1"],
  ],
  ["TAB. DOLOPAR 650   TDS x 3 days then SOS", ["Dolopar 650: 3"]],
  // Sat isabgol is no Saturday.
  ["Isapgol (sat)   1 sachet HS", ["Isapgol: 1"]],
  ["Rx 1) Telma 40 OD\n2) Ecosprin 75 HS", ["Telma 40: 1", "Ecosprin 75: 1"]],
  [
    "Medicine        Dose          When            Days\nDolo 650        1 - 1 - 1     with food       4, then for headache\nPan 40          1 - 0 - 0     before food     5",
    ["Dolo 650: 3", "Pan 40: 1"],
  ],
  [
    "Name            Qty   Breakfast   Lunch   Dinner   Days\nTAB ZERODOL P   1     After               After    5\nTAB PAN 40      1     Before                       5",
    ["Zerodol P: 2", "PAN 40: 1"],
  ],
])("%j is taken so many times a day", (text, times) => {
  const { medicines, unread } = prescribedOn([text]);
  expect(medicines.map(({ name, time_slots = [] }) => `${name}: ${time_slots.length}`)).toEqual(times);
  expect(unread).toEqual([]);
});

test("a narrow column of small headings is read apart from the medicines beside it", () => {
  const { medications, recommendedLabTests, diagnosis, keyFindings } = read(`Dr. Sen
Ritu Das   36 F   02/01/2027
Allergy          Syp. Bromhexine
none             5 ml thrice daily
Tests            Tab. Telma 40 OD
LFT, VDRL        PLAN
CBC              ECG
BP               Come again in 6 weeks
120/80`).aiAnalysis;
  expect(medications!.map((one) => `${one.name}: ${one.frequency}`)).toEqual([
    "Bromhexine: Morning, afternoon, evening",
    "Telma 40: Morning",
  ]);
  expect(recommendedLabTests).toHaveLength(4);
  expect([diagnosis, keyFindings?.join()]).toEqual([undefined, expect.not.stringContaining("Bromhexine")]);
});

test("tests beside medicines need no heading, and what a medicine is for asks for none", () => {
  const testsOn = (lines: string) =>
    read(`Dr. Sen\nRitu Das   36 F   02/01/2027\n${lines}`).aiAnalysis.recommendedLabTests?.length ?? 0;
  expect(testsOn("Widal           Tab. Taxim-O 200 BD\nLFT, VDRL       Room 9")).toBe(3);
  expect(testsOn("Thyroid         Tab. Thyronorm 50 OD\nSugar           Tab. Glycomet 500 BD")).toBe(0);
});

test("tests beside an allergy are asked for, and a weekday is cut off no line", () => {
  const { summary, recommendedLabTests, recommendations } = read(`Dr. Sen
Ritu Das   36 F   02/01/2027
Tab. Shelcal 500   0-1-0   1 month
Allergy         Investigations
Aspirin         Lipid profile, CBC
Physio: Mon, Thu`).aiAnalysis;
  expect(summary).toMatch(/Your paper says: Allergy: Aspirin$/);
  expect(recommendedLabTests).toHaveLength(2);
  expect(recommendations).toContain("Physio: Mon, Thu");
});

test("in a narrow table, cells go on below their first line", () => {
  const rows = `No   Type      Medicine Name    Dose       Frequency    Duration   Remarks\f
1    TAB       TELMA 40MG       1 Tablet   Once a       30 Days
     Tablet    TABLET                      day
               (TELMISARTAN)               (Before
                                           Breakfast)\f
2    CAP       PAN D CAPSULE    1          Twice a      15 Days    Drink
     Capsule   (PANTOPRAZOLE    Capsule    day                     water
               + DOMPERIDONE)              (Before
                                           Food)\f`;
  const { medicines, unread } = prescribedOn([`OPD Prescription\f\n${rows}`]);
  expect(medicines.map((one) => `${one.name}: ${one.time_slots}, ${one.duration}`)).toEqual([
    "Telma: 08:00, 30 days",
    "PAN D: 08:00,20:30, 15 days",
  ]);
  expect(unread).toEqual([]);
});

test("what is to be avoided ends where medicines with their times begin", () => {
  const { stopped, unread } = prescribedOn([
    "Dr. Rao\nAVOID: Combiflam\nCiprofloxacin\nTab Telma 40 1-0-0\nTab Glycomet 500 1-0-1",
  ]);
  expect(stopped).toEqual(["Combiflam", "Ciprofloxacin"]);
  expect(unread).toHaveLength(2);
});

test("each time of day belongs to the medicine behind it", () => {
  const { medicines } = prescribedOn([
    "Rx\nTab. Dolo 650 SOS\n8 am Pan 40\n8 am, 8 pm Cardivas 3.125\n9 pm Atorva 20",
  ]);
  expect(medicines.map(({ time_slots }) => time_slots)).toEqual([
    [],
    ["08:00"],
    ["08:00", "20:00"],
    ["21:00"],
  ]);
});

test.each([
  [
    "Discharge Summary\nDOB: 04/05/1962\nDate of Discharge: 20/12/2026\nDate of surgery 22/12/2026",
    "2026-12-20",
  ],
  ["Summary of treatment\nAdmitted on   Discharged on\n02/12/2026    09/12/2026", "2026-12-09"],
  ["Hospital summary\nStay: 5 Dec 2026 to 13 Dec 2026\nOperation: 14 Dec 2026", "2026-12-13"],
  ["Discharge sheet\nAdmission / Discharge : 27-11-2026 / 02-12-2026\nVisit: 09-12-2026", "2026-12-02"],
  // With a table of results it is no laboratory's report.
  ["Laboratory, ward 5\nAdmitted 1/12/26, discharged 6/12/26\nHb 12.1\nPotassium 4.2\nTSH 2.1", "2026-12-06"],
])("%j is from the day on which somebody left the hospital: %s", (text, left) => {
  const { day, documentType } = read(text);
  expect([documentType, day]).toEqual(["discharge_summary", left]);
});

test.each([
  ["2026-12-30", true, "Go to a hospital now"],
  // No day is among these, and so it is a paper of today.
  ["", true, "Go to a hospital now"],
  ["03/03/2022", undefined, "If nobody has treated"],
])("a very high potassium of %s: urgent %p, %s", (date, isUrgent, advice) => {
  const { aiAnalysis } = read(
    `Pathology Laboratory  Date: ${date}\nWBC 5.2 4.5 - 11.0\nPotassium 6.9 mmol/L 3.5 - 5.1`,
  );
  expect(aiAnalysis).toMatchObject({ summary: expect.stringContaining(advice) });
  expect(aiAnalysis.isUrgent).toBe(isUrgent);
  expect(aiAnalysis.recommendations![0]).toContain(advice);
});

test.each([
  ["Review after 2 weeks", "2027-01-15"],
  ["Follow-up: 20/01/2027", "2027-01-20"],
  ["Follow up in one month with reports", "2027-01-31"],
  ["Next visit after 10-15 days", "2027-01-11"],
  ["F/U after 7 days for stitches", "2027-01-08"],
  ["Review SOS", undefined],
  ["Review of systems: cough, 3 days", undefined],
])("%j names the next visit: %s", (text, day) => {
  expect(nextVisitOn(`Rx\nTab. Dolo 650 BD\n${text}`, "2027-01-01")).toBe(day);
});

test.each([
  ["Date: 14/12/2026\nFever from 9/12/2026. Fit for duty from 15/12/2026", "2026-12-14"],
  ["17/12/2026\nDiagnosis: Caries\nNext: filling 46 on 27/12/2026", "2026-12-17"],
  ["10/12/2026\nDiagnosis: Dog bite\nInj. Rabipur day 3: 13/12/2026, day 7: 17/12/2026", "2026-12-10"],
  ["Dr. Rao\n12/27/2026\nStitches out 28/12/2026\nTab. Dolo 650 TDS", "2026-12-27"],
  ["HbA1c 8.1 on 10-12-2026\nDate 12-12-2026\nPrinted 20-12-2026", "2026-12-12"],
  ["Ravi K   40 M   12/12/2026\nTab. Augmentin 625 BD\nDressing on 19/12/2026", "2026-12-12"],
  [
    "Date         INR   Dose            Next\n02/12/2026   1.9   Warf 4 daily    16/12/2026\n16/12/2026   2.4   Warf 5 daily    30/12/2026",
    "2026-12-16",
  ],
  ["Post-op follow-up clinic     27/12/2026\nMr. Jacob 58 M   TKR 14/11/2026\nWound healed", "2026-12-27"],
  ["Department of Surgery   29.12.2026\nMrs. Lobo 47 F, Hernioplasty 10.12.2026\nScar dry", "2026-12-29"],
  [
    "Om Rao 49 M\nDate     3 Aug 2026    15 Dec 2026    Range\nHbA1c    8.4           7.1            4 - 5.6",
    "2026-12-15",
  ],
  [
    "Dr. A. Joshi, MD\nPrint Date: 30/12/2026 18:20\nSunil Pawar 44 M\nLabs (12/11/2026): ESR 40\nCXR (15/11/2026): patch\nTab Azee 500 OD x 3 days",
    "2026-12-30",
  ],
])("%j is from the day on which it was written: %s", (text, day) => {
  expect(read(text).day).toBe(day);
});

test.each([
  ["Known: diabetes, BP\nRx\nInj. Mixtard 30/70   18 units before breakfast", undefined],
  ["Get BP / sugar done\nTab. Vertin 16   1-0-1\nR/v   16/12", undefined],
  [
    "Date     Wk    BP       Wt\n16/11    25    110/70   52\n14/12    29    118/76   53.5\nRx\nTab. Folvite 5 mg 1-0-0",
    "118/76 mmHg",
  ],
])("an insulin or a day is no blood pressure: %j", (text, pressure) => {
  const { extractedData, isUrgent } = read(`Dr. Meera Rao, Pune\n${text}`).aiAnalysis;
  expect([extractedData?.blood_pressure, isUrgent]).toEqual([pressure, undefined]);
});

test("a laboratory's call to the doctor is a result too", () => {
  const { isUrgent, testResults } = read(`Sunrise Diagnostics, Nashik      Ph 0253 245678
Patient: Mrs. Kamla Devi      54 Y / F      Date: 31/12/2026
Critical value: potassium 7.4, informed to Dr. Shah on phone
Test      Result      Unit      Normal range
Haemoglobin      12.9      g/dL      12 - 15
Levels above 10 need treatment. Call 98450 11223 for home collection
Dr. Rita Sen, MD (Path)
Timings 7 am to 9 pm. Sunday closed`).aiAnalysis;
  expect([isUrgent, testResults?.map(({ value }) => value)]).toEqual([true, ["7.4", "12.9 g/dL"]]);
});

test("a long row of numbers keeps nobody waiting", () => {
  const start = Date.now();
  read(`AUDIOGRAM\n${"12 ".repeat(31)}\nTab. Pan 40 1-0-0`);
  expect(Date.now() - start).toBeLessThan(20_000);
});

test("what was measured is not lost below a long line, nor beside others", () => {
  const { testResults } = read(`Dr. Meera Rao, Pune
Diagnosis: Heart failure
Breathless on the stairs, sleeps on two pillows. No swelling of the ankles since the last visit
K 7.1      Creat 1.3      Na 136
Rx
Tab. Lasix 40   1-0-0`).aiAnalysis;
  expect(testResults?.map(({ value }) => value)).toEqual(["7.1", "1.3", "136"]);
});

test.each([
  ["29. 12. 26", "2026-12-29"],
  ["Plaster removal 30/12/2026\nDate 20/11/2026", "2026-11-20"],
  // By a hand whose strokes look like a 1
  ["Lata Pawar      181712025", "2025-07-18"],
  ["Lata Pawar      Date: 917126", "2026-07-09"],
])("a camera's %j is a day", (head, day) => {
  expect(read(`City Clinic\n${head}\nRx\nTab. Telma 40 OD`).day).toBe(day);
});

test("the limits of a test send nobody to a hospital", () => {
  const { summary } = read(
    "City Lab\nPregnancy test: positive\nWeek 4: 5 - 426\nWeek 5: 18 - 7,340",
  ).aiAnalysis;
  expect(summary).not.toContain("hospital");
});

test("an illness that is denied is none, and no paper is from the day until which it is valid", () => {
  const { day, aiAnalysis } = read(
    "Date: 12/03/2023  Valid till 1 January 2027\nK/C/O: DM - No, HTN - Yes. IHD: nil\nRx\nTab. Telma 40 OD",
  );
  expect([day, aiAnalysis.diagnosis]).toEqual(["2023-03-12", ["HTN"]]);
});

test("vitamins and salts that were measured are no medicines", () => {
  const report = "Vitamin B12   142 pg/mL   211 - 911\nPotassium   4.1 mmol/L   3.5 - 5.1\nTSH   2.1 mIU/L";
  const { documentType, aiAnalysis } = read(report);
  expect([documentType, aiAnalysis.testResults?.length]).toEqual(["lab_report", 3]);
});

test.each([
  [
    "a laboratory's report that names a ward and a stay",
    `Shanti Hospital
     Inpatient    Ward: Medicine, bed 12    Admitted: 30/12/2026    Hospital Record No: 88123
     Mrs. Kamla Devi   58 Y / F
     Analyte              Result     Flag     Reference interval
     White cells          11.40               4.00 - 10.00 10^9/L
     Haemoglobin          4.8        L        12.0 - 15.0 g/dL
     Platelet count       180000              150000 - 410000 /cumm`,
    "lab_report",
    "Go to a hospital now. Look at: Haemoglobin",
  ],
  [
    "a hospital's table with a column for each day, of which the newest counts",
    `DISCHARGE SUMMARY
     Diagnosis: Acute kidney injury
     Test              28/12/2026    30/12/2026   01/01/2027
     Potassium         4.9           5.8          6.9
     Haemoglobin       5.1           9.5          9.4`,
    "discharge_summary",
    "Potassium: high. Go to a hospital now, unless your doctor knows of it. Discharge",
  ],
  [
    "a hospital's table, with what somebody left with",
    "DISCHARGE SUMMARY\nDiagnosis: Dengue\nTests         On admission   At discharge\nPlatelets     65000          14000",
    "discharge_summary",
    "Platelet Count: low. Go to a hospital now",
  ],
  [
    "a hospital's table with a row for each day",
    "DISCHARGE SUMMARY\nDiagnosis: CKD\nDate         Hb    Potassium\n30/12/2026   8.8   4.9\n01/01/2027   8.5   6.8",
    "discharge_summary",
    "Potassium: high. Go to a hospital now",
  ],
  [
    "a hospital's table whose names have no head",
    `DISCHARGE SUMMARY
     Diagnosis: Urosepsis
                      27/12     29/12     31/12
     Blood count
     Hb               8.1       7.9       6.2
     Platelets        90000     60000     18000`,
    "discharge_summary",
    "Haemoglobin: low; Platelet Count: low. Go to a hospital now",
  ],
  [
    "the newest of several results in a line",
    "DISCHARGE SUMMARY\nDate of discharge: 01/01/2027\nDiagnosis: Dengue\nPlatelets: 90,000 (27/12), 60,000 (29/12), 18,000 (31/12)",
    "discharge_summary",
    "In hospital: Platelet Count 18,000.",
  ],
  [
    "a baby's hospital",
    "DISCHARGE SUMMARY\nBaby of Meena   Age 5 days\nDiagnosis: Neonatal jaundice\nBilirubin at discharge 23 mg/dL",
    "discharge_summary",
    "Total Bilirubin: high. Go to a hospital now",
  ],
  [
    "a value below the days of a stay",
    "DISCHARGE SUMMARY\nName: Ravi Rao   45 Y / M\nDOA 28/12/2026  DOD 01/01/2027\nDiagnosis: Fever\nHb 5.2 at discharge",
    "discharge_summary",
    "Haemoglobin: low. Go to a hospital now",
  ],
  [
    "a hospital's summary that does not say of when it is",
    "DISCHARGE SUMMARY\nDate of discharge: 01/01/2027\nDiagnosis: Anaemia\nInvestigations: Hb 5.0 g/dL, platelets 180000",
    "discharge_summary",
    "In hospital: Haemoglobin 5.0. If it was not measured again since, see a doctor today.",
  ],
  [
    "a hospital's result before what was given for it",
    "DISCHARGE SUMMARY\nDate of discharge: 01/01/2027\nDiagnosis: Chronic kidney disease\nCourse in hospital:\nK 6.8. Inj Calcium gluconate 10 ml x 2 given",
    "discharge_summary",
    "In hospital: Potassium 6.8. If it was not measured again since, see a doctor today.",
  ],
  [
    "a hospital's table, where it was measured on the first of two days alone",
    `DISCHARGE SUMMARY
     Date of discharge: 01/01/2027
     Diagnosis: Gastroenteritis
     Test         Unit      28/12    31/12    Normal
     Creatinine   mg/dL     1.9      1.3      0.7 - 1.3
     Potassium    mmol/L    6.6      -        3.5 - 5.1`,
    "discharge_summary",
    "In hospital: Potassium 6.6. If it was not measured again since, see a doctor today.",
  ],
  [
    "a line of several days with dots",
    "DISCHARGE SUMMARY\nDate of discharge: 28/12/2026\nDiagnosis: Gastroenteritis\nHb 24.12 11.2   26.12 5.1",
    "discharge_summary",
    "In hospital: Haemoglobin 5.1.",
  ],
  [
    "a hospital's summary, unless it was better later",
    "DISCHARGE SUMMARY\nDate of discharge: 01/01/2027\nDiagnosis: Anaemia\nHb 5.0 g/dL\nHb 9.2 g/dL on 31/12/2026",
    "discharge_summary",
    "Discharge Summary. Diagnosis: Anaemia.",
  ],
])("a grave value is told from %s", (_, text, type, summary) => {
  const { documentType, aiAnalysis } = read(text);
  expect(documentType).toBe(type);
  expect(aiAnalysis.summary).toContain(summary);
  expect(aiAnalysis.summary!.startsWith("Discharge")).toBe(summary.startsWith("Discharge"));
});

test.each([
  ["Creatinine 24.12 3.4   26.12 1.6", "1.6"],
  ["Creatinine 24.12 3.4, 26.12 2.0, 28.12 1.6.", "1.6"],
  ["                23.12.26    28.12.26\nCreatinine      3.1         1.5", "1.5"],
  ["Hb 6.4 on 24/12, 8.8 on 28/12 after 2 units PCV", "8.8"],
  ["Hb before 6.2   Hb after 9.4", "9.4"],
  ["Hb before   6.2\nHb after    9.1", "9.1"],
])("of what a hospital measured twice, the newest counts: %s", (results, value) => {
  const { aiAnalysis } = read(
    `DISCHARGE SUMMARY\nRavi Rao   45 Y / M\nDOA 23/12/2026   DOD 28/12/2026\nDiagnosis: Fever\n${results}`,
  );
  expect(aiAnalysis.testResults!.map((result) => result.value)).toEqual([value]);
  expect(aiAnalysis.summary).not.toContain("In hospital");
});

test.each([
  ["First pregnancy, 39 weeks\nLSCS done 28/12", "LSCS done 28/12"],
  [
    "G2P1L1, 38 weeks, previous LSCS\nProcedure: Emergency LSCS on 28/12/2026",
    "Emergency LSCS on 28/12/2026",
  ],
  ["Primi, 39 weeks, in labour\nFTND\nBaby girl 2.9 kg", "Delivery: FTND"],
  ["G2P1L1, 30 weeks pregnancy\nLSCS done 2022, baby 2.8 kg", undefined],
  ["G2P1L1, 30 weeks pregnancy\nObstetric history: LSCS, baby girl 2.8 kg", undefined],
  ["G2P1L1, 33 weeks pregnancy\nLSCS planned on 30/12/2026", undefined],
  ["Primi, 37 weeks pregnancy\nNormal delivery explained. Delivery kit given 30/12/2026", undefined],
  ["G2P1L1, 37 weeks pregnancy\nElective LSCS 04/01/2027", undefined],
])("only a birth during the stay ends a pregnancy: %s", (said, birth) => {
  const { diagnosis = [] } = read(
    `DISCHARGE SUMMARY\nMrs. Meena Rao   26 Y / F\nDOA 27/12/2026   DOD 31/12/2026\nDiagnosis: ${said}`,
  ).aiAnalysis;
  const known = know(
    { gender: "Female", diagnoses: diagnosis.map((name) => ({ name, on: "2026-12-31" })) },
    new Date(now),
  );
  expect(diagnosis.at(-1) === birth).toBe(!!birth);
  expect(known.has("pregnant")).toBe(!birth);
});

test.each(["Tab Dytor 20 mg morning, Tab Aldactone 25 mg noon", "Dytor 20 mg morning, Aldactone 25 mg noon"])(
  "the list of a letter is not lost below prose: %s",
  (list) => {
    const { unread } = prescribedOn([
      `Dear Doctor,\nShe was under our care from 20.12.2026 to 28.12.2026 with heart failure.\nMedicines: ${list}\nDr. R. K. Gupta`,
    ]);
    expect(unread.join()).toContain("Aldactone 25");
  },
);

test("an injection that was given says nothing of the tablets below it", () => {
  const { medicines } = prescribedOn([
    "DISCHARGE CARD\nDOA 24/12/2026   DOD 28/12/2026\nDiagnosis: Pneumonia\nInj TT given\nTab Augmentin 625  1-0-1 x 5 days\nTab Pan 40  1-0-0 x 5 days\nReview after 1 week",
  ]);
  expect(medicines.map(({ name }) => name)).toEqual(["Augmentin 625", "Pan 40"]);
});

test.each([
  ["BP at discharge 146/94", ["Labetalol 100", "Nifedipine R 10"]],
  ["Treated with", []],
])(
  "the only list of a stay is for home, unless what stands above it says that it was given: %s",
  (above, names) => {
    const { medicines, unread } = prescribedOn([
      `DISCHARGE CARD\nDOA 20/12/2026   DOD 28/12/2026\nP1L1, eclampsia\nLSCS on 21/12/2026\n${above}\nTab Labetalol 100 1-1-1\nTab Nifedipine R 10 1-0-1`,
    ]);
    expect(medicines.map(({ name }) => name)).toEqual(names);
    expect(unread.length).toBe(names.length ? 0 : 2);
  },
);

test("who has to go to a hospital now is not told what helps at home", () => {
  const { recommendations } = read(
    "Diagnosis: Severe dengue with shock\nTake her to the nearest hospital now. Nothing by mouth.",
  ).aiAnalysis;
  expect(recommendations!.join("\n")).not.toContain("Drink");
});

test("what is dangerous for a newborn is among the results, with what is normal then", () => {
  const { testResults } = read(
    "City Lab\nBaby of Sunita   Age 4 days\nTotal Bilirubin   24.1 mg/dL   up to 12",
  ).aiAnalysis;
  expect(testResults).toMatchObject([
    { value: "24.1 mg/dL", referenceRange: "up to 20", status: "critical" },
  ]);
});

test("the day of a former result is not that of the paper", () => {
  const { day, aiAnalysis } = read(
    "City Lab\nSodium 118 mmol/L, last 136 on 03/03/2025\nPotassium 4.1 mmol/L",
  );
  expect([day, aiAnalysis.isUrgent]).toEqual([undefined, true]);
});

test("a laboratory's own conclusion is told, whatever stands before and behind it", () => {
  const { summary } = read(`City Pathology Laboratory
    Mr. Ravi Rao   Age/Sex : 24 Y / M
    SGPT   1210   U/L   5 - 45
    SGOT   940   U/L   5 - 40
    Total Bilirubin   7.1   mg/dl   0.2 - 1.2
    Albumin   4.1   g/dL   3.5 - 5.2
    Blood Group   A   Rh(D) Positive
    Interpretation : Findings are of acute viral hepatitis E. Repeat the tests after 3 - 4 days.`).aiAnalysis;
  expect(summary).toMatch(/acute viral hepatitis E.*See a doctor today.*Blood group: A positive/);
});

test("an illness that a biopsy names is told, and one that answers to its treatment is no alarm", () => {
  const biopsy = `City Histopathology
    SKIN BIOPSY   Mrs. Asha Rao 50 F
    MICROSCOPY   Sections show a subepidermal cleft with many eosinophils.
    DIAGNOSIS   BULLOUS LICHEN PLANUS`;
  expect(read(biopsy).aiAnalysis).toMatchObject({
    summary: expect.stringMatching(/^Biopsy. It names: .*LICHEN/),
  });
  const scan = `WHOLE BODY 18F-FDG PET-CT   Ms. Asha Rao   Age/Sex 33 Y / F
    FINDINGS   Mediastinal mass of 3 cm, less avid than before. A 4 mm nodule in the lung, stable.
    IMPRESSION   Complete metabolic response. No new lesion.`;
  expect(read(scan).aiAnalysis).toMatchObject({
    patientInfo: { age: "33 years" },
    summary: expect.stringContaining("answered to its treatment. Tell your doctor at your next visit"),
  });
  const worse = scan.replace("No new lesion", "New lesion in the liver, suspicious for metastasis");
  expect(read(worse).aiAnalysis.summary).toContain("See a doctor this week");
  const partly = scan
    .replace("Complete", "Near complete")
    .replace("No new lesion", "Persistent node in the axilla");
  expect(read(partly).aiAnalysis.summary).not.toContain("next visit");
});

test("a newborn's report is never called empty", () => {
  const { documentType, aiAnalysis } = read(
    "Pathlabs\nBaby of Sita  Age: 3 Days\nBilirubin Total 18.5 mg/dL",
  );
  expect([documentType, aiAnalysis.summary]).toEqual(["lab_report", expect.stringContaining("doctor today")]);
});

test("a lab report keeps what lies outside its range; a number that cannot be right is asked about", () => {
  const { documentType, aiAnalysis } = read(`City Diagnostics   Pathology Laboratory
    Patient Name : ASHA RAO   Age/Gender : 34 Years / Female
    Haemoglobin  9.8  g/dL  12.0 - 15.0
    Platelet Count 250000 /cumm 150000 - 410000
    Potassium 68 mmol/L 3.5 - 5.1`);
  expect(documentType).toBe("lab_report");
  expect(aiAnalysis.testResults).toMatchObject([
    { testName: "Haemoglobin", value: "9.8 g/dL", status: "low" },
    { testName: "Platelet Count", status: "normal" },
  ]);
  expect(aiAnalysis.flaggedValues).toMatchObject([{ name: "Haemoglobin", status: "abnormal" }]);
  expect(JSON.stringify(aiAnalysis.keyFindings)).not.toContain("Potassium");
  expect(aiAnalysis.recommendations).toContainEqual(
    expect.stringMatching(/Potassium: .*does it say 6.8\? If so: Go to a hospital now/),
  );
});

test.each([
  ["X-RAY CHEST\nFindings: No pneumothorax.\nIMPRESSION: Right lower lobe consolidation.", "today"],
  ["CT brain\nImpression: No fracture, post-traumatic subdural haematoma.", "Go to a hospital now"],
  ["CT chest\nImpression: No pneumothorax, embolism or fracture.", "Good news: No"],
  ["USG abdomen\nImpression: Cholelithiasis without cholecystitis.", "at your next visit"],
  ["X-ray wrist\nImpression: No fracture or dislocation seen.", "Good news: No"],
  ["X-ray knee\nImpression: Old healed fracture. Normal study.", "calls what was looked at normal"],
  // Many reports head nothing, and some findings stand in no table.
  ["NCCT HEAD\nBleed of 4 cm in the right thalamus.\nBony calvarium is intact.", "Go to a hospital now"],
  ["CT abdomen\nSummary: Acute thrombosis of the portal vein.", "See a doctor today"],
  ["X-ray hip\nNo dislocation. Fracture of the neck of femur cannot be excluded.", "See a doctor today"],
  ["MRI knee\nConclusion: Complete tear of the ligament.", "See a doctor this week"],
  ["CT chest\nImpression:\nNodular shadow of 3 cm.\nHeart is within normal limits.", "we cannot judge it"],
  // What is not ruled out was not found.
  [
    "USG abdomen\nImpression: Early appendicitis is not ruled out. Gallstones.",
    "not ruled out (appendicitis), gallstones. See a doctor today",
  ],
  ["X-ray wrist\nImpression: Cannot rule out scaphoid fracture.", "broken bone (not ruled out)"],
  [
    "BILATERAL SONOMAMMOGRAPHY\nDense parenchyma. Nodule with ill-defined margins.\nImpression: BIRADS IVa left. Core biopsy recommended to rule out malignancy.",
    "Mammogram. It tells of: a finding that needs more tests. See a doctor this week",
  ],
  // A finding and what it is about can stand in any order, far from each other.
  ["MRI spine\nL4-L5 disc extrusion compressing the cauda equina.", "Go to a hospital now"],
  ["Ultrasound\nPlacenta is anterior and not low lying.", "Ask the doctor who wanted it"],
  ["CT brain\nThe subdural haematoma seen in May has completely resolved.", "what is over: The"],
  ["CT chest\nImpression: Resolution of the pneumothorax. No clot, no embolism.", "is over: Resolution of"],
  ["CT brain\nImpression: Resolved subdural haematoma on the left.", "is over: Resolved subdural"],
  ["CT brain\nImpression: Treated subdural haematoma, with a fresh bleed.", "Go to a hospital now"],
  ["Endoscopy\nImpression: Scar of an old ulcer in the duodenum.", "is over: Scar of"],
  ["Endoscopy\nImpression: Partially healed gastric ulcer.", "can bleed. See a doctor this week"],
  ["Doppler\nImpression: No evidence of DVT.", "Good news: No evidence of DVT."],
  [
    "CT KUB\nImpression: No evidence of ureteric calculus. Bulky left adrenal.",
    "Ask the doctor who wanted it",
  ],
  // What the classes of a scale mean is nobody's, and the class that is named alone is.
  [
    "Mammogram\nImpression: BI-RADS 2, benign\nBI-RADS 1 negative, 2 benign, 3 probably benign, 4 suspicious,\n5 highly suggestive of\nmalignancy",
    "at normal",
  ],
  [
    "Mammogram\nImpression: BI-RADS 4B\nKey\n2   Benign\n3   Probably benign\n4   Suspicious\n5   Highly suggestive of malignancy",
    "It tells of: a finding that needs more tests. See a doctor this week",
  ],
  [
    "Mammogram\nImpression: BI-RADS 1\nCategory 0: incomplete   Category 3: probably benign\nCategory 1: negative   Category 4: suspicious\nCategory 2: benign   Category 5: highly suggestive of malignancy",
    "at normal",
  ],
  [
    "USG thyroid\nImpression: Right nodule TR4, moderately suspicious; left nodule TR5, highly suspicious.",
    "a finding that needs more tests. See a doctor this week",
  ],
  [
    "Mammogram\nRight breast: BI-RADS 2, benign\nLeft breast: BI-RADS 5, highly suggestive of malignancy",
    "probably cancer",
  ],
  ["MRI brain\nCompared to the previous scan there is a new acute infarct.", "Go to a hospital now"],
  // A conclusion holds over what stands above it.
  [
    "Doppler\nMural thrombus in the aorta.\nImpression: Aortic aneurysm 4.6 cm",
    "widened artery. See a doctor this week",
  ],
  // What is asked in one column is answered in the next, or below a head.
  ["CT brain\nMidline shift?      No\nHaemorrhage, contusion    not seen", "Its conclusion stands below"],
  [
    "Trauma CT\n              Yes   No\nHaemothorax         X\nRib fracture  X",
    "a broken bone. See a doctor today",
  ],
  [
    "Venous Doppler\nVein       Thrombus   Flow\nPopliteal  Absent     Present\nFemoral    Absent     Present",
    "cannot",
  ],
  // A city, a name and a place are no findings.
  ["Lifecare, Kochi\nX-RAY CHEST\nImpression: Normal study.", "calls what was looked at normal"],
  [
    `Lifecare Imaging, Kochi      Ph 0484 2345678
Patient: Mr. Thomas K      52 Y / M      Date: 28/12/2026
USG ABDOMEN
Liver is normal in size and echotexture. Gall bladder is well distended.
Both kidneys are normal. No free fluid.
IMPRESSION
Normal study.
Adv: clinical correlation, repeat after one year if needed
Dr. Rita Sen, DMRD
Consultant Radiologist
Thanks for the reference. Not valid for medico-legal purposes.
Apex Clinic and Critical Care, open 24 hours`,
    "calls what was looked at normal",
  ],
  [
    "DEXA scan\nImpression: Osteoporosis, high fracture risk. Risk of hip fracture 8 %",
    "It tells of: weak bones. Tell",
  ],
  [
    "DEXA scan\n10-year probability of major osteoporotic fracture: 9 %\nHip fracture   4.6 %\nImpression: Osteopenia",
    "It tells of: weak bones. Tell",
  ],
  [
    "X-RAY CHEST\nImpression: Normal study.\nDisclaimer: an X-ray does not exclude early pneumonia. Urgent review is suggested if fever persists.",
    "at normal",
  ],
  [
    "ABDOMEN\nFatty liver.\nUltrasound has its limits; tail of pancreas could not be seen. Correlate clinically.",
    "Ultrasound. It tells of: fat in the liver. Tell",
  ],
  ["Mammography\nLeft breast: BI-RADS 4B", "See a doctor this week"],
  ["Mammography\nImpression: BIRADS 1. Routine screening after one year.", "at normal"],
  ["X-ray chest\nImpression: Normal chest radiograph.", "at normal"],
  ["USG abdomen\nImpression: No significant sonological abnormality detected in present scan.", "at normal"],
  ["USG abdomen\nImpression: Ectopic left kidney. No other abnormality.", "Its conclusion stands below"],
  [
    "USG abdomen\nImpression: Gall bladder polyp 3 mm.",
    "mostly harmless. Tell your doctor at your next visit",
  ],
  ["USG abdomen\nImpression: Gall bladder polyp 14 mm.", "look into. See a doctor this week"],
  [
    "X-ray chest\nRight upper zone patchy opacities with a thin walled cavity.\nImpression: Pulmonary Koch's",
    "tuberculosis. See a doctor this week",
  ],
  ["X-ray chest\nPatchy opacity in right lower zone.", "See a doctor today"],
  // What a healthy heart shows too, and what explains the numbers of others.
  ["ECG\nSinus rhythm. T inversion in V1. Within normal limits.", "at normal"],
  ["ECG\nT inversion in V1-V4", "See a doctor today"],
  ["ECG\nT wave inversion V1 V2 V3", "See a doctor today"],
  ["MRI prostate\nImpression: PI-RADS 3 lesion in the left peripheral zone.", "See a doctor this week"],
  [
    "USG KUB\nImpression: Small kidney stone on the left.",
    "a kidney stone. Tell your doctor at your next visit",
  ],
  ["USG thyroid\nImpression: Thyroid is not enlarged.", "It says: Thyroid is not enlarged. Ask"],
  ["USG abdomen\nImpression: Hydatid liver cyst.", "See a doctor this week"],
  // One normal part makes nothing else normal, and takes no finding away.
  ["X-ray knee\nCrack in the upper tibia.\nNo soft tissue abnormality.", "cannot judge it"],
  ["X-ray chest\nHomogeneous opacity in the right lower zone. No bony abnormality.", "See a doctor today"],
  [
    "USG abdomen\nImpression: Left kidney normal. 1 cm calculus in the right ureter.",
    "See a doctor this week",
  ],
  ["Endoscopy\nImpression: Normal study. No H. pylori seen.", "at normal"],
  [
    "Doppler\nImpression: No flow in the left popliteal artery.",
    "blocked artery of a limb. Go to a hospital now",
  ],
  ["2D echo\nImpression: Normal LV function. No RWMA. No PAH.", "at normal"],
  ["USG abdomen\nImpression: Left kidney absent, right kidney normal.", "It says: Left kidney absent"],
  [
    "X-ray leg\nImpression: Plate and screws in situ, fracture line not visible.",
    "It says: Plate and screws",
  ],
  [
    "PET-CT\nImpression: Complete metabolic response in the neck. Avid focus, FDG avid lesion in the liver.",
    "more tests",
  ],
  [
    "CT brain\nImpression: Left cholesteatoma. No significant intracranial abnormality.",
    "look into. See a doctor",
  ],
  [
    "CT brain\nImpression: Xanthomatosis near the vertex. No significant intracranial abnormality.",
    "cannot judge it",
  ],
  ["X-ray chest\nImpression: No active lung lesion.", "calls what was looked at normal"],
  [
    "CT abdomen\nImpression: No significant change in the left renal pathology.",
    "It says: No significant change",
  ],
  [
    "Dr. Rao\nCITY DOPPLER & X-RAY CENTRE\nUSG WHOLE ABDOMEN\nImpression: Tiny concretion in the left kidney.",
    "Ultrasound. It tells of: a kidney stone. Tell",
  ],
  [
    "MRI spine\nImpression: L4-5 disc extrusion compressing the left L5 nerve root.",
    "pressed, a disc that presses out of the spine. See a doctor within 2 weeks",
  ],
  [
    "Carotid Doppler\nImpression: No stenosis. Both carotid arteries less than 50 %.",
    "It says: No stenosis. Both carotid arteries less than 50 %. Ask",
  ],
  [
    "DEXA scan\nL1-L4 T-score -0.4\nImpression: Within normal limits.\nOsteopenia: T-score between -1.0 and -2.5\nOsteoporosis: T-score -2.5 or less",
    "at normal",
  ],
  // Everyday findings, and beside them what nobody here knows.
  ["MRI brain\nImpression: Small vessel ischemic changes.", "small vessels. Tell your doctor at your next"],
  ["USG abdomen\nImpression: Complex renal cyst with solid component.", "See a doctor this week"],
  ["USG KUB\nImpression: BPH. Bladder wall thickening.", "a large prostate. See a doctor this week"],
  [
    "USG abdomen\nImpression: Fatty liver. Ectopic left kidney.",
    "It also says: Ectopic left kidney. Ask your doctor this week",
  ],
  ["Sharma Fracture Hospital\nCT brain\nName: Ramesh Sah\nImpression: Normal study.", "at normal"],
  ["Cardiac MRI\nImpression: Acute myocardial infarct", "It tells of: signs of a heart attack. Go"],
])("%j: %s", (text, summary) => {
  const { documentType, aiAnalysis } = read(text);
  expect(documentType).toBe("imaging_report");
  expect(aiAnalysis.summary).toContain(summary);
});

test.each([
  [
    "HISTOPATHOLOGY\nGross: two cores of the right breast\nMicroscopy: infiltrating nests\nDiagnosis: Ductal carcinoma",
    "Biopsy. It tells of: cancer, or cells that can become it. See a doctor this week",
  ],
  [
    "Biopsy report\nSpecimen: right cheek\nImpression: OSCC, moderately differentiated",
    "It tells of: cancer",
  ],
  [
    "Pap smear\nInterpretation: Negative for intraepithelial lesion or malignancy\nNote: This is a screening test for squamous cell carcinoma. It is not reliable for\nadenocarcinoma.",
    "It tells of: no cancer cells. Tell",
  ],
  [
    "Biopsy report\nClinical diagnosis: ? piles ? bleeding ulcer ? carcinoma\nSpecimen: rectum\nImpression: Mild inflammation",
    "cannot judge it",
  ],
  [
    "Colon biopsy\nSpecimen: three bits of mucosa\nImpression: Chronic colitis. No dysplasia or malignancy.",
    "Its conclusion stands below",
  ],
  [
    "HISTOPATHOLOGY\nSkin, left leg\nMicroscopy: granulomatous inflammation around nerves\nDiagnosis: Borderline tuberculoid leprosy",
    "It tells of: signs of leprosy. See a doctor this week",
  ],
  ["BLOOD CULTURE\nGrowth of Staphylococcus aureus\nLinezolid   S", "germs in the blood. See a doctor today"],
  ["URINE CULTURE\nNo growth after 48 hours", "normal"],
  ["BLOOD CULTURE\nGram negative bacilli seen after 18 hours", "germs in the blood. See a doctor today"],
  ["URINE CULTURE\nReceived in a sterile container\nCandida albicans 10^5 CFU/mL", "cannot judge it"],
  [
    "URINE CULTURE\nOrganism: E. coli\nAntibiotic   MIC\nGentamicin   2   S\nAmikacin   <= 8   S",
    "germs that may need an antibiotic",
  ],
  ["Dear Dr Mehta,\nHis ECG shows ST depression and he has chest pain.", "heart gets too little blood"],
  [
    "Dr. Rao Clinic\nDiagnosis: Acute appendicitis\nB.P.: 190/120\nInj. Pan 40 stat\nRefer now to the civil hospital",
    "An inflamed appendix. Go to a hospital now. Blood pressure: high. ",
  ],
  [
    "Audiogram report\nImpression: Sudden sensorineural hearing loss, right ear",
    "Hearing Test. It tells of: a sudden loss of hearing. See a doctor today.",
  ],
  [
    "City Lab\nHb 13.9 g/dL\nTSH 2.1 µIU/mL\nImpression: Acute leukaemia",
    "It concludes: Acute leukaemia. See a doctor today. We read 2 values. These are",
  ],
  [
    "City Lab\nName: Ramesh Kumar\nHb 13.9 g/dL\nRamesh Kumar   3   10 - 20",
    "We read 1 value. All are in the normal range",
  ],
  [
    "Sun Scans\nMAMMOGRAM\nComplaint: pain on the left\nLeft breast: ill-defined mass of 18 mm.\nBI-RADS: Right 2, Left 4",
    "Mammogram. It tells of: a finding that needs more tests. See a doctor this week",
  ],
  [
    "APPOINTMENT\nDialysis   05 Jan 2027 (Tue)   7:00 AM   Unit 2\nYour CT scan is on 15/01/2027 at 9 am. Stop metformin only\nif your doctor tells you to.",
    "(Tue) 7:00 AM Unit 2; Your CT scan is on 15/01/2027 at 9 am.\n\nYour paper says: Stop metformin only if your doctor tells you to.",
  ],
  [
    "APPOINTMENT\nVisit     Date         Time\nEye OPD   12/01/2027   10:30\nDiet      19/01/2027   11 am\nBring old reports\nPrinted 03/01/2027",
    "appointment is kept as it is. It says: Eye OPD 12/01/2027 10:30; Diet 19/01/2027 11 am.",
  ],
])("what a report says in words is told: %j", (text, summary) => {
  expect(read(text).aiAnalysis.summary).toContain(summary);
});

test.each([
  ["DISCHARGE SUMMARY\nFinal Diagnosis: Dengue fever\nAdvice: Rest", "discharge_summary"],
  ["LAMA SUMMARY\nAdm: 09/12/2026   Left: 11/12/2026\nT. Azithromycin 500 mg OD", "discharge_summary"],
  [
    "IMMUNIZATION CARD\nBCG 11/06/2026\nOPV 1 23/07/2026\nPCV 1 23/07/2026\nParacetamol drops if fever",
    "other",
  ],
  ["Chief complaint: knee pain\nPlan: physiotherapy", "consultation_notes"],
  ["Hb 9.5, TLC 12000", "lab_report"],
  ["TAX INVOICE\nAmount 500\nThank you", "other"],
  // Minerals and vitamins are tests too.
  ["Magnesium\n2.0 mg/dL\nVitamin B12\n412 pg/mL\nCalcium\n9.2 mg/dL", "lab_report"],
  [
    "Sick leave certificate\nI certify that he is suffering from back pain and needs rest",
    "consultation_notes",
  ],
  ["HR 96 bpm  QRS 92 ms  QT/QTc 352/445 ms\n*** ACUTE MI ***", "imaging_report"],
  ["RECEIPT\nX-ray chest PA view   Rs 400\nAmount paid Rs 400", "other"],
  ["Your claim is approved\nAdmitted 2/12/2026, discharged 5/12/2026\nWe paid Rs 41,200", "other"],
  ["Settlement of claim 5521\nDate of admission   2/12/2026\nDate of discharge   5/12/2026", "other"],
  [
    "MEDI TPA\nCashless request: query\nMr. Ravi Pal, 52 M, admitted 28/12/2026\nDiagnosis: Dengue fever\nWe need:\n1. Indoor case papers\n2. Discharge summary",
    "other",
  ],
  [
    "LIFELINE HOSPITAL\nInsurance and cashless desk: 022 4455667\nDISCHARGE SUMMARY\nAdmitted: 26/12/2026   Discharged: 29/12/2026\nDiagnosis: Acute appendicitis\nPlease provide this summary at your next visit.",
    "discharge_summary",
  ],
])("%j is of the type %s", (text, type) => {
  expect(read(text).documentType).toBe(type);
});

test.each([
  ["a clinic's slip", "City Clinic\nName: Ravi 58/M\nDiagnosis: Chest pain\nTroponin T: POSITIVE", [], []],
  [
    "a laboratory's slip that names a medicine",
    "Anand Path Lab\nTest   Value\nINR   8.4   0.8 - 1.2\nOn Tab. Warf 5 mg",
    [],
    [],
  ],
  [
    "a prescription",
    "Dr. Rao, MD\nC/o weakness\nInvestigations: Potassium 7.1 mmol/L, repeat tomorrow\nAdv: ECG\nTab. Telma 40 OD",
    ["Telma 40"],
    ["ECG"],
  ],
  [
    "a name above its result, before a medicine",
    "Dr. Rao, MD\nTROPONIN I (QUANTITATIVE)\nResult : 8.42 ng/mL\nNormal : < 0.04\nInj. TT 0.5 ml given in clinic\nTab. Ecosprin 75 OD",
    ["Ecosprin 75"],
    [],
  ],
  [
    "a letter",
    "Dear Doctor,\nI am sending Mr. Gite to you. He feels weak, and since yesterday his potassium is\n7.2 mmol/L.",
    [],
    [],
  ],
  [
    "a paper with the day of a birth alone",
    "Name: Pooja  DOB: 10/05/1998\nHb 4.1 gm%\nTab. Orofer XT OD",
    ["Orofer XT"],
    [],
  ],
])("%s begins with what cannot wait, and asks for no test that was done", (_, text, medicines, tests) => {
  const { aiAnalysis } = read(text);
  expect(aiAnalysis.summary!.slice(0, 100)).toMatch(/Go to a hospital now|(?:See|to) a doctor today/);
  expect(aiAnalysis.testResults).toHaveLength(1);
  expect(aiAnalysis.medications?.map(({ name }) => name) ?? []).toEqual(medicines);
  expect(JSON.stringify(aiAnalysis.recommendedLabTests ?? [])).toMatch(new RegExp(tests.join(".*")));
  expect(aiAnalysis.recommendedLabTests ?? []).toHaveLength(tests.length);
});

test.each([
  ["Anaemia. Hb 4.1", "Haemoglobin: low. Go"],
  ["Weak for a month. HTN. K 6.9, Creat 6.1", "Potassium: high. Go"],
  ["C/o giddiness with Hb 3.9", "Haemoglobin: low. Go"],
  ["Diagnosis: Severe anaemia (Hb 4.1)", "Haemoglobin: low. Go"],
  ["BP is 190/124", "Blood pressure: high. See"],
  ["When he came, BP 190/124", "Blood pressure: high. See"],
  ["     Target     Today\nBP   <130/80    190/124", "Blood pressure: high. See"],
  ["SpO2 88 %, BP 80/50", "Oxygen: low. Go"],
  [
    "Date         Weeks   BP       Remarks\n07/11/2026   18      128/82   TT1\n05/12/2026   22      192/122  Headache",
    "Blood pressure: high. See",
  ],
  ["BP 70/40, pulse 138", "Blood pressure: low. Go"],
  ["At rest SpO2 93 %", "Prescription"],
  ["BP 190/130, SpO2 90 %", "Blood pressure: high; Oxygen: low. Go"],
  ["GRBS: HI on the glucometer", "Random Blood Sugar: high. See"],
  // What only may come, or is to be reached, nobody has measured.
  ["Come at once if BP is above 180/120", "Prescription"],
  ["Come if breathing is fast or SpO2 below 90", "Prescription"],
  ["Come at once if:\n- chest pain\n- BP 180/120", "Prescription"],
  ["Call us for BP 180/120 or more", "Prescription"],
  ["If BP stays at 190/120, come. Today BP 130/80", "Prescription"],
])("what was measured counts, wherever it stands, and no limit does: %j", (line, start) => {
  const { summary } = read(`City Clinic\n31/12/2026\nTab. Pan 40 OD\n${line}`).aiAnalysis;
  expect(summary!.slice(0, start.length)).toBe(start);
});

const emergency = "An emergency. Go to a hospital now. ";

test.each([
  ["City Clinic\nDate: 31/12/2026\nDiagnosis: Unstable angina\nGo to a heart hospital at once.", emergency],
  ["City Clinic\nDate: 31/12/2026\nDiagnosis: Suspected heart attack\nTab. Ecosprin 325 stat", emergency],
  ["City Clinic\nDate: 31/12/2026\nDiagnosis: NSTEMI\nTab. Ecosprin 75 OD 30 days", ""],
  ["City Clinic\nDate: 31/12/2026\nDiagnosis: Acute respiratory infection\nTab. Azee 500 OD", ""],
  ["Diagnosis: Viral fever\nTab. Dolo 650 TDS\nWarning signs: fits\nGo to a hospital at once", ""],
  [
    "Diagnosis: Migraine\nTab. Naxdom 500 SOS\nGo to a hospital at once for a sudden headache, fits or weakness",
    "",
  ],
  ["LAMA SUMMARY\nAdm: 30/12/2026   Left: 31/12/2026\nDiagnosis: Septic shock", emergency],
  [
    "DISCHARGE SUMMARY\nAdm: 30/12/2026   Left: 31/12/2026\nRelatives take her home at their own risk. She may die.",
    "Left a hospital while in danger. Go to a hospital now. ",
  ],
  [
    "DISCHARGE SUMMARY\nAdm: 30/12/2026   Left: 31/12/2026\nDischarged on request\nDiagnosis: Kidney disease",
    "Left a hospital against advice. See a doctor today. ",
  ],
  ["DISCHARGE SUMMARY\nType of discharge: Normal / LAMA / DAMA\nDiagnosis: Septic shock", ""],
  ["DISCHARGE / DEATH / LAMA FORM\n☑ Discharge ☐ Death ☐ LAMA\nDiagnosis: Acute tonsillitis", ""],
  [
    "REFERRAL LETTER\n31/12/2026\nTo the medical officer\nKindly do the needful for Latha, known diabetic. She has been drowsy since morning.",
    "Signs of danger. Go to a hospital now. ",
  ],
  [
    "School, 31/12/2026\nRohan fell and is sleepy.\nTold parents to take him to hospital now for CT.",
    emergency,
  ],
  [
    "City Clinic, 31/12/2026\nSays she wants to end her life.\nDx: Depression\nTab. Nexito 10 OD",
    "Thoughts of self-harm. See a doctor today. ",
  ],
  [
    "City Clinic, 31/12/2026\nDx: Depression, high risk of suicide. Admission advised\nTab. Nexito 10 OD x 30 days",
    "Thoughts of self-harm. See a doctor today. ",
  ],
  ["City Clinic, 31/12/2026\nDx: Cataract\nAdmission advised for surgery\nTab. Dolo 650 OD", ""],
  [
    "DISCHARGE SUMMARY\nAdm: 28/12/2026   Left: 31/12/2026\nDischarged at the wish of the family\nK 6.6 (critical)",
    "Left a hospital while in danger. Go to a hospital now. Potassium: high. Go to a hospital now, unless your doctor knows of it. ",
  ],
  [
    "Child Clinic, 31/12/2026\nAman, 2 yrs\nPneumonia, breathes fast\nRefer to hospital immediately",
    emergency,
  ],
  ["City Clinic, 31/12/2026\nNo suicidal thoughts.\nDx: Depression\nTab. Nexito 10 OD", ""],
  ["31/12/2026\nUSG: free fluid in the pelvis\nImp: adnexal mass\nAdv: Admit now", emergency],
  ["City Clinic, 31/12/2026\nDiagnosis: Severe pneumonia. Needs ICU and oxygen.", emergency],
  ["Health camp, 31/12/2026\nMunni, 8 months pregnant\nTake her to the district hospital now.", emergency],
])("whoever still has to be in hospital is told so first: %j", (text, urgent) => {
  expect(read(text).aiAnalysis.summary).toMatch(
    new RegExp(`^${urgent}(?:Discharge Summary|Prescription|Doctor's Notes)`),
  );
});

test("an emergency is told with the illness that it is", () => {
  const { findings } = read(
    "City Clinic\n31/12/2026\nDiagnosis: Diabetes, septic shock\nRefer now",
  ).aiAnalysis;
  expect(findings).toEqual(["An emergency (septic shock)"]);
});

test.each([
  [
    "a table below the course of a stay is for home",
    `DISCHARGE SUMMARY\nHospital course: Inj. Monocef 1 g BD.\nWalks well.
     Medicine          M   A   N   Days\f
     Tab. Azee 500     1   0   0   5\f
     Tab. Pan 40       1   0   0   5`,
    ["Azee 500", "Pan 40"],
  ],
  [
    "a dose before a transfer is not, though its sentence goes on in the next line",
    "REFERRAL SLIP\nDiagnosis: Burns\nGiven here: Inj. Avil 2 ml at 2:50\nPM, Tab. Dolo 650 mg one dose",
    [],
  ],
  [
    "what is for home may stand beside the stay",
    `DISCHARGE SUMMARY\f
     Stay                        Take at home
     22/12/2026 to 24/12/2026    Tab. Udiliv 300 twice daily
     Ward treatment              Syp. Looz 10 ml thrice daily
     Inj. Emeset 4 mg            Do not take
     IV dextrose                 Paracetamol, alcohol`,
    ["Udiliv 300", "Looz"],
  ],
  [
    "headings whose blanks a camera lost still head their lists",
    `${PHOTO}DISCHARGE SUMMARY
    VITALS     On admission     On discharge\f
    BP         168/100          124/76\f
    Pulse      102              74\f
    TREATMENTINCCU
    Inj. Clexane 0.6 BD, Tab. Clopilet 300 stat
    DISCHARGEADVICE
    Tab. Rozavel 20 0-0-1`,
    ["Rozavel 20"],
  ],
  [
    "a hospital's card in Hindi tells what was given there",
    "भर्ती 25/12/2026   छुट्टी 28/12/2026\nअस्पताल में दिया: Inj. Monocef 2 g OD\nघर पर लेना है:\nTab. Pan 40 - सुबह - 7 दिन",
    ["Pan 40"],
  ],
  [
    "the small print of a bill asks for nothing",
    "Chemist   TAX INVOICE\nTelma 40   30   214.00\nTotal   214.00\nArticles can be exchanged for 5 days.",
    [],
  ],
  [
    "4.6 H is a high result",
    "BLOOD GAS\nLactate    4.6    H    0.5 - 1.6 mmol/L\npH 7.31  L  7.35 - 7.45",
    [],
  ],
  ["food is no medicine", "Diet plan\n1 pm   1 cup of rice daily\nIron 18 mg, Calcium 800 mg a day", []],
])("%s", (_, text, names) => {
  expect((read(text).aiAnalysis.medications ?? []).map(({ name }) => name)).toEqual(names);
});

test("what was paid for is neither taken nor found", () => {
  const { documentType, aiAnalysis } = read(`Lifeline Hospital   FINAL BILL
    Date of admission: 20/12/2026   Date of discharge: 27/12/2026
    Particulars             Qty   Rate       Amount
    Inj. Ceftriaxone 1 gm   4     65.00      260.00
    Haemoglobin             2     120.00     240.00
    Total                                    500.00`);
  const { medications, testResults, recommendations } = aiAnalysis;
  expect([documentType, medications, testResults, recommendations]).toEqual([
    "other",
    undefined,
    undefined,
    undefined,
  ]);
});

test("what a test found that nobody here knows is told in its own words, and nothing is called all normal", () => {
  const { summary } = read("City Lab\nLeptospira card test - Positive\nHb 13 g/dL").aiAnalysis;
  expect(summary).toMatch(/These are in the normal range.*Leptospira card test - Positive/);
});

test.each([
  "Ph: 022-2654 1180",
  "TSH Diagnostics 98450 11223",
  "Call 1800-209-4455",
  "Emergency 108",
  "Emergency: 108 | Ph: 0484 234 5678",
  "Urea Labs Reg. No. 45678",
  "Ph: 0484-234567, 234568",
])("a letterhead's or foot's numbers are no results, and no reason to see a doctor: %s", (line) => {
  for (const paper of [
    "Rx\nTab. Dolo 650 1-0-1 x 3 days",
    "Haemoglobin   13.9   g/dL   13 - 17\nCreatinine   0.9   mg/dL   0.6 - 1.3",
    "USG abdomen\nImpression: Normal study",
  ])
    for (const text of [`${line}\n${paper}`, `${paper}\n${line}`]) {
      const { summary, testResults = [], recommendedLabTests } = read(text).aiAnalysis;
      expect(summary).not.toMatch(/See a doctor|Not read/);
      expect([testResults.length, recommendedLabTests]).toEqual([
        paper.startsWith("Haemo") ? 2 : 0,
        undefined,
      ]);
    }
});

test("a value beside it makes no laboratory's report of a doctor's alarm", () => {
  const { documentType, aiAnalysis } = read(
    "Dr. Anil Sharma, MBBS\nRavi Kumar, 52 / M   01/01/2027\nCreatinine 1.4\nSeptic shock, source lung",
  );
  expect(documentType).toBe("consultation_notes");
  expect(aiAnalysis).toMatchObject({ isUrgent: true, summary: expect.stringMatching(/^An emergency\. Go/) });
});

test("an organ that a scan calls normal is not told to be missing", () => {
  const { aiAnalysis } = read(
    "ULTRASOUND ABDOMEN\nLiver     Normal\nKidneys   Normal\nImpression\nGallstones",
  );
  expect(JSON.stringify(aiAnalysis)).not.toMatch(/No (?:Liver|Kidneys)/i);
});

test.each([
  ["a note of which only a value is understood", "RBS 480, ketones large\nDKA"],
  [
    "a note that asks for a scan",
    "Weakness of right arm since 2 hours\nImp: Left MCA stroke\nSend for CT brain",
  ],
  [
    "a note that names no treatment",
    "Pain right iliac fossa\nTLC 17000\nAcute appendicitis\nSurgeon opinion",
  ],
  ["a slip that hardly says more", "Newborn 2 days, not feeding, cold to touch\nRefer to SNCU"],
  ["a doctor in doubt", "Chest pain, sweating\n? MI or PE - casualty"],
])("%s says first what cannot wait", (_, said) => {
  const { summary } = read(`Dr. Anil Sharma, MBBS\nDate: 01/01/2027\n${said}`).aiAnalysis;
  expect(summary).toMatch(/^[^.]+\. (?:Go to a hospital now|See a doctor today)/);
});

test.each([
  "K/C/O asthma, epiglottitis in childhood\nFit to travel",
  "Stroke 2 years ago, walks alone\nGo to a hospital if there is sudden weakness",
  "No chest pain or stridor\nReview after a month",
  "Counselled about warning signs: sudden weakness, chest pain with sweating",
  "Tetanus booster due",
  "Ramesh Rao   60 M\nINR 2.4, next test after 4 weeks\nA fall on the head or bleeding - casualty",
])("%j makes no alarm", (said) => {
  const { aiAnalysis } = read(`Dr. Anil Sharma, MBBS\nDate: 01/01/2027\n${said}`);
  expect(aiAnalysis.isUrgent).toBeUndefined();
});

test.each([
  [
    "CT BRAIN PLAIN\nLarge left subdural haematoma of 14 mm with midline shift of 9 mm.",
    "bleeding in the head",
  ],
  ["BLOOD CULTURE\nGram negative bacilli grown after 18 hours", "germs in the blood"],
  ["Unable to move right side since 2 hours\nRefer to medical college now", "Go to a hospital now"],
])("a report that says what was paid is no receipt: %j", (found, told) => {
  const { aiAnalysis } = read(`City Diagnostics\nBill No: 4521\nAmount paid: 3500\n${found}`);
  expect(aiAnalysis.summary).toContain(told);
});

test("a receipt for a scan is none", () => {
  const receipt = "City X-Ray Centre\nRECEIPT NO : 12\nX-Ray chest PA   310\nPAID (CASH) 310";
  expect(read(receipt).aiAnalysis.documentTypeName).toBe("Bill");
});

test("a scan in words that nobody here knows may be urgent", () => {
  const scan = "MRI SPINE\nThe disc fills the canal and squeezes the roots";
  expect(read(scan).aiAnalysis.summary).toMatch(/ask a doctor today/);
});

const FELL =
  "Rao Clinic, Indore\nRavi Kumar, 52 / M\nFell from the roof this morning, one pupil larger\nVomits, sleeps a lot, left hand weak";

test.each([
  ["an emergency that no table names", `${FELL}\n01/01/2027`, "An emergency. Go to a hospital now."],
  ["the same without a date", FELL, "It has no date: if it is old, this may be over."],
  ["the same of long ago", `${FELL}\n01/03/2026`, undefined],
  [
    "what somebody gives medicines for, and sends on",
    `${FELL}\n01/01/2027\nTab. Pantop 40 1-0-0 5 days\nAdmit now to the civil hospital`,
    "An emergency. Go to a hospital now.",
  ],
  [
    "a measured sight is no loss of it",
    "Ravi Kumar, 52 / M   01/01/2027\nHis vision is 6/12 in both eyes. There is a small haemorrhage in the right eye.\nLaser on 11 January",
    undefined,
  ],
  [
    "what is only explained, over, or of others",
    "Rao Clinic, Indore\nRavi Kumar, 52 / M   01/01/2027\nHis father died of a stroke. Fell from the roof in 2019, healed\nSleeps well, walks an hour a day\nCome at once if one side gets weak or you vomit and cannot stay awake",
    undefined,
  ],
])("a doctor's own words are heard: %s", (_, note, said) => {
  const { summary, isUrgent } = read(`Dr. A. Rao, MBBS\n${note}`).aiAnalysis;
  expect(isUrgent).toBe(said && true);
  expect(summary).toContain(said ?? "");
});

test.each([
  [
    "what a doctor fears",
    "The mole on her back has turned black in three months.\nI fear a melanoma. It should be cut out in the next few days.",
    "Cancer, or signs of it. See a doctor this week.",
  ],
  [
    "beside a medicine and a single value",
    "Blood in the stool for 3 months, lost 8 kg\nHard growth in the rectum, biopsy within this week\nHb 9.1\nTab. Orofer XT once daily for 1 month",
    "Cancer, or signs of it. See a doctor this week.",
  ],
  [
    "with something that cannot wait",
    "Lung cancer. Fever since the morning, shivering, very weak.\nPlease admit him at once, he needs antibiotics within the hour.",
    "An emergency. Go to a hospital now.",
  ],
  [
    "and so is tuberculosis",
    "Cough for 5 weeks, evening fever\nSputum AFB 3+, start treatment at the DOT centre",
    "Signs that can mean tuberculosis. See a doctor this week.",
  ],
  [
    "one that is treated",
    "Carcinoma of the colon, third of eight cycles given today.\nTolerated well. Next one on 12 January.\nTab. Emeset 8 mg twice daily for 3 days",
    "Prescription",
  ],
  [
    "what is denied, of others or told to everybody",
    "Comes for her blood pressure, 130/80. No cancer was found.\nHer aunt had breast cancer.\nCancer grows silently for years. Found early, it can be removed.\nTab. Amlong 5 once daily for 1 month",
    "Prescription",
  ],
])("cancer is told as what can wait for some days: %s", (_, note, said) => {
  const { summary = "" } = read(`Dr. A. Rao, MBBS\nMrs. Lata Pawar, 51   30/12/2026\n${note}`).aiAnalysis;
  expect(summary).toMatch(new RegExp(`^${said}`));
});

test.each([
  ["Stay: 20 December (ICU) to 28 December 2026", "Diabetic ketoacidosis, resolved"],
  ["Admitted 20.12.26   Discharged 28.12.26", "Snake bite left foot"],
])("whoever was in hospital is not sent there again: %s", (days, ill) => {
  const { documentType, aiAnalysis } = read(
    `Marudhara Hospital, Jodhpur\nYuvraj Singh, 24 years\n${days}\nHe came drowsy and was treated in the ward.\nOn arrival\nSugar 588, pH 6.98\nDiagnosis: ${ill}\nTab. Pan 40 1-0-0 5 days\nCertificate given for compensation`,
  );
  expect([documentType, aiAnalysis.isUrgent]).toEqual(["discharge_summary", undefined]);
  expect(aiAnalysis.summary).not.toMatch(/today|now/);
});

test.each([
  [
    "in a letter's sentence",
    "Re: Mrs. Annamma, 70 years\nHer potassium was 6.4 yesterday, creatinine 2.1. I have asked her to avoid coconut water.\nDr. S. Pillai",
    /hospital now/,
  ],
  [
    "below the goal of a blood thinner, whatever stands beside that",
    "Target INR    : 2.5 - 3.5            File No : 4411\nDate         INR   Dose\n02/12/2026   2.8   Acitrom 2 mg\n29/12/2026   1.6   Acitrom 3 mg",
    /^INR \(blood thinning\): low/,
  ],
  [
    "beside a medicine",
    "Potassium 2.5 on Lasix 40. He feels weak.\nTelma 40 each morning.",
    /^Potassium: low\. Go to a hospital now/,
  ],
  [
    "of the last visit of a pregnancy",
    "ANC on       Weight   BP       Hb    Urine\n02/11/2026   48       110/70   8.9   Nil\n29/12/2026   50       112/70   6.5   Nil",
    /^Haemoglobin: low\. Go to a hospital now/,
  ],
  [
    "which a paper only asks for",
    "Tab Dolo 650 SOS\nHIV positive? Tell us",
    /^Prescription by Dr\. S\. Pillai\. It names 1 medicine\.$/,
  ],
])("a doctor's paper tells a value %s", (_, said, expected) => {
  const { summary } = read(`Dr. S. Pillai, Kollam   30/12/2026\n${said}`).aiAnalysis;
  expect(summary).toMatch(expected);
});

test("whoever is told when not to take a medicine is not told to take it then", () => {
  const { medicines, warnings } = prescribedOn([
    "Rx\nTab Telma 40 1-0-0\nTab Omnacortil 20 mg 1-0-0 x 1 week, then 10 mg 1-0-0 x 1 week, then stop\nHe must stop Ecosprin before the operation.\nChakkar aaye to Telma na lein\nUlti dast ho to Telma rok dein",
  ]);
  expect(medicines.map(({ name }) => name)).toEqual(["Telma 40", "Omnacortil"]);
  expect(warnings).toEqual([
    "He must stop Ecosprin before the operation.",
    expect.stringContaining("Telma"),
    expect.stringContaining("Telma"),
  ]);
});

test("of a stay, what was measured at discharge is told, not at admission", () => {
  const { aiAnalysis } = read(
    "Rao Hospital   DISCHARGE SUMMARY\nDate of discharge: 31/12/2026\nTest         At admission   At discharge\nSpO2 (air)   82 %           96 %\nBP           86/50          126/80\nTab. Pan 40 1-0-0 5 days",
  );
  expect(aiAnalysis).toMatchObject({ extractedData: { oxygen: "96 %", blood_pressure: "126/80 mmHg" } });
});

test.each([
  // The title names the test, and each row a day.
  [
    "SERUM POTASSIUM - TREND\nDate / time              Result (mmol/L)\n31-12-2026 08:00         4.9\n01-01-2027 08:00         6.7",
    /hospital now\. Look at: Potassium/,
  ],
  [
    "Drug   CICLOSPORIN   Method   LC-MS\nDate         Dose      C0 ng/mL   Target ng/mL   Creatinine mg/dL\n01-12-2026   100 mg    140        100 - 200      1.1\n29-12-2026   100 mg    480        100 - 200      1.9",
    /doctor today\. Look at: CICLOSPORIN, Creatinine/,
  ],
  [
    "Troponin I      1st sample 01:05    18 ng/L     (< 34)\n                2nd sample 04:05    412 ng/L    (< 34)",
    /hospital now\. Look at: Troponin/,
  ],
  [
    "Marker    Result       MoM     Reference MoM\nPAPP-A    0.81 IU/L    0.31    0.5 - 2.0\nTSH       2.1 mIU/L    1.0     0.4 - 4",
    /Look at: PAPP-A/,
  ],
  [
    "Factor IX   0.6 %   50 - 150\nFactor VIII   88 %   50 - 150\nCONCLUSION\nDeficiency of factor IX (< 1 %): severe haemophilia B.",
    /^It concludes: .*haemophilia B/,
  ],
  ["Your potassium is 6.9 mmol/L (normal 3.5 to 5.1) and your sodium is 139 mmol/L.", /hospital now/],
  // "10-01-26" and the others are days, though 26 could be a result.
  [
    "Test              Goal          10-01-26    11-04-26    27-12-26\nPotassium         3.5 - 5.1     4.4         4.9         6.9\nCreatinine        0.7 - 1.3     1.1         -           1.2",
    /We read 2 values\. Go to a hospital now\. Look at: Potassium\.$/,
  ],
  [
    "Results           28 Dec 26      14 Sep 26\nPotassium         6.9            4.9\nCreatinine        1.1            1.0",
    /We read 2 values\. Go to a hospital now\. Look at: Potassium\.$/,
  ],
  // After December comes January, also where the hours stand in a line of their own.
  [
    "Date           31/12      01/01\nTime           06:00      06:00\nSodium         138        119\nPotassium      4.1        6.7",
    /hospital now\. Look at: Sodium, Potassium/,
  ],
  [
    "Test          Nov       Dec       Jan\nCreatinine    1.2       1.9       6.4",
    /doctor today\. Look at: Creatinine/,
  ],
  // A wide range above moves no value, and hours are no stay in hospital.
  [
    "Sample (time) in 8.10 out 9.30\nTest         Result    Unit      Range                                                   Previous\nVitamin D    34        ng/mL     Deficient < 20; Insufficient 20 - 29; Sufficient >= 30    22\nKIDNEYS\nCreatinine   1.1    mg/dL   0.7 - 1.3   1.0\nPotassium    6.9    mmol/L   3.5 - 5.1   4.4",
    /We read 3 values\. Go to a hospital now\. Look at: Potassium\.$/,
  ],
  [
    "Urine routine\nPus cells   40 /hpf\nProtein     Nil\nSugar       Nil\nCulture: Klebsiella pneumoniae > 100,000 CFU/ml\nAmikacin    S",
    /^Its culture tells of: germs/,
  ],
  ["CBNAAT\nMTB            DETECTED LOW\nRIF Resistance INDETERMINATE", /Look at: Tuberculosis, Rifampicin/],
  [
    "Scrub Typhus IgM     OD 2.81      Cut off 0.50      POSITIVE\nHb   13.1   g/dL   13 - 17",
    /doctor today\. Look at: Scrub Typhus/,
  ],
  // Of two samples on one day, what was measured once counts as well.
  [
    "                 27/12 08:20    27/12 11:25    Ref. limit\nTroponin I       6              7              < 34 ng/L\nPotassium        6.9                           3.5 - 5.1 mmol/L",
    /We read 2 values\. Go to a hospital now\. Look at: Potassium/,
  ],
  [
    "Pus cells   40 - 50 /hpf\nCULTURE, URINE\nORGANISM ISOLATED : Escherichia coli (ESBL producer)\nPus cells   40 - 50 /hpf\nAlbumin   Nil\nSugar   Nil",
    /germs that many antibiotics do not stop/i,
  ],
  [
    "Hb   11.0 g/dL   11.5 - 15.5\nHb A2   28.7 %   1.5 - 3.5\n--- OPINION -------------\nHb E trait (carrier state).",
    /^It concludes: Hb E trait/,
  ],
])("a result is told beside its test, wherever a laboratory names that: %j", (said, expected) => {
  const { summary } = read(`SUNRISE PATHOLOGY LAB\nMr. A. Roy   58 M   02/01/2027\n${said}`).aiAnalysis;
  expect(summary).toMatch(expected);
});

test("what its paper calls a high risk is told, though nobody here knows the test", () => {
  const { summary } = read(
    "FIRSTSTEP PRENATAL LAB\nSmoker   no   Diabetes   no\nTSH   2.1 mIU/L   0.4 - 4\nTrisomy 21 (Down)   1 : 41   1 : 250   HIGH RISK",
  ).aiAnalysis;
  expect(summary).toMatch(/^We read 2 values\. Look at: Trisomy.21 \(Down\)/);
});

test.each([
  [
    "Obstetric USG: single live fetus, FHR 144 bpm.\nPlacenta posterior, not low lying.\nLiquor adequate.",
    /^Ultra.*next visit/,
  ],
  [
    "USG pelvis: fetal pole 14 mm. Cardiac activity is not seen.",
    /heartbeat was not seen\. See a doctor today/,
  ],
  [
    "X-ray shoulder\nImpression: Dislocation reduced. No fracture.",
    /^X-Ray\. It tells of what is over: Dislocation reduced\./,
  ],
  ["Scrotal Doppler\nLeft testis enlarged, no colour flow. Right normal.", /twisted.*Go to a hospital now/],
  ["ECG\nIrregularly irregular rhythm, no P waves", /uneven heartbeat\. See a doctor today/],
  ["Colonoscopy\nScope not negotiable beyond 25 cm", /^Endoscopy\..*(?:this week|today)/],
  ["CT brain\nThe bleeding seen on 12/12 has gone.", /^CT Scan\. Its conclusion/],
  ["CT brain\nSubdural haemorrhage over the right convexity.", /bleeding in the head/],
  ["CT abdomen\nThe bowel obstruction has a closed loop.", /a blocked bowel/],
  ["USG obstetric 34 weeks\nLiquor adequate. FHR 60 bpm.", /Go to a hospital now/],
  ["CT abdomen\nGut not viable. Immediate surgery recommended.", /See a doctor today/],
])("a scan is told neither too loud nor too calmly: %s", (scan, said) => {
  expect(read(`Anugraha Scans   Mrs. Divya 27 yrs   30/12/2026\n${scan}`).aiAnalysis.summary).toMatch(said);
});

test("whoever needs intensive care is sent there, and what is no illness stands beside none", () => {
  const { summary, diagnosis } = read(
    "Dr. A. Rao   01/01/2027\nDiagnosis: Severe pneumonia. Needs ICU and oxygen.\nDialysis: Tuesday and Friday",
  ).aiAnalysis;
  expect(summary).toMatch(/Go to a hospital now/);
  expect(diagnosis).toEqual(["Severe pneumonia"]);
});

test("a paper is not from the day on which something begins", () => {
  const paper = "Dr. A. Rao\nCertificate   14/12/2026\nMr. Lal had flu and may work from 21/12/2026";
  expect(read(paper).day).toBe("2026-12-14");
});

test("a list of medicines is never lost below what only looks like a heading", () => {
  const { medicines, unread } = prescribedOn([
    "DISCHARGE CARD\nno  DM ,  no  TB  in  past ,   BP  tablet  never\nTab. Pan 40   1-0-0   5 days\nTab. Dolo 650   1-0-1   3 days",
  ]);
  expect(medicines.length + unread.length).toBeGreaterThan(1);
});

test("a letter is from whoever wrote it, and says what they fear", () => {
  const { doctorInfo, summary } = read(
    "Dr. Asif Rizvi, Barabanki   01/01/2027\nDear Dr. Rizvi\nMr. Nair, 58, has tightness across the chest, twice at rest.\nI am worried that this is unstable angina.\nTab. Ecosprin 75 after lunch\nDr. Mrs. Ira Chaturvedi",
  ).aiAnalysis;
  expect(doctorInfo?.name).toBe("Dr. Ira Chaturvedi");
  expect(summary).toMatch(/^An emergency\. Go to a hospital now/);
});

test.each([
  [
    "a letter to an employer",
    "Mr. Gaikwad, 34, had an operation on his back, healed. He walks without pain.\nHe may work again on the day shift only:\nno lifting above 5 kg, no pushing of loaded trolleys\nno forklift driving, a chair with back rest",
  ],
  [
    "what heads the signs of danger",
    "Dr. A. Rao\nDiagnosis: CKD stage 3\nRx\nTab. Telma 40 1-0-0 x 30 days\n[GO TO HOSPITAL AT ONCE]   Breathless lying down, very little urine, confusion",
  ],
  [
    "the record of an operation",
    "OPERATION RECORD   Savita Mane   28 yr\nOperation: Emergency LSCS under spinal\nBaby out 2.16 am, cried at once\nUterus closed in 2 layers, blood loss 600 ml\nNBM 6 hours, sips then liquid",
  ],
  [
    "a leaflet",
    "LOW SUGAR: KNOW IT, TREAT IT\nSugar below 70 is too low. It can come from too much insulin or a late meal.\nSigns can be shaking, sweating, hunger and confusion.\nMetformin may upset the stomach in the first weeks.\n1. Take 3 teaspoons of sugar in water.\n2. Wait 15 minutes. Test again.\nNever pour anything in the mouth of a person who is not awake. Call 108.\nGo to a hospital the same hour.",
  ],
  ["what a laboratory was sent", "Name: Suresh Kale\nSputum\nHb 14"],
  [
    "what a laboratory prints for all",
    "Mr. Rao 44 M\nFever panel\nPatients with positive malaria must be referred to a hospital at once.",
  ],
])("%s is no emergency", (_, paper) => {
  expect(read(`Kalinga Health Centre, Cuttack   31/12/2026\n${paper}`).aiAnalysis.isUrgent).toBeUndefined();
});

test.each([
  "Hb was 6.6 and is now 11.1",
  "Sodium 108 on 6th, 121 on 8th, 136 on 12th",
  "Worst platelets 18,000",
])("what a hospital has mended asks for nothing: %s", (said) => {
  const { summary } = read(
    `Sanjeevan Hospital   DISCHARGE CARD\nMr. Kale 45/M   Dt of admission 20/12/26   Dt of discharge 28/12/26\nDiagnosis: Malaria\n${said}\nTab. Pan 40 1-0-0 5 days`,
  ).aiAnalysis;
  expect(summary).toMatch(/^Discharge Summary/);
});

test("the summary of a death sends nobody to a hospital", () => {
  const paper = "ESI Hospital\nDEATH SUMMARY   Late Mr. Rao 70 M\nIntracerebral haemorrhage, BP 220/130";
  expect(read(paper).aiAnalysis).toMatchObject({
    documentTypeName: "Death Summary",
    summary: expect.any(String),
  });
  expect(read(paper).aiAnalysis.isUrgent).toBeUndefined();
});

test("what a laboratory concludes needs no better photo", () => {
  const paper =
    "SICKLE CELL LAB   30/12/2026\nHb A0   54.8 %\nFindings are in keeping with SICKLE CELL TRAIT";
  expect(read(paper).aiAnalysis.summary).toMatch(/^It concludes: .*SICKLE CELL TRAIT(?!.*photo)/);
});

test.each([
  [
    "Baby of Rekha, 4 days. Yellow to the soles, sleeps all day, weak cry. Bilirubin meter 24. Go to SNCU straight away.",
    true,
  ],
  [
    "Dr. Bose. Mr. Pal 66. Comes for his blood pressure. 130/80. Feels well. Walks daily. Next visit in 3 months.",
    undefined,
  ],
])("a slip can say all in one line: %s", (slip, isUrgent) => {
  expect(read(`30/12/2026 ${slip}`).aiAnalysis.isUrgent).toBe(isUrgent);
});

test.each([
  ["Mast. Arnav Rao   4 Yrs / Male", "Arnav Rao"],
  ["Child   Arnav Rao   Age   1 year", "Arnav Rao"],
  ["Child: crying since 2 days", undefined],
  ["Arnav Rao   4 yr 2 m   Male   15 kg", "Arnav Rao"],
  ["ARNAV RAO, 4 years, 15 kg", "Arnav Rao"],
  ["Pt. Ku. Tara Rao           5 Y", "Tara Rao"],
  ["Name Arnav s/o Dinesh   Age 4 y", "Arnav"],
  ["Baby Tara   wt 9 kg", "Tara"],
  ["Growth Chart   4 yrs   15 kg", undefined],
  ["Asha Devi   Age 40 Yrs", "Asha Devi"],
  ["This is to certify that Mr. Amit Sen, 40 yrs, has fever", "Amit Sen"],
  // Of a grown-up, one word can be anything.
  ["Emergency   40 M", undefined],
  ["Wt 15 kg   4 yrs   Mother: Asha Rao", undefined],
])("a child has a name, too: %s", (line, name) => {
  const paper = `Dr. Menon, Child Specialist   30/12/2026\n${line}\nFever since 2 days\nSyp. Calpol 5 ml SOS`;
  expect(read(paper).aiAnalysis.patientInfo?.name).toBe(name);
});

test("a complaint is no diagnosis, and a positive test beside a negative one is told", () => {
  const { diagnosis, summary } = read(
    "Dr. Menon   30/12/2026\nK/C/O HTN since 2019. C/o tingling hands\nMalaria card negative   Widal positive\nTab. Telma 40 1-0-0",
  ).aiAnalysis;
  expect(diagnosis).toEqual(["HTN since 2019"]);
  expect(summary).toContain("It also says: Widal positive");
});

test("what a doctor wrote on a laboratory's report is told, too", () => {
  const { documentType, aiAnalysis } = read(
    "JAI LAB   30/12/2026\nMr. Rao 58 M\nTroponin I   1240 ng/L   < 19\nCreatinine   1.0 mg/dL   0.7 - 1.3\nGCT (75 gm, 2 hrs)   : 128 mg/dl\nIron deficiency anaemia",
  );
  expect(documentType).toBe("lab_report");
  expect(aiAnalysis.summary).toMatch(/^We read 3 values.*It also names: Iron deficiency anaemia/);
});

test("a policy is no discharge summary, though it speaks of stays in hospital", () => {
  const { documentType, aiAnalysis } = read(
    "Nilgagan General Insurance\nHealth Insurance Policy Schedule\nPeriod of insurance 01/11/2025 to 31/10/2026\nSum Insured   Rs. 5,00,000\nWhat is covered\nHospitalisation for more than 24 hours\nDay care procedures\nNot covered\n Cosmetic surgery and weight loss surgery\n Infertility treatment and IVF\nHow to claim: call within 24 hours of admission.",
  );
  expect([documentType, aiAnalysis.documentTypeName]).toEqual(["other", "Insurance Paper"]);
});

test.each([
  ["Inj. Voveran stat, Tab. Zerodol P BD x 5 days", "Zerodol P"],
  ["Inj. Emeset stat given; Tab. Emeset 4 TDS x 2 days", "Emeset 4"],
])("a tablet behind what was given on the spot is taken at home: %s", (line, name) => {
  const { medicines } = prescribedOn([`Dr. Rao   30/12/2026\nMr. Iqbal 55 M\n${line}`]);
  expect(medicines).toMatchObject([{ name, time_slots: expect.anything() }]);
});

test("how much of a medicine is in the blood is told, and its dose is none", () => {
  const said = (line: string) =>
    read(`Dr. Rao   30/12/2026\nArjun Nair 27 M\nTab. Lithosun SR 400 0-0-2\n${line}`).aiAnalysis.summary;
  expect(said("S. lithium 1.9 mmol/L, TSH 3.1")).toMatch(
    /no range for: lithium 1\.9 mmol\/L\. Ask your doctor/,
  );
  expect(said("Syp. Phenytoin 125 mg/5 ml 3 ml BD")).not.toContain("no range");
});

test("who has a day of delivery on her card is pregnant, and her blood pressure cannot wait", () => {
  const card =
    "Asha Rao 34 F   LMP: 01/06/2026   EDD: 08/03/2027\n30/12/2026   BP 164/112\nTab. Labetalol 100 mg BD";
  expect(read(card).aiAnalysis.summary).toMatch(/^Blood pressure: high\. Go to a hospital now/);
});

test.each([
  "REVIVE PHYSIO\nExercise      Reps    Sets    Frequency\nBridging      12      3       2 times\nHeel slides   15      2       1 time",
  "PEARL DENTAL\nAnjali 19 F\nScaling and polishing done\nBraces: upper wire changed\nNext: 4 weeks",
])("a paper that worries nobody is kept as it is, and asks for no medicine: %j", (paper) => {
  const { summary, medications, isUnread } = read(paper).aiAnalysis;
  expect([summary, medications, isUnread]).toEqual([
    expect.stringContaining("kept as it is"),
    undefined,
    undefined,
  ]);
  expect(read(`${paper}\nFever, cannot open the mouth, go to casualty today`).aiAnalysis.summary).toMatch(
    /^An emergency/,
  );
});

test("a diet that is told above tablets makes no plan of a prescription", () => {
  const text = "Ravi 45 M\nDiet as per chart, less salt\nTab. Telma 40 OD\nTab. Ecosprin 75 OD\nGlycomet 500";
  expect(prescribedOn([text]).medicines.map(({ name }) => name)).toContain("Glycomet 500");
});

test.each([
  ["CONSENT FORM FOR SURGERY\nPatient: Mrs. Kavita Rao, 44 F\nI agree to the operation.", "Consent Form"],
  ["CLAIM FORM - PART A\nName: Ramesh Patil\nDate of admission: 12/12/2026", "Insurance Paper"],
  [
    "DISABILITY CERTIFICATE\nShri Ramesh Patil, 52 M has a locomotor disability of 40 %.",
    "Medical Certificate",
  ],
])("a paper is called what its head says: %s", (text, name) => {
  expect(read(text).aiAnalysis.documentTypeName).toBe(name);
});

test.each([
  ["TRIPLE MARKER TEST\nTrisomy 21 risk: 1 in 180   Screen positive", /^Pregnancy Screening.*raised chance/],
  ["NIPT\nTrisomy 21: Low risk\nHigh risk: > 1 in 250", /low chance of a chromosome problem. Tell/],
  ["Urine c/s: Klebsiella 10^5 cfu/ml. R: Cipro", /germs that may need an antibiotic/],
  ["Beta HCG   4560 mIU/mL\nNon-pregnant: < 5\n3-4 weeks: 9 - 130", /Look at: Pregnancy Hormone/],
  ["HPLC\nHbA   45 %\nHbS   48 %", /Look at: Hb S \(sickle cells\)/],
  ["DEXA SCAN\nRegion   BMD   T-score\nL1-L4   0.812   -2.9", /weak bones/],
  ["CHEST X RAY PA\nRight upper lobe cavity. Suggest sputum AFB", /^X-Ray.*tuberculosis/],
  ["HRCT Chest\nGround glass opacities in both lower lobes, CORADS 5", /a lung infection/],
  ["OPD card\nCa rectum, post CRT. MRI: good response. Plan surgery", /^Doctor's Notes/],
  ["Says life is not worth living\nCap Flunil 20 OD", /^Thoughts of self-harm/],
  [
    "MRI BRAIN\nClinical history: ? stroke, ? tumour\nNo acute infarct. Normal study.",
    /^MRI Scan.*normal\.$/,
  ],
  ["H1N1 RT-PCR: DETECTED", /Look at: Flu/],
  ["Chikungunya IgM   Positive", /Look at: Chikungunya/],
  ["USG ABDOMEN\nGall bladder calculi, wall 6 mm, pericholecystic fluid", /inflamed gallbladder.*today/],
  ["NT SCAN\n12 weeks. NT 3.8 mm. Nasal bone absent", /raised chance of a chromosome problem/],
  ["NT SCAN\n12 weeks. NT 1.4 mm. Nasal bone seen", /a normal fold/],
  ["FIBROSCAN\nLiver stiffness 14.2 kPa", /a stiff liver/],
  ["CAROTID DOPPLER\nLeft ICA 80 % stenosis", /too little blood.*this week/],
  ["OCT MACULA\nCystoid macular edema RE", /^Eye Scan.*the retina/],
  [
    "ECHO\nMitral valve thick, opening severely reduced. EF 60 %",
    /tells of: a heart valve that works badly\. /,
  ],
  ["Inv: Scrub typhus IgM positive\nTab Doxy 100 BD", /^Scrub typhus IgM: positive. See a doctor today/],
  ["Allergen   Result   Class\nPeanut   12.50   3\nTotal IgE   480   < 100", /Look at: Peanut/],
  ["ESTIMATE OF TREATMENT COSTS\nX-ray   500\nRoom   4000", /^This bill is kept/],
  ["TAX INVOICE\nBi11 No: 11827\nPAN 40 TAB   15   11.30   169.50\nTotal 169.50", /^This bill is kept/],
  ["TMT REPORT\nBP at peak 190/90. Negative for ischemia", /^ECG. It calls what was looked at normal/],
])("what was tested or seen is told: %s", (text, told) => {
  expect(read(`City Lab   30/12/2026\nMrs. Asha Rao 29 F\n${text}`).aiAnalysis.summary).toMatch(told);
});

test.each([
  ["Certified that Amit Jain is suffering from viral fever and advised rest", "viral fever"],
  ["I certify that Smt. Lata Kale suffering from acute back pain needs rest for 7 days", "acute back pain"],
  [
    "This is to certify that Mr. Om Rao, 33 yrs, was under my treatment for typhoid fever from 10/12/2026",
    "typhoid fever",
  ],
])("a certificate names whose it is, and the illness: %s", (text, illness) => {
  const { patientInfo, diagnosis } = read(`Dr. Rao, Pune   30/12/2026\nCERTIFICATE\n${text}`).aiAnalysis;
  expect(diagnosis).toEqual([illness]);
  expect(patientInfo?.name).toMatch(/^(?:Amit Jain|Lata Kale|Om Rao)$/);
});

test.each([
  ["# distal radius right\nPOP slab", ["Fracture distal radius right"]],
  ["k/c/o CKD stage 4, DM\nAvoid NSAIDs\nCST", ["CKD stage 4", "DM"]],
])("who has treated somebody wrote notes: %s", (text, found) => {
  const { aiAnalysis } = read(`Dr. Shah   30/12/2026\nMs Riya 24 F\n${text}`);
  expect(aiAnalysis).toMatchObject({ documentTypeName: "Doctor's Notes", diagnosis: found });
  expect(aiAnalysis.summary).not.toContain("today");
});

test.each([
  ["Fracture shaft of tibia (R). Nailing done.", ["Fracture shaft of tibia (R)"]],
  ["Chest pain since 2 days, breathlessness. ECG normal.", undefined],
  ["The wound was healthy and the drain was removed. Wound dressing changed on day 3.", undefined],
])("a discharge card that heads nothing tells the illness, and no complaint: %s", (line, found) => {
  const card = `City Hospital   30/12/2026\nDISCHARGE CARD\nMr Om 35 M\n${line}`;
  expect(read(card).aiAnalysis.diagnosis).toEqual(found);
});

test("a letter of an insurer sends nobody to a hospital, and 'K+ this week' is no result", () => {
  const letter =
    "Star Health   30/12/2026\nPre-authorisation letter\nPatient: Amit Jain. Diagnosis: Acute appendicitis";
  expect(read(letter).aiAnalysis).toMatchObject({
    documentTypeName: "Insurance Paper",
    patientInfo: { name: "Amit Jain" },
  });
  const visit = "Dr. Rao   30/12/2026\nTab Telma 40 OD\nINR Monday 11 January. K+ this week.";
  expect(read(visit).aiAnalysis.testResults).toBeUndefined();
});

test("a warning at the end of a discharge summary names no illness", () => {
  const { diagnosis, recommendations, summary } = read(
    "City Hospital   30/12/2026\nDISCHARGE SUMMARY\nMr. Rohit 55 M\nDiagnosis: Inguinal hernia\nFever, swelling or bleeding - come to hospital at once\nReview on 08/01/2027 with S. creatinine",
  ).aiAnalysis;
  expect(diagnosis).toEqual(["Inguinal hernia"]);
  expect(recommendations).toEqual(["Review on 08/01/2027 with S. creatinine"]);
  expect(summary).toContain("Your paper says: Fever, swelling or bleeding - come to hospital at once");
});

test("when to come back is told whole", () => {
  const review = [
    "Review 2 February with Dr. Sen",
    "Earlier if sleepy in daytime, blue lips or swollen legs",
  ];
  const { recommendations, summary } = read(
    `City Hospital   30/12/2026\nDISCHARGE SUMMARY\nMr. Rohit 55 M\nDiagnosis: Cataract\n${review.join(". ")}`,
  ).aiAnalysis;
  expect(recommendations).toEqual(review.slice(0, 1));
  expect(summary).toContain(review[1]);
});

test("the day of a test is no result, and a prescription that tells of a culture stays one", () => {
  const { documentType, aiAnalysis } = read(
    "Dr. Rao   30/12/2026\nMs Priya Sen, 24 F\nPus c/s: Staph aureus, sensitive Clindamycin\nAdv: urine culture if fever\nTab Dalacin 300 1-1-1\nCreatinine: 3 September",
  );
  expect([documentType, aiAnalysis.testResults]).toEqual(["prescription", undefined]);
});

test("whose paper it is and how far a pregnancy has come is no medicine that was not read", () => {
  const slip = "Matri Clinic\nAsha Rao 34 F   G2P1   22 weeks   30/12/2026\n1. Tab. Autrin OD after lunch";
  expect(prescribedOn([`${slip}\n2. Tab. Shelcal 500 BD, not with iron`]).unread).toEqual([]);
});

test("a medicine that others often stop is taken where no word stops it", () => {
  const { medicines, unread } = prescribedOn(["Tab Telma 40 OD\nBetnovate apply on the rash BD"]);
  expect([medicines.length, unread]).toEqual([2, []]);
  expect(prescribedOn(["Tab Telma 40 OD\nOut:\nVoveran 50 BD"]).medicines).toHaveLength(1);
});

test.each([
  [
    "CSF ANALYSIS   Mr. Bir 20 M\nCells 1200/cumm\nProtein 210 mg/dL\nGlucose 18 mg/dL",
    /Go to a hospital now.*Spinal Fluid/,
  ],
  [
    "Your fasting sugar is 134 mg/dL and your HbA1c is 7.2 %. Your creatinine is 0.9 mg/dL.",
    /We read 3 values\. Look at: Fasting Blood Sugar, HbA1c/,
  ],
])("results are told, or said to be unknown: %s", (report, said) => {
  expect(read(`City Lab   30/12/2026\n${report}`).aiAnalysis.summary).toMatch(said);
});

test.each([
  ["Biopsy: right breast\nInfiltrating adenocarcinoma", /^Biopsy.*cancer.*See a doctor this week/],
  [
    "PAP SMEAR\nSpecimen adequacy : Satisfactory\nGeneral : NILM\nOrganisms : Shift in flora suggestive of bacterial vaginosis\nOthers : Reactive cellular changes",
    /^Cell Test[^.]*\. It tells of: no cancer cells, germs that can be treated\. Tell your doctor at your next visit\.$/,
  ],
  ["PAP SMEAR\nHSIL", /^Cell Test.*cancer.*See a doctor this week/],
  ["PAP SMEAR\nNILM", /^Cell Test.*no cancer cells/],
  ["FNAC right breast\nFibroadenoma", /without cancer. Tell your doctor at your next visit/],
  // Whoever treats it wrote that.
  ["Biopsy: fibroadenoma\nTab. Augmentin 625 BD 5 days", /^Prescription/],
  ["Lump in the breast\nAdv: biopsy, to rule out carcinoma", /^(?!Biopsy)/],
])("a report on tissue can be short: %j", (report, said) => {
  expect(read(`City Lab\nMrs. Asha Rao   46 F   30/12/2026\n${report}`).aiAnalysis.summary).toMatch(said);
});

test.each([
  ["2D ECHO\nLVEF 60%\nImpression: Concentric LVH, grade I diastolic dysfunction", /next visit/],
  ["2D ECHO\nGlobal hypokinesia, LVEF 38%\nImpression: Moderate LV dysfunction", /within 2 weeks/],
  ["HRCT CHEST\nImpression: Post infective fibrotic changes in the right upper lobe", /next visit/],
  ["MRI PROSTATE\nFocus with restricted diffusion\nImpression: PI-RADS 4 lesion", /this week/],
  ["MRI BRAIN\nRestricted diffusion in the left MCA territory", /hospital now/],
  ["PULMONARY FUNCTION TEST\nInterpretation: Moderate obstruction with good reversibility", /within 2 weeks/],
  ["USG GALL BLADDER\nImpression: Chronic cholecystitis", /^(?!.*bladder that)/],
])("what most scans say has its own haste: %j", (scan, said) => {
  expect(read(`City Scans\nAsha Rao   56 F   30/12/2026\n${scan}`).aiAnalysis.summary).toMatch(said);
});

test("glasses are no illness, and a discharge card says when to come back", () => {
  const glasses = "Asha Rao   47 F   30/12/2026\n      SPH    CYL    AXIS\nRE   +1.25  -0.50  90\nLE   +1.00";
  expect(read(glasses).aiAnalysis.documentTypeName).toBe("Prescription for Glasses");
  const { recommendations, summary } = read(
    "DISCHARGE CARD\nAsha Rao   47 F   DOA 27/12/2026   DOD 30/12/2026\nDiagnosis: Gastroenteritis\nReview after 5 days in medicine OPD, first floor. Come at once if you vomit or faint.\nTab. Pan 40 1-0-0",
  ).aiAnalysis;
  expect(recommendations).toEqual(["Review after 5 days in medicine OPD, first floor"]);
  expect(summary).toContain("Come at once if you vomit or faint");
});

test("what a day in hospital asks for at home is not lost below what was given there", () => {
  const { medications } = read(
    "DAY CARE CHEMOTHERAPY\nUsha Rani   51 F   30/12/2026\nCa breast, cycle 3 of 4\nHb 10.1   TLC 3,100   Plt 1.9 lakh\nGiven: Adriamycin 90 mg\nHome: Tab Emeset 8 mg BD x 3 days",
  ).aiAnalysis;
  expect(medications).toMatchObject([{ name: "Emeset" }]);
});

test.each([
  ["Tab. Telma 40   1-0-0", true],
  ["Tab. Lariago 250   4 tab today", false],
])("only who gives medicines for malaria has seen to it: %s", (medicine, isAlarming) => {
  const { summary } = read(
    `PHC Rampur   30/12/2026\nMr Om 35 M\nMalaria antigen: P. falciparum positive\n${medicine}`,
  ).aiAnalysis;
  expect(summary!.includes("See a doctor today")).toBe(isAlarming);
});

test("what a hospital's bill lists with its times is no prescription", () => {
  const { documentType, aiAnalysis } = read(
    "PROVISIONAL BILL   City Hospital\nMaya Wasnik   IP 3391   Adm 24/12\nDelivery package   18,000\nTab Labebet 100   BD x 4 days   8   96\nTab Combiflam   TDS x 2 days   6   19\nTotal 18,115   Paid 18,000   Due 115",
  );
  expect([documentType, aiAnalysis.medications]).toEqual(["other", undefined]);
});

test("whoever may not go home has left no hospital, and their blood pressure counts", () => {
  const { documentType, aiAnalysis } = read(
    "Heart camp   30/12/2026\nName Murugesan   Age 49\nPressure: 224 / 136\nHead heavy since 2 days\nNOT to go home. Admission at Amman Hospital",
  );
  expect(documentType).not.toBe("discharge_summary");
  expect(aiAnalysis.summary).toContain("Blood pressure: high. See a doctor today");
});

test("whoever leaves a hospital against advice is sent back, whatever their paper is called", () => {
  const { isUrgent } = read(
    "SURYA HOSPITAL\nKishan 38 M   LAMA on 31/12/2026\nAcute pancreatitis, severe. Relatives want to leave against medical advice.",
  ).aiAnalysis;
  expect(isUrgent).toBe(true);
});

test.each([
  "Came with snake bite right foot 2 hrs back\nNot clotted after 20 minutes",
  "Blood does not clot, ASV 10 vials started\nReferred to the medical college by 108",
  "Last drink yesterday, tremors, sees insects on the wall\nDelirium tremens. To be admitted today",
  "Black left great toe, fever. Wet gangrene. Advised admission, patient not willing\nTab. Augmentin 625 BD",
])("what cannot wait is told first: %j", (note) => {
  const { summary } = read(`Govt Hospital Jalna\nSuman Pawar  30/F   01.01.27\n${note}`).aiAnalysis;
  expect(summary).toMatch(/^[^.]+\. Go to a hospital now/);
});

test.each([
  ["Hard lump in the neck, ? lymphoma\nSee Dr. Mehta today itself", true],
  ["Pain in the right lower belly, ? appendicitis\nTab. Drotin DS SOS. Surgeon opinion today", true],
  ["Creatinine   1.5 mg/dL   0.7 - 1.3\nKindly see your physician today", true],
  ["USG ABDOMEN\nImpression: Gallstones, little free fluid\nShow it to the surgeon urgently", true],
  ["Fever for 2 days\nIf it is above 103, see a doctor immediately", false],
  ["Seen by Dr. Mehta today. See Dr. Mehta after 1 month.\nTab. Telma 40 OD", false],
])("no paper is told with less haste than it has itself: %j", (note, isToday) => {
  const { summary = "" } = read(`Dr. A. Rao\nRavi Pal, 55 / M   31/12/2026\n${note}`).aiAnalysis;
  expect(summary.includes("See a doctor today")).toBe(isToday);
});

test.each([
  ["हीमोग्लोबिन   6.2 ग्राम", "lab_report"],
  ["एच.बी.   6.2 ग्राम", "lab_report"],
  ["जाँच   परिणाम\nHb   6.2", "lab_report"],
  ["हीमोग्लोबिन   100\nशुगर जाँच   50", "other"],
  ["जाँच का नाम   दर   छूट   राशि\nएक्स-रे छाती   350   0   350\nशुगर खाली पेट   160   0   160", "other"],
])("a receipt in Hindi can be a report: %j", (found, type) => {
  const { documentType } = read(`शिव लैब\nरसीद नं 221   30/12/2026\n${found}\nकुल राशि 150   जमा 150`);
  expect(documentType).toBe(type);
});

test.each([
  ["Cough, cold, fever", undefined],
  ["Burning in stomach, weakness", undefined],
  ["Acute gastritis, weakness", ["Acute gastritis"]],
  ["Viral fever", ["Viral fever"]],
  ["Diagnosis: Fever", ["Fever"]],
])("what somebody came with is no diagnosis: %j", (line, diagnosis) => {
  const note = `Rao Clinic\nAsha Rao 34 F   30/12/2026\n${line}\nTab. Dolo 650 TDS 3 days`;
  expect(read(note).aiAnalysis.diagnosis).toEqual(diagnosis);
});

test.each([
  "VACCINATION RECORD\nSimran, 6 months\nGiven today: Penta 3, Rota 3, PCV 3\nNext visit: MR 1, PCV booster",
  "Little Stars Clinic\nSimran, 6 months   30/12/2026\nHexaxim, PCV 13 given\nSyp. Calpol 2.5 ml SOS\nTests: PCV booster",
])("a vaccine is no part of the blood count", (card) => {
  expect(JSON.stringify(read(card).aiAnalysis)).not.toMatch(/Haematocrit|Blood Count/);
});

test.each([
  [
    "I have examined Mr. Amit Sen, 40 yrs, and cannot discover that he has any disease, weakness or infirmity.\nFit for duty.",
    undefined,
  ],
  [
    "Diabetes\nHbA1c   5.2 %   < 5.7\nTSH   2.1 µIU/mL   0.4 - 4.5\nCreatinine   0.9 mg/dL   0.6 - 1.2",
    undefined,
  ],
  ["DIABETES\nHbA1c   5.2 %\nANAEMIA\nHb   13.1 g/dL   12 - 15", undefined],
  ["Diabetes\nTest   Value   Unit   Range\nHbA1c   5.2   %   4.0 - 5.6", undefined],
  ["Diabetes\nHbA1c 8.2\nTab. Glycomet 500 BD", ["Diabetes"]],
  ["No chest pain. BP\n124/76\nDiagnosis: Gout", ["Gout"]],
  [
    "Dear Dr. Mehta,\nThank you for referring Mr. Rao, 58 years, with tingling in both feet.\nMy impression is early neuropathy and would value your opinion.",
    ["early neuropathy"],
  ],
  ["Diagnosis: Fracture of the femur, DM\nPost op Hb 8.9, 1 unit given", ["Fracture of the femur", "DM"]],
])("neither a denial nor a heading names an illness: %j", (paper, diagnosis) => {
  expect(read(`City Health Centre\n30/12/2026\n${paper}`).aiAnalysis.diagnosis).toEqual(diagnosis);
});

test("what was not understood of a report makes nothing all normal", () => {
  const { summary } = read(
    `CITY LAB\nAsha Rao   34 F   30/12/2026\nTest   Result   Range\nHaemoglobin   13.1 g/dL   12 - 15\nTSH   2.1 µIU/mL   0.4 - 4.5
Creatinine   0.9 mg/dL   0.6 - 1.2\nFoozin screen (rapid)   bands seen ++\nSodium   139 mmol/L   135 - 145`,
  ).aiAnalysis;
  expect(summary).toMatch(/^We read \d values\. (?!All).*Foozin/);
});

test("a sugar on an empty stomach is judged as one, in a sentence too", () => {
  const { testResults } = read(
    "City Lab   30/12/2026\nYour fasting sugar is 134 mg/dL and your HbA1c is 7.2 %.",
  ).aiAnalysis;
  expect(testResults?.[0]).toMatchObject({ testName: "Fasting Blood Sugar", status: "high" });
});

test("a burnt hand's next test is no result, and a heading no illness", () => {
  const { summary } = read(
    "Victoria Hospital   DISCHARGE SUMMARY   DOA 1.12.26   DOD 29.12.26\nDx   22 % burns of both arms\nHb, albumin at 1st review   5 / 1 / 27\nTab. Limcee 500 1-0-0",
  ).aiAnalysis;
  expect(summary).toMatch(/^Discharge Summary/);
  expect(
    read("CITY LAB   30/12/2026\nFEVER PROFILE\nHb   10.1 gm%\nPlatelets   1.9 lakh").aiAnalysis.summary,
  ).not.toMatch(/names/);
});

test("who is asked for among tests is told, and the valve of a heart is no patient", () => {
  const note =
    "CITY CLINIC   Dr. Anita Rao MD\nMr. Suresh Patil   58 M   29/12/2026\nc/o pain abdomen, weight loss\nAdv: CECT abdomen, CEA, oncosurgery referral";
  expect(read(note).aiAnalysis.recommendations?.join(" ")).toContain("oncosurgery referral");
  const echo = "2D ECHO REPORT   29/12/2026\nLVEF 60%\nMR mild. TR trivial. RVSP 28 mmHg.";
  expect(read(echo).aiAnalysis.patientInfo).toBeUndefined();
});

test("what a report asks for is told with what it found, and whom it sent to a hospital goes now", () => {
  const { summary, recommendations, recommendedLabTests, keyFindings } = read(
    "USG WHOLE ABDOMEN\nAsha Rao   44 F   30/12/2026\nIMPRESSION\nCholelithiasis. Grade I fatty liver.\nADV :- CLINICAL CORRELATION & L.F.T.\nSurgical opinion for the gall stones.\nReview scan after 6 months.",
  ).aiAnalysis;
  expect(summary).toContain("gallstones, fat in the liver");
  expect(recommendedLabTests).toMatchObject([{ testName: "Liver Function Test (LFT)" }]);
  expect(recommendations).toContain("Surgical opinion for the gall stones.");
  expect(keyFindings).toContain("Review scan after 6 months.");
  expect(
    read(
      "VENOUS DOPPLER\nAsha Rao   44 F   30/12/2026\nIMPRESSION: Acute DVT of the left popliteal vein.\nPatient sent directly to casualty with this report.",
    ).aiAnalysis,
  ).toMatchObject({ isUrgent: true, summary: expect.stringContaining("Go to a hospital now") });
});

test.each([
  ["Specialist in diabetes, heart and asthma", ""],
  ["Epilepsy | Migraine | Stroke", ""],
  ["", "We treat asthma, allergy, TB and pneumonia"],
  ["", "Special interest: Hepatitis, Jaundice"],
])("what a doctor treats is nobody's illness: %s%s", (above, below) => {
  const paper = `Dr. R. Mehta MD\n${above}\nRamesh Kale   56 M   01/01/2027\nCold 2 days\nTab Dolo 650 1-0-1 x 3 days\n${below}`;
  expect(read(paper).aiAnalysis.diagnosis).toBeUndefined();
});

test("glasses are no emergency, and whom their card sends to a doctor is told so", () => {
  const card = (remark: string) =>
    read(
      `City lens shop\nName: Vikas Jain   46 M   30/12/2026\nSPH   CYL   AXIS   VISION\nRight eye   -2.50   -0.75   180   6/6\nLeft eye   -2.25   -0.50   170   6/6\n${remark}`,
    ).aiAnalysis;
  expect(card("Constant use.")).toMatchObject({
    documentTypeName: "Prescription for Glasses",
    summary: expect.stringContaining("kept as it is. We found no"),
  });
  expect(card("Pressure high in both eyes. REFER to eye doctor within 1 week.").summary).toContain(
    "REFER to",
  );
});

test("what ails somebody whose line has no age is no offer of the doctor", () => {
  const { diagnosis } = read(
    "Dr R. Wani, MD Pediatrics\nRajbagh, Srinagar\nBaby Zoya d/o Bilal     4/1/27\nHb 7.9, ferritin 6\nIron deficiency anaemia\nTonoferon drops 1 ml once daily\nD3 Must drops 0.5 ml daily till 1 yr",
  ).aiAnalysis;
  expect(diagnosis).toEqual(["Iron deficiency anaemia"]);
});

test("what ails somebody above 'Rx' is no offer of the doctor, and a sentence on all medicines stops none", () => {
  const { diagnosis, medications, recommendations } = read(
    "Dr. S. Rao, MBBS, MD\nHypertension, hypothyroidism\nRx\nTab. Telma 40 1-0-0\nStop medicines if vomiting\nTab. Thyronorm 50 1-0-0\nDate 01/01/27",
  ).aiAnalysis;
  expect(diagnosis).toEqual(["Hypertension", "hypothyroidism"]);
  expect(medications?.map(({ name }) => name)).toEqual(["Telma 40", "Thyronorm 50"]);
  expect(recommendations).toContain("Stop medicines if vomiting");
});

test.each([
  [
    "Delivery 29/12/2026\nBaby healthy, with mother",
    "Hb 6.4 g/dL, BP 170/112",
    /^Haemoglobin: low; Blood pressure/,
  ],
  ["Breast cancer, chemotherapy", "WBC 700 /cumm, platelets 190,000", /^White Blood Cell Count: low/],
])("a grave value at discharge is told: %p, %s", (diagnosis, values, told) => {
  const { summary } = read(
    `LAKSHMI HOSPITAL\nDISCHARGE SUMMARY\nName: Sunita Devi   26 F   Admitted 29/12/2026   Discharged 01/01/2027\nDiagnosis: ${diagnosis}\nAt discharge: ${values}\nTab. Orofer XT 1-0-1 x 3 months`,
  ).aiAnalysis;
  expect(summary).toMatch(told);
});

test("services in a column beside a paper are nobody's illness", () => {
  const { summary, diagnosis } = read(
    [
      "Services              Dr. P. Nair MD (Chest)",
      "Asthma, COPD          Ramesh Kale   56 M   01/01/2027",
      "Tuberculosis          Cough 4 days",
      "Lung cancer           Syp Ascoril 10 ml 1-1-1 x 5 days",
      "Sleep study           Steam twice a day",
    ].join("\n"),
  ).aiAnalysis;
  expect(diagnosis).toBeUndefined();
  expect(summary).toBe("Prescription by Dr. P. Nair. It names 1 medicine.");
});

test.each([
  [
    "Shanti Nursing Home\nMrs. Rekha Bose 55 F   Date: 03/01/2027\nDiagnosis: Cataract right eye\nPlease admit patient\nDate of admission: 11/01/2027, 9 am",
    "Date of admission: 11/01/2027, 9 am",
  ],
  [
    "Admit on 15/01/2027 at 8:00 am for hernia repair\nName: Kishan Lal   60 M",
    "Admit on 15/01/2027 at 8:00 am",
  ],
  [
    "COLONOSCOPY - HOW TO PREPARE\nName: Mr. Suresh Naik     Appointment: 12/01/2027, Tuesday, 10.30 am\nThe day before\n6 pm: Tab Dulcolax 2 tablets",
    "Appointment: 12/01/2027, Tuesday, 10.30 am",
  ],
])("a day that is booked is told first, and is no emergency: %j", (text, booked) => {
  const { aiAnalysis } = read(text);
  expect(aiAnalysis.summary?.split("paper says:")[1]).toContain(booked);
  expect(aiAnalysis.isUrgent).toBeFalsy();
  expect(aiAnalysis.summary).not.toMatch(/emergency|not understood/i);
});

test("a check-up at work tells of a loss of hearing beside its normal values", () => {
  const { summary, recommendations } = read(
    "PERIODIC MEDICAL EXAMINATION   Date: 28/12/2026\nName: Suresh Patil   Age: 47\nHb 14.1 g/dl   Sugar (R) 102 mg/dl   Creatinine 0.9 mg/dl   Cholesterol 171 mg/dl\nAudiometry: Moderate sensorineural hearing loss, both ears\nAdvice: Ear muffs in the mill. ENT opinion within a month.",
  ).aiAnalysis;
  expect(summary).toMatch(/other tests tell of: a loss of hearing/);
  expect(summary).not.toContain("All are");
  expect(recommendations?.join(" ")).toContain("ENT opinion");
});

test("a normal chest is told calmly, though its title names the patient", () => {
  const paper =
    "CHEST X RAY PA   Mr. Goel 33 M   30/12/2026\nLung fields clear. CP angles free. No active lesion.";
  expect(read(paper).aiAnalysis.summary).toMatch(/^X-Ray\. It says: Lung fields clear.* Ask/);
});

test.each([
  ["Refer to DH immediately", "Go to a hospital now"],
  ["Adv. admission today", "See a doctor today"],
  ["Refer if fever persists", "All are in the normal range"],
])("below a laboratory's report, %j is heard as in a letter", (said, soon) => {
  const { summary } = read(
    `CITY LABORATORY\nSuresh Pal   54 Y / M   Date: 31/12/2026\nTest   Result   Unit   Reference\nHaemoglobin   14.8   g/dL   13 - 17\nCreatinine   1.1   mg/dL   0.7 - 1.3\n${said}`,
  ).aiAnalysis;
  expect(summary).toContain(soon);
  expect(summary).toContain(`says: ${said}`);
});

test("a name ends where a sentence goes on, and who is referred today is seen today", () => {
  const note = read(
    "30/12/2026\nMs. Dhara Modi was ill with chickenpox for 8 days and may work again.\nDr. Vyas",
  );
  expect(note.aiAnalysis.patientInfo?.name).toBe("Dhara Modi");
  const slip = read("ICDS centre   31/12/2026\nChintu 2 Y, swelling of both feet\nRefer to NRC today");
  expect(slip.aiAnalysis.summary).toMatch(/See a doctor today|Go to a hospital now/);
});

test.each([
  ["QT/QTc 520/432 ms", false],
  ["QT / QTcB   440 / 532 ms", true],
  ["QTc 512 ms", true],
])("of two lengths of a heartbeat the corrected one counts: %s", (row, isLong) => {
  const { findings = [] } = read(`ECG   28/12/2026\nRavi Rao 50 M\n${row}\nSinus rhythm`).aiAnalysis;
  expect(findings.includes("A heart that takes long to recharge")).toBe(isLong);
});

test.each([
  ["ECG - NSR, PR 168, QRS 90", undefined],
  ["PR 88/min. ECG: PR 180 ms", "88 per minute"],
])("a part of the heart's current is no pulse: %s", (line, pulse) => {
  const paper = `Dr. S. Iyer   28/12/2026\nMr. Gopal 61 M\n${line}\nImp: Hypertension\nTab Telma 40   1-0-0`;
  expect(read(paper).aiAnalysis.extractedData?.pulse).toBe(pulse);
});

test("germs in the blood are told, whatever a table of medicines stands below them", () => {
  const paper =
    "IHSAN HOSPITAL   MICROBIOLOGY   30/12/2026\nAutomated blood culture\nGram stain from bottle: Gram negative bacilli\nGrowth: Klebsiella pneumoniae\nDrug          MIC     Int.\nAmikacin      >= 64   R\nColistin      <= 0.5  I";
  expect(read(paper).aiAnalysis.summary).toMatch(
    /^Blood Culture\. It tells of: germs in the blood\. See a doctor today/,
  );
});

test("what a laboratory saw stands beside normal values", () => {
  const report = "City Lab   30/12/2026\nHb   13.1 g/dL   12 - 15";
  const summaryWith = (line: string) => read(`${report}\n${line}`).aiAnalysis.summary;
  expect(summaryWith("Remark: blasts seen on smear, bone marrow advised")).toMatch(
    /^See a doctor today\. We read 1 value\. These are .* It also says: /,
  );
  expect(summaryWith("M.P.: P. vivax trophozoites seen")).toMatch(/See a doctor today\. Look at: Malaria/);
});

test("what it did not see is no news", () => {
  const paper = "City Lab   30/12/2026\nHb   13.1 g/dL   12 - 15\nSmear: no parasites or blasts seen";
  expect(read(paper).aiAnalysis.summary).toBe("We read 1 value. All are in the normal range.");
});

test.each([
  ["40 mg OD x 5 days > 20 mg OD x 5 days", "10 days"],
  ["40 mg OD x 5 days => 20 mg OD x 5 days => stop", "10 days"],
  ["20 mg morning x 2 weeks -> 10 mg x 2 weeks -> 5 mg continue", undefined],
  ["10 mg OD x 5 days - stop", undefined],
  ["10 mg OD for 5 nights, after that stop", undefined],
])("a course is not only its first step, and not over: %p", (how, duration) => {
  const { medicines } = prescribedOn([`Rx\nTab. Pan 40 OD\nTab. Wysolone ${how}`]);
  const [, course] = medicines;
  expect([course?.name, course?.duration]).toEqual(["Wysolone", duration]);
  expect(course!.instructions).toContain(how.split(" ").at(-1));
});

/** The times of each medicine, by its name. */
const timesOn = (...lines: string[]) =>
  Object.fromEntries(
    prescribedOn([["Dr. A. Nair", "Rx", ...lines].join("\n")]).medicines.map(({ name, time_slots = [] }) => [
      name,
      time_slots.length,
    ]),
  );

test.each([
  "Syndopa half an hour before food. Same doses.",
  "Syndopa never with milk",
  "Please know: Syndopa takes 2 to 3 weeks to work.",
  "Syndopa before food",
])("what names a medicine of the list without a dose is a note of it: %p", (line) => {
  const list = ["Tab. Syndopa 110   1-1-1", "Tab. Pacitane 2   1-0-1", line];
  expect(timesOn(...list)).toEqual({ "Syndopa 110": 3, "Pacitane 2": 2 });
});

test.each([
  ["Mrs. Asha Rao 26 F", "Vitamin D3", "For baby: Vitamin D3 drops 0.5 ml daily"],
  ["Mrs. Asha Rao 26 F", "Vitamin D3", "BABY", "Vitamin D3 drops 0.5 ml daily"],
  ["Mrs. Asha Rao 26 F", "Vitamin D3", "Vitamin D3 drops 0.5 ml daily for the baby"],
  ["Mrs. Asha Rao 26 F", "Secnidazole", "Partner: Tab. Secnidazole 2 g stat"],
  ["Baby of Asha   2 months", "Shelcal", "Mother: Tab. Autrin 1 daily", "Tab. Shelcal 500 at night"],
  ["Ravi Rao   7 yrs   M", "same", "Father and mother: same tablet"],
  ["Mr. Ravi Rao 33 M", "Isoniazid", "Wife Sunita, 28, healthy: Tab. Isoniazid 300 once daily"],
])("what is for another person stands in no list, and is told: %p, %p", (patient, other, ...lines) => {
  const { medicines, warnings, unread } = prescribedOn([
    ["Dr. A. Nair", patient, "Rx", "Tab. Zincovit   0-1-0", ...lines].join("\n"),
  ]);
  expect([medicines.map(({ name }) => name), unread]).toEqual([["Zincovit"], []]);
  expect(warnings.join()).toContain(other);
});

test.each([
  [
    "Mrs. Asha Rao 26 F   LSCS 3/12/2026",
    "MOTHER",
    "Tab. Autrin 0-1-0",
    "BABY",
    "Vitamin D3 drops 0.5 ml daily",
  ],
  [
    "MOTHER : Asha Rao , 25 yr   LSCS on 19/07/26",
    "Stitch line clean, dry",
    "Lochia normal",
    "No fever",
    "Diagnosis: Anaemia",
    "Mother's medicines",
    "Tab. Autrin 0-1-0",
    "BABY : B/o Asha , M",
    "Baby's medicine",
    "Vitamin D3 drops 0.5 ml daily",
  ],
  ["Mr. & Mrs. Rao", "Wife: Tab. Autrin 0-1-0", "Husband: Tab. Maxoza 1-0-0"],
  ["Mrs. Asha & Mr. Ravi Rao", "Wife", "Tab. Autrin 0-1-0", "Husband", "Tab. Maxoza 1-0-0"],
  ["Mrs. Rao 31 F / Mr. Rao", "Wife: Tab. Autrin 0-1-0", "Husband: Tab. Maxoza 1-0-0", "Tab. Ubiphene 50 OD"],
  ["Mrs. Rao 31 F, 24 weeks pregnancy, EDD 12/6/2027", "Tab. Autrin 0-1-0 for the baby"],
  ["Mrs. Asha Rao 26 F", "Tablets for husband", "Tab. Maxoza 1-0-0", "After pick-up: Tab. Autrin 0-1-0"],
  ["Master Ravi   4 yrs", "Mother: Asha Rao", "Syp. Autrin 5 ml OD", "Mother to give it with juice"],
  ["Mrs. Asha Rao 26 F", "Tab. Autrin 0-1-0, same for husband"],
  ["Mrs. Asha Rao 26 F", "Husband: Ravi Rao", "Tab. Autrin 0-1-0"],
  ["Master Ravi   4 yrs", "Father to hold the spacer", "Syp. Autrin 5 ml OD"],
  ["Baby Asha   8 months", "Mother: continue breast feeding", "Syp. Autrin 2 ml OD"],
  [
    "Dear Dr. Shah,",
    "Mrs. Rao 46 F feels well.",
    "Her present medicines are Tab. Autrin once daily.",
    "Yours sincerely",
  ],
  // What has its times is taken until then.
  ["Mrs. Asha Rao 26 F", "Tab. Autrin 0-1-0 - stop if rash"],
])("what names another person can be the patient's own: %p", (...lines) => {
  expect(timesOn(...lines)).toEqual({ Autrin: 1 });
});

test.each([
  [["Tab. Telma 40 OD, if BP low do not take", "Baby aspirin 75 mg OD"], { "Telma 40": 1, aspirin: 1 }],
  [["Tab. Telma 40 OD, Tab. Amlong 5 stop, Tab. Pan 40 OD"], { "Telma 40": 1, "Pan 40": 1 }],
  [["Tab. Lasix 40 OD, creatinine high so alternate days"], { "Lasix 40": 0 }],
  [["Tab. Nexito 10 OD takes 2 weeks to work"], { "Nexito 10": 1 }],
  [["Tab. Wysolone 20 mg taper and stop", "Tab. Pan 40 OD"], { Wysolone: 0, "Pan 40": 1 }],
])("none is lost or due for what stands beside it: %p", (lines, times) => {
  expect(timesOn("Mrs. Asha Rao 26 F", "Rx", ...lines)).toEqual(times);
});

test.each(["Hold until review", "On hold till next visit", "Stopped after a bleed"])(
  "what a column says is over has no reminders: %p",
  (status) => {
    const rows = [`Ecosprin 75   0-1-0   ${status}`, "Telma 40   1-0-0   Continue"];
    expect(timesOn("Medicine   Dose   Status", ...rows)).toEqual({ "Telma 40": 1 });
  },
);

test.each([
  ["Tab. Donep 5   0-0-1", "After 1 month increase to 10 mg"],
  [
    "Drug   Dose   Frequency   Duration   Remarks",
    "Tab. Telma 40   1 tab   1-0-0   Continue   Hold if BP < 100",
  ],
  ["Tab. Dytor 10   1-0-0, extra 1 tab at 4 pm if legs swell"],
])("how a dose changes later is told with it: %p", (...lines) => {
  const { medicines } = prescribedOn([["Dr. A. Nair", "Rx", "Tab. Pan 40   1-0-0", ...lines].join("\n")]);
  expect(medicines[1]!.instructions).toContain(lines.at(-1)!.split(" ").slice(-3).join(" "));
});

test.each([
  "Hold today and tomorrow, INR on Friday",
  "Start only if fever persists",
  "Not on dialysis days",
  "Restart after surgery",
  "Taper as told",
  "Take 1 tablet now, 1 more after 2 weeks",
  "if BP is above 150 only",
  "half tab if eating less",
  "20 mg from next week",
])("a line below a medicine can take away its times: %p", (line) => {
  const list = ["Rx", "Tab. Pan 40 1-0-0", "Tab. Warf 5 OD", line, "Tab. Telma 40 1-0-0"];
  expect(timesOn(...list)).toEqual({ "Pan 40": 1, "Warf 5": 0, "Telma 40": 1 });
  const { medicines } = prescribedOn([list.join("\n")]);
  expect(medicines[1]!.instructions).toContain(line);
});

test.each(["Stop smoking", "Start walking after 5 days", "Not on empty stomach", "Reduce salt"])(
  "an advice below it does not: %p",
  (line) =>
    expect(timesOn("Tab. Warf 5 OD", line, "Tab. Telma 40 1-0-0")).toEqual({ "Warf 5": 1, "Telma 40": 1 }),
);

test.each([
  ["Telma 40 → Olmezest 20 OD", "Olmezest 20"],
  ["Stop Telma 40, start Olmezest 20 OD", "Olmezest 20"],
  ["No need of Tab. Telma 40 now", undefined],
  ["Telma stop, Olmezest 20 OD start", "Olmezest 20"],
  ["Tab. Glycomet stop, start Inj. Actrapid 6-6-4", "Actrapid"],
  ["Olmezest 20 OD (instead of Telma)", "Olmezest 20"],
  ["Stop all old tablets", undefined],
  ["STOP today: Stugeron, Perinorm (given for giddiness). They harm you.", undefined],
  ["Inj Human Mixtard 30/70 (26 - 0 - 22) STOP", undefined],
  ["T. Inderal not given (asthma)", undefined],
  ["Continue all old medicines except Glimisave M2", undefined],
  ["જૂની ગોળી AMLONG 5 બંધ કરવી.", undefined],
  ["Inj. Hep B vaccine 20 mcg, 2nd dose 06-Jan", undefined],
  ["Son 4 y, 14 kg -> T. INH 100 mg 1 tab OD", undefined],
])("what is over is told, and not asked for: %p", (line, name) => {
  const { medicines, warnings, unread } = prescribedOn([`Dr. A. Nair\nRx\nTab. Pan 40 1-0-0\n${line}`]);
  expect([medicines[1]?.name, warnings, unread]).toEqual([name, [line], []]);
});

test("what stands behind the last of several is not said of all", () => {
  const lines = ["Ecosprin 75, Atorva 40, Glycomet 500 BD", "Olopat eye drops 1-0-1", "FML eye drops 1-1-1"];
  expect(timesOn(...lines)).toMatchObject({ "Ecosprin 75": 0, "Glycomet 500": 2, Olopat: 2, FML: 3 });
});

test.each([
  ["a list by letters", ["a) Tab. Pan 40 OD", "b) Cetzine 10 HS", "c) Zyxoban 5 BD"]],
  [
    "a gap within a pattern",
    [
      "Medicine             Dose          Days",
      "Tab. Pan 40          1 - 0 - 0     30",
      "Tab. Cetzine 10      0 - 0 -   1   5",
      "Tab. Zyxoban 5       1 -   0 - 1   5",
    ],
  ],
  ["no blank behind the times", ["Tab. Pan 40 1odx30d", "Tab. Cetzine 10 1 HSx10d", "Tab. Zyxoban 5 BDx5d"]],
  [
    "two times of day in short",
    ["Tab. Pan 40 BBF", "Tab. Cetzine 10 HS, LFT weekly", "Tab. Zyxoban 5 ABF & AD"],
  ],
  [
    `a sign that was not read before the days`,
    [PHOTO, "Tab. Pan 40 1 OD … 5 days", "Tab. Cetzine 10 HS …5 days", "Tab. Zyxoban 5 BD … 5 days"],
  ],
])("what plainly stands there is no question: %s", (_, lines) => {
  const { medicines } = prescribedOn([["Dr. A. Nair", "Mr. Ravi Rao 52 M", ...lines].join("\n")]);
  expect(medicines.map(({ name, time_slots = [] }) => [name.split(" ")[0], time_slots.length])).toEqual([
    ["Pan", 1],
    ["Cetzine", 1],
    ["Zyxoban", 2],
  ]);
});

test.each(["Komal 32 AUB", "Master Aditya 5 yrs 16 kg Nephrotic relapse", "DCMP EF 28%"])(
  "whose paper it is, and what ails them, is no medicine: %p",
  (line) => {
    const { medicines, unread } = prescribedOn([`Dr. Lata\n${line}\nRegestrone 5 mg TDS\nOrofer XT OD`]);
    expect([medicines.map(({ name }) => name), unread]).toEqual([["Regestrone", "Orofer XT"], []]);
  },
);

test("an advice is told, and was not unreadable", () => {
  const lines = [
    "Tab. Pan 40 OD",
    "Tab. Telma 40 OD",
    "Velcoz after lunch and dinner",
    "Apply ice 10 min thrice",
  ];
  const { unread, asides } = prescribedOn([["Dr. A. Nair", "Mr. Ravi Rao 52 M", "Rx", ...lines].join("\n")]);
  expect([unread, asides]).toEqual([[lines[2]], [lines[3]]]);
});

test.each([
  [
    "another medicine after the first",
    "Zyxo 3 tabs daily for 2 months. Then Zyxa 3 tabs daily for 4 months",
    "Then Zyxa",
  ],
  ["Tab. Duphaston BD after a scan", "After the scan   Tab. Duphaston BD", "After the scan"],
  [
    "a second rule in its own sentence",
    "Retino gel at night. For a week only every third night.",
    "third night",
  ],
])("what changes when it is taken is told: %s", (_, line, said) => {
  const { medicines } = prescribedOn([`Dr. A. Nair\nRx\nTab. Pan 40 OD\n${line}\nTab. Telma 40 OD`]);
  expect(medicines[1]!.time_slots ?? []).toEqual([]);
  expect(medicines[1]!.instructions).toContain(said);
});

test("what heads the next medicines is not said of the one above it", () => {
  const list = [
    "Tab. Ecosprin 75 OD",
    "Only if chest pain",
    "Tab. Sorbitrate 5",
    "In emergency",
    "Tab. Lasix 40",
  ];
  expect(timesOn(...list, "Daily", "Tab. Telma 40 OD")).toEqual({
    "Ecosprin 75": 1,
    "Sorbitrate 5": 0,
    "Lasix 40": 0,
    "Telma 40": 1,
  });
  const { medicines } = prescribedOn([
    "Dr. Rao\nRohit 8 yr\nEvery day: Budecort 200 1 puff BD\nBefore sports: Asthalin 2 puffs\nIn attack: Asthalin 4 puffs, repeat every 20 min",
  ]);
  expect(medicines[1]!.instructions).toMatch(/Before sports.*In attack/);
});

test("what follows another course is not due yet", () => {
  expect(timesOn("Tab. Augmentin 625 BD x 5 days, then Tab. Cefixime 200 BD x 5 days")).toEqual({
    "Augmentin 625": 2,
    "Cefixime 200": 0,
  });
});

test.each([
  [
    "Treatment (left eye only)\nVigamox eye drops 1 drop QID\nTab. Dolo 650 SOS",
    ["1 drop, Left eye", undefined],
  ],
  ["Rx - for right ear:\nCiplox ear drops TDS\nOtrivin nasal drops BD", ["Right ear", undefined]],
  ["FACE\nAdaferin gel at night\nBODY\nLulifin cream BD", ["Face", "Body"]],
  ["Rx\nVigamox drops QID\nLotepred drops BD\nAll drops in the left eye", ["Left eye", "Left eye"]],
  [
    "Medicine        Site         Frequency      Duration\nTerbicip cream      Groin        1-0-1          3 weeks\nDiprosalic lotion     Scalp        0-0-1          2 weeks",
    ["Groin", "Scalp"],
  ],
])("where something is put is told with it: %p", (page, places) => {
  expect(prescribedOn([`Dr. A. Nair\n${page}`]).medicines.map((one) => one.instructions)).toEqual(places);
});

test.each([
  [["ONDANSETRON 4 MG TABLET", "Let one tablet dissolve on the tongue as needed for nausea"], ["as_needed"]],
  [["Tab. Eltroxin 50 OD", "Second dose at 4 pm"], [undefined]],
  [["Tab. Syndopa 110: increased from one to two a day (7 am, 3 pm)"], ["twice_daily"]],
  [["Reduce Tab. Amlong 10 to half tab in the morning"], ["once_daily"]],
  [
    ["AM: Cetaphil cleanser - Clindac A gel", "PM: Cetaphil cleanser"],
    ["twice_daily", "once_daily"],
  ],
])("a line tells how its own medicine is taken: %p", (lines, often) => {
  const { medicines, unread } = prescribedOn([["Dr. A. Nair", "Rx", ...lines].join("\n")]);
  expect([medicines.map(({ frequency }) => frequency), unread]).toEqual([often, []]);
});

test("'For 5 days' below a list ends nothing that is taken for good", () => {
  const { medicines } = prescribedOn(["Rx\nTab. Azee 500 OD\nTab. Telma 40 OD\nFor 5 days"]);
  expect(medicines.map(({ duration }) => duration)).toEqual(["5 days", undefined]);
});

test("an injection that nobody says was given is told as it stands", () => {
  const { warnings } = prescribedOn([
    "Dr. A. Nair\nRx\nInj. Monocef 1 g IV\nTab. Azee 500 OD\nTab. Dolo 650 TDS",
  ]);
  expect(warnings).toEqual(["Inj. Monocef 1 g IV"]);
});

test.each([
  "followed by 1 tab on alternate days x 4 weeks",
  "Later Tab. Wysolone 10 on alternate days x 4 weeks",
])("no reminder ends where a rarer step begins: %p", (step) => {
  const { medicines } = prescribedOn([`Rx\nTab. Wysolone 20 mg OD x 4 weeks\n${step}\nTab. Pan 40 OD`]);
  expect(medicines.map(({ name, frequency }) => [name, frequency])).toEqual([
    ["Wysolone", undefined],
    ["Pan 40", "once_daily"],
  ]);
  expect(medicines[0]!.instructions).toContain(step);
});

test("what an effect tells is no dose, and an hour beside a part of the day is a second time", () => {
  expect(
    timesOn(
      [
        "Tab. Glyciphage 500 BD after food",
        "H. pylori kit 1-0-1 x 14 days",
        "Tab. Cardivas 3.125 BD, start from 10/9 if upper BP > 100",
        "Sunscreen after breakfast and again 1 pm",
        "Some gas in the first days of Glyciphage is common",
      ].join("\n"),
    ),
  ).toEqual({ "Glyciphage 500": 2, "H pylori kit": 2, "Cardivas 3.125": 0, Sunscreen: 2 });
});

test("a sentence below the counts of a row is said of the medicine, and of none of its times", () => {
  const { medicines } = prescribedOn([
    [
      "Medicine                    Morning   Noon    Night   Days",
      "1. Tab Metolar 25           1         -       1       30",
      "   (Metoprolol 25 mg)       pulse below 50: do not give",
      "2. Cap Omez 20              1         -       -       10",
      "                            swallow whole, never crush",
      "3. Tab Wysolone 10          1         -       -       5",
      "                            then half tablet for 5 days",
    ].join("\n"),
  ]);
  expect(medicines.map(({ name, time_slots, duration }) => [name, time_slots?.length, duration])).toEqual([
    ["Metolar 25", 2, "30 days"],
    ["Omez 20", 1, "10 days"],
    ["Wysolone 10", 1, "10 days"],
  ]);
  expect(medicines[0]!.instructions).toContain("pulse below 50: do not give");
});

test("a cell tells more than the head of its column", () => {
  const table = [
    "Medicine         Before breakfast     At night      Days",
    "Pan 40           1                    -             30",
    "Glycomet 500     1 (after food)       1             30",
  ];
  const { medicines } = prescribedOn([["Dr. Rao", "Mr. Ravi 52 M", ...table].join("\n")]);
  expect(medicines.map((one) => one.instructions)).toEqual(["Before breakfast", "After breakfast"]);
});

test("a name that nobody knows is stopped, too", () => {
  const { warnings } = prescribedOn(["Dr. A. Nair\nRx\nTab. Pan 40   1-0-0\nStop Zyxomodin\nStop smoking"]);
  expect(warnings).toEqual(["Stop Zyxomodin"]);
});

test("the first phase of a treatment is now, for as long as it says", () => {
  const phases = ["Intensive phase, 2 months", "Tab. Akurit-4   3 tablets once daily"];
  const { medicines } = prescribedOn([
    ["Rx", ...phases, "Continuation phase, 4 months", "Tab. Benadon 40 1-0-0"].join("\n"),
  ]);
  expect(medicines).toMatchObject([
    { name: "Akurit-4", frequency: "once_daily", duration: "2 months", instructions: "3 tablets" },
    { name: "Benadon 40", instructions: expect.stringContaining("Continuation phase") },
  ]);
  expect(medicines[1]!.frequency).toBeUndefined();
});

test("what follows an oil or a cream tells how it is used, or is shown as it stands", () => {
  const { medicines, unread } = prescribedOn([
    `Rx
1. Tab. Etoshine 90   1-0-0
2. Murivenna oil
warm, on the knees, morning and night
3. Zyxoderm cream
thinly on the rash, twice daily
4. Mahanarayan oil
gently over the back, then hot water bag`,
  ]);
  expect(medicines.slice(1)).toMatchObject([
    { name: "Murivenna oil", time_slots: ["09:00", "21:00"], instructions: expect.stringMatching("knees") },
    { name: "Zyxoderm", time_slots: ["09:00", "21:00"], instructions: expect.stringMatching("rash") },
  ]);
  expect(
    [unread, medicines]
      .flat()
      .map((one) => JSON.stringify(one))
      .join(),
  ).toContain("over the back");
});

test.each(["Tab myonl 1-0-1 x 5 days", "aotRalin inkaler 2 puffs BD", "Tob Utracet 1-0-1"])(
  "on a handwritten paper, nobody is reminded of a name that nobody knows: %p",
  (line) => {
    const paper = `${PHOTO}\nDr. Rao\nRx\n${line}\nTab Pan 40 1-0-0\nTab Zyxoban 150 1-0-1`;
    const { medicines, unread } = prescribedOn([paper]);
    expect(medicines.map(({ time_slots = [] }) => time_slots.length)).toEqual([0, 1, 0]);
    expect(unread.length).toBe(2);
    // In print, each name is as it stands.
    expect(prescribedOn([paper.replace(line, "Tab Telma 40 1-0-0")]).unread).toEqual([]);
  },
);

test("ticks tell the times also where other rows have figures", () => {
  const table = `Rx
Medicine         Morning   Noon   Evening   Night   Days
Tab. Telma 40    1         0      0         0       30
MOMATE cream     ✓                ✓                 10`;
  expect(prescribedOn([table]).medicines[1]).toMatchObject({
    time_slots: ["09:00", "18:00"],
    duration: "10 days",
  });
});

test("a cell that goes on in the next line ends no table, and nobody drinks a mouthwash", () => {
  const table = `Medicine               Dose            When                       Days
LIV 52 DS              2 tsp           twice a day after          10
syrup                                  food
Rexidin mouth          10 ml           twice a day, gargle and    7
wash                                   spit`;
  expect(prescribedOn([table]).medicines).toMatchObject([
    {
      name: "LIV 52 DS",
      time_slots: ["09:00", "21:00"],
      duration: "10 days",
      instructions: "2 tsp, After food",
    },
    { name: "Rexidin mouth wash", duration: "7 days", instructions: expect.stringContaining("spit") },
  ]);
});

test.each(["Warf off before surgery", "Warf not today"])(
  "a line that may stop a medicine of the list is no mere note of it: %p",
  (line) => expect(timesOn("Tab. Warf 5   0-0-1", "Tab. Telma 40   1-0-0", line)["Warf 5"]).toBe(0),
);

test.each(["5 mg less every week, until stopped", "1-0-0 not to be stopped", "1-0-0 till told to stop"])(
  "what is taken %p is not told to be stopped, nor lost",
  (how) => {
    const { medicines, unread, stopped } = prescribedOn([`Rx\nTab. Omnacortil 40 ${how}\nTab. Pan 40 1-0-0`]);
    expect(stopped).toEqual([]);
    expect([...medicines.map(({ name }) => name), ...unread].join()).toContain("Omnacortil");
  },
);

test("a summary of a stay in which no medicine seems to be for home asks about those that may be", () => {
  const { aiAnalysis } = read(`DISCHARGE SUMMARY
Final Diagnosis: CAD
Hb 13.2, Creatinine 1.0, LVEF 45%
Medications: Tab Ecosprin 75 mg OD, Tab Clopidogrel 75 mg OD, Tab Atorvastatin 40 mg HS
Come to emergency if chest pain or breathlessness.`);
  expect(aiAnalysis.summary).toContain("We could not read: Medications: Tab Ecosprin 75 mg OD");
});

test("no medicine is lost where another was given, nor where it is injected or handed out", () => {
  expect(timesOn("Inj. Diclofenac given", "Tab. Pan 40 1-0-0", "Tab. Combiflam BD")).toMatchObject({
    "Pan 40": 1,
    Combiflam: 2,
  });
  const { unread } = prescribedOn([
    "Rx\nInj. Monocef 1 g IV BD x 5 days\nTab. Azithral 500 OD x 3 d (given)",
  ]);
  expect(unread).toHaveLength(2);
  const today = prescribedOn([
    "Rx\n1. Tab. Ecosprin 75 OD given today\n2. Inj. Voveran 75 mg IM given today\n3. Tab. Telma 40 OD",
  ]);
  expect(today.unread).toEqual(["1. Tab. Ecosprin 75 OD given today"]);
});

test.each(["Off: Telma 40", "Out: Telma 40"])("%s is told or asked about", (line) => {
  const { warnings, unread } = prescribedOn([`${line}\nContinue:\nTab. Ecosprin 75 HS`]);
  expect([...warnings, ...unread]).toEqual([line]);
});

test("what the family injects at home is not over, nor is what was given out", () => {
  const { medicines } = prescribedOn([
    "Rx\nInj. Lantus 10 units given by wife\nInj. Monocef 1 g given by nurse\nTab. Telma 40 OD",
  ]);
  expect(medicines.map(({ name }) => name)).toEqual(["Lantus", "Telma 40"]);
  expect(timesOn("Medicines given out:", "Tab. Telma 40 OD", "Tab. Pan 40 OD")).toMatchObject({
    "Telma 40": 1,
    "Pan 40": 1,
  });
});

test("what stands around the medicines asks for none, and a length above them is that of each", () => {
  const { medicines, unread } = prescribedOn([
    "Shanti Devi 50 F\nSardi khansi bukhar 3 din\nAt home for 7 days:\nSyp. Taxim O 5 ml BD\nSalbutamol inh 2 puff SOS",
  ]);
  expect(unread).toEqual([]);
  expect(medicines).toMatchObject([{ name: "Taxim O", duration: "7 days" }, { name: "Salbutamol" }]);
});

test("what is to be taken later has no times yet, and a next dose is not lost", () => {
  expect(
    timesOn("Tab. Etoshine 90 OD", "After pain settles (2 weeks): Tab. Febutaz 40 OD")["Febutaz 40"],
  ).toBe(0);
  const { unread } = prescribedOn([
    "Inj. Lupride Depot 22.5 mg IM every 3 months - given today, next 13/04/27\nTab. Shelcal OD",
  ]);
  expect(unread).toHaveLength(1);
});

test("what to come back for after an operation is no danger yet", () => {
  const { aiAnalysis } = read(`Dr. Joshi Eye Hospital   01/01/2027
Mr. Deshpande 71 M   Right eye cataract surgery done yesterday. Cornea clear. No pain.
Sudden pain or loss of vision: come to hospital immediately.`);
  expect(aiAnalysis.isUrgent).toBeFalsy();
});

test("a line across a table is a medicine of its own, and one length in a list is that of one", () => {
  const { medicines } = prescribedOn([
    `   Medicine             Dose         Morning   Noon   Night    Remarks
1  Pan                  40 mg           1        -      -      before breakfast
2  Sorbitrate 5 mg under tongue if chest pain, repeat after 5 min, then come`,
  ]);
  expect(medicines).toMatchObject([{ name: "Pan", time_slots: ["08:00"] }, { name: "Sorbitrate" }]);
  const list = prescribedOn(["Tab. Augmentin 625 BD\nContinue for 5 days\nTab. Telma 40 OD"]).medicines;
  expect(list.map(({ duration }) => duration)).toEqual(["5 days", undefined]);
});

test("when to use a cream is no remedy without a medicine, and an extra dose for pain is told", () => {
  const { medicines } = prescribedOn([
    "Lulifin cream\napply after bath and at night\nTab. Morphine 10 QID\nPain in between: 1 extra Morphine 10",
  ]);
  expect(medicines[0]!.instructions).toMatch(/after bath/i);
  expect(medicines[1]!.instructions).toContain("1 extra");
});

test("what was seen in the eyes is no medicine, and one that was never said to be over is taken", () => {
  const { medicines, unread } = prescribedOn([
    "IOP OD 14 OS 16\nRefraction OD -1.00 OS -1.25\nTab. Valparin Chrono 300 BD",
  ]);
  expect(unread).toEqual([]);
  expect(medicines).toMatchObject([{ name: "Valparin Chrono 300", frequency: "twice_daily" }]);
});

test("advice below a painkiller does not stop it", () => {
  const { medicines, stopped } = prescribedOn([
    "Nepaflam eye drops 1 drop 3 times a day x 4 weeks\nTab. Combiflam SOS\nNo head bath for 1 week",
  ]);
  expect([medicines.length, stopped]).toEqual([2, []]);
});

test.each([
  ["Syp. Looz 0-0-15ml x 10 days", "Looz", "10 days"],
  ["Tab. Wysolone 20 OD x 5 days, 10 OD x 5 days", "Wysolone 20", "10 days"],
  ["Tab. Telma 40 -> 80 OD x 1 month", "Telma 80", "1 month"],
  ["Tab. Telma reduce to 20 OD x 1 month (was 40 OD)", "Telma 20", "1 month"],
  ["Tab. Zyloric 100 OD -> 300 OD x 1 month", "Zyloric 300", "1 month"],
  ["Tab Alprax 0.25 0-0-1 x 5 days then stop", "Alprax 0.25", "5 days"],
])("%p is %p for %p", (line, name, duration) => {
  expect(prescribedOn([line]).medicines).toMatchObject([{ name, duration, frequency: "once_daily" }]);
});

test.each([
  ["20/12/2026\nTab. Rosuvas 10 0-0-1", undefined],
  ["20/12/2026\nTab. Telma 40 1-0-0\nTab. Rosuvas 10 0-0-1", ["09:00"]],
  ["20/12/2026 Inj. Rabipur", ["09:00"]],
])("what a former visit asked for goes on only if no later one leaves it out: %j", (later, time_slots) => {
  const { medicines } = prescribedOn([`05/11/2026\nTab. Telma 40 1-0-0\n${later}`]);
  expect(medicines.find(({ name }) => name === "Telma 40")?.time_slots).toEqual(time_slots);
});

test("how a medicine of a former visit was taken is not told of a later one", () => {
  const { medicines } = prescribedOn([
    "12/12/2026\nTab. Amlong 5\n0-0-1\n05/11/2026\nTab. Telma 40\n1-0-0 before food",
  ]);
  expect(medicines[0]).toMatchObject({ name: "Amlong 5", time_slots: ["21:00"] });
  expect(medicines[0]!.instructions).toBeUndefined();
  expect(medicines[1]).toMatchObject({ name: "Telma 40" });
});

test("medicines with the day of their next packet are no doses of a vaccine", () => {
  const { medicines } = prescribedOn([
    "Medicine   Next   Given\nTab. Telma 40 OD   28/01/2027   30 tabs\nTab. Glycomet 500 BD   28/01/2027   60 tabs",
  ]);
  expect(medicines).toMatchObject([{ name: "Telma 40" }, { name: "Glycomet 500" }]);
});

test("a vaccine of which more doses are to come is not lost", () => {
  const text = "Inj ARV 0.1 ml ID on day 0, 3, 7, 28\nInj TT 0.5 ml IM stat\nTab Augmentin 625 BD x 5 days";
  expect(prescribedOn([text]).unread.join()).toContain("ARV");
});

test.each([
  ["Nt", "1 tab", ["09:00", "21:00"]],
  // What was not read may be a time, too.
  ["Lst", "1 tab", undefined],
  ["Lst", "Yes", undefined],
])("%p above the last of three times, with %p below it, makes no dose less", (head, cell, time_slots) => {
  const rows = [
    ["Medicine", "Mor", "Noon", head, "Days"],
    ["Tab. Eliquis 5", cell, "-", cell, "10 days"],
    ["Tab. Pan 40", cell, cell, "-", "5 days"],
  ];
  const text = rows.map((row) => row.map((one) => one.padEnd(18)).join("")).join("\n");
  expect(prescribedOn([text]).medicines[0]?.time_slots).toEqual(time_slots);
});

test("an operation that is advised is told, and the next visit below any advice", () => {
  const lines = "Tab. Pan 40 1-0-0\nPlan: CABG advised\nGargles 4 times a day\nReview after 7 days";
  expect(read(`CITY HOSPITAL\nDischarge Summary\nMr. Rao 64 M\n${lines}`).aiAnalysis.recommendations).toEqual(
    expect.arrayContaining(["CABG advised", "Gargles 4 times a day", "Review after 7 days"]),
  );
});

test("what is asked for twice in the same words is one", () => {
  const { medicines } = prescribedOn([
    "Tab. Eliquis 2.5 1-0-1\nTab. Pan 40 OD\nTab. Eliquis 2.5 1-0-1 12 days",
  ]);
  expect(medicines).toMatchObject([{ duration: "12 days", frequency: "twice_daily" }, { name: "Pan 40" }]);
});

const ofLab = "CITY LAB\nName: Asha Rao   Age: 34 F   Date: 30/12/2026";

test.each([
  [
    "a culture among values hides none",
    `${ofLab}\nHb 6.2\nSugar fasting 96\nUrine culture no growth`,
    /Haemoglobin/,
  ],
  [
    "what was cut out is no emergency",
    `SURGICAL PATHOLOGY\n${ofLab}\nAppendix: Acute suppurative appendicitis`,
    /^Biopsy(?!.*now)/,
  ],
  [
    "a baby's trace is read",
    `NST\n${ofLab}\nVariability reduced, recurrent late decelerations. Non reactive.`,
    /Go to a hospital now/,
  ],
  [
    "a pregnant woman without the rhesus factor hears of it",
    `${ofLab}  G1P0 16 weeks\nHaemoglobin 11.8 g/dL\nBlood group: O NEGATIVE`,
    /anti-D injection/,
  ],
  [
    "what a specialist has treated sends nobody to a hospital",
    "Dear Dr. Shah,\nThank you for referring Mr. Rao, 61 years. He had an acute anterior wall MI and was treated with a stent.\nHe is stable now.\nDr. Nair",
    /Diagnosis: acute anterior wall MI\.$/,
  ],
  [
    "a doctor's remark beside normal values is not lost",
    `${ofLab}\nHb 12.9   Sugar (R) 98\nSmall lump in left breast, to be seen by surgeon`,
    /These are in the normal range\. It also says: Small lump/,
  ],
  [
    "what a scan found beside the values of a health check is told first",
    `${ofLab}\nHb 13.1   FBS 92   Creat 0.8   TSH 2.1   LDL 90\nECG: Sinus rhythm, T inversion V4-V6`,
    /^Its other tests tell of: signs that the heart gets too little blood.*today/,
  ],
  [
    "another test beside the values of the discharge hides none of them",
    `DISCHARGE SUMMARY
LABS                ADMISSION     DISCHARGE
Hb                  6.4           9.1
Sodium              133           117          HIV / HCV: negative
Creatinine          0.9           1.0`,
    /^Sodium: low\. Go to a hospital now/,
  ],
  ["a letterhead finds nothing", `EMERGENCY USG\n${ofLab}\nSimple cyst in the right ovary`, /^(?!.*today)/],
])("%s", (_, paper, summary) => {
  expect(readMedicalPaper([paper], Date.parse("2026-12-31"), {}).aiAnalysis.summary).toMatch(summary);
});

test.each([
  "Departments: Diabetes | Kidney | Heart | Cancer Care",
  "Past history: Diabetes [ ] Asthma [ ] Cancer [ ]",
  "Family h/o stroke, cancer",
  "Endoscopy to look for ulcer, H. pylori, cancer",
  "Pt anxious that she has cancer. Exam normal.",
  "Husband HIV positive. She is well.",
])("a cancer that nobody found alarms nobody: %s", (said) => {
  const paper = `Dr. P. Nair MD\nName: Anil Jain 45 M 30/12/2026\n${said}\nDx: Gastritis\nTab. Pan 40 OD x 5 days`;
  const { aiAnalysis } = readMedicalPaper([paper], Date.parse("2026-12-31"), {});
  expect(aiAnalysis.summary).toMatch(/^Prescription.*Diagnosis: Gastritis\./);
});

test.each([
  // A health check measures the pressure beside its values.
  ["BP 158/96\nHaemoglobin   13.1 g/dL   12 - 16\nCreatinine   0.8 mg/dL   0.6 - 1.2", /^Blood pressure/],
  [
    "Sex : M\nCT HEAD\nIMPRESSION :\n- Skull vault intact.\n- Occipital scalp hematoma.",
    /^(?!.*hospital now)/,
  ],
  ["CHEST X-RAY\nImpression: Mass lesion in the right lower zone.", /needs more tests.*this week/],
  // Another illness hides no cancer in a letter, and a first medicine no heart.
  [
    "To the Breast Clinic\nSub : Referral of Ms. Das\nDear colleague,\nShe has asthma and uses an inhaler.\nMammogram: BI-RADS category 5 on the left.\nKindly do the needful.",
    /^A finding that is probably cancer/,
  ],
  [
    "Respected Madam,\nSending herewith Mr. Das.\nECG: ST depression in the lateral leads.\nTab. Clopilet 75 HS\nKindly evaluate.",
    /See a doctor today/,
  ],
  [
    "Thank you for referring Mr. Das. He was treated with aspirin.\nECG: ST elevation in the inferior leads.\nHe should go for angioplasty today.",
    /hospital now/,
  ],
  [
    "Plan for : Ms. Bharti Nair\n1600 kcal   Valid 3 Nov to 3 Jan 2027\n7 am   Oats, no sugar + 1 egg",
    /^This plan/,
  ],
  [
    "Thank you for referring Ms. Das. Her bladder is well distended.\nImpression: Ruptured ectopic pregnancy.",
    /hospital now/,
  ],
  [
    "Thank you for referring Ms. Das. She underwent angioplasty. She has chest pain again with fresh ST elevation.",
    /hospital now/,
  ],
  ["Newborn screening   B/o Asha   Age 3 days\nTSH   48   mIU/L   < 15", /See a doctor today\. Look at: TSH/],
  ["PAP SMEAR\nHigh grade squamous intraepithelial lesion", /this week/],
  ["USG PELVIS\nNo intrauterine gestational sac. Free fluid.", /See a doctor today/],
  [
    "City Lab, accredited since 12/08/2019\nAngioplasty done 12/08/2019\nTroponin I   4.9 ng/mL   < 0.04",
    /hospital now/,
  ],
  ["Weak since Monday. Last month K 6.9. Now K 4.8", /^(?!.*hospital now)/],
  ["CT BRAIN\nImpression: Hyperdensity, cannot exclude acute subarachnoid haemorrhage.", /hospital now/],
  // Whoever is sent to a hospital by a report is told what it has found, too.
  [
    "2D ECHO REPORT\nLVEF 26%. Severe MR.\nImpression: Severe LV dysfunction\nAdmission advised today.",
    /a weak heart.*See a doctor today/,
  ],
  ["X-RAY CHEST PA\nLarge pleural effusion.\nNeeds hospitalisation for drainage tonight.", /hospital now/],
  [
    "REFERRAL LETTER\nAnil Rao 61 M   IP 442   Admission 28/12/26   Discharge 31/12/26\nReason for referral: suspected leukaemia\nTab. Pan 40 OD",
    /^Cancer.*this week\. Prescription.*Diagnosis: suspected leukaemia/,
  ],
  [
    "Dear Dr. Shah,\nThank you for referring Mrs. Rao with headaches. MRI of the brain is normal.\nThese are tension headaches. She needs no further tests.",
    /calls what was looked at normal/,
  ],
  [
    "To the Medical Officer\nKindly see Mr. Das, 68 M, on Acitrom 2 mg daily. He has blood in urine. Please admit.",
    /hospital now/,
  ],
  // A fever is another thing in the first weeks.
  [
    "Baby Asha   42 days   Wt 4.1 kg\nT 101.2 F, cold\nNasoclear drops 4 times",
    /Fever below the age of 3 months/,
  ],
  ["Baby Asha   42 days\nCold\nParacetamol drops 0.6 ml if temp 100.4", /^(?!.*Fever below)/],
  ["B/o Rani   20 D / F\nJaundice, feeding less\nAdv: sunlight", /Feeding less below the age of 3 months/],
  ["Mrs. Rao 64 F\nTab. Autrin 0-1-0\nPlease do not admit visitors without a pass.", /^(?!.*hospital now)/],
  // What is denied within a finding is none.
  ["X-RAY CERVICAL SPINE\nC1-C2 joint normal, no dislocation. Cervical spondylosis.", /^(?!.*hospital now)/],
  ["USG\nAdnexal mass not seen, yolk sac and fetal pole in the uterus.", /^(?!.*hospital now)/],
  ["USG\n32 weeks. Placenta does not cover the internal os.", /^(?!.*this week)/],
  ["To ENT\nKindly evaluate Mr. Das for hearing loss. H/o head injury with SDH 2015.", /^(?!.*hospital now)/],
  ["CORONARY ANGIOGRAPHY\nLAD: Normal\nRCA: Dominant. PDA and PLV are normal.", /^(?!.*this week)/],
  // Nor does a note on a test end what was found.
  [
    "Platelets   290000 /cumm\nHb   14.1 g/dL\nLDL   212 mg/dL   Very high heart disease risk",
    /Look at: LDL/,
  ],
  [
    "Hb   9.1 g/dL   13 - 17\nTLC   6200 /cumm\nNote: values can vary between laboratories\nPeripheral smear: many blasts seen",
    /many blasts seen/,
  ],
  ["Sent home / LAMA / Shifted : Sent home\nAdm : 28.12.26   Dis : 31.12.26\nGout", /^(?!Left)/],
])("%j is told with the haste that it has", (paper, summary) => {
  expect(read(`City Health Centre\n31/12/2026\n${paper}`).aiAnalysis.summary).toMatch(summary);
});

test("a minute is no man, a goal asks for no scan, and iron to take is no test", () => {
  const { day, aiAnalysis } = read(
    "Dr. A. Rao\nKamla Bai   31 yr   W/o Mohan   Dt l4.12.26\nPulse 78/m\nTab. Telma 40 OD\nAdvice:\nTarget BP 130/80\nTake iron, calcium",
  );
  expect(day).toBe("2026-12-14");
  expect(aiAnalysis.patientInfo?.gender).toBe("Female");
  expect(aiAnalysis.recommendedLabTests).toBeUndefined();
});

test("of a stay, what lasts is told, and of two results the one at discharge", () => {
  const { aiAnalysis } = readMedicalPaper(
    [
      `CITY HOSPITAL\nDischarge Summary\nName: Mrs. Pal 44 F   DOA 27/12/2026   DOD 30/12/2026\nDiagnosis: Menorrhagia
On admission: TLC 12,000, Hb 8.1\nGroup A +ve   Hb 8.4   VDRL: negative\nHbA1c 8.2 | TLC 9,000\nHb at discharge 10.2`,
    ],
    Date.parse("2026-12-31"),
    {},
  );
  expect(aiAnalysis.testResults?.map(({ value }) => value).sort()).toEqual(["10.2", "8.2", "negative"]);
});

test.each([
  // The head of a table can have its days without a year, and the newest counts.
  [
    "Labs                  14.12      17.12      30.12      Normal\n  Creatinine  mg/dL   4.4        6.1        2.1        0.7 - 1.2\n  HbA1c               8.9",
    ["2.1 mg/dL", "8.9"],
  ],
  ["Inv: SGPT 96, TLC 16,900, platelets 1.1 lakh, K 4.1", ["1.1 lakh", "96"]],
  ["Creat 3.1 > 2.2 > 1.8   Platelets 40,000 > 1.2 lakh", ["1.2 lakh", "1.8"]],
  ["Hb before 10.9, after 8.8 g/dl", ["8.8 g/dL"]],
  ["Blood Gp  O +ve     Hb  9.6 gm      HIV -ve   VDRL -ve", ["9.6", "Negative", "Negative"]],
  ["Pre-op Hb 9.9, creatinine 1.9\nPost-op Hb 8.6 (28-12)", ["1.9", "8.6"]],
  ["Hb 10.1 (before)   9.2 (after op, 30/12)", ["9.2"]],
  ["Hb 12.1 > 8.4 (23-12) > 10.1 (26-12)", ["10.1"]],
  [
    "             22/12   24/12   26/12\nCreatinine   1.0     1.1     1.9     HbA1c   7.8\nPotassium    3.9     4.2     4.3     LDL     166",
    ["1.9", "166", "4.3", "7.8"],
  ],
  ["Hb 8.9\nBABY\nBilirubin 9.6, TSH 11", ["8.9"]],
  ["Findings on admission\nCreatinine 2.4, sodium 131", undefined],
  ["Creatinine 2.4\nAdvice: Protein: 2 eggs a day\nCreatinine 1.1 later", undefined],
])("what was measured in hospital and can wait is told: %s", (found, values) => {
  const { testResults, isUrgent } = read(
    `CITY HOSPITAL\nDischarge Summary\nMr. Pal 44 M   Admitted 14/12/2026   Discharged 30/12/2026\nDiagnosis: Fever\n${found}\nTab. Pan 40 OD`,
  ).aiAnalysis;
  expect([testResults?.map(({ value }) => value).sort(), isUrgent]).toEqual([values, undefined]);
});

test.each([
  [
    "MEDICINES AT HOME\nTab. Amlong 5   1-0-0\nOLD MEDICINES - NOT NOW\nEcosprin 75   restart on 9-1-2027\nLosar 50   restart at the next visit",
    ["Amlong 5"],
    /NOT NOW: Ecosprin 75 .*Losar 50/,
  ],
  [
    "TREATMENT ADVISED          Morning   Noon   Night   Days\nTAB. AMLONG 5              1         -      -       30\nSYP. DUPHALAC 15 ML        -         -      1       10\nBAND KARVANI DAVA :   TAB. LOSAR 50,   TAB. ECOSPRIN 75",
    ["Amlong 5", "Duphalac"],
    /BAND KARVANI DAVA ?: TAB. LOSAR 50, TAB. ECOSPRIN 75/,
  ],
  [
    "LSCS on 25/12/2026, baby girl\nTREATMENT GIVEN\nInj. Taxim 1 g BD x 3 days, Inj. Tramadol\nMEDICINES FOR MOTHER   Morning   Noon   Night\n1. Tab CEFTUM 500      1         -      1       5 days\n2. Tab PAN 40          1         -      -       5 days\n3. Tab SHELCAL 500     -         1      -       3 months",
    ["Ceftum 500", "PAN 40", "Shelcal 500"],
    /^(?!.*could not read)/s,
  ],
  [
    "Given here : Inj. Pantoprazole 40 mg IV, Inj. Ceftriaxone 1 g OD, Inj. Vitamin K, 2 units of blood\nTablets, if he does not go to any hospital\n1. Tab. Ciplar 20 mg   1 - 0 - 1   1 month\n2. Tab. Cifran 500 mg   1 - 0 - 1   5 days",
    ["Ciplar", "Cifran"],
    /^(?!.*could not read)/s,
  ],
])("what is taken at home after a stay is told apart from the rest: %s", (list, names, summary) => {
  const { aiAnalysis } = read(
    `CITY HOSPITAL\nDischarge Summary\nMrs. Pal 44 F   Admitted 14/12/2026   Discharged 30/12/2026\nDiagnosis: Fever\n${list}\nReview after 7 days`,
  );
  expect(aiAnalysis.medications?.map(({ name }) => name)).toEqual(names);
  expect(aiAnalysis.summary).toMatch(summary);
});

test("a stay's visits, dangers and illnesses are told, each as what it is", () => {
  const { diagnosis, recommendations, summary } = read(`CITY HOSPITAL
Discharge Summary
Mrs. Pal 44 F     Admitted 14/12/2026     Discharged 30/12/2026
Allergy     IODINE CONTRAST - urticaria, 2021
Diagnoses
a. Severe leptospirosis
b. Acute kidney injury
Specimen sent for histopathology - report on 6/1/2027, must be collected
Medicines at home
1. Tab. Pan 40     1-0-0     5 days
Come to the hospital at once
  Fever, vomiting, little urine
  Call 108 or 080 4680 1111.
मुँह से खून आए तो तुरंत आएँ
Appointments
  06-Jan-2027            Sodium, creatinine
  13-Jan-2027  11 AM     Dr. Urs
Prepared by Dr. Tejas, 30-12-2026`).aiAnalysis;
  expect(diagnosis).toEqual(["Severe leptospirosis", "Acute kidney injury"]);
  expect(summary).toMatch(/Come to the hospital at once: Fever, vomiting, little urine/);
  expect(summary).toMatch(/तुरंत/);
  expect(recommendations).toEqual(
    expect.arrayContaining([
      "Specimen sent for histopathology - report on 6/1/2027, must be collected",
      "06-Jan-2027 Sodium, creatinine",
      "13-Jan-2027 11 AM Dr. Urs",
    ]),
  );
  expect(recommendations!.join()).not.toContain("Tejas");
});

test.each([
  ["Adm 7 Dec 2026   Disch 18 Dec", "2026-12-18"],
  ["DOA 10/12/26   DOD 18 -12 -26", "2026-12-18"],
  // Without its end, no stay is from the day on which it began: what it gives for home would be over.
  ["DOA 10.12.2026   DOD …", undefined],
  ["Date of surgery: 12/12/2026, HbA1c 7.1 (12/06/2026)", undefined],
])("a stay with '%s' is from %s", (days, day) => {
  expect(read(`CITY HOSPITAL\nDischarge Summary\nMr. Rao 64 M\n${days}\nTab. Cefixime 200 1-0-1`).day).toBe(
    day,
  );
});

test.each([
  [
    "Sorbitrate 5 mg SOS\nIf chest pain stays 10 minutes after Sorbitrate: call 108.",
    /after Sorbitrate: call 108/,
  ],
  [
    "Tab Sorbitrate   5 mg   only if chest pain\nIf sweating or breathless: Sorbitrate and call 108 at once.",
    /Your paper says:.*Sorbitrate and call 108/,
  ],
  ["He was taking Brufen for knee pain. It was stopped.", /taking Brufen .* stopped/],
  ["Stop\nInderal 20 (was given for tremor by another doctor): closes his airways.", /Inderal 20/],
  ["!! ASV REACTION - write on card", /ASV REACTION/],
  ["Inj. Novorapid 6 units before dinner\nIf sugar is above 300: 2 units more", /above 300: 2 units more/],
  ["Sulfa allergy present.", /Sulfa allergy/],
  ["LAMA: No      Discharge against medical advice: No", /^(?!.*[Ll]eft a hospital)/],
  ["Regular visits, both scans normal, sugar normal, blood pressure normal, no\nGDM.", /^(?!.*GDM)/],
  ["Medicines from hospital pharmacy\n1. Tab. Folvite 5   1-0-0", /names 2 medicines/],
])("what harms whoever does not hear of it is told, and no alarm without cause: %s", (lines, summary) => {
  expect(
    read(
      `CITY HOSPITAL\nDischarge Summary\nMr. Rao 64 M   DOA 10/12/2026   DOD 18/12/2026\nDiagnosis: Fever\nMedicines at home\nTab. Pan 40   1-0-0   5 days\n${lines}\nReview after 7 days`,
    ).aiAnalysis.summary,
  ).toMatch(summary);
});

test("an illness below the names of patient and doctor is no offer of the clinic", () => {
  const { diagnosis, summary } = read(`CITY HOSPITAL, Pune
Patient Name : Mr. Om Rao        Age : 67 Yr / Male
Admitted On  : 13/12/2026        Discharged : 18/12/2026
Consultant   : Dr. A. Shah
DIAGNOSIS AT DISCHARGE
 - Acute ischemic stroke - left MCA territory
 - Hypertension
Tab. Ecosprin 75 0-1-0 to continue
Attend emergency if severe headache, vomiting or fits.
Next visit 02/01/2027`).aiAnalysis;
  expect(diagnosis).toEqual(["Acute ischemic stroke - left MCA territory", "Hypertension"]);
  expect(summary).toContain("severe headache, vomiting or fits");
});

test("why somebody was in hospital alarms nobody who is at home again", () => {
  const { testResults, recommendations, isUrgent } = read(
    "CITY HOSPITAL\nDischarge Summary\nMr. Pal 54 M   DOA 22/12/2026   DOD 26/12/2026\nDiagnosis: Acute MI\nTest           22/12    24/12    26/12    Normal\nTroponin I     2418     -        -        < 34 ng/L\nPotassium      3.8      4.2      4.5      3.5 - 5.1\nTab. Ecosprin 75 0-1-0",
  ).aiAnalysis;
  expect(testResults?.map(({ value, status }) => [value, status])).toEqual([
    ["2418 ng/L", "high"],
    ["4.5", "normal"],
  ]);
  expect(recommendations?.join()).not.toMatch(/Troponin|hospital now/);
  expect(isUrgent).toBeUndefined();
});

test("the steps of an insulin's scale are told with it", () => {
  const { medicines, unread } = prescribedOn([
    "Dr. Rao\nInj. Actrapid before meals by sugar:\n  below 150   no insulin\n  151 - 200   4 units\n  above 200   6 units\nTab. Telma 40 1-0-0",
  ]);
  expect(medicines.map(({ name }) => name)).toEqual(["Actrapid", "Telma 40"]);
  expect(medicines[0]!.instructions).toMatch(/no insulin; 151 - 200: 4 units; above 200: 6 units/);
  expect(unread).toEqual([]);
});

test("a mother's paper is not judged by the age of her newborn", () => {
  const { patientInfo, testResults } = read(
    "Maternity Home\nDischarge Summary\nMother: Mrs. Pal, 26 yrs   Admitted 27/12/26   Discharged 31/12/26\nNormal delivery\nHb 9.4 gm% (27.12), 8.9 gm% (30.12)\nBaby: Male, 3.4 kg, born 28.12.26\nTab. Orofer XT 0-1-0 x 3 months\nReview after 7 days",
  ).aiAnalysis;
  expect([patientInfo?.age, testResults]).toEqual([undefined, [expect.objectContaining({ value: "8.9" })]]);
});

test.each([
  ["CT BRAIN", "Hyperdense crescentic collection along left cerebral convexity.", "now"],
  ["CT ABDOMEN", "Thickened appendix 12 mm with periappendiceal fat stranding.", "now"],
  ["X-RAY CHEST", "Coin in upper oesophagus.", "now"],
  ["X-RAY SKULL", "Linear fracture of left parietal bone.", "now"],
  ["USG THYROID", "Colloid nodule 8 mm, TIRADS 2.", "next visit"],
  ["X-RAY KNEE", "Mild OA changes.", "next visit"],
  ["CT BRAIN", "Basal cisterns are not effaced. No cerebral oedema.", "means for you"],
])("%s: %s", (title, said, soon) => {
  const paper = `CITY SCANS\nName: Mr. Ravi Kumar   54 M   Date: 30/12/2026\n${title}\n${said}`;
  expect(readMedicalPaper([paper], Date.parse("2026-12-31"), {}).aiAnalysis.summary).toContain(soon);
});

test("a name of the patient moves no result, and a high pressure in pregnancy cannot wait on a report either", () => {
  const stool =
    "STOOL EXAMINATION\nMr Sita Ram 42 yrs 30/12/26\nPus cells: 6-8/hpf\nCyst: E. histolytica cysts seen";
  expect(read(stool).aiAnalysis.summary).toMatch(/Look at: Cyst/);
  const visit = "ANC CLINIC\nMrs Rina Begum 24 yrs G1 34 wks\nBP 168/112   Urine albumin +++   Hb 8.2";
  expect(read(visit).aiAnalysis.summary).toMatch(/^Blood pressure: high\. Go to a hospital now/);
});

test.each([
  ["USG PELVIS", "? Left tubal ectopic. Correlate with beta hCG.", "A pregnancy outside the womb"],
  ["CT AORTA", "Stanford type A dissection.", "A tear in a large artery"],
  ["CT PNS", "Invasive fungal sinusitis with orbital extension.", "A dangerous fungus in the nose or lungs"],
])("%s: %s cannot wait", (scan, impression, finding) => {
  const { isUrgent, findings } = read(`${scan}\nImpression: ${impression}`).aiAnalysis;
  expect({ isUrgent, findings }).toMatchObject({
    isUrgent: true,
    findings: expect.arrayContaining([finding]),
  });
});

test("what was ruled out is no diagnosis", () => {
  const stay = (line: string) =>
    read(`HOSPITAL DISCHARGE\nDiagnosis: Viral fever\n${line}\nTab Pan 40 OD x 5 days`);
  for (const line of ["Ruled out: cholera, appendicitis", "Dengue, malaria ruled out"])
    expect(stay(line).aiAnalysis.diagnosis).toEqual(["Viral fever"]);
});

test.each([
  ["Tab. Telma 40 1-0-0. She is allergic to\nSulpha drugs.", "She is allergic to Sulpha drugs."],
  ["Drug allergy - Sulpha\nTab. Telma 40 1-0-0", "Drug allergy - Sulpha"],
  ["Drug allergy: Sulpha (rash)     Weight: 70 kg\nTab. Telma 40 1-0-0", "Drug allergy: Sulpha (rash)"],
  ["Tab. Telma 40 1-0-0\nSyp. Zyxocit - no need", "Syp. Zyxocit - no need"],
  ["Tab. Telma 40 1-0-0\nWysolone mat lena", "Wysolone mat lena"],
  ["- Levipil 500 1-0-1\n- Folvite as above\n- No valproate for her", "No valproate for her"],
  [
    "Other tablets from Dr. Sen stopped\n1. Tab. Telma 40 1-0-0\n2. Tab. Pan 40 1-0-0",
    "Other tablets from Dr. Sen stopped",
  ],
])("%j tells what to leave alone", (lines, said) => {
  const { summary } = read(`Dr. A. Rao\nMrs. Pal 44 F   30/12/2026\n${lines}`).aiAnalysis;
  expect(summary).toContain(`Your paper says: ${said}`);
});

test.each([
  "No known allergies to medicines",
  "Tell us if you are allergic to iodine",
  "Allergies : NKDA",
  "Drug Allergy: Yes / No",
  "Allergies: Denies",
])("%s tells of none", (line) => {
  const { summary } = read(`Dr. A. Rao\nMrs. Pal 44 F   30/12/2026\n${line}\nTab. Telma 40 1-0-0`).aiAnalysis;
  expect(summary).not.toContain("Your paper says");
});

test("whoever needs admission at once is told so, though a tablet goes on", () => {
  const { isUrgent } = read(
    "Dr. A. Rao\nMrs. Pal 44 F   30/12/2026\nFever, sore throat\nTo City Casualty IMMEDIATELY - needs admission\nTab. Telma 40 1-0-0, continue",
  ).aiAnalysis;
  expect(isUrgent).toBe(true);
});

test("the goal in a diary of pressures is none that was measured", () => {
  const { extractedData } = read(
    "BP DIARY   Naam: Mohan Pal (61)\nBP 140/90 se kam\nDate    BP subah   BP shaam   Note\n27/12   148/92   15O/94   -\n29/12   168/98   170/100   dawa nahi li\nTab. Telma 40 lana hai",
  ).aiAnalysis;
  expect(extractedData?.blood_pressure).toBe("168/98 mmHg");
});

test("who is pregnant by the head of her paper has the normal values of pregnancy, and hears when to come", () => {
  const { testResults, recommendations } = read(
    "DISTRICT HOSPITAL\nAntenatal visit slip\nSunita Pawar   26 / F   30/12/2026\nHb 11.3   TSH 3.8\nTab. Livogen 1 OD after lunch\nF/U 23/01/2027",
  ).aiAnalysis;
  expect(testResults?.map(({ status }) => status)).toEqual(["normal", "high"]);
  expect(recommendations).toContain("F/U 23/01/2027");
});

test("the day of an operation to come does not make the visits before it over", () => {
  const { recommendations } = read(
    "City Maternity Clinic\nDr. Anita Rao MD (OBG)\nName: K. Radha   25/F     Date: 30/12/2026\nG1 37 weeks\nTab. Livogen   0-1-0   30 days\nKick count: less than 8 in 12 hours - come immediately\nNST 04/02/2027\nLSCS planned 11/02/2027",
  ).aiAnalysis;
  expect(recommendations).toContain("NST 04/02/2027");
});

test("how much somebody is disabled is no illness", () => {
  const certificate =
    "DISTRICT HOSPITAL\nDISABILITY CERTIFICATE\nThis is to certify that Smt. Kamala Devi, 52 years, was examined.\nShe has 60 % (sixty per cent) permanent disability.";
  expect(read(certificate).aiAnalysis.diagnosis ?? []).toEqual([]);
});

test("a result below what explains another is not lost", () => {
  const { testResults, summary } = read(
    "CITY LABORATORY\nMrs. Pal 44 F   30/12/2026\nTest   Result   Range\nTSH   14.2   0.4 - 4.5\nFree T4   9.1   11.5 - 22.7\nHaemoglobin   13.1   12 - 15\nLimitations:\nSamples of patients on biotin can be\nmisleading for some hours\nVitamin D,   9.1   Deficiency: < 20 ng/ml",
  ).aiAnalysis;
  expect(`${summary} ${testResults?.map(({ testName }) => testName)}`).toContain("Vitamin D");
});

test("whoever has 'no DM, HTN' has neither", () => {
  const paper = "Dr. A. Rao\nMr. Pal 44 M   30/12/2026\nDiagnosis: Gout. No DM, HTN\nTab. Zyloric 100 1-0-0";
  expect(read(paper).aiAnalysis.diagnosis).toEqual(["Gout"]);
});

test("the strength of an insulin is no dose, and what comes then is not taken yet", () => {
  const [insulin, , later] = prescribedOn([
    "Dr. A. Rao\nMr. Pal 44 M   30/12/2026\nRx\nInj. Human Mixtard 30/70 (40 IU)   18 units morning, 10 units night\nTab. Zyxofix 200 1-0-1 x 5 days\nफिर Zyxocef 100 1-0-1 x 5 days",
  ]).medicines;
  expect(insulin?.dosage).not.toBe("40 iu");
  expect(later?.time_slots).toBeUndefined();
});

test("days behind a label head a table", () => {
  const stay = read(
    "CITY HOSPITAL\nDischarge Summary\nMr. Pal 44 M   Admitted 27/12/2026   Discharged 30/12/2026\nDiagnosis: Acute kidney injury\nLab:          27/12    30/12\n  Creatinine  3.7      1.9\n  Hb 10.9, TLC 14,200\nTab. Pan 40 OD",
  ).aiAnalysis;
  expect(stay.testResults?.map(({ value }) => value)).toEqual(["1.9", "10.9"]);
});

test("'one morning, one night' below a medicine tells when", () => {
  expect(timesOn("1. Tab. Telma 40\n    one morning, one night - immediately after food x 4 weeks")).toEqual({
    "Telma 40": 2,
  });
});

test.each([
  ["Discharge Summary\nMrs. Pal 26 F   30/12/2026\nLSCS done, male baby of 2.9 kg\nMother: Hb 5.8", "5.8"],
  ["Dr. A. Rao\nMr. Pal 44 M   30/12/2026\nWife worried, sugar 480 today", "480"],
  ["Dr. A. Rao\nMr. Pal 44 M   30/12/2026\nHb 5.1, now 2 units of blood planned", "5.1"],
  ["Dr. A. Rao\nMr. Pal 44 M   30/12/2026\nK 7.1, HIV is positive in rapid test", "7.1"],
  ["Dr. A. Rao\nMr. Pal 44 M   30/12/2026\nDialysate K 2.0\nK 6.9\nHb 9", "6.9"],
])("no grave value is lost beside others: %s", (paper, value) => {
  expect(read(paper).aiAnalysis).toMatchObject({
    summary: expect.stringMatching(/hospital now|doctor today/),
  });
  expect(JSON.stringify(read(paper).aiAnalysis)).toContain(value);
});

const slipOf = (...below: readonly string[]) =>
  [
    "City Clinic, Pune",
    "Mrs. Asha Rao   34 F   30/12/2026",
    "Diagnosis: Sinusitis",
    "Rx",
    "1. Tab. Augmentin 625   1-0-1   5 days   after food",
    "2. Tab. Dolo 650   SOS",
    ...below,
    "Dr. Mehta",
  ].join("\n");

test.each([
  [
    "a sentence that goes on in the next line",
    [
      "Come back at once if there is swelling of the eye, double vision, severe headache,",
      "neck stiffness or drowsiness.",
    ],
    /severe headache, neck stiffness or drowsiness/,
  ],
  [
    "a list below its heading",
    ["Come immediately if:", "- high fever", "- black stools", "Steam twice a day"],
    /Come immediately if: high fever; black stools$/,
  ],
  ["an allergy in a column", ["ALLERGY      ** SULPHA DRUGS ** (rash)"], /SULPHA DRUGS/],
  [
    "what never to take, below its heading in Marathi",
    [
      "ही औषधे घेऊ नका (show every doctor):",
      "Ciplox, Levoflox, Gentamicin, Amikacin, Metoprolol,",
      "Magnesium injection",
    ],
    /घेऊ नका \(show every doctor\): Ciplox, .*Magnesium injection/,
  ],
  [
    "what a point of a list begins with",
    [
      "a) Your PSA has doubled in a year, and cancer has to be ruled out.",
      "See a urologist within 2 weeks. Do not postpone.",
    ],
    /See a urologist within 2 weeks/,
  ],
])("what cannot wait is told whole in the summary: %s", (_, below, told) => {
  expect(read(slipOf(...below)).aiAnalysis.summary).toMatch(told);
});

test("advice is told without any heading, and what is forbidden stays forbidden", () => {
  const { recommendations, summary } = read(
    slipOf(
      "DO                               DO NOT",
      "Drink warm water                 Blow the nose hard",
      "Sleep with the head raised       Swim for 2 weeks",
      "Next: 07/01/2027",
    ),
  ).aiAnalysis;
  expect(recommendations).toEqual([
    "Drink warm water",
    "Do not: Blow the nose hard",
    "Sleep with the head raised",
    "Do not: Swim for 2 weeks",
    "Next: 07/01/2027",
  ]);
  expect(summary).not.toContain("could not read");
});

test("a mother's age is not that of her first child, and what is for her baby is told as the baby's", () => {
  const { aiAnalysis, isCalledChild } = read(
    [
      "City Maternity Home",
      "DISCHARGE CARD",
      "Name: Asha Rao w/o Ravi Rao      28 yrs      IP 5520",
      "DOA: 26/12/26      DOD: 30/12/26",
      "Diagnosis: LSCS, 38 weeks",
      "Baby: Alive female, 2.9 kg",
      "History: first child boy, 4 yrs, healthy",
      "GTT at 26 wks: 118",
      "Medicines",
      "1. Tab. Taxim-O 200   1-0-1   5 days",
      "Care of the baby",
      "Only breast milk for 6 months. No honey, no water.",
      "Advice for mother",
      "No heavy work for 6 weeks",
    ].join("\n"),
  );
  expect(aiAnalysis.patientInfo).toMatchObject({ age: "28 years", gender: "Female" });
  expect([isCalledChild, aiAnalysis.summary]).toEqual([
    undefined,
    expect.not.stringContaining("In hospital"),
  ]);
  expect(aiAnalysis.recommendations).toEqual(
    expect.arrayContaining([
      "Baby: Only breast milk for 6 months. No honey, no water.",
      "No heavy work for 6 weeks",
    ]),
  );
});

test("a card of vaccines tells which doses are still due, and none of them is a medicine to take", () => {
  const { summary, medications } = read(
    [
      "City Hospital   ANTI RABIES VACCINATION CARD",
      "Name: Asha Rao   Age 31 F   Date of bite 28/12/2026",
      "Dose      Day     Due date      Given on      Sign",
      "1st       0       29/12/26      29/12/26      PK",
      "2nd       3       01/01/27      no stock",
      "3rd       7       05/01/27",
      "Tab. Augmentin 625      1 - 0 - 1      5 days",
    ].join("\n"),
  ).aiAnalysis;
  expect(summary).toContain("Still due: 2nd, day 3: 1 Jan 2027; 3rd, day 7: 5 Jan 2027");
  expect(medications?.map(({ name, frequency }) => [name, frequency])).toEqual([
    ["Augmentin 625", "Morning, night"],
  ]);
});

test("what is the baby's ends with its block, and a vaccine is nobody's name", () => {
  const { patientInfo, recommendations } = read(
    [
      "City Maternity Home",
      "DISCHARGE CARD",
      "DOA 26/12/26      DOD 30/12/26",
      "Name   Asha Rao       Age 28       W/o Ravi",
      "Diagnosis: LSCS, 38 weeks",
      "Rx",
      "1. Tab. Taxim-O 200   1-0-1   5 days",
      "2. Tab. Shelcal 500   0-0-1   3 months",
      "3. Tab. Livogen   0-1-0   3 months",
      "BABY",
      "   Only breast milk every 2 hours, keep warm",
      "Measure your BP every day and write it down",
      "Baby vaccine 6 weeks 10/02/27",
    ].join("\n"),
  ).aiAnalysis;
  expect(patientInfo?.name).toBe("Asha Rao");
  expect(recommendations).toEqual(
    expect.arrayContaining([
      "Baby: Only breast milk every 2 hours, keep warm",
      "Measure your BP every day and write it down",
    ]),
  );
});

test("two drops whose names nobody knows stay two rows of a table", () => {
  const { medicines } = prescribedOn([
    "City Eye Hospital   30/12/2026\nRx\nMedicine                How many times a day      Days\nMOXICIP 0.5% drops      6 times                   7\nPRED ZYXO 1%            4 times                   14",
  ]);
  expect(medicines.map(({ name }) => name.split(" ")[0])).toEqual(["Moxicip", "Pred"]);
});

test.each([
  ["T2DM 9 yr   |   HTN   |   Neuropathy", ["T2DM 9 yr", "HTN", "Neuropathy"]],
  ["Parkinson's disease 8 years. Two falls, sleeps badly.", ["Parkinson's disease 8 years"]],
  ["Fundus    N        N\nDx   RE  Ant Uveitis", ["RE Ant Uveitis"]],
  ["Δ   Frozen shoulder, right", ["Frozen shoulder, right"]],
  ["no blood in stool, tsh normal\ndx: irritable bowel syndrome", ["irritable bowel syndrome"]],
  ["On examination he has a right inguinal hernia. The left side is normal.", ["right inguinal hernia"]],
  ["If he has asthma attacks or seizures he should call.", []],
  ["He has a brother with epilepsy.", []],
  ["Contact of a TB patient at work.", []],
])("a diagnosis is found wherever it stands: %j", (line, names) => {
  const { diagnosis } = read(
    `Dr. A. Rao, MD\nMr. Mohan Pal   61 M   30/12/2026\n${line}\nRx\n1. Tab. Pan 40   1-0-0\n2. Tab. Dolo 650   SOS\nReview after 2 weeks\nDr. A. Rao`,
  ).aiAnalysis;
  expect(diagnosis ?? []).toEqual(names.map((name) => expect.stringContaining(name)));
});

test("a certificate names the illness and the medicine, though its sentences go on in the next line", () => {
  const { patientInfo, diagnosis, medications } = read(
    "MEDICAL CERTIFICATE\nDr. A. Rao, MBBS   Shillong   Date: 30/12/2026\nThis is to certify that Smti. Meena Pal, aged 36 years, was examined by me and is suffering from\nENTERIC FEVER. She has been under my treatment since 26/12/2026.\nShe has been advised bed rest, and to complete the course of\nmedicines prescribed (Tab. Taxim-O 200 twice daily for 14 days).\nShe is to report on 08/01/2027 before she joins duty.\nDr. A. Rao (Seal)",
  ).aiAnalysis;
  expect([patientInfo?.name, diagnosis]).toEqual(["Meena Pal", ["ENTERIC FEVER"]]);
  expect(medications).toMatchObject([{ name: "Taxim-O 200" }]);
});

test("a medicine that is stopped in capitals is taken at no time", () => {
  const { medications } = read(slipOf("TAB. AMLONG 5 0-0-1", "STOP AMLONG AS FEET SWELL")).aiAnalysis;
  expect(medications?.find(({ name }) => name === "Amlong 5")?.frequency).toBeUndefined();
});

test("a doctor's letter that names a value of a scan is a letter, and tells what it asks for", () => {
  const { documentType, aiAnalysis } = read(
    "Dr. Vikram Bedi, DM Cardiology   15/12/2026\nDear Dr. Rao\nRe: Mr. Om Prakash, 66 yrs\nHe had a heart attack in 2019 and has done well since. He has heart failure with an LVEF of 35 %.\nHis father died of a stroke. He does not have diabetes.\nPlease check creatinine and potassium after 1 week.\nHe should come to us at once if he faints or his legs swell.\nYours sincerely\nDr. Vikram Bedi",
  );
  expect([documentType, aiAnalysis.diagnosis]).toEqual([
    "consultation_notes",
    [expect.stringContaining("heart failure")],
  ]);
  expect(aiAnalysis.recommendations).toContain("Please check creatinine and potassium after 1 week.");
});

test.each([
  [
    "what was taken",
    ["Took 20 tablets of paracetamol last night, vomiting", "To go to the medical college"],
    true,
  ],
  ["a line that is like no other", ["Was pulled out of the pond, coughs pink froth"], true],
  ["what a doctor was told", ["Told me he will hang himself tonight, has a rope"], true],
  ["a low sugar that was treated", ["Low sugar 31: given glucose, does not wake up"], true],
  [
    "a baby who is sent on",
    ["Yellow up to the feet, feeding poorly, no fits", "Refer to SNCU", "Informed 108"],
    true,
  ],
  ["when to call", ["Migraine, better today", "Worst headache, weakness or fits: call 108"], undefined],
  ["when to come", ["34 weeks, baby moves well", "Bleeding or water leaking: labour room"], undefined],
])("a short slip sounds an alarm for what has happened, and not for what may: %s", (_, lines, isUrgent) => {
  const slip = ["Dr. M. Roy, MBBS   30/12/2026", "Tina Pal 28 F", ...lines];
  expect(read(slip.join("\n")).aiAnalysis.isUrgent).toBe(isUrgent);
});

test("what a child's card lists as given is no advice, and what is due is", () => {
  const { recommendations } = read(
    "MOTHER AND CHILD PROTECTION CARD\nName of child: Aarav Kale   DOB 12/09/2026   Male\nBCG, OPV-0, Hep B-0      at birth      12/09/2026\nOPV-1, Penta-1, Rota-1   6 weeks       26/10/2026\nOPV-2, Penta-2, Rota-2   10 weeks      23/11/2026\nOPV-3, Penta-3, IPV-2    14 weeks      due 21/12/2026\nParacetamol drops if fever",
  ).aiAnalysis;
  expect(recommendations).toEqual([expect.stringContaining("due 21/12/2026")]);
});

test("a line in Hindi that was not read is told", () => {
  const { summary } = read(
    "Dr. P. Gupta MBBS   30/12/2026\nMohan Lal 50 M\nHTN, DM\nTab. Telma 40 1-0-0\nTab. Glycomet 500 1-0-1\nशाम को एक गोली\nसफेद गोली रात को\nबुखार आए तो तुरंत आएं\nReview 1 month",
  ).aiAnalysis;
  expect(summary).toContain("We could not read: सफेद गोली रात को");
});

test("'तुरंत अस्पताल' sends to a hospital, and heads nothing that one has given", () => {
  const { summary } = read(
    slipOf(
      "तुरंत अस्पताल: तेज बुखार, बेहोशी",
      "FAMILY - the same night",
      "Wife (7 months pregnant) - Permite cream only",
    ),
  ).aiAnalysis;
  expect(summary).toContain("तुरंत अस्पताल: तेज बुखार, बेहोशी");
  expect(summary).toContain("Wife (7 months pregnant) - Permite cream only");
});

test.each([
  [
    "Dressing record      Aarogya Clinic\nName: Baban Jadhav 57 M    toe wound after surgery 12/12/2026\n28/12/2026   Discharge less, cleaned, betadine\n01/01/2027   Foot black, fever. Shift to Civil Hospital surgery ward tonight, emergency",
    /^An emergency\. Go to a hospital now/,
  ],
  [
    "DRUG ALLERGY CARD\nName: Farida Khan     F / 38\nAllergic to: Penicillin group\nReaction: Rash all over, swelling of face, 2019\nDate of issue 04/06/2023",
    /^Allergy Card\.\s+Your paper of 4 Jun 2023 says: Allergic to: Penicillin group/,
  ],
])("%j is no discharge summary, and is understood", (page, summary) => {
  expect(read(page).aiAnalysis.summary).toMatch(summary);
});

test("a child's card is of no day on which it was filled in, and tells the next vaccines", () => {
  const { patientInfo, documentTypeName, summary, recommendations } = read(
    [
      "MOTHER AND CHILD PROTECTION CARD",
      "Child's name   Aarav Das      Date of birth  14/08/2026",
      "Age           Vaccine         Due date       Given on",
      "At birth      BCG             14/08/26       15/08/26",
      "6 weeks       OPV-1           25/09/26       26/09/26",
      "10 weeks      OPV-2           23/10/26       24/10/26",
      "14 weeks      OPV-3           20/11/26",
      "Bring this card every time, each Wednesday from 9 am to 2 pm",
    ].join("\n"),
  ).aiAnalysis;
  expect([patientInfo?.age, documentTypeName]).toEqual(["5 months", "Vaccination Certificate"]);
  expect(summary).toContain("Your paper says: Still due: 14 weeks, OPV-3: 20 Nov 2026");
  expect(recommendations).toEqual([expect.stringMatching(/^Bring this card/)]);
});

test.each([
  ["RIG not available here, have it at district hospital today", /^An urgent finding\. See a doctor today/],
  ["Growth:  01/01/2027  Wt 4.1 kg  MUAC 108 mm", /^Severe malnutrition\. See a doctor today/],
  ["No further dose: anaphylaxis after 2nd dose", /It says: No further dose: anaphylaxis/],
  ["In case of fits or high fever go to nearest hospital.", /^This vaccination certificate is kept/],
])("%j beside the doses of a card is told", (said, summary) => {
  const card = [
    "IMMUNISATION CARD",
    "Name: Riya Das   2 years",
    "Penta 1      20/11/2026",
    "Penta 2      01/01/2027",
    said,
  ];
  expect(read(card.join("\n")).aiAnalysis.summary).toMatch(summary);
});

test.each([
  [
    "a second line of one age",
    [
      "Age           Vaccine             Due date       Given on",
      "14 weeks      OPV-3 Penta-3       20/11/26       22/11/26",
      "              PCV-2 fIPV-2",
      "9 months      MR-1                14/05/27",
    ],
    "Still due: PCV-2 fIPV-2: 20 Nov 2026; 9 months, MR-1: 14 May 2027",
  ],
  [
    "what was given before what is next",
    [
      "Vaccine             Date given      Next due",
      "Penta-2             24/10/2026      21/11/2026",
      "PCV 2               no stock        11/01/2027",
      "MR 2, DPT booster                   14/12/2027",
    ],
    "Still due: next after Penta-2: 21 Nov 2026; PCV 2: 11 Jan 2027; MR 2, DPT booster: 14 Dec 2027",
  ],
  [
    "what is given again after years",
    [
      "Vaccine         Last given     Next due",
      "Influenza       12/06/2025     12/06/2026",
      "Td booster      05/06/2026     2036",
      "Influenza       20/06/2026     June 2027",
    ],
    "Still due: next after Td booster: 2036; next after Influenza: June 2027",
  ],
  [
    "a row that fell due lately, below heads that nobody knows",
    [
      "Tika              Kab          Lag gaya      ANM",
      "OPV 0, BCG        14/08/2026   14/08/2026    SK",
      "Penta 1, OPV 1    30/12/2026",
      "Penta 2, OPV 2    27/01/2027",
    ],
    "Still due: Penta 1, OPV 1: 30 Dec 2026; Penta 2, OPV 2: 27 Jan 2027",
  ],
  [
    "rows without heads, of which the first is signed",
    ["Dose 1   02/12/2026   Batch K221   SN", "Dose 2   02/01/2027   -", "Dose 3   02/06/2027   -"],
    "Still due: Dose 2: 2 Jan 2027; Dose 3: 2 Jun 2027",
  ],
  [
    "a row that goes on in the next line, without a column for what is due",
    [
      "Age           Vaccines                  Given on",
      "6 weeks       Penta-1, OPV-1,           25/09/2026",
      "              PCV-1, Rota-1",
      "10 weeks      Penta-2, OPV-2,",
      "              Rota-2",
      "9 months      MR-1",
    ],
    "Still due: Penta-2, OPV-2, Rota-2: 10 weeks; MR-1: 9 months",
  ],
  [
    "heads in Hindi, and days that are only planned",
    [
      "टीका                कब देना है        दिया गया दिनांक",
      "OPV 3 Penta 3       14 सप्ताह          22/11/26",
      "PCV 2               14 सप्ताह          stock nahi, 6/1/27",
      "MR 1                9 माह             ( 14/5/27 )",
      "DPT b 1             16-24 माह",
    ],
    "Still due: PCV 2: 6 Jan 2027; MR 1: 14 May 2027; DPT b 1: 16-24 माह",
  ],
])("a card of vaccines tells what is still due: %s", (_, rows, due) => {
  const card = ["IMMUNIZATION CARD", "Name: Riya Das     DOB 14/08/2026     F", ...rows].join("\n");
  const { summary, diagnosis, testResults } = read(card).aiAnalysis;
  expect(summary).toContain(due);
  expect([diagnosis, testResults]).toEqual([undefined, undefined]);
});

test("a card of a pregnancy tells what was found at the last visit, and not at the first", () => {
  const { summary, testResults, extractedData } = read(
    [
      "ANTENATAL CARD",
      "Name   Smt. Kavya    Age 21    G1 P0    EDD 09-03-2027",
      "Date        Weeks   BP        Hb     Urine        FHR    Remarks",
      "                                     alb/sug",
      "11-08-26    10      108/70    10.6   nil/nil      -      Td-1 given",
      "27-10-26    21      110/70    10.1   nil/nil      146    Scan normal",
      "29-12-26    30      152/98    -      ++/nil       142    Swelling of feet",
    ].join("\n"),
  ).aiAnalysis;
  expect(summary).toMatch(/^Blood pressure: high\. See a doctor today\..*Look at: Protein in Urine/);
  expect(testResults).toMatchObject([{ value: "10.1" }, { testName: "Protein in Urine", value: "++" }]);
  expect(extractedData?.blood_pressure).toBe("152/98 mmHg");
});

test.each([
  [
    "DISCHARGE SUMMARY\nRavi 40 M   DOA 03/12/2026   DOD 06/12/2026\nSl   Test        3/12   5/12   Normal value\n1    CRP         188    92     <5\n2    Potassium   3.4    2.6    3.5-5.1\nTab. Pan 40 1-0-0",
    ["92", "2.6"],
  ],
  [
    "ANC Register\nGeeta 26 F   G3P2L2\nDt      Wt   B.P.     Hb%    U/Alb   FHR\n11/10   49   112/70   8.9    N       140\n27/12   54   118/78   7.2    2+      150\nTab. IFA 1-0-0",
    ["7.2", "2+"],
  ],
  [
    "Antenatal record\nMrs. Rao 29 F   G2P1\nVISIT | DATE | POG | BP | URINE | HB\n1 | 02.11.2026 | 20w | 120/84 | NAD | 11.2\n2 | 30.12.2026 | 28w | 120/80 | Alb 3+ | 9.1",
    ["3+", "9.1"],
  ],
  ["Ravi 60 M\nT2DM\nSugar before 58, after 142\nTab. Glycomet GP2 1-0-1", ["58", "142"]],
  [
    "Ravi 60 M\nIron deficiency (Hb 4.1/Plt 90,000), AKI (Cr 5.6)\nTab. Pan 40 1-0-0",
    ["4.1", "90,000", "5.6"],
  ],
  [
    "ANC FOLLOW UP\nAsha 19 F\nDate         BP        Hb     Alb\n             mmHg      g%\n10/08/2026   110/70    9.2    nil\n26/12/2026   162/110   7.1    +++",
    ["7.1", "+++"],
  ],
  [
    "DISCHARGE SUMMARY\nRavi 40 M   DOD 31/12/2026\nInvestigation  28/12/2026  30/12/2026  Units  Reference\nSGPT  90  140  U/L  0 - 40\nSodium  131  118  mmol/L  135 - 145",
    ["140", "118"],
  ],
  [
    "CITY LAB\nRavi 40 M\nPlatelet count\n27.12.26   29.12.26   31.12.26\n90,000   31,000   19,000",
    ["19,000"],
  ],
  [
    "Antenatal card   Sita 24 F\nDate   Weight   BP   Hb   Urine Alb\n03/11/2026   54   118/70   6.9   ++",
    ["6.9", "++"],
  ],
  ["Warfarin clinic\nDate BP INR Dose\n02/11 130/80 2.4 4 mg\n28/12 150/90 5.9 hold 2 days", ["5.9"]],
  [
    "City Lab\nRavi 61 M   02/01/2027\n6.9   mmol/L   Potassium   3.5 - 5.1\n9.1   g/dL   Haemoglobin   13 - 17",
    ["6.9", "9.1"],
  ],
  ["Asha 26 F\nCap. Isotroin 20 0-0-1\nPregnancy test to be negative before you start", undefined],
  [
    "STOOL EXAMINATION\nBlood   Absent\nOva   Hookworm ova seen\nCysts   Not seen",
    ["Absent", "Hookworm", "Not"],
  ],
  [
    "Ravi 41 M   renal transplant\nCreat 2.4 (last 1.6)   Tac level 14.2 ng/ml\nTab. Pangraf 1 mg BD",
    ["2.4"],
  ],
])("of each test the newest value is told: %s", (text, values) => {
  const { testResults } = read(text).aiAnalysis;
  expect(testResults?.map(({ value }) => String(value).split(" ")[0])).toEqual(values);
});

test.each([
  [
    "URINE ROUTINE\nAlbumin   Nil\nSugar   Nil\nPus cells   2-3 /hpf\nCasts   Granular casts seen",
    "Granular casts seen",
  ],
  [
    "HEALTH CHECK   Ravi 44 M\nHbA1c   8.4   %   4.0 - 5.6\nLDL   172   mg/dL   < 100\nCOMMENTS\n1. Your HbA1c has risen since last year: see a diabetologist.",
    "see a diabetologist",
  ],
  [
    "Sri Lab   Asha 24 F\nBeta-hCG   480   mIU/mL   < 5\nProgesterone   6.2   ng/mL   1.8 - 24\nRemark: Repeat after 48 hours. Correlate with USG.",
    "Repeat after 48 hours",
  ],
])("what a laboratory says besides its values is told: %s", (text, said) => {
  const { summary, recommendations, keyFindings } = read(text).aiAnalysis;
  expect([summary, ...(recommendations ?? []), ...(keyFindings ?? [])].join("\n")).toContain(said);
  expect(summary).not.toContain("All are in the normal range");
});

test.each([
  ["Bilirubin on day 5: 21.8 mg/dL", "Total Bilirubin 21.8"],
  ["Bilirubin 21.8 (day 3), 15.2, 9.8 (day 6)", ""],
])("a newborn's jaundice can rise at home, unless it has fallen: %s", (line, said) => {
  const { summary } = read(
    `DISCHARGE CARD   Baby of Reena   DOB 24/12/2026   DOD 30/12/2026\n${line}`,
  ).aiAnalysis;
  expect(/In hospital: ([^.]*\.\d)/.exec(summary!)?.[1] ?? "").toBe(said);
});

test("a pressure measured today counts more than those of the card's earlier visits", () => {
  const { extractedData } = read(
    "Antenatal clinic   Asha 28 F   28/12/2026\nDate        Wt    BP       Urine\n03/11/26    58    110/70   NAD\n01/12/26    60    120/80   NAD\nToday: Wt 64, BP 158/104",
  ).aiAnalysis;
  expect(extractedData?.blood_pressure).toBe("158/104 mmHg");
});

test("a medicine's level among the columns of several days is told, and so is that the last visit sent somebody on", () => {
  const { summary } = read(
    "Ravi   46 M\nDate         Creatinine   Tacrolimus   Lithium (mmol/L)   K     Remarks\n16/11/2026   1.4          8.1          0.8                4.6   ok\n21/12/2026   1.2          17.6         2.1                5.0   Admit",
  ).aiAnalysis;
  expect(summary).toMatch(
    /Go to a hospital now\. Look at: Lithium level.*Tacrolimus level 17\.6[\s\S]*says: Admit/,
  );
});

test.each([
  ["S. Ferritin: Mar 2026 - 1860, Jul 2026 - 2210, Dec 2026 - 2840 ng/ml (goal below 1000)", "2840 ng/mL"],
  ["Creatinine 1.1 (June), 1.9 (Dec)", "1.9"],
  ["HbA1c: Dec 9.6, Jul 8.4, Mar 7.8 %", "9.6 %"],
])("of a test that was repeated over months the newest counts: %s", (line, value) => {
  const { testResults } = read(`Dr. Rao\nRavi   56 M   20/12/2026\n${line}\nTab. Folvite 5 1-0-0`).aiAnalysis;
  expect(testResults).toMatchObject([{ value }]);
});

test.each([
  ["Present treatment             Change to", ["Telma 40: 1", "Glargine: 1", "Metformin: 2"]],
  ["Advised today                 Taken earlier", ["Amlong: 1", "Glargine: 1", "Metformin: 1", "Pan 40: 1"]],
  // Both hold, one after the other.
  [
    "First 2 weeks                 From 20 Jan",
    ["Amlong: 1", "Telma 40: 1", "Glargine: undefined", "Metformin: undefined", "Pan 40: 1"],
  ],
  // Nobody knows which holds.
  [
    "Current                       Target",
    [
      "Amlong: undefined",
      "Telma 40: undefined",
      "Glargine: undefined",
      "Metformin: undefined",
      "Pan 40: undefined",
    ],
  ],
])("of two doses side by side, the one that holds now is taken: %s", (heads, expected) => {
  const { medicines } = prescribedOn([
    `Dr. Rao
${heads}
Tab Amlong 5 mg OD            Tab Telma 40 OD
Glargine 18 units HS          Glargine 14 units HS
Tab Metformin 500 mg OD       Tab Metformin 500 mg BD
Tab Pan 40 OD                 nil`,
  ]);
  expect(medicines.map(({ name, time_slots }) => `${name}: ${time_slots?.length}`)).toEqual(expected);
});

test("for how long a medicine is taken is read beside the day on which it begins", () => {
  const { medicines } = prescribedOn([
    `Medicine                 Frequency     Days
Inj Ceftriaxone 1 g      BD            5 - from 2/1
Inj Enoxaparin 40 mg     OD            7 (03/01/27)`,
  ]);
  expect(medicines).toMatchObject([
    { duration: "5 days", from: "01-02" },
    { duration: "7 days", from: "2027-01-03" },
  ]);
});

test("a certificate tells for how long somebody rests", () => {
  const { summary, patientInfo } = read(
    "MEDICAL CERTIFICATE   Date: 28-12-2026\nI, Dr. R. Selvam, hereby certify that Tmt. P. MUTHU, aged 37 years, is suffering from ACUTE HEPATITIS and I consider that a period of absence from duty of 15 days with effect from 28-12-2026 to 11-01-2027 is necessary.",
  ).aiAnalysis;
  expect(patientInfo?.name).toBe("P. Muthu");
  expect(summary).toContain(
    "It says: Absence from duty of 15 days with effect from 28-12-2026 to 11-01-2027.",
  );
});

test("the days of a pregnancy head no results: none of the tests beside them is lost", () => {
  const { testResults } = read(
    [
      "ANTENATAL CARD",
      "Name    Kavya   21 F",
      "Obstetric       G1 P0             LMP 02-06-2026      EDD 09-03-2027",
      "Blood group     O Positive        HIV Reactive  HBsAg NR  VDRL NR           Height 149 cm",
      "MEDICINES",
      "T. Calcium 500 1-1-0",
    ].join("\n"),
  ).aiAnalysis;
  expect(testResults?.map(({ value }) => value)).toEqual(["Reactive", "NR", "NR"]);
});

test("below a column of visits, medicines have the times of the last one, and none is lost", () => {
  const visits = (head: string, ...rows: readonly string[]) =>
    read(
      ["Dr. Rao   Clinic", "Name  Ravi Singh   52/M", `Date        BP        Wt      ${head}`, ...rows].join(
        "\n",
      ),
    ).aiAnalysis.medications;
  expect(
    visits(
      "Rx",
      "10/11/26    150/90    81      Tab Telma 40 OD, Tab Glycomet 500 BD",
      "29/12/26    138/86    80      Tab Telma 40 OD, Tab Glycomet 1000 BD",
    ),
  ).toMatchObject([
    { name: "Telma 40", frequency: "Morning" },
    { name: "Glycomet 1000", frequency: "Morning, night" },
  ]);
  expect(
    visits(
      "Treatment",
      "10/11/26    150/90    81      Start Thyronorm 50 OD",
      "29/12/26    138/86    80      Continue",
      "Tab Telma 40 1-0-0",
    )?.map(({ name }) => name),
  ).toEqual(["Thyronorm 50", "Telma 40"]);
});

test.each([
  [
    "a day that a camera misread",
    [
      "Date       BP        RBS   Drugs given",
      "07/10/26   150/90    180   Telma 20 OD, Zyxotan 5 OD",
      "O2/12/26   160/96    190   Telma 40 OD, Zyxotan 10 OD",
    ],
    ["Telma 40: Morning", "Zyxotan 10: Morning"],
    ["190"],
  ],
  [
    "'Same', and what stands below in the same cell",
    [
      "Sl  Date    Wt   BP       Hb     Treatment",
      "1   7/9     53   112/74   10.8   IFA OD",
      "2   9/11    56   124/84   9.6    Cont. same",
      "                                 Tab Labetalol 100 BD",
    ],
    ["Labetalol 100: Morning, night", "IFA: Morning"],
    ["9.6"],
  ],
  [
    "another medicine, and not those of former rows",
    [
      "Date       BP        Hb     Treatment",
      "10/09/26   160/100   10.1   Telma 40 OD, Ecosprin 75 OD",
      "08/10/26   150/90    10.4   Telma 80 OD, ct rest",
      "20/10/26   140/90    10.6   Inj TT given",
      "01/12/26   130/80    11.2   Januvia 100 OD",
    ],
    ["Januvia 100: Morning"],
    ["11.2"],
  ],
  [
    "medicines that head columns",
    [
      "Visit     BP       FBS   Telmisartan 40   Glimepiride 1   Atorvastatin 10   Next visit",
      "04/11/26  150/90   190   1 OD             1 OD            0-0-1             02/12/26",
      "02/12/26  144/88   165   1 BD             same            stop              02/01/27",
    ],
    ["Telmisartan 40: Morning, night", "Glimepiride 1: Glimepiride 1 1 OD (as on 04/11/26)"],
    ["165"],
  ],
  [
    "an insulin beside its sugars, of which a former one was too low",
    [
      "Date         FBS   Insulin",
      "04/12/2026   58    Inj Lantus 12 units at bedtime",
      "18/12/2026   104   Inj Lantus 10 units at bedtime",
      "Eye check: normal",
    ],
    ["Lantus: Night"],
    ["58"],
  ],
  [
    "a dose without a name",
    [
      "DATE       INR   DOSE (mg)   NEXT",
      "01.11.26   2.4   5           29.11.26",
      "29.11.26   5.4   3           03.12.26",
    ],
    ["Blood thinner: Tab. Blood thinner 3 mg"],
    ["5.4"],
  ],
  [
    "the last dose that was told",
    [
      "Tab Acitrom at 6 pm daily",
      "Date       INR   Dose                                          Next",
      "02/11/26   5.2   Hold 1 day, then 2 mg & 3 mg alternate days   16/11/26",
      "16/11/26   2.6   Same                                          03/12/26",
    ],
    [expect.stringMatching(/^Acitrom: Tab.*2 mg & 3 mg alternate days \(as on 02\/11\/26\)$/)],
    ["2.6"],
  ],
  [
    "a dose for each day of the week",
    [
      "Tab Warfarin",
      "Date       INR   M   T   W   T   F   S   S   Next",
      "09/11/26   2.2   4   4   4   4   4   4   4   23/11/26",
      "23/11/26   3.4   4   3   4   3   4   3   4   03/12/26",
    ],
    [expect.stringMatching(/^Warfarin: .*Mon 4, Tue 3, Wed 4, Thu 3, Fri 4, Sat 3, Sun 4$/)],
    ["3.4"],
  ],
  [
    "a new dose beside what nobody here measures",
    [
      "Date       Cough   Controller                 Review",
      "01/10/26   yes     Budecort 200 2 puffs BD    01/12/26",
      "01/12/26   no      Reduce to 1 puff BD        03/12/26",
    ],
    ["Budecort 200: Morning, night"],
    [],
  ],
  [
    "a new dose of what an older row names",
    [
      "Date         TSH    Treatment                   Next",
      "04/08/2026   6.1    Tab Thyronorm 75 mcg OD     06/10",
      "06/10/2026   0.2    Reduce to 50 mcg OD         05/12",
    ],
    ["Thyronorm: Morning"],
    ["0.2"],
  ],
  [
    "a new dose of what stands above the table",
    [
      "Medicine: Tab. Amlodipine 10 mg OD",
      "Date         BP        Hb     Remarks            Next visit",
      "09/11/2026   138/86    12.1   Continue           02/12/2026",
      "02/12/2026   108/66    12.4   Reduce to 5 mg OD  03/12/2026",
    ],
    ["Amlodipine: Morning"],
    ["12.4"],
  ],
])("of a table of visits the last one counts, for values and medicines: %s", (_, rows, asked, values) => {
  const { medications, testResults, extractedData } = read(["Ravi 60 M", ...rows].join("\n")).aiAnalysis;
  expect(
    medications?.map(({ name, frequency, instructions }) => `${name}: ${frequency ?? instructions}`),
  ).toEqual(asked);
  expect((testResults ?? []).map(({ value }) => value)).toEqual(values);
  expect(`${extractedData?.date}`).not.toMatch(/2027|3 Dec/);
});

test.each([
  [
    "04/11/26 burning feet. BP 150/90\nTab Amitriptyline 10 HS\nTab Telma 40 OD\n30/12/26 drowsy. BP 108/70\nstop Amitriptyline. Pregabalin 75 hs. r/v 2 wk",
    ["Pregabalin 75 21:00 undefined"],
    ["stop Amitriptyline.", "On 04/11/26: Tab Telma 40 OD"],
    "108/70 mmHg",
  ],
  [
    "12 Oct 2026   BP 150/90. Tab Telma 20 1-0-0\n28 Dec 2026   BP 110/70, giddy. Tab Telma 40 1-0-0. r/v 2 wk",
    ["Telma 40 09:00 undefined"],
    [],
    "110/70 mmHg",
  ],
  [
    "Visit 30/12/26: BP 126/80. Telma 40 OD, ct rest\nVisit 20/11/26: BP 170/104. Telma 20 OD, Ecosprin 75 OD",
    ["Telma 40 09:00 undefined", "Ecosprin 75 09:00 undefined"],
    [],
    "126/80 mmHg",
  ],
  [
    "Date       BP       Advice                         Next\n02/12/26   120/70   Tab Telma 40 OD                30/12/26\n30/12/26   118/76   same. Stop Telma on 21/02/27   13/01/27",
    [],
    ["Stop Telma on 21/02/27"],
    "118/76 mmHg",
  ],
  [
    "Date   Complaint   BP   Treatment\n05/10/26   cough   130/80   Tab Amoxicillin 500 TDS x 5 d\n09/10/26   rash   126/80   Amoxicillin stopped - ALLERGY. Tab Cetirizine 10 HS x 5 d\n27/12/26   sore throat   128/82   Rest; Tab Azithromycin 500 OD x 3 d; Tab Pan 40 OD x 3 d",
    ["Azithromycin 500 09:00 3 days", "Pan 40 09:00 3 days"],
    ["On 09/10/26: Amoxicillin stopped - ALLERGY."],
    "128/82 mmHg",
  ],
])(
  "of several visits the last one counts, and others are told as theirs: %j",
  (card, asked, told, pressure) => {
    const page = `Ravi 60 M\n${card}`;
    const { medicines, warnings } = prescribedOn([page]);
    expect(medicines.map(({ name, time_slots, duration }) => `${name} ${time_slots} ${duration}`)).toEqual(
      asked,
    );
    expect(warnings).toEqual(told);
    expect(read(page).aiAnalysis.extractedData?.blood_pressure).toBe(pressure);
  },
);

test("the next day in the last row of a card is told, also without its year", () => {
  const { recommendations } = read(
    "Ravi 60 M\nDate       INR   Dose   Next INR\n01/12/26   1.6   4 mg   15/12\n15/12/26   2.4   4 mg   19/01",
  ).aiAnalysis;
  expect(recommendations).toContain("Next visit: 19/01/2027");
});

test("of several results in one line, those of unknown tests are told as they stand", () => {
  const { summary } = read(
    "Dr. Rao   29/12/2026\nAsha 48 F   joint pains for 3 weeks, para 2\nESR 64, Anti-CCP 210, BP 130/80, IGRA positive\nTab. HCQS 200 OD",
  ).aiAnalysis;
  expect(summary).toContain("It also says: Anti-CCP 210; IGRA positive. Ask");
});

test("food that is rich in something is no medicine", () => {
  const { medicines, unread } = prescribedOn([
    "Rx\nTab. Biotin 10 mg OD\nProtein and zinc rich food, eggs daily\nVit A foods - carrot, papaya once a day",
  ]);
  expect([medicines.map(({ name }) => name), unread]).toEqual([["Biotin"], []]);
});

test("below the table of a dialysis, medicines keep their times, and the pressure after it counts", () => {
  const { summary, medications, extractedData } = read(
    [
      "DIALYSIS UNIT       City Hospital",
      "Name  Ravi Singh   52/M",
      "Date       Pre wt    Post wt    BP pre     BP post    Remarks",
      "22/12/26   64.6      62.1       150/88     136/80     -",
      "29/12/26   67.3      62.6       188/112    124/72     Cramps",
      "Tab. Sevelamer 800 mg    1 - 1 - 1",
    ].join("\n"),
  ).aiAnalysis;
  expect(summary).toBe("Prescription. It names 1 medicine.");
  expect(medications).toMatchObject([{ name: "Sevelamer", frequency: "Morning, afternoon, evening" }]);
  expect(extractedData?.blood_pressure).toBe("124/72 mmHg");
});

test.each([
  ["Her random sugar today was 468 mg/dl.", "468 mg/dL"],
  ["Her haemoglobin this morning was 5.2", "5.2"],
  ["His creatinine has risen to 5.2", "5.2"],
])("a result is read whenever it was measured: %s", (line, value) => {
  const { testResults } = read(`Dr. Rao\nAsha   59 F   26/12/2026\n${line}\nTab. Pan 40 1-0-0`).aiAnalysis;
  expect(testResults).toMatchObject([{ value }]);
});

test("an injection that is planned was not given, and needs no better photo", () => {
  const { summary, keyFindings } = read(
    [
      "ANTENATAL CARD",
      "Name      Smt. Silme          Age 26     G2 P1 L1     Blood gp  O NEGATIVE",
      "T. Calcium 500   1-1-0",
      "PLAN",
      "  Inj. Anti-D 300 mcg IM at 28 weeks   ->  04.01.2027  (Mon) come to ANC OPD, injection is kept",
    ].join("\n"),
  ).aiAnalysis;
  expect(summary).toContain("Your paper says: Inj. Anti-D 300 mcg IM at 28 weeks -> 04.01.2027");
  expect(summary).not.toContain("could not read");
  expect(keyFindings?.join(" ") ?? "").not.toContain("Given: Inj. Anti-D");
});

test("an injection that goes on at home is not lost on a card without headings", () => {
  const { unread } = prescribedOn([
    "DISCHARGE CARD\nMr Alok 22M Enteric fever\nInj. Ceftriaxone 2 g IV OD for 3 more days\nTab PCM 650 SOS",
  ]);
  expect(unread).toContain("Inj. Ceftriaxone 2 g IV OD for 3 more days");
});

test("'D/C' before or behind a medicine stops it, and is the discharge after a stay", () => {
  const named = (paper: string) => prescribedOn([paper]).medicines.map(({ name }) => name);
  const list = "Tab Amlong 5 (BP) hs\nD/C Losar 50\nAtenolol 50 - D/C";
  expect(named(`Dr Nag\n${list}`)).toEqual(["Amlong 5"]);
  expect(prescribedOn([`Dr Nag\n${list}`]).stopped).toEqual(["Stop Losar 50", "Atenolol 50 - stop"]);
  expect(prescribedOn([`Dr Nag\nD/C 30/12/2026\n${list}`]).stopped).not.toContain("Stop Losar 50");
});

test("an injection after dialysis is no diagnosis", () => {
  const { diagnosis } = read(
    "Nephro Care\nMr Kareem 58 M  30-12-2026\nTab Sevelamer 800 mg 1-1-1 with food\nInj Erythropoietin 4000 IU s/c twice a week after dialysis\nInj Iron sucrose 100 mg IV once in 2 weeks during dialysis",
  ).aiAnalysis;
  expect(diagnosis ?? []).toEqual([]);
});

test("signs of danger below a heading, and a bruise on a photo, are no emergency", () => {
  const sheet = read(
    "HOME CARE SHEET   Visit: 30/12/2026\nPatient   V. K. Nair   78 M\nTab. Aspirin 75 mg   0-1-0\nGO TO HOSPITAL AT ONCE  fits longer than 5 minutes, breathing difficulty, cannot be woken\nNEXT VISIT   06/01/2027",
  ).aiAnalysis;
  expect([sheet.isUrgent, sheet.summary]).toEqual([undefined, expect.not.stringContaining("An emergency")]);
  const scan = read(
    "C.T. SCAN HEAD\nAsha Rao   71 F   01/01/2027\nIMPRESSION:\n1. No intracranial bleed or fracture.\n2. Left parietal scaIp haematoma.",
  ).aiAnalysis;
  expect(scan.summary).toBe(
    "CT Scan. It tells of: a bruise outside the skull. Tell your doctor at your next visit.",
  );
});

test.each([
  [
    "Baby Ansh 8 months M",
    "6 loose motions, sunken eyes, drowsy",
    "ORS after each motion",
    "If that is still so, go to",
  ],
  [
    "Meena 70 F",
    "Right side weakness since morning, speech slurred",
    "Tab Ecosprin 75 OD",
    "If that is still so",
  ],
  ["B/o Rita 2 months M", "Fever 102 F 1 day", "Crocin drops 0.6 ml SOS", "below the age of 3 months"],
  ["B/o Rita 2 months M", "Cold 2 days, no fever, feeding well", "Nasoclear drops BD", ""],
  ["Ravi 5 years M", "Loose motions 6 times, vomiting 2 times, fever 101", "ORS after each stool", ""],
  ["Baby Ansh 8 months M", "Fever 2 days, active, feeding well", "Crocin drops 0.8 ml SOS", ""],
  [
    "Asha 31 F",
    "Viral fever 3 days, body ache",
    "Tab Dolo 650 TDS\nCome at once if drowsy or breathless",
    "",
  ],
  ["Ramesh 56 M", "Chest pain on pressing, muscular, ECG normal", "Tab Zerodol P BD", ""],
])("%s with %s is not told more calmly for a medicine, and nothing else louder", (who, story, rx, still) => {
  const { summary = "", isUrgent } = read(
    `Dr. R. Mehta MBBS\nCity Clinic, Pune\n${who}     30/12/2026\nC/o ${story}\nRx\n${rx}`,
  ).aiAnalysis;
  expect(isUrgent).toBeUndefined();
  if (still) expect(summary).toContain(still);
  else expect(summary).not.toMatch(/still (?:so|there)/);
});

test("a diary tells the sugar of its newest day, and nobody has seen its pressure yet", () => {
  const { testResults, recommendations } = read(
    "BP & SUGAR DIARY     Naam: Mohan Pal (61)\nfasting 130 se kam\n\nDate        BP subah      BP shaam      Fasting     PP        Note\n27/12       148/92        150/92        131         -\n29/12       172/102       170/100       142         -         sir bhari",
  ).aiAnalysis;
  expect(testResults).toMatchObject([
    { testName: "Fasting Blood Sugar", value: expect.stringMatching(/^142/) },
  ]);
  expect(recommendations?.[0]).toMatch(/^Blood pressure: high: Show it to a doctor within/);
});

test("what a certificate says in a long sentence is told whole", () => {
  const { diagnosis, recommendations } = read(
    "MEDICAL CERTIFICATE\nI, Dr. Anil Rao, after careful personal examination of the case, hereby certify\nthat Shri. Mohan Pal, Lineman Gr. II, Electrical Section, Nagpur, whose signature\nis given above, is suffering from ACUTE VIRAL FEVER and I consider\nthat a period of absence from duty of 10 (ten) days with effect from 28-12-2026\nis absolutely necessary for the restoration of his health.\nDate  : 28-12-2026",
  ).aiAnalysis;
  expect(diagnosis).toEqual(["ACUTE VIRAL FEVER"]);
  expect(recommendations).toEqual([expect.stringMatching(/I consider that a period .* necessary/)]);
});

test.each([
  ["drowsiness, blue", "lips."],
  ["drowsiness. Follow up", "07/01/2027."],
])("what to come back for is told to its last word: %s / %s", (end, rest) => {
  const { summary } = read(
    `CITY HOSPITAL\nDISCHARGE SUMMARY\nMr. Mohan Pal   67 M\nDOD: 31/12/2026\nDiagnosis: COPD\nTab. Telma 40 1-0-0\nCome to emergency if breathlessness increases, or ${end}\n${rest}\nDr. Naveen Rao`,
  ).aiAnalysis;
  expect(summary).toContain(`${end} ${rest}`.replace(/\.$/, ""));
});

test("a denial that goes on in the next line denies, and the head of a table is no finding", () => {
  const { keyFindings, summary } = read(
    `SUNRISE CLINIC
Dr. Naveen Rao, MD
Mrs. Asha Pal   30 F   Date: 30/12/2026
History: earlier delivery before time. Came for a routine visit. GTT normal, no
GDM.
S.No Type  Brand (Generic)        Strength  Route  Frequency      Relation to   Days  Qty
                                                                  food
1    TAB   DYTOR (Torsemide)      20 MG     Oral   OD (morning)   After food    30    30
Closed on Thursday`,
  ).aiAnalysis;
  expect(keyFindings).toEqual([expect.stringMatching(/, no GDM/)]);
  expect(summary).not.toContain("Thursday");
});

test("what to do when the sugar is low is no emergency on a diet chart", () => {
  const { isUrgent, diagnosis } = read(
    "CITY HOSPITAL\nDIET CHART   Mr. Mohan Pal   61 M   Date: 31/12/2026\nDiagnosis: Type 2 diabetes\n8.30 am   2 idli, sambar   1 cup\n1.30 pm   2 phulka, dal   1 cup\nLOW SUGAR (shivering, sweating): 3 tsp glucose in water at once, then eat, check sugar\nWalk 30 minutes after dinner",
  ).aiAnalysis;
  expect([isUrgent, diagnosis]).toEqual([undefined, ["Type 2 diabetes"]]);
});

test("a scheme that pays is no doctor, and an hour of the day no year", () => {
  const { doctorInfo, extractedData } = read(
    "CITY HOSPITAL\nDr. YSR Aarogyasri Scheme\nDr. C. Lakshmi, MD\nMr. Mohan Pal   61 M\nTab. Telma 40 1-0-0\nNext visit: 15 November, 11 am",
  ).aiAnalysis;
  expect([doctorInfo?.name, extractedData?.date]).toEqual(["Dr. C. Lakshmi", undefined]);
});

test("the day of a test is not its result", () => {
  const { summary, testResults, recommendedLabTests } = read(
    "Dr. A. Rao, MD\nMr. Mohan Pal   61 M   20/12/2026\nRx\nTab. Pangraf 1 mg   1-0-1\nTests: creatinine: 30/12.    HbA1c: January",
  ).aiAnalysis;
  expect([testResults, summary]).toEqual([undefined, expect.not.stringContaining("high")]);
  expect(recommendedLabTests).toContainEqual(expect.objectContaining({ testName: "Creatinine" }));
});

test("a letter that sends somebody on names the cause, and what to do until then", () => {
  const { summary, recommendations, extractedData } = read(
    "CITY DISTRICT HOSPITAL\nREFERRAL SLIP     Date 31/12/2026   3.15 pm\nTo: The Medical Officer, Dept. of Orthopaedics, Medical College\nRespected Sir / Madam,\nKindly attend Smt. Anita Rao, 70 yrs, F, who slipped in the bathroom\nthis morning and cannot stand on the left leg.\nO/E: left leg short and turned outwards. Distal pulse felt. BP 150/90, SpO2 97%, conscious.\nX-ray pelvis: fracture neck of left femur.\nReason for referral: needs operation, orthopaedic surgeon not available at present.\nSent by: 108 Ambulance\nLast meal: 8 am. Please keep nothing by mouth till seen.\nYours faithfully\nDr. S. Pal, MO",
  ).aiAnalysis;
  expect(summary).toMatch(/^An emergency\. Go to a hospital now\..* It tells of: a broken bone\./);
  expect(recommendations).toContainEqual(expect.stringContaining("nothing by mouth"));
  expect(extractedData?.pulse).toBeUndefined();
});

test("a referral with results beside its emergency is no health check", () => {
  const { summary, isUrgent } = read(
    "PRIMARY HEALTH CENTRE, RAMPUR      REFERRAL SLIP\nDate 30/12/2026   Time 9:15 AM\nName : Geeta Devi   Age : 24   Sex : F\nReferred to : District Hospital, labour room\nReason for referral : SEVERE PRE-ECLAMPSIA\nO/E : BP 168/112.  Oedema ++\nTests : Urine albumin +++     Hb 10.2     Sugar 88\nDr. A. Rao",
  ).aiAnalysis;
  expect([isUrgent, summary]).toEqual([true, expect.stringContaining("Go to a hospital now")]);
});

test("a husband's blood group is not his wife's", () => {
  const { summary } = read(
    "CITY LABORATORY\nMrs. Asha Rao   27 Y F   30/12/2026\nTest      Result      Range\nHaemoglobin      10.2 g/dl      12 - 15\nPlatelets      2.4 lakh      1.5 - 4.5\nHusband's sample: Mr. V. Rao, 30 Y - Blood group A positive. HbA1c 7.9 %",
  ).aiAnalysis;
  expect(summary).not.toMatch(/Blood group|HbA1c/);
});

test("the dashes of a table make no blood group negative", () => {
  const { summary } = read(
    "CITY LABORATORY\nMrs. Asha Rao   27 Y F   30/12/2026\nTest            Result     Unit     Range\nABO Group       O          -        -\nRh Factor       Positive   -        -\nHaemoglobin     11.8       g/dL     11 - 15",
  ).aiAnalysis;
  expect(summary).toBe("We read 1 value. All are in the normal range. Blood group: O positive.");
});

test.each([
  [
    "CT PARANASAL SINUSES\nMultiple air-fluid levels in both maxillary sinuses.\nImpression: Bilateral maxillary sinusitis.",
    /a swollen lining of the sinuses\. Tell your doctor at your next visit/,
  ],
  [
    "X-RAY ABDOMEN ERECT\nMultiple air-fluid levels in the small bowel.",
    /a blocked bowel\. Go to a hospital/,
  ],
  ["CHEST X-RAY\nImpression: Features s/o congestive cardiac failure.", /weak heart\. See a doctor today/],
  [
    "CHEST X-RAY\nImpression: No evidence of cardiac failure. Normal study.",
    /calls what was looked at normal/,
  ],
  ["पोटैशियम   6.9 mmol/L   (3.5-5.1)", /Go to a hospital now\. Look at: Potassium/],
  ["HbA1c   9.4 %\nEstimated average glucose   223 mg/dl", /We read 1 value\. Look at: HbA1c/],
  ["Creatinine : 0.9 mg/dl (0.6-1.1)\n24.12.2026", /We read 1 value\. All are in the normal range/],
  ["URINE\nPus cells   2-3 /hpf\nEp cells   1-2 /hpf\nAlbumin   Nil", /All are in the normal range/],
])("an ordinary report is told as it stands: %s", (report, told) =>
  expect(read(`${report}\nMr. Ravi Rao   50 Y M`).aiAnalysis.summary).toMatch(told),
);

test("what is in a brand, in brackets below it, is not stopped", () => {
  const { stopped } = prescribedOn([
    "Dr. Menon\nRx\nTab Gemer 1 BD\n(Glimepiride, Metformin)\nTab Pan 40 OD",
  ]);
  expect(stopped).toEqual([]);
});

test("a card of vaccines that has one column for all days tells the doses to come, and no potassium", () => {
  const { summary, testResults } = read(
    "City Hospital   ANTI RABIES VACCINATION CARD\nName: Asha Rao   Age 31 F\n  Day     Date         Given     Sign\n  0       29/12/26     v         S K\n  3       01/01/27     v         S K\n  7       05/01/27\nTab. Augmentin 625      1 - 0 - 1      5 days",
  ).aiAnalysis;
  expect(summary).toContain("Still due: day 7: 5 Jan 2027");
  expect(testResults ?? []).toEqual([]);
});

test.each([
  ["Lipicure 10   बंद रखें 12/01 तक", ["Pan 40"]],
  ["Syp. Zedex - cut", ["Pan 40"]],
])("what is on hold or struck out is not taken: %j", (line, names) => {
  const { medications } = read(
    `Dr. A. Rao, MD\nMr. Mohan Pal   61 M   30/12/2026\nRx\nTab. Pan 40   1-0-0\n${line}\nReview after 2 weeks`,
  ).aiAnalysis;
  expect(medications?.map(({ name }) => name)).toEqual(names);
});

test("a former strength in Marathi is not the dose", () => {
  const { medications } = read(
    "Dr. A. Rao, MD\nMrs. Asha Pal   61 F   30/12/2026\nRx\nTAB. METOLAR XR    0-0-1   30 दिवस  (पूर्वी 50 mg होती)\nTAB. TELMA 40   1-0-0   30 दिवस",
  ).aiAnalysis;
  expect(medications?.[0]).toMatchObject({ name: "Metolar XR", frequency: "Night", dosage: undefined });
});

test("a course that goes on with another strength is not called by the first", () => {
  const { medications } = read(
    "Dr. A. Rao, MD\nMr. Mohan Pal   61 M   30/12/2026\nRx\nTab. Wysolone 20 OD x 5 days\nthen Tab. Wysolone 10 OD x 5 days\nTab. Pan 40   1-0-0",
  ).aiAnalysis;
  expect(medications?.[0]).toMatchObject({ name: "Wysolone", frequency: "Morning" });
});

test("whoever has thalassaemia is not told that iron is missing, and a test that is named alone is asked for", () => {
  const { flaggedValues } = read(
    "Dr. S. Iyer   31/12/2026\nFarhan 9 M   Thalassaemia major\nHb 7.8\nTab. Asunra 400 1-0-0",
  ).aiAnalysis;
  const { recommendedLabTests } = read(
    "Dr. Rao   31/12/2026\nRavi 44 M\nCough 3 weeks, wheeze\nSpirometry\nTab. Montair LC 0-0-1",
  ).aiAnalysis;
  expect(flaggedValues?.[0]?.interpretation).toMatch(/This is anaemia\. See/);
  expect(recommendedLabTests).toEqual([{ testName: "Lung Function Test (PFT)", urgency: "routine" }]);
});

test("the days of a vaccine that stand in one line are told, and are no part of a medicine", () => {
  const { summary, medications } = readMedicalPaper(
    ["Dog bite 30/12/2026\nARV  D0 30/12  D3 02/01  D7 06/01\nSyp Augmentin 5 ml BD x 5 days"],
    Date.parse("2026-12-31"),
    {},
  ).aiAnalysis;
  expect(summary).toContain("Still due: day 3: 2 Jan 2027; day 7: 6 Jan 2027");
  expect(medications).toHaveLength(1);
});

test("what is taken before tea heads a list, and was not taken before", () => {
  const list =
    "MORNING  before tea\nPantocid\nMORNING  after breakfast\nTelma AM\nLUNCH\nShelcal 500\nNIGHT\nRosuvas 10";
  const { medicines } = prescribedOn([`Papa's tablets\n${list}`]);
  expect(medicines.map(({ time_slots }) => time_slots)).toEqual([["08:00"], ["09:00"], ["14:00"], ["21:00"]]);
});

test("a dose on a certificate was given, and one on a later day is still due", () => {
  const card = (second: string) =>
    read(`HPV vaccine\nName: Asha Rao   Age 13 F\nDose 1: 12/04/2021\nDose 2: ${second}`).aiAnalysis.summary;
  expect(card("10/07/2021")).not.toContain("Still due");
  expect(card("10/07/2028")).toContain("Still due: Dose 2: 10 Jul 2028");
});

test("the level of a medicine that is to be measured changes nothing in how it is taken", () => {
  const { medications } = read(
    "Discharge Summary\nDiagnosis: Bipolar affective disorder\nT. Lithium 300 mg 1-0-1\nT. Olanzapine 10 mg 0-0-1\nSerum lithium every 3 months",
  ).aiAnalysis;
  expect(medications).toMatchObject([
    { name: "Lithium", dosage: "300 mg", frequency: "Morning, night" },
    { name: "Olanzapine" },
  ]);
});

test("when to stop a medicine and call is told", () => {
  const said = "If you have loose motions or vomiting, stop Metformin and call us";
  const { summary } = read(
    `Discharge Summary\nDiagnosis: Type 2 diabetes\nTab Metformin 500 mg 1-0-1 after food\nTab Telma 40 mg 1-0-0\n${said}`,
  ).aiAnalysis;
  expect(summary).toContain(said);
});

test.each(["बी.पी.", "बीपी", "रक्तचाप"])("a high blood pressure is heard of as %s, too", (name) => {
  const { summary } = read(`रेफर पर्ची\nनाम: गीता देवी   उम्र: 45\n${name} 190/120, सिर दर्द`).aiAnalysis;
  expect(summary).toContain("Blood pressure: high");
});

test("a diary tells of a sugar that was too low, and none of its lines is a medicine", () => {
  const { summary, medications } = read(
    "Sugar diary of Papa\n30 Dec fasting 118, after lunch 176\n31 Dec fasting 124, after lunch 188\n1 Jan fasting 52 - shivering, gave sugar\nGlycomet GP2 before breakfast",
  ).aiAnalysis;
  expect(summary).toContain("Fasting Blood Sugar: low");
  expect(summary).not.toContain("could not read");
  expect(medications).toMatchObject([{ name: "Glycomet GP2" }]);
});

test.each([
  ["Tab. Telma 40   सुबह 1", "1 महीने बाद आएं"],
  ["Tab. Telma 40   સવારે 1", "1 મહિના પછી આવવું"],
  ["Tab. Telma 40   ਸਵੇਰੇ 1", "1 ਮਹੀਨੇ ਬਾਅਦ ਆਉਣਾ"],
  ["Tab. Telma 40   সকালে ১টা", "১ মাস পরে আসবেন"],
])("when to come again ends no medicine: %j", (medicine, visit) => {
  const text = `Dr. A. Rao, MD\n${medicine}\n${visit}`;
  const [telma] = prescribedOn([text]).medicines;
  expect([telma?.frequency, telma?.duration]).toEqual(["once_daily", undefined]);
  expect(read(text).aiAnalysis.recommendations).toContain(visit);
});

test.each([
  ["Patient is on Tab. Ecosprin 75 OD.\nAdd Tab. Clopidogrel 75 OD.", "Clopidogrel"],
  ["Known HTN on Tab. Telma 40 OD\nBP 150/90\nStart Tab. Amlodipine 5 mg OD", "Telma"],
  [
    "Rx\nTab. Livogen 1 OD\nInj. Anti D 300 mcg IM at 28 weeks\nInj. Betamethasone 12 mg IM 2 doses 24 hrs apart",
    "Anti D",
  ],
  [
    "Rx\nTab Rosuvas 20 HS\nTab Concor 2.5 OD\nRestart Prasugrel 10 from 9-1-2027 if Hb normal\nCBC on 8/1",
    "Prasugrel",
  ],
  [
    "Baby Zoya 2 y\nUTI\nRx\nInj. Taxim 500 mg\nInj. Amikacin 150 mg\nSyp Calpol 5 ml SOS\nurine c/s",
    "Taxim",
  ],
  ["शेलकैल 500   दोपहर 1\nवेल्कोज़ियान   रात 1", "वेल्कोज़ियान"],
  ["AUB-L\nTrapic MF tds during bleeding only\nPrimolut N 5 from day 16 to 25\nAutrin od", "Trapic"],
  // What is over is told, too.
  ["Tablet   Earlier   Now\nPantocid 40   nil   morning\nStugeron 25   night   nil", "Stugeron"],
])("what is added, goes on or comes later is not lost: %j", (text, name) => {
  const { medicines, unread, asides, warnings } = prescribedOn([`Dr. A. Rao\n${text}`]);
  expect([...medicines.map((one) => one.name), ...unread, ...asides, ...warnings].join("\n")).toContain(name);
});

test.each([
  [
    "what is in a brand that nobody knows is told below it, and what to take it with",
    "1) TAB. VELCOZYL PLUS   1 Night  10 Days\n   Amitriptyline 10mg + Chlordiazepoxide 5mg   (After Food)\n2. Velcolac CV Tab  1-0-1  5 days\n   Cefixime 200 mg, Clavulanic Acid 125 mg",
    [
      ["Velcozyl Plus", 1],
      ["Velcolac CV", 2],
    ],
  ],
  [
    "'Discontinued' below a table is said of what follows",
    "Medicine              Dose           Duration\nAztor 10 Tablet      0 - 0 - 1      2 Month(s)\nTelma 40 Tablet      1 - 0 - 0      2 Month(s)\nDiscontinued\nLosar 25 Tablet",
    [
      ["Aztor 10", 1],
      ["Telma 40", 1],
    ],
  ],
  [
    "a supplement that people write of every day is one to take",
    "1. Biotin 10 mg Tablet   1-0-0",
    [["Biotin", 1]],
  ],
  [
    "one that ends is no part of the row above it",
    "Drop        Eye     Times\nLubrex      BOTH    3 times     continue\nBrimodin    BAND KARO\nXalatan     RIGHT   night       continue",
    [
      ["Lubrex", 3],
      ["Xalatan", 1],
    ],
  ],
  ["'closed' ends one", "Tab. Telma 40   closed, pressure is low\nTab. Amlong 5   1-0-0", [["Amlong 5", 1]]],
])("each row is one medicine: %s", (_, rows, listed) => {
  const { medicines, unread } = prescribedOn([`Dr. A. Rao\nRx\n${rows}`]);
  expect(medicines.map((one) => [one.name, one.time_slots?.length])).toEqual(listed);
  expect(unread).toEqual([]);
});

test("a diary that names the blood pressure in its title alone tells of the newest one, also after New Year", () => {
  const diary = (...rows: string[]) =>
    read(
      ["BP diary - Mohan Lal, 64", "Date       Morning    Evening", ...rows, "Telma 40 daily morning"].join(
        "\n",
      ),
    ).aiAnalysis.summary;
  expect(diary("21/12      150/94     146/88", "01/01      192/122    178/112")).toContain(
    "Blood pressure: high",
  );
  expect(diary("31/12      192/122    178/112", "01/01      124/80     122/78")).not.toContain(
    "Blood pressure",
  );
});

test("what is newly added stands no more below what is to stop", () => {
  const { medicines, unread } = prescribedOn([
    "To continue:\nTab. Losar H 1-0-0\nTo stop:\nTab. Aten 50\nNewly added:\nTab. Atocor 10 0-0-1",
  ]);
  expect([medicines.map(({ name }) => name), unread]).toEqual([["Losar H", "Atocor 10"], []]);
});

test.each([
  ["Tab. Concor 5 ... 0-0-1 ... x 30 days", "Concor 5", ["21:00"]],
  ["Tab. Amlong 5 -- 1-0-0", "Amlong 5", ["09:00"]],
  ["Tab. Dolo 650 1---0---1", "Dolo 650", ["09:00", "21:00"]],
])("dots that lead from a strength to the times make no tablets of it: %j", (line, name, time_slots) => {
  expect(prescribedOn([`Dr. A. Rao\nRx\n${line}`]).medicines).toMatchObject([{ name, time_slots }]);
});

test("what a letter tells to be taken now is read, and what somebody gets from walking is no allergy", () => {
  const { medicines, warnings, unread } = prescribedOn([
    `Dear Dr. Mehta,
Mr. Rao, 52, gets pain after climbing stairs, with some swelling.
He takes Tab Metformin 500 mg twice daily and Tab Amlodipine 5 mg once daily.
I have started Tab. Propranolol 20 mg twice daily.`,
  ]);
  expect(medicines.map(({ name, frequency }) => `${name}: ${frequency}`)).toEqual([
    "Metformin: twice_daily",
    "Amlodipine: once_daily",
    "Propranolol: twice_daily",
  ]);
  expect([...warnings, ...unread]).toEqual([]);
  expect(prescribedOn(["Mr. Rao 52 M\nGets wheezing with Brufen.\nTab. Pan 40 OD"]).warnings).toHaveLength(1);
});

test.each([
  [
    "USG PELVIS   Asha 41 F\nIMPRESSION: Fundal fibroid with cystic degeneration.",
    /tells of: a fibroid in the womb\. /,
  ],
  ["PHYSIO HOME\nMr. Rao 46 M\nTreatment: IFT 15 min, ultrasound 7 min\nPendulum 10 x 3", /^(?!Ultrasound)/],
  ["CAMP CARD\nAsha 58 F   RBS 268\nSponsored by Shakti Medicals - 10% off on medicines", /^(?!.*Shakti)/],
  [
    "USG ABDOMEN   Asha 41 F\nIMPRESSION: Normal study.\nFor any discrepancy contact the centre immediately.",
    /^(?![\s\S]*discrepancy)/,
  ],
  [
    "MOTHER CARD   Asha 23 F\nLMP 10/07/2026   EDD 17/04/2027\nDate       Weeks   BP       Hb     Advice\n20/11/26   19      116/74   10.4   Calcium\n22/12/26   23      118/76   11.2   -",
    /tells 1 test result\. We could not read: Calcium \(as on 20\/11\/26\)/,
  ],
  [
    "HOME NURSING   Mr. Rao 70 M   RBS 288\nFoot black. Asked to bring patient to hospital today",
    /doctor today/,
  ],
])("an office's line and a treatment are no finding, and what is grave is told: %s", (paper, summary) => {
  expect(read(paper).aiAnalysis.summary).toMatch(summary);
});

test.each([
  [
    "Dept. of Microbiology\nSpecimen: Blood\nGram negative bacilli seen in both bottles",
    /germs in the blood\. See a doctor today/,
  ],
  [
    "CSF ANALYSIS      Lab: 0201-33\nTotal cells   2 /cumm\nGlucose   61 mg/dL\nGram stain   Gram positive cocci seen",
    /germs in the fluid around the brain\. Go to a hospital now.*These are in/,
  ],
  [
    "ASCITIC FLUID   Reg: 44/26\nGlucose   42 mg/dL\nGram stain   Gram negative bacilli seen",
    /germs in a fluid that should have none\. See a doctor today/,
  ],
  ["Specimen CSF\nGram stain: gram positive cocci in pairs", /around the brain\. Go to a hospital now/],
  [
    "Sample: Wound swab\nOrganism: Pseudomonas aeruginosa\nAmikacin   Sensitive",
    /germs that may need an antibiotic/,
  ],
  ["Microbiology\nGram stain: gram positive bacilli (lactobacilli), normal flora", /^(?!.*germs)/],
  ["S. Lithium 2.4", /Go to a hospital now\. Look at: S\. Lithium/],
  ["Serum paracetamol (4 h)   212   µg/mL   toxic > 150", /Go to a hospital now/],
  ["Blood Group : B\nRh Typing : NEGATIVE", /Blood group: B negative/],
  ["Blood culture\nYeast cells seen in one bottle", /germs in the blood/],
  // A table tells without the word that hardly anything stops them.
  [
    "Blood culture\nOrganism: Acinetobacter\nAmikacin   R\nMeropenem   >= 16   R\nColistin   S",
    /germs in the blood, germs that many antibiotics do not stop\. See a doctor today/,
  ],
  [
    "Pus culture: Klebsiella\nSensitive: Colistin\nResistant: Imipenem, Amikacin",
    /many antibiotics do not stop/,
  ],
  [
    "Urine culture: E. coli\nAmpicillin   R      Amikacin   S\nMeropenem   S      Ciprofloxacin   R",
    /^Culture\. It tells of: germs that may need an antibiotic\./,
  ],
])("what a laboratory tells in words is not lost: %j", (text, summary) => {
  const { documentType, aiAnalysis } = read(`Star Laboratory\nMr. Ravi Rao 44 M   28/12/2026\n${text}`);
  expect([documentType, aiAnalysis.summary]).toEqual(["lab_report", expect.stringMatching(summary)]);
});

test("a scan's own title asks for none, iron for months is taken, and vaccines with their days are no illnesses", () => {
  expect(
    read("X-RAY PELVIS AP      Baby Ovi 5 months      22/12/2026\nImpression: No evidence of DDH").aiAnalysis
      .recommendedLabTests,
  ).toBeUndefined();
  expect(
    read("POSTNATAL CLINIC   Asha 28 F   30/12/2026\nScar healthy\nIron and calcium for 3 months").aiAnalysis
      .recommendedLabTests,
  ).toBeUndefined();
  expect(
    read(
      "TRAVEL CLINIC   Mr. Rao 35 M\nYellow fever 28/12/2026, Typhoid 28/12/2026\nTab. Malarone 1 daily from 18/01/2027",
    ).aiAnalysis.diagnosis,
  ).toBeUndefined();
});
