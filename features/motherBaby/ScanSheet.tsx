/*
 * Takes a prescription as a PDF or a photo, sends it to be read and shows what came of it.
 * `readPdf` and `readPhoto` turn the choice into a `Paper` for `read`, which gets back either a
 * result or a question about whose prescription it is. Answering the question sends the same paper
 * through `read` once more, now with the patient. A paper that cannot be read may be stored by
 * `keepUnread` instead. What is on the screen follows from `result`, `busy`, `question` and
 * `paper`, in that order.
 */
import { router } from "expo-router";
import { useState } from "react";
import { dayText } from "@/domain/date";
import type { WhoseAnswer, WhoseQuestion } from "@/domain/medication";
import type { PrescriptionParseRequest, PrescriptionParseResult } from "@/domain/motherBaby";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, isUnsuccessful, withReason } from "@/platform/request";
import { base64Of, pickPdfPage } from "@/services/documentPages";
import { quietly, scheduleMedicationReminders } from "@/services/notifications";
import { asPicture, photoToRead } from "@/services/photoToRead";
import { isUnreadable, keepPaper, offerToKeep } from "@/services/recordUpload";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Sheet } from "@/widgets/kit/Sheet";
import { Empty, Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { UploadWays } from "@/widgets/UploadWays";
import { WhosePrescription } from "@/widgets/WhosePrescription";
import { ScanResult } from "./ScanResult";

interface Props {
  journeyId: string;
  onClose: () => void;
  /** Tasks were added. */
  onScanned: () => void;
}

/**
 * The part of the request that comes from the chosen file. It is held as one piece so that a retry
 * and an answered question send exactly the same content.
 */
type Paper = Pick<PrescriptionParseRequest, "document_base64" | "document_type">;

/** Without it, nothing would remind of them until their own screen is opened. */
const remindOfMedicines = (userId: string) =>
  quietly("Error setting reminders:", async () => {
    // The list is fetched anew and not taken from the scan, so the reminders are set from what the
    // server holds for the user, not just from the medicines added now.
    const { medications } = await ask("GET /api/medications/:userId", { userId });
    await scheduleMedicationReminders(medications);
  });

/** From a prescription to the medicines, visits and tests that it asks for. */
export function ScanSheet({ journeyId, onClose, onScanned }: Props) {
  const userId = useUserId();
  // Reading and keeping run through the same `send`, so one `busy` covers both: it replaces the
  // form and keeps the sheet from being closed.
  const { busy, send, keyFor, isShown } = useWork();
  /** Stays until it was read: it need not be found again after a failure. */
  const [paper, setPaper] = useState<Paper>();
  const [result, setResult] = useState<PrescriptionParseResult>();
  // Not cleared by an answer: if the second reading fails, the question comes back and can be
  // answered again.
  const [question, setQuestion] = useState<WhoseQuestion>();

  // The failure text is chosen in order: a fixed sentence for an unsuccessful answer, the offer to
  // keep the paper if it was unreadable, and otherwise the detail of the error. The offer holds on
  // to `chosen`, so what is kept is the very paper that failed.
  const read = (chosen: Paper, patient?: WhoseAnswer) =>
    send(
      async () => {
        if (!userId) return;
        setPaper(chosen);
        const document_name = `Prescription - ${dayText(new Date().toISOString())}`;
        const body = { user_id: userId, journey_id: journeyId, ...chosen, document_name, patient };
        // Made from the paper and the patient, without the document name, whose date would change
        // from one day to the next. Trying the same paper again gives `keyFor` the same input,
        // while an answered question gives it a different one.
        const key = keyFor({ ...chosen, patient });
        const answer = await ask("POST /api/mom-baby/parse-prescription", { body, key, timeout: 120_000 });
        // Only the question has `children`. Returning here keeps it out of `result`, and keeps
        // `onScanned` and the reminders from running before there is a result.
        if ("children" in answer) return setQuestion(answer);
        setResult(answer);
        onScanned();
        // Not awaited, so the result does not wait for the reminders to be set.
        remindOfMedicines(userId);
      },
      (error) =>
        isUnsuccessful(error)
          ? "Failed to parse prescription. Please try again."
          : isUnreadable(error)
            ? offerToKeep(error, () => keepUnread(chosen))
            : detailOf(error, withReason("Failed to process document", error)),
      "Parse error:",
    );

  /** Most prescriptions are written by hand. */
  const keepUnread = ({ document_type, document_base64 }: Paper) =>
    send(async () => {
      if (!userId) return;
      // The paper becomes the only page of its record, so a fixed id is enough. The same page goes
      // into `keyFor`, so a second try with this paper gives it the same input.
      const page = { id: "prescription", uri: document_base64, isPdf: document_type === "pdf" };
      await keepPaper(userId, [page], { key: keyFor(page), documentName: "Prescription", unread: true });
      // The paper is already kept at this point. Only the closing and the alert are skipped, so
      // that they do not disturb whoever has moved on.
      if (!isShown()) return;
      onClose();
      showAlert("Document Kept", "It stands among your records. Please type in its medicines yourself.", [
        { text: "Later", style: "cancel" },
        { text: "My Medications", onPress: () => router.push("/main/medications") },
      ]);
    }, "Failed to process document");

  // A pick that yields nothing becomes an empty list, `page` is then undefined, and an earlier
  // paper stays in place.
  const readPdf = async () => {
    const [page] = (await pickPdfPage("Failed to select document")) ?? [];
    if (page) await read({ document_type: "pdf", document_base64: base64Of(page) });
  };
  const readPhoto = async (camera = false) => {
    const document_base64 = await photoToRead({ camera }, undefined, "Failed to select document");
    if (document_base64) await read({ document_type: "image", document_base64 });
  };

  // Comes before all other views, as a result is not cleared again. Only a photo can be shown as a
  // picture; for a PDF it stays undefined and `ScanResult` falls back to the record.
  if (result) {
    const picture = paper?.document_type === "image" ? asPicture(paper.document_base64) : undefined;
    return <ScanResult result={result} picture={picture} onClose={onClose} />;
  }
  // A question needs the paper it is about, so both are tested. A paper with neither work nor
  // question means that it was not read: it can be tried again, or another one chosen below. From
  // the first paper on, the sheet is also `firm`.
  return (
    <Sheet title="📸 Smart Prescription Scanner" firm={!!paper} closable={!busy} onClose={onClose}>
      {busy ? (
        <Loading
          text={"Analyzing Prescription...\nAI is extracting medications, follow-ups, and recommendations"}
        />
      ) : question && paper ? (
        <WhosePrescription {...question} onAnswer={(patient) => read(paper, patient)} />
      ) : (
        <>
          {paper ? (
            <Empty
              icon="📄"
              title="Your prescription was not read"
              action={{ title: "Try Again", onPress: () => read(paper) }}
            />
          ) : (
            <Text tone="dim">Printed English can be read. Type in what is written by hand.</Text>
          )}
          <UploadWays
            photos="Choose a photo from your gallery"
            onPdf={readPdf}
            onPhotos={() => readPhoto()}
            onCamera={() => readPhoto(true)}
          />
        </>
      )}
    </Sheet>
  );
}
