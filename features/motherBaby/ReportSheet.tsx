/*
 * Gathers the pages of a report, hands them to the completion it is given, and then shows what was
 * read in them. Pages from a PDF, the gallery or the camera all reach the local state through
 * `show`, and `handleCompleteTask` gets the whole list at once. As soon as `completion.found` is
 * set, the findings take the place of the upload form. The completion is made by the caller, so
 * its busy state and its result are not lost when this sheet goes away.
 */
import { router } from "expo-router";
import { useState } from "react";
import type { JourneyTask } from "@/domain/motherBaby";
import { recordSummaryOf } from "@/domain/records";
import { addPhotoPages, type DocumentPage, pickPdfPage } from "@/services/documentPages";
import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { Pages } from "@/widgets/kit/Pages";
import { Point } from "@/widgets/kit/Paragraphs";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { HospitalNow } from "@/widgets/sos/HospitalNow";
import { UploadWays } from "@/widgets/UploadWays";
import type { useCompletion } from "./useCompletion";

interface Props {
  task: JourneyTask;
  completion: ReturnType<typeof useCompletion>;
  onBack: () => void;
  onClose: () => void;
}

/** The report of a task: it goes to the health records, and the task is done. */
export function ReportSheet({ task, completion, onBack, onClose }: Props) {
  const { busy, found, handleCompleteTask } = completion;
  const [pages, setPages] = useState<DocumentPage[]>([]);
  // Undefined from a picker leaves the pages as they are. An array, even an empty one, replaces
  // the whole list.
  const show = (chosen?: DocumentPage[]) => chosen && setPages(chosen);
  // The pages so far are passed along because `show` replaces the list and does not append to it.
  const addPhotos = async (camera = false) =>
    show(
      await addPhotoPages(pages, {
        camera,
        refused: "Please allow the camera in your phone's settings to take a picture.",
        trouble: "Failed to select document",
      }),
    );

  // Must come before the form: the chosen pages are still in the state after an upload, so the
  // form would otherwise be drawn again.
  if (found)
    return (
      <Sheet
        title="📄 What Your Report Shows"
        onClose={onClose}
        footer={
          <Button
            title="📁 View Uploaded Document"
            onPress={() => {
              // Pushing a route does not call `onClose` by itself, so the sheet is closed here
              // before the records open.
              onClose();
              router.push("/main/health-records");
            }}
          />
        }
      >
        {found.aiAnalysis?.isUrgent ? <HospitalNow /> : null}
        <Text>{recordSummaryOf(found)}</Text>
        {found.aiAnalysis?.recommendations?.map((line) => (
          <Point key={line} text={line} />
        ))}
        <Notice tone="good" text={`✅ You've completed: ${task.title}`} />
      </Sheet>
    );
  // Without pages there is no footer, so an empty report cannot be sent. A PDF as first page takes
  // away the way to add more, while photos can go on growing in number. Removing the last page
  // brings the upload ways back.
  return (
    <Sheet
      firm
      title="📄 Upload Report"
      closable={!busy}
      onClose={onClose}
      onBack={onBack}
      footer={
        pages.length ? (
          <Button
            title="Upload & Complete"
            busy={busy}
            working="Uploading and reading..."
            onPress={() => handleCompleteTask(pages)}
          />
        ) : null
      }
    >
      <Text tone="dim">The report is kept among your health records.</Text>
      {pages.length ? (
        <Pages
          pages={pages}
          onRemove={(id) => setPages(pages.filter((page) => page.id !== id))}
          onAdd={pages[0]?.isPdf ? undefined : () => addPhotos()}
        />
      ) : (
        <UploadWays
          photos="Choose one or more pages from your gallery"
          onPdf={async () => show(await pickPdfPage("Failed to select document"))}
          onPhotos={() => addPhotos()}
          onCamera={() => addPhotos(true)}
        />
      )}
    </Sheet>
  );
}
