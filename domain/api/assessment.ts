import type { AssessmentRequest, HealthAssessment } from "../assessment";

export interface AssessmentApi {
  /** Answers once the scored assessment is stored. */
  "POST /api/health/assess": { body: AssessmentRequest };
  /** The user's own latest one. */
  "GET /api/health/assessment/:userId": { answer: { assessment: HealthAssessment | null } };
}
