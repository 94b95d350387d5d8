/** What is normal or enough, for whoever asks for a number. PHYSICIAN: all of it. */
export const NORMS: readonly (readonly [asked: RegExp, answer: string])[] = [
  [
    /\b(?:water|pa+ni)\b/,
    "About 8 to 10 glasses a day, and more in the heat. With a weak heart or weak kidneys ask your doctor: too much can harm.",
  ],
  [
    /\b(?:sleep|neend|so+na)\b/,
    "Grown-ups need 7 to 9 hours, teenagers 8 to 10, schoolchildren 9 to 12, small children 11 to 14 with their naps, newborns 14 to 17.",
  ],
  [
    /\b(?:bp|blood pressure)\b/,
    "Below 120/80 is best. 140/90 or more on several days is high, at any age. In pregnancy 140/90 needs a hospital the same day.",
  ],
  [
    /\b(?:sugar|glucose)\b/,
    "On an empty stomach 70 to 99, and below 140 two hours after a meal. With diabetes doctors mostly aim at 80 to 130, and below 180 after meals.",
  ],
  [
    /\b(?:pulse|heart ?rate|heart ?beats?|dhadkan)\b/,
    "60 to 100 a minute at rest. Children have more, and fit people less.",
  ],
  [/\b(?:oxygen|spo2)\b/, "95 or more. 91 or less: call 112."],
  [
    /\b(?:temperature|temp|fever)\b/,
    "Up to 99.4 °F (37.4 °C) is normal. From 100.4 °F (38 °C) on it is a fever.",
  ],
  [
    /\b(?:weight|[vw]a[jz]an|bmi)\b/,
    "Divide your weight in kilograms by your height in metres, twice. 18.5 to 25 is healthy for grown-ups.",
  ],
  [
    /\b(?:steps?|kadam)\b/,
    "7,000 to 8,000 steps a day are plenty. Each thousand more than yesterday counts.",
  ],
  [/\b(?:salt|namak)\b/, "Less than a teaspoon a day, in all food together."],
  [
    /\b(?:protein)\b/,
    "About 1 gram for each kilogram of your weight: dal or egg, and milk or curd, at each meal. With weak kidneys ask your doctor.",
  ],
];
