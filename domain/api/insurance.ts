import type {
  CoverageRecommendation,
  InsuranceChatMessage,
  InsurancePolicyAnalysis,
  PolicyPages,
  PolicyValidationResult,
} from "../insurance";

export interface InsuranceApi {
  "POST /api/insurance/validate-document": {
    body: PolicyPages & { totalPages: number };
    plain: true;
    answer: PolicyValidationResult;
  };
  "POST /api/insurance/analyze-document": {
    /** `documentData` is the content of the first page. */
    body: PolicyPages & { documentData: string; fileType: "pdf" | "image" };
    answer: { analysis: InsurancePolicyAnalysis; documentUrl: string };
  };

  /** Earlier visits, the last one first, each with its messages in order. */
  "GET /api/insurance/chat-history/:userId": { answer: { sessions: InsuranceChatMessage[][] } };
  /** Answered from the stored policy; the details and the address sent along decide nothing. */
  "POST /api/insurance/ask-question": {
    body: {
      userId: string;
      question: string;
      insuranceDetails: InsurancePolicyAnalysis;
      policyDocumentUrl: string | null;
    };
    answer: { answer: string };
  };
  "GET /api/insurance/recommendations/:userId": { answer: { recommendations: CoverageRecommendation[] } };
}
