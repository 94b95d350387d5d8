import type {
  HealthAnalytics,
  HealthProgress,
  RiskComponent,
  RiskFactor,
  RiskScore,
} from "@/domain/assessment";
import type { DailyLog } from "@/domain/dailyLog";
import { capital } from "@/domain/text";
import { day, dayInIndia } from "../clock";
import { adviceOn, rate } from "../knowledge/person/assess";
import type { Assessments } from "./assessments";
import type { PersonsHealth } from "./health";
import { verdictOf } from "./summaries";

type Measure = "sleepHours" | "waterGlasses" | "exerciseMinutes";
const measures: readonly Measure[] = ["sleepHours", "waterGlasses", "exerciseMinutes"];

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

export function analyticsOf(logs: readonly DailyLog[], now: number): HealthAnalytics {
  const week = between(logs, now, 0, 6);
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

const factorStatusOf = (score: number): RiskFactor["status"] =>
  score >= 75 ? "good" : score >= 50 ? "caution" : "warning";

const unknown = (name: string): RiskComponent => ({ weight: 0, factors: [{ name, status: "missing" }] });

const goals = { waterGlasses: 8, sleepHours: 7, exerciseMinutes: 30 };

const units: Record<Measure, [name: string, unit: string]> = {
  sleepHours: ["Sleep", "hours"],
  waterGlasses: ["Water", "glasses"],
  exerciseMinutes: ["Exercise", "minutes"],
};

function lifestyleIn(week: readonly DailyLog[], wanted: Record<Measure, number>): RiskComponent {
  const shares = measures.flatMap((measure) => {
    const mean = meanOf(week, measure);
    return mean === undefined ? [] : { measure, mean, score: Math.min(1, mean / wanted[measure]) * 100 };
  });
  if (!shares.length) return unknown("Daily log of this week");
  return {
    score: Math.round(shares.reduce((sum, { score }) => sum + score, 0) / shares.length),
    factors: shares.map(({ measure, mean, score }) => ({
      name: units[measure][0],
      value: `${Math.round(mean * 10) / 10} ${units[measure][1]}`,
      status: factorStatusOf(score),
    })),
  };
}

/** What papers and doctors say, without the questionnaire. */
function findingsIn({ known, person, records }: PersonsHealth): RiskComponent {
  if (!records.length && !person.diagnoses?.length) return unknown("Health records");
  const { score } = verdictOf(records, known);
  const present = known.issues.filter(({ past }) => !past);
  return {
    score,
    factors: present.length
      ? present.slice(0, 5).map(({ issue, critical, fresh }) => ({
          name: issue,
          status: fresh && critical ? "critical" : fresh || critical ? "warning" : "caution",
        }))
      : [{ name: "Nothing found that we know of", status: "good" }],
  };
}

/** How much each component counts; those of which nothing is known leave their share to the others. */
const weights: Record<keyof RiskScore["components"], number> = {
  device_health: 0,
  assessment: 0.4,
  lifestyle: 0.2,
  anomaly_history: 0.35,
  engagement: 0.05,
};

/** How likely an emergency is, in per cent: an order of how much care somebody needs, no measured chance. */
const likely: Record<RiskScore["riskLevel"], number> = {
  critical: 40,
  high: 20,
  moderate: 8,
  low: 3,
  minimal: 1,
};

function levelOf({ known, person }: PersonsHealth, score: number): RiskScore["riskLevel"] {
  const grave = known.issues.filter(({ fresh, critical }) => fresh && critical).length;
  if (grave) return grave > 1 ? "critical" : "high";
  if (known.serious || score < 50 || rate(known, person.answers ?? {}).urgent.length) return "moderate";
  return score < 75 ? "low" : "minimal";
}

const trendOf = (now?: number, before?: number) => {
  if (now === undefined || before === undefined) return undefined;
  const change = (now - before) / Math.max(before, 1);
  return Math.abs(change) < 0.1 ? "stable" : change > 0 ? "improving" : "declining";
};

/** What cannot wait comes first. */
const adviceFor = ({ known, person }: PersonsHealth) => {
  const everyday = adviceOn(known).map(({ text }) => text);
  return [...new Set([...rate(known, person.answers ?? {}).urgent, ...everyday])].slice(0, 5);
};

/** How somebody is doing by all that is known; nothing where that is too little. */
export function riskScoreOf(
  health: PersonsHealth,
  latest: ReturnType<Assessments["latest"]>,
  logs: readonly DailyLog[],
  now: number,
): RiskScore | null {
  const { person, summary } = health;
  const week = between(logs, now, 0, 6);
  const earlier = between(logs, now, 7, 13);
  if (!latest && !summary?.overallHealthScore && !measured(week).length) return null;

  const result = latest?.data.result;
  const days = measured(week).length;
  const parts: RiskScore["components"] = {
    device_health: unknown("Smartwatch"),
    assessment: result
      ? {
          score: result.overallScore,
          factors: Object.entries(result.categoryScores).map(([name, score]) => ({
            name: capital(name),
            value: score,
            status: factorStatusOf(score),
          })),
        }
      : unknown("Health questionnaire"),
    lifestyle: lifestyleIn(week, { ...goals, ...result?.dailyGoals }),
    anomaly_history: findingsIn(health),
    engagement: {
      score: Math.round((100 * days) / 7),
      factors: [{ name: "Days logged this week", value: `${days} of 7`, status: days ? "good" : "missing" }],
    },
  };
  const names = Object.keys(parts) as (keyof typeof parts)[];
  const all = names.reduce((sum, name) => sum + (parts[name].score === undefined ? 0 : weights[name]), 0);
  const components = Object.fromEntries(
    names.map((name) => {
      const part = parts[name];
      return [name, part.score === undefined ? part : { ...part, weight: weights[name] / all }];
    }),
  ) as typeof parts;
  const mean = names.reduce(
    (sum, name) => sum + (components[name].score ?? 0) * (components[name].weight ?? 0),
    0,
  );
  // Where somebody's health was judged, all pages say the same: no good average hides what is weak.
  const overallScore = summary?.overallHealthScore?.score ?? Math.round(mean);
  const riskLevel = levelOf(health, overallScore);
  const trend = (measure: Measure) => trendOf(meanOf(week, measure), meanOf(earlier, measure));
  const lifestyleBefore = lifestyleIn(earlier, { ...goals, ...result?.dailyGoals }).score;
  return {
    overallScore,
    riskLevel,
    emergencyRiskProbability: likely[riskLevel],
    dataCompleteness: {
      deviceData: false,
      assessment: !!latest,
      dailyLogs: days > 0,
      profile: !!(person.age && person.answers?.height && person.answers.weight),
    },
    components,
    trends: earlier.length
      ? {
          overall: trendOf(parts.lifestyle.score, lifestyleBefore),
          activity: trend("exerciseMinutes"),
          sleep: trend("sleepHours"),
        }
      : undefined,
    recommendations: adviceFor(health),
  };
}
