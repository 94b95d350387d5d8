import { useState } from "react";
import type { MedicationScanRequest, MedicationScanResult } from "@/domain/medication";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, isUnsuccessful, withReason } from "@/platform/request";
import { photoToRead } from "@/services/photoToRead";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";

type ScanType = MedicationScanRequest["scan_type"];

const QUESTIONS: Record<ScanType, readonly [title: string, sentence: string]> = {
  medicine: ["Scan Medicine", "Choose image source"],
  prescription: [
    "Scan Prescription",
    "Upload or photograph your doctor's prescription. AI will extract all medications automatically.",
  ],
};

/** Has the medicines on a packet or prescription read. `onSaved`: some of them are in the list now. */
export function useScan(onSaved: () => void) {
  const userId = useUserId();
  const [found, setFound] = useState<{ result: MedicationScanResult; picture: string }>();
  const { busy, run, isShown } = useWork();

  const read = (scan_type: ScanType, camera: boolean) => async () => {
    const image_base64 = await photoToRead({ camera });
    if (!image_base64 || !userId) return;
    await run(async () => {
      try {
        const body = { user_id: userId, image_base64, scan_type };
        const result = await ask("POST /api/medications/scan", { body, timeout: 120_000 });
        if (!isShown()) return;
        setFound({ result, picture: `data:image/jpeg;base64,${image_base64}` });
        if (result.saved_count) onSaved();
      } catch (error) {
        console.error("Error scanning:", error);
        if (isUnsuccessful(error)) showAlert("Scan Failed", detailOf(error, "Could not analyze the image"));
        else showAlert("Error", detailOf(error, withReason("Scan failed", error)));
      }
    });
  };

  return {
    busy,
    found,
    forget: () => setFound(undefined),
    start: (type: ScanType) =>
      showAlert(...QUESTIONS[type], [
        { text: "Camera", onPress: read(type, true) },
        { text: "Gallery", onPress: read(type, false) },
        { text: "Cancel", style: "cancel" },
      ]),
  };
}
