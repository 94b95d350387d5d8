/** One value of a report, as read and as judged. */
export interface LabReportValue {
  test_name: string;
  value: number | string;
  unit: string;
  normal_range: string;
  /** "misread": no living person has this value, so it is asked about. */
  status: "normal" | "low" | "high" | "borderline_low" | "borderline_high" | "misread";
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

/** A report under the name that the person finds it by. */
export interface ExplainedReport {
  name: string;
  analysis: LabReportAnalysis;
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

/** Reports to try it with. */
export const SAMPLE_REPORTS = [
  {
    icon: "🩸",
    title: "CBC Report (with abnormal values)",
    description: "14 values including hemoglobin, WBC, platelets",
    name: "Complete Blood Count (CBC)",
    text: `Hemoglobin: 11.2 g/dL
RBC Count: 3.8 million/µL
WBC Count: 12,500 /µL
Platelet Count: 180,000 /µL
Hematocrit: 34%
MCV: 78 fL
MCH: 26 pg
MCHC: 32 g/dL
Neutrophils: 72%
Lymphocytes: 20%
Monocytes: 5%
Eosinophils: 2%
Basophils: 1%
ESR: 25 mm/hr`,
  },
  {
    icon: "💉",
    title: "Lipid Panel (high cholesterol)",
    description: "6 values including LDL, HDL, triglycerides",
    name: "Lipid Panel",
    text: `Total Cholesterol: 245 mg/dL
LDL Cholesterol: 165 mg/dL
HDL Cholesterol: 38 mg/dL
Triglycerides: 210 mg/dL
VLDL: 42 mg/dL
Total Cholesterol/HDL Ratio: 6.4`,
  },
] as const;

/** Nobody's own: what it says never stands among a person's records. */
export const isSampleReport = (text: string) => SAMPLE_REPORTS.some((sample) => sample.text === text.trim());

/** How many letters somebody can type or paste: more than any check-up has. */
export const LONGEST_REPORT = 20_000;
