/*
 * Holds the lab tests, scans and packages a patient can book, with prices and advice in plain
 * words, and turns them into the lists of one screen. Single tests carry a price written by hand;
 * packages name their tests by id, and their price is worked out from those once, while the module
 * loads. That makes the order of the constants matter: the lists first, then the joined list of
 * singles, then the priced packages. Each call of the catalogue function then builds fresh
 * entries, joining purpose, fasting and preparation into one description.
 */
import type { LabTestCatalogue } from "@/domain/lab";
/**
 * One shape serves single tests and packages. The optional fields tell them apart: a package has
 * `tests`, a single test leaves it out. `fastingHours` and `before` stay separate from
 * `description` here and are joined to it in `labCatalogue`, so a description should not repeat
 * them. `also` does not reach the screen's lists. One spelling may stand under several tests when
 * it asks for all of them: "FBS PPBS" is listed under both the fasting sugar and the sugar after a
 * meal.
 */
export interface LabTest {
  /**
   * Must be unique among the single tests, because packages and `needsCenter` find a test by it;
   * two singles with one id would both be counted in a package's price. It is a plain string, so
   * the compiler does not notice a misspelt id in a package. When you rename an id, change it in
   * every package that lists it too.
   */
  id: string;
  /**
   * What the patient reads, also inside a package: `labCatalogue` replaces the ids in `tests` by
   * these names. A new name therefore shows up in each package with that test without further
   * edits, while the id stays as it is.
   */
  name: string;
  /** As doctors write it, separated by commas. Case, signs, the order of the words, left and right do not matter. */
  also?: string;
  /** What it is for, in a sentence. */
  description: string;
  /** Without food before it. */
  fastingHours?: number;
  /** What else to do before it. */
  before?: string;
  /** Rupees. */
  price: number;
  /** Ids of the tests in a package. */
  tests?: readonly string[];
}

/**
 * With no hours, or with 0, the `&&` hands back that empty value instead of a sentence, so a
 * caller must drop it before joining texts, as `labCatalogue` does with `filter(Boolean)`.
 * `fasting(8)` gives "Eat nothing for 8 hours before; water is allowed." and then the line on
 * diabetes medicine, which matters because such medicine without food can push the sugar too low.
 */
export const fasting = (hours?: number) =>
  hours &&
  `Eat nothing for ${hours} hours before; water is allowed. Take diabetes medicine only when you eat again.`;

/**
 * Shared by the thyroid profile and the single TSH, so that both give the same advice. Biotin can
 * disturb the method by which many labs measure these hormones and make a result look wrong, hence
 * the days without it.
 */
const beforeThyroid =
  "Best in the morning, before your thyroid tablet. Take no hair tablets with biotin for 2 days before.";

/**
 * The first drops carry germs from the skin, which could pass for an infection. The routine test
 * uses this text as it stands; the culture puts a sentence about antibiotics in front of it, so it
 * has to read well both alone and as a second sentence.
 */
const cleanUrine = "Wash, let the first drops go, then fill the cup.";

/**
 * For pictures made with X-rays, which can harm an unborn child. It reaches the patient in two
 * ways: `labCatalogue` adds it to every entry of the X-ray and CT lists, while mammography and
 * bone density carry it in their own `before`, since their list also holds tests without rays. Do
 * not write it into an X-ray or CT entry as well, or the patient reads it twice.
 */
const rays = "Tell them if you may be pregnant.";

/**
 * The strong magnet of an MRI can pull at metal and disturb a pacemaker. No MRI entry contains
 * this warning itself; `labCatalogue` adds it to that whole list. Code that shows an MRI straight
 * from `singles` has to add it on its own.
 */
export const metal = "Tell them about a pacemaker, clips or any metal in your body.";

/**
 * A full bladder lets ultrasound see the organs behind it. Used across two lists, by three
 * ultrasounds and the CT of kidneys and bladder. For the whole abdomen it follows a fast of 6
 * hours, which works because the fasting sentence allows water.
 */
const fullBladder = "Drink 4 glasses of water an hour before, and do not pass urine.";

/**
 * Stands in the `before` of the four pregnancy scans: early, NT, anomaly and growth. It is set
 * entry by entry, because the ultrasound list also holds scans that have nothing to do with a
 * baby. A new pregnancy scan needs it as well.
 */
const ofTheBaby = "Bring an identity card. Nobody may tell you boy or girl: that is against the law.";

/**
 * What can be taken at home, including urine, stool and sputum. The place in this list decides
 * that, and no field does: `needsCenter` answers false for these ids, and `labCatalogue` shows
 * them under `home_tests`. Moving an entry to a list of scans changes both answers. The order
 * counts too, as the names inside a package follow it.
 */
const bloodTests: readonly LabTest[] = [
  {
    id: "cbc",
    name: "Complete Blood Count (CBC)",
    also: "CBC, CBP, Complete Blood Picture, Hemogram, CBC ESR, FBC, Blood Count, Hb, Platelet Count, TLC DLC",
    description: "Finds anaemia and signs of infection, and counts the platelets.",
    price: 299,
  },
  {
    id: "glucose-fasting",
    name: "Fasting Blood Sugar",
    also: "FBS, FPG, BSF, Blood Sugar F, BSL F, FBG, Sugar Fasting, FBS PPBS, Blood Sugar F PP, BSL F PP, BS F PP, Blood Sugar Fasting PP, Sugar F PP",
    description: "Shows your sugar on an empty stomach, to find or follow diabetes.",
    fastingHours: 8,
    price: 90,
  },
  {
    id: "glucose-pp",
    name: "Blood Sugar after a Meal",
    also: "PPBS, PP Sugar, PPBG, Blood Sugar PP, BSL PP, PLBS, Blood Sugar F PP, BSL F PP, BS F PP, FBS PPBS, Blood Sugar Fasting PP, Sugar F PP",
    description: "Shows how your body deals with the sugar of a meal.",
    before: "Eat and take your medicines as always. Give blood exactly 2 hours after you began to eat.",
    price: 90,
  },
  {
    id: "rbs",
    name: "Random Blood Sugar",
    also: "RBS, Random Sugar, BSL R, Blood Sugar Test",
    description: "Shows your sugar at any time of day.",
    price: 80,
  },
  {
    id: "hba1c",
    name: "HbA1c",
    also: "A1c, Hb A1c, Glycosylated Hemoglobin, Glycated Hemoglobin, GHb",
    description: "Shows your average sugar over the last 3 months.",
    price: 399,
  },
  {
    id: "lipid",
    name: "Lipid Profile",
    also: "FLP, Lipids, S Cholesterol, S Triglycerides",
    description: "Measures the fats in your blood that decide about heart attack and stroke.",
    fastingHours: 10,
    before: "Drink no alcohol the day before.",
    price: 499,
  },
  {
    id: "lft",
    name: "Liver Function Test (LFT)",
    also: "LFT, Liver Function Test, Liver Profile, SGPT, SGOT, Bilirubin, ALT, AST",
    description: "Shows whether your liver is irritated or bile is blocked.",
    price: 499,
  },
  {
    id: "kft",
    name: "Kidney Function Test (KFT)",
    also: "KFT, RFT, Renal Function Test, Urea Creatinine, Kidney Panel, Urea, Blood Urea, BUN",
    description: "Shows how well your kidneys work: creatinine, urea, uric acid, salts and calcium.",
    price: 549,
  },
  {
    id: "thyroid",
    name: "Thyroid Profile (T3, T4, TSH)",
    also: "TFT, T3 T4 TSH, Thyroid Function Test, Thyroid Test, FT4 TSH",
    description: "Shows whether your thyroid gland works too slowly or too fast.",
    before: beforeThyroid,
    price: 449,
  },
  {
    id: "tsh",
    name: "TSH",
    also: "Thyroid Stimulating Hormone",
    description: "The first and most useful test of the thyroid gland.",
    before: beforeThyroid,
    price: 279,
  },
  {
    id: "vitd",
    name: "Vitamin D (25-OH)",
    also: "Vit D, Vit D3, 25 OH D",
    description: "Shows whether you have enough vitamin D for bones and muscles.",
    price: 999,
  },
  {
    id: "vitb12",
    name: "Vitamin B12",
    also: "B12, Vitamin B 12",
    description: "Looks for the cause of tiredness, numb feet and some kinds of anaemia.",
    price: 749,
  },
  {
    id: "urine",
    name: "Urine Routine",
    also: "Urine R M, Urine RE, Urine R E, Urine Examination, Urine Analysis, Urinalysis, CUE, Urine RM, Urine Test, Urine Albumin Sugar, Urine Routine and Culture, Urine R M C S, Urine RM CS",
    description: "Finds infection, sugar, protein and blood in the urine.",
    before: cleanUrine,
    price: 120,
  },
  {
    id: "urine-culture",
    name: "Urine Culture",
    also: "Urine C S, Urine CS, Urine Routine and Culture, Urine R M C S, Urine RM CS",
    description: "Finds the germ of a urine infection and the medicine that works against it.",
    before: `Give it before the first antibiotic. ${cleanUrine}`,
    price: 599,
  },
  {
    id: "urine-acr",
    name: "Urine Albumin / Creatinine Ratio",
    also: "ACR, UACR, Microalbuminuria, Microalbumin",
    description: "Finds the first kidney harm from diabetes or blood pressure.",
    price: 499,
  },
  {
    id: "creatinine",
    name: "Creatinine",
    also: "Creat, eGFR",
    description: "A quick look at the kidneys, also before a scan with contrast dye.",
    price: 160,
  },
  {
    id: "electrolytes",
    name: "Electrolytes (Sodium, Potassium, Chloride)",
    also: "Electrolytes, Na K, Sodium, Potassium",
    description: "Measures the salts that heart, muscles and brain need.",
    price: 349,
  },
  {
    id: "uric-acid",
    name: "Uric Acid",
    also: "SUA",
    description: "Looks for the cause of a red, painful joint (gout) and of some kidney stones.",
    price: 160,
  },
  {
    id: "calcium",
    name: "Calcium",
    also: "S Ca",
    description: "Checks the mineral for bones, muscles and nerves.",
    price: 180,
  },
  {
    id: "iron",
    name: "Iron Studies",
    also: "S Iron, TIBC, S Iron TIBC Ferritin, Anaemia Profile, Anemia Profile",
    description: "Shows whether too little iron is the reason for anaemia.",
    fastingHours: 8,
    before: "Best in the morning. Take no iron tablet the day before, if your doctor agrees.",
    price: 649,
  },
  {
    id: "ferritin",
    name: "Ferritin",
    description: "Shows how much iron your body has in store.",
    price: 649,
  },
  {
    id: "esr",
    name: "ESR",
    also: "Erythrocyte Sedimentation Rate, CBC ESR",
    description: "Shows that there is inflammation somewhere, but not where.",
    price: 99,
  },
  {
    id: "crp",
    name: "CRP",
    also: "C Reactive Protein, hsCRP",
    description: "Rises fast in an infection and falls when treatment works.",
    price: 429,
  },
  {
    id: "dengue",
    name: "Dengue Test (NS1 and IgM)",
    also: "Dengue Serology, NS1, Dengue IgM, Dengue Test, Dengue Combo",
    description: "Finds dengue from the first day of fever.",
    price: 899,
  },
  {
    id: "malaria",
    name: "Malaria Test",
    also: "MP, Malarial Parasite, Malaria Antigen, Malaria Card Test, Malaria Parasite",
    description: "Finds malaria, which anyone with fever and shivering should be tested for.",
    before: "Do not wait for the next fever.",
    price: 249,
  },
  {
    id: "typhoid",
    name: "Typhoid Test (IgM)",
    also: "Typhidot, Typhi Dot, Widal, Typhoid IgM, Typhoid Test",
    description: "Looks for typhoid after some days of fever.",
    price: 399,
  },
  {
    id: "blood-culture",
    name: "Blood Culture",
    also: "Blood C S, Blood CS",
    description: "Finds the germ behind a long or dangerous fever.",
    before: "Give it before the first antibiotic.",
    price: 899,
  },
  {
    id: "pt-inr",
    name: "PT / INR",
    also: "INR, Prothrombin Time, PTINR, Coagulation Profile, PT APTT, BT CT",
    description: "Shows how fast your blood clots, with blood thinners or before an operation.",
    price: 349,
  },
  {
    id: "blood-group",
    name: "Blood Group and Rh Type",
    also: "Blood Group, Blood Grouping, ABO Rh, BG Rh",
    description: "Tells your blood group, which everyone should know.",
    price: 120,
  },
  {
    id: "hbsag",
    name: "Hepatitis B (HBsAg)",
    also: "HBsAg, Australia Antigen",
    description: "Finds hepatitis B, before an operation and in every pregnancy.",
    price: 349,
  },
  {
    id: "hcv",
    name: "Hepatitis C (Anti-HCV)",
    also: "HCV",
    description: "Finds hepatitis C, which tablets can cure.",
    price: 649,
  },
  {
    id: "hiv",
    name: "HIV Test",
    also: "HIV, HIV 1 2, Retroviral Screen, ICTC",
    description:
      "Finds HIV. Only you get the result. It is also free at every government testing centre (ICTC).",
    price: 399,
  },
  {
    id: "vdrl",
    name: "Syphilis Test (VDRL)",
    also: "VDRL, RPR, TPHA",
    description: "Finds syphilis, above all in pregnancy, where treatment protects the baby.",
    price: 160,
  },
  {
    id: "glucose-tolerance",
    name: "Glucose Tolerance Test (75 g)",
    also: "GTT, OGTT, Glucose Tolerance Test, GCT, DIPSI",
    description: "Finds diabetes in pregnancy with a sugar drink.",
    before: "The lab tells you whether to eat before. Sit still until the last sample.",
    price: 279,
  },
  {
    id: "thalassemia",
    name: "Haemoglobin HPLC (Thalassaemia Screen)",
    also: "Hb HPLC, HPLC, Hb Electrophoresis, Thalassemia Screen, Thalassaemia Screen, Thalassemia Test, HbA2",
    description: "Shows whether you carry thalassaemia or sickle cell. Both parents should know.",
    price: 799,
  },
  {
    id: "ict",
    name: "Indirect Coombs Test (ICT)",
    also: "ICT, Indirect Coombs",
    description: "In a mother with a negative blood group, looks for antibodies that could hurt the baby.",
    price: 479,
  },
  {
    id: "double-marker",
    name: "Double Marker Test",
    also: "Double Marker, Dual Marker, First Trimester Screening, Combined Screening",
    description: "With the NT scan in weeks 11 to 13, shows how likely Down syndrome is.",
    before: "Bring your scan report, and know your weight.",
    price: 2199,
  },
  {
    id: "beta-hcg",
    name: "Pregnancy Blood Test (Beta hCG)",
    also: "hCG, Pregnancy Test, UPT",
    description:
      "Shows whether you are pregnant, and whether an early pregnancy grows. Belly pain or bleeding: go to a hospital now.",
    price: 599,
  },
  {
    id: "hormones",
    name: "Fertility Hormones (FSH, LH, Prolactin)",
    also: "FSH, LH, Prolactin, PCOD Profile, PCOS Profile, Fertility Profile, Hormone Profile",
    description: "Looks for the reason behind irregular periods or a long wait for a baby.",
    before: "Best on day 2 to 4 of your period, in the morning.",
    price: 999,
  },
  {
    id: "ra-factor",
    name: "Rheumatoid Factor (RA)",
    also: "RA Factor, RF, Rheumatoid Factor, Arthritis Profile, RA Test",
    description: "Looks for rheumatoid arthritis in stiff, swollen joints.",
    price: 399,
  },
  {
    id: "anti-ccp",
    name: "Anti-CCP",
    also: "ACCP, CCP",
    description: "The surer test for rheumatoid arthritis.",
    price: 1149,
  },
  {
    id: "ana",
    name: "ANA",
    also: "Antinuclear Antibody, ANF",
    description: "Looks for illnesses such as lupus, where the body attacks itself.",
    price: 849,
  },
  {
    id: "ige",
    name: "Total IgE (Allergy)",
    also: "IgE, Allergy Test",
    description: "Shows whether an allergy is behind sneezing, wheezing or itching.",
    price: 649,
  },
  {
    id: "psa",
    name: "PSA",
    also: "Prostate Specific Antigen",
    description: "Checks the prostate in men from 50, or with trouble in passing urine.",
    before: "No cycling and no ejaculation for 2 days before.",
    price: 649,
  },
  {
    id: "ca125",
    name: "CA 125",
    also: "CA125",
    description: "Used with an ultrasound when a doctor has found a cyst of the ovary.",
    price: 949,
  },
  {
    id: "stool",
    name: "Stool Routine",
    also: "Stool R M, Stool RE, Stool Examination, Stool Test, Stool R E, Stool Occult Blood, Stool for OB, FOBT, Stool RM",
    description: "Finds worms, infection and hidden blood.",
    price: 160,
  },
  {
    id: "sputum",
    name: "Sputum Test for TB",
    also: "AFB, CBNAAT, GeneXpert, Sputum Test",
    description: "Finds tuberculosis in a cough of over 2 weeks. It is free at government centres.",
    before: "Cough deeply in the morning, before food.",
    price: 279,
  },
  {
    id: "newborn",
    name: "Newborn Screening",
    also: "NBS, G6PD, 17 OHP, Neonatal Screening",
    description: "Finds illnesses that a baby does not show yet, in time to treat them.",
    before: "Best on day 3 to 5 after birth.",
    price: 1999,
  },
];

/**
 * The type leaves out `price`, since it is worked out below. `tests` stays optional in the type,
 * yet every package needs it, or the module fails to load. Advice is not gathered from the parts:
 * `fastingHours` is set by hand to the longest fast among them, such as 10 for the full body
 * checkup, where the fasting sugar asks for 8 and the lipids for 10. The fever package has no part
 * with a fast, and so none itself. All parts come from `bloodTests`, which fits the place of
 * packages under `home_tests`.
 */
const packages: readonly Omit<LabTest, "price">[] = [
  {
    id: "package-full-body",
    name: "Full Body Checkup",
    also: "Whole Body Checkup, Master Health Checkup, Annual Checkup, Routine Bloods",
    description: "A yearly look at blood, sugar, heart fats, liver, kidneys, thyroid and vitamins.",
    fastingHours: 10,
    tests: ["cbc", "glucose-fasting", "hba1c", "lipid", "lft", "kft", "thyroid", "vitd", "vitb12", "urine"],
  },
  {
    id: "package-senior",
    name: "Senior Citizen Package",
    description: "For people from 60: the full checkup with iron, calcium and the kidneys' early signs.",
    fastingHours: 10,
    tests: [
      "cbc",
      "glucose-fasting",
      "hba1c",
      "lipid",
      "lft",
      "kft",
      "thyroid",
      "vitd",
      "vitb12",
      "iron",
      "urine",
      "urine-acr",
    ],
  },
  {
    id: "package-women",
    name: "Women's Health Package",
    description: "Looks for the usual reasons of tiredness in women: iron, thyroid, vitamins and sugar.",
    fastingHours: 10,
    tests: ["cbc", "ferritin", "hba1c", "lipid", "thyroid", "vitd", "vitb12", "calcium", "urine"],
  },
  {
    id: "package-diabetes",
    name: "Diabetes Care Package",
    also: "Diabetes Panel, Diabetic Panel, HbA1c Diabetic Panel",
    description: "What a person with diabetes needs once or twice a year: sugar, heart fats and kidneys.",
    fastingHours: 10,
    tests: ["glucose-fasting", "glucose-pp", "hba1c", "lipid", "kft", "urine-acr"],
  },
  {
    id: "package-heart",
    name: "Heart Care Package",
    also: "Cardiac Package, Cardiac Risk Profile, Heart Checkup",
    description: "Measures what raises the risk of a heart attack. With chest pain call 112 instead.",
    fastingHours: 10,
    tests: ["cbc", "glucose-fasting", "hba1c", "lipid", "kft", "crp"],
  },
  {
    id: "package-fever",
    name: "Fever Package",
    also: "Fever Workup",
    description:
      "Looks for dengue, malaria, typhoid and urine infection in one go. Fever with bleeding, a stiff neck or drowsiness: call 112 instead.",
    tests: ["cbc", "crp", "dengue", "malaria", "typhoid", "urine"],
  },
  {
    id: "package-pregnancy",
    name: "First Pregnancy Tests",
    also: "ANC Panel, Prenatal Profile",
    description: "The blood and urine tests of the first pregnancy visit.",
    tests: ["cbc", "blood-group", "glucose-tolerance", "tsh", "hbsag", "hiv", "vdrl", "urine"],
  },
  {
    id: "package-surgery",
    name: "Before-Surgery Tests",
    also: "Pre Operative Tests, PAC Profile, Pre Op Tests, Presurgical Profile",
    description: "What the anaesthetist wants to see before most operations.",
    tests: ["cbc", "rbs", "kft", "lft", "pt-inr", "blood-group", "hbsag", "hcv", "hiv", "urine"],
  },
];

/**
 * `before` says just what to take off, and may be missing. The question about pregnancy comes from
 * `labCatalogue`, also for entries without a `before`: the knee reads "Shows worn joints and
 * broken bones. Tell them if you may be pregnant." Code that reads these entries through `singles`
 * gets them without that sentence.
 */
const xrays: readonly LabTest[] = [
  {
    id: "xray-chest",
    name: "X-Ray Chest",
    also: "CXR",
    description: "Looks at lungs and heart, for instance in a long cough.",
    before: "Take off chains.",
    price: 350,
  },
  {
    id: "xray-knee",
    name: "X-Ray Knee",
    description: "Shows worn joints and broken bones.",
    price: 450,
  },
  {
    id: "xray-back",
    name: "X-Ray Lower Back",
    also: "X Ray Lumbar Spine, Xray LS Spine, X Ray L S Spine, X Ray Lumbosacral Spine, X Ray Spine, X Ray Back",
    description: "Shows the bones of the lower back.",
    price: 550,
  },
  {
    id: "xray-neck",
    name: "X-Ray Neck",
    also: "X Ray C Spine, Xray Cervical Spine",
    description: "Shows the bones of the neck.",
    before: "Take off chains and earrings.",
    price: 450,
  },
  {
    id: "xray-hand",
    name: "X-Ray Hand or Wrist",
    also: "Xray Hand, Xray Wrist, X Ray Forearm, X Ray Elbow, X Ray Finger",
    description: "Shows broken or worn bones of hand and arm.",
    before: "Take off rings and bangles.",
    price: 350,
  },
  {
    id: "xray-foot",
    name: "X-Ray Foot or Ankle",
    also: "Xray Foot, Xray Ankle, X Ray Heel, X Ray Leg, X Ray Toe",
    description: "Shows broken bones and heel spurs.",
    price: 350,
  },
  {
    id: "xray-hip",
    name: "X-Ray Hip and Pelvis",
    also: "Xray Pelvis, Xray Hip, X Ray PBH",
    description: "Shows worn hips and a broken thigh bone.",
    price: 450,
  },
  {
    id: "xray-opg",
    name: "X-Ray Teeth (OPG)",
    also: "OPG, Orthopantomogram, Dental X Ray, X Ray Teeth",
    description: "Shows all teeth and the jaw in one picture.",
    before: "Take off earrings and glasses.",
    price: 450,
  },
];

/**
 * No advice is added to this list as a whole, so each scan must bring all of its own. Some need a
 * full bladder, the pregnancy scans an identity card, and neck, breast and legs nothing. An entry
 * without `before` shows its description alone, unless it has a fast.
 */
const ultrasounds: readonly LabTest[] = [
  {
    id: "usg-abdomen",
    name: "Ultrasound Whole Abdomen",
    also: "USG Abdomen, USG W A, USG Abd, USG WA, USG Upper Abdomen",
    description: "Looks at liver, gallbladder, kidneys and the other organs of the belly.",
    fastingHours: 6,
    before: fullBladder,
    price: 1199,
  },
  {
    id: "usg-pelvis",
    name: "Ultrasound Pelvis",
    also: "TVS, USG Lower Abdomen, Transvaginal Ultrasound, Follicular Study",
    description: "Looks at womb and ovaries, or at bladder and prostate.",
    before: fullBladder,
    price: 949,
  },
  {
    id: "usg-kub",
    name: "Ultrasound Kidneys and Bladder (KUB)",
    also: "KUB, USG Kidney",
    description: "Looks for stones and for blocked urine.",
    before: fullBladder,
    price: 949,
  },
  {
    id: "usg-early-pregnancy",
    name: "Ultrasound Early Pregnancy",
    also: "Dating Scan, Viability Scan, Early Pregnancy Scan, USG Obstetric, Obs USG",
    description: "Shows the heartbeat and the due date.",
    before: ofTheBaby,
    price: 1149,
  },
  {
    id: "usg-nt",
    name: "Ultrasound NT Scan (Weeks 11 to 13)",
    also: "NT Scan, Nuchal Scan",
    description: "Measures the baby's neck fold.",
    before: ofTheBaby,
    price: 1799,
  },
  {
    id: "usg-anomaly",
    name: "Ultrasound Anomaly Scan (Weeks 18 to 22)",
    also: "Anomaly Scan, Level 2 Scan, Level II Scan, TIFFA",
    description: "Looks at each organ of the baby.",
    before: ofTheBaby,
    price: 2499,
  },
  {
    id: "usg-growth",
    name: "Ultrasound Growth Scan",
    also: "Growth Scan, Obs Doppler, Growth Doppler, Foetal Doppler, Fetal Doppler, Fetal Well Being, USG FWB",
    description: "Shows how the baby grows and how much water it has.",
    before: ofTheBaby,
    price: 1499,
  },
  {
    id: "usg-neck",
    name: "Ultrasound Thyroid and Neck",
    also: "Neck USG, Thyroid Scan",
    description: "Looks at lumps in the neck and at the thyroid gland.",
    price: 1099,
  },
  {
    id: "usg-breast",
    name: "Ultrasound Breast",
    also: "Sonomammography, Sonomammogram",
    description: "Looks at a lump in the breast, above all below the age of 40.",
    price: 1249,
  },
  {
    id: "doppler-leg",
    name: "Doppler of the Legs",
    also: "DVT Scan, Color Doppler",
    description:
      "Looks for clots and for narrow vessels in the legs. One leg suddenly swollen and painful: go to a hospital now.",
    price: 2199,
  },
];

/**
 * As with X-rays, `labCatalogue` adds the question about pregnancy to every entry. The abdomen
 * shows all four parts of a text in order: what it is for, the fast of 6 hours, the creatinine
 * report with allergies and metformin, then pregnancy. The creatinine matters because contrast dye
 * leaves the body through the kidneys.
 */
const ctScans: readonly LabTest[] = [
  {
    id: "ct-head",
    name: "CT Head",
    also: "CT Brain",
    description: "Looks for bleeding after a fall. After a heavy blow or with signs of stroke call 112.",
    price: 2199,
  },
  {
    id: "ct-chest",
    name: "CT Chest (HRCT)",
    also: "CT Chest, HRCT, CT Thorax",
    description: "Shows the lungs far more closely than an X-ray.",
    price: 3499,
  },
  {
    id: "ct-abdomen",
    name: "CT Abdomen",
    also: "CT Whole Abdomen, CECT W A",
    description: "Looks closely at the organs of the belly, mostly with contrast dye.",
    fastingHours: 6,
    before: "Bring a creatinine report of the last month. Tell them about allergies and metformin.",
    price: 6499,
  },
  {
    id: "ct-kub",
    name: "CT KUB",
    also: "CT Urography, CT IVP",
    description: "Finds even small kidney stones.",
    before: fullBladder,
    price: 3499,
  },
  {
    id: "ct-sinus",
    name: "CT Sinuses (PNS)",
    also: "CT PNS, CT Sinuses, CT Paranasal Sinuses, CT Nose PNS",
    description: "Shows blocked sinuses before treatment or an operation.",
    price: 2499,
  },
];

/**
 * None of these has a `before`, as the warning about metal is the same for all and `labCatalogue`
 * adds it. If one scan needs more, put just the extra advice in its `before`; it will stand ahead
 * of the warning.
 */
const mris: readonly LabTest[] = [
  {
    id: "mri-brain",
    name: "MRI Brain",
    also: "MRI Head, CEMRI Brain",
    description: "Looks for the reason behind fits, long headaches or numbness.",
    price: 5999,
  },
  {
    id: "mri-back",
    name: "MRI Lower Back",
    also: "MRI Lumbar Spine, MRI L S Spine, MRI Lumbosacral Spine, MRI Spine, MRI Back, LS Spine MRI",
    description: "Shows a slipped disc that presses on a nerve.",
    price: 5999,
  },
  {
    id: "mri-neck",
    name: "MRI Neck",
    also: "MRI C Spine, Cervical Spine MRI, MRI Cx Spine",
    description: "Looks for the reason of pain or tingling that runs into the arm.",
    price: 5999,
  },
  {
    id: "mri-knee",
    name: "MRI Knee",
    description: "Shows torn ligaments and other harm inside the knee.",
    price: 5999,
  },
  {
    id: "mri-shoulder",
    name: "MRI Shoulder",
    description: "Shows torn tendons in a shoulder that will not lift.",
    price: 5999,
  },
];

/**
 * A mixed list, so nothing is added to all of it, and the two tests with X-rays name the risk
 * themselves. The treadmill test keeps its 2 hours without food inside `before` and not in
 * `fastingHours`; otherwise the standard sentence on water and diabetes medicine would appear
 * beside its own advice to ask the doctor about tablets.
 */
const otherScans: readonly LabTest[] = [
  {
    id: "ecg",
    name: "ECG",
    also: "EKG, Electrocardiogram",
    description: "Draws the heartbeat. With chest pain do not book it: call 112.",
    price: 249,
  },
  {
    id: "echo",
    name: "2D Echo (Ultrasound of the Heart)",
    also: "Echo, Echocardiography, Echocardiogram, ECHO Colour Doppler, 2D Echo Doppler",
    description: "Shows how strongly the heart pumps and whether the valves close.",
    price: 1699,
  },
  {
    id: "tmt",
    name: "Treadmill Test (TMT)",
    also: "TMT, Treadmill Test, Stress Test, Stress ECG, Exercise ECG",
    description: "Watches the heartbeat while you walk fast.",
    before:
      "Eat nothing for 2 hours before. Wear walking shoes. Ask your doctor which tablets to take that day.",
    price: 1249,
  },
  {
    id: "mammography",
    name: "Mammography",
    also: "Mammogram, Mammo",
    description: "Finds breast cancer early in women from 40.",
    before: `Best in the week after your period. Use no powder or deodorant that day. ${rays}`,
    price: 1699,
  },
  {
    id: "dexa",
    name: "Bone Density (DEXA)",
    also: "DEXA, BMD, Bone Density, Bone Densitometry, DXA, Bone Mineral Density",
    description: "Shows how easily your bones could break.",
    before: `Take no calcium tablet the day before. ${rays}`,
    price: 2199,
  },
  {
    id: "pft",
    name: "Lung Function Test (PFT)",
    also: "PFT, Spirometry, Lung Function Test, Pulmonary Function Test",
    description: "Shows asthma and narrow airways.",
    before: "Ask your doctor whether to leave out the inhaler that morning.",
    price: 899,
  },
  {
    id: "eeg",
    name: "EEG (Brain Waves)",
    also: "EEG, Electroencephalogram",
    description: "Draws the brain's waves after a fit or a faint.",
    before: "Wash your hair without oil. Take your medicines as always.",
    price: 1449,
  },
  {
    id: "nerve-test",
    name: "Nerve Test (NCV)",
    also: "NCV, NCS, Nerve Conduction Study, EMG, Nerve Conduction Velocity",
    description: "Finds the nerve behind tingling, numb or weak hands and feet.",
    before: "Use no cream or oil on arms and legs that day.",
    price: 2399,
  },
  {
    id: "hearing",
    name: "Hearing Test",
    also: "Audiometry, PTA, OAE, BERA, Newborn Hearing Screening, Audiogram",
    description: "Shows how well you, or your newborn, can hear.",
    before: "A baby should be fed and sleepy.",
    price: 749,
  },
  {
    id: "pap-smear",
    name: "HPV Test or Pap Smear",
    also: "HPV, PAP, LBC",
    description: "Finds changes of the cervix years before they become cancer.",
    before: "Not during your period. A doctor or nurse takes the sample at the centre.",
    price: 1199,
  },
  {
    id: "semen",
    name: "Semen Analysis",
    also: "Semen",
    description:
      "Counts the sperm and shows how they move. When a baby does not come, the reason is often on his side.",
    before: "No ejaculation for 2 to 7 days before. Give the sample at the lab.",
    price: 399,
  },
];

/**
 * `flat` joins the five lists into one array of the same objects. A new list of scans must be
 * added here and in `labCatalogue`, which reads the lists one by one. If it were missing here, the
 * screen would show its tests, but `needsCenter` would answer false for them and no package could
 * count them.
 */
const centerTests = [xrays, ultrasounds, ctScans, mris, otherScans].flat();
/**
 * Every test that can be booked alone, blood tests first. Packages are not among them, so a
 * package id inside another package would add neither price nor name. This order, and not that of
 * a package's `tests`, decides how the parts are listed: the fever package puts urine last, but
 * the screen names it second, right after the blood count.
 */
export const singles = [...bloodTests, ...centerTests];

/** Needs a machine that nobody brings home. */
export const needsCenter = (id: string) => centerTests.some((test) => test.id === id);

/** A package costs half of what its tests cost alone. */
export const packagePrice = (testsAlone: number) => Math.round(testsAlone / 20) * 10;

/**
 * Runs once, when the module loads, so `packages`, `singles` and `packagePrice` must all be
 * defined above it. A changed price of a single test carries over to each package that holds it,
 * with nothing to edit here. The spread copies each package, and `packages` itself stays without
 * prices.
 */
export const pricedPackages: readonly LabTest[] = packages.map((one) => {
  // Goes through `singles` and not through the package's ids. An id written twice in a package is
  // therefore paid once, and an unknown id adds nothing and raises no error, which makes the
  // package too cheap. The `!` relies on every package having `tests`; without it, this line
  // throws while loading. For the fever package: 299 + 120 + 429 + 899 + 249 + 399 = 2395.
  const sum = singles.reduce((total, { id, price }) => total + (one.tests!.includes(id) ? price : 0), 0);
  // Dividing by 20 and multiplying by 10 halves the sum and rounds it to full tens of rupees. The
  // fever package's 2395 becomes 119.75, then 120, then 1200. An exact middle goes up: 2190 gives
  // 109.5, and so 1100.
  return { ...one, price: packagePrice(sum) };
});

/** The lists of the lab-tests screen. */
export function labCatalogue(): LabTestCatalogue {
  // Joins the texts in a fixed order: purpose, fast, own preparation, then what holds for the
  // whole list. `filter(Boolean)` removes the missing ones, so no "undefined" or double space gets
  // into the sentence. The parts of a package are renamed on the way in, because `tests` is
  // already the list being mapped. For a single test `parts` is undefined and spreading it adds
  // nothing, so the result has no `tests` key at all.
  const items = (tests: readonly LabTest[], beforeAll?: string) =>
    tests.map(({ id, name, description, fastingHours, before, price, tests: parts }) => ({
      id,
      name,
      description: [description, fasting(fastingHours), before, beforeAll].filter(Boolean).join(" "),
      price,
      ...(parts && { tests: singles.filter((test) => parts.includes(test.id)).map((test) => test.name) }),
    }));
  // The keys have to match `LabTestCatalogue`. The second argument marks the lists where one
  // warning holds for every entry: X-ray and CT get `rays`, MRI gets `metal`. Packages come from
  // `pricedPackages`, as the plain `packages` have no price. All objects and arrays are built anew
  // on each call, so a caller that changes them does not touch the lists above.
  return {
    home_tests: { blood_tests: items(bloodTests), health_packages: items(pricedPackages) },
    center_tests: {
      xray: items(xrays, rays),
      ultrasound: items(ultrasounds),
      ct_scan: items(ctScans, rays),
      mri: items(mris, metal),
      other_scans: items(otherScans),
    },
  };
}
