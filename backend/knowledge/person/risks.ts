/*
 * Turns the signs known of a person into scored risks with reasons and advice. A table says whom
 * each risk suits and which signs raise it; `weigh` drops the rows that do not suit, adds up
 * points and sorts. Both exported functions start from that one result, so their scores agree:
 * `risksOf` makes a short list with tips, `areaRisksOf` picks one risk for each area. Nothing is
 * kept between calls.
 */
import type { FutureRisk } from "@/domain/healthRecord";
import { type Known, suits, type Whom } from "./know";
import type { SignId } from "./signs";

/**
 * One list for both type and run time: a row can name only these areas, and the result of
 * `areaRisksOf` follows this order.
 */
const areas = ["cardiovascular", "diabetes", "respiratory", "mentalHealth"] as const;

/**
 * `needs`, `ages` and `unless` come from `Whom` and decide whether a row applies at all. The lists
 * below only give points, so a sign under `needs` adds nothing unless it is listed here again.
 */
interface Risk extends Whom {
  /** The same words for everybody, so that a family sees which risks it shares. */
  risk: string;
  /**
   * Several rows may share an area, as two do for diabetes. A row without one appears in `risksOf`
   * alone.
   */
  area?: (typeof areas)[number];
  /** What raises it: 50, 20 or 8 percent each. */
  much?: readonly SignId[];
  /**
   * A sign may stand in two lists and then counts in both: `highSugar` brings 50 and 20 points to
   * "Type 2 diabetes".
   */
  some?: readonly SignId[];
  little?: readonly SignId[];
  /** Weeks rather than years. */
  soon?: true;
  tips: readonly string[];
}

/**
 * From 18 on. The other age ranges in the table end at 121 as well.
 */
export const adults = [18, 121] as const;

/**
 * Serves "Serious infection" twice, as `needs` and as `some`: a sign added here opens that row and
 * also brings it 20 points.
 */
export const weakDefences = ["immuneMedicine", "steroids", "hivOrTransplant", "cancer"] as const;

/**
 * What a needed sign scores decides whether it is enough by itself. `bloodThinner` brings 20, so
 * "Bleeding" is listed at once. `painkillers` brings 8, below the limit of `risksOf`; with
 * `from60` it is 16 and listed. Age signs add up: at 75 both `from60` and `from75` count, which
 * makes 24. The order of the rows matters only between equals, as the sort keeps it.
 */
const risks: readonly Risk[] = [
  {
    risk: "Low blood sugar",
    needs: ["sugarLowering"],
    much: ["lowSugar"],
    some: ["sugarLowering", "kidneyDisease", "unsteadiness"],
    little: ["kidneyValues", "cirrhosis", "alcohol", "from75"],
    soon: true,
    tips: [
      "After insulin or a sugar tablet, never skip a meal.",
      "Carry sugar or glucose. Take it when you feel shaky, sweaty or confused.",
      "Call 112 if someone cannot be woken. Put nothing in their mouth.",
    ],
  },
  {
    risk: "Bleeding",
    needs: ["bloodThinner"],
    much: ["painkillers"],
    some: ["bloodThinner", "cirrhosis"],
    little: ["kidneyDisease", "anaemia", "alcohol", "from75"],
    soon: true,
    tips: [
      "With a blood thinner, ask a doctor or pharmacist before you take any painkiller. Do not stop the blood thinner yourself.",
      "Go to a hospital at once for black stool, blood in vomit or a blow to the head.",
    ],
  },
  {
    risk: "Harm from painkillers",
    needs: ["painkillers"],
    much: ["heartFailure", "kidneyDisease", "cirrhosis", "pregnant"],
    some: ["kidneyValues", "heartDisease"],
    little: ["painkillers", "highBloodPressure", "from60", "from75"],
    soon: true,
    tips: [
      "Ask your doctor this week about your painkiller: others are safer for heart, kidneys and stomach.",
      "Go to a hospital at once for black stool, very little urine or swollen legs.",
    ],
  },
  {
    risk: "Serious infection",
    needs: weakDefences,
    much: ["fewWhiteCells"],
    some: weakDefences,
    little: ["diabetes", "from75"],
    soon: true,
    tips: [
      "Your defences are weak: see a doctor the same day for a fever.",
      "Ask which vaccines you need, and which ones you must not have.",
    ],
  },
  {
    risk: "Attack of breathlessness",
    area: "respiratory",
    needs: ["asthma", "lungDisease"],
    much: ["lungDisease"],
    some: ["asthma", "breathless", "smoker"],
    soon: true,
    tips: [
      "Use the daily inhaler also on good days, and carry the reliever.",
      "Call 112 if the reliever does not help or you cannot speak a full sentence.",
      "Keep away from smoke, incense and dust.",
    ],
  },
  {
    risk: "Problems in pregnancy from blood pressure or sugar",
    needs: ["pregnant"],
    much: ["pregnancyTrouble"],
    some: ["highBloodPressure", "diabetes", "pregnancyDiabetes", "highSugar", "kidneyDisease"],
    little: ["pregnant", "from40", "familyDiabetes"],
    soon: true,
    tips: [
      "Have blood pressure and urine checked at each visit, and your sugar as planned.",
      "Go to a hospital at once for a severe headache, blurred sight, swelling of the face or pain under the ribs.",
    ],
  },
  {
    risk: "Falls",
    ages: [65, 121],
    some: ["unsteadiness", "sleepingPills", "stroke", "from75"],
    little: ["manyMedicines", "arthritis", "weakBones", "thin"],
    soon: true,
    tips: [
      "Put a light and a handrail on the way to the toilet, and take away loose rugs.",
      "Practise standing up from a chair without your hands, ten times a day.",
      "Ask your doctor to go through all medicines once a year.",
    ],
  },
  {
    risk: "Heart attack or stroke",
    area: "cardiovascular",
    ages: adults,
    much: ["heartDisease", "heartFailure", "stroke"],
    some: ["diabetes", "highBloodPressure", "highCholesterol", "smoker", "kidneyDisease", "muchFamilyHeart"],
    little: ["familyHeart", "highSugar", "kidneyValues", "heavy", "littleExercise", "from40", "from75"],
    tips: [
      "Call 112 at once for chest pain, a crooked face, a weak arm or unclear speech.",
      "Know your blood pressure, sugar and cholesterol. Ask your doctor which values are right for you.",
      "Stay free of tobacco, and use less salt.",
    ],
  },
  {
    risk: "Type 2 diabetes",
    area: "diabetes",
    ages: [10, 121],
    unless: ["diabetes", "pregnant"],
    much: ["highSugar", "sugarNearLimit", "pregnancyDiabetes"],
    // Nobody has said so yet, but a sugar that high mostly is diabetes.
    some: ["highSugar", "heavy", "familyDiabetes", "muchFamilyDiabetes"],
    little: ["obese", "littleExercise", "poorDiet", "pcos", "weakLiver", "steroids", "from40"],
    tips: [
      "Walk for 10 to 15 minutes after meals.",
      "Eat less white rice, sweets and sweet drinks, and more vegetables and pulses.",
      "Was your last sugar high? See a doctor within 2 weeks. Otherwise have it tested once a year.",
    ],
  },
  {
    risk: "Harm from diabetes to eyes, kidneys or feet",
    area: "diabetes",
    needs: ["diabetes"],
    some: ["diabetes", "highSugar", "kidneyDisease", "kidneyValues"],
    little: ["highBloodPressure", "highCholesterol", "smoker"],
    tips: [
      "Look at your feet every evening. See a doctor the same day for a wound.",
      "Have eyes, kidneys and feet checked at least once a year, also when you feel well.",
      "With high sugar, call 112 for vomiting, drowsiness or deep, fast breathing.",
    ],
  },
  {
    risk: "Kidney disease",
    ages: adults,
    unless: ["kidneyDisease"],
    much: ["kidneyValues"],
    little: ["diabetes", "highBloodPressure", "heartFailure", "painkillers"],
    tips: [
      "Have creatinine and urine albumin tested at least once a year.",
      "Do not take painkillers for more than a few days without a doctor.",
    ],
  },
  {
    risk: "Liver disease",
    ages: adults,
    unless: ["cirrhosis"],
    some: ["weakLiver", "liverValues", "alcohol"],
    little: ["obese", "diabetes"],
    tips: ["Leave out alcohol and sweet drinks.", "Ask a doctor for a liver check once a year."],
  },
  {
    risk: "Lasting lung disease",
    area: "respiratory",
    ages: adults,
    unless: ["lungDisease"],
    some: ["smoker", "tuberculosis"],
    little: ["exSmoker", "breathless", "asthma"],
    tips: [
      "Stay away from tobacco. The free quitline 1800-11-2356 helps to stop.",
      "Cook with gas or power, or with the window open: smoke from wood and dung harms the lungs too.",
      "See a doctor for a cough that lasts longer than two weeks.",
    ],
  },
  {
    risk: "Cancer",
    ages: adults,
    unless: ["cancer"],
    some: ["smoker", "familyCancer", "muchFamilyCancer"],
    little: ["alcohol"],
    tips: [
      "See a doctor this week for a new lump, blood in the stool or weight loss without a reason.",
      "See a doctor or dentist for a sore, a white patch or a hoarse voice that lasts three weeks.",
      "Tell your doctor who in the family had which cancer, and at what age. Some checks should start earlier.",
    ],
  },
  {
    risk: "Depression or lasting anxiety",
    area: "mentalHealth",
    much: ["lowMood"],
    some: ["moodIllness", "highStress"],
    little: ["anxious", "poorSleep", "familyMood", "alcohol"],
    tips: [
      "Call 14416 (Tele-MANAS) at any time, free. Call 112 if you might harm yourself.",
      "Talk to someone you trust. See a doctor if it lasts two weeks.",
      "If you take a medicine for it, do not stop it suddenly.",
    ],
  },
  {
    risk: "Broken bones",
    ages: [45, 121],
    much: ["weakBones"],
    some: ["steroids", "from75"],
    little: ["thin", "smoker", "alcohol"],
    tips: [
      "Ask your doctor about a bone density scan.",
      "Have milk, curd, ragi or sesame every day, and go out into the sun.",
      "Walk and climb stairs: bones grow stronger under load.",
    ],
  },
];

/**
 * Scores each row that suits, the most pressing first. `soon` is worth 15 points in the sort only:
 * a score of 50 with it goes before a 60 without it, yet is still reported as 50.
 */
function weigh(known: Known) {
  return risks
    .filter((row) => suits(known, row))
    .map(({ risk, area, tips, soon = false, much = [], some = [], little = [] }) => {
      // Counts signs, not how strong they are: a sign is there or it is not.
      const count = (ids: readonly SignId[]) => ids.filter((id) => known.has(id)).length;
      // `diabetes` and `from40` give "Heart attack or stroke" 20 + 8 = 28. Two signs under `much`
      // would make 100, so the sum is held at 95 and never looks like certainty.
      const score = Math.min(95, 50 * count(much) + 20 * count(some) + 8 * count(little));
      // Heaviest list first, because only the first four reasons are kept. An id without an entry
      // adds nothing.
      const because = [...much, ...some, ...little].flatMap((id) => known.signs.get(id) ?? []);
      // Doubles go before the cut, so that a sign in two lists, or two signs both named "Age",
      // take up one of the four places. The score still counts them all.
      return { risk, area, tips, soon, score, factors: [...new Set(because)].slice(0, 4) };
    })
    .sort((a, b) => b.score + Number(b.soon) * 15 - a.score - Number(a.soon) * 15);
}

/** The six risks most worth speaking of. */
export function risksOf(known: Known): (FutureRisk & { soon: boolean })[] {
  // One small sign (8) is left out, two (16) get in. With steps of 50, 20 and 8, 16 is the only
  // score that passes here and is still "Low". The cut to six follows the order of `weigh`, so a
  // pressing risk can push out one with a slightly higher score. The tips are copied, so a caller
  // who changes them leaves the table as it is.
  return weigh(known)
    .filter(({ score }) => score > 15)
    .slice(0, 6)
    .map(({ risk, score, factors, tips, soon }) => ({
      risk,
      // From where the areas below are no longer low either.
      probability: score >= 60 ? "High" : score >= 20 ? "Medium" : "Low",
      basedOn: factors.join(", "),
      preventionTips: [...tips],
      soon,
    }));
}

/** Nobody's risk is nothing. */
const least = 5;

interface AreaRisk {
  /**
   * From 5 to 95: the floor is set in `areaRisksOf`, the ceiling in `weigh`.
   */
  score: number;
  /**
   * Finer than the probability in `risksOf`: 40 to 59 is "elevated" here and "Medium" there.
   */
  level: "low" | "moderate" | "elevated" | "high";
  /**
   * Empty if no sign gave points and the score is just the floor.
   */
  factors: string[];
}

/** The risks of the command center, from the same points; without those that do not suit the person. */
export function areaRisksOf(known: Known): Partial<Record<(typeof areas)[number], AreaRisk>> {
  // Weighed once for all areas; the search below relies on its order.
  const all = weigh(known);
  return Object.fromEntries(
    areas.flatMap((name) => {
      // Takes the first row in sorted order, which need not have the highest score. An adult with
      // asthma and tuberculosis who smokes has 40 for "Attack of breathlessness" and 48 for
      // "Lasting lung disease"; `soon` lifts the first to 55 in the sort, so 40 is shown.
      const found = all.find(({ area }) => area === name);
      // An empty list makes `flatMap` leave the area out, so callers must expect a missing key.
      if (!found) return [];
      // A row that suits but has no points shows 5, not 0.
      const score = Math.max(least, found.score);
      // Tested from the top down, so each limit belongs to the higher level: 28 is "moderate", 40
      // "elevated", 60 "high".
      const level = score >= 60 ? "high" : score >= 40 ? "elevated" : score >= 20 ? "moderate" : "low";
      // The outer brackets are needed: `flatMap` removes one level, and `Object.fromEntries` needs
      // the pair whole.
      return [[name, { score, level, factors: found.factors }]];
    }),
  );
}
