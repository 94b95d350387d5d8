import type {
  AdherenceStats,
  DoseLogRequest,
  DoseSchedule,
  Medication,
  MedicationScanRequest,
  MedicationScanResult,
  NewMedication,
  WhoseQuestion,
} from "../medication";

export interface MedicationsApi {
  "GET /api/medications/:userId": { answer: { medications: Medication[] } };
  "POST /api/medications/:userId": {
    body: NewMedication;
    /** `danger`: it harms its taker, or does not go with what they take; the message says why. */
    answer: { message?: string; danger?: boolean };
  };
  "DELETE /api/medications/:medicationId": object;
  "GET /api/medications/:userId/schedule": { query?: { date: string }; answer: DoseSchedule };
  "GET /api/medications/:userId/adherence": {
    query: { days: number; date?: string };
    answer: AdherenceStats;
  };
  "POST /api/medications/log-dose": { body: DoseLogRequest; answer: { message?: string } };
  /** Where nothing can be read, `error` says why. */
  "POST /api/medications/scan": {
    body: MedicationScanRequest;
    answer: MedicationScanResult | WhoseQuestion | { success: false; error: string };
  };
}
