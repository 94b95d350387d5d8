import type {
  ConsultationEHR,
  EHRCreateRequest,
  EHRShareRequest,
  NewEHRShareRequest,
  PatientConsultation,
} from "../consultation";

export interface ConsultationsApi {
  /** Newest first. */
  "GET /api/patient/consultations/:userId": {
    plain: true;
    answer: { consultations: PatientConsultation[] };
  };

  "GET /api/ehr/patient/:patient_id": { answer: { ehrs: ConsultationEHR[] } };
  /** Answers when the recording is transcribed and summarised, which can take minutes; `message` says if it could not be. */
  "POST /api/ehr/patient/create": { body: EHRCreateRequest; answer: { message?: string } };
  "GET /api/ehr/share-requests/patient/:patient_id": { answer: { requests: EHRShareRequest[] } };
  /** `success` is false, with a `message`, while the same is being asked. */
  "POST /api/ehr/request-share": { body: NewEHRShareRequest; answer: { message?: string } };
}
