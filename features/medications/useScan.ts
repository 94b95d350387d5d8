/*
 * Sends a photo to be read and keeps what came back, either a result or a question about whose
 * medicines they are. `start` asks for the source, `choose` gets the picture and `read` sends it.
 * An answer to the question, or a date given later, goes through `read` again with the same photo,
 * which is why the photo is stored beside both.
 */
import { useState } from "react";
import type {
  MedicationScanRequest,
  MedicationScanResult,
  WhoseAnswer,
  WhoseQuestion,
} from "@/domain/medication";
import { isEmergency } from "@/domain/records";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, isUnsuccessful, withReason } from "@/platform/request";
import { useAskToStay } from "@/platform/stay";
import { asPicture, photoToRead } from "@/services/photoToRead";
import { tellToCall } from "@/services/sos/emergencyAlerts";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";

type Photo = Omit<MedicationScanRequest, "user_id" | "patient" | "written">;
type Told = Pick<MedicationScanRequest, "patient" | "written">;
type ScanType = Photo["scan_type"];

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
  const [found, setFound] = useState<{ result: MedicationScanResult; photo: Photo; told: Told }>();
  /** The photo waits for the answer. */
  const [question, setQuestion] = useState<WhoseQuestion & { photo: Photo }>();
  const { busy, run, isShown } = useWork();
  useAskToStay(busy);

  // Returns a handler for the alert's button, so the camera or gallery opens on the press. Without
  // a picture nothing is sent.
  const choose = (scan_type: ScanType, camera: boolean) => async () => {
    const image_base64 = await photoToRead({ camera });
    if (image_base64) await read({ scan_type, image_base64 });
  };

  // `told` is empty on the first reading; later ones carry what the person has added.
  const read = (photo: Photo, told: Told = {}) =>
    run(async () => {
      try {
        const body = { user_id: userId!, ...photo, ...told };
        const result = await ask("POST /api/medications/scan", { body, timeout: 120_000 });
        // An answer that comes when this is no longer shown is dropped before it sets any state.
        if (!isShown()) return;
        // Only a question has `children`, so this check tells the two kinds of answer apart.
        if ("children" in result) return setQuestion({ ...result, photo });
        // The question is cleared only once a result is there; after a failed reading it still
        // stands and can be answered again.
        setQuestion(undefined);
        setFound({ result, photo, told });
        if (result.saved_count) onSaved();
      } catch (error) {
        console.error("Error scanning:", error);
        // A refusal of this kind gets no second try, as the same picture would be sent again.
        // Other failures offer one, with the same photo and answers.
        if (isUnsuccessful(error)) {
          const why = detailOf(error, "Could not analyze the image");
          // It was another paper, and tells of danger.
          if (isEmergency(why)) tellToCall("Go to a hospital now", why);
          else showAlert("Scan Failed", why);
        } else
          showAlert("Error", detailOf(error, withReason("Scan failed", error)), [
            { text: "Try Again", onPress: () => read(photo, told) },
            { text: "Cancel", style: "cancel" },
          ]);
      }
    });

  return {
    busy,
    found: found && {
      result: found.result,
      picture: asPicture(found.photo.image_base64),
      written: found.told.written,
      // The earlier answers are spread in first, so a patient already named is sent along with the
      // new date.
      onDated: (written: string) => read(found.photo, { ...found.told, written }),
    },
    question: question && {
      children: question.children,
      onAnswer: (patient: WhoseAnswer) => read(question.photo, { patient }),
    },
    forget: () => {
      setFound(undefined);
      setQuestion(undefined);
    },
    start: (type: ScanType) =>
      showAlert(...QUESTIONS[type], [
        { text: "Camera", onPress: choose(type, true) },
        { text: "Gallery", onPress: choose(type, false) },
        { text: "Cancel", style: "cancel" },
      ]),
  };
}
