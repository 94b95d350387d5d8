export interface MedicationsApi {
  /** A button on a reminder. */
  "POST /api/medications/log-dose": {
    /** `scheduled_time` is the dose's, HH:MM. */
    body: { user_id: string; medication_id: string; scheduled_time: string; action: "taken" | "skipped" };
    answer: { message?: string };
  };
}
