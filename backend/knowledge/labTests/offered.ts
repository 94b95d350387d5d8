interface Offer {
  /** Its kind, as a rate card names it. */
  category: string;
  shortName?: string;
  /** The lab values that it measures, by their ids. */
  values?: string;
  /** What it tells in words, where it measures none. */
  tells?: string;
  /** Until the report, where it takes longer than the laboratory's others. */
  hours?: number;
}

/**
 * What every laboratory offers, besides the packages that are made of it. The names, the prices and how to prepare are
 * those of the catalogue, which has the same ids.
 */
export const offered: Readonly<Record<string, Offer>> = {
  cbc: { category: "Blood", values: "hemoglobin, rbc, wbc, platelets, hematocrit, mcv" },
  hba1c: { category: "Diabetes", shortName: "Average sugar of three months", values: "hba1c" },
  "glucose-fasting": { category: "Diabetes", shortName: "FBS", values: "glucoseFasting" },
  "glucose-pp": {
    category: "Diabetes",
    shortName: "PPBS, two hours after you begin to eat",
    values: "glucoseAfterMeal",
  },
  lipid: { category: "Heart", shortName: "Cholesterol", values: "cholesterol, ldl, hdl, triglycerides" },
  lft: {
    category: "Liver",
    values: "bilirubin, bilirubinDirect, alt, ast, alp, protein, albumin",
  },
  kft: {
    category: "Kidney",
    values: "creatinine, egfr, urea, uricAcid, sodium, potassium, chloride, calcium",
  },
  thyroid: { category: "Thyroid", values: "tsh, t3, t4" },
  tsh: { category: "Thyroid", values: "tsh" },
  vitd: { category: "Vitamins", values: "vitaminD", hours: 24 },
  vitb12: { category: "Vitamins", values: "vitaminB12", hours: 24 },
  iron: { category: "Blood", values: "iron, ferritin", tells: "Iron-binding capacity (TIBC)", hours: 24 },
  ferritin: { category: "Blood", values: "ferritin", hours: 24 },
  "blood-group": { category: "Blood", tells: "ABO group, Rh factor" },
  calcium: { category: "Bones", values: "calcium" },
  esr: { category: "Infection", values: "esr" },
  crp: { category: "Infection", values: "crp" },
  malaria: { category: "Infection", values: "malaria" },
  dengue: { category: "Infection", values: "dengue" },
  typhoid: { category: "Infection", values: "typhoid" },
  "blood-culture": {
    category: "Infection",
    tells: "Growth of germs, Antibiotics that work",
    hours: 120,
  },
  urine: {
    category: "Urine",
    values: "urineProtein, urineGlucose, urineBlood, urinePusCells",
  },
  "urine-culture": { category: "Urine", tells: "Growth of germs, Antibiotics that work", hours: 72 },
  "urine-acr": { category: "Kidney", values: "urineAlbumin" },
  "glucose-tolerance": {
    category: "Diabetes",
    shortName: "OGTT, takes two hours",
    tells: "Sugar before the drink, Sugar after one hour, Sugar after two hours",
  },
  ecg: { category: "Heart", shortName: "With chest pain call 112 instead", tells: "Heart rhythm" },
  "xray-chest": {
    category: "Imaging",
    shortName: "Tell them if you may be pregnant",
    tells: "Lungs, Size of the heart",
  },
};
