import { Platform } from "react-native";
import type { ConsentBatch } from "@/domain/api/account";
import { showAlert } from "@/platform/alert";
import { wait } from "@/platform/pause";
import { ask, isUnsuccessful } from "@/platform/request";
import type { Verified } from "./signedInUser";

const ATTEMPTS = 3;

/** Nobody gets an account before what they agreed to is on record. Tells the person when it could not be. */
export async function recordConsents({ phone, userId }: Verified, signal: AbortSignal, company = false) {
  const types = ["terms_of_service", "privacy_policy", ...(company ? ["corporate_data_processing"] : [])];
  const batch = (): ConsentBatch => ({
    phone,
    userId,
    consents: types.map((consentType) => ({ consentType, consented: true })),
    consentVersion: "1.0",
    deviceInfo: {
      platform: Platform.OS,
      ...(company && { userType: "corporate_admin" }),
      timestamp: new Date().toISOString(),
    },
  });

  for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
    try {
      await ask("POST /api/account/consent/record-bulk", { body: batch(), timeout: 10_000, signal });
      const kind = company ? "Corporate" : "Legal";
      console.log(`${kind} consent recorded successfully on attempt ${attempt}`);
      return true;
    } catch (error) {
      if (signal.aborted) throw error;
      const kind = company ? "Corporate consent" : "Consent";
      console.error(`${kind} recording attempt ${attempt} failed:`, (error as Error).message);
      if (attempt < ATTEMPTS && !isUnsuccessful(error)) await wait(attempt * 1000);
    }
  }
  console.error(`Failed to record consent after ${ATTEMPTS} attempts`);
  showAlert(
    "Consent Recording Failed",
    "Unable to record your consent. Please check your internet connection and try again.",
  );
  return false;
}
