export type FaceIndicatorId =
  "skin_health" | "eye_health" | "fatigue_level" | "hydration" | "stress_indicators" | "complexion";

export interface FaceIndicator {
  /** Per cent of what its name says. */
  score: number;
  status: "normal" | "mild_concern" | "moderate_risk" | "high_risk";
  /** The status in a word or two. */
  label: string;
  details: string;
}

export interface FaceConcern {
  severity: "high" | "medium" | "low";
  title: string;
  description: string;
  action: string;
}

export interface FaceRecommendation {
  type: "lifestyle" | "medical" | "monitoring" | "diet";
  title: string;
  description: string;
  priority: "immediate" | "short_term" | "long_term";
}

export interface FaceFindings {
  /** 0 to 10. */
  overall_score: number;
  summary: string;
  /** Shown in the order in which they come; what the picture does not show is missing. */
  indicators: Partial<Record<FaceIndicatorId, FaceIndicator>>;
  concerns: FaceConcern[];
  positive_factors: string[];
  recommendations: FaceRecommendation[];
}

export interface FaceAnalysisRequest {
  /** Bare or as a data URL. */
  image_base64: string;
  user_id: string;
  user_name?: string;
  user_age?: number;
  user_gender?: string;
  analysis_type: "comprehensive";
}

export interface FaceAnalysis {
  structured_data: FaceFindings;
  /** The whole in prose. The first "N/10" in it is the score that the history shows. */
  analysis: string;
  disclaimer: string;
  screening_id: string;
  /** ISO 8601. */
  timestamp: string;
}

export interface ScreeningHistoryItem extends Pick<FaceAnalysis, "structured_data" | "disclaimer"> {
  screening_id: string;
  /** ISO 8601. */
  created_at: string;
  /** "comprehensive" for a full screening; all others are quick scans. */
  analysis_type?: string;
  /** The `analysis` of the `FaceAnalysis`. */
  analysis_result?: string;
  /** The doctors' names. */
  shared_with_doctors: string[];
}
