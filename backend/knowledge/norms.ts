/** What is normal or enough, for whoever asks for a number. PHYSICIAN: all of it. */
type Norm = readonly [asked: RegExp, answer: string];
/**
 * No pattern has the i flag, so a question matches only when it is already in lower case. None has
 * the g flag either, so testing one leaves no state behind for the next question.
 */
type Norms = readonly Norm[];

const SLEEP: Norm = [
  /\b(?:sleep|neend|so+na)\b/,
  "Grown-ups need 7 to 9 hours, teenagers 8 to 10, schoolchildren 9 to 12, small children 11 to 14 with their naps, newborns 14 to 17.",
];
const OXYGEN: Norm = [/\b(?:oxygen|spo2)\b/, "95 or more. 91 or less: call 112."];
const TEMPERATURE: Norm = [
  /\b(?:temperature|temp|fever)\b/,
  "Up to 99.4 °F (37.4 °C) is normal. From 100.4 °F (38 °C) on it is a fever.",
];

/**
 * Patterns overlap, and the order puts the narrower first: "how often should i check my sugar"
 * fits both the first entry and the later one on sugar levels, so a reader that takes the first
 * match needs this order. "can i eat sugar" fits neither, because the later one excludes questions
 * about eating.
 */
export const NORMS: Norms = [
  [
    /^(?=.*\b(?:how often|kitn[ai] ba+r|times)\b).*\b(?:sugar|glucose)\b/,
    "With tablets mostly twice a week, before breakfast and two hours after a meal. With insulin several times a day. Your doctor may want it otherwise.",
  ],
  [
    /^(?=.*\b(?:how often|kitn[ai] ba+r|times)\b).*\b(?:bp|blood pressure)\b/,
    "With high blood pressure once or twice a week, and every morning and evening in the week before you see the doctor. Otherwise once a year.",
  ],
  [/\b(?:salt|namak)\b/, "Less than a teaspoon a day, in all food together."],
  [
    /\b(?:water|pa+ni)\b/,
    "About 8 to 10 glasses a day, and more in the heat. With a weak heart or weak kidneys ask your doctor: too much can harm.",
  ],
  SLEEP,
  [
    /\b(?:bp|blood pressure)\b/,
    "Below 120/80 is best. 140/90 or more on several days is high, at any age. In pregnancy 140/90 needs a hospital the same day.",
  ],
  [
    /^(?!.*\b(?:can|should|may) (?:\w+ )?eat\b).*\b(?:sugar|glucose)\b/,
    "On an empty stomach 70 to 99, and below 140 two hours after a meal. With diabetes doctors mostly aim at 80 to 130, and below 180 after meals.",
  ],
  [
    /\b(?:pulse|heart ?rate|heart ?beats?|dhadkan)\b/,
    "60 to 100 a minute at rest. Children have more, and fit people less.",
  ],
  OXYGEN,
  TEMPERATURE,
  [
    /\b(?:weigh\w*|[vw]a[jz]an|bmi)\b/,
    "Divide your weight in kilograms by your height in metres, twice. 18.5 to 25 is healthy for grown-ups.",
  ],
  [
    /\b(?:steps?|kadam)\b/,
    "7,000 to 8,000 steps a day are plenty. Each thousand more than yesterday counts.",
  ],
  [
    /\b(?:protein)\b/,
    "About 1 gram for each kilogram of your weight: dal or egg, and milk or curd, at each meal. With weak kidneys ask your doctor.",
  ],
];

/**
 * These answers cover several ages or do not depend on age, so the lists for children and babies
 * share them with the general one.
 */
const FOR_ANY_AGE = [SLEEP, OXYGEN, TEMPERATURE];

/**
 * The pattern is the same as that of the pulse entry in NORMS, so a new word for the pulse has to
 * go into both.
 */
const CHILDS_PULSE: Norm = [
  /\b(?:pulse|heart ?rate|heart ?beats?|dhadkan)\b/,
  "At rest a baby has 100 to 160 a minute, a small child 80 to 140, and a schoolchild 70 to 115.",
];

/** From the first birthday to the twelfth. */
export const FOR_CHILDREN: Norms = [
  ...FOR_ANY_AGE,
  CHILDS_PULSE,
  [/\b(?:water|pa+ni)\b/, "About 4 to 6 glasses a day, milk included, and more in the heat."],
  [/\b(?:milk|doodh|dudh)\b/, "About 2 glasses a day. More takes away the hunger, and then iron is missing."],
];

/**
 * Water has the same pattern as in FOR_CHILDREN but a very different answer, so the two lists must
 * not be swapped or merged.
 */
export const FOR_BABIES: Norms = [
  ...FOR_ANY_AGE,
  CHILDS_PULSE,
  [
    /\b(?:water|pa+ni)\b/,
    "None in the first six months, not even in summer. Then a few sips from a cup with each meal.",
  ],
  [
    /\b(?:diapers?|napp(?:y|ies)|wet|susu|peshab|urine)\b/,
    "From day 5 on 6 or more wet ones a day. Fewer than that? Feed more often, and see a doctor today. None for 8 hours: go to a hospital.",
  ],
  [
    /\b(?:formula|powder milk|dabb\w* ka (?:doodh|dudh)|lactogen|nan pro)\b/,
    "Until six months about 150 ml a day for each kilogram of your baby, in 6 to 8 meals. Mix it as the tin says, never thinner, with water that has boiled. Breast milk is better wherever it is possible.",
  ],
];

/** What most children weigh, in kilograms, up to this age in months: 95 of 100 girls and boys of the WHO. */
export const WEIGHTS: readonly (readonly [months: number, least: number, most: number])[] = [
  [0, 2.4, 4.4],
  [1, 3.2, 5.8],
  [2, 3.9, 7.1],
  [3, 4.5, 8],
  [4, 5, 8.7],
  [5, 5.4, 9.3],
  [6, 5.7, 9.8],
  [9, 6.5, 11],
  [12, 7, 12],
  [18, 8.1, 13.7],
  [24, 9, 15.3],
  [36, 10.8, 18.3],
  [48, 12.3, 21.5],
  [60, 13.7, 24.9],
  [72, 15.3, 27.8],
  [84, 16.8, 31.4],
  [96, 18.6, 35.8],
  [108, 20.8, 41],
  [120, 23.2, 46.9],
];

/** What most children of this age weigh, in years; nothing for older ones. */
export function weightAt(age: number) {
  const months = age * 12;
  // The rows must stay in ascending order of months. The 0.1 forgives rounded ages: 0.08 years is
  // 0.96 months and still finds the row of month 1.
  const at = WEIGHTS.findLastIndex(([from]) => from <= months + 0.1);
  // An age below zero finds no row: the index is -1, and all three values are undefined.
  const [from, least, most] = WEIGHTS[at] ?? [];
  const [to, nextLeast, nextMost] = WEIGHTS[at + 1] ?? [];
  // The last row, 120 months, serves for six months more: 10.5 years still gets "23 to 47 kg", and
  // anything older gets undefined.
  if (from === undefined || (to === undefined && months > from + 6)) return undefined;
  const part = to === undefined ? 0 : (months - from) / (to - from);
  // Goes in a straight line between two rows and rounds to half a kilogram. At 7.5 months the part
  // is 0.5, so 5.7 and 6.5 give 6.1, told as 6, and 9.8 and 11 give 10.4, told as 10.5. Behind the
  // last row there is no other value, and the row's own stands.
  const between = (one = 0, other = one) => Math.round((one + (other - one) * part) * 2) / 2;
  return `${between(least, nextLeast)} to ${between(most, nextMost)} kg`;
}
