import type { Doctor } from "../doctor";

export interface TeleconsultationApi {
  /** Those around the patient's home; only the one with this id, wherever they are, where it is given. */
  "GET /api/teleconsultation/doctors/available": {
    query: { doctorId?: string };
    answer: { doctors: Doctor[] };
  };
}
