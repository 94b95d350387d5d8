import { type CustomerProfile, fullNameOf, type UserType } from "@/domain/profile";
import type { CorporateAdminStatus } from "@/domain/user";
import { fieldInWords, Refusal } from "../http/requests";
import { newCode, newId, type Records } from "../store/records";

interface Account {
  phone: string;
  /** Kept beside the profile, which can hold whole documents and is not read for every request. */
  name?: string;
  address?: string;
  patientId?: string;
  user_type?: UserType;
}

interface Company {
  admin_name: string;
  company_name: string;
  company_email: string | null;
  company_gstin: string | null;
  city: string | null;
  state: string | null;
  industry: string | null;
  employee_count: number | null;
}

/** Characters of JSON: nearly every screen reads the profile, so it stays small. */
const longestPart = 20_000;
const longestProfile = 100_000;

const checkLength = (profile: CustomerProfile) => {
  const isLonger = (value: unknown, most: number) => (JSON.stringify(value) ?? "").length > most;
  const part = Object.entries(profile).find(([, value]) => isLonger(value, longestPart));
  if (part) throw new Refusal(413, `Please shorten the ${fieldInWords(part[0])} in your profile.`);
  if (isLonger(profile, longestProfile))
    throw new Refusal(413, "Your profile is too long. Please shorten it.");
};

export interface User extends Account {
  _id: string;
  createdAt: string;
}

/** Accounts with their profiles and companies: what every other family knows of a person. */
export function createPeople(records: Records) {
  const accounts = records.table<Account>("accounts");
  const profiles = records.table<CustomerProfile>("profiles");
  const companies = records.table<Company>("companies");

  const user = (id: string): User | undefined => {
    const row = accounts.get(id);
    return row && { _id: row.id, createdAt: new Date(row.at).toISOString(), ...row.data };
  };

  const people = {
    user,
    has: (id: string) => !!accounts.get(id),
    byPhone: (phone: string) => {
      const row = accounts.byKey(phone);
      return row && user(row.id);
    },
    byPatientId: (patientId: string) => {
      const row = profiles.byKey(patientId);
      return row && user(row.owner);
    },
    /** The account of a number; a new one for a number that has none. */
    enter(phone: string): User {
      const known = people.byPhone(phone);
      if (known) return known;
      const id = newId();
      accounts.add(id, { phone }, { id, key: phone });
      return user(id)!;
    },
    profile: (userId: string) => profiles.get(userId)?.data,

    /** Replaces the given top-level keys and keeps the others; who the person is cannot be changed. */
    saveProfile(userId: string, changes: CustomerProfile): CustomerProfile {
      return records.together(() => {
        const account = accounts.get(userId)!;
        const stored = profiles.get(userId)?.data;
        const patientId = stored?.patientId ?? `YRV-P-${newCode(8)}`;
        const fullName =
          changes.basicInfo?.fullName || changes.fullName || (stored && fullNameOf(stored)) || undefined;
        const profile: CustomerProfile = {
          ...stored,
          ...changes,
          userId,
          phone: account.data.phone,
          patientId,
          user_type: stored?.user_type ?? "individual",
          fullName,
        };
        checkLength(profile);
        if (stored) profiles.put(userId, profile);
        else profiles.add(userId, profile, { id: userId, key: patientId });
        accounts.put(userId, {
          ...account.data,
          name: fullName,
          patientId,
          address: profile.basicInfo?.address ?? undefined,
          user_type: account.data.user_type ?? "individual",
        });
        return profile;
      });
    },

    /** "corporate_admin" comes only with a company, and stays with it. */
    chooseIndividual(userId: string) {
      const account = accounts.get(userId)!;
      if (!account.data.user_type) accounts.put(userId, { ...account.data, user_type: "individual" });
    },

    companyOf: (userId: string): CorporateAdminStatus => {
      const company = companies.of(userId, { limit: 1 })[0];
      if (!company) return { is_corporate_admin: false };
      const { admin_name, company_name } = company.data;
      return { is_corporate_admin: true, company_id: company.id, admin_name, company_name };
    },
    /** The company's city and state, as far as they were given. */
    companyPlace(userId: string) {
      const { city, state } = companies.of(userId, { limit: 1 })[0]?.data ?? {};
      return [city, state].filter(Boolean).join(", ");
    },
    /** An administrator keeps a patient's profile too: they can be a patient here. */
    addCompany(userId: string, company: Company): string {
      return records.together(() => {
        const { id } = companies.add(userId, company);
        const profile = people.profile(userId);
        if (!profile?.fullName) people.saveProfile(userId, { fullName: company.admin_name });
        profiles.put(userId, { ...people.profile(userId), user_type: "corporate_admin" });
        accounts.put(userId, { ...accounts.get(userId)!.data, user_type: "corporate_admin" });
        return id;
      });
    },
  };
  return people;
}

export type People = ReturnType<typeof createPeople>;
