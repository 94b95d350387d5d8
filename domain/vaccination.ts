interface Vaccination {
  /** As in the catalogue. */
  vaccineId: string;
  vaccineName: string;
  /** The family member's `_id`; absent, null, empty or "self" for the user. */
  memberId?: string | null;
}

/** When and where. Date and time stay as they were typed. */
interface Visit {
  /** YYYY-MM-DD */
  scheduleDate: string;
  /** HH:MM */
  scheduleTime: string;
  scheduleType: "home" | "center";
}

export interface ScheduledVaccination extends Vaccination, Visit {
  status: "scheduled";
}

export interface TakenVaccination extends Vaccination {
  status: "taken";
  /** Date and time. */
  takenDate: string;
}

export type VaccinationRecord = ScheduledVaccination | TakenVaccination;

/** Somebody whose vaccinations the user follows: a list of its own, apart from the dependents. */
export interface VaccinationFamilyMember {
  _id: string;
  memberName: string;
  /** Whole years. */
  age: number;
  gender: "Male" | "Female" | "Other";
  /** As typed: "Spouse", "Child". */
  relation: string;
}

export interface VaccinationScheduleRequest extends Visit {
  userId: string;
  vaccineId: string;
  vaccineName: string;
  /** May be empty for a centre. */
  address: string;
  /** Null for the user. The record calls it `memberId`. */
  forMemberId: string | null;
}
