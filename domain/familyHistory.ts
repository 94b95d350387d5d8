/** Relatives by blood whose illnesses say something about one's own risks. */
export const FAMILY_RELATIONSHIPS = [
  { id: "father", name: "Father", icon: "👨" },
  { id: "mother", name: "Mother", icon: "👩" },
  { id: "brother", name: "Brother", icon: "👦" },
  { id: "sister", name: "Sister", icon: "👧" },
  { id: "paternal_grandfather", name: "Paternal Grandfather", icon: "👴" },
  { id: "paternal_grandmother", name: "Paternal Grandmother", icon: "👵" },
  { id: "maternal_grandfather", name: "Maternal Grandfather", icon: "👴" },
  { id: "maternal_grandmother", name: "Maternal Grandmother", icon: "👵" },
] as const;

export type FamilyRelationship = (typeof FAMILY_RELATIONSHIPS)[number]["id"];

/** A condition of the catalogue, or one that a person has typed. */
export interface FamilyHistoryCondition {
  /** Of the catalogue; "other_" and the milliseconds of its making for a typed one. */
  id: string;
  name: string;
  icon: string;
  /** Of one that was found by searching. */
  category?: string;
  /** Of a typed one. */
  isCustom?: true;
  /** Years, as typed. */
  ageOfOnset: string;
  /** Of the paper that told of it. */
  recordId?: string;
}

/** A relative by blood, and what they have or had. */
export interface FamilyHistoryMember {
  name: string;
  /** DD/MM/YYYY, or as much of it as was typed. */
  dateOfBirth: string;
  relationship: FamilyRelationship;
  /** Living where it is missing. */
  isAlive?: boolean;
  causeOfDeath?: string;
  conditions: FamilyHistoryCondition[];
  /** Given by the app. */
  id: string;
}

export interface GeneticRiskFactor {
  condition: string;
  /** How many relatives have it. */
  familyOccurrences: number;
  riskLevel: "high" | "moderate" | "low";
}

export interface CatalogueCondition {
  id: string;
  name: string;
  icon: string;
}

/** What runs in families, and what doctors ask about. */
export const CONDITION_CATEGORIES: readonly { name: string; conditions: readonly CatalogueCondition[] }[] = [
  {
    name: "Cardiovascular",
    conditions: [
      { id: "heart_disease", name: "Heart Disease", icon: "❤️" },
      { id: "hypertension", name: "Hypertension (High BP)", icon: "🩸" },
      { id: "stroke", name: "Stroke", icon: "🧠" },
      { id: "heart_attack", name: "Heart Attack (MI)", icon: "💔" },
      { id: "arrhythmia", name: "Arrhythmia", icon: "💓" },
      { id: "coronary_artery", name: "Coronary Artery Disease", icon: "🫀" },
      { id: "cardiomyopathy", name: "Cardiomyopathy", icon: "❣️" },
      { id: "congenital_heart", name: "Congenital Heart Defect", icon: "🩺" },
      { id: "high_cholesterol", name: "High Cholesterol", icon: "🧪" },
      { id: "deep_vein_thrombosis", name: "Deep Vein Thrombosis", icon: "🦵" },
    ],
  },
  {
    name: "Metabolic & Endocrine",
    conditions: [
      { id: "diabetes_type1", name: "Type 1 Diabetes", icon: "💉" },
      { id: "diabetes_type2", name: "Type 2 Diabetes", icon: "🍬" },
      { id: "gestational_diabetes", name: "Gestational Diabetes", icon: "🤰" },
      { id: "thyroid_hyper", name: "Hyperthyroidism", icon: "🦋" },
      { id: "thyroid_hypo", name: "Hypothyroidism", icon: "🦋" },
      { id: "obesity", name: "Obesity", icon: "⚖️" },
      { id: "pcos", name: "PCOS", icon: "♀️" },
      { id: "metabolic_syndrome", name: "Metabolic Syndrome", icon: "🔬" },
      { id: "gout", name: "Gout", icon: "🦶" },
      { id: "adrenal_disorders", name: "Adrenal Disorders", icon: "⚡" },
    ],
  },
  {
    name: "Cancer",
    conditions: [
      { id: "breast_cancer", name: "Breast Cancer", icon: "🎀" },
      { id: "lung_cancer", name: "Lung Cancer", icon: "🫁" },
      { id: "colon_cancer", name: "Colon/Colorectal Cancer", icon: "🎗️" },
      { id: "prostate_cancer", name: "Prostate Cancer", icon: "♂️" },
      { id: "ovarian_cancer", name: "Ovarian Cancer", icon: "♀️" },
      { id: "pancreatic_cancer", name: "Pancreatic Cancer", icon: "🔶" },
      { id: "leukemia", name: "Leukemia", icon: "🩸" },
      { id: "lymphoma", name: "Lymphoma", icon: "💜" },
      { id: "skin_cancer", name: "Skin Cancer/Melanoma", icon: "☀️" },
      { id: "stomach_cancer", name: "Stomach Cancer", icon: "🟠" },
      { id: "liver_cancer", name: "Liver Cancer", icon: "🫀" },
      { id: "brain_cancer", name: "Brain Cancer", icon: "🧠" },
      { id: "thyroid_cancer", name: "Thyroid Cancer", icon: "🦋" },
      { id: "kidney_cancer", name: "Kidney Cancer", icon: "🫘" },
      { id: "bladder_cancer", name: "Bladder Cancer", icon: "💧" },
    ],
  },
  {
    name: "Respiratory",
    conditions: [
      { id: "asthma", name: "Asthma", icon: "🌬️" },
      { id: "copd", name: "COPD", icon: "🫁" },
      { id: "pulmonary_fibrosis", name: "Pulmonary Fibrosis", icon: "🩻" },
      { id: "sleep_apnea", name: "Sleep Apnea", icon: "😴" },
      { id: "emphysema", name: "Emphysema", icon: "💨" },
      { id: "cystic_fibrosis", name: "Cystic Fibrosis", icon: "🧬" },
      { id: "tuberculosis", name: "Tuberculosis (TB)", icon: "🦠" },
    ],
  },
  {
    name: "Neurological",
    conditions: [
      { id: "alzheimers", name: "Alzheimer's Disease", icon: "🧓" },
      { id: "dementia", name: "Dementia (Other)", icon: "🧠" },
      { id: "parkinsons", name: "Parkinson's Disease", icon: "🤲" },
      { id: "epilepsy", name: "Epilepsy/Seizures", icon: "⚡" },
      { id: "multiple_sclerosis", name: "Multiple Sclerosis", icon: "🔷" },
      { id: "huntingtons", name: "Huntington's Disease", icon: "🧬" },
      { id: "als", name: "ALS (Lou Gehrig's)", icon: "🎗️" },
      { id: "migraine", name: "Chronic Migraine", icon: "🤕" },
      { id: "neuropathy", name: "Peripheral Neuropathy", icon: "🦶" },
      { id: "cerebral_palsy", name: "Cerebral Palsy", icon: "♿" },
    ],
  },
  {
    name: "Mental Zidezu",
    conditions: [
      { id: "depression", name: "Depression", icon: "😔" },
      { id: "anxiety", name: "Anxiety Disorder", icon: "😰" },
      { id: "bipolar", name: "Bipolar Disorder", icon: "🎭" },
      { id: "schizophrenia", name: "Schizophrenia", icon: "💭" },
      { id: "ocd", name: "OCD", icon: "🔄" },
      { id: "ptsd", name: "PTSD", icon: "💔" },
      { id: "eating_disorder", name: "Eating Disorders", icon: "🍽️" },
      { id: "addiction", name: "Addiction/Substance Abuse", icon: "⚠️" },
      { id: "adhd", name: "ADHD", icon: "🎯" },
      { id: "autism", name: "Autism Spectrum", icon: "🧩" },
    ],
  },
  {
    name: "Musculoskeletal",
    conditions: [
      { id: "osteoarthritis", name: "Osteoarthritis", icon: "🦴" },
      { id: "rheumatoid_arthritis", name: "Rheumatoid Arthritis", icon: "🤲" },
      { id: "osteoporosis", name: "Osteoporosis", icon: "🦴" },
      { id: "scoliosis", name: "Scoliosis", icon: "🔀" },
      { id: "muscular_dystrophy", name: "Muscular Dystrophy", icon: "💪" },
      { id: "lupus", name: "Lupus (SLE)", icon: "🦋" },
      { id: "fibromyalgia", name: "Fibromyalgia", icon: "😣" },
      { id: "ankylosing_spondylitis", name: "Ankylosing Spondylitis", icon: "🔗" },
    ],
  },
  {
    name: "Digestive & Liver",
    conditions: [
      { id: "crohns", name: "Crohn's Disease", icon: "🔴" },
      { id: "ulcerative_colitis", name: "Ulcerative Colitis", icon: "🔵" },
      { id: "ibs", name: "IBS", icon: "😖" },
      { id: "celiac", name: "Celiac Disease", icon: "🌾" },
      { id: "cirrhosis", name: "Liver Cirrhosis", icon: "🫀" },
      { id: "hepatitis", name: "Hepatitis (B/C)", icon: "🦠" },
      { id: "fatty_liver", name: "Fatty Liver Disease", icon: "🫀" },
      { id: "gallstones", name: "Gallstones", icon: "💎" },
      { id: "pancreatitis", name: "Pancreatitis", icon: "🔶" },
      { id: "gerd", name: "GERD/Acid Reflux", icon: "🔥" },
    ],
  },
  {
    name: "Kidney & Urinary",
    conditions: [
      { id: "chronic_kidney", name: "Chronic Kidney Disease", icon: "🫘" },
      { id: "kidney_stones", name: "Kidney Stones", icon: "💎" },
      { id: "polycystic_kidney", name: "Polycystic Kidney Disease", icon: "🫘" },
      { id: "kidney_failure", name: "Kidney Failure/Dialysis", icon: "💉" },
      { id: "urinary_incontinence", name: "Urinary Incontinence", icon: "💧" },
    ],
  },
  {
    name: "Blood & Immune",
    conditions: [
      { id: "anemia", name: "Anemia", icon: "🩸" },
      { id: "sickle_cell", name: "Sickle Cell Disease", icon: "🔴" },
      { id: "thalassemia", name: "Thalassemia", icon: "🩸" },
      { id: "hemophilia", name: "Hemophilia", icon: "💉" },
      { id: "hiv_aids", name: "HIV/AIDS", icon: "🎗️" },
      { id: "autoimmune", name: "Autoimmune Disease (Other)", icon: "🛡️" },
      { id: "psoriasis", name: "Psoriasis", icon: "🔴" },
      { id: "eczema", name: "Eczema/Atopic Dermatitis", icon: "🩹" },
    ],
  },
  {
    name: "Eye & Ear",
    conditions: [
      { id: "glaucoma", name: "Glaucoma", icon: "👁️" },
      { id: "macular_degeneration", name: "Macular Degeneration", icon: "👁️" },
      { id: "cataracts", name: "Cataracts", icon: "👓" },
      { id: "retinitis", name: "Retinitis Pigmentosa", icon: "🌙" },
      { id: "color_blindness", name: "Color Blindness", icon: "🎨" },
      { id: "hearing_loss", name: "Hereditary Hearing Loss", icon: "👂" },
    ],
  },
  {
    name: "Genetic & Chromosomal",
    conditions: [
      { id: "down_syndrome", name: "Down Syndrome", icon: "💛" },
      { id: "turners_syndrome", name: "Turner's Syndrome", icon: "♀️" },
      { id: "klinefelter", name: "Klinefelter's Syndrome", icon: "♂️" },
      { id: "marfan", name: "Marfan Syndrome", icon: "📏" },
      { id: "ehlers_danlos", name: "Ehlers-Danlos Syndrome", icon: "🤸" },
      { id: "neurofibromatosis", name: "Neurofibromatosis", icon: "🧬" },
      { id: "fragile_x", name: "Fragile X Syndrome", icon: "🧬" },
      { id: "wilsons_disease", name: "Wilson's Disease", icon: "🟤" },
      { id: "hemochromatosis", name: "Hemochromatosis", icon: "🩸" },
    ],
  },
  {
    name: "Reproductive",
    conditions: [
      { id: "endometriosis", name: "Endometriosis", icon: "♀️" },
      { id: "uterine_fibroids", name: "Uterine Fibroids", icon: "♀️" },
      { id: "infertility", name: "Infertility", icon: "🌸" },
      { id: "preeclampsia", name: "Preeclampsia History", icon: "🤰" },
      { id: "miscarriage", name: "Recurrent Miscarriage", icon: "💔" },
      { id: "erectile_dysfunction", name: "Erectile Dysfunction", icon: "♂️" },
    ],
  },
  {
    name: "Infectious Diseases",
    conditions: [
      { id: "malaria", name: "Malaria (Recurrent)", icon: "🦟" },
      { id: "dengue", name: "Dengue (Recurrent)", icon: "🦟" },
      { id: "typhoid", name: "Typhoid (Recurrent)", icon: "🦠" },
      { id: "covid_long", name: "Long COVID", icon: "😷" },
    ],
  },
];

/** All of them in one list, each with the name of its category. */
export const ALL_CONDITIONS = CONDITION_CATEGORIES.flatMap(({ name: category, conditions }) =>
  conditions.map((condition) => ({ ...condition, category })),
);
