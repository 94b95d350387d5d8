type Quality = "poor" | "fair" | "good" | "excellent";

/** What the questionnaire asks. Lists keep the order of choice and never hold "None". */
export interface AssessmentAnswers {
  /** Whole years. */
  age: number | null;
  /** "Male", "Female" or "Other", or as an older record has it. */
  gender: string;
  /** Centimetres. */
  height: number | null;
  /** Kilograms. */
  weight: number | null;
  /** 10 stands for ten or more. */
  sleepHours: number;
  exerciseFrequency: "none" | "rarely" | "sometimes" | "regularly" | "daily";
  dietQuality: Quality;
  /** Glasses a day; 12 stands for twelve or more. */
  waterIntake: number;
  smokingStatus: "never" | "former" | "current";
  alcoholConsumption: "never" | "rarely" | "moderate";
  existingConditions: string[];
  /** Always empty: nothing asks for it. */
  medications: string[];
  recentSymptoms: string[];
  /** Always empty: nothing asks for it. */
  painAreas: string[];
  /** Ratings from 1 to 10. */
  stressLevel: number;
  moodRating: number;
  /** Always 4: nothing asks for it. */
  anxietyLevel: number;
  sleepQuality: Quality;
  familyConditions: string[];
  healthGoals: string[];
}

/** Nobody weighs less for their height, in kilograms and centimetres: a digit is missing then. */
export const isTooLight = (weight: number, height: number) => weight < 7 * (height / 100) ** 2;

export interface AssessmentRequest {
  /** The user's, also for a dependent; absent when nobody is signed in. */
  userId?: string;
  /** The dependent's id; null for the user. */
  dependentId: string | null;
  assessmentFor: "self" | "dependent";
  answers: AssessmentAnswers;
}

/** All scores run from 0 to 100. */
export interface AssessmentResult {
  overallScore: number;
  /** In the order shown: physical, mental, lifestyle, nutrition, fitness. */
  categoryScores: Record<string, number>;
  summary: string;
  strengths: string[];
  weaknesses: string[];
  risks: string[];
  recommendations: string[];
  dailyGoals?: { waterGlasses: number; sleepHours: number; exerciseMinutes: number; steps: number };
}

export interface HealthAssessment {
  /** Date and time. */
  createdAt: string;
  /** An assessment without it counts as none. */
  result?: AssessmentResult;
}

/** What the daily logs come to. */
export interface HealthProgress {
  trackingDays: number;
  /** For one day: glasses, hours, minutes. What was never logged is absent. */
  averages?: { water?: number; sleep?: number; exercise?: number };
}

export interface RiskFactor {
  name: string;
  value?: string | number;
  status: "good" | "caution" | "warning" | "critical" | "missing";
  /** Points that it adds to the component's score, or takes from it. */
  impact?: number;
}

export interface RiskComponent {
  /** 0 to 100; 50 is shown where it is absent. */
  score?: number;
  /** Share of the overall score, as a fraction of 1; 0.2 where it is absent. */
  weight?: number;
  factors?: RiskFactor[];
}

type Trend = "improving" | "declining" | "increasing" | "decreasing" | "stable";

/** How healthy a person is, by all that is known: more is better. */
export interface RiskScore {
  /** 0 to 100. */
  overallScore: number;
  riskLevel: "critical" | "high" | "moderate" | "low" | "minimal";
  /** Percent. */
  emergencyRiskProbability: number;
  /** What went into the score. */
  dataCompleteness: { deviceData: boolean; assessment: boolean; dailyLogs: boolean; profile: boolean };
  components: Record<
    "device_health" | "assessment" | "lifestyle" | "anomaly_history" | "engagement",
    RiskComponent
  >;
  trends?: { overall?: Trend; heart?: Trend; activity?: Trend; sleep?: Trend };
  recommendations?: string[];
}

/** Averages of seven days; what is not known is absent. */
export interface HealthAnalytics {
  summary: {
    /** Beats per minute. */
    avgHeartRate?: number;
    avgSteps?: number;
    /** Hours. */
    avgSleep?: number;
    dataPoints: number;
  };
}
