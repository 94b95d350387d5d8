import type { AssessmentAnswers } from "@/domain/assessment";
import type { Soon } from "../labReports/values";
import { factsOf } from "../medicines/card";
import { MEDICINES } from "../medicines/classes";
import { WEIGHTS } from "../norms";
import { findingsFor } from "../papers/findings";

/** All that is stored about one person; whatever is not known stays away. Dates are ISO dates. */
export interface Person {
  age?: number | null;
  gender?: string;
  /** From profile and records. A record gives its date, so that a fever of last year is past. */
  diagnoses?: readonly { name: string; on?: string }[];
  /** No illness, and yet it changes what is safe: a pregnancy, a birth. */
  stages?: readonly { name: string; on?: string }[];
  /** Normal results too: a newer normal one settles an older finding. */
  tests?: readonly TestValue[];
  /** Generic names: a brand name says nothing here. */
  medicines?: readonly string[];
  family?: readonly { relationship: string; conditions: readonly { id: string }[] }[];
  /** Given or booked. */
  vaccines?: readonly { vaccineId: string; takenDate?: string }[];
  /** The latest questionnaire, or only the height and weight of the profile. */
  answers?: Partial<AssessmentAnswers>;
  /** What the daily log of the last seven days comes to, for one day. */
  week?: Week;
}

export type Week = Partial<Record<"sleepHours" | "waterGlasses" | "exerciseMinutes", number>>;

export interface TestValue {
  name: string;
  value?: string | number;
  reference?: string;
  status?: string;
  on?: string;
  /** A doctor has written it down, and knows of it. */
  isSeen?: boolean;
}

/** Something that matters for a person's health, and where it shows. */
export interface Sign {
  /** Left out, the words of the record stay. */
  name?: string;
  /** In diagnoses, and in the illnesses ticked in the questionnaire. */
  words?: RegExp;
  /** Makes the illness a serious one: what nobody who has it may miss. */
  todo?: string;
  /** When to act on what is new: this week if not given. */
  when?: Soon;
  /** Over after so many days. */
  days?: number;
  medicines?: RegExp;
  /** "egfr low": the id of a lab value, and its side. */
  labs?: RegExp;
  /** Illnesses of parents, brothers and sisters: ids of the family history, or words of the questionnaire. */
  family?: RegExp;
  /** The same illness in two of them or more. */
  runsInFamily?: RegExp;
  /** In the answers to the questionnaire. */
  told?: (answers: Told) => boolean | undefined;
}

const harmfulToBabies = new RegExp(
  `^(${MEDICINES.filter((medicine) => factsOf(medicine).harmsBaby)
    .map(({ name }) => name.replace(/[^a-z ]/gi, "\\$&"))
    .join("|")})$`,
  "i",
);

/** What a report found that a doctor has to see so soon. For as long as the paper itself asks for it. */
const found = (when: Soon, todo: string) => ({
  words: new RegExp(`^(${findingsFor(when).join("|")})( \\(.*)?$`),
  days: 90,
  when,
  todo,
});

/** A birth that is long over, wanted or only spoken of ends no pregnancy. */
const noBirth =
  "expected|planned|previous|history|h/o|\\bwants?\\b|offered|explained|advised|counsel|refus|unwilling|posted|\\bkit\\b|in view of|risk of|awaiting";

const signs = {
  scanNow: found(
    "now",
    "Go to a hospital now, unless a doctor has seen this report. Call 112 for chest pain, hard breathing, fainting or a weak side.",
  ),
  scanToday: found(
    "today",
    "Show the report to a doctor today, unless one has seen it. Call 112 for chest pain, hard breathing, fainting or a weak side.",
  ),
  scanThisWeek: found("this week", "Show the report to a doctor this week, unless one has seen it."),
  scanSoon: found("within 2 weeks", "Show the report to a doctor within 2 weeks, unless one has seen it."),
  selfHarm: {
    name: "Thoughts of self-harm",
    words: /suicid|self.?harm/i,
    days: 365,
    when: "today",
    todo: "Nobody should be alone with this. Stay with someone you trust. Call 14416 (Tele-MANAS), free, day and night. Call 112 if there is danger now.",
  },
  chestPain: {
    name: "Chest pain",
    // "Chest pain due to acid reflux" is that illness, and the pain its sign.
    words:
      /^(?!(?!.*(heart|(?<!non.?)cardi|coronar|angina|isch|infarct|\bmi\b|embol|dissect|clot|exert|effort|walk|climb|unknown|\?)).*(non.?cardiac|musc(le|ul)|costochond|reflux|gerd|gastritis|acidity|(due|secondary) to)).*(chest (pain|tight|press|discomf|heav)|(tight|heav|pressure)\w* (in|of|on) (the )?chest)/i,
    days: 30,
    when: "today",
    todo: "Call 112 now if it lasts longer than 5 minutes, or comes with sweat, breathlessness or pain in arm or jaw. Otherwise see a doctor today, unless one has found the reason.",
  },
  babyJaundice: {
    name: "Jaundice of a newborn",
    words: /(neonat|newborn|baby|infant|physiologic|breast.?milk).*(jaundice|bilirubin)|kernicterus/i,
    days: 30,
    todo: "Go to a hospital at once if the baby was yellow on the first day of life, has yellow palms or soles, feeds badly or is very sleepy. Otherwise keep every bilirubin check, and breastfeed often. Still yellow after 2 weeks, or pale stool? See the baby's doctor today.",
  },
  infection: {
    words:
      /dengue|malaria|typhoid|pneumonia|^(?!.*(neonat|newborn|baby|infant|physiologic|breast.?milk)).*jaundice|hepatitis [ae]\b|sepsis|septic|meningitis|encephalitis/i,
    days: 30,
    todo: "Drink enough, and finish every medicine. Take no ibuprofen or aspirin for the fever. Go to a hospital at once for drowsiness, a fit, bleeding, strong belly pain or hard breathing.",
  },
  animalBite: {
    name: "Animal bite",
    words: /(dog|cat|monkey|animal|bat)\W*s? bite|rabies/i,
    days: 30,
    when: "today",
    todo: "Go for the rabies vaccine today if you have not begun. Keep every date, even if the animal looks well.",
  },
  pregnancyTrouble: {
    words:
      /ectopic|tubal pregnan|threatened (abortion|miscarriage)|eclampsia|(gestational|induced) hypertens/i,
    days: 100,
    todo: "Keep every check. Call 112 for strong belly pain, heavy bleeding, a severe headache, blurred sight or a fit.",
  },
  malnutrition: {
    name: "Malnutrition",
    words: /malnutrition|\b(sam|mam)\b/i,
    days: 180,
    todo: "Keep every date for weighing. The special food is for this child alone. Go to a hospital at once if it does not eat or is very sleepy.",
  },
  tuberculosis: {
    name: "Tuberculosis",
    words: /tubercul|\bp?tb\b/i,
    days: 270,
    todo: "Go to every visit, and take every tablet until the doctor ends the treatment. Everyone at home needs a test.",
  },
  heartFailure: {
    name: "Heart failure",
    words: /heart failure|weak heart|\b(chf|ccf|lvf)\b/i,
    todo: "Weigh yourself every morning. Call your doctor if you gain 2 kg in three days. Call 112 if you cannot breathe lying down.",
  },
  heartDisease: {
    name: "Heart disease",
    words:
      /heart (disease|attack|valve|patient|problem|surgery|operation|bypass|stent|block)|open.heart|valve replace|pacemaker|(?<!gastric )\bbypass\b|^([\w-]+ )?(?<!(ureter|urin|dj|bil|kidney|pancrea)\w* )stents?\b|coronary|myocardial|isch(a)?emic heart|(?<!(?:ludwig|vincent|plaut)\S* |intestinal |abdominal )\bangina\b(?! (?:tonsil|ludo|vincent))|angioplasty|cardiomyopathy|(mitral|aortic) (stenosis|regurg)|atrial fib|arrhythmia|septal defect|\b(cad|ihd|cabg|ptca|n?stemi|mi|af)\b/i,
    todo: "Take every heart tablet, every day. Call 112 at once for chest pain, fainting or sudden breathlessness.",
  },
  stroke: {
    name: "Stroke",
    words: /(?<!heat ?)stroke|^paralysis\b|paralytic attack|brain ha?emorrhage|\b(cva|tia)\b/i,
    todo: "Take every tablet, every day. Call 112 at once for a crooked face, a weak arm or unclear speech.",
  },
  clot: {
    name: "Blood clot in leg or lung",
    words: /deep vein|pulmonary embol|\bdvt\b/i,
    todo: "Take the blood thinner without a gap. Call 112 for sudden breathlessness or chest pain.",
  },
  cancer: {
    name: "Cancer",
    words: /cancer|carcinoma|malignan|lymphoma|leuka?emia|sarcoma|melanoma|myeloma|metasta/i,
    todo: "Keep every appointment. If you have a fever during treatment, go to the hospital at once.",
  },
  kidneyDisease: {
    name: "Kidney disease",
    words: /(kidney|renal) (disease|failure|transplant)|dialysis|nephropathy|nephrotic|\bckd\b/i,
    todo: "Ask your doctor before you take any painkiller. See a kidney doctor regularly.",
  },
  cirrhosis: {
    name: "Liver cirrhosis",
    words: /cirrhosis|chronic liver disease/i,
    todo: "Drink no alcohol. Go to a hospital at once for blood in vomit, black stool or confusion.",
  },
  lungDisease: {
    name: "Lasting lung disease",
    words: /emphysema|chronic bronchitis|chronic obstructive|pulmonary fibrosis|interstitial lung|\bcopd\b/i,
    todo: "Use the inhaler every day as shown. Call 112 if you are too breathless to speak.",
  },
  epilepsy: {
    name: "Epilepsy",
    words: /epilep|seizure disorder/i,
    todo: "Never miss a tablet. Call 112 for a fit that lasts longer than 5 minutes. Talk to your doctor before a pregnancy: some tablets harm the baby.",
  },
  severeAllergy: {
    name: "Severe allergy",
    words: /anaphyla/i,
    todo: "Carry your adrenaline pen, if you have one. For trouble breathing or a swollen face use it at once, then call 112.",
  },
  bloodIllness: {
    words: /sickle cell (disease|an)|thalass?a?emia major|ha?emophilia/i,
    todo: "Go to a hospital at once for fever, chest pain, strong pain or a blow to the head. Ask your doctor which painkiller is safe.",
  },

  diabetes: {
    name: "Diabetes",
    words:
      /(?<!pre-?|borderline |gestational )diabet(?!es insip)|\b(t[12])?dm\b|^((high )?(blood )?sugar)( patient| problem| since.*| \d.*)?$/i,
    medicines: /gli(mepiride|clazide|pizide|benclamide)|gliptin/i,
  },
  sugarNearLimit: {
    name: "Blood sugar near the limit",
    words: /pre-?diabet|borderline diabet|impaired (fasting|glucose)/i,
    labs: /^(hba1c|glucose\w+) borderline_high/,
  },
  pregnancyDiabetes: { name: "Diabetes in pregnancy", words: /gestational diabet|\bgdm\b/i },
  highBloodPressure: {
    name: "High blood pressure",
    words:
      /(?<!pulmonary |portal )hypertens|high (bp|blood pressure)|\bhtn\b|^(bp|blood pressure)( patient| problem| since.*| \d{4})?$/i,
    medicines: /dipine\b|sartan\b/i,
    labs: /^pressure high/,
  },
  highCholesterol: {
    name: "High cholesterol",
    words: /cholesterol|(hyper|dys)lipid/i,
    medicines: /(?<!ny)statin\b/i,
    labs: /^(cholesterol|ldl|triglycerides) high/,
  },
  asthma: { name: "Asthma", words: /asthma/i },
  thyroid: { name: "Thyroid illness", words: /thyroid|graves/i, medicines: /thyroxine/i, labs: /^tsh/ },
  arthritis: { name: "Arthritis", words: /arthrit|\bgout/i },
  anaemia: { name: "Anaemia", words: /ana?emia/i, labs: /^hemoglobin low/ },
  moodIllness: { words: /(?<!\bst )depress|anxiety|panic|bipolar|schizo|psychosis/i },
  unsteadiness: { words: /dementia|alzheimer|parkinson/i },
  weakBones: { name: "Weak bones", words: /osteopor|osteopenia/i },
  pcos: { name: "PCOS", words: /pcos|pcod|polycystic ovar/i },
  weakLiver: { words: /fatty liver|hepatitis [bc]\b|\b(nafld|masld)\b/i },
  hivOrTransplant: { words: /\bhiv\b|(kidney|liver|heart|marrow) transplant/i },
  passing: { words: /infection|viral|\bflu\b|covid|\buti\b|gastroenter|fracture/i, days: 60 },
  pregnant: {
    name: "Pregnancy",
    words: /^(?!.*(ectopic|molar|loss|test)).*(\bpregnan|antenatal|gravida)/i,
    days: 280,
  },
  birth: {
    name: "Birth",
    words: new RegExp(
      `^(?!.*(threatened|${noBirth})).*(deliver(ed|y)|ca?esarean|\\blscs\\b|miscarriage|abortion|stillbirth|pregnancy loss|post-?(partum|natal))`,
      "i",
    ),
    days: 180,
  },
  /** With a child, and still in the weeks in which bleeding, blood pressure and infection are dangerous. */
  newMother: {
    name: "First weeks after a birth",
    words: new RegExp(
      `^(?!.*(${noBirth}|miscarriage|abortion|still ?birth|loss)).*(deliver(ed|y)|ca?esarean|\\blscs\\b|post-?(partum|natal))`,
      "i",
    ),
    days: 42,
  },
  breastfeeding: { name: "Breastfeeding", words: /^breastfeeding$/i, days: 365 },

  sugarLowering: { name: "Insulin or a strong sugar tablet", medicines: /insulin|gli(mep|claz|piz|benc)/i },
  bloodThinner: {
    name: "A blood thinner",
    medicines: /warfarin|acenocoumarol|xaban\b|dabigatran|parin\b|clopidogrel|ticagrelor|prasugrel|aspirin/i,
  },
  painkillers: {
    name: "A strong painkiller",
    medicines: /profen|fenac\b|naproxen|coxib|ketorolac|indomethacin|piroxicam|nimesulide|mefenamic/i,
  },
  steroids: {
    name: "Steroid tablets",
    medicines: /^(?!.*(cream|ointment|lotion|drop|inhal|spray)).*(prednis|dexameth|deflazacort|betameth)/i,
  },
  immuneMedicine: {
    name: "A medicine that weakens the defences",
    medicines:
      /methotrexate|azathioprine|c[iy]closporin|tacrolimus|mycophenol|cyclophosph|leflunomide|tofacitinib|limumab|fliximab|rituximab|etanercept/i,
  },
  harmsBaby: { name: "A medicine that can harm an unborn baby", medicines: harmfulToBabies },
  sleepingPills: { name: "Sleeping or calming tablets", medicines: /zolam\b|zepam\b|zolpidem|zopiclone/i },
  manyMedicines: { name: "Five or more medicines", told: (a) => a.medicineCount > 4 },

  highSugar: { name: "High blood sugar", labs: /^(hba1c|glucose\w+) high/ },
  lowSugar: { name: "Low blood sugar", labs: /^glucose\w+ low/ },
  kidneyValues: { name: "Kidney values out of range", labs: /^(creatinine|urineAlbumin) high|^egfr low/ },
  liverValues: { name: "Liver values out of range", labs: /^(alt|ast|bilirubin) high/ },
  fewWhiteCells: { name: "Few white blood cells", labs: /^wbc low/ },

  familyDiabetes: { name: "Diabetes in the family", family: /diabetes/i },
  familyHeart: { name: "Heart disease or stroke in the family", family: /heart|coronary|stroke/i },
  familyMood: { name: "Mental illness in the family", family: /mental|depress|anxiety|bipolar|schizo/i },
  familyCancer: { name: "Cancer in the family", family: /cancer|leukemia|lymphoma/i },
  muchFamilyDiabetes: { name: "Several close relatives with diabetes", runsInFamily: /diabetes/i },
  muchFamilyHeart: {
    name: "Several close relatives with the same heart disease or stroke",
    runsInFamily: /heart|coronary|stroke/i,
  },
  muchFamilyCancer: {
    name: "Several close relatives with the same cancer",
    runsInFamily: /cancer|leukemia|lymphoma/i,
  },

  breathless: { name: "Shortness of breath", told: (a) => a.recentSymptoms?.includes("Shortness of Breath") },
  headaches: { name: "Headaches", told: (a) => a.recentSymptoms?.includes("Headaches") },
  tired: { name: "Tiredness", told: (a) => a.recentSymptoms?.includes("Fatigue") },
  anxious: { name: "Anxiety", told: (a) => a.recentSymptoms?.includes("Anxiety") },
  veryLowMood: { name: "Low mood", told: ({ moodRating = 7 }) => moodRating < 3 },
  lowMood: { name: "Low mood", told: ({ moodRating = 7 }) => moodRating < 5 },
  highStress: { name: "High stress", told: ({ stressLevel = 5 }) => stressLevel > 6 },
  smoker: { name: "Smoking", told: (a) => a.smokingStatus === "current" },
  exSmoker: { name: "Smoking in earlier years", told: (a) => a.smokingStatus === "former" },
  alcohol: { name: "Alcohol", told: (a) => a.alcoholConsumption === "moderate" },
  littleAlcohol: { name: "A little alcohol", told: (a) => a.alcoholConsumption === "rarely" },
  littleExercise: { name: "Little exercise", told: (a) => /none|rarely/.test(a.exerciseFrequency ?? "") },
  someExercise: { name: "Some exercise", told: (a) => a.exerciseFrequency === "sometimes" },
  poorDiet: { name: "A poor diet", told: (a) => /poor|fair/.test(a.dietQuality ?? "") },
  littleWater: { name: "Little water", told: ({ waterIntake = 8 }) => waterIntake < 6 },
  shortSleep: { name: "Short sleep", told: ({ age, sleepHours = 10 }) => sleepHours < sleepNeed(age) },
  poorSleep: { name: "Restless sleep", told: (a) => /poor|fair/.test(a.sleepQuality ?? "") },
  veryThin: { name: "Very low weight", told: ({ build = 0 }) => build < -1 },
  thin: { name: "Low weight", told: ({ build = 0 }) => build < 0 },
  goodWeight: { name: "A good weight", told: ({ build }) => build === 0 },
  heavy: { name: "High weight", told: ({ build = 0 }) => build > 0 },
  obese: { name: "Obesity", words: /obes/i, told: ({ build = 0 }) => build > 1 },
  from40: { name: "Age", told: ({ age }) => age >= 40 },
  from60: { name: "Age", told: ({ age }) => age >= 60 },
  from75: { name: "Age", told: ({ age }) => age >= 75 },
} satisfies Record<string, Sign>;

export type SignId = keyof typeof signs;

export const signList = Object.entries(signs) as [SignId, Sign][];

/** The answers, and what follows from them. */
export type Told = Partial<AssessmentAnswers> & {
  age: number;
  medicineCount: number;
  /** From -2, far too light, to 2, far too heavy. */
  build?: number;
};

type Weight = readonly [age: number, least: number, most: number];

/**
 * The lowest and highest healthy figure from an age on: the weight in kilograms below 6 years, then the body-mass
 * index. Children's figures are those of the World Health Organization for girls, which suit boys too.
 */
export const healthyWeight: readonly [Weight, ...Weight[]] = [
  [18, 18.5, 25],
  [16, 16.2, 28.9],
  [14, 15.4, 27.3],
  [12, 14.4, 25],
  [10, 13.5, 22.6],
  [8, 12.9, 20.6],
  [6, 12.7, 19.2],
  ...[5, 4, 3, 2, 1, 0].map((age): Weight => [age, WEIGHTS.find(([months]) => months === 12 * age)![1], 99]),
];

/** Hours of sleep that are enough. */
export const sleepNeed = (age: number) => (age < 13 ? 9 : age < 18 ? 8 : 7);
