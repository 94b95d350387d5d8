import type { DependentSummary, FamilyAssessmentStatus, FamilyHealthAlert } from "../familyHealth";
import type { FamilyHistoryMember, GeneticRiskFactor } from "../familyHistory";

export interface FamilyApi {
  "GET /api/customer/dependents/:userId": { plain: true; answer: { dependents: DependentSummary[] } };
  "GET /api/health/family-assessments/:userId": { answer: { familyAssessments: FamilyAssessmentStatus[] } };

  /** Looks for new reasons to warn; the list tells them. */
  "POST /api/health/alerts/generate/:userId": object;
  /** The gravest first. */
  "GET /api/health/alerts/:userId": { answer: { alerts: FamilyHealthAlert[]; unreadCount: number } };
  "PUT /api/health/alerts/:alertId/read": { query: { user_id: string } };
  "PUT /api/health/alerts/:alertId/dismiss": { query: { user_id: string } };

  "GET /api/health/family-history/:userId": {
    answer: { familyMembers: FamilyHistoryMember[]; geneticRiskFactors: GeneticRiskFactor[] };
  };
  /** Replaces the whole list: who is missing in it is deleted. */
  "POST /api/health/family-history": {
    body: { userId: string; familyMembers: FamilyHistoryMember[] };
    answer: {
      geneticRiskFactors: GeneticRiskFactor[];
      /** What this change added to the health score. */
      healthScorePoints: number;
    };
  };
}
