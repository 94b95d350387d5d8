/*
 * Turns a run of daily readings into forecasts of health risks. Each rule averages one kind of
 * reading and returns a draft with an uncapped percentage, its ceiling and a flag for severity, or
 * something falsy where it has nothing to say. The exported function runs the rules in a fixed
 * order, then clamps the percentage, words the severity and adds one shared creation time. Two of
 * the rules need their reading on every day, while the others pass over days that lack it.
 */
import { decimals } from "../number";
import type { DailyHealthStats } from "./dailyStats";

/** What several days of readings may lead to. */
export interface RiskForecast {
  /** Only the backend's have one. */
  id?: string;
  /** The name of the risk; one forecast for each. */
  riskType: string;
  riskCategory: "cardiovascular" | "sleep" | "lifestyle" | "metabolic" | "mental_health" | "respiratory";
  /** Percent. */
  probability: number;
  /**
   * The rules below give only "high" or "moderate".
   */
  severity: "critical" | "high" | "moderate";
  timeframe: "Next 14 days" | "Next 21 days" | "Next 30 days" | "Next 60 days" | "Next 90 days";
  /**
   * The rules put the average they judged by first.
   */
  factors: string[];
  recommendations: string[];
  /**
   * How many days went into the forecast, which can be fewer than were passed in: a rule that
   * skips days without a reading counts only the rest.
   */
  basedOnDays: number;
  /** Date and time. */
  createdAt: string;
}

/**
 * What a rule hands back before generateRiskForecasts finishes it. The percentage may still be
 * negative or above its ceiling here.
 */
interface Risk extends Omit<RiskForecast, "id" | "createdAt" | "probability" | "severity"> {
  /**
   * Becomes the severity. It has a bound of its own and does not follow from the percentage.
   */
  isHigh: boolean;
  /** In percent, and how far it may grow. */
  probability: [percent: number, most: number];
}

/**
 * An empty list gives 0 / 0, which is NaN, and a single NaN among the values makes the whole mean
 * NaN.
 */
const mean = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** The readings of those days that have one; nothing where they are too few to judge. */
const measured = <T>(days: readonly DailyHealthStats[], read: (day: DailyHealthStats) => T | undefined) => {
  // An absent reading becomes an empty array, which flatMap drops. A reading of 0 is kept, as ??
  // replaces only null and undefined.
  const values = days.flatMap((day) => read(day) ?? []) as T[];
  return values.length < LEAST_DAYS ? undefined : values;
};

/**
 * Holds twice: for the days passed in, and in measured for those that have the reading in
 * question.
 */
const LEAST_DAYS = 3;

/**
 * False means that the average is harmless, undefined that there was too little to judge. The
 * caller treats both alike.
 */
type Rule = (days: readonly DailyHealthStats[]) => Risk | false | undefined;

/**
 * Rates of 75, 90 and 105 have a mean of 90, so the percentage is 40 + 5 * 3 = 55 and the severity
 * moderate. A mean of 100 would give 85 and is capped at 80.
 */
const heart: Rule = (days) => {
  // A day without a reading leaves no mean to judge by.
  const rates = days.map(({ heartRate }) => heartRate ?? Number.NaN);
  // With one NaN among the rates this is NaN too, and the comparison with 85 below is then false,
  // so no forecast is made.
  const rate = mean(rates);
  // The mean squared distance from the average. The bound of 100 used below matches a standard
  // deviation of 10 beats; 75, 90 and 105 give 150 and pass it.
  const variance = mean(rates.map((value) => (value - rate) ** 2));
  return (
    rate > 85 && {
      riskType: "Cardiovascular Stress",
      riskCategory: "cardiovascular",
      probability: [40 + (rate - 85) * 3, 80],
      isHigh: rate > 95,
      timeframe: "Next 30 days",
      factors: [
        `Average resting heart rate: ${decimals(rate)} BPM`,
        "Elevated heart rate can indicate stress or underlying conditions",
        ...(variance > 100 ? ["High heart rate variability detected"] : []),
      ],
      recommendations: [
        "Practice daily relaxation or meditation",
        "Stay well-hydrated throughout the day",
        "Reduce caffeine intake, especially after noon",
        "Consider cardiovascular check-up if persistent",
      ],
      basedOnDays: days.length,
    }
  );
};

/**
 * Either average can trigger this rule, but the percentage and the severity follow the systolic
 * one alone. 120/90 is reported for its 90, with 30 - 20 = 10 percent and moderate severity.
 */
const pressure: Rule = (days) => {
  const readings = measured(days, ({ bloodPressure }) => bloodPressure);
  if (!readings) return;
  const systolic = mean(readings.map((reading) => reading.systolic));
  const diastolic = mean(readings.map((reading) => reading.diastolic));
  // The last three days that have a reading, which need not be consecutive. measured has made sure
  // that there are three, so first and last exist. The trend compares just these two and relies on
  // the days being in order of time.
  const [first, , last] = readings.slice(-3);
  const isHigh = systolic > 140;
  return (
    (systolic > 130 || diastolic > 85) && {
      riskType: "Hypertension Risk",
      riskCategory: "cardiovascular",
      probability: [30 + (systolic - 130) * 2, 75],
      isHigh,
      timeframe: "Next 60 days",
      factors: [
        `Average BP: ${decimals(systolic)}/${decimals(diastolic)} mmHg`,
        ...(last!.systolic > first!.systolic ? ["Blood pressure showing upward trend"] : []),
        "Sustained high BP increases stroke and heart disease risk",
      ],
      recommendations: [
        "Reduce sodium intake to less than 2,300mg/day",
        "Exercise at least 150 minutes per week",
        "Limit alcohol consumption",
        "Monitor blood pressure daily and keep a log",
        ...(isHigh ? ["Schedule appointment with cardiologist"] : []),
      ],
      basedOnDays: readings.length,
    }
  );
};

/**
 * Three hours a night give 50 + 3 * 15 = 95, capped at 85. Exactly five hours give 65 and are
 * still moderate, as the bound for high is strict.
 */
const sleepLength: Rule = (days) => {
  const nights = measured(days, ({ sleepAnalysis }) => sleepAnalysis);
  if (!nights) return;
  const hours = mean(nights.map(({ totalSeconds }) => totalSeconds / 3600));
  return (
    hours < 6 && {
      riskType: "Sleep Deprivation Effects",
      riskCategory: "sleep",
      probability: [50 + (6 - hours) * 15, 85],
      isHigh: hours < 5,
      timeframe: "Next 14 days",
      factors: [
        `Average sleep: ${decimals(hours, 1)} hours/night`,
        "Chronic sleep deficit affects cognitive function and immunity",
        "Increases risk of obesity, diabetes, and cardiovascular disease",
      ],
      recommendations: [
        "Set a consistent sleep schedule (same time every day)",
        "Avoid screens 1-2 hours before bed",
        "Create a dark, cool (18-20°C) sleep environment",
        "Limit caffeine after 2 PM",
        "Consider sleep study if you snore or feel unrested",
      ],
      basedOnDays: nights.length,
    }
  );
};

/**
 * Three nights must have a sleep analysis, but not each of them needs a score: the mean is taken
 * over the scores there are.
 */
const sleepQuality: Rule = (days) => {
  const nights = measured(days, ({ sleepAnalysis }) => sleepAnalysis);
  // With || a score of 0 counts as absent, unlike the readings in measured.
  const scores = (nights ?? []).flatMap(({ sleepQualityScore }) => sleepQualityScore || []);
  // Without this check an empty list of scores would reach mean.
  if (!nights || !scores.length) return;
  const quality = mean(scores);
  return (
    quality < 60 && {
      riskType: "Poor Sleep Quality",
      riskCategory: "sleep",
      probability: [40 + (60 - quality), 70],
      isHigh: quality < 40,
      timeframe: "Next 21 days",
      factors: [
        `Average sleep quality score: ${decimals(quality)}/100`,
        "Poor sleep quality reduces recovery and mental clarity",
        "May indicate sleep disorders like apnea",
      ],
      recommendations: [
        "Avoid alcohol and heavy meals before bed",
        "Exercise regularly, but not close to bedtime",
        "Practice relaxation techniques before sleep",
        "Check for signs of sleep apnea (snoring, gasping)",
      ],
      basedOnDays: nights.length,
    }
  );
};

/**
 * Each hundred steps short of 4000 adds one percent: 2500 steps give 35 + 15 = 50, and stay
 * moderate because high begins below 2500.
 */
const activity: Rule = (days) => {
  // As for the pulse, one day without a count turns the mean into NaN and silences the rule.
  // Counting that day as 0 steps would forecast a risk from missing data.
  const steps = mean(days.map(({ steps }) => steps ?? Number.NaN));
  return (
    steps < 4000 && {
      riskType: "Sedentary Lifestyle Effects",
      riskCategory: "lifestyle",
      probability: [35 + (4000 - steps) / 100, 70],
      isHigh: steps < 2500,
      timeframe: "Next 90 days",
      factors: [
        `Average daily steps: ${decimals(steps)}`,
        "Sedentary behavior linked to metabolic slowdown",
        "Increases risk of obesity and type 2 diabetes",
      ],
      recommendations: [
        "Take a 10-minute walk every hour",
        "Use stairs instead of elevator",
        "Set a daily goal of 7,500+ steps",
        "Consider a standing desk or walking meetings",
        "Park farther away from destinations",
      ],
      basedOnDays: days.length,
    }
  );
};

/**
 * A mean of 116 gives 30 + 16 * 2 = 62 and is high. From 120 upwards the percentage stays at its
 * ceiling of 70.
 */
const glucose: Rule = (days) => {
  const readings = measured(days, ({ bloodGlucose }) => bloodGlucose);
  if (!readings) return;
  const level = mean(readings);
  return (
    level > 100 && {
      riskType: "Pre-Diabetes Risk",
      riskCategory: "metabolic",
      probability: [30 + (level - 100) * 2, 70],
      isHigh: level > 115,
      timeframe: "Next 90 days",
      factors: [
        `Average fasting glucose: ${decimals(level)} mg/dL`,
        "Levels above 100 mg/dL indicate pre-diabetes risk",
        "Without intervention, may progress to type 2 diabetes",
      ],
      recommendations: [
        "Reduce intake of refined carbohydrates and sugars",
        "Increase fiber intake (vegetables, whole grains)",
        "Exercise regularly to improve insulin sensitivity",
        "Get HbA1c test for comprehensive glucose assessment",
        "Maintain healthy weight",
      ],
      basedOnDays: readings.length,
    }
  );
};

/**
 * Each point above 60 adds one percent, so even the top of the scale, 100, gives 75 and stays
 * under the ceiling of 80.
 */
const stress: Rule = (days) => {
  const readings = measured(days, ({ stressLevel }) => stressLevel);
  if (!readings) return;
  const level = mean(readings);
  return (
    level > 60 && {
      riskType: "Chronic Stress Effects",
      riskCategory: "mental_health",
      probability: [35 + (level - 60), 80],
      isHigh: level > 75,
      timeframe: "Next 30 days",
      factors: [
        `Average stress level: ${decimals(level)}/100`,
        "Chronic stress affects immune system and sleep",
        "Linked to anxiety, depression, and cardiovascular issues",
      ],
      recommendations: [
        "Practice daily mindfulness or meditation (10-15 min)",
        "Regular exercise to reduce cortisol levels",
        "Ensure adequate sleep (7-9 hours)",
        "Consider professional support if overwhelmed",
        "Set boundaries and take regular breaks",
      ],
      basedOnDays: readings.length,
    }
  );
};

/**
 * Here lower is worse: 93.5 gives 30 + 2.5 * 5 = 42.5. The percentage is not rounded.
 */
const oxygen: Rule = (days) => {
  const readings = measured(days, ({ bloodOxygen }) => bloodOxygen);
  if (!readings) return;
  const level = mean(readings);
  return (
    level < 96 && {
      riskType: "Respiratory Zidezu Concern",
      riskCategory: "respiratory",
      probability: [30 + (96 - level) * 5, 70],
      isHigh: level < 94,
      timeframe: "Next 14 days",
      factors: [
        `Average SpO2: ${decimals(level, 1)}%`,
        "Consistently low oxygen may indicate respiratory issues",
        "Could affect energy levels and cognitive function",
      ],
      recommendations: [
        "Practice deep breathing exercises daily",
        "Ensure good ventilation in living/work spaces",
        "Quit smoking if applicable",
        "Consult pulmonologist if SpO2 consistently below 95%",
      ],
      basedOnDays: readings.length,
    }
  );
};

/**
 * The order of the forecasts in the result; they are not sorted by severity or percentage.
 */
const rules = [heart, pressure, sleepLength, sleepQuality, activity, glucose, stress, oxygen];

/** What the averages of these days point to; the oldest day comes first. Fewer than three say nothing. */
export function generateRiskForecasts(days: readonly DailyHealthStats[], now = new Date()): RiskForecast[] {
  // Needed besides the check in measured, since the rules for pulse and steps do not call that.
  if (days.length < LEAST_DAYS) return [];
  // Taken once, so that all forecasts of a run carry the same time.
  const createdAt = now.toISOString();
  return rules.flatMap((rule) => {
    const risk = rule(days);
    if (!risk) return [];
    // isHigh and the pair of numbers are taken out here so that they do not end up in the finished
    // forecast.
    const { isHigh, probability, ...forecast } = risk;
    return [
      {
        ...forecast,
        probability: Math.max(0, Math.min(...probability)),
        severity: isHigh ? "high" : "moderate",
        createdAt,
      },
    ];
  });
}
