/*
 * Holds one document upload as a state that moves through steps, and hands its window the actions
 * that move it. Picked pages lead from "format" to "preview"; the analysis runs through
 * "analyzing" to "success" or "error". After an error the user can go back to the pages, start
 * anew or have the paper kept unread. The handlers merge partial changes into the one state
 * object, and the sending itself goes through `useWork`.
 */
import { useState } from "react";
import type { HealthRecord } from "@/domain/healthRecord";
import { showAlert } from "@/platform/alert";
import { wait } from "@/platform/pause";
import { isRefusal } from "@/platform/request";
import { useAskToStay } from "@/platform/stay";
import { addPhotoPages, type DocumentPage, hasPdf, pickPdfPage } from "@/services/documentPages";
import { isUnreadable, keepPaper } from "@/services/recordUpload";
import { useWork } from "@/services/work";
import { uploadTrouble } from "./upload";

type Step = "format" | "preview" | "analyzing" | "success" | "error";

interface State {
  step: Step;
  pages: DocumentPage[];
  /** Percent. */
  progress: number;
  message: string;
  result?: HealthRecord;
  /** It can be kept as it is. */
  unreadable?: boolean;
  /** The same pages will be refused again. */
  refused?: boolean;
}

const start: State = { step: "format", pages: [], progress: 0, message: "" };

/** How far an upload has come. It goes on while its window is closed, and the next opening shows what became of it. */
export function useUpload(
  userId: string,
  isOpen: () => boolean,
  onAnalyzed: (record: HealthRecord) => void,
  onKept: () => void,
) {
  const [upload, setUpload] = useState<State>(start);
  const { pages } = upload;
  const { busy, run, send, keyFor, isShown } = useWork();
  useAskToStay(busy);
  // Merges into the latest state, not the one of this render: an upload spans many renders, and
  // its late changes must not bring back old fields.
  const change = (changes: Partial<State>) => setUpload((now) => ({ ...now, ...changes }));
  // When picking gives nothing, step and pages stay as they were. Otherwise the answer replaces
  // the whole list, which is why the photo picker is handed the pages chosen so far.
  const show = (chosen?: DocumentPage[]) => chosen && change({ pages: chosen, step: "preview" });

  const handlePickPDF = async () => show(await pickPdfPage("Failed to pick PDF file"));
  const handlePickImage = async (camera = false) =>
    show(
      await addPhotoPages(pages, {
        camera,
        refused: "Camera permission is required",
        trouble: "Failed to pick image",
      }),
    );

  const handleAnalyzeDocument = () => {
    if (pages.length) run(analyze);
    else showAlert("Error", "Please upload at least one document");
  };

  // Works on the `pages` of the render in which it was started, so the list sent and the ids
  // behind its key belong together.
  const analyze = async () => {
    const reading = { progress: 40, message: "AI is reading & categorizing your document..." };
    const uploading = pages.length > 1 ? `Uploading ${pages.length} pages...` : "Uploading document...";
    change({ step: "analyzing", progress: 20, message: uploading });
    try {
      await wait(300);
      const record = await keepPaper(userId, pages, {
        // Sent again after a lost answer, a document is kept once.
        key: keyFor(pages.map(({ id }) => id)),
        // The sent share moves the bar from 20 to 40: half sent gives 20 + 10 = 30. At 1 the
        // message changes to the reading one, and the bar waits at 40 for the answer.
        onSent: (share) => change(share < 1 ? { progress: Math.round(20 + 20 * share) } : reading),
      });
      change({ progress: 80, message: "Processing results..." });
      await wait(300);
      change({ progress: 100, step: "success", result: record });
      // The record is in the state by now, so it can be seen at the next opening even if this call
      // is skipped.
      if (isShown()) onAnalyzed(record);
    } catch (error) {
      console.error("Error analyzing document:", error);
      // Both flags are written at each failure; as changes are merged, those of an earlier attempt
      // would otherwise stay.
      change({
        step: "error",
        message: uploadTrouble(error),
        unreadable: isUnreadable(error),
        refused: isRefusal(error),
      });
      // With the window closed nobody sees the error step, so an alert tells of it.
      if (!isOpen()) showAlert("Document Not Uploaded", "Please add it to your records again.");
    }
  };

  const handleKeepUnread = () =>
    send(async () => {
      // Uses the same page ids for the key as the analysis, but asks for the paper to be kept
      // unread. The state is reset only once that has worked; after a failure the pages are still
      // there.
      await keepPaper(userId, pages, { key: keyFor(pages.map(({ id }) => id)), unread: true });
      setUpload(start);
      onKept();
    }, uploadTrouble);

  return {
    ...upload,
    handlePickPDF,
    handlePickImage,
    handleAnalyzeDocument,
    handleKeepUnread,
    busy,
    // Removing the last page leaves an empty list in the same step; analyzing then answers with an
    // alert instead of sending.
    handleRemovePage: (id: string) => change({ pages: pages.filter((page) => page.id !== id) }),
    /** Back to the pages: what was chosen stays chosen, but for a PDF that was refused. */
    tryAgain: () => (upload.refused && hasPdf(pages) ? setUpload(start) : change({ step: "preview" })),
    startAnew: () => setUpload(start),
  };
}

export type Upload = ReturnType<typeof useUpload>;
