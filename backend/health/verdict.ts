import type { RiskComponent } from "@/domain/assessment";
import type { HealthRecord } from "@/domain/healthRecord";
import { openQuestionsIn, unreadIn } from "@/domain/records";
import { day } from "../clock";
import { goalsOf, needsOf, rate } from "../knowledge/person/assess";
import type { Known } from "../knowledge/person/know";
import { risksOf } from "../knowledge/person/risks";
import type { Person, Week } from "../knowledge/person/signs";
import { dayOfRecord, newestResults } from "./facts";

/** What a result outside its range costs, as on the phone. */
const lost: Record<string, number> = { critical: 15, abnormal: 10, high: 10, low: 10, borderline: 5 };

/**
 * How soon a doctor is needed, whatever the average says: many values that can wait come to no less than one that
 * cannot. From 80 on pages call somebody's health excellent.
 */
const verdicts = {
  now: {
    least: 1,
    most: 39,
    label: "Needs attention",
    interpretation: "Go to a hospital now. If you cannot get there, call 112.",
  },
  today: {
    least: 1,
    most: 39,
    label: "Needs attention",
    interpretation: "Something needs help today. It should not wait until tomorrow.",
  },
  soon: {
    least: 40,
    most: 59,
    label: "Needs attention",
    interpretation: "Please see a doctor soon. What is critical comes first.",
  },
  some: {
    least: 60,
    most: 79,
    label: "Some concerns",
    interpretation: "A few things are worth a talk with a doctor.",
  },
  habits: {
    least: 60,
    most: 100,
    label: "Room to improve",
    interpretation: "Everyday life has most to gain: sleep, food, movement, and what weighs on the mind.",
  },
  checks: {
    least: 60,
    most: 79,
    label: "Good",
    interpretation: "Nothing new needs a doctor soon. Known illnesses need their regular checks.",
  },
  none: {
    least: 60,
    most: 100,
    label: "Good",
    interpretation: "Nothing that we know of needs a doctor soon.",
  },
};

type Measure = keyof Week;
export const measures: readonly Measure[] = ["sleepHours", "waterGlasses", "exerciseMinutes"];
/** Nothing shows as fast as a lack of sleep. */
const counts: Record<Measure, number> = { sleepHours: 2, waterGlasses: 1, exerciseMinutes: 1 };
const usualGoals: Record<Measure, number> = { waterGlasses: 8, sleepHours: 7, exerciseMinutes: 30 };

/** How near the days of a week came to their goals, out of 100; nothing for what was not logged. */
export function rateWeek(known: Known, week: Week = {}) {
  const goals = { ...usualGoals, ...goalsOf(known) };
  const parts = measures.flatMap((measure) => {
    const mean = week[measure];
    return mean === undefined ? [] : { measure, mean, score: Math.min(1, mean / goals[measure]) * 100 };
  });
  const all = parts.reduce((sum, { measure }) => sum + counts[measure], 0);
  const sum = parts.reduce((sum, { measure, score }) => sum + counts[measure] * score, 0);
  return { parts, score: all ? Math.round(sum / all) : undefined };
}

/** How much the questionnaire counts beside the week's log. */
const told = 0.7;

/** How much the weaker of two sides counts: findings, or everyday life. */
const weaker = 0.8;

/** Said of somebody without a score, where no paper asks anything. */
export const TOO_LITTLE =
  "We know too little of you for a score. A lab report or the health questionnaire is a good start.";

/**
 * How somebody is by all that is known of them, for every page. What doctors and papers found stands beside what
 * everyday life comes to, and the weaker side counts most. What cannot wait decides alone: no average hides it. Never
 * 0, which stands for somebody without a score: so is who too little is known of, or whose papers ask something.
 */
export function verdictOf(
  records: readonly HealthRecord[],
  known: Known,
  { answers = {}, week, diagnoses, tests = [] }: Person,
) {
  const questionnaire = answers.dietQuality ? rate(known, answers).overallScore : undefined;
  const { score: log } = rateWeek(known, week);
  const share = log === undefined ? 1 : questionnaire === undefined ? 0 : told;
  const isTold = questionnaire !== undefined || log !== undefined;
  const habits = isTold ? share * (questionnaire ?? 0) + (1 - share) * (log ?? 0) : 100;

  const results = newestResults(records).reduce((score, { status = "" }) => score - (lost[status] ?? 0), 100);
  const needs = needsOf(known);
  const when = needs.find(({ fresh }) => fresh)?.when;
  const hasLeftHospital = records.some(
    (record) =>
      record.documentType === "discharge_summary" &&
      known.today.getTime() - Date.parse(dayOfRecord(record)) < 30 * day,
  );
  const needOf = (): keyof typeof verdicts => {
    if (when === "now" || when === "today") return when;
    if (when === "this week") return "soon";
    if (known.serious || when || hasLeftHospital) return "some";
    if (habits < Math.min(results, 70)) return "habits";
    return needs.length || known.isTreated ? "checks" : "none";
  };
  const need = needOf();
  const isPressing = ["now", "today", "soon"].includes(need);
  const { least, most, ...verdict } = verdicts[need];

  const open = openQuestionsIn(records, known.today.getTime());
  // One normal value, or a blood pressure, says little.
  const isKnown =
    needs.length > 0 ||
    isTold ||
    new Set(tests.flatMap(({ name }) => (name === "Blood pressure" ? [] : name))).size > 1;
  const interpretation = [
    isKnown && (!open.length || isPressing) ? verdict.interpretation : "",
    ...open,
    isKnown || open.length ? "" : TOO_LITTLE,
    unreadIn(records, known.today.getTime()),
  ]
    .filter(Boolean)
    .join(" ");

  // Good habits do not hide a serious illness: with it the score stays below 80, and at a high risk of one below 70.
  const atRisk = risksOf(known).some(({ probability }) => probability === "High");
  const found = Math.max(least, Math.min(most, atRisk ? 61 : known.serious ? 73 : 100, results));

  const isFound = found < 100 || records.length > 0 || !!diagnoses?.length;
  const weight = isPressing || !isTold ? 1 : !isFound ? 0 : found <= habits ? weaker : 1 - weaker;
  const score = Math.max(1, Math.round(weight * found + (1 - weight) * habits));
  const part = (score: number | undefined, weight: number): RiskComponent =>
    score === undefined ? { weight: 0 } : { score, weight };
  const hasScore = isKnown && !open.length;
  return {
    label: hasScore ? verdict.label : "Not known yet",
    interpretation,
    open,
    score: hasScore ? score : undefined,
    /** What the score is made of: with their weights they come to it. */
    parts: {
      assessment: part(questionnaire, (1 - weight) * share),
      lifestyle: part(log, (1 - weight) * (1 - share)),
      anomaly_history: part(isFound ? found : undefined, weight),
    },
  };
}
