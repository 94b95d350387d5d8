import type { FaceAnalysis, FaceAnalysisRequest, ScreeningHistoryItem } from "../screening";

export interface ScreeningApi {
  /** A picture in which no face can be seen well is refused with status 422. */
  "POST /api/ai-doctor/analyze-face": { body: FaceAnalysisRequest; answer: FaceAnalysis };
  /** The newest first. */
  "GET /api/ai-doctor/history/:userId": {
    query: { limit: number };
    answer: { screenings: ScreeningHistoryItem[] };
  };
}
