import type {
  PointsAwardRequest,
  PointsAwardResult,
  PointsBalance,
  PointsDiscountQuote,
  PointsRedeemRequest,
  PointsRedeemResult,
  PointsTransaction,
} from "../rewards";

export interface RewardsApi {
  "POST /api/rewards/earn": { body: PointsAwardRequest; answer: PointsAwardResult };
  /** For a health assessment. */
  "POST /api/rewards/bonus/:userId": {
    query: { points: number; reason: string };
    answer: PointsAwardResult;
  };
  "POST /api/rewards/redeem": { body: PointsRedeemRequest; answer: PointsRedeemResult };
  "GET /api/rewards/balance/:userId": { answer: { balance: PointsBalance } };
  "GET /api/rewards/calculate-discount/:userId": {
    /** Rupees. */
    query: { booking_amount: number };
    answer: PointsDiscountQuote;
  };
  "GET /api/rewards/transactions/:userId": {
    query: { limit: number };
    answer: { transactions: PointsTransaction[] };
  };
}
