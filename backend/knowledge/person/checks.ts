import { type Known, suits, type Whom } from "./know";
import { adults, weakDefences } from "./risks";

interface Check extends Whom {
  /** Of several rows with the same item the first that suits counts. */
  item: string;
  /** The papers that show when it was done. Without them it stays due. */
  done?: RegExp;
  /** Due again after so many months; left out, once is enough. */
  months?: number;
}

/** Whoever has one of these needs closer checks of heart and kidneys. */
const vessels = [
  "diabetes",
  "highBloodPressure",
  "kidneyDisease",
  "heartDisease",
  "heartFailure",
  "stroke",
] as const;

const blood = /ha?emoglobin|\bcbc\b/i;

const pressure = /blood pressure|\bbp\b/i;

const sugar = /a1c|glucose|blood sugar|\bfbs\b/i;

const kidneys = /creatinine|egfr|microalb/i;

const fats = /lipid|cholesterol|\bldl\b/i;

const cervix = /\bpap\b|\bhpv\b|cervical/i;

const eyes = /retin|fundus|eye exam|ophthal/i;

const mouth = /oral (exam|screen)|dental/i;

const bones = /dexa|dxa|bone (mineral )?density/i;

/** Most important first. India's own programmes come before advice from elsewhere. */
const checks: readonly Check[] = [
  { item: "Height and weight on the growth chart", ages: [0, 18] },
  { item: "Hearing test and thyroid test for babies", ages: [0, 1], done: /hearing|\boae\b|\btsh\b/i },
  { item: "Development check: moving, hearing, speaking, playing", ages: [0, 4] },
  { item: "Vitamin A drops", ages: [1, 5] },
  { item: "Worm tablet", ages: [1, 20], unless: ["pregnant"] },
  { item: "Pregnancy check: blood pressure, urine, blood, baby", needs: ["pregnant"], months: 1 },
  { item: "Haemoglobin test", needs: ["anaemia", "pregnant"], done: blood, months: 2 },
  { item: "Haemoglobin test", ages: [1, 5], done: blood, months: 12 },
  { item: "Blood pressure check", ages: adults, needs: vessels, done: pressure, months: 1 },
  { item: "Blood pressure check", ages: adults, done: pressure, months: 12 },
  { item: "Blood sugar test", needs: ["diabetes", "highSugar", "pregnancyDiabetes"], done: sugar, months: 3 },
  { item: "Blood sugar test", ages: [30, 121], done: sugar, months: 12 },
  { item: "All medicines looked through by one doctor", needs: ["manyMedicines"] },
  { item: "Kidney tests", needs: [...vessels, "kidneyValues"], done: kidneys, months: 12 },
  { item: "Eye check with a look at the retina", needs: ["diabetes"], done: eyes, months: 12 },
  { item: "Foot check", needs: ["diabetes"], done: /foot exam|monofilament/i, months: 12 },
  { item: "Cholesterol test", needs: [...vessels, "highCholesterol", "smoker"], done: fats, months: 12 },
  // Pregnancy raises the one and makes the other wait.
  { item: "Cholesterol test", ages: [30, 76], unless: ["pregnant"], done: fats, months: 60 },
  {
    item: "Cervical cancer check",
    ages: [30, 66],
    gender: "Female",
    unless: ["pregnant"],
    done: cervix,
    months: 60,
  },
  { item: "Breast check by a doctor", ages: [30, 75], gender: "Female", done: /mammo|breast/i, months: 24 },
  { item: "Look into the mouth for early signs of cancer", needs: ["smoker"], done: mouth, months: 12 },
  { item: "Look into the mouth for early signs of cancer", ages: [30, 66], done: mouth, months: 60 },
  { item: "Bone density scan", ages: [50, 121], needs: ["steroids", "weakBones"], done: bones, months: 24 },
  { item: "Bone density scan", ages: [65, 121], gender: "Female", done: bones, months: 60 },
  { item: "Thyroid test (TSH)", needs: ["thyroid"], done: /\btsh\b|thyroid/i, months: 12 },
  { item: "Haemoglobin test", ages: [10, 50], gender: "Female", done: blood, months: 12 },
  { item: "Check of memory, mood, hearing and balance", ages: [65, 121] },
  { item: "Eye check", ages: [40, 121], unless: ["diabetes"], done: eyes, months: 24 },
  { item: "Eye check", ages: [3, 18], done: eyes, months: 24 },
  { item: "Dentist", ages: [1, 121], done: /dental|dentist/i, months: 12 },
];

interface State {
  item: string;
  status: "due" | "overdue" | "completed";
  next?: Date;
  /** It is done every few weeks, and does not wait for months. */
  soon?: true;
}

/** The eight most important checks that are due, then those that were done in time. */
export function checksOf(known: Known) {
  const all = checks
    .filter((row) => suits(known, row))
    .filter(({ item }, at, rows) => rows.findIndex((other) => other.item === item) === at)
    .map(({ item, done, months }): State => {
      const dates = known.papers.flatMap(({ name, on }) => (on && done?.test(name) ? on : []));
      const last = dates.sort().at(-1);
      if (!last) return { item, status: "due", ...(months && months <= 3 && { soon: true as const }) };
      if (!months) return { item, status: "completed" };
      const next = new Date(last);
      next.setMonth(next.getMonth() + months);
      return { item, status: next < known.today ? "overdue" : "completed", next };
    });
  const completed = all.filter(({ status }) => status === "completed");
  return [...all.filter((check) => !completed.includes(check)).slice(0, 8), ...completed];
}

/** What decides about vaccines besides age and gender. */
export function vaccineNeedsOf({ has }: Known) {
  const weakImmunity = has(...weakDefences);
  const organs = has("heartDisease", "heartFailure", "stroke", "kidneyDisease", "cirrhosis", "lungDisease");
  return {
    pregnant: has("pregnant"),
    longTermIllness: weakImmunity || organs || has("diabetes", "asthma", "bloodIllness"),
    weakImmunity,
  };
}
