import type { AccountDeletionRequest } from "../account";

/** What a person agreed to at one moment. */
export interface ConsentBatch {
  phone: string;
  userId?: string;
  consents: { consentType: string; consented: boolean }[];
  consentVersion: string;
  deviceInfo: { platform: string; userType?: "corporate_admin"; timestamp: string };
}

export interface AccountApi {
  "POST /api/account/consent/record-bulk": { body: ConsentBatch };
  "POST /api/account/export-data": { body: { userId: string } };
  /** A file, opened in the browser. */
  "GET /api/account/export-data": { answer: unknown; plain: true };
  "POST /api/account/delete": { body: AccountDeletionRequest };
}
