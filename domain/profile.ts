import { dayOf } from "./date";
import type { StoredPolicy } from "./insurance";

export type UserType = "individual" | "corporate_admin";

export const GENDERS = ["Male", "Female", "Other"] as const;
export const BLOOD_GROUPS = ["A+", "A-", "B+", "B-", "O+", "O-", "AB+", "AB-"] as const;

/** A person who is told about an emergency. The built-in helplines carry `type` "official". */
export interface EmergencyContact {
  name: string;
  relation?: string;
  phone: string;
  isPrimary?: boolean;
  type?: "official";
}

interface BasicInfo {
  fullName?: string;
  /** Years; absent where the date of birth tells it. */
  age?: number | null;
  /** DD/MM/YYYY, or what was typed when that could not be read as a date. */
  dateOfBirth?: string | null;
  gender?: string;
  address?: string | null;
  city?: string | null;
  state?: string | null;
  pincode?: string | null;
  bloodGroup?: string | null;
  /** Centimetres. */
  height?: number | null;
  /** Kilograms. */
  weight?: number | null;
  user_type?: UserType;
}

interface MedicalInfo {
  bloodGroup?: string | null;
  conditions?: string[];
  allergies?: string[];
  medications?: string[];
  disability?: string | null;
}

/**
 * A patient's profile, one record per user. Each top-level key has the screens that own it: a writer sends
 * only its own keys, read again just before the write, and the backend keeps all others.
 */
export interface CustomerProfile extends StoredPolicy {
  userId?: string;
  phone?: string;
  /** Given by the backend; never written by the app. */
  patientId?: string;
  user_type?: UserType;
  fullName?: string;
  basicInfo?: BasicInfo;
  medicalInfo?: MedicalInfo;
  emergencyContacts?: EmergencyContact[];
  preferredHospital?: string | null;
}

/** Records written by others may keep these at the top level or under another name. */
type LooseProfile = CustomerProfile & {
  name?: string;
  bloodGroup?: string | null;
  allergies?: string[];
  medicalConditions?: string[];
  medications?: string[];
  emergency_contacts?: EmergencyContact[];
};

const filled = (...lists: (string[] | undefined)[]) => lists.find((list) => list?.length) ?? [];

/** What helpers must know in an emergency, wherever the record keeps it. */
export const medicalOf = (profile: LooseProfile = {}) => ({
  bloodGroup:
    profile.basicInfo?.bloodGroup || profile.medicalInfo?.bloodGroup || profile.bloodGroup || undefined,
  allergies: filled(profile.medicalInfo?.allergies, profile.allergies),
  conditions: filled(profile.medicalInfo?.conditions, profile.medicalConditions),
  medications: filled(profile.medicalInfo?.medications, profile.medications),
});

export const fullNameOf = (profile: LooseProfile = {}) =>
  profile.basicInfo?.fullName || profile.fullName || profile.name || "";

export const contactsOf = (profile: LooseProfile = {}) =>
  profile.emergencyContacts ?? profile.emergency_contacts ?? [];

/** Whole years, from the stored age or the date of birth. An age of 0 stands for one that nobody gave. */
export const ageOf = (info: BasicInfo = {}, today = dayOf(new Date())): number | undefined => {
  if (info.age) return info.age;
  const [day, month, year] = (info.dateOfBirth ?? "").split("/").map(Number);
  if (!day || !month || !year) return undefined;
  const [thisYear, thisMonth, thisDay] = today.split("-").map(Number) as [number, number, number];
  const beforeBirthday = thisMonth < month || (thisMonth === month && thisDay < day);
  const age = thisYear - year - (beforeBirthday ? 1 : 0);
  // "30" typed for 1930 is read as 2030.
  return age < 0 ? undefined : age;
};
