import type { ClassId, MedicineName } from "./classes";

/** Food and drink that some medicines do not go with. */
export const FOODS = {
  Alcohol: "Beer, Wine, Whisky, Rum, Vodka, Brandy, Toddy, Daru, Daaru, Sharab, Sharaab, Liquor",
  Grapefruit: "Grapefruit juice, Chakotra, Pomelo",
  "Green leaves": "Spinach, Palak, Methi leaves, Green leafy vegetables",
  "Milk and curd": "Milk, Curd, Dahi, Paneer, Lassi, Buttermilk",
  "Tea and coffee": "Tea, Chai, Coffee",
  "Low-sodium salt": "Low sodium salt, Salt substitute",
  "Contrast dye":
    "Contrast, CT contrast, Dye for a scan, Iodine contrast, Contrast scan, CT scan with contrast",
} as const;

/** Medicines that behave alike towards others, by name, class or group. */
const groupRows = {
  anticoagulant: ["vitaminKBlocker", "directAnticoagulant", "heparin"],
  bloodThinner: ["antiplatelet", "anticoagulant"],
  kidneyPressure: ["aceInhibitor", "arb"],
  pressureMedicine: [
    "kidneyPressure",
    "betaBlocker",
    "calciumBlocker",
    "rateCalciumBlocker",
    "pressureTablet",
  ],
  alphaBlocker: ["prostate", "Prazosin"],
  /** They block the liver enzyme CYP3A4, so that other medicines pile up. */
  slowsLiver: ["Clarithromycin", "Erythromycin", "Itraconazole", "HIV medicine with ritonavir"],
  /** They drive the liver, so that other medicines are gone too early. */
  drivesLiver: ["Rifampicin", "Carbamazepine", "Phenytoin", "Phenobarbital", "St. John's wort"],
  /** They lengthen the QT interval of the heart. */
  disturbsRhythm: [
    "disturbsRhythmMost",
    "macrolide",
    "Levofloxacin",
    "Ofloxacin",
    "Fluconazole",
    "Ondansetron",
    "Domperidone",
    "Quetiapine",
    "Clozapine",
    "Escitalopram",
    "Citalopram",
    "Hydroxyzine",
    "Hydroxychloroquine",
    "Chloroquine",
    "Artemether and lumefantrine",
  ],
  disturbsRhythmMost: ["Amiodarone", "Haloperidol", "Moxifloxacin"],
  raisesSerotonin: ["ssri", "antidepressant"],
  blocksMao: ["Linezolid", "Rasagiline", "Selegiline", "MAO inhibitor"],
  makesSleepy: [
    "opioid",
    "calmer",
    "muscleRelaxant",
    "nervePain",
    "sleepyAllergyTablet",
    "antipsychotic",
    "Amitriptyline",
    "Nortriptyline",
    "Mirtazapine",
    "Phenobarbital",
    "Clobazam",
    "Cinnarizine",
    "Flunarizine",
    "Doxylamine",
  ],
  lowersSugar: ["sulfonylurea", "insulin"],
  diabetesMedicine: ["metformin", "lowersSugar", "gliptin", "gliflozin", "glitazone", "starchBlocker"],
  /** Minerals cling to other medicines in the stomach. */
  binds: ["Calcium", "Iron", "Magnesium", "Zinc", "Antacid", "Sucralfate", "Multivitamin"],
  birthControl: ["Combined birth control pill", "Levonorgestrel (emergency pill)"],
  transplant: ["Tacrolimus", "Ciclosporin"],
  /** Taken for some days, and then no more. */
  shortCourse: [
    "paracetamol",
    "painkiller",
    "opioid",
    "muscleRelaxant",
    "penicillin",
    "cephalosporin",
    "macrolide",
    "quinolone",
    "tetracycline",
    "nitroimidazole",
    "antibiotic",
    "antiviral",
    "antifungal",
    "antimalarial",
    "dewormer",
    "nauseaMedicine",
    "crampMedicine",
    "motionStopper",
    "rehydration",
    "coughMedicine",
    "noseMedicine",
  ],
  /** Some take them for years, but for two weeks at most where a paper says so. PHYSICIAN: are these all? */
  shortIfSaid: [
    "steroid",
    "calmer",
    "bleedingStopper",
    "femaleHormone",
    "acidBlocker",
    "acidReducer",
    "antacid",
    "allergyTablet",
    "sleepyAllergyTablet",
    "laxative",
    "digestion",
  ],
  /** Nobody takes them for some days only. */
  forGood: [
    "antiplatelet",
    "vitaminKBlocker",
    "directAnticoagulant",
    "pressureMedicine",
    "statin",
    "fatMedicine",
    "diabetesMedicine",
    "thyroidHormone",
    "antithyroid",
    "Levetiracetam",
  ],
  /** Nobody takes them more often: whoever does can bleed, or has a racing heart. */
  onceADay: ["vitaminKBlocker", "thyroidHormone"],
  twiceADay: ["directAnticoagulant", "Digoxin", "Ticagrelor"],
  injectedAntibiotic: ["Gentamicin", "Amikacin", "Vancomycin"],
  steroidSpray: ["Budesonide", "Fluticasone", "Mometasone", "Beclometasone"],
} as const;

type Group = keyof typeof groupRows;

export type Subject = MedicineName | ClassId | Group;

const GROUPS: Record<Group, readonly Subject[]> = groupRows;

/** A medicine, or a food. */
export interface Thing {
  name: string;
  class?: ClassId;
}

export const isOne = (thing: Thing, subjects: readonly string[]): boolean =>
  subjects.some(
    (subject) =>
      thing.name === subject ||
      thing.class === subject ||
      (subject in GROUPS && isOne(thing, GROUPS[subject as Group])),
  );
