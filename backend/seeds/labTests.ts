interface LabTest {
  testId: string;
  testName: string;
  shortName?: string;
  category: string;
  price: number;
  parameters: string;
  fastingHours?: number;
  /** When it takes longer than the laboratory's other reports. */
  hours?: number;
  /** Needs a machine or several hours at the laboratory. */
  centerOnly?: boolean;
}

/** What every laboratory offers. */
export const labTests: readonly LabTest[] = [
  {
    testId: "cbc",
    testName: "Complete Blood Count",
    shortName: "CBC",
    category: "Blood",
    price: 350,
    parameters: "Haemoglobin, Red cells, White cells, Platelets, Cell size (MCV)",
  },
  {
    testId: "hba1c",
    testName: "HbA1c",
    shortName: "Average sugar of three months",
    category: "Diabetes",
    price: 450,
    parameters: "HbA1c, Estimated average sugar",
  },
  {
    testId: "glucose-fasting",
    testName: "Fasting Blood Sugar",
    shortName: "FBS",
    category: "Diabetes",
    price: 90,
    parameters: "Blood sugar",
    fastingHours: 8,
  },
  {
    testId: "glucose-pp",
    testName: "Blood Sugar after a Meal",
    shortName: "PPBS, two hours after you begin to eat",
    category: "Diabetes",
    price: 90,
    parameters: "Blood sugar",
  },
  {
    testId: "lipid",
    testName: "Lipid Profile",
    shortName: "Cholesterol",
    category: "Heart",
    price: 600,
    parameters: "Total cholesterol, LDL, HDL, Triglycerides",
    fastingHours: 10,
  },
  {
    testId: "lft",
    testName: "Liver Function Test",
    shortName: "LFT",
    category: "Liver",
    price: 700,
    parameters: "Bilirubin, SGOT (AST), SGPT (ALT), Alkaline phosphatase, Albumin, Total protein",
  },
  {
    testId: "kft",
    testName: "Kidney Function Test",
    shortName: "KFT",
    category: "Kidney",
    price: 700,
    parameters: "Creatinine, eGFR, Urea, Uric acid, Sodium, Potassium",
  },
  {
    testId: "thyroid",
    testName: "Thyroid Profile",
    shortName: "T3, T4, TSH",
    category: "Thyroid",
    price: 500,
    parameters: "T3, T4, TSH",
  },
  {
    testId: "vitd",
    testName: "Vitamin D",
    category: "Vitamins",
    price: 1300,
    parameters: "25-hydroxyvitamin D",
    hours: 24,
  },
  {
    testId: "vitb12",
    testName: "Vitamin B12",
    category: "Vitamins",
    price: 950,
    parameters: "Vitamin B12",
    hours: 24,
  },
  {
    testId: "iron",
    testName: "Iron Studies",
    category: "Blood",
    price: 850,
    parameters: "Iron, Ferritin, Iron-binding capacity, Transferrin saturation",
    fastingHours: 8,
    hours: 24,
  },
  {
    testId: "calcium",
    testName: "Calcium",
    category: "Bones",
    price: 220,
    parameters: "Total calcium",
  },
  {
    testId: "crp",
    testName: "C-Reactive Protein",
    shortName: "CRP",
    category: "Infection",
    price: 450,
    parameters: "CRP",
  },
  {
    testId: "malaria",
    testName: "Malaria Test",
    category: "Infection",
    price: 300,
    parameters: "Blood smear, Rapid antigen test",
  },
  {
    testId: "dengue",
    testName: "Dengue NS1 Antigen",
    shortName: "For the first five days of fever",
    category: "Infection",
    price: 600,
    parameters: "NS1 antigen",
  },
  {
    testId: "blood-culture",
    testName: "Blood Culture",
    shortName: "Finds typhoid and other germs",
    category: "Infection",
    price: 950,
    parameters: "Growth of germs, Antibiotics that work",
    hours: 120,
  },
  {
    testId: "urine",
    testName: "Urine Routine",
    category: "Urine",
    price: 150,
    parameters: "Protein, Sugar, Pus cells, Blood",
  },
  {
    testId: "urine-culture",
    testName: "Urine Culture",
    category: "Urine",
    price: 600,
    parameters: "Growth of germs, Antibiotics that work",
    hours: 72,
  },
  {
    testId: "urine-acr",
    testName: "Urine Albumin-Creatinine Ratio",
    shortName: "ACR, early sign of kidney trouble",
    category: "Kidney",
    price: 500,
    parameters: "Albumin, Creatinine, Ratio",
  },
  {
    testId: "blood-group",
    testName: "Blood Group",
    category: "Blood",
    price: 120,
    parameters: "ABO group, Rh factor",
  },
  {
    testId: "glucose-tolerance",
    testName: "Glucose Tolerance Test",
    shortName: "OGTT, stay for two hours",
    category: "Diabetes",
    price: 400,
    parameters: "Sugar before the drink, Sugar after one hour, Sugar after two hours",
    fastingHours: 8,
    centerOnly: true,
  },
  {
    testId: "ecg",
    testName: "ECG",
    category: "Heart",
    price: 300,
    parameters: "Heart rhythm",
    centerOnly: true,
  },
  {
    testId: "xray-chest",
    testName: "Chest X-Ray",
    shortName: "Pregnant? Tell us first",
    category: "Imaging",
    price: 400,
    parameters: "Lungs, Size of the heart",
    centerOnly: true,
  },
];

/** A package costs a quarter less than its tests. */
export const packages: readonly [testId: string, testName: string, tests: string][] = [
  ["health-check", "Basic Health Check", "cbc, glucose-fasting, lipid, lft, kft, urine"],
  ["diabetes-check", "Diabetes Check", "glucose-fasting, glucose-pp, hba1c, lipid, kft, urine-acr"],
  ["heart-check", "Heart Risk Check", "lipid, hba1c, kft, crp"],
  ["women-check", "Women's Health Check", "cbc, thyroid, iron, calcium, vitd, vitb12"],
  ["senior-check", "Senior Health Check", "cbc, hba1c, lipid, lft, kft, thyroid, vitd, vitb12, urine"],
  ["fever-check", "Fever Check", "cbc, crp, malaria, dengue, urine"],
];
