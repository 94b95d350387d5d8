import type { CommandCenterData, ComprehensiveAnalysis, RiskProfile } from "../commandCenter";

export interface CommandCenterApi {
  /** Makes a new analysis, also of a person of whom little is known. Failing, it may say why in `message`. */
  "POST /api/health/analyze-comprehensive/:userId": { answer: { analysis: ComprehensiveAnalysis } };
  /** The last analysis. */
  "GET /api/health/insights/:userId": { answer: { insights: ComprehensiveAnalysis | null } };
  "GET /api/health/center/:userId": { answer: CommandCenterData };
  /** Nothing where there are no records. */
  "GET /api/health/command-centre/risks/:userId": { answer: { riskProfile: RiskProfile | undefined } };

  /** Asks for a message once watches can be connected. */
  "POST /api/smartwatch/launch-notice": { body: { userId: string; email: string } };
}
