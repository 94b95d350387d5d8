import { useState } from "react";
import type { HealthRecord } from "@/domain/healthRecord";
import type { JourneyTask, MomBabyJourney } from "@/domain/motherBaby";
import { showAlert } from "@/platform/alert";
import { ask, call } from "@/platform/request";
import type { DocumentPage } from "@/services/documentPages";
import { uploadOf } from "@/services/recordUpload";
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

  const keep = async (user: string, pages: readonly DocumentPage[]) => {
    const { record } = await ask("POST /api/health/records/upload-base64", {
      body: { ...uploadOf(user, pages), documentName: task.title },
      // Where only the second request fails, the report is not kept twice.
      key: keyFor(pages.map(({ id }) => id)),
      timeout: 120_000,
    });
    return record;
  };

  const handleCompleteTask = (pages: readonly DocumentPage[] = []) =>
    send(
      async () => {
        if (!userId) return;
        const report = pages.length ? await keep(userId, pages) : undefined;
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
      "Failed to complete task. Please try again.",
      "Error completing task:",
    );

  return { busy, found, handleCompleteTask };
}
