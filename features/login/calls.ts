import { call } from "@/platform/request";
import { useAuthStore } from "@/stores/auth";
import { patientSession } from "@/stores/sessionEnd";

/** `keep` lets the session outlive the run of the app. */
export async function verifyCode(phone: string, otp: string, keep: boolean, signal: AbortSignal) {
  await patientSession.keepNext();
  const reply = await call("POST /api/auth/verify-otp", {
    query: { keep },
    body: { phone, otp },
    signal,
  });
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
    const answer = call("GET /api/corporate/check-admin/:phone", { phone, signal });
    const { is_corporate_admin, company_id, ...names } = await answer;
    return is_corporate_admin && company_id ? { company_id, ...names } : undefined;
  } catch (error) {
    if (signal.aborted) throw error;
    console.log(complaint, error);
  }
}
