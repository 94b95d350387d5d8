import { useState } from "react";
import type { HealthRecord } from "@/domain/healthRecord";
import type { JourneyTask, MomBabyJourney } from "@/domain/motherBaby";
import { showAlert } from "@/platform/alert";
import { call, detailOf, withReason } from "@/platform/request";
import type { DocumentPage } from "@/services/documentPages";
import { isUnreadable, keepPaper, offerToKeep } from "@/services/recordUpload";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";

interface Done {
  onClose: () => void;
  /** Also where the sheet was closed meanwhile. */
  onCompleted: () => void;
}

/** Ticks a task off; one with a report only after that lies among the health records. */
export function useCompletion(task: JourneyTask, journey: MomBabyJourney, { onClose, onCompleted }: Done) {
  const userId = useUserId();
  const { busy, send, keyFor, isShown } = useWork();
  /** A report in which something needs a doctor. */
  const [found, setFound] = useState<HealthRecord>();

  const handleCompleteTask = (pages: readonly DocumentPage[] = [], unread?: true): Promise<boolean> =>
    send(
      async () => {
        if (!userId) return;
        // Where only the second request fails, the report is not kept twice.
        const key = keyFor(pages.map(({ id }) => id));
        const report = pages.length
          ? await keepPaper(userId, pages, { key, documentName: task.title, unread })
          : undefined;
        await call("POST /api/mom-baby/tasks/:taskId/complete", {
          taskId: task.id,
          body: {
            user_id: userId,
            journey_id: journey.id,
            document_uploaded: !!report,
            document_name: report?.documentName,
            notes: "",
          },
        });
        onCompleted();
        if (report?.aiAnalysis?.isUrgent || report?.aiAnalysis?.flaggedValues?.length) setFound(report);
        else if (isShown()) {
          const { title, guideline_source } = task;
          const source = guideline_source ? `✓ Following ${guideline_source} guidelines` : "";
          showAlert("🎉 Great Job!", `You've completed: ${title}\n\n${source}`.trim(), [
            { text: "Continue" },
          ]);
          onClose();
        }
      },
      (error) =>
        isUnreadable(error)
          ? offerToKeep(error, () => handleCompleteTask(pages, true))
          : detailOf(error, withReason("Failed to complete task. Please try again.", error)),
      "Error completing task:",
    );

  return { busy, found, handleCompleteTask };
}
