/** An item of a person's inbox. */
export interface ServerNotification {
  id: string;
  title: string;
  message: string;
  created_at: string;
  is_read: boolean;
  /** Decides the icon; others may come. */
  notification_type: "critical" | "warning" | "info" | "ehr_shared" | (string & {});
  data?: {
    /** The path that a tap opens. */
    screen?: string;
    action?: "view_ehr";
    type?: "zone_risk_alert";
    riskLevel?: string;
  };
}

/** What a notification on the phone carries, whether the phone made it or it was pushed. */
export interface NotificationPayload {
  /** The path that a tap opens. */
  route?: string;
  type?:
    | "morning_checkin"
    | "follow_up"
    | "smart_nudge"
    | "medication_reminder"
    | "test"
    | "zone_risk_alert"
    | (string & {});
  nudge_id?: string;
  medication_id?: string;
  medication_name?: string;
  /** The dose's time, HH:MM. */
  scheduled_time?: string;
  /** The path that a warning about the person's area opens by itself. */
  screen?: string;
  alertType?: "critical" | "high" | "warning";
}
