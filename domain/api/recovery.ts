import type { CheckInFeedback, RecoveryCheckIn, RecoveryPlan, RecoveryRequest } from "../recovery";

export interface RecoveryApi {
  "GET /api/post-discharge/plan/:userId": {
    answer: { has_active_plan: true; plan: RecoveryPlan } | { has_active_plan: false };
  };
  "POST /api/post-discharge/generate-plan": { body: RecoveryRequest; answer: { plan: RecoveryPlan } };
  "POST /api/post-discharge/check-in": { body: RecoveryCheckIn; answer: { check_in: CheckInFeedback } };
}
