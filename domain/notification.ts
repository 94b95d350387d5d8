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
