import type { Subject } from "./groups";

export interface Condition {
  name: string;
  /** How doctors and patients write it. */
  also: string;
  approach: string;
  first: readonly Subject[];
  second?: readonly Subject[];
  /** To be asked about, and with `danger` to be flagged. */
  careful?: readonly { what: readonly Subject[]; why: string; danger?: boolean }[];
  questions: readonly string[];
  lifestyle: readonly string[];
  followUp: string;
  pregnant?: boolean;
}

const WALK = "Walk 30 minutes a day.";

const LESS_SALT = "Less than a teaspoon of salt a day. Leave out pickle, papad and namkeen.";

const NO_TOBACCO = "No tobacco in any form. Help with stopping: 1800 11 2356.";

const FEET = "Look at your feet every evening. Never walk barefoot.";

const USELESS = "Antibiotics do nothing against viruses. They bring side effects and resistant germs.";

const HABIT = "It becomes a habit. Ask on which day you stop it; after weeks, never suddenly.";

const STOMACH = "It can make the stomach bleed. Ask about paracetamol.";

const ANTIBIOTICS: readonly Subject[] = ["penicillin", "cephalosporin", "macrolide", "quinolone"];

/** Usual treatment in India, in the order in which doctors try it. */
export const CONDITIONS: readonly Condition[] = [
  // Sugar, blood pressure, heart, kidneys
  {
    name: "Type 2 diabetes",
    also: "Diabetes, Diabetes mellitus, T2DM, DM, High sugar",
    approach:
      "Food, walking and metformin first. Later more tablets, or insulin. From 40 on, often a statin.",
    first: ["metformin", "gliflozin", "gliptin", "statin"],
    second: ["sulfonylurea", "insulin", "glitazone", "starchBlocker", "slimInjection", "kidneyPressure"],
    careful: [{ what: ["steroid"], why: "Steroids raise sugar. Ask whether you can do without." }],
    questions: ["What should my HbA1c be?", "Can this medicine make my sugar too low? What do I do then?"],
    lifestyle: ["Half the plate vegetables, a quarter dal or protein, a quarter roti or rice.", WALK, FEET],
    followUp: "HbA1c every 3 months until it is steady, then every 6. Eyes, kidneys and feet once a year.",
  },
  {
    name: "Type 1 diabetes",
    also: "T1DM, Type 1 DM, Type I diabetes, IDDM, Insulin dependent diabetes, Juvenile diabetes",
    approach: "Insulin for life, several times a day, fitted to food and blood sugar.",
    first: ["insulin"],
    careful: [
      {
        what: ["gliflozin"],
        why: "In type 1 diabetes it can bring dangerous acid into the blood.",
        danger: true,
      },
      { what: ["sulfonylurea", "gliptin"], why: "In type 1 diabetes only insulin works.", danger: true },
    ],
    questions: ["What do I do when I am ill and cannot eat?"],
    lifestyle: ["Always carry sugar or glucose.", "Check your sugar before meals and at bedtime."],
    followUp: "HbA1c every 3 months. Vomiting, belly pain or fast breathing with high sugar: call 112.",
  },
  {
    name: "High blood pressure",
    also: "Hypertension, HTN, BP, High BP",
    approach:
      "Less salt, and a tablet such as amlodipine, telmisartan or chlorthalidone. Many people need two.",
    first: ["calciumBlocker", "kidneyPressure", "Chlorthalidone", "Hydrochlorothiazide", "Indapamide"],
    second: ["betaBlocker", "pressureTablet", "Spironolactone", "rateCalciumBlocker"],
    careful: [
      { what: ["painkiller", "Phenylephrine"], why: "It can raise blood pressure. Ask about another." },
    ],
    questions: ["What should my blood pressure be at home?", "Is this tablet safe if I want a baby?"],
    lifestyle: [LESS_SALT, WALK],
    followUp: "Once a month until it is steady, then every 3 months.",
  },
  {
    name: "High blood pressure in pregnancy",
    also: "Gestational hypertension, PIH, Pre-eclampsia, Preeclampsia, Pregnancy hypertension",
    approach: "Labetalol, nifedipine or methyldopa, with frequent checks of mother and baby.",
    first: ["Labetalol", "Nifedipine", "Methyldopa"],
    second: ["Aspirin", "Calcium", "Iron", "Folic acid"],
    questions: ["From which number on do I go to the hospital?"],
    lifestyle: ["Count the baby's kicks every day."],
    followUp:
      "Every week or two. Bad headache, flashes before the eyes, pain under the ribs or a fit: call 112.",
    pregnant: true,
  },
  {
    name: "Diabetes in pregnancy",
    also: "Gestational diabetes, GDM, Gestational diabetes mellitus, Pregnancy diabetes",
    approach: "Food and walking for 2 weeks, then metformin or insulin when sugar stays high.",
    first: ["insulin", "metformin"],
    second: ["Iron", "Folic acid", "Calcium"],
    careful: [{ what: ["gliptin", "sulfonylurea"], why: "Insulin or metformin is usual in pregnancy." }],
    questions: ["What should my sugar be before and after meals?"],
    lifestyle: ["Small meals, every 3 hours, and a walk after each."],
    followUp: "Every 2 weeks. A sugar test 6 weeks after birth, then once a year.",
    pregnant: true,
  },
  {
    name: "Pregnancy",
    also: "Pregnant, Planning a baby, Planning a pregnancy, Planning pregnancy, Trying to conceive, Antenatal, ANC, Primigravida, Morning sickness",
    approach:
      "Folic acid from before pregnancy on, then iron and calcium. As few other medicines as possible.",
    first: ["Folic acid", "Iron", "Calcium", "Doxylamine", "paracetamol"],
    second: ["antacid", "Progesterone", "Dydrogesterone", "Aspirin", "Albendazole", "protection"],
    // What harms a baby in any case is told by the medicine itself.
    careful: [
      {
        what: ["Combined birth control pill", "Centchroman", "Disulfiram"],
        why: "It has no place in a pregnancy.",
        danger: true,
      },
      {
        what: ["Letrozole", "Clomiphene"],
        why: "It can help to get pregnant, and can harm a baby afterwards. Take no more of it once you may be pregnant, and ask your doctor today.",
      },
      {
        what: ["sulfonylurea", "gliptin", "glitazone", "starchBlocker"],
        why: "In pregnancy insulin or metformin is usual. Ask this week, and do not stop it by yourself.",
      },
      {
        what: ["Atenolol", "waterTablet", "Clonidine"],
        why: "In pregnancy there are better ones against high pressure, such as labetalol or nifedipine. Ask this week, and do not stop it by yourself. Swollen feet alone need no tablet.",
      },
      {
        what: ["calmer", "opioid", "nervePain"],
        why: "Taken for long it can make a newborn sleepy or shaky. Ask your doctor soon, and never stop it suddenly.",
      },
      {
        what: ["Fenofibrate", "Gemfibrozil", "Alendronate"],
        why: "Mostly it can pause until after the birth. Ask your doctor this week.",
      },
      {
        what: ["Pseudoephedrine", "Phenylephrine", "Ivermectin", "Diclofenac gel", "herbal"],
        why: "In pregnancy leave it out until your doctor has agreed.",
      },
    ],
    questions: ["Is each medicine safe for the baby?"],
    lifestyle: ["One more meal a day, with dal, egg or milk.", "No alcohol, no tobacco."],
    followUp: "At least 4 checks, better 8. Bleeding, bad headache, fits or no kicks: call 112 or 102.",
    pregnant: true,
  },
  {
    name: "High cholesterol",
    also: "Cholesterol, Hyperlipidemia, Dyslipidemia, Dyslipidaemia, High triglycerides",
    approach: "Better food and a statin. Fenofibrate only for very high triglycerides.",
    first: ["statin"],
    second: ["fatMedicine", "Omega 3"],
    questions: ["What should my LDL be?"],
    lifestyle: ["Less ghee, vanaspati and fried snacks.", WALK],
    followUp: "Blood fats after 6 to 12 weeks, then once a year.",
  },
  {
    name: "Heart disease (blocked heart arteries)",
    also: "Heart disease, Heart patient, Coronary artery disease, CAD, IHD, Ischaemic heart disease, Ischemic heart disease, Angina, Heart attack, MI, Stent, PTCA, Angioplasty, Bypass, CABG",
    approach:
      "Aspirin, a strong statin and a beta blocker. After a stent, a second blood thinner for about a year.",
    first: ["antiplatelet", "statin", "betaBlocker", "kidneyPressure"],
    second: ["nitrate", "heartMedicine", "calciumBlocker", "acidBlocker", "Ezetimibe", "gliflozin"],
    careful: [
      { what: ["painkiller"], why: "It raises the risk of another heart attack.", danger: true },
      { what: ["triptan"], why: "It narrows the arteries of the heart.", danger: true },
    ],
    questions: ["Until when do I need both blood thinners?", "What do I do when chest pain comes?"],
    lifestyle: [NO_TOBACCO, "Walk as far as your doctor allows."],
    followUp: "Every 3 to 6 months. Chest pain that does not go in 5 minutes: call 112.",
  },
  {
    name: "Heart failure",
    also: "Weak heart, CCF, CHF, HFrEF, LV dysfunction, Low ejection fraction, Cardiomyopathy",
    approach: "Four medicines that lengthen life, each started low, and a water tablet against swelling.",
    first: ["kidneyPressure", "Metoprolol", "Bisoprolol", "Carvedilol", "potassiumSaver", "gliflozin"],
    second: ["waterTablet", "Nebivolol", "heartMedicine", "bloodThinner", "statin", "nitrate"],
    careful: [
      {
        what: ["painkiller", "glitazone", "rateCalciumBlocker", "Itraconazole"],
        why: "It can make a weak heart weaker.",
        danger: true,
      },
    ],
    questions: ["How much may I drink in a day?"],
    lifestyle: ["Weigh yourself every morning. 2 kg more in 3 days: call your doctor.", LESS_SALT],
    followUp: "Every 2 weeks while doses change, then every 3 months. Breathless at rest: call 112.",
  },
  {
    name: "Irregular heartbeat (atrial fibrillation)",
    also: "Atrial fibrillation, AF, AFib, Irregular heartbeat",
    approach: "A blood thinner against stroke, and a medicine that slows the heart.",
    first: ["directAnticoagulant", "vitaminKBlocker", "betaBlocker"],
    second: ["rateCalciumBlocker", "Digoxin", "Amiodarone"],
    careful: [
      { what: ["painkiller"], why: "With a blood thinner it can cause dangerous bleeding.", danger: true },
    ],
    questions: ["Has my heart valve been checked? It decides which blood thinner fits."],
    lifestyle: ["No alcohol."],
    followUp: "Every 3 to 6 months. Face droops, arm weak or speech unclear: call 112.",
  },
  {
    name: "After a stroke",
    also: "Stroke, TIA, CVA, Paralysis attack, Hemiplegia",
    approach: "A blood thinner, a strong statin, good blood pressure, and exercises from the first days on.",
    first: ["antiplatelet", "statin", "kidneyPressure", "calciumBlocker", "waterTablet"],
    second: ["anticoagulant", "acidBlocker", "Baclofen"],
    careful: [
      { what: ["painkiller", "triptan"], why: "It raises the risk of another stroke.", danger: true },
    ],
    questions: ["Was it a clot or a bleed? That decides about blood thinners."],
    lifestyle: [NO_TOBACCO, "Exercise the weak side every day."],
    followUp: "After 2 weeks, then every 3 months. New weakness or unclear speech: call 112.",
  },
  {
    name: "Chronic kidney disease",
    also: "CKD, Kidney disease, Weak kidneys, Kidney transplant, Renal transplant, High creatinine, Diabetic nephropathy",
    approach: "Good blood pressure and sugar, and medicines that protect the kidneys.",
    first: ["kidneyPressure", "gliflozin", "statin"],
    second: ["calciumBlocker", "waterTablet", "Iron", "Calcium", "insulin", "Linagliptin", "Teneligliptin"],
    careful: [
      { what: ["painkiller"], why: "Painkillers of this kind harm weak kidneys.", danger: true },
      { what: ["Potassium", "potassiumSaver"], why: "Weak kidneys keep too much potassium.", danger: true },
      {
        what: ["Glibenclamide"],
        why: "With weak kidneys it causes long, dangerous low sugar.",
        danger: true,
      },
      {
        what: ["Lithium", "Dabigatran"],
        why: "It leaves the body through the kidneys, and piles up when they are weak. Ask this week for a blood test and whether the dose still fits.",
      },
      {
        what: ["metformin", "Nitrofurantoin", "Magnesium", "nervePain"],
        why: "With very weak kidneys it is not safe, or needs a lower dose. Ask what your eGFR is.",
      },
    ],
    questions: ["What is my eGFR, and do my doses fit it?"],
    lifestyle: ["No painkillers, no unknown powders or bhasma.", "Less salt, and no low-sodium salt."],
    followUp: "Creatinine, potassium and urine protein every 3 to 6 months.",
  },
  {
    name: "Very weak kidneys or dialysis",
    also: [
      "Dialysis, Haemodialysis, Hemodialysis, Peritoneal dialysis, CAPD, ESRD, ESKD, CKD 5D, Kidney failure, Renal failure",
      "End stage renal disease, End stage kidney disease, Severe kidney disease, Severe CKD",
      ...["4", "5", "IV", "V"].flatMap((stage) => [
        `CKD ${stage}, CKD G ${stage}, CKD stage ${stage}, Stage ${stage} CKD, Chronic kidney disease stage ${stage}`,
        `Kidney disease stage ${stage}, Stage ${stage} kidney disease, Stage ${stage} chronic kidney disease`,
      ]),
      ...Array.from({ length: 30 }, (_, eGFR) => `eGFR ${eGFR}, GFR ${eGFR}`),
    ].join(", "),
    approach:
      "A kidney doctor sets every medicine and its dose. Blood pressure, potassium, anaemia and bones are treated too.",
    first: ["calciumBlocker", "Iron", "Calcium", "insulin", "Linagliptin"],
    second: ["kidneyPressure", "betaBlocker", "Furosemide", "Torsemide", "statin", "Vitamin D3", "heparin"],
    careful: [
      {
        what: ["metformin"],
        why: "With kidneys this weak it piles up, and can bring dangerous acid into the blood.",
        danger: true,
      },
      {
        what: ["painkiller"],
        why: "It can destroy what is left of the kidneys, raise potassium and make the stomach bleed.",
        danger: true,
      },
      {
        what: ["Dabigatran"],
        why: "It leaves the body through the kidneys. Now it piles up, and can cause severe bleeding. Do not just stop it: you may need another blood thinner.",
        danger: true,
      },
      {
        what: ["Potassium", "potassiumSaver"],
        why: "The potassium in the blood can rise until the heart stops.",
        danger: true,
      },
      {
        what: ["Lithium"],
        why: "It leaves the body only through the kidneys, and soon becomes poisonous. Shaking, vomiting or confusion: go to a hospital at once.",
        danger: true,
      },
      {
        what: ["Baclofen", "Methotrexate", "Morphine", "Codeine"],
        why: "It piles up with kidneys this weak, and can be dangerous even in a usual dose.",
        danger: true,
      },
      {
        what: ["Glibenclamide", "Glimepiride"],
        why: "With weak kidneys it causes long, dangerous low sugar.",
        danger: true,
      },
      {
        what: ["Nitrofurantoin", "Magnesium", "Milk of magnesia"],
        why: "With kidneys this weak it is not safe.",
        danger: true,
      },
      {
        what: ["nervePain"],
        why: "It piles up: a usual dose is too much for kidneys this weak. Ask today whether yours was set for them. Very sleepy, confused or jerking: go to a hospital at once.",
      },
      {
        what: [
          "Rivaroxaban",
          "Apixaban",
          "Enoxaparin",
          "Digoxin",
          "antiviral",
          "gout",
          "Tramadol",
          "gliflozin",
        ],
        why: "With kidneys this weak it needs another dose, or another medicine. Ask your kidney doctor.",
      },
    ],
    questions: [
      "Does my kidney doctor know each of my medicines?",
      "Which do I take after dialysis, not before?",
    ],
    lifestyle: ["Drink as much as your kidney doctor allows, and no more.", "No low-sodium salt, no bhasma."],
    followUp: "Never miss a dialysis. Breathless, very weak or an uneven heartbeat: call 112.",
  },
  {
    name: "Underactive thyroid",
    also: "Hypothyroidism, Hypothyroid, Low thyroid, High TSH, Hashimoto",
    approach: "Levothyroxine every morning, with the dose set by the TSH test.",
    first: ["thyroidHormone"],
    careful: [{ what: ["antithyroid"], why: "It slows the thyroid further.", danger: true }],
    questions: ["What should my TSH be?", "What changes if I want a baby?"],
    lifestyle: ["Tablet with water, then half an hour nothing else."],
    followUp: "TSH 6 to 8 weeks after each change, then once a year.",
  },

  // Lungs and infections
  {
    name: "Asthma",
    also: "Bronchial asthma, Wheezing",
    approach: "An inhaler with a steroid, every day or whenever needed. The reliever alone is not enough.",
    first: ["Budesonide", "Fluticasone", "Beclometasone", "Formoterol", "Salmeterol", "reliever"],
    second: ["Tiotropium", "airwayTablet", "steroid", "allergyTablet"],
    careful: [
      {
        what: ["betaBlocker", "Timolol"],
        why: "It can bring on an asthma attack. Never stop it suddenly.",
        danger: true,
      },
      { what: ["painkiller", "Aspirin"], why: "In some people with asthma it brings on an attack." },
    ],
    questions: ["Do I have a steroid inhaler?", "Will you watch how I use it?"],
    lifestyle: ["No smoke at home: no tobacco, mosquito coils or dhoop.", "Always carry your reliever."],
    followUp: "After 1 to 3 months, then every 3 to 12. Too breathless to speak: call 112.",
  },
  {
    name: "COPD (smoker's lung)",
    also: "COPD, Chronic bronchitis, Emphysema",
    approach: "One or two inhalers that open the airways. Stopping smoke helps more than any medicine.",
    first: ["Tiotropium", "Formoterol", "Salmeterol", "reliever"],
    second: ["preventer", "airwayTablet", "Acetylcysteine", "Azithromycin"],
    careful: [
      { what: ["calmer", "opioid"], why: "It can slow the breathing.", danger: true },
      { what: ["Propranolol", "Timolol"], why: "It tightens the airways.", danger: true },
    ],
    questions: ["Will you watch how I use the inhaler?", "Do I need flu and pneumonia vaccines?"],
    lifestyle: [NO_TOBACCO, "Cook with gas and open windows."],
    followUp: "Every 3 to 6 months. Blue lips, or too breathless to speak: call 112.",
  },
  {
    name: "Tuberculosis (TB)",
    also: "TB, Tuberculosis, Koch's, Pulmonary Koch",
    approach: "Four medicines for 2 months, then three for 4 more, every day. Free at government centres.",
    first: ["tuberculosis", "Vitamin B complex"],
    second: ["Levofloxacin", "Linezolid", "Moxifloxacin"],
    careful: [{ what: ["steroid"], why: "Steroids are right only in some kinds of TB." }],
    questions: ["Was my TB tested for resistance?", "Has my family been checked?"],
    lifestyle: ["Cover your mouth when you cough, and keep windows open.", "Plenty of dal, eggs and milk."],
    followUp: "Every month, with a sputum test after 2 and 6 months. Helpline: 1800 11 6666.",
  },
  {
    name: "Cold, flu or viral fever",
    also: "Common cold, Cold, Viral fever, Viral infection, Flu, Influenza, URTI, Upper respiratory infection",
    approach: "Rest, drinks and paracetamol. It goes by itself in about a week.",
    first: ["paracetamol", "allergyTablet", "sleepyAllergyTablet", "noseMedicine"],
    second: ["coughMedicine", "Oseltamivir"],
    careful: [
      { what: ANTIBIOTICS, why: USELESS },
      { what: ["painkiller"], why: "Until dengue is ruled out, take only paracetamol." },
      { what: ["steroid"], why: "It is not needed for a cold, and weakens the body's defence." },
    ],
    questions: ["Is it surely a virus? Then why an antibiotic?", "Do I need a dengue or malaria test?"],
    lifestyle: ["Drink plenty of warm fluids, and rest."],
    followUp: "Fever for more than 3 days, or great weakness: see a doctor. Breathless: call 112.",
  },
  {
    name: "Fever",
    also: "Pyrexia, Bukhar, PUO, Fever of unknown origin",
    approach:
      "Fever is a sign, not an illness. Drinks, rest and paracetamol, and a blood test when it lasts longer than 2 days.",
    first: ["paracetamol", "rehydration"],
    careful: [
      { what: ["painkiller", "Aspirin"], why: "Until dengue is ruled out, take only paracetamol." },
      { what: ANTIBIOTICS, why: "It helps only against bacteria. Ask which infection was found." },
      { what: ["antimalarial"], why: "Ask whether a test has shown malaria." },
      { what: ["steroid"], why: "It hides a fever, and weakens the body's defence." },
    ],
    questions: ["What causes the fever?", "Do I need a test for dengue, malaria or typhoid?"],
    lifestyle: ["Drink plenty, wear light clothes, and rest."],
    followUp:
      "After 2 days, or at once for a baby under 3 months. Confusion, stiff neck, bleeding or hard breathing: call 112.",
  },
  {
    name: "Rheumatic fever",
    also: "Rheumatic heart disease, RHD",
    approach:
      "Penicillin for many years, mostly as an injection every few weeks, so that the heart valves are spared.",
    first: ["Penicillin", "Aspirin"],
    second: ["Erythromycin", "steroid", "waterTablet", "vitaminKBlocker"],
    questions: ["Until when do I need penicillin?", "How are my heart valves?"],
    lifestyle: ["Have every sore throat seen by a doctor."],
    followUp: "Never miss an injection. Breathless, or chest pain: call 112.",
  },
  {
    name: "Cough",
    also: "Dry cough, Wet cough, Khansi, Productive cough",
    approach:
      "Most coughs follow a cold and go within 3 weeks. One that stays needs a search for its cause, TB first.",
    first: ["coughMedicine", "paracetamol"],
    second: ["allergyTablet", "sleepyAllergyTablet", "reliever"],
    careful: [
      {
        what: ["aceInhibitor"],
        why: "This tablet itself can cause a dry cough. Ask about another, and do not stop it by yourself.",
      },
      { what: ["Codeine"], why: "It can slow the breathing and become a habit. Never for a child." },
      { what: ANTIBIOTICS, why: "Most coughs come from viruses. Ask which infection was found." },
      { what: ["steroid"], why: "Ask what it is for. It can hide TB." },
    ],
    questions: ["What causes the cough?", "Do I need a test for TB?"],
    lifestyle: ["Warm drinks, and honey, but none for a baby under 1 year.", NO_TOBACCO],
    followUp: "After 2 weeks of cough: a TB test. Blood in the spit or hard breathing: call 112.",
  },
  {
    name: "Throat infection (tonsillitis)",
    also: "Tonsillitis, Sore throat, Throat infection, Strep throat, Pharyngitis",
    approach: "Paracetamol and salt-water gargles. An antibiotic only when it looks like bacteria.",
    first: ["paracetamol", "penicillin"],
    second: ["macrolide", "Cefalexin", "Cefuroxime", "painkiller"],
    careful: [{ what: ["quinolone"], why: "This strong antibiotic is not for sore throats." }],
    questions: ["Is it bacteria or a virus?"],
    lifestyle: ["Gargle with warm salt water."],
    followUp: "Not better after 3 days: see the doctor. Cannot swallow water: go to a hospital.",
  },
  {
    name: "Pneumonia",
    also: "Chest infection, Lung infection, LRTI, Lower respiratory infection",
    approach: "An antibiotic at once. A hospital when breathing is fast or oxygen is low.",
    first: ["penicillin", "Azithromycin", "Doxycycline", "paracetamol"],
    second: ["cephalosporin", "Clarithromycin", "Levofloxacin", "Moxifloxacin"],
    questions: ["Was TB ruled out? Levofloxacin can hide it."],
    lifestyle: ["Rest, drink plenty, and sit up to breathe."],
    followUp: "After 2 to 3 days. Oxygen below 94, blue lips or confusion: call 112.",
  },
  {
    name: "Dengue fever",
    also: "Dengue, NS1 positive",
    approach: "Plenty of drinks, ORS and paracetamol. Blood counts every day or two.",
    first: ["paracetamol", "rehydration"],
    second: ["Ondansetron"],
    careful: [
      {
        what: ["painkiller"],
        why: "In dengue it can cause dangerous bleeding. Take only paracetamol.",
        danger: true,
      },
      {
        what: ["bloodThinner"],
        why: "In dengue it makes bleeding worse. Do not stop it by yourself.",
        danger: true,
      },
      { what: ANTIBIOTICS, why: USELESS },
      { what: ["steroid"], why: "Steroids do not help in dengue and can harm." },
    ],
    questions: ["How often do we check platelets and haematocrit?"],
    lifestyle: ["Drink ORS, coconut water, dal water. Urine should be pale."],
    followUp: "Watch most when the fever falls. Belly pain, vomiting, bleeding or cold hands: call 112.",
  },
  {
    name: "Malaria",
    also: "Plasmodium vivax, Plasmodium falciparum, Vivax, Falciparum",
    approach: "Vivax: chloroquine, then primaquine for 14 days. Falciparum: artemisinin tablets.",
    first: ["antimalarial", "paracetamol"],
    second: ["Doxycycline"],
    careful: [
      { what: ["painkiller"], why: "It can harm kidneys that malaria strains. Ask for paracetamol." },
    ],
    questions: ["Was my G6PD tested before primaquine?"],
    lifestyle: ["Sleep under a treated net."],
    followUp: "Blood test again when fever comes back. Confusion, fits or dark urine: call 112.",
  },
  {
    name: "Typhoid",
    also: "Typhoid fever, Enteric fever, Widal positive",
    approach:
      "Azithromycin or cefixime at home, ceftriaxone in hospital. The fever needs about 5 days to go.",
    first: ["Azithromycin", "Cefixime", "Ceftriaxone", "paracetamol"],
    second: ["Co-trimoxazole"],
    careful: [{ what: ["quinolone"], why: "Most typhoid germs in India no longer react to it." }],
    questions: ["Was a blood culture done? The Widal test alone is often wrong."],
    lifestyle: ["Boil drinking water.", "Wash hands with soap after the toilet."],
    followUp: "Still fever after 5 days: see the doctor. Strong belly pain or black stools: call 112.",
  },
  {
    name: "Loose motions",
    also: "Loose motion, Diarrhoea, Diarrhea, Gastroenteritis, Food poisoning, Stomach infection",
    approach:
      "ORS after every motion, and zinc for children. An antibiotic only with blood in the stool or cholera.",
    first: ["rehydration", "Zinc"],
    second: ["Racecadotril", "Probiotic", "Ondansetron", "paracetamol", "Azithromycin"],
    careful: [
      {
        what: ["Loperamide"],
        why: "It can trap germs in the bowel. Never with blood, fever or in children.",
      },
      { what: ["quinolone", "nitroimidazole"], why: "Most loose motions go without antibiotics." },
      { what: ["painkiller"], why: "When you have lost water, it can harm the kidneys." },
    ],
    questions: ["Which of my daily medicines do I pause until I am well?"],
    lifestyle: ["Curd rice, banana, khichdi. Go on breastfeeding."],
    followUp: "No urine for 8 hours, blood, or very sleepy: go to a hospital.",
  },
  {
    name: "Urine infection",
    also: "UTI, Urinary tract infection, Cystitis, Burning urine, Bladder infection",
    approach: "Nitrofurantoin or fosfomycin for a few days, after a urine test.",
    first: ["Nitrofurantoin", "Fosfomycin"],
    second: ["Co-trimoxazole", "cephalosporin", "paracetamol", "Potassium"],
    careful: [{ what: ["quinolone"], why: "Many germs no longer react to it. Keep it for severe cases." }],
    questions: ["Could I be pregnant? Then which antibiotic is safe?"],
    lifestyle: ["Drink plenty. Do not hold your urine."],
    followUp: "Not better after 2 days: see the doctor. Fever, shivering or pain in the side: the same day.",
  },

  // Stomach, mind, nerves
  {
    name: "Acidity or ulcer",
    also: "Acidity, GERD, Acid reflux, Heartburn, Gastritis, Indigestion, Stomach ulcer, Peptic ulcer, Duodenal ulcer, H pylori",
    approach:
      "Earlier, smaller dinners, and an acid reducer for 4 to 8 weeks. With H. pylori, two antibiotics as well.",
    first: ["acidBlocker", "acidReducer", "antacid"],
    second: ["Domperidone", "Amoxicillin", "Clarithromycin", "nitroimidazole", "tetracycline"],
    careful: [
      { what: ["painkiller"], why: STOMACH, danger: true },
      { what: ["antiplatelet", "steroid"], why: "Ask for a stomach protector. Do not stop it by yourself." },
    ],
    questions: ["When do I stop the acid reducer?", "Do I need a test for the germ H. pylori?"],
    lifestyle: ["Dinner 3 hours before bed.", "Less chilli, fried food, tea and tobacco."],
    followUp: "After 4 weeks. Trouble swallowing or weight loss: see a doctor soon. Black stools: call 112.",
  },
  {
    name: "Migraine",
    also: "Headache with aura, Severe headache",
    approach:
      "A painkiller or triptan early in the attack. With 4 or more bad days a month, a medicine that prevents.",
    first: ["paracetamol", "painkiller", "Sumatriptan", "Rizatriptan", "Propranolol", "Domperidone"],
    second: ["Flunarizine", "Amitriptyline", "Topiramate", "Metoclopramide"],
    careful: [
      { what: ["opioid", "Ergotamine"], why: "It makes headaches more frequent. Ask about another." },
      {
        what: ["Combined birth control pill"],
        why: "With flashing lights before the headache, the pill can cause a stroke.",
        danger: true,
      },
    ],
    questions: ["On how many days a month may I take the painkiller?"],
    lifestyle: ["Regular sleep and meals, enough water."],
    followUp: "After 2 to 3 months. The worst headache of your life, or with weakness or fever: call 112.",
  },
  {
    name: "Epilepsy",
    also: "Fits, Seizures, Seizure disorder, Convulsions, Mirgi",
    approach: "One medicine, raised slowly, for at least 2 years without a fit.",
    first: ["Levetiracetam", "Lamotrigine", "Carbamazepine", "Oxcarbazepine", "Valproate"],
    second: ["antiepileptic", "Folic acid"],
    careful: [
      { what: ["Tramadol", "Bupropion"], why: "It can bring on fits.", danger: true },
      { what: ["quinolone"], why: "It can bring on fits." },
    ],
    questions: ["Could I become pregnant? Then is valproate right for me?", "When may I drive again?"],
    lifestyle: ["Enough sleep, no alcohol.", "Teach your family: on the side, nothing in the mouth."],
    followUp: "Every 3 to 6 months. A fit longer than 5 minutes: call 112.",
  },
  {
    name: "Depression, anxiety or panic",
    also: "Depression, MDD, Low mood, Anxiety, Anxiety disorder, Panic disorder, Panic attack, GAD",
    approach: "Talking therapy and, when it is more than mild, an SSRI until 6 months after you feel well.",
    first: ["ssri"],
    second: ["antidepressant", "Propranolol"],
    careful: [{ what: ["calmer"], why: HABIT }],
    questions: ["When should I feel better?", "Who can I talk to besides the tablets?"],
    lifestyle: ["Walk in daylight every day.", "Meet or call one person a day.", "No alcohol."],
    followUp: "After 1 to 2 weeks, then every month. Thoughts of harming yourself: Tele-MANAS 14416, or 112.",
  },
  {
    name: "Nerve pain",
    also: "Neuropathy, Diabetic neuropathy, Peripheral neuropathy, Neuropathic pain, Burning feet, Sciatica",
    approach: "Good sugar, and a medicine that calms nerves. Vitamin B12 when it is low.",
    first: ["nervePain", "Duloxetine", "Amitriptyline", "Nortriptyline"],
    second: ["Tramadol", "Carbamazepine"],
    careful: [{ what: ["painkiller"], why: "It hardly helps nerve pain, and harms the kidneys." }],
    questions: ["Was my vitamin B12 tested?", "Could the tablet make me fall?"],
    lifestyle: [FEET],
    followUp: "After 4 weeks. A wound on the foot: see a doctor the same day.",
  },

  // Joints, blood, women, men, skin
  {
    name: "Back pain or worn joints",
    also: "Osteoarthritis, OA, Knee pain, Joint pain, Back pain, Low back pain, Slipped disc, Neck pain, Spondylosis, Cervical spondylosis, Muscle pain",
    approach: "Keep moving, with exercises. A painkiller gel, and tablets only for bad days.",
    first: ["Diclofenac gel", "paracetamol", "painkiller"],
    second: ["muscleRelaxant", "acidBlocker", "Duloxetine", "nervePain", "Calcium"],
    careful: [{ what: ["steroid", "opioid"], why: "It helps little here, and harms in the long run." }],
    questions: ["Are painkillers safe for my stomach, heart and kidneys?", "Who shows me the exercises?"],
    lifestyle: [WALK],
    followUp: "After 2 to 4 weeks. Numb between the legs, or no control of urine: call 112.",
  },
  {
    name: "Rheumatoid arthritis",
    also: "RA, Rheumatoid",
    approach:
      "Methotrexate once a week, started early, with folic acid. Painkillers and steroids only as a bridge.",
    first: ["Methotrexate", "Folic acid", "Hydroxychloroquine", "Sulfasalazine"],
    second: ["Leflunomide", "steroid", "painkiller", "acidBlocker", "Calcium"],
    questions: ["On which day of the week do I take methotrexate?"],
    lifestyle: ["Move every joint every day.", "No tobacco, no alcohol."],
    followUp: "Blood count and liver every 2 to 4 weeks at first, then every 3 months.",
  },
  {
    name: "Gout",
    also: "Uric acid, High uric acid, Hyperuricemia, Gouty arthritis",
    approach:
      "In the attack, a painkiller or colchicine. With 2 attacks a year, allopurinol or febuxostat for good.",
    first: ["gout", "painkiller"],
    second: ["steroid", "paracetamol"],
    careful: [
      { what: ["Hydrochlorothiazide", "Chlorthalidone"], why: "It raises uric acid. Ask about another." },
    ],
    questions: ["Do I have gout, or only a high number? A number alone needs no tablet."],
    lifestyle: ["Less beer, red meat and sweet drinks. Plenty of water."],
    followUp: "Uric acid after 4 weeks, then every 6 months.",
  },
  {
    name: "Weak blood (anaemia)",
    also: "Anaemia, Anemia, Low haemoglobin, Low hemoglobin, Iron deficiency, Low Hb",
    approach: "Iron with folic acid for 3 months or more, a worm tablet, and a search for the cause.",
    first: ["Iron", "Folic acid", "Albendazole"],
    second: ["Tranexamic acid"],
    careful: [{ what: ["painkiller"], why: STOMACH }],
    questions: ["Why is my blood weak: periods, food, worms, stomach?"],
    lifestyle: ["Green leaves, jaggery, dal, eggs or meat, with lemon.", "No tea with meals."],
    followUp: "Haemoglobin after 4 weeks.",
  },
  {
    name: "PCOS",
    also: "PCOD, Polycystic ovary, Polycystic ovaries, Polycystic ovary syndrome",
    approach:
      "Food and exercise first. The pill for regular periods, metformin for sugar, letrozole for a baby.",
    first: ["Combined birth control pill", "metformin", "Letrozole"],
    second: ["femaleHormone", "Spironolactone"],
    careful: [{ what: ["Centchroman"], why: "It does not suit women with PCOS. Ask about another." }],
    questions: ["What is the aim: periods, skin or a baby?"],
    lifestyle: [WALK],
    followUp: "After 3 months. Sugar test once a year.",
  },
  {
    name: "Heavy or painful periods",
    also: "Menorrhagia, Dysmenorrhea, Dysmenorrhoea, Period pain, Heavy bleeding, AUB",
    approach: "A painkiller or tranexamic acid on the bad days, or a hormone.",
    first: ["painkiller", "Tranexamic acid", "Combined birth control pill"],
    second: ["Norethisterone", "crampMedicine", "Iron"],
    careful: [{ what: ["bloodThinner"], why: "It makes bleeding heavier. Do not stop it by yourself." }],
    questions: ["Do I need an ultrasound and a blood count?"],
    lifestyle: ["A warm bottle on the belly."],
    followUp: "After 3 periods. Two full pads an hour, or fainting: call 112.",
  },
  {
    name: "Large prostate",
    also: "BPH, BEP, Enlarged prostate, Prostate enlargement, Benign prostatic hyperplasia",
    approach: "Tamsulosin for the flow, finasteride for a very large prostate.",
    first: ["prostate", "prostateShrinker"],
    second: ["bladderMedicine", "Tadalafil"],
    careful: [
      {
        what: ["sleepyAllergyTablet", "noseMedicine", "Amitriptyline"],
        why: "It can stop urine altogether.",
      },
    ],
    questions: ["Do I need a PSA test?"],
    lifestyle: ["Less to drink after 6 in the evening."],
    followUp: "After 4 weeks. No urine at all, with pain: go to a hospital.",
  },
  {
    name: "Allergy (nose or skin)",
    also: "Allergic rhinitis, Hay fever, Urticaria, Hives, Allergy, Dust allergy, Skin allergy",
    approach: "A tablet that does not make sleepy. For the nose, a steroid spray every day.",
    first: ["allergyTablet", "Fluticasone", "Mometasone"],
    second: ["Montelukast", "sleepyAllergyTablet", "Calamine"],
    careful: [{ what: ["steroid"], why: "Steroid tablets only for a few days in bad cases." }],
    questions: ["What am I allergic to?"],
    lifestyle: ["Rinse the nose with salt water."],
    followUp: "After 4 weeks. Swollen lips or trouble breathing: call 112.",
  },
  {
    name: "Acne (pimples)",
    also: "Acne, Acne vulgaris, Pimples, Muhase",
    approach: "A cream every evening for 2 to 3 months. Tablets only when it is more than mild.",
    first: ["Benzoyl peroxide", "Adapalene", "Tretinoin"],
    second: ["Clindamycin", "tetracycline", "Azithromycin", "Isotretinoin", "Combined birth control pill"],
    careful: [
      { what: ["Steroid cream", "steroid"], why: "It makes acne worse and the skin thin.", danger: true },
    ],
    questions: ["Could I become pregnant? Then which of these is safe?", "When should I see a change?"],
    lifestyle: ["Wash twice a day with a mild soap. Do not squeeze.", "No fairness or mixed creams."],
    followUp: "After 8 to 12 weeks. Scars, or low mood because of it: see a skin doctor soon.",
  },
  {
    name: "Glaucoma (high pressure in the eye)",
    also: "Glaucoma, Open angle glaucoma, Angle closure glaucoma, Kala motia, Kala motiya, High eye pressure, Ocular hypertension",
    approach:
      "Drops every day for life. They keep the sight that is there, and cannot bring back what is lost.",
    first: ["Latanoprost", "Bimatoprost", "Travoprost", "Timolol"],
    careful: [
      {
        what: ["steroid", "Steroid cream"],
        why: "Steroids can raise the pressure in the eye.",
        danger: true,
      },
      {
        what: [
          "sleepyAllergyTablet",
          "Amitriptyline",
          "Nortriptyline",
          "Trihexyphenidyl",
          "Topiramate",
          "Solifenacin",
          "Tolterodine",
          "crampMedicine",
          "Pseudoephedrine",
          "Ipratropium",
        ],
        why: "In one kind of glaucoma it can raise the pressure suddenly. Ask your eye doctor which kind you have.",
      },
    ],
    questions: ["Which kind of glaucoma do I have?", "What should the pressure in my eyes be?"],
    lifestyle: ["Never miss the drops.", "Parents, brothers and sisters need an eye check too."],
    followUp:
      "Every 3 to 6 months. A red, painful eye with blurred sight or vomiting: go to a hospital at once.",
  },
  {
    name: "Ringworm (fungus of the skin)",
    also: "Ringworm, Tinea, Fungal infection, Daad, Jock itch",
    approach: "A fungus cream, and a tablet when much skin is affected, for 2 weeks longer than you see it.",
    first: ["Clotrimazole", "Luliconazole", "Terbinafine", "Itraconazole"],
    second: ["Fluconazole", "Ketoconazole", "allergyTablet"],
    careful: [
      {
        what: ["Steroid cream", "steroid"],
        why: "It makes ringworm spread. Ask for a pure fungus cream.",
        danger: true,
      },
    ],
    questions: ["Does my family need treatment too?"],
    lifestyle: ["Dry well, wear loose cotton, use your own towel."],
    followUp: "After 2 to 4 weeks.",
  },
];

export const isForChild =
  /(?<!\b(planning|want|have|trying for) a )\b(child|baby|toddler|infant|kid|bacch?[aeo])\b|\b(\d|1[01])[ -](years?|yrs?|months?)[ -]old\b/i;

/** No diagnosis: what a child under 12 is not given. */
export const FOR_CHILDREN: Condition = {
  name: "A child under 12",
  also: "",
  approach: "",
  first: [],
  careful: [
    {
      what: ["Nimesulide", "Aspirin", "opioid", "Loperamide"],
      why: "It can be dangerous for a child under 12.",
      danger: true,
    },
    {
      what: ["tetracycline", "quinolone"],
      why: "A child gets it only when the doctor has a strong reason.",
    },
  ],
  questions: [],
  lifestyle: [],
  followUp: "",
};

/** Nor this. */
export const ON_BLOOD_THINNERS: Condition = {
  name: "Blood thinners",
  also: "",
  approach: "",
  first: ["paracetamol"],
  careful: [
    {
      what: ["painkiller", "Aspirin"],
      why: "With a blood thinner it can cause dangerous bleeding. For pain or fever take paracetamol. A doctor gave you both? Ask until when.",
      danger: true,
    },
  ],
  questions: [],
  lifestyle: [],
  followUp: "",
};

/** No diagnosis either. What is not named mostly goes with it, and is still to be asked about. */
export const WHILE_BREASTFEEDING: Condition = {
  name: "Breastfeeding",
  also: "",
  approach: "",
  first: [
    ...["paracetamol", "Ibuprofen", "Iron", "Calcium", "Folic acid", "penicillin", "cephalosporin"],
    ...["Cetirizine", "Loratadine", "thyroidHormone", "insulin", "metformin", "Labetalol", "Nifedipine"],
  ] as Subject[],
  careful: [
    {
      what: ["opioid"],
      why: "It passes into breast milk and can make a baby dangerously sleepy. Hard to wake, or slow breathing: call 112.",
      danger: true,
    },
    {
      what: [
        "Methotrexate",
        "Mycophenolate",
        "Leflunomide",
        "Amiodarone",
        "Ergotamine",
        "Clozapine",
        "Tamoxifen",
        "Letrozole",
        "acneCapsule",
      ],
      why: "It can harm a baby who is breastfed. Stopping a daily medicine by yourself can harm too.",
      danger: true,
    },
    {
      what: ["lithium"],
      why: "It passes into breast milk, and a baby needs blood tests. Stopping it by yourself can harm you.",
      danger: true,
    },
    {
      what: ["Combined birth control pill"],
      why: "In the first six weeks after a birth it can bring blood clots, and for six months it can lessen your milk. Ask for another method.",
      danger: true,
    },
    {
      what: ["makesSleepy"],
      why: "It can make a baby who is breastfed sleepy. Does yours wake badly or hardly drink? See a doctor the same day.",
    },
    {
      what: ["Nitrofurantoin", "Co-trimoxazole", "Primaquine"],
      why: "You breastfeed a baby who is under a month old, born early or yellow, or has G6PD deficiency? Ask for another one.",
    },
    {
      what: ["arb", "Ramipril", "Lisinopril", "Perindopril"],
      why: "Little is known of it in breast milk. Ask about enalapril or nifedipine, above all while your baby is under a month old or was born early.",
    },
    {
      what: ["Cabergoline", "Bromocriptine"],
      why: "It stops the milk, and it does not come back easily. Do you want to go on breastfeeding?",
      danger: true,
    },
    { what: ["Nimesulide"], why: "You breastfeed? Ask about paracetamol or ibuprofen." },
    {
      what: ["Aspirin"],
      why: "You breastfeed? Against pain or fever take paracetamol. A small daily dose is another matter: never stop it by yourself.",
    },
    {
      what: ["directAnticoagulant"],
      why: "Little is known of it in breast milk. Ask about heparin or warfarin, and never stop it by yourself.",
    },
    {
      what: ["gliflozin", "slimInjection"],
      why: "Little is known of it in breast milk. Ask for another one.",
    },
    { what: ["statin"], why: "Most mothers can pause it while they breastfeed. Ask your doctor." },
    { what: ["Atenolol"], why: "You breastfeed? Ask about labetalol or metoprolol: less reaches the milk." },
    { what: ["Pseudoephedrine"], why: "It can lessen your milk." },
  ],
  questions: [],
  lifestyle: [],
  followUp: "",
};

/** They fit beside most treatments. */
export const FITS_ANYWHERE: readonly Subject[] = ["paracetamol", "rehydration", "vitamin"];

/** For every diagnosis, beside its own questions. */
export const QUESTIONS_FOR_EVERY_DOCTOR: readonly string[] = [
  "What is each medicine for, and until when do I take it?",
  "Does it go with my other medicines?",
  "What do I do if I do not get better?",
];
