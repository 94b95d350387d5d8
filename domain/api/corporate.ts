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

export interface CorporateApi {
  "GET /api/corporate/check-admin/:phone": { answer: CorporateAdminStatus; plain: true };
  "POST /api/corporate/signup": { body: NewCompany; answer: { user_id: string; company_id: string } };
}
