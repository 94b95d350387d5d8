import type { CustomerProfile } from "@/domain/profile";
import type { AuthUser, CorporateAdminStatus } from "@/domain/user";
import { detailOf, get, path, post, RequestError } from "@/platform/request";
import { keepNextSession, useAuthStore } from "@/stores/auth";

export type UserRecord = Partial<AuthUser> & { id?: string };

interface Verification extends UserRecord {
  user?: UserRecord;
  customerProfile?: CustomerProfile;
}

export const NO_NETWORK = "Network error. Please check your internet connection and try again.";

/** Without an answer nobody has looked at what was sent, so it cannot be called wrong. */
export const reasonOf = (error: unknown, otherwise: string) =>
  error instanceof RequestError && !error.status ? NO_NETWORK : detailOf(error, otherwise);

export const requestCode = (phone: string, signal: AbortSignal) =>
  post("/api/auth/send-otp", { phone }, { signal });

/** `keep` lets the session outlive the run of the app. */
export async function verifyCode(phone: string, otp: string, keep: boolean, signal: AbortSignal) {
  await keepNextSession();
  const reply = await post<Verification>("/api/auth/verify-otp", { phone, otp }, { query: { keep }, signal });
  const user = reply.user ?? reply;
  const userId = user._id ?? user.id;
  // The new session has taken the place of whoever's this device had.
  const { user: former, setUser } = useAuthStore.getState();
  if (former && former._id !== userId) await setUser(null);
  return { user, userId, profile: reply.customerProfile };
}

export interface Company {
  company_id: string;
  admin_name?: string;
  company_name?: string;
}

/** The company that this number administers, if any. One that cannot be looked up counts as none. */
export async function companyOf(
  phone: string,
  signal: AbortSignal,
  complaint = "Corporate admin check failed:",
): Promise<Company | undefined> {
  try {
    const address = path`/api/corporate/check-admin/${phone}`;
    const { is_corporate_admin, company_id, ...names } = await get<CorporateAdminStatus>(address, { signal });
    return is_corporate_admin && company_id ? { company_id, ...names } : undefined;
  } catch (error) {
    if (signal.aborted) throw error;
    console.log(complaint, error);
  }
}
