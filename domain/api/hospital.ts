import type { HospitalAdmission } from "../hospital";

export interface HospitalApi {
  "GET /api/hospital-mgmt/patient/:userId/active-admission": { answer: HospitalAdmission };
}
