/*
 * Shows an upload as one sheet whose title, body and footer all follow `upload.step`. The step and
 * everything that changes it live in `upload`; this component only reads them and calls its
 * handlers. A chosen paper goes through preview and analysis, and ends in either `UploadResult` or
 * an error with a way to retry.
 */
import { hasPdf } from "@/services/documentPages";
import { KEEP_UNREAD } from "@/services/recordUpload";
import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { Pages } from "@/widgets/kit/Pages";
import { Sheet } from "@/widgets/kit/Sheet";
import { Empty } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { Working } from "@/widgets/kit/Working";
import { UploadWays } from "@/widgets/UploadWays";
import { UploadResult } from "./UploadResult";
import type { ReportActions } from "./useReport";
import type { Upload } from "./useUpload";

/**
 * Typed as a Record over the steps, so a step added to `Upload` does not compile until it has a
 * title. The footers below have no such check.
 */
const titles: Record<Upload["step"], string> = {
  format: "📤 Upload Document",
  preview: "👀 Review Document",
  analyzing: "🤖 AI Analysis",
  success: "✅ Analysis Complete",
  error: "❌ Error",
};

interface Props {
  upload: Upload;
  report: ReportActions;
  /** A name on the paper that belongs to nobody known. */
  detectedName?: string;
  onAssign: () => void;
  /**
   * Serves both the sheet's own closing and "View All Records". Cancel in the preview calls
   * `startAnew` instead.
   */
  onClose: () => void;
}

/** From the choice of a paper to what was read from it. */
export function UploadSheet({ upload, report, detectedName, onAssign, onClose }: Props) {
  // `message` has two uses: the text beside the progress, and the reason shown after a failure.
  // `progress` counts to 100 and is divided for `Working`, so 45 becomes 0.45.
  const { step, pages, progress, message, result } = upload;
  // Holds three of the five steps. For "format" and "analyzing" the lookup gives undefined, which
  // the cast to "preview" hides from the type checker. In the error footer both buttons read
  // `upload.busy`, so a retry cannot be started while an unread paper is being kept.
  const footer = {
    preview: (
      <>
        <Button title="🤖 Analyze Document" onPress={upload.handleAnalyzeDocument} />
        <Button kind="plain" title="Cancel" onPress={upload.startAnew} />
      </>
    ),
    success: <Button title="View All Records" onPress={onClose} />,
    error: (
      <>
        <Button title="Try Again" disabled={upload.busy} onPress={upload.tryAgain} />
        {upload.unreadable ? (
          <Button
            kind="outline"
            title="Keep It Unread"
            busy={upload.busy}
            onPress={upload.handleKeepUnread}
          />
        ) : null}
      </>
    ),
  };
  // The image handlers are wrapped in arrows because `handlePickImage` takes a flag for the
  // camera, and an argument passed by the button must not be mistaken for it. Once the pages hold
  // a PDF, `onAdd` is undefined and no photos can be added.
  return (
    <Sheet firm title={titles[step]} step={step} onClose={onClose} footer={footer[step as "preview"]}>
      {step === "format" ? (
        <>
          <Text tone="dim">Upload any medical document - AI will automatically detect and categorize it</Text>
          <UploadWays
            photos="Choose one or multiple images from gallery"
            onPdf={upload.handlePickPDF}
            onPhotos={() => upload.handlePickImage()}
            onCamera={() => upload.handlePickImage(true)}
          />
        </>
      ) : null}
      {step === "preview" ? (
        <>
          <Text kind="lead">{`📋 Review (${pages.length} ${pages.length === 1 ? "file" : "files"})`}</Text>
          <Pages
            pages={pages}
            onRemove={upload.handleRemovePage}
            onAdd={hasPdf(pages) ? undefined : () => upload.handlePickImage()}
          />
          <Notice
            icon="🤖"
            text="Our AI will analyze this document and extract key information, create a summary, and highlight important findings."
          />
        </>
      ) : null}
      {step === "analyzing" ? <Working text={message} value={progress / 100} /> : null}
      {step === "success" && result ? (
        <UploadResult
          record={result}
          pages={pages}
          report={report}
          detectedName={detectedName}
          onAssign={onAssign}
        />
      ) : null}
      {step === "error" ? <Empty icon="❌" title="Analysis Failed" text={message} /> : null}
      {step === "error" && upload.unreadable ? <Notice icon="✍️" text={KEEP_UNREAD} /> : null}
    </Sheet>
  );
}
