import type { VaccinationFamilyMember, VaccinationRecord, VaccinationScheduleRequest } from "../vaccination";

export interface VaccinationApi {
  "GET /api/vaccination/records/:userId": { answer: { records: VaccinationRecord[] } };
  "GET /api/vaccination/family/:userId": { answer: { members: VaccinationFamilyMember[] } };
  "POST /api/vaccination/schedule": {
    body: VaccinationScheduleRequest;
    answer: { booking: { bookingNumber: string } };
  };
  "POST /api/vaccination/family/add": {
    body: Required<Omit<VaccinationFamilyMember, "_id">> & { userId: string };
  };
  "POST /api/vaccination/mark-taken": {
    /** `memberId` is "self" for the user. */
    body: { userId: string; vaccineId: string; vaccineName: string; memberId: string; takenDate: string };
  };
}
