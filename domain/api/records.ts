import type {
  HealthRecord,
  PatientAssignmentRequest,
  RecordFileReply,
  RecordListReply,
  RecordUploadRequest,
} from "../healthRecord";

export interface RecordsApi {
  "GET /api/health/records/:userId": { answer: RecordListReply };
  /** Reads the paper and keeps it. What is neither PDF nor picture is refused with status 422. */
  "POST /api/health/records/upload-base64": { body: RecordUploadRequest; answer: { record: HealthRecord } };
  "DELETE /api/health/records/:recordId": { query: { user_id: string } };
  /** One page, counted from 1. */
  "GET /api/health/records/:recordId/file": {
    query: { user_id: string; page?: number };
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
}
