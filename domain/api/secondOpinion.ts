import type { SecondOpinionAnalysis, SecondOpinionRecord, SecondOpinionRequest } from "../secondOpinion";

export interface SecondOpinionApi {
  "POST /api/second-opinion/analyze": {
    body: SecondOpinionRequest;
    answer: { analysis: SecondOpinionAnalysis | { error: string } };
  };
  /** The newest first. */
  "GET /api/second-opinion/history/:userId": { answer: { opinions: SecondOpinionRecord[] } };
  "GET /api/second-opinion/detail/:opinionId": {
    answer: { opinion: SecondOpinionRecord & { analysis: SecondOpinionAnalysis } };
  };
}
