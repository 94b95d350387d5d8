import { decimals } from "../number";
import type { DailyHealthStats } from "./dailyStats";

/** What the rules below hold a day's readings against, in the units of `DailyHealthStats`; sleep in hours. */
export const HEALTH_THRESHOLDS = {
  heartRate: { restingMin: 40, restingMax: 100, activeMax: 200, criticalMin: 35, criticalMax: 220 },
  bloodPressure: {
    systolicNormalMax: 120,
    systolicElevatedMax: 129,
    systolicHighMax: 139,
    systolicCritical: 180,
    diastolicNormalMax: 80,
    diastolicHighMax: 89,
    diastolicCritical: 120,
    lowSystolic: 90,
    lowDiastolic: 60,
  },
  bloodOxygen: { normal: 95, concerning: 92, critical: 88 },
  bloodGlucose: {
    fastingNormalMin: 70,
    fastingNormalMax: 100,
    preDiabeticMax: 125,
    diabeticMin: 126,
    hypoglycemia: 70,
    severeHypoglycemia: 54,
    hyperglycemia: 180,
    severeHyperglycemia: 250,
  },
  sleep: { minRecommended: 7, maxRecommended: 9, criticalMin: 4 },
  steps: { sedentary: 2500, lightlyActive: 5000, active: 7500, veryActive: 10000 },
  bodyTemperature: {
    normalMin: 36.1,
    normalMax: 37.2,
    feverLow: 37.5,
    feverModerate: 38.3,
    feverHigh: 39.4,
    critical: 40,
  },
} as const;

/** A reading out of its range, with what to do about it. */
export interface HealthAnomaly {
  /** Only the backend's have one. */
  id?: string;
  type:
    | "heart_rate_high"
    | "heart_rate_low"
    | "heart_rate_irregular"
    | "blood_pressure_high"
    | "blood_pressure_low"
    | "oxygen_low"
    | "blood_glucose_high"
    | "blood_glucose_low"
    | "sleep_deficit"
    | "sleep_quality_poor"
    | "activity_low"
    | "temperature_abnormal"
    | "stress_high";
  severity: "critical" | "high" | "medium" | "low";
  title: string;
  message: string;
  value: number;
  /** What the rule names as its limit; not always the number that was crossed. */
  threshold: number;
  /** Of `value` and `threshold`. */
  unit: string;
  /** Date and time. */
  timestamp: string;
  acknowledged?: boolean;
  recommendations: string[];
}

type Finding = Omit<HealthAnomaly, "id" | "timestamp" | "acknowledged">;
type Rule = (stats: DailyHealthStats) => Finding | false | undefined;

const T = HEALTH_THRESHOLDS;

const heartRateHigh: Rule = ({ heartRate: value = 0 }) => {
  if (value <= T.heartRate.restingMax) return;
  const severity = value > 120 ? "critical" : value > 110 ? "high" : "medium";
  return {
    type: "heart_rate_high",
    severity,
    title: "⚠️ Elevated Heart Rate",
    message: `Your heart rate is ${value} BPM, above the normal resting range of 60-100 BPM.`,
    value,
    threshold: T.heartRate.restingMax,
    unit: "BPM",
    recommendations: [
      "Rest and practice deep breathing",
      "Avoid caffeine and stimulants",
      "Check for fever or dehydration",
      severity === "critical" ? "Seek medical attention if persistent" : "Monitor over next hour",
    ],
  };
};

const heartRateLow: Rule = ({ heartRate: value }) => {
  if (value === undefined || value >= T.heartRate.restingMin) return;
  const severity = value < T.heartRate.criticalMin ? "critical" : "high";
  return {
    type: "heart_rate_low",
    severity,
    title: "📉 Low Heart Rate",
    message: `Your heart rate is ${value} BPM. Unless you're very athletic, this may need attention.`,
    value,
    threshold: T.heartRate.restingMin,
    unit: "BPM",
    recommendations: [
      "Check if you feel dizzy or faint",
      "Ensure you're not taking medications that lower heart rate",
      severity === "critical" ? "Seek immediate medical attention" : "Consult doctor if persistent",
    ],
  };
};

const heartRateVariability: Rule = ({ heartRateVariability: value }) =>
  !!value &&
  value < 20 && {
    type: "heart_rate_irregular",
    severity: value < 10 ? "high" : "medium",
    title: "💓 Low Heart Rate Variability",
    message: `Your HRV is ${value}ms, indicating potential stress or fatigue.`,
    value,
    threshold: 20,
    unit: "ms",
    recommendations: [
      "Practice relaxation techniques",
      "Ensure adequate sleep",
      "Consider meditation or yoga",
    ],
  };

const pressureHigh: Rule = ({ bloodPressure }) => {
  if (!bloodPressure) return;
  const { systolic, diastolic } = bloodPressure;
  const reading = `${systolic}/${diastolic} mmHg`;
  const finding = { type: "blood_pressure_high", value: systolic, unit: "mmHg" } as const;
  if (systolic >= T.bloodPressure.systolicCritical || diastolic >= T.bloodPressure.diastolicCritical)
    return {
      ...finding,
      severity: "critical",
      title: "🚨 Hypertensive Crisis",
      message: `BP ${reading} is dangerously high. Seek immediate medical attention!`,
      threshold: T.bloodPressure.systolicCritical,
      recommendations: [
        "🚨 URGENT: Contact emergency services or go to ER immediately",
        "Do not drive yourself",
        "Sit down and try to stay calm",
        "Take any prescribed emergency BP medication if available",
      ],
    };
  if (systolic >= T.bloodPressure.systolicHighMax || diastolic >= T.bloodPressure.diastolicHighMax)
    return {
      ...finding,
      severity: "high",
      title: "⚠️ High Blood Pressure Stage 2",
      message: `BP reading ${reading} indicates hypertension requiring medical attention.`,
      threshold: T.bloodPressure.systolicHighMax,
      recommendations: [
        "Schedule an appointment with your doctor within 24-48 hours",
        "Reduce sodium intake immediately",
        "Avoid stress and strenuous activity",
        "Monitor BP regularly and keep a log",
      ],
    };
  return (
    systolic >= T.bloodPressure.systolicElevatedMax && {
      ...finding,
      severity: "medium",
      title: "📊 Elevated Blood Pressure",
      message: `BP ${reading} is above optimal. Consider lifestyle changes.`,
      threshold: T.bloodPressure.systolicElevatedMax,
      recommendations: [
        "Reduce sodium and processed foods",
        "Exercise regularly (30 min, 5 days/week)",
        "Limit alcohol and quit smoking",
        "Practice stress management",
      ],
    }
  );
};

const pressureLow: Rule = ({ bloodPressure }) => {
  if (!bloodPressure) return;
  const { systolic, diastolic } = bloodPressure;
  return (
    (systolic < T.bloodPressure.lowSystolic || diastolic < T.bloodPressure.lowDiastolic) && {
      type: "blood_pressure_low",
      severity: "medium",
      title: "📉 Low Blood Pressure",
      message: `BP ${systolic}/${diastolic} mmHg is below normal. You may experience dizziness.`,
      value: systolic,
      threshold: T.bloodPressure.lowSystolic,
      unit: "mmHg",
      recommendations: [
        "Stand up slowly to avoid dizziness",
        "Increase fluid and salt intake slightly",
        "Avoid standing for long periods",
        "Consult doctor if you feel faint frequently",
      ],
    }
  );
};

const oxygen: Rule = ({ bloodOxygen: value }) => {
  if (value === undefined) return;
  const finding = { type: "oxygen_low", value, unit: "%" } as const;
  if (value < T.bloodOxygen.critical)
    return {
      ...finding,
      severity: "critical",
      title: "🚨 Critically Low Blood Oxygen",
      message: `SpO2 ${value}% is dangerously low. Seek immediate medical help!`,
      threshold: T.bloodOxygen.critical,
      recommendations: [
        "🚨 URGENT: Call emergency services immediately",
        "If you have supplemental oxygen, use it",
        "Sit upright to help breathing",
      ],
    };
  if (value < T.bloodOxygen.concerning)
    return {
      ...finding,
      severity: "high",
      title: "⚠️ Low Blood Oxygen",
      message: `SpO2 ${value}% requires attention. Normal is 95-100%.`,
      threshold: T.bloodOxygen.concerning,
      recommendations: [
        "Practice deep breathing exercises",
        "Move to fresh air if possible",
        "Contact your doctor if persists",
      ],
    };
  return (
    value < T.bloodOxygen.normal && {
      ...finding,
      severity: "medium",
      title: "📉 Slightly Low Oxygen",
      message: `SpO2 ${value}% is slightly below optimal (95%+).`,
      threshold: T.bloodOxygen.normal,
      recommendations: [
        "Take deep breaths periodically",
        "Ensure good ventilation",
        "Re-check in 30 minutes",
      ],
    }
  );
};

const glucose: Rule = ({ bloodGlucose: value }) => {
  if (value === undefined) return;
  const finding = { value, unit: "mg/dL" };
  if (value >= T.bloodGlucose.severeHyperglycemia)
    return {
      ...finding,
      type: "blood_glucose_high",
      severity: "critical",
      title: "🚨 Severe Hyperglycemia",
      message: `Blood glucose ${value} mg/dL is dangerously high!`,
      threshold: T.bloodGlucose.severeHyperglycemia,
      recommendations: [
        "Seek medical attention immediately",
        "If diabetic, take insulin as prescribed",
        "Check for ketones if possible",
      ],
    };
  if (value >= T.bloodGlucose.hyperglycemia)
    return {
      ...finding,
      type: "blood_glucose_high",
      severity: "high",
      title: "⚠️ High Blood Glucose",
      message: `Blood glucose ${value} mg/dL is elevated.`,
      threshold: T.bloodGlucose.hyperglycemia,
      recommendations: [
        "Avoid sugary foods and drinks",
        "Take a walk to help lower glucose",
        "Monitor closely and recheck in 2 hours",
      ],
    };
  if (value <= T.bloodGlucose.severeHypoglycemia)
    return {
      ...finding,
      type: "blood_glucose_low",
      severity: "critical",
      title: "🚨 Severe Hypoglycemia",
      message: `Blood glucose ${value} mg/dL is dangerously low!`,
      threshold: T.bloodGlucose.severeHypoglycemia,
      recommendations: [
        "Consume fast-acting sugar immediately (juice, candy)",
        "Do not drive or operate machinery",
        "Seek help if symptoms worsen",
      ],
    };
  return (
    value <= T.bloodGlucose.hypoglycemia && {
      ...finding,
      type: "blood_glucose_low",
      severity: "medium",
      title: "📉 Low Blood Glucose",
      message: `Blood glucose ${value} mg/dL is below normal.`,
      threshold: T.bloodGlucose.hypoglycemia,
      recommendations: ["Eat a snack with carbohydrates", "Recheck in 15-20 minutes"],
    }
  );
};

const sleepLength: Rule = ({ sleepAnalysis }) => {
  if (!sleepAnalysis) return;
  const value = sleepAnalysis.totalSeconds / 3600;
  const hours = decimals(value, 1);
  const finding = {
    type: "sleep_deficit",
    value,
    threshold: T.sleep.minRecommended,
    unit: "hours",
  } as const;
  if (value < T.sleep.criticalMin)
    return {
      ...finding,
      severity: "high",
      title: "😴 Severe Sleep Deficit",
      message: `Only ${hours} hours of sleep. This significantly impacts health.`,
      recommendations: [
        "Prioritize sleep tonight",
        "Avoid caffeine after noon",
        "Consider a short nap if possible",
        "Consult a doctor if chronic",
      ],
    };
  return (
    value < T.sleep.minRecommended && {
      ...finding,
      severity: "medium",
      title: "💤 Insufficient Sleep",
      message: `${hours} hours of sleep is below the recommended 7-9 hours.`,
      recommendations: [
        "Aim for an earlier bedtime tonight",
        "Create a relaxing bedtime routine",
        "Limit screen time before bed",
      ],
    }
  );
};

const sleepQuality: Rule = ({ sleepAnalysis: { sleepQualityScore: value } = {} }) =>
  !!value &&
  value < 50 && {
    type: "sleep_quality_poor",
    severity: value < 30 ? "high" : "medium",
    title: "😫 Poor Sleep Quality",
    message: `Sleep quality score is ${value}/100. You may not feel rested.`,
    value,
    threshold: 70,
    unit: "score",
    recommendations: [
      "Keep bedroom cool and dark",
      "Avoid alcohol before bed",
      "Check for sleep apnea symptoms",
    ],
  };

const activity: Rule = ({ steps: value }) =>
  value !== undefined &&
  value < T.steps.sedentary && {
    type: "activity_low",
    severity: "low",
    title: "🚶 Low Activity Level",
    message: `Only ${value.toLocaleString()} steps today. Try to reach at least 5,000.`,
    value,
    threshold: T.steps.lightlyActive,
    unit: "steps",
    recommendations: [
      "Take a 10-minute walk",
      "Use stairs instead of elevator",
      "Set hourly movement reminders",
    ],
  };

const temperature: Rule = ({ bodyTemperature: value }) => {
  if (value === undefined) return;
  const shown = `${decimals(value, 1)}°C`;
  const finding = { type: "temperature_abnormal", value, unit: "°C" } as const;
  if (value >= T.bodyTemperature.critical)
    return {
      ...finding,
      severity: "critical",
      title: "🚨 Critical Fever",
      message: `Temperature ${shown} requires immediate medical attention!`,
      threshold: T.bodyTemperature.critical,
      recommendations: ["Seek emergency medical care immediately", "Apply cool compresses", "Stay hydrated"],
    };
  if (value >= T.bodyTemperature.feverHigh)
    return {
      ...finding,
      severity: "high",
      title: "🌡️ High Fever",
      message: `Temperature ${shown} indicates high fever.`,
      threshold: T.bodyTemperature.feverHigh,
      recommendations: [
        "Take fever-reducing medication",
        "Rest and stay hydrated",
        "Consult a doctor if fever persists > 24 hours",
      ],
    };
  return (
    value >= T.bodyTemperature.feverLow && {
      ...finding,
      severity: "medium",
      title: "🌡️ Mild Fever",
      message: `Temperature ${shown} is slightly elevated.`,
      threshold: T.bodyTemperature.feverLow,
      recommendations: [
        "Monitor temperature regularly",
        "Rest and stay hydrated",
        "Watch for other symptoms",
      ],
    }
  );
};

const stress: Rule = ({ stressLevel: value }) =>
  value !== undefined &&
  value > 70 && {
    type: "stress_high",
    severity: value > 85 ? "high" : "medium",
    title: "😰 High Stress Level",
    message: `Stress level is ${value}/100. Consider taking a break.`,
    value,
    threshold: 70,
    unit: "/100",
    recommendations: [
      "Practice deep breathing (4-7-8 technique)",
      "Take a short walk outside",
      "Try a 5-minute meditation",
      "Reduce caffeine intake",
    ],
  };

const rules = [
  heartRateHigh,
  heartRateLow,
  heartRateVariability,
  pressureHigh,
  pressureLow,
  oxygen,
  glucose,
  sleepLength,
  sleepQuality,
  activity,
  temperature,
  stress,
];

/** What is out of range in one day's readings, in the order of the rules. */
export function detectAnomalies(stats: DailyHealthStats, now = new Date()): HealthAnomaly[] {
  const timestamp = now.toISOString();
  return rules.flatMap((rule) => {
    const finding = rule(stats);
    return finding ? [{ ...finding, timestamp }] : [];
  });
}
