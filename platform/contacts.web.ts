/*
 * Rejects every pick: callers get an error, never "refused" or `null`.
 */
import type { PhoneContact } from "./contacts";

/** Browsers keep no contacts. */
export const pickContact = async (): Promise<PhoneContact | "refused" | null> => {
  throw new Error("Contacts are not available in a browser");
};
