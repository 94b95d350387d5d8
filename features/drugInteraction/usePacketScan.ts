/*
 * Takes a photo from the camera or the gallery, sends it for identification and keeps the answer
 * as state for the caller to show. Failures are logged and turned into an alert, so the result is
 * only set by a complete answer.
 */
import { useState } from "react";
import type { MedicineScanResult } from "@/domain/drugCheck";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, isUnsuccessful, RequestError } from "@/platform/request";
import { photoToRead } from "@/services/photoToRead";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";

const REFUSED = ["Permission Required", "Camera permission is needed to scan medicines."] as const;

/** Has a photographed medicine identified. */
export function usePacketScan() {
  const userId = useUserId();
  const [result, setResult] = useState<MedicineScanResult>();
  const { busy, run, isShown } = useWork();

  const pickMedicineImage = async (camera: boolean) => {
    const image_base64 = await photoToRead({ camera, edit: true }, REFUSED);
    if (!image_base64) return;
    // Cleared after the photo is there, so that giving up the picking leaves the former result in
    // place.
    setResult(undefined);
    await run(async () => {
      try {
        const body = { user_id: userId ?? "anonymous", image_base64 };
        const answer = await ask("POST /api/drug-interaction/analyze-medicine-image", {
          body,
          timeout: 60_000,
        });
        // Thrown inside the try, so an answer without a result ends in the same alert path as a
        // failed request.
        if (!answer.result) throw new RequestError("unsuccessful", "The answer has no result");
        setResult(answer.result);
      } catch (error) {
        console.error("Medicine scan error:", error);
        if (!isShown()) return;
        const trouble = isUnsuccessful(error)
          ? "Could not analyze the image. Please try with a clearer photo."
          : detailOf(error, "Failed to analyze medicine image.");
        showAlert("Error", trouble);
      }
    });
  };

  return { busy, result, pickMedicineImage, close: () => setResult(undefined) };
}
