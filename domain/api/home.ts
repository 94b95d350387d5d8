import type { HospitalAdmission } from "../hospital";

export interface HomeApi {
  "POST /api/health/daily-log": {
    body: { user_id: string; mood: "great" | "good"; emoji: string; timestamp: string };
  };
  "GET /api/hospital-mgmt/patient/:userId/active-admission": { answer: HospitalAdmission };
}
