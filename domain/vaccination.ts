import { getAgeGroup, VACCINE_CATALOGUE, type VaccineCatalogueEntry, YEARS_PROTECTED } from "./vaccines";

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

/** Somebody whose vaccinations the user follows: a list of its own, apart from the dependents, with the children of their journeys. */
export interface VaccinationFamilyMember {
  _id: string;
  memberName: string;
  /** Whole years. */
  age: number;
  /** Missing where a journey does not tell it. */
  gender?: "Male" | "Female" | "Other";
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

/** Whether a record is of this person; the user is "self". */
const isOf = (member: string, { memberId }: Pick<Vaccination, "memberId">) => (memberId || "self") === member;

/** Where somebody stands with a vaccine. One that was taken so long ago that it is due again counts no more. */
export function vaccineStatus(
  records: readonly VaccinationRecord[],
  { id, frequency }: Pick<VaccineCatalogueEntry, "id" | "frequency">,
  member = "self",
  now = Date.now(),
): VaccinationRecord["status"] | undefined {
  const years = YEARS_PROTECTED[frequency] ?? Number.POSITIVE_INFINITY;
  const own = records.filter((record) => record.vaccineId === id && isOf(member, record));
  const holds = (record: VaccinationRecord) =>
    record.status === "taken" && now - Date.parse(record.takenDate) < years * 365.25 * 86_400_000;
  return own.some(holds) ? "taken" : own.find(({ status }) => status === "scheduled")?.status;
}

/** The vaccines of somebody's age, and those of them that they have neither had nor booked. */
export function getRecommendedVaccines(records: readonly VaccinationRecord[], age: number) {
  const category = VACCINE_CATALOGUE[getAgeGroup(age)];
  return { category, vaccines: category.vaccines.filter((vaccine) => !vaccineStatus(records, vaccine)) };
}

/** How far a member of the family has come with the vaccines of their age. */
export function memberProgress(records: readonly VaccinationRecord[], { _id, age }: VaccinationFamilyMember) {
  const category = VACCINE_CATALOGUE[getAgeGroup(age)];
  const all = category.vaccines.map((vaccine) => ({ vaccine, status: vaccineStatus(records, vaccine, _id) }));
  const taken = all.filter(({ status }) => status === "taken").length;
  return { category, taken, pending: all.length - taken, preview: all.slice(0, 3) };
}
