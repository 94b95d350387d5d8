import type { CustomerProfile } from "../profile";
import type { UserRecord } from "../user";

export interface AuthApi {
  "POST /api/auth/send-otp": { body: { phone: string } };
  /**
   * `keep` lets the session outlive the run of the app. Begins the patient's session unless the portal's is asked for.
   * An answer without `user` is the user record itself.
   */
  "POST /api/auth/verify-otp": {
    query: { keep?: boolean; session?: "provider" };
    body: { phone: string; otp: string };
    answer: UserRecord & { user?: UserRecord; customerProfile?: CustomerProfile };
  };
  "POST /api/auth/logout": object;
}
