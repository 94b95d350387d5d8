import {
  ALL_CONDITIONS,
  type FamilyHistoryCondition,
  type FamilyHistoryMember,
  type GeneticRiskFactor,
} from "@/domain/familyHistory";
import { know, unsure } from "./know";

/** Caught, not inherited: they say nothing about the family's risks. */
const infections = /^(tuberculosis|hepatitis|hiv_aids|malaria|dengue|typhoid|covid_long)$/;

/** Other words that papers have for a condition of the catalogue. The first that fits counts. */
const also: Partial<Record<string, RegExp>> = {
  gestational_diabetes: /gestational diab|diabetes (in|of) pregnancy/i,
  diabetes_type1: /type ?(1|i) diab|diabetes.*type ?(1|i)\b|juvenile diab|\bt1dm\b/i,
  diabetes_type2: /diabet|\bt2dm\b/i,
  hypertension: /hypertens|high blood pressure|\bhtn\b/i,
  heart_disease: /heart failure|cardiac arrest/i,
  heart_attack: /heart attack|myocardial infarct|\bn?stemi\b/i,
  coronary_artery: /coronary|angina|isch(a)?emic heart|\b(cad|ihd)\b/i,
  high_cholesterol: /cholesterol|lipid/i,
  arrhythmia: /arrhythmia|atrial fib/i,
  thyroid_hyper: /hyperthyroid|overactive thyroid|graves/i,
  thyroid_hypo: /hypothyroid|underactive thyroid|hashimoto/i,
  copd: /\bcopd\b|chronic obstructive/i,
  chronic_kidney: /kidney disease|\bckd\b/i,
  colon_cancer: /(colon|colorectal|bowel) cancer/i,
  epilepsy: /epilep|seizure/i,
  depression: /depress/i,
  cirrhosis: /cirrhosis/i,
  fatty_liver: /fatty liver|nafld|steatosis/i,
  anemia: /an(a)?emia/i,
};

/** The condition of the catalogue that a text names; what is only suspected is none. */
function conditionIn(words: string) {
  if (unsure.test(words)) return undefined;
  const text = words.toLowerCase().replace(/heat ?stroke/, "");
  const id = Object.keys(also).find((one) => also[one]!.test(text));
  const shortNameOf = (name: string) => name.toLowerCase().replace(/ \(.*|\/.*/, "");
  return ALL_CONDITIONS.find((one) =>
    id ? one.id === id : new RegExp(`\\b${shortNameOf(one.name)}\\b`).test(text),
  );
}

/** What a relative has or had, and what they died of. */
export function illnessesOf({ conditions, causeOfDeath = "" }: FamilyHistoryMember) {
  const cause = conditionIn(causeOfDeath);
  const isNew = cause && !conditions.some(({ id }) => id === cause.id);
  return isNew ? [...conditions, { ...cause, isCustom: undefined }] : conditions;
}

/** The conditions of the catalogue that a relative's papers name. */
export function inheritedIn(diagnoses: readonly string[], today: Date): FamilyHistoryCondition[] {
  const { issues } = know({ diagnoses: diagnoses.map((name) => ({ name })) }, today);
  const found = issues.flatMap(({ issue }) => conditionIn(issue) ?? []);
  return [...new Set(found)].map(({ category: _, ...condition }) => ({ ...condition, ageOfOnset: "" }));
}

const rank = { high: 0, moderate: 1, low: 2 };

/** What runs in a family. Parents, brothers and sisters weigh more than grandparents. */
export function geneticRisksOf(family: readonly FamilyHistoryMember[]): GeneticRiskFactor[] {
  const groups = new Map<string, { condition: string; relatives: Set<FamilyHistoryMember> }>();
  for (const member of family)
    for (const { id, name, isCustom } of illnessesOf(member)) {
      if (infections.test(id)) continue;
      const key = isCustom ? name.trim().toLowerCase() : id;
      const group = groups.get(key) ?? { condition: name, relatives: new Set() };
      group.relatives.add(member);
      groups.set(key, group);
    }
  return [...groups.values()]
    .map(({ condition, relatives }) => {
      const near = [...relatives].filter(({ relationship }) => !relationship.includes("grand")).length;
      const riskLevel = near > 1 ? ("high" as const) : near ? ("moderate" as const) : ("low" as const);
      return { condition, familyOccurrences: relatives.size, riskLevel };
    })
    .sort((a, b) => rank[a.riskLevel] - rank[b.riskLevel] || b.familyOccurrences - a.familyOccurrences);
}
