/*
 * Reshapes daily logs and an already weighed verdict into the progress, analytics and risk score
 * that callers receive. Logs are cut to windows of days in India, averaged for each measure with
 * gaps left out, and rated by rateWeek. riskScoreOf takes the overall score and the weights of its
 * main parts from the verdict and adds factors, trends and advice to them. Nothing is stored:
 * `now` comes from the caller, and person.week has to belong to the same days, since the trends
 * compare it with the seven days before them.
 */
import type { HealthAnalytics, HealthProgress, RiskFactor, RiskScore } from "@/domain/assessment";
import type { DailyLog } from "@/domain/dailyLog";
import { capital } from "@/domain/text";
import { day, dayInIndia } from "../clock";
import { adviceOn, needsOf, rate, severityOf } from "../knowledge/person/assess";
import type { Week } from "../knowledge/person/signs";
import type { PersonsHealth } from "./health";
import { measures, rateWeek } from "./verdict";

type Measure = keyof Week;

/**
 * A log without the measure is skipped, while a logged 0 counts: 6 hours, nothing and 8 hours make
 * a mean of 7. Without any value the result is undefined, where the division would give NaN.
 */
const meanOf = (logs: readonly DailyLog[], measure: Measure) => {
  const values = logs.flatMap((log) => log[measure] ?? []);
  return values.length ? values.reduce((sum, value) => sum + value, 0) / values.length : undefined;
};

/** A day on which only a mood was tapped tells nothing of the body. */
export const isMeasured = (log: DailyLog) => measures.some((measure) => log[measure] !== undefined);
const measured = (logs: readonly DailyLog[]) => logs.filter(isMeasured);

/** The days from `from` to `to` days ago, of which today is 0. */
const between = (logs: readonly DailyLog[], now: number, from: number, to: number) =>
  logs.filter(({ date }) => date <= dayInIndia(now - from * day) && date >= dayInIndia(now - to * day));

/**
 * Without a measured day the averages are left out as a whole. With one, a single average can
 * still be undefined, as when only water was logged.
 */
export function progressIn(logs: readonly DailyLog[]): HealthProgress {
  const days = measured(logs);
  return {
    trackingDays: days.length,
    averages: days.length
      ? {
          water: meanOf(days, "waterGlasses"),
          sleep: meanOf(days, "sleepHours"),
          exercise: meanOf(days, "exerciseMinutes"),
        }
      : undefined,
  };
}

/**
 * dataPoints counts values and not days: two days with sleep and water and a third with sleep
 * alone come to 5.
 */
export function analyticsOf(logs: readonly DailyLog[], now: number): HealthAnalytics {
  const week = thisWeek(logs, now);
  return {
    summary: {
      avgSleep: meanOf(week, "sleepHours"),
      dataPoints: week.reduce(
        (sum, log) => sum + measures.filter((measure) => log[measure] !== undefined).length,
        0,
      ),
    },
  };
}

/** What a week's log comes to for one day; nothing where nothing was measured. */
export function weekIn(logs: readonly DailyLog[]): Week | undefined {
  // A measure without a mean gets no key, so rateWeek leaves it out of the score instead of rating
  // it as 0.
  const known = measures.flatMap((measure) => {
    const mean = meanOf(logs, measure);
    return mean === undefined ? [] : [[measure, mean]];
  });
  return known.length ? Object.fromEntries(known) : undefined;
}

/**
 * Seven dates, as `between` includes both ends. riskScoreOf compares them with days 7 to 13, so no
 * day falls into both windows.
 */
export const thisWeek = (logs: readonly DailyLog[], now: number) => between(logs, now, 0, 6);

/**
 * With a goal of 7 hours, a mean of 5 scores 71 and is a caution.
 */
const factorStatusOf = (score: number): RiskFactor["status"] =>
  score >= 75 ? "good" : score >= 50 ? "caution" : "warning";

const units: Record<Measure, [name: string, unit: string]> = {
  sleepHours: ["Sleep", "hours"],
  waterGlasses: ["Water", "glasses"],
  exerciseMinutes: ["Exercise", "minutes"],
};

/**
 * The mean is rounded for reading only. The status comes from the score, which stops at 100, so
 * going beyond a goal earns nothing more.
 */
const factorsOfWeek = ({ known, person }: PersonsHealth): RiskFactor[] =>
  rateWeek(known, person.week).parts.map(({ measure, mean, score }) => ({
    name: units[measure][0],
    value: `${Math.round(mean * 10) / 10} ${units[measure][1]}`,
    status: factorStatusOf(score),
  }));

/** What speaks against somebody's health, the most urgent first. */
function factorsFound({ known, summary }: PersonsHealth): RiskFactor[] {
  const statuses = { critical: "critical", high: "warning", medium: "caution" } as const;
  const needs = needsOf(known).map(
    (need): RiskFactor => ({ name: need.issue, status: statuses[severityOf(need)] }),
  );
  // The `!` holds because riskScoreOf returns null without a summary before it calls this.
  const risks = summary!.futureRisks
    .filter(({ probability }) => probability === "High")
    .map(({ risk }): RiskFactor => ({ name: `Risk: ${risk}`, status: "caution" }));
  // Needs stand before risks, so the cut to five drops risks first: four needs and three risks
  // leave one risk.
  const all = [...needs, ...risks].slice(0, 5);
  return all.length ? all : [{ name: "Nothing found that we know of", status: "good" }];
}

/** How likely an emergency is, in per cent: an order of how much care somebody needs, no measured chance. */
const likely: Record<RiskScore["riskLevel"], number> = {
  critical: 40,
  high: 20,
  moderate: 8,
  low: 3,
  minimal: 1,
};

/**
 * The change is relative, and more counts as better: 7 to 7.5 hours is 0.07 and stable, 6 to 7 is
 * 0.17 and improving. Dividing by at least 1 keeps an earlier mean of 0 from giving infinity.
 */
const trendOf = (now?: number, before?: number) => {
  if (now === undefined || before === undefined) return undefined;
  const change = (now - before) / Math.max(before, 1);
  return Math.abs(change) < 0.1 ? "stable" : change > 0 ? "improving" : "declining";
};

/** What cannot wait comes first. */
const adviceFor = ({ known, person }: PersonsHealth) => {
  const everyday = adviceOn(known).map(({ text }) => text);
  // The Set keeps the first place of a line that both sources give, and the cut to five loses
  // everyday advice before urgent lines.
  return [...new Set([...rate(known, person.answers ?? {}).urgent, ...everyday])].slice(0, 5);
};

/** How somebody is doing by all that is known; nothing where that is too little. */
export function riskScoreOf(
  health: PersonsHealth,
  isAssessed: boolean,
  logs: readonly DailyLog[],
  now: number,
): RiskScore | null {
  const { person, known, verdict, summary } = health;
  const { score, parts } = verdict;
  // verdictOf gives undefined or at least 1, so `!score` does not reject a real score.
  if (!summary || !score) return null;

  const { riskLevel } = summary;
  const days = measured(thisWeek(logs, now)).length;
  const earlier = between(logs, now, 7, 13);
  const missing = (name: string): RiskFactor[] => [{ name, status: "missing" }];
  const trend = (measure: Measure) => trendOf(person.week?.[measure], meanOf(earlier, measure));
  return {
    overallScore: score,
    riskLevel,
    emergencyRiskProbability: likely[riskLevel],
    dataCompleteness: {
      deviceData: false,
      assessment: isAssessed,
      dailyLogs: days > 0,
      profile: !!(person.age && person.answers?.height && person.answers.weight),
    },
    components: {
      device_health: { weight: 0, factors: missing("Smartwatch") },
      assessment: {
        ...parts.assessment,
        factors: isAssessed
          ? rate(known, person.answers ?? {}).scores.map(({ category, score }) => ({
              name: capital(category),
              value: score,
              status: factorStatusOf(score),
            }))
          : missing("Health questionnaire"),
      },
      lifestyle: {
        ...parts.lifestyle,
        factors: days ? factorsOfWeek(health) : missing("Daily log of this week"),
      },
      anomaly_history: {
        ...parts.anomaly_history,
        factors: parts.anomaly_history.score ? factorsFound(health) : missing("Health records"),
      },
      // How often somebody writes a log says nothing of their health.
      engagement: {
        score: Math.round((100 * days) / 7),
        weight: 0,
        factors: [
          { name: "Days logged this week", value: `${days} of 7`, status: days ? "good" : "missing" },
        ],
      },
    },
    trends: earlier.length
      ? {
          overall: trendOf(parts.lifestyle.score, rateWeek(known, weekIn(earlier)).score),
          activity: trend("exerciseMinutes"),
          sleep: trend("sleepHours"),
        }
      : undefined,
    recommendations: adviceFor(health),
  };
}
