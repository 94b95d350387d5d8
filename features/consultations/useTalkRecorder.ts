/*
 * Sets useRecorder up with wording for consultations and a keep step that turns what was recorded
 * into a Recording, handed to onRecorded and also returned.
 */
import { newId } from "@/platform/id";
import { useRecorder } from "@/services/recorder";

export interface Recording {
  id: string;
  /** The whole file. */
  base64: string;
  seconds: number;
}

export type Recorder = ReturnType<typeof useTalkRecorder>;

/** Records the talk with a doctor. */
export const useTalkRecorder = (onRecorded: (recording: Recording) => void) =>
  useRecorder({
    words: {
      refused: "Audio recording permission is needed to record consultations.",
      notStarted: "Failed to start recording. Please try again.",
      lost: "Failed to stop recording. Please try again.",
    },
    async keep(recorded, seconds) {
      try {
        const recording = { id: newId(), base64: await recorded.base64(), seconds };
        onRecorded(recording);
        return recording;
      } finally {
        // Runs as well when base64() or onRecorded throws, so a failed take is forgotten too,
        // while the error still goes on.
        recorded.forget();
      }
    },
  });
