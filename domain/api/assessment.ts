import type {
  AssessmentRequest,
  HealthAnalytics,
  HealthAssessment,
  HealthProgress,
  RiskScore,
} from "../assessment";

export interface AssessmentApi {
  /** Answers once the scored assessment is stored. */
  "POST /api/health/assess": { body: AssessmentRequest };
  /** The user's own latest one. */
  "GET /api/health/assessment/:userId": { answer: { assessment: HealthAssessment | null } };
  "GET /api/health/progress/:userId": { answer: { progress: HealthProgress } };

  /** Nothing for somebody of whom too little is known. */
  "GET /api/health/risk-score/:userId": { answer: { riskScore: RiskScore | null } };
  "GET /api/health/analytics/:userId": { answer: { analytics: HealthAnalytics } };
}
