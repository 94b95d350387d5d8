import type {
  CorporateCompany,
  CorporateDashboard,
  CorporateEmployee,
  FirstAidItem,
  HealthCamp,
  NewCorporateEmergency,
  NewCorporateEmployee,
  NewFirstAidItem,
  NewHealthCamp,
} from "../corporate";
import type { CorporateAdminStatus } from "../user";

export interface NewCompany {
  /** The administrator's. */
  phone: string;
  name: string;
  company_name: string;
  company_email: string | null;
  company_gstin: string | null;
  city: string | null;
  state: string | null;
  industry: string | null;
  employee_count: number | null;
}

/** A company's data are its administrator's alone. */
export interface CorporateApi {
  /** That a number manages no company is an answer, not an error. */
  "GET /api/corporate/check-admin/:phone": { answer: CorporateAdminStatus; plain: true };
  "POST /api/corporate/signup": { body: NewCompany; answer: { user_id: string; company_id: string } };

  /** By the administrator's user id, where all longer paths take the company's. */
  "GET /api/corporate/company/:userId": { plain: true; answer: { company?: CorporateCompany } };
  "GET /api/corporate/company/:companyId/dashboard": { plain: true; answer: CorporateDashboard };
  "POST /api/corporate/company/:companyId/emergency": {
    plain: true;
    body: NewCorporateEmergency;
    /** The staff get no message after the fifth of a day. */
    answer: { emergency_id: string; staff_told?: boolean };
  };

  "GET /api/corporate/company/:companyId/employees": {
    plain: true;
    answer: { employees: CorporateEmployee[] };
  };
  "POST /api/corporate/company/:companyId/employees": { body: NewCorporateEmployee };
  "DELETE /api/corporate/company/:companyId/employees/:employeeRecordId": { plain: true };
  /** Skips whom the company has already. */
  "POST /api/corporate/company/:companyId/employees/bulk": {
    body: { employees: NewCorporateEmployee[] };
    answer: { added_count?: number; skipped_count?: number };
  };

  "GET /api/corporate/company/:companyId/first-aid": { plain: true; answer: { items: FirstAidItem[] } };
  "POST /api/corporate/company/:companyId/first-aid": {
    plain: true;
    body: NewFirstAidItem;
    answer: { item_id: string };
  };
  "PUT /api/corporate/first-aid/:itemId": {
    plain: true;
    /** With what it was before, only the difference is applied: somebody else may have changed it meanwhile. */
    body: { quantity: number; previous_quantity?: number };
  };

  "GET /api/corporate/company/:companyId/health-camps": { plain: true; answer: { camps: HealthCamp[] } };
  "POST /api/corporate/company/:companyId/health-camps": {
    plain: true;
    body: NewHealthCamp;
    answer: { camp_id: string };
  };
}
