/** The packages that are booked for a visit at home. */
export const AT_HOME_PACKAGES = [
  {
    id: "cbc",
    name: "Complete Blood Count (CBC)",
    price: 199,
    description: "Full blood analysis including RBC, WBC, platelets",
  },
  {
    id: "lipid",
    name: "Lipid Profile",
    price: 349,
    description: "Cholesterol, triglycerides, HDL, LDL levels",
  },
  {
    id: "diabetes",
    name: "Diabetes Panel",
    price: 299,
    description: "Fasting glucose, HbA1c, insulin levels",
  },
  { id: "thyroid", name: "Thyroid Profile", price: 449, description: "TSH, T3, T4 hormone levels" },
  {
    id: "kidney",
    name: "Kidney Function Test",
    price: 399,
    description: "Creatinine, BUN, uric acid levels",
  },
  {
    id: "liver",
    name: "Liver Function Test",
    price: 399,
    description: "SGOT, SGPT, bilirubin, alkaline phosphatase",
  },
  {
    id: "vitamin",
    name: "Vitamin Panel",
    price: 699,
    description: "Vitamin D, B12, folic acid, iron levels",
  },
  {
    id: "full-body",
    name: "Full Body Checkup",
    price: 1499,
    description: "Comprehensive 70+ parameter health checkup",
  },
  {
    id: "senior",
    name: "Senior Citizen Package",
    price: 1999,
    description: "Complete checkup designed for 60+ age group",
  },
  { id: "covid", name: "COVID-19 RT-PCR", price: 499, description: "ICMR approved COVID-19 test" },
] as const;
