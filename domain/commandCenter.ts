import type { AirQuality } from "./airQuality";
import type { GeoPoint } from "./geo";
import type {
  FlaggedValue,
  FutureRisk,
  InterpretedScore,
  Level,
  VaccineRecommendation,
} from "./healthRecord";

export interface RiskPrediction {
  /** Per cent. */
  score: number;
  level: "low" | "moderate" | "elevated" | "high";
  factors: string[];
  trend: "improving" | "worsening" | "stable";
}

export type RiskKey = "cardiovascular" | "diabetes" | "respiratory" | "mentalHealth";

export interface HealthConcern {
  title: string;
  description: string;
  severity: "critical" | Level;
  actionNeeded: string;
}

export interface HealthRecommendation {
  title: string;
  description: string;
  category: "diet" | "exercise" | "lifestyle" | "medical" | "monitoring";
  priority: Level;
  /** When to do it, in words. */
  timeframe: string;
}

/** How much an analysis could rest on. */
export interface AnalysisDataQuality {
  confidenceLevel: Level;
  /** Per cent. */
  completeness: number;
  /** What would make the analysis better. */
  missingData: string[];
}

/** All that is known of a person, judged together. */
export interface ComprehensiveAnalysis {
  /** 0 to 100. */
  overallScore: number;
  /** The score in a word or two. */
  scoreCategory: string;
  summary: string;
  /** ISO 8601 */
  analyzedAt: string;
  /** Only what could be predicted. */
  riskPredictions: Partial<Record<RiskKey, RiskPrediction>>;
  /** The worst first. */
  topConcerns: HealthConcern[];
  positiveFactors: string[];
  recommendations: HealthRecommendation[];
  dataQuality: AnalysisDataQuality;
}

export interface CommandCenterData {
  /** 1 to 100; 0 without a score. */
  overallScore: number;
  /** Why somebody of whom something is known has no score. `questions` are what papers ask. */
  noScore?: { why: string; questions: readonly string[] };
  /** Missing without a score. A bare number is the `score`. */
  riskPredictions: Partial<Record<RiskKey, number | RiskPrediction>> | undefined;
}

export type RiskLevel = "CRITICAL" | "HIGH" | "MODERATE" | "LOW";

/** How healthy the area around a position is. */
export interface HealthGuardZone {
  zone: { name: string; city: string; state: string };
  healthScore: {
    risk_level: RiskLevel;
    risk_score: number;
    top_symptoms: { symptom: string; count: number }[];
    top_diagnoses: { diagnosis: string }[];
    total_events: number;
  };
  /** Nobody has counted: the figures are what the place usually has in this month. */
  estimated?: boolean;
  /** Of the zone and its air together. */
  combinedRiskLevel: RiskLevel;
  combinedRiskScore: number;
  aqi: AirQuality;
  /** The position that was asked about. */
  userLocation: GeoPoint;
  /** Inside the zone, near it, or neither. */
  matchType: "polygon" | "nearest" | "default";
  riskFactors: {
    type: "ZONE_HEALTH" | "AIR_QUALITY";
    level: RiskLevel;
    description: string;
    /** What it adds to the combined score. */
    score: number;
  }[];
  recommendations: string[];
  /** What is more frequent than usual. */
  activeAnomalies: {
    id?: string;
    condition?: string;
    /** Shown where there is no `condition`. */
    anomaly_type: string;
    severity: RiskLevel;
    affected_count: number;
    /** Above the usual. */
    deviation_percent: number;
  }[];
}

/** A warning to one person about their area. */
export interface HealthGuardAlert {
  id?: string;
  severity: RiskLevel;
  title: string;
  message: string;
}

/** What a person's records warn of. */
export interface RiskProfile {
  patientName: string;
  /** ISO 8601 */
  lastAnalyzed: string;
  overallHealthScore?: InterpretedScore;
  riskCategories: {
    immediate: { issue: string; action: string }[];
    shortTerm: FutureRisk[];
    longTerm: FutureRisk[];
  };
  abnormalValues: Pick<FlaggedValue, "name" | "status" | "value" | "reference">[];
  vaccineAlerts: Pick<VaccineRecommendation, "vaccine" | "reason">[];
  recommendations: string[];
}
