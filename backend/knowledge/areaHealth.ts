/**
 * Lists what falls ill with the season, as fixed data that a reader filters by month and by half
 * of the country. Months are named one by one because winter runs over the turn of the year: 11,
 * 12, 1, 2 is no range to compare against, so test for membership. They count from 1, while
 * getMonth of a Date counts from 0. An entry without a half belongs to both, so January gives
 * asthma and flu in the north but flu alone in the south. In December each half is left with a
 * single entry, asthma or the common cold.
 */
interface SeasonalIllness {
  /** January is 1. */
  months: readonly number[];
  /** Where it is common; everywhere without it. */
  where?: "north" | "south";
  /**
   * Different in each entry below, while a symptom such as fever or cough stands under several, so
   * only this tells two entries apart.
   */
  diagnosis: string;
  symptoms: readonly string[];
  /** How many of 1,000 people see a doctor for it in such a month. */
  cases: number;
  /** What everybody there can do, and when to see a doctor. */
  tip: string;
}

/** What people in India's cities mostly fall ill with, month by month. Most frequent first. */
export const seasonalIllnesses: readonly SeasonalIllness[] = [
  {
    months: [11, 12, 1, 2],
    where: "north",
    diagnosis: "Asthma and bronchitis",
    symptoms: ["Cough", "Shortness of breath"],
    cases: 24,
    tip: "With asthma, carry your reliever, also on short ways. Call 112 if it does not help or you cannot speak a full sentence.",
  },
  {
    months: [1, 2, 3, 7, 8, 9],
    diagnosis: "Flu",
    symptoms: ["Fever", "Sore throat"],
    cases: 18,
    tip: "Wash your hands often, and stay at home with a fever. See a doctor if it lasts longer than three days. Call 112 if breathing gets hard.",
  },
  {
    months: [8, 9, 10, 11],
    diagnosis: "Dengue",
    symptoms: ["Fever", "Body ache"],
    cases: 12,
    tip: "Empty all standing water once a week, and cover arms and legs by day. With a fever take no ibuprofen or aspirin. Go to a hospital at once for strong belly pain, bleeding or drowsiness.",
  },
  {
    months: [5, 6, 7, 8, 9],
    diagnosis: "Stomach infection",
    symptoms: ["Loose motions", "Vomiting"],
    cases: 16,
    tip: "Drink only boiled or filtered water. With loose motions, drink ORS after each one. See a doctor the same day for a small child, for blood, or when little urine comes.",
  },
  {
    months: [6, 7, 8, 9, 10],
    diagnosis: "Malaria",
    symptoms: ["Fever", "Shivering"],
    cases: 5,
    tip: "Sleep under a net. Have every fever with shivering tested the same day.",
  },
  {
    months: [4, 5, 6],
    diagnosis: "Heat illness",
    symptoms: ["Tiredness", "Dizziness"],
    cases: 14,
    tip: "Stay in the shade from noon to four, and drink before you are thirsty. Call 112 for somebody who is hot and confused, and cool them with water.",
  },
  {
    months: [2, 3, 4],
    diagnosis: "Pollen allergy",
    symptoms: ["Sneezing", "Itching eyes"],
    cases: 9,
    tip: "With an allergy, keep the windows shut in the morning, and wash your face when you come home.",
  },
  {
    months: [10, 11, 12],
    where: "south",
    diagnosis: "Common cold",
    symptoms: ["Cough", "Runny nose"],
    cases: 12,
    tip: "A cold goes by itself in a week. See a doctor for a cough that lasts longer than two weeks.",
  },
];
