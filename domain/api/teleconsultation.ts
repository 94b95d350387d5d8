import type { Doctor } from "../doctor";

export interface TeleconsultationApi {
  /** Those around the patient's home, and the one with this id wherever they are. */
  "GET /api/teleconsultation/doctors/available": {
    query: { doctorId?: string };
    answer: { doctors: Doctor[] };
  };
}
