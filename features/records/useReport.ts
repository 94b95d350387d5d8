/*
 * Makes a PDF report of a record, or fetches the file it came from, and offers either to the
 * device's sharing. Where sharing does not happen, a file is kept on the device and named in an
 * alert, or the record goes out as text. The handlers are wrapped by `during` only when they are
 * returned, which is what sets `busy` around them.
 */
import { useState } from "react";
import type { HealthRecord } from "@/domain/healthRecord";
import { showAlert } from "@/platform/alert";
import { type DeviceFile, keepFile, makePdf, saveFile, shareFile } from "@/platform/deviceFiles";
import { ask, detailOf, isUnsuccessful } from "@/platform/request";
import { shareText } from "@/platform/share";
import { generateRecordSummaryText, originalName, reportName, reportOf } from "./report";

type Action = "pdf" | "share" | "original";

/** What stands on the record's own page, where the list had only a part of it. */
const whole = async (record: HealthRecord, userId: string) => {
  // Only a brief record costs a request; others are used as they are.
  if (!record.isBrief) return record;
  const answer = await ask("GET /api/health/records/:recordId/whole", {
    recordId: record._id,
    query: { user_id: userId },
  });
  return answer.record;
};

const handleShareRecord = async (record: HealthRecord) => {
  try {
    await shareText(generateRecordSummaryText(record), `Zidezu Record - ${record.documentName}`);
  } catch (error) {
    console.error("Error sharing:", error);
  }
};

/** Hands a record on: as a report, and as the file that was uploaded. */
export function useReport(userId: string) {
  /** Its button shows that it is under way; the others stay usable. */
  const [busy, setBusy] = useState<Action>();

  // `busy` is cleared only after `work` resolves, so a handler given to it must deal with its own
  // failures. One that rejects would leave its button occupied.
  const during =
    <Given extends unknown[]>(action: Action, work: (...given: Given) => Promise<unknown>) =>
    async (...given: Given) => {
      setBusy(action);
      await work(...given);
      setBusy(undefined);
    };

  // If the whole record cannot be fetched, the report is made from the part at hand. The catch
  // covers that request alone; a failure of `makePdf` reaches the caller.
  const makeReport = async (record: HealthRecord) =>
    makePdf(reportName(record), reportOf(await whole(record, userId).catch(() => record)));

  // `saved` is the alert for a file that was not shared. Its text ends just before the name, as in
  // "Report saved as " followed by `file.name`.
  const share = async (file: DeviceFile, title: string, saved: [title: string, text: string]) => {
    if (await shareFile(file, title)) return;
    keepFile(file);
    showAlert(saved[0], `${saved[1]}${file.name}`);
  };

  const handleDownloadPDF = async (record: HealthRecord) => {
    try {
      const file = await makeReport(record);
      await share(file, "Save or Share Report", ["PDF Saved", "Report saved as "]);
    } catch (error) {
      console.error("Error generating PDF:", error);
      showAlert("Error", "Failed to generate PDF");
    }
  };

  const handleSharePDF = async (record: HealthRecord) => {
    // Failing to make the PDF and failing to share it both become false, and then the record is
    // shared as text instead of showing an error.
    const shared = await makeReport(record)
      .then((file) => shareFile(file, "Share Medical Report via"))
      .catch(() => false);
    if (!shared) await handleShareRecord(record);
  };

  const handleDownloadOriginal = async (record: HealthRecord, page = 1) => {
    // The catch shows the alert and returns undefined, so the check after it ends quietly without
    // a second one.
    const answer = await ask("GET /api/health/records/:recordId/file", {
      recordId: record._id,
      query: { user_id: userId, page },
    }).catch((error: Error) => {
      if (isUnsuccessful(error)) showAlert("Not Available", detailOf(error, "Original file not stored"));
      else showAlert("Error", `Failed to download: ${detailOf(error, error.message)}`);
    });
    if (!answer) return;
    const { file_data, file_type: type = "image/jpeg" } = answer;
    if (!file_data) return showAlert("Not Available", "No file data found for this record");
    // Drops the front of a data URL: "data:image/png;base64,AAAA" becomes "AAAA". Without a comma
    // `indexOf` gives -1, the slice starts at 0 and the text stays whole.
    const data = file_data.slice(file_data.indexOf(",") + 1);
    if (data.length < 100) return showAlert("Error", "Invalid file data received");
    try {
      const file = await saveFile(originalName(record, type), type, data);
      await share(file, "Save Original File", ["Saved", "File saved: "]);
    } catch (error) {
      showAlert("Error", `Could not save file: ${(error as Error).message}`);
    }
  };

  return {
    busy,
    handleDownloadPDF: during("pdf", handleDownloadPDF),
    handleSharePDF: during("share", handleSharePDF),
    handleDownloadOriginal: during("original", handleDownloadOriginal),
  };
}

export type ReportActions = ReturnType<typeof useReport>;
