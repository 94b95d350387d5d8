/*
 * Lets somebody pick a photo of a prescription, sends it to be analysed and keeps either the
 * answer or a text about what went wrong. The control flow is one line: pick, open, ask, then
 * store the result and report the ids that were found. Whether the result is open and what it
 * holds are separate states, so closing does not discard it.
 */
import { useState } from "react";
import type { PrescriptionTestAnalysis } from "@/domain/lab";
import { showAlert } from "@/platform/alert";
import { type Photo, pickPhoto } from "@/platform/photos";
import { ask, detailOf, isUnsuccessful, type RequestError } from "@/platform/request";
import { useWork } from "@/services/work";

const TRY_AGAIN = "Please try again or select tests manually";

/** What became of reading a prescription. */
export type Analysis =
  | { picture: string; answer: PrescriptionTestAnalysis }
  | { picture?: string; trouble: { title: string; text: string } };

/**
 * An answer that reports no success keeps the picture beside the trouble. Any other failure comes
 * without a picture and takes its title from the error's body, if there is one.
 */
const troubleOf = (error: unknown, picture: string): Analysis => {
  if (isUnsuccessful(error))
    return {
      picture,
      trouble: { title: detailOf(error, "Could not analyze prescription"), text: TRY_AGAIN },
    };
  const { error: title } = ((error as RequestError).body ?? {}) as { error?: string };
  return {
    trouble: { title: title || "Failed to analyze prescription", text: detailOf(error, TRY_AGAIN) },
  };
};

/** Has the tests that a photographed prescription asks for read from it; `onFound` hears which the catalogue has. */
export function usePrescription(onFound: (testIds: string[]) => void) {
  const { busy, run } = useWork();
  const [analysis, setAnalysis] = useState<Analysis>();
  const [isOpen, setOpen] = useState(false);

  // Gives null after a failed pick, once the alert has told why, so `read` has a single case in
  // which to stop.
  const pick = async (): Promise<Photo | null> => {
    try {
      return await pickPhoto({ edit: true });
    } catch (error) {
      console.error("Error analyzing prescription:", error);
      showAlert("Error", (error as Error).message);
      return null;
    }
  };

  const read = async () => {
    const photo = await pick();
    if (!photo) return;
    // Opened before the request starts, so that there is something to see while it runs.
    setOpen(true);
    await run(async () => {
      try {
        const body = { prescription_image: photo.uri };
        const answer = await ask("POST /api/pathology/analyze-prescription", { body });
        setAnalysis({ picture: photo.uri, answer });
        // Tests without an id are skipped. `onFound` runs inside the `try`, so an error thrown by
        // it also ends up as trouble.
        onFound((answer.recommendedTests ?? []).flatMap(({ id }) => id ?? []));
      } catch (error) {
        console.error("Error analyzing prescription:", error);
        setAnalysis(troubleOf(error, photo.uri));
      }
    });
  };

  return {
    read,
    busy,
    analysis,
    isOpen,
    // Keeps the analysis; only `forget` drops it.
    close: () => setOpen(false),
    forget: () => setAnalysis(undefined),
  };
}
