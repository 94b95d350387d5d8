import type {
  AIHealthDashboard,
  HealthRecord,
  OverallRecordSummary,
  PatientAssignmentRequest,
  PatientHealthSummary,
  RecordFileReply,
  RecordListReply,
  RecordUploadRequest,
} from "../healthRecord";

export interface RecordsApi {
  "GET /api/health/records/:userId": { answer: RecordListReply };
  /** The whole of a record that was brief in the list. */
  "GET /api/health/records/:recordId/whole": { query: { user_id: string }; answer: { record: HealthRecord } };
  /** Reads the paper and keeps it. What is neither PDF nor picture is refused with status 422. */
  "POST /api/health/records/upload-base64": { body: RecordUploadRequest; answer: { record: HealthRecord } };
  "DELETE /api/health/records/:recordId": { query: { user_id: string } };
  /** One page, counted from 1. A PDF is one, unless its pages are `drawn`: then each is a picture. */
  "GET /api/health/records/:recordId/file": {
    query: { user_id: string; page?: number; drawn?: boolean };
    answer: RecordFileReply | { success: false; message: string };
  };
  "PUT /api/health/records/:recordId/patient": {
    query: { user_id: string };
    body: PatientAssignmentRequest;
    answer: {
      /** The conditions that were new to the family history. */
      familyHealthUpdate?: { conditions_found: string[] };
      dependentCreated: boolean;
    };
  };

  "GET /api/health/overall-summary/:userId": { answer: { summary: OverallRecordSummary } };
  /** Without `success` where nothing is known of the person. */
  "GET /api/health/patient-summary/:userId": {
    /** The `id` of a `PatientFilter`. */
    query: { patient_id: string };
    answer: { summary: PatientHealthSummary } | { success: false; message: string };
  };
  /** Nothing where there are no records. */
  "GET /api/health/ai-dashboard/:userId": { answer: { dashboard?: AIHealthDashboard } };
}
