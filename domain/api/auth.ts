import type { CustomerProfile } from "../profile";
import type { UserRecord } from "../user";

export interface AuthApi {
  "POST /api/auth/send-otp": { body: { phone: string } };
  /** `keep` lets the session outlive the run of the app. An answer without `user` is the user record itself. */
  "POST /api/auth/verify-otp": {
    query: { keep?: boolean };
    body: { phone: string; otp: string };
    answer: UserRecord & { user?: UserRecord; customerProfile?: CustomerProfile };
  };
  "POST /api/auth/logout": object;
}
