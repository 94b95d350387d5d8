import type { HospitalSupportCase } from "../emergency";

/** With the code a relative can follow the case. */
export interface CaseShare {
  shareCode: string;
  shareLink?: string;
}

export interface HospitalCaseApi {
  /** `success` is false until the patient is at a hospital. */
  "GET /api/hospital-case/by-emergency/:caseId": {
    answer: { success: boolean; case?: HospitalSupportCase };
    plain: true;
  };
  "POST /api/hospital-case/:supportId/share": {
    body: {
      emergency_case_id: string;
      shared_by_user_id: string;
      shared_with_phone: string;
      shared_with_name: string;
      relationship: string;
      permissions: ("view" | "chat")[];
    };
    answer: CaseShare;
  };
}
