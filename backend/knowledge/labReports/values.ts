import { LIMITS } from "@/domain/symptoms/measures";

/**
 * What the numbers of a lab report mean. A doctor reads and corrects the tables; the functions below them find the
 * values in the text of a report. A test that stands in no table is compared with the range that the paper prints.
 */

export type Range = readonly [from: number, to: number];

/** How soon a doctor has to see it. */
export type Soon = "now" | "today" | "this week" | "within 2 weeks" | "at your next visit";

/**
 * What a value outside the normal range means, how soon a doctor has to see it, and what else to do or to watch: in
 * pregnancy something of its own where the usual advice does not fit.
 */
export type Side = readonly [means: string, soon: Soon, more?: string, inPregnancy?: string];

/** Beyond the limit it is dangerous: how soon a doctor has to see it then, and what else to do. */
export type Danger = readonly [limit: number, soon: "now" | "today", more: string];

/** From 4 weeks to 6 months, to 5 years, to 12, to 18; older people are 60 or more. */
export type Group = "infant" | "under5" | "child" | "teen" | "men" | "women" | "older" | "pregnant" | "all";

export interface LabValue {
  id: string;
  name: string;
  /** Other names on reports. Case, signs, "Serum" and "Total" do not matter, nor do several names in a row. */
  also?: string;
  unit: Unit;
  /** Other units, with the factor that turns them into `unit`. */
  units?: Partial<Record<Unit, number>>;
  /** "absent": the report says in words whether it was found. */
  normal: Partial<Record<Group, Range>> | "absent";
  /** Guidelines set the range, so it holds whatever the lab prints. */
  fixed?: true;
  /** Outside normal, but no hurry. Left out, a tenth of the normal range is allowed. */
  borderline?: Range;
  /** No living person has a value outside this: the number was misread, mostly for want of its point. */
  possible?: Range;
  /** Left out where a low value means nothing. */
  low?: Side;
  high?: Side;
  veryLow?: Danger;
  veryHigh?: Danger;
  /** So little that a doctor's practice cannot help. */
  hospitalBelow?: number;
  /** So much of it. */
  hospitalAbove?: number;
  /**
   * Outside these limits, a baby in its first 4 weeks has to be in a hospital now. PHYSICIAN: all of them. Below 45 mg/dL
   * of sugar the WHO's Pocket Book of Hospital Care for Children treats at once; the others are those at which textbooks
   * of newborn care do (Cloherty and Stark's Manual of Neonatal Care).
   */
  newborn?: Range;
  /** Of a baby, what a doctor has to see today. */
  newbornToday?: number;
  /** Of a younger baby, the most there may be before so many days. */
  firstDays?: readonly (readonly [days: number, most: number])[];
  /** For whom it cannot wait, though others may: in pregnancy it can come from a dangerous blood pressure. */
  todayFor?: readonly ("pregnant" | "child")[];
  /** Where a medicine is to raise it, and a paper can name the goal: what it means to be below that. */
  belowGoal?: Side;
  /** The same for well above it */
  aboveGoal?: Side;
  /** Where a normal value must not calm. */
  evenIfNormal?: string;
  specialist?: string;
}

export const any = Number.POSITIVE_INFINITY;

const perMicrolitre = String.raw`(?:\/|per )(?:[µupy]L|(?:cu?\.? ?)?mm\^?[3³]?)`;

const tenTo = String.raw`(?:[x×*] ?)?10 ?[\^*~°'"]? ?`;

/**
 * How reports print each unit. Cameras read "µ" as "p" or "u" and lose small raised figures; L stands for all that
 * they make of an "l".
 */
export const units = {
  "thousand/µL": `(?:${tenTo}[3³]|thou(?:sands?)?|k)${perMicrolitre}|${tenTo}[9⁹]/L`,
  "lakh/µL": `(?:lakhs?|lacs?)(?: ?${perMicrolitre})?|${tenTo}[5⁵]${perMicrolitre}`,
  "million/µL": String.raw`(?:${tenTo}[6⁶]|mill?(?:ions?)?\.?) ?${perMicrolitre}|${tenTo}(?:12|¹²)/L`,
  "/µL": `(?:cells? ?)?${perMicrolitre}`,
  "/hpf": String.raw`(?:cells? ?)?(?:\/|per )h\.?p\.?f`,
  "g/dL": "g(?:ms?)? ?%|g(?:ms?)?(?:/?| per )dL",
  "g/L": "g(?:ms?)?/L",
  "mg/dL": "mgs? ?%|mgs?(?:/| per )(?:dL|100 ?ml)",
  "mg/L": "mg/L",
  "mg/g": "mg/g|(?:[µu]|mc)g/mg",
  "µg/dL": "(?:[µu]|mc)g(?:/dL| ?%)",
  "µg/L": "(?:[µu]|mc)g/L",
  "µg/mL": "(?:[µu]|mc)g/mL",
  "µg/g": "(?:[µu]|mc)g/gm?",
  "ng/mL": "ng/mL",
  "ng/dL": "ng/dL",
  "ng/L": "ng/L",
  "pg/mL": "pg/mL",
  pg: "pg|picograms?",
  fL: String.raw`fL|cu\.? ?microns?`,
  "µIU/mL": "(?:[µup]|mc|micro ?)[il1]?u/mL|m[il1]?u/L",
  "mIU/mL": "m[il1]?u/mL",
  "U/mL": "[il1]?u/mL",
  "U/L": "[il1]?u(?:nits?)?/L",
  "mEq/L": "meq/L",
  mmHg: "mm ?Hg",
  "mmol/mol": "mmol/mol",
  "mmol/L": "mmol/L",
  "µmol/L": "(?:[µu]|mc|micro ?)mol/L",
  "nmol/L": "nmol/L",
  "pmol/L": "pmol/L",
  "mL/min": String.raw`ml/min(?:[ /]*1\.73 ?(?:m\^?[2²]|sq\.? ?m))?`,
  // Bare "mm" measure a heart or a stone.
  "mm/hr": "mm ?(?:(?:/|in|at|after|per|end|of|the|1st|first|1) ?)+(?:hours?|hrs?|h)?|mm ?(?:hours?|hrs?|h)",
  sec: "sec(?:ond)?s?",
  "%": "%",
  "": "(?!)",
} as const;

export type Unit = keyof typeof units;

/** A blood count is printed in single cells, thousands or lakhs. */
const cells = { unit: "/µL", units: { "thousand/µL": 1000, "lakh/µL": 100000 } } as const;

const noAlcohol = "Drink no alcohol. If you drink every day, ask a doctor how to stop safely.";

const noPainkillers =
  "Take no ibuprofen or diclofenac. If you take aspirin for the heart, ask before the next tablet.";

const afterFever = "If you have fever or had it this week, go today.";

const bleeding = "Any bleeding, black stool or a blow to the head: call 112.";

const anaemia: Side = ["This goes with anaemia. Your haemoglobin tells more.", "at your next visit"];

const littleIron: Side = [
  "Your red cells are small or pale. Too little iron or thalassaemia trait is the usual reason.",
  "at your next visit",
  "Ask for an iron test. If you plan a baby, ask for a thalassaemia test too.",
  "Ask for an iron test, and whether you and the baby's father were tested for thalassaemia.",
];

const littleB12: Side = [
  "Your red cells are large. Too little vitamin B12 or folate is a common reason, and alcohol is another.",
  "at your next visit",
  "Ask for a vitamin B12 test.",
];

const infection: Side = [
  "Your body is probably fighting an infection. Stress and steroid tablets raise this too.",
  "within 2 weeks",
  "With fever, or if you feel very ill, go today. Repeat the test when you are well: it must be normal again.",
];

const allergy: Side = [
  "These cells rise with allergy, asthma or worms in the gut.",
  "at your next visit",
  "A cough at night, wheezing or belly pain: go this week.",
];

const bloodCount: readonly LabValue[] = [
  {
    id: "hemoglobin",
    name: "Haemoglobin",
    also: "Hb, HGB, Heamoglobin",
    unit: "g/dL",
    units: { "g/L": 0.1 },
    normal: {
      men: [13, 17],
      women: [12, 15.5],
      pregnant: [11, 15],
      teen: [12, 16],
      child: [11.5, 15.5],
      under5: [10.5, 14],
    },
    fixed: true,
    possible: [2, 26],
    newborn: [10, 22],
    low: [
      "Your blood carries too little oxygen. This is anaemia, and mostly iron is missing.",
      "within 2 weeks",
      "Heavy periods, black stool or weight loss: go this week.",
      "Take your iron tablets every day, and ask whether they are enough. Any bleeding: go to a hospital now.",
    ],
    veryLow: [8, "today", "Breathless at rest, chest pain, fainting or heavy bleeding: call 112."],
    hospitalBelow: LIMITS.hemoglobin.below,
    high: [
      "Your blood is thicker than usual. Too little water, smoking or a lung illness can cause this.",
      "within 2 weeks",
      "Drink enough water, and repeat the test.",
    ],
    veryHigh: [20, "today", "Chest pain, poor sight or weakness on one side: call 112."],
  },
  {
    id: "rbc",
    name: "Red Blood Cell Count",
    also: "RBC, Red Blood Cells, Erythrocyte Count, Red Cell Count, Erythrocyte RBC Count, TRBC",
    unit: "million/µL",
    units: { "/µL": 0.000001, "lakh/µL": 0.1 },
    normal: { men: [4.5, 5.5], women: [3.8, 4.8], pregnant: [3.5, 4.8], child: [4, 5.2] },
    possible: [0.7, 10],
    low: anaemia,
    high: [
      "You have more red cells than usual. Too little water or thalassaemia trait can cause this.",
      "at your next visit",
    ],
  },
  {
    id: "wbc",
    name: "White Blood Cell Count",
    also: "WBC, TLC, Total Leucocytes, Leucocyte Count, White Blood Cells, White Cell Count, TC, Total Count, Leucocytic Count, TWBC, White Cells, Leucocytes",
    ...cells,
    normal: { all: [4000, 11000], pregnant: [4000, 16000], child: [5000, 13000], under5: [5000, 17000] },
    possible: [100, 800000],
    low: [
      "You have few of the cells that fight germs. A virus or some medicines can cause this.",
      "this week",
      "With fever, go today.",
    ],
    veryLow: [2000, "today", "With fever, go to a hospital now."],
    high: infection,
    veryHigh: [
      30000,
      "today",
      "So many can also come from an illness of the blood. High fever, fast breathing or confusion: call 112.",
    ],
  },
  {
    id: "platelets",
    name: "Platelet Count",
    also: "Platelets, Platlets, PLT, TPC, Thrombocyte Count, Thrombocytes",
    ...cells,
    normal: { all: [150000, 450000], pregnant: [100000, 450000] },
    borderline: [100000, 500000],
    newborn: [50000, 1500000],
    possible: [1000, 4000000],
    low: [
      "Platelets stop bleeding, and you have few of them. Dengue and other infections often cause this. Sometimes the machine counts too few.",
      "this week",
      `${afterFever} ${noPainkillers}`,
    ],
    todayFor: ["pregnant"],
    veryLow: [LIMITS.platelets.below, "now", `${noPainkillers} ${bleeding}`],
    high: [
      "You have more platelets than usual. Too little iron or an infection can cause this.",
      "at your next visit",
      "Repeat the test after a month.",
    ],
    veryHigh: [1000000, "today", "Chest pain or weakness on one side: call 112."],
  },
  {
    id: "hematocrit",
    name: "Haematocrit (PCV)",
    also: "Haematocrit, PCV, HCT, Packed Cell Volume",
    unit: "%",
    normal: { men: [40, 50], women: [36, 46], pregnant: [33, 44], child: [35, 45], under5: [31, 42] },
    possible: [6, 80],
    low: anaemia,
    veryLow: [20, "today", "Hard breathing, chest pain or fainting: call 112."],
    high: [
      "Red cells fill more of your blood than usual. Too little water can cause this.",
      "at your next visit",
      `Drink enough water. ${afterFever}`,
    ],
  },
  {
    id: "mcv",
    name: "MCV (size of red cells)",
    also: "MCV, Mean Corpuscular Volume, Mean Cell Volume, Mean Corp Volume",
    unit: "fL",
    normal: { all: [80, 100], child: [77, 95], under5: [70, 89] },
    possible: [40, 160],
    low: littleIron,
    high: littleB12,
  },
  {
    id: "mch",
    name: "MCH (colour of red cells)",
    also: "MCH, Mean Corpuscular Haemoglobin, Mean Cell Haemoglobin, Mean Corpuscular Hb, Mean Corp Hb",
    unit: "pg",
    normal: { all: [27, 32], child: [25, 33], under5: [23, 31] },
    possible: [10, 60],
    low: littleIron,
    high: littleB12,
  },
  {
    id: "mchc",
    name: "MCHC",
    also: "Mean Corpuscular Haemoglobin Concentration, Mean Cell Haemoglobin Concentration, Mean Corpuscular Hb Concentration, Mean Corpuscular Hb Conc, Mean Corpuscular Haemoglobin Conc, Mean Corp Hb Conc",
    unit: "g/dL",
    units: { "%": 1 },
    normal: { all: [31.5, 35] },
    possible: [15, 50],
    low: littleIron,
  },
  {
    id: "rdw",
    name: "RDW (mix of cell sizes)",
    also: "RDW, Red Cell Distribution Width",
    unit: "%",
    normal: { all: [11.5, 14.5], under5: [11.5, 16] },
    possible: [8, 50],
    high: [
      "Your red cells differ in size more than usual. This is common when iron or vitamin B12 is low.",
      "at your next visit",
    ],
  },
  {
    id: "neutrophils",
    name: "Neutrophils",
    also: "Polymorphs, Segmented Neutrophils, Polymorphonuclear Leucocytes, NEU%, NEUT%, GRAN%, Granulocytes, Polymorphonuclear, Neutro",
    unit: "%",
    normal: { all: [40, 80], child: [35, 70], under5: [15, 60] },
    low: [
      "The share of the cells that fight bacteria is small. A virus can cause this.",
      "at your next visit",
      "With fever, go today.",
    ],
    high: [
      "The share of the cells that fight bacteria is large. An infection is the usual reason.",
      "at your next visit",
      "With fever, go today.",
    ],
  },
  {
    id: "lymphocytes",
    name: "Lymphocytes",
    also: "LYM%, LYMPH%, Lympho",
    unit: "%",
    normal: { all: [20, 40], child: [25, 50], under5: [30, 75] },
    low: [
      "The share of these white cells is small, mostly because others rise in an infection.",
      "at your next visit",
    ],
    high: [
      "The share of these white cells is large. A virus is the usual reason.",
      "at your next visit",
      "Repeat the test after a month: it must be normal again.",
    ],
  },
  {
    id: "monocytes",
    name: "Monocytes",
    also: "MON%, MONO%",
    unit: "%",
    normal: { all: [2, 10] },
    high: [
      "These white cells clear up after an infection, and you have more of them.",
      "at your next visit",
      "A cough or fever of over 2 weeks: go this week, and ask for a TB test.",
    ],
  },
  {
    id: "blasts",
    name: "Blasts (unripe cells)",
    also: "Blasts, Blast, Blast Cells, Atypical Cells Blasts, Abnormal Cells Blasts",
    unit: "%",
    normal: { all: [0, 0] },
    // PHYSICIAN: bone marrow has some.
    borderline: [0, 4.9],
    high: [
      "These cells belong into the bone marrow, and can mean an illness of the blood such as leukaemia.",
      "today",
      "Fever, bleeding or great weakness: go to a hospital now.",
    ],
  },
  {
    id: "eosinophils",
    name: "Eosinophils",
    also: "EOS%, EO%, Eosino",
    unit: "%",
    normal: { all: [1, 6] },
    high: allergy,
  },
  {
    id: "basophils",
    name: "Basophils",
    also: "BAS%, BASO%",
    unit: "%",
    normal: { all: [0, 2] },
    high: [
      "These rare cells are more than usual. Allergy can cause this.",
      "at your next visit",
      "Repeat the test after a month: it must be normal again.",
    ],
  },
  {
    id: "absoluteNeutrophils",
    name: "Absolute Neutrophil Count",
    also: "ANC, Neutrophils, Absolute Neutrophils, NEU#, NEUT#, GRAN#, Granulocytes",
    ...cells,
    normal: { all: [2000, 7000], pregnant: [2000, 12000], child: [1500, 8000], under5: [1000, 8500] },
    low: [
      "You have few of the cells that fight bacteria. A virus or some medicines can cause this.",
      "this week",
      "With fever, go today.",
    ],
    veryLow: [1000, "today", "With fever, go to a hospital now."],
    high: infection,
  },
  {
    id: "absoluteEosinophils",
    name: "Absolute Eosinophil Count",
    also: "AEC, Eosinophils, Absolute Eosinophils, EOS#, EO#",
    ...cells,
    normal: { all: [0, 500] },
    high: allergy,
  },
  {
    id: "esr",
    name: "ESR",
    also: "Erythrocyte Sedimentation Rate, Sedimentation Rate, Sed Rate",
    unit: "mm/hr",
    normal: { men: [0, 15], women: [0, 20], older: [0, 30], pregnant: [0, 70], child: [0, 20] },
    high: [
      "There is some inflammation in your body. The test does not say where or why.",
      "at your next visit",
      "Fever, weight loss, a long cough or swollen joints: go this week.",
    ],
  },
];

const glucose = {
  unit: "mg/dL",
  units: { "mmol/L": 18 },
  fixed: true,
  possible: [10, 1500],
  newborn: [45, 200],
  todayFor: ["child"],
  low: [
    "Your sugar is low. Diabetes medicines or a long time without food can cause this. A sample that waited too long shows it too.",
    "this week",
    "Shaky, sweating or confused: take sugar or juice now. With diabetes medicines, call your doctor before the next dose.",
  ],
  veryLow: [
    54,
    "today",
    "Shaky, sweating or confused: take sugar or juice now. Too drowsy to swallow: give nothing and call 112. Ask before the next insulin or diabetes tablet.",
  ],
} as const;

const muchSugar = "Drink water. Vomiting, deep breathing or drowsiness: call 112.";

const thirst = "Great thirst, weight loss or vomiting: go today.";

const sugarInPregnancy = `Ask whether you need a glucose tolerance test, and what to eat. Treated in time, it does your baby no harm. ${thirst}`;

const sugar: readonly LabValue[] = [
  {
    ...glucose,
    id: "glucoseFasting",
    name: "Fasting Blood Sugar",
    also: "FBS, Fasting Glucose, Glucose Fasting, Sugar Fasting, Fasting Plasma Glucose, FPG, Fasting Blood Glucose, Fasting Sugar, Glucose F, Blood Sugar F, BSF, BSL Fasting, Sugar F, BSL F, FBG, Sugar khali pet, BS F",
    normal: { all: [70, 99], pregnant: [60, 91] },
    borderline: [60, 125],
    high: [
      "Your sugar on an empty stomach is higher than it should be. 126 or more on two days means diabetes; in pregnancy, 92 is already too much.",
      "within 2 weeks",
      `Ask for an HbA1c test. ${thirst}`,
      sugarInPregnancy,
    ],
    veryHigh: [299, "today", muchSugar],
  },
  {
    ...glucose,
    id: "glucoseAfterMeal",
    name: "Blood Sugar after a Meal (PP)",
    also: "PPBS, PPBG, PP Sugar, Post Prandial Blood Sugar, Postprandial Blood Sugar, Postprandial Glucose, Post Prandial Glucose, Glucose Post Prandial, Glucose Postprandial, Glucose PP, Blood Sugar Post Prandial, Sugar PP, PLBS, BSL PP, BS PP, BSPP, Glucose Tolerance Test, Glucose Challenge Test, OGTT, GTT, GCT, DIPSI, PP, PP2BS, PPG, Sugar khane ke baad, Post Lunch Blood Sugar, Blood Sugar Post Lunch",
    normal: { all: [70, 139] },
    borderline: [60, 199],
    high: [
      "Your sugar is still high 2 hours after food. 200 or more points to diabetes; in pregnancy, 140 is already too much.",
      "this week",
      `Ask for an HbA1c test. ${thirst}`,
      sugarInPregnancy,
    ],
    veryHigh: [400, "today", muchSugar],
  },
  {
    ...glucose,
    id: "glucoseFirstHour",
    name: "First Hour Blood Sugar",
    normal: { all: [70, 179] },
    borderline: [60, 208],
    high: [
      "Your sugar is high 1 hour after glucose. In pregnancy, 180 is already too much.",
      "within 2 weeks",
      `Ask for an HbA1c test. ${thirst}`,
      sugarInPregnancy,
    ],
    veryHigh: [400, "today", muchSugar],
  },
  {
    ...glucose,
    id: "glucoseRandom",
    name: "Random Blood Sugar",
    also: "Glucometer, Glucometer Reading, RBS, Random Sugar, Random Glucose, Random Blood Glucose, Random Plasma Glucose, Glucose, Glu, Sugar, GRBS, BSL, CBG, Capillary Blood Glucose, Dextrostix",
    normal: { all: [70, 139] },
    borderline: [60, 199],
    high: [
      "Your sugar is high for any time of day. 200 or more points to diabetes.",
      "this week",
      `Ask for a fasting sugar and an HbA1c test. ${thirst}`,
      sugarInPregnancy,
    ],
    veryHigh: [400, "today", muchSugar],
  },
  {
    id: "hba1c",
    name: "HbA1c (sugar over 3 months)",
    also: "HB1AC, HbA1c, A1c, Hb A1c, HbA 1c, HbA1 c, Hb A1 c, Glycosylated Haemoglobin, Glycated Haemoglobin, Haemoglobin A1c, Glyco Haemoglobin, Glycosylated Hb, Glycated Hb, GHb, Glycohaemoglobin, GlycoHb",
    unit: "%",
    normal: { all: [0, 5.6] },
    fixed: true,
    borderline: [0, 6.4],
    possible: [2.5, 20],
    high: [
      "Your average sugar over 3 months is high. 5.7 to 6.4 is a warning stage, and 6.5 or more points to diabetes.",
      "within 2 weeks",
      `If you have diabetes, ask what your own goal is. ${thirst}`,
    ],
  },
];

const fat = {
  unit: "mg/dL",
  units: { "mmol/L": 38.67 },
  fixed: true,
} as const;

const lipids: readonly LabValue[] = [
  {
    ...fat,
    id: "cholesterol",
    name: "Total Cholesterol",
    also: "Cholesterol, Chol",
    normal: { all: [0, 199], child: [0, 169], teen: [0, 169], pregnant: [0, 300] },
    borderline: [0, 239],
    possible: [40, 1500],
    high: [
      "There is more fat in your blood than is good for the heart. Your LDL tells more.",
      "within 2 weeks",
    ],
  },
  {
    ...fat,
    id: "ldl",
    name: "LDL Cholesterol (bad)",
    also: "LDL, LDL Cholesterol, Cholesterol LDL, LDL Direct, Low Density Lipoprotein, Direct LDL, Direct LDL Cholesterol, Bad Cholesterol",
    normal: { all: [0, 129], child: [0, 109], teen: [0, 109], pregnant: [0, 200] },
    borderline: [0, 159],
    high: [
      "This cholesterol settles in the blood vessels and can lead to a heart attack or stroke.",
      "within 2 weeks",
      "Eat less fried food, ghee and bakery food, and walk every day. 190 or more often runs in families: have your children tested too.",
    ],
    evenIfNormal: "After a heart attack or stroke, or with diabetes, your goal is much lower: ask for it.",
  },
  {
    ...fat,
    id: "hdl",
    name: "HDL Cholesterol (good)",
    also: "HDL, HDL Cholesterol, Cholesterol HDL, HDL Direct, Good Cholesterol, High Density Lipoprotein",
    normal: { men: [40, any], women: [50, any] },
    fixed: undefined,
    borderline: [40, any],
    low: [
      "This cholesterol protects the heart, and you have little of it.",
      "at your next visit",
      "Walk briskly for 30 minutes on most days, and do not smoke.",
    ],
  },
  {
    ...fat,
    id: "triglycerides",
    name: "Triglycerides",
    also: "TG, TGL, Trigs",
    units: { "mmol/L": 88.57 },
    normal: { all: [0, 149], pregnant: [0, 300] },
    borderline: [0, 199],
    high: [
      "This fat rises with sweets, alcohol, extra weight and diabetes.",
      "within 2 weeks",
      "Eat fewer sweets and less white rice, and drink no alcohol. Repeat the test on an empty stomach.",
    ],
    veryHigh: [
      1000,
      "today",
      "So much fat can inflame the pancreas. Strong belly pain with vomiting: go to a hospital now.",
    ],
  },
  {
    ...fat,
    id: "vldl",
    name: "VLDL Cholesterol",
    also: "VLDL, Cholesterol VLDL, Very Low Density Lipoprotein",
    normal: { all: [0, 30] },
    fixed: undefined,
    borderline: [0, 40],
    high: ["This fat rises and falls with your triglycerides.", "at your next visit"],
  },
  {
    ...fat,
    id: "nonHdl",
    name: "Non-HDL Cholesterol",
    also: "Non HDL, Cholesterol Non HDL",
    normal: { all: [0, 159], child: [0, 119], teen: [0, 119] },
    borderline: [0, 189],
    high: ["All the cholesterol that can harm the blood vessels, taken together, is high.", "within 2 weeks"],
  },
  {
    id: "cholesterolRatio",
    name: "Total Cholesterol / HDL Ratio",
    also: "Cholesterol HDL Ratio, TC HDL Ratio, TC HDL Cholesterol Ratio, Cholesterol HDL Cholesterol Ratio, CHOL HDL Ratio, TC HDL C Ratio, Chol HDL Ratio, Cholesterol HDL",
    unit: "",
    normal: { all: [0, 4.5] },
    fixed: true,
    borderline: [0, 5],
    possible: [1, 40],
    high: [
      "You have much cholesterol for the share that protects the heart. Your LDL tells more.",
      "at your next visit",
    ],
  },
];

const kidneyWaste: Side = [
  "Waste that the kidneys should remove is high. Too little water can also cause this. Your creatinine tells more.",
  "this week",
  "Drink water, unless your doctor limits it.",
];

const kidneyDanger =
  "On dialysis, this value alone is no emergency. Very little urine, breathlessness or drowsiness: call 112.";

const salts = { unit: "mEq/L", units: { "mmol/L": 1 } } as const;

const kidney: readonly LabValue[] = [
  {
    id: "creatinine",
    name: "Creatinine",
    also: "Creat, Crea, Cre",
    unit: "mg/dL",
    units: { "µmol/L": 0.0113 },
    normal: {
      men: [0.7, 1.3],
      women: [0.5, 1.1],
      pregnant: [0.4, 0.9],
      teen: [0.4, 1],
      child: [0.3, 0.8],
      under5: [0.2, 0.6],
    },
    possible: [0.1, 35],
    high: [
      "Your kidneys may be cleaning the blood more slowly than they should.",
      "this week",
      "Take no ibuprofen or diclofenac until then. If you pass very little urine, go today.",
    ],
    todayFor: ["pregnant", "child"],
    veryHigh: [4, "today", kidneyDanger],
  },
  {
    id: "urea",
    name: "Blood Urea",
    also: "Urea, B Urea",
    unit: "mg/dL",
    units: { "mmol/L": 6.006 },
    normal: { all: [15, 45], child: [8, 38] },
    high: kidneyWaste,
    veryHigh: [150, "today", kidneyDanger],
  },
  {
    id: "bun",
    name: "Blood Urea Nitrogen (BUN)",
    also: "BUN, Urea Nitrogen",
    unit: "mg/dL",
    normal: { all: [7, 20], child: [4, 18] },
    high: kidneyWaste,
    veryHigh: [70, "today", kidneyDanger],
  },
  {
    id: "egfr",
    name: "eGFR (kidney function)",
    also: "eGFR, GFR, Glomerular Filtration, Estimated GFR, Estimated Glomerular Filtration Rate, Glomerular Filtration Rate, Est Glomerular Filtration Rate, Est GFR, Calculated eGFR, Calculated GFR",
    unit: "mL/min",
    normal: { all: [90, any], older: [60, any] },
    borderline: [60, any],
    low: [
      "Your kidneys clean the blood more slowly than usual. Below 60 for 3 months means kidney disease.",
      "within 2 weeks",
      "Ask before you take any painkiller.",
    ],
    veryLow: [15, "today", kidneyDanger],
  },
  {
    id: "uricAcid",
    name: "Uric Acid",
    also: "Urate, UA",
    unit: "mg/dL",
    normal: { men: [3.4, 7.2], women: [2.4, 6], child: [2, 5.5] },
    possible: [0.2, 40],
    high: [
      "This waste can form crystals in joints and kidneys. Many people with a high value have no trouble.",
      "at your next visit",
      "Drink enough water, and less alcohol and sweet drinks. A red, very painful joint: go this week.",
    ],
  },
  {
    ...salts,
    id: "sodium",
    name: "Sodium",
    also: "Na",
    normal: { all: [135, 145], pregnant: [130, 145] },
    borderline: [130, 147],
    possible: [90, 200],
    newborn: [125, 150],
    low: [
      "The salt in your blood is low. Vomiting, loose motions and some blood-pressure tablets can cause this.",
      "today",
      "Do not stop tablets on your own. Confusion, drowsiness or a fit: call 112.",
    ],
    veryLow: [LIMITS.sodium.below, "now", "Confusion, drowsiness or a fit: call 112."],
    high: [
      "The salt in your blood is high. Mostly the body has too little water.",
      "today",
      "Drink water. Confusion, drowsiness or a fit: call 112.",
    ],
    veryHigh: [LIMITS.sodium.above, "now", "Confusion, drowsiness or a fit: call 112."],
  },
  {
    ...salts,
    id: "potassium",
    name: "Potassium",
    also: "K",
    normal: { all: [3.5, 5.1], under5: [3.5, 5.8] },
    possible: [1.2, 11],
    newborn: [2.5, 6.5],
    low: [
      "Your potassium is low. Vomiting, loose motions and water tablets can cause this.",
      "this week",
      "Weak muscles, a racing heart or a heart illness: go today.",
    ],
    veryLow: [
      LIMITS.potassium.below,
      "now",
      "This can disturb the heartbeat. Fainting, weakness or chest pain: call 112.",
    ],
    high: [
      "Your potassium is high. Weak kidneys and some blood-pressure tablets can cause this. A sample that waited too long shows it too.",
      "this week",
      "Have the test repeated. Take no coconut water and no salt substitute until then. With a kidney or heart illness, go today.",
    ],
    veryHigh: [
      LIMITS.potassium.above,
      "now",
      "This can disturb the heartbeat. Fainting, weakness or chest pain: call 112.",
    ],
  },
  {
    ...salts,
    id: "chloride",
    name: "Chloride",
    also: "Cl",
    normal: { all: [98, 107] },
    possible: [50, 160],
    low: ["This salt is low. Vomiting can cause it. Your sodium tells more.", "at your next visit"],
    high: ["This salt is high. Loose motions can cause it. Your sodium tells more.", "at your next visit"],
  },
  {
    id: "calcium",
    name: "Calcium",
    also: "Ca, Corrected Calcium",
    unit: "mg/dL",
    units: { "mmol/L": 4.008 },
    normal: { all: [8.6, 10.3], pregnant: [8.2, 10.2], child: [8.8, 10.8] },
    possible: [3, 25],
    low: [
      "Your calcium is low. Too little vitamin D is the usual reason. When albumin is low too, it only looks low.",
      "this week",
      "Tingling lips or cramps in the hands: go today.",
    ],
    veryLow: [7.5, "today", "Cramps, confusion or a fit: call 112."],
    high: [
      "Your calcium is high. Too many supplements or a busy gland in the neck can cause this.",
      "this week",
      "Take no calcium and no vitamin D until then.",
    ],
    veryHigh: [12, "today", "Drink water. Vomiting, confusion or drowsiness: call 112."],
  },
  {
    // PHYSICIAN: the limits, and how soon.
    id: "ionizedCalcium",
    name: "Ionized Calcium",
    also: "Ionised Calcium, Calcium Ionized, Calcium Ionised, iCa, Free Calcium",
    unit: "mmol/L",
    units: { "mg/dL": 0.25 },
    normal: { all: [1.12, 1.32], under5: [1.12, 1.38] },
    // "4.8" is in mg/dL.
    possible: [0.2, 3],
    low: [
      "The calcium that your nerves and muscles use is low.",
      "this week",
      "Tingling lips or cramps in the hands: go today.",
    ],
    veryLow: [0.9, "today", "Cramps, confusion or a fit: call 112."],
    high: ["Your calcium is high.", "this week", "Take no calcium and no vitamin D until then."],
    veryHigh: [1.55, "today", "Drink water. Vomiting, confusion or drowsiness: call 112."],
  },
  {
    id: "phosphorus",
    name: "Phosphorus",
    also: "Phos, Phosphate, Inorganic Phosphorus, Phosphorous, PO4",
    unit: "mg/dL",
    normal: { all: [2.5, 4.5], teen: [2.9, 5.4], child: [3.7, 5.6], under5: [3.9, 6.7] },
    possible: [0.2, 25],
    low: [
      "This mineral for bones and muscles is low. Too little vitamin D can cause it.",
      "at your next visit",
    ],
    high: [
      "This mineral is high. Weak kidneys are the usual reason. Your creatinine tells more.",
      "within 2 weeks",
    ],
    veryLow: [1, "today", "Weak muscles, hard breathing or confusion: call 112."],
  },
  {
    id: "magnesium",
    name: "Magnesium",
    unit: "mg/dL",
    units: { "mmol/L": 2.43, "mEq/L": 1.215 },
    normal: { all: [1.7, 2.6] },
    possible: [0.2, 20],
    low: [
      "This mineral is low. Loose motions, alcohol and some tablets for the stomach or the heart can cause it.",
      "within 2 weeks",
    ],
    high: ["This mineral is high. Weak kidneys are the usual reason.", "within 2 weeks"],
    // PHYSICIAN: beyond these, the heartbeat is in danger.
    veryLow: [1.1, "today", "Cramps, fits or an uneven heartbeat: call 112."],
    veryHigh: [4.9, "today", "Drowsiness or weak muscles: call 112."],
  },
  {
    id: "urineAlbumin",
    name: "Urine Albumin / Creatinine Ratio",
    also: "ACR, UACR, Albumin Creatinine Ratio, Microalbumin Creatinine Ratio, Urine Microalbumin Creatinine Ratio, Urine ACR, Urinary Albumin Creatinine Ratio",
    unit: "mg/g",
    normal: { all: [0, 29] },
    fixed: true,
    high: [
      "Some protein slips through your kidneys. It can be the first sign that diabetes or blood pressure harms them.",
      "within 2 weeks",
    ],
  },
];

const liverIrritated: Side = [
  "Your liver is irritated. Fat in the liver, alcohol, some medicines or a virus can cause this.",
  "within 2 weeks",
  `${noAlcohol} Yellow eyes, vomiting or treatment for TB: go today.`,
];

const liverDanger: Danger = [400, "today", `${noAlcohol} Confusion, bleeding or much vomiting: call 112.`];

const jaundice = "Yellow eyes, pale stool or fever: go today.";

const pancreas = {
  unit: "U/L",
  high: [
    "The pancreas may be irritated. Gallstones and alcohol are the usual reasons.",
    "this week",
    "With belly pain or vomiting, go to a hospital now and eat nothing.",
  ],
} as const;

const liver: readonly LabValue[] = [
  {
    id: "bilirubin",
    name: "Total Bilirubin",
    also: "Bilirubin, T Bilirubin, TBIL, Bil, Bil T, Bil Total, TSB",
    unit: "mg/dL",
    units: { "µmol/L": 0.0585 },
    normal: { all: [0, 1.2] },
    newborn: [0, 20],
    // PHYSICIAN: light is given the earlier, the younger the baby is.
    firstDays: [
      [2, 12],
      [3, 15],
    ],
    newbornToday: 12,
    borderline: [0, 2],
    possible: [0, 70],
    high: [
      "You have more bilirubin than usual. It is what makes eyes and skin yellow in jaundice.",
      "this week",
      jaundice,
    ],
    veryHigh: [5, "today", "Confusion, bleeding or great sleepiness: call 112."],
  },
  {
    id: "bilirubinDirect",
    name: "Direct Bilirubin",
    also: "Bilirubin Direct, Conjugated Bilirubin, Bilirubin Conjugated, Bilirubin D, D Bilirubin, DBIL, D Bil, Bil D, Bil Direct",
    unit: "mg/dL",
    units: { "µmol/L": 0.0585 },
    // Labs print 0.2 or 0.3, which frightens many healthy people.
    normal: { all: [0, 0.5] },
    fixed: true,
    high: ["Bile may not flow freely out of the liver.", "this week", jaundice],
  },
  {
    id: "bilirubinIndirect",
    name: "Indirect Bilirubin",
    also: "Bilirubin Indirect, Unconjugated Bilirubin, Bilirubin Unconjugated, Bilirubin I, I Bil, ID Bilirubin",
    unit: "mg/dL",
    units: { "µmol/L": 0.0585 },
    normal: { all: [0, 0.9] },
    borderline: [0, 1.6],
    high: [
      "A small rise often runs in families and does no harm. It can also mean that red cells break early. Your haemoglobin tells more.",
      "within 2 weeks",
    ],
  },
  {
    id: "alt",
    name: "SGPT (ALT)",
    also: "SGPT, ALT, Alanine Aminotransferase, Alanine Transaminase, GPT",
    unit: "U/L",
    normal: { men: [0, 45], women: [0, 35], pregnant: [0, 50], child: [0, 45] },
    high: liverIrritated,
    veryHigh: liverDanger,
    todayFor: ["pregnant"],
  },
  {
    id: "ast",
    name: "SGOT (AST)",
    also: "SGOT, AST, Aspartate Aminotransferase, Aspartate Transaminase, GOT",
    unit: "U/L",
    normal: { all: [0, 40], pregnant: [0, 50], under5: [0, 70] },
    high: liverIrritated,
    veryHigh: liverDanger,
    todayFor: ["pregnant"],
  },
  {
    id: "alp",
    name: "Alkaline Phosphatase (ALP)",
    also: "ALP, Alkaline Phosphatase, Alk Phosphatase, SAP, Alk Phos, AlkP, Alkaline Phosphate",
    unit: "U/L",
    normal: { all: [40, 130], pregnant: [40, 230], teen: [50, 500], child: [130, 430], under5: [80, 450] },
    high: [
      "This comes from liver and bones. It rises when bile is blocked or vitamin D is low.",
      "within 2 weeks",
      "Ask for a vitamin D test.",
    ],
  },
  {
    id: "ggt",
    name: "GGT",
    also: "GGTP, Gamma GT, Gamma Glutamyl Transferase, Gamma Glutamyl Transpeptidase",
    unit: "U/L",
    normal: { men: [0, 60], women: [0, 40] },
    high: liverIrritated,
  },
  {
    id: "protein",
    name: "Total Protein",
    also: "Protein, TP",
    unit: "g/dL",
    normal: { all: [6, 8.3], pregnant: [5.5, 7.8], under5: [5, 7.5] },
    possible: [2, 18],
    low: ["There is little protein in your blood. Your albumin tells more.", "within 2 weeks"],
    high: [
      "There is much protein in your blood. Too little water or a long infection can cause this.",
      "within 2 weeks",
      "Drink enough water, and repeat the test.",
    ],
  },
  {
    id: "albumin",
    name: "Albumin",
    also: "Alb",
    unit: "g/dL",
    normal: { all: [3.5, 5.2], pregnant: [2.8, 4.5] },
    possible: [0.5, 8],
    low: [
      "The liver makes this protein, and you have little of it. Poor eating, illness or a loss through the kidneys can cause this.",
      "this week",
      "Swollen feet, face or belly: go today.",
    ],
  },
  {
    id: "globulin",
    name: "Globulin",
    also: "Glob",
    unit: "g/dL",
    normal: { all: [2, 3.7], under5: [1.2, 3.2] },
    possible: [0.3, 14],
    high: [
      "These defence proteins are high. A long infection or inflammation can cause this.",
      "within 2 weeks",
    ],
  },
  {
    id: "agRatio",
    name: "Albumin / Globulin Ratio",
    also: "AG Ratio, A G, Albumin Globulin, Alb Globulin Ratio",
    unit: "",
    normal: { all: [1, 2.3] },
    possible: [0.1, 8],
    low: [
      "You have little albumin for your defence proteins. Your albumin tells more.",
      "at your next visit",
    ],
  },
  {
    ...pancreas,
    id: "amylase",
    name: "Amylase",
    normal: { all: [25, 110] },
    veryHigh: [330, "today", "With belly pain or vomiting, go to a hospital now and eat nothing."],
  },
  {
    ...pancreas,
    id: "lipase",
    name: "Lipase",
    normal: { all: [0, 60] },
    veryHigh: [180, "today", "With belly pain or vomiting, go to a hospital now and eat nothing."],
  },
];

const thyroidSlow: Side = [
  "Your thyroid gland may be making too little hormone. Any illness can lower this for a while too. Your TSH tells more.",
  "within 2 weeks",
];

const thyroidFast: Side = [
  "Your thyroid gland may be making too much hormone. Your TSH tells more.",
  "within 2 weeks",
  "With a racing heart, go today.",
];

const thyroid: readonly LabValue[] = [
  {
    id: "tsh",
    name: "TSH (thyroid)",
    also: "TSH, Thyroid Stimulating Hormone, Ultrasensitive TSH, Sensitive TSH, uTSH, hTSH, Ultra TSH, TSH Ultrasensitive, Thyrotropin",
    unit: "µIU/mL",
    units: { "mIU/mL": 1 },
    normal: { all: [0.4, 4.5], older: [0.4, 6], pregnant: [0.1, 2.5], child: [0.6, 5], under5: [0.7, 8] },
    borderline: [0.1, 10],
    low: [
      "Your thyroid gland may be making too much hormone, or your thyroid tablet is too strong. Hair tablets with biotin can upset the test.",
      "within 2 weeks",
      "Ask for a free T4 test. With a racing heart, go today.",
    ],
    high: [
      "Your thyroid gland may be making too little hormone, or your thyroid tablet is too weak. This can cause tiredness and weight gain.",
      "within 2 weeks",
      "Ask for a free T4 test. If you plan a baby, go this week.",
      "Ask for a free T4 test. If you need a tablet, or a stronger one, it protects your baby too.",
    ],
  },
  {
    id: "t3",
    name: "Total T3",
    also: "T3, Triiodothyronine, Tri Iodothyronine, TT3",
    unit: "ng/dL",
    units: { "ng/mL": 100, "nmol/L": 65.1 },
    normal: { all: [80, 200], pregnant: [100, 260], child: [90, 240] },
    low: thyroidSlow,
    high: thyroidFast,
  },
  {
    id: "t4",
    name: "Total T4",
    also: "T4, Thyroxine, TT4",
    unit: "µg/dL",
    units: { "nmol/L": 0.0777 },
    normal: { all: [4.8, 12.7], pregnant: [6.5, 18] },
    possible: [0.2, 50],
    low: thyroidSlow,
    high: thyroidFast,
  },
  {
    id: "freeT3",
    name: "Free T3",
    also: "FT3, T3 Free, Free Triiodothyronine, Triiodothyronine Free, Free Tri Iodothyronine",
    unit: "pg/mL",
    units: { "pmol/L": 0.651 },
    normal: { all: [2, 4.4], child: [2.4, 5.2] },
    possible: [0.2, 30],
    low: thyroidSlow,
    high: thyroidFast,
  },
  {
    id: "freeT4",
    name: "Free T4",
    also: "FT4, T4 Free, Free Thyroxine, Thyroxine Free",
    unit: "ng/dL",
    units: { "pmol/L": 0.0777 },
    normal: { all: [0.8, 1.8] },
    possible: [0.05, 15],
    low: thyroidSlow,
    high: thyroidFast,
    veryHigh: [5, "today", "Fever, a racing heart or confusion: call 112."],
  },
];

const vitamins: readonly LabValue[] = [
  {
    id: "vitaminD",
    name: "Vitamin D",
    also: "Vit D, Vitamin D3, Vit D3, Cholecalciferol, 25 Hydroxyvitamin D",
    unit: "ng/mL",
    units: { "nmol/L": 0.4 },
    normal: { all: [30, 100] },
    fixed: true,
    borderline: [20, 100],
    possible: [1, 800],
    low: [
      "You have too little vitamin D for strong bones and muscles. This is very common in India.",
      "at your next visit",
      "Sit in the sun for 20 minutes on most days. Ask which supplement to take, how often and for how long.",
    ],
    high: [
      "You have more vitamin D than you need. So much can harm the kidneys.",
      "this week",
      "Take no vitamin D and no calcium until then.",
    ],
    veryHigh: [150, "today", "Take no vitamin D and no calcium. Vomiting or confusion: call 112."],
  },
  {
    id: "vitaminB12",
    name: "Vitamin B12",
    also: "Vit B12, B12, Cyanocobalamin, Vitamin B 12, Vit B 12, Cobalamin, Active B12",
    unit: "pg/mL",
    units: { "pmol/L": 1.355 },
    normal: { all: [200, any] },
    borderline: [150, any],
    possible: [20, 20000],
    low: [
      "Your nerves and blood need more vitamin B12. It is often low in people who eat no meat or eggs, or who take metformin.",
      "within 2 weeks",
      "Numb feet, poor balance or a weak memory: go this week.",
    ],
  },
  {
    id: "iron",
    name: "Iron",
    unit: "µg/dL",
    normal: { men: [60, 175], women: [45, 170], child: [40, 140] },
    low: [
      "There is little iron in your blood. It changes through the day, so your ferritin tells more.",
      "at your next visit",
    ],
    high: [
      "There is much iron in your blood. An iron tablet on the day before can cause this.",
      "at your next visit",
    ],
  },
  {
    id: "ferritin",
    name: "Ferritin (iron store)",
    also: "Ferritin",
    unit: "ng/mL",
    units: { "µg/L": 1 },
    normal: { men: [30, 400], women: [15, 200], pregnant: [30, 200], child: [12, 140] },
    fixed: true,
    low: [
      "Your iron store is nearly empty.",
      "within 2 weeks",
      "Ask where the iron was lost: heavy periods, piles or the gut. Eat greens and dal with lemon.",
      "Take your iron tablets every day. Eat greens and dal with lemon.",
    ],
    high: [
      "Your iron store reads high. Infection, fat in the liver and inflammation raise it too.",
      "within 2 weeks",
      "Ask before you take more iron.",
    ],
  },
];

const troponinHigh: Side = [
  "The heart muscle may be hurt. This happens in a heart attack.",
  "now",
  "Chest pain, sweating or breathlessness: call 112.",
];

const troponinNormal = "The first test can be normal in a heart attack. With chest pain, call 112.";

const heartStrain: Side = [
  "The heart works under strain, as in heart failure. Age and weak kidneys raise this too.",
  "this week",
  "Breathless at rest or lying down: call 112.",
];

const heartStrainNormal = "Breathless all the same? See a doctor today.";

const breathless = "Breathless at rest, or unable to lie flat: call 112.";

const heart: readonly LabValue[] = [
  {
    id: "crp",
    name: "CRP (inflammation)",
    also: "CRP, C Reactive Protein",
    unit: "mg/L",
    units: { "mg/dL": 10 },
    normal: { all: [0, 6], pregnant: [0, 15] },
    borderline: [0, 10],
    high: [
      "There is inflammation in your body, mostly from an infection.",
      "this week",
      "With high fever, go today.",
    ],
    veryHigh: [100, "today", "Shivering, confusion or fast breathing: call 112."],
  },
  {
    id: "hsCrp",
    name: "hs-CRP (heart risk)",
    also: "hs CRP, hsCRP, High Sensitivity CRP, High Sensitivity C Reactive Protein, hs C Reactive Protein, C Reactive Protein High Sensitivity, Cardio CRP, High Sensitive CRP, C Reactive Protein High Sensitive, CRP High Sensitivity, CRP High Sensitive",
    unit: "mg/L",
    units: { "mg/dL": 10 },
    normal: { all: [0, 3] },
    high: [
      "Your risk of heart disease may be higher. A cold or a sore tooth raises this for some days too.",
      "at your next visit",
      "Repeat the test when you have been well for 2 weeks.",
    ],
    specialist: "Cardiologist",
  },
  {
    id: "troponin",
    name: "Troponin (heart muscle)",
    also: "Troponin, Troponin I, Troponin T, Trop I, Trop T, hs Troponin I, hs Troponin T, hs Trop I, hs Trop T, High Sensitivity Troponin I, High Sensitivity Troponin T, Cardiac Troponin I, TnI, TnT, cTnI, cTnT, hs TnI, hs TnT, hsTnI, hsTnT, High Sensitive Troponin I, High Sensitive Troponin T, Troponin I High Sensitive, Troponin T High Sensitive, hs cTnI, hs cTnT",
    unit: "ng/mL",
    units: { "ng/L": 0.001, "pg/mL": 0.001 },
    normal: { all: [0, 0.014] },
    // Nothing outside normal can wait.
    borderline: [0, 0.014],
    high: troponinHigh,
    evenIfNormal: troponinNormal,
    specialist: "Cardiologist",
  },
  {
    id: "troponinCard",
    name: "Troponin card test (heart muscle)",
    also: "Troponin, Trop I, Trop T, Troponin I, Troponin T, Troponin Card, Trop T Card",
    unit: "",
    normal: "absent",
    high: troponinHigh,
    evenIfNormal: troponinNormal,
    specialist: "Cardiologist",
  },
  {
    id: "bnp",
    name: "BNP (strain on the heart)",
    also: "BNP, B Type Natriuretic Peptide, Brain Natriuretic Peptide",
    unit: "pg/mL",
    units: { "ng/L": 1 },
    normal: { all: [0, 100] },
    high: heartStrain,
    veryHigh: [400, "today", breathless],
    evenIfNormal: heartStrainNormal,
    specialist: "Cardiologist",
  },
  {
    id: "ntProBnp",
    name: "NT-proBNP (strain on the heart)",
    also: "NT proBNP, NT pro BNP, N Terminal proBNP, N Terminal pro BNP, proBNP, pro BNP, NT proBNP N Terminal pro B Type Natriuretic Peptide, N Terminal pro B Type Natriuretic Peptide, N Terminal pro Brain Natriuretic Peptide",
    unit: "pg/mL",
    units: { "ng/L": 1, "ng/mL": 1000 },
    normal: { all: [0, 125], older: [0, 300] },
    high: heartStrain,
    veryHigh: [1800, "today", breathless],
    evenIfNormal: heartStrainNormal,
    specialist: "Cardiologist",
  },
  {
    id: "lactate",
    name: "Lactate (oxygen for the body)",
    also: "Lactate, Lactic Acid, Blood Lactate, Plasma Lactate, Arterial Lactate, Venous Lactate",
    unit: "mmol/L",
    units: { "mg/dL": 0.111, "mEq/L": 1 },
    normal: { all: [0.4, 2.2] },
    borderline: [0, 2.2],
    possible: [0.1, 40],
    high: [
      "Parts of your body may get too little blood or oxygen, as in a severe infection. Hard exercise and metformin raise this too.",
      "today",
      "Fever, fast breathing, confusion or cold hands: call 112.",
    ],
    veryHigh: [
      4,
      "now",
      "Fast breathing, confusion or cold hands: call 112. Take no more metformin before a doctor has seen you.",
    ],
  },
  {
    id: "cpk",
    name: "CPK (muscle)",
    also: "CPK, CK, Creatine Kinase, Creatine Phosphokinase",
    unit: "U/L",
    normal: { men: [0, 300], women: [0, 190] },
    high: [
      "Some muscle is strained or hurt. Hard exercise or an injection can cause this.",
      "within 2 weeks",
      "Muscle pain with cholesterol tablets: go this week. Chest pain: call 112.",
    ],
    veryHigh: [5000, "today", "Drink water. Brown urine: go to a hospital now. Chest pain: call 112."],
  },
  {
    id: "dDimer",
    name: "D-Dimer (clots)",
    also: "D Dimer",
    unit: "ng/mL",
    units: { "µg/mL": 1000, "mg/L": 1000 },
    normal: { all: [0, 500], older: [0, 750], pregnant: [0, 1500] },
    high: [
      "There may be a clot in a vein. Infection, an operation and pregnancy raise this too.",
      "this week",
      "One swollen, painful leg: go to a hospital now. Chest pain or sudden breathlessness: call 112.",
    ],
  },
];

const clotting: readonly LabValue[] = [
  {
    id: "bleedingTime",
    name: "Bleeding Time (minutes)",
    also: "Bleeding Time",
    unit: "",
    units: { sec: 1 / 60 },
    // PHYSICIAN: in minutes, as the two usual methods (Duke, Ivy) have it together.
    normal: { all: [0, 9] },
    possible: [0.2, 60],
    high: [
      "A small wound bleeds longer than usual. Aspirin does this, and so do few or weak platelets.",
      "within 2 weeks",
      `Before an operation or the loss of a tooth, your doctor has to know. ${bleeding}`,
    ],
  },
  {
    id: "clottingTime",
    name: "Clotting Time (minutes)",
    also: "Clotting Time",
    unit: "",
    units: { sec: 1 / 60 },
    normal: { all: [0, 15] },
    possible: [0.2, 120],
    high: [
      "Your blood takes longer to clot. Blood thinners and some illnesses of the blood or liver do this.",
      "within 2 weeks",
      `Before an operation or the loss of a tooth, your doctor has to know. ${bleeding}`,
    ],
  },
  {
    id: "prothrombinTime",
    name: "Prothrombin Time (PT)",
    also: "Prothrombin Time, PT, Patient Value PT, Patient Time, Patient's Time, Time of Patient",
    unit: "sec",
    normal: { all: [10.5, 14.5] },
    possible: [6, 250],
    high: [
      "Your blood takes longer to clot. Blood thinners, liver trouble or too little vitamin K can cause this. Your INR tells more.",
      "at your next visit",
    ],
    veryHigh: [45, "today", bleeding],
  },
  {
    id: "aptt",
    name: "aPTT (clotting time)",
    also: "aPTT, PTT, PTTK, Activated Partial Thromboplastin Time, Partial Thromboplastin Time, aPTT Patient, aPTT Patient Value, aPTT Test, Patient Value aPTT",
    unit: "sec",
    normal: { all: [25, 38] },
    possible: [10, 300],
    high: [
      "Your blood takes longer to clot. Heparin and other blood thinners do this, and so do some illnesses of the blood or liver.",
      "this week",
      bleeding,
    ],
    veryHigh: [70, "today", `Ask before you take the next blood thinner. ${bleeding}`],
  },
  {
    id: "inr",
    name: "INR (blood thinning)",
    also: "INR, PT INR, International Normalised Ratio, International Normalized Ratio, Prothrombin Time INR, PTINR",
    unit: "",
    normal: { all: [0.8, 1.2] },
    possible: [0.5, 25],
    high: [
      "Your blood takes longer to clot. With warfarin or acenocoumarol this is wanted, mostly between 2 and 3.",
      "at your next visit",
      "If it is not at your own goal, call your doctor today. If you take neither tablet, go this week.",
    ],
    veryHigh: [4.5, "today", `Ask before you take the next blood thinner. ${bleeding}`],
    // PHYSICIAN: from here on one can bleed within, unseen.
    hospitalAbove: 8,
    belowGoal: [
      "This is below the goal on your paper, and may be too low to protect you from clots.",
      "today",
      "Do not change the dose on your own.",
    ],
    // PHYSICIAN: from half a point above it.
    aboveGoal: [
      "This is above the goal on your paper, and you can bleed more easily.",
      "today",
      `Ask before you take the next blood thinner. ${bleeding}`,
    ],
    evenIfNormal:
      "If you take warfarin or acenocoumarol, this is too low to protect you: call your doctor today.",
    specialist: "Cardiologist",
  },
];

const others: readonly LabValue[] = [
  {
    id: "rheumatoidFactor",
    name: "Rheumatoid Factor (RA)",
    also: "RA Factor, Rheumatoid Factor, RF, RA Test, Rheumatoid Arthritis Factor, RA",
    unit: "U/mL",
    normal: { all: [0, 20] },
    high: [
      "This can point to rheumatoid arthritis. Some healthy people have it too.",
      "at your next visit",
      "Joints that are swollen, or stiff for over 30 minutes in the morning: go within 2 weeks.",
    ],
  },
  {
    id: "ige",
    name: "Total IgE (allergy)",
    also: "IgE, Immunoglobulin E",
    unit: "U/mL",
    normal: { all: [0, 150], child: [0, 90], under5: [0, 60] },
    high: [
      "Your body reacts to something: an allergy, asthma or worms in the gut.",
      "at your next visit",
      "Trouble in breathing: call 112.",
    ],
  },
  {
    id: "psa",
    name: "PSA (prostate)",
    also: "PSA, Prostate Specific Antigen",
    unit: "ng/mL",
    normal: { all: [0, 4] },
    high: [
      "The prostate is large, inflamed or, less often, has a tumour. The test cannot tell which.",
      "within 2 weeks",
    ],
    specialist: "Urologist",
  },
  {
    id: "ca125",
    name: "CA 125",
    also: "CA125, Cancer Antigen 125",
    unit: "U/mL",
    normal: { all: [0, 35] },
    high: [
      "Periods, cysts and pregnancy often raise this. Now and then it is a tumour of the ovary.",
      "within 2 weeks",
      "Ask for an ultrasound.",
    ],
    specialist: "Gynecologist",
  },
];

const sickle = "You carry sickle cells, or have the illness. A haemoglobin test (HPLC) tells which.";
const sickleAlarm = "Fever, strong pain or breathlessness: go to a hospital now.";

/** Kinds of haemoglobin, in percent. PHYSICIAN: their limits are those that laboratories print. */
const kindsOfHaemoglobin: readonly LabValue[] = [
  {
    id: "hbA",
    name: "Usual Haemoglobin (Hb A)",
    also: "Hb A, HbA, Hb A0, Adult Haemoglobin, Adult Haemoglobin Hb A, Haemoglobin A",
    unit: "%",
    normal: { all: [80, 100], under5: [0, 100] },
    // "Hb A 6.0" lacks something.
    possible: [20, 100],
    low: ["Another kind of haemoglobin takes its place.", "within 2 weeks"],
  },
  {
    id: "hbA2",
    name: "Hb A2 (thalassaemia)",
    also: "Hb A2, HbA2, Haemoglobin A2, A2 Window, Hb A2 Window",
    unit: "%",
    normal: { all: [0, 3.5] },
    high: [
      "This goes with thalassaemia trait. It rarely makes you ill, but a child can be if both parents have it.",
      "within 2 weeks",
      "Have your partner tested before a pregnancy, or now if you are pregnant.",
    ],
  },
  {
    id: "hbF",
    name: "Hb F (baby's haemoglobin)",
    also: "Hb F, HbF, Fetal Haemoglobin, Foetal Haemoglobin, Haemoglobin F",
    unit: "%",
    // PHYSICIAN: most of a baby's haemoglobin at birth, and hardly any after six months.
    normal: { all: [0, 2], pregnant: [0, 5], under5: [0, 10], infant: [0, 70] },
    high: ["This can run in the family, or go with thalassaemia.", "within 2 weeks"],
  },
  {
    id: "hbS",
    name: "Hb S (sickle cells)",
    also: "Hb S, HbS, Hb S Window, Hb Electrophoresis Hb S, Sickle Haemoglobin, Haemoglobin S",
    unit: "%",
    normal: { all: [0, 0.5] },
    high: [sickle, "this week", sickleAlarm],
  },
  {
    id: "sickling",
    name: "Sickling Test",
    also: "Sickling, Sickle Cell Test, Sickle Cell, Sickling Test for Hb S, Solubility Test",
    unit: "",
    normal: "absent",
    high: [sickle, "this week", sickleAlarm],
  },
];

const pregnancyTest: LabValue = {
  id: "pregnancy",
  name: "Pregnancy Test",
  also: "Urine Pregnancy Test, UPT, Urine for Pregnancy Test, Urine HCG, Urine Beta HCG",
  unit: "",
  normal: "absent",
  high: [
    "You are most likely pregnant.",
    "within 2 weeks",
    "Ask before you take any medicine. Bleeding or belly pain: go to a hospital today.",
  ],
  specialist: "Gynecologist",
};

/** PHYSICIAN: the limits, and how soon. */
const hcg: LabValue = {
  id: "hcg",
  name: "Pregnancy Hormone (Beta hCG)",
  also: "Beta HCG, B HCG, HCG, Total Beta HCG, Beta HCG Total, Human Chorionic Gonadotropin, Beta Human Chorionic Gonadotropin",
  unit: "mIU/mL",
  units: { "U/L": 1 },
  normal: { men: [0, 2], women: [0, 5] },
  high: [
    "A woman is most likely pregnant. In a man, this can come from a tumour.",
    "this week",
    "Ask before you take any medicine. Bleeding or belly pain: go to a hospital today.",
  ],
  specialist: "Gynecologist",
};

/** PHYSICIAN: how soon. */
const mBand: LabValue = {
  id: "mBand",
  name: "M-Band (one kind of protein)",
  also: "M Band, M Spike, M Protein, Monoclonal Band, Monoclonal Protein, Paraprotein",
  unit: "",
  normal: "absent",
  high: [
    "One kind of blood cell may make too much protein, as in myeloma.",
    "this week",
    "Ask for a blood doctor (haematologist). Bone pain, or little urine: go today.",
  ],
};

const urineInfection: Side = [
  "There may be an infection in the urine.",
  "this week",
  "Drink water. Fever or back pain: go today.",
];

const urine: readonly LabValue[] = [
  {
    id: "urineProtein",
    name: "Protein in Urine",
    also: "Protein, Albumin, Urine Protein, Urine Albumin, Urine Alb, Urine Prot, Urine for Albumin, Urinary Protein, PRO",
    unit: "",
    normal: "absent",
    high: [
      "Some protein is lost through the kidneys. Fever or hard exercise can do this for a day.",
      "this week",
      "Repeat the test. Pregnancy, a swollen face or a bad headache: go today.",
    ],
    todayFor: ["pregnant"],
  },
  {
    id: "urineGlucose",
    name: "Sugar in Urine",
    also: "Glucose, Sugar, Urine Sugar, Urine Glucose, Reducing Sugar, Reducing Substances, Urine for Sugar, GLU, Urine Sugar PP, Urine Sugar Fasting, Urine Sugar F, Urine Sugar Random, Urine Sugar Post Prandial",
    unit: "",
    normal: "absent",
    high: [
      "Sugar passes into the urine. High blood sugar can cause this, and so do some diabetes tablets.",
      "this week",
      "Ask for a blood sugar test.",
    ],
  },
  {
    id: "urineKetones",
    name: "Ketones in Urine",
    also: "Ketone Bodies, Acetone, Urine Acetone, KET, Urine Ketones",
    unit: "",
    normal: "absent",
    high: [
      "Your body burns fat for want of food or insulin.",
      "this week",
      "If you have eaten little, eat and drink. With diabetes, great thirst or vomiting, go to a hospital now.",
    ],
  },
  {
    id: "urineBlood",
    name: "Blood in Urine",
    also: "Blood, Urine Blood, Urine Occult Blood, RBC, RBCs, Red Blood Cells, Erythrocytes, Haemoglobin, Urine RBC, Red Cells, BLD",
    unit: "/hpf",
    normal: { all: [0, 3] },
    fixed: true,
    borderline: [0, 5],
    high: [
      "There is blood in the urine. A stone, an infection or the monthly period can cause this.",
      "this week",
      "Repeat the test later: the blood must be gone. Clots, fever or strong pain in the side: go today.",
    ],
    specialist: "Urologist",
  },
  {
    id: "urinePusCells",
    name: "Pus Cells in Urine",
    also: "Pus Cells, Pus Cell, WBC, WBCs, Urine Pus Cells, Leucocytes, White Blood Cells, Leucocyte Esterase, LEU, LEUK",
    unit: "/hpf",
    normal: { all: [0, 5] },
    borderline: [0, 10],
    high: urineInfection,
  },
  {
    id: "urineNitrite",
    name: "Nitrite in Urine",
    also: "Nitrite, Urine Nitrite, Nitrate, NIT",
    unit: "",
    normal: "absent",
    high: urineInfection,
  },
];

const protectsBaby = "If you are pregnant, go today: treatment protects the baby.";

const stillFever = "If the fever goes on, see a doctor and repeat the test.";

const typhoid: Side = [
  "This can mean typhoid, an old infection or a vaccine. A blood culture is surer.",
  "this week",
  "Drink only boiled or filtered water. High fever or strong belly pain: go today.",
];

const gutInfection: Side = [
  "There may be an infection in the gut.",
  "this week",
  "Drink ORS. Fever, blood in the stool or very little urine: go today.",
];

/** PHYSICIAN: the limits, and how soon. */
const stool: readonly LabValue[] = [
  {
    id: "stoolPusCells",
    name: "Pus Cells in Stool",
    also: "Stool Pus Cells, Faeces Pus Cells, Stool Leucocytes",
    unit: "/hpf",
    normal: { all: [0, 5] },
    borderline: [0, 10],
    high: gutInfection,
  },
  {
    id: "stoolRedCells",
    name: "Red Cells in Stool",
    also: "Stool RBC, Stool RBCs, Stool Red Blood Cells, Stool Red Cells, Faeces RBC, Faeces Red Blood Cells",
    unit: "/hpf",
    normal: { all: [0, 2] },
    borderline: [0, 5],
    high: [
      "There is a little blood in the stool. An infection of the gut or piles can cause this.",
      "this week",
      "Drink ORS. Fever, blood that you can see or very little urine: go today.",
    ],
  },
  {
    id: "stoolBlood",
    name: "Hidden Blood in Stool",
    also: "Stool Occult Blood, Stool for Occult Blood, Occult Blood, Occult Blood Stool, Faecal Occult Blood, FOBT, Stool FOBT",
    unit: "",
    normal: "absent",
    high: [
      "Piles or an ulcer can cause this. Now and then it is a tumour.",
      "within 2 weeks",
      "Ask whether the bowel has to be looked at. Black stool, or dizziness: go today.",
    ],
    specialist: "Gastroenterologist",
  },
  {
    id: "calprotectin",
    name: "Calprotectin (bowel)",
    also: "Calprotectin, Stool Calprotectin, Faecal Calprotectin, Fecal Calprotectin, Faeces Calprotectin, Calprotectin Stool, Calprotectin Faecal, Calprotectin Fecal, Calprotectin Faeces",
    unit: "µg/g",
    // PHYSICIAN: babies and small children have more of it.
    normal: { all: [0, 50], under5: [0, 200] },
    borderline: [0, 200],
    high: [
      "Your bowel is inflamed. An infection, painkillers or a lasting illness of the bowel can cause this.",
      "within 2 weeks",
      "Blood in the stool, fever or weight loss: go this week.",
    ],
    specialist: "Gastroenterologist",
  },
];

const airborne = "You can pass this on: stay at home, and wear a mask near others.";
const ofLungs =
  "If you are pregnant, over 60 or have a lasting illness, ask a doctor today. Hard breathing, blue lips or confusion: call 112.";

const infections: readonly LabValue[] = [
  {
    // PHYSICIAN: the limits. Below 350, India's guidelines give co-trimoxazole.
    id: "cd4",
    name: "CD4 Count",
    also: "CD4, CD4 Absolute Count, Absolute CD4 Count, CD4 Cells, CD4 T Cells",
    unit: "/µL",
    normal: { all: [500, 1600], child: [500, 3000], under5: [1000, 5000] },
    low: [
      "Your defences are weak. With HIV, the medicines raise this again.",
      "this week",
      "Below 350, ask for tablets that prevent infections. Fever, cough or a bad headache: go today.",
    ],
  },
  {
    id: "covid",
    name: "Covid-19",
    also: "SARS CoV 2, SARS CoV 2 RT PCR, Covid 19 RT PCR, Covid 19 Antigen, Covid Antigen, Covid RT PCR, RT PCR Covid 19, SARS CoV 2 Antigen, SARS CoV 2 RNA, SARS CoV2, SARS CoV2 RT PCR, SARS CoV2 Qualitative RT PCR, SARS CoV 2 Qualitative RT PCR, Covid 19 Qualitative RT PCR",
    unit: "",
    normal: "absent",
    high: [airborne, "this week", ofLungs],
  },
  {
    id: "influenza",
    name: "Flu (Influenza)",
    also: "Influenza, Influenza A, Influenza B, H1N1, H1N1 RT PCR, Influenza A H1N1, Swine Flu, H3N2, Influenza A RT PCR, Influenza B RT PCR",
    unit: "",
    normal: "absent",
    high: [airborne, "this week", ofLungs],
  },
  {
    id: "chikungunya",
    name: "Chikungunya (IgM)",
    also: "Chikungunya, Chikungunya IgM, Chikungunya IgM Antibody, Chikungunya Antibody IgM, Chikungunya RT PCR",
    unit: "",
    normal: "absent",
    high: [
      "You have chikungunya, or had it a short time ago. Sore joints can last for weeks.",
      "this week",
      `Drink plenty. ${noPainkillers} Bleeding, strong belly pain or drowsiness: call 112.`,
    ],
  },
  {
    id: "dengue",
    name: "Dengue (NS1 or IgM)",
    also: "Dengue NS1, NS1, Dengue Antigen NS1, Dengue IgM, Dengue Antibody IgM, Dengue Virus NS1 Antigen, Dengue NS 1, Dengue Fever Antibody IgM, Dengue Duo NS1, Dengue Serology IgM",
    unit: "",
    normal: "absent",
    high: [
      "You have dengue, or had it a short time ago.",
      "today",
      `Drink plenty. ${noPainkillers} Strong belly pain, bleeding or drowsiness: call 112.`,
    ],
    evenIfNormal: stillFever,
  },
  {
    id: "malaria",
    name: "Malaria",
    also: "Malarial Parasite, Malaria Parasite, MP, Smear for MP, Blood Smear for MP, Peripheral Smear for MP, Malarial Antigen, Malaria Antigen, Plasmodium Vivax, Plasmodium Falciparum, P Vivax, P Falciparum, Smear for Malarial Parasite, PS for MP, Peripheral Smear for Malarial Parasite, Rapid Malaria, PBF for MP, Blood for MP",
    unit: "",
    normal: "absent",
    high: [
      "You have malaria. It can be cured.",
      "today",
      "Do not wait for the next fever. Drowsiness, a fit or yellow eyes: call 112.",
    ],
    evenIfNormal: stillFever,
  },
  {
    id: "tuberculosis",
    name: "Tuberculosis",
    also: "AFB, AFB Smear, AFB Stain, Sputum AFB, Sputum for AFB, Sputum Smear for AFB, Smear for AFB, ZN Stain for AFB, Acid Fast Bacilli, Acid Fast Bacillus, Sputum for Acid Fast Bacilli, MTB, MTBC, MTB Complex, M Tuberculosis, Mycobacterium Tuberculosis, Mycobacterium Tuberculosis Complex, Sputum MTB, Sputum M Tuberculosis, Sputum Mycobacterium Tuberculosis, CBNAAT, CB NAAT, Sputum CBNAAT, GeneXpert, Gene Xpert, TrueNat, True Nat, CBNAAT MTB, GeneXpert MTB, TrueNat MTB, Xpert MTB",
    unit: "",
    normal: "absent",
    high: [
      "This shows tuberculosis. It can be cured, and others can catch it.",
      "this week",
      "Cough into a cloth until you are treated.",
    ],
  },
  {
    id: "rifampicin",
    name: "Rifampicin Resistance",
    also: "Rif Resistance, MTB Rifampicin Resistance, MTB Rif Resistance, Rifampicin Resistance MTB",
    unit: "",
    normal: "absent",
    high: [
      "The usual tablets may not cure this tuberculosis, and others do.",
      "this week",
      "Take this report to the centre that treats you.",
    ],
  },
  {
    id: "g6pd",
    name: "G6PD Deficiency",
    unit: "",
    normal: "absent",
    high: [
      "Some medicines, as those for malaria, can destroy your red cells.",
      "within 2 weeks",
      "Tell every doctor before you take something new. Dark urine or yellow eyes: go to a hospital now.",
    ],
  },
  {
    id: "pylori",
    name: "Stomach Germ (H. pylori)",
    also: "H Pylori, Helicobacter Pylori, RUT, Rapid Urease Test, H Pylori Antigen, H Pylori Stool Antigen, Stool H Pylori Antigen, Urea Breath Test, UBT, H Pylori IgG, H Pylori Antibody",
    unit: "",
    normal: "absent",
    high: [
      "This germ can cause ulcers, and tablets can cure it.",
      "within 2 weeks",
      "Vomiting blood, or black stool: call 112.",
    ],
    specialist: "Gastroenterologist",
  },
  {
    id: "typhoid",
    name: "Typhoid (IgM)",
    also: "Typhi Dot IgM, Typhidot IgM, Salmonella Typhi IgM, S Typhi IgM, Typhi Dot, Typhidot, Rapid Typhoid IgM, Typhoid",
    unit: "",
    normal: "absent",
    high: typhoid,
    evenIfNormal: stillFever,
  },
  {
    id: "widalO",
    name: "Typhoid O (Widal)",
    also: "Salmonella Typhi O, S Typhi O, Typhi O, Widal O, Salmonella Typhi TO, S Typhi TO",
    unit: "",
    normal: { all: [0, 40] },
    high: typhoid,
    evenIfNormal: stillFever,
  },
  {
    id: "widalH",
    name: "Typhoid H (Widal)",
    also: "Salmonella Typhi H, S Typhi H, Typhi H, Widal H, Salmonella Typhi TH, S Typhi TH",
    unit: "",
    normal: { all: [0, 80] },
    high: typhoid,
    evenIfNormal: stillFever,
  },
  {
    id: "widalAh",
    name: "Paratyphoid AH (Widal)",
    also: "Salmonella Paratyphi AH, S Paratyphi AH, Paratyphi AH, Salmonella Paratyphi A H, S Paratyphi A H",
    unit: "",
    normal: { all: [0, 80] },
    high: typhoid,
    evenIfNormal: stillFever,
  },
  {
    id: "widalBh",
    name: "Paratyphoid BH (Widal)",
    also: "Salmonella Paratyphi BH, S Paratyphi BH, Paratyphi BH, Salmonella Paratyphi B H, S Paratyphi B H",
    unit: "",
    normal: { all: [0, 80] },
    high: typhoid,
    evenIfNormal: stillFever,
  },
  {
    id: "hepatitisB",
    name: "Hepatitis B (HBsAg)",
    also: "HBsAg, Hepatitis B Surface Antigen, Australia Antigen, HBs Ag, Hepatitis B",
    unit: "",
    normal: "absent",
    high: [
      "You may carry the hepatitis B virus. A second test must confirm it.",
      "within 2 weeks",
      "Have your family tested and vaccinated.",
    ],
    specialist: "Gastroenterologist",
  },
  {
    id: "hepatitisC",
    name: "Hepatitis C (Anti-HCV)",
    also: "Anti HCV, HCV, Hepatitis C, Hepatitis C Virus Antibody",
    unit: "",
    normal: "absent",
    high: [
      "You may have met the hepatitis C virus. A second test shows whether it is still there.",
      "within 2 weeks",
      "Tablets cure nearly everyone.",
    ],
    specialist: "Gastroenterologist",
  },
  {
    id: "hiv",
    name: "HIV",
    also: "HIV 1, HIV 2, HIV 1 2, HIV 1 and 2, Anti HIV, Human Immunodeficiency Virus",
    unit: "",
    normal: "absent",
    high: [
      "A first test alone is not a diagnosis. More tests must confirm it.",
      "this week",
      `Government testing centres (ICTC) test free of charge. Treatment is free too, and people live long with it. ${protectsBaby}`,
    ],
  },
  {
    id: "syphilis",
    name: "Syphilis (VDRL)",
    also: "VDRL, RPR, Syphilis, TPHA, Treponema Pallidum",
    unit: "",
    normal: "absent",
    high: [
      "This can mean syphilis, which can be cured. Other illnesses sometimes cause a false result.",
      "this week",
      protectsBaby,
    ],
  },
];

const meningitis = "Fever, a bad headache, a stiff neck or drowsiness: call 112.";

/** PHYSICIAN: the limits, and how soon. Whoever had this test was feared to have an infection of the brain. */
const spinalFluid: readonly LabValue[] = [
  {
    id: "csfGlucose",
    name: "Sugar in Spinal Fluid",
    also: "CSF Sugar, CSF Glucose, Cerebrospinal Fluid Glucose, Cerebrospinal Fluid Sugar",
    unit: "mg/dL",
    units: { "mmol/L": 18 },
    normal: { all: [45, 80] },
    borderline: [45, 80],
    possible: [1, 400],
    low: ["Germs around the brain may use up the sugar there.", "today", meningitis],
    veryLow: [40, "now", meningitis],
  },
  {
    id: "csfProtein",
    name: "Protein in Spinal Fluid",
    also: "CSF Protein, CSF Proteins, CSF Total Protein, Cerebrospinal Fluid Protein",
    unit: "mg/dL",
    units: { "g/L": 100 },
    normal: { all: [15, 45] },
    borderline: [15, 60],
    possible: [1, 5000],
    high: ["The lining of the brain or the nerves may be inflamed.", "this week", meningitis],
    veryHigh: [100, "today", meningitis],
  },
  {
    id: "csfCells",
    name: "White Cells in Spinal Fluid",
    also: "CSF Cells, CSF Cell Count, CSF Total Cells, CSF Total Cell Count, CSF TLC, CSF WBC, CSF White Blood Cells, CSF Total Leucocyte Count, CSF Leucocytes, CSF Total Count, CSF Nucleated Cells, CSF Total Nucleated Cells",
    unit: "/µL",
    normal: { all: [0, 5] },
    borderline: [0, 5],
    high: ["There are cells that fight germs around the brain.", "today", meningitis],
    veryHigh: [100, "now", meningitis],
  },
];

const breath = "Fast or deep breathing, drowsiness or confusion: call 112.";

const gases: readonly LabValue[] = [
  {
    id: "bloodPh",
    name: "Blood pH (acidity)",
    also: "Blood pH, Arterial pH, Venous pH, pH Arterial, pH Venous, pH Blood",
    unit: "",
    normal: { all: [7.35, 7.45] },
    borderline: [7.31, 7.48],
    possible: [6.5, 8],
    low: [
      "Your blood is too acid, as with very high sugar, a severe infection or weak kidneys.",
      "today",
      breath,
    ],
    high: ["Your blood has too little acid, as after much vomiting or fast breathing.", "today", breath],
    veryLow: [7.25, "now", breath],
    veryHigh: [7.55, "now", breath],
  },
  {
    id: "bicarbonate",
    name: "Bicarbonate",
    also: "HCO3, Bicarb, Serum Bicarbonate, Total CO2, TCO2, HCO3 act, HCO3 std, cHCO3, Actual Bicarbonate, CO2 Total",
    unit: "mmol/L",
    units: { "mEq/L": 1 },
    normal: { all: [22, 29] },
    borderline: [20, 32],
    possible: [1, 60],
    low: ["Your blood may be too acid.", "this week", breath],
    high: ["This can come from vomiting, water tablets or a lung illness.", "this week"],
    veryLow: [15, "now", breath],
    veryHigh: [40, "today", breath],
  },
  // PHYSICIAN: the limits of both, and how soon.
  {
    id: "oxygenPressure",
    name: "Oxygen in Blood (PaO2)",
    also: "PaO2, Arterial PO2",
    unit: "mmHg",
    normal: { all: [75, 105] },
    borderline: [70, 500],
    possible: [15, 700],
    low: ["There is too little oxygen in your blood.", "today", breath],
    veryLow: [60, "now", breath],
  },
  {
    id: "oxygenSaturation",
    name: "Oxygen in Blood (SaO2)",
    also: "SaO2, Arterial SO2, Arterial Oxygen Saturation",
    unit: "%",
    normal: { all: [94, 100] },
    borderline: [93, 100],
    possible: [30, 100],
    low: ["There is too little oxygen in your blood.", "today", breath],
    veryLow: [90, "now", breath],
  },
  {
    id: "carbonDioxide",
    name: "Carbon Dioxide in Blood (pCO2)",
    also: "pCO2, PaCO2, PvCO2",
    unit: "mmHg",
    normal: { all: [35, 45] },
    borderline: [30, 51],
    possible: [5, 150],
    low: ["You breathe fast. Your body may be fighting too much acid.", "this week", breath],
    high: ["You breathe out too little.", "today", breath],
    veryHigh: [60, "now", breath],
  },
];

/** `specialist`: one whom the app can find, where a test names no other. */
export const LAB_GROUPS: readonly { title: string; values: readonly LabValue[]; specialist?: string }[] = [
  { title: "Complete Blood Count (CBC)", values: bloodCount },
  { title: "Blood Sugar", values: sugar },
  { title: "Kinds of Haemoglobin", values: kindsOfHaemoglobin },
  { title: "Lipid Profile", values: lipids, specialist: "Cardiologist" },
  { title: "Kidney Function Test", values: kidney },
  { title: "Liver Function Test", values: liver, specialist: "Gastroenterologist" },
  { title: "Thyroid Profile", values: thyroid },
  { title: "Vitamins and Iron", values: vitamins },
  { title: "Heart and Inflammation", values: heart },
  { title: "Blood Gases", values: gases },
  { title: "Spinal Fluid Test", values: spinalFluid },
  { title: "Blood Clotting", values: clotting },
  { title: "Joints, Allergy and Tumour Markers", values: [...others, mBand] },
  { title: "Pregnancy Test", values: [pregnancyTest, hcg] },
  { title: "Urine Test", values: urine },
  { title: "Stool Test", values: stool },
  { title: "Infection Tests", values: infections },
];

export const LAB_VALUES: readonly LabValue[] = LAB_GROUPS.flatMap(({ values, specialist }) =>
  values.map((value) => ({ specialist, ...value })),
);

/** Tests that are judged by the range on their paper alone. */
export const OTHER_TESTS =
  "Sperm Count, Sperm Concentration, Zinc, Copper, Microalbumin, Urine Microalbumin, CEA, Carcinoembryonic Antigen, AFP, Alpha Fetoprotein, Alpha Feto Protein, CA 19-9, CA 15-3, Prolactin, Luteinising Hormone, Luteinizing Hormone, FSH, Follicle Stimulating Hormone, Testosterone, Estradiol, Progesterone, AMH, Anti Mullerian Hormone, Cortisol, Insulin, PTH, Parathyroid Hormone, Folic Acid, Folate, TIBC, Transferrin, Transferrin Saturation, LDH, Lactate Dehydrogenase, CK MB, CPK MB, Myoglobin, Procalcitonin, Homocysteine, Lipoprotein A, Apolipoprotein A1, Apolipoprotein B, Fibrinogen, Ammonia, Anti TPO, Anti CCP, Anti dsDNA, ASO, Reticulocyte Count, MPV, PDW, PO2, SO2, Base Excess, BE, Anion Gap, Brucella, Brucella Abortus, Brucella Melitensis, Proteus OX 19, Proteus OX 2, Proteus OX K, HBV DNA, Hepatitis B Viral Load, HCV RNA, Hepatitis C Viral Load, HIV Viral Load, HIV 1 Viral Load, HIV 1 RNA, Viral Load, Covid 19 Antibody, SARS CoV 2 Antibody, SARS CoV 2 IgG, SARS CoV 2 Total Antibody, BCR ABL, BCR ABL1";
