import type { EmergencyCase, ProviderPositions, SosData } from "../emergency";

export interface CasesApi {
  "GET /api/cases/:caseId": { answer: EmergencyCase; plain: true };
  /** Nothing where no case is open. */
  "GET /api/customer/active-case/:userId": { answer: EmergencyCase | undefined; plain: true };
  "GET /api/tracking/case/:caseId/providers": { answer: ProviderPositions };
  /** Also takes the key of the request that opened the case, where its answer was lost. */
  "POST /api/customer/cancel-case/:caseId": object;
  "PATCH /api/cases/:caseId/enrich": { body: { sosData: SosData; updatedAt: string } };
}
