import type { LabReportAnalysis, LabReportAnalyzeRequest, LabReportHistoryItem } from "../labReport";

export interface LabReportApi {
  "POST /api/lab-report/analyze": {
    body: LabReportAnalyzeRequest;
    answer: { analysis: LabReportAnalysis | { error: string } };
  };
  /** The newest first. */
  "GET /api/lab-report/history/:userId": { answer: { reports: LabReportHistoryItem[] } };
  "GET /api/lab-report/detail/:reportId": { answer: { report: { analysis: LabReportAnalysis } } };
}
