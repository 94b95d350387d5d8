/** One value of a report, as read and as judged. */
export interface LabReportValue {
  test_name: string;
  value: number | string;
  unit: string;
  normal_range: string;
  status: "normal" | "low" | "high" | "borderline_low" | "borderline_high";
  explanation: string;
}

type OverallStatus = "normal" | "attention_needed" | "concerning";

export interface LabReportAnalysis {
  report_type: string;
  overall_status: OverallStatus;
  summary: string;
  urgency: "routine" | "soon" | "urgent";
  /** In words: "within 2 weeks". May be empty. */
  follow_up_in: string;
  values: LabReportValue[];
  key_findings: string[];
  recommendations: string[];
  /** "None" where nobody needs to see it. */
  specialist_recommended: string;
}

/** Either the text or the photo. */
export interface LabReportAnalyzeRequest {
  user_id: string;
  report_text?: string;
  /** Bare or as a data URL. */
  image_base64?: string;
  /** MIME type; "image/jpeg" also with a text. */
  image_type: string;
  report_name?: string;
  /** The report also becomes a `HealthRecord`. */
  save_to_records: true;
}

export interface LabReportHistoryItem {
  id: string;
  /** The backend's own where the person gave none. */
  report_name: string;
  report_type: string;
  overall_status: OverallStatus;
  summary: string;
  /** ISO 8601. */
  created_at?: string;
  values_count: number;
  /** Those whose status is not "normal". */
  abnormal_count: number;
}
